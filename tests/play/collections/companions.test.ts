/*
 * Follows the beasts of the home menu through the client: outings that cost stamina, presents that
 * raise the liking, and duels. In all but the last test, visit opens LyCompanion for a role that
 * the test has equipped, and the steps then check the texts on the screen as well as the role's
 * own data. The last test starts from the task instead and lets the guide lead the way to the
 * first outing.
 */
import { expect, test } from 'vitest';
import { taskState } from '../../../src/vocabulary/constants/tasks';
import { enterHub, type Player } from '../game';

const [cake, lantern, wine, bell] = [120017, 120019, 120022, 150001];

/** Through the home menu to the beasts. */
const visit = async (options: Parameters<typeof enterHub>[0]): Promise<Player> => {
  // The options come last, so a test can override the level or the open systems.
  const player = await enterHub({ allSystems: true, level: 30, ...options });
  player.tap('btn_home');
  await player.until('LyHomeList');
  await player.run(500);
  player.tap('list_item[2].btn_challenge');
  await player.until('LyCompanion');
  await player.run(1500);
  return player;
};

const friend = (companionId: number, more: object = {}) => ({
  companionId,
  level: 0,
  liking: 0,
  phase: 0,
  duelPhase: 0,
  skinId: 0,
  ...more,
});

test('an outing leads to where something was found, and stamina comes back', async () => {
  const player = await visit({ items: { [wine]: 3 } });
  await player.picture('companions');
  player.tap('btn_yl');
  await player.run(500);
  await player.picture('companion-map');
  expect([player.text('btn_addExploreStamina'), player.text('label_time')]).toEqual(['体力: 11/11', '体力已满']);
  player.tap('group_place2');
  await player.until('LyCompanionTravel');
  await player.run(800);
  await player.picture('companion-place');
  player.tap('LyCompanionTravel.btn_close1');
  await player.run(300);

  player.tap('btn_addExploreStamina');
  await player.run(600);
  await player.picture('companion-way');
  await player.until('LyItemRewardExplore');
  await player.run(1500);
  await player.picture('companion-found');
  // The tip shown with the find identifies the place: the table entry with the same tip says what
  // can be found there. The thing itself is taken from the end of the role's items, and its
  // protoId must occur in that entry. An unknown tip leaves found undefined, and the expectation
  // fails.
  const tip = player.text('LyItemRewardExplore.label_dec');
  const found = player.client.LocaleData.getCompanionExplore().find(place => place.tip === tip);
  const [thing] = player.client.GameServerData.getInstance().getPlayerFullInfo().items.slice(-1);
  expect(found?.item).toContain(String(thing?.protoId));
  player.tap('LyItemRewardExplore.btn_back');
  await player.run(2000);
  expect(player.text('btn_addExploreStamina')).toBe('体力: 10/11');
  // Only the minutes are fixed; the seconds depend on how much game time has passed since the
  // outing began.
  expect(player.text('label_time')).toMatch(/^29:\d\d恢复1点体力$/);

  player.tap('btn_buy');
  await player.until('LyCompanionUse');
  await player.run(800);
  await player.picture('companion-wine');
});

test('a beast gets back what it has lost, becomes a friend, and likes presents', async () => {
  const player = await visit({ items: { [bell]: 1, [cake]: 12, [lantern]: 27 } });
  expect(player.sees('list_companion[0].img_itemIcon')).toBe(true);
  player.tap('list_companion[0]');
  await player.until('LyCompanionInfo');
  await player.run(1500);
  await player.picture('companion-stranger');
  const before = Number(player.role.info.base.combatPower);
  player.tap('btn_lock1');
  await player.until('LyCompanionLock');
  await player.run(1500);
  await player.picture('companion-met');
  player.tap('LyCompanionLock.btn_close');
  await player.run(500);
  expect(player.role.info.items.some(({ protoId }) => protoId === bell)).toBe(false);

  player.tap('btn_increaseCompanionLiking');
  await player.run(700);
  await player.picture('companion-gift');
  expect(player.text('label_likingUp')).toBe('好感度提升10点');
  expect(player.text('label_likingDec')).toBe('好感等级达到20级解锁');
  player.tap('btn_isTen');
  player.tap('list_likingProp[2]');
  // Six presses are the limit, so a liking that doesn't rise can't loop for ever. The loop stops
  // once LyCompanionLevel has opened, and the wait below fails the test if it hasn't.
  for (let times = 0; times < 6 && !player.views().includes('LyCompanionLevel'); times++) {
    await player.run(2000);
    player.tap('btn_increaseCompanionLiking');
    await player.run(500);
  }
  await player.until('LyCompanionLevel');
  await player.run(1500);
  await player.picture('companion-closer');
  player.tap('LyCompanionLevel.btn_close');
  await player.run(500);
  expect(player.text('label_likingDec')).toBe('好感等级达到40级解锁');
  expect(Number(player.role.info.base.combatPower)).toBeGreaterThan(before);
  player.tap('btn_likingdDtails');
  await player.until('LyCompanionLiking');
  await player.run(1500);
  await player.picture('companion-liking');
  player.tap('LyCompanionLiking.btn_close1');
  await player.run(300);
  player.tap('LyCompanionInfo.btn_close1');
  await player.run(500);
  expect(player.text('LyCompanion.label_attr0')).toBe('生命+2%');
});

test('a beast that waits for nothing becomes a friend at once', async () => {
  const player = await visit({
    prepare({ info }) {
      info.companionData.companions = [];
      // The only counter left is that of beast 1, at 0 of 1. As there are no friends beforehand,
      // the role must end with exactly [1].
      info.companionData.companionCounter = [{ id: 1, counterKey: '', nowValue: 0, targetValue: 1 }];
    },
  });
  player.tap('list_companion[0]');
  await player.until('LyCompanionInfo');
  await player.run(1000);
  player.tap('btn_lock');
  await player.until('LyCompanionLock');
  await player.picture('companion-at-once');
  expect(player.role.info.companionData.companions.map(({ companionId }) => companionId)).toEqual([1]);
});

test('a won duel pays and leads to the next one; a lost one changes nothing', async () => {
  const player = await visit({
    prepare({ info }) {
      // The duel to fight next has the index duelPhase: 0 for beast 3, 4 for beast 6. Both lose
      // their counters below, so that neither is a friend and still awaited at once.
      info.companionData.companions = [friend(3, { level: 3 }), friend(6, { level: 3, duelPhase: 4 })];
      info.companionData.companionCounter = info.companionData.companionCounter.filter(({ id }) => id !== 3 && id !== 6);
    },
  });
  const fight = async (place: number, duel: number) => {
    player.tap(`list_companion[${place}]`);
    await player.until('LyCompanionInfo');
    await player.run(1000);
    player.tap('btn_battle');
    await player.until('LyCompanionBattle');
    await player.run(2500);
    await player.picture(`companion-duels-${duel}`);
    player.tap(`list_battle[${duel}].btn_battle`);
    await player.until('LyBattleResult', 60_000);
    await player.run(1500);
    await player.picture(`companion-fought-${duel}`);
    player.tap('LyBattleResult.btn_back');
    await player.run(1500);
    // Has to be read before the view closes. A won duel no longer offers its button, a lost one
    // still does.
    const isStillNext = player.sees(`list_battle[${duel}].btn_battle`);
    player.tap('LyCompanionBattle.btn_close1');
    await player.run(300);
    player.tap('LyCompanionInfo.btn_close1');
    await player.run(300);
    return isStillNext;
  };
  // The awaits run from left to right, so the second fight starts only after the first has closed
  // its views. The duel of beast 3 is won and its phase goes from 0 to 1; that of beast 6 is lost
  // and its phase stays at 4.
  expect([await fight(0, 0), await fight(1, 4)]).toEqual([false, true]);
  expect(player.role.info.companionData.companions.map(({ duelPhase }) => duelPhase)).toEqual([1, 4]);
});

test('the task of the first outing leads to it, and is done with it', async () => {
  const player = await enterHub({ task: 1076 });
  player.tap('group_task.img_di');
  // The guide has to show up again before each button, hence the wait in every round rather than
  // once ahead of the loop.
  for (const button of ['btn_home', 'list_item[2].btn_challenge', 'LyCompanion.btn_yl', 'btn_addExploreStamina']) {
    await player.until('LyGuideStart');
    await player.run(600);
    player.tap(button);
    await player.run(500);
  }
  await player.until('LyItemRewardExplore');
  // The task is fulfilled but not yet claimed, so its id is still 1076.
  expect(player.role.info).toMatchObject({ mainTaskId: 1076, mainState: taskState.claimable });
});
