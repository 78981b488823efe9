// Cards to turn over: 164 x 276

import { seal } from '../effects/seal';
import { put } from '../icons/strokes';
import { around, fill, line, mix, pale, r1, soft } from '../kit/hand';
import { cut, grad, P, quality, svg } from '../kit/style';
import type { Tones } from '../kit/types';

/**
 * Ink, rim and ground nest at 1, 4 and 10, which leaves 3 units of ink and 6 of rim in sight; more
 * is drawn over them. The gradient ids start with id, so two plates in one document need different
 * ids, or one takes the other's colours.
 */
const plate = (id: string, [rim, middle, edge]: Tones, more: string) =>
  svg(
    164,
    276,
    fill(P.ink, cut(1, 1, 162, 274, 16)) +
      fill(`url(#${id}-rim)`, cut(4, 4, 156, 268, 15)) +
      fill(`url(#${id}-in)`, cut(10, 10, 144, 256, 12)) +
      more,
    grad(`${id}-rim`, '#fff6da', rim, 0.6) +
      `<radialGradient id="${id}-in" cy=".36" r=".78"><stop stop-color="${middle}"/><stop offset="1" stop-color="${edge}"/></radialGradient>`,
  );
/**
 * r is half the diagonal: at 82,162 with r 5 the shape spans 77 to 87 across and 157 to 167 down.
 */
const lozenge = (color: string, x: number, y: number, r: number) =>
  fill(color, `M${x},${y - r}L${x + r},${y}L${x},${y + r}L${x - r},${y}Z`);
/** The face of a card by quality, 0 to 15: room for a picture above, for a name and stars below. */
export const cardFace = (grade: number, id = `card${grade}`): string => {
  // A grade with no entry in quality falls back to gold.
  const c = quality[grade] ?? P.gold,
    trim = grade > 9 ? '#ffe08a' : pale(c, 0.7);
  // The clip repeats the ground's outline because the rays run 220 from 82,92 while the farthest
  // ground corner is about 188 away; unclipped they would cross the rim. Grades up to 4 get no
  // corner pieces, 5 to 9 plain ones, 10 and up ones with a lozenge.
  return plate(
    id,
    [c, mix(c, '#ffffff', 0.16), mix(c, '#1a120c', 0.72)],
    `<clipPath id="${id}-cut"><path d="${cut(10, 10, 144, 256, 12)}"/></clipPath><g clip-path="url(#${id}-cut)">` +
      fill(
        '#fffbe8',
        around(
          16,
          a => `M82,92L${[a - 0.09, a + 0.09].map(b => [82 + 220 * Math.sin(b), 92 - 220 * Math.cos(b)].map(r1)).join('L')}Z`,
        ).join(''),
        soft(0.15),
      ) +
      fill(mix(c, '#1a120c', 0.7), 'M0,162H164V276H0Z', soft(0.6)) +
      '</g>' +
      `<path d="${cut(16, 16, 132, 244, 9)}" fill="none" stroke="${trim}" stroke-width="1.6" opacity=".6"/>` +
      line(trim, 1.6, 'M34,162H68M96,162H130', soft(0.6)) +
      lozenge(trim, 82, 162, 5) +
      lozenge(trim, 72, 162, 2.6) +
      lozenge(trim, 92, 162, 2.6) +
      (grade > 4
        ? (
            [
              [16, 16, 0],
              [148, 16, 90],
              [148, 260, 180],
              [16, 260, 270],
            ] as const
          )
            .map(([x, y, a]) =>
              put(x, y, fill(trim, 'M-6,22V6L6,-6H22L16,1H8L1,8V16Z') + (grade > 9 ? lozenge(trim, 12, 12, 4) : ''), 1, a),
            )
            .join('')
        : ''),
  );
};
/** The back of a card: two carps in a seal. */
export const cardBack = (id = 'back'): string => {
  const scale = (x: number, y: number) => [15, 10, 5].map(r => `M${x - r},${y}A${r},${r} 0 0 1 ${x + r},${y}`).join('');
  // Odd rows move 15 right, half the column step of 30, so the arches interlock; the rows overrun
  // the frame and the clip trims them. The lozenges at 50 and 226 lie 88 from the seal at 138, the
  // card's middle, which stays empty if no part is named print.
  return plate(
    id,
    [P.gold, '#33766a', P.nightDeep],
    line(
      '#8fd0b8',
      1.4,
      Array.from({ length: 17 }, (_, j) =>
        Array.from({ length: 6 }, (_, i) => scale(i * 30 - 3 + (j % 2) * 15, 22 + j * 15)).join(''),
      ).join(''),
      ` opacity=".13" clip-path="url(#${id}-cut)"`,
    ) +
      `<clipPath id="${id}-cut"><path d="${cut(19, 19, 126, 238, 9)}"/></clipPath>` +
      `<path d="${cut(18, 18, 128, 240, 10)}" fill="none" stroke="${P.gold}" stroke-width="2"/>` +
      (
        [
          [0, 0],
          [1, 1],
        ] as const
      )
        .map(([, k]) =>
          (
            [
              [82, 7],
              [62, 4],
              [102, 4],
            ] as const
          )
            .map(([x, r]) => lozenge(P.gold, x, k ? 226 : 50, r))
            .join(''),
        )
        .join('') +
      put(82, 138, seal(id).parts.find(part => part.name === 'print')?.draw ?? '', 0.62, 4),
  );
};
/** Soft light around a card or any other plate of this size; the picture is 80 larger on each side. */
export const softLight = (color: string = P.gold, [w, h]: readonly [number, number] = [164, 276], id = 'light'): string => {
  // The bright core lies 30 inside the plate and the fade runs 110 outward from it, so the stop at
  // 0.27 (30 / 110) meets the plate's edge and 80 remain outside. w and h must exceed 60 to leave
  // a core.
  const stops = (
      [
        [0, 0.8, 0.9],
        [0.27, 0.65, 0.9],
        [0.42, 0.25, 0.66],
        [0.62, 0, 0.34],
        [0.82, 0, 0.1],
        [1, 0, 0],
      ] as const
    )
      .map(([at, white, alpha]) => `<stop offset="${at}" stop-color="${mix(color, '#fffbe8', white)}" stop-opacity="${alpha}"/>`)
      .join(''),
    x = w - 60,
    y = h - 60;
  // Gradients in user space move, turn and flip with the shape they fill, so one corner and one
  // side serve all four places. Because they share stops, they meet without a seam.
  const corner = fill(`url(#${id}-corner)`, 'M0,0H110A110,110 0 0 1 0,110Z'),
    side = (long: number, a: number, b: number, turn: number) =>
      `<path d="M0,0H${long}V110H0Z" fill="url(#${id}-side)" transform="translate(${a} ${b}) rotate(${turn})"/>`;
  // At the default size the core runs from 110,110 to 214,326. Each side starts at the core corner
  // from which its turn points the fade outward: the top one starts at 214,110 and turns by 180.
  return svg(
    w + 160,
    h + 160,
    (
      [
        [1, 1],
        [-1, 1],
        [1, -1],
        [-1, -1],
      ] as const
    )
      .map(([a, b]) => `<g transform="translate(${a < 0 ? 110 : 110 + x} ${b < 0 ? 110 : 110 + y}) scale(${a} ${b})">${corner}</g>`)
      .join('') +
      side(x, 110, 110 + y, 0) +
      side(x, 110 + x, 110, 180) +
      side(y, 110 + x, 110 + y, -90) +
      side(y, 110, 110, 90) +
      `<path d="M110,110h${x}v${y}h${-x}Z" fill="${mix(color, '#fffbe8', 0.95)}" opacity=".9"/>`,
    `<radialGradient id="${id}-corner" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="110">${stops}</radialGradient><linearGradient id="${id}-side" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="110">${stops}</linearGradient>`,
  );
};
