/*
 * Holds tables of what lies on a face: masks, beards, marks and the strokes of a mood. The
 * drawings are not centred on 0 but on a line near x 15, because the face is turned to the right.
 * Masks, beards and marks come back as finished SVG, while a mood gives bare paths and flags for
 * the caller to draw.
 */
import { fill, line, oval, soft } from '../kit/hand';
import { dark, deep, pale, red } from './colours';

export const masks: Readonly<Record<string, (color?: string) => string>> = {
  // Reaches up to about y -26, so the eyes stay free above it.
  scarf: (c = '#2c2f38') =>
    fill(c, 'M-26,-26C-8,-16 24,-16 41,-26C42,-10 32,4 14,4C-8,4 -24,-8 -26,-26Z') +
    line(pale(c, 0.25), 1.8, 'M-20,-14Q8,-6 36,-14', soft(0.5)),
  // The colour changes only the ground; ears, cheeks and eyes keep their red and dark.
  fox: (c = '#fbf4e4') =>
    fill(c, 'M-19,-38L-17,-68L0,-55Q12,-59 26,-55L41,-66L42,-38C42,-22 26,-4 18,-2C6,-4 -16,-20 -19,-38Z') +
    fill(red, 'M-13,-60L-12,-50L-4,-54ZM38,-59L37,-50L30,-54ZM12,-50L17,-40L22,-50L17,-54Z') +
    line(red, 2.4, 'M-12,-18L-1,-15M35,-18L27,-14') +
    line(dark, 3.4, 'M-8,-34Q2,-34 8,-25M37,-34Q30,-34 25,-25') +
    oval(dark, 19, -8, 3.4, 2.4),
  // The pale area ends at x 16, where the seam runs, so one half of the face catches the light.
  // The bright dots come last, to lie inside the dark eye holes.
  iron: (c = '#aab6ba') =>
    fill(c, 'M-27,-44C-6,-54 26,-56 41,-46V-26C34,-16 24,-17 16,-21C6,-12 -14,-12 -27,-24Z') +
    fill(pale(c, 0.6), 'M-24,-44C-6,-52 10,-53 16,-53V-24C0,-40 -14,-42 -24,-44Z', soft(0.4)) +
    line(deep(c, 0.5), 1.8, 'M16,-52V-22') +
    fill(dark, 'M-8,-34Q4,-35 10,-25Q-3,-19 -8,-34ZM40,-34Q28,-35 21,-25Q33,-19 40,-34Z') +
    oval('#ffe9a6', 2, -28, 2.2) +
    oval('#ffe9a6', 29, -28, 2),
  // Takes no colour, and one handed in is ignored. The white ovals go on last, as the eyes within
  // the dark patches.
  opera: () =>
    fill('#fffaf0', 'M-25,-36C-25,-62 -8,-70 8,-70C27,-70 39,-58 39,-38C40,-24 35,-12 25,-6C17,-1 7,0 -3,-4C-18,-9 -25,-20 -25,-36Z') +
    fill(
      red,
      'M12,-66C8,-50 10,-44 16,-38C22,-44 24,-54 22,-66ZM-14,-14C-8,-26 6,-22 4,-10C0,-4 -8,-6 -14,-14ZM38,-16C34,-26 24,-22 26,-12C30,-6 36,-10 38,-16Z',
    ) +
    fill(
      dark,
      'M-18,-40C-8,-50 6,-44 10,-32C6,-18 -8,-20 -12,-28C-14,-34 -14,-36 -18,-40ZM40,-42C32,-50 22,-44 20,-32C22,-20 32,-20 36,-28C38,-34 37,-38 40,-42Z',
    ) +
    oval('#fff', 2, -28, 6, 6.6) +
    oval('#fff', 26, -28, 5.4, 6.6),
};
export const beards: Readonly<Record<string, (color: string) => string>> = {
  goatee: (c: string) =>
    fill(c, 'M10,-5Q17,-8 24,-6C23,2 20,10 16,16C12,10 10,2 10,-5Z') + line(c, 2.4, 'M4,-13Q9,-17 14,-15M17,-15Q22,-17 26,-13'),
  // The hair covers the place of the mouth, so a brown one is painted on top; full does the same.
  // Goatee and moustache leave that out.
  long: (c: string) =>
    fill(c, 'M-14,-12C-4,-6 4,-16 15,-15C24,-16 30,-8 36,-14C36,8 32,30 20,48C16,40 14,42 10,36C-2,26 -12,8 -14,-12Z') +
    fill('#a4583a', 'M10,-9Q15,-6 20,-9.5Q16,-12 10,-9Z') +
    line(deep(c, 0.25), 1.8, 'M4,0C6,14 10,24 14,32M24,-2C24,12 22,24 20,34', soft(0.5)),
  full: (c: string) =>
    fill(c, 'M-24,-30C-18,-18 -8,-16 2,-17C8,-20 22,-20 28,-17C34,-17 38,-22 41,-32C44,-12 36,6 16,8C-8,8 -24,-8 -24,-30Z') +
    fill('#a4583a', 'M8,-10Q15,-5 22,-10.5Q15,-13 8,-10Z'),
  moustache: (c: string) => fill(c, 'M15,-16C8,-18 4,-14 -2,-8C6,-10 12,-12 15,-13C19,-12 25,-11 32,-9C27,-15 21,-18 15,-16Z'),
};
// brows, eyes and mouth
interface Mood {
  /**
   * Brows and mouth cannot share an origin: in calm both lie near y -12, the brows around x 0 and
   * the mouth around x 15. The mouth fits the beards; the brows have to be moved up to the eyes.
   */
  readonly brows: string;
  readonly mouth: string;
  /**
   * Typed as 1, so the flag is either there or left out. Only kind sets it, cold and sly set lid,
   * and no mood here has both.
   */
  readonly shut?: 1;
  readonly lid?: 1;
}
export const moods: Readonly<Record<string, Mood>> = {
  calm: { brows: 'M-18,-11Q-12,-14 -6,-11M6,-11Q11,-14 16,-11.5', mouth: 'M10,-12Q15,-8 20,-12.5' },
  kind: { brows: 'M-18,-12Q-12,-15 -6,-12M6,-12Q11,-15 16,-12.5', mouth: 'M8,-13Q15,-5 22,-13.5', shut: 1 },
  fierce: { brows: 'M-18,-13L-6,-8M6,-8L17,-13', mouth: 'M9,-9Q15,-13 21,-10' },
  cold: { brows: 'M-18,-10L-6,-8.5M6,-8.5L16,-10', mouth: 'M11,-11H19', lid: 1 },
  sly: { brows: 'M-18,-9L-6,-8M6,-11Q11,-16 17,-13', mouth: 'M8,-11Q16,-8 22,-14', lid: 1 },
  sad: { brows: 'M-18,-9L-7,-13M7,-13L16,-10', mouth: 'M11,-10Q15,-13 19,-10' },
};
/**
 * Only flame uses the colour; scar and dots have their own.
 */
export const marks: Readonly<Record<string, (color?: string) => string>> = {
  scar: () => line('#b5564a', 2.2, 'M-12,-40L-2,-16M-12,-30L-5,-33M-9,-22L-2,-25'),
  flame: (c = red) => fill(c, 'M17,-58C23,-51 21,-46 17,-43C13,-46 11,-51 17,-58Z'),
  dots: () =>
    (
      [
        [8, -72],
        [17, -70],
        [9, -64],
        [18, -62],
      ] as const
    )
      .map(([x, y]) => oval('#b98a62', x, y, 1.8))
      .join(''),
};
