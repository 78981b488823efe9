import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { expect, test } from 'vitest';
import { clans, join } from '../../server/player/clans/clans';
import { isleOf } from '../../server/player/isle/isle';
import { offerStrength } from '../../server/player/limitedGifts';
import { sendLetter } from '../../server/player/mails';
import { neighbours } from '../../server/player/neighbours';
import { towerOf } from '../../server/player/rapids';
import { tablesWith } from '../../server/testing';
import { parseAddress, rowsAt, type TableDocument } from '../../src/tables/document';
import type { ViewName } from '../../src/vocabulary/views';
import { enterHub, type Player, piece, type RoleOptions } from './game';
import { isVisited, openingsOf, wild } from './openings';

/** How often each view opens and closes; `npm run bench views` takes its time. */
const times = Number(process.env.OPENINGS ?? 5);
const home: readonly string[] = ['BmGameBack', 'LyMainPage'];
setFlagsFromString('--expose-gc');
const collectGarbage: () => void = runInNewContext('gc');

// Who opens them

/** Every festival at once, from the first day on. */
const allFestivals = (): TableDocument => {
  const document = tablesWith({})('Server');
  const rows = rowsAt(document, parseAddress('Server.calendar')).map(row => ({ ...row, day: '1', days: '99' }));
  return { _root: [{ ...document._root[0], _calendar: [{ _item: rows }] }] };
};

const newcomer: RoleOptions = {};
const lonely: RoleOptions = {
  ...{ level: 100, allSystems: true },
  prepare({ info }) {
    info.petModuleInfo.pet = [];
  },
};
/** Has everything that a view can show, and lives among people whose names look like markup. */
const rich = (): RoleOptions => ({
  ...{ level: 100, allSystems: true, dressed: true, values: { stone: 100_000, money: 900_000 }, tables: { Server: allFestivals() } },
  items: { 11001: 2, 15002: 1, 20001: 1, 20018: 1, 20039: 1, 120001: 50, 123006: 1, 130001: 3 },
  prepare(role, server) {
    const { info } = role;
    server.world.openedAt -= 10 * 86_400;
    for (const neighbour of neighbours(server)) neighbour.info.base.name = wild;
    for (const { clan } of clans(server)) Object.assign(clan.info, { name: wild, notice: wild, declaration: wild });
    join(server, (clans(server)[0] ?? expect.fail()).clan, role);
    sendLetter(server, role, 'welcome');
    offerStrength(server, role);
    info.firstPay = undefined;
    Object.assign(info.base, { name: wild, curStageLevel: 99 });
    info.forgeEquips = [piece()];
    info.veinInfo.pendingGems = [{ gid: 1, slot: 'qian', quality: 1, level: 1, setId: 0, attrs: '5,4,3,2,1,0,0,0,0,0,0,0,0,0,0,0' }];
    info.theurgyInfo.theurgies = [{ cfgId: 30021, type: 1, level: 20, phase: 2, status: 1, frag: 0, seal: [] }];
    info.companionData.companions = [{ companionId: 3, level: 3, liking: 0, phase: 1, duelPhase: 0, skinId: 0 }];
    Object.assign(towerOf(role), { buffList: [5, 6, 12], buffNum: 1 });
    isleOf(server, role).specialBusines = [{ time: server.now() + 7200, giftArr: [{ id: 1001, buycnt: 0, background: '7025' }] }];
  },
});

// How they open, and close again

/** The ways out of a view, in the order in which a player looks for them. */
const exits = ['btn_close', 'btn_back', 'btn_close1', 'btn_ok', 'btn_confirm', 'btn_skip', 'btn_get', 'btn_buy1', 'group_detail'];

const canTap = (player: Player, part: string): boolean => {
  try {
    player.tap(part);
    return true;
  } catch {
    return false;
  }
};

/** Goes back to the hub by taps. Answers with the view that does not let one go. */
const goHome = async (player: Player): Promise<ViewName | undefined> => {
  const top = () => player.views().findLast(view => !home.includes(view));
  for (let tries = 0; top() && tries < 50; tries++) {
    const view = top();
    // What was won wants to be laid into its case.
    if (view === 'LyGoldFingerSucc') await player.drag(`${view}.loader_spine_main`, 0, 900).catch(() => {});
    const isTapped = exits.some(exit => canTap(player, `${view}.${exit}`));
    await player.run(isTapped && tries < 10 ? 100 : 1000);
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

const look: Meanwhile = player => player.run(600);

test('who has everything can open every view, and nothing is left of it afterwards', async () => {
  expect(await visitAll(await enterHub(rich()), look, true)).toEqual({ faults: [], unseen: [] });
}, 3_600_000);

test.each([
  ['a newcomer', newcomer],
  ['somebody without clan, pet or mount', lonely],
])(
  'every view is safe for %s',
  async (_who, options) => {
    expect((await visitAll(await enterHub(options), look)).faults).toEqual([]);
  },
  180_000,
);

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
])(
  'every view is safe with a server that %s',
  async (_what, meanwhile) => {
    expect((await visitAll(await enterHub(rich()), meanwhile)).faults).toEqual([]);
  },
  180_000,
);
