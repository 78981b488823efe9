/*
 * Keeps the player's tasks in step with the server's pushes and replies. Main and rebate tasks are
 * single tasks spread over plain fields of `fullInfo`; the four kinds in `lists` are arrays there.
 * Taking a reward marks a single task as claimed, while for the list kinds it only refreshes dots.
 */
import type { Task } from '#generated/messages';
import { taskState, taskType } from '../../vocabulary/constants/tasks';
import { tables } from '../tables';
import { refreshDots, tellHub } from './effects';
import type { Group } from './group';

const lists = new Map([
  [taskType.break, { list: 'breakTask', dot: 'LyBreakStage' }],
  [taskType.xianyuan, { list: 'xianyuanTask', dot: 'LyFairyGift' }],
  [taskType.clan, { list: 'factionTask', dot: 'LyClanTaskGet' }],
  [taskType.invite, { list: 'inviteTask', dot: 'LyFriendInvite' }],
] as const);
/**
 * The type may come as a number or a string, so it is compared as a string. A type outside the
 * map, such as main or rebate, gives undefined, which `getTaskState` passes on.
 */
const listOf = (type: number | string) => [...lists].find(([known]) => known === String(type))?.[1];

/**
 * Writes into the held tasks, so whoever keeps the array or a task sees the restart too.
 */
const startAgain = (tasks: readonly Task[]): void => {
  for (const task of tasks) Object.assign(task, { state: taskState.running, count: 0 });
};

export const tasks = {
  getTaskState(type: number | string): Task[] | undefined {
    const kind = listOf(type);
    return kind && this.fullInfo[kind.list];
  },

  env_taskChanged({ type, task, finishCount }) {
    const info = this.fullInfo;
    const kind = listOf(type);
    if (String(type) === taskType.main) {
      // Main tasks only move forward.
      if (task.id < info.mainTaskId) return;
      Object.assign(info, { mainTaskId: task.id, mainState: task.state, mainCount: task.count, finishCount });
      tellHub({ UpDataTask: true });
    } else if (String(type) === taskType.rebate) {
      // With 61 held, 60 is dropped as outdated, 61 brings a new state or count, and 62 takes its
      // place.
      if (task.id < info.rebateTaskId) return;
      Object.assign(info, { rebateTaskId: task.id, rebateState: task.state, rebateCount: task.count });
      refreshDots('LyTreeRebateTask');
    } else if (kind) {
      // A task that is not in the list is not added; the dots are refreshed all the same.
      const held = info[kind.list].find(({ id }) => id === task.id);
      if (held) Object.assign(held, { state: task.state, count: task.count });
      refreshDots(kind.dot);
    }
  },
  on_takeTaskBonuses({ id }) {
    const info = this.fullInfo;
    switch (tables.getTaskRoot(id)?.type) {
      case taskType.main:
        // The reply may come after the next task has moved in, which must not be marked as
        // claimed.
        if (id !== info.mainTaskId) break;
        info.mainState = taskState.claimed;
        tellHub({ UpDataTask: true });
        break;
      case taskType.rebate:
        if (id === info.rebateTaskId) info.rebateState = taskState.claimed;
        break;
      case taskType.clan:
        refreshDots('LyClanTaskGet', 'LyClanBattleTask');
        break;
      case taskType.break:
        refreshDots('LyBreakStage');
        break;
    }
  },

  env_newBreakTaskChanged({ tasks: fresh }) {
    this.fullInfo.breakTask = fresh ?? [];
  },
  env_xyTaskCreated({ tasks: fresh }) {
    this.fullInfo.xianyuanTask = fresh ?? [];
    refreshDots('LyFairyGift');
  },
  env_xyTaskDisappeared() {
    this.fullInfo.xianyuanTask = [];
    refreshDots('LyFairyGift');
  },
  env_xyTaskResetChanged() {
    startAgain(this.fullInfo.xianyuanTask);
    refreshDots('LyFairyGift');
  },
  env_factionTaskResetChanged() {
    startAgain(this.fullInfo.factionTask);
    refreshDots('LyClanTaskGet', 'LyClanBattleTask');
  },
} satisfies Group;
