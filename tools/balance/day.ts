import { MainTaskType, taskState } from '../../src/vocabulary/constants/tasks';
import { challenges } from './challenges';
import { company } from './company';
import { gifts } from './gifts';
import { growth } from './growth';
import { stepOn } from './road';
import type { Visitor } from './visitor';

const habits = [...gifts, ...company, ...growth, ...challenges];

/** Two hours a day, at noon and in the evening. */
const sittings = [
  { minutes: 60, hoursUntilNext: 7 },
  { minutes: 60, hoursUntilNext: 15 },
] as const;
/** So often somebody looks into every system that is open, and whenever the main task has changed; sooner while it waits for guards. */
const lookEvery = 10;
const lookForGuardsEvery = 3;

/** Is asked to let everything happen, one thing after the other; each tells what it was. */
type Watch = (act: () => string) => void;

const play = (visitor: Visitor, watch: Watch, minutes: number): void => {
  const until = visitor.minutes + minutes;
  let lookAt = visitor.minutes;
  let task = 0;
  while (visitor.minutes < until) {
    if (visitor.minutes >= lookAt || task !== visitor.info.mainTaskId) {
      const waits = visitor.isSentFor(MainTaskType.landGatherSelf) || visitor.isSentFor(MainTaskType.landGatherOthers);
      if (visitor.minutes >= lookAt) lookAt = visitor.minutes + (waits ? lookForGuardsEvery : lookEvery);
      task = visitor.info.mainTaskId;
      for (const { name, system, visit } of habits) {
        if (system && !visitor.isOpen(system)) continue;
        watch(() => {
          visit(visitor);
          return name;
        });
        // Back at the lake, the main task shines.
        if (visitor.info.mainState === taskState.claimable) watch(() => stepOn(visitor));
      }
    }
    watch(() => stepOn(visitor));
  }
};

/** Plays a day as somebody would who likes the game. */
export const playDay = (visitor: Visitor, watch: Watch): void => {
  for (const { minutes, hoursUntilNext } of sittings) {
    visitor.sitDown();
    play(visitor, watch, minutes);
    visitor.leave(hoursUntilNext);
  }
};
