import type { PlayerBase } from '#generated/messages';
import { ScriptTimer } from '../foundation/ScriptTimer';
import { rebateOf } from '../tables/rebates';
import { bonusType } from '../vocabulary/constants/items';
import { payType } from '../vocabulary/constants/payments';
import { SYSYTEM_ID } from '../vocabulary/constants/systems';
import { GameServerData } from './GameServerData';
import { type BonuseItem, getBonuseItem, showItemReward } from './rewards';
import { tables } from './tables';

/** Anything on offer. `money` is its price in fen: "0" is free, below 0 it costs watching an ad. */
export interface PayItem {
  readonly id: string | number;
  readonly money: string | number;
  readonly name: string;
  readonly desc: string;
  readonly type?: string | undefined;
}

/** What was ordered last, until its rebate has been shown. */
let lastPayItem: PayItem | undefined;

export const keepPayItem = (item: PayItem): void => {
  lastPayItem = item;
};
export const takeLastPayItem = (): PayItem | undefined => {
  const item = lastPayItem;
  lastPayItem = undefined;
  return item;
};

export const isRebating = (): boolean => GameServerData.getInstance().isActivationSys(SYSYTEM_ID.TREE_REBATE);

/** The vouchers that come back for the last purchase; asked once, to be shown with what was bought. */
export const getRebateBonuseItems = (): BonuseItem[] | undefined => {
  const item = takeLastPayItem();
  if (!item || item.type === payType.chance || !(Number(item.money) > 0) || !isRebating()) return undefined;
  return [getBonuseItem(bonusType.chance, undefined, undefined, rebateOf(tables, Number(item.money)))];
};

/** Shows what was bought, with the vouchers that come back for it. Shows nothing when there is neither. */
export const showBought = (bonuseItems: readonly BonuseItem[] = []): void => {
  const rebateBonuseItems = getRebateBonuseItems();
  if (bonuseItems.length || rebateBonuseItems) showItemReward({ bonuseItems, ...(rebateBonuseItems && { rebateBonuseItems }) });
};

/** A pack may hold vouchers and jade. They come at once, but in pushes of their own: so long after the first one all is there. */
const together = 100;
let isComing = false;

/** Shows what a pack of vouchers or jade brings, and another one that comes meanwhile. `before` is what there was of them. */
export const showPack = (before: Pick<PlayerBase, 'chance' | 'stone'>): void => {
  if (isComing) return;
  isComing = true;
  ScriptTimer.setTimeout(() => {
    isComing = false;
    const { base } = GameServerData.getInstance().fullInfo;
    const rebateBonuseItems = getRebateBonuseItems();
    const gain = (key: 'chance' | 'stone', shown = 0) => {
      const more = Number((Number(base[key]) - Number(before[key]) - shown).toFixed(1));
      return more > 0 ? [getBonuseItem(bonusType[key], undefined, undefined, more)] : [];
    };
    // Vouchers that come back of the price have a mark of their own.
    const bonuseItems = [...gain('chance', Number(rebateBonuseItems?.[0]?.count ?? 0)), ...gain('stone')];
    if (bonuseItems.length) showItemReward({ bonuseItems, rebateBonuseItems });
  }, together);
};
