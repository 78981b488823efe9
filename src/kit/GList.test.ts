/*
 * Checks lists on a headless screen: where rows stand, how few objects a virtual list makes,
 * scrolling, rings, delayed rows, the pool and selection. Each test gets its list from `setup`,
 * which opens a stage, packs small components and builds a view around the list. Time passes only
 * through `frame.run`, and touches go to the screen that `setup` opened last. Most expected
 * numbers follow from rows 80 high in a view of 200 by 400.
 */
import { expect, test } from 'vitest';
import { frame } from '../engine/frame';
import { HeadlessScreen } from '../engine/HeadlessScreen';
import type { ListData } from './data';
import { Events } from './events';
import { GButton } from './GButton';
import type { GComponent } from './GComponent';
import { GList } from './GList';
import { GTextField } from './GTextField';
import { at, pack, part, press, stage, words } from './testing';
import { UIPackage } from './UIPackage';

/**
 * Replaced by each `setup`, so a test has to build its list before it touches the screen.
 */
let screen = new HeadlessScreen();
const setup = (data: Partial<ListData> = {}): GList => {
  const { screen: opened, root } = stage();
  screen = opened;
  // `data` is spread last, so a test can override any of these defaults; a `scroll` of its own
  // replaces the whole object.
  const list = { kind: 'list', row: 'ui://Test/row', arrangement: 'column', scroll: { direction: 'vertical' }, ...data } as const;
  pack({
    row: part([{ ...at('label', 0, 0, 200, 20), ...words('', { autoSize: 'height' }) }], { height: 80 }),
    radio: press({ height: 80, button: { mode: 'radio' } }),
    view: part([{ ...at('list', 0, 0, 200, 400), ...list }], { height: 400 }),
  });
  const made = root.addChild(UIPackage.createObject('Test', 'view')).getChild('list');
  if (!(made instanceof GList)) throw new Error('no list');
  return made;
};
const say = (row: GComponent, text: string): void => {
  const label = row.getChild('label');
  if (label instanceof GTextField) label.text = text;
};
/**
 * One string per existing row, as index@x,y.
 */
const shown = (list: GList): string[] => list.rows.map(row => `${list.indexOf(row)}@${row.x},${row.y}`);

// In the first case rows begin at 5, 5 + 80 + 10 = 95 and 185. Two stretched columns are (200 -
// 20) / 2 = 90 wide, so the second begins at 110. At the bottom, two rows take 160 of 400 and
// begin at 240.
test.each<[string, Partial<ListData>, number, string[]]>([
  ['column', { lineGap: 10, margin: [5, 0, 0, 7] }, 3, ['0@7,5', '1@7,95', '2@7,185']],
  ['row, centred', { arrangement: 'row', columnGap: 4, align: ['center', 'top'] }, 1, ['0@0,0']],
  ['two columns, stretched', { arrangement: 'columns', columns: 2, columnGap: 20, stretchRows: true }, 3, ['0@0,0', '1@110,0', '2@0,80']],
  ['flow', { arrangement: 'flow', lineGap: 1 }, 2, ['0@0,0', '1@0,81']],
  ['column, at the bottom', { align: ['left', 'bottom'] }, 2, ['0@0,240', '1@0,320']],
])('%s: rows stand where the layout says', (_name, data, count, places) => {
  const list = setup(data);
  list.numItems = count;
  expect(shown(list)).toEqual(places);
  list.virtual = true;
  expect(shown(list)).toEqual(places);
});

test('rows fade into the ground where more follows', () => {
  const list = setup({ scroll: { direction: 'vertical', ground: [0xfbf5e7, 0xeadfc6] } });
  const faded = () => list.node.children.slice(1).flatMap(({ visible, y }) => (visible ? [y] : []));
  const fadedAt = (place: number) => {
    list.scroll.y = place;
    return faded();
  };
  // Five rows fill the 400 exactly, so nothing follows on either side.
  list.numItems = 5;
  expect(faded()).toEqual([]);
  list.numItems = 10;
  // Ten rows are 800 long and can scroll by 400: at the top only the lower edge fades, in between
  // both do, at the end only the upper one.
  expect([0, 100, 400].map(fadedAt)).toEqual([[400], [400, 0], [0]]);
  const seenAt = (index: number, first: boolean) => {
    list.scroll.y = 100;
    list.scrollToItem(index, false, first);
    return list.scroll.y;
  };
  // The places leave 44 free for the fading edge: row 4 begins at 320, less 44 is 276; row 6 ends
  // at 560, plus 44 less 400 is 204; row 1 begins at 80, less 44 is 36.
  expect([seenAt(4, true), seenAt(6, false), seenAt(1, false)], 'a row that is looked for is not faded').toEqual([276, 204, 36]);
});

test('ten thousand rows need a handful of objects, which are used again', () => {
  const list = setup({ lineGap: 20 });
  list.virtual = true;
  const made = new Set<GComponent>();
  let drawn = 0;
  list.itemRenderer = (index, row) => {
    made.add(row);
    drawn++;
    say(row, `${index}`);
  };
  list.numItems = 10_000;
  list.scroll.y = 5030;
  // Rows begin 100 apart, so the view from 5030 to 5430 touches rows 50 to 54.
  expect(shown(list)).toEqual(['50@0,5000', '51@0,5100', '52@0,5200', '53@0,5300', '54@0,5400']);
  expect(list.firstVisible).toBe(50);
  drawn = 0;
  list.scroll.y = 5130;
  // Row 50 leaves and row 55 comes in; the four between are not drawn again.
  expect(drawn).toBe(1);
  list.scrollToItem(20_000);
  expect(list.indexOf(list.rows.at(-1) ?? list)).toBe(9999);
  expect(list.scroll.y).toBe(list.scroll.maxY);
  expect(made.size).toBeLessThanOrEqual(6);
});

test('rows of different heights: the end is the end, and nothing jumps on the way back up', () => {
  const list = setup();
  list.virtual = true;
  // Between 60 and 149, while the list assumes 80 until it has measured a row.
  const height = (index: number): number => 60 + ((index * 37) % 90);
  list.itemRenderer = (index, row) => {
    row.height = height(index);
  };
  list.numItems = 200;
  list.scrollToEnd();
  const last = list.getRow(199);
  expect((last?.y ?? 0) + (last?.height ?? 0)).toBeCloseTo(list.scroll.y + 400);
  for (let step = 0; step < 60; step++) {
    const seen = list.getRow(list.firstVisible);
    // Measured from the view's edge, because both the row's y and the scroll place may be
    // corrected when rows above turn out larger or smaller.
    const before = (seen?.y ?? 0) - list.scroll.y;
    const index = seen ? list.indexOf(seen) : -1;
    list.scroll.y -= 35;
    const now = list.getRow(index);
    expect((now?.y ?? 0) - list.scroll.y).toBeCloseTo(before + 35);
  }
  for (const [index, row] of list.rows.entries()) {
    const next = list.rows[index + 1];
    if (next) expect(next.y).toBe(row.y + row.height);
  }
  list.scroll.y = 0;
  expect(list.getRow(0)?.y).toBe(0);
});

test.each([true, false])('rows of different heights: a way to a row ends exactly there (animated: %s)', animated => {
  const list = setup({ lineGap: 4 });
  list.virtual = true;
  list.itemRenderer = (index, row) => {
    row.height = 50 + ((index * 53) % 190);
  };
  const bottom = (): number => (list.getRow(299)?.y ?? 0) + (list.getRow(299)?.height ?? 0);
  const arrive = (): void => frame.run(400);
  list.numItems = 300;
  list.scrollToEnd(animated);
  arrive();
  expect(bottom()).toBeCloseTo(list.scroll.y + 400);
  // The targets lie far apart, next to each other and on either side, so the way leads through
  // rows already measured and rows only estimated.
  for (const index of [40, 41, 250, 3, 120, 0]) {
    list.scrollToItem(index, animated, true);
    arrive();
    expect((list.getRow(index)?.y ?? -1) - list.scroll.y).toBeCloseTo(0);
  }
  list.scrollToItem(170, animated);
  arrive();
  const row = list.getRow(170);
  // Coming from row 0, the list scrolls just far enough for the row's lower end to meet the end of
  // the view.
  expect((row?.y ?? 0) + (row?.height ?? 0)).toBeCloseTo(list.scroll.y + 400);
});

test('a list that grows while it glides is followed smoothly to its new end', () => {
  const list = setup();
  list.virtual = true;
  list.numItems = 20;
  list.scrollToEnd(true);
  frame.run(150);
  // Grows in mid-glide: the end moves from 1200 to 1360, and a jump over those 160 would exceed
  // the limit of 120 per step.
  list.numItems = 22;
  let farthest = 0;
  for (let step = 0; step < 20; step++) {
    const before = list.scroll.y;
    frame.run(16);
    farthest = Math.max(farthest, list.scroll.y - before);
  }
  expect(list.scroll.y).toBe(22 * 80 - 400);
  expect(farthest).toBeLessThan(120);
});

test('a ring goes on with the first row after the last, and rests on whole rows', () => {
  const list = setup({ arrangement: 'row', scroll: { direction: 'horizontal' } });
  list.loop = true;
  list.width = 500;
  list.numItems = 7;
  list.scrollToItem(6, false, true);
  // Seven rows of 200 make a round of 1400. The view from 1200 to 1700 shows row 6, then rows 0
  // and 1 of the next round.
  expect(list.rows.map(row => list.indexOf(row))).toEqual([6, 0, 1]);
  screen.touch('begin', 400, 50);
  screen.touch('move', 180, 50);
  // 210 of the 220 dragged count: 1200 + 210 is 1410, and a full round less leaves 10.
  expect(list.scroll.x).toBe(10);
  screen.touch('move', 510, 50);
  screen.touch('end', 510, 50);
  frame.run(1000);
  // Going back 330 gives 10 - 330 + 1400 = 1080; the nearest whole row begins at 1000, which is
  // row 5.
  expect([list.scroll.x, list.firstVisible]).toEqual([1000, 5]);
});

test('whoever only asks a list for its place does not change how it scrolls', () => {
  // Called for the package it registers; the list under test is made by hand.
  setup();
  const list = new GList();
  list.setSize(200, 400);
  list.row = 'ui://Test/row';
  expect(list.scroll.y).toBe(0);
  list.virtual = true;
  list.numItems = 10;
  list.scroll.y = 100;
  expect(list.scroll.y).toBe(100);
});

test('rows appear one by one when asked to, and a new fill forgets the old one', () => {
  for (const virtual of [false, true]) {
    const list = setup();
    list.virtual = virtual;
    const reveals: (() => void)[] = [];
    const fill = (count: number): void => {
      // The hook is needed only while `numItems` is set, which takes it up for that one fill.
      list.delayOnChildAdd = reveal => reveals.push(reveal);
      list.numItems = count;
      list.delayOnChildAdd = null;
    };
    const seen = (): boolean[] => list.rows.map(row => row.node.visible);
    fill(3);
    reveals[0]?.();
    expect(seen()).toEqual([true, false, false]);
    fill(3);
    // This function belongs to the first fill, so row 1 stays hidden.
    reveals[1]?.();
    expect(seen()).toEqual([true, false, false]);
    // Row 0 had already appeared and was not hidden again, so the second fill's first function is
    // for row 1.
    reveals[3]?.();
    expect(seen()).toEqual([true, true, false]);
    // A fill without the hook shows all rows that still waited.
    list.numItems = 3;
    expect(seen()).toEqual([true, true, true]);
  }
});

test('a row tells when it leaves for the pool, keeps what it had, and comes back', () => {
  const list = setup();
  const log: string[] = [];
  list.numItems = 2;
  const row = list.getRow(1);
  say(row ?? list, 'kept');
  row?.on(Events.RETURNPOOL_BEFORE, () => log.push(`before ${row.parent === list}`));
  row?.on(Events.RETURNPOOL_AFTER, () => log.push(`after ${row.parent === null}`));
  list.numItems = 1;
  expect(log).toEqual(['before true', 'after true']);
  const parked: GComponent[] = [];
  list.itemPool.scanAll(each => parked.push(each));
  expect(parked).toEqual([row]);
  list.numItems = 2;
  const label = list.getRow(1)?.getChild('label');
  // No renderer is set, so the text can only come from the row that was parked.
  expect(label instanceof GTextField && label.text).toBe('kept');
});

test('radio rows exclude each other, also those that are out of sight', () => {
  const list = setup({ row: 'ui://Test/radio' });
  list.virtual = true;
  list.numItems = 100;
  const picked = (): number[] => list.rows.flatMap(row => (row instanceof GButton && row.selected ? [list.indexOf(row)] : []));
  list.selectedIndex = 2;
  expect(picked()).toEqual([2]);
  list.scroll.y = 4000;
  expect(picked()).toEqual([]);
  screen.tap(50, 90);
  // From 4000 on row 50 is at the top, and y 90 falls into the second row, 51.
  expect(picked()).toEqual([51]);
  list.scroll.y = 0;
  // Row 2 is marked anew when it comes back into view, and is no longer selected.
  expect([list.selectedIndex, ...picked()]).toEqual([51]);
});

test('a row may ask for a place to scroll to while it is drawn', () => {
  const list = setup();
  list.itemRenderer = index => {
    // The request comes in mid-draw and is held until the rows stand; row 7 then begins at 7 * 80
    // = 560.
    if (index === 7) list.scrollToItem(7, false, true);
  };
  list.numItems = 20;
  expect(list.scroll.y).toBe(560);
});
