import { clock } from '../engine/clock';

const running = new Set<number>();

/** Timers that belong to no view and run until a restart: time limits of requests, tries to reconnect. */
export const ScriptTimer = {
  setTimeout(callback: () => void, ms: number): number {
    const id = clock.setTimeout(() => {
      running.delete(id);
      callback();
    }, ms);
    running.add(id);
    return id;
  },

  setInterval(callback: () => void, ms: number): number {
    const id = clock.setInterval(callback, ms);
    running.add(id);
    return id;
  },

  clearTimeout(id: number): void {
    if (running.delete(id)) clock.clear(id);
  },

  clearInterval(id: number): void {
    ScriptTimer.clearTimeout(id);
  },

  clear(): void {
    for (const id of running) clock.clear(id);
    running.clear();
  },
};
