import { statics } from '../../foundation/views';
import type { ViewName } from '../../vocabulary/views';

type Views = typeof import('../../views').views;
/** The static members of a view; any name while nobody has written the view. */
type Member<N extends ViewName> = N extends keyof Views ? keyof Views[N] & string : string;

/** What a leaf of the tree asks: red or not, for the fund or activity that its branch stands for. */
export type Ask = (params?: string) => boolean;

/** What a view's static function answers; nothing while nobody has written the view. */
export const answer = <N extends ViewName>(view: N, member: Member<N>, ...args: readonly unknown[]): unknown => {
  const found = statics(view);
  if (!found) return undefined;
  const predicate: unknown = Reflect.get(found, member);
  if (typeof predicate !== 'function') throw new Error(`${view} has no ${member} for its red dot`);
  return Reflect.apply(predicate, found, args);
};

export const ask =
  <N extends ViewName>(view: N, member: Member<N>, ...args: readonly unknown[]): Ask =>
  () =>
    answer(view, member, ...args) === true;

/** Also says which fund or activity is meant. */
export const askFor =
  <N extends ViewName>(view: N, member: Member<N>, ...args: readonly unknown[]): Ask =>
  params =>
    answer(view, member, params, ...args) === true;

export const either =
  (...asks: readonly Ask[]): Ask =>
  params =>
    asks.some(one => one(params));
