/*
 * Two servers started with one seed must draw the same five numbers; two started without one must
 * differ.
 */
import { expect, test } from 'vitest';
import { startServer } from '../testing';

test('chance repeats itself for tests alone', () => {
  const draw = (seed: number | undefined) => {
    const { chance } = startServer({ seed }).server;
    return Array.from({ length: 5 }, () => chance.next());
  };
  expect(draw(7)).toStrictEqual(draw(7));
  expect(draw(undefined)).not.toStrictEqual(draw(undefined));
});
