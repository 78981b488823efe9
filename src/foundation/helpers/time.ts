import { StrVal } from '../../vocabulary/StrVal';
import { getServerTime } from '../serverClock';
import { stringFormat } from './text';

/** In seconds, as the server counts. */
export const oneDay = 86_400;
export const ONEDAY_MILLISECONDS = 1000 * oneDay;

const two = (value: number): string => String(value).padStart(2, '0');

/** Hours go on beyond 24. */
export const splitTime = (seconds: number): { readonly hour: number; readonly minute: number; readonly second: number } => {
  const rest = Math.max(0, seconds);
  return { hour: Math.floor(rest / 3600), minute: Math.floor((rest % 3600) / 60), second: Math.floor(rest % 60) };
};

/** A countdown, like 04:59; with hours when there are some, or always. */
export const splitTimeString = (seconds: number, withHours = false): string => {
  const { hour, minute, second } = splitTime(seconds);
  const clock = `${two(minute)}:${two(second)}`;
  return withHours || hour > 0 ? `${two(hour)}:${clock}` : clock;
};

/** A duration in its two largest units; smaller ones are dropped. */
export const parseTimeToString = (seconds: number): string => {
  const { hour, minute, second } = splitTime(seconds);
  const day = Math.floor(hour / 24);
  const h = hour % 24;
  const text = StrVal.COMMON;
  if (day > 0) return h > 0 ? stringFormat(text.STR205, [day, h]) : stringFormat(text.STR201, [day]);
  if (h > 0) return minute > 0 ? stringFormat(text.STR206, [h, minute]) : stringFormat(text.STR202, [h]);
  if (minute > 0) return second > 0 ? stringFormat(text.STR207, [minute, second]) : stringFormat(text.STR203, [minute]);
  return stringFormat(text.STR204, [second]);
};

/** Date and time on this device's clock; with the year when asked. */
export const TimeToStr = (seconds: number, separator = '-', withYear = false): string => {
  const date = new Date(seconds * 1000);
  const day = [two(date.getMonth() + 1), two(date.getDate())];
  if (withYear) day.unshift(String(date.getFullYear()));
  return `${day.join(separator)} ${two(date.getHours())}:${two(date.getMinutes())}:${two(date.getSeconds())}`;
};

/** The date alone: also what marks a day in the stored settings. */
export const TimeToDateStr = (seconds: number, separator = '-'): string => {
  const date = new Date(seconds * 1000);
  return [date.getFullYear(), two(date.getMonth() + 1), two(date.getDate())].join(separator);
};

/** When a player was last seen. */
export const pastTimeToString = (offlineTime: number): string => {
  const text = StrVal.COMMON;
  const past = offlineTime > 0 ? getServerTime() - offlineTime : 0;
  if (past >= oneDay) return stringFormat(text.STR14, [Math.min(Math.floor(past / oneDay), 7)]);
  if (past >= 3600) return stringFormat(text.STR15, [Math.floor(past / 3600)]);
  if (past >= 60) return stringFormat(text.STR16, [Math.floor(past / 60)]);
  return text.STR17;
};

/** When a message came: the time of day, or how many days ago. */
export const timeToAgo = (seconds: number): string => {
  const sinceMidnight = seconds * 1000 - getStartDateTime(getServerTime() * 1000);
  if (sinceMidnight >= 0) return splitTimeString(sinceMidnight / 1000, true);
  if (sinceMidnight >= -ONEDAY_MILLISECONDS) return StrVal.COMMON.STR20;
  if (sinceMidnight >= -2 * ONEDAY_MILLISECONDS) return StrVal.COMMON.STR21;
  return StrVal.COMMON.STR22;
};

/** How long it is until a date. */
export const ymdToAgo = (date: string): string => parseTimeToString(getUnixTimeMilliseconds(date) / 1000 - getServerTime());

const midnight = (milliseconds: number, daysLater: number): number => {
  const date = new Date(milliseconds);
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() + daysLater).getTime();
};

/** The midnight before a moment, on this device's clock. */
export const getStartDateTime = (milliseconds: number): number => midnight(milliseconds, 0);

/** The midnight after a moment, moved on by more days when given. */
export const getNextDateTime = (milliseconds: number, extraDays = 0): number => midnight(milliseconds, 1 + extraDays);

/** The time that is left until noon, or until midnight. */
export const untilHalfDay = (): string => {
  const now = new Date(getServerTime() * 1000);
  const seconds = 3600 * (now.getHours() % 12) + 60 * now.getMinutes() + now.getSeconds();
  return splitTimeString(12 * 3600 - seconds);
};

/** The midnight that begins the next such weekday (0 is Sunday), never today's. */
export const getNextSpecificTimeByDay = (milliseconds: number, weekday: number): number | undefined => {
  for (let days = 1; days <= 7; days++) {
    const time = midnight(milliseconds, days);
    if (new Date(time).getDay() === weekday) return time;
  }
  return undefined;
};

/** Reads "2024-01-01 08:30:00", or a date alone, on this device's clock. */
export const getUnixTimeMilliseconds = (text = '2024-01-01 00:00:00'): number => {
  const [year = 0, month = 1, day = 1, hour = 0, minute = 0, second = 0] = text.split(/\D+/).filter(Boolean).map(Number);
  return new Date(year, month - 1, day, hour, minute, second).getTime();
};
