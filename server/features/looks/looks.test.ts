/*
 * A title adds strength while it is held; nine days after the player has left, with no new login,
 * his card shows no title and exactly the strength from before it.
 */
import { expect, test } from 'vitest';
import { day } from '../../core/clock';
import { cardOf } from '../../player/card';
import { listInPalace } from '../../player/palaces';
import { enter } from '../../player/testing';

test('the title of somebody who stays away runs out all the same, with the strength that it gave', () => {
  const { server, clock, player, role, info } = enter();
  const { combatPower } = info.base;
  listInPalace(server, role, 1);
  info.base.title = 101;
  expect(Number(info.base.combatPower)).toBeGreaterThan(Number(combatPower));
  player.close();
  clock.turn(9 * day * 1000);
  expect(cardOf(role)).toMatchObject({ title: 0, combatPower });
});
