import type { Task } from '#generated/messages';
import type { TaskItem } from '#generated/tables';
import { LocaleData } from '../state/LocaleData';

/** States of tasks, as the player model has them. */
export const inProgress = 1;
export const claimable = 2;
export const claimed = 3;

/** How far a task has come, and how far it goes. Some are only done or not. */
export const progressOf = (
  { conditionType, conditionParam }: TaskItem,
  { state, count }: Pick<Task, 'state' | 'count'>,
): { readonly done: number; readonly target: number } =>
  LocaleData.getTaskSpecialTaskType(conditionType)
    ? { done: Number(state >= claimable), target: 1 }
    : { done: count, target: Number(conditionParam.split(',')[0]) };
