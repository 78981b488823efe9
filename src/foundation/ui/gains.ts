import { GameServerData } from '../../state/GameServerData';
import { bonusType } from '../../vocabulary/constants/items';
import { GameServer } from '../GameServer';
import { ScriptTimer } from '../ScriptTimer';
import { getRebateBonuseItems } from './prices';
import { isPaymentAwaited, paymentArrived } from './purchases';
import { type BonuseItem, getBonuseItem, showItemReward } from './rewards';

// One net for all screens: what somebody has drawn or paid for is shown, also when the answer was lost, or when the screen that would
// have shown it is closed.

/** What the player owns: things by their ids, and amounts by their types. */
interface Belongings {
  readonly things: ReadonlyMap<number, number>;
  readonly amounts: ReadonlyMap<string, number>;
  /** Grows with every payment, whatever is paid for. */
  readonly paid: number;
}

const belongings = (): Belongings => {
  const { base, items, petModuleInfo, elitemonsterInfo, theurgyInfo, magicWeaponModuleInfo } = GameServerData.getInstance().fullInfo;
  const things = new Map<number, number>();
  const count = (id: number, more = 1) => things.set(id, more + (things.get(id) ?? 0));
  const stacks = [items, elitemonsterInfo.elitemonsterDebris, theurgyInfo.theurgyFrag, theurgyInfo.theurgySeal];
  for (const stack of [...stacks, magicWeaponModuleInfo.magicWeaponDebris].flat()) count(stack.protoId, stack.count);
  for (const { protoId } of [...petModuleInfo.pet, ...elitemonsterInfo.elitemonster, ...magicWeaponModuleInfo.magicWeapon]) count(protoId);
  for (const { cfgId } of theurgyInfo.theurgies) count(cfgId);
  const { chance, stone, money } = bonusType;
  const amounts = new Map([
    [chance, Number(base.chance)],
    [stone, base.stone],
    [money, base.money],
  ]);
  return { things, amounts, paid: base.totalCharge + Number(base.chance) };
};

/** What there is more of now. */
const gainsSince = (before: Belongings): BonuseItem[] => {
  const { things, amounts } = belongings();
  const more = <K>(now: ReadonlyMap<K, number>, then: ReadonlyMap<K, number>) =>
    [...now].flatMap(([key, count]) => (count > (then.get(key) ?? 0) ? [[key, count - (then.get(key) ?? 0)] as const] : []));
  return [
    ...more(amounts, before.amounts).map(([type, count]) => getBonuseItem(type, undefined, undefined, Number(count.toFixed(2)))),
    ...more(things, before.things).map(([id, count]) => getBonuseItem(bonusType.item, undefined, id, count)),
  ];
};

let before: Belongings | undefined;
/** While something is coming, the timer that ends it. */
let settling = 0;
let isOnlyPayment = false;

/** Something is about to come. */
export const awaitGains = (): void => {
  if (!settling) before = belongings();
};
/** The same, unless it was said before: what has come since belongs to it. */
export const goOnAwaitingGains = (): void => {
  if (!settling) before ??= belongings();
};
/** The line has dropped. What was asked for or paid may come while nobody can see it. */
export const noteLoss = (isCostly: boolean): void => {
  if (!settling) before = isCostly || isPaymentAwaited() ? belongings() : undefined;
  isOnlyPayment = !isCostly;
};
/** The line is back. Without a payment nothing has come but what grows by itself. */
export const noteReturn = (): void => {
  if (before && isPaymentAwaited()) {
    if (belongings().paid > before.paid) paymentArrived();
    else if (isOnlyPayment) gainsShown();
  }
  showGains();
};
/** Somebody has shown it. */
export const gainsShown = (): void => {
  before = undefined;
};

/** Shows what has come since, unless somebody has. Vouchers that come back for a purchase have a mark of their own. */
export const showGains = (): void => {
  settling = 0;
  // The line has dropped meanwhile: what was on its way is seen when it is back.
  if (!GameServer.isGameEnter()) return;
  const gains = before ? gainsSince(before) : [];
  const rebateBonuseItems = getRebateBonuseItems();
  before = undefined;
  const rebate = Number(rebateBonuseItems?.[0]?.count ?? 0);
  const bonuseItems = gains.flatMap(gain => {
    if (gain.type !== bonusType.chance || !rebate) return [gain];
    const rest = Number((Number(gain.count) - rebate).toFixed(2));
    return rest > 0 ? [getBonuseItem(bonusType.chance, undefined, undefined, rest)] : [];
  });
  if (bonuseItems.length || rebateBonuseItems) showItemReward({ bonuseItems, rebateBonuseItems });
};

/** All that belongs to a purchase arrives at once: the screen that knows it has shown it by then. */
const soon = 100;
export const settleGains = (): void => {
  ScriptTimer.clearTimeout(settling);
  settling = ScriptTimer.setTimeout(showGains, soon);
};
