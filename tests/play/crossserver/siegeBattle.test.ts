/*
 * Plays the clan siege through the client's screens against a test server, checking labels, tips
 * and pictures on the way. Most tests start with `enterField`, which leads from the hub to the
 * battlefield in a chosen phase; taps then drive the client, while `cityAt`, `weaken`, `fighterOf`
 * and `siegeOf` reach straight into the server's state to read it or to prepare an outcome. The
 * siege is moved on with `nextSiegePhase` instead of waiting for its dates. The waits between taps
 * matter, because a screen has to be there before its buttons can be tapped.
 */
import { expect, test } from 'vitest';
import { pouchOf, tokenPlace } from '../../../server/features/siege/pouch';
import { fighterOf, siegeOf } from '../../../server/features/siege/siege';
import type { Player } from '../game';
import { seen } from '../steps';
import { enterSiege, nextSiegePhase } from './siege';

/** From the hub to the battlefield, with tallies and tokens to spare. */
const enterField = async (phase: Parameters<typeof enterSiege>[0], options: Parameters<typeof enterSiege>[1] = {}): Promise<Player> => {
  // The `prepare` below stands after the spread, so it replaces one that came in `options`; a test
  // that needs its own preparation has to call `enterSiege` itself.
  const player = await enterSiege(phase, {
    ...options,
    prepare(role) {
      // Writes only these two places of the pouch and leaves other tokens as they are.
      // `enterSiege` calls this after the role has joined the clan, and before the client opens
      // the siege.
      Object.assign(pouchOf(role).tokens, { [tokenPlace.tally]: 5, [tokenPlace.command]: 3 });
    },
  });
  player.client.open('LyGrabCity');
  await player.until('LyGrabCity');
  await player.run(900);
  // Either result popup may lie over the city screen, depending on the phase. An open one is
  // tapped away first, since it would keep `btn_join` from being reached; a tap on one that is not
  // there would fail the test.
  for (const popup of ['LyItemRewardCityWin', 'LyItemRewardCityLose']) {
    if (player.views().some(view => view === popup)) player.tap(`${popup}.btn_back`);
  }
  await player.run(300);
  player.tap('LyGrabCity.btn_join');
  await player.until('LyGrabCityZone');
  await player.run(1500);
  return player;
};

/**
 * Finds the server's city behind a row of the list by the name the player reads there, so the
 * battlefield has to be open. Rows count from 0, and a name that no city bears fails the test at
 * once.
 */
const cityAt = (player: Player, row: number) => {
  const name = player.text(`LyGrabCityZone.list_city[${row}].label_name`);
  return siegeOf(player.server).cities.find(city => city.name === name) ?? expect.fail(`no city belongs to ${name}`);
};
/** So much life is left to each defender of a city. */
const weaken = (player: Player, row: number, ...lives: readonly number[]): void => {
  // Lives are matched to defenders by place, and a defender without a number gets 0. With 10,000
  // and 8000 the first two places can still fight and the rest are down. Places that hold no
  // `life` are skipped.
  for (const [place, { life }] of cityAt(player, row).defenders.entries()) if (life) life.left = lives[place] ?? 0;
};

/**
 * The name tells the two outcomes apart: in the tests `LyItemReward` follows a blow or weapon that
 * leaves the defender standing, `LyItemRewardCity` one that fells him. Waiting for the wrong one
 * fails the test. The screen is closed again, so that the next tap reaches what lies beneath.
 */
const takeReward = async (player: Player, name: 'LyItemReward' | 'LyItemRewardCity'): Promise<void> => {
  await player.until(name);
  await player.run(1500);
  await player.picture(`siege-${name}`);
  player.tap(`${name}.btn_back`);
  await player.run(600);
};

/**
 * Twelve names, a hero and a heroine for each of the six looks: `js_hero_1`, `js_heroine_1`,
 * `js_hero_2` and so on.
 */
const looks = [1, 2, 3, 4, 5, 6].flatMap(look => [`js_hero_${look}`, `js_heroine_${look}`]);

// The same battle is played twice, first with fourteen animations missing and then with none, so a
// blow has to lead to its reward even when nothing can be drawn for it. The first column only
// fills in the title.
test.each([
  ['without the files of its effects and fighters', ['zd_gcld_shouji_1', 'zd_gcld_xuli_1', ...looks]],
  ['as it is drawn', []],
])('defenders fall one after the other until the city is destroyed, %s', async (_, missing) => {
  // Only the `.json` of an animation is withheld: `zd_gcld_xuli_1` becomes
  // `spine/zd_gcld_xuli_1/zd_gcld_xuli_1.json`.
  const broken = new Set(missing.map(name => `spine/${name}/${name}.json`));
  const player = await enterField('battle1', { broken });
  await player.picture('siege-field');
  player.tap('list_city[1].loader_city');
  weaken(player, 1, 10_000, 8000);
  await seen(player, 'siege-attack', 'LyGrabCityBattle');
  // The name shows who is standing. The first blow must leave some of his 10,000, so the name
  // stays; the second fells him, so it changes; the third has to take the next defender's whole
  // 8000, after which nobody is left and the city is lost. A change to the strength of a level 100
  // player can upset this count.
  const first = player.text('label_atkPeopleName');

  player.tap('btn_attack');
  await player.run(600);
  await player.picture('siege-hit');
  expect(player.sees('group_hf')).toBe(true);
  await takeReward(player, 'LyItemReward');
  expect(player.text('label_atkPeopleName')).toBe(first);
  player.tap('btn_attack');
  await takeReward(player, 'LyItemRewardCity');
  expect(player.text('label_atkPeopleName')).not.toBe(first);
  player.tap('btn_attack');
  await takeReward(player, 'LyItemRewardCity');
  await player.picture('siege-destroyed');
  expect(player.sees('label_cityLose')).toBe(true);
  expect(player.sees('btn_attack')).toBe(false);
  player.tap('btn_close');
  await player.run(900);
  await player.picture('siege-ruin');
  player.tap('list_city[1].loader_city');
  await player.run(100);
  expect(player.tip()).toBe('无法攻击已被摧毁的城池');
});

const openWeapons = async (player: Player): Promise<void> => {
  player.tap('btn_gongcheng');
  await seen(player, 'siege-weapons', 'LyGrabCityWeapon');
};

test('rocks fall on several cities and an arrow on one, which nobody can disturb; whoever skips that has the reward at once', async () => {
  const player = await enterField('battle1');
  await openWeapons(player);
  player.tap('list_weapon[1].btn_use');
  await player.run(900);
  await player.picture('siege-rocks');
  // The rocks are still falling 900 ms after the tap, and a tap on a covered button throws; that
  // is how the test proves that the scene cannot be disturbed.
  expect(() => player.tap('LyGrabCityZone.btn_rank')).toThrow();
  await takeReward(player, 'LyItemReward');

  await openWeapons(player);
  // This weapon needs a target, so its button opens a list of cities first, whereas
  // `list_weapon[1]` strikes without asking.
  player.tap('list_weapon[0].btn_use');
  await seen(player, 'siege-targets', 'LyGrabCityWeaponAtk');
  player.tap('list_all[1].btn_atk');
  await player.run(700);
  await player.picture('siege-arrow');
  await takeReward(player, 'LyItemReward');

  await openWeapons(player);
  player.tap('btn_skipAnim');
  player.tap('list_weapon[1].btn_use');
  await takeReward(player, 'LyItemReward');
  // With the animation skipped the weapon screen stays open, and once the reward is closed it is
  // the topmost view again.
  expect(player.views().at(-1)).toBe('LyGrabCityWeapon');
  expect(player.text('list_weapon[0].group_need.label_number')).toContain('0/1');
  player.tap('list_weapon[1].btn_use');
  await player.run(200);
  await player.picture('siege-no-token');
});

test('the battlefield follows the phases while it is open, and every screen of the battle outlives a broken line', async () => {
  const player = await enterField('ready1');
  player.tap('list_city[1].loader_city');
  await player.run(100);
  expect(player.tip()).toBe('无法攻击处于保护的帮派');
  await openWeapons(player);
  player.tap('list_weapon[0].btn_use');
  await player.run(100);
  expect(player.tip()).toBe('备战期无法使用攻城利器');
  player.tap('LyGrabCityWeapon.btn_close');
  await player.run(600);
  await player.picture('siege-truce');

  // The battlefield is still open here and is not entered anew, so it has to take up the new phase
  // by itself.
  await nextSiegePhase(player);
  await player.run(600);
  await player.picture('siege-begun');
  player.tap('btn_zhanbao');
  await seen(player, 'siege-no-report', 'LyGrabCityBattleLog');
  player.tap('LyGrabCityBattleLog.btn_close');
  await player.run(600);
  player.tap('btn_rank');
  await player.until('LyGrabCityGroup');
  await player.run(600);
  player.client.open('LyGrabCityWeapon');
  await player.run(600);
  // Two screens lie over the battlefield when the line breaks. After eight seconds to reconnect,
  // closing first one and then the other proves that both are still there, as a tap on a missing
  // screen would throw.
  player.dropLine();
  await player.run(8000);
  player.tap('LyGrabCityWeapon.btn_close');
  await player.run(600);
  await player.picture('siege-group-again');
  player.tap('LyGrabCityGroup.btn_close');
  await player.run(600);
  player.tap('list_city[1].loader_city');
  await player.until('LyGrabCityBattle');
  player.dropLine();
  await player.run(8000);
  await player.picture('siege-attack-again');
  player.tap('btn_attack');
  await takeReward(player, 'LyItemReward');
  player.tap('LyGrabCityBattle.btn_close');
  await player.run(600);
  player.tap('btn_zhanbao');
  await player.until('LyGrabCityBattleLog');
  player.tap('btn_jg');
  await player.run(900);
  await player.picture('siege-report');
  // The report lists the blow just struck, and its button leads back to the battle screen, which
  // opens over the report; hence the two are closed in that order.
  player.tap('list_all[0].btn_atk');
  await player.until('LyGrabCityBattle');
  player.tap('LyGrabCityBattle.btn_close');
  await player.run(900);
  player.tap('LyGrabCityBattleLog.btn_close');
  await player.run(600);

  player.tap('btn_rank');
  await player.until('LyGrabCityGroup');
  // Whoever has done the most harm comes further.
  const { city } = fighterOf(player.server, player.role) ?? expect.fail();
  // Far more harm than any rival can have done, set before the phase ends, because the next phase
  // sorts the clans by it. The group screen stays open meanwhile and has to show the new group
  // without being opened again.
  city.harm = 1e9;
  await nextSiegePhase(player);
  await player.run(900);
  expect(player.text('LyGrabCityGroup.label_groupName')).toBe('A-问鼎战场');
  player.tap('LyGrabCityGroup.btn_close');
  await player.run(600);
  await player.picture('siege-second');
  expect(player.text('main_ui.cbox_group')).toBe('A-问鼎战场');
});

test('who takes part is ranked by power, later players and clans by what they have done', async () => {
  const player = await enterSiege('signUp');
  player.client.open('LyGrabCity');
  await player.until('LyGrabCity');
  await player.run(900);
  player.tap('label_goJoin');
  await seen(player, 'siege-candidates', 'LyGrabCityRank');
  player.tap('LyGrabCityRank.btn_close');
  await player.run(600);
  await nextSiegePhase(player);
  await nextSiegePhase(player);
  player.tap('LyGrabCity.btn_rank');
  await seen(player, 'siege-no-players', 'LyGrabCityRank');
  player.tap('LyGrabCityRank.btn_close');
  await player.run(600);
  await nextSiegePhase(player);
  player.tap('LyGrabCity.btn_rank');
  await seen(player, 'siege-players', 'LyGrabCityRank');
  player.tap('btn_bp');
  await player.run(900);
  await player.picture('siege-clans');
  player.tap('LyGrabCityRank.btn_close');
  await player.run(600);

  player.tap('LyGrabCity.btn_fenzu');
  await player.until('LyGrabCityGroup');
  await player.run(900);
  player.tap('cbox_group');
  await player.run(600);
  await player.picture('siege-groups');
});

test('a clan that only fills up a group stands behind the own one on the field, and in no ranking', async () => {
  const player = await enterSiege('battle1');
  const own = fighterOf(player.server, player.role)?.city;
  // The last other clan in the same group is taken, so that its place directly behind the own clan
  // comes from the sorting and not from where it stood before.
  const stopgap = siegeOf(player.server).cities.findLast(city => city !== own && city.packet === own?.packet);
  if (!own || !stopgap) expect.fail('the own clan has no rivals');
  // A `serverId` of 0 marks a clan as a mere filler, which the field shows as `虚境服`. It has to be
  // set before the client opens the field and fetches the cities.
  Object.assign(stopgap, { serverId: 0 });
  player.client.open('LyGrabCityZone');
  await player.until('LyGrabCityZone');
  await player.run(900);
  expect([0, 1].map(row => player.text(`list_city[${row}].label_name`))).toEqual([own.name, stopgap.name]);
  expect(player.text('list_city[1].label_severName')).toBe('虚境服');
  player.tap('btn_rank');
  await seen(player, 'siege-group', 'LyGrabCityGroup');
  const rows = [0, 1, 2, 3, 4];
  expect(rows.map(row => player.text(`list_item[${row}].label_name`))).not.toContain(stopgap.name);
  expect(rows.map(row => player.sees(`list_item[${row}].img_up`))).toEqual([true, true, true, false, false]);
});

test('the last blow of a battle is seen, and whoever strikes again reads that the clans prepare', async () => {
  const player = await enterField('battle1');
  player.tap('list_city[1].loader_city');
  await player.until('LyGrabCityBattle');
  await player.run(600);
  player.tap('btn_attack');
  await player.run(300);
  // The phase ends 300 ms after the blow, before its reward has appeared. The reward must still
  // come, and only the next blow is refused.
  await nextSiegePhase(player);
  await takeReward(player, 'LyItemReward');
  player.tap('btn_attack');
  await player.run(100);
  expect(player.tip()).toBe('备战期间无法操作');
});

test('when all is over the field still tells the place in the group, not that among all clans', async () => {
  const player = await enterSiege('battle1');
  const { city } = fighterOf(player.server, player.role) ?? expect.fail();
  for (let phase = 0; phase < 3; phase++) await nextSiegePhase(player);
  // The last of its group, and of all.
  Object.assign(city, { harm: -1, score: 0 });
  player.client.open('LyGrabCityZone');
  await player.until('LyGrabCityZone');
  await player.run(900);
  // Counted after the last phase change, with the stage the city has by then. The own city is
  // among them, so the count is also the last place: in a group of five the label has to read 5,
  // while the place among all clans would be a higher number wherever there are more groups.
  const rivals = siegeOf(player.server).cities.filter(({ stage, packet }) => stage === city.stage && packet === city.packet);
  expect(player.text('main_ui.label_rank')).toBe(`分组排名: ${rivals.length}`);
});
