/*
 * Refits one sheet for 2, 20 and then 4 rows, to show that `fitSheet` shrinks it and lets it grow
 * back.
 */
import { expect, test } from 'vitest';
import { GList } from '../../kit/GList';
import { at, pack, part, stage } from '../../kit/testing';
import { UIPackage } from '../../kit/UIPackage';
import { fitSheet } from './lists';

test('a sheet ends with the rows of its list, and has room for more of them later', () => {
  const { root } = stage();
  const rows = { kind: 'list', row: 'ui://Test/row', arrangement: 'column', scroll: { direction: 'vertical' } } as const;
  pack({
    row: part([], { height: 80 }),
    sheet: part(
      [
        { ...at('list', 0, 100, 200, 400), ...rows, keep: ['start', 'both'] },
        { ...at('button', 0, 520, 200, 80), kind: 'image', url: '', keep: ['start', 'end'] },
      ],
      { height: 640 },
    ),
  });
  const sheet = root.addChild(UIPackage.createObject('Test', 'sheet'));
  // `fitSheet` measures from `initHeight`, so the full 640 is fixed before the first fit.
  sheet.initHeight = sheet.height;
  sheet.y = 300;
  const list = sheet.getChild('list');
  if (!(list instanceof GList)) throw new Error('no list');
  const fitted = (count: number) => {
    list.numItems = count;
    fitSheet(list);
    return [sheet.y, sheet.height, list.height, sheet.getChild('button')?.y];
  };
  // Two rows of 80 need 160 of the list's 400, so 240 goes: the sheet falls from 640 to 400, its
  // top moves down by 120, and the button rises from 520 to 280.
  expect(fitted(2)).toEqual([420, 400, 160, 280]);
  expect(fitted(20)).toEqual([300, 640, 400, 520]);
  expect(fitted(4)).toEqual([340, 560, 320, 440]);
});
