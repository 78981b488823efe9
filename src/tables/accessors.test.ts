/*
 * Tries the finders built by `accessors` on two kinds of data. `shipped` reads the built tables
 * and pins known answers, so a change to those tables can also change the expected values here.
 * `smallTables` and one hand-written document hold a few rows chosen for an edge: order, missing
 * rows, or the limits of a band. `ids` reduces a result to one column, so a single row gives a
 * text and a list gives an array; that shows which of the two a finder returned.
 */
import { expect, test } from 'vitest';
import { single } from './find';
import { accessors } from './index';
import { builtTable, smallTables } from './testing';

const shipped = accessors(builtTable);

/** The rows that a finder chose, by the column that tells them apart. */
const ids = (result: unknown, column = 'id'): unknown =>
  Array.isArray(result) ? result.map(row => row[column]) : result && Reflect.get(Object(result), column);

test('rows are found by the text of a column, the first one in order, and are never copies', () => {
  const tables = smallTables({
    'Clan.goods': [
      { id: '1', type: '1', itemId: 'a' },
      { id: '05', type: '2', itemId: 'b' },
      { id: '1', type: '1', itemId: 'c' },
    ],
    'Clan.active': [{ id: '1' }, { id: '2' }],
    'Clan.flag': [{ id: '1' }, { id: '1', name: 'later' }],
  });
  expect(ids(tables.getClanShopByType(1), 'itemId')).toEqual(['a', 'c']);
  expect(tables.getClanShopByType(1)[0]).toBe(tables.getClanShop()[0]);
  expect(tables.getClanFlagById(1)).toBe(tables.getClanFlag()[0]);
  // Keys are compared as text: the number 1 finds the row "1", but "01" does not. An empty, null
  // or undefined key finds no row either.
  for (const key of ['01', '', 5, null, undefined]) expect(tables.getClanFlagById(key)).toBeUndefined();
  expect(ids(tables.getClanActiveById(''))).toEqual(['1', '2']);
  // `getClanActiveById` can answer with the whole list, as it does for an empty id above. A caller
  // who wants one row wraps the answer in `single`, which gives undefined for "9" and the row
  // itself for "2".
  expect(single(tables.getClanActiveById('9'))).toBeUndefined();
  expect(single(tables.getClanActiveById('2'))?.id).toBe('2');
});

test('tables without content answer with nothing instead of failing', () => {
  const empty = smallTables({});
  expect([empty.getItemProto(120001), empty.getStageItem(1), empty.getPlayerGrowByLevel(1), empty.getVeinLearn(3)]).toEqual(
    Array(4).fill(undefined),
  );
  // Finders of lists answer with an empty list, so callers can loop without a check. `getPetProto`
  // may give one row or a list, and belongs here as well.
  expect([empty.getPetProto(1), empty.getPayItemsByType('1'), empty.getSensitiveWords(), empty.getFundItemsByType(7)]).toEqual([
    [],
    [],
    [],
    [],
  ]);
  expect([empty.getActivityXml('113'), empty.getFundRootByType('7'), empty.getFairyCishuGift('-1')]).toEqual(Array(3).fill(undefined));
  expect(empty.getPetMaxAttr(15001)).toEqual([]);
  expect(empty.getCharShowResInfo(1, 1, 1001, 3021)).toMatchObject({ spine: '', icon: '' });
});

// Levels beyond the table are held at its end: player level 801 gives row 800, retainer level 9999
// gives 60. A pet at level 45 has reached grade 40, the third from the top, hence 3. A duel asked
// for with liking 0 is treated as liking 1. Liking 5 lies below the first phase, so all nine
// phases come back instead of one.
test.each<[string, unknown, unknown]>([
  ['an item', ids(shipped.getProto('120001')), '120001'],
  ['an item that no table has', shipped.getItemProto(199999), undefined],
  ['the item of a value type', ids(shipped.getItemProto('4')), '100002'],
  ['a value type without an item', ids(shipped.getItemProto('9999')), '160002'],
  ['equipment of the second section', ids(shipped.getEquipProto('100000001')), '100000001'],
  ['a fragment, by its treasure', ids(shipped.getProto(75001)), '70001'],
  ['a secret art', shipped.getProto(30001), undefined],
  ['an id above equipment', shipped.isEquip(1010000001), false],
  ['a text that is no id', shipped.isItem('abc'), false],
  ['the cap of phases', ids(shipped.getTheurgPhase(10000), 'phase'), '25'],
  ['the last pond level', ids(shipped.getEvolutionByLevel(94), 'level'), '94'],
  ['no pond level', shipped.getEvolutionByLevel(0), undefined],
  ['a player beyond the last level', ids(shipped.getPlayerGrowByLevel(801), 'level'), '800'],
  ['a retainer at its top', ids(shipped.getEliteMonsterLevel(20001, 9999), 'level'), '60'],
  ['a retainer at the start', ids(shipped.getEliteMonsterLevel(20001, 0), 'level'), '0'],
  ['what nobody has learnt', ids(shipped.getVeinLearn(0)), '12'],
  ['what was learnt', ids(shipped.getVeinLearn('49')), '3'],
  ['a set, by one of its treasures', shipped.getMagicWeaponGroupOtherId('70011'), ['70011', '70012']],
  ['the grade of a pet', ids(shipped.getPetLevelByIdLevel(15001, 45), 'level'), '40'],
  ['that grade from above', shipped.getPetLevelByIdLevel1(15001, 45), 3],
  ['a pet at its caps', shipped.getPetMaxAttr(15001), [195, 195, 195]],
  ['a pet without level and rank', shipped.getPetMaxAttr(15001, 0, 0), [15, 15, 15]],
  ['the last duel within reach', ids(shipped.getCompanionDuelByPlayer(14, 0, 1), 'phase'), '3'],
  ['the last duel of all', ids(shipped.getCompanionDuelByPlayer(999, 999, 1), 'phase'), '30'],
  ['a liking phase', ids(shipped.getCompanionLikingByLevel(100), 'phase'), '5'],
  ['liking below the first phase', (ids(shipped.getCompanionLikingByLevel(5), 'phase') as unknown[]).length, 9],
  ['a skill shown like the first one', ids(shipped.getSkillEffectShow('none', true)), '101'],
])('the tables know %s', (_, found, expected) => expect(found).toEqual(expected));

test('a figure shows its look, and its portrait lends the head', () => {
  const own = shipped.getCharShowResInfo(1, 0);
  expect(own).toEqual(shipped.getCharShowResInfo(1, 3));
  expect(own).toMatchObject({ spine: 'js_hero_1', skin: '1' });
  const dressed = shipped.getCharShowResInfo(1, 5, 1001, 3021);
  expect(dressed.spine).not.toBe(own.spine);
  // The portrait replaces only the head: its icon is `avatar2` of the model that belongs to
  // retainer 20021, while the body keeps the look it is dressed in. The next line shows that a
  // portrait without a row leaves the figure's own look.
  expect(dressed.icon).toBe(shipped.getModelItem(shipped.getEliteMonsterProto(20021)?.modelId)?.avatar2);
  expect(shipped.getCharShowResInfo(1, 3, 0, 987654)).toEqual(own);
  expect(shipped.getModelShowInfo(own)).toBe(own);
  expect([shipped.getMountShowResInfo(0, 0), shipped.getMountShowResInfo(3, 99)]).toEqual([undefined, undefined]);
});

test('sorting a list keeps its rows findable', () => {
  const tables = smallTables({ 'Palace.palace': [{ id: '9' }, { id: '10' }, { id: '1' }] });
  // This lookup has to come before the sort. The sort reorders the shared rows themselves, as
  // `getRows` shows below, so a finder that remembered places would afterwards give row "10" when
  // asked for 9. The ids also tell numeric order from text order, in which "9" would come before
  // "10".
  expect(tables.getPalaceItem(10)?.id).toBe('10');
  expect(ids(tables.getPalaceItems())).toEqual(['10', '9', '1']);
  expect(ids(tables.getRows('Palace.palace'))).toEqual(['10', '9', '1']);
  expect(tables.getPalaceItem(9)?.id).toBe('9');
});

test('a treasure gives its special bonus by kind, level and star', () => {
  const [level, star] = [
    { level: '1', directAttributeRedAttack: '60', orangePassiveSingleHealth: '42', eventBonusAttributePurpleTreasurePercentage: '2.05' },
    { treasure_id: '1', starlevel: '1', activity_bonus_value: '3', stackable_bonus_value: '2', instant_bonus_value: '1.25' },
  ];
  const tables = smallTables({ 'MagicWeapon.levelGrowth': [level], 'MagicWeapon.starGrowth': [star] });
  const treasure = shipped.getMagicWeapon(70001);
  if (!treasure) throw new Error('no treasure to try');
  // The shipped treasure only lends its columns; id "1" makes it match the `treasure_id` of the
  // star row above.
  const bonus = (of: Partial<typeof treasure>, stars?: number) => tables.getMagicWeaponAttrAdd({ ...treasure, id: '1', ...of }, 1, stars);
  // Without stars the level value is returned as written, "60". One star multiplies it by 1.25 and
  // gives "75.0", with one decimal. Kind 2 below takes 42 times 2, which is "84.0".
  expect([bonus({ gainType: '5' }), bonus({ gainType: '5' }, 1)]).toEqual(['60', '75.0']);
  expect(bonus({ gainType: '2', cumulativeAttribute: '3' }, 1)).toBe('84.0');
  expect(bonus({ gainType: '4', quality: '4' })).toBe('2.05');
  expect([bonus({ gainType: '4', quality: '3' }), bonus({ gainType: '1' })]).toEqual(['0', '0']);
});

test('offers come cheapest first, and the next reward follows the claimed one', () => {
  const tables = smallTables({
    'Pay.pay': [
      { id: '1', type: '1', money: '1800' },
      { id: '2', type: '1', money: '600' },
      { id: '3', type: '4', value: '2', money: '1' },
    ],
    'Pay.xyfl': [{ id: '2' }, { id: '5' }, { id: '9' }],
  });
  // As text "1800" would come before "600", so this order proves that prices are compared as
  // numbers.
  expect(ids(tables.getPayItemsByType('1'))).toEqual(['2', '1']);
  expect(ids(tables.getPayItemByOtherType('2'))).toBe('3');
  // "2" was claimed, so "5" follows. "9" is the last and stays. "-1" and the unlisted "7" both
  // start again at the first gift.
  expect(['-1', '2', '9', '7'].map(id => ids(tables.getFairyCishuGift(id)))).toEqual(['2', '5', '9', '2']);
});

test('events find the band that holds a value', () => {
  const tables = smallTables({
    'Conquest.ranking': [
      { id: '1', range: '1;1' },
      { id: '2', range: '2;10' },
    ],
    'ActivityDomainMonster.monster': [
      { id: '7', group: '1', openDays: '1;30' },
      { id: '8', group: '1', openDays: '31;60' },
    ],
    'ActivityDomainMonster.specialEvents': [
      { id: '1', group: '1', openDays: '1;30', type: '2' },
      { id: '2', group: '1', openDays: '1;30', type: '1' },
    ],
  });
  expect([0, 10, 11].map(rank => ids(tables.getConquestRankingByRange(rank)))).toEqual([['1', '2'], '2', undefined]);
  // Day 0 counts as day 1, which leaves out monster 8, open from day 31. Event 1 is dropped for
  // its type, so monster 7 and event 2 remain.
  expect(ids(tables.getBrumeIsleNote(0, 1))).toEqual(['7', '2']);
  expect(ids(tables.getBrumeIsleMonster('007'))).toBe('7');

  const haven = accessors(() => ({
    _root: [{ _activity: [{ id: '201', name: '镖局', _worker: [{ _item: [{ stamina: '10' }, { stamina: '5' }] }] }] }],
  }));
  // The extra 2 moves the end of the first band from 10 to 12: stamina 11 is still inside it, 12
  // is in the second, and 99 lies past both and gets the last.
  expect([0, 11, 12, 99].map(stamina => ids(haven.getHavenWorker(stamina, 2), 'stamina'))).toEqual(['10', '10', '5', '5']);
  expect(haven.getActivityXml(201)?.name).toBe('镖局');
});
