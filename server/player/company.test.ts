import { expect, test } from 'vitest';
import { startServer } from '../testing';
import { attributesOf } from './attributes';
import { companyOf } from './company';
import { makeRole } from './role';

const { server } = startServer();
const { tables } = server;

const knowing = (cfgId: number, phase: number) => {
  const info = makeRole(server, 1);
  const type = Number(tables.find('Theurgy.theurgy', 'id', cfgId)?.type);
  info.theurgyInfo.theurgies = [{ cfgId, type, phase, level: 1, status: 1, frag: 0, seal: [] }];
  return { account: '', serverId: 1, info, lastLogin: 0, shelves: {} };
};

test.each([
  [1, 2000101],
  [25, 2000125],
])('an art of phase %i fights with the skill of that phase', (phase, skill) => {
  expect(companyOf(tables, knowing(30001, phase).info).arts.map(art => art.skill.id)).toEqual([skill]);
});

test('an art that is always at work gives most in its last phase', () => {
  const id = Number(tables.rows('Theurgy.theurgy').find(({ type }) => type === '4')?.id);
  const sumIn = (phase: number) => attributesOf(tables, knowing(id, phase)).reduce((sum, value) => sum + value);
  expect(sumIn(25)).toBeGreaterThan(sumIn(24));
});
