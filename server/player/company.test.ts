/*
 * Checks what a role's secret arts bring: the skill picked by phase, and the attributes that arts,
 * seals, catalogs and supreme treasures add. The tests start from a fresh role with a single art,
 * made by `knowing`; the later ones change its info in place and compare attributes before and
 * after.
 */
import { expect, test } from 'vitest';
import { StrVal } from '../../src/vocabulary/StrVal';
import { startServer } from '../testing';
import { attributesOf } from './attributes';
import { companyOf } from './company';
import { makeRole } from './role';

const { server } = startServer();
const { tables } = server;

const knowing = (cfgId: number, phase: number) => {
  const info = makeRole(server, 1);
  const type = Number(tables.find('Theurgy.theurgy', 'id', cfgId)?.type);
  // `artsOf` lets only arts with status 1 into battle, and the phase picks the entry of
  // `phaseSkillId` at phase - 1.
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

test('seals and catalogs of arts raise what they say', () => {
  const role = knowing(30001, 1);
  const { theurgyInfo } = role.info;
  const [art = expect.fail('no art')] = theurgyInfo.theurgies;
  const before = attributesOf(tables, role);
  // Names of the attributes that now exceed `before`. Ids count from 1, so place 0 is id 1. Ids
  // that share a name collapse into one, while a second name would be joined on and fail the
  // comparison.
  const raised = () => {
    const ids = attributesOf(tables, role).flatMap((value, place) => (value > (before[place] ?? 0) ? [place + 1] : []));
    return [...new Set(ids.map(id => StrVal.ENTITI_NAMES[id]))].join();
  };
  for (const { id, desc } of tables.rows('Theurgy.seal').filter(({ level }) => level === '5')) {
    art.seal = [Number(id)];
    expect(raised(), desc).toBe(desc.split('+')[0]);
  }
  // A seal left on would show up beside what each catalog raises.
  art.seal = [];
  for (const { id, name, attr } of tables.rows('Theurgy.catalog')) {
    theurgyInfo.theurgyCatalog = [{ id: Number(id), level: 17 }];
    expect(raised(), name).toBe(tables.find('Theurgy.attr', 'id', attr)?.name.replace('百分比', ''));
  }
});

test.each([
  ['sets of retainers', 3, 5, 1.2],
  ['catalogs of arts', 5, 5, 1.2],
])('a supreme treasure raises what %s give', (_what, id, level, factor) => {
  const role = knowing(30001, 1);
  const { info } = role;
  const sum = () => attributesOf(tables, role).reduce((total, value) => total + value);
  const before = sum();
  if (id === 3) info.elitemonsterInfo.activityEliteMonsterEncyclopedia = [{ resonanceId: 1, resonanceLevel: 50 }];
  else info.theurgyInfo.theurgyCatalog = [{ id: 2, level: 17 }];
  const gain = sum() - before;
  info.goldFinger.ids = [{ id, level }];
  // Where the gain was 100, the treasure has to make it about 120: one digit of precision accepts
  // ratios within 0.05 of 1.2.
  expect((sum() - before) / gain).toBeCloseTo(factor, 1);
});
