import { expect, test } from 'vitest';
import { hasWord, looksOf, visible } from './writing';

test.each([
  ['a zero-width space', '踏雪\u200B行者'],
  ['a direction mark', '\u202E踏雪行者'],
  ['a blank Korean letter', '踏雪行者\u3164'],
  ['its wide twin', '踏雪行者\uFFA0'],
  ['an empty Braille cell', '踏雪行者\u2800'],
  ['a variation selector', '踏雪行\u{E0100}者'],
  ['a hair of space', '踏雪\u200A行者'],
])('%s makes no other name', (_, name) => {
  expect([visible(name), looksOf(name)]).toEqual(['踏雪行者', '踏雪行者']);
});

test('what people write is left as it is', () => {
  for (const text of ['踏雪行者', 'Li Wei·7', '𠮷野家', '小鱼❤️', '👨‍👩‍👧 👍🏽', '你好，收 枸杞？'])
    expect([visible(text), hasWord(['', '雪者'], text)]).toEqual([text, false]);
  // A compatible sign, wide letters and a space at the end are seen as the usual ones.
  expect(['踏雪\uFA08者', 'Ａb1 '].map(looksOf)).toEqual(['踏雪行者', 'Ab1'].map(looksOf));
  expect(looksOf(' \u3000\u115F')).toBe('');
});
