import type { BonusesResult } from '#generated/messages';
import type { Sections } from '#generated/tables';
import { bonusType } from '../../src/vocabulary/constants/items';
import type { Server } from '../core/server';
import type { Player } from '../core/world';
import { purse } from '../features/clanSolo/solo';
import { gainClanExp, gainPoints } from '../features/clans/day';
import { changeBreath, winProperty, winScore, winTokens } from '../features/isle/isle';
import { changeScore } from '../features/ladder/purse';
import { gainPassScore } from '../features/pass/pass';
import { tokenPlace, winToken } from '../features/siege/pouch';
import { give } from './bag';
import { type Clan, clanOf, standingOf, tellClan, tellMember } from './clans';
import { earn } from './festivals/taking';
import { gainExp } from './level';
import { changeValue } from './values';

/** Something to own, or an amount of a value. */
export interface Gain {
  readonly type: string;
  /** What it is, when it is something to own. */
  readonly protoId: number;
  readonly count: number;
}

type ValueName = Exclude<keyof typeof bonusType, 'item' | 'equip'>;
const isValueName = (name: string): name is ValueName => name !== 'item' && name !== 'equip' && Object.hasOwn(bonusType, name);
const valueNames: ReadonlyMap<string, ValueName> = new Map(
  Object.entries(bonusType).flatMap(([name, type]) => (isValueName(name) ? [[type, name] as const] : [])),
);

/** What is won for the clan changes what all members see. Without one it is for nobody. */
const forClan = (server: Server, player: Player, change: (clan: Clan) => void): void => {
  const clan = clanOf(server, player);
  if (!clan) return;
  change(clan);
  tellMember(server, clan, player);
  tellClan(server, clan);
};
/** What a member owns is his, also between two clans. Whoever is in one with him sees it. */
const tellStanding = (server: Server, player: Player): void => forClan(server, player, () => {});

/** Who keeps the amounts. They are looked up when they are asked for, since most of them hand out rewards themselves. */
const keepers = (): Partial<Record<ValueName, (server: Server, player: Player, amount: number) => void>> => ({
  money: (server, player, amount) => changeValue(server, player, 'money', amount),
  physical: (server, player, amount) => changeValue(server, player, 'physical', amount),
  stone: (server, player, amount) => changeValue(server, player, 'stone', amount),
  chance: (server, player, amount) => changeValue(server, player, 'chance', amount),
  exp: (server, player, amount) => gainExp(server, player, amount),
  qunyin: changeScore,
  clanPoint: (server, player, amount) => {
    gainPoints(player, amount);
    tellStanding(server, player);
  },
  clanGlory: (server, player, amount) => {
    standingOf(player).glory += amount;
    tellStanding(server, player);
  },
  clanRare: (server, player, amount) => {
    standingOf(player).rare += amount;
    tellStanding(server, player);
  },
  activeScore: (server, player, amount) =>
    forClan(server, player, clan => {
      clan.info.dailyActiveScore += amount;
    }),
  clansolo: (_server, player, amount) => {
    purse(player).prestige += amount;
  },
  clanExp: (server, player, amount) => forClan(server, player, clan => gainClanExp(server, clan, amount)),
  grabCityTiger: winToken(tokenPlace.tally),
  grabCitysw: winToken(tokenPlace.command),
  grabCityDonate: winToken(tokenPlace.brick),
  grabCityDraw: winToken(tokenPlace.charm),
  brumeIslePower: changeBreath,
  brumeIsleScore: winScore,
  brumeIsleClanScore: winTokens,
  xianyuanScore: gainPassScore,
  brumeIsleBox1: (server, player, amount) => winProperty(server, player, Number(bonusType.brumeIsleBox1), amount),
  brumeIsleBox2: (server, player, amount) => winProperty(server, player, Number(bonusType.brumeIsleBox2), amount),
  opencelescore: (server, player, amount) => earn(server, player, bonusType.opencelescore, amount),
  elitescore: (server, player, amount) => earn(server, player, bonusType.elitescore, amount),
  fortunescore: (server, player, amount) => earn(server, player, bonusType.fortunescore, amount),
  buddyCrystal: (server, player, amount) => earn(server, player, bonusType.buddyCrystal, amount),
  buddyToken: (server, player, amount) => earn(server, player, bonusType.buddyToken, amount),
  buddyScore: (server, player, amount) => earn(server, player, bonusType.buddyScore, amount),
});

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
      const keep = keepers()[name];
      if (!keep) server.log(`${player.info.base.name} won ${count} of "${name}", which nobody keeps yet`);
      keep?.(server, player, count);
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
