/*
 * Tests how the dots on buttons follow a tree whose leaves ask the screens. The screens are fakes:
 * a question is answered with yes when its exact text is in `red`, and the methods made by
 * `screen` also note it in `asked`. Changing `red` moves no dot by itself; the tree keeps its last
 * answers until an update asks again. Tree and answers are thrown away after each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setReporter } from '../engine/report';
import { Events, GEvent } from '../kit/events';
import { GComponent } from '../kit/GComponent';
import { PointRedType } from '../vocabulary/PointRedType';
import { PointRedData } from './PointRedData';

const { LyTree, LyPet, LyPetLevel, LyPetAD, LyHomeList, LyHaven, LyPayFunds, LyPayExquisite, LyActivityFortune, LyActivityFortuneDraw10 } =
  PointRedType;

/** What the screens of this test answer, and what they were asked. */
const { red, asked } = vi.hoisted(() => ({ red: new Set<string>(), asked: [] as string[] }));
vi.mock('../foundation/views', () => {
  const screen = (name: string, ...members: string[]) =>
    Object.fromEntries(
      members.map(member => [
        member,
        (...args: unknown[]) => {
          // Arguments are part of the question, as in "LyActivityFortune isViewRedPointDraw 501
          // 10", so two activities can answer differently.
          const question = [name, member, ...args].join(' ');
          asked.push(question);
          // The same text with "!" at its end makes the question fail, after it has been noted.
          if (red.has(`${question}!`)) throw new Error(question);
          return red.has(question);
        },
      ]),
    );
  const screens: Record<string, unknown> = {
    LyPet: screen('LyPet', 'isViewRedPointLevel', 'isViewRedPointAd'),
    LyHaven: screen('LyHaven', 'isViewRedPoint'),
    LyPayFunds: { getFundState: (code: string) => (red.has(`fund ${code}`) ? 1 : 2) },
    LyActivityFortune: screen(
      'LyActivityFortune',
      ...['isViewRedPointDraw', 'isViewRedPointScore', 'isViewRedPointTask', 'isViewRedPointGifts'],
    ),
  };
  return { statics: (name: string) => screens[name] };
});

let reported: string[];
beforeEach(() => {
  reported = [];
  setReporter(error => reported.push(String(error)));
});
// `asked` is not emptied here; a test that compares it has to do so itself.
afterEach(() => {
  PointRedData.destroyInstance();
  red.clear();
});

const button = () => {
  const object = new GComponent();
  const shows = () => object.getChild('img_red_point')?.visible ?? false;
  return { object, shows };
};

test('a button shows what waits behind it, and only what may have changed is asked', () => {
  const tree = PointRedData.getInstance();
  const [hub, pet, haven] = [button(), button(), button()];
  red.add('LyPet isViewRedPointLevel');
  // The leaves are asked before any button is there, so each button must take its node's present
  // state when it registers.
  tree.updatePointChild();
  tree.registerPoint(pet.object, LyPet);
  tree.registerPoint(hub.object, LyTree);
  tree.registerPoint(haven.object, LyHaven);
  expect([hub.shows(), pet.shows(), haven.shows()]).toEqual([true, true, false]);

  red.clear();
  red.add('LyHaven isViewRedPoint');
  asked.length = 0;
  // Only the ad leaf is asked. The pet's dot stays, because the level leaf still holds its earlier
  // yes although `red` no longer has it.
  tree.updatePointChild(LyPetAD);
  expect(asked).toEqual(['LyPet isViewRedPointAd']);
  expect(pet.shows()).toBe(true);
  // Now both pet leaves say no. The haven's yes is waiting in `red`, but shows only once a branch
  // that holds it is asked.
  tree.updatePointChild(LyPet);
  expect([hub.shows(), pet.shows(), haven.shows()]).toEqual([false, false, false]);
  tree.updatePointChild(LyHomeList);
  expect([hub.shows(), haven.shows()]).toEqual([true, true]);
});

test.each([
  ['another button takes its node', (tree: PointRedData) => tree.registerPoint(button().object, LyHaven)],
  [
    'its list takes it back',
    (_: PointRedData, row: GComponent) => row.emit(Events.RETURNPOOL_BEFORE, new GEvent(Events.RETURNPOOL_BEFORE, row)),
  ],
  ['the game restarts', () => PointRedData.destroyInstance()],
])('a button loses its dot when %s', (_, happen) => {
  const tree = PointRedData.getInstance();
  const row = button();
  red.add('LyHaven isViewRedPoint');
  tree.updatePointChild(LyHaven);
  tree.registerPoint(row.object, LyHaven);
  expect(row.shows()).toBe(true);
  happen(tree, row.object);
  expect(row.shows()).toBe(false);
  // Lit by hand, the dot must outlast an update in which all leaves say no; a button that still
  // followed the node would go dark.
  tree.updateManualPoint(row.object, true);
  red.clear();
  tree.updatePointChild();
  expect(row.shows()).toBe(true);
});

test('a button of the hub has its dot again when the screen that took it has closed, and the hub comes forward', () => {
  const tree = PointRedData.getInstance();
  const [hub, screen, popup] = [button(), button(), button()];
  const lake = new GComponent();
  lake.addChild(hub.object);
  const shown = () => [hub.shows(), screen.shows(), popup.shows()];
  red.add('LyHaven isViewRedPoint');
  tree.updatePointChild(LyHaven);
  // One node lights one button, the last that registered. The popup registers twice, which must
  // not cost it the dot.
  for (const { object } of [hub, screen, popup, popup]) tree.registerPoint(object, LyHaven);
  expect(shown()).toEqual([false, false, true]);
  screen.object.dispose();
  popup.object.dispose();
  // Closing the other two and asking anew is not enough; the hub's button gets the node back only
  // when the screen around it comes forward.
  tree.updatePointChild();
  expect(hub.shows()).toBe(false);
  tree.comeForward(lake);
  expect(hub.shows()).toBe(true);
  // Going dark again proves that the button follows the node, and was not merely lit once.
  red.clear();
  tree.updatePointChild();
  expect(hub.shows()).toBe(false);
});

test('a screen that fails costs its own dot, and is reported once', () => {
  const tree = PointRedData.getInstance();
  red.add('LyPet isViewRedPointAd!').add('LyPet isViewRedPointLevel');
  tree.updatePointChild();
  tree.updatePointChild(LyPetLevel);
  // The ad leaf fails here for the second time, after the first full update, yet only one report
  // is expected. The level's yes still lights the pet.
  tree.updatePointChild(LyPet);
  const pet = button();
  tree.registerPoint(pet.object, LyPet);
  expect(pet.shows()).toBe(true);
  expect(reported).toEqual(['Error: LyPet isViewRedPointAd']);
});

test('funds and activities have dots of their own, also after a reconnect', () => {
  const tree = PointRedData.getInstance();
  const [fund, shop, first, second] = [button(), button(), button(), button()];
  const [one, two] = [
    { id: 501, clasz: 1000002 },
    { id: 502, clasz: 1000002 },
  ];
  // Only 501 is running at first. Activity 502 has no node yet, so registering `second` does
  // nothing, although its question is in `red`.
  const activities = new Map([['501', one]]);
  red.add('fund 8').add('LyActivityFortune isViewRedPointDraw 501 10').add('LyActivityFortune isViewRedPointTask 502');
  tree.initPointTree(activities);
  tree.registerPoint(fund.object, LyPayFunds, '8');
  tree.registerPoint(shop.object, LyPayExquisite);
  tree.registerPoint(first.object, LyActivityFortuneDraw10, 501);
  tree.registerPoint(second.object, LyActivityFortune, 502);
  expect([fund, shop, first, second].map(({ shows }) => shows())).toEqual([true, true, true, false]);

  // Creating a branch that exists keeps its node, so the button goes on following it.
  tree.createDynaActivityBranch(one);
  expect(first.shows()).toBe(true);
  tree.removeDynaActivityBranch(one);
  expect(first.shows()).toBe(false);
  // There is no node for 501 at this moment, so this registration is lost and must be repeated
  // once the branch is back.
  tree.registerPoint(first.object, LyActivityFortune, 501);
  tree.createDynaActivityBranch(one);
  tree.registerPoint(first.object, LyActivityFortune, 501);
  expect(first.shows()).toBe(true);

  // As after a reconnect, 501 has gone and 502 has come. The second call removes and adds activity
  // branches but leaves the fund nodes alone, so the fund's button needs no new registration.
  activities.clear();
  activities.set('502', two);
  tree.initPointTree(activities);
  tree.registerPoint(second.object, LyActivityFortune, 502);
  expect([fund, first, second].map(({ shows }) => shows())).toEqual([true, false, true]);
});
