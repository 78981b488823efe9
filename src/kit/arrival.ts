import { guard } from '../engine/report';

interface Waiting {
  readonly isDisposed: boolean;
  readonly onStage: boolean;
}

const waiting = new Set<{ readonly object: Waiting; readonly call: () => void }>();

/** Calls back once the object hangs below the root; at once when it does already. */
export const whenOnStage = (object: Waiting, call: () => void): void => {
  if (object.isDisposed) return;
  if (object.onStage) call();
  else waiting.add({ object, call });
};

/** Something was hung below the root: whoever waited for that in it goes on. */
export const arrived = (): void => {
  for (const entry of waiting) {
    if (!entry.object.isDisposed && !entry.object.onStage) continue;
    waiting.delete(entry);
    if (!entry.object.isDisposed) guard(entry.call);
  }
};
