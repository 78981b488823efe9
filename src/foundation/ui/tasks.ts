import type { Task } from '#generated/messages';
import type { TaskItem } from '#generated/tables';
import { LocaleData } from '../../state/LocaleData';
import { taskState } from '../../vocabulary/constants/tasks';

/** How far a task has come, and how far it goes. Some are only done or not. */
export const progressOf = (
  { conditionType, conditionParam }: TaskItem,
  { state, count }: Pick<Task, 'state' | 'count'>,
): { readonly done: number; readonly target: number } =>
  LocaleData.getTaskSpecialTaskType(conditionType)
    ? { done: Number(state >= taskState.claimable), target: 1 }
    : { done: count, target: Number(conditionParam.split(',')[0]) };
