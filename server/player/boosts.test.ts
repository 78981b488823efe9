/*
 * Checks the percentages that befriended companions add when a pet is released or devoured,
 * reading them from the started server's tables, so changed table rows can fail these tests too.
 */
import { expect, test } from 'vitest';
import { startServer } from '../testing';
import { boostOf, boosts } from './boosts';
import { makeRole } from './role';

const { server } = startServer();

test.each([
  ['nobody', [], 0],
  ['somebody who helps elsewhere', [[9, 2]], 0],
  ['a friend in his third phase', [[6, 3]], 12],
  ['a friend beyond the last listed phase', [[6, 12]], 24],
] as const)('with %s a released pet returns %s', (_who, friends, worth) => {
  const info = makeRole(server, 1);
  info.companionData.companions = friends.map(([companionId, phase]) => ({
    companionId,
    phase,
    level: 1,
    liking: 0,
    duelPhase: 0,
    skinId: 0,
  }));
  expect(boostOf(server.tables, info, boosts.petRelease)).toBe(worth);
});

test('a pet that another takes in gives back no more dew than it has had, whoever helps', () => {
  const info = makeRole(server, 1);
  info.companionData.companions = server.tables
    .rows('Companion.companion')
    .map(({ id }) => ({ companionId: Number(id), phase: 9, level: 1, liking: 0, duelPhase: 0, skinId: 0 }));
  const back = server.tables.rows('Pet.quality').map(({ material_return_on_release }) => Number(material_return_on_release));
  // Both terms are percents, and boostOf sums over all companions with this boost: were the
  // highest return 80, they could bring 20 together before devouring pets yielded more dew than
  // went in.
  expect(Math.max(...back) + boostOf(server.tables, info, boosts.petDevour)).toBeLessThanOrEqual(100);
});
