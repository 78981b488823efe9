/*
 * Goes through the settings: a new name, gift codes, the announcement, sound, another account and
 * the list of blocked players. The tests type and tap in the client, then compare the tip, the
 * labels and the requests sent with the role on the server. A refusal must cost nothing, and an
 * accepted request must count once even if its answer never arrives. Several steps need the
 * settings view to be open, which is why each test begins with `openSettings` and opens it again
 * after a new login.
 */
import { expect, test } from 'vitest';
import { sendLetter } from '../../../server/player/mails';
import { enterHub, type Player } from '../game';
import { lateEvening, logIn, loseAnswer } from '../steps';

const tap = async (player: Player, part: string): Promise<void> => {
  player.tap(part);
  await player.run(600);
};
const openSettings = (player: Player): Promise<void> => tap(player, 'group_headtop.group_head.btn_frame');
/** Types, sends, and hears what is wrong with it. */
const send = async (player: Player, field: string, words: string, button: string): Promise<string | false> => {
  player.type(field, words);
  player.tap(button);
  await player.run(200);
  // The tip is read early, while it is still there. The 3000 ms that follow let it vanish, so that
  // the next call can not take it for its own; `false` means that nothing was said.
  const tip = player.tip();
  await player.run(3000);
  return tip;
};

test('a player takes another name, which costs a card and one of the times a day', async () => {
  const player = await enterHub({
    items: { 160002: 1 },
    prepare(role) {
      role.info.base.avatarBorder = 11;
    },
  });
  player.meet('friend');
  // The one met last stands last in the Map, so this is a name that somebody already has.
  const taken = [...player.server.world.players.values()].at(-1)?.info.base.name ?? '';
  await openSettings(player);
  await player.picture('settings');
  await tap(player, 'btn_rename');
  await player.picture('settings-rename');
  expect([player.text('label_renameNum'), player.text('label_itemNum')]).toEqual(['今日已改名0/2次', '1/1']);
  const rename = (name: string) => send(player, 'LySettingMsgBox.label_name', name, 'LySettingMsgBox.btn_rename');
  // Eight characters, one more than the limit of seven.
  expect(await rename('一二三四五六七八')).toBe('请输入7个字以内');
  // The second is the forbidden word with a zero width space inside, and the third hides a Hangul
  // filler, which looks like a blank. Neither may slip past the check on account of characters
  // that nobody sees.
  for (const name of ['在线客服', '在线客\u200B服', '江上\u3164客']) expect(await rename(name)).toBe('不能包含广告、营销、敏感等字符');
  // A name made only of the filler looks empty, and is treated like an empty one.
  expect(await rename('\u3164')).toBe('请输入昵称');
  // The refusals up to here come from the client alone; no request has left it.
  expect(player.sent('rename')).toEqual([]);
  expect(await rename(taken)).toBe('名字已经存在');
  expect(await rename('江畔客')).toBe(false);
  expect(player.views()).not.toContain('LySettingMsgBox');
  expect([player.text('LySetting.label_name'), player.text('LyMainPage.label_name')]).toEqual(['江畔客', '江畔客']);
  await tap(player, 'btn_rename');
  // One time and one card are gone, both for 江畔客. The attempt with the taken name cost neither.
  expect([player.text('label_renameNum'), player.text('label_itemNum')]).toEqual(['今日已改名1/2次', '0/1']);
  expect(await rename('江下客')).toBe('需要的物品数量不够');
});

test('the code from the greeting brings a bubble for words, once', async () => {
  const player = await enterHub({ prepare: (role, server) => sendLetter(server, role, 'welcome') });
  // The code is looked for in the letter itself, as capitals followed by digits, so the test holds
  // when the code in the greeting changes.
  const [code = ''] = /[A-Z]+\d+/.exec(player.role.info.mails[0]?.content ?? '') ?? [];
  await openSettings(player);
  await tap(player, 'btn_code');
  const redeem = (words: string) => send(player, 'label_code', words, 'LySettingMsgBox.btn_code');
  expect(await redeem('ABC')).toBe('兑换码不存在，请核对后再试');
  // A blank in front and small letters do no harm, as they easily happen when a code is typed.
  await redeem(` ${code.toLowerCase()}`);
  await player.picture('settings-code');
  expect(player.role.info.items.map(({ protoId }) => protoId)).toContain(160301);
  player.tap('LyItemReward.btn_back');
  await player.run(300);
  await tap(player, 'btn_code');
  expect(await redeem(code)).toBe('兑换码已被使用');
});

test('the announcement can be read in the game too; silence lasts longer than a restart; whoever wants another account is asked for it', async () => {
  const player = await enterHub();
  await openSettings(player);
  await tap(player, 'btn_notice');
  await tap(player, 'LyLoginNotice.btn_ok');
  player.tap('btn_copy');
  await player.run(100);
  expect([player.host.copied, player.tip()]).toEqual([[player.role.info.base.uid], '复制成功']);
  // Turns the music off before leaving. Further down, no looping sound may have been heard after
  // the restart, and the button must still be off while the one for effects stays on.
  await tap(player, 'btn_music');
  await tap(player, 'btn_sign');
  await player.until('LyLoginAccount');
  await player.run(2000);
  expect(player.sees('input_account')).toBe(true);
  expect(player.host.heard.filter(({ loop }) => loop)).toEqual([]);
  player.tap('LyLoginAccount.btn_confirm');
  await logIn(player);
  await openSettings(player);
  const { btn_music, btn_soundEffect } = (player.client.opened('LySetting') ?? expect.fail('closed')).parts.group_main.parts;
  expect([btn_music.selected, btn_soundEffect.selected]).toEqual([false, true]);
});

test('who was blocked is heard again, one by one or all together', async () => {
  const player = await enterHub();
  for (const name of ['one', 'two', 'three']) player.meet(name);
  // The filter keeps the order in which the three came, so `others[1]` is the second row of the
  // blacklist as well.
  const others = [...player.server.world.players.values()].filter(({ account }) => ['one', 'two', 'three'].includes(account));
  for (const { info } of others) {
    player.client.request('blockPlayer', { flag: 1, counterId: info.base.guid });
    await player.run(300);
  }
  await openSettings(player);
  await tap(player, 'btn_blacklist');
  await player.picture('settings-blacklist');
  expect(player.text('label_blockPlayerNum')).toBe('黑名单上限：3/99');
  await tap(player, 'list_blacklistitem[1].btn_blockPlayer');
  // Row 1 was let go, which leaves the first and the third in their old order.
  expect(player.role.info.blacklist.map(({ name }) => name)).toEqual([others[0], others[2]].map(other => other?.info.base.name));
  await tap(player, 'btn_blockPlayerAll');
  await tap(player, 'LyMsgBox.btn_confirm');
  expect([player.text('label_blockPlayerNum'), player.role.info.blacklist]).toEqual(['黑名单上限：0/99', []]);
});

test('a name is taken once, also when the answer is lost, and at midnight all times of the day are back', async () => {
  const player = await enterHub({ items: { 160002: 2 }, prepare: lateEvening });
  await openSettings(player);
  await tap(player, 'btn_rename');
  player.type('LySettingMsgBox.label_name', '江畔客');
  // The server takes the name but its answer is lost. The box then has to close by itself once the
  // client learns the outcome, for which it gets up to 20 seconds.
  await loseAnswer(player, 'rename', 'LySettingMsgBox.btn_rename');
  await player.until(() => !player.views().includes('LySettingMsgBox'), 20_000);
  expect(player.text('LySetting.label_name')).toBe('江畔客');
  await tap(player, 'btn_rename');
  // Two cards were there, so a second renaming could have been paid for; 1/2 shows that it did not
  // happen.
  expect(player.text('label_renameNum')).toBe('今日已改名1/2次');
  // 65 seconds lead over midnight while the box stays open, and its label has to change without
  // being opened again.
  await player.run(65_000);
  expect(player.text('label_renameNum')).toBe('今日已改名0/2次');
});
