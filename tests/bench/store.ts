/** What saving costs those who play, and what is left of a server that is killed. */
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { monitorEventLoopDelay } from 'node:perf_hooks';
import { setTimeout } from 'node:timers/promises';
import type { World } from '../../server/core/world';
import { loadBuild } from '../../server/load';
import { makeClan } from '../../server/player/clans';
import { unlockSystems } from '../../server/player/systems';
import { SavedGame } from '../../server/save';
import { BarePlayer, startServer } from '../../server/testing';
import { Player } from './sockets/client';
import { launch } from './sockets/launch';
import { tell } from './tell';

const payers = 8;
const rounds = Number(process.env.KILLS ?? 10);
const folder = await mkdtemp(join(tmpdir(), 'store-'));

/** So many roles who have played for a month, in clans of thirty. */
const populate = (count: number): World => {
  const joined = startServer();
  const { server, clock } = joined;
  const { guid } = new BarePlayer(joined).enter().info.base;
  const veteran = server.world.players.get(guid);
  if (!veteran) throw new Error('nobody came');
  unlockSystems(server, veteran, true);
  for (let day = 0; day < 30; day++) clock.turn(24 * 3_600_000);
  for (let number = 1; number < count; number++) {
    const role = structuredClone(veteran);
    role.info.base.guid = String(server.world.nextNumber());
    server.world.players.set(role.info.base.guid, role);
    if (number % 30) continue;
    const clan = makeClan(server, role, { name: `帮派${number}`, flag: 1, needApply: 0, notice: '', declaration: '' });
    clan.log = Array.from({ length: 30 }, () => ({ type: 0, log: `${role.info.base.name}加入了帮派`, createTime: server.now() }));
  }
  return server.world;
};

/** 600 of them change each second, and once all of them at once. */
const measurePause = async (count: number) => {
  const world = populate(count);
  const game = new SavedGame(join(folder, String(count)), text => console.log(text));
  await game.keep(world);
  const roles = [...world.players.keys()];
  const change = (guid: string | undefined) => {
    const role = world.players.get(guid ?? '');
    if (!role) return;
    role.info.base.exp++;
    world.players.touched.add(role.info.base.guid);
  };
  const longest = async (seconds: number) => {
    const delays = monitorEventLoopDelay({ resolution: 1 });
    delays.enable();
    for (let tick = 0; tick < 50 * seconds; tick++) {
      for (let some = 0; some < 12; some++) change(roles[Math.floor(Math.random() * roles.length)]);
      await setTimeout(20);
    }
    delays.disable();
    return delays.max / 1e6;
  };
  await longest(3);
  const pause = await longest(10);
  roles.forEach(change);
  const all = await longest(10);
  await game.close();
  tell(`${count} roles, the longest pause for a save`, pause, 20, `${pause.toFixed(0)} ms`, `when all change at once ${all.toFixed(0)} ms`);
};

/** Pays until the server is killed, and notes what was answered. */
const payOn = async (payer: Player, ordered: Set<string>, paid: Set<string>): Promise<never> => {
  for (;;) {
    const { order = '' } = await payer.ask('applyServerOrder', { id: 12 });
    ordered.add(order);
    if (await payer.pay(order, 12, 1800)) paid.add(order);
  }
};

/** Kills a server at random moments while eight players pay. Nothing that was answered may be gone, and nobody has more or less than he paid for. */
const measureKills = async () => {
  const build = loadBuild();
  const place = join(folder, 'killed');
  const ordered = new Set<string>();
  const paid = new Set<string>();
  let lost = 0;
  for (let round = 0; round < rounds; round++) {
    const server = await launch(place);
    for (let number = 0; number < payers; number++) {
      const payer = new Player(server.origin, build);
      payer
        .enter(`payer${number}`)
        .then(() => payOn(payer, ordered, paid))
        // The line ends with the server.
        .catch(() => {});
    }
    await setTimeout(1000 + Math.random() * 2000);
    await server.kill();

    const world = await new SavedGame(place, () => {}).read();
    const orders = [...(world?.orders.values() ?? [])];
    const known = new Set(orders.map(({ id }) => id));
    const knownPaid = new Set(orders.flatMap(({ id, isPaid }) => (isPaid ? [id] : [])));
    lost = [...ordered].filter(id => !known.has(id)).length + [...paid].filter(id => !knownPaid.has(id)).length;
    for (const { info } of world?.players.values() ?? []) {
      const own = orders.filter(({ guid, isPaid }) => isPaid && guid === info.base.guid).length;
      if (Number(info.base.chance) !== 18 * own) lost++;
    }
    if (lost) break;
  }
  tell(
    `${rounds} kills while ${payers} players pay, answered and lost`,
    lost,
    0,
    String(lost),
    `${ordered.size} orders, ${paid.size} payments`,
  );
};

try {
  if (rounds) await measureKills();
  for (const count of [2000, 20_000]) await measurePause(count);
} finally {
  await rm(folder, { recursive: true, force: true });
}
