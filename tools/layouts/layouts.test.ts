/*
 * Checks the layout compiler from the outside: small layouts are built in memory, and the tests
 * look at the problems it names and the components it makes. The first two tables belong together,
 * one with faults that must be reported and one with near misses that must pass. The last test
 * goes through real files instead, to see how a build uses the results of the one before.
 */
import { mkdir, mkdtemp, rm, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import type { DraftedLayout } from '../../src/kit/draft';
import {
  button,
  close,
  column,
  controller,
  frame,
  group,
  layout,
  list,
  note,
  picture,
  popup,
  row,
  screen,
  text,
  title,
  transition,
} from '../../src/kit/pieces';
import { compile } from './compile';
import { compileAll } from './packages';
import { find } from './pictures';

const built = (made: DraftedLayout) => compile(made, { known: find });
/**
 * Wraps a bare root in a throwaway layout, so that a case needs to give nothing but its pieces.
 */
const problems = (root: DraftedLayout['root'] & { readonly parts: DraftedLayout['parts'] }) =>
  built(layout('LyClan', 'Test', root)).problems;
/**
 * The size of the design screen. Cases that speak of edges or overlaps use it, so that nothing
 * else stands out.
 */
const whole = { width: 750, height: 1334 };

// The expected figures follow from the default sizes. A jade button is 168 by 72, so two of them
// at 0, 0 and 100, 20 share 168 - 100 = 68 by 72 - 20 = 52. In the column of 100, two buttons and
// the default gap of 12 need 156, which is 56 too many. Seven characters of 26 need 182.
test.each([
  [
    'a button beyond the edge',
    frame(whole, { btn_go: button('jade', '去', { x: 700, y: 0 }) }),
    /btn_go can be touched at 700, 0, 168 × 72, which leaves the screen/,
  ],
  ['a text outside its box', frame(whole, { label_far: text('远', { x: 740, y: 0 }) }), /label_far .* stands out of its box/],
  [
    'a text without room for its longest value',
    row({ width: 200 }, { label_name: text('名', { width: 60, longest: '江南钓客甲乙丙' }) }),
    /label_name wants 182 × 26/,
  ],
  [
    'two buttons over each other',
    frame(whole, { btn_a: button('jade', 'a', { x: 0, y: 0 }), btn_b: button('gold', 'b', { x: 100, y: 20 }) }),
    /btn_a and .*btn_b share 68 × 52/,
  ],
  [
    'a button in a box that lets touches through',
    frame(whole, { group_a: frame({ width: 300, height: 200, through: true }, { btn_a: button('jade') }) }),
    /btn_a can not be touched/,
  ],
  ['a button too small for a thumb', frame(whole, { btn_a: button('jade', 'a', { width: 60, height: 40 }) }), /btn_a is 60 × 40/],
  ['letters too small to read', column({ label_a: note('小', { size: 18 }) }), /label_a is 18 high/],
  [
    'more than a column holds',
    column({ height: 100 }, { btn_a: button('jade'), btn_b: button('jade') }),
    /btn_b stands out of its box by 56/,
  ],
  [
    'columns wider than their list',
    column({ width: 300 }, { list_a: list(row({ width: 160 }, text('a')), { columns: 2 }) }),
    /list_a has room for 300, but 2 columns want 320/,
  ],
  ['what nobody can show', frame(whole, row({ hidden: true }, { btn_a: button('jade') })), /btn_a lies in a hidden box without a name/],
  ['two children of one name', row({ label_a: text('a') }, { label_a: text('b') }), /two children called label_a/],
  [
    'a page that the controller lacks',
    row({ c1: controller('bag', 'merge'), img_a: picture('dot', { on: { c1: 'sell' } }) }),
    /page sell of c1, which has the pages bag, merge/,
  ],
])('the build names %s', (_, root, fault) => {
  // The list must hold exactly one problem, so a case may break no second rule by the way. A new
  // check in the compiler can therefore upset cases that were written for another one.
  expect(problems(root)).toEqual([expect.stringMatching(fault)]);
});

// The first case has the same two places as the overlap above, and only "over" makes the
// difference. In the last one btn_a lies at 1400, below the screen's 1334, yet this is no fault,
// because its pane is 300 high and scrolls.
test.each([
  [
    'one says that it lies over the other',
    frame(whole, { btn_a: button('jade', 'a', { x: 0, y: 0 }), btn_b: button('gold', 'b', { x: 100, y: 20, over: true }) }),
  ],
  [
    'they are never shown together',
    frame(whole, { c1: controller(2) }, { btn_a: button('jade', 'a', { on: { c1: 0 } }), btn_b: button('gold', 'b', { on: { c1: 1 } }) }),
  ],
  [
    'one lies in a hidden group',
    frame(whole, group('group_late', frame({ at: 'fill' }, { btn_a: button('jade', 'a', { x: 0, y: 0 }) }), { hidden: true }), {
      btn_b: button('gold', 'b', { x: 100, y: 20 }),
    }),
  ],
  [
    'one is out of sight in a pane that scrolls',
    frame(
      whole,
      { group_pane: frame({ x: 0, y: 0, width: 750, height: 300, scroll: 'vertical' }, { btn_a: button('jade', 'a', { x: 0, y: 1400 }) }) },
      { btn_b: button('gold', 'b', { x: 0, y: 1200 }) },
    ),
  ],
])('touch areas may overlap when %s', (_, root) => {
  expect(problems(root)).toEqual([]);
});

test('on a taller screen the head stays, the list grows, the foot follows', () => {
  const { components } = built(
    layout(
      'LyClan',
      'Tall',
      screen(
        { btn_up: button('jade') },
        { list_rows: list(row(text('a')), { grow: 1 }) },
        { btn_down: button('gold', '', { at: 'bottom' }) },
      ),
    ),
  );
  // The second entry of keep is the vertical one. A child without any stays at the start, and
  // nameless children are left out.
  const keeps = Object.fromEntries(
    (components.Tall?.children ?? []).filter(child => child.name).map(child => [child.name, child.keep?.[1] ?? 'start']),
  );
  expect(keeps).toEqual({ btn_up: 'start', list_rows: 'both', btn_down: 'end' });
});

test('a named box is a component of its own, the others leave their children to the one around them', () => {
  const { components } = built(
    layout(
      'LyClan',
      'Shop',
      popup({ label_title: title('商店'), btn_close: close() }, row({ label_a: text('a') }, column({ label_b: text('b') })), {
        group_foot: row({ label_c: text('c') }),
      }),
    ),
  );
  // A component is named by the path of boxes that leads to it, joined with dots. Nameless
  // pictures such as panels are dropped here, as the test is about who owns the named children.
  // The popup itself brings the box group_main.
  const names = (name: string) => components[name]?.children.map(child => child.name).filter(Boolean);
  expect(names('Shop')).toEqual(['group_main']);
  expect(names('Shop.group_main')).toEqual(['label_title', 'btn_close', 'label_a', 'label_b', 'group_foot']);
  expect(names('Shop.group_main.group_foot')).toEqual(['label_c']);
});

test('what scrolls leaves its panel where it is, and the border of the panel in front', () => {
  const { components } = built(
    layout(
      'LyClan',
      'Wells',
      frame(
        whole,
        { list_a: list(row(text('a')), { back: 'well', height: 300 }) },
        { group_b: column({ back: 'well', y: 400, height: 300, scroll: 'vertical' }, { label_b: text('b') }) },
        frame({ back: 'well', y: 800, height: 300 }, { list_c: list(row(text('c')), { at: 'fill' }) }),
        { list_free: list(row(text('d')), { y: 1200, height: 100 }) },
      ),
    ),
  );
  const { children = [] } = components.Wells ?? {};
  // Nameless children appear by their kind, so each "image" is a well's panel that was taken out
  // and put right before what scrolls on it. Otherwise the panel would move along with the
  // content.
  expect(children.map(child => child.name || child.kind)).toEqual(['image', 'list_a', 'image', 'group_b', 'image', 'list_c', 'list_free']);
  const scrolls = children.map(child => (child.kind === 'list' ? child.scroll : undefined));
  const inWell = expect.objectContaining({ rim: 2, ground: [0xe3d6b9, 0xe3d6b9] });
  // A list carries its scroll itself, but a scrolling box is a component of its own, so for
  // group_b it is found there and not on the child. list_c has no back and takes rim and ground
  // from the frame around it. The free list below lies on no well and must get neither.
  expect([scrolls[1], components['Wells.group_b']?.scroll, scrolls[5]]).toEqual([inWell, inWell, inWell]);
  expect(scrolls[6]).toEqual({ direction: 'vertical', bounce: true });
});

test('movements and pages come out as the client plays them', () => {
  const { components } = built(
    layout(
      'LyClan',
      'Moves',
      frame(
        { width: 200, height: 200 },
        { c1: controller('near', 'far'), img_a: picture('dot', { at: 'top left', change: { c1: { far: { x: 50, alpha: 0.5 } } } }) },
        { t0: transition({ of: 'img_a', time: [0.5, 1], y: [40, 0], alpha: [0, 1], turn: [0, 360] }) },
      ),
    ),
  );
  // One change of place and alpha becomes two gears. Only page 1, far, is listed, since near is
  // how the picture stands anyway. The y that the change does not name stays at 0.
  expect(components.Moves?.children[0]?.gears).toEqual([
    { controller: 'c1', property: 'place', pages: { 1: [50, 0] } },
    { controller: 'c1', property: 'look', pages: { 1: [0.5, 0, 0, 1] } },
  ]);
  // The layout names no pivot, yet the picture that turns has to get one in its middle.
  expect(components.Moves?.children[0]?.pivot).toEqual([0.5, 0.5]);
  // The two times are start and end, so [0.5, 1] becomes a start at 0.5 and a duration of 0.5.
  // Each property gets a step of its own, and turn is called rotation there.
  expect(components.Moves?.transitions?.[0]?.steps).toMatchObject([
    { target: 'img_a', property: 'y', time: 0.5, duration: 0.5, from: [40], to: [0] },
    { target: 'img_a', property: 'alpha', from: [0], to: [1] },
    { target: 'img_a', property: 'rotation', from: [0], to: [360] },
  ]);
});

test('a broken file costs only itself, and what it said before stays in use', async () => {
  await mkdir('build/tools', { recursive: true });
  // The folder has to lie exactly three levels deep, since the files written into it import from
  // ../../../src. mkdtemp makes no parent folders, hence the mkdir before it.
  const folder = await mkdtemp('build/tools/layouts-');
  const write = async (name: string, body: string): Promise<string> => {
    const file = join(folder, name);
    await writeFile(file, `import { row, layout, text } from '../../../src/kit/pieces';\n${body}`);
    return file;
  };
  try {
    const sound = await write('Sound.ui.ts', "export default layout('LyClan', 'Sound', row({ label_a: text('a') }));");
    const shaky = await write('Shaky.ui.ts', "export default layout('LyClan', 'Shaky', row({ label_a: text('a') }));");
    // Depends on the file that is about to break, to show how far the damage goes.
    const user = await write(
      'User.ui.ts',
      "import shaky from './Shaky.ui';\nexport default layout('LyClan', 'User', row({ part: shaky.root }));",
    );
    const before = await compileAll([sound, shaky, user], {});
    expect(before.problems).toEqual([]);
    await write('Shaky.ui.ts', 'export default layout(');
    // The results of the first build go in as the earlier state, and from these the broken file
    // gets its layout back.
    const { files, problems } = await compileAll([sound, shaky, user], Object.fromEntries(before.files));
    expect([...files.values()].flatMap(({ layouts }) => layouts.map(({ name }) => name))).toEqual(['Sound', 'Shaky', 'User']);
    // One problem is for the broken file and one for the file that imports it. All three layouts
    // are still there, and the sound one raises nothing.
    expect(problems).toHaveLength(2);
    expect(problems[0]).toMatch(/Shaky\.ui\.ts:2: .*\(what it said before stays in use\)/);
  } finally {
    // Runs even when a check fails, so that no folder is left behind in build.
    await rm(folder, { recursive: true });
  }
});
