/*
 * Opens the test tools by a message in the chat and uses their console as a player would, by
 * typing into a line and pressing its button.
 */
import { expect, test } from 'vitest';
import { enterHub, type Player } from './game';

/** Somebody who has opened the test tools. */
const enterTests = async () => {
  const player = await enterHub({ allSystems: true, level: 30 });
  player.tap('group_chat');
  await player.until('LyChatRoom');
  await player.run(500);
  player.type('input_content', 'kaiqiceshi42');
  player.tap('btn_send');
  player.tap('LyChatRoom.btn_close');
  await player.run(500);
  return player;
};

/** Types into a line of the console and presses its button; tells what the tip says. */
const command = async (player: Player, line: number, typed: string) => {
  player.type(`list_item[${line - 1}].label_des`, typed);
  player.tap(`list_item[${line - 1}].btn_sure`);
  await player.run(500);
  // Read before the long wait, while the tip is still shown; the three seconds after it keep one
  // command apart from the next.
  const tip = player.tip();
  await player.run(3000);
  return tip;
};

test('the console grants what is typed, and says what is wrong with it', async () => {
  const player = await enterTests();
  player.tap('btn_gm');
  await player.until('LyGM');
  await player.run(500);
  await player.picture('debug-console');
  expect(await command(player, 3, 'abc')).toBe('请输入2个整数，用逗号隔开');
  // Wrong input has to be stopped in the client, before anything is sent.
  expect(player.sent('addItem')).toEqual([]);
  expect(await command(player, 3, '120008,100')).toBe('已添加。');
  const { info } = player.role;
  expect(info.items.find(({ protoId }) => protoId === 120008)?.count).toBe(100);
}, 60_000);
