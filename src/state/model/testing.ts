// A player for the model's tests: what the model tells the rest of the client is written down instead of done.
import { readFileSync } from 'node:fs';
import { vi } from 'vitest';
import type { PlayerBase, PlayerFullInfo } from '#generated/messages';
import { loadSchema } from '../../sproto';
import type { PointRedType as DotType } from '../../vocabulary/PointRedType';
import type { GameServerData as Model } from '../GameServerData';
import type { Pushed, PushName, Reply, RequestName, Sent } from './group';
import { newPlayer } from './newPlayer.testing';

/**
 * Calls of `vi.mock` are moved above the imports, and `vi.hoisted` moves this record up with them,
 * so it exists before any mock is used.
 */
const told = vi.hoisted(() => ({ log: [] as string[], open: new Set<string>(), statics: new Map<string, object>() }));
/**
 * Strings are written as they are, all else as JSON, with a space between: `tell('branch', 7)`
 * logs `branch 7`.
 */
const tell = (...words: unknown[]) =>
  void told.log.push(words.map(word => (typeof word === 'string' ? word : JSON.stringify(word))).join(' '));

vi.mock('../../foundation/views', () => {
  const open = (name: string, ...args: unknown[]) => tell('open', name, ...args);
  return {
    open,
    update: (name: string, ...news: unknown[]) => tell('update', name, ...news),
    opened: (name: string) => (told.open.has(name) ? {} : undefined),
    statics: (name: string) => told.statics.get(name),
    atOnce: { openAnotherAbove: open },
  };
});
vi.mock('../../foundation/platform/extras', () => ({
  doSdkSubmit: (_callback: unknown, { envType }: { envType: string }) => tell('role', envType),
  doSdkOnShareGame: () => {},
  tumoMd: (point: string) => tell('point', point),
}));
vi.mock('../../foundation/platform/updateDocument', () => ({ isBinaryExamine: () => false }));
vi.mock('../../foundation/request', () => ({ fetch: (name: string) => tell('ask', name) }));
vi.mock('../../foundation/AudioManager', () => ({ AudioManager: { playEFT: (path: string) => tell('sound', path) } }));
vi.mock('../../foundation/flow', () => ({
  isWaiting: () => false,
  showMsgTip: (message: unknown) => tell('tip', message),
  showMsgPower: (...powers: string[]) => tell('power', ...powers),
}));
vi.mock('../rewards', () => ({
  showItemReward: (reward: object) => tell('reward', reward),
  // A bonus becomes one string, such as `1,120001,5`. `join` writes undefined as nothing, so
  // without an id it is `1,,5`.
  getBonuseItem: (type: string, _rate: undefined, id: string | undefined, count: string) => [type, id, count].join(),
}));
vi.mock('../cards', () => ({ getMonthCardGiveBonuseItems: (card: string) => [`card ${card}`] }));
vi.mock('../bought', () => ({
  // An empty or missing list logs nothing, since a length of 0 ends the `&&` before `tell`.
  showBought: (bonuseItems: readonly unknown[] = []) => bonuseItems.length && tell('reward', { bonuseItems }),
  showPack: () => {},
}));
vi.mock('../sharedEvents', () => ({ showEnterGameSend: (type: number) => tell('fetch', type) }));
vi.mock('../PointRedData', async () => {
  const { PointRedType } = await import('../../vocabulary/PointRedType');
  // Turned round, from value to name, so that the log can name a dot; a value without a name is
  // logged as `?`.
  const names = new Map<DotType, string>(Object.entries(PointRedType).map(([name, type]) => [type, name]));
  const tree = {
    initPointTree: () => tell('dots anew'),
    // The upid is written only when the caller gave one: `dot LyPet` or `dot LyPet 7`.
    updatePointChild: (type: DotType, upid?: number) => tell('dot', names.get(type) ?? '?', ...(upid === undefined ? [] : [upid])),
    createDynaActivityBranch: ({ id }: { id: number }) => tell('branch', id),
    removeDynaActivityBranch: ({ id }: { id: number }) => tell('no branch', id),
  };
  return { PointRedData: { getInstance: () => tree } };
});

/**
 * Loaded here and not with the imports above, because the mocks call `tell`, a constant that does
 * not exist until the body has run this far.
 */
const { GameServerData } = await import('../GameServerData');
const { LocaleData } = await import('../LocaleData');
const { openStage } = await import('../../engine/stage');
const { createHeadlessHost } = await import('../../engine/headless');
const { HeadlessScreen } = await import('../../engine/HeadlessScreen');
const { setReporter } = await import('../../engine/report');

/** Seconds on the clocks of device and server. */
export const clock = { now: 1_700_000_000 };
// The clock counts seconds and the host wants milliseconds. `clock.now` is read anew at each call,
// so a test moves time by assigning to it.
openStage(createHeadlessHost({ now: () => clock.now * 1000 }), new HeadlessScreen());
// Reported errors join the same log, so a test that compares all it heard also notices an error it
// did not expect.
setReporter(error => tell('error', error instanceof Error ? error.message : String(error)));

type Rows = readonly Readonly<Record<string, string>>[];
/**
 * `section('items', rows)` gives `{ _items: [{ _item: rows }] }`.
 */
const section = (name: string, rows: Rows) => ({ [`_${name}`]: [{ _item: rows }] });
const documents: Readonly<Record<string, object>> = {
  Items: {
    _item: [
      { id: '120001', subType: '1' },
      { id: '120014', subType: '1' },
      { id: '130001', subType: '2002' },
    ],
  },
  Task: {
    _item: [
      { id: '5', type: '1' },
      { id: '61', type: '6' },
    ],
  },
  Pet: {
    _items: [{ _items: [{ id: '10001', quality: '3', modelId: '900' }] }],
    _level: [{ _level: [{ pet_id: '10001', level: '1', skill_id: '50', soulSkillld2: '52', soulSkillld4: '54' }] }],
    _soulSculpting: [
      {
        _soulSculpting: [
          { id: '1', protoID: '10001', level: '1', unlockSkillLevel: '2', skin: '0' },
          { id: '2', protoID: '10001', level: '3', unlockSkillLevel: '4', skin: '901' },
          { id: '3', protoID: '10001', level: '5', unlockSkillLevel: '0', skin: '902' },
        ],
      },
    ],
  },
  Chat: { _emoji: [{ _emoji: [{ id: '1' }] }] },
  Stage: section('items', [{ id: '5', chapter_id: '1', stage_id: '5' }]),
  Ticker: { _ticker: [{ _ticker: [{ id: '1', content: '{0} 钓到了 {2}{9}' }] }] },
};
// A table that is not listed above spreads undefined, which gives an empty root instead of an
// error.
LocaleData.attach(table => ({ _root: [{ ...documents[table] }] }));

/**
 * Looks the method up by name at run time and keeps the model as `this`, which the handlers need
 * to reach `fullInfo`. A name that the model lacks throws, so a misspelt one cannot pass for a
 * handler that did nothing.
 */
const call = (name: string, ...args: unknown[]): void => {
  const model = GameServerData.getInstance();
  const hook: unknown = Reflect.get(model, name);
  if (typeof hook !== 'function') throw new Error(`the model has no ${name}`);
  hook.apply(model, args);
};

/**
 * Unlike `Partial`, this also accepts a field that is given as undefined when optional types are
 * exact.
 */
type Some<T> = { [K in keyof T]?: T[K] | undefined };

/**
 * The path is relative to the working directory and leads to a built file: until that exists,
 * loading this module throws.
 */
export const schema = loadSchema(readFileSync('build/assets/proto/sp.bin'));
const wire = schema.host();

/** A reply arrives, as far as the model reads it. */
export const answer = <N extends RequestName>(name: N, reply: Some<Reply<N>>, sent: Some<Sent<N>> = {}): void => {
  const model = GameServerData.getInstance();
  model.putAway(name, reply, wire.replyFields(name));
  // A reply may do without a hook of its own. A push has no such check and throws when its `env_`
  // method is missing.
  if (`on_${name}` in model) call(`on_${name}`, reply, sent);
};
/** A push arrives. */
export const push = <N extends PushName>(name: N, body: Some<Pushed<N>>): void => call(`env_${name}`, body);

/** Enters the game, or enters it again. */
export const enter = (changes: Partial<PlayerFullInfo> = {}, base: Partial<PlayerBase> = {}): Model => {
  const player = newPlayer();
  // `base` is merged by itself and comes last, so a `base` inside `changes` is lost; pass it as
  // the second argument.
  answer('entergame', { errorcode: 0, info: { ...player, ...changes, base: { ...player.base, ...base } }, time: clock.now });
  // What the entry itself told is dropped, so the next `heard` starts with what the test does.
  told.log = [];
  return GameServerData.getInstance();
};

/** What the rest of the client was told since the last time this was asked. */
export const heard = (): string[] => told.log.splice(0);
/** Views that are open, and classes that exist. */
export const { open: openViews, statics: viewClasses } = told;

/**
 * The next `getInstance` starts from a new model, so a test has to enter again. The set and the
 * map are cleared in place because `openViews` and `viewClasses` are those same objects; the log
 * may be replaced, as `heard` reads it from `told` each time.
 */
export const restart = (): void => {
  GameServerData.destroyInstance();
  clock.now = 1_700_000_000;
  openViews.clear();
  viewClasses.clear();
  told.log = [];
};
