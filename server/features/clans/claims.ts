import { midnightOf } from '../../core/clock';
import type { Server } from '../../core/server';
import { isNeighbour, type Player } from '../../core/world';
import { type Clan, membersOf, standingOf } from '../../player/clans';
import { wasHereSince } from '../../player/companions';
import { sendLeftovers } from '../../player/leftovers';
import { drawRewards, type Gain, gainOfGoods } from '../../player/rewards';

// What the clan wins for all its members. Each claims his share; these mark it as claimed and answer it, or nothing.

/** Newcomers take no part in the boss on the day on which they have come. */
export const isNewIn = (member: Player, now: number): boolean => midnightOf(standingOf(member).joinTime) === midnightOf(now);

/** Everything that was won at the boss since the last claim. */
export const claimBoss = (server: Server, { info }: Clan, member: Player): Gain[] => {
  const standing = standingOf(member);
  const felled = server.tables
    .rows('Clan.monster')
    .filter(({ id }) => Number(id) > standing.dailyDuelMonsterReward && Number(id) < info.duelMonsterId);
  const chests = info.duelRewardNum - standing.dailyDuelRewardNum;
  if (!felled.length && chests <= 0) return [];
  standing.dailyDuelMonsterReward = info.duelMonsterId - 1;
  standing.dailyDuelRewardNum = info.duelRewardNum;
  const gains = felled.flatMap(({ duelBonusesId }) => drawRewards(server, duelBonusesId));
  return chests > 0 ? [...gains, gainOfGoods(server, server.tables.settings('Clan').boxItemId, chests)] : gains;
};

/** The next chest of the day. */
export const claimChest = (server: Server, { info }: Clan, member: Player): Gain[] => {
  const standing = standingOf(member);
  const chest = server.tables.rows('Clan.active')[standing.dailyActiveNode];
  if (!chest || info.dailyActiveScore < Number(chest.activeScore)) return [];
  standing.dailyActiveNode++;
  return drawRewards(server, chest.bonusesId);
};

/** The next tier of the weekend's help. */
export const claimHelp = (server: Server, { info, recharge }: Clan, member: Player): Gain[] => {
  const standing = standingOf(member);
  const tier = server.tables
    .findAll('Clan.recharge', 'event', info.rechargeEventId)
    .find(({ number }) => Number(number) >= standing.claimRechargeCount && Number(number) <= recharge.length);
  if (!tier) return [];
  standing.claimRechargeCount = Number(tier.number) + 1;
  return drawRewards(server, tier.bonusesId);
};

/** One claim after the other. */
const claimAll = (claim: () => Gain[]): Gain[] => {
  const gains = claim();
  return gains.length ? [...gains, ...claimAll(claim)] : gains;
};

const weekend = 2;

/** A day of the clan is over, with Sunday the weekend's help too: whoever has come meanwhile gets what he has not claimed. */
export const endDay = (server: Server, clan: Clan, lastDay: number, midnight: number): void => {
  const { name, rechargeTime } = clan.info;
  const isHelpOver = rechargeTime > 0 && rechargeTime <= midnight;
  for (const member of membersOf(server, clan)) {
    // Where nobody has looked for long, somebody may have come since that day: he has no part in it.
    if (isNeighbour(member) || standingOf(member).joinTime >= midnightOf(lastDay, 1)) continue;
    const ofBoss = isNewIn(member, lastDay) ? [] : claimBoss(server, clan, member);
    const ofDay = [...ofBoss, ...claimAll(() => claimChest(server, clan, member))];
    const ofHelp = isHelpOver ? claimAll(() => claimHelp(server, clan, member)) : [];
    sendLeftovers(server, member, name, [
      ...(wasHereSince(member, lastDay) ? ofDay : []),
      ...(wasHereSince(member, midnightOf(rechargeTime, -weekend)) ? ofHelp : []),
    ]);
  }
};
