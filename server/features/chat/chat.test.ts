/*
 * Tries the chat through players' requests on a clock turned by hand: who may speak, which texts
 * are refused, how repetition silences, who hears a line and how the blacklist behaves. Each test
 * enters its own players, and passing on the rest of what enter returned brings others to the same
 * server. The waits between lines matter, since interval and silence are both measured on that
 * clock.
 */
import { describe, expect, test, vi } from 'vitest';
import { CHATMONEY_NUM_LEVEL } from '../../../src/tables/chat';
import { CHAT_CHANNELTYPE } from '../../../src/vocabulary/enums';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { cardOf } from '../../player/card';
import { say as sayIn, worldRoom } from '../../player/chat';
import { enter } from '../../player/testing';
import type { BarePlayer } from '../../testing';

describe('chat', () => {
  // Gives the error code of the reply; 0 means that the line was accepted.
  const say = (player: BarePlayer, content: string) =>
    player.ask('sendMsgChat', { content, channelType: CHAT_CHANNELTYPE.WORLD, activityId: 0 })?.errorcode;

  test('everybody of a server hears it, also later; who repeats himself is silenced', () => {
    const { player, clock, info, ...joined } = enter();
    const other = enter({ ...joined, clock }, 'rival');
    // The closed system is refused first, then the level; a single level more is enough.
    expect(say(player, '你好')).toBe(PErrCode.activation_sys_insufficient);
    player.ask('setActivationSkip', {});
    info.base.level = CHATMONEY_NUM_LEVEL - 1;
    expect(say(player, '新人报到')).toBe(PErrCode.level_not_enough);
    info.base.level++;
    // The second line follows without a wait and is refused before it is noted, so it does not
    // count as the last one said. The three accepted lines fall at 0, 60 and 120 seconds, well
    // within five minutes.
    for (let times = 0; times < 3; times++) {
      expect(say(player, '收枸杞')).toBe(0);
      expect(say(player, '快')).toBe(PErrCode.chat_too_frequent);
      clock.turn(60_000);
    }
    // The silence holds for other words too, but an emoji still gets through.
    expect(say(player, '好吧')).toBe(PErrCode.chat_coolingTime);
    expect(say(player, '{3}')).toBe(0);
    // The third repeat at 120 seconds silences until 7320; the clock now stands at 7380.
    clock.turn(7200_000);
    expect(say(player, '鱼'.repeat(81))).toBe(PErrCode.chat_content_len_err);
    expect(say(player, '我是官方')).toBe(PErrCode.chat_content_illegality);
    expect(say(player, '我回来了')).toBe(0);
    // Three repeats, the emoji and the last line make five; refused lines reach nobody.
    expect(other.player.told('chatInfoChanged').map(({ chatInfo }) => chatInfo.content)).toHaveLength(5);
    expect(enter({ ...joined, clock }, 'third').info.chatHistory.world).toHaveLength(5);
  });

  test('whoever was silenced while the clock was a year ahead is heard again once it is set right', () => {
    const { player, clock, info } = enter();
    player.ask('setActivationSkip', {});
    info.base.level = CHATMONEY_NUM_LEVEL;
    player.ask('settime', { day: 365, hour: 0, min: 0, sec: 0 });
    const replies = Array.from({ length: 4 }, () => {
      clock.turn(60_000);
      return say(player, '收枸杞');
    });
    // The third line is still heard and starts the silence, which the fourth one meets.
    expect(replies).toEqual([0, 0, 0, PErrCode.chat_coolingTime]);
    // The silence noted now lies about a year ahead, and so far off it no longer counts.
    player.ask('settime', { day: -365, hour: 0, min: 0, sec: 0 });
    expect(say(player, '收枸杞')).toBe(0);
  });

  test('each of thousands hears it in his turn, so that nobody waits for all of them', () => {
    const { server, clock, role } = enter();
    const heard = server.sessions.map(session => vi.spyOn(session, 'pass'));
    const { WORLD: channelType } = CHAT_CHANNELTYPE;
    const chatInfo = { channelType, activityId: 0, senderInfo: cardOf(role), content: '你好', time: server.now() };
    sayIn(server, worldRoom(role), chatInfo, worldRoom);
    // Saying a line passes nothing to a session in the same step; the delivery comes once the
    // clock moves.
    expect(heard.map(({ mock }) => mock.calls.length)).toEqual([0]);
    clock.turn(1);
    expect(heard.map(({ mock }) => mock.calls.length)).toEqual([1]);
  });

  test('what nobody can see is not passed on, and a brace makes no emoji', () => {
    const { player, clock, info } = enter();
    player.ask('setActivationSkip', {});
    info.base.level = CHATMONEY_NUM_LEVEL;
    // Wide spaces, zero-width spaces and Hangul fillers show nothing, so such a line counts as
    // empty.
    expect([' \u3000', '\u200B\u3164'].map(blank => say(player, blank))).toEqual([
      PErrCode.chat_content_len_err,
      PErrCode.chat_content_len_err,
    ]);
    // An invisible character inside a forbidden word does not hide it.
    expect(say(player, '代\u200B充')).toBe(PErrCode.chat_content_illegality);
    // Without their invisible characters all three read the same, so they count as three repeats.
    // An open brace alone does not exempt them as an emoji would.
    for (const content of ['{收枸杞', '{收\u200B枸杞', '{收枸杞\u2060']) {
      expect(say(player, content)).toBe(0);
      clock.turn(60_000);
    }
    expect(player.told('chatInfoChanged').map(({ chatInfo }) => chatInfo.content)).toEqual(Array(3).fill('{收枸杞'));
    expect(say(player, '{收枸杞')).toBe(PErrCode.chat_coolingTime);
    expect(say(player, '{3}')).toBe(0);
  });

  test('players are blocked and let in again', () => {
    const { player, info, ...joined } = enter();
    const rival = enter(joined, 'rival').info.base.guid;
    expect(player.ask('blockPlayer', { flag: 1, counterId: rival })?.blacklist).toMatchObject([{ guid: rival }]);
    expect(player.ask('blockPlayer', { flag: 1, counterId: rival })?.errorcode).toBe(PErrCode.chat_blacklist_has);
    // Without a counterId the whole list is emptied, so the next attempt finds nobody to take off.
    expect(player.ask('blockPlayer', { flag: 0 })?.blacklist).toStrictEqual([]);
    expect(player.ask('blockPlayer', { flag: 0, counterId: rival })?.errorcode).toBe(PErrCode.chat_blacklist_not);
    expect(info.blacklist).toStrictEqual([]);
  });

  test('who is blocked cannot hide behind a new name', () => {
    const { player, ...joined } = enter();
    const { base } = enter(joined, 'rival').info;
    player.ask('blockPlayer', { flag: 1, counterId: base.guid });
    base.name = '苏小满';
    // The entry is still found by its guid, and on entering again it shows the present name.
    expect(enter(joined).info.blacklist).toMatchObject([{ guid: base.guid, name: '苏小满' }]);
  });
});
