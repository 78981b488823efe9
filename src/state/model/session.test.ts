/*
 * Checks how a player's session begins, survives a reconnect and keeps time. `enter` brings a
 * first player in, and a further `answer('entergame', …)` on the same model plays the reconnect.
 * The cases go from building the player out of incomplete or broken replies, through listeners and
 * the server clock, to single fields changed by `playerAttrChanged`.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { LocaleUser } from '../../foundation/LocaleUser';
import { newPlayer } from './newPlayer.testing';
import { answer, clock, enter, heard, push, restart } from './testing';

beforeEach(restart);

test('a player is built from the reply, lists that are missing are empty', () => {
  const model = enter({
    mails: [
      { id: 2, state: 0, createTime: 20, title: '', content: '', senderName: '', attaches: '' },
      { id: 1, state: 0, createTime: 10, title: '', content: '', senderName: '', attaches: '' },
    ],
    activityStates: [{ activityId: 102 }, { activityId: 102, clasz: 7 }],
  });
  // The reply has the later mail first, so the model has to sort by `createTime` itself.
  expect(model.getMails().map(({ id }) => id)).toEqual([1, 2]);
  // Number and text find the same object, because the map is keyed by the text of the id. Of the
  // two entries for 102 the later one, with `clasz` 7, has won.
  expect(model.getActivityState(102)).toBe(model.getActivityState('102'));
  expect(model.getActivityState(102)?.clasz).toBe(7);
  expect([model.getPlayerFullInfo().payIds, model.getPlayerFullInfo().duelInfo]).toEqual([[], {}]);
});

test('what the server leaves out because it is empty can be read and added to', () => {
  const info = newPlayer();
  // Whole lists are taken out here, and below two lists inside records that must themselves be
  // present.
  for (const name of ['clan', 'funds', 'chatHistory', 'blacklist', 'forgeEquips', 'palaceBuyGoods']) Reflect.deleteProperty(info, name);
  Reflect.deleteProperty(info.veinInfo, 'pendingGems');
  Reflect.deleteProperty(info.goldFinger, 'param');
  const model = enter();
  answer('entergame', { errorcode: 0, info, time: 1 });
  expect([model.isClanHas(), model.getFundState('7').awardId, model.getGoldFingerLevelItemCount(1)]).toEqual([false, 0, 0]);
  expect([model.getPlayerFullInfo().veinInfo.pendingGems, model.getChatRoomMsgs(2), model.isPlayerBlacklist('me')]).toEqual([
    [],
    [],
    false,
  ]);
  // The reply is empty, so the bought id 4 can only come from the request. It is added to a list
  // that the server had left out.
  answer('palaceBuyGoods', {}, { goodsId: 4 });
  expect(model.getPalaceShopIsBuy(4)).toBe(true);
});

test('one unreadable activity does not keep anybody out', () => {
  const common = { clasz: 1000002, startTime: 0, endTime: 0, state: 1, sortIndex: 1, name: '', desc: '', detail: '', icon: '' };
  // The data of activity 1 is cut off in the middle of its JSON, so that one is dropped. The
  // others stay, and with equal `sortIndex` 2 comes before 3 although it was sent after it.
  const model = enter({
    dynamicActivityParams: [
      { ...common, id: 1, data: '{"goods":' },
      { ...common, id: 3, data: '' },
      { ...common, id: 2, data: '{"goods":[4]}' },
    ],
  });
  expect(model.getDynamicActivityParamsByClasZ(1000002).map(({ id, data }) => [id, data])).toEqual([
    [2, { goods: [4] }],
    [3, ''],
  ]);
});

test('a reply without a usable player becomes a failure and leaves the old one standing', () => {
  const model = enter({}, { name: '阿青' });
  // The reply has no `info` at all. The model changes `errorcode` on this very object, so whoever
  // handles the reply later sees a failure instead of a success.
  const reply = { errorcode: 0, time: 1 };
  answer('entergame', reply);
  expect(reply.errorcode).toBe(38);
  expect(model.getPlayerFullInfo().base.name).toBe('阿青');
  expect(heard().join()).toContain('cannot be used');
});

test('settings belong to the role that has entered, whatever its id is made of', () => {
  enter({}, { guid: 'someone' });
  LocaleUser.setUser('MOUNT_QUICK', '1');
  const info = newPlayer();
  // The id arrives as a number here. The setting saved for 'someone' must not be found once role
  // 77 has entered.
  Reflect.set(info.base, 'guid', 77);
  answer('entergame', { errorcode: 0, info, time: 1 });
  expect(LocaleUser.getUser('MOUNT_QUICK')).toBeFalsy();
});

test('after a reconnect listeners stay and the red dots are evaluated anew', () => {
  const model = enter();
  const names: string[] = [];
  model.registerRequest(({ mail }) => names.push(mail.title), 'insertMail');
  answer('entergame', { errorcode: 0, info: newPlayer(), time: 5 });
  // Only an entry that follows an earlier one asks for this.
  expect(heard()).toContain('dots anew');
  // Calls the listeners directly, without the model handling the mail, since only the registration
  // is in question.
  model.onInvokeRequest('insertMail', { mail: { title: 'A' } });
  expect(names).toEqual(['A']);
});

test('listeners hear a push once each, whatever one of them does', () => {
  const model = enter();
  const calls: string[] = [];
  // This listener does two awkward things in one call: it removes itself from the list being
  // walked, and it throws. `second` must still be called in that same round.
  const first = () => {
    calls.push('first');
    model.unregisterRequest(first, 'onKicked');
    throw new Error('first is broken');
  };
  const second = () => void calls.push('second');
  expect([model.registerRequest(first, 'onKicked'), model.registerRequest(first, 'onKicked')]).toEqual([true, false]);
  model.registerRequest(second, 'onKicked');
  model.onInvokeRequest('onKicked', {});
  model.onInvokeRequest('onKicked', {});
  // The name of an inherited object property has no listeners and must not be mistaken for one.
  model.onInvokeRequest('constructor', {});
  expect(calls).toEqual(['first', 'second', 'second']);
  expect(heard()).toEqual(['error first is broken']);
});

test('the server clock goes on from what the server said', () => {
  const model = enter();
  answer('settime', { time: 5000 });
  // The clock counts in seconds: 5000 from the server plus 7 passed since gives 5007.
  clock.now += 7;
  expect(model.getServerTime()).toBe(5007);
});

test.each([
  ['the opening day is day 1', '2023-11-14 09:30:00', '2023-11-14 23:00:00', undefined, 1],
  ['the next day is day 2', '2023-11-14 09:30:00', '2023-11-15 00:00:01', undefined, 2],
  ['the debug tool decides', '2023-11-14 09:30:00', '2023-11-15 00:00:01', 5, 5],
])('%s', (_name, openTime, now, openDay, day) => {
  clock.now = new Date(now).getTime() / 1000;
  expect(enter({ openTime, openDay }).getServerCreateDay()).toBe(day);
});

test('the day on which summer time ends is one day of the server, though it is longer', () => {
  // The zone has to be set before the dates below are read, as they carry none and count as local
  // time. In Berlin this day has 25 hours, so plain division by 24 hours would not give a whole
  // number.
  vi.stubEnv('TZ', 'Europe/Berlin');
  clock.now = new Date('2025-10-26T23:30').getTime() / 1000;
  expect(enter({ openTime: '2025-10-26 09:00:00' }).getServerCreateDay()).toBe(1);
  vi.unstubAllEnvs();
});

test('a field of the player takes only what it can hold', () => {
  const { base } = enter().getPlayerFullInfo();
  const change = (key: string, value: string) => {
    // The model marks the body with `isNewValue` when the value really changed, so the body is
    // returned for inspection.
    const body = { key, value };
    push('playerAttrChanged', body);
    return body;
  };
  expect(change('stone', '150')).toHaveProperty('isNewValue', true);
  expect(change('stone', '150')).not.toHaveProperty('isNewValue');
  expect(base.stone).toBe(150);
  heard();
  // A text that is no number, a name that is no field of the record and a field that holds a list:
  // all three leave the player as he is and cause no effect.
  change('stone', 'much');
  change('constructor', '1');
  change('recruitingPets', '1');
  expect([base.stone, base.recruitingPets, heard()]).toEqual([150, [], []]);
});

test('the first currency that comes after a payment is heard', () => {
  enter();
  // The payment makes the next currency audible. `money` does not use that up, `chance` plays the
  // sound, and `stone` after it stays silent.
  push('payCountChanged', { module: [] });
  push('playerAttrChanged', { key: 'money', value: '5' });
  push('playerAttrChanged', { key: 'chance', value: '130' });
  push('playerAttrChanged', { key: 'stone', value: '130' });
  expect(heard().filter(line => line.startsWith('sound'))).toEqual(['sound audio/eft_pay_result']);
});
