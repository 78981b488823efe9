import type { Task } from '#generated/messages';
import type { PlayerGrowLevel, PlayerGrowPhase } from '#generated/tables';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { taskState, taskType } from '../../vocabulary/constants/tasks';

/** Levels past the table ask for this much more each. */
const growth = 130;

export const breakTasks = (): readonly Task[] => GameServerData.getInstance().getTaskState(taskType.break) ?? [];

/** The phase of the player and the two that follow; the last ones repeat. */
export const phasesOf = (phase: number): readonly [now: PlayerGrowPhase, next: PlayerGrowPhase, after: PlayerGrowPhase] | undefined => {
  const now = LocaleData.getPlayerPhaseById(phase);
  return now && [now, LocaleData.getPlayerPhaseById(phase + 1) ?? now, LocaleData.getPlayerPhaseById(phase + 2) ?? now];
};

/** Experience that leads out of a level. */
export const expOf = (level: number): number => {
  const last = LocaleData.getPlayerGrowByMaxLevel();
  if (last && level > Number(last.level)) return growth * (level - Number(last.level)) + Number(last.exp);
  return Number(LocaleData.getPlayerGrowByLevel(level)?.exp);
};

/** The level that the gathered experience leads to after the breakthrough: one at least, and no more than the new cap allows. */
export const levelAfter = (cap: number, newCap: number, exp: number, costOf: (level: number) => number): number => {
  let level = cap;
  for (let rest = exp - costOf(level); rest >= 0 && level < newCap; rest -= costOf(level)) level++;
  return Math.min(newCap, Math.max(cap + 1, level));
};

/** What all levels up to this one have brought: health, attack, defense, agility. */
export const baseAttrsAt = (level: number): number[] =>
  LocaleData.getPlayerGrowArrByLevel(level).reduce<number[]>(
    (sums, row: PlayerGrowLevel) => row.baseAttrs.split(',').map((gain, index) => (sums[index] ?? 0) + Number(gain)),
    [0, 0, 0, 0],
  );

/** Nothing but the player's word is missing, apart from rewards that may still wait. */
export const isReady = (): boolean => {
  const { phase, level, exp } = GameServerData.getInstance().getPlayerFullInfo().base;
  const cap = Number(phasesOf(phase)?.[1].level);
  return level === cap && exp >= expOf(level) && breakTasks().every(({ state }) => state !== taskState.running);
};
