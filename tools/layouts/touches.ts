/** Places that a finger can hit, and where two of them fight for it. */
import type { On } from '../../src/kit/draft';
import type { Rect } from './place';

/** Something that a finger can hit, in units of the component that it is reported for. */
export interface Target extends Rect {
  readonly path: string;
  readonly over: boolean;
  readonly cover: boolean;
  readonly on: On | undefined;
}
/** Whether two things can be shown at the same time. */
const together = (one: On | undefined, other: On | undefined): boolean =>
  Object.entries(one ?? {}).every(([controller, pages]) => {
    const others = other?.[controller];
    if (others === undefined) return true;
    const list = [others].flat().map(String);
    return [pages].flat().some(page => list.includes(`${page}`));
  });

/** Two children whose areas overlap fight for the finger, unless one says that it may. */
export const collisions = (targets: readonly (readonly Target[])[]): readonly string[] =>
  targets.flatMap((first, index) =>
    targets.slice(index + 1).flatMap(second =>
      first.flatMap(one =>
        second.flatMap(other => {
          if (one.cover || other.cover || one.over || other.over || !together(one.on, other.on)) return [];
          const width = Math.min(one.x + one.width, other.x + other.width) - Math.max(one.x, other.x);
          const height = Math.min(one.y + one.height, other.y + other.height) - Math.max(one.y, other.y);
          if (width <= 2 || height <= 2) return [];
          const shared = `${Math.round(width)} × ${Math.round(height)}`;
          return [`${one.path} and ${other.path} share ${shared} of touch area: move them apart, or mark one with over`];
        }),
      ),
    ),
  );
