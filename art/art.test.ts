import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { addressed, addressNames } from './index';
import { skeleton, skeletonNames } from './skeletons';

/** Every value of a column, over all tables that have it. */
const column = (wanted: RegExp): readonly string[] => {
  const values = readdirSync('data')
    .filter(file => file.endsWith('.tsv'))
    .flatMap(file => {
      const [head = [], ...rows] = readFileSync(`data/${file}`, 'utf8')
        .trimEnd()
        .split('\n')
        .map(line => line.split('\t'));
      return rows.flatMap(row => head.flatMap((name, index) => (wanted.test(name) ? (row[index] ?? '') : [])));
    });
  return [...new Set(values)].filter(value => value.length > 1);
};

test('what the tables show is drawn', () => {
  const icons = column(/^(icon2?|thumbnail|avatar2?|buffIcon|img_id)$/).filter(name => !/^\d+$/.test(name));
  // A stem gets the quality behind it. The titles of a streak have a package of their own.
  const missing = icons.filter(
    name => !['CCommon', 'LyClanSolo', 'LyGrabCity'].some(home => addressed(home, name.endsWith('_') ? `${name}1` : name)),
  );
  expect(icons.length).toBeGreaterThan(500);
  expect(missing).toEqual([]);
  // Secret arts look different in lists, when worn, on the hub and in pieces.
  const arts = icons.filter(name => /^(books|scrolls)_/.test(name));
  expect(arts.filter(name => !['f', 'y'].every(look => addressed('LyTheurgy', `${look}_${name}`)))).toEqual([]);
  expect(arts.filter(name => !['zjm', 'suipian'].every(look => addressed('CCommon', `${look}_${name}`)))).toEqual([]);
  // The merchant's lines name his pose there.
  const figures = column(/^(spine|spineName|attack_with|bullet_file|fall_file|hit_file|effect_file)$/).flatMap(value => value.split(';'));
  const names = figures.map(value => value.split(',')[0] ?? '').filter(name => !name.startsWith('stand'));
  expect(names.filter(name => !skeletonNames.includes(name))).toEqual([]);
});

test('every address that a package promises has a picture', () => {
  const packages = [
    'CCommon',
    'CCommonBG',
    'LyTheurgy',
    'LyPet',
    'LyMainPage',
    'LyBattleMain',
    'LyConquestSeek',
    'LyEliteMonster',
    'LyVein',
    'LyPalace',
    'LyGrabCity',
    'LyActivityReincarnationHall',
    'LyClanSolo',
    'LyPayExquisite',
  ];
  expect(packages.flatMap(name => addressNames(name).filter(address => !addressed(name, address)))).toEqual([]);
});

test.each([
  ['js_heroine_4', 'attack', ['hit']],
  ['js_hero_1', 'move', ['move_begin', 'move_end']],
  ['zq_tiger', 'attack', ['hit']],
  ['dy_hero_3', 'fishing_up_1', ['wtr']],
  ['dy_heroine_6', 'fishing_over_1_2', ['wtr', 'get']],
  ['tx_heal', 'animation', ['hit']],
  // Each event would open something once more.
  ['zd_gcld_xuli_1', 'stand', []],
])('%s tells of its moments in %s', (name, animation, moments) => {
  const events = skeleton(name)?.skins[0]?.animations[animation]?.events ?? [];
  expect(events.map(([, text]) => text)).toEqual(moments);
});
