import type { Task } from '#generated/messages';
import type { TaskItem } from '#generated/tables';
import { LocaleData } from '../../state/LocaleData';
import { taskState } from '../../vocabulary/constants/tasks';

/** What can be claimed comes first, then what is ahead; what is done sinks to the end, the latest on top. */
export const inClaimOrder = <Row extends { readonly id: string | number }>(
  rows: readonly Row[],
  stateOf: (row: Row) => number,
  { running, claimable, claimed }: { readonly running: number; readonly claimable: number; readonly claimed: number } = taskState,
): Row[] => {
  const ascending = rows.toSorted((a, b) => Number(a.id) - Number(b.id));
  const inState = (state: number) => ascending.filter(row => stateOf(row) === state);
  return [...inState(claimable), ...inState(running), ...inState(claimed).reverse()];
};

/** How far a task has come, and how far it goes. Some are only done or not. */
export const progressOf = (
  { conditionType, conditionParam }: TaskItem,
  { state, count }: Pick<Task, 'state' | 'count'>,
): { readonly done: number; readonly target: number } =>
  LocaleData.getTaskSpecialTaskType(conditionType)
    ? { done: Number(state >= taskState.claimable), target: 1 }
    : { done: count, target: Number(conditionParam.split(',')[0]) };
