/*
 * Checks the handling of views and lists from the login screen, with no role entered. The first
 * test compares what the client holds before and after opening and closing the same views many
 * times. The second feeds the login a long server list and checks that scrolling and tapping agree
 * on which row is meant.
 */
import { expect, test } from 'vitest';
import { openGame, type Player } from './game';

const openLogin = async (): Promise<Player> => {
  const player = openGame();
  await player.until('LyLoginNotice');
  player.tap('btn_ok');
  await player.run(1000);
  return player;
};

/** What a closed screen must have given back. */
const standing = ({ client }: Player) => {
  // Starting the sum at 1 counts the node itself, so a leaf gives 1 and a parent with two leaves
  // gives 3.
  const count = (node: typeof client.scene): number => node.children.reduce((sum, child) => sum + count(child), 1);
  return { nodes: count(client.scene), timers: client.clock.waiting, tweens: client.GTween.running };
};

test('a question stays above what opens after it, and nothing is left of what has closed', async () => {
  const player = await openLogin();
  const { open, UtilsUI } = player.client;
  // Measured before the first round, so that even one node, timer or tween left behind per round
  // shows up as a difference of twenty.
  const before = standing(player);
  for (let time = 0; time < 20; time++) {
    UtilsUI.confirm('是否登出当前账号？', () => {});
    open('LyGuideDetail', { title: '规则', detail: '早课-一竿一鱼。@晚课-收竿回家。' });
    UtilsUI.showMsgTip('鱼汛正旺');
    // LyMsgBox was opened before LyGuideDetail and still stands above it.
    expect(player.views()).toEqual(['BmGameBack', 'LyLogin', 'LyGuideDetail', 'LyMsgBox', 'FmMsgTip']);
    // The button lies under the question, and the error names the view that covers it.
    expect(() => player.tap('LyGuideDetail.btn_close')).toThrow('LyMsgBox');
    player.tap('btn_cancel');
    player.tap('LyGuideDetail.btn_close');
    // The tip goes away by itself; going on earlier would count its nodes and tweens as leftovers.
    await player.until(() => !player.views().includes('FmMsgTip'));
  }
  expect(standing(player)).toEqual(before);
});

test('a drawn finger scrolls a long list; a tapped row is chosen', async () => {
  const player = await openLogin();
  const servers = Array.from({ length: 2000 }, (_, index) => ({ serverId: index + 1, name: `第${index + 1}渡`, url: '', status: 2 }));
  // Answers requests in place of the server, keeping the status. The data field is JSON inside
  // JSON, so it is stringified twice.
  player.tamper = (_url, { status }) => ({
    status,
    text: JSON.stringify({ errorcode: 0, data: JSON.stringify({ servers, total: 2000, players: [], token: '', recommendId: 0 }) }),
  });
  player.tap('btn_server');
  await player.until('LyLoginServerList');
  await player.run(500);
  for (let pull = 0; pull < 3; pull++) await player.drag('list_server', 0, -400);
  await player.run(3000);
  const list = player.client.opened('LyLoginServerList')?.parts.group_main.parts.list_server ?? expect.fail();
  const { firstVisible } = list;
  expect(firstVisible).toBeGreaterThan(12);
  // Of 2000 servers fewer than 14 have a row, so the rows must be reused while scrolling.
  expect(list.rows.length).toBeLessThan(14);
  player.tap(`list_server[${firstVisible + 2}]`);
  // The newest server comes first, so place p shows number 2000 - p. With firstVisible 13, the
  // tapped place is 15 and the name holds 1985.
  expect(player.text('btn_server')).toBe(`第${2000 - firstVisible - 2}渡`);
});
