/*
 * Runs tweens through frames of chosen length and compares the numbers written into `thing` and
 * the completions gathered in `done`. Running tweens sit in one list shared by the whole module,
 * so it is cleared before each test, or leftovers would run on into the next.
 */
import { beforeEach, expect, test } from 'vitest';
import { ease, easeOf } from './ease';
import { frame } from './frame';
import { GTween } from './tween';

let thing = { x: 0, y: 0 };
let done: string[] = [];
const note = (text: string) => () => void done.push(text);
beforeEach(() => {
  GTween.clear();
  thing = { x: 0, y: 0 };
  done = [];
});

test('a tween writes its property, arrives exactly and completes once', () => {
  GTween.to(10, 110, 1).setTarget(thing, 'x').onComplete(note('done'));
  frame.run(500);
  expect(thing.x).toBeCloseTo(60);
  frame.run(500);
  expect(thing.x).toBe(110);
  frame.run(500);
  expect(done).toEqual(['done']);
  expect(GTween.running).toBe(0);
});

test('the time scale counts from the moment it is set', () => {
  const tween = GTween.to(0, 100, 1).setTarget(thing, 'x');
  frame.run(250);
  tween.setTimeScale(2);
  frame.run(250);
  // 250 ms at speed 1 plus 250 ms at speed 2 give 750 ms of the tween's own time, so 75; time
  // already passed keeps its old speed.
  expect(thing.x).toBeCloseTo(75);
  tween.setTimeScale(0);
  frame.run(1000);
  expect(thing.x).toBeCloseTo(75);
});

test('repeats, back and forth, with a delay', () => {
  GTween.to(0, 100, 1).setTarget(thing, 'x').setDelay(0.5).setRepeat(1, true).onComplete(note('done'));
  const places = [500, 500, 500, 500, 250].map(ms => {
    frame.run(ms);
    return Math.round(thing.x);
  });
  // Own time after each frame is 0, 500, 1000, 1500 and 1750 ms; from 1000 on the way leads back,
  // so 1750 gives 25.
  expect(places).toEqual([0, 50, 100, 50, 25]);
  frame.run(250);
  expect([thing.x, done]).toEqual([0, ['done']]);
});

test('kill stops all of a target, with or without completion', () => {
  GTween.to(0, 100, 1).setTarget(thing, 'x').onComplete(note('x'));
  GTween.delayedCall(1).setTarget(thing).onComplete(note('wait'));
  // Has no target, so the kill passes it by and it completes later.
  GTween.delayedCall(1).onComplete(note('other'));
  frame.run(100);
  GTween.kill(thing, true);
  expect([thing.x, done]).toEqual([100, ['x', 'wait']]);
  GTween.to(0, 50, 1).setTarget(thing, 'x').onComplete(note('never'));
  GTween.kill(thing);
  frame.run(1000);
  expect([thing.x, done]).toEqual([100, ['x', 'wait', 'other']]);
});

test.each(Object.entries(ease))('%s leads from 0 to 1, and In is Out turned round', (name, curve) => {
  expect(curve(0)).toBeCloseTo(0);
  expect(curve(1)).toBeCloseTo(1);
  // An InOut curve is its own mirror image.
  const opposite = easeOf(name.endsWith('InOut') ? name : name.replace(/In$/, 'Out'));
  if (name.endsWith('In') || name.endsWith('InOut')) for (const t of [0.1, 0.3, 0.8]) expect(curve(t)).toBeCloseTo(1 - opposite(1 - t));
});
