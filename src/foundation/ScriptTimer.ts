import { clock } from '../engine/clock';

const running = new Set<number>();

/** Timers that belong to no view and run until a restart: time limits of requests, tries to reconnect. */
export class ScriptTimer {
  static setTimeout(callback: () => void, ms: number): number {
    const id = clock.setTimeout(() => {
      running.delete(id);
      callback();
    }, ms);
    running.add(id);
    return id;
  }

  static setInterval(callback: () => void, ms: number): number {
    const id = clock.setInterval(callback, ms);
    running.add(id);
    return id;
  }

  static clearTimeout(id: number): void {
    if (running.delete(id)) clock.clear(id);
  }

  static clearInterval(id: number): void {
    ScriptTimer.clearTimeout(id);
  }

  static clear(): void {
    for (const id of running) clock.clear(id);
    running.clear();
  }
}
