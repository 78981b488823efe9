/*
 * Checks what becomes of bought cards as days go by: gifts nobody fetched arrive by mail, and the
 * days left shrink. Time passes by the settime request or by turning the clock, and gifts reads
 * the letters from the role on the server.
 */
import { expect, test } from 'vitest';
import { BarePlayer, startServer } from '../../testing';

const enter = () => {
  const joined = startServer();
  const player = new BarePlayer(joined);
  const { guid } = player.enter('holder').info.base;
  const { info } = joined.server.world.players.get(guid) ?? expect.fail('the role is gone');
  const gifts = () => info.mails.filter(({ title }) => title === '月卡奖励').map(({ attaches }) => attaches);
  player.ask('addattr', { type: 6, value: 1000 });
  return { ...joined, player, info, gifts };
};

test('who stays away for three days finds three gifts in the mail, and the card three days older', () => {
  const { player, info, gifts } = enter();
  player.ask('buyGiftWithChance', { id: 101 });
  expect([info.monthCard, info.monthCardDays]).toEqual([1, 30]);
  player.ask('settime', { day: 3, hour: 0, min: 0, sec: 0 });
  // Three days fit within the seven letters allowed, so each has its own.
  expect(gifts()).toEqual(['1,120001,50;4,100', '1,120001,50;4,100', '1,120001,50;4,100']);
  expect(info.monthCardDays).toBe(27);
});

test('after a long absence the oldest gifts come together, and none that the card did not cover', () => {
  const { player, info, gifts } = enter();
  player.ask('buyGiftWithChance', { id: 101 });
  player.ask('takePayCard', { type: 1 });
  player.ask('settime', { day: 100, hour: 0, min: 0, sec: 0 });
  // Of 30 days one was fetched, which leaves 29 for seven letters: the first holds 29 - 7 + 1 = 23
  // days, the other six one each.
  expect(gifts()).toHaveLength(7);
  expect(gifts()[0]).toBe(`1,120001,${23 * 50};4,${23 * 100}`);
  expect([info.monthCard, info.monthCardDays]).toEqual([0, 0]);
});

test('who comes back in the very second of midnight has one gift for each day, and not two for the last', () => {
  const { clock, player, gifts } = enter();
  player.ask('buyGiftWithChance', { id: 101 });
  const take = () => player.ask('takePayCard', { type: 1 })?.errorcode;
  expect(take()).toBe(0);
  player.close();
  // The stroke of midnight still counts as the day before. So the first day is fetched, the second
  // mailed, the third fetched on return and the fourth a second later.
  clock.turn(new Date(clock.now()).setHours(3 * 24, 0, 0, 0) - clock.now());
  player.enter('holder');
  expect(take()).toBe(0);
  clock.turn(1000);
  expect(take()).toBe(0);
  expect(gifts()).toHaveLength(1);
});

test('whoever has the card of the pets finds its gift also after coming back', () => {
  const { player } = enter();
  player.ask('buyGiftWithChance', { id: 121 });
  expect(player.enter('holder').info).toMatchObject({ petCard: 1, petCardTake: 0 });
});
