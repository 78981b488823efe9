import type { Sections } from '#generated/tables';
import type { Server } from '../../core/server';
import type { Player } from '../../core/world';
import { wasHereSince } from '../../player/companions';
import { drawRewards, type Gain, gainOfGoods } from '../../player/rewards';
import { contestOf, fighterOf, passLevelOf, teamOf } from './solo';

/** The player's own tasks, and those of his clan, each with what counts how many were claimed. */
export const soloTasks = { 1: 'playerTasks', 2: 'clanTasks' } as const;

/** Tasks of a kind that are done and not claimed, the next one first. */
export const tasksDue = (server: Server, player: Player, type: keyof typeof soloTasks): readonly Sections['ClanSolo.task'][] => {
  const fighter = fighterOf(server, player);
  const done = type === 1 ? fighter.fightCount : (teamOf(server, player)?.fightCount ?? 0);
  return server.tables
    .findAll('ClanSolo.task', 'type', type)
    .slice(fighter[soloTasks[type]])
    .filter(({ fightCount }) => Number(fightCount) <= done);
};

/** What the levels of the pass bring that were reached since the last claim. The tiers that cost money are sold elsewhere. */
export const levelsDue = (server: Server, player: Player): readonly Gain[] => {
  const { passClaims, winCount } = fighterOf(server, player);
  return server.tables
    .rows('ClanSolo.passport')
    .slice(passClaims.low, passLevelOf(server, winCount))
    .map(({ lowItemId, lowItemCount }) => gainOfGoods(server, lowItemId, Number(lowItemCount)));
};

/** All of it. Whoever has not come since the round began has no part in what his clan has done. */
export const unclaimed = (server: Server, player: Player): Gain[] => {
  if (!wasHereSince(player, contestOf(server).round)) return [];
  const tasks = [...tasksDue(server, player, 1), ...tasksDue(server, player, 2)];
  return [...levelsDue(server, player), ...tasks.flatMap(({ bonusesId }) => drawRewards(server, bonusesId))];
};
