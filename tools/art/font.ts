/** Cuts a font down to the characters that the game needs, in the smallest format that browsers read. */
import { readFile } from 'node:fs/promises';
import subsetFont from 'subset-font';

/** The rows of GB 2312: signs and foreign letters, then the common characters, then the others. */
const rows = { signs: [0xa1, 0xa9], common: [0xb0, 0xd7], rare: [0xd8, 0xf7] } as const;
const charactersOf = ([first, last]: readonly [number, number]): string => {
  const codes = Array.from({ length: (last - first + 1) * 94 }, (_, i) => [first + Math.floor(i / 94), 0xa1 + (i % 94)]);
  return new TextDecoder('gb2312').decode(Uint8Array.from(codes.flat())).replaceAll('\ufffd', '');
};
const latin = Array.from({ length: 0x250 - 0x20 }, (_, i) => String.fromCharCode(0x20 + i)).join('');

/** What stands between the words of every text. */
export const signs = `${latin.slice(0, 95)}·×—‘’“”…→←、。《》【】！（），：；？～％＋－／￥`;
/** What players may write themselves: their system's font helps out beyond that. */
export const everyday = latin + charactersOf(rows.signs) + charactersOf(rows.common) + charactersOf(rows.rare);
/** Enough for titles. */
export const common = latin + charactersOf(rows.signs) + charactersOf(rows.common);

export const cutFont = async ({ file, characters }: { readonly file: string; readonly characters: string }): Promise<Uint8Array> =>
  subsetFont(await readFile(file), characters, { targetFormat: 'woff2' });
