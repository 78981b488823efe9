/*
 * Follows presents and rewards from the server's record to the claim in the view: the present for
 * a new role, the roadmap and the invitations. The tests change the role on the server, directly
 * or through deeds, and then check what the client offers. Lost connections and refused claims
 * matter most here, because a present must neither vanish nor be paid twice.
 */
import { expect, test } from 'vitest';
import { unlockSystems } from '../../../server/player/systems';
import { noteDeed } from '../../../server/player/tasks';
import { enterHub } from '../game';
import { closeReward, loseAnswer, tapEntry } from '../steps';

test('a new role finds a present; when the server keeps it, the game goes on, and it waits at the next login', async () => {
  // False means that the present has not been taken, which makes LyCreateGift open after entering.
  const player = await enterHub({ prepare: role => Object.assign(role.info, { isTakeCreateBonuses: false }) });
  await player.until('LyCreateGift');
  await player.run(1000);
  await player.picture('gift');
  // As if it had been handed out already.
  player.role.info.isTakeCreateBonuses = true;
  player.tap('btn_get');
  await player.run(2000);
  // The refused claim brings no reward view, and the present does not block the hub.
  expect(player.views().at(-1)).toBe('LyMainPage');

  // Open again on the server, so the next login must offer it once more.
  player.role.info.isTakeCreateBonuses = false;
  player.reload();
  await player.until('LyLoginNotice');
  player.tap('btn_close');
  player.tap('btn_login');
  await player.until('LyCreateGift');
  await player.run(1000);
  player.tap('btn_get');
  await closeReward(player);
  expect(player.views().at(-1)).toBe('LyMainPage');
  // A single payment of 100; the refused claim added nothing.
  expect(player.role.info.base.stone).toBe(100);
});

test('a newcomer whose line drops while he accepts the present is offered it again; one that has come is shown', async () => {
  const player = await enterHub({ prepare: role => Object.assign(role.info, { isTakeCreateBonuses: false }) });
  await player.until('LyCreateGift');
  await player.run(1000);
  // Not heard at all.
  player.dropLine();
  // The line is already down, so the request never reaches the server and the flag stays false.
  player.tap('btn_get');
  await player.run(4000);
  expect([player.views().includes('LyCreateGift'), player.role.info.isTakeCreateBonuses]).toEqual([true, false]);
  // Heard, but the answer is lost.
  await loseAnswer(player, 'takeCreateBonuses', 'btn_get');
  await closeReward(player);
  // The claim was carried out although its answer got lost. The stones stand at 100 and not 200,
  // so asking again did not pay again.
  expect([player.views().includes('LyCreateGift'), player.role.info.base.stone]).toEqual([false, 100]);
});

test('the roadmap pays for what has opened, and says how far the rest is', async () => {
  const player = await enterHub({
    level: 12,
    prepare(role, server) {
      role.info.finishCount = 15;
      unlockSystems(server, role);
      // Runs after unlockSystems, so that the systems it opened are marked as well.
      for (const system of role.info.activation.sys) system.finish = 1;
    },
  });
  await tapEntry(player, '武道录');
  await player.picture('roadmap');
  player.tap('list_all[0].btn_get');
  await closeReward(player);
  // The claimed row loses its button while the next one can still be claimed.
  expect([0, 1].map(index => player.sees(`list_all[${index}].btn_get`))).toEqual([false, true]);
  // 15 tasks are done and 10 are missing, so this entry opens at 25.
  expect(player.text('list_all[3].label_task')).toBe('还需完成10个主线任务解锁');
});

test('a friend follows a copied invitation: the first reward can be claimed, the others not yet', async () => {
  const player = await enterHub({ allSystems: true });
  const { guid } = player.role.info.base;
  await tapEntry(player, '邀请好友');
  player.tap('list_item[0].btn_go');
  player.tap('LyMsgBox.btn_confirm');
  await player.run(300);
  await player.picture('invite');
  // If nothing was copied, the empty default makes the comparison below fail with a readable
  // message.
  const [link = ''] = player.host.copied;
  // It says who, but not by which account.
  expect(link).toBe(`http://game.test/?type=1&openid=&guid=${guid}`);

  // The copied link becomes the address of a fresh start, and another account signs in through it.
  player.address = link;
  player.reload();
  await player.until('LyLoginNotice');
  for (const part of ['btn_close', 'btn_sign', 'btn_confirm', 'btn_sign']) player.tap(part);
  await player.run(1000);
  player.type('input_account', 'friend');
  player.type('input_password', 'secret');
  player.tap('LyLoginAccount.btn_confirm');
  await player.run(500);
  player.tap('btn_login');
  await player.until('LyCreateGift');
  // State 2 can be claimed and 1 not yet: one friend is enough for the first of the six.
  expect(player.role.info.inviteTask.map(({ state }) => state)).toEqual([2, 1, 1, 1, 1, 1]);
});

test('invited friends are seen as they come, and what was claimed sinks to the end', async () => {
  const player = await enterHub({ allSystems: true });
  await tapEntry(player, '邀请好友');
  // The deeds are noted while the view is open; it must follow without being opened again.
  for (let friend = 0; friend < 2; friend++) noteDeed(player.server, player.role, 'invitation', 1);
  await player.run(1000);
  expect(player.text('label_total')).toContain('2名');
  player.tap('list_item[0].btn_take');
  await closeReward(player);
  await player.picture('invited');
  // The reward for one friend has been claimed and left the top, so the rows begin with two
  // friends.
  const rows = [0, 1, 2].map(index => player.text(`list_item[${index}].label_name`));
  expect(rows).toEqual(['邀得2位好友', '邀得3位好友', '邀得5位好友']);
  expect(player.sent('takeTaskBonuses')).toEqual([{ id: '7001' }]);
});
