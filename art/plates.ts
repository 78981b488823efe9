/** Small things that differ only in colour and words: plates, frames, marks, lights. */
import { drawn, picture } from './catalog';
import { inner } from './hub';
import { mix } from './kit/hand';
import { cut, grad, P, svg } from './kit/style';
import type { BrushName } from './kit/types';
import type { Picture } from './recipe';
import { scenes } from './scenes';
import { lettering } from './signs/letters';

const deep = (color: string, share = 0.5): string => mix(color, '#1a120c', share);
const pale = (color: string, share = 0.6): string => mix(color, '#fff6de', share);

/** Brush words in the middle of something. */
const written = (text: string, x: number, y: number, size: number, color: string, edge: string): string =>
  `<g fill="${color}" stroke="${edge}" stroke-width="${size / 7}" paint-order="stroke" stroke-linejoin="round">${[...text]
    .map((sign, i, all) => {
      const left = x + (i - (all.length - 1) / 2) * size * 0.94;
      return `<text x="${left.toFixed(1)}" y="${(y + size * 0.36).toFixed(1)}" font-family="Ma Shan Zheng" font-size="${size}" text-anchor="middle">${sign}</text>`;
    })
    .join('')}</g>`;

/** Words in the hand of the titles. */
export const words = (text: string, style: BrushName = 'word'): Picture => drawn(lettering(text, style));

/** Half of a name that is put together of two pictures. It looks like a text in the hand of the titles. */
export const pair = (text: string): Picture => drawn(svg(134, 84, written(text, 67, 42, 66, '#ffe6a8', '#142a29')));

/** A plate for a name, darker towards its foot. It stretches. */
export const plate = (color: string, width = 160, height = 52): Picture =>
  drawn(
    svg(
      width,
      height,
      `<path d="${cut(1, 1, width - 2, height - 2, 12)}" fill="${deep(color, 0.75)}"/><path d="${cut(3, 3, width - 6, height - 6, 11)}" fill="url(#in)"/><path d="${cut(7, 7, width - 14, height - 14, 9)}" fill="none" stroke="${pale(color)}" stroke-opacity=".55" stroke-width="1.6"/>`,
      grad('in', mix(color, '#ffffff', 0.12), deep(color)),
    ),
    [24, 20],
  );

/** The same with words on it. */
export const label = (text: string, color: string, size = 28): Picture => {
  const width = Math.round(text.length * size * 0.94 + size * 1.5);
  const height = Math.round(size * 1.7);
  const ground = plate(color, width, height);
  return drawn(ground.svg.replace('</svg>', `${written(text, width / 2, height / 2, size, '#fffaf0', deep(color, 0.7))}</svg>`));
};

/** A row's ground that fades out to both sides. */
export const strip = (color: string, width = 300, height = 56): Picture =>
  drawn(
    svg(
      width,
      height,
      `<rect width="${width}" height="${height}" fill="url(#in)"/><path d="M0,1H${width}M0,${height - 1}H${width}" stroke="url(#edge)" stroke-width="2"/>`,
      `<linearGradient id="in"><stop stop-color="${color}" stop-opacity="0"/><stop offset=".2" stop-color="${color}" stop-opacity=".5"/><stop offset=".8" stop-color="${color}" stop-opacity=".5"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></linearGradient><linearGradient id="edge"><stop stop-color="${pale(color)}" stop-opacity="0"/><stop offset=".5" stop-color="${pale(color)}"/><stop offset="1" stop-color="${pale(color)}" stop-opacity="0"/></linearGradient>`,
    ),
    [80, 0],
  );

/** A row of a list, paper with a coloured edge. */
export const row = (color: string): Picture =>
  drawn(
    svg(
      120,
      96,
      `<path d="${cut(1, 1, 118, 94, 10)}" fill="${deep(color, 0.3)}"/><path d="${cut(3, 3, 114, 90, 9)}" fill="url(#in)"/><path d="${cut(7, 7, 106, 82, 7)}" fill="none" stroke="${color}" stroke-opacity=".5" stroke-width="1.5"/>`,
      grad('in', mix(P.paper, color, 0.1), mix(P.paperDeep, color, 0.28)),
    ),
    [20, 20],
  );

/** A frame that leaves its middle free, unless it has a ground. It stretches. */
export const frame = (color: string, size = 112, corner = 14, ground = 'none'): Picture => {
  const edge = (inset: number, stroke: string, width: number) =>
    `<path d="${cut(inset, inset, size - 2 * inset, size - 2 * inset, corner)}" fill="none" stroke="${stroke}" stroke-width="${width}"/>`;
  const plain = `<path d="${cut(4, 4, size - 8, size - 8, corner)}" fill="${ground}"/>`;
  return drawn(svg(size, size, plain + edge(3.5, deep(color, 0.7), 7) + edge(3.5, color, 4.4) + edge(7, pale(color), 1.6)), [28, 28]);
};

/** A round frame, open in the middle. */
export const ring = (color: string, size = 112): Picture => {
  const circle = (radius: number, stroke: string, width: number) =>
    `<circle cx="${size / 2}" cy="${size / 2}" r="${radius}" fill="none" stroke="${stroke}" stroke-width="${width}"/>`;
  return drawn(
    svg(size, size, circle(size / 2 - 5, deep(color, 0.7), 9) + circle(size / 2 - 5, color, 6) + circle(size / 2 - 5, pale(color), 1.6)),
  );
};

/** A light: the state of a server, a dot on a map. */
export const spot = (color: string, size = 32): Picture => {
  const middle = size / 2;
  return drawn(
    svg(
      size,
      size,
      `<circle cx="${middle}" cy="${middle}" r="${middle}" fill="url(#glow)"/><circle cx="${middle}" cy="${middle}" r="${size * 0.28}" fill="${color}" stroke="${deep(color, 0.6)}" stroke-width="${size / 20}"/><circle cx="${size * 0.43}" cy="${size * 0.41}" r="${size * 0.07}" fill="#fff" opacity=".85"/>`,
      `<radialGradient id="glow"><stop offset=".4" stop-color="${color}" stop-opacity=".55"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>`,
    ),
  );
};

/** How many stand in each row of a pile, from the front to the back. */
const piles = [[1], [2], [2, 1], [3, 2], [3, 2, 1], [4, 3, 2], [4, 3, 2, 1], [5, 4, 3, 2, 1]] as const;

/** The more it is, the higher it is piled: 1 to 8. */
export const pile = (name: string, much: number): Picture => {
  const { width = 64, height = 64, svg: one = '' } = picture(name) ?? {};
  const rows = piles[much - 1] ?? piles[0];
  const wide = Math.max(...rows);
  const size = 112;
  const scale = Math.min(66 / height, size / (width * (1 + (wide - 1) * 0.62)), size / (height * (1 + (rows.length - 1) * 0.4)));
  const [across, up] = [width * scale * 0.62, height * scale * 0.4];
  const base = (size + height * scale + (rows.length - 1) * up) / 2;
  const copies = rows
    .flatMap((count, row) =>
      Array.from({ length: count }, (_, i) => {
        const x = size / 2 + (i - (count - 1) / 2) * across - (width * scale) / 2;
        const y = base - height * scale - row * up;
        return `<g transform="translate(${x.toFixed(1)} ${y.toFixed(1)}) scale(${scale.toFixed(3)})">${one}</g>`;
      }).reverse(),
    )
    .reverse();
  return drawn(svg(size, size, copies.join('')));
};

/** The way to somewhere, 638 x 150: a part of the place, its name, and who waits there. `y` is where the middle lies in the scene. */
export const outlook = (name: string, place: string, y: number, who: string): Picture => {
  const guest = (picture(`thumb_${who}`)?.svg ?? '').replace(
    /width="[\d.]+" height="[\d.]+"/,
    `x="540" y="${y - 88}" width="170" height="170" overflow="visible"`,
  );
  const edge = (inset: number, color: string, width: number): string =>
    `<path d="${cut(15 + inset, y - 84.5 + inset, 720 - 2 * inset, 169 - 2 * inset, 12)}" fill="none" stroke="${color}" stroke-width="${width}"/>`;
  // Outside the cut corners it is as dark as the edge.
  const corners = `<path d="M0,${y - 100}H750V${y + 100}H0Z${cut(15, y - 84.5, 720, 169, 12)}" fill="${P.nightDeep}" fill-rule="evenodd"/>`;
  const words = written(name, 70 + name.length * 30, y, 64, '#ffe6a8', '#14302d');
  const scene = scenes[place]?.(`way-${place}`) ?? '';
  return {
    ...drawn(scene.replace(/<\/svg>$/, `${guest}${words}${corners}${edge(3, P.nightDeep, 8)}${edge(8, P.gold, 2)}</svg>`)),
    width: 638,
    height: 150,
    part: [15, y - 84.5, 720, 169],
  };
};

/** A strip of a place, 702 x 206, on which a few can stand. The scene is narrower than that, and mirrored beside itself; its point `top` lies at the edge. */
export const meadow = (place: string, top: number): Picture => {
  const [width, height, zoom] = [702, 206, 0.6];
  const scene = inner(scenes[place]?.(`meadow-${place}`) ?? '');
  const line = cut(4, 4, width - 8, height - 8, 14);
  const body =
    `<g transform="translate(${(width - 750 * zoom) / 2} ${-top * zoom}) scale(${zoom})"><g id="place">${scene}</g>` +
    '<use xlink:href="#place" transform="scale(-1 1)"/><use xlink:href="#place" transform="translate(1500 0) scale(-1 1)"/></g>' +
    `<path d="M0,0H${width}V${height}H0Z${line}" fill="${P.nightDeep}" fill-rule="evenodd"/><path d="${line}" fill="none" stroke="${P.gold}" stroke-width="2.4"/>`;
  return drawn(svg(width, height, body).replace('<svg ', '<svg xmlns:xlink="http://www.w3.org/1999/xlink" '));
};
