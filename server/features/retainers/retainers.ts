import { cupsToLegend, cupsToMyth, sumsOfRetainers } from '../../../src/tables/retainers';
import type { Server } from '../../core/server';
import type { Tables } from '../../core/tables';
import type { Player } from '../../core/world';
import { watcher } from '../../player/hooks';

/** So many rows of the odds bring a whole retainer's fragments; the others bring a single one. */
const wholeOdds = 5;
const legend = 5;
const myth = 6;
/** These cups of a role bring the same plain retainer: one composes it, the others raise it, when tasks ask for that. */
const friendlyCups: ReadonlySet<number> = new Set([1, 2, 8]);
const firstQuality = 2;

/** What a player is shown of all that his retainers and their sets give. */
export const listGains = (tables: Tables, { info }: Player): string[] => {
  const { elitemonsterInfo } = info;
  elitemonsterInfo.activityEliteMonsterAttrs = sumsOfRetainers(section => tables.rows(section), elitemonsterInfo).map(String);
  return elitemonsterInfo.activityEliteMonsterAttrs;
};
export const watchGains = watcher(({ tables }, player) => {
  listGains(tables, player);
});

/** Whose fragments come to a cup of tea, and whether all that he is composed of. */
const drawVisit = ({ tables, chance }: Server, cup: number): { readonly quality: number; readonly isWhole: boolean } => {
  const odds = tables.rows('EliteMonster.qualityprobability');
  if (friendlyCups.has(cup)) return { quality: firstQuality, isWhole: true };
  if (cup % cupsToMyth === 0) return { quality: myth, isWhole: true };
  const isSure = cup % cupsToLegend === 0;
  const possible = isSure ? odds.slice(0, wholeOdds).filter(({ quality }) => Number(quality) >= legend) : odds;
  const drawn = chance.weighted(possible, ({ probability }) => Number(probability));
  return { quality: Number(drawn?.quality), isWhole: Number(drawn?.id) <= wholeOdds };
};

/** Serves one more cup: who has left his card, and how many pieces of it. */
export const serveTea = (server: Server, { info }: Player): { readonly protoId: number; readonly count: number } => {
  const { base } = info;
  const cup = ++base.elityMonsterPitySystemCount;
  const { quality, isWhole } = drawVisit(server, cup);
  const guests = server.tables.findAll('EliteMonster.elitemonster', 'quality', quality);
  const guest = friendlyCups.has(cup) ? guests[Number(base.guid) % guests.length] : server.chance.pick(guests);
  const milestones = server.tables.rows('EliteMonster.specialguarantees');
  base.elityMonsterDrawCardRewardCount++;
  const reached = milestones.find(({ times }) => Number(times) === base.elityMonsterDrawCardRewardCount);
  if (reached) base.elityMonsterDrawCardReward.push(Number(reached.id));
  if (reached === milestones.at(-1)) base.elityMonsterDrawCardRewardCount = 0;
  return { protoId: Number(guest?.debris_id), count: isWhole ? Number(guest?.debris_count) : 1 };
};
