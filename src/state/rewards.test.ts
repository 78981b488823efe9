/*
 * Checks how reward texts become lists of items. A text goes through `getBonuseItemsByString`, is
 * cut down to type, id and count, and is compared with the expected rows. The last tests cover ids
 * that no table describes, and that giving a retainer its picture leaves the shared row unchanged.
 */
import { beforeEach, expect, test } from 'vitest';
import { tablesWith } from '../../server/testing';
import { startStage } from '../foundation/testing';
import { LocaleData } from './LocaleData';
import { getBonuseItemsByBonusesId, getBonuseItemsByString } from './rewards';

beforeEach(() => {
  startStage();
  LocaleData.attach(tablesWith({}));
});

const read = (text: string | undefined) => getBonuseItemsByString(text).map(({ type, proto, count }) => [type, proto.id, count]);
const jade = LocaleData.getItemProto;

test.each([
  [
    'items and values',
    '1,120001,5;4,300',
    [
      ['1', '120001', '5'],
      ['4', 'jade', '300'],
    ],
  ],
  ['only what follows the second colon', '2:1:1,120001,2', [['1', '120001', '2']]],
  ['the first part of two', '1,120001,2:9', [['1', '120001', '2']]],
  [
    'lists of ids and counts',
    '1,120001-120003,3-4',
    [
      ['1', '120001', '3'],
      ['1', '120003', '4'],
    ],
  ],
  ['nothing', undefined, []],
])('a reward text gives %s', (_what, text, expected) => {
  // 'jade' in the cases stands for the id that the tables give to value type 4. It is looked up
  // here, inside the test, because the tables are attached only in `beforeEach`, after the cases
  // above have been built.
  const own = jade('4')?.id;
  expect(read(text)).toEqual(expected.map(([type, id, count]) => [type, id === 'jade' ? own : id, count]));
});

test('what no table knows has neither name nor picture, and breaks nothing', () => {
  const [unknown] = getBonuseItemsByString('1,5,1');
  expect([unknown?.name, unknown?.proto.icon]).toEqual(['', '']);
  expect(getBonuseItemsByBonusesId('0')).toEqual([]);
});

test('the tables stay as they are', () => {
  const before = JSON.stringify(LocaleData.getEliteMonsterProto(20001));
  expect(getBonuseItemsByString('1,20001,1')[0]?.proto.icon).not.toBe('');
  expect(JSON.stringify(LocaleData.getEliteMonsterProto(20001))).toBe(before);
});
