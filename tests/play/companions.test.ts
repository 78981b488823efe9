/*
 * Plays one outing with the companions, from the home list over the map to the thing found, and
 * checks the stamina it costs and the time until it is back.
 */
import { expect, test } from 'vitest';
import { enterHub, type Player } from './game';

const [cake, kite, wine, bell] = [120017, 120018, 120022, 150001];

/** Through the home menu to the beasts. */
const visit = async (options: Parameters<typeof enterHub>[0]): Promise<Player> => {
  const player = await enterHub({ allSystems: true, level: 30, ...options });
  player.tap('btn_home');
  await player.until('LyHomeList');
  await player.run(500);
  // The way to the companions is the third row of the home list; another order there would lead
  // elsewhere.
  player.tap('list_item[2].btn_challenge');
  await player.until('LyCompanion');
  await player.run(1500);
  return player;
};

const friend = (companionId: number, more: object = {}) => ({
  ...{ companionId, level: 0, liking: 0, phase: 0, duelPhase: 0, skinId: 0 },
  ...more,
});

test('an outing leads to where something was found, and stamina comes back', async () => {
  const player = await visit({ items: { [wine]: 3 } });
  await player.picture('companions');
  player.tap('btn_yl');
  await player.run(500);
  await player.picture('companion-map');
  // With full stamina the label says so and counts nothing down.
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
  // The tip shown is the key to the place: its entry in the locale data names what can be found
  // there, and the newest item of the player has to be among it.
  const tip = player.text('LyItemRewardExplore.label_dec');
  const found = player.client.LocaleData.getCompanionExplore().find(place => place.tip === tip);
  const [thing] = player.client.GameServerData.getInstance().getPlayerFullInfo().items.slice(-1);
  expect(found?.item).toContain(String(thing?.protoId));
  player.tap('LyItemRewardExplore.btn_back');
  await player.run(2000);
  expect(player.text('btn_addExploreStamina')).toBe('体力: 10/11');
  // One point was spent, so a countdown from half an hour has just begun. The seconds are left
  // open, because they depend on how long the views took.
  expect(player.text('label_time')).toMatch(/^29:\d\d恢复1点体力$/);

  player.tap('btn_buy');
  await player.until('LyCompanionUse');
  await player.run(800);
  await player.picture('companion-wine');
}, 60_000);
