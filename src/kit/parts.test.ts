import { expect, test } from 'vitest';
import type { GComponent } from './GComponent';
import { column, layout, list, loader, numbered, picture, row, text } from './layout';
import { series } from './series';
import { at, pack, part, stage, words } from './testing';
import { UIPackage } from './UIPackage';

const goods = layout('Test', 'Goods', row({ loader_icon: loader(), label_name: text(), label_price: text() }));
const shop = layout(
  'Test',
  'Shop',
  column(
    { label_title: text(), list_goods: list(goods) },
    numbered('img_star', 1, 3, () => picture('star')),
  ),
);

/** Cells with a name and perhaps a mark. */
type Marked = { readonly label_name: { readonly kind: 'text' }; readonly img_mark?: { readonly kind: 'image' } | undefined };
/**
 * Takes cells whose mark is optional, so passing it a Goods cell also checks that such a cell fits
 * the looser type. Goods has no `img_mark`, hence reading `visible` from it throws.
 */
const nameCell = (cell: GComponent<Marked>, name: string): void => {
  cell.parts.label_name.text = name;
  // @ts-expect-error: a cell need not have a mark
  expect(() => cell.parts.img_mark.visible).toThrow();
};

test('a view knows the parts of its layout, and only those', () => {
  stage();
  const label = (name: string) => ({ ...at(name, 0, 0, 100, 20), ...words() });
  pack({
    Goods: part([{ ...at('loader_icon', 0, 0, 50, 50), kind: 'loader', fit: 'contain' }, label('label_name'), label('label_price')]),
    Shop: part([
      label('label_title'),
      ...[3, 1, 2].map(index => ({ ...at(`img_star${index}`, index, 0, 10, 10), kind: 'image', url: '' }) as const),
      { ...at('list_goods', 0, 0, 200, 500), kind: 'list', row: 'ui://Test/Goods', arrangement: 'column' },
    ]),
  });
  const view = UIPackage.createObject<typeof shop>('Test', 'Shop');
  const { label_title, list_goods } = view.parts;
  label_title.text = '铺子';
  list_goods.itemRenderer = (index, cell) => nameCell(cell, `货${index}`);
  list_goods.numItems = 2;
  // Rows count from 0: two items are named 货0 and 货1.
  expect(list_goods.getRow(1)?.parts.label_name.text).toBe('货1');
  // The stars were packed as 3, 1, 2 with their number as x, so 1, 2, 3 shows order by number, not
  // by packing.
  expect(series(view, 'img_star').map(star => star.x)).toEqual([1, 2, 3]);
  // @ts-expect-error: the layout has no such part
  expect(view.parts.label_titel).toBeUndefined();
  // @ts-expect-error: a picture has no text
  expect(series(view, 'img_star')[0]?.text).toBeUndefined();
});
