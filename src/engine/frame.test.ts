/*
 * Checks the frame loop with timers, components and tweens, mostly against a log of what ran, in
 * which reported faults land too. The clock and the list of running components outlive a single
 * test, so a test clears up what it started and measures time and drawn frames as differences.
 */
import { beforeEach, expect, test } from 'vitest';
import { clock } from './clock';
import { frame } from './frame';
import { HeadlessScreen } from './HeadlessScreen';
import { Node } from './node';
import { setReporter } from './report';
import { screen } from './stage';
import { GTween } from './tween';

let log: string[] = [];
const note = (text: string) => () => void log.push(text);
beforeEach(() => {
  log = [];
  setReporter(error => log.push(`! ${error instanceof Error ? error.message : error}`));
});

test('timers run in the order in which they are due, short ones several times a frame', () => {
  // The interval is due at 5, 10 and 15. The timer at 7 sets another for 2 ms later, which comes
  // at 9, within the same step, and not after the 16 ms have passed.
  const often = clock.setInterval(note('every 5'), 5);
  clock.setTimeout(note('at 12'), 12);
  clock.setTimeout(() => clock.setTimeout(note('at 9'), 2), 7);
  frame.step(16);
  expect(log).toEqual(['every 5', 'at 9', 'every 5', 'at 12', 'every 5']);
  clock.clear(often);
  clock.clear(often);
  frame.step(16);
  expect(log).toHaveLength(5);
});

test('an owner takes its timers and deferred calls along, also those already due', () => {
  const owner = {};
  const before = clock.waiting;
  // Runs first in the frame and clears the owner while its deferred call is already due in the
  // same frame; that call must not run any more.
  clock.callLater(() => clock.clearOwner(owner));
  clock.callLater(note('deferred'), 0, owner);
  clock.callLater(note('in a second'), 1, owner);
  clock.setInterval(note('interval'), 3, owner);
  clock.setTimeout(note("another's"), 20);
  frame.run(2000);
  expect(log).toEqual(["another's"]);
  expect(clock.waiting).toBe(before);
});

test('a deferred call waits for the next frame, also when asked for by one', () => {
  clock.callLater(() => {
    log.push('first');
    clock.callLater(note('second'));
  });
  frame.step();
  expect(log).toEqual(['first']);
  frame.step();
  expect(log).toEqual(['first', 'second']);
});

test('a frame runs timers, update, tweens, late update; one fault costs only itself', () => {
  const node = new Node();
  node.addComponent({
    onEnable: note('enable'),
    start: note('start'),
    update: dt => void log.push(`update ${dt}`),
    lateUpdate: note('late update'),
    onDisable: note('disable'),
    onDestroy: note('destroy'),
  });
  node.addComponent({
    update: () => {
      throw new Error('broken component');
    },
  });
  clock.setTimeout(() => {
    throw new Error('broken timer');
  }, 1);
  clock.setTimeout(note('timer'), 1);
  const tween = GTween.to(0, 1, 1).onUpdate(note('tween'));
  frame.step(250);
  expect(log).toEqual(['enable', '! broken timer', 'timer', 'start', 'update 0.25', '! broken component', 'tween', 'late update']);
  tween.kill();
  log = [];
  // Destroying the parent ends the child too, so the second `destroy` finds it ended and logs
  // nothing.
  const above = new Node();
  above.addChild(node);
  above.destroy();
  node.destroy();
  frame.step();
  expect(log).toEqual(['disable', 'destroy']);
});

test('a gap is made up for in steps of 250 ms, 10 s at most, and drawn once', () => {
  if (!(screen instanceof HeadlessScreen)) throw new Error('not headless');
  const node = new Node();
  const steps: number[] = [];
  node.addComponent({ update: dt => void steps.push(dt) });
  const drawn = screen.frames;
  frame.follow(600);
  expect(steps).toEqual([0.25, 0.25, 0.1]);
  const start = clock.now;
  // Capped at 10 s, which are 40 steps but one drawing; with the 600 ms before it, two frames are
  // drawn.
  frame.follow(60_000);
  expect(clock.now - start).toBe(10_000);
  expect(screen.frames - drawn).toBe(2);
  frame.follow(100, false);
  expect(screen.frames - drawn).toBe(2);
  node.destroy();
});
