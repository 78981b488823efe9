/*
 * Plays a chat between the player's client and a friend who speaks to the server directly.
 * Messages reach the room and the short line on the hub, and the tests compare both after blocking
 * somebody, leaving the clan, being refused, repeating oneself and losing the connection. What the
 * room lists depends on its current channel, so several checks switch the channel first.
 */
import { expect, test } from 'vitest';
import { found } from '../../../server/features/clans/life';
import { CHAT_CHANNELTYPE } from '../../../src/vocabulary/enums';
import { enterHub, type Player, type RoleOptions } from '../game';

const { WORLD, FACTION } = CHAT_CHANNELTYPE;
const clan = { name: '芦花帮', flag: 1, notice: '', declaration: '', needApply: 0 };

/** Somebody in a clan who may speak, and a friend of the same clan. */
const enterChat = async (options: RoleOptions = {}) => {
  // prepare stands after the spread and therefore replaces one given in the options: the player
  // always founds the clan that the friend joins.
  const player = await enterHub({ level: 60, allSystems: true, ...options, prepare: (role, server) => found(server, role, clan) });
  const friend = player.meet('friend');
  friend.ask('setActivationSkip', {});
  // The map keeps the order of arrival, so the last player is the friend who has just come.
  const other = [...player.server.world.players.values()].at(-1) ?? expect.fail('nobody came');
  friend.ask('joinClan', { clanId: player.role.info.clan.clanInfo?.guid });
  // Everybody sees what somebody has chosen to wear.
  Object.assign(other.info.base, { name: '苏小满', level: 50, avatarBorder: 13, chatBubble: 11 });
  const hear = async (content: string, channelType: number = WORLD) => {
    // A refused message would otherwise look like one that the client failed to show.
    expect(friend.ask('sendMsgChat', { content, channelType, activityId: 0 })?.errorcode).toBe(0);
    // Keeps a little over three seconds between one message and the next.
    await player.run(3100);
  };
  return { player, friend: other.info.base, hear };
};

const openRoom = async (player: Player): Promise<void> => {
  player.tap('group_chat');
  await player.until('LyChatRoom');
  await player.run(1000);
};
const room = (player: Player) => player.client.opened('LyChatRoom') ?? expect.fail('the room is closed');
const said = (player: Player) => room(player).chatInfosCurr.map(({ content }) => content);

test('two players chat: whatever they write stays words, the clan is heard meanwhile, and who is blocked is gone', async () => {
  const { player, friend, hear } = await enterChat();
  // If the tags were obeyed, the words would be drawn at size 400 and the tags themselves would
  // disappear.
  const trick = '[size=400]湖心起雾啦[/size]，谁来一起钓？老地方见，我带了莲子饵和两壶好酒。';
  await hear(trick);
  await player.picture('chat-line');
  await openRoom(player);
  // It stands there letter for letter, on the hub as far as there is room.
  expect(player.slips()).toEqual([expect.stringContaining('[世界]苏小满：[size=400]'), trick]);
  player.type('input_content', '来！');
  player.tap('btn_send');
  await player.run(3500);
  player.tap('btn_emoji');
  await player.run(300);
  await player.picture('chat-emojis');
  // Choosing an emoji sends it at once, without btn_send; place 10 goes out as {11}.
  player.tap('list_emoji[10]');
  await player.run(500);
  expect(player.sent('sendMsgChat').map(({ content }) => content)).toEqual(['来！', '{11}']);
  expect(player.text('input_content')).not.toBe('来！');
  await hear('{18}');
  await hear('今晚帮战，缺两位', FACTION);
  await hear('好');
  await player.picture('chat');
  const { loader_frame } = room(player).parts.group_main.parts.list_chat.rows[0]?.parts.group_left.parts.group_head.parts ?? {};
  // The frame follows the avatarBorder 13 that was set on the friend.
  expect(loader_frame?.url).toBe('ui://CCommon/head_13');
  player.tap('btn_chanel_faction');
  await player.run(500);
  expect(said(player)).toEqual(['今晚帮战，缺两位']);
  player.tap('btn_chanel_world');
  await player.run(500);
  // The trick, the player's two, {18} and 好 make five; the clan's message belongs to the other
  // channel.
  expect(said(player)).toHaveLength(5);
  player.client.request('blockPlayer', { flag: 1, counterId: friend.guid });
  await player.run(500);
  // Blocking also removes what the friend had said before, three of the five.
  expect(said(player)).toEqual(['来！', '{11}']);
  player.tap('btn_close');
  await player.run(500);
  // With the friend's messages gone, the hub falls back to the player's own {11}, written out as a
  // word.
  expect(player.text('group_chat.label_content')).toContain('[厉害]');
});

test('whoever leaves his clan reads no more of its talk', async () => {
  const { player, hear } = await enterChat();
  await hear('有人吗');
  await hear('他该走了', FACTION);
  await openRoom(player);
  // The room opens on the clan's channel here, where the latest message was said.
  expect(said(player)).toEqual(['他该走了']);
  player.client.request('leaveClan', {});
  await player.run(500);
  // Leaving while the room is open moves it to the world channel; the clan's talk must not stay on
  // the screen.
  expect([room(player).channelType, said(player)]).toEqual([WORLD, ['有人吗']]);
  player.tap('btn_close');
  await player.run(500);
  expect(player.text('group_chat.label_content')).toContain('有人吗');
});

test('who may not speak is told why, and what is wrong with a message', async () => {
  const player = await enterHub({ level: 49, allSystems: true });
  const { PlatformAPI, GameServerData } = player.client;
  await openRoom(player);
  const say = async (words: string) => {
    player.type('input_content', words);
    player.tap('btn_send');
    // Read before the wait, because the tip is gone after three seconds.
    const tip = player.tip();
    await player.run(3000);
    return tip;
  };
  expect(await say('你好')).toBe('到达50级，方能踏上这言语之路\n当前进度：（49/50）');
  // Raises the level in the client's own data alone, which is where the check before sending
  // looks.
  GameServerData.getInstance().getPlayerFullInfo().base.level = 50;
  expect(await say('')).toBe('请输入消息内容。');
  // One character more than the 80 allowed.
  expect(await say('鱼'.repeat(81))).toBe('请输入80个字以内。');
  // These words are a switch and not a message: they are answered with a tip, and btn_gm appears
  // on the hub.
  expect(await say('kaiqiceshi42')).toBe('已打开GM');
  player.tap('btn_chanel_faction');
  expect([player.tip(), room(player).channelType]).toEqual(['还未加入帮派', WORLD]);
  await player.run(3000);
  // Set last, since the demand for a payment would hide the refusals tried before it.
  PlatformAPI.setUpdateData({ selectBins: [{ optChatRMB: '30' }] });
  expect(await say('你好')).toBe('实际充值满30元，方能踏上这言语之路\n当前进度：（0/30）');
  // Every refusal happened in the client, so the server heard none of these words.
  expect(player.sent('sendMsgChat')).toEqual([]);
  player.tap('btn_close');
  await player.run(300);
  expect(player.sees('btn_gm')).toBe(true);
});

test('whoever says the same three times goes on talking to himself', async () => {
  const { player } = await enterChat();
  await openRoom(player);
  for (const words of ['收枸杞', '收枸杞', '收枸杞', '有人吗']) {
    player.type('input_content', words);
    player.tap('btn_send');
    await player.run(3100);
  }
  // Four messages were typed and three went out, yet the room still shows the last one typed as if
  // all had been sent.
  expect(player.sent('sendMsgChat')).toHaveLength(3);
  expect(said(player).at(-1)).toBe('有人吗');
});

test('whoever reads further up is left there when something new comes, and the line may drop meanwhile', async () => {
  const { player, friend, hear } = await enterChat();
  const time = player.server.now();
  const history = Array.from({ length: 30 }, (_, index) => ({
    channelType: WORLD,
    activityId: 0,
    senderInfo: friend,
    time: time + index,
    content: '湖心起雾啦，谁来一起钓？'.repeat(1 + (index % 4)),
  }));
  // Told to the client directly, past the server's handling of sent messages; the end of the test
  // relies on this.
  for (const chatInfo of history) player.server.tell(player.role.info.base.guid, 'chatInfoChanged', { chatInfo });
  await openRoom(player);
  const { scroll } = room(player).parts.group_main.parts.list_chat;
  expect(scroll.y).toBe(scroll.maxY);
  await hear('在吗');
  // Whoever was at the end is carried along to the new end.
  expect(scroll.y).toBe(scroll.maxY);
  await player.drag('list_chat', 0, 500);
  await player.run(2000);
  const place = scroll.y;
  const end = scroll.maxY;
  await hear('走啦');
  // The list has grown below, but the place being read has not moved.
  expect([scroll.y, scroll.maxY > end]).toEqual([place, true]);
  player.dropLine();
  await player.run(3000);
  // After the new connection the room holds what the server itself kept: the two messages really
  // sent, and not the thirty that were merely told.
  expect(said(player)).toEqual(['在吗', '走啦']);
});
