/*
 * Follows clan membership from founding, asking and being taken in to posts, renaming and leaving,
 * and compares what the client shows with what the server holds. The player's own deeds are taps;
 * what others do, or what happens while he is offline, is mostly done by calling the server's clan
 * functions directly. After a change on the server some time is run, so that the news can arrive
 * before the screen is read.
 */
import { expect, test } from 'vitest';
import { appoint, clanLogType, clans, dropApply, join, leave, logClan } from '../../../server/player/clans';
import { unlockSystems } from '../../../server/player/systems';
import { CLAN_ROLE } from '../../../src/vocabulary/constants/systems';
import { enterHub, type Player, type RoleOptions } from '../game';
import { loseAnswer, whileOffline } from '../steps';

const jade = 5000;
const minute = 60_000;

/** Opens the clan's door, until the clouds are gone. */
const enterClan = async (player: Player, door: string): Promise<void> => {
  player.tap(door);
  await player.until('LyClan');
  await player.run(3000);
};

test('a player founds a clan with a flag of his choice, and lets in who knocks a minute later', async () => {
  const player = await enterHub({ allSystems: true, values: { stone: jade } });
  player.tap('btn_clan');
  await player.until('LyClanJoin');
  await player.run(600);
  await player.picture('clan-join');
  player.tap('list_clan[0].btn_item');
  await player.until('LyClanInfo');
  await player.run(600);
  await player.picture('clan-info');
  player.tap('LyClanInfo.btn_close1');
  await player.run(300);
  player.tap('btn_clanFound');
  await player.until('LyClanFound');
  await player.run(600);
  // No name has been typed yet, so this tap must send nothing.
  player.tap('LyClanFound.btn_clan');
  expect(player.sent('createClan')).toEqual([]);
  player.type('LyClanFound.label_name', '江南渔社');
  player.tap('btn_clanFlag');
  await player.until('LyClanFlag');
  await player.run(600);
  // Rows count from 0 and flags from 1, so row 2 is the flag 3 that the server is expected to hold
  // below.
  player.tap('list_flag[2]');
  await player.picture('clan-flag');
  player.tap('btn_ok');
  await player.run(2000);
  await player.picture('clan-found');
  // Whoever wants to join has to ask.
  player.tap('btn_needApply');
  await enterClan(player, 'LyClanFound.btn_clan');
  await player.picture('clan');
  // Founding costs 1000 of the 5000 he began with; the server's own count is read, not the one on
  // screen.
  expect(player.role.info.base.stone).toBe(jade - 1000);
  expect(player.role.info.clan.clanInfo).toMatchObject({ name: '江南渔社', flag: 3, number: 1 });

  await player.run(minute);
  player.tap('btn_clanApply');
  await player.until('LyClanApply');
  await player.run(600);
  await player.picture('clan-apply');
  player.tap('list_clanApply[0].btn_clanApproveMember');
  await player.run(300);
  player.tap('LyClanApply.btn_close1');
  await player.run(300);
  expect(player.text('LyClan.label_number')).toBe('2/20');
  player.tap('btn_clanMain1');
  await player.until('LyClanMain');
  await player.run(600);
  await player.picture('clan-main');
  player.tap('list_people[1].btn_clanTisp');
  await player.until('LyClanTisp');
  await player.run(600);
  await player.picture('clan-member');
  player.tap('btn_clanDesignateMember2');
  await player.run(300);
  // Read from the client's copy, so the new post must have come back from the server; the founder
  // stands first, the member from row 1 second.
  expect(
    player.client.GameServerData.getInstance()
      .getPlayerFullInfo()
      .clan.clanMember?.map(({ role }) => role),
  ).toEqual([10, 2]);

  // Who is sent away stays where he is, but no door opens any more.
  player.server.tell(player.role.info.base.guid, 'onKicked', {});
  // The notice was sent without any call to leave, so the message alone has to tell the client
  // that its clan is gone.
  await player.until(() => player.tip() === '未加入帮派');
  player.tap('LyClanMain.btn_close1');
  await player.run(3000);
  player.tap('btn_clanShop');
  expect(player.tip()).toBe('未加入帮派');
  expect(player.views()).not.toContain('LyClanShop');
});

test('an application that waits is answered; the clan tells of itself, and can be left', async () => {
  const player = await enterHub({ allSystems: true });
  player.tap('btn_clan');
  await player.until('LyClanJoin');
  await player.run(600);
  player.tap('list_clan[0].btn_joinClan');
  await player.run(300);
  expect(player.text('list_clan[0].label_str84')).toBe('已申请');
  // Nobody in the test approves him: the answer comes from the simulated clan within a minute and
  // has to open the courtyard by itself.
  await player.until('LyClan', minute);
  expect(player.tip()).toContain('成功加入帮派');
  expect(player.views()).not.toContain('LyClanJoin');
  await player.run(3000);
  // A third entry, where it holds a button, is tapped first, because the door lies on the page
  // behind it.
  for (const [door, view, way] of [
    ['btn_clanRank', 'LyClanRank', ''],
    ['btn_clanTitle', 'LyClanTitle', ''],
    ['btn_clanTisp', 'LyClanManage', 'btn_clanMain1'],
    ['btn_clanLog', 'LyClanLog', ''],
  ] as const) {
    if (way) {
      player.tap(way);
      await player.run(600);
    }
    player.tap(door);
    await player.until(view);
    await player.run(800);
    await player.picture(view);
    player.tap(`${view}.btn_close1`);
    await player.run(300);
  }
  player.tap('LyClanMain.btn_close1');
  await player.run(300);
  player.tap('btn_leaveClan');
  await player.until(() => !player.views().includes('LyClan'));
  expect(player.client.GameServerData.getInstance().isClanHas()).toBe(false);
});

test('who was taken in while the line was down enters his clan', async () => {
  const player = await enterHub({ allSystems: true });
  player.tap('btn_clan');
  await player.until('LyClanJoin');
  await player.run(600);
  // The server takes him in while no message can reach him, so the client has to learn it on
  // coming back and replace the open list of clans.
  await whileOffline(player, () => join(player.server, clans(player.server)[0]?.clan ?? expect.fail(), player.role));
  await player.until('LyClan');
  expect(player.views()).not.toContain('LyClanJoin');
});

test('who is made an officer sees the door to those who wait; who was sent away while the line was down finds it closed', async () => {
  const player = await enterHub({
    allSystems: true,
    prepare: (role, server) => join(server, clans(server)[0]?.clan ?? expect.fail(), role),
  });
  const { server, role } = player;
  const { clan } = clans(server)[0] ?? expect.fail();
  await enterClan(player, 'btn_clan');
  expect(player.sees('btn_clanApply')).toBe(false);
  appoint(server, clan, role, CLAN_ROLE.deputy);
  // The courtyard stays open, so the button has to appear from the news of the appointment alone.
  await player.run(100);
  expect(player.sees('btn_clanApply')).toBe(true);

  await whileOffline(player, () => leave(server, clan, role));
  // FmWait goes once the line is back; after that the button of his former post can still be
  // tapped, but has to answer with the tip.
  await player.until(() => !player.views().includes('FmWait'));
  player.tap('btn_clanApply');
  expect(player.tip()).toBe('未加入帮派');
  expect(player.views()).not.toContain('LyClanApply');
});

test('a busy day of the clan has room for all that has happened', async () => {
  const player = await enterHub({ allSystems: true });
  const { GameServerData, open, opened } = player.client;
  // 1,717,200,000 is a multiple of 86,400, so in UTC these entries run from 0:00 to 4:00 of a
  // single day and share one row of the log.
  const clanLog = Array.from({ length: 5 }, (_, hour) => ({ type: 0, createTime: 1_717_200_000 + 3600 * hour, log: `第${hour}件事` }));
  Object.assign(GameServerData.getInstance().getPlayerFullInfo().clan, { clanLog });
  open('LyClanLog', { type: 0 });
  await player.run(600);
  const day = opened('LyClanLog')?.parts.group_clanLog.parts.list_log.getRow(0) ?? expect.fail();
  const { list_itemLog } = day.parts;
  // The inner list must be as tall as its entries need, and the row must reach below the list's
  // lower edge, or the last events would be cut off or overlap the next day.
  expect(list_itemLog.height).toBeGreaterThanOrEqual(list_itemLog.fittingLength());
  expect(day.height).toBeGreaterThan(list_itemLog.y + list_itemLog.height);
});

/** Who has a post in the strongest clan. */
const officer = (post: number): RoleOptions => ({
  allSystems: true,
  values: { stone: jade },
  prepare(role, server) {
    const { clan } = clans(server)[0] ?? expect.fail();
    join(server, clan, role);
    appoint(server, clan, role, post);
  },
});

test('the log stays as short as the server keeps it, however often somebody comes and goes', async () => {
  const player = await enterHub(officer(CLAN_ROLE.member));
  const { clan } = clans(player.server)[0] ?? expect.fail();
  // 150 entries meet a limit of 100: the client's own copy has to stay at that limit too, with
  // number 149 at its end.
  for (let times = 0; times < 150; times++) logClan(player.server, clan, clanLogType.events, `第${times}次`);
  await player.run(200);
  const own = player.client.GameServerData.getInstance().getPlayerFullInfo().clan;
  expect([own.clanLog?.length, own.clanLog?.at(-1)?.log]).toEqual([100, '第149次']);
});

test('an officer finds who waits whenever he lists them anew, and decides who may join; the hall sees whoever does', async () => {
  const player = await enterHub(officer(CLAN_ROLE.deputy));
  const { server, client } = player;
  const { clan } = clans(server)[0] ?? expect.fail();
  // With approval required, the friend's request waits in the list instead of making him a member.
  clan.info.needApply = 1;
  const friend = player.meet('friend');
  // A Map keeps the order of insertion, so the last player is the one whom meet has just added.
  const stranger = [...server.world.players.values()].at(-1) ?? expect.fail();
  unlockSystems(server, stranger, true);
  client.open('LyClanApply');
  await player.run(600);
  const waiting = () => client.opened('LyClanApply')?.parts.group_clanApply.parts.list_clanApply.numItems;
  friend.ask('joinClan', { clanId: clan.info.guid });
  // He asked after the page had opened, so listing anew is what must bring him in.
  player.tap('btn_sort');
  expect(waiting()).toBe(1);
  dropApply(server, clan, stranger.info.base.guid);
  player.tap('btn_needApply');
  player.tap('LyClanApply.btn_close1');
  await player.until(() => !player.views().includes('LyClanApply'));
  expect(player.sent('clanEditInfo')).toEqual([{ needApply: 0, mixPlayerPhase: 1 }]);

  client.open('LyClanMain');
  await player.run(600);
  expect(player.text('LyClanMain.label_number')).toBe('17/24');
  join(server, clan, stranger);
  await player.run(200);
  expect(player.text('LyClanMain.label_number')).toBe('18/24');
});

test('a clan is renamed once, also when the answer is lost', async () => {
  const player = await enterHub(officer(CLAN_ROLE.leader));
  player.client.open('LyClanManage');
  await player.run(600);
  player.tap('btn_name');
  await player.until('LyClanRevise');
  await player.run(600);
  player.type('label_revise', '听雨楼');
  // The server has renamed the clan and just the answer is missing, so the client has to find that
  // out and close the page instead of asking again.
  await loseAnswer(player, 'clanRename', 'btn_revise');
  await player.until(() => !player.views().includes('LyClanRevise'), 20_000);
  expect(player.text('LyClanManage.label_name')).toContain('听雨楼');
});
