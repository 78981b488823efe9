/*
 * Purifies thoughts into gems, wears them or breaks them down, and lets the automatic mode do so
 * by itself, with its filters and with learning. `gem` makes gems for the role, `pending` reads
 * those that wait for a decision, and `leaveToItself` starts the automatic mode and closes the
 * screen. The state of that mode is `veinAutoInfo` among the statics of LyVein, not in an open
 * view, so it outlives the closed screen and is empty once the mode has ended.
 */
import { expect, test } from 'vitest';
import { ENTITIATTR } from '../../../src/vocabulary/constants/battle';
import { enterHub, type Player } from '../game';

const exciteItem = 120004;
const learnItem = 120005;

/**
 * Shared by the whole file and raised before use, so the first gem gets 700001 and no id comes
 * twice.
 */
let lastId = 700_000;
/** A gem as the server keeps it; `attrs` names the values that are not 0 by their places. */
const gem = ({
  attrs = {},
  ...more
}: {
  /**
   * Fields that are left out keep the defaults below, because what is given is spread over them
   * last.
   */
  slot?: string;
  quality?: number;
  setId?: number;
  /**
   * Becomes one text of 16 values joined by commas: `{ 0: 5, 6: 1.2 }` gives 5,0,0,0,0,0,1.2 and
   * nine more zeros.
   */
  attrs?: Readonly<Record<number, number>>;
} = {}) => ({
  gid: ++lastId,
  slot: 'qian',
  quality: 1,
  level: 1,
  setId: 0,
  attrs: Array.from({ length: 16 }, (_, place) => attrs[place] ?? 0).join(),
  ...more,
});

const openVeins = async (player: Player) => {
  player.tap('btn_gem');
  await player.until('LyVein');
  await player.run(1000);
};
const pending = (player: Player) => player.role.info.veinInfo.pendingGems;

test('a thought is purified and worn; the gem from before waits, and once it is gone the screen goes', async () => {
  const slots = ['qian', 'kan', 'gen', 'zhen', 'xun', 'li', 'kun', 'dui', 'guizang', 'xuanming', 'qiming', 'lihuo'];
  const player = await enterHub({
    allSystems: true,
    items: { [exciteItem]: 5, [learnItem]: 2 },
    prepare: ({ info }) => {
      // The first eight places have no set. Places 8 to 11 get 1, 2, 1, 2, so each set has two
      // gems, on which the bonus checked below rests.
      const sets = (index: number) => (index > 7 ? 1 + (index % 2) : 0);
      info.veinInfo.battleGems = slots.map((slot, index) =>
        gem({ slot, quality: 1 + (index % 9), setId: sets(index), attrs: { 0: 5, 6: 1.2 } }),
      );
    },
  });
  // Two gems of 离火朱雀.
  expect(player.role.info.playerEntityAttr[ENTITIATTR.CHANCE_VERTIGO - 1]).toBe('8');
  await openVeins(player);
  await player.picture('vein');
  player.tap('place1');
  await player.run(300);
  await player.picture('vein-tip1');
  player.tap('place8');
  await player.run(300);
  await player.picture('vein-tip');
  player.tap('btn_stimulate');
  await player.run(300);
  // Cancel declines only what the box offers; the purifying goes on to LyVeinChange.
  player.tap('LyMsgBox.btn_cancel');
  await player.until('LyVeinChange');
  await player.run(1000);
  await player.picture('vein-change');
  // Read before the gem is worn, since wearing it changes the list.
  const [drawn] = pending(player);
  player.tap('btn_attach');
  await player.run(800);
  // `discard: 0` keeps the gem that was worn before, so it waits in turn and has to be broken down
  // next.
  expect(player.sent('attachGems')).toEqual([{ discard: 0, gemsId: drawn?.gid }]);
  player.tap('btn_breakdown');
  await player.run(500);
  // The question does not come for every gem, so it is answered only if it is there.
  if (player.views().includes('LyMsgBox')) player.tap('LyMsgBox.btn_confirm');
  await player.until(() => !player.views().includes('LyVeinChange'));
  expect(player.views()).toContain('LyVein');
  expect(pending(player)).toEqual([]);
});

/** Starts the automatic mode, which keeps gems from a quality on, and closes the screen. */
const leaveToItself = async (player: Player, quality: string): Promise<void> => {
  await openVeins(player);
  player.tap('btn_auto');
  await player.until('LyVeinAuto');
  await player.run(600);
  await player.picture('vein-auto');
  // `expect.fail` never returns, so a missing window ends the test here and `settings` is known to
  // exist afterwards.
  const settings = player.client.opened('LyVeinAuto')?.parts.main.parts ?? expect.fail('no settings');
  // The value is set on the box itself, without opening its list.
  settings.cbox_quality.value = quality;
  player.tap('btn_start');
  await player.run(300);
  player.tap('LyVein.btn_close');
};

test('the automatic mode throws poor gems away behind the closed screen, and the hub tells of a good one', async () => {
  const player = await enterHub({
    allSystems: true,
    items: { [exciteItem]: 60 },
    prepare: ({ info }) => {
      info.base.phase = 16;
    },
  });
  await leaveToItself(player, '3');
  // How many draws it takes for a good gem is open, so the limit is far longer than one draw
  // needs.
  await player.until(() => player.sees('group_gemTip'), 120_000);
  const drawn = player.sent('veinExcite').length;
  expect(drawn).toBeGreaterThan(2);
  // Every gem but the last was thrown away, so there is one request fewer than draws.
  expect(player.sent('discardGems')).toHaveLength(drawn - 1);
  expect(pending(player).map(({ quality }) => quality)).toEqual([3]);
  await player.picture('vein-found');

  // Looking in for a moment only does not lose it, nor does it end the mode.
  player.tap('btn_gem');
  await player.until('LyVein');
  // Closed before LyVeinChange has opened, so nothing is decided about the gem. The next visit
  // waits for that screen.
  player.tap('LyVein.btn_close');
  await player.run(500);
  expect([player.sees('group_gemTip'), player.sees('btn_gem.loader_spineEff')]).toEqual([true, true]);
  player.tap('btn_gem');
  await player.until('LyVeinChange');
  await player.run(600);
  await player.picture('vein-new');
  player.tap('btn_attach1');
  // Wearing the gem settles it, and the mode goes on with new draws by itself.
  await player.until(() => player.sent('veinExcite').length > drawn);

  // Without a gem worth keeping it goes on until nothing is left to purify with.
  const vein = player.client.statics('LyVein') ?? expect.fail('no veins');
  const best = 9;
  // Quality 9 is now asked for, so the mode no longer stops at the next gem of quality 3.
  if (vein.veinAutoInfo) vein.veinAutoInfo = { ...vein.veinAutoInfo, quality: best };
  await player.until(() => !vein.veinAutoInfo, 200_000);
  // Sixty items pay for sixty draws; one more request finds nothing left, and with it the mode
  // ends.
  expect([player.sent('veinExcite').length, player.sees('loader3D_autobtn')]).toEqual([61, false]);
});

test('a line that breaks at any moment does not end the automatic mode', async () => {
  const player = await enterHub({
    allSystems: true,
    items: { [exciteItem]: 200 },
    prepare: ({ info }) => {
      info.base.phase = 16;
    },
  });
  await leaveToItself(player, '9');
  for (let moment = 0; moment < 10; moment++) {
    // The pause grows by 190 each time, from 2000 to 3710, so the line breaks at a different point
    // of the draw's cycle.
    await player.run(2000 + 190 * moment);
    // In every second round the answer is held back, so that the break can fall between a request
    // and its answer.
    if (moment % 2) player.server.troubles.holdBack('veinExcite', 500);
    player.dropLine();
    await player.run(1500);
    player.server.troubles.clear();
    const before = player.sent('veinExcite').length;
    // Two more requests are awaited, because a single one could be just the repetition of the
    // interrupted draw.
    await player.until(() => player.sent('veinExcite').length > before + 1, 15_000);
  }
  expect(player.sees('btn_gem.loader_spineEff')).toBe(true);
});

test('filters are kept, and both must hold only while both are asked for', async () => {
  const player = await enterHub({
    allSystems: true,
    items: { [exciteItem]: 5 },
    prepare: ({ info }) => {
      info.base.phase = 16;
      // One level below the 30 that the third count asks for.
      info.veinInfo.veinLevel = 29;
    },
  });
  // Opens both screens and returns the live controls, so a second call after closing shows what
  // was kept.
  const settings = async () => {
    await openVeins(player);
    player.tap('btn_auto');
    await player.until('LyVeinAuto');
    await player.run(600);
    return player.client.opened('LyVeinAuto')?.parts.main.parts ?? expect.fail('no settings');
  };
  const before = await settings();
  expect([before.btn_ts.enabled, before.btn_ts.selected, before.btn_h.selected]).toEqual([false, false, false]);
  // The order counts: btn_ts is disabled at first and can be ticked only after the filters that it
  // joins.
  for (const tick of ['btn_combatPower', 'btn_attr1', 'btn_ts', 'btn_zuhe']) player.tap(tick);
  await player.picture('vein-filters');
  player.tap('cbox_count');
  await player.run(200);
  // The rows of an opened list are touched by their position on the screen, a little inside the
  // corner. The row is locked, so the value stays '1'.
  const third = before.cbox_count.list?.getRow(2)?.localToGlobal(20, 20) ?? expect.fail('no counts');
  player.screen.touch('begin', third.x, third.y);
  player.screen.touch('end', third.x, third.y);
  expect([player.tip(), before.cbox_count.value]).toEqual(['达到30后解锁', '1']);
  player.tap('btn_speed');
  expect(before.btn_speed.selected).toBe(false);
  // The life card allows it.
  await player.until('LyPayExquisite');
  await player.run(500);
  player.tap('LyPayExquisite.btn_close');
  await player.run(300);
  player.tap('LyVeinAuto.btn_close');
  player.tap('LyVein.btn_close');
  await player.run(300);

  const after = await settings();
  expect([after.btn_combatPower, after.btn_attr1, after.btn_ts, after.btn_zuhe].every(tick => tick.selected)).toBe(true);
  player.tap('btn_combatPower');
  player.tap('btn_start');
  // With one filter unticked there is nothing left to join, so `isAnd` is -1 although btn_ts had
  // been ticked. Count and speed are still 1, as both changes were refused.
  expect(player.client.statics('LyVein')?.veinAutoInfo).toMatchObject({ isAnd: -1, combatPower: false, isAttr1: true, count: 1, speed: 1 });
});

test('learning takes all items at once, and better gems become more likely', async () => {
  const player = await enterHub({ allSystems: true, items: { [learnItem]: 10 } });
  await openVeins(player);
  player.tap('btn_satori');
  await player.until('LyVeinSatori');
  await player.run(700);
  await player.picture('vein-learning');
  expect([player.text('list_gl[0].label_now'), player.text('list_gl[0].next')]).toEqual(['69.3%', '66.15%']);
  // All ten items are chosen from the start. One less makes 9, which go in a single request, and
  // one item remains to be offered.
  player.tap('btn_jian');
  player.tap('btn_use');
  await player.run(1000);
  expect(player.sent('veinLearn')).toEqual([{ count: 9 }]);
  expect([player.text('label_nowLearn'), player.text('label_useNumber')]).toEqual(['9', '使用数量:1']);
  player.role.info.veinInfo.learnLevel = 31_765;
  // The level was changed on the role directly; the client learns of it when it connects again
  // after the break.
  player.dropLine();
  await player.run(3000);
  player.tap('btn_use');
  expect(player.tip()).toBe('已达到最大等级');
});
