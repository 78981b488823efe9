/*
 * Lists what a bet can bring, with the number of players who reached each result, and lets the
 * player claim. The state of a row comes from comparing its id with the defender's `guessingId`,
 * and from `guessingAward`, which tells whether the claim has been made.
 */
import { stringFormat } from '../../foundation/helpers';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { listItems } from '../../shared/ui/cells';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItemsByBonusesId, showBonusesResult } from '../../state/rewards';
import { ownDefender, siege, texts } from './event';
import type ui from './LyGrabCityGuessReward.ui';

/** What a guess about the best clans can bring. Only the best that it has reached is paid. */
export class LyGrabCityGuessReward extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { btn_back, group_main } = this.parts;
    playCommonGroupAni(group_main);
    btn_back.onClick(() => this.close());
    this.redraw();
  }

  override redraw(): void {
    const { list_item } = this.parts.group_main.parts;
    const rows = LocaleData.getRows('Activities.707.guess');
    // Without a defender `reached` is 0, so rows numbered from 1 show neither button nor seal.
    const { guessingId: reached = 0, guessingAward } = ownDefender() ?? {};
    list_item.itemRenderer = (index, { parts }) => {
      const row = rows[index];
      if (!row) return;
      const { btn_take, group_done } = parts;
      const id = Number(row.id);
      // Row ids start at 1 and the counts at 0, so row 1 reads the first count.
      parts.label_tips.text = stringFormat(row.name, [siege()?.guessingCount?.[id - 1] ?? 0]);
      listItems(parts.list_item, getBonuseItemsByBonusesId(row.bonusesId));
      // With 2 reached and not yet claimed, row 2 has the button, row 1 a seal with `STR44` and
      // row 3 nothing. After the claim row 2 changes to a seal with `STR43`.
      btn_take.visible = id === reached && !guessingAward;
      btn_take.setClick(() => this.#claim());
      // What comes before it was reached on the way.
      group_done.visible = id < reached || (id === reached && Boolean(guessingAward));
      group_done.parts.label_done.text = id < reached ? texts.STR44 : texts.STR43;
    };
    setFguiGlistDelayNumItems(list_item, rows.length);
  }

  #claim(): void {
    this.ask('siegeGuessingAward', {}, ({ bonusesResult }) => {
      this.redraw();
      showBonusesResult(bonusesResult);
    });
  }
}
