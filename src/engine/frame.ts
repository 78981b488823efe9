import { clock, HAIR } from './clock';
import { lateUpdateComponents, takeChanges, updateComponents } from './node';
import { guard } from './report';
import { scene, screen } from './stage';
import { stepTweens } from './tween';

const framesPerSecond = 60;
const frameLength = 1000 / framesPerSecond;
const longestStep = 250;
const longestGap = 10_000;

const advance = (ms: number): void => {
  const dt = ms / 1000;
  clock.advance(ms);
  updateComponents(dt);
  stepTweens();
  lateUpdateComponents(dt);
};

const wakeCalls: (() => void)[] = [];

/**
 * The frame loop. Each frame runs timers and deferred calls, the components' update, the tweens, the components'
 * late update, then draws. A fault in one of them is reported, and the rest goes on.
 */
export const frame = {
  /** One frame of this length. */
  step(ms = frameLength): void {
    advance(ms);
    frame.draw();
  },

  /** As many frames as fit into that time, as a test or a bench turns them. */
  run(ms: number): void {
    const end = clock.now + ms;
    while (clock.now + HAIR < end) frame.step(Math.min(frameLength, end - clock.now));
  },

  /** Makes up for real time that has passed, in steps of 250 ms, 10 s at most; draws once, if anybody looks. */
  follow(ms: number, seen = true): void {
    for (let rest = Math.min(ms, longestGap); rest > 0; rest -= longestStep) advance(Math.min(rest, longestStep));
    if (ms > longestGap) for (const call of wakeCalls) guard(call);
    if (seen) frame.draw();
  },

  /** Tells of every gap that was too long to be made up for: the machine slept. */
  onWake(call: () => void): void {
    wakeCalls.push(call);
  },

  draw(): void {
    guard(() => screen.draw(scene, takeChanges()));
  },
} as const;
