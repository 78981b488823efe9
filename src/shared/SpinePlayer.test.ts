/*
 * Plays real skeletons from the built assets on a headless stage and checks who is told of an
 * animation's end and which skeleton a loader finally shows. Two clocks matter: files arrive in
 * real time, while animations move by `frame.run`. `pass` drives both together, and `shown` polls
 * with it until a figure has loaded. Tests that care about one exact frame call `frame.run`
 * directly.
 */
import { readFileSync } from 'node:fs';
import { beforeEach, expect, test } from 'vitest';
import { assets } from '../engine/assets';
import { frame } from '../engine/frame';
import { HeadlessScreen } from '../engine/HeadlessScreen';
import { createHeadlessHost } from '../engine/headless';
import { openStage } from '../engine/stage';
import { GComponent } from '../kit/GComponent';
import { GLoader3D } from '../kit/GLoader3D';
import { LocaleData } from '../state/LocaleData';
import { SpinePlayer } from './SpinePlayer';
import { type RiderParts, SpineRoldMountPlayer } from './SpineRoldMountPlayer';
import { setGlow } from './ui/effects';

beforeEach(async () => {
  openStage(createHeadlessHost(), new HeadlessScreen());
  LocaleData.attach(table => JSON.parse(readFileSync(`build/assets/data/${table}.json`, 'utf8')));
  await assets.open();
});

/** Lets files arrive and the clock run. */
const pass = async (seconds = 0.1): Promise<void> => {
  for (let rest = seconds; rest > 0; rest -= 0.05) {
    await new Promise(done => setTimeout(done, 2));
    frame.run(50);
  }
};
const shown = async (name: string, loader = new GLoader3D()): Promise<SpinePlayer> => {
  const player = new SpinePlayer().loadSpine(null, loader, name);
  // Polls because loading takes an unknown number of rounds; the player can be given animations
  // once its last name is the one asked for.
  await expect.poll(() => pass().then(() => player.getLastSpineName())).toBe(name);
  return player;
};

test('an animation tells of its moments and its end; one that the figure lacks plays "stand"', async () => {
  const player = await shown('yg_wolf');
  const heard: string[] = [];
  const hear = (animation: string, text = 'end') => heard.push(`${animation} ${text}`);
  player.playAnimation('attack', false, 0, hear, hear);
  await pass(1);
  expect(heard).toEqual(['attack hit', 'attack end']);

  heard.length = 0;
  // No frame runs before the check, so the end is told within these calls, and under the name of
  // what really played, `stand` instead of `dance`.
  player.playAnimation('dance', false, 0, null, hear, true);
  player.playAnimation('hurt', false, 0, null, hear);
  expect(heard).toEqual(['stand end']);
  // Cuts `hurt` off before it has moved. It was asked for without the last argument, so its end is
  // not told, and a looping `stand` reports none either.
  player.playAnimation('stand', true);
  await pass(3);
  expect(heard).toEqual(['stand end']);
});

test('the end of one animation is not taken for the end of the next', async () => {
  const player = await shown('yg_wolf');
  const skeleton = player.getSpineSke();
  const heard: string[] = [];
  player.playAnimation('hurt', false, 0, null, name => heard.push(name));
  // In the very frame in which it ends, before anybody has heard of it, something else begins.
  frame.run((skeleton?.findAnimation('hurt')?.duration ?? 0) * 1000);
  player.playAnimation('attack', false, 0, null, name => heard.push(name));
  frame.run(100);
  // Only 100 ms into `attack`: a second entry here would mean that the old end had reached the new
  // callback.
  expect(heard).toEqual(['hurt']);
  await pass(1);
  expect(heard).toEqual(['hurt', 'attack']);
});

test('in a reused cell the last one wins, whatever arrives when', async () => {
  const loader = new GLoader3D();
  const heard: string[] = [];
  // Both loads start before either file can arrive, so the result must depend on the order of
  // asking and not of arrival.
  const first = new SpinePlayer().loadSpine(() => heard.push('fox'), loader, 'cw_fox');
  const second = new SpinePlayer().loadSpine(() => heard.push('owl'), loader, 'cw_owl,2');
  await expect.poll(() => pass().then(() => heard)).toEqual(['owl']);
  // The loader belongs to the second player by now, so disposing of the first must leave the owl
  // standing.
  first.disposePlayer();
  expect(loader.content?.data.name).toBe('cw_owl');
  // The same once more on the same player: it is there again, and not gone.
  second.loadSpine(null, loader, 'cw_owl,2');
  await expect.poll(() => pass().then(() => loader.content?.data.name)).toBe('cw_owl');
  second.clearPlayer();
  expect(loader.content).toBeNull();
});

test('a cell that is filled anew keeps its glow, and what was asked for in between does not come', async () => {
  const loader = new GLoader3D();
  setGlow(loader, '8109');
  await expect.poll(() => pass().then(() => loader.content?.data.name)).toBe('tx_frame_5');
  const glow = loader.content;
  setGlow(loader, '8110');
  // Back to the first glow before the other has loaded. `toBe` below compares identity, so loading
  // the same skeleton afresh would fail too.
  setGlow(loader, '8109');
  await pass(0.5);
  expect(loader.content).toBe(glow);
  setGlow(loader, '8110');
  setGlow(loader, undefined);
  // Half a second gives the abandoned load time to arrive; an immediate check would pass even if
  // it showed up later.
  await pass(0.5);
  expect(loader.content).toBeNull();
});

test('a skeleton that arrives after its view has closed shows nowhere and calls nobody', async () => {
  const loader = new GLoader3D();
  let called = false;
  const player = new SpinePlayer().loadSpine(() => (called = true), loader, 'cw_cat');
  // Disposed while the file is still under way. The player finds out on arrival and disposes of
  // itself without calling back.
  loader.dispose();
  await expect.poll(() => pass().then(() => player.isDisposed)).toBe(true);
  expect(called).toBe(false);
});

test('without a skeleton everything ends at once, and a chain without end does not hang', () => {
  const player = new SpinePlayer();
  let rounds = 0;
  const again = (): void => {
    rounds++;
    player.playAnimation('fishing_up_1', false, 0, null, again);
  };
  again();
  // The first end is told inside `playAnimation`, which makes round 2; the end of that nested call
  // is put off. Told at once as well, it would recurse until the stack overflowed.
  expect(rounds).toBe(2);
  frame.run(100);
  // The chain goes on with the clock, but only a few rounds fit into 100 ms.
  expect(rounds).toBeLessThan(12);
  player.disposePlayer();
});

test('a rider sits on the saddle while the mount stands on the ground, and stands there himself without it', async () => {
  const group = new GComponent<RiderParts>();
  // The pair reaches its loaders by these names, so they are set before it is built.
  for (const name of ['loader_spine_mount', 'loader_spine_role']) group.addChild(Object.assign(new GLoader3D(), { name }));
  const pair = new SpineRoldMountPlayer(group);
  pair.loadSpineRole('1101').loadSpineMount('4101');
  await expect
    .poll(() => pass().then(() => [pair.rolePlayer?.last_spine_name, pair.mountPlayer?.last_spine_name]))
    .toEqual(['js_hero_1', 'zq_donkey']);
  const { loader_spine_role: rider, loader_spine_mount: mount } = pair;
  // Measured inside the skeleton, apart from where the loader stands, so it tells the sitting pose
  // from the standing one.
  const waist = () => rider.content?.findBone('center')?.worldY ?? 0;
  const sitting = waist();
  // Height above the ground shared by both loaders. A smaller `y` of node or loader counts as
  // higher: a bone at 10 in a loader at -50 is at 60.
  const heightOf = (loader: GLoader3D, bone: string) =>
    (loader.content?.findBone(bone)?.worldY ?? 0) - (loader.content?.node.y ?? 0) - loader.y;
  expect(heightOf(mount, 'bottom')).toBeCloseTo(0);
  expect(heightOf(rider, 'bottom')).toBeGreaterThan(60);
  // With 0 digits the two may differ by less than 0.5.
  expect(heightOf(rider, 'bottom')).toBeCloseTo(heightOf(mount, 'seat'), 0);
  // Without a name the mount goes; the rider must come down to `y` 0 and also straighten up, which
  // lifts his waist by over 40.
  pair.loadSpineMount();
  expect(rider.y).toBe(0);
  expect(waist()).toBeGreaterThan(sitting + 40);
});
