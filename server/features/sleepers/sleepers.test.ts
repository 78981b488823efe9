/*
 * Fills a world with copies of one player, lets a month pass, and checks by account who is put to
 * sleep and who wakes when a clan mate returns.
 */
import { expect, test } from 'vitest';
import { day } from '../../core/clock';
import { join, makeClan } from '../../player/clans';
import { watchWorld } from '../../player/day';
import { sendLetter } from '../../player/mails';
import { enter } from '../../player/testing';

test('whoever is missed by nobody sleeps from the next start on, and not after he has come back', () => {
  const joined = enter();
  const { server, role } = joined;
  const add = (account: string, combatPower = 1) => {
    const one = structuredClone(role);
    const other = { ...one, account, info: { ...one.info, base: { ...one.info.base, combatPower: String(combatPower), name: account } } };
    // The copy still carries the guid of `role`; without a new one it would replace him in the
    // map.
    other.info.base.guid = String(server.world.nextNumber());
    server.world.players.set(other.info.base.guid, other);
    return other;
  };
  // They are away as long as the rest, yet neither list below names them: their power is 1e6, that
  // of the five is 1.
  for (let number = 0; number < 1000; number++) add(`strong${number}`, 1e6);
  const [lone, winner, founder, mate, mateOfPresent] = ['lone', 'winner', 'founder', 'mate', 'mateOfPresent'].map(name => add(name));
  if (!lone || !winner || !founder || !mate || !mateOfPresent) throw new Error('nobody came');
  const found = (name: string, leader: typeof role, member: typeof role) => {
    const clan = makeClan(server, leader, { name, flag: 1, needApply: 0, notice: '', declaration: '', isFounded: true });
    join(server, clan, member);
  };
  found('远帮', founder, mate);
  found('近帮', role, mateOfPresent);

  server.world.clockOffset += 31 * day;
  watchWorld(server);
  sendLetter(server, winner, 'welcome');
  server.world.clockOffset += day;
  watchWorld(server);
  // The letter keeps `winner` out, and `mateOfPresent` shares a clan with `role`, who has entered.
  expect([...server.world.sleepers.keys()]).toEqual(['lone', 'founder', 'mate']);

  enter(joined, 'mate');
  server.world.clockOffset += day;
  watchWorld(server);
  // Only `mate` enters, but `founder` of the same clan wakes too.
  expect([...server.world.sleepers.keys()]).toEqual(['lone']);
});
