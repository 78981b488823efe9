/*
 * Checks that ofAge changes value on the end day itself and finally keeps the last.
 */
import { expect, test } from 'vitest';
import { ofAge } from './ages';

test.each([
  [1, 'a'],
  [30, 'a'],
  [31, 'b'],
  [61, 'c'],
  [10_000, 'c'],
])('on day %i of the server the value is %s', (day, value) => {
  expect(ofAge(day, '31;61;9999', 'a;b;c')).toBe(value);
});
