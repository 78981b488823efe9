import type { ActivityKingMonster } from '#generated/messages';
import { ACTIVITY_ID, SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { MonthCardItemType } from '../../../src/vocabulary/enums';
import type { Server } from '../../core/server';
import { isNeighbour, type Player } from '../../core/world';
import { activityOf, keepActivity, tellActivity } from '../../player/activities';
import { countForCompanions } from '../../player/companions';
import { newDay, opener } from '../../player/hooks';
import { cardBenefits } from '../../player/privileges';
import { isUnlocked } from '../../player/systems';

/** Of a heart demon: he waits behind another one, can be fought, has been beaten. */
export const demonState = { waiting: 0, open: 1, beaten: 2 } as const;

/** The player's heart demons. They appear with the phases that he reaches, and let themselves be fought one after the other. */
export const demonsOf = ({ tables }: Server, player: Player): ActivityKingMonster => {
  const known = activityOf(player, ACTIVITY_ID.KING_MONSTER)?.activityKingMonster;
  const demons = known ?? { quickCnt: 0, data: [] };
  if (!known) keepActivity(player, ACTIVITY_ID.KING_MONSTER, { activityKingMonster: demons });
  const beaten = demons.data.filter(({ state }) => state === demonState.beaten).length;
  demons.data = tables
    .rows('Activities.105.item')
    .filter(({ conditionID }) => player.info.base.phase >= Number(tables.find('Condition.condition', 'id', conditionID)?.paramList))
    .map(({ id }, place) => ({
      id: Number(id),
      state: place < beaten ? demonState.beaten : place === beaten ? demonState.open : demonState.waiting,
    }));
  return demons;
};

/** Brings the demons up to date and tells the player, once he knows of them. */
export const refreshDemons = (server: Server, player: Player): void => {
  if (!isUnlocked(player, SYSYTEM_ID.king_monster)) return;
  demonsOf(server, player);
  tellActivity(server, player, ACTIVITY_ID.KING_MONSTER);
};

/** Each phase brings another demon. */
export const meetDemons = opener((server, player) => {
  if (isNeighbour(player) || !isUnlocked(player, SYSYTEM_ID.king_monster)) return;
  const known = activityOf(player, ACTIVITY_ID.KING_MONSTER)?.activityKingMonster?.data.length;
  if (demonsOf(server, player).data.length !== known) tellActivity(server, player, ACTIVITY_ID.KING_MONSTER);
});

/** A new day: demons can be swept again. */
export const restDemons = newDay((server, player) => {
  if (!isUnlocked(player, SYSYTEM_ID.king_monster)) return;
  demonsOf(server, player).quickCnt = 0;
  tellActivity(server, player, ACTIVITY_ID.KING_MONSTER);
});

/** Sweeps a day. Only one of the cards counts. */
export const mostSweeps = ({ tables }: Server, { info }: Player): number =>
  Number(tables.rows('Activities.105.config')[0]?.refCnt) + (cardBenefits(tables, info, MonthCardItemType.king_monster)[0] ?? 0);

/** One of the companions waits for a player who has beaten some demons. */
export const countBeaten = (server: Server, player: Player): void => {
  const beaten = demonsOf(server, player).data.filter(({ state }) => state === demonState.beaten).length;
  countForCompanions(server, player, 'monsterKingStage', beaten);
};
