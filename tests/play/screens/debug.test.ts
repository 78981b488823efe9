/*
 * Uses the built-in test tools as a tester would. Typing a certain word into the chat brings their
 * buttons to the hub, after which one test works through lines of the console and the other sets
 * up a battle in the editor. Both type something wrong first and check that no request leaves the
 * client. The tools have to be opened anew after a restart, while what was typed in the editor is
 * kept.
 */
import { expect, test } from 'vitest';
import { GUIDE_TYPE } from '../../../src/vocabulary/constants/systems';
import { enterHub, type Player } from '../game';
import { comeBack } from '../steps';

/** Somebody who has opened the test tools. */
const enterTests = async () => {
  const player = await enterHub({ allSystems: true, level: 30 });
  await openTools(player);
  return player;
};
const openTools = async (player: Player) => {
  player.tap('group_chat');
  await player.until('LyChatRoom');
  await player.run(500);
  player.type('input_content', 'kaiqiceshi42');
  player.tap('btn_send');
  player.tap('LyChatRoom.btn_close');
  await player.run(500);
};

/** Types into a line of the console and presses its button; tells what the tip says. */
const command = async (player: Player, line: number, typed: string) => {
  player.client.opened('LyGM')?.parts.group_main.parts.list_item.scrollToItem(line - 1);
  await player.run(100);
  player.type(`list_item[${line - 1}].label_des`, typed);
  player.tap(`list_item[${line - 1}].btn_sure`);
  await player.run(500);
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
  expect(player.sent('addItem')).toEqual([]);
  expect(await command(player, 3, '120008,100')).toBe('已添加。');
  const { info } = player.role;
  // The first number is the thing and the second the count, read back from the role on the server.
  expect(info.items.find(({ protoId }) => protoId === 120008)?.count).toBe(100);

  expect(await command(player, 19, '0,1,0,0')).toContain('已添加。');
  await command(player, 15, '1');
  // The battle takes its time, hence up to a minute of waiting.
  await player.until('LyBattleResult', 60_000);
  await player.run(2000);
  await player.picture('debug-stage');
  player.tap('LyBattleResult.btn_back');
  await player.run(1000);
  await command(player, 26, GUIDE_TYPE.PET);
  // The guide waits for its own button: tapping btn_pet next is what it asks for, and leads to
  // LyPet.
  expect(player.views()).toContain('LyGuideStart');
  await player.picture('debug-guide');
  player.tap('btn_pet');
  await player.until('LyPet');
});

test('a test battle is fought as it was typed, which is still there after a restart', async () => {
  const player = await enterTests();
  // Kept as a function because the restart closes the editor and it has to be reached a second
  // time.
  const openEditor = async () => {
    player.tap('btn_testbattle');
    await player.until('LyDetailAttrEdit');
    await player.run(1000);
  };
  await openEditor();
  player.type('LyDetailAttrEdit.list_attr1[0].edit_txt', 'abc');
  player.tap('LyDetailAttrEdit.btn_ok');
  await player.run(200);
  // The message names the field and repeats what was typed, and no battle is asked for.
  expect([player.tip(), player.sent('testbattle')]).toEqual(['基础生命不是数字：abc', []]);
  player.type('LyDetailAttrEdit.list_attr1[0].edit_txt', '5000');
  // Lets the tip disappear before the picture is taken.
  await player.run(3000);
  await player.picture('debug-editor');
  player.tap('LyDetailAttrEdit.btn_lineup');
  await player.run(200);
  await player.picture('debug-lineup');
  player.type('LyDetailAttrEdit.label_petid', '15001,40');
  player.tap('LyDetailAttrEdit.btn_preview');
  await player.run(200);
  await player.picture('debug-preview');
  player.type('LyDetailAttrEdit.label_show_spine', 'ren_fox,3');
  player.tap('LyDetailAttrEdit.btn_ziji');
  player.tap('LyDetailAttrEdit.btn_tongbu');
  player.tap('LyDetailAttrEdit.btn_values');
  await player.run(200);
  await player.picture('debug-own');
  player.tap('LyDetailAttrEdit.btn_ok');
  await player.until('LyBattleMain');
  await player.run(4000);
  await player.picture('debug-battle');
  // From here on nothing typed is left in an open view, so the values below must have been stored.
  await comeBack(player);
  await openTools(player);
  await openEditor();
  // One value from the attribute list and one from the line-up, to show that both parts are kept.
  expect(['list_attr1[0].edit_txt', 'label_petid'].map(part => player.text(`LyDetailAttrEdit.${part}`))).toEqual(['5000', '15001,40']);
});
