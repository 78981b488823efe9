/*
 * Lets a player fight his open heart demon or sweep the one he beat last. The handler makes sure
 * of the system and the table row, then hands over to fightDemon or sweepDemon, which check the
 * state of the demon before they change or pay anything. Both work on the record that demonsOf
 * returns, and the refreshed list is told to the player before the outcome goes back as the reply.
 */
import type { Reply } from '#generated/messages';
import type { Sections } from '#generated/tables';
import { priceOfSweep, sweepNumber } from '../../../src/tables/sweeps';
import { itemProtoId } from '../../../src/vocabulary/constants/items';
import { SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { MainTaskType } from '../../../src/vocabulary/constants/tasks';
import { fight } from '../../battle/battle';
import { monsterFighter } from '../../battle/fighter';
import { type Context, handlers, refuse } from '../../core/handlers';
import { give } from '../../player/bag';
import { boostOf, boosts } from '../../player/boosts';
import { fighterIn } from '../../player/fighter';
import { blessings, useBlessing } from '../../player/palaces';
import { giveRewards } from '../../player/rewards';
import { needSystem } from '../../player/systems';
import { noteDeed } from '../../player/tasks';
import { changeValue } from '../../player/values';
import { countBeaten, demonState, demonsOf, mostSweeps, refreshDemons } from './demons';

type Demon = Sections['Activities.105.item'];
type Outcome = Omit<Reply<'monsterKingChallenge'>, 'errorcode'>;

/**
 * Neither way of meeting a demon takes items; a sweep is paid for in stone.
 */
const nothing = { itemRemoves: [] };

/** Only the first victory over a demon pays; then the next one shows himself. */
const fightDemon = ({ server, player, tables, chance }: Context, { id, monsterID, bonuseID }: Demon): Outcome => {
  const demon = demonsOf(server, player).data.find(one => one.id === Number(id)) ?? refuse('challenge_not_unlock');
  // Refuses the beaten as well as the waiting, so a victory cannot be paid twice.
  if (demon.state !== demonState.open) refuse('challenge_not_pass');
  const opponent = monsterFighter(tables, monsterID) ?? refuse('challenge_not_unlock');
  const battleResult = fight(tables, chance, fighterIn(tables, player, 'demons'), opponent);
  if (battleResult.isWin) {
    // The mark must be set before countBeaten, because demonsOf counts the beaten in the old list
    // and then builds new entries. With the first demon marked, the new list has one beaten and
    // the second open; this object no longer belongs to it.
    demon.state = demonState.beaten;
    countBeaten(server, player);
  }
  return { battleResult, costResult: nothing, bonusesResult: battleResult.isWin ? giveRewards(server, player, bonuseID) : { inserts: [] } };
};

/** The demon beaten last is beaten again without a fight. */
const sweepDemon = ({ server, player, tables }: Context, { id, quickGroup }: Demon): Outcome => {
  const demons = demonsOf(server, player);
  // The beaten stand at the front of the list, so the last of them is the furthest the player has
  // come. Without a victory there is none, and the sweep is refused.
  if (demons.data.findLast(({ state }) => state === demonState.beaten)?.id !== Number(id)) refuse('challenge_not_passdone');
  if (demons.quickCnt >= mostSweeps(server, player)) refuse('challenge_not_quickcnt');
  // quickCnt holds the sweeps already done today, so this one has the next number: after 2 sweeps
  // it is looked up as the third.
  const sweep = sweepNumber(tables.rows('Activities.105.quick'), quickGroup, demons.quickCnt + 1);
  // The price is taken before the sweep is counted and rewarded, so a refusal at this step leaves
  // both undone.
  changeValue(server, player, 'stone', -priceOfSweep(sweep));
  demons.quickCnt++;
  const bonusesResult = giveRewards(server, player, sweep?.bonuseID ?? '');
  // A boost that yields 0 leaves its part out of the reply; the same holds for the blessing below.
  const bait = boostOf(tables, player.info, boosts.demonBait);
  const companions = bait ? { companionBoostBonuses: { inserts: give(server, player, itemProtoId.gouqi, bait) } } : {};
  const blessing = useBlessing(server, player, blessings.demonBait);
  const blessed = blessing ? { palaceBoostBonuses: { inserts: give(server, player, itemProtoId.gouqi, blessing) } } : {};
  return { costResult: nothing, bonusesResult, ...companions, ...blessed };
};

/** The heart demons. */
export const demons = handlers({
  monsterKingChallenge(context, { id, isQuick }) {
    const { server, player, tables } = context;
    // This comes before any call of demonsOf, which would otherwise store a list for a player
    // without the system.
    needSystem(player, SYSYTEM_ID.king_monster);
    const demon = tables.find('Activities.105.item', 'id', id) ?? refuse('challenge_not_unlock');
    const outcome = isQuick ? sweepDemon(context, demon) : fightDemon(context, demon);
    refreshDemons(server, player);
    // Lost fights and sweeps count as deeds too; a refused request never gets this far.
    noteDeed(server, player, MainTaskType.challengeMonster, 1);
    return outcome;
  },
});
