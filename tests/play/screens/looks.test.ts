/*
 * Plays the character screen against a running server: frames and appearances are unlocked, worn
 * and lost again, and the character is changed for another. Each test enters with the items it is
 * going to spend, taps through the views, and compares what the screen says with the role on the
 * server or with the data the client keeps. The taps build on each other, because each works on
 * the view and tab that the one before left open. Combat power is read before and after a step to
 * show that a bonus counts at once.
 */
import { expect, test } from 'vitest';
import { enterHub, type Player, type RoleOptions } from '../game';
import { comeBack } from '../steps';

const robe = 160103;
const frameItem = 160202;

const enterPavilion = async (options: RoleOptions): Promise<Player> => {
  const player = await enterHub(options);
  player.tap('btn_home');
  await player.until('LyHomeList');
  player.tap('list_item[4].btn_challenge');
  await player.until('LyCharacter');
  await player.run(1500);
  return player;
};
/**
 * Runs the game for 800 ms after the tap, so that the answer and the change on the screen are
 * there before the next line looks.
 */
const tap = async (player: Player, part: string): Promise<void> => {
  player.tap(part);
  await player.run(800);
};

/**
 * Turned into a number because the record can hold it as a string, and as strings '999' would rank
 * above '1000'.
 */
const power = (player: Player): number => Number(player.role.info.base.combatPower);

test('a frame and an appearance are unlocked and worn: marks, bonuses and combat power follow at once, and stay', async () => {
  const player = await enterPavilion({ level: 30, items: { [robe]: 2, [frameItem]: 1 } });
  await player.picture('looks');
  const before = power(player);
  await tap(player, 'btn_upLevel');
  await tap(player, 'btn_upLevel');
  expect(player.text('group_model.label_attr2')).toContain('强化战斗抗性 +2%(下级：[color=#2b841c]+3%');
  const raised = power(player);
  expect(raised).toBeGreaterThan(before);
  // Two robes were given and the first two taps used them up, so the third is refused and the
  // power has to stay exactly at `raised`.
  await tap(player, 'btn_upLevel');
  expect([player.tip(), power(player)]).toEqual(['需要的物品数量不够', raised]);
  await tap(player, 'group_model.btn_alter');
  expect([player.tip(), player.sees('list_activity[0].img_select')]).toEqual(['幻化成功', true]);

  await tap(player, 'btn_tx');
  await player.picture('looks-heads');
  await tap(player, 'btn_headK');
  await tap(player, 'list_headIcon2[1]');
  await tap(player, 'btn_unlock');
  expect(power(player)).toBeGreaterThan(raised);
  await tap(player, 'group_head.btn_alter');
  await player.picture('looks-frames');
  expect([player.text('group_head.label_num'), player.sees('list_headIcon2[0].img_select')]).toEqual(['已经拥有1/3', true]);
  await tap(player, 'group_head.btn_attr');
  await player.until('LyDetailAttr');
  await player.run(500);
  await player.picture('looks-bonuses');
  expect(player.text('list_attr1[0].label_txt')).toBe('生命 +2000');
  await tap(player, 'LyDetailAttr.btn_close');
  await tap(player, 'btn_close1');
  await player.picture('looks-hub');

  // What counts after the return is the client's own copy, not the role on the server: the choice
  // must have been kept and told to the client again.
  await comeBack(player);
  const { appearance, avatarBorder } = player.client.GameServerData.getInstance().getPlayerFullInfo().base;
  expect([appearance, avatarBorder]).toEqual([1003, 12]);
});

test('who joins the player lends his face; a frame for some days ends with them', async () => {
  const moonFrame = 160203;
  const player = await enterPavilion({ items: { 11001: 1, 20018: 1, [moonFrame]: 2 } });
  await tap(player, 'btn_tx');
  expect(player.text('group_head.label_num')).toBe('已经拥有3/86');
  await tap(player, 'btn_headK');
  await tap(player, 'list_headIcon2[0]');
  await tap(player, 'btn_unlock');
  await tap(player, 'group_head.btn_alter');
  // This is the server's own record and not a copy, so the checks after the clock has moved see
  // what became of the same object.
  const { base } = player.role.info;
  const strong = power(player);
  expect(base.avatarBorder).toBe(13);
  await player.picture('looks-moon');

  // The world's clock leaps 32 * 24 * 3600 = 2764800 seconds, which is 32 days and more than the
  // frame lasts.
  player.server.world.clockOffset += 32 * 24 * 3600;
  await comeBack(player);
  expect(base.avatarBorder).toBe(0);
  expect(power(player)).toBeLessThan(strong);
  player.client.open('LyCharacter');
  await player.run(1500);
  await tap(player, 'btn_tx');
  await tap(player, 'btn_headK');
  await tap(player, 'list_headIcon2[0]');
  // The second of the two moon frames pays for this, now that the first has run out.
  await tap(player, 'btn_unlock');
  expect(player.text('group_head.label_num')).toBe('已经拥有1/3');
});

test('who becomes somebody else wears the clothes of his phase', async () => {
  // The role starts in appearance 1, so the 0 expected below can only come from the change of
  // character.
  const player = await enterHub({ level: 30, items: { 160102: 1 }, prepare: ({ info }) => Object.assign(info.base, { appearance: 1 }) });
  player.client.open('LyChangeCharacter');
  await player.run(1000);
  await tap(player, 'list_player[1]');
  await player.picture('looks-change');
  await tap(player, 'btn_changeCharacter');
  const { base } = player.client.GameServerData.getInstance().getPlayerFullInfo();
  expect([base.character, base.appearance, player.views().at(-1)]).toEqual([3, 0, 'LyMainPage']);
  await player.picture('looks-changed');
  player.client.open('LyCharacter');
  await player.run(1000);
  await tap(player, 'btn_modelSuit');
  expect(player.sees('list_activity[0].img_suo')).toBe(false);
  await player.picture('looks-suits');
});
