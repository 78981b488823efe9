/*
 * Checks the text, number, time and chance helpers through their common group, against the very
 * words and figures that players read. The plain conversions stand in one table of value and
 * expected result. Helpers that depend on the word list, the clock or chance have tests of their
 * own, which first put a fixed source in place.
 */
import { expect, test } from 'vitest';
import { setServerTime } from '../foundation/serverClock';
import { startStage } from '../foundation/testing';
import { LocaleData } from '../state/LocaleData';
import { UtilsTool } from './UtilsTool';

/**
 * Taken out of the group and called bare, so none of them may rely on `this`.
 */
const {
  base64Decode,
  base64Encode,
  getBigNumToUnit,
  getNextSpecificTimeByDay,
  getUTF8Count,
  getUnixTimeMilliseconds,
  hasSensitive,
  illegalAccount,
  nToFStr,
  onNumberToChinese,
  parseTimeToString,
  pastTimeToString,
  random,
  splitTimeString,
  stringFormat,
  timeToAgo,
} = UtilsTool;

// The values are worked out while the table is built, before a test runs. `map` also hands each
// helper the index as a second argument. 90061 seconds are 25 hours and 61 seconds, and the hours
// don't wrap at 24; 172740 are 1 day, 23 hours and 59 minutes, of which the two largest units
// stay.
test.each([
  [stringFormat('{0}-{1}', ['a']), 'a-'],
  [stringFormat('{x}{1}', ['a', 5]), '{x}5'],
  [stringFormat('{10}', [...'0123456789k']), 'k'],
  [base64Decode(base64Encode('一竿江湖 ~')), '一竿江湖 ~'],
  [getUTF8Count('ab侠'), 4],
  [
    [illegalAccount(''), illegalAccount('a b'), illegalAccount('a_9')],
    [true, true, false],
  ],
  [splitTimeString(59), '00:59'],
  [splitTimeString(59, true), '00:00:59'],
  [splitTimeString(90_061), '25:01:01'],
  [[3600, -5, 61, 172_740].map(parseTimeToString), ['1小时', '0秒', '1分1秒', '1天23小时']],
  [['250000', 1e8, 99_999, 1e12].map(nToFStr), ['25.00万', '1.00亿', '99999', '1.00万亿']],
  [[9999, 10_000, 1e12].map(getBigNumToUnit), ['9999.00', '1.00万', '1.00万亿']],
  [[0, 10, 15, 20, 25, 101].map(onNumberToChinese), ['', '十', '十五', '二十', '二十五', '一百一']],
])('a value reads as players expect: %j', (value, expected) => {
  expect(value).toEqual(expected);
});

// Every text contains the empty string, so an empty entry that counted would forbid every name.
test('an empty line among the forbidden words forbids nothing', () => {
  LocaleData.getSensitiveWords = () => ['', '客服'];
  expect(['沈青舟', '在线客服'].map(hasSensitive)).toEqual([false, true]);
});

// 2024-06-03 is a Monday itself, so day 1 leads a full week on, to midnight of the 10th. 7 is no
// day here.
test('next Monday is never today', () => {
  const monday = getUnixTimeMilliseconds('2024-06-03 10:00:00');
  expect(getNextSpecificTimeByDay(monday, 1)).toBe(getUnixTimeMilliseconds('2024-06-10'));
  expect(getNextSpecificTimeByDay(monday, 7)).toBeUndefined();
});

// `past && now - past` hands on 0 as 0, not as this moment. For `timeToAgo` the calendar day
// decides, not 24 hours: 11 hours before 10:00 is 23:00 of the day before, hence yesterday.
test('times are told by the server’s clock', () => {
  const now = getUnixTimeMilliseconds('2024-06-03 10:00:00') / 1000;
  startStage({ now: () => now * 1000 });
  setServerTime(now);
  expect([0, 30, 59 * 60, 5 * 3600, 10 * 86_400].map(past => pastTimeToString(past && now - past))).toEqual([
    '在线',
    '在线',
    '59分钟以前',
    '5小时以前',
    '7天以前',
  ]);
  expect([3600, 11 * 3600, 40 * 3600, 90 * 3600].map(past => timeToAgo(now - past))).toEqual(['09:00:00', '昨天', '前天', '三天以前']);
});

// Each call takes the next chance: 0 gives the lower end and 0.999 the upper one, even with the
// larger bound first.
test('both ends of a chance occur', () => {
  const chances = [0, 0.999, 0.5];
  startStage({ random: () => chances.shift() ?? 0 });
  expect([random(5, 1), random(5, 1), random(3, 3)]).toEqual([1, 5, 3]);
});
