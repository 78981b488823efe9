/*
 * Runs contest and nextStep against the built tables rather than made-up rows, so the expected
 * speeds and prices depend on the table data as well as on the code. The first test compares
 * winner and speed for pairs of sides, the second follows the price of the next step from hiring
 * to learning.
 */
import { expect, test } from 'vitest';
import { contest, haulier, nextStep } from './agency';
import { accessors } from './index';
import { builtTable } from './testing';

const guards = (mouseAmount: number, more = {}) => ({
  mouseAmount,
  staminaConsumed: 0,
  extStaminaAdd: 0,
  trainLevel: 0,
  totalMouse: 1,
  ...more,
});

// The last two cases mirror each other: the same ten guards with twelve lessons draw at 2 for the
// owner but at 1 for the attacker, whose skill contest fixes at 1.
test.each([
  { why: 'one guard alone', owner: guards(1), attacker: guards(0), winner: haulier.owner, speed: 1 },
  { why: 'many hands', owner: guards(5, { totalMouse: 5 }), attacker: guards(0), winner: haulier.owner, speed: 1.15 / 0.2 },
  { why: 'an even fight is won at home', owner: guards(1), attacker: guards(1), winner: haulier.owner, speed: 0.25 },
  { why: 'tired guards', owner: guards(1, { staminaConsumed: 130 }), attacker: guards(0), winner: haulier.owner, speed: 0.5 },
  {
    why: 'lessons count at home',
    owner: guards(1, { totalMouse: 10, trainLevel: 12 }),
    attacker: guards(0),
    winner: haulier.owner,
    speed: 2,
  },
  { why: 'but not abroad', owner: guards(0), attacker: guards(1, { totalMouse: 10, trainLevel: 12 }), winner: haulier.attacker, speed: 1 },
])('goods are drawn home: $why', ({ owner, attacker, winner, speed }) => {
  const drawn = contest(accessors(builtTable), owner, attacker);
  expect(drawn.winner).toBe(winner);
  // The speed comes from floating-point products and a division, so exact equality could fail.
  expect(drawn.speed).toBeCloseTo(speed);
});

test('ten guards are hired, then all of them learn until they know everything', () => {
  const priceOf = (totalMouse: number, trainLevel = 0) => {
    const { isHiring, step } = nextStep(accessors(builtTable), { totalMouse, trainLevel });
    return [isHiring, step?.price];
  };
  // With ten guards no hire row is found, so the price is that of lesson 1; after lesson 20 there
  // is no lesson 21 and no price.
  expect([priceOf(1), priceOf(9), priceOf(10), priceOf(10, 20)]).toEqual([
    [true, '10'],
    [true, '370'],
    [false, '400'],
    [false, undefined],
  ]);
});
