/*
 * Opens the profile of another player and of oneself, and checks that what the server knows about
 * him arrives in the right places. `meetMaster` brings in a second player and writes his mount,
 * gems, pets, arts and clan straight into his record on the server, which has to happen before the
 * profile is asked for. The tests then reach the profile by a tap in the chat or by guid, and go
 * through its tabs and tips. His name carries markup, which must be shown as plain letters.
 */
import { expect, test } from 'vitest';
import { CHAT_CHANNELTYPE } from '../../../src/vocabulary/enums';
import { enterHub, type Player, piece } from '../game';

/**
 * Only `gid` and `setId` differ between gems, since the profile is checked for how many belong to
 * a set. `attrs` becomes sixteen zeros parted by commas.
 */
const gem = (gid: number, setId: number) => ({ gid, slot: 'qian', quality: 5, level: 40, setId, attrs: Array(16).fill('0').join() });
const buff = (buffId: number) => ({ buffId, buffLevel: 3 });

/** Somebody who has it all, and whose name is a trick. */
const meetMaster = (player: Player) => {
  const friend = player.meet('master');
  friend.ask('setActivationSkip', {});
  // A Map keeps the order of insertion, so the last of the players is the one who has just been
  // met.
  const { info } = [...player.server.world.players.values()].at(-1) ?? expect.fail('nobody came');
  // The name would blow up the text if its tag were obeyed. The address is filled in so that the
  // empty `label_ip` in the first test proves that it is not shown.
  Object.assign(info.base, { name: '[size=99]沈听澜', level: 88, phase: 5, combatPower: '1234567', summonPet: 5, ip: '10.1.2.3' });
  info.mount = { tid: 1, cid: 0, stage: 3, level: 8, item: 0, tactivate: '1', cactivate: '' };
  Object.assign(info.base, { mountType: 1 });
  // Slots run from 1 to 11. The quality goes from 4 up to 9 and starts again: place 5 gives 9,
  // place 6 gives 4, place 10 gives 8. The profile therefore has a row 10 but no row 11.
  info.battleEquips = Array.from({ length: 11 }, (_, place) => piece({ slot: place + 1, quality: 4 + (place % 6) }));
  // Two gems share set 1, which is where the (2) behind the name of the set comes from.
  info.veinInfo.battleGems = [gem(1, 1), gem(2, 1), gem(3, 0), gem(4, 2)];
  // The position gives both id and level, so the three have the ids 0, 1, 2 and the levels 12, 13,
  // 14.
  info.elitemonsterInfo.elitemonster = [20001, 20002, 20012].map((protoId, id) => ({ id, protoId, level: 12 + id }));
  info.petModuleInfo.pet = [
    {
      id: 5,
      protoId: 11001,
      level: 30,
      devourLevel: 2,
      soulLevel: 0,
      assignPet: 0,
      isLock: 0,
      refreshBuffSkill: [],
      buffSkill: [2101, 2102].map(buff),
      soulSkill: [],
      attackPercentage: 96,
      defensePercentage: 88.5,
      healthPercentage: 128,
    },
  ];
  info.theurgyInfo.theurgies = [
    { cfgId: 30003, type: 1, level: 60, phase: 4, status: 1, seal: [40103], frag: 0 },
    { cfgId: 30002, type: 1, level: 9, phase: 1, status: 0, seal: [], frag: 0 },
  ];
  const { guid } = info.base;
  Object.assign(info.clan, { clanInfo: { guid: 'clan1', name: '芦花帮', level: 1, number: 2, flag: 1 } });
  return { friend, guid };
};

test('a tap on who talks shows all that he has made of himself', async () => {
  const player = await enterHub({ level: 60, allSystems: true });
  const { friend } = meetMaster(player);
  // He has to say something first, because the test gets to his profile through his line in the
  // chat.
  friend.ask('sendMsgChat', { content: '早', channelType: CHAT_CHANNELTYPE.WORLD, activityId: 0 });
  await player.run(300);
  player.tap('group_chat');
  await player.until('LyChatRoom');
  await player.run(1000);
  player.tap('list_chat[0].group_left.btn_frame');
  await player.until('LyPlayerInfo');
  await player.run(1000);
  await player.picture('profile');
  expect([player.sees('list_equip[10]'), player.sees('list_equip[11]'), player.text('label_ip')]).toEqual([true, false, '']);
  // Each row names a tab, a part within its panel and the words expected there. The button and the
  // panel share the ending, as in `btn_mount` and `proup_mount`.
  for (const [kind, part, words] of [
    ['mount', 'label_name', '竹叶 3阶8级'],
    ['gem', 'list_gen[0].label_name', '离火朱雀(2)'],
    ['elite', 'list_elite[2].label_name', '落第生'],
    ['pet', 'label_name', 'Lv.30 0阶 阿橘'],
  ] as const) {
    player.tap(`LyPlayerInfo.btn_${kind}`);
    await player.run(600);
    await player.picture(`profile-${kind}`);
    // The words come from the record made above: stage 3 and level 8 of the mount give 3阶8级, and
    // the pet's level 30 gives Lv.30.
    expect(player.text(`proup_${kind}.${part}`)).toBe(words);
    // The panel is put away before the next round taps another tab.
    player.tap('btn_away');
  }
  player.slips();
});

test('equipment and attributes of another player are explained, and whoever annoys is blocked once', async () => {
  const player = await enterHub();
  const { guid } = meetMaster(player);
  player.client.UtilsUI.onShowPlayerInfo(guid);
  await player.until('LyPlayerInfo');
  await player.run(1000);
  player.tap('LyPlayerInfo.list_equip[3]');
  await player.until('LyEquipTips');
  // The tip is closed through the client, so that the next tap reaches the profile below it.
  player.client.close('LyEquipTips');
  player.tap('btn_arrows');
  await player.until('LyDetailAttr');
  player.client.close('LyDetailAttr');
  player.tap('btn_pet');
  await player.run(600);
  player.tap('LyPlayerInfo.group_buff1');
  await player.until('LyPetBuffTips');
  await player.run(300);
  await player.picture('profile-passive');
  player.client.close('LyPetBuffTips');
  await player.run(100);
  player.tap('btn_away');
  player.tap('btn_blockPlayer');
  await player.until('LyMsgBox');
  await player.run(500);
  // His name stands there letter for letter.
  await player.picture('profile-block');
  player.tap('LyMsgBox.btn_confirm');
  await player.run(500);
  // The second tap asks nothing and sends nothing: the tip says that he is blocked already, and
  // `sent` still holds a single request.
  player.tap('btn_blockPlayer');
  expect([player.tip(), player.sent('blockPlayer')]).toEqual(['已拉黑', [{ flag: 1, counterId: guid }]]);
  expect(player.slips()).toEqual(['[size=99]沈听澜', expect.stringContaining('是否确定举报[size=99]沈听澜')]);
});

test('a newcomer looks at himself', async () => {
  const player = await enterHub();
  player.client.UtilsUI.onShowPlayerInfo(player.role.info.base.guid);
  await player.until('LyPlayerInfo');
  await player.run(1000);
  await player.picture('profile-newcomer');
  // One's own profile offers no blocking, and without a clan or arts the first is hidden and the
  // second replaced by a label.
  expect([player.sees('btn_blockPlayer'), player.sees('group_clan'), player.sees('label_noTheurgy')]).toEqual([false, false, true]);
  player.tap('btn_close1');
  await player.run(500);
  expect(player.views()).not.toContain('LyPlayerInfo');
});
