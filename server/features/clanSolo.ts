/*
 * Answers a single request with an idle picture of the contest, in which only the server id and
 * the combat power come from the player.
 */
import { handlers } from '../core/handlers';

/** What the client asks of the clan solo right after entering: nothing goes on. */
export const clanSolo = handlers({
  clanSoloGetInfo({ player }) {
    // The reply is built anew for each ask and writes nothing to the player, so asking again
    // changes nothing. The lists of opponents and purchases are empty arrays, not missing fields.
    return {
      clanSoloInfo: { state: 0, nextStateTime: 0, startTime: 0, endTime: 0, servers: [player.serverId] },
      clanSoloMyselfInfo: {
        hasJoin: false,
        isFighting: false,
        isLiking: false,
        combatPower: player.info.base.combatPower,
        fightAttrs: [],
        score: 0,
        rankOf: -1,
        physical: 0,
        nextPhysicalRecoverTime: 0,
        buffId: 0,
        winCount: 0,
        onceWinCount: 0,
        winScoreChange: 0,
        fightHP: 0,
        fightHPMax: 0,
        energy: 0,
        fightCount: 0,
        prestige: 0,
        oncePrestige: 0,
        passport: 0,
        passportLevel: 0,
        lowPassportClaimedLevel: 0,
        midPassportClaimedLevel: 0,
        highPassportClaimedLevel: 0,
        playerTaskCount: 0,
        clanTaskCount: 0,
        claimRankReward1: 0,
      },
      opponentPlayers: [],
      clanSoloBuyGoods: [],
      clanSoloBuyGift: [],
    };
  },
});
