/*
 * Plays recorded and hand-made battles in LyBattleMain and judges them by the order of what the
 * figures do and by the views, labels, icons and music that result. The stage is awaited first,
 * then spies are laid, and the battle opens last, so that its opening steps are noted too. The
 * spies of listen and begin sit on prototypes and call the original methods, so the battle runs on
 * as usual while it is recorded. Those spies are shared state: they must be restored before
 * another battle is recorded, or its steps would also reach the old log.
 */
import { afterEach, expect, test, vi } from 'vitest';
import type { BattleResult } from '#generated/messages';
import { AudioManager } from '../../foundation/AudioManager';
import { LocaleUser } from '../../foundation/LocaleUser';
import { ResourceManager } from '../../foundation/ResourceManager';
import { ViewDispatcher } from '../../foundation/ViewDispatcher';
import { close, open, opened } from '../../foundation/views';
import { FmWait } from '../../shared/frames/FmWait';
import { ViewLayer } from '../../shared/ViewLayer';
import { BATTLE_TYPE } from '../../vocabulary/constants/battle';
import { BattleObject } from './BattleObject';
import { FlyingTexts } from './FlyingTexts';
import { LyBattleMain } from './LyBattleMain';
import type { BattleParams } from './launch';
import { act, buff, by, recordedBattle, round } from './report.testing';
import { openBattleStage, until } from './testing';

/**
 * An empty result screen, handed to the stage under the name LyBattleResult. The tests only need
 * to know whether it is open, which is how isOver recognises the end.
 */
class Result extends ViewLayer {
  onViewCreate(): void {}
}
const isOver = (): boolean => opened('LyBattleResult') !== undefined;
const scene = () => {
  const view = opened('LyBattleMain');
  if (!view) throw new Error('no battle is open');
  return view.parts.group_main.parts;
};

/** Opens a battle and lets its first round begin. */
const begin = async (battleResult: BattleResult, more: Partial<BattleParams> = {}): Promise<readonly BattleObject[]> => {
  // Filled by the spy below while the battle loads, in the order in which the figures ask for
  // their resources. Tests get the same array and pick a figure by its slot.
  const figures: BattleObject[] = [];
  const { loadRes } = BattleObject.prototype;
  // The original has to be taken off the prototype beforehand, or the spy would call itself
  // without end. It is a plain function because an arrow function would not receive the figure as
  // this.
  vi.spyOn(BattleObject.prototype, 'loadRes').mockImplementation(function (this: BattleObject) {
    figures.push(this);
    loadRes.call(this);
  });
  open('LyBattleMain', { resultParams: { battleResult, typeInfo: { type: BATTLE_TYPE.STAGE } }, ...more });
  // The label gets its text when the rounds start. A battle that reaches its result without that,
  // as one with no rounds may, ends the wait through isOver.
  await until(() => scene().label_break.text !== '' || isOver());
  return figures;
};
const stage = () => openBattleStage({ LyBattleMain, LyBattleResult: Result, FmWait });
/**
 * Keeps the two fighters of the recorded battle and replaces its rounds; called without arguments
 * it gives a battle of no rounds.
 */
const battleOf = (...roundInfoArr: BattleResult['roundInfoArr']): BattleResult => ({ ...recordedBattle(), roundInfoArr });

/** Notes who does what, in the order in which it happens. Even numbers stand on the right. */
const listen = (): string[] => {
  const log: string[] = [];
  const { playAnimation, setCurrHP } = BattleObject.prototype;
  const { showDamageText } = FlyingTexts.prototype;
  vi.spyOn(BattleObject.prototype, 'playAnimation').mockImplementation(function (this: BattleObject, ...args) {
    // Standing is the pause between deeds, and logging it would blur the comparison of the steps
    // that count.
    if (args[0] !== 'stand') log.push(`${this.displayInfo.slot} ${args[0]}`);
    playAnimation.apply(this, args);
  });
  vi.spyOn(BattleObject.prototype, 'setCurrHP').mockImplementation(function (this: BattleObject, ...args) {
    log.push(`${this.displayInfo.slot} has ${args[0]}`);
    setCurrHP.apply(this, args);
  });
  vi.spyOn(FlyingTexts.prototype, 'showDamageText').mockImplementation(function (this: FlyingTexts, ...args) {
    // The amount is optional: with one the entry reads "2 shows 101 3280", without one trim takes
    // off the trailing space and leaves "2 shows 2".
    log.push(`${args[0].displayInfo.slot} shows ${args[1]} ${args[2] ?? ''}`.trim());
    showDamageText.apply(this, args);
  });
  return log;
};

// Without this the wrapped prototypes would stay wrapped for the next test, whose steps would pass
// through both layers.
afterEach(() => vi.restoreAllMocks());

test('fifteen rounds tell the same story at every speed', async () => {
  const play = async (speed: string) => {
    await stage();
    LocaleUser.setUser('BATTLE_SPEED', speed);
    const log = listen();
    await begin(recordedBattle());
    await until(isOver);
    // The three plays share one test, so afterEach comes too late for them; restoring here lets
    // the next listen wrap the bare methods again.
    vi.restoreAllMocks();
    return log;
  };
  const slow = await play('1');
  // One hit is three entries in fixed order: the new health, the number that flies up, the flinch.
  // From 60000 a harm of 3280 leaves 56720, and 1450 more leaves 55270.
  const blow = (slot: number, left: number, harm: number) => [`${slot} has ${left}`, `${slot} shows 101 ${harm}`, `${slot} hurt`];
  // The first two entries are passed over and the next 29 compared, which covers the opening
  // exchange. Slot 3 is the attacker's main figure, slot 2 the defender's, slot 1 the attacker's
  // first pet.
  expect(slow.slice(2, 31)).toEqual([
    ...['3 move', '3 attack', ...blow(2, 56720, 3280)],
    ...['2 shows 2', '2 attack', ...blow(3, 57900, 2100), '3 back_up'],
    ...['1 move', '1 shows 103 skill_11001', '1 attack', ...blow(2, 55270, 1450)],
    ...['3 move', '3 attack', ...blow(2, 52170, 3100)],
    ...['3 shows 3', '3 attack', ...blow(2, 49270, 2900), '3 shows 3', '3 attack'],
  ]);
  // The one who fell in the sixth round is another one than who falls at the end.
  expect(slow.filter(step => step === '2 death')).toHaveLength(2);
  expect(await play('2')).toEqual(slow);
  expect(await play('3')).toEqual(slow);
});

test.each([
  ['nothing', []],
  ['its hit', ['hit']],
  ['a first touch', ['atk', 'hit']],
  ['two hits', ['hit', 'hit']],
  ['the next blow before its hit', ['lan', 'hit']],
])('a blow that tells of %s hurts once, and the next one follows', async (_, events) => {
  await stage();
  const { loadSpine } = ResourceManager;
  vi.spyOn(ResourceManager, 'loadSpine').mockImplementation((done, name) =>
    loadSpine(asset => {
      // Events fall a tenth of a second apart, so two hits come at 0.1 and 0.2, well within the
      // half second of the animation.
      const moments = events.map((event, index) => [0.1 * (index + 1), event] as const);
      const attack = { name: 'attack', duration: 0.5, keys: {}, events: moments };
      const animations = [...asset.skeleton.animations.filter(animation => animation.name !== 'attack'), attack];
      // Only skeletons named js_ get the altered attack, and they get it in a copy, so the loaded
      // asset stays as it was. Spreading copies own properties only, hence the copy brings its own
      // addRef and decRef, which count nothing.
      done(name.startsWith('js_') ? { ...asset, addRef() {}, decRef() {}, skeleton: { ...asset.skeleton, animations } } : asset);
    }, name),
  );
  const log = listen();
  await begin(battleOf(round([act(1000002, by({}, 2), [10, 59990], { comboCnt: 1 }), act(1000002, by({}, 2), [10, 59980])])));
  await until(isOver);
  // The full 60000 comes first, then one entry for each blow: a second hit event must not add an
  // entry, and a missing one must not lose it.
  expect(log.filter(step => step.startsWith('2 has'))).toEqual(['2 has 60000', '2 has 59990', '2 has 59980']);
});

test('a retainer wounds also with a skill that nothing is shown of', async () => {
  await stage();
  const log = listen();
  // When the skill table has no such id, presentationOf returns undefined, so no animation, bullet
  // or hit effect is named that could carry the harm.
  const unknown = 77;
  await begin(battleOf(round([act(unknown, by({ eliteProtoID: 20007, pos: 3 }, 2), [2600, 57400])])));
  await until(isOver, 60);
  expect(log).toContain('2 has 57400');
});

test('a partner who never comes is not waited for', async () => {
  await stage();
  const log = listen();
  const alone = act(1000002, by({}, 2), [10, 59990], { cooperateAttack: true });
  await begin(battleOf(round([alone]), round([act(1000002, by({}, 2), [20, 59970])]), round([])));
  await until(isOver);
  // Keeps the numbers over the defender and the retreats, which shows that the attacker steps back
  // in the first round although the announced partner has no action there.
  const steps = log.filter(step => /^2 shows|back_up$/.test(step));
  expect(steps).toEqual(['2 shows 101 10', '3 back_up', '2 shows 101 20', '3 back_up']);
});

test.each([
  ['falls', act(0, by({}, 2), [0, 0], {}, { beforeHitBuff: [buff(101, by({ entityID: 2 }, 1), 102, [900, 0])] })],
  ['is struck', act(1600101, by({ entityID: 2, eliteProtoID: 20010, pos: 1 }, 1), [900, 59100])],
])('who %s in the middle of a blow holds nobody up', async (_, partner) => {
  await stage();
  // While this blow waits for its partner, the partner's action turns on the striker, entity 1: a
  // buff takes 900 and leaves 0, or a retainer's skill takes 900 and leaves 59100.
  const strike = act(1000002, by({}, 2), [10, 59990], { cooperateAttack: true });
  await begin(battleOf(round([strike, partner]), round([])));
  // The wait is itself the check: a battle stuck on the interrupted striker would never open its
  // result.
  await until(isOver, 60);
});

test('buffs come once, all stuns end together, and unknown ones are only named', async () => {
  await stage();
  const warn = vi.spyOn(console, 'warn');
  const on = (id: number, type = 1) => buff(id, by({}, 2), type);
  const idle = round([]);
  const figures = await begin(
    battleOf(
      { ...idle, startAddBuff: [on(103, 104), on(120, 104), on(101, 102), on(101, 102)] },
      { ...idle, startRemoveBuff: [on(120, 104), on(999)] },
      { ...idle, startRemoveBuff: [on(101, 102)] },
    ),
  );
  const carrier = figures.find(figure => figure.displayInfo.slot === 2);
  const icons: string[] = [];
  // The condition doubles as a sampler: it notes the icons whenever they differ from the last
  // note, so each state appears once however long it lasts.
  await until(() => {
    const now = carrier?.buffs.icons.join() ?? '';
    if (icons.at(-1) !== now) icons.push(now);
    return isOver();
  });
  // Buff 101 is added twice but shown once. Removing 120 also takes 103 away, since both are of
  // type 104, while 101 of type 102 stays until the third round.
  expect(icons).toEqual(['', 'buff_103,buff_120,buff_101', 'buff_101', '']);
  expect(warn).toHaveBeenCalledWith('error remove buff id ->', 999);
});

test('the battle can be skipped from the second round on', async () => {
  await stage();
  await begin(recordedBattle());
  const { btn_skip, label_break } = scene();
  // During the first round neither leaving nor skipping may end the battle; the label says that
  // one round has to pass.
  opened('LyBattleMain')?.parts.btn_back.fireClick();
  btn_skip.fireClick();
  expect([isOver(), label_break.text]).toEqual([false, '1回合后可跳过战斗。']);
  await until(() => label_break.text === '点击空白区域跳过战斗。');
  expect(isOver()).toBe(false);
  btn_skip.fireClick();
  expect(isOver()).toBe(true);
});

test.each(['0', '4', 'fast'])('a stored speed of %s is no speed', async speed => {
  await stage();
  LocaleUser.setUser('BATTLE_SPEED', speed);
  await begin(recordedBattle());
  // The speeds played above are 1 to 3, so 0 and 4 lie just outside and "fast" is no number; each
  // falls back to the first choice.
  expect(scene().btn_speed.parts.speed.selectedIndex).toBe(0);
});

test('a preview begins anew until the player leaves it', async () => {
  await stage();
  const log = listen();
  open('LyBattleMain', {
    resultParams: {
      battleResult: LyBattleMain.createrBattleResultOneRound('1010', '1400101', '14001'),
      typeInfo: { type: BATTLE_TYPE.PLAYVIRTUAL },
    },
    isPlayLoop: true,
  });
  // A pass holds a single deadly blow, so a third death proves that the battle has begun anew
  // twice.
  await until(() => log.filter(step => step === '2 death').length === 3);
  opened('LyBattleMain')?.parts.btn_back.fireClick();
  expect([opened('LyBattleMain'), isOver()]).toEqual([undefined, false]);
});

test('whenever a battle is left, the music from before comes back and nothing stays locked', async () => {
  const host = await stage();
  const music = () => host.heard.filter(({ loop }) => loop).map(({ file }) => file.replace(/\.\w+$/, ''));
  AudioManager.playBGM('audio/bgm_main');
  await until(() => music().length === 1);

  const isLocked = () => ViewDispatcher.getViews().some(view => view.getViewCtor() === 'FmWait');
  const { loadSpine } = ResourceManager;
  // Lets one skeleton load and never answers for the others, which holds the battle in its loading
  // phase with FmWait open, so that it can be closed there.
  const curtainOnly = vi.spyOn(ResourceManager, 'loadSpine').mockImplementation((done, name) => {
    if (name === 'jm_kaishizhandou') loadSpine(done, name);
  });
  open('LyBattleMain', { resultParams: { battleResult: recordedBattle(), typeInfo: { type: BATTLE_TYPE.STAGE } } });
  await until(isLocked);
  close('LyBattleMain');
  await until(() => music().length === 3);
  expect(isLocked()).toBe(false);

  // The second battle needs every skeleton again; with the spy still in place it would never get
  // past loading.
  curtainOnly.mockRestore();
  await begin(battleOf());
  close('LyBattleResult');
  close('LyBattleMain');
  await until(() => music().length === 5);
  // Two battles, one closed while loading and one after its end, each add the battle music and
  // then the return of the main one: 1, 3, 5 looped pieces.
  expect(music()).toEqual(['audio/bgm_main', 'audio/bgm_battle', 'audio/bgm_main', 'audio/bgm_battle', 'audio/bgm_main']);
});
