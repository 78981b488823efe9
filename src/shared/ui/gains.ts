import type { Field } from '../../sproto';
import { takeLastPayItem } from '../../state/bought';
import { GameServerData } from '../../state/GameServerData';
import { showItemReward } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';

/** A request, and what its reply holds. */
type Asked = readonly [name: string, reply: readonly Field[]];

/** What comes of these lies on the lake, and what the player does all the time needs no word. */
const plain: readonly string[] = ['forge', 'breakdown', 'attachEquip', 'veinExcite', 'discardGems'];
/** A reply that holds one of these tells what was won or spent. */
const records: readonly string[] = ['itemInsert', 'itemRemove', 'bonusesResult', 'costResult'];
const tellsGains = ([request, reply]: Asked): boolean =>
  !plain.includes(request) && reply.some(({ type }) => typeof type === 'object' && records.includes(type.record));

const { item, chance, stone, money, physical, elitescore, duelscore, buddyScore, brumeIslePower, brumeIsleClanScore } = bonusType;
/** They come back by themselves, or others have a part in them. */
const growing: readonly string[] = [physical, elitescore, duelscore, buddyScore, brumeIslePower, brumeIsleClanScore];
/** All other currencies, in the order in which they are shown. */
const values = [...new Set([chance, stone, money, ...Object.values(bonusType)])].filter(type => !growing.includes(type));

/** How much there is of everything, by the words of reward texts, and what grows with every payment, whatever is paid for. */
const takeCount = () => {
  const model = GameServerData.getInstance();
  const { fullInfo, shelves } = model;
  const { base, theurgyInfo } = fullInfo;
  const counts = new Map<string, number>(values.map(type => [type, model.getValueTypeCount(type)]));
  const count = (id: number, more = 1) => counts.set(`${item},${id}`, more + (counts.get(`${item},${id}`) ?? 0));
  const things: readonly { readonly protoId: number; readonly count?: number }[] = Object.values(shelves).flatMap(({ list }) => list);
  for (const thing of things) count(thing.protoId, thing.count);
  for (const { cfgId } of theurgyInfo.theurgies) count(cfgId);
  return { counts, paid: base.totalCharge + Number(base.chance) };
};

/**
 * The line has dropped. What was paid for may come while nobody sees it, and so may what was drawn, when its answer is lost.
 * Answers what shows it once the game is back.
 */
export const takeStock = (lost: readonly Asked[]): (() => void) => {
  const before = takeCount();
  return () => {
    const now = takeCount();
    // Otherwise only that has come which grows by itself.
    if (now.paid <= before.paid && !lost.some(tellsGains)) return;
    const gains = [...now.counts].flatMap(([name, count]) => {
      const more = Number((count - (before.counts.get(name) ?? 0)).toFixed(2));
      return more > 0 ? [`${name},${more}`] : [];
    });
    if (!gains.length) return;
    // The vouchers that came back are among them.
    takeLastPayItem();
    showItemReward({ bonuseString: gains.join(';') });
  };
};
