/*
 * Fights battles on the real built tables and looks at the reports that come out. `attributes` and
 * `fighter` make plain opponents from a single strength, and a test adds just the pets, retainers
 * or arts that it is about. Each `Chance` gets a fixed number, and `faultsIn` checks whether a
 * report agrees with itself.
 */
import { expect, test } from 'vitest';
import { ENTITIATTR } from '../../src/vocabulary/constants/battle';
import { Chance } from '../core/chance';
import { Tables } from '../core/tables';
import { loadBuild } from '../load';
import { type Attributes, Sum } from './attributes';
import { fight, fightOff } from './battle';
import { type Fighter, monsterFighter, petHelper, retainerHelper } from './fighter';
import { skillOf } from './skills';
import { faultsIn } from './testing';

const tables = new Tables(loadBuild().tables);

/**
 * Strength 1 means 700 health and 100 each of attack, defense and speed; `chance` goes alike to
 * all ids in the loop below, both ends included.
 */
const attributes = (strength: number, chance = 0): Attributes => {
  const sum = new Sum();
  sum.add(ENTITIATTR.FINAL_HP, 700 * strength);
  for (const id of [ENTITIATTR.FINAL_ATTACK, ENTITIATTR.FINAL_DEFENSE, ENTITIATTR.FINAL_SPEED]) sum.add(id, 100 * strength);
  for (let id = ENTITIATTR.CHANCE_CRITICAL; id <= ENTITIATTR.CHANGE_MAGIC_COMBO; id++) sum.add(id, chance);
  return sum.attributes;
};

/**
 * `own` is spread last and replaces whole fields: with `attributes` in it, `strength` no longer
 * has a say.
 */
const fighter = (strength: number, own: Partial<Fighter> = {}): Fighter => ({
  name: '',
  attributes: attributes(strength),
  look: { protoID: 0, character: 1, phase: 1, appearance: 0, mountType: 0, mountSkin: 0 },
  strike: 1000001,
  arts: [],
  pets: [],
  retainers: [],
  ...own,
});

/**
 * The share of 200 fights that `one` wins, all drawn from one `Chance`; more than 0.95 therefore
 * means at least 191 wins.
 */
const winsOf = (one: Fighter, other: Fighter) => {
  const chance = new Chance(7);
  return Array.from({ length: 200 }, () => fight(tables, chance, one, other)).filter(({ isWin }) => isWin).length / 200;
};

test('whatever meets in a battle, the report adds up', () => {
  const chance = new Chance(3);
  const pets = tables.rows('Pet.items').map(({ id }) => Number(id));
  const retainers = tables.rows('EliteMonster.elitemonster').map(({ id }) => Number(id));
  const arts = tables.rows('Theurgy.theurgy');
  // A function, so that both sides of each fight are drawn anew.
  const anybody = (): Fighter =>
    fighter(chance.between(1, 3), {
      attributes: attributes(chance.between(2, 5), chance.between(0, 40)),
      pets: [
        petHelper(tables, chance.pick(pets) ?? 0, chance.between(1, 100), 1),
        { ...petHelper(tables, chance.pick(pets) ?? 0, chance.between(1, 100), 2), joins: 50 },
      ],
      retainers: [1, 2, 3].map(pos => retainerHelper(tables, chance.pick(retainers) ?? 0, chance.between(1, 60), pos)),
      arts: ['1', '2', '3'].map(type => {
        const art = chance.pick(arts.filter(row => row.type === type));
        // Reads the list at a drawn place from 0 to 24; a shorter list would hand NaN to
        // `skillOf`.
        return { type: Number(type), skill: skillOf(tables, Number(art?.phaseSkillId.split(',')[chance.between(0, 24)])) };
      }),
    });
  // Gathers which kinds of buff turned up, since 3000 reports without a fault prove little about
  // effects that never happened.
  const kinds = new Set<number>();
  for (let count = 0; count < 3000; count++) {
    const report = fight(tables, chance, anybody(), anybody());
    expect(faultsIn(report)).toStrictEqual([]);
    for (const { startHitBuff, actionInfoArr } of report.roundInfoArr) {
      const changes = actionInfoArr.flatMap(({ skillData }) => [
        ...skillData.beforeHitBuff,
        ...skillData.afterHitBuff,
        ...skillData.afterAddBuff,
      ]);
      for (const { type } of [...startHitBuff, ...changes]) kinds.add(type);
    }
  }
  // Other kinds may turn up as well, but each of these has to.
  expect([...kinds]).toEqual(expect.arrayContaining([101, 102, 103, 104, 105, 106, 107, 113]));
});

test('a report with a slip in it is noticed', () => {
  const report = fight(tables, new Chance(1), fighter(2), fighter(1));
  const blow = report.roundInfoArr[0]?.actionInfoArr[0];
  // The loser starts with 700 health, and the report is altered after the fight, so this number no
  // longer fits the rest. It is text, as in the report.
  if (blow) blow.targetEndHP = '699';
  expect(faultsIn(report)).not.toStrictEqual([]);
});

// The first two lines swap the sides, so that an advantage of whoever is named first cannot pass
// for strength. The other two keep the basics equal and add only chances or a pet.
test('the stronger one wins, mostly', () => {
  expect(winsOf(fighter(1.15), fighter(1))).toBeGreaterThan(0.95);
  expect(winsOf(fighter(1), fighter(1.15))).toBeLessThan(0.05);
  expect(winsOf(fighter(1, { attributes: attributes(1, 15) }), fighter(1))).toBeGreaterThan(0.8);
  expect(winsOf(fighter(1, { pets: [petHelper(tables, 14001, 20, 1)] }), fighter(1))).toBeGreaterThan(0.8);
});

test('a pet that only helps another strikes as often as its chance allows', () => {
  // Counts the strikes of the pets in places 1 and 2. The opponent has no pets, so none of its
  // actions get into the count.
  const strikesOf = (joins: number) => {
    const partner = { ...petHelper(tables, 12001, 1, 2), joins };
    const report = fight(tables, new Chance(1), fighter(1, { pets: [petHelper(tables, 11001, 1, 1), partner] }), fighter(1));
    const actors = report.roundInfoArr.flatMap(({ actionInfoArr }) => actionInfoArr.map(({ skillData }) => skillData.triggerInfo));
    return [1, 2].map(place => actors.filter(({ petProtoID, pos }) => petProtoID && pos === place).length);
  };
  const [turns = 0, joined] = strikesOf(100);
  // Without this, the next line would also hold if neither pet ever struck.
  expect(turns).toBeGreaterThan(0);
  expect(joined).toBe(turns);
  expect(strikesOf(0)[1]).toBe(0);
});

test('rage that is full lets an art break out', () => {
  const report = fight(tables, new Chance(1), fighter(1, { arts: [{ type: 1, skill: skillOf(tables, 2000101) }] }), fighter(1));
  // Keeps the actions of entity 1 alone, so that places in `own` count its own strikes.
  const own = report.roundInfoArr
    .flatMap(({ actionInfoArr }) => actionInfoArr)
    .filter(({ skillData }) => skillData.triggerInfo.entityID === 1);
  const burst = own.findIndex(({ skillData }) => skillData.skillId === 2000101);
  // At least two other actions come first, as rage has to fill up. A missing art gives -1 and
  // fails here too.
  expect(burst).toBeGreaterThan(1);
  // The whole 10000 is spent at once and nothing is left over.
  expect(own[burst]).toMatchObject({ addAnger: -10_000, endAnger: 0 });
});

test('opponents bring their helpers', () => {
  // Only the listed fields are compared, but the lists must be of the same length: one pet and
  // three retainers.
  expect(monsterFighter(tables, 2020010)).toMatchObject({
    name: '钓天叟',
    pets: [{ protoID: 15006 }],
    retainers: [{ pos: 1 }, { pos: 2 }, { pos: 3 }],
  });
});

// The first two opponents have 350 health each and fall; the third, with 3500, is too much for
// what is left of `own`.
test('who waits behind a fallen opponent steps in, and all that they lose counts', () => {
  const monster = (protoID: number, strength: number) => fighter(strength, { look: { ...fighter(1).look, protoID } });
  const own = fighter(2, { attributes: attributes(2, 20) });
  const { battleResult, damage, fallen } = fightOff(tables, new Chance(2), own, monster(11, 0.5), [monster(12, 0.5), monster(13, 5)]);
  expect(faultsIn(battleResult)).toStrictEqual([]);
  // Only those who step in are listed; the first opponent stays in `entityDefence`.
  expect(battleResult.roundInfoArr.flatMap(({ repMonsterArr }) => repMonsterArr)).toEqual([12, 13]);
  expect([battleResult.entityDefence.protoID, battleResult.isWin, fallen]).toEqual([11, false, 2]);
  // The two fallen make up 700 together, so anything above it was taken from the third, who still
  // stands.
  expect(damage).toBeGreaterThan(700);
});
