import { guard } from '../engine/report';
import type { GObject } from './GObject';

const waiting = new Map<GObject, () => void>();

/** Calls back once the object hangs below the root; at once when it does already. */
export const whenOnStage = (object: GObject, call: () => void): void => {
  if (object.onStage) call();
  else waiting.set(object, call);
};

/** Something was hung below the root: whoever waited for that in it goes on. */
export const arrived = (): void => {
  if (waiting.size === 0) return;
  for (const [object, call] of [...waiting]) {
    if (!object.isDisposed && !object.onStage) continue;
    waiting.delete(object);
    if (!object.isDisposed) guard(call);
  }
};
