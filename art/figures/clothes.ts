/*
 * Holds tables of clothing drawn as SVG strings, looked up by name and coloured by the caller or
 * by a default. The tables accept any string as a key, so a name that is not there gives
 * undefined. Chest pieces are drawn in place on the body, while pads, charms and the small cloud
 * are drawn about 0,0 for the caller to set down. Skirts come back as separate paths, not as
 * finished drawings, so that the leg can go between the panels.
 */
import { fill, line, oval, soft } from '../kit/hand';
import { P } from '../kit/style';
import { deep, gold, pale, red } from './colours';

// What lies over the robe: on the chest, on both shoulders, at the hip, on the face.
export const chests: Readonly<Record<string, (color?: string) => string>> = {
  // The darker strip lies on the left and is drawn before the gold collar, so the collar stays
  // bright across it.
  plate: (c = '#93a3a8') =>
    fill(
      c,
      'M-25,-50C-25,-68 -16,-73 -9,-74Q-4,-56 6,-54Q15,-58 18,-74C25,-71 28,-64 28,-50C29,-36 27,-24 27,-12Q0,-4 -25,-12C-24,-28 -25,-40 -25,-50Z',
    ) +
    fill(deep(c), 'M-25,-50C-25,-66 -18,-72 -11,-74C-13,-50 -13,-30 -10,-8Q-18,-9 -25,-12C-24,-28 -25,-40 -25,-50Z', soft(0.45)) +
    line(gold, 2.6, 'M-9,-74Q-4,-56 6,-54Q15,-58 18,-74') +
    oval(P.goldDeep, 7, -32, 12) +
    oval(gold, 7, -33, 11) +
    oval('#fff6d6', 5, -35, 6.5, 6, soft(0.75)),
  kasaya: (c = '#a8392a') =>
    fill(c, 'M12,-76C24,-75 29,-66 28,-52C29,-36 26,-18 27,0Q0,8 -26,0L-24,-20C-4,-32 8,-50 12,-76Z') +
    line(gold, 2, 'M11,-72C7,-50 -6,-32 -23,-20M26,-60L2,4M28,-34L-18,-8', soft(0.75)) +
    oval(gold, 2, -42, 5) +
    oval(c, 2, -42, 2),
  // The beads hang in a half circle from one side of the neck to the other. With i = 5 the angle
  // is a right one, which puts the red bead lowest, at 5,-36. Each has a white glint one unit left
  // and two up.
  beads: (c = '#5a3a22') =>
    Array.from({ length: 11 }, (_, i) => {
      const a = ((i + 0.5) / 11) * Math.PI;
      return (
        oval(i === 5 ? red : c, 5 - Math.cos(a) * 20, -68 + Math.sin(a) * 32, 4.6) +
        oval('#fff', 4 - Math.cos(a) * 20, -70 + Math.sin(a) * 32, 1.2, 1.2, soft(0.5))
      );
    }).join(''),
  // Abs makes the row sag: the tuft with i = 2 sits at -62.8, the first at -66.8.
  fur: (c = '#e6d8ba') =>
    [-22, -12, -1, 10, 20, 27].map((x, i) => oval(i % 2 ? c : pale(c), x, -66 + Math.abs(i - 2.4) * -2 + 4, 9, 8)).join(''),
};
export const pads: Readonly<Record<string, (color: string) => string>> = {
  plate: (c: string) =>
    fill(c, 'M-15.5,9C-19,-18 19,-18 15.5,9Q0,16 -15.5,9Z') +
    line(deep(c), 1.8, 'M-15,0Q0,7 15,0M-12.5,-7Q0,-1 12.5,-7', soft(0.6)) +
    line(gold, 2.8, 'M-15,9Q0,15.5 15,9'),
  // The inner line repeats the outline on a smaller scale, so a change to one needs the other.
  petal: (c: string) =>
    fill(c, 'M-15,5C-19,-18 19,-18 15,5C11,9 5,10 0,19C-5,10 -11,9 -15,5Z') +
    line(deep(c, 0.35), 1.8, 'M-11,3C-13,-12 13,-12 11,3C7,6 3,8 0,13C-3,8 -7,6 -11,3Z', soft(0.7)),
  fur: (c: string) =>
    (
      [
        [-10, 4],
        [10, 4],
        [0, 7],
        [-7, -5],
        [7, -5],
      ] as const
    )
      .map(([x, y], i) => oval(i % 2 ? c : pale(c), x, y, 8.5))
      .join(''),
  straw: (c: string) =>
    fill(c, 'M-17,4L-15,17L-10,9L-6,20L-1,11L4,20L8,10L13,17L17,4C18,-18 -18,-18 -17,4Z') +
    line(deep(c), 1.5, 'M-11,-8L-13,8M-4,-10L-5,12M4,-10L4,12M11,-8L12,8', soft(0.6)),
};
/**
 * These hang from 0,0 downwards and take no colour.
 */
export const charms: Readonly<Record<string, () => string>> = {
  jade: () =>
    `${line(red, 2, 'M0,0V10')}<circle cy="16" r="6" fill="none" stroke="#7fd0b4" stroke-width="4.5"/>${line(red, 4, 'M0,24V36')}`,
  // The last line is a cord around the waist, over the place where the two ovals meet.
  gourd: () =>
    line(red, 2, 'M0,0L2,8') +
    oval('#c98a3e', 2, 14, 6.5, 7) +
    oval('#c98a3e', 2, 27, 10, 10.5) +
    oval('#f0c887', -1, 23, 3, 4, soft(0.7)) +
    line(red, 3, 'M-3.5,19Q2,22 7.5,19'),
  basket: () =>
    fill('#b98d4f', 'M-14,2H14L17,30Q0,38 -17,30Z') +
    line('#8a6530', 2, 'M-15,12H15M-16,21H16M-7,3L-8,33M0,3V34M7,3L8,33', soft(0.7)) +
    line('#dcb56c', 4, 'M-14,3H14'),
};
// Skirts in two panels, the near leg between them; q is half the waist.
interface Skirt {
  readonly far: string;
  /**
   * Left out, like hem, where the edge is torn or runs to a point: wisp and rags have neither.
   */
  readonly farHem?: string;
  readonly near: string;
  /**
   * Its left edge follows the same curves as near, so the shadow does not spill over. Whoever
   * moves that edge has to change both.
   */
  readonly shade: string;
  readonly hem?: string;
}
/**
 * Only the top edge at y -8 follows the waist: q = 20 gives a near panel from -20 to 22. The lower
 * edges are fixed numbers. q has to stay above 8, where the shade of wisp begins, or that shape
 * folds over itself.
 */
export const skirts: Readonly<Record<string, (waist: number) => Skirt>> = {
  // The hem lines run about two units above the cut edge, so their stroke lies on the cloth.
  tunic: (q: number) => ({
    far: `M-14,-8H${q}C23,8 27,22 33,36Q12,45 -16,42Z`,
    farHem: 'M31.5,34Q12,43 -14,40',
    near: `M${-q},-8H${q + 2}C21,10 22,26 26,42C8,47 -14,47 -35,40C-28,24 -23,8 ${-q},-8Z`,
    shade: `M${-q},-8H-6C-10,8 -16,24 -18,43.5L-33,39C-28,24 -23,8 ${-q},-8Z`,
    hem: 'M25,40C8,45 -14,45 -33,38.5',
  }),
  robe: (q: number) => ({
    far: `M-14,-8H${q}C24,14 30,38 39,60C24,66 4,64 -18,66Z`,
    farHem: 'M37.5,58C24,63.5 4,61.5 -16,63.5',
    near: `M${-q},-8H${q + 2}C20,18 20,42 24,64C10,69 2,65 -10,68C-22,71 -34,65 -46,64C-34,40 -24,14 ${-q},-8Z`,
    shade: `M${-q},-8H-6C-12,20 -20,46 -24,68C-32,68 -38,65 -46,64C-34,40 -24,14 ${-q},-8Z`,
    hem: 'M23,61.5C10,66 2,62 -10,65C-22,68 -33,62 -44,61.5',
  }),
  wisp: (q: number) => ({
    far: `M-14,-8H${q}C22,10 22,26 10,44C4,40 -4,38 -12,40Z`,
    near: `M${-q},-8H${q + 2}C24,20 18,44 -2,58C-12,66 -26,66 -34,78C-42,62 -34,52 -30,40C-30,24 -24,8 ${-q},-8Z`,
    shade: `M${-q},-8H-8C-12,16 -14,40 -34,78C-42,62 -34,52 -30,40C-30,24 -24,8 ${-q},-8Z`,
  }),
  rags: (q: number) => ({
    far: `M-14,-8H${q}C23,8 27,22 32,36L25,34L22,43L14,36L8,46L0,38L-12,45Z`,
    near: `M${-q},-8H${q + 2}C21,10 22,24 25,40L18,36L14,47L6,39L-2,50L-10,41L-18,49L-24,39L-35,43C-28,24 -23,8 ${-q},-8Z`,
    shade: `M${-q},-8H-6C-10,8 -14,24 -16,46L-24,39L-35,43C-28,24 -23,8 ${-q},-8Z`,
  }),
};
/**
 * The scale works about the cloud's own origin and thins the line as well: k = 0.5 leaves a stroke
 * of 1.1.
 */
export const cloudlet = (c: string, x: number, y: number, k = 1) =>
  line(
    c,
    2.2,
    'M-15,4H13C17,4 17,-3 12,-3C12,-10 3,-10 3,-4C3,0 8,0 8,-3M3,-4C1,-11 -9,-10 -8,-3C-7,0 -3,0 -3,-3M-8,-3C-13,-4 -15,0 -12,1',
    ` transform="translate(${x} ${y}) scale(${k})"`,
  );
