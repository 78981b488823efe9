/*
 * Fills the shop's page with the month card and the life card. The constructor wires both cards to
 * one Hand, which brings the asked one forward, and ends with a redraw that can be repeated
 * whenever the state changes. The life card is handled by static methods of the shop, reached by
 * name because the shop is imported here as a type alone.
 */
import { statics } from '../../foundation/views';
import { getEnoughColor } from '../../shared/ui/colours';
import { GameServerData } from '../../state/GameServerData';
import { PointRedData } from '../../state/PointRedData';
import { MonthCardType } from '../../vocabulary/enums';
import { PointRedType } from '../../vocabulary/PointRedType';
import { describe, Hand, initMonthCard, showMonthCard } from '../cards/privilegeCards';
import type { cards } from './cards.ui';
import type { LyPayExquisite } from './LyPayExquisite';
import { initHead, placePanel, type ShopPage, type ShopParams } from './pages';

/** The last days stand out. */
const lastDays = 3;
const usual = { color: 0xffe6a8, strokeColor: 0x142a29 };
/** Dark letters need a light edge: the card is dark. */
const ending = { color: getEnoughColor(true), strokeColor: 0xfffaf0 };

/** The two cards of privilege. */
export class Cards implements ShopPage {
  readonly panel;

  constructor(shop: LyPayExquisite, { type }: ShopParams) {
    this.panel = placePanel<typeof cards>(shop, 'group_page_monthcard');
    const { btn_cards, btn_week, group_cards } = this.panel.parts;
    const { group_month, group_life, group_mask } = group_cards.parts;
    initHead(this.panel, shop);
    PointRedData.getInstance().registerPoint(btn_cards, PointRedType.LyPayExquisiteCardsMonth);
    btn_cards.selected = true;
    btn_week.visible = false;
    const hand = new Hand(group_month, group_life, group_mask);
    describe(group_month, MonthCardType.Month);
    initMonthCard(group_month, () => hand.bring(MonthCardType.Month));
    statics('LyPayExquisite')?.initLifeCard(group_life, () => hand.bring(MonthCardType.Life));
    // Anything but a request for the life card, even no type at all, brings the month card.
    hand.bring(type === MonthCardType.Life ? MonthCardType.Life : MonthCardType.Month);
    this.redraw();
  }

  redraw(): void {
    const { group_month, group_life } = this.panel.parts.group_cards.parts;
    showMonthCard(group_month);
    statics('LyPayExquisite')?.refreshLifeCard(group_life);
    const { monthCardDays } = GameServerData.getInstance().getPlayerFullInfo();
    // From 1 to 3 days left count as ending; 0 means no days are running and keeps the usual
    // colours.
    const isEnding = monthCardDays > 0 && monthCardDays <= lastDays;
    // Both sets name the same two fields, so a renewed card loses the warning colours completely.
    Object.assign(group_month.parts.label_time, isEnding ? ending : usual);
  }
}
