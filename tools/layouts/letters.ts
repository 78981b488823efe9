/** Numbers that fly up in a fight: letters of the brush as pictures, with an edge and a colour of their own. */
import { outlined } from '../../art/brush';
import type { Picture } from '../../art/recipe';
import { flying } from '../../art/signs/flying';
import type { BitmapFontData } from '../../src/kit/data';
import { advanceOf } from '../../src/kit/fonts';
import { FONT_NAME } from '../../src/vocabulary/constants/resources';
import './fonts';

interface Look {
  readonly size: number;
  readonly fill: string;
  readonly edge: string;
  /** Who writes with it moves the letters together by this much. */
  readonly tight: number;
}

const { critical, damage, healing } = flying;
const fonts: Readonly<Record<string, Look>> = {
  font_bmp_crit: { size: 64, fill: critical.fill, edge: critical.edge, tight: 20 },
  font_bmp_damage: { size: 48, fill: damage.fill, edge: damage.edge, tight: 14 },
  font_bmp_cure: { size: 48, fill: healing.fill, edge: healing.edge, tight: 14 },
};
const characters = [...'0123456789+-.%/×万亿'];

const glyph = (character: string, { size, fill, edge }: Look, advance: number): Picture => {
  const width = Math.ceil(advance + 16);
  const height = Math.ceil(size * 1.25);
  const text = `<text x="${width / 2}" y="${height * 0.77}" font-family="Ma Shan Zheng" font-size="${size}" text-anchor="middle">${character}</text>`;
  const look = `fill="${fill}" stroke="${edge}" stroke-width="9" stroke-linejoin="round" paint-order="stroke"`;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"><g ${look}>${outlined(text)}</g></svg>`;
  return { svg, width, height };
};

/** The bitmap fonts of a package, and the pictures that they are made of. */
export const lettersOf = (
  packageName: string,
): { readonly fonts: Readonly<Record<string, BitmapFontData>>; readonly pictures: ReadonlyMap<string, Picture> } => {
  const pictures = new Map<string, Picture>();
  if (packageName !== 'CCommon') return { fonts: {}, pictures };
  const made = Object.entries(fonts).map(([name, look]): [string, BitmapFontData] => {
    const glyphs = characters.map(character => {
      const advance = advanceOf(FONT_NAME.ART_BIG, character.codePointAt(0) ?? 0) * look.size;
      const image = `${name}/${character}`;
      // All letters of a font lie on one page.
      pictures.set(image, { ...glyph(character, look, advance), shelf: name });
      return [character, { image, advance: Math.round(advance + look.tight) }];
    });
    return [name, { size: look.size, lineHeight: look.size, glyphs: Object.fromEntries(glyphs) }];
  });
  return { fonts: Object.fromEntries(made), pictures };
};
