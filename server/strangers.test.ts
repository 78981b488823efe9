/*
 * Plays a client that has entered the game and sends well-formed requests with odd contents. A
 * seeded generator fills the fields of each request by its schema, and the frame goes straight to
 * the socket instead of through the typed `ask`. All rounds run on the same player, so what one
 * request changes is still there for the next. The balances are checked after each message, the
 * log and the connection at the end.
 */
import { expect, test } from 'vitest';
import { requestRules } from '#generated/requestRules';
import { type Field, loadSchema } from '../src/sproto/index';
import { Chance } from './core/chance';
import { isRequestName } from './core/check';
import { give } from './player/bag';
import { unlockSystems } from './player/systems';
import { enterWithVouchers } from './player/testing';
import { amountOf, changeValue } from './player/values';

/** Some are ids or counts somewhere, others are nothing anywhere. */
const numbers = [0, 1, 1, 2, 3, 5, 10, 100, 10001, 120001, 2 ** 31];
const words = ['', '0', '1', '1,1,2', 'x'];
const amounts = ['stone', 'money', 'physical', 'chance'] as const;

test('whatever a client sends is answered: nothing fails, and nobody comes into debt', () => {
  const { server, logged, client, player } = enterWithVouchers(1000);
  const { types, messages } = server.schema.model;
  const host = loadSchema(server.schema.compiled).host();
  const chance = new Chance(7);
  unlockSystems(server, player, true);
  for (const value of amounts) changeValue(server, player, value, 1000);
  for (const { id } of server.tables.rows('Items.item')) if (id.startsWith('12')) give(server, player, Number(id), 50);

  const some = ({ name, type }: Field): unknown => {
    if (name === 'activityId') return chance.pick(player.info.activityStates)?.activityId;
    if (typeof type === 'object') return record(type.record);
    if (type === 'integer' || type === 'double') return chance.pick(numbers);
    return type === 'string' ? chance.pick(words) : type === 'boolean' ? chance.happens(50) : new Uint8Array(2);
  };
  // Calls `some` for its fields, which calls back for nested records, so a record type that held
  // itself would never end. An unknown type gives an empty object.
  const record = (name: string | null): object =>
    Object.fromEntries(
      (types.get(name ?? '')?.fields ?? []).map(field => [field.name, field.list ? [some(field), some(field)] : some(field)]),
    );
  const asked = messages.filter(({ name }) => isRequestName(name) && !requestRules[name].debug && !Object.hasOwn(server.entrance, name));
  for (let round = 1; round <= 20; round++)
    for (const { name, request } of asked) {
      // The frame begins with the message's length in two bytes, high byte first: 300 bytes begin
      // with 1 and 44.
      const message = host.request(name, record(request), round);
      client.send(Uint8Array.of(message.length >> 8, message.length & 0xff, ...message));
      // The negated comparison also catches NaN. With the name in front, a failure shows which
      // request spoiled which balance.
      expect([name, ...amounts.filter(value => !(amountOf(player, value) >= 0))]).toEqual([name]);
    }
  expect(logged.filter(line => line.includes('failed') || line.includes('cannot be sent'))).toEqual([]);
  expect(client.isOpen).toBe(true);
});
