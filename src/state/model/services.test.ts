/*
 * Plays the server against a model: `enter` builds the player, `answer` delivers the reply to a
 * request and `push` a message the server sends by itself. Results are read in two ways, through
 * the model's getters and through `heard`, which lists the outward effects such as view updates,
 * red dots, tracking points and errors. `heard` hands over only what came since it was last asked,
 * so where it is called decides which effects an expectation covers. The cases cover chat,
 * notices, mail, tasks, unlocked systems, stages, gifts and activities.
 */
import { beforeEach, expect, test } from 'vitest';
import type { ChatInfo } from '#generated/messages';
import { answer, enter, heard, openViews, push, restart } from './testing';

beforeEach(restart);

const WORLD = 2;
const say = (guid: string, content: string, time: number): ChatInfo => ({
  channelType: WORLD,
  activityId: 0,
  senderInfo: { guid },
  content,
  time,
});
// The last column is the `time` of the message that set off the block, or undefined for none. In
// the first row 'me' writes the same at 0, 100 and 250, a span of 250 seconds, and the line of
// 'you' in between does not matter. In the second row the three lie 400 seconds apart, more than
// five minutes. In the last row the third message at 2 counts, not the fourth at 3.
test.each([
  ['three times within five minutes', [say('me', 'a', 0), say('you', 'b', 50), say('me', 'a', 100), say('me', 'a', 250)], 250],
  ['the first is too long ago', [say('me', 'a', 0), say('me', 'a', 100), say('me', 'a', 400)], undefined],
  ['emojis', [say('me', '{1}', 0), say('me', '{1}', 1), say('me', '{1}', 2)], undefined],
  ['a fourth time does not lengthen the block', [0, 1, 2, 3].map(time => say('me', 'a', time)), 2],
])('the same words again: %s', (_name, world, since) => {
  const model = enter({ chatHistory: { world } });
  const blockedAt = (time: number) => {
    // The clock is set first because the block is judged against server time at the moment of
    // asking.
    answer('settime', { time });
    return model.isChatRoomLimitSend(WORLD)?.time;
  };
  // The block holds up to and including 7200 seconds after it began: with `since` 250 it still
  // stands at 7450 and is gone at 7451. Rows without a block are asked at 500, 7200 and 7201 and
  // give undefined each time.
  expect([blockedAt(500), blockedAt((since ?? 0) + 7200), blockedAt((since ?? 0) + 7201)]).toEqual([since, since, undefined]);
});

test('messages of blocked players are kept and not shown', () => {
  const model = enter();
  answer('blockPlayer', { blacklist: [{ guid: 'pest' }] });
  push('chatInfoChanged', { chatInfo: say('pest', 'x', 1) });
  push('chatInfoChanged', { chatInfo: say('you', 'y', 2) });
  // Both messages are in the stored list, so the blacklist acts on reading, in `getChatRoomMsgs`,
  // and not on arrival.
  expect(model.getChatRoomInfos(WORLD)).toHaveLength(2);
  expect(model.getChatRoomMsgs(WORLD).map(({ content }) => content)).toEqual(['y']);
});

test('whoever stays all day keeps the newest thousand messages', () => {
  const model = enter();
  // Of the 1500 messages the oldest 500 have to go. The last entry is checked along with the
  // length, because a list that stopped taking messages at a thousand would have the right length
  // too.
  for (let time = 1; time <= 1500; time++) push('chatInfoChanged', { chatInfo: say('you', String(time), time) });
  const kept = model.getChatRoomMsgs(WORLD);
  expect([kept.length, kept.at(-1)?.content]).toEqual([1000, '1500']);
});

test('notices show names as they are written, and wait in a queue of twenty', () => {
  const model = enter();
  const notice = (artifact: string) => push('tickerInfoChanged', { tickerInfo: { tickerId: 1, playerName: '[img]x[/img]<on>', artifact } });
  push('tickerInfoChanged', { tickerInfo: { tickerId: 404 } });
  // Twenty-one notices, 0 to 20, meet a queue of twenty, so 0 falls out. `getInsertNotice` then
  // takes 1 from the front, and nineteen stay behind.
  for (let count = 0; count <= 20; count++) notice(String(count));
  const content = model.getInsertNotice()?.content;
  expect(content).toMatch(/x.* 钓到了 1$/);
  // The name carries markup in both square and angle brackets. Its text x must survive while
  // neither kind of tag may reach the label.
  expect(content).not.toMatch(/\[img|<on/);
  expect(model.getPlayerFullInfo().notice).toHaveLength(19);
});

const mail = (id: number, createTime: number) => ({ id, state: 0, createTime, title: '', content: '', senderName: '', attaches: '' });
test('mail lies in the order in which it was written', () => {
  const model = enter({ mails: [mail(1, 10), mail(2, 20)] });
  // Each mail is put in its place by `createTime`: 5 goes to the front and 15 between 10 and 20.
  // Mail 3 has the same time as mail 2 and lands behind it, so equal times keep the order of
  // arrival.
  for (const arrived of [mail(3, 20), mail(4, 5), mail(5, 15)]) push('insertMail', { mail: arrived });
  expect(model.getMails().map(({ id }) => id)).toEqual([4, 1, 5, 2, 3]);
  // Mails whose attachments were taken get state 2, those merely read get state 1, and mail 3,
  // named in neither list, stays at 0.
  answer('quickTakeMailBonuses', { mailIds: [1, 5], readMailIds: [2], bonusesResult: { inserts: [] } });
  answer('deleteMail', { mailId: 4 });
  expect(model.getMails().map(({ id, state }) => [id, state])).toEqual([
    [1, 2],
    [5, 2],
    [2, 1],
    [3, 0],
  ]);
});

test('main tasks only move forward, and a reward of the table decides what is claimed', () => {
  const model = enter({ mainTaskId: 5, mainState: 1, inviteTask: [{ id: 9, state: 1, count: 0 }] });
  // The player is at main task 5, so news about task 4 is out of date and must cause no effect at
  // all.
  push('taskChanged', { type: 1, task: { id: 4, state: 2, count: 1 }, finishCount: 4 });
  expect(heard()).toEqual([]);
  // Neither id is the current main task, so `mainState` stays 1. Id 61 asks for the two clan dots,
  // while 404 adds nothing to what is heard.
  answer('takeTaskBonuses', { id: 61 });
  answer('takeTaskBonuses', { id: 404 });
  expect([model.getPlayerFullInfo().mainState, heard()]).toEqual([1, ['dot LyClanTaskGet', 'dot LyClanBattleTask']]);
  // Claiming task 5, the current one, moves `mainState` from 1 to 3.
  answer('takeTaskBonuses', { id: 5 });
  push('taskChanged', { type: 7, task: { id: 9, state: 2, count: 3 }, finishCount: 0 });
  expect([model.getPlayerFullInfo().mainState, model.getTaskState('7')]).toEqual([3, [{ id: 9, state: 2, count: 3 }]]);
});

test('a new day begins the clan tasks anew, and puts out the dots of those that were done', () => {
  const model = enter({ factionTask: [{ id: 6001, state: 2, count: 3 }] });
  push('factionTaskResetChanged', {});
  expect(model.getTaskState('6')).toEqual([{ id: 6001, state: 1, count: 0 }]);
  expect(heard()).toEqual(['dot LyClanTaskGet', 'dot LyClanBattleTask']);
});

test('a system that unlocks wakes what belongs to it', () => {
  const model = enter();
  // With `take` 0 the system is known but not yet active, so only the main page is told. The
  // second push for 26 replaces the entry instead of adding one, which is why the list still has
  // length 1.
  push('activationNotify', { type: 'sys', sys: { id: 26, take: 0, finish: 0 } });
  expect([model.isActivationSys('26'), heard()]).toEqual([false, ['update LyMainPage {"upActivationNotify":26}']]);
  push('activationNotify', { type: 'sys', sys: { id: 26, take: 1, finish: 0 } });
  expect([model.isActivationSys(26), model.getActivationSysAll().length]).toEqual([true, 1]);
  expect(heard()).toEqual(['update LyMainPage {"upActivationNotify":26}', 'fetch 1', 'dot LyTree']);
});

test('a stage is tracked when it is cleared for the first time', () => {
  const model = enter({}, { curStageLevel: 4 });
  // Coming from stage 4, stage 5 is new once. The repeat and stage 404 set no further point.
  answer('challengestage', { stageId: 5 });
  answer('challengestage', { stageId: 5 });
  answer('challengestage', { stageId: 404 });
  expect(heard().filter(line => line.startsWith('point'))).toEqual(['point F002']);
  answer('claimchapterreward', {});
  expect(model.getPlayerFullInfo().base.curChapterReward).toBe(404);
});

test('a purchase is kept, also of a gift that the tables do not know', () => {
  const model = enter({ openGift: [{ id: 7, count: 0 }] });
  push('dailyGiftChanged', { id: 404, count: 1 });
  push('dailyGiftChanged', { id: 404, count: 2 });
  // Bodies without their fields must pass without an error line, which the last expectation
  // checks.
  push('openGiftDisappeared', {});
  push('expiredGiftsAdd', {});
  expect([model.getPayDailyGiftRecord('404')?.count, model.getPaySevenGiftGroupRecord(7)?.count]).toEqual([2, 0]);
  expect(heard().filter(line => line.startsWith('error'))).toEqual([]);
});

test('new offers wait for the end of a draw', () => {
  enter();
  // While this view is open the offer is handed to it as an update. Once it is closed, the next
  // offer opens its own window.
  openViews.add('LyEliteDraw');
  push('expiredGiftsAdd', { gifts: [{ id: 8, count: 0 }] });
  openViews.clear();
  push('expiredGiftsAdd', { gifts: [{ id: 9, count: 0 }] });
  expect(heard().filter(line => line.includes('giftId'))).toEqual(['update LyEliteDraw {"giftId":8}', 'open LyPayGiftGroup {"giftId":9}']);
});

test('the activity bar hears which states are new, and the tower fund only of new heights', () => {
  enter();
  const tower = (highTier: number) => ({
    activityState: {
      activityId: 109,
      data: { activityTower: { curTier: 1, highTier, quick: 0, buffList: [], buff: [], buffNum: 0, preinstallStart: 0, preinstall: [] } },
    },
  });
  // The model writes `isCreate` onto the body it is given, so the bodies are kept to be looked at
  // afterwards. Each is an object of its own, otherwise the mark of the first would show on the
  // second.
  const bodies = [tower(1), tower(1), tower(2)];
  const funds = bodies.map(body => {
    push('activityStateChanged', body);
    return heard().filter(line => line.includes('Funds')).length;
  });
  // The first state and the rise of `highTier` from 1 to 2 each cause two fund lines, the repeated
  // 1 causes none.
  expect([funds, bodies.map(body => 'isCreate' in body)]).toEqual([
    [2, 0, 2],
    [true, false, false],
  ]);
  push('activityStateChanged', { activityState: { activityId: 55, clasz: 1000005 } });
  expect(heard()).toEqual(['dot LyBuddyMass 55']);
});

test('a claimed first-pay gift that no table knows shows no empty reward', () => {
  enter();
  const gift = (state: number) => ({ id: 404, money: 600, needDay: 1, hasPay: 1, state });
  push('firstPayChanged', { firstGift: { isLast: 0, items: [gift(1)] } });
  // Throws away the effects of the first push, so that the expectation sees those of the claim
  // alone.
  heard();
  push('firstPayChanged', { item: gift(2) });
  expect(heard()).toEqual(['update LyPayFirstGift', 'dot LyPayFirstGift']);
});
