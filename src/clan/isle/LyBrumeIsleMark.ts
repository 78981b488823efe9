/*
 * Compares the monster that holds the clan's mark with the one that would receive it, and asks the
 * server to move the mark. The caller hands in only the new monster's id; its health, and all that
 * is known of the marked one, is read once from the isle's current state as the screen opens.
 */
import { update } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { listItems } from '../../shared/ui/cells';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItemsByBonusesId } from '../../state/rewards';
import { isleNow, monsterOf, showFigure } from './isle';
import type ui from './LyBrumeIsleMark.ui';

/**
 * Taken from group_now, yet it fits group_next too, because one function builds both cards.
 */
type Card = GComponent<PartsOf<typeof ui>['main']['parts']['group_now']['parts']>;

/** Asks whether the mark moves to the monster that stands there now. */
export class LyBrumeIsleMark extends ViewLayer<typeof ui> {
  onViewCreate({ markMonsterId }: { readonly markMonsterId: number }): void {
    const { main } = this.parts;
    const { btn_get, group_now, group_next } = main.parts;
    const { curMonsterHP = 0, curMonsterMaxHP = 0, moarkMonsterList: [marked] = [] } = isleNow() ?? {};
    bringUp(this, main);
    this.#show(group_now, markMonsterId, curMonsterHP, curMonsterMaxHP, 'frame_dangqian');
    // Only the first marked monster is shown; with none, this card is left unfilled.
    if (marked) this.#show(group_next, marked.monsterConfigID, marked.monsterCURHP, marked.monsterMAXHP, 'frame_yibiao');
    // Closes on the reply, not on the touch.
    btn_get.onClick(() => this.ask('markMonsterHelp', {}, () => this.close()));
  }
  override onViewDestroy(): void {
    // Has the land screen update however this one was closed.
    update('LyBrumeIsleLand', { isUpdate: true });
  }

  #show({ parts }: Card, id: number, health: number, most: number, word: string): void {
    const { row, model } = monsterOf(id);
    showFigure(parts.loader3d_monster, model);
    parts.label_monstername.text = model.name;
    parts.label_desc.text = LocaleData.getBrumeIsleText(row?.descText)?.titleText ?? '';
    parts.loader_now.url = `ui://LyBrumeIsle/${word}`;
    parts.bar_hp.max = most;
    parts.bar_hp.value = health;
    const rewards = getBonuseItemsByBonusesId(row?.bonuses ?? '');
    listItems(parts.list_item, rewards);
  }
}
