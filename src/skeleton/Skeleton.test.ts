/*
 * Checks how a skeleton mixes tracks, reports events and ends, changes skins and stops when
 * destroyed. The tests share one small puppet with round numbers, so that expected places can be
 * worked out by hand. Each builds its own skeleton, starts animations, lets the frame clock run
 * for some milliseconds and then compares bones or the list of what was heard.
 */
import { expect, test } from 'vitest';
import { frame } from '../engine/frame';
import type { SkeletonFile } from '../engine/skeletonFile';
import { Skeleton } from './Skeleton';
import { standIn } from './standIn';

const rest = [0, 0, 0, 1, 1, 1] as const;
/**
 * Parents are indices into `parts`: hand 0 hangs on arm 1, which hangs on body 2, so children
 * stand before their parents here. Areas are in pixels and `scale` divides them: the body's 40 by
 * 160 is 20 by 80 units.
 */
const puppet: SkeletonFile = {
  name: 'puppet',
  scale: 2,
  bounds: [-10, -100, 20, 100],
  // The hand is drawn behind the arm that carries it.
  parts: [
    { name: 'hand', parent: 1, at: [0, 40], picture: { area: [0, 0, 20, 20], at: [-5, 0] } },
    { name: 'arm', parent: 2, at: [10, -60], picture: { area: [20, 0, 20, 80], at: [-5, 0] } },
    { name: 'body', parent: -1, at: [0, 0], picture: { area: [40, 0, 40, 160], at: [-10, -80] } },
  ],
  bones: { bullet: [0, 0, 10], bottom: [2, 0, 0] },
  skins: { '2': { 2: { area: [80, 0, 40, 160], at: [-10, -80] } } },
  animations: [
    {
      name: 'stand',
      duration: 2,
      keys: {
        2: [
          [0, rest],
          [1, [0, 0, -10, 1, 1, 1]],
          [2, rest],
        ],
      },
      events: [],
    },
    {
      name: 'attack',
      duration: 1,
      keys: {
        1: [
          [0, rest],
          [0.5, [-90, 0, 0, 1, 1, 1]],
        ],
      },
      events: [
        [0.3, 'atk'],
        [0.5, 'hit'],
      ],
    },
  ],
};
const texture = { file: 'spine/puppet/puppet.png', width: 128, height: 160, source: null };

/**
 * Takes both listener places of the skeleton. A test that sets its own event listener later still
 * gets the ends written here, but no more events.
 */
const listen = (skeleton: Skeleton): string[] => {
  const heard: string[] = [];
  skeleton.setEventListener((entry, event) => heard.push(`${entry.trackIndex} ${entry.animation.name} ${event.stringValue}`));
  skeleton.setCompleteListener(entry => heard.push(`${entry.trackIndex} ${entry.animation.name} ends`));
  return heard;
};
/** Places are kept in single precision. */
const round = (bone: ReturnType<Skeleton['findBone']>) =>
  bone && { x: Math.round(bone.worldX * 100) / 100 + 0, y: Math.round(bone.worldY * 100) / 100 + 0 };

test('a higher track moves only the parts that it has keys for, and bones follow, y upwards', () => {
  const skeleton = new Skeleton(puppet, texture);
  // At rest the arm is at (10, -60) and the hand 40 below it at (10, -20). The bone lies 10
  // further down, at y -10, which is 10 with y upwards.
  expect(round(skeleton.findBone('bullet'))).toEqual({ x: 10, y: 10 });
  skeleton.setAnimation(0, 'stand', true);
  skeleton.setAnimation(2, 'attack', false);
  frame.run(1000);
  // After 1 s `stand` has lifted the body by 10, and `attack` holds its last key, the arm at -90
  // degrees. The arm's joint is at (10, -70), and the turn lays the 40 + 10 below it out to the
  // right: (60, -70), so y is 70.
  expect(round(skeleton.findBone('bullet'))).toEqual({ x: 60, y: 70 });
  skeleton.scaleX = -1;
  // No frame runs in between: asking for a bone works out stale places itself.
  expect(round(skeleton.findBone('bullet'))).toEqual({ x: -60, y: 70 });
  expect(skeleton.findBone('top')).toBeUndefined();
});

test('events and ends come in order, at any speed, also while hidden, until something else plays', () => {
  const skeleton = new Skeleton(puppet, texture);
  const heard = listen(skeleton);
  skeleton.node.visible = false;
  skeleton.setAnimation(1, 'attack', true);
  frame.follow(250);
  expect(heard).toEqual([]);
  skeleton.timeScale = 8;
  // The first 250 ms stop at 0.25, short of `atk` at 0.3. At speed 8 the next 250 ms are 2 s, up
  // to 2.25: two full rounds of events and ends, and again short of `atk`.
  frame.follow(250);
  expect(heard).toEqual(['1 attack atk', '1 attack hit', '1 attack ends', '1 attack atk', '1 attack hit', '1 attack ends']);

  heard.length = 0;
  skeleton.timeScale = 1;
  skeleton.setAnimation(1, 'attack', false);
  // `atk` at 0.3 swaps in `stand`, so the old attack must not go on to its end at 1 s. `stand`
  // itself lasts 2 s and has no events, so nothing is heard within 1.5 s.
  skeleton.setEventListener(() => skeleton.setAnimation(1, 'stand', true));
  frame.run(1500);
  expect(heard).toEqual([]);
});

test('what comes in once stays: only the rest of it is repeated', () => {
  const enter = { name: 'enter', duration: 1, again: 0.6, keys: {}, events: [[0.2, 'in'] as const, [0.8, 'glint'] as const] };
  const skeleton = new Skeleton({ ...puppet, animations: [enter] }, texture);
  const heard = listen(skeleton);
  skeleton.setAnimation(0, 'enter', true);
  // The first pass ends at 1 s, and each repeat from 0.6 takes 0.4 s, with ends at 1.4 and 1.8.
  // The last 0.1 s reaches only 0.7, before `glint`.
  frame.run(1900);
  const again = ['0 enter glint', '0 enter ends'];
  expect(heard).toEqual(['0 enter in', ...again, ...again, ...again]);
});

test('a skin changes what the parts wear, and back', () => {
  const skeleton = new Skeleton(puppet, texture);
  const worn = () => {
    const content = skeleton.node.getChild('body')?.content;
    return content?.kind === 'picture' ? [content.frame.area.x, content.width, content.height] : undefined;
  };
  expect(worn()).toEqual([40, 20, 80]);
  skeleton.setSkin('2');
  expect(worn()).toEqual([80, 20, 80]);
  // The puppet has no skin '1', so the body goes back to its own picture.
  skeleton.setSkin('1');
  expect(worn()).toEqual([40, 20, 80]);
});

test('the stand-in has every animation and lets a battle go on', () => {
  const skeleton = new Skeleton(standIn('yg_unknown'));
  const heard = listen(skeleton);
  // The file lists only `stand`; other names are made from `anyAnimation` when asked for.
  expect(skeleton.findAnimation('fishing_up_1')?.duration).toBe(0.5);
  skeleton.setAnimation(2, 'attack', false);
  frame.run(600);
  expect(heard).toEqual(['2 attack atk', '2 attack hit', '2 attack get', '2 attack ends']);
});

test('after its end a skeleton keeps still', () => {
  const skeleton = new Skeleton(puppet, texture);
  const heard = listen(skeleton);
  skeleton.setAnimation(0, 'attack', true);
  skeleton.destroy();
  frame.run(2000);
  expect(heard).toEqual([]);
  expect(skeleton.isValid).toBe(false);
  // A destroyed skeleton refuses new animations, even ones that it knows.
  expect(skeleton.setAnimation(0, 'stand', true)).toBeUndefined();
});
