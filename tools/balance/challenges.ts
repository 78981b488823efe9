/*
 * Fights the battles beside the road for a simulated player. A habit finds its next opponent in
 * the tables or in an answer from the server, weighs its power where that is known, fights through
 * `visitor.did` with the seconds it takes, and notes how it went. Records of an activity are read
 * through small functions inside the loops, because a fight can change who comes next. Once the
 * fighting is over, some habits go on to collect rewards or spend points.
 */
import { activityOf } from '../../server/player/activities';
import { priceOfSweep } from '../../src/tables/sweeps';
import { ACTIVITY_ID, SYSYTEM_ID } from '../../src/vocabulary/constants/systems';
import { MainTaskType } from '../../src/vocabulary/constants/tasks';
import { type Habit, repeat } from './habits';
import type { Visitor } from './visitor';

/** Seconds for a battle, which ends early when it is skipped. */
const battle = 14;

/**
 * A monster that the table doesn't hold, such as the one after the last floor, counts as
 * infinitely strong. With 0 instead, it would look like the easiest of all.
 */
const powerOf = ({ tables }: Visitor, monster: string | undefined): number =>
  Number(tables.find('Monster.items', 'monster_id', monster)?.monster_power ?? Number.POSITIVE_INFINITY);

const duels: Habit = {
  name: 'duels',
  system: SYSYTEM_ID.duel,
  visit(visitor) {
    visitor.did('getDuelInfo', {}, 2);
    // The first rivals come from a message that the server has sent; after that, the answer to
    // each duel brings the next list. An empty list leaves `weakest` undefined, and the loop gets
    // nothing back.
    let rivals = visitor.told('onDuelListChange')?.duelList ?? [];
    repeat(() => {
      // Of rivals with 900, 400 and 700 he picks the one with 400, and fights however strong that
      // one is. The sorting makes a new list, so the received one keeps its order.
      const [weakest] = rivals.toSorted((one, other) => Number(one.combatPower) - Number(other.combatPower));
      const fought = weakest && visitor.did('duel', { opponentId: weakest.guid ?? '' }, battle);
      if (fought) visitor.noteFight('duels', Number(weakest.combatPower), fought.battleResult.isWin);
      rivals = fought?.duelList ?? [];
      return fought;
    });
  },
};

const demons: Habit = {
  name: 'heart demons',
  system: SYSYTEM_ID.king_monster,
  visit(visitor) {
    const { tables, player } = visitor;
    const demons = () => activityOf(player, ACTIVITY_ID.KING_MONSTER)?.activityKingMonster;
    repeat(() => {
      const open = demons()?.data.find(({ state }) => state === 1);
      // With a record, the demon in state 1 is next. Without one, nothing has begun yet, and the
      // first row of the table is taken.
      const next = demons() ? tables.find('Activities.105.item', 'id', open?.id ?? 0) : tables.rows('Activities.105.item')[0];
      // A main task that asks for this fight outweighs the power: then he goes in even where he
      // wouldn't dare otherwise.
      const isDue = next && (visitor.isSentFor(MainTaskType.challengeMonster) || visitor.dares(powerOf(visitor, next.monsterID)));
      const fought = isDue && visitor.did('monsterKingChallenge', { id: next.id, isQuick: 0 }, battle);
      if (fought) visitor.noteFight('heart demons', powerOf(visitor, next.monsterID), fought.battleResult?.isWin);
      return fought;
    });
    repeat(() => {
      // Sweeps repeat the last demon in state 2. The number of sweeps so far picks the row with
      // the price: after two, `sweeps[2]`, the third of the group. Anything above 50 is too dear
      // and ends the loop.
      const beaten = tables.find('Activities.105.item', 'id', demons()?.data.findLast(({ state }) => state === 2)?.id ?? 0);
      const sweeps = tables.findAll('Activities.105.quick', 'groupID', beaten?.quickGroup ?? '');
      const price = priceOfSweep(sweeps[demons()?.quickCnt ?? 0]);
      return beaten && price <= 50 && visitor.did('monsterKingChallenge', { id: beaten.id, isQuick: 1 }, 3);
    });
  },
};

const invasion: Habit = {
  name: 'invasion',
  system: SYSYTEM_ID.invasion,
  // Looks at no power beforehand, and counts 28 seconds for each challenge, twice a common battle.
  visit: visitor => repeat(() => visitor.did('challengeInvasion', {}, 2 * battle)),
};

const rapids: Habit = {
  name: 'rapids tower',
  system: SYSYTEM_ID.monster_tower,
  visit(visitor) {
    const { tables, player } = visitor;
    const tower = () => activityOf(player, ACTIVITY_ID.MONSTOR_TOWER)?.activityTower;
    // Of the buffs on the way he takes the best.
    if (!tower()?.preinstallStart) visitor.did('towerPreset', { place: 0, attr: 0 }, 2);
    repeat(() => {
      // The floor after the current one: at `curTier` 7 it is 8, and without a record it is 1. It
      // is looked up before the fight, so the note below holds the power that was really met, even
      // when the fight moves `curTier`.
      const stage = tables.find('Activities.109.tier', 'id', (tower()?.curTier ?? 0) + 1);
      const isSweep = tower()?.quick === 1;
      if (!isSweep && !visitor.dares(powerOf(visitor, stage?.monsterID))) return false;
      const fought = visitor.did('towerFight', {}, battle / 2);
      // A sweep is neither weighed nor noted, since it says nothing about his strength.
      return isSweep || visitor.noteFight('rapids tower', powerOf(visitor, stage?.monsterID), fought?.battleResult?.isWin);
    });
  },
};

const remains: Habit = {
  name: 'remains tower',
  system: SYSYTEM_ID.secret_area,
  visit(visitor) {
    const { tables, player } = visitor;
    repeat(() => {
      const cleared = activityOf(player, ACTIVITY_ID.REMAINS)?.activityRemains?.curTier ?? 0;
      // Kept from before the battle, because a win may raise `curTier` and the same lookup would
      // then find the next guard.
      const guard = powerOf(visitor, tables.find('Activities.204.tower', 'id', cleared + 1)?.monster_id);
      return (
        visitor.dares(guard) && visitor.noteFight('remains tower', guard, visitor.did('remainsBattle', {}, battle)?.battleResult.isWin)
      );
    });
    visitor.did('remainsAward', {});
    for (const { towerId } of tables.rows('Activities.204.serverAward')) visitor.did('remainsServerAward', { towerId });
  },
};

const ladder: Habit = {
  name: 'ladder',
  system: SYSYTEM_ID.qunyin,
  visit(visitor) {
    const { tables, info, player } = visitor;
    const battleModelInfo = { character: info.base.character, phase: info.base.phase };
    repeat(() => {
      const { opps = [], activityState } = visitor.did('queryChallengeList', {}, 2) ?? {};
      // A smaller rank is the better one. At rank 50 only opponents from 49 down to 1 count as
      // above him; without a rank, everybody does.
      const above = opps.filter(({ rank }) => !activityState?.rank || rank < activityState.rank);
      // The first one above him whom he dares. If there is none, he fights the last of the whole
      // list rather than nobody, so only an empty list ends the loop here.
      const best = above.find(({ power }) => visitor.dares(Number(power))) ?? opps.at(-1);
      const fought = best && visitor.did('challengeOpp', { oppRank: best.rank, battleModelInfo }, battle);
      if (fought?.battleResult) visitor.noteFight('ladder', Number(best?.power), fought.battleResult.isWin);
      return fought;
    });
    const own = () => activityOf(player, ACTIVITY_ID.QUNYIN)?.activityQunYin;
    for (const { rank } of tables.rows('Activities.704.achievement').toReversed()) visitor.did('takeQunYinAchievement', { id: rank });
    // Filtered once, by the score before the first purchase. The shop is then gone through from
    // its last row to its first, so the later goods have the first claim on the score.
    const wishes = tables.rows('Activities.704.shop').filter(({ score }) => Number(score) <= (own()?.score ?? 0));
    for (const { id } of wishes.toReversed()) repeat(() => visitor.did('scoreShopBuy', { id, count: 1 }, 0.5));
  },
};

const isle: Habit = {
  name: 'Brume Isle',
  system: SYSYTEM_ID.BrumeIsle,
  visit(visitor) {
    if (!visitor.did('enterDomainActivity', {}, 5)) return;
    // Three ways to finish what he has met, in this order: go on, do it at the length of a battle,
    // or skip it. Each is tried only when the one before gives nothing.
    const goOn = () =>
      visitor.did('zoneEventDone', { toNext: 1 }, 3) ??
      visitor.did('zoneEventDone', {}, battle) ??
      visitor.did('zoneEventDone', { toSkip: 1 }, 2);
    // He searches for something new only when there is nothing left to finish.
    repeat(() => goOn() ?? visitor.did('toSearch', {}, 4), 200);
    for (const { id } of visitor.tables.rows('ActivityDomainMonster.task')) visitor.did('domainTakeTaskBonuses', { id });
    for (const type of [1, 2]) repeat(() => visitor.did('takePropertyBonses', { type }));
  },
};

/** Where fights are fought, beside the road. */
export const challenges: readonly Habit[] = [duels, demons, invasion, rapids, remains, ladder, isle];
