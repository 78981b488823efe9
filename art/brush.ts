import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import opentype, { type Font } from 'opentype.js';

let font: Font | undefined;
/** The brush font of titles; read when the first sign is needed that the kit has no outline for. */
const brushFont = (): Font => {
  if (!font) {
    const file = createRequire(import.meta.url).resolve('@expo-google-fonts/ma-shan-zheng/400Regular/MaShanZheng_400Regular.ttf');
    const bytes = readFileSync(file);
    font = opentype.parse(bytes.buffer.slice(bytes.byteOffset, bytes.byteOffset + bytes.byteLength));
  }
  return font;
};

/** Turns the brush words of an SVG text into outlines, so that no font is needed to draw it. */
export const outlined = (svg: string): string =>
  svg.replace(
    /<text x="([^"]+)" y="([^"]+)" font-family="Ma Shan Zheng" font-size="([^"]+)" text-anchor="middle">([^<]+)<\/text>/g,
    (_, x: string, y: string, size: string, text: string) => {
      const width = brushFont().getAdvanceWidth(text, Number(size));
      const path = brushFont().getPath(text, Number(x) - width / 2, Number(y), Number(size));
      // Written here, since the font reader runs small negative numbers into their neighbours.
      const d = path.commands.map(
        ({ type, x1, y1, x2, y2, x, y }) => type + [x1, y1, x2, y2, x, y].flatMap(v => v?.toFixed(1) ?? []).join(' '),
      );
      return `<path d="${d.join('')}"/>`;
    },
  );
