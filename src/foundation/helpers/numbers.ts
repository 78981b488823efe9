import { host } from '../../engine/stage';
import { StrVal } from '../../vocabulary/StrVal';
import { stringFormat } from './text';

/** Power, currencies and large counts in short: 250000 reads 25.00万. */
export const nToFStr = (value: number | string): string => {
  const n = Number(value);
  const text = StrVal.COMMON;
  if (n >= 1e12) return stringFormat(text.STR10, [(n / 1e12).toFixed(2)]);
  if (n >= 1e8) return stringFormat(text.STR13, [(n / 1e8).toFixed(2)]);
  if (n >= 1e5) return stringFormat(text.STR12, [(n / 1e4).toFixed(2)]);
  return String(n);
};

/** Always with two decimals, in the largest unit that fits. */
export const getBigNumToUnit = (value: number | string): string => {
  const n = Number(value);
  const steps = n >= 1e12 ? 3 : n >= 1e8 ? 2 : n >= 1e4 ? 1 : 0;
  return (n / 1e4 ** steps).toFixed(2) + (steps > 0 ? StrVal.UNIT_STR[steps] : '');
};

/** A whole number between two bounds, both of which can occur. */
export const random = (a: number, b: number): number => {
  const low = Math.min(a, b);
  return Math.round(low + (Math.max(a, b) - low) * host.random());
};

const digits = ['', '一', '二', '三', '四', '五', '六', '七', '八', '九'];
const places = ['', '十', '百', '千'];

/** 25 reads 二十五. For ranks and places, up to 9999. */
export const onNumberToChinese = (value: number): string => {
  const text = [...String(value)]
    .reverse()
    .map((digit, place) => (digit === '0' ? '' : `${digits[Number(digit)]}${places[place]}`))
    .reverse()
    .join('');
  return value >= 10 && value < 20 ? text.slice(1) : text;
};
