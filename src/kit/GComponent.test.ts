/*
 * Tries out components as a whole: layouts are written as data, packed under the name `Test`,
 * built by `UIPackage.createObject`, and then resized, touched or given time. Each case calls
 * `stage()` first and packs its layouts before it creates anything from them. `frame.run` moves
 * time on in milliseconds, while transition steps and tweens count in seconds. The expected
 * numbers follow from the layouts, where a plain `part` measures 200 by 100.
 */
import { expect, test } from 'vitest';
import { clock } from '../engine/clock';
import { frame } from '../engine/frame';
import { GTween } from '../engine/tween';
import type { ChildData, TransitionStep } from './data';
import { Events } from './events';
import { GButton } from './GButton';
import { GComboBox } from './GComboBox';
import type { GObject } from './GObject';
import { GProgressBar } from './GProgressBar';
import { GSlider } from './GSlider';
import { at, pack, part, press, stage, words } from './testing';
import { UIPackage } from './UIPackage';

/**
 * The return type is narrowed to a shape, so that callers can spread it, add `keep`, `gears` or
 * `group`, and still have a valid child.
 */
const shape = (name: string, x: number, y: number, width = 20, height = 20): ChildData & { kind: 'shape' } => ({
  ...at(name, x, y, width, height),
  kind: 'shape',
  color: 0,
});
/**
 * An absent object gives an empty list, so the comparison fails instead of the test throwing here.
 */
const placeOf = (object: GObject | undefined): number[] => (object ? [object.x, object.y, object.width, object.height] : []);

test('children follow their parent to any size and back', () => {
  stage();
  const keeps = [
    ['start', 'start'],
    ['center', 'end'],
    ['both', 'both'],
    ['scale', 'center'],
  ] as const;
  pack({ view: part(keeps.map((keep, index) => ({ ...shape(`c${index}`, 50, 10, 100, 80), keep }))) });
  const view = UIPackage.createObject('Test', 'view');
  const before = view.children.map(placeOf);
  // The parent grows by 200 and shrinks by 90. `center` takes half of that (50 + 100 = 150, 10 -
  // 45 = -35), `end` all of it (10 - 90 = -80), `both` puts it into the size (100 + 200 = 300),
  // and `scale` doubles both place and width.
  view.setSize(400, 10);
  expect(view.children.map(placeOf)).toEqual([
    [50, 10, 100, 80],
    [150, -80, 100, 80],
    [50, 10, 300, 0],
    [100, -35, 200, 80],
  ]);
  // The third child would be 80 - 90 = -10 high and is held at 0. Growing by 90 from that 0 would
  // end at 90, so the way back to 80 needs more than the size last shown.
  view.setSize(200, 100);
  expect(view.children.map(placeOf)).toEqual(before);
});

test('a page changes what it says, and what code sets belongs to the page that is shown', () => {
  const { screen, root } = stage();
  const tab = (index: number) => press({ width: 50, button: { mode: 'radio', page: { controller: 'c1', index } } });
  pack({
    tab0: tab(0),
    tab1: tab(1),
    view: part(
      [
        { ...at('tab0', 0, 0, 50, 20), kind: 'component', url: 'ui://Test/tab0' },
        { ...at('tab1', 50, 0, 50, 20), kind: 'component', url: 'ui://Test/tab1' },
        { ...shape('lamp', 0, 50), gears: [{ controller: 'c1', property: 'place', pages: { 1: [80, 50] } }] },
        {
          ...at('word', 0, 50, 50, 20),
          ...words('own'),
          gears: [
            { controller: 'c1', property: 'visible', pages: { 0: false } },
            { controller: 'c1', property: 'color', pages: { 1: 0xff0000 } },
          ],
        },
      ],
      { controllers: [{ name: 'c1', pages: ['a', 'b'], selected: 0 }] },
    ),
  });
  const view = root.addChild(UIPackage.createObject('Test', 'view'));
  const pages = view.getController('c1');
  const [tab0, tab1, lamp, word] = view.children;
  if (!pages || !(tab0 instanceof GButton && tab1 instanceof GButton) || !lamp || !word) throw new Error('parts are missing');
  const log: number[] = [];
  pages.on(Events.STATUS_CHANGED, () => log.push(pages.selectedIndex));
  expect([tab0.selected, word.shown, lamp.x]).toEqual([true, false, 0]);
  // The tap lies in the second tab, which spans 50 to 100. Being selected, that tab sets the
  // controller to page 1, and the turned page then deselects the first tab and moves the gears.
  screen.tap(60, 10);
  expect([tab0.selected, tab1.selected, word.shown, lamp.x, word.readGear('color')]).toEqual([false, true, true, 80, 0xff0000]);
  // Set while page 1 is shown, so 90 takes the place of the layout's 80 there; page 0 keeps the
  // designed 0.
  lamp.x = 90;
  pages.selectedIndex = 0;
  expect([tab0.selected, lamp.x]).toEqual([true, 0]);
  pages.selectedIndex = 1;
  expect(lamp.x).toBe(90);
  // No tab stands for -1, so both are let go. The log gets one entry for each change, by touch or
  // by code.
  pages.selectedIndex = -1;
  expect([lamp.x, tab0.selected, tab1.selected, log.join()]).toEqual([0, false, false, '1,0,1,-1']);
});

test('a group moves, hides and measures its members, which stay children of the component', () => {
  stage();
  pack({
    view: part([
      { ...at('group', 10, 10, 60, 20), kind: 'group', arrange: { direction: 'row', gap: 5, skipHidden: true } },
      ...[10, 35, 60].map((x, index) => ({ ...shape(`m${index}`, x, 10), group: 'group' })),
    ]),
  });
  const view = UIPackage.createObject('Test', 'view');
  const [group, first, second, third] = view.children;
  if (!group || !first || !second || !third) throw new Error('parts are missing');
  // The group moves by 90 and takes its members along: 10, 35 and 60 become 100, 125 and 150.
  group.x = 100;
  expect([first.x, second.x, third.x]).toEqual([100, 125, 150]);
  // With `skipHidden` the second leaves neither width nor gap: the third stands at 100 + 20 + 5 =
  // 125, and the group measures 20 + 5 + 20 = 45.
  second.visible = false;
  expect([third.x, group.width]).toEqual([125, 45]);
  first.width = 50;
  expect(third.x).toBe(155);
  group.visible = false;
  // Only the node is hidden. The member's own `visible` stays true, which tells it from one that
  // was hidden by itself.
  expect([first.node.visible, first.visible]).toEqual([false, true]);
});

/**
 * The step is spread last, so whatever it names wins over the defaults.
 */
const moves = (...steps: (Partial<TransitionStep> & Pick<TransitionStep, 'property'>)[]) => ({
  name: 't0',
  steps: steps.map(step => ({ target: 'a', time: 0, duration: 1, ...step })),
});

test('a transition ends while its component is hidden, plays backwards and in stretches', () => {
  stage();
  const line = moves(
    { property: 'x', to: [100] },
    { property: 'y', time: 0.5, from: [0], to: [40] },
    { property: 'alpha', time: 1, from: [0], to: [1] },
  );
  pack({ view: part([shape('a', 10, 0)], { transitions: [line] }) });
  const view = UIPackage.createObject('Test', 'view');
  const [a] = view.children;
  const play = view.getTransition('t0');
  if (!a || !play) throw new Error('parts are missing');
  view.visible = false;
  const log: string[] = [];
  play.play(() => log.push('done'));
  frame.run(500);
  // `to` of x counts from where the object stands: 10 + 100 = 110 at the end, 60 half way. Alpha
  // is 0 already, although its step starts only at 1 s.
  expect([Math.round(a.x), a.alpha]).toEqual([60, 0]);
  // Two moves that overlap in time, one on each axis.
  frame.run(500);
  expect([Math.round(a.x), Math.round(a.y)]).toEqual([110, 20]);
  frame.run(1100);
  expect([a.x, a.y, a.alpha, log.length]).toEqual([110, 40, 1, 1]);
  play.playReverse(() => log.push('back'));
  frame.run(2100);
  expect([a.x, a.alpha, log.length]).toEqual([10, 0, 2]);
  // The stretch covers the first half of the alpha step, so alpha runs from 0 to 0.5 in each
  // round, and endless rounds never reach the callback.
  play.play(() => log.push('never'), { times: -1, from: 1, to: 1.5 });
  frame.run(10_250);
  expect(a.alpha).toBeGreaterThan(0);
  expect(a.alpha).toBeLessThanOrEqual(0.5);
  // Stopping this way leaves the end of the whole transition, alpha 1, not the 0.5 where the
  // stretch ends, and calls no callback.
  play.stop(true);
  frame.run(5000);
  expect([a.alpha, log.length]).toEqual([1, 2]);
});

test('disposing gives everything back, and what comes later does nothing', () => {
  const { root } = stage();
  const rows = { ...at('list', 0, 0, 200, 100), kind: 'list', row: 'ui://Test/row', arrangement: 'column' } as const;
  pack({ row: press(), view: part([shape('a', 0, 0), rows], { transitions: [moves({ property: 'rotation', to: [360], repeat: -1 })] }) });
  // Counted before the view exists, so the comparison after disposal shows what the view itself
  // left behind.
  const before = [clock.waiting, GTween.running, root.node.children.length];
  const view = root.addChild(UIPackage.createObject('Test', 'view'));
  const [a] = view.children;
  if (!a) throw new Error('parts are missing');
  const log: string[] = [];
  // The listener must still find the object under its parent, so the event has to come before the
  // removal.
  a.on(Events.DISPOSE_BEFORE, () => log.push(`dispose ${a.parent === view}`));
  a.setInterval(() => log.push('tick'), 10);
  a._partner.callLater(() => log.push('later'));
  GTween.to(0, 1, 5).setTarget(a, 'alpha');
  view.getTransition('t0')?.play();
  view.dispose();
  view.dispose();
  frame.run(100);
  expect(log).toEqual(['dispose true']);
  expect([clock.waiting, GTween.running, root.node.children.length]).toEqual(before);
  // Late use must neither throw nor take effect: the timer never runs, and `addChild` returns
  // without hanging the child in.
  a.x = 5;
  a.setTimeout(() => log.push('late'), 1);
  view.addChild(a);
  frame.run(100);
  expect([log.length, a.isDisposed, view.children.length]).toEqual([1, true, 0]);
});

test('a point finds its way through scaling, turning, pivots and scrolling', () => {
  const { root } = stage();
  pack({ view: part([shape('a', 50, 300)], { scroll: { direction: 'vertical' } }) });
  const view = root.addChild(UIPackage.createObject('Test', 'view'));
  const [a] = view.children;
  view.setPosition(100, 100);
  view.setPivot(0.5, 0.5);
  view.setScale(2);
  view.rotation = 90;
  // The child ends at 300 + 20 = 320 in a window 100 high, so 220 is as far as it scrolls.
  view.scroll.y = 220;
  expect(view.scroll.y).toBe(220);
  const point = a?.localToGlobal(3, 4) ?? { x: 0, y: 0 };
  // The point is (53, 304) in the content and (53, 84) after scrolling. From the pivot (100, 50)
  // that is (-47, 34); turned by 90 degrees it is (-34, -47), doubled (-68, -94). Added to the
  // pivot's place on the stage, (200, 150), it gives (132, 56).
  expect([Math.round(point.x), Math.round(point.y)]).toEqual([200 - 2 * (84 - 50), 150 + 2 * (53 - 100)]);
  const back = a?.globalToLocal(point.x, point.y) ?? { x: 0, y: 0 };
  expect([back.x, back.y]).toEqual([expect.closeTo(3), expect.closeTo(4)]);
});

test('bars, sliders and combo boxes hold a value, and tell when the player changes it', () => {
  const { screen, root } = stage();
  const bar = { ...shape('bar', 10, 0, 100, 10), keep: ['both', 'start'] } as const;
  const dropdown = { ...at('list', 0, 0, 200, 100), kind: 'list', row: 'ui://Test/row', arrangement: 'column' } as const;
  pack({
    row: press({ height: 50, button: { mode: 'radio' } }),
    progress: part([bar, { ...at('title', 0, 0, 100, 20), ...words() }], {
      kind: 'progress',
      progress: { min: 0, max: 200, value: 100, title: 'both' },
    }),
    slider: part([bar, shape('grip', 0, 0, 20, 20)], { kind: 'slider', slider: { min: 0, max: 10, value: 5, whole: true } }),
    dropdown: part([{ ...dropdown, keep: ['both', 'both'] }]),
    combo: press({ kind: 'combo', combo: { dropdown: 'ui://Test/dropdown', rows: 3 } }),
  });
  const progress = root.addChild(UIPackage.createObject('Test', 'progress'));
  const slider = root.addChild(UIPackage.createObject('Test', 'slider'));
  const combo = root.addChild(UIPackage.createObject('Test', 'combo'));
  if (!(progress instanceof GProgressBar && slider instanceof GSlider && combo instanceof GComboBox)) throw new Error('wrong kinds');
  const log: unknown[] = [];

  expect([progress.getChild('bar')?.width, progress.text]).toEqual([50, '100/200']);
  progress.width = 300;
  // The wider component stretches the full bar from 100 to 200, and 150 of 200 fills 150 of it.
  // The run outlasts the tween by 0.1 s.
  progress.tweenValue(150, 0.5);
  frame.run(600);
  expect(progress.getChild('bar')?.width).toBe(150);

  slider.y = 200;
  slider.on(Events.STATUS_CHANGED, () => log.push(slider.value));
  slider.value = 2;
  // The bar starts at 10, so 82 is 72 of its 100 units, or 7.2, which `whole` makes 7. The move
  // far outside still counts and is held at 10. Setting 2 by code left no entry.
  screen.touch('begin', 82, 210);
  screen.touch('move', 500, 400);
  screen.touch('end', 500, 400);
  expect([...log, slider.getChild('grip')?.x]).toEqual([7, 10, 100]);

  log.length = 0;
  combo.y = 400;
  combo.items = ['甲', '乙', '丙', '丁'];
  combo.values = ['1', '2', '3', '4'];
  combo.selectedIndex = 0;
  combo.on(Events.OPEN, () => log.push(combo.list?.numItems));
  combo.on(Events.STATUS_CHANGED, () => log.push(combo.value));
  screen.tap(20, 420);
  // Four rows of 50 are cut to the three that `rows` allows.
  expect(combo.list?.height).toBe(150);
  // The dropdown opens at 500, so 60 further down is its second row.
  screen.tap(20, 500 + 60);
  expect([...log, combo.title, combo.list?.onStage]).toEqual([4, '2', '乙', false]);
});
