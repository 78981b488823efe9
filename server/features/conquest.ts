/*
 * Answers a client who looks at the conquest or signs up for it. Both handlers call turnWilds
 * before they fetch the entrant, so what they read is the state that call leaves behind. The view
 * is put together from the helpers of the conquest, while enrolment checks its conditions first
 * and leaves the change itself to enrol, whose result goes back as the rank.
 */
import { ConquestState } from '../../src/vocabulary/enums';
import { handlers, refuse } from '../core/handlers';
import { hurry, phaseOf } from '../player/calendar';
import { clanOf } from '../player/clans';
import { basketOf, clanPlaceOf, entrantOf, isEnrolled, wildsOf, wildsPlaceOf, wildsTasks } from '../player/conquest';
import { enrol, lastWinners, turnWilds, wildsTimes } from '../player/conquestCourse';
import { watchWorld } from '../player/day';

/** The battlefield: the first of the scenes has room for everybody. */
const sceneId = 1;

export const conquest = handlers({
  getConquestInfo({ server, player }) {
    turnWilds(server);
    const entrant = entrantOf(server, player);
    const { rank, clanId, streakKill, totalKill, hasClaimed, isLiking } = entrant;
    // An entrant without a recorded clan falls back to the clan he is in now. myClanInfo goes by
    // this id, whereas clanScoreRankOf in myInfo goes by the recorded one alone.
    const ownClan = clanId || (clanOf(server, player)?.info.guid ?? '');
    const { clan: lastTopClan, player: lastTopPlayer } = lastWinners(server);
    return {
      activityInfo: { ...wildsTimes(server), sceneId },
      myInfo: {
        isEnroll: isEnrolled(entrant),
        claimClanScoreReward: hasClaimed.clan,
        claimPlayerKillReward: hasClaimed.player,
        isLiking,
        combatRankOf: rank,
        streakKill,
        totalKill,
        playerKillRankOf: wildsPlaceOf(server, player),
        clanScoreRankOf: clanPlaceOf(server, clanId),
      },
      myClanInfo: { clanId: ownClan, score: wildsOf(server).clans[ownClan] ?? 0, rankOf: clanPlaceOf(server, ownClan) },
      tasks: wildsTasks(server, entrant),
      unclaimedReward: basketOf(entrant),
      features: [],
      lastTopClan,
      lastTopPlayer,
    };
  },

  conquestEnroll({ server, player }) {
    if (!player.info.conquestOpen) refuse('conquest_closed');
    turnWilds(server);
    // Read after turnWilds, as the phase may have changed since the last request.
    if (phaseOf(server, 'conquest').state !== ConquestState.READY) refuse('conquest_no_enroll_time');
    if (isEnrolled(entrantOf(server, player))) refuse('conquest_can_not_repeat_enroll');
    return { combatRankOf: enrol(server, player) };
  },

  /** For tests. */
  conquestNextPhase({ server }) {
    hurry(server, 'conquest');
    watchWorld(server);
    return undefined;
  },
});
