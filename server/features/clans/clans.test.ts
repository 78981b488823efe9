/*
 * These tests drive the clans from outside: players send requests through `ask`, the clock is
 * turned by hand, and answers, pushed messages and the world's own state are compared with what is
 * expected. Each test starts a server of its own through `play`, so nothing carries over between
 * them. Neighbours act only as time passes, which is why most tests turn the clock before they
 * look. Within a test the steps build on each other, as later expectations count on the members,
 * posts and hours that came before.
 */
import { expect, test, vi } from 'vitest';
import { CHAT_CHANNELTYPE } from '../../../src/vocabulary/enums';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { clanOf, clans, isFull, join, standingOf } from '../../player/clans';
import { neighbours } from '../../player/neighbours';
import { changeValue } from '../../player/values';
import { BarePlayer, startServer } from '../../testing';

/**
 * The test clock counts in milliseconds, unlike the seconds that the clan's own times are kept in.
 */
const minute = 60_000;
const hour = 60 * minute;

/** Players who are in the game, with every system open and jade to spend. */
const play = (...names: string[]) => {
  const world = startServer();
  const players = names.map(name => {
    const player = new BarePlayer(world);
    player.enter(name);
    player.ask('setActivationSkip', {});
    const [role = expect.fail()] = world.server.world.rolesOf(name);
    // Enough for several purchases: founding a clan takes 1000 of it, so a founder is left with
    // 4000.
    changeValue(world.server, role, 'stone', 5000);
    return {
      ask: player.ask.bind(player),
      told: player.told.bind(player),
      close: player.close.bind(player),
      role,
      id: role.info.base.guid,
    };
  });
  const [first = expect.fail(), ...others] = players;
  // With fewer names the missing places fall back to the first player, which keeps the types free
  // of undefined. A test that names one player and uses `second` would therefore be talking to the
  // founder himself.
  const [second = first, third = first] = others;
  return { ...world, first, second, third, others };
};
/**
 * With `needApply` 1 whoever wants to join has to wait for an officer. Tests that need members at
 * once override it with 0.
 */
const charter = { name: '江南渔社', flag: 3, notice: '欢迎', declaration: '携手并进', needApply: 1 };

test('a newcomer finds a clan also when others have filled those of the neighbours', () => {
  const { first, server } = play('newcomer');
  const { clan: open } = clans(server).find(({ info }) => !info.needApply) ?? expect.fail();
  const guests = neighbours(server).filter(one => !clanOf(server, one));
  // Fills the open clan to its last place with neighbours who have no clan, so that a join without
  // a clan id has to find room elsewhere. The 2 expected below is the newcomer and one other.
  while (!isFull(server, open)) join(server, open, guests.pop() ?? expect.fail());
  expect(first.ask('joinClan', {})).toMatchObject({ errorcode: 0, clanInfo: { number: 2 } });
});

test('a founder is not left alone: neighbours knock, one an hour, and stand in the hall once they are let in', () => {
  const { first, server, clock } = play('founder');
  expect(first.ask('createClan', charter)).toMatchObject({
    errorcode: 0,
    clanInfo: { name: '江南渔社', flag: 3, number: 1 },
    myselfInfo: { role: 10 },
  });
  expect(first.role.info.base.stone).toBe(4000);
  expect(first.ask('clanRename', { name: charter.name })?.errorcode).toBe(PErrCode.clan_same_name);
  expect(first.ask('clanRename', { name: `${charter.name} ` })?.errorcode).toBe(PErrCode.clan_same_name);
  // U+3164 is shown as a blank but is not white space to `trim`, so a name made of it has to be
  // recognised as empty separately. The jade is checked again afterwards because a refused rename
  // must cost nothing.
  expect(first.ask('clanRename', { name: '\u3164' })?.errorcode).toBe(PErrCode.clan_name_empty);
  expect(first.role.info.base.stone).toBe(4000);
  // Nobody could ever come in.
  expect(first.ask('clanEditInfo', { mixPlayerPhase: 1e9 })?.errorcode).toBe(PErrCode.param_error);
  clock.turn(minute);
  const [{ clanApply } = expect.fail()] = first.told('onClanApplyAdd');
  expect(first.ask('clanApproveMember', { playerId: clanApply.playerId, pass: 1 })).toMatchObject({
    errorcode: 0,
    clanApply: [],
    clanMember: [{}, { role: 1 }],
  });
  expect(first.told('onClanInfoChange').at(-1)?.clanInfo.number).toBe(2);
  clock.turn(24 * hour);
  expect(first.told('onClanApplyAdd')).toHaveLength(12);
  const members = clans(server).flatMap(({ clan }) => clan.members);
  // A player listed in two clans would make the set smaller than the list.
  expect(members).toHaveLength(new Set(members).size);
  const copy = JSON.parse(server.world.save());
  expect(copy.players).toHaveLength(server.world.players.size);
});

test('many who look at the list of clans have their members counted once, and each change is seen at once', () => {
  const { first, server, clock } = play('founder');
  first.ask('createClan', charter);
  // Moves to the start of a whole second, for example by 750 when the clock stands at 250, so that
  // both looks fall within the same one.
  clock.turn(1000 - (clock.now() % 1000));
  const count = vi.spyOn(server.world.players, 'get');
  const looks = [1, 2].map(() => {
    count.mockClear();
    first.ask('getClanRank', {});
    return count.mock.calls.length;
  });
  // The first look has to go through three clans of 16 neighbours and the founder, 49 lookups at
  // least. The second must do with fewer than 24, which leaves no room for counting them again.
  expect(looks).toEqual([expect.toSatisfy(calls => calls > 48), expect.toSatisfy(calls => calls < 24)]);
  first.ask('clanRename', { name: '江北渔社' });
  expect(first.ask('getClanRank', {})?.clanList.map(({ name }) => name)).toContain('江北渔社');
});

test('whoever applies where neighbours lead is answered after a minute', () => {
  const { first, clock } = play('applicant');
  const clans = first.ask('getClanRank', {})?.clanList ?? [];
  expect(clans.map(({ level, number, rankOf }) => [level, number, rankOf])).toEqual([
    [3, 16, 1],
    [2, 16, 2],
    [1, 16, 3],
  ]);
  const { clanId = '', name = '' } = clans[0] ?? {};
  expect(first.ask('joinClan', { clanId })?.clanInfo).toBeUndefined();
  expect(first.ask('joinClan', { clanId })?.errorcode).toBe(PErrCode.clan_apply_exist);
  expect(first.ask('searchClanInfo', { keyword: name })?.clanList).toMatchObject([{ clanId, selfApply: 1 }]);
  clock.turn(minute);
  expect(first.told('onClanInfoChange').at(-1)?.clanInfo.guid).toBe(clanId);
  // The 16 neighbours and the applicant.
  expect(first.ask('getMyClanInfo', {})?.clanMember).toHaveLength(17);
});

test('the leader appoints and dismisses; everybody hears of it, and what was earned shrinks by a fifth', () => {
  const { first, second, third } = play('leader', 'elite', 'other');
  first.ask('createClan', { ...charter, needApply: 0 });
  const clanId = first.role.info.clan.clanInfo?.guid;
  for (const one of [second, third]) expect(one.ask('joinClan', { clanId })?.clanInfo?.guid).toBe(clanId);
  expect(second.ask('clanKickMember', { playerId: third.id })?.errorcode).toBe(PErrCode.clan_forbidden);
  expect(first.ask('clanDesignateMember', { playerId: second.id, role: 2 })).toMatchObject({ errorcode: 0, clanMember: { role: 2 } });
  // Four fifths of 101 is 80.8, which is rounded down to 80; 10 becomes 8. The odd number is there
  // to pin the rounding.
  Object.assign(standingOf(second.role), { point: 101, glory: 10 });
  expect(first.ask('clanKickMember', { playerId: second.id })).toMatchObject({ errorcode: 0, clanInfo: { number: 2 } });
  expect(second.told('onKicked')).toHaveLength(1);
  // In order: his own joining, the promotion to role 2, and role 0 for the member who is gone.
  expect(third.told('onClanMemberChange').map(({ clanMember }) => [clanMember.playerId, clanMember.role])).toEqual([
    [third.id, 1],
    [second.id, 2],
    [second.id, 0],
  ]);
  expect(standingOf(second.role)).toMatchObject({ role: 0, point: 80, glory: 8 });
});

test('a gang with many clans does not pass a newcomer on: whoever was sent away comes to neighbours next, also by chance', () => {
  const { first, others, clock } = play('newcomer', ...Array.from({ length: 9 }, (_, place) => `gang${place}`));
  const founded = others.map(({ ask }, place) => ask('createClan', { ...charter, name: `江南渔社${place}`, needApply: 0 })?.clanInfo?.guid);
  const draw = () => {
    const clanId = first.ask('joinClan', {})?.clanInfo?.guid;
    first.ask('leaveClan', {});
    return founded.includes(clanId);
  };
  first.ask('joinClan', { clanId: founded[0] });
  others[0]?.ask('clanKickMember', { playerId: first.id });
  expect([draw(), draw(), draw()]).toEqual([false, false, false]);
  clock.turn(24 * hour);
  // Neighbours' clans may still be drawn after a day, so just one of the three draws has to hit
  // the gang.
  expect([draw(), draw(), draw()]).toContain(true);
});

test('a leader who goes hands on his post; with the last player his clan ends', () => {
  const { first, second, server, clock } = play('leader', 'heir');
  first.ask('createClan', { ...charter, needApply: 0 });
  // Time for three neighbours to come in. With the heir they make the 4 members expected after the
  // leader has left, and the post must go to the player among them.
  clock.turn(3 * hour);
  second.ask('joinClan', { clanId: first.role.info.clan.clanInfo?.guid });
  expect(first.ask('leaveClan', {})?.errorcode).toBe(0);
  expect(second.ask('getMyClanInfo', {})).toMatchObject({ myselfInfo: { role: 10 }, clanInfo: { number: 4 } });
  second.role.info.base.level = 50;
  // The message gives the clan a chat room, so that the end of the clan has something to clear
  // away.
  expect(second.ask('sendMsgChat', { content: '人走茶凉', channelType: CHAT_CHANNELTYPE.FACTION, activityId: 0 })?.errorcode).toBe(0);
  const rooms = () => Object.keys(JSON.parse(server.world.save()).shelves.chatRooms.rooms);
  expect(rooms()).toHaveLength(1);
  expect(second.ask('leaveClan', {})?.errorcode).toBe(0);
  expect(clanOf(server, second.role)).toBeUndefined();
  expect(rooms()).toEqual([]);
  expect(second.ask('searchClanInfo', { keyword: charter.name })?.clanList).toEqual([]);
});

test('only a leader who has not been seen for three days loses his post, however long ago he came, and to nobody who has just come', () => {
  const { first, second, third, clock } = play('leader', 'heir', 'stranger');
  first.ask('createClan', { ...charter, needApply: 0 });
  second.ask('joinClan', { clanId: first.role.info.clan.clanInfo?.guid });
  const leaderAfter = (hours: number) => {
    clock.turn(hours * hour);
    return [first, second].find(({ role }) => standingOf(role).role === 10)?.id;
  };
  expect(leaderAfter(100)).toBe(first.id);
  first.close();
  // Absence counts from the closed connection, not from joining: 71 hours are short of three days,
  // 71 + 3 = 74 are past them.
  expect([leaderAfter(71), leaderAfter(3)]).toEqual([first.id, second.id]);

  second.close();
  clock.turn(74 * hour);
  third.ask('joinClan', { clanId: first.role.info.clan.clanInfo?.guid });
  // The leader has been away for 145 hours by now, but the only other player has been a member for
  // just 71, so the post stays where it is.
  expect(leaderAfter(71)).toBe(second.id);
  expect(standingOf(third.role).role).toBe(1);
});

test('who waits to be taken in is known to officers alone, and to nobody once he has found a clan or waited too long', () => {
  const { first, second, third, clock } = play('leader', 'rival', 'wanderer');
  first.ask('createClan', charter);
  second.ask('createClan', { ...charter, name: '听雨楼' });
  const clanIds = [first, second].map(({ role }) => role.info.clan.clanInfo?.guid);
  const apply = () => clanIds.map(clanId => third.ask('joinClan', { clanId })?.errorcode);
  const waiting = ({ ask }: typeof first) => ask('getMyClanInfo', {})?.clanApply?.map(({ playerId }) => playerId);
  // The elements are evaluated from left to right, so both applications are made before either
  // leader looks at his list.
  expect([apply(), waiting(first), waiting(second)]).toEqual([[0, 0], [third.id], [third.id]]);
  first.ask('clanApproveMember', { playerId: third.id, pass: 1 });
  expect(second.told('onClanApplyRemove')).toEqual([{ playerId: third.id }]);

  clock.turn(2 * minute);
  // A neighbour has knocked meanwhile. The leader sees him; the new member, who holds no office,
  // gets an empty list.
  expect([waiting(first), waiting(third)]).toEqual([[expect.any(String)], []]);
  first.ask('transferLeader', { playerId: third.id });
  // The list of applicants goes with the post: the new leader receives it and the old one is sent
  // an empty one.
  expect(third.told('onClanApplyChange').at(-1)?.clanApply).toHaveLength(1);
  expect(first.told('onClanApplyChange').at(-1)?.clanApply).toEqual([]);
  const before = third.told('onClanApplyRemove').length;
  clock.turn(3 * 24 * hour);
  expect(third.told('onClanApplyRemove').length).toBeGreaterThan(before);
});

test('whoever walks in and out of clans over and over soon has to wait: all members are told each time', () => {
  const { first, second, clock } = play('founder', 'restless');
  const { clanInfo } = first.ask('createClan', { ...charter, needApply: 0 }) ?? expect.fail();
  const visit = () => {
    const code = second.ask('joinClan', { clanId: clanInfo?.guid })?.errorcode;
    second.ask('leaveClan', {});
    return code;
  };
  const before = first.told('onClanInfoChange').length;
  const codes = Array.from({ length: 30 }, visit);
  // Five visits pass and the sixth, at index 5, is refused.
  expect(codes.indexOf(PErrCode.clan_rejoin_need_time)).toBe(5);
  expect(second.ask('joinClan', {})?.errorcode).toBe(PErrCode.clan_rejoin_need_time);
  // Five visits with a joining and a leaving each make about 10 messages; thirty unhindered ones
  // would make about 60.
  expect(first.told('onClanInfoChange').length - before).toBeLessThan(15);
  clock.turn(10_000);
  expect(visit()).toBe(0);
});
