import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { expect, test } from 'vitest';
import type { ViewName } from '../../src/vocabulary/views';
import { enterHub, type Player, type RoleOptions } from './game';
import { isVisited, openingsOf } from './openings';
import { allFestivals, rich } from './rich';
import { tries } from './wanderer';

/** How often each view opens and closes; `npm run bench views` takes its time. */
const times = Number(process.env.OPENINGS ?? 5);
const home: readonly string[] = ['BmGameBack', 'LyMainPage'];
setFlagsFromString('--expose-gc');
const collectGarbage: () => void = runInNewContext('gc');

// Who opens them

const newcomer: RoleOptions = {};
const lonely: RoleOptions = {
  level: 100,
  allSystems: true,
  prepare({ info }) {
    info.petModuleInfo.pet = [];
  },
};

// How they open, and close again

/** The ways out of a view, in the order in which a player looks for them. */
const exits = ['btn_close', 'btn_back', 'btn_close1', 'btn_ok', 'btn_confirm', 'btn_skip', 'btn_get', 'btn_buy1', 'group_detail'];

/** Goes back to the hub by taps. Answers with the view that does not let one go. */
const goHome = async (player: Player): Promise<ViewName | undefined> => {
  const top = () => player.views().findLast(view => !home.includes(view));
  for (let attempt = 0; top() && attempt < 50; attempt++) {
    const view = top();
    // What was won wants to be laid into its case.
    if (view === 'LyGoldFingerSucc') await player.drag(`${view}.loader_spine_main`, 0, 900).catch(() => {});
    const isTapped = exits.some(exit => tries(player, `${view}.${exit}`));
    await player.run(isTapped && attempt < 10 ? 100 : 1000);
  }
  return top();
};

const shut = (player: Player): void => {
  for (const view of player.views()) if (!home.includes(view)) player.client.close(view);
};

/** What a view leaves behind each time that it was open. */
const growth = async (player: Player, open: () => void): Promise<string[]> => {
  const { scene, clock, GTween } = player.client;
  const count = (node: typeof scene): number => node.children.reduce((sum, child) => sum + count(child), 1);
  const standing = () => ({ nodes: count(scene), timers: clock.waiting, tweens: GTween.running });
  const before = standing();
  for (let time = 0; time < times; time++) {
    open();
    await player.run(34);
    shut(player);
    await player.run(17);
  }
  await player.run(500);
  const after = standing();
  return (['nodes', 'timers', 'tweens'] as const).filter(what => after[what] - before[what] >= times);
};

/** Names that look like markup are not read as such: who sees their end sees their beginning. */
const isMangled = (line: string): boolean => line.includes("click='x'") && !line.includes('[img]x[/img]');

type Meanwhile = (player: Player, name: ViewName) => Promise<void>;

/** Opens every view, lets something happen meanwhile, and leaves it again. Tells in words what was wrong with whom. */
const visitAll = async (player: Player, meanwhile: Meanwhile, isThorough = false) => {
  const { open, opened, views } = player.client;
  const openings = openingsOf(player);
  const names = (Object.keys(views) as ViewName[]).filter(isVisited);
  const faults = new Set<string>();
  const seen = new Map<ViewName, WeakRef<object>>();
  const see = (name: ViewName): void => {
    const view = opened(name);
    if (view) seen.set(name, new WeakRef(view));
  };
  for (const name of names) {
    const opening = Reflect.get(openings, name);
    const record = await opening?.();
    if (opening && record === undefined) continue;
    const openIt = () => open(name, record as never);
    openIt();
    await meanwhile(player, name);
    see(name);
    const mangled = player.lines().filter(isMangled);
    const closed = await goHome(player);
    shut(player);
    player.server.troubles.clear();
    const slips = player.slips().filter(line => !line.includes('[img]x'));
    const kept = isThorough ? await growth(player, openIt) : [];
    const errors = player.errors().map(error => error.split('\n', 2).join(''));
    const stuck = closed ? [`no way out of ${closed}`] : [];
    for (const fault of [...errors, ...stuck, ...slips, ...mangled, ...kept.map(what => `leaves ${what} behind`)])
      faults.add(`${name}: ${fault}`);
  }
  await player.run(2000);
  collectGarbage();
  for (const [name, view] of seen) if (view.deref()) faults.add(`${name}: somebody still holds it`);
  return { faults: [...faults], unseen: names.filter(name => !seen.has(name)) };
};

/** Long enough for a new day to begin meanwhile. */
const look: Meanwhile = async player => {
  await player.run(600);
  player.client.ViewDispatcher.doViewRedraw();
  await player.run(100);
};

test('who has everything can open every view, and nothing is left of it afterwards', async () => {
  expect(await visitAll(await enterHub({ ...rich, tables: allFestivals() }), look, true)).toEqual({ faults: [], unseen: [] });
});

test.each([
  ['a newcomer', newcomer],
  ['somebody without clan, pet or mount', lonely],
])('every view is safe for %s', async (_who, options) => {
  expect((await visitAll(await enterHub(options), look)).faults).toEqual([]);
});

const allRequests = ({ server }: Player): string[] => Object.keys(server.handlers);

test.each<[string, Meanwhile]>([
  [
    'refuses everything',
    async player => {
      for (const name of allRequests(player)) player.server.troubles.refuse(name);
      await player.run(600);
    },
  ],
  [
    'answers when the view has closed',
    async (player, name) => {
      for (const request of allRequests(player)) player.server.troubles.holdBack(request, 400);
      await player.run(100);
      player.client.close(name);
      await player.run(600);
    },
  ],
  [
    'cannot be reached for some seconds',
    async player => {
      for (const request of allRequests(player)) player.server.troubles.holdBack(request, 3000);
      await player.run(50);
      player.dropLine();
      await player.run(8000);
    },
  ],
])('every view is safe with a server that %s', async (_what, meanwhile) => {
  expect((await visitAll(await enterHub({ ...rich, tables: allFestivals() }), meanwhile)).faults).toEqual([]);
});
