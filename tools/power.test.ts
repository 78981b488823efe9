import { expect, test } from 'vitest';
import { type Company, monsterFighter, petHelper, retainerHelper, worthOf } from '../server/battle/fighter';
import { startServer } from '../server/testing';
import { Rivals } from './rivals';

const { server } = startServer({ seed: 4 });
const { tables } = server;
const rivals = new Rivals(server);

const nobody: Company = { arts: [], pets: [], retainers: [] };
const friends: Company = {
  arts: [],
  pets: [petHelper(tables, 12003, 20, 1)],
  retainers: [20003, 20009].map((id, place) => retainerHelper(tables, id, 5, place + 1)),
};

/** The share of battles that somebody wins whose combat power equals that of a stage's opponent. */
const winsAt = (stage: number, company: Company) => {
  const id = tables.find('Stage.items', 'id', stage)?.monster_id ?? '';
  const opponent = monsterFighter(tables, id);
  if (!opponent) throw new Error(`nobody guards stage ${stage}`);
  const power = Number(tables.find('Monster.items', 'monster_id', id)?.monster_power) / worthOf(company);
  return Array.from({ length: 400 }, () => rivals.beats(power, opponent, company)).filter(Boolean).length / 400;
};

test.each([5, 20, 40, 100, 150, 200])('equal combat power is an even fight at stage %i, whoever helps the opponent', stage => {
  expect(Math.abs(winsAt(stage, nobody) - 0.5)).toBeLessThan(0.2);
});

test('combat power counts who fights at the side of a player', () => {
  const wins = [5, 20, 40, 100, 150, 200].map(stage => winsAt(stage, friends));
  expect(Math.abs(wins.reduce((sum, share) => sum + share) / wins.length - 0.5)).toBeLessThan(0.25);
});
