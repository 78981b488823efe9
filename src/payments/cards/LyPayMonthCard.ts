/*
 * Shows the month card and the life card as two overlapping cards and lets the player bring either
 * one forward. Opening writes the fixed words, gives both cards to a Hand, connects their buttons
 * and brings the wanted card to the front; redraw then fills in what depends on the player. The
 * two static checks read the same player state and need no open view.
 */
import { getMonthCardDesc, getMonthCardDesc0 } from '../../shared/ui/cards';
import { getEnoughColor } from '../../shared/ui/colours';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { MonthCardType } from '../../vocabulary/enums';
import type ui from './LyPayMonthCard.ui';
import { Hand, initLifeCard, initMonthCard, showLifeCard, showMonthCard, texts } from './privilegeCards';

const player = () => GameServerData.getInstance().getPlayerFullInfo();
/** The last days are written in red. */
const lastDays = 3;

/** The two cards of privilege by themselves. */
export class LyPayMonthCard extends ViewLayer<typeof ui> {
  static isViewRedPointMonth(): boolean {
    return GameServerData.getInstance().isHaveMonthCard() && player().monthCardTake !== 1;
  }
  static isViewRedPointLife(): boolean {
    return GameServerData.getInstance().isHaveLifeCard() && player().lifeCardTake !== 1;
  }

  onViewCreate({ type = MonthCardType.Month }: { readonly type?: MonthCardType } = {}): void {
    const { btn_back, group_main } = this.parts;
    const { group_month, group_life, group_mask } = group_main.parts;
    btn_back.onClick(() => this.close());
    for (const [card, kind, gain] of [
      [group_month, MonthCardType.Month, texts.STR208],
      [group_life, MonthCardType.Life, texts.STR209],
    ] as const) {
      const { label_tip0, label_fanli, label_desc } = card.parts;
      label_tip0.text = getMonthCardDesc0(kind);
      label_fanli.text = gain;
      label_desc.text = getMonthCardDesc(kind);
    }
    const hand = new Hand(group_month, group_life, group_mask);
    initMonthCard(group_month, () => hand.bring(MonthCardType.Month));
    initLifeCard(group_life, () => hand.bring(MonthCardType.Life));
    // The hand has no front card yet, so this first call runs even for the month card, which the
    // layout already puts in front.
    hand.bring(type);
    this.redraw();
  }
  override redraw(): void {
    const { group_month, group_life } = this.parts.group_main.parts;
    showMonthCard(group_month);
    showLifeCard(group_life);
    // Four days left pass this check and three do not; a missing count is taken as 0.
    group_month.parts.label_time.color = getEnoughColor((player().monthCardDays ?? 0) > lastDays);
    // The seal follows ownership and not today's gift: it stays when the gift has been taken.
    group_month.parts.img_take.visible = GameServerData.getInstance().isHaveMonthCard();
    group_life.parts.img_take.visible = GameServerData.getInstance().isHaveLifeCard();
  }
}
