import type { Field } from '../../sproto';
import { GameServerData } from '../../state/GameServerData';
import { bonusType } from '../../vocabulary/constants/items';
import { takeLastPayItem } from './purchases';
import { showItemReward } from './rewards';

type Player = Pick<GameServerData, 'fullInfo' | 'shelves'>;

/** A request, and what its reply holds. */
type Asked = readonly [name: string, reply: readonly Field[]];

/** What comes of these lies on the lake, and what the player does all the time needs no word. */
const plain: readonly string[] = ['forge', 'breakdown', 'attachEquip', 'veinExcite', 'discardGems'];
/** A reply that holds one of these tells what was won or spent. */
const records: readonly string[] = ['itemInsert', 'itemRemove', 'bonusesResult', 'costResult'];
const tellsGains = ([request, reply]: Asked): boolean =>
  !plain.includes(request) && reply.some(({ type }) => typeof type === 'object' && records.includes(type.record));

/** Grows with every payment, whatever is paid for. */
const paid = ({ fullInfo: { base } }: Player): number => base.totalCharge + Number(base.chance);

/** How much there is of everything, by the words of reward texts. */
const belongings = ({ fullInfo: { base, theurgyInfo }, shelves }: Player): ReadonlyMap<string, number> => {
  const { chance, stone, money, item } = bonusType;
  const counts = new Map<string, number>([
    [chance, Number(base.chance)],
    [stone, base.stone],
    [money, base.money],
  ]);
  const count = (id: number, more = 1) => counts.set(`${item},${id}`, more + (counts.get(`${item},${id}`) ?? 0));
  const things: readonly { readonly protoId: number; readonly count?: number }[] = Object.values(shelves).flatMap(({ list }) => list);
  for (const thing of things) count(thing.protoId, thing.count);
  for (const { cfgId } of theurgyInfo.theurgies) count(cfgId);
  return counts;
};

/**
 * The line has dropped. What was paid for may come while nobody sees it, and so may what was drawn, when its answer is lost.
 * Answers what shows it once the game is back.
 */
export const takeStock = (lost: readonly Asked[]): (() => void) => {
  // Whoever enters again gets new records: these stay as they are.
  const { fullInfo, shelves } = GameServerData.getInstance();
  const before = { fullInfo, shelves };
  return () => {
    const now = GameServerData.getInstance();
    // Otherwise only that has come which grows by itself.
    if (paid(now) <= paid(before) && !lost.some(tellsGains)) return;
    const had = belongings(before);
    const gains = [...belongings(now)].flatMap(([name, count]) => {
      const more = Number((count - (had.get(name) ?? 0)).toFixed(2));
      return more > 0 ? [`${name},${more}`] : [];
    });
    if (!gains.length) return;
    // The vouchers that came back are among them.
    takeLastPayItem();
    showItemReward({ bonuseString: gains.join(';') });
  };
};
