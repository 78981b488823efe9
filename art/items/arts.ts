// Secret arts: twelve emblems, 13 to each side; closed ones are filled, open ones are strokes

import { deep, fill, oval, pale, spark } from '../kit/hand';
import { again, line, put, solid } from './strokes';

/**
 * Each path is drawn around 0,0, and its last character decides how `emblem` paints it: a final Z
 * means filled, so frost and wind, which lack it, become strokes. Filled paths may hold several
 * subpaths, and where one lies inside another it cuts a hole. In taiji the two dots have the same
 * size: the one at 0,6.5 lies inside the filled half and is cut out, while the one at 0,-6.5 lies
 * outside it and is painted. The keys also become the keys of `books`, `scrolls` and `fragments`.
 */
const emblems = {
  sword: 'M12,-13L11,-6L-1,6L2,9L-1,12L-5,8L-10,13L-13,10L-8,5L-12,1L-9,-2L-6,1L6,-11Z',
  palm: 'M-5,13C-10,7 -14,2 -13,-1C-11,-3 -8,-1 -6,2V-9A2.2,2.2 0 0 1 -2,-9V-12A2.2,2.2 0 0 1 2,-12V-10A2.2,2.2 0 0 1 6,-10V-6A2.2,2.2 0 0 1 10,-6V4C10,8 8,11 7,13Z',
  fist: 'M-12,-5A3,3 0 0 1 -6,-7A3,3 0 0 1 0,-8A3,3 0 0 1 6,-7A3,3 0 0 1 12,-4V5C12,10 8,12 5,12H-5C-9,12 -12,9 -12,4ZM-9,0H3A2.6,2.6 0 0 1 3,5H-1V7H3A4.6,4.6 0 0 0 3,-2H-9Z',
  swallow: 'M-15,-10C-6,-11 0,-7 3,-2C7,-5 11,-5 14,-2L10,0C9,4 6,6 3,6L-2,15L-2,7L-11,9L-3,2C-7,-3 -10,-7 -15,-10Z',
  flame:
    'M0,14C-15,12 -13,-4 -6,-9C-6,-5 -4,-4 -3,-5C-4,-11 0,-14 4,-16C3,-10 9,-7 9,-2C11,-3 11,-5 10,-7C16,2 13,13 0,14ZM0,10C6,9 5,3 1,0C1,4 -5,4 0,10Z',
  frost:
    'M0,-14V14M-12,-7L12,7M12,-7L-12,7M-4,-12L0,-8L4,-12M-4,12L0,8L4,12M-12,-2L-7,-4L-8,-9M12,2L7,4L8,9M12,-2L7,-4L8,-9M-12,2L-7,4L-8,9',
  thunder: 'M4,-16L-10,3H-2L-5,16L10,-4H2Z',
  wind: 'M-13,-4H5A5,5 0 1 0 0,-9M-13,2H9A5,5 0 1 1 4,7M-10,8H-3',
  wave: 'M-14,11C-14,-6 -2,-14 9,-10C15,-7 14,1 8,1C4,1 3,-3 6,-5C-2,-6 -4,6 6,8H14V12H-14Z',
  lotus: 'M0,-13C6,-7 7,0 4,6C8,4 11,-1 11,-6C15,2 10,11 0,12C-10,11 -15,2 -11,-6C-11,-1 -8,4 -4,6C-7,0 -6,-7 0,-13Z',
  claw: 'M-12,-13C-7,-5 -7,4 -11,13C-3,4 -4,-6 -12,-13ZM-2,-15C3,-5 3,5 -2,15C7,5 6,-7 -2,-15ZM8,-13C13,-5 13,4 8,13C17,4 16,-6 8,-13Z',
  taiji:
    'M0,-13A13,13 0 1 0 0,13A6.5,6.5 0 0 0 0,0A6.5,6.5 0 0 1 0,-13ZM0,-8.5A2,2 0 1 0 0,-4.5A2,2 0 1 0 0,-8.5ZM0,-14.5A14.5,14.5 0 0 1 0,14.5V13A13,13 0 0 0 0,-13ZM0,4.5A2,2 0 1 1 0,8.5A2,2 0 1 1 0,4.5Z',
};
/**
 * The even-odd rule is what opens the inner shape of flame and the dot of taiji; with the default
 * rule a hole would depend on the direction its subpath runs. Position, scale and turn go to
 * `put`, so the path data stays centred. At the scale of 1.4 used on scrolls, 13 to a side becomes
 * 18.2, which fits the paper's 22.
 */
export const emblem = (name: keyof typeof emblems, color: string, x: number, y: number, s = 1, turn = 0) =>
  put(x, y, emblems[name].endsWith('Z') ? fill(color, emblems[name], ' fill-rule="evenodd"') : line(color, 2.8, emblems[name]), s, turn);
/** Five grades of writing: cover, metal, sign. */
export const bindings = (
  [
    ['#c79a62', '#e8d2a2', '#6e4420'],
    ['#3f86b8', '#e4edf2', '#215a86'],
    ['#3fa37c', '#e9d58a', '#1d6a52'],
    ['#d8452f', '#f8c74a', '#a3271f'],
    ['#5c4fc4', '#ffdf7a', '#3a2f96'],
  ] as const
).map(([cover, metal, sign], i) => ({ cover, metal, sign, n: i + 1 }));
/**
 * Taken from the table, so a new row needs no second edit. `n` is the row's index plus one, so the
 * order of rows picks shapes as well as colours: `n > 3` means the last two rows.
 */
type Binding = (typeof bindings)[number];
/** The same thing for each name. */
export const each = <N extends string, L>(names: Readonly<Record<N, unknown>>, draw: (name: N, level: L) => string) =>
  Object.fromEntries((Object.keys(names) as N[]).map(name => [name, (level: L) => draw(name, level)]));

/** Bound books of the secret arts by emblem, grades 1 to 5. */
export const books = each(emblems, (name, { cover, metal, sign, n }: Binding) =>
  put(
    1,
    0,
    solid(deep(cover, 0.4), 'M-28,-35L32,-35L32,41L-28,41Z', '', 2) +
      solid('#fdf3da', 'M-31,-37L29,-37L30,38L-30,38Z', line('#cdb48a', 1.4, 'M-32,35.5H32M-32,32.5H32M27.5,-40V40'), 1) +
      solid(
        cover,
        'M-34,-41L26,-41L26,33L-34,33Z',
        line(pale(cover, 0.75), 2, 'M18,-41V33M18,-32H28M18,-18H28M18,-4H28M18,10H28M18,24H28') +
          (n > 3 ? fill(metal, 'M-36,-43H-21L-36,-28ZM-36,35H-21L-36,20Z') : ''),
        4,
      ) +
      oval(deep(cover, 0.5), -8, -2.4, 23) +
      oval(n > 3 ? metal : '#fff3d4', -8, -4, 22) +
      emblem(name, sign, -8, -4, 1.22),
    1,
    -7,
  ),
);

/** Hanging scrolls of the secret arts by emblem, grades 1 to 5. */
export const scrolls = each(emblems, (name, { cover, metal, sign, n }: Binding) => {
  // Built around its own centre because `again` sets the same rod at both ends of the sheet. Metal
  // shows only at the tips, and the lowest grade takes a fixed brown there instead of its metal.
  const rod =
    solid(n < 2 ? '#96602f' : metal, 'M-38,-3L-32,-5L32,-5L38,-3L38,3L32,5L-32,5L-38,3Z', '', 1) +
    solid(cover, 'M-30,-7L30,-7Q33,0 30,7L-30,7Q-33,0 -30,-7Z', line(pale(cover, 0.6), 2, 'M-24,-8V8M24,-8V8'), 3);
  // Later strings paint over earlier ones, so the rods must come last. The sheet ends at y -32 and
  // 32 and its paper and side lines run on to 34, but the wrapped rods cover from -41 to -27 and
  // from 26 to 40 and hide those ends.
  return (
    solid(
      cover,
      'M-27,-32L27,-32L27,32L-27,32Z',
      fill('#fff3d4', 'M-22,-34H22V34H-22Z') + line(n > 2 ? metal : deep(cover, 0.2), 2, 'M-22,-34V34M22,-34V34'),
      3,
    ) +
    emblem(name, sign, 0, -1, 1.4) +
    again(rod, [
      [0, -34],
      [0, 33],
    ])
  );
});

/** Torn leaves of the secret arts by emblem, grades 1 to 5. */
export const fragments = each(emblems, (name, { cover, metal, sign, n }: Binding) =>
  put(
    0,
    0,
    solid(
      '#fffaf0',
      'M-33,-33C-20,-38 0,-34 12,-37C10,-30 17,-27 15,-20C20,-18 21,-10 27,-9C24,-2 33,2 30,9C36,14 32,20 37,26C22,28 14,33 4,31C-4,38 -14,33 -22,38C-24,36 -30,36 -33,37Z',
      '',
      2,
    ) +
      solid(
        '#f7dfab',
        'M-35,-36L7,-34C5,-27 12,-24 9,-16C15,-14 15,-7 22,-5C19,2 27,6 24,12C30,17 25,21 30,24C18,24 10,29 2,27C-6,33 -14,28 -24,33L-35,33Z',
        fill(cover, 'M-36,-40H-25V40H-36Z') + line(n > 2 ? metal : pale(cover, 0.6), 2, 'M-24,-40V40') + emblem(name, sign, -1, -2, 1.45),
        4,
      ) +
      (n > 3 ? spark(26, -27, 9, metal) + spark(37, -12, 5, metal) : ''),
    1,
    6,
  ),
);
