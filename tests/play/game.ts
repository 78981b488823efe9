/**
 * The whole game in one process, joined in memory, on a clock that the story turns:
 *
 *     const player = await enterGame({ items: { 120001: 3 }, level: 20 });
 *     player.tap('btn_operate');                       // a finger on a part; refuses what is hidden, covered or disabled
 *     await player.until('LyAttachEquip');             // turns the clock until a view is open, or until `() => something`
 *     expect(player.text('group_main.label_name')).toBe('竹笠');
 *     expect(player.sent('forge')).toEqual([{ count: 1 }]);
 *     await player.run(500);                           // turns it by so many milliseconds
 *     await player.picture('mail');                    // draws what is on the screen to build/stories/mail.png
 *     player.role.info.base.money;                     // what the server knows; `player.server` is the server itself,
 *     player.client.GameServerData.getInstance();      // `player.client` the running client, with all that client.ts exports
 *     player.dropLine(); player.isOffline = true;      // troubles; `player.server.troubles` holds replies back or cuts them in pieces
 *     player.meet('friend').ask('chat', { … });        // somebody else on the same server
 *
 * `openGame` stops at the logo instead. A story fails when the client reports an error that the story has not read by `errors()`,
 * and when the player reads something that was meant for the machine, like `{0}` or `undefined`.
 */
import { afterEach, expect } from 'vitest';
import type { Arguments, RequestName } from '#generated/messages';
import type { Node } from '../../src/engine/node';
import type { TableDocument } from '../../src/tables/document';
import type { ViewName } from '../../src/vocabulary/views';
import { type Known, makeKnown, serverId } from './known';
import { load, readAsset } from './load';

export { piece } from './known';

const backend = load('server', console);
const { BarePlayer, startServer, tablesWith } = backend;

type Client = typeof import('./client');
type Probe = InstanceType<Client['Probe']>;
type Server = ReturnType<typeof startServer>['server'];
type Role = ReturnType<Server['world']['rolesOf']>[number];

const frameLength = 1000 / 60;
/** Longer waits run in the steps of a page that nobody looks at. */
const longWait = 5000;
const longStep = 100;

export interface GameOptions {
  /** Of the server's chance. */
  readonly seed?: number;
  /** Whole tables in place of the built ones, for both sides: `{ Pay: { _root: [ … ] } }`. */
  readonly tables?: Readonly<Record<string, TableDocument>>;
  /** Of the screen, which is 750 wide. */
  readonly height?: number;
  /** Names of assets, like `data/Items.json`, that can't be read until they are taken out. */
  readonly broken?: ReadonlySet<string>;
}

export interface RoleOptions extends GameOptions, Known {}

interface Answer {
  readonly status: number;
  readonly text: string;
}

/** What no player should ever read: markup, places that were not filled, values that are missing. */
const slips = /\[\/?(?:size|color|img|url|b)\b|\{\d\}|undefined|\bNaN\b|\[object /;

/** The lines of text that are shown. */
const linesOf = (node: Node): readonly string[] => {
  if (!node.visible || node.alpha <= 0) return [];
  const own = node.content?.kind === 'text' ? [node.content.runs.map(run => run.text).join('')] : [];
  return [...own, ...node.children.flatMap(linesOf)];
};

const players: Player[] = [];

afterEach(() => {
  const played = players.splice(0);
  expect(
    played.flatMap(player => player.errors()),
    'errors that the client reported',
  ).toEqual([]);
  expect(
    played.flatMap(player => player.slips()),
    'texts that no player should read',
  ).toEqual([]);
});

/** Somebody with a device, the client that runs there, and the server that it plays on. */
export class Player {
  /** What the client and the server wrote to their consoles. */
  readonly log: string[] = [];
  /** No connection can be made, and no service reached. */
  isOffline = false;
  /** By which the page is opened. */
  address = 'http://game.test/';
  /** What arrives instead of a service's own answer; undefined when none ever comes. */
  tamper: (url: string, answer: Answer) => Answer | undefined = (_url, answer) => answer;
  #backend: ReturnType<typeof startServer>;
  readonly #options: GameOptions;
  readonly #stored = new Map<string, string>();
  readonly #credentials = new Map<string, string>();
  #errors: string[] = [];
  readonly #slips = new Set<string>();
  #toldSlips = 0;
  #running: ReturnType<Player['start']>;

  constructor(options: GameOptions) {
    this.#options = options;
    this.#backend = this.#serve();
    this.#running = this.start();
    players.push(this);
  }

  get server(): Server {
    return this.#backend.server;
  }
  get client(): Client {
    return this.#running.client;
  }
  /** The device as the client sees it: what was heard, copied, opened. */
  get host() {
    return this.#running.host;
  }
  get screen() {
    return this.#running.screen;
  }

  /** What the server knows of the player. */
  get role(): Role {
    const [role] = [...this.server.world.players.values()];
    return role ?? expect.fail('nobody has entered the game yet');
  }

  // What one does

  tap(path: string): void {
    this.#running.probe.tap(path);
  }

  /** Taps a field and writes into it. */
  type(path: string, text: string): void {
    this.tap(path);
    this.screen.type(text);
    this.screen.endEdit();
  }

  /** Draws a finger from the middle of a part by so much, in a fifth of a second, and lifts it. */
  async drag(path: string, byX: number, byY: number): Promise<void> {
    const { x, y } = this.#running.probe.place(path);
    const steps = 12;
    this.screen.touch('begin', x, y);
    for (let step = 1; step <= steps; step++) {
      await this.#turn(frameLength);
      this.screen.touch('move', x + (byX * step) / steps, y + (byY * step) / steps);
    }
    this.screen.touch('end', x + byX, y + byY);
  }

  // What one sees

  views(): ViewName[] {
    return this.#running.probe.views();
  }
  text(path: string): string {
    return this.#running.probe.text(path);
  }
  /** All that can be read on the screen. */
  lines(): readonly string[] {
    return linesOf(this.client.scene);
  }
  /** What the tip says that is shown now, if there is one. */
  tip(): string | false {
    return this.views().includes('FmMsgTip') && this.text('FmMsgTip.label_tip');
  }
  /** Where a part stands on the screen. */
  box(path: string): ReturnType<Probe['box']> {
    return this.#running.probe.box(path);
  }
  /** Whether a part is there and shown. */
  sees(path: string): boolean {
    return this.#running.probe.sees(path);
  }

  /** The names of all requests since the game started, or what was sent with those of one name. */
  sent(): RequestName[];
  sent<N extends RequestName>(name: N): Arguments<N>[];
  sent(name?: RequestName): unknown[] {
    return name === undefined ? this.#running.probe.sent() : this.#running.probe.sent(name);
  }

  /** What the client has reported as errors since this was last asked. */
  errors(): string[] {
    const errors = this.#errors;
    this.#errors = [];
    return errors;
  }

  /** Draws what is on the screen to `build/stories/NAME.png`, when only chosen stories are played. Look at it. */
  async picture(name: string): Promise<void> {
    if (process.env.PICTURES !== '1') return;
    const { draw } = await import('./picture');
    await draw(this.client.scene, this.screen.width, this.screen.height, name);
  }

  /** What was shown that reads like something meant for the machine, each line told once. */
  slips(): string[] {
    this.#read();
    const slips = [...this.#slips].slice(this.#toldSlips);
    this.#toldSlips = this.#slips.size;
    return slips;
  }

  // Time

  async run(ms: number): Promise<void> {
    const step = ms > longWait ? longStep : frameLength;
    for (let rest = ms; rest > 1e-6; rest -= step) await this.#turn(Math.min(step, rest));
    this.#read();
  }

  /** Until a view is open or something is so, `ms` of the game's time at most. */
  async until(what: ViewName | (() => unknown), ms = 10_000): Promise<void> {
    const isSo = typeof what === 'string' ? () => this.views().includes(what) : what;
    for (let rest = ms; !isSo(); rest -= frameLength) {
      if (rest <= 0) {
        const last = this.log.slice(-10).join('\n  ');
        expect.fail(`${what}: not within ${ms} ms. Open are: ${this.views().join(', ')}. The last words were:\n  ${last}`);
      }
      await this.#turn(frameLength);
    }
    this.#read();
  }

  // Troubles and others

  /** Every connection to the server ends. */
  dropLine(): void {
    for (const session of this.server.sessions) session.close();
  }

  /** Somebody without a game of their own: a bare connection that has entered on the same server. */
  meet(userId: string, password?: string): InstanceType<typeof BarePlayer> {
    const clock = { turn: (ms: number) => this.#step(ms) };
    const other = new BarePlayer({ server: this.server, network: this.#backend.network, clock });
    other.enter(userId, serverId, password);
    return other;
  }

  /** The page is loaded again. */
  reload(): void {
    this.#running.end();
    this.#running = this.start();
  }

  /** Time passes while the page lies in the background. */
  rest(ms: number): void {
    this.#backend.clock.turn(ms);
  }

  /** The server saves its game and is away for so long; then the page is loaded again. */
  restartServer(ms: number): void {
    const now = this.#backend.clock.now();
    this.#backend = this.#serve(this.server.world.save());
    this.#backend.clock.turn(now + ms - this.#backend.clock.now());
    this.reload();
  }

  #serve(saved?: string): ReturnType<typeof startServer> {
    const { seed = 1, tables = {} } = this.#options;
    return startServer({ seed, saved, tables: tablesWith(tables), log: text => this.log.push(`server: ${text}`) });
  }

  #read(): void {
    for (const line of this.lines()) if (slips.test(line)) this.#slips.add(line);
  }

  async #turn(ms: number): Promise<void> {
    this.#step(ms);
    // Files are read at once, but told of by promises.
    await new Promise(setImmediate);
    if (this.host.restarts > 0) this.reload();
  }

  #step(ms: number): void {
    this.#backend.clock.turn(ms);
    this.client.frame.step(ms);
  }

  private start() {
    const { height, broken, tables = {} } = this.#options;
    const { clock, network } = this.#backend;
    let isRunning = true;
    const sockets: { close(): void }[] = [];
    /** Whatever arrives after the page is gone finds nobody. */
    const here =
      <A extends readonly unknown[]>(call: (...args: A) => void) =>
      (...args: A) => {
        if (isRunning) call(...args);
      };
    const note = (...words: readonly unknown[]) => {
      this.log.push(words.map(word => (word instanceof Error ? word.stack : String(word))).join(' '));
    };
    const complain = (...words: readonly unknown[]) => {
      note(...words);
      this.#errors.push(this.log.at(-1) ?? '');
    };
    const client = load('client', { log: note, info: note, debug: note, warn: note, error: complain });
    let chance = 1;
    const host = client.createHeadlessHost({
      stored: this.#stored,
      credentials: this.#credentials,
      address: this.address,
      http: {
        send: (request, done) =>
          network.http.send(
            request,
            here((status, text) => {
              const answer = this.isOffline ? { status: 0, text: '' } : this.tamper(request.url, { status, text });
              if (answer) done(answer.status, answer.text);
            }),
          ),
      },
      openSocket: (url, events) => {
        if (this.isOffline) {
          clock.later(
            here(() => events.onError()),
            100,
          );
          return { send() {}, close() {} };
        }
        const socket = network.openSocket(url, {
          onOpen: here(() => events.onOpen()),
          onMessage: here(bytes => events.onMessage(bytes)),
          onClose: here(() => events.onClose()),
          onError: here(() => events.onError()),
        });
        sockets.push(socket);
        return socket;
      },
      now: () => clock.now(),
      random: () => {
        chance = (chance * 48_271) % 0x7fff_ffff;
        return chance / 0x7fff_ffff;
      },
    });
    host.readAsset = async file => {
      if (broken?.has(file)) throw new Error('broken');
      const own = tables[/^data\/(.*)\.json$/.exec(file)?.[1] ?? ''];
      return own ? new TextEncoder().encode(JSON.stringify(own)) : readAsset(file);
    };
    const screen = new client.HeadlessScreen(height);
    client.openStage(host, screen);
    const probe = new client.Probe();
    client.startGame(client.views).catch(complain);
    const end = () => {
      isRunning = false;
      for (const socket of sockets) socket.close();
    };
    return { client, host, screen, probe, end };
  }
}

/** The game begins: the logo is about to show, and nobody has an account yet. */
export const openGame = (options: GameOptions = {}): Player => new Player(options);

/** Past logo, announcement and agreement into the game, as a player of these means. */
export const enterGame = async (options: RoleOptions = {}): Promise<Player> => {
  const player = openGame(options);
  await player.until('LyLoginNotice');
  player.tap('btn_close');
  makeKnown(backend, player.server, options);
  player.tap('check_agree');
  player.tap('btn_login');
  await player.until('LyMainPage');
  return player;
};

/** The same, after the hub's first movements. */
export const enterHub = async (options: RoleOptions = {}): Promise<Player> => {
  const player = await enterGame(options);
  await player.run(500);
  return player;
};
