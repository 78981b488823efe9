/*
 * Opens the profile window from both sides: on somebody else, reached through a chat message, and
 * on the player himself. The other player is a second client whose role is filled directly on the
 * server, so that each tab has something to draw. That must happen before the profile is opened,
 * because the window is read from then on. The story then goes through the tabs and the tips above
 * them, closing each before the next tap, and ends by blocking the other player.
 */
import { expect, test } from 'vitest';
import { CHAT_CHANNELTYPE } from '../../src/vocabulary/enums';
import { enterHub, type Player, piece } from './game';

/**
 * The gems differ only in gid and setId; attrs is a plain string of sixteen zeros parted by
 * commas.
 */
const gem = (gid: number, setId: number) => ({ gid, slot: 'qian', quality: 5, level: 40, setId, attrs: Array(16).fill('0').join() });
const buff = (buffId: number) => ({ buffId, buffLevel: 3 });

/** Somebody who has it all, and whose name is a trick. */
const meetMaster = (player: Player) => {
  const friend = player.meet('master');
  friend.ask('setActivationSkip', {});
  // Takes the last player in the server's world, so it has to run right after the friend has
  // joined and before anyone else does.
  const { info } = [...player.server.world.players.values()].at(-1) ?? expect.fail('nobody came');
  Object.assign(info.base, { name: '[size=99]沈听澜', level: 88, phase: 5, combatPower: '1234567', summonPet: 5, ip: '10.1.2.3' });
  info.mount = { tid: 1, cid: 0, stage: 3, level: 8, item: 0, tactivate: '1', cactivate: '' };
  Object.assign(info.base, { mountType: 1 });
  // Eleven pieces for slots 1 to 11. Quality runs from 4 to 9 and then starts over, so the last
  // piece has 4 + (10 % 6) = 8.
  info.battleEquips = Array.from({ length: 11 }, (_, place) => piece({ slot: place + 1, quality: 4 + (place % 6) }));
  info.veinInfo.battleGems = [gem(1, 1), gem(2, 1), gem(3, 0), gem(4, 2)];
  // The id is the position in the list, and the levels rise from 12 to 14.
  info.elitemonsterInfo.elitemonster = [20001, 20002, 20012].map((protoId, id) => ({ id, protoId, level: 12 + id }));
  info.petModuleInfo.pet = [
    {
      ...{ id: 5, protoId: 11001, level: 30, devourLevel: 2, soulLevel: 0, assignPet: 0, isLock: 0, refreshBuffSkill: [] },
      ...{ buffSkill: [2101, 2102].map(buff), soulSkill: [], attackPercentage: 96, defensePercentage: 88.5, healthPercentage: 128 },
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
  const { friend, guid } = meetMaster(player);
  // Sent before the chat room is opened, so that the message is there as the first row to tap.
  friend.ask('sendMsgChat', { content: '早', channelType: CHAT_CHANNELTYPE.WORLD, activityId: 0 });
  await player.run(300);
  player.tap('group_chat');
  await player.until('LyChatRoom');
  await player.run(1000);
  player.tap('list_chat[0].group_left.btn_frame');
  await player.until('LyPlayerInfo');
  await player.run(1000);
  await player.picture('profile');
  // Eleven pieces fill cells 0 to 10 and there is no twelfth. The address given to the role must
  // not show up in its label.
  expect([player.sees('list_equip[10]'), player.sees('list_equip[11]'), player.text('label_ip')]).toEqual([true, false, '']);
  for (const [button, picture] of [
    ['btn_mount', 'profile-mount'],
    ['btn_gem', 'profile-gems'],
    ['btn_elite', 'profile-retainers'],
    ['btn_pet', 'profile-pet'],
  ] as const) {
    player.tap(`LyPlayerInfo.${button}`);
    await player.run(600);
    await player.picture(picture);
    // The pet's tab stays open, because the passive skill tapped next lies on it. The tabs before
    // it are left by btn_away.
    if (button === 'btn_pet') break;
    player.tap('btn_away');
  }
  player.tap('LyPlayerInfo.group_buff1');
  await player.until('LyPetBuffTips');
  await player.run(300);
  await player.picture('profile-passive');
  player.client.close('LyPetBuffTips');
  await player.run(100);
  player.tap('btn_away');
  player.tap('LyPlayerInfo.list_equip[3]');
  await player.until('LyEquipTips');
  await player.run(500);
  await player.picture('profile-equipment');
  player.client.close('LyEquipTips');
  player.tap('btn_arrows');
  await player.until('LyDetailAttr');
  player.client.close('LyDetailAttr');
  await player.run(300);
  player.tap('btn_blockPlayer');
  await player.until('LyMsgBox');
  await player.run(500);
  await player.picture('profile-block');
  player.tap('LyMsgBox.btn_confirm');
  await player.run(500);
  // The request must name the player whose profile is open; flag 1 goes with blocking.
  expect(player.sent('blockPlayer')).toEqual([{ flag: 1, counterId: guid }]);
  player.tap('btn_blockPlayer');
  // A second tap on the same button only says that the player is blocked already.
  expect(player.tip()).toBe('已拉黑');
  player.slips();
});

test('a newcomer looks at himself', async () => {
  const player = await enterHub();
  player.client.UtilsUI.onShowPlayerInfo(player.role.info.base.guid);
  await player.until('LyPlayerInfo');
  await player.run(1000);
  await player.picture('profile-newcomer');
  // Nobody can block himself, so that button is missing here. A newcomer has no clan to show
  // either, and a label stands in for the theurgies.
  expect([player.sees('btn_blockPlayer'), player.sees('group_clan'), player.sees('label_noTheurgy')]).toEqual([false, false, true]);
  player.tap('btn_close1');
  await player.run(500);
  expect(player.views()).not.toContain('LyPlayerInfo');
});
