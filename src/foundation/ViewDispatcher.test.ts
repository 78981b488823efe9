/*
 * Opens, updates and closes views through the public functions and compares what they log with the
 * order expected. `loggingViews` registers views under real names that write their life cycle into
 * `log`; hooks given as overrides take the place of the logging ones. `said` reads and empties
 * that log, while `shown` lists the open views from bottom to top. The stage and the log are fresh
 * for each test.
 */
import { beforeEach, expect, test } from 'vitest';
import { clock } from '../engine/clock';
import { frame } from '../engine/frame';
import { GTween } from '../engine/tween';
import { loggingViews } from '../shared/testing';
import type { ViewName } from '../vocabulary/views';
import { fitToSafeArea } from './safeArea';
import { startStage } from './testing';
import { ViewDispatcher } from './ViewDispatcher';
import * as views from './views';
import { atOnce, close, isOnTop, opened, returnTo } from './views';

/** The views here are opened with nothing and told anything, whatever the real ones of their names want. */
const open: (name: ViewName) => void = views.open;
const openAnother: (name: ViewName) => void = views.openAnother;
const update: (view: ViewName | number, news?: unknown) => void = views.update;

const log: string[] = [];
/**
 * Emptying while reading means that an expectation sees just what happened since the last call; a
 * bare `said()` discards the set-up.
 */
const said = () => log.splice(0);
const shown = () => ViewDispatcher.getViews().map(view => view.getViewCtor());

beforeEach(() => {
  startStage();
  log.length = 0;
});

// In the second row the layer keeps 750 by 1333 and is scaled by 0.75 to fit 1000 in height. It is
// then 562.5 wide, which leaves 93.75 on either side, given as 93.
test.each([
  [1624, { x: 0, y: 68, width: 750, height: 1468 }, { x: 0, y: 62, width: 750, height: 1538, scale: 1 }],
  [1000, { x: 0, y: 0, width: 750, height: 1000 }, { x: 93, y: 0, width: 750, height: 1333, scale: 0.75 }],
])('a layer fits a screen of height %i', (height, safe, place) => {
  expect(fitToSafeArea(750, height, safe)).toEqual(place);
});

test('views stack by rank, and each hears when it comes to the front', () => {
  loggingViews(log, ['LyMainPage', 'LyMail', 'LyGuideStart', 'LySetting']);
  open('LyMainPage');
  openAnother('LyGuideStart');
  said();
  // Opened later but ranked lower, it lands beneath LyGuideStart and so hears no `front` until
  // that one closes.
  open('LyMail');
  expect(shown()).toEqual(['LyMainPage', 'LyMail', 'LyGuideStart']);
  expect(said()).toEqual(['LyMail create', 'LyMail show']);
  close('LyGuideStart');
  expect(said()).toEqual(['LyGuideStart destroy', 'LyMail front']);
  open('LySetting');
  expect(said()).toEqual(['LySetting create', 'LySetting show', 'LySetting front', 'LyMail back']);
  const mail = opened('LyMail');
  // Opening an open view again raises the same instance: it hears `show` and `front`, but no
  // second `create`.
  open('LyMail');
  expect(opened('LyMail')).toBe(mail);
  expect(said()).toEqual(['LyMail show', 'LyMail front', 'LySetting back']);
  returnTo('LyMainPage');
  expect(isOnTop('LyMainPage')).toBe(true);
});

test('a view that covers everything hides those below it', () => {
  loggingViews(log, ['LyMainPage', 'LyThunder', 'LyGuideStart'], { LyThunder: { getIsViewMask: () => true } });
  open('LyMainPage');
  open('LyThunder');
  openAnother('LyGuideStart');
  // Only what lies below the covering view is hidden; LyGuideStart above it stays visible.
  expect(ViewDispatcher.getViews().map(view => view.visible)).toEqual([false, true, true]);
  close('LyThunder');
  expect(ViewDispatcher.getViews().map(view => view.visible)).toEqual([true, true]);
});

test('what a view asks for while it is built waits, except what must appear at once', () => {
  loggingViews(log, ['LyMail', 'LySetting', 'LyBackPack', 'FmWait'], {
    LyMail: {
      onViewCreate() {
        open('LySetting');
        atOnce.openAbove('FmWait');
        open('LyBackPack');
        log.push('LyMail create');
      },
    },
  });
  open('LyMail');
  // FmWait is created before LyMail has finished its own creation, while LySetting and LyBackPack
  // follow in the order asked, after LyMail has come to the front. The filter drops the other
  // lines of those three.
  expect(said().filter(line => /create|LyMail/.test(line))).toEqual([
    'FmWait create',
    'LyMail create',
    'LyMail show',
    'LyMail front',
    'LySetting create',
    'LyMail back',
    'LyBackPack create',
  ]);
});

test('what one view throws costs only that view', () => {
  const errors: unknown[] = [];
  startStage({ onError: error => errors.push(error) });
  const fail = () => {
    throw new Error('broken');
  };
  loggingViews(log, ['LyMail', 'LyChatRoom', 'LySetting', 'LyBackPack'], {
    LyMail: { onViewCreate: fail },
    LyChatRoom: { onConstructor: fail },
    LySetting: { onViewShow: fail, onConstructor: () => open('LyBackPack') },
  });
  // Failing in the constructor or in `onViewCreate` leaves no view behind, and no `destroy` is
  // logged. Failing in `onViewShow` leaves LySetting open, and LyBackPack, which it asked for
  // while being built, still opens. That makes three errors.
  open('LyMail');
  open('LyChatRoom');
  expect(shown()).toEqual([]);
  expect(said()).toEqual([]);
  open('LySetting');
  expect(shown()).toEqual(['LySetting', 'LyBackPack']);
  expect(errors).toHaveLength(3);
});

test('one view is told or closed by its id, all of a name by the name', () => {
  loggingViews(log, ['LyGuideStart']);
  openAnother('LyGuideStart');
  openAnother('LyGuideStart');
  const id = ViewDispatcher.getViewTop()?.getViewUuid() ?? 0;
  said();
  // The id belongs to the upper of the two, so 1 is heard once and 2 twice. LyMail is not open,
  // and its news goes nowhere.
  update(id, 1);
  update('LyGuideStart', 2);
  update('LyMail', 3);
  expect(said()).toEqual(['LyGuideStart update 1', 'LyGuideStart update 2', 'LyGuideStart update 2']);
  close(id);
  expect(ViewDispatcher.getViews()).toHaveLength(1);
});

test('a restart wakes nobody, even when a view asks for it while it opens', () => {
  loggingViews(log, ['LyMainPage', 'LyMail', 'LySetting', 'LyBackPack'], {
    LyMainPage: { onViewDestroy: () => open('LyBackPack') },
    LySetting: { onViewCreate: () => ViewDispatcher.clear() },
  });
  open('LyMainPage');
  open('LyMail');
  said();
  open('LySetting');
  // LySetting clears everything during its own creation, so it is never shown, and LyMail gets no
  // `front` on the way down. LyMainPage logs nothing because its hook opens LyBackPack instead,
  // which must not appear.
  expect(said()).toEqual(['LySetting destroy', 'LyMail destroy']);
  expect(shown()).toEqual([]);
});

test('a view gives back its timers, tweens and frames', () => {
  const ticks: string[] = [];
  loggingViews(log, ['LyMail'], {
    LyMail: {
      onViewCreate() {
        // The view can already be found by name during its own creation; otherwise no tick would
        // be counted below.
        const view = opened('LyMail');
        if (!view) return;
        view.setInterval(() => ticks.push('timer'), 100);
        GTween.to(0, 100, 10).setTarget(view, 'x');
      },
    },
  });
  const before = clock.waiting;
  open('LyMail');
  frame.run(250);
  // In 250 ms the timer fires at 100 and 200. The next tick, due at 300, would fall into the
  // second run if closing left the timer alive.
  expect(ticks).toHaveLength(2);
  close('LyMail');
  frame.run(250);
  expect(ticks).toHaveLength(2);
  expect(clock.waiting).toBe(before);
  expect(GTween.running).toBe(0);
});
