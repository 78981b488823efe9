/*
 * Answers the requests of the trial: the ranking, the claims, a fight against one of the three
 * opponents and the exchange of all three for stone. Claims go to the shared festival code. Fights
 * and exchanges work on the player's record, found by needOwn, and tell him about the change
 * afterwards. A fight has its refusals before its first change, so a refused one costs no ticket
 * and tires nobody.
 */
import type { ActivityGremlinExperience } from '#generated/messages';
import { scoreRange, teamRange } from '../../../src/tables/trials';
import { ACTIVITY_CLASZ } from '../../../src/vocabulary/constants/systems';
import { type Context, handlers, refuse } from '../../core/handlers';
import { tellActivity } from '../../player/activities';
import { needRun } from '../../player/dynamicActivities';
import { boardReply } from '../../player/festivals/boards';
import { needVisit } from '../../player/festivals/progress';
import { takeGift, takeMilestone, takeTask } from '../../player/festivals/taking';
import { giveGains, parseGains } from '../../player/rewards';
import { changeValue } from '../../player/values';
import { drawOpponents, trialBoard, trialOffer } from './festival';

/**
 * ELITEMONSTOR_LL stands further down, which works because this body runs when a request comes,
 * after the whole module has been set up.
 */
const needOwn = ({ server, player }: Context, activityId: number): ActivityGremlinExperience =>
  needVisit(server, player, ELITEMONSTOR_LL, activityId).data.activityGremlinExperience ?? refuse('activity_not_exist');

const { ELITEMONSTOR_LL } = ACTIVITY_CLASZ;
/**
 * Opponents are drawn with state 0, so 1 marks those who cannot be fought again.
 */
const beaten = 1;

/** The retainers who are sent, each of them once, rested, and no more than there is room for. */
const needTeam = ({ player }: Context, own: ActivityGremlinExperience, ids: string, slotCount: number) => {
  // "7,7,,9" becomes 7 and 9. Empty parts are dropped first, since Number would turn them into 0,
  // and a repeated id would score twice.
  const wanted = [...new Set(ids.split(',').filter(Boolean).map(Number))];
  if (!wanted.length) refuse('gremlinExperience_eliteMonster_not_count');
  if (wanted.length > slotCount) refuse('gremlinExperience_monster_slot_not_enough');
  if (wanted.some(id => own.gremlinsLog.includes(id))) refuse('gremlinExperience_eliteMonster_not_count');
  const { elitemonster } = player.info.elitemonsterInfo;
  // An id that is no number arrives here as NaN, which equals nothing, and is refused like a
  // retainer he does not own.
  return wanted.map(id => elitemonster.find(retainer => retainer.id === id) ?? refuse('gremlinExperience_eliteMonster_not_count'));
};

export const retainerTrial = handlers({
  getGremlinExperienceRanks: ({ server, player }, { activityId }) =>
    boardReply(trialBoard(server, needRun(player, ELITEMONSTOR_LL, activityId), player), player),

  takeGremlinExperienceTaskBonuses(context, wish) {
    takeTask(context, ELITEMONSTOR_LL, wish);
    return undefined;
  },
  takeGremlinExperienceGiftsBonuses: (context, wish) => takeGift(context, ELITEMONSTOR_LL, wish),
  takeGremlinExperienceTotalRechargeBonuses: (context, { activityId, money }) => takeMilestone(context, ELITEMONSTOR_LL, activityId, money),

  /** Whoever has fought rests until midnight. When all three are beaten, others come. */
  gremlinExperienceExorcise(context, { activityId, id, gremlinIds }) {
    const { server, player, tables, chance } = context;
    const run = needRun(player, ELITEMONSTOR_LL, activityId);
    const own = needOwn(context, activityId);
    const { monsterGroups, qualityGroups, attenuationCoefGroup } = trialOffer(tables);
    const monster = monsterGroups.find(row => row.id === id) ?? refuse('gremlinExperience_monster_not_exist');
    // Being in the table is not enough: the monster must be one of his present three.
    const opponent = own.monstersState.find(entry => entry.id === id) ?? refuse('gremlinExperience_monster_not_find');
    if (opponent.state === beaten) refuse('gremlinExperience_monster_already_attack');
    const team = needTeam(context, own, gremlinIds, monster.slotCount);
    if (!own.attackCount) refuse('gremlinExperience_attack_not_enough');
    const ranges = team.map(({ protoId, level }) => {
      // Quality is looked up by protoId, while the team and the log go by the player's own
      // retainer id.
      const quality = Number(tables.find('EliteMonster.elitemonster', 'id', protoId)?.quality);
      return scoreRange(
        qualityGroups.find(row => row.quality === quality),
        level,
        monster.quality,
      );
    });
    const { minScore, maxScore } = teamRange(ranges, attenuationCoefGroup);
    const addScore = chance.between(minScore, maxScore);
    own.attackCount--;
    own.score += addScore;
    own.gremlinsLog.push(...team.map(retainer => retainer.id));
    opponent.state = beaten;
    // With states 1, 1, 0 the next fight makes all three 1, and new ones are drawn at once, so
    // somebody is there to fight.
    if (own.monstersState.every(({ state }) => state === beaten)) own.monstersState = drawOpponents(server, chance);
    tellActivity(server, player, String(activityId));
    // The rank is read after the points are added, and is 0 for somebody who is not on the board.
    return {
      addScore,
      rank: trialBoard(server, run, player).find(entry => entry.player === player)?.rank ?? 0,
      bonusesResult: giveGains(server, player, parseGains(monster.bonuses)),
    };
  },

  gremlinExperienceMonstersRefresh(context, { activityId }) {
    const { server, player, tables, chance } = context;
    const own = needOwn(context, activityId);
    // Paying comes first, so an error there leaves the opponents as they were. Tickets and tired
    // retainers are not touched by the exchange.
    changeValue(server, player, 'stone', -trialOffer(tables).attackMonstersRefreshCost);
    own.monstersState = drawOpponents(server, chance);
    tellActivity(server, player, String(activityId));
    return undefined;
  },
});
