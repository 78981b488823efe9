import { expect } from 'vitest';
import { taskState } from '../../src/vocabulary/constants/tasks';
import type { ViewName } from '../../src/vocabulary/views';
import type { Player } from './game';
import { isTalking } from './guided';

/** Where one leaves a screen: the first that can be tapped. */
const exits = ['btn_close', 'btn_back', 'btn_close1', 'btn_close2'] as const;
/** Where the hub's red dots lead to strength. */
const growing = ['btn_stage', 'btn_evolution', 'btn_adventure', 'btn_pet', 'loader_elite', 'btn_mount'] as const;
/** What floats by and asks for nothing. */
const passing = /^Fm|^LyItemRewardForge$/;
/** So long nobody looks at one screen that neither moves on nor can be left. */
const patience = 60_000;
/** Then one has tried enough there. */
const interest = 5000;
/** Whoever can't do what is asked for fishes for a while before trying again. */
const between = 30_000;

/** A part that still moves, or is covered for a moment, is tapped the next time. */
export const tries = (player: Player, path: string): boolean => {
  if (!player.sees(path)) return false;
  try {
    player.tap(path);
    return true;
  } catch {
    return false;
  }
};

/** Taps what the tutorial points at. */
export const followFinger = (player: Player): void => {
  const { x, y, width, height } = player.box('LyGuideStart.loader_spine_hand');
  for (const phase of ['begin', 'end'] as const) player.screen.touch(phase, x + width / 2, y + height / 2);
};

const isRed = (player: Player, path: string): boolean => player.sees(`${path}.img_red_point`);
const triesRed = (player: Player, ...paths: readonly string[]): boolean => paths.some(path => isRed(player, path) && tries(player, path));

/** Claims what was done for the next phase, and goes up when that was all. */
const breakThrough = (player: Player): boolean => {
  const { breakTask } = player.role.info;
  const done = breakTask.findIndex(({ state }) => state === taskState.claimable);
  if (done >= 0) return tries(player, `LyBreakStage.group_task${done + 1}`);
  return breakTask.every(({ state }) => state === taskState.claimed) && tries(player, 'LyBreakStage.btn_up');
};

/** Parts that one taps before leaving a screen: the first that is there. Those behind a `?` only while they are red. */
const ways: Partial<Record<ViewName, readonly string[]>> = {
  LyCreateGift: ['btn_get'],
  LyMsgBox: ['btn_confirm'],
  LyBattleMain: ['btn_skip'],
  LyStage: ['?btn_battle', '?btn_reward'],
  LyStageReward: [0, 1, 2, 3].map(row => `?list_reward[${row}].btn_take`),
  LyEvolution: ['btn_sure', '?btn_addSpeed', '?btn_up'],
  LyPet: ['?btn_leveluppet'],
  LyMount: ['?btn_uplevel'],
  LyVein: ['?btn_stimulate'],
  LyVeinChange: ['btn_attach1', 'btn_breakdown'],
  LyVeinSatori: ['btn_use'],
  LyEliteDraw: ['btn_five'],
  LyEliteMonster: ['?list_allEditMo[0]'],
  LyEliteInfo: ['?btn_up'],
  LyChallengeDuelMatch: ['list_match[4].btn_challenge'],
  LyActivityKingMonster: [0, 1, 2, 3].map(row => `list_king[${row}].btn_challenge`),
  LyHavenManage: ['btn_gy'],
  LyHavenResInfo: ['btn_go'],
  LyClanJoin: ['main.btn_joinClan'],
  LyCompanion: ['?list_companion[0]'],
  LyCompanionInfo: ['btn_lock', 'btn_increaseCompanionLiking'],
};

const looksAround = (player: Player, view: ViewName): boolean =>
  (ways[view] ?? []).some(way => (way.startsWith('?') ? triesRed(player, `${view}.${way.slice(1)}`) : tries(player, `${view}.${way}`)));

/** Screens that want more than a tap. */
const deeds: Partial<Record<ViewName, (player: Player, view: ViewName) => unknown>> = {
  LyGuideStart: player => (isTalking(player) ? tries(player, 'LyGuideStart.graph_back') : followFinger(player)),
  LyAttachEquip(player) {
    const isBetter = (player.role.info.forgeEquips[0]?.diffCombatPower ?? 0) > 0;
    return tries(player, 'LyAttachEquip.btn_attach1') || tries(player, `LyAttachEquip.${isBetter ? 'btn_attach' : 'btn_breakdown'}`);
  },
  async LyGoldFingerSucc(player) {
    await player.run(1500);
    if (player.views().includes('LyGoldFingerSucc')) await player.drag('LyGoldFingerSucc.loader_spine_main', 0, 900);
  },
  LyBreakStage: breakThrough,
  // In a neighbour's yard the finger leaves him alone with the goods. Whoever has sent all guards goes home.
  LyHaven: player =>
    !player.sees('LyHaven.btn_refresh') &&
    !player.text('LyHaven.label_free').includes('【0】') &&
    [1, 2, 3, 4, 5, 6].some(track => !player.sees(`LyHaven.item${track}.grip.group_up`) && tries(player, `LyHaven.item${track}.grip`)),
};

/**
 * Plays as somebody who has read nothing: taps the main task, does what the finger points at, looks where it is red at the pond and
 * on the road, wears what is better, leaves every screen again, and fishes on.
 */
export const wander = async (player: Player, until: () => boolean): Promise<void> => {
  const pause = 400;
  let last: ViewName | undefined;
  /** The task is done, or something has run out: back to the lake. */
  let isThrough = false;
  let [seenFor, asked, looked] = [0, between, 0];
  const atHub = (isDone: boolean): void => {
    isThrough = false;
    if (isDone) tries(player, 'group_task.img_di');
    else if (asked >= between) {
      asked = 0;
      tries(player, 'group_task.img_di');
    } else if (looked >= between && triesRed(player, ...growing)) looked = 0;
    else tries(player, 'btn_operate');
  };
  const elsewhere = async (view: ViewName): Promise<void> => {
    const leave = (): boolean => exits.some(exit => tries(player, `${view}.${exit}`));
    if ((isThrough || seenFor > interest) && leave()) return;
    if ((await (deeds[view] ?? looksAround)(player, view)) === false) leave();
  };
  while (!until()) {
    const view = player.views().findLast(name => !passing.test(name));
    const isDone = player.role.info.mainState === taskState.claimable;
    seenFor = view === last ? seenFor + pause : 0;
    last = view;
    isThrough ||= isDone || view === 'LyGuideGetItem';
    if (view === 'LyMainPage') atHub(isDone);
    else if (seenFor > patience) expect.fail(`there is no way on from ${view}`);
    else if (view) await elsewhere(view);
    await player.run(pause);
    asked += pause;
    looked += pause;
  }
};
