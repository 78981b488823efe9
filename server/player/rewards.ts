import type { BonusesResult } from '#generated/messages';
import type { Sections } from '#generated/tables';
import { bonusType } from '../../src/vocabulary/constants/items';
import type { Server } from '../core/server';
import type { Player } from '../core/world';
import { give } from './bag';
import { earn } from './festivals/progress';
import type { Keeper } from './hooks';
import { gainExp } from './level';
import { changeValue } from './values';

/** Something to own, or an amount of a value. */
export interface Gain {
  readonly type: string;
  /** What it is, when it is something to own. */
  readonly protoId: number;
  readonly count: number;
}

export type ValueName = Exclude<keyof typeof bonusType, 'item' | 'equip'>;
const isValueName = (name: string): name is ValueName => name !== 'item' && name !== 'equip' && Object.hasOwn(bonusType, name);
const valueNames: ReadonlyMap<string, ValueName> = new Map(
  Object.entries(bonusType).flatMap(([name, type]) => (isValueName(name) ? [[type, name] as const] : [])),
);

/** What every player has. Other amounts are kept by features, each by its `keeper(…)`, or by a festival while it runs. */
const own: Keeper = {
  money: (server, player, amount) => changeValue(server, player, 'money', amount),
  physical: (server, player, amount) => changeValue(server, player, 'physical', amount),
  stone: (server, player, amount) => changeValue(server, player, 'stone', amount),
  chance: (server, player, amount) => changeValue(server, player, 'chance', amount),
  exp: (server, player, amount) => gainExp(server, player, amount),
};

const gainValue = (server: Server, player: Player, name: ValueName, amount: number): void => {
  const keeper = [own, ...server.features.keepers].find(one => one[name]);
  if (keeper) keeper[name]?.(server, player, amount);
  else if (!earn(server, player, bonusType[name], amount))
    server.log(`${player.info.base.name} won ${amount} of "${name}", which nobody keeps now`);
};

/** Goods of a shop are things, or amounts of a value. */
export const gainOfGoods = ({ tables }: Server, id: string, count: number): Gain =>
  tables.find('Items.item', 'id', id) ? { type: bonusType.item, protoId: Number(id), count } : { type: id, protoId: 0, count };

const gainsOf = ({ type, protoId, count, point }: Sections['Bonuses.bonuses']): Gain[] => {
  if (type === '0') return [];
  if (type !== bonusType.item) return [{ type, protoId: 0, count: Number(point) }];
  const counts = count.split('-');
  return protoId.split('-').map((id, place) => ({ type, protoId: Number(id), count: Number(counts[place]) }));
};

/** What a reward brings this time: its sure lines, and one or none of those that share their luck. */
export const drawGains = ({ tables, chance }: Server, bonusesId: string): Gain[] => {
  const rows = tables.findAll('Bonuses.bonuses', 'bonusesId', bonusesId);
  const lucky = rows.filter(({ rate }) => Number(rate) < 100);
  let luck = lucky.length ? 100 * chance.next() : 0;
  const drawn = lucky.find(({ rate }) => {
    luck -= Number(rate);
    return luck < 0;
  });
  return rows.filter(row => Number(row.rate) >= 100 || row === drawn).flatMap(gainsOf);
};

/** Equal things together, in the order of their first ones. */
export const merge = (gains: readonly Gain[]): Gain[] => {
  const merged = new Map<string, Gain>();
  for (const gain of gains) {
    const key = `${gain.type},${gain.protoId}`;
    merged.set(key, { ...gain, count: gain.count + (merged.get(key)?.count ?? 0) });
  }
  return [...merged.values()];
};

/** Hands gains out, and tells what to show for them. Values change by pushes. */
export const giveGains = (server: Server, player: Player, gains: readonly Gain[]): BonusesResult => {
  const result: BonusesResult = { inserts: [] };
  for (const { type, protoId, count } of merge(gains)) {
    const name = valueNames.get(type);
    if (!name) result.inserts.push(...give(server, player, protoId, count));
    else {
      gainValue(server, player, name, count);
      result[name] = count;
    }
  }
  return result;
};

/** What several rewards bring, their ids joined by "-"; "0" and nothing are no reward. */
export const drawRewards = (server: Server, bonusesIds: string): Gain[] =>
  bonusesIds
    .split('-')
    .filter(id => id.length > 1)
    .flatMap(id => drawGains(server, id));

/** What a reward brings that was earned so many times. */
export const drawTimes = (server: Server, bonusesId: string, times: number): Gain[] =>
  merge(Array.from({ length: times }, () => drawGains(server, bonusesId)).flat());

/** Hands out what they bring. */
export const giveRewards = (server: Server, player: Player, bonusesIds: string): BonusesResult =>
  giveGains(server, player, drawRewards(server, bonusesIds));

/** Writes them for a mail. */
export const writeGains = (gains: readonly Gain[]): string =>
  gains.map(({ type, protoId, count }) => (protoId ? `${type},${protoId},${count}` : `${type},${count}`)).join(';');

/** Reads gains from a text like "1,120001,5;2,300", as mails carry them. */
export const parseGains = (text: string): Gain[] =>
  text
    .split(';')
    .filter(Boolean)
    .map(entry => {
      const [type = '', first = 0, second = 0] = entry.split(',');
      const isThing = type === bonusType.item || type === bonusType.equip;
      return { type, protoId: isThing ? Number(first) : 0, count: Number(isThing ? second : first) };
    });
