import type { PayGift } from '#generated/tables';
import { getNextDateTime, splitTimeString, stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { GList } from '../../kit/GList';
import type { GObject } from '../../kit/GObject';
import type { Live, Parts, PartsOf } from '../../kit/parts';
import { setUIGroupItem } from '../../shared/ui/cells';
import { getEnoughColor } from '../../shared/ui/colours';
import { soldOutLast } from '../../shared/ui/lists';
import { setPayItemButtonName } from '../../shared/ui/prices';
import type { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyPayGiftDaily.ui';

type Row = PartsOf<typeof ui>['group_main']['parts']['list_item']['cell']['parts'];
type Offer = Live<Pick<Row, 'c1' | 'loader_icon' | 'label_name' | 'label_count' | 'btn_buy' | 'group_done'>>;

type Ui = PartsOf<typeof ui>;
interface Shelf {
  readonly btn_back: GObject;
  readonly group_main: GComponent<Pick<Ui['group_main']['parts'], 'btn_close' | 'label_time'>>;
}

const texts = StrVal.LYPAY_RECHARGE;

/** The gifts of the day that the player is offered. */
export const dailyGifts = (): PayGift[] => LocaleData.getPayGiftDailyItems().flatMap(({ id }) => LocaleData.getPayGiftItem(id) ?? []);

/** How many more of a daily gift can be bought today. */
export const leftOf = ({ id, buyCount }: PayGift): number =>
  Number(buyCount) - (GameServerData.getInstance().getPayDailyGiftRecord(id)?.count ?? 0);

/** It costs nothing, or an advert, and there is one left. */
export const isWaiting = (gift: PayGift, left: number): boolean => Number(gift.money) <= 0 && left > 0;

/** The time until the shelves are filled again. */
export const untilMidnight = (): string => {
  const now = GameServerData.getInstance().getServerTime();
  return splitTimeString(getNextDateTime(now * 1000) / 1000 - now);
};

/** Both lists of daily gifts close alike, and say when they are filled again. */
export const initShelf = (view: ViewLayer, { btn_back, group_main }: Shelf): void => {
  const { btn_close, label_time } = group_main.parts;
  const showTime = () => {
    label_time.text = stringFormat(StrVal.LYPAYALLENTRY.STR8, [untilMidnight()]);
  };
  btn_back.onClick(() => view.close());
  btn_close.onClick(() => view.close());
  view.setInterval(showTime, 1000);
  showTime();
};

/** Puts gifts on a shelf, those that are sold out at its end. */
export const fillShelf = <P extends Parts>(
  shelf: GList<P>,
  gifts: readonly PayGift[],
  left: (gift: PayGift) => number,
  show: (row: GComponent<P>, gift: PayGift) => void,
): void => {
  const sorted = soldOutLast(gifts, ({ id }) => Number(id), left);
  shelf.virtual = true;
  shelf.itemRenderer = (index, row) => {
    const gift = sorted[index];
    if (gift) show(row, gift);
  };
  shelf.numItems = sorted.length;
};

/** The dearer, the finer the place of a gift, and its wrapping where it has no picture of its own. */
const rankOf = (fen: number): 0 | 1 | 2 => (fen >= 12_800 ? 2 : fen >= 3000 ? 1 : 0);
const wrappings = ['chests_bag_2', 'chests_box_4', 'chests_chest_6'] as const;

/** What the rows of all daily gifts have in common. */
export const showOffer = ({ c1, loader_icon, label_name, label_count, btn_buy, group_done }: Offer, gift: PayGift, left: number): void => {
  const isTouched = left < Number(gift.buyCount);
  const rank = rankOf(Number(gift.money));
  const [, icon = wrappings[rank]] = gift.background.split(',');
  c1.selectedIndex = rank;
  loader_icon.url = `ui://CCommon/${icon}`;
  label_name.text = gift.name;
  label_count.text = isTouched ? stringFormat(texts.STR302, [left, gift.buyCount]) : stringFormat(texts.STR301, [gift.buyCount]);
  label_count.color = getEnoughColor(left > 0);
  setPayItemButtonName(btn_buy, gift);
  btn_buy.visible = left > 0;
  group_done.visible = left <= 0;
  PointRedData.getInstance().updateManualPoint(btn_buy, isWaiting(gift, left));
};

/** Something to choose, by its id; an empty slot has a plus. */
export const showOption = (
  cell: Parameters<typeof setUIGroupItem>[1],
  id: string | undefined,
  tapped: (() => void) | null = null,
): void => {
  const [item] = id ? LocaleData.getPayChooseBonuseItems(id) : [];
  setUIGroupItem(item, cell, tapped);
  if (!item) cell.parts.loader_icon.url = 'ui://CCommon/icon_add';
};
