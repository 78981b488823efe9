/*
 * Serves the ruins: a fight for the next stage, two kinds of milestone prizes and the ranking.
 * Every handler first asks whether secret_area is open. A won fight raises curTier, and that
 * number then decides which own prizes are due and, through the shared log, how many people count
 * for the server's. Claims are written down before the prizes are given, once the refusals are
 * past.
 */
import { ACTIVITY_ID, SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { fight } from '../../battle/battle';
import { monsterFighter } from '../../battle/fighter';
import { handlers, refuse } from '../../core/handlers';
import { tellActivity } from '../../player/activities';
import { boardCard } from '../../player/card';
import { fighterIn } from '../../player/fighter';
import { mostListed, type Ranked } from '../../player/neighbours';
import { giveRewards } from '../../player/rewards';
import { needSystem } from '../../player/systems';
import { explorerCard, noteClearance, reachedTogether, remainsBoard, remainsOf } from './remains';

const rankedExplorer = boardCard(({ player, score, rank }: Ranked) => ({ score, rankOf: rank, ...explorerCard(player) }));

/** The smith's ruins: stage after stage, for the player's own milestones and for those of the whole server. */
export const remains = handlers({
  remainsBattle({ server, player, tables, chance }) {
    needSystem(player, SYSYTEM_ID.secret_area);
    const own = remainsOf(player);
    // curTier is the last stage cleared, so a newcomer at 0 meets stage 1. Past the top there is
    // no row, and the request is refused.
    const stage = tables.find('Activities.204.tower', 'id', own.curTier + 1) ?? refuse('activity_finished');
    const guard = monsterFighter(tables, stage.monster_id) ?? refuse('activity_finished');
    const battleResult = fight(tables, chance, fighterIn(tables, player, 'remains'), guard);
    if (!battleResult.isWin) return { battleResult, bonuseResult: { inserts: [] } };
    own.curTier++;
    tellActivity(server, player, ACTIVITY_ID.REMAINS);
    // The tier must be raised before this, because noteClearance finds out who has come by reading
    // curTier.
    noteClearance(server, player, own.curTier);
    return { battleResult, bonuseResult: giveRewards(server, player, stage.bonusesId) };
  },
  /** Pays all that is due. */
  remainsAward({ server, player, tables }) {
    needSystem(player, SYSYTEM_ID.secret_area);
    const own = remainsOf(player);
    const due = tables.rows('Activities.204.Award').filter(({ id, towerId }) => Number(id) > own.award && Number(towerId) <= own.curTier);
    if (!due.length) refuse('task_bonuses_cannot_take');
    // The highest id paid marks all below it as done. At tier 10 the test gets two rows at once,
    // and a second claim finds none.
    own.award = Math.max(...due.map(({ id }) => Number(id)));
    tellActivity(server, player, ACTIVITY_ID.REMAINS);
    return { bonuseResults: due.map(({ bonusesId }) => giveRewards(server, player, bonusesId)) };
  },
  remainsServerAward({ server, player, tables }, { towerId }) {
    needSystem(player, SYSYTEM_ID.secret_area);
    const { serverAwardLog } = remainsOf(player);
    const milestone = tables.find('Activities.204.serverAward', 'towerId', towerId);
    // reachedTogether also writes down neighbours who have climbed meanwhile, so the count is up
    // to date at the moment of the claim.
    if (!milestone || serverAwardLog.includes(towerId) || reachedTogether(server, towerId) < Number(milestone.people))
      refuse('task_bonuses_cannot_take');
    serverAwardLog.push(towerId);
    tellActivity(server, player, ACTIVITY_ID.REMAINS);
    return { bonuseResults: giveRewards(server, player, milestone.bonusesId) };
  },
  remainsRank({ server, player }) {
    needSystem(player, SYSYTEM_ID.secret_area);
    return {
      selfOf: remainsBoard.placeOf(server, player)?.rank ?? -1,
      rankList: remainsBoard.list(server).slice(0, mostListed).map(rankedExplorer),
    };
  },
});
