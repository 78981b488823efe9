/*
 * Assembles buildings as SVG text from flat rectangles, gradients and one shared roof shape. Each
 * building is drawn around its own origin, the middle of its foot, with y running negative
 * upwards, and is then moved into place by at. Within a building the order of the parts is the
 * depth: walls, then doors, posts and shade, and the roof last so that it hides the tops of the
 * walls. A tower is halls piled up, each set partly into the roof below.
 */
import { P } from '../style';
import { across, at, dark, def, down, fill, light, line, many, oval, rect } from './canvas';

/**
 * The origin is the middle of the eave, its lowest point; the ridge lies at -h and the corners
 * curl up to 0.3h. ridge is the length of the ridge as a share of w. Thickness and ornament shrink
 * with s, which runs from 0.25 for a flat roof to 1 once h reaches 67.5.
 */
export const roof = (x: number, y: number, w: number, h: number, c = '#35605c', trim = P.gold, ridge = 0.68) => {
  const a = w / 2,
    t = a * ridge,
    l = h * 0.3,
    cx = t + (a - t) * 0.22,
    cy = -h * 0.32,
    n = Math.max(4, Math.round(a / 10)),
    s = Math.min(1, 0.25 + h / 90),
    eave = `M${-a},${-l}Q${-a * 0.65},0 ${-a * 0.3},0H${a * 0.3}Q${a * 0.65},0 ${a},${-l}`;
  // eave.slice(1) drops the M, so the eave continues the outline instead of starting a new one.
  // The ridge ornament is drawn at scale s, so t is divided by s beforehand and its length still
  // fits the ridge.
  return at(
    x,
    y,
    1,
    fill(`M${-t},${-h}Q${-cx},${cy} ${eave.slice(1)}Q${cx},${cy} ${t},${-h}Z`, down(light(c, 0.18), dark(c, 0.25))) +
      line(
        many(2 * n - 1, i => {
          // Runs evenly between the corners without touching them: w = 200 gives n = 10 and 19
          // tile lines from u = -0.9 to 0.9.
          const u = (i + 1 - n) / n;
          // The lower end follows the eave: level for |u| up to 0.3, then rising as a square. At u
          // = 0.65 it is a quarter of l higher.
          return `M${t * u},${-h}Q${cx * u},${cy} ${a * 0.98 * u},${-l * (Math.max(0, Math.abs(u) - 0.3) / 0.7) ** 2}`;
        }),
        dark(c, 0.45),
        2,
        'opacity=".6"',
      ) +
      line(eave, dark(c, 0.55), 6 * s) +
      line(eave, trim, 3.6 * s, `stroke-dasharray=".1 ${9 * s}" stroke-linecap="round"`) +
      line(
        `M${-t},${-h}Q${-cx},${cy} ${-a},${-l}q${-9 * s},${-2 * s} ${-13 * s},${-14 * s}M${t},${-h}Q${cx},${cy} ${a},${-l}q${9 * s},${-2 * s} ${13 * s},${-14 * s}`,
        dark(c, 0.4),
        8 * s,
        'stroke-linecap="round"',
      ) +
      at(
        0,
        -h,
        s,
        fill(`M${-t / s - 16},-20q14,0 24,13H${t / s - 8}q10,-13 24,-13q-10,10 -12,24H${-t / s - 4}q-2,-14 -12,-24Z`, dark(c, 0.4)),
      ) +
      line(`M${-t + 8},${-h - 4}H${t - 8}`, trim, 2),
  );
};
/**
 * The pattern is measured in the coordinates of the drawing, not of the shape it fills, so the
 * bars need not start at a door's edge.
 */
export const lattice = (c: string, s = 12) =>
  `url(#${def(`<pattern id="@" width="${s}" height="${s}" patternUnits="userSpaceOnUse"><path d="M0,${s / 2}H${s}M${s / 2},0V${s}" stroke="${c}" stroke-width="2"/></pattern>`)})`;
// a hall on its stone base: bays between posts, doors of paper and lattice
export const hall = (
  x: number,
  y: number,
  w: number,
  h: number,
  { bays = 5, post = '#a63e2b', paper = ['#ffe9b8', '#e9a956'], tile = '#35605c', rise = 0.25, over = 1.32, base = 18, ridge = 0.68 } = {},
) => {
  // Doors begin 4 below the beam and end on the base: h = 100 and base = 18 give top = -100 and
  // tall = 82, which meet at -18.
  const b = w / bays,
    beam = h * 0.14,
    top = -base - h + beam + 4,
    tall = h - beam - 4,
    pw = Math.min(10, b * 0.14);
  return at(
    x,
    y,
    1,
    rect(-w / 2 - 22, -base, w + 44, base, down('#d9ccad', '#8d7f66')) +
      rect(-w / 2 - 22, -base, w + 44, 4, '#efe4c8') +
      rect(-w / 2, -base - h, w, h, dark(post, 0.5)) +
      many(bays, i => {
        // Leaves 0.6 of a post's width free on both sides. The post, drawn later, covers 0.5 of
        // it, and the dark wall shows through the rest as a thin gap.
        const l = -w / 2 + i * b + pw * 0.6,
          ww = b - pw * 1.2;
        // Paper takes 0.62 of the height and the panel 0.34; the 0.04 between them stays dark.
        return (
          rect(l, top, ww, tall * 0.62, down(...paper)) +
          rect(l, top, ww, tall * 0.62, lattice(dark(post, 0.45))) +
          rect(l, top + tall * 0.66, ww, tall * 0.34, dark(post, 0.25)) +
          line(`M${l + ww / 2},${top}v${tall}`, dark(post, 0.6), 3)
        );
      }) +
      rect(-w / 2 - 4, -base - h, w + 8, beam, '#2f6f62') +
      line(
        `M${-w / 2},${-base - h + beam * 0.6}H${w / 2}`,
        P.gold,
        beam * 0.26,
        `stroke-dasharray="${b * 0.3} ${b * 0.7}" stroke-dashoffset="${-b * 0.35}"`,
      ) +
      many(
        bays + 1,
        i =>
          rect(-w / 2 + i * b - pw / 2, -base - h, pw, h, across(light(post, 0.2), dark(post, 0.3))) +
          rect(-w / 2 + i * b - pw * 0.7, -base - 5, pw * 1.4, 5, '#cdbf9f'),
      ) +
      rect(-w / 2 - 6, -base - h - 2, w + 12, h * 0.16, down('#14100ecc', '#14100e00')) +
      roof(0, -base - h + 4, w * over, w * rise, tile, P.gold, ridge),
  );
};
// storeys grow narrower upwards
export const pagoda = (
  x: number,
  y: number,
  w: number,
  floors: number,
  { spire = 1, ...o }: { spire?: number } & Parameters<typeof hall>[4] = {},
) => {
  let out = '',
    b = y,
    k = w;
  for (let i = 0; i < floors; i++) {
    // The caller's options come last and win over these. The top storey gets a short ridge, so its
    // roof runs nearly to a point.
    out += hall(x, b, k, k * 0.36, { bays: 3, rise: 0.2, over: 1.5, base: i ? 4 : 14, ridge: i === floors - 1 ? 0.2 : 0.62, ...o });
    // Climbs by wall, base and 0.16k of the roof, less than its rise of 0.2k, so the next storey
    // sits in the roof below. With w = 200 the first climb is 72 + 32 + 14 = 118.
    b -= k * 0.36 + k * 0.16 + (i ? 4 : 14);
    k *= 0.84;
  }
  // The spire is sunk by 0.03k to leave no gap. A spire of 0 must end as an empty string, or the
  // number itself would be printed into the picture.
  return (
    out +
    ((spire &&
      at(
        x,
        b + k * 0.03,
        (w / 200) * spire,
        fill('M-8,0L-3,-46H3L8,0Z', P.goldDeep) + oval(0, -20, 12, 6, P.gold) + oval(0, -34, 9, 5, P.gold) + oval(0, -50, 6, 8, P.gold),
      )) ||
      '')
  );
};
// a small house: plain walls, one door, one window; `lit` lights it
export const cottage = (
  x: number,
  y: number,
  w: number,
  h: number,
  { c = '#f0e6cf', tile = '#c09a55', wood = '#6a4528', lit = '#4d5f58', rise = 0.3, over = 1.3 } = {},
) =>
  at(
    x,
    y,
    1,
    rect(-w / 2, -h, w, h, down(dark(c, 0.2), `${c} .4`, dark(c, 0.06))) +
      rect(-w / 2, -h * 0.1, w, h * 0.1, '#8f9688') +
      line(`M${-w / 2 + 3},0V${-h}M${w / 2 - 3},0V${-h}M${-w / 2},${-h * 0.62}H${w / 2}`, wood, w * 0.03) +
      rect(-w * 0.32, -h * 0.7, w * 0.26, h * 0.7, wood) +
      rect(-w * 0.29, -h * 0.66, w * 0.2, h * 0.66, dark(wood, 0.35)) +
      rect(w * 0.08, -h * 0.62, w * 0.27, h * 0.34, lit) +
      rect(w * 0.08, -h * 0.62, w * 0.27, h * 0.34, lattice(wood, Math.max(7, w * 0.07)), `stroke="${wood}" stroke-width="${w * 0.025}"`) +
      roof(0, -h + 4, w * over, w * rise, tile, light(tile, 0.3), 0.66),
  );
// a gate of honour: four posts, three roofs
export const portal = (x: number, y: number, w: number, h: number, { tile = '#35605c', c = '#b9b4a2', board = '#8f2b1b' } = {}) =>
  at(
    x,
    y,
    1,
    [-0.5, -0.24, 0.24, 0.5]
      .map((u, i) => {
        // i % 3 is 0 for the first and last post, which stop at 0.76h under the side roofs; the
        // inner two reach h.
        const t = i % 3 ? h : h * 0.76,
          p = w * 0.055;
        return (
          rect(u * w - p / 2, -t, p, t, across(light(c, 0.35), dark(c, 0.3))) +
          rect(u * w - p, -h * 0.07, p * 2, h * 0.07, across(light(c, 0.2), dark(c, 0.35)))
        );
      })
      .join('') +
      rect(-w * 0.53, -h * 0.66, w * 1.06, h * 0.06, down(light(c, 0.3), dark(c, 0.2))) +
      rect(-w * 0.53, -h * 0.78, w * 0.28, h * 0.05, c) +
      rect(w * 0.25, -h * 0.78, w * 0.28, h * 0.05, c) +
      rect(-w * 0.27, -h * 0.94, w * 0.54, h * 0.3, down(light(c, 0.2), dark(c, 0.2))) +
      rect(-w * 0.17, -h * 0.89, w * 0.34, h * 0.19, board, `stroke="${P.gold}" stroke-width="${w * 0.012}"`) +
      roof(-w * 0.4, -h * 0.78, w * 0.38, w * 0.1, tile) +
      roof(w * 0.4, -h * 0.78, w * 0.38, w * 0.1, tile) +
      roof(0, -h * 0.95, w * 0.72, w * 0.15, tile),
  );
