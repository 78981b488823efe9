/*
 * Shows what one paid tier of the pass costs and brings, and starts its purchase. `tierOf` picks
 * the table columns and prices for the tier and hands the prize rows to `merge`, which adds up
 * equal items for the two lists. Buying only starts the payment: the view closes and shows the
 * gain when the `onClanSoloPayPassport` notice arrives.
 */
import { showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { listItems } from '../../shared/ui/cells';
import { setPayItemRebateComp } from '../../shared/ui/prices';
import { payRechargeItem } from '../../shared/ui/purchases';
import { ViewLayer } from '../../shared/ViewLayer';
import { showBought } from '../../state/bought';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { type BonuseItem, getBonuseItem } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import type ui from './LyClanSoloPassportGift.ui';
import { myself, texts } from './solo';

/**
 * Both values are text, as the level table holds them; `merge` turns the counts into numbers.
 */
type Thing = readonly [id: string, count: string];

/** Equal things together, in the order of their first ones. */
const merge = (things: readonly Thing[]): BonuseItem[] => {
  // A `Map` keeps the order in which keys were first set, and a later sum doesn't move its key. So
  // a × 5, b × 1, a × 5 becomes a × 10, then b × 1.
  const counts = new Map<string, number>();
  for (const [id, count] of things) counts.set(id, (counts.get(id) ?? 0) + Number(count));
  return [...counts].map(([id, count]) => getBonuseItem(bonusType.item, undefined, id, count));
};

/** What a tier of the pass costs and brings. */
const tierOf = (type: 1 | 2) => {
  const levels = LocaleData.getClanSoloPassport();
  const root = LocaleData.getClanSoloRoot();
  // Level 3 reads row 2. Level 0 would give -1, so it is raised to 0 and the first row stands in.
  // If there is no such row, `now` becomes an empty list.
  const current = levels[Math.max(0, (myself()?.passportLevel ?? 0) - 1)];
  if (type === 1) {
    const things = (rows: typeof levels) => rows.map(({ midItemId, midItemCount }): Thing => [midItemId, midItemCount]);
    const { passportMidPayId: payId, passportMidStone: stone, passportMidPriceTip: worth } = root;
    return { title: 'word_shirupozhu', payId, stone, worth, all: merge(things(levels)), now: merge(things(current ? [current] : [])) };
  }
  // Two prizes per level are listed as all the first ones, then all the second ones, so that after
  // merging the first kind leads.
  const things = (rows: typeof levels) => [
    ...rows.map(({ highItemId, highItemCount }): Thing => [highItemId, highItemCount]),
    ...rows.map(({ highItemId2, highItemCount2 }): Thing => [highItemId2, highItemCount2]),
  ];
  const { passportHighPayId: payId, passportHighStone: stone, passportHighPriceTip: worth } = root;
  return { title: 'word_suoxiangpimi', payId, stone, worth, all: merge(things(levels)), now: merge(things(current ? [current] : [])) };
};

/** Offers a tier of the pass. */
export class LyClanSoloPassportGift extends ViewLayer<typeof ui> {
  onViewCreate({ type }: { readonly type: 1 | 2 }): void {
    const { btn_close, main } = this.parts;
    const { parts } = main;
    const { title, payId, stone, worth, all, now } = tierOf(type);
    playCommonGroupAni(main);
    btn_close.onClick(() => this.close());
    parts.label_stone.text = GameServerData.getInstance().getPlayerFullInfo().base.stone;
    parts.img_title.url = `ui://LyClanSolo/${title}`;
    parts.label_giftStone.text = worth;
    parts.label_passportStone.text = stone;
    listItems(parts.list_itemAll, all);
    listItems(parts.list_item, now);
    // Registered before the pay item is looked up, so the notice is handled even when the lookup
    // finds nothing.
    this.registerRequest(({ stone: won }) => {
      this.close();
      showBought([getBonuseItem(bonusType.stone, undefined, undefined, won)]);
    }, 'onClanSoloPayPassport');
    const item = LocaleData.getPayItem(payId);
    // Without a pay item the prizes stay on show, but the button gets neither a price nor a click
    // handler.
    if (!item) return;
    setPayItemRebateComp(parts.group_rebeatfan, item);
    // The amount is divided by 100 for display: 12800 reads as 128.
    parts.btn_buy.title = stringFormat(texts.STR35, [Number(item.money) / 100]);
    parts.btn_buy.onClick(() => payRechargeItem(showMsgTip, item, item.type, item.value));
  }
}
