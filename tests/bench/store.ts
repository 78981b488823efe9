/** What saving costs those who play, how soon a game of many begins, and what is left of a server that is killed. */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { monitorEventLoopDelay } from 'node:perf_hooks';
import { setTimeout } from 'node:timers/promises';
import type { Server } from '../../server/core/server';
import type { World } from '../../server/core/world';
import { loadBuild } from '../../server/load';
import { makeClan } from '../../server/player/clans';
import { unlockSystems } from '../../server/player/systems';
import { SavedGame } from '../../server/save';
import { BarePlayer, startServer } from '../../server/testing';
import { Player } from './sockets/client';
import { launch } from './sockets/launch';
import { tell } from './tell';

const payers = Array.from({ length: 8 }, (_, number) => `payer${number}`);
const rounds = Number(process.env.KILLS ?? 6);
const folder = mkdtempSync(join(tmpdir(), 'store-'));
process.on('exit', () => rmSync(folder, { recursive: true, force: true }));
const openGame = (name: string) => new SavedGame(join(folder, name), text => console.log(text));

/** Somebody who has played for a month. */
const makeVeteran = () => {
  const joined = startServer();
  const { server, clock } = joined;
  const veteran = server.world.players.get(new BarePlayer(joined).enter().info.base.guid);
  if (!veteran) throw new Error('nobody came');
  unlockSystems(server, veteran, true);
  for (let day = 0; day < 30; day++) clock.turn(24 * 3_600_000);
  return { server, text: JSON.stringify(veteran) };
};

/** Adds so many like him, in clans of thirty. */
const populate = (server: Server, text: string, count: number): void => {
  let clan: ReturnType<typeof makeClan> | undefined;
  for (let number = 0; number < count; number++) {
    const guid = String(server.world.nextNumber());
    const role = JSON.parse(text.replace('"account":"angler"', `"account":"${guid}"`));
    role.info.base.guid = guid;
    server.world.players.set(guid, role);
    if (number % 30) clan?.members.push(guid);
    else {
      clan = makeClan(server, role, { name: `帮派${guid}`, flag: 1, needApply: 0, notice: '', declaration: '', isFounded: true });
      clan.log = Array.from({ length: 30 }, () => ({ type: 0, log: `${role.info.base.name}加入了帮派`, createTime: server.now() }));
    }
  }
};

/** 600 roles change each second, and once all of them at once. */
const measurePause = async ({ players }: World): Promise<readonly [usual: number, whenAllChange: number]> => {
  const roles = [...players.values()];
  const change = (role: (typeof roles)[number] | undefined) => {
    if (!role) return;
    role.info.base.exp++;
    players.touched.add(role.info.base.guid);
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
  // What a save takes comes again with the next one; what the memory's cleaning or a busy machine takes does not.
  const usual = Math.min(await longest(3), await longest(3), await longest(3));
  roles.forEach(change);
  return [usual, await longest(4)];
};

const measureCrowd = async (count: number) => {
  const { server, text } = makeVeteran();
  populate(server, text, count);
  const former = openGame('crowd');
  await former.keep(server.world);
  await former.close();

  const game = openGame('crowd');
  const begun = performance.now();
  const again = startServer({ saved: await game.read() }).server;
  const start = (performance.now() - begun) / 1000;
  await game.keep(again.world);
  const [usual, all] = await measurePause(again.world);
  await game.close();
  tell(`${count} roles, the longest pause for a save`, usual, 20, `${usual.toFixed(0)} ms`, `when all change at once ${all.toFixed(0)} ms`);
  tell(`${count} roles, until the game is read`, start, 3, `${start.toFixed(1)} s`);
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
  const ordered = new Set<string>();
  const paid = new Set<string>();
  let lost = 0;
  for (let round = 0; round < rounds && !lost; round++) {
    const server = await launch(join(folder, 'killed'));
    const service = new Player(server.origin, build);
    // Whoever paid as the last server was killed is still away when that is told.
    const late = [...ordered].filter(order => !paid.has(order));
    const told = late.map(async order => (await service.pay(order, 12, 1800)) && paid.add(order));
    await Promise.all(told);
    for (const name of payers) {
      const payer = new Player(server.origin, build);
      payer
        .enter(name)
        .then(() => payOn(payer, ordered, paid))
        // The line ends with the server.
        .catch(() => {});
    }
    await setTimeout(1000 + Math.random() * 1000);
    await server.kill();

    const game = openGame('killed');
    const world = await game.read();
    if (!world) throw new Error('the game is gone');
    const orders = [...world.orders.values()];
    const known = new Set(orders.map(({ id }) => id));
    const knownPaid = new Set(orders.flatMap(({ id, isPaid }) => (isPaid ? [id] : [])));
    lost = [...ordered].filter(id => !known.has(id)).length + [...paid].filter(id => !knownPaid.has(id)).length;
    for (const { info } of payers.flatMap(name => world.rolesOf(name))) {
      const own = orders.filter(({ isPaid, guid }) => isPaid && guid === info.base.guid).length;
      if (Number(info.base.chance) !== 18 * own) lost++;
    }
  }
  tell(
    `${rounds} kills while ${payers.length} players pay, answered and lost`,
    lost,
    0,
    String(lost),
    `${ordered.size} orders, ${paid.size} payments`,
  );
};

await measureKills();
await measureCrowd(2000);
