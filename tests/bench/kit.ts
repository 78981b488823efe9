// What lists and screens cost: node tools/run.mjs tests/bench/kit.ts
import { clock } from '../../src/engine/clock';
import { frame } from '../../src/engine/frame';
import type { Node } from '../../src/engine/node';
import { canvas } from '../../src/engine/stage';
import { GTween } from '../../src/engine/tween';
import type { ChildData, ComponentData } from '../../src/kit/data';
import { GList } from '../../src/kit/GList';
import { GRoot } from '../../src/kit/GRoot';
import { GTextField } from '../../src/kit/GTextField';
import { UIPackage } from '../../src/kit/UIPackage';

const place = (name: string, x: number, y: number, width: number, height: number) => ({ name, x, y, width, height }) as const;
/**
 * The defaults are the size of a list row. Since `more` is spread last, a component can replace
 * any of them, as the button does with 160 by 72 and its own kind.
 */
const part = (children: readonly ChildData[], more: Partial<ComponentData> = {}): ComponentData => ({
  width: 700,
  height: 120,
  kind: 'component',
  children,
  ...more,
});
const label = (name: string, x: number, text: string): ChildData => ({
  ...place(name, x, 40, 200, 40),
  kind: 'text',
  text,
  size: 26,
  color: 0,
  autoSize: 'shrink',
});

const sample = UIPackage.addPackage({
  name: 'Bench',
  atlases: ['ui/Bench_0'],
  images: { icon: { atlas: 0, area: [0, 0, 100, 100], size: [100, 100] } },
  fonts: {},
  sounds: {},
  components: {
    button: part([label('title', 0, '领取')], { width: 160, height: 72, kind: 'button', button: { mode: 'common' } }),
    row: part([
      { ...place('icon', 0, 0, 100, 100), kind: 'image', url: 'ui://Bench/icon' },
      label('label_name', 120, ''),
      label('label_count', 320, ''),
      { ...place('btn_get', 540, 20, 160, 72), kind: 'component', url: 'ui://Bench/button' },
    ]),
    screen: part(
      [
        { ...place('img_back', 0, 0, 750, 1334), kind: 'image', url: 'ui://Bench/icon', keep: ['both', 'both'] },
        label('label_title', 275, '帮派商店'),
        {
          ...place('list', 25, 150, 700, 1000),
          kind: 'list',
          row: 'ui://Bench/row',
          arrangement: 'column',
          lineGap: 12,
          scroll: { direction: 'vertical' },
        },
      ],
      {
        width: 750,
        height: 1334,
        transitions: [
          {
            name: 'shine',
            autoPlay: { times: -1, delay: 0 },
            steps: [{ target: 'label_title', property: 'alpha', time: 0, duration: 1, from: [0.5], to: [1] }],
          },
        ],
      },
    ),
  },
});

const open = (): GList => {
  const list = GRoot.inst.addChild(UIPackage.createObject('Bench', 'screen')).getChild('list');
  if (!(list instanceof GList)) throw new Error('The bench has lost its list.');
  list.itemRenderer = (index, row) => {
    // The texts are taken by position, so this relies on the order of children in `row`: icon,
    // name, count. Were the icon moved to second place, the type checks below would skip it and
    // leave a text unset without an error.
    const [, name, count] = row.children;
    if (name instanceof GTextField) name.text = `第${index}名`;
    if (count instanceof GTextField) count.text = `${index * 7}/100`;
  };
  return list;
};

/** The middle of many short runs, taken in turn so that a busy machine slows both down. */
const compare = (rounds: number, left: () => void, right: () => void): number => {
  const times: [number[], number[]] = [[], []];
  // Only `run` lies between the two readings of the clock. The drawing comes after the time is
  // noted, so its cost counts for neither side.
  const take = (run: () => void, into: number[]): void => {
    const start = performance.now();
    run();
    into.push(performance.now() - start);
    frame.draw();
  };
  for (let round = 0; round < rounds; round++) {
    take(left, times[0]);
    take(right, times[1]);
  }
  // The first quarter of the runs is dropped as warming up, which must happen before sorting,
  // while the times are still in order of running. With 400 rounds, 300 times are left and index
  // 150 is their middle.
  const [a = 0, b = 1] = times.map(list => list.slice(rounds / 4).sort((x, y) => x - y)[Math.floor(rounds * 0.375)] ?? 0);
  return a / b;
};

/**
 * The sum begins at 1 for the node itself, so a node without children counts as 1.
 */
const countNodes = (node: Node): number => node.children.reduce((sum, child) => sum + countNodes(child), 1);
/**
 * Reads the counters afresh at each call, so two calls can be compared key by key. The pictures
 * are the sum of `showers` over all items of the sample package.
 */
const standing = () => ({
  nodes: countNodes(canvas),
  timers: clock.waiting,
  tweens: GTween.running,
  pictures: sample.items.reduce((sum, item) => sum + item.showers.size, 0),
});

const results: { readonly what: string; readonly figure: string; readonly good: boolean }[] = [];
const tell = (what: string, ratio: number, most: number): void => {
  results.push({ what, figure: `${ratio.toFixed(2)} × (at most ${most})`, good: ratio <= most });
};

const long = open();
const short = open();
long.virtual = true;
short.virtual = true;
/**
 * Each of the ten passes goes through zero, so the list is filled from empty and not merely told
 * the number it already has.
 */
const fill = (list: GList, count: number) => (): void => {
  for (let time = 0; time < 10; time++) {
    list.numItems = 0;
    list.numItems = count;
  }
};
const page = (list: GList) => (): void => {
  // Goes down by 1000, the height of the list, and returns to the top when less than two pages are
  // left. With a `maxY` of 5000, it goes from 3000 to 4000, and then back to 0.
  for (let time = 0; time < 20; time++) list.scroll.y = list.scroll.y + 2000 > list.scroll.maxY ? 0 : list.scroll.y + 1000;
};
tell('a list of 10,000 rows against one of 100: filling', compare(400, fill(long, 10_000), fill(short, 100)), 1.1);
// Needs the filling above to have run first, since that leaves 10,000 rows in one list and 100 in
// the other.
tell('a list of 10,000 rows against one of 100: scrolling by a page', compare(400, page(long), page(short)), 1.1);
// Takes both long-lived screens away before anything is counted, so that they are no part of the
// figures below.
GRoot.inst.removeChildren(true);

/**
 * The interval is not cleared here and the screen's transition starts by itself, so closing the
 * screen has to end both. If it did not, timers or tweens would pile up over the rounds. One frame
 * passes while the screen is open and one after it has gone.
 */
const openAndClose = (): void => {
  const list = open();
  list.numItems = 8;
  list.setInterval(() => {}, 1000);
  frame.step();
  GRoot.inst.removeChildren(true);
  frame.step();
};
// One round goes before the first count, so what is made once, at the first opening, is not taken
// for growth.
openAndClose();
const before = standing();
for (let time = 0; time < 1000; time++) openAndClose();
const after = standing();
/**
 * Only a rise counts; a figure that falls passes. A single node left behind by each opening would
 * show as 1,000 more.
 */
const growth = Object.entries(after).filter(([what, count]) => count > Reflect.get(before, what));
results.push({
  what: '1,000 openings and closings of a screen',
  figure: growth.length === 0 ? 'no growth in nodes, timers, tweens or pictures' : JSON.stringify({ before, after }),
  good: growth.length === 0,
});

for (const { what, figure, good } of results) console.log(`${good ? 'ok  ' : 'MISS'} ${what}: ${figure}`);
// Sets the exit code without ending the process, so every result is printed even when one misses.
if (results.some(result => !result.good)) process.exitCode = 1;
