/*
 * Plays the daily life of a role through a bare client and checks both the replies and the state
 * that the server keeps. The tests share `enter`, which joins a server and returns the client, the
 * role and its live `info`, so one request can be checked in the answer and in the record. Some
 * tests also write into `info` to prepare a case. Time passes through `clock.turn` in milliseconds
 * or the `settime` request, and `told` lists what the server has sent unasked since the client was
 * made, so its counts grow over a test.
 */
import { describe, expect, test } from 'vitest';
import { SYSYTEM_ID } from '../src/vocabulary/constants/systems';
import { CHAT_CHANNELTYPE } from '../src/vocabulary/enums';
import { PErrCode } from '../src/vocabulary/PErrCode';
import { faultsIn } from './battle/replay';
import { sendMail } from './player/mails';
import { BarePlayer, startServer, tablesWith } from './testing';

/**
 * In milliseconds, as `clock.turn` takes them.
 */
const day = 24 * 3600 * 1000;

/**
 * Without arguments it starts a server of its own; a second role joins the same world when the
 * result of an earlier call is handed in. Entering with a name that was used before brings back
 * that account, which the tests of invitations and of blocking rely on.
 */
const enter = (joined = startServer(), name = 'angler') => {
  const player = new BarePlayer(joined);
  const { guid } = player.enter(name).info.base;
  const own = joined.server.world.players.get(guid);
  if (!own) throw new Error('the role is gone');
  // `info` is the same object as `own.info`. Reading it after a request shows the new state, and
  // assigning to its fields, as in `info.mails = []`, changes what the server works with.
  return { ...joined, player, own, info: own.info };
};

describe('the bag', () => {
  test('chests open for what they promise, as many as there are', () => {
    const { player, info } = enter();
    player.ask('setActivationSkip', {});
    player.ask('addItems', { param: '130001,3;130014,7;123008,2;' });
    // The order matters: a newcomer already has one entry in the bag, so the three added kinds
    // come second to fourth. The ids are those of the entries and not of the kinds that `addItems`
    // was given.
    const [bait, random, chosen, letter] = info.items.map(({ id }) => id);
    expect(player.ask('openChest', { instId: bait ?? 0, count: 1 })?.errorcode).toBe(PErrCode.item_not_chest);
    // Four are asked for and three are there. The refusal takes nothing, or the next request could
    // not open all three.
    expect(player.ask('openChest', { instId: random ?? 0, count: 4 })?.errorcode).toBe(PErrCode.item_num_no_enough);
    expect(player.ask('openChest', { instId: random ?? 0, count: 3 })?.itemRemoves).toStrictEqual([
      { itemid: random, count: 3, destory: 1 },
    ]);

    // `index` says which of the contents is wanted. The count is sent twice, for the chests and
    // for the choice, and both are kept equal here.
    const choose = (instId: number | undefined, count: number, index: number) =>
      player.ask('openChest', { instId: instId ?? 0, count, chestSelectArr: [{ index, count }] });
    expect(choose(chosen, 1, 9)?.errorcode).toBe(PErrCode.item_chest_choose_error);
    // Seven pets do not fit and six do, as the request for six shows. The seven are refused as a
    // whole, and nothing is opened in part.
    expect(choose(chosen, 7, 1)?.errorcode).toBe(PErrCode.bag_pet_not_enough);
    // The room must be checked before the chests are taken: all 7 are still there after the two
    // refusals.
    expect(info.items.find(({ id }) => id === chosen)?.count).toBe(7);
    expect(choose(chosen, 6, 2)?.bonusesResult.inserts).toHaveLength(6);
    expect(info.petModuleInfo.pet.map(({ protoId }) => protoId)).toStrictEqual(new Array(6).fill(15002));

    // The second retainer of a kind becomes what the first one is made from.
    expect(choose(letter, 2, 1)?.bonusesResult.inserts).toMatchObject([
      { itemInst: { elitemonster: { protoId: 20039 } } },
      { itemInst: { elitemonsterdebris: { protoId: 25039, count: 30 } } },
    ]);
  });

  test('recipes take their material, and nothing comes from nothing', () => {
    const { player } = enter();
    player.ask('addItem', { protoId: 120010, count: 25 });
    // One merge uses 10, as the last request shows by removing 20 for two. Three would need 30,
    // and 25 are held.
    expect(player.ask('mergeItem', { mergeId: 13, count: 3 })?.errorcode).toBe(PErrCode.item_num_no_enough);
    // Zero is answered with an error and not with an empty success.
    expect(player.ask('mergeItem', { mergeId: 13, count: 0 })?.errorcode).toBe(PErrCode.param_error);
    expect(player.ask('mergeItem', { mergeId: 13, count: 2 })).toMatchObject({
      itemInserts: [{ addCount: 2 }],
      itemRemoves: [{ count: 20 }],
    });
  });
});

test('a newcomer is greeted; mails are read, emptied once, and thrown away when empty', () => {
  const { player, info, server, own, clock } = enter();
  expect(info.mails).toMatchObject([{ state: 0, attaches: '1,160002,1;1,160201,1' }]);
  // The greeting is dropped, so that the positions in the list below are those of the letters sent
  // here.
  info.mails = [];
  const letter = { title: '', content: '', senderName: '' };
  // Attachments are separated by semicolons. With three numbers they are an item, as in 1,120001,5
  // for five of 120001; with two they are a value, where 2 is money and 4 is stone. The empty
  // string makes a letter that brings nothing.
  for (const attaches of ['1,120001,5;2,300', '', '4,10']) sendMail(server, own, { ...letter, attaches });
  const [first, second, third] = info.mails.map(({ id }) => id);
  // A letter that still holds something cannot be deleted, so nothing is lost by a slip.
  expect(player.ask('deleteMail', { mailId: first ?? 0 })?.errorcode).toBe(PErrCode.mail_not_take);
  expect(player.ask('takeMailBonuses', { mailId: first ?? 0 })?.bonusesResult).toMatchObject({ money: 300, inserts: [{ addCount: 5 }] });
  expect(player.ask('takeMailBonuses', { mailId: first ?? 0 })?.errorcode).toBe(PErrCode.mail_already_took);
  // The first letter was emptied before and is in neither list. The second has nothing to take and
  // is reported as read; the third gives its 10 stone.
  expect(player.ask('quickTakeMailBonuses', {})).toMatchObject({ mailIds: [third], readMailIds: [second], bonusesResult: { stone: 10 } });
  expect(info.base).toMatchObject({ money: 300, stone: 10 });
  // None of the three holds anything now, so all of them may go at once.
  expect(player.ask('quickDeleteMails', {})?.mailIds).toStrictEqual([first, second, third]);

  // Seven pets find no place, and wait.
  sendMail(server, own, { ...letter, attaches: '1,15002,7' });
  const pets = info.mails[0]?.id ?? 0;
  // The gains are refused as a whole and stay in the letter. That is why deleting it fails too.
  expect(player.ask('takeMailBonuses', { mailId: pets })?.errorcode).toBe(PErrCode.bag_pet_not_enough);
  expect(player.ask('deleteMail', { mailId: pets })?.errorcode).toBe(PErrCode.mail_not_take);
  info.mails = [];

  // A full box loses the oldest that holds nothing.
  sendMail(server, own, { ...letter, attaches: '4,10' });
  // Together with the one before, 101 letters are sent to a box that keeps 50. The oldest of all
  // survives at the front because it has attachments, and the empty ones behind it make room.
  for (let count = 0; count < 100; count++) sendMail(server, own, { ...letter, attaches: '' });
  expect(info.mails).toHaveLength(50);
  expect(info.mails[0]?.attaches).toBe('4,10');
  clock.turn(31 * day);
  // 51 were pushed out by newer letters and 50 ran out after the 31 days, which makes 101. Age
  // also takes the letter whose attachments nobody has claimed.
  expect(player.told('removeMail')).toHaveLength(101);
  expect(info.mails).toStrictEqual([]);
});

test('midnight gives back what is counted by the day, and opens what waited for it', () => {
  const { player, info, clock } = enter();
  const { goldFinger, base } = info;
  // `info` is live and is changed below, so the state to compare with must be a copy made now.
  const first = structuredClone(info);
  // Level and main task are moved on before the first midnight. After this the clock alone decides
  // when `qunyin` opens.
  player.ask('directLevel', { targetLevel: 60 });
  player.ask('finishMainTask', { taskId: 1030 });
  base.renameNum = 0;
  info.petModuleInfo.petADSCount = 0;
  info.ad = [{ adId: 3, count: 2 }];
  goldFinger.param = [7, 0, 0, 0, 1];
  clock.turn(day);
  expect(info).toMatchObject({ petModuleInfo: first.petModuleInfo, ad: [] });
  // Of `goldFinger.param` the last place is counted by the day and goes back to 0, while the 7 in
  // the first place stays.
  expect([base.renameNum, goldFinger.param]).toStrictEqual([2, [7, 0, 0, 0, 0]]);
  expect(player.told('petADSCountChange')).toStrictEqual([{ petADSCount: 3 }]);
  // Looks through all notices received so far, so the check that follows holds for the whole time
  // before it.
  const opened = () => player.told('activationNotify').map(({ sys }) => sys.id);
  expect(opened()).not.toContain(SYSYTEM_ID.qunyin);
  // A jump over several days gives back the daily counts once and not once for each day: the
  // number of messages goes from 1 to 2.
  player.ask('settime', { day: 6, hour: 0, min: 0, sec: 0 });
  expect(opened()).toContain(SYSYTEM_ID.qunyin);
  expect(player.told('petADSCountChange')).toHaveLength(2);
  // One day back and one forward ends on a day that had already begun. Neither step may give the
  // counts back again, or moving the clock would refill them.
  for (const step of [-1, 1]) player.ask('settime', { day: step, hour: 0, min: 0, sec: 0 });
  expect(player.told('petADSCountChange')).toHaveLength(2);
  player.ask('settime', { day: 1, hour: 0, min: 0, sec: 0 });
  expect(player.told('petADSCountChange')).toHaveLength(3);
});

test('tasks count from the moment they open, and pay once', () => {
  const { player, info } = enter();
  player.ask('forge', { count: 1 });
  expect(player.ask('takeTaskBonuses', { id: 1001 })?.errorcode).toBe(PErrCode.task_bonuses_cannot_take);
  // Two more after the first one, so three in all, which is what task 1001 asks for.
  for (let cast = 1; cast < 3; cast++) {
    player.ask('breakdown', {});
    player.ask('forge', { count: 1 });
  }
  expect(player.ask('takeTaskBonuses', { id: 1001 })).toMatchObject({ id: 1001, bonusesResult: { money: 200 } });
  // The next task opens at count 0: the three casts made before it opened are not credited to it.
  expect(player.told('taskChanged').at(-1)).toStrictEqual({ type: 1, task: { id: 1002, state: 1, count: 0 }, finishCount: 1 });
  expect(player.ask('takeTaskBonuses', { id: 1001 })?.errorcode).toBe(PErrCode.task_bonuses_cannot_take);
  // The current task is 1002 by now, and the jump must lead beyond it.
  expect(player.ask('finishMainTask', { taskId: 1001 })?.errorcode).toBe(PErrCode.task_must_gt_maintask_id);
  // Jumping to 1004 counts the skipped tasks as finished: 1001 was paid, 1002 and 1003 are passed
  // over, and `finishCount` goes from 1 to 3.
  player.ask('finishMainTask', { taskId: 1004 });
  expect(info).toMatchObject({ mainTaskId: 1004, mainCount: 0, finishCount: 3 });
});

test('friends who come by an invitation are counted; sharing alone is not enough, and nobody invites himself', () => {
  const { player, info, ...joined } = enter();
  // Enters an account on a server of the given number and names the player of this test as the one
  // who invited it.
  const invite = (account: string, serverId: number) => new BarePlayer(joined).enter(account, serverId, 'secret', info.base.guid);
  const states = () => info.inviteTask.map(({ state, count }) => [state, count]);
  player.ask('playerShare', {});
  // The same account as the inviter's own. His share and this entry together leave the first task
  // at state 1 and count 0.
  invite('angler', 1);
  expect(states()[0]).toStrictEqual([1, 0]);
  invite('friend', 2);
  // The same friend once more: he counts a single time, so both tasks stand at 1. That completes
  // the first, now in state 2, but not the second.
  invite('friend', 2);
  expect(states().slice(0, 2)).toStrictEqual([
    [2, 1],
    [1, 1],
  ]);
  expect(player.ask('takeTaskBonuses', { id: 7001 })?.errorcode).toBe(0);
  expect(player.ask('takeTaskBonuses', { id: 7002 })?.errorcode).toBe(PErrCode.task_bonuses_cannot_take);
});

test('a gift code works until the end of its last day', () => {
  const codes = ['SPRING', 'SUMMER'].map(code => ({ code, reward: '2,300', lastDay: '2024-06-02' }));
  const shipped = tablesWith({});
  // The table is replaced as a whole, so the shipped row is spread first. Without that the server
  // would start without its other columns.
  const tables = tablesWith({ Server: { _root: [{ ...shipped('Server')?._root[0], _giftCode: [{ _item: codes }] }] } });
  const { player, clock } = enter(startServer({ tables }));
  clock.turn(day);
  expect(player.ask('cdkey', { cdkey: 'SPRING' })?.bonusesResult).toMatchObject({ money: 300 });
  // The first turn leads to 2 June, the last day, and this one beyond it. A second code is used
  // for the refusal, because a code that was already redeemed could be refused for that reason.
  clock.turn(day);
  expect(player.ask('cdkey', { cdkey: 'SUMMER' })?.errorcode).toBe(PErrCode.activationCode_expired);
});

test('guides are finished, and the presents of new systems are taken once', () => {
  const { player } = enter();
  expect(player.ask('finishGuide', { id: 10001 })?.guideItem).toStrictEqual({ id: 10001, take: 2, finish: 1 });
  // Finishing 9 as a guide is refused, yet below the same id has a present to take.
  expect(player.ask('finishGuide', { id: 9 })?.errorcode).toBe(PErrCode.newguide_not_exist);
  player.ask('setActivationSkip', {});
  expect(player.ask('takeGuideBonuses', { id: 9 })).toMatchObject({ guideItem: { take: 2 }, bonusesResult: { stone: 50 } });
  expect(player.ask('takeGuideBonuses', { id: 9 })?.errorcode).toBe(PErrCode.newguide_cannot_take);
});

test('the first supreme treasure comes with catches, and gives bait back', () => {
  const { player, info } = enter();
  // Enough bait for all forty casts, so that none fails for want of it.
  player.ask('addItem', { protoId: 120001, count: 100 });
  const cast = () => {
    player.ask('breakdown', {});
    return player.ask('forge', { count: 1 })?.itemInserts.length ?? 0;
  };
  // `Array.from` calls `cast` forty times in order and keeps how many items each one brought.
  const given = Array.from({ length: 40 }, cast);
  expect(info.goldFinger).toMatchObject({ forge: 20, ids: [{ id: 1, level: 0 }] });
  expect(info.activation.sys).toContainEqual({ id: 10010, take: 2, finish: 0 });
  // Index 39 is the fortieth cast. Together with the next check this says that the last cast
  // brought one item and the 39 before it none.
  expect(given.lastIndexOf(1)).toBe(39);
  expect(given.filter(Boolean)).toHaveLength(1);
});

describe('chat', () => {
  const say = (player: BarePlayer, content: string) =>
    player.ask('sendMsgChat', { content, channelType: CHAT_CHANNELTYPE.WORLD, activityId: 0 })?.errorcode;

  test('everybody of a server hears it, also later; who repeats himself is silenced', () => {
    const { player, clock, ...joined } = enter();
    // `clock` was taken out of `joined` above and has to be put back, so that both roles live by
    // the same clock.
    const other = enter({ ...joined, clock }, 'rival');
    expect(say(player, '你好')).toBe(PErrCode.activation_sys_insufficient);
    player.ask('setActivationSkip', {});
    // The same sentence is accepted three times with a minute between. Another one right after it
    // is too early, whatever it says.
    for (let times = 0; times < 3; times++) {
      expect(say(player, '收枸杞')).toBe(0);
      expect(say(player, '快')).toBe(PErrCode.chat_too_frequent);
      clock.turn(60_000);
    }
    // After the third repetition the player is silenced, even for new words and although a minute
    // has passed. The next message, `{3}`, goes through all the same.
    expect(say(player, '好吧')).toBe(PErrCode.chat_coolingTime);
    expect(say(player, '{3}')).toBe(0);
    // Two hours end the silence. The two refusals that follow are about the content, and they do
    // not keep the next message back.
    clock.turn(7200_000);
    expect(say(player, '鱼'.repeat(81))).toBe(PErrCode.chat_content_len_err);
    expect(say(player, '我是官方')).toBe(PErrCode.chat_content_illegality);
    expect(say(player, '我回来了')).toBe(0);
    // Three repetitions, `{3}` and the last message were accepted, which makes five. What was
    // refused reached nobody, and whoever enters later finds the same five in the history.
    expect(other.player.told('chatInfoChanged').map(({ chatInfo }) => chatInfo.content)).toHaveLength(5);
    expect(enter({ ...joined, clock }, 'third').info.chatHistory.world).toHaveLength(5);
  });

  test('players are blocked and let in again', () => {
    const { player, info, ...joined } = enter();
    const rival = enter(joined, 'rival').info.base.guid;
    expect(player.ask('blockPlayer', { flag: 1, counterId: rival })?.blacklist).toMatchObject([{ guid: rival }]);
    expect(player.ask('blockPlayer', { flag: 1, counterId: rival })?.errorcode).toBe(PErrCode.chat_blacklist_has);
    // Without a `counterId` the flag 0 clears the list.
    expect(player.ask('blockPlayer', { flag: 0 })?.blacklist).toStrictEqual([]);
    expect(player.ask('blockPlayer', { flag: 0, counterId: rival })?.errorcode).toBe(PErrCode.chat_blacklist_not);
    expect(info.blacklist).toStrictEqual([]);
  });

  test('who is blocked cannot hide behind a new name', () => {
    const { player, ...joined } = enter();
    const { base } = enter(joined, 'rival').info;
    player.ask('blockPlayer', { flag: 1, counterId: base.guid });
    // The name is changed in the rival's own record. The blocking player then enters again, and
    // his list must show the current name for the same `guid`, not the one it had when he was
    // blocked.
    base.name = '苏小满';
    expect(enter(joined).info.blacklist).toMatchObject([{ guid: base.guid, name: '苏小满' }]);
  });
});

test('new gems are worn, compared, forgotten, and leave experience', () => {
  const { player, info } = enter();
  player.ask('setActivationSkip', {});
  player.ask('addItems', { param: '120004,50;120005,3;' });
  expect(player.ask('veinExcite', { count: 2 })?.errorcode).toBe(PErrCode.level_not_enough);
  player.ask('addVeinLevel', { level: 40 });
  // One gem is set apart to be worn; the other three are thrown away below.
  const [first, ...others] = player.ask('veinExcite', { count: 4 })?.pendingGems ?? [];
  // New gems are refused while earlier ones still wait for a decision.
  expect(player.ask('veinExcite', { count: 1 })?.errorcode).toBe(PErrCode.vein_gems_pending_not_empty);
  // Taken before the gem is worn: the rise that follows must be exactly the difference the gem
  // promised.
  const before = Number(info.base.combatPower);
  const worn = player.ask('attachGems', { gemsId: first?.gid ?? 0, discard: 1 });
  expect(worn?.attrs.join()).toBe(first?.attrs);
  expect(Number(info.base.combatPower) - before).toBe(first?.diffCombatPower);
  const gone = player.ask('discardGems', { gemsIds: others.map(({ gid }) => gid) });
  // Each gem leaves 1 plus its quality as experience. Qualities of 1, 2 and 3 would give 2 + 3 + 4
  // = 9.
  expect(gone).toMatchObject({ pendingGems: [], veinExp: others.reduce((sum, { quality }) => sum + 1 + quality, 0) });
  // The worn gem has left the waiting list and cannot be thrown away from there.
  expect(player.ask('discardGems', { gemsIds: [first?.gid ?? 0] })?.errorcode).toBe(PErrCode.vein_gems_not_found);
  expect(player.ask('veinLearn', { count: 3 })?.learnLevel).toBe(3);
});

test('a first mount, praise for a build, and battles of the editor', () => {
  const { player } = enter();
  expect(player.ask('mountOpen', {})?.errorcode).toBe(PErrCode.activation_sys_insufficient);
  player.ask('setActivationSkip', {});
  expect(player.ask('mountOpen', {})?.mount).toMatchObject({ tid: 1, stage: 1 });
  expect(player.ask('mountOpen', {})?.errorcode).toBe(PErrCode.mount_is_open);
  // The praises are numbered from 1, so 3 lands at index 2. A second praise of the same kind is an
  // error.
  expect(player.ask('strongerPraise', { praise: 3 })).toMatchObject({ praise: [0, 0, 1, 0, 0, 0, 0], data: [0, 0, 1, 0, 0, 0, 0] });
  expect(player.ask('strongerPraise', { praise: 3 })?.errorcode).toBe(PErrCode.param_error);

  // 65 values sent as text, with 500 in the places 49 to 52 and 0 elsewhere. The report gives the
  // 500 back as `battleHP`.
  const attr = Array.from({ length: 65 }, (_, place) => (place >= 49 && place < 53 ? '500' : '0'));
  const defenceEntity = { attr, elites: '20012,10;0,0;0,0', pets: '', divines: '0,0,0,0' };
  const report = player.ask('testbattle', { defenceEntity, battleType: 1 })?.battleResult ?? expect.fail();
  expect(faultsIn(report)).toStrictEqual([]);
  // Of the three places for elites two are written as 0,0. These are left out, so the list in the
  // report has one entry.
  expect(report).toMatchObject({ isWin: false, entityDefence: { battleHP: '500', eliteInfoArr: [{ protoID: 20012, eliteLevel: 10 }] } });
});
