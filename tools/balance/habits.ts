import type { Visitor } from './visitor';

/** What somebody does with a system when he looks in. `system` is what has to be open for it. */
export interface Habit {
  readonly name: string;
  readonly system?: number;
  readonly visit: (visitor: Visitor) => void;
}

/** Does something as long as it works, and so many times at most. */
export const repeat = (act: () => unknown, most = 1000): void => {
  for (let time = 0; time < most && act(); time++);
};
