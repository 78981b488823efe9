/*
 * Answers the requests about the tower: fighting, choosing buffs, setting wishes and reading the
 * board. Each handler first checks that the system is open for the player. The rules for floors,
 * slots and offers live in `rapids.ts`, whose functions change the tower object in place, and the
 * handlers that change it then tell the client. The flag `quick`, set when a new day begins,
 * decides whether a fight request sweeps or climbs one stage.
 */
import type { Reply } from '#generated/messages';
import { buffKinds, slotFor } from '../../../src/tables/rapids';
import { ACTIVITY_ID, SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { MainTaskType } from '../../../src/vocabulary/constants/tasks';
import { fight } from '../../battle/battle';
import { monsterFighter } from '../../battle/fighter';
import { type Context, handlers, refuse } from '../../core/handlers';
import { tellActivity } from '../../player/activities';
import { rankedCard } from '../../player/card';
import { playerFighter } from '../../player/fighter';
import { mostListed } from '../../player/neighbours';
import { giveRewards } from '../../player/rewards';
import { needSystem } from '../../player/systems';
import { noteDeed } from '../../player/tasks';
import { notePlays, treasurePlays } from '../../player/treasures/plays';
import { attributesInTower, chooseByWishes, climbTo, highestStage, nextChoice, putBuff, sweepRewards, towerBoard, towerOf } from './rapids';

type Outcome = Omit<Reply<'towerFight'>, 'errorcode'>;

/** Up to the best of all days at once. */
const sweep = ({ server, player, tables }: Context): Outcome => {
  const tower = towerOf(player);
  // Cleared so that the next request climbs; the flag comes back with a new day at the earliest.
  tower.quick = 0;
  climbTo(server, tower, tower.highTier);
  // Whole floors count: with 49 as the best, rows up to group 4 pay, and the nine stages above
  // that add nothing.
  const rewards = sweepRewards(tables, tower.highTier);
  return { bonusesResultArr: rewards.length ? [giveRewards(server, player, rewards.join('-'))] : [] };
};

/** The guard of the next stage. Whoever clears it for the first time is paid twice. */
const climb = ({ server, player, tables, chance }: Context): Outcome => {
  const tower = towerOf(player);
  // The stage above the current one; past the last row there is none, and the request is refused
  // before any fight.
  const stage = tables.find('Activities.109.tier', 'id', tower.curTier + 1) ?? refuse('tower_max_tier');
  const guard = monsterFighter(tables, stage.monsterID) ?? refuse('tower_not_open');
  const battleResult = fight(tables, chance, playerFighter(tables, player, attributesInTower(tables, player)), guard);
  // A lost fight leaves the tower as it was, so the same guard waits at the next try.
  if (!battleResult.isWin) return { battleResult, bonusesResultArr: [] };
  // Has to be read before `climbTo`, which raises `highTier` to this stage; afterwards no stage
  // would count as new.
  const isFirst = Number(stage.id) > tower.highTier;
  climbTo(server, tower, Number(stage.id));
  const bonuses = isFirst ? `${stage.farstBonuseID}-${stage.bonuseID}` : stage.bonuseID;
  return { battleResult, bonusesResultArr: [giveRewards(server, player, bonuses)] };
};

/** The tower in the rapids, which everybody climbs anew each day. */
export const rapids = handlers({
  towerFight(context) {
    const { server, player } = context;
    needSystem(player, SYSYTEM_ID.monster_tower);
    const outcome = towerOf(player).quick ? sweep(context) : climb(context);
    // Reached once the outcome stands, so a refused request counts neither as a deed nor as a
    // play.
    tellActivity(server, player, ACTIVITY_ID.MONSTOR_TOWER);
    noteDeed(server, player, MainTaskType.passTower);
    notePlays(server, player, treasurePlays.rapids, 1);
    return outcome;
  },

  /** `buff` and `trench` count from 1. Without them the player leaves the choice to his wishes, or does without. */
  towerBuff({ server, player }, { buff, trench }) {
    needSystem(player, SYSYTEM_ID.monster_tower);
    const tower = towerOf(player);
    if (!tower.buffList.length) refuse('tower_not_buff');
    // One of the two is enough to count as a choice by hand; the one left at 0 then points at
    // index -1 and is refused.
    if (buff || trench) {
      const chosen = tower.buffList[buff - 1] ?? refuse('tower_not_buff');
      // `climbTo` adds a slot when it opens, so a slot that is still closed is simply absent here.
      if (!tower.buff[trench - 1]) refuse('tower_buff_num');
      // The same buff never fills two slots.
      const own = slotFor(tower.buff, chosen);
      // A buff that is already held may be put on its own slot alone, where `putBuff` raises its
      // level.
      if (tower.buff[own]?.buffId === chosen && own !== trench - 1) refuse('param_error');
      putBuff(tower, trench - 1, chosen);
      nextChoice(server, tower);
    } else if (tower.preinstallStart) chooseByWishes(server, tower);
    else nextChoice(server, tower);
    tellActivity(server, player, ACTIVITY_ID.MONSTOR_TOWER);
    return undefined;
  },

  /** A wish that stands at another place already changes places with this one. Place 0 is the switch. */
  towerPreset({ server, player, tables }, { place, attr }) {
    needSystem(player, SYSYTEM_ID.monster_tower);
    const tower = towerOf(player);
    const { preinstall } = tower;
    if (place === 0) tower.preinstallStart = tower.preinstallStart ? 0 : 1;
    else {
      // An attribute can be wished for if some buff raises it; 0 stands apart and empties the
      // place.
      const isKnown = buffKinds(tables.rows('Activities.109.buff')).some(([attribute]) => Number(attribute) === attr);
      const before = preinstall[place - 1];
      // A place outside the list reads as undefined, so this also keeps the list from growing.
      if (before === undefined || (attr !== 0 && !isKnown)) refuse('param_error');
      // Emptying a place must not search for 0: it would find another empty place and move the old
      // wish there instead of dropping it.
      const other = attr ? preinstall.indexOf(attr) : -1;
      // With 51, 11 at the first two places, asking for 11 at place 1 writes 51 to place 2 and
      // then 11 to place 1.
      if (other >= 0) preinstall[other] = before;
      preinstall[place - 1] = attr;
    }
    tellActivity(server, player, ACTIVITY_ID.MONSTOR_TOWER);
    return undefined;
  },

  towerRanks({ server, player }) {
    needSystem(player, SYSYTEM_ID.monster_tower);
    // Whoever has cleared no stage has no score and stands nowhere on the board; that is told as
    // rank 0.
    const rankOf = towerBoard.placeOf(server, player)?.rank ?? 0;
    // The list is cut to its longest allowed length, while the player's own rank is looked up
    // apart from it.
    return { selfRank: { rankOf, score: highestStage(player) }, towerRank: towerBoard.list(server).slice(0, mostListed).map(rankedCard) };
  },
});
