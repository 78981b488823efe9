/*
 * Decides what a simulated player does next at the hub, one thing at a time. `stepOn` asks the
 * helpers in a fixed order and stops at the first that answers true. A helper must therefore
 * answer true only when something was done, or the later ones would never get their turn. A
 * refused request costs no time and lets the search go on.
 */
import { capOf, expOf } from '../../server/player/level';
import { SYSYTEM_ID } from '../../src/vocabulary/constants/systems';
import { taskState } from '../../src/vocabulary/constants/tasks';
import { repeat } from './habits';
import type { Visitor } from './visitor';

/** Seconds that things at the hub take somebody who looks at them. */
const takes = { cast: 4, wear: 3, battle: 14, claim: 3, breakthrough: 8, idle: 60 } as const;

const bait = 120001;
const rice = 120002;

const claim = (visitor: Visitor): boolean => {
  const { info } = visitor;
  const { curStageLevel, curChapterReward } = info.base;
  if (!info.isTakeCreateBonuses && visitor.did('takeCreateBonuses', {}, takes.claim)) return true;
  const present = info.activation.sys.find(({ take }) => take === 1);
  if (present && visitor.did('takeGuideBonuses', { id: present.id }, takes.claim)) return true;
  // Clan tasks are added only for members of a clan; the main task stands first and so is claimed
  // first.
  const tasks = [{ id: info.mainTaskId, state: info.mainState }, { id: info.rebateTaskId, state: info.rebateState }, ...info.breakTask];
  const done = [...tasks, ...info.xianyuanTask, ...(info.clan.clanInfo ? info.factionTask : [])].find(
    ({ state }) => state === taskState.claimable,
  );
  if (done && visitor.did('takeTaskBonuses', { id: done.id }, takes.claim)) return true;
  // Rewards go by tens of stages: at stage 20 with 10 claimed, 2 > 1 asks for one, while at stage
  // 19 nothing is due.
  return Math.floor(curStageLevel / 10) > Math.floor(curChapterReward / 10) && !!visitor.did('claimchapterreward', {}, takes.claim);
};

const breakThrough = (visitor: Visitor): boolean => {
  const { base, breakTask } = visitor.info;
  const isDue = base.level === capOf(visitor.tables, base.phase) && base.exp >= expOf(visitor.tables, base.level);
  // `every` is true for an empty list, so a phase without tasks needs only full level and
  // experience.
  return isDue && breakTask.every(({ state }) => state === taskState.claimed) && !!visitor.did('breakthrough', {}, takes.breakthrough);
};

/** The first main task that leads to the pond. */
const pondTask = 1008;

/** The pond comes first: a breakthrough waits for it. */
const digPond = (visitor: Visitor): boolean => {
  const { base, mainTaskId } = visitor.info;
  if (mainTaskId < pondTask) return false;
  const count = visitor.has(rice);
  // With no finish time nothing is being dug, so the next level is started. Otherwise all the rice
  // goes in at once, and without rice the turn passes on to the fights.
  if (!base.evolveFinishTime) return !!visitor.did('evolve', {}, takes.claim);
  return count > 0 && !!visitor.did('speedUpEvolve', { count }, takes.claim);
};

const fightOn = (visitor: Visitor): boolean => {
  const { tables, info } = visitor;
  const stage = tables.find('Stage.items', 'id', info.base.curStageLevel + 1);
  const opponent = tables.find('Monster.items', 'monster_id', stage?.monster_id);
  // Ends here after the last stage too. Whoever lost with a power of 1000 does not dare again
  // below 1010, which keeps a lost fight from being repeated at once.
  if (!stage || !visitor.isOpen(SYSYTEM_ID.adventure) || !visitor.dares(Number(opponent?.monster_power))) return false;
  const fought = visitor.did('challengestage', { stageId: stage.id }, takes.battle);
  if (fought) visitor.noteFight('stages', Number(opponent?.monster_power), fought.battleResult.isWin);
  // A lost fight counts as a step as well, since it took its time.
  return !!fought;
};

const fish = (visitor: Visitor): boolean => {
  const { info, tables } = visitor;
  const steps = tables.rows('Evolution.stamina').filter(({ level }) => Number(level) <= info.base.evolutionLevel);
  // Seven bait at a step of five casts five. Without a matching row the count is NaN and nothing
  // is cast.
  const count = Math.min(visitor.has(bait), Number(steps.at(-1)?.count));
  // Equipment left from an earlier catch is sorted before a new cast.
  if (!info.forgeEquips.length && !(count && visitor.did('forge', { count }, takes.cast))) return false;
  repeat(() => {
    const better = info.forgeEquips.find(({ diffCombatPower = 0 }) => diffCombatPower > 0);
    return better && visitor.did('attachEquip', { equipId: better.eid, breakdown: 1 }, takes.wear);
  });
  if (info.forgeEquips.length) visitor.did('breakdown', {}, 0);
  return true;
};

/** The next thing that somebody does at the hub, with what it is booked under. */
export const stepOn = (visitor: Visitor): string => {
  if (claim(visitor)) return 'tasks';
  if (breakThrough(visitor)) return 'breakthrough';
  if (digPond(visitor)) return 'pond';
  if (fightOn(visitor)) return 'stages';
  if (fish(visitor)) return 'fishing';
  // Turns the clock although nothing was done; otherwise time would stand still and nothing that
  // needs waiting could finish.
  visitor.spend(takes.idle);
  return 'nothing to do';
};
