/*
 * Plays whole gestures on a headless screen and checks who hears of them: rows and their list,
 * buttons, dragged objects, pop-ups and the root. Each test opens a fresh stage, packs the few
 * components it needs and compares a log, a count or a position with what is expected. Coordinates
 * matter, since a touch goes to what lies on top at that point, and objects added later lie above
 * earlier ones.
 */
import { expect, test } from 'vitest';
import { frame } from '../engine/frame';
import { Events } from './events';
import { GButton } from './GButton';
import { GList } from './GList';
import { at, pack, part, press, stage } from './testing';
import { UIPackage } from './UIPackage';

const listOf = (row: string) => ({
  kind: 'list' as const,
  row: `ui://Test/${row}`,
  arrangement: 'column' as const,
  scroll: { direction: 'vertical' as const },
});

test('a tap tells the object, its list and last the root; a drawn finger scrolls and clicks nothing', () => {
  const { screen, root } = stage();
  pack({ row: press({ height: 80 }), view: part([{ ...at('list', 0, 0, 200, 400), ...listOf('row') }], { height: 400 }) });
  const list = root.addChild(UIPackage.createObject('Test', 'view')).getChild('list');
  if (!(list instanceof GList)) throw new Error('no list');
  const log: string[] = [];
  list.numItems = 50;
  const row = list.getRow(1);
  // Registered in reverse, so that the order in the log comes from the click and not from the
  // registration.
  for (const type of [Events.CLICK_AFTER, Events.CLICK, Events.CLICK_BEFORE]) row?.on(type, () => log.push(type));
  list.onClickItem(index => log.push(`row ${index}`));
  root.on(Events.TOUCH_END_LATE, () => log.push('late'));
  screen.tap(100, 100);
  expect(log).toEqual(['fui_click_before', 'fui_click', 'fui_click_after', 'row 1', 'late']);

  log.length = 0;
  screen.touch('begin', 100, 300);
  screen.touch('move', 100, 250);
  screen.touch('move', 100, 120);
  screen.touch('end', 100, 120);
  expect(log).toEqual(['late']);
  // The first move of 50 loses the 10 of tremble, which leaves 40; the second adds 130.
  expect(list.scroll.y).toBe(170);

  // A finger that flies on lets the list run, and the one that stops it clicks nothing either.
  screen.touch('begin', 100, 300);
  // Frames pass between the moves, so that the drag has a speed with which the list can run on.
  for (const y of [270, 240, 210]) {
    frame.step();
    screen.touch('move', 100, y);
  }
  screen.touch('end', 100, 210);
  const left = list.scroll.y;
  frame.run(50);
  expect(list.scroll.y).toBeGreaterThan(left + 20);
  // The list still runs, so this finger is spent from its start; only the root's `late` is added,
  // the third after those of the two drags.
  screen.tap(100, 100);
  expect(log).toEqual(['late', 'late', 'late']);
});

test('two fingers neither disturb each other nor a list between them', () => {
  const { screen, root } = stage();
  pack({
    row: press({ height: 80 }),
    view: part([{ ...at('list', 0, 100, 200, 400), ...listOf('row') }], { height: 400 }),
    button: press(),
  });
  const list = root.addChild(UIPackage.createObject('Test', 'view')).getChild('list');
  const button = root.addChild(UIPackage.createObject('Test', 'button'));
  if (!(list instanceof GList)) throw new Error('no list');
  list.numItems = 50;
  let clicks = 0;
  button.onClick(() => clicks++);
  screen.touch('begin', 50, 300, 1);
  screen.touch('move', 50, 200, 1);
  screen.touch('begin', 50, 300, 2);
  // The first finger already holds the list, so this one moves 100 without scrolling it.
  screen.touch('move', 50, 400, 2);
  screen.touch('begin', 50, 50, 3);
  screen.touch('end', 50, 50, 3);
  screen.touch('end', 50, 400, 2);
  screen.touch('end', 50, 200, 1);
  // The finger was forgotten at its first end, so a second one finds nothing and is ignored.
  screen.touch('end', 50, 200, 1);
  expect(clicks).toBe(1);
  // The first finger's 100 less the tremble of 10.
  expect(list.scroll.y).toBe(90);
});

test('what lies on top decides: untouchable things and holes let touches through, disabled ones keep them', () => {
  const { screen, root } = stage();
  pack({ button: press(), veil: part([], { opaque: true }) });
  const below = root.addChild(UIPackage.createObject('Test', 'button'));
  const above = root.addChild(UIPackage.createObject('Test', 'button'));
  const log: string[] = [];
  below.onClick(() => log.push('below'));
  above.onClick(() => log.push('above'));
  const tap = (): string[] => {
    log.length = 0;
    screen.tap(50, 50);
    return [...log];
  };
  expect(tap()).toEqual(['above']);
  above.touchable = false;
  expect(tap()).toEqual(['below']);
  above.touchable = true;
  // A disabled object is still hit, so nothing below it gets the touch, but the click passes it
  // over. Graying alone leaves clicks as they are.
  above.enabled = false;
  expect(tap()).toEqual([]);
  above.enabled = true;
  above.grayed = true;
  expect(tap()).toEqual(['above']);
  above.setPivot(0.5, 0.5);
  // Shrunk about its centre it covers x 80 to 120 and y 40 to 60, so the tap at 50, 50 misses it.
  above.setScale(0.2);
  expect(tap()).toEqual(['below']);
  above.setScale(1);
  const veil = root.addChild(UIPackage.createObject('Test', 'veil'));
  expect(tap()).toEqual([]);
  veil.hole = { x: 40, y: 40, width: 20, height: 20 };
  expect(tap()).toEqual(['above']);
});

test('a click changes a tick before anybody hears of it; code changes it in silence', () => {
  const { screen, root } = stage();
  pack({ tick: press({ button: { mode: 'check' } }) });
  const tick = root.addChild(UIPackage.createObject('Test', 'tick'));
  if (!(tick instanceof GButton)) throw new Error('no button');
  const log: string[] = [];
  tick.on(Events.STATUS_CHANGED, () => log.push('changed'));
  tick.onClick(() => log.push(`click ${tick.selected}`));
  // Set in silence, so the tap turns it to false and `fireClick` back to true.
  tick.selected = true;
  expect(log).toEqual([]);
  screen.tap(10, 10);
  tick.fireClick();
  expect(log).toEqual(['changed', 'click false', 'changed', 'click true']);
});

test('a dragged object stays in its bounds and is not clicked', () => {
  const { screen, root } = stage();
  pack({ thing: part([], { width: 50, height: 50, opaque: true }) });
  const thing = root.addChild(UIPackage.createObject('Test', 'thing'));
  thing.draggable = true;
  thing.dragBounds = { x: 0, y: 0, width: 200, height: 500 };
  const log: string[] = [];
  for (const type of [Events.DRAG_START, Events.DRAG_END, Events.CLICK]) thing.on(type, () => log.push(type));
  screen.touch('begin', 10, 10);
  // One move starts the drag and carries the object the whole 100 and 300: unlike a scroll, a drag
  // makes up for the tremble.
  screen.touch('move', 110, 310);
  expect([thing.x, thing.y]).toEqual([100, 300]);
  // Another 290 would lead to x 390, but the right edge stops at 200, which leaves 200 - 50 = 150.
  screen.touch('move', 400, 310);
  screen.touch('end', 400, 310);
  expect([thing.x, thing.y]).toEqual([150, 300]);
  expect(log).toEqual([Events.DRAG_START, Events.DRAG_END]);
});

test('a handler that fails is reported, and the others still hear', () => {
  const { screen, root, errors } = stage();
  pack({ button: press() });
  const button = root.addChild(UIPackage.createObject('Test', 'button'));
  let heard = 0;
  // The failing handler comes first, so a count of 1 shows that its error does not keep the next
  // one from running.
  button.onClick(() => {
    throw new Error('broken screen');
  });
  button.onClick(() => heard++);
  screen.tap(10, 10);
  expect([heard, ...errors]).toEqual([1, 'broken screen']);
});

test('a pop-up stands beside its target, and a touch elsewhere closes it', () => {
  const { screen, root } = stage();
  pack({ button: press(), popup: part([], { height: 300, opaque: true }) });
  const button = root.addChild(UIPackage.createObject('Test', 'button'));
  const popup = UIPackage.createObject('Test', 'popup');
  button.setPosition(600, 1200);
  button.onClick(() => root.showPopup(popup, button));
  screen.tap(650, 1250);
  // The pop-up is 200 by 300: it stands above the button at 1200 - 300 = 900, and moves left from
  // 600 to 550 so that its right edge is at 750.
  expect([popup.x, popup.y]).toEqual([550, 900]);
  screen.tap(600, 1000);
  expect(popup.parent).toBe(root);
  // The button that opened it closes it.
  screen.tap(650, 1250);
  // The button's handler only asks to show the pop-up, so that request must not bring it back in
  // the tap that closes it.
  expect(popup.parent).toBeNull();
  screen.tap(650, 1250);
  // Another button that opens the same one moves it there.
  const other = root.addChild(UIPackage.createObject('Test', 'button'));
  other.onClick(() => root.showPopup(popup, other));
  screen.tap(50, 50);
  expect([popup.parent, popup.x, popup.y]).toEqual([root, 0, 100]);
  screen.tap(400, 1300);
  expect(popup.parent).toBeNull();
  // Closing takes it off the root without disposing it, so the same object can be shown again.
  expect(popup.isDisposed).toBe(false);
});

test('a touch that turns a choice down does nothing else', () => {
  const { screen, root } = stage();
  pack({ button: press(), choice: part([], { height: 300, opaque: true }) });
  const button = root.addChild(UIPackage.createObject('Test', 'button'));
  const choice = UIPackage.createObject('Test', 'choice');
  let clicks = 0;
  button.onClick(() => clicks++);
  // The last argument makes the touch that closes the pop-up go no further, so the button at 10,
  // 10 is clicked only by the next tap.
  root.showPopup(choice, button, undefined, true);
  screen.tap(10, 10);
  expect([choice.parent, clicks]).toEqual([null, 0]);
  screen.tap(10, 10);
  expect(clicks).toBe(1);
});

test('the second half of a double tap stays with the first, whatever came to light below it', () => {
  const { screen, root } = stage();
  pack({ button: press() });
  const [below, above] = [0, 1].map(() => root.addChild(UIPackage.createObject('Test', 'button')));
  const log: string[] = [];
  below?.onClick(() => log.push('below'));
  above?.onClick(() => {
    log.push('above');
    if (log.length === 2) above.visible = false;
  });
  const tap = (again: boolean): void => {
    // `again` is read when a touch begins, so only this half is sent by hand.
    screen.onTouch({ id: 0, phase: 'begin', x: 50, y: 50, again });
    screen.touch('end', 50, 50);
  };
  // The second tap clicks `above` again, which then hides. The third would reach `below` but is
  // dropped, since `above`, the last one clicked, is not in its chain. The fourth counts as a new
  // tap and clicks `below`.
  for (const again of [false, true, true, false]) tap(again);
  expect(log).toEqual(['above', 'above', 'below']);
});
