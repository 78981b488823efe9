// People: one parametric rig, and a table of looks. Three-quarter view facing right, feet on the origin, a grown person about 240 high.
import { channels, fill, line, mix, oval, soft } from './hand.mjs';
import { grad, P } from './style';

/** @import { Rig } from './rig' */
/** @import { Look } from './types' */

/** The shade of a colour: white goes to mist, warm to brown, cool to night. */
const deep = (c, k = 0.25) => {
  // The darkest channel decides whether a colour counts as white, so a cream such as #fbf4e4 (251,
  // 244, 228) passes with 228, while the gold #e6b955 (230, 185, 85) fails with 85 however bright
  // its red is.
  const [r, g, b] = channels(c),
    white = Math.min(r, g, b) > 175;
  // White is tested before warmth, and the order matters. The ribbon #ffd9c4 (255, 217, 196) has
  // red 59 above blue and would turn brown, but its darkest channel is 196, so it goes to mist.
  // White also takes 1.4 times the share, 0.35 instead of the default 0.25, because a light tint
  // needs more to show as a shadow.
  return mix(c, white ? '#6d9cae' : r - b > 45 ? '#4f1d1c' : '#0e1f38', white ? k * 1.4 : k);
};
/**
 * The light counterpart of deep, with one warm cream target for every hue, so there is no case to
 * choose.
 */
const pale = (c, k = 0.3) => mix(c, '#fff6de', k);
const gold = '#e6b955',
  steel = '#e9f0f0',
  wood = '#8a5a33',
  woodDeep = '#5a3a22',
  red = P.vermilion,
  straw = '#dcb56c',
  dark = '#2b2320';

/** How broad, how tall, and how large the head. */
const builds = {
  man: [1, 1, 1],
  tall: [0.98, 1.08, 1],
  stout: [1.24, 0.97, 1.05],
  woman: [0.88, 0.96, 0.98],
  child: [0.76, 0.62, 0.9],
  elder: [0.95, 0.9, 0.97],
  giant: [1.7, 1.3, 1.16],
};

// Hair: `front` over the forehead; `tail` swings behind the body from its own joint.
const sheen = c => (channels(c)[2] > 175 ? deep(c, 0.4) : pale(c));
/**
 * The sheen stroke flips with the hair. Dark hair #2b2320 has blue 32 and gets a paler streak,
 * while white hair #eef1f2 has blue 242, above 175, and gets a deeper one, since a paler streak
 * would vanish on it. The stroke is fixed in place and must stay inside the outline when the path
 * is edited.
 */
const cap = c =>
  fill(
    c,
    'M-35,-28C-42,-62 -20,-84 6,-84C34,-84 47,-62 42,-38C39,-51 32,-58 22,-61C12,-53 -4,-51 -12,-45C-15,-38 -15,-32 -17,-23C-19,-30 -24,-36 -29,-32C-31,-28 -32,-25 -33,-20Z',
  ) + line(sheen(c), 5, 'M-20,-66Q-6,-77 12,-76', soft(0.3));
/**
 * Same crown and sheen as cap, but the lower edge drops further over the forehead. The cuts lady,
 * buns and braid add their own knots or plait to it.
 */
const fringe = c =>
  fill(
    c,
    'M-35,-28C-42,-62 -20,-84 6,-84C34,-84 47,-62 42,-36C40,-40 38,-43 37,-47C33,-42 28,-41 24,-42C26,-46 26,-49 25,-52C18,-43 4,-40 -10,-42C-13,-34 -14,-24 -16,-12C-20,-18 -22,-28 -27,-33C-31,-28 -32,-22 -33,-14Z',
  ) + line(sheen(c), 5, 'M-20,-66Q-6,-77 12,-76', soft(0.3));
/**
 * The ball and its highlight scale with r, but the tie band keeps a width of 20 and sits 6 to 16
 * below the centre. That suits the radii of 10 to 12 used below; a much larger or smaller bun
 * would need another band.
 */
const bun = (c, tie, x, y, r) =>
  oval(c, x, y, r, r * 0.92) +
  line(sheen(c), 2.5, `M${x - r * 0.5},${y - r * 0.3}Q${x - r * 0.2},${y - r * 0.7} ${x + r * 0.3},${y - r * 0.6}`, soft(0.35)) +
  fill(tie, `M${x - 10},${y + 6}Q${x},${y + 11} ${x + 10},${y + 6}L${x + 9},${y + 12}Q${x},${y + 16} ${x - 9},${y + 12}Z`);
/**
 * The outline can be replaced through d, but the two sheen strokes cannot. Any other outline
 * therefore has to cover roughly x -28 to -2 and y 10 to 84, as the one passed by loose does.
 */
const fall = (c, d = 'M-20,-10C-30,20 -34,62 -46,90C-30,96 -14,92 0,96C12,92 20,60 18,20L14,-10Z') =>
  fill(c, d) + line(sheen(c), 3, 'M-14,10C-18,40 -22,58 -28,80M-2,20C-4,46 -6,64 -9,84', soft(0.22));
/**
 * Each cut is called with the hair colour and the tie colour and must return front. When tail is
 * present, at must be too, because person hangs the tail from that point of the head. An optional
 * over is drawn with the hat, in front of the face. The key none has a second effect in person: it
 * selects the bald skull and drops the hair behind the head.
 */
const hairs = {
  none: () => ({ front: '' }),
  short: c => ({ front: cap(c) }),
  knot: (c, tie) => ({ front: bun(c, tie, -2, -92, 12) + cap(c) }),
  // The tail path is written around its own joint, which sits at -24, -86 in head units. The tie
  // patch in front spans that point, so it covers the root of the tail while the tail swings.
  tail: (c, tie) => ({
    front: cap(c) + oval(c, -18, -84, 10, 9) + fill(tie, 'M-27,-84L-17,-92L-11,-84L-21,-76Z'),
    at: [-24, -86],
    tail:
      fill(c, 'M8,-2C-12,-18 -44,-4 -46,30C-48,52 -40,66 -50,88C-30,80 -22,60 -22,40C-22,22 -12,8 6,6Z') +
      line(sheen(c), 3, 'M-6,-4C-28,0 -34,20 -34,46', soft(0.25)),
  }),
  long: (c, tie) => ({ front: bun(c, tie, -6, -90, 10) + cap(c), at: [-14, -44], tail: fall(c) }),
  // The tie colour is taken but not used, since these two rolls are plain ovals without the band
  // that bun draws. The underscore marks that.
  lady: (c, _tie) => ({
    front:
      oval(c, -16, -88, 15, 11, ' transform="rotate(-24 -16 -88)"') +
      oval(c, 6, -92, 12, 10) +
      line(sheen(c), 2.5, 'M-24,-90Q-18,-97 -10,-95M0,-97Q6,-101 12,-97', soft(0.35)) +
      fringe(c),
    at: [-14, -40],
    tail: fall(c),
  }),
  buns: (c, tie) => ({ front: bun(c, tie, -24, -82, 12) + bun(c, tie, 26, -86, 11) + fringe(c) }),
  // Four overlapping ovals make the plait. Each lies 15 lower and 3 further back than the one
  // before and is 1 narrower in half-width: the first is at -6, 8 with 10, the last at -15, 53
  // with 7. The tie begins at y 58, so changing the count or spacing means moving the tie and the
  // tuft below it.
  braid: (c, tie) => ({
    front: fringe(c),
    at: [-26, -24],
    tail:
      [0, 1, 2, 3].map(i => oval(c, -6 - i * 3, 8 + i * 15, 10 - i, 10)).join('') +
      fill(tie, 'M-24,58H-10L-12,66H-22Z') +
      fill(c, 'M-22,65H-12L-17,84Z'),
  }),
  wild: c => ({
    front:
      fill(
        c,
        'M-33,-14C-46,-20 -52,-30 -52,-40C-48,-38 -46,-38 -43,-40C-52,-50 -54,-62 -52,-72C-48,-66 -44,-64 -40,-64C-42,-78 -34,-92 -22,-98C-23,-92 -20,-88 -16,-86C-8,-98 8,-102 20,-98C15,-94 14,-91 16,-88C28,-92 40,-84 46,-72C42,-73 40,-72 38,-70C48,-60 48,-46 43,-34C42,-44 38,-50 32,-54C32,-49 30,-46 27,-43C26,-50 22,-55 16,-57C15,-51 11,-47 5,-45C6,-49 5,-52 2,-54C-6,-50 -13,-44 -16,-22C-20,-30 -25,-35 -29,-32C-32,-28 -33,-22 -33,-14Z',
      ) + line(sheen(c), 4, 'M-26,-68Q-10,-84 12,-82', soft(0.25)),
  }),
  // The lock in over is a separate piece because front is painted before the eyes. Person adds it
  // to the hat part, which comes after the eyes, so the lock falls across one of them.
  loose: c => ({
    front:
      fill(
        c,
        'M-36,-10C-46,-60 -22,-86 6,-86C36,-86 48,-62 44,-34C42,-20 42,-8 38,4C34,-8 38,-24 36,-40C28,-48 20,-54 14,-62C8,-48 2,-46 -6,-40C-10,-30 -10,-10 -12,6C-24,2 -30,0 -36,-10Z',
      ) + line(sheen(c), 4, 'M-22,-66Q-8,-78 10,-77', soft(0.25)),
    over: fill(c, 'M-16,8C-20,-20 -16,-48 14,-62C10,-44 2,-26 4,2C-6,-2 -12,-2 -16,8Z'),
    at: [-14, -40],
    tail: fall(c, 'M-24,-10C-34,20 -36,62 -50,96C-38,92 -36,104 -26,108C-18,96 -12,106 -2,102C12,98 24,60 20,20L16,-10Z'),
  }),
};

// Hats and what else sits on a head; `c` is the look's own hat colour.
const hats = {
  // Hats get the look's hatColor, and a missing one is undefined, which triggers the default in
  // the parameter list. The same holds for masks, marks and most chest pieces, so a new entry that
  // can go without a colour needs a default of its own.
  straw: (c = straw) =>
    '<g transform="translate(1 -5)">' +
    fill(deep(c, 0.55), 'M-60,-52Q6,-24 74,-54Q6,-62 -60,-52Z') +
    fill(c, 'M-64,-52C-44,-66 -18,-92 2,-110Q6,-113 10,-110C30,-92 56,-70 78,-54C50,-40 -34,-38 -64,-52Z') +
    fill(deep(c, 0.2), 'M-64,-52C-44,-66 -18,-92 2,-110L6,-112C-4,-84 -8,-60 -8,-43C-32,-44 -52,-47 -64,-52Z') +
    line(deep(c, 0.38), 1.6, 'M-36,-45L4,-110M20,-42L7,-110M50,-46L9,-110M-46,-64Q6,-50 60,-67M-24,-84Q6,-74 36,-86', soft(0.6)) +
    '</g>',
  band: (c = red) => fill(c, 'M-37,-45C-22,-62 20,-72 42,-56L43,-46C22,-62 -18,-52 -36,-34Z') + oval(gold, 17, -59, 5, 5),
  guan: (c = gold) =>
    fill(deep(c), 'M-30,-91H28V-87H-30Z') +
    fill(c, 'M-16,-82C-20,-96 -14,-104 -10,-110Q-2,-104 5,-110C10,-104 15,-96 12,-82Q-2,-77 -16,-82Z') +
    oval(red, -2, -92, 4, 5) +
    oval(c, 28, -89, 4) +
    line(pale(c, 0.6), 1.6, 'M-13,-86Q-2,-82 9,-86'),
  lotus: (c = gold) =>
    fill(deep(c), 'M-30,-88L30,-94L30,-90L-30,-84Z') +
    fill(deep(c, 0.15), 'M-22,-80C-34,-92 -30,-104 -28,-108C-16,-104 -12,-94 -12,-82ZM18,-82C30,-94 28,-106 26,-110C14,-106 8,-96 8,-84Z') +
    fill(c, 'M-16,-79C-18,-100 -8,-112 -2,-118C6,-112 14,-100 12,-80Q-2,-74 -16,-79Z') +
    oval('#7fd0b4', -2, -92, 4.5, 6),
  scholar: (c = '#2c3236') =>
    fill(deep(c), 'M-36,-74L-78,-82Q-82,-76 -76,-72L-36,-64ZM40,-72L80,-84Q86,-78 80,-73L42,-62Z') +
    fill(c, 'M-22,-70C-26,-98 -8,-104 6,-104C20,-104 24,-92 22,-70Z') +
    fill(pale(c, 0.1), 'M-39,-46C-44,-74 -18,-86 6,-86C32,-86 48,-70 44,-50C24,-62 -16,-60 -39,-46Z') +
    fill('#7fc9ae', 'M14,-74H26V-64H14Z'),
  helmet: (c = '#8c9aa0') =>
    fill(deep(c, 0.35), 'M-36,-56C-46,-34 -46,-18 -44,-4C-34,-4 -26,-8 -20,-14L-18,-46Z') +
    line(gold, 2.5, 'M-44,-5C-34,-5 -26,-9 -20,-15M-44,-20Q-30,-20 -20,-28') +
    fill(red, 'M2,-102C-10,-116 -24,-112 -42,-100C-34,-98 -34,-90 -40,-82C-22,-84 -8,-88 4,-96Z') +
    fill(gold, 'M0,-84L3,-114L8,-84Z') +
    fill(c, 'M-40,-46C-46,-78 -18,-92 6,-92C32,-92 50,-76 46,-48C24,-62 -16,-60 -40,-46Z') +
    fill(pale(c, 0.4), 'M-20,-74Q-6,-86 12,-86Q2,-80 -4,-62Q-14,-60 -22,-56Z', soft(0.5)) +
    fill(gold, 'M-42,-42C-18,-58 26,-62 48,-44L47,-53C26,-70 -18,-66 -42,-51Z') +
    fill(gold, 'M10,-56L17,-76L25,-56L18,-48Z') +
    oval(red, 17.5, -60, 3.5, 4.5),
  // The opening of the hood is part of the outline itself, which runs back along its inner edge
  // and leaves the face free. The pale stroke follows that inner edge, so the two paths have to be
  // changed together.
  hood: (c = '#3a3f4a') =>
    fill(
      c,
      'M-30,2C-52,-30 -50,-74 -18,-92C-6,-98 10,-96 20,-90C44,-80 52,-56 44,-30C42,-26 40,-27 40,-30C42,-48 34,-60 18,-62C0,-64 -14,-56 -17,-38C-19,-22 -14,-8 -4,0Z',
    ) +
    fill(deep(c), 'M-30,2C-52,-30 -50,-74 -18,-92C-34,-66 -38,-30 -16,2Z', soft(0.7)) +
    line(pale(c, 0.2), 2.5, 'M40,-30C42,-48 34,-60 18,-62C0,-64 -14,-56 -17,-38C-19,-24 -15,-12 -6,-3', soft(0.7)),
  // The hat colour reaches the brim and crown but not the cloth hanging at both sides, which stays
  // white at 0.55. That cloth is drawn first, so the brim covers its upper edge.
  veil: (c = '#f3ead6') =>
    fill(
      '#ffffff',
      'M-50,-58C-58,-24 -54,6 -46,22C-24,10 -18,14 -14,20C-12,0 -14,-30 -18,-52ZM62,-60C68,-30 64,0 58,16C50,10 44,10 40,14C44,-10 44,-30 40,-54Z',
      soft(0.55),
    ) +
    fill(deep(c, 0.3), 'M-58,-58Q6,-40 72,-60Q6,-70 -58,-58Z') +
    fill(c, 'M-60,-60C-40,-66 -28,-70 -22,-74C-18,-96 30,-98 36,-76C44,-72 58,-68 74,-62C46,-50 -32,-48 -60,-60Z') +
    fill(deep(c, 0.12), 'M-22,-74Q6,-64 36,-76L36,-71Q6,-58 -23,-69Z'),
  wrap: (c = red) =>
    fill(c, 'M-40,-60C-52,-64 -58,-56 -62,-48C-54,-50 -52,-44 -56,-36C-46,-38 -38,-44 -34,-52Z') +
    fill(c, 'M-39,-42C-46,-74 -18,-88 6,-88C34,-88 48,-70 44,-48C24,-62 -16,-58 -39,-42Z') +
    line(deep(c), 2, 'M-30,-54C-14,-70 20,-78 40,-62M-20,-74Q0,-84 20,-80', soft(0.6)),
  // The hat colour tints the crown alone; the tufts have fixed colours. The second list paints
  // lighter tufts 3 units higher on top of the first, which reads as light from above.
  fur: (c = '#8f3a2c') =>
    fill(c, 'M-34,-62C-34,-92 -10,-102 6,-102C24,-102 44,-90 42,-62Z') +
    [
      [-36, -48, 11],
      [-26, -56, 12],
      [-12, -62, 12],
      [4, -65, 12],
      [20, -65, 12],
      [34, -60, 11],
      [43, -50, 9],
      [-40, -34, 9],
    ]
      .map(([x, y, r]) => oval('#d9c7a6', x, y, r))
      .join('') +
    [
      [-34, -45, 6],
      [-10, -60, 7],
      [18, -62, 7],
    ]
      .map(([x, y, r]) => oval('#eee0c4', x, y - 3, r))
      .join(''),
  // Five petals at steps of 72 degrees fill the circle. The translate stands before the rotate, so
  // each petal, drawn 7 above zero, turns around the flower's centre at -24, -72 and not around
  // the head.
  flower: (c = '#f09aa2') =>
    [0, 72, 144, 216, 288].map(a => oval(c, 0, -7, 5, 7, ` transform="translate(-24 -72) rotate(${a})"`)).join('') +
    oval('#ffe6a8', -24, -72, 4) +
    line(gold, 1.6, 'M-30,-64L-33,-44') +
    oval(c, -33, -42, 3, 4),
  // The feathers are listed from the outside in, so the middle one at 0 degrees is painted last
  // and overlaps its neighbours. Index 4 is that middle feather and gets the red stone. The odd
  // indices, 56 and 30 degrees, take the deeper tone, which shades the right half of the fan.
  phoenix: (c = gold) =>
    [-56, 56, -30, 30, 0]
      .map(
        (a, i) =>
          fill(i % 2 ? deep(c, 0.1) : c, 'M-8,-18C-10,-34 -4,-42 0,-48C4,-42 10,-34 8,-18Z', ` transform="translate(5 -66) rotate(${a})"`) +
          oval(i === 4 ? red : '#7fd0b4', 0, -31, 3, 5, ` transform="translate(5 -66) rotate(${a})"`),
      )
      .join('') +
    fill(c, 'M-38,-54C-22,-84 28,-88 44,-58C26,-72 -18,-70 -38,-54Z') +
    line(pale(c, 0.7), 1.6, 'M-32,-62C-16,-78 24,-80 39,-64') +
    line(c, 1.8, 'M-37,-55L-41,-30M43,-57L46,-36') +
    oval(red, -41, -27, 3.4, 4.6) +
    oval(red, 46, -33, 3, 4.2),
  // Each string hangs from y -98 to -62 with beads at -90, -81, -72 and -63, green and red in
  // turn. The listed x values leave the middle of the face open: three strings before it and two
  // behind.
  emperor: (c = '#2c2a33') =>
    fill(c, 'M-30,-60C-32,-86 -10,-94 6,-94C26,-94 40,-84 40,-60C22,-70 -14,-70 -30,-60Z') +
    fill(gold, 'M-34,-54C-14,-68 24,-70 44,-56L43,-63C24,-77 -14,-75 -34,-62Z') +
    fill(deep(c), 'M-52,-92L60,-104L66,-98L-48,-84Z') +
    fill(c, 'M-52,-94L60,-106V-101L-52,-88Z') +
    [48, 55, 62, -50, -44]
      .map(x => line(gold, 1.4, `M${x},-98V-62`) + [0, 1, 2, 3].map(i => oval(i % 2 ? red : '#7fd0b4', x, -90 + i * 9, 2.4)).join(''))
      .join(''),
  paper: (c = '#f4d77a') =>
    fill(c, 'M4,-64L28,-67L30,-20Q19,-14 8,-18Z') +
    line(red, 2.4, 'M17,-61V-53M10,-53L25,-54M12,-46L23,-40M24,-47L13,-39M19,-37V-26M13,-31L25,-32') +
    line(deep(c), 1.5, 'M4,-64L28,-67', soft(0.6)),
  horns: (c = '#e9dcc0') =>
    fill(c, 'M-28,-66C-52,-74 -58,-98 -46,-118C-44,-100 -32,-90 -14,-82ZM34,-70C58,-78 62,-102 52,-120C48,-104 38,-94 20,-84Z') +
    line(deep(c, 0.3), 2, 'M-44,-92L-36,-98M-36,-80L-27,-89M50,-94L43,-100M42,-82L34,-90', soft(0.7)),
};
/**
 * Masks are painted last within the head, over hair and beard, but the eyes are a later part of
 * their own. A mask that draws its own eye slits must therefore be named in the test at the eyes
 * part, as fox and iron are, or the normal eyes would appear on top of it.
 */
const masks = {
  scarf: (c = '#2c2f38') =>
    fill(c, 'M-26,-26C-8,-16 24,-16 41,-26C42,-10 32,4 14,4C-8,4 -24,-8 -26,-26Z') +
    line(pale(c, 0.25), 1.8, 'M-20,-14Q8,-6 36,-14', soft(0.5)),
  fox: (c = '#fbf4e4') =>
    fill(c, 'M-19,-38L-17,-68L0,-55Q12,-59 26,-55L41,-66L42,-38C42,-22 26,-4 18,-2C6,-4 -16,-20 -19,-38Z') +
    fill(red, 'M-13,-60L-12,-50L-4,-54ZM38,-59L37,-50L30,-54ZM12,-50L17,-40L22,-50L17,-54Z') +
    line(red, 2.4, 'M-12,-18L-1,-15M35,-18L27,-14') +
    line(dark, 3.4, 'M-8,-34Q2,-34 8,-25M37,-34Q30,-34 25,-25') +
    oval(dark, 19, -8, 3.4, 2.4),
  iron: (c = '#aab6ba') =>
    fill(c, 'M-27,-44C-6,-54 26,-56 41,-46V-26C34,-16 24,-17 16,-21C6,-12 -14,-12 -27,-24Z') +
    fill(pale(c, 0.6), 'M-24,-44C-6,-52 10,-53 16,-53V-24C0,-40 -14,-42 -24,-44Z', soft(0.4)) +
    line(deep(c, 0.5), 1.8, 'M16,-52V-22') +
    fill(dark, 'M-8,-34Q4,-35 10,-25Q-3,-19 -8,-34ZM40,-34Q28,-35 21,-25Q33,-19 40,-34Z') +
    oval('#ffe9a6', 2, -28, 2.2) +
    oval('#ffe9a6', 29, -28, 2),
  // The colour scheme is fixed, so a maskColor has no effect here. The white ovals at x 2 and 26
  // are only the whites: the eyes part puts its pupils at 14 - 12 = 2 and 14 + 11 = 25 over them.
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
/**
 * Beards have no default colour, as person passes the beard colour or else the hair colour. They
 * are painted after the mouth, so the two that cover it, long and full, draw lips of their own,
 * and the mood's mouth does not show through them.
 */
const beards = {
  goatee: c => fill(c, 'M10,-5Q17,-8 24,-6C23,2 20,10 16,16C12,10 10,2 10,-5Z') + line(c, 2.4, 'M4,-13Q9,-17 14,-15M17,-15Q22,-17 26,-13'),
  long: c =>
    fill(c, 'M-14,-12C-4,-6 4,-16 15,-15C24,-16 30,-8 36,-14C36,8 32,30 20,48C16,40 14,42 10,36C-2,26 -12,8 -14,-12Z') +
    fill('#a4583a', 'M10,-9Q15,-6 20,-9.5Q16,-12 10,-9Z') +
    line(deep(c, 0.25), 1.8, 'M4,0C6,14 10,24 14,32M24,-2C24,12 22,24 20,34', soft(0.5)),
  full: c =>
    fill(c, 'M-24,-30C-18,-18 -8,-16 2,-17C8,-20 22,-20 28,-17C34,-17 38,-22 41,-32C44,-12 36,6 16,8C-8,8 -24,-8 -24,-30Z') +
    fill('#a4583a', 'M8,-10Q15,-5 22,-10.5Q15,-13 8,-10Z'),
  moustache: c => fill(c, 'M15,-16C8,-18 4,-14 -2,-8C6,-10 12,-12 15,-13C19,-12 25,-11 32,-9C27,-15 21,-18 15,-16Z'),
};
// brows, eyes and mouth
const moods = {
  calm: { brows: 'M-18,-11Q-12,-14 -6,-11M6,-11Q11,-14 16,-11.5', mouth: 'M10,-12Q15,-8 20,-12.5' },
  kind: { brows: 'M-18,-12Q-12,-15 -6,-12M6,-12Q11,-15 16,-12.5', mouth: 'M8,-13Q15,-5 22,-13.5', shut: 1 },
  fierce: { brows: 'M-18,-13L-6,-8M6,-8L17,-13', mouth: 'M9,-9Q15,-13 21,-10' },
  cold: { brows: 'M-18,-10L-6,-8.5M6,-8.5L16,-10', mouth: 'M11,-11H19', lid: 1 },
  sly: { brows: 'M-18,-9L-6,-8M6,-11Q11,-16 17,-13', mouth: 'M8,-11Q16,-8 22,-14', lid: 1 },
  sad: { brows: 'M-18,-9L-7,-13M7,-13L16,-10', mouth: 'M11,-10Q15,-13 19,-10' },
};

// Weapons lie along x with the grip at 0; `tip` is where missiles start.
const weapons = {
  none: { attack: 'cast', draw: null, tip: 10 },
  fists: { attack: 'punch', draw: null, tip: 10 },
  sword: {
    tip: 98,
    // Each draw gets the blade colour or steel first, and the look's own blade, possibly
    // undefined, second. A weapon without an attack entry, like this one, falls back to slash in
    // person. The tip has to match the end of the drawing, here 98, since person places the
    // missile point there.
    draw: m =>
      fill(red, 'M-18,0C-26,8 -24,20 -28,30L-18,28C-16,18 -18,8 -14,2Z') +
      line(wood, 6, 'M-14,0H8') +
      oval(gold, -17, 0, 4) +
      fill(m, 'M10,-4.5H84L98,0H10Z') +
      fill(deep(m, 0.4), 'M10,4.5H84L98,0H10Z') +
      fill(gold, 'M6,-9Q12,-7 13,0Q12,7 6,9Q9,0 6,-9Z'),
  },
  sabre: {
    tip: 94,
    draw: m =>
      fill(red, 'M-16,0C-22,8 -20,18 -26,26L-14,24C-12,16 -14,8 -12,2Z') +
      line(woodDeep, 7, 'M-13,0H8') +
      fill(deep(m, 0.4), 'M10,-5C40,-6 66,-12 94,-28C92,-4 72,12 44,12C30,12 20,8 10,6Z') +
      fill(m, 'M10,2C40,3 70,-4 93,-22C90,-2 70,12 44,12C30,12 20,8 10,6Z') +
      oval(gold, 10, 0, 3.6, 10),
  },
  spear: {
    attack: 'thrust',
    tip: 122,
    // The butt reaches back to -76 so the other hand can slide along the shaft; the thrust holds
    // it at grip 30 and then 12, ahead of the main hand at 0.
    draw: m =>
      line(woodDeep, 6, 'M-76,0H92') +
      line(wood, 2, 'M-74,-1H90') +
      fill(red, 'M86,-5C78,-2 74,6 78,18C84,14 88,16 92,18C96,10 96,2 94,-5Z') +
      fill(gold, 'M86,-6H95V6H86Z') +
      fill(m, 'M94,-4L104,-9L122,0H94Z') +
      fill(deep(m, 0.4), 'M94,4L104,9L122,0H94Z'),
  },
  staff: {
    attack: 'smash',
    tip: 92,
    draw: _m => line(woodDeep, 8, 'M-84,0H88') + line(wood, 3, 'M-82,-1.5H86') + line(gold, 9, 'M-84,0H-72M78,0H90'),
  },
  cane: {
    attack: 'cast',
    tip: 24,
    draw: () => line(woodDeep, 7, 'M-90,0Q-40,-4 8,0C22,2 26,-12 16,-14') + line(wood, 2.4, 'M-86,-1Q-40,-5 8,-1'),
  },
  hammer: {
    attack: 'smash',
    tip: 96,
    // The head takes the second argument, not the first. Without a blade in the look it stays
    // gold, where the first argument would have turned it to steel; the smith's #7d8a90 arrives
    // through both and makes it grey.
    draw: (_m, c = gold) =>
      line(woodDeep, 7, 'M-26,0H60') +
      oval(deep(c, 0.45), 74, 2, 24, 22) +
      oval(c, 74, -1, 24, 21) +
      line(deep(c, 0.45), 2, 'M52,-6Q74,-14 96,-6M52,6Q74,14 96,6M74,-22V20', soft(0.6)) +
      oval('#fff', 66, -11, 7, 3.5, soft(0.5)),
  },
  fan: {
    attack: 'cast',
    tip: 52,
    // The blade colour is ignored in the drawing, as with the staff, whisk and lantern. It still
    // matters to the look, because the trail of the attack is tinted from it.
    draw: _m =>
      fill('#fbf4e4', 'M4,0L30,-42A50,50 0 0 1 30,42Z') +
      fill('#7fb3a4', 'M17,-21L30,-42A50,50 0 0 1 30,42L17,21A25,25 0 0 0 17,-21Z', soft(0.55)) +
      line(woodDeep, 1.6, 'M0,0L30,-42M0,0L43,-25M0,0L50,0M0,0L43,25M0,0L30,42', soft(0.7)) +
      line(woodDeep, 3.5, 'M-6,0L30,-42M-6,0L30,42'),
  },
  whisk: {
    tip: 84,
    draw: _m =>
      line(woodDeep, 6, 'M-18,0H34') +
      oval(gold, 36, 0, 5) +
      fill('#fdfaf2', 'M36,-6C60,-12 80,0 92,26C84,24 80,28 76,34C72,26 66,28 62,32C56,16 46,8 36,6Z') +
      line('#cfd8d8', 1.6, 'M42,0C58,2 70,12 78,28M42,3C52,6 60,14 66,26'),
  },
  lantern: {
    attack: 'cast',
    tip: 40,
    draw: _m =>
      line(woodDeep, 4, 'M-14,0H44') +
      line(dark, 1.6, 'M42,0V12') +
      oval('#ffe9a6', 42, 34, 34, 34, soft(0.25)) +
      oval(red, 42, 34, 17, 20) +
      oval('#ffb45c', 42, 34, 9, 19) +
      fill(gold, 'M33,12H51V18H33ZM33,50H51V56H33Z') +
      line(red, 2.4, 'M42,56V68'),
  },
  rod: { tip: 84, draw: () => line(woodDeep, 7, 'M-24,0H12') + line('#a9783f', 5, 'M10,0H64') + line(gold, 6, 'M12,0H15M44,0H46') },
  bow: {
    attack: 'shoot',
    tip: 30,
    // String and arrow are not drawn here. They are joints of their own, so that a pose can
    // stretch the one and slide or hide the other while the bow keeps its shape.
    draw: () =>
      line(woodDeep, 6, 'M-16,-62C-2,-58 8,-30 8,0C8,30 -2,58 -16,62') +
      line('#b98545', 2, 'M-12,-58C0,-52 7,-28 7,-10M7,10C7,28 0,52 -12,58') +
      line(gold, 7, 'M7,-8V8'),
  },
};

// Motion. A pose names the joints it turns: degrees, or [degrees, x, y, scaleX, scaleY, alpha]; what a frame leaves out stays as it was.
// Besides the joints: stepN, stepF [x, y, tilt] move the near and the far foot, which otherwise stay planted; aim is the weapon's own angle
// (0 forward, -90 up); grip [x, y] is where the other hand holds it; pull draws a bow; hook is where the float lies; wind blows loose things back.
const D = 180 / Math.PI,
  round = v => Math.round(v * 100) / 100;
/**
 * Adds up only the degrees of the named joints. An entry may be a number, an array or missing:
 * hips [0, 24, 9] and body 15 give 0 + 15, and a joint the pose leaves out counts as 0.
 */
const turn = (p, names) => names.reduce((sum, name) => sum + ([p[name]].flat()[0] ?? 0), 0);
/**
 * The key order is the order of a pose array: degrees, x, y, scaleX, scaleY, alpha. Clip pairs the
 * two by index, so reordering this object would silently swap channels. The values are those at
 * rest, and clip leaves a channel out of a key when it equals them.
 */
const spread = { rotate: 0, x: 0, y: 0, scaleX: 1, scaleY: 1, alpha: 1 };

/** Angles of two bones a and b that reach dx, dy; a knee bends forward (-1), an elbow back (1). */
const bones = (dx, dy, a, b, bend) => {
  // The distance is clamped to what the two bones can span, or acos would get a value outside -1
  // to 1 and return NaN. For a thigh of 32 and a shin of 36 that is 5 to 67.99. A target further
  // off is pointed at but not reached. A foot at rest is 68 away, so the leg stays bent by about 2
  // degrees.
  const d = Math.max(Math.abs(a - b) + 1, Math.min(Math.hypot(dx, dy), a + b - 0.01)),
    inner = (x, y, z) => Math.acos((x * x + y * y - z * z) / (2 * x * y)) * D;
  // Zero means the limb hangs straight down, and a target ahead gives a negative angle, hence
  // atan2(-dx, dy). The first bone is turned off that direction by the angle at its root. The
  // second is given relative to the first, 0 when straight, and its sign follows bend.
  return [Math.atan2(-dx, dy) * D + bend * inner(a, d, b), bend * (inner(a, b, d) - 180)];
};
/** Where the last of these joints is, seen from the first one's parent, and how far it is turned. */
const follow = (rig, p, names) =>
  names.reduce(
    ([x, y, a], name) => {
      // A joint missing from the pose counts as unturned. Joint positions are already scaled to
      // the figure, but the offsets inside a pose are not, so they are multiplied by size here
      // just as clip does when it writes keys. Scale entries are not considered.
      const [r = 0, ox = 0, oy = 0] = [p[name] ?? 0].flat(),
        px = rig.joint[name][0] + ox * rig.size,
        py = rig.joint[name][1] + oy * rig.size,
        c = Math.cos(a / D),
        s = Math.sin(a / D);
      // The joint's place is turned by the angle gathered so far, and its own angle is added only
      // afterwards, because a joint's turn moves its children and not itself.
      return [x + px * c - py * s, y + px * s + py * c, a + r];
    },
    [0, 0, 0],
  );

/**
 * Turns one accumulated frame into values for the joints. The order inside counts: legs before the
 * skirts that follow them, the weapon's angle and the bow's grip before the second hand that
 * reaches for them, and the whole arm chain before the line that starts at the rod's tip.
 */
const solve = (rig, now) => {
  // The copy is essential. Clip carries the frame on to the next one, and if the legs worked out
  // here were written into it, the next frame would find them set and skip its own steps. The same
  // goes for the grip that the bow overrides.
  const p = { ...now },
    { hand, size, joint } = rig,
    other = hand === 'N' ? 'F' : 'N',
    [lean = 0, hx = 0, hy = 0] = [p.hips].flat();
  // A leg the pose sets itself is left alone, as when lying dead, kneeling or riding. Otherwise
  // the foot is planted and the angles follow from it. The lengths 32 and 30 must equal the thighs
  // that person passes to leg, and 36 the distance from shin to foot.
  for (const [side, thigh] of /** @type {const} */ ([
    ['N', 32],
    ['F', 30],
  ]))
    if (p[`leg${side}`] == null) {
      // The step is an offset from the resting foot, and the hips' own shift is subtracted, so
      // lowering the body bends the knees instead of sinking the feet. In the first frame of move
      // the near foot is at 26, -2 with the hips 3 down: dx is 26 and dy is 32 + 36 - 2 - 3 = 63.
      const [sx, sy, tilt = 0] = p[`step${side}`],
        [up, low] = bones(sx - hx, thigh + 36 + sy - hy, thigh, 36, -1);
      // Taking lean off the thigh cancels the turn of the hips, and taking both bones off the foot
      // cancels the leg. The turns from hips to foot then add up to tilt alone, so a sole with
      // tilt 0 stays level to the root whatever the knee does.
      Object.assign(p, { [`leg${side}`]: up - lean, [`shin${side}`]: low, [`foot${side}`]: tilt - up - low });
    }
  // The panels swing with a bit less than half the thigh's turn unless the pose gives them. This
  // needs the leg as a plain number: a pose that writes a leg as an array has to set that side's
  // skirt too, as ride does, or the product would be NaN.
  p.skirtN ??= p.legN * 0.45 + p.wind * 0.15;
  p.skirtF ??= p.legF * 0.45 + p.wind * 0.1;
  // The weapon's aim is meant relative to the root, so the turns of everything between are taken
  // off. At the default stance the arm is 14 and the forearm -70, together -56, and an aim of -48
  // needs -48 + 56 = 8 at the wrist.
  if (joint.weapon) p.weapon = [p.aim - turn(p, ['hips', 'body', `arm${hand}`, `fore${hand}`])];
  // The string is drawn fully pulled, 34 deep, and its x scale is the pull, kept at 0.02 or more
  // so that it never collapses to nothing. While an arrow is nocked, the free hand holds the
  // string: it rests 16 behind the bow, so a full pull puts the grip at -50. Once nock is 0 the
  // pose's own grip counts again.
  if (joint.string)
    Object.assign(
      p,
      { string: [0, 0, 0, Math.max(0.02, p.pull)], arrow: [0, -34 * p.pull, 0, 1, 1, p.nock] },
      p.nock ? { grip: [-16 - 34 * p.pull, 0] } : {},
    );
  if (joint.weapon && p.grip) {
    // Follows the weapon hand to find where the weapon lies, measured in the body's space because
    // both arms hang from the body. The grip point is scaled by reach, the same factor the weapon
    // is drawn with, so the hand meets the shaft on a small figure as well as on a giant.
    const [x, y, a] = follow(rig, p, [`arm${hand}`, `fore${hand}`, 'weapon']),
      c = Math.cos(a / D),
      s = Math.sin(a / D),
      [sx, sy] = joint[`arm${other}`],
      [gx, gy] = p.grip.map(v => v * rig.reach);
    // Overwrites whatever the pose said for the free arm, so arm angles written next to a grip
    // have no effect until the grip is null. The lengths are shoulder to elbow, 28, and elbow to
    // hand, 29, scaled like the joints themselves.
    [p[`arm${other}`], p[`fore${other}`]] = bones(x + gx * c - gy * s - sx, y + gx * s + gy * c - sy, 28 * size, 29 * size, 1);
  }
  if (joint.tip) {
    p.rod2 = p.rod3 = p.rod; // the rod bends, the line runs from its tip to the float
    // The tip is taken with no turn of its own, so a is the sum of all turns above it and can be
    // cancelled below. The hook is in the figure's outer coordinates and is not scaled by build,
    // so the float lies on the same spot for every size. Without a hook the line hangs 40 straight
    // down.
    const [x, y, a] = follow(rig, { ...p, tip: 0 }, ['root', 'hips', 'body', 'armN', 'foreN', 'weapon', 'rod', 'rod2', 'rod3', 'tip']),
      [vx, vy] = p.hook ? [p.hook[0] - x, p.hook[1] - y] : [0, 40],
      down = Math.atan2(-vx, vy) * D,
      long = Math.hypot(vx, vy);
    // The line is drawn 100 long and stretched, so a distance of 150 gives a y scale of 1.5. The
    // float undoes the line's slant and keeps only its bob. Its offset is divided by size because
    // clip multiplies every offset by size again, while the distance here is already in final
    // units.
    Object.assign(p, { tip: down - a, line: [0, 0, 0, 1, long / 100], float: [p.bob - down, 0, long / size] });
  }
  return p;
};

/** One animation from whole-body frames [[t, pose, ease], ...], t from 0 to 1; the last pose may be 'loop'. */
const clip = (rig, [length, frames, events = []]) => {
  // Frames are stored as changes, so now holds the full pose reached so far and first keeps the
  // opening one for a loop to return to.
  let now = {},
    first;
  const poses = frames.map(([t, pose, ease]) => {
    // Everything carries over except wind, which falls back to 0 unless a frame names it. That is
    // why an empty frame holds a pose but still lets cloth settle, and why the last frame of death
    // repeats its wind. A loop ends on the opening pose itself, so both ends match; it cannot be
    // the first frame.
    now = pose === 'loop' ? first : { ...now, wind: 0, ...pose };
    first ??= now;
    return [t * length, solve(rig, now), ease];
  });
  const keys = {},
    loop = frames.at(-1)[1] === 'loop';
  // Walks the joints the rig really has, so control values such as aim or pull, and a halo or
  // cloud the look lacks, produce no track. A joint that is 0 or missing in every frame gets none
  // either; one given as an array does, even when all its values are zero.
  for (const name of Object.keys(rig.joint))
    if (poses.some(([, p]) => p[name]))
      keys[name] = poses.map(([t, p, ease]) => {
        // Channels at rest are left out, so an unturned joint gives an empty key. Only x and y are
        // scaled to the build: hips [0, -12, 7] on a child of size 0.62 become x -7.44 and y 4.34,
        // while angles, scales and alpha stay as written.
        const key = {};
        Object.entries(spread).forEach(([what, rest], i) => {
          const v = [p[name] ?? 0].flat()[i] ?? rest;
          if (v !== rest) key[what] = round(i === 1 || i === 2 ? v * rig.size : v);
        });
        // A trail key that is visible is marked step in place of the frame's own ease; one with
        // alpha 0 keeps that ease. So in a slash the key at 0.44 gets step and the fading one at
        // 0.54 gets out.
        const how = name === 'trail' && key.alpha !== 0 ? 'step' : ease;
        return how ? [round(t), key, how] : [round(t), key];
      });
  for (const [name, gain, after] of /** @type {const} */ ([
    ['cloak', 1, ['hips', 'body']],
    ['tail', 1.1, ['hips', 'body', 'head']],
    ['sash', 0.9, ['hips']],
    ['charm', 0.7, ['hips']],
    ['ribbon', 0.4, ['hips', 'body']],
  ]))
    if (rig.joint[name]) {
      // Gives the angle a loose piece would settle at. Three quarters of the carrying joints' turn
      // is taken back so it hangs nearly straight, wind is added, and the result is held between
      // -50 and 70. At a slash's strike the body is at 15 with wind 26, so the cloak aims for 26 -
      // 11.25 = 14.75. Lying dead, -72 + 69 leaves it near -3.
      const want = t => {
        // loose things hang straight or fly in the wind, on a damped spring
        const k = Math.max(
            1,
            poses.findIndex(([time]) => time >= t - 0.001),
          ),
          [[t0, a], [t1, b]] = [poses[k - 1], poses[k]],
          f = (t - t0) / (t1 - t0),
          at = p => Math.max(-50, Math.min(70, (p.wind - 0.75 * turn(p, after)) * gain));
        // Poses are blended linearly here, without their eases; the spring smooths the result. The
        // lookup needs frames in rising order, from 0 to 1, so that a pair of poses surrounds each
        // moment.
        return at(a) + (at(b) - at(a)) * f;
      };
      // The spring runs at 60 steps a second whatever the length: 0.84 seconds make 50 steps, 1.8
      // seconds make 108.
      const steps = Math.round(length * 60),
        track = [];
      // Starting at the settled angle with no speed keeps a piece from jerking at the beginning of
      // a motion that plays once.
      let angle = want(0),
        speed = 0;
      // A loop runs three laps unrecorded before the one that is kept, so that the swing has
      // become periodic by then and the start does not show a piece still settling. Other motions
      // get a single lap.
      for (let lap = loop ? 3 : 0; lap >= 0; lap--)
        for (let i = 0; i <= steps; i++) {
          // Every fifth step becomes a key, about twelve a second, plus the last one so that the
          // track covers the full length. The 50 steps of a slash give 11 keys.
          if (!lap && (i % 5 === 0 || i === steps)) track.push([round((i * length) / steps), { rotate: round(angle) }]);
          // Pull 130 and damping 9 are well below the point where swinging stops (about 23 for
          // that pull), so pieces overshoot and come to rest. Speed is updated before the angle
          // uses it, which keeps this simple stepping stable; swapping the two lines would add
          // energy.
          speed += ((want((i * length) / steps) - angle) * 130 - speed * 9) / 60;
          angle += speed / 60;
        }
      // After the warm-up laps the ends differ only slightly, and sharing the first key's value
      // closes the seam exactly.
      if (loop) track.at(-1)[1] = track[0][1];
      keys[name] = track;
    }
  // Events are written as name and fraction but returned as time and name. A hit at 0.44 of a 0.84
  // second slash comes out as 0.37 and the name.
  return { length, keys, events: events.map(([name, t]) => /** @type {const} */ ([round(t * length), name])) };
};

/**
 * Closing the eyes squashes them to 0.12 of their height around their own joint. Since poses carry
 * over, a later frame has to set eyes to 0 to open them. The helper seen writes a joint with just
 * an alpha and an even scale, for things that appear and fade.
 */
const shut = { eyes: [0, 0, 0, 1, 0.12] },
  seen = (a, k = 1) => [0, 0, 0, k, k, a];
/**
 * Every motion begins from these values overlaid by the weapon's hold, and solve relies on the
 * steps, bob, pull and nock being there. Returning to home resets just the keys listed here or in
 * the hold. Legs, shins, feet and skirts are not among them, so once a motion sets those they stay
 * set to its end.
 */
const still = {
  root: 0,
  hips: 0,
  body: 0,
  head: 0,
  eyes: 0,
  armN: 14,
  foreN: -70,
  armF: -14,
  foreF: -24,
  aim: -48,
  stepN: [0, 0],
  stepF: [0, 0],
  trail: seen(0),
  bob: 0,
  pull: 0,
  nock: 0,
  grip: null,
  hook: null,
  rod: 0,
  catch: seen(0),
};
// How each weapon is carried.
const holds = {
  none: { armN: 12, foreN: -30, armF: -10, foreF: -20 },
  fists: { armN: -8, foreN: -104, armF: -44, foreF: -84, hips: [0, 0, 4], stepF: [8, 0], stepN: [-4, 0] },
  sword: {},
  sabre: { armN: 26, foreN: -62, aim: -20 },
  spear: { armN: 44, foreN: -34, aim: -95 },
  staff: { armN: 40, foreN: -34, aim: -94 },
  hammer: { armN: 4, foreN: -60, aim: 52, armF: -20, foreF: -40 },
  fan: { aim: -22 },
  whisk: {},
  lantern: { armN: -14, foreN: -70, aim: 0 },
  bow: { armF: -44, foreF: -30, aim: 0, armN: 10, foreN: -60 },
  rod: { aim: -42, grip: [20, 0] },
  cane: { armN: -16, foreN: -50, aim: -92 },
};

// Attacks by kind: draw back, strike, follow through, return.
const attacks = {
  // Attacks take the home pose and return length, frames and events. The arm winds up overhead to
  // -228 and comes down to -70 at 0.44, where the trail appears and the hit is reported; keep
  // those three together when retiming. The empty frame at 0.68 holds the follow-through before
  // the return.
  slash: home => [
    0.84,
    [
      [0, home],
      [0.2, { hips: [0, -9, 5], body: -11, head: 7, armN: -228, foreN: 20, aim: -202, armF: -58, foreF: -34, wind: -8 }, 'out'],
      [0.36, { hips: [0, -12, 7], body: -14, armN: -218, aim: -192 }, 'inout'],
      [
        0.44,
        {
          hips: [0, 24, 9],
          body: 15,
          head: -8,
          armN: -70,
          foreN: -2,
          aim: 10,
          armF: 34,
          foreF: -50,
          stepF: [36, 0],
          trail: seen(0.9),
          wind: 26,
        },
        'in',
      ],
      [0.54, { hips: [0, 27, 11], body: 19, armN: -44, foreN: -8, aim: 42, trail: [22, 0, 0, 1.05, 1.05, 0], wind: 10 }, 'out'],
      [0.68, {}],
      [0.83, { hips: [0, 12, 5], body: 6, head: 0, stepF: [18, -8], armN: -10, foreN: -50, armF: 0, aim: -10 }, 'inout'],
      [1, home, 'out'],
    ],
    [['hit', 0.44]],
  ],
  // The second hand slides on the shaft: the grip is 30 while drawing back, 12 at the strike and
  // 30 again on the return. The weapon hand moves the spear past it, so both stay on the wood
  // without the arms being tuned by hand.
  thrust: home => [
    0.84,
    [
      [0, home],
      [0.22, { hips: [0, -14, 8], body: -8, head: 6, armN: 48, foreN: -88, aim: -6, grip: [30, 0], stepN: [-10, 0], wind: -8 }, 'out'],
      [0.36, { hips: [0, -18, 10], body: -10, armN: 54 }, 'inout'],
      [
        0.44,
        { hips: [0, 28, 10], body: 16, head: -10, armN: -74, foreN: -8, aim: 2, grip: [12, 0], stepF: [40, 0], trail: seen(0.9), wind: 26 },
        'in',
      ],
      [0.52, { hips: [0, 31, 11], trail: [0, 40, 0, 1.3, 0.5, 0], wind: 10 }, 'out'],
      [0.66, { aim: 4 }],
      [
        0.83,
        { hips: [0, 10, 5], body: 4, head: 0, armN: 0, foreN: -60, aim: -24, grip: [30, 0], stepF: [18, -8], stepN: [-4, 0] },
        'inout',
      ],
      [1, home, 'inout'],
    ],
    [['hit', 0.44]],
  ],
  // The leap moves root, not hips. Hips alone would be answered by the legs, which keep the feet
  // planted, whereas root lifts the feet along. The steps then only shape the tucked legs. After
  // the hit at 0.5 the hips rise to 14 and sink to 17 while the aim goes 30, 24, 30, which reads
  // as a rebound.
  smash: home => [
    1,
    [
      [0, home],
      [0.14, { hips: [0, -4, 14], body: 8, armN: -30, foreN: -40, aim: -40, grip: [20, 0] }, 'inout'],
      [
        0.32,
        {
          root: [0, 0, -30],
          hips: 0,
          body: -16,
          head: 8,
          armN: -252,
          foreN: 16,
          aim: -152,
          stepN: [-8, 8, 30],
          stepF: [4, -4, 10],
          wind: 16,
        },
        'out',
      ],
      [0.4, { root: [0, 4, -32], armN: -246, aim: -160 }],
      [
        0.5,
        {
          root: 0,
          hips: [0, 16, 18],
          body: 24,
          head: -12,
          armN: -62,
          foreN: -6,
          aim: 30,
          stepN: [-14, 0],
          stepF: [32, 0],
          trail: seen(0.9),
          wind: -20,
        },
        'in',
      ],
      [0.56, { hips: [0, 16, 14], aim: 24, trail: [16, 0, 0, 1.05, 1.05, 0] }, 'out'],
      [0.62, { hips: [0, 16, 17], aim: 30 }, 'in'],
      [0.74, {}],
      [0.88, { hips: [0, 8, 6], body: 8, head: 0, armN: -6, foreN: -40, aim: -40, stepF: [16, -8], stepN: [-7, 0] }, 'inout'],
      [1, home, 'inout'],
    ],
    [['hit', 0.5]],
  ],
  // The test on home.aim keeps a weapon that is carried level, at 0, level all through: the
  // lantern stays at 0 where a fan swings to 70 and then -40. The same device appears in most of
  // the motions below. The hit comes at 0.54, after the release pose at 0.46.
  cast: home => [
    1,
    [
      [0, home],
      [0.22, { hips: [0, -4, 10], body: 10, head: 6, armN: 50, foreN: -40, aim: home.aim && 70, armF: 20, foreF: -60, wind: -10 }, 'inout'],
      [0.32, { hips: [0, -5, 11] }],
      [
        0.46,
        {
          root: [0, 6, -16],
          hips: 0,
          body: -8,
          head: -4,
          armN: -78,
          foreN: -4,
          aim: home.aim && -40,
          armF: -110,
          foreF: -20,
          stepN: [-4, 4, 30],
          stepF: [2, 4, 30],
          trail: seen(0.9),
          wind: 20,
        },
        'out',
      ],
      [0.62, { root: [0, 8, -20], armN: -72, aim: home.aim && -28, trail: [16, 50, 0, 1.3, 1.3, 0], wind: 12 }, 'out'],
      [0.74, { root: [0, 7, -16] }, 'inout'],
      [
        0.88,
        { root: 0, hips: [0, 0, 5], body: 4, head: 0, armN: 0, foreN: -40, armF: -30, aim: home.aim, stepN: [0, 0], stepF: [0, 0] },
        'in',
      ],
      [1, home, 'out'],
    ],
    [['hit', 0.54]],
  ],
  // The arrow is nocked at 0.18, fully drawn at 0.42 and let go at 0.59, where pull and nock drop
  // to 0 and the grip is cleared so that the string hand can fly back on its own angles. The hit
  // is reported later, at 0.66.
  shoot: home => [
    1,
    [
      [0, home],
      [0.18, { body: -3, armF: -92, foreF: -4, aim: 0, nock: 1, pull: 0 }, 'inout'],
      [0.42, { hips: [0, -6, 4], body: -7, head: 4, armF: -90, foreF: 0, aim: -3, pull: 1, stepN: [-12, 0] }, 'out'],
      [0.56, { pull: 1.04 }],
      [0.59, { pull: 0, nock: 0, grip: null, armN: 20, foreN: -120, body: -12, trail: seen(0.9), wind: -14 }],
      [0.66, { armN: 50, foreN: -70, aim: 8, trail: [0, 60, 0, 1.5, 0.3, 0] }, 'out'],
      [0.8, {}],
      [1, home, 'inout'],
    ],
    [['hit', 0.66]],
  ],
  // Two blows: the far fist at 0.28, then the near one at 0.48. Only the second carries the trail
  // and the hit, so one attack reports one hit.
  punch: home => [
    0.8,
    [
      [0, home],
      [0.16, { hips: [0, -10, 8], body: -12, armF: 10, foreF: -120, armN: 46, foreN: -120 }, 'out'],
      [0.28, { hips: [0, 12, 5], body: 4, armF: -86, foreF: -4, stepF: [26, 0], wind: 12 }, 'in'],
      [0.38, { body: -8, armF: -30, foreF: -110, armN: 56 }, 'inout'],
      [
        0.48,
        { hips: [0, 30, 9], body: 20, head: -14, armN: -96, foreN: -2, armF: 30, foreF: -100, stepF: [40, 0], trail: seen(0.95), wind: 24 },
        'in',
      ],
      [0.56, { trail: [0, 10, 0, 1.5, 1.5, 0] }, 'out'],
      [0.68, {}],
      [0.84, { hips: [0, 10, 5], body: 4, head: 0, armN: -20, foreN: -100, armF: -30, stepF: [18, -8], stepN: [-2, 0] }, 'inout'],
      [1, home, 'out'],
    ],
    [['hit', 0.48]],
  ],
};

// What everyone does. Riding, the seat is at the origin, where the feet are otherwise.
const motions = {
  // The arms sway by 3 degrees around the weapon's own hold, which is why they are computed from
  // home and not written as numbers. The blink lasts 0.04 of 1.8 seconds, about 0.07.
  stand: home => [
    1.8,
    [
      [0, home],
      [0.45, { body: [1, 0, -1.6], head: [-1, 0, -0.8], armN: home.armN + 3, armF: home.armF - 3, wind: 5 }, 'inout'],
      [0.7, { body: [0.5, 0, -0.8] }, 'inout'],
      [0.74, shut],
      [0.78, { eyes: 0 }],
      [1, 'loop', 'inout'],
    ],
  ],
  // Home is merged into the first frame because a loop has no separate resting frame. Halfway
  // through, the two feet have exchanged their places, 26 and -34, so the second half mirrors the
  // first. Weapons held at an angle trail behind at 160, and the grip is cleared so that the far
  // arm can swing.
  move: home => [
    0.6,
    [
      [
        0,
        {
          ...home,
          hips: [0, 0, 3],
          body: 14,
          head: -8,
          stepN: [26, -2, -14],
          stepF: [-34, -16, 50],
          armN: 52,
          foreN: -40,
          aim: home.aim && 160,
          grip: null,
          armF: -52,
          foreF: -60,
          wind: 34,
        },
      ],
      [0.25, { hips: [0, 0, -6], stepN: [-4, 0, 0], stepF: [-6, -26, 40], armN: 36, armF: -20, wind: 30 }, 'inout'],
      [0.5, { hips: [0, 0, 3], stepN: [-34, -16, 50], stepF: [26, -2, -14], armN: 20, armF: 20, foreF: -40, wind: 34 }, 'inout'],
      [0.75, { hips: [0, 0, -6], stepN: [-6, -26, 40], stepF: [-4, 0, 0], armN: 36, armF: -20, wind: 30 }, 'inout'],
      [1, 'loop', 'inout'],
    ],
    [
      ['move_begin', 0.1],
      ['move_end', 0.85],
    ],
  ],
  // The weight goes back on the near foot while the far one stays planted. The grip is cleared at
  // once, or the far arm would keep hold of the weapon instead of being thrown up.
  hurt: home => [
    0.5,
    [
      [0, home],
      [
        0.16,
        {
          ...shut,
          hips: [0, -16, 5],
          body: -18,
          head: -16,
          armN: -30,
          foreN: -40,
          armF: -70,
          foreF: -30,
          grip: null,
          stepN: [-18, 0],
          wind: -24,
        },
        'out',
      ],
      [0.4, { hips: [0, -18, 6], body: -12, head: 4 }],
      [0.7, { eyes: 0, hips: [0, -8, 3], stepN: [-9, -6], body: -4 }, 'inout'],
      [1, home, 'inout'],
    ],
  ],
  // Until 0.34 the feet are still planted; from 0.58 the legs are given directly, because feet
  // tied to the ground would fold them under a body turned by -86. Halo and cloud fade if present.
  // The motion does not go home: it ends lying down, after a small bounce at 0.68 and 0.78.
  death: home => [
    1.2,
    [
      [0, home],
      [0.12, { ...shut, hips: [0, -12, 4], body: -16, head: -14, armN: -40, armF: -80, grip: null, wind: -20 }, 'out'],
      [
        0.34,
        { hips: [-20, -18, 22], body: -10, head: 10, armN: 10, foreN: -20, aim: 60, armF: -20, halo: seen(0), cloud: seen(0), wind: -30 },
        'inout',
      ],
      [
        0.58,
        {
          hips: [-86, -10, 56],
          body: -4,
          head: 0,
          legN: 10,
          shinN: 10,
          footN: -10,
          legF: -24,
          shinF: 40,
          footF: 0,
          armN: -24,
          foreN: -10,
          aim: -2,
          armF: -6,
          foreF: -10,
          wind: -70,
        },
        'in',
      ],
      [0.68, { hips: [-78, -12, 50], head: 10, armN: -50, wind: -60 }, 'out'],
      [0.78, { hips: [-88, -12, 56], head: -2, armN: -20, wind: -72 }, 'in'],
      [1, { wind: -72 }],
    ],
  ],
  // A hop backwards: root carries the feet up and 10 back, and the deeper hips before and after it
  // are the crouch and the landing.
  back_up: home => [
    0.6,
    [
      [0, home],
      [0.16, { hips: [0, 4, 14], body: 12, head: -4, wind: -6 }, 'out'],
      [0.4, { root: [0, -10, -40], hips: 0, body: 16, head: -6, stepN: [6, -10, 20], stepF: [18, -14, 10], armF: -60, wind: -14 }, 'out'],
      [0.62, { root: 0, hips: [0, -6, 14], body: 8, stepN: [-8, 0], stepF: [6, 0], armF: 0, wind: 20 }, 'in'],
      [0.78, { hips: [0, -4, 8], wind: 0 }, 'inout'],
      [1, home, 'inout'],
    ],
  ],
  // The far hand scratches near the head in three small strokes, the eyes shut for a moment, then
  // a hop through root with the arm thrown up to -128. The eyes open wider than normal, at 1.1 by
  // 1.2, and must be set back to 0 afterwards.
  idea_pose: home => [
    1.8,
    [
      [0, home],
      [0.14, { body: -3, head: -9, armN: 26, foreN: -18, aim: home.aim && 140, grip: null, armF: -34, foreF: -120 }, 'inout'],
      [0.28, { head: -14, body: -4, foreF: -128 }, 'inout'],
      [0.4, { head: -8, foreF: -118 }, 'inout'],
      [0.47, { ...shut, hips: [0, 0, 10], body: 6, head: 8, armF: -30 }, 'inout'],
      [
        0.55,
        {
          eyes: [0, 0, 0, 1.1, 1.2],
          root: [0, 0, -20],
          hips: 0,
          body: -5,
          head: -6,
          armF: -128,
          foreF: -12,
          stepN: [-4, 6, 30],
          stepF: [2, 4, 24],
          wind: -8,
        },
        'out',
      ],
      [0.62, { eyes: 0, root: 0, stepN: [0, 0], stepF: [0, 0], hips: [0, 0, 6] }, 'in'],
      [0.67, { hips: 0 }, 'out'],
      [0.74, { armF: -122 }, 'inout'],
      [0.84, { head: -2, armF: -128 }, 'inout'],
      [1, home, 'inout'],
    ],
  ],
  // On one knee, out of breath, leaning on what was not enough.
  beaten: home => [
    2.4,
    [
      [
        0,
        {
          ...home,
          cloud: seen(0),
          eyes: [0, 1, 0, 1, 0.7],
          hips: [0, -6, 34],
          body: 15,
          head: 10,
          legN: 12,
          shinN: 74,
          footN: 62,
          skirtN: [6, 0, 0, 1, 0.76],
          skirtF: [-8, 0, 0, 1, 0.76],
          stepF: [26, 0],
          armN: -84,
          foreN: -4,
          aim: home.aim && (home.grip ? -64 : 78),
          grip: null,
          armF: -24,
          foreF: -44,
        },
      ],
      [0.3, { hips: [0, -6, 33], body: 11, head: 15, armN: -79, wind: 4 }, 'inout'],
      [0.6, { hips: [0, -6, 34], body: 15, head: 10, armN: -84 }, 'inout'],
      [0.66, shut],
      [0.8, {}],
      [0.86, { eyes: [0, 1, 0, 1, 0.7] }],
      [1, 'loop', 'inout'],
    ],
  ],
  // Lowering the hips by 74 brings them from -80 to -6, so the seat and not the feet is at the
  // origin. The near leg is set by hand to hang over the side, the far one gets alpha 0, and the
  // cloud is hidden. Both skirts are given because the far leg is an array.
  ride: home => [
    1.2,
    [
      [
        0,
        {
          ...home,
          cloud: seen(0),
          hips: [0, -4, 74],
          legN: -52,
          shinN: 56,
          footN: -8,
          legF: [-70, 0, 0, 1, 1, 0],
          skirtN: -24,
          skirtF: -12,
          wind: 14,
        },
      ],
      [0.5, { hips: [0, -4, 70], body: 2, head: -2, shinN: 50, armN: home.armN + 4, wind: 22 }, 'inout'],
      [1, 'loop', 'inout'],
    ],
  ],
  // A wide stance held in a slow breath. The feet stay at -22 and 24 while the hips sink from 10
  // to 12, so the knees take up the movement.
  stand_poss: home => [
    2,
    [
      [
        0,
        {
          ...home,
          hips: [0, -4, 10],
          body: -5,
          head: 4,
          stepN: [-22, 0],
          stepF: [24, 0],
          armN: 62,
          foreN: -24,
          aim: home.aim && -112,
          grip: null,
          armF: -88,
          foreF: -8,
          wind: 16,
        },
      ],
      [0.5, { hips: [0, -4, 12], body: -4, head: 3, armN: 65, armF: -85, wind: 24 }, 'inout'],
      [1, 'loop', 'inout'],
    ],
  ],
};
// Those without feet on the ground float along.
const glide = home => [
  1,
  [
    [
      0,
      {
        ...home,
        root: [0, 0, -6],
        hips: [8, 0, 0],
        body: 8,
        head: -10,
        armN: 50,
        foreN: -40,
        aim: home.aim && 160,
        armF: -60,
        foreF: -30,
        grip: null,
        wind: 30,
      },
    ],
    [0.5, { root: [0, 0, -14], body: 11, head: -12, armN: 56, armF: -54, wind: 40 }, 'inout'],
    [1, 'loop', 'inout'],
  ],
  [
    ['move_begin', 0.1],
    ['move_end', 0.85],
  ],
];
// With a rod: the cast, the wait, the pull, the catch. The float lies at `hook`, in the water before and below the feet.
const water = [190, 28],
  rodUp = { body: -2, armN: -8, foreN: -66, aim: -34, grip: [20, 0] };
/**
 * These motions join end to end: the cast ends where the wait begins, with rodUp and the hook at
 * water, and the pull begins there too. The pull's last pose equals the opening one of the catch.
 * Changing one of those poses means changing its neighbour, or the figure will jump.
 */
const fishing = {
  // The float drifts a unit or two around 190, 28 and tilts by up to 5 degrees either way, while
  // the line follows by itself through solve. A blink comes at 0.38 and another at 0.88.
  stand_fishing: home => [
    3.6,
    [
      [0, { ...home, ...rodUp, hook: water, wind: 4 }],
      [0.17, { body: [0, 0, -1.4], head: -2, aim: -36, hook: [190, 30], bob: 5, wind: 8 }, 'inout'],
      [0.34, { body: [-2, 0, 0], head: -6, aim: -33, hook: [191, 27], bob: -4, wind: 4 }, 'inout'],
      [0.38, shut],
      [0.41, { eyes: 0 }],
      [0.5, { body: [-1, 0, -1.4], head: -5, aim: -35, hook: [190, 30], bob: 4, wind: 9 }, 'inout'],
      [0.67, { body: [-2, 0, 0], head: 3, aim: -33, hook: [189, 27], bob: -5, wind: 3 }, 'inout'],
      [0.84, { body: [0, 0, -1.4], head: 2, aim: -35, hook: [190, 30], bob: 4, wind: 8 }, 'inout'],
      [0.88, shut],
      [0.91, { eyes: 0 }],
      [1, 'loop', 'inout'],
    ],
  ],
  // The hook is placed by hand along the throw: behind the back, high overhead at 30, -300, then
  // down to 190, 30 at 0.72, when the event fires. It dips to 42 and comes up again before
  // resting. The rod's bend turns from -12 to 5 as the throw is released.
  fishing_start_1: home => [
    1.2,
    [
      [0, home],
      [
        0.24,
        {
          hips: [0, -8, 6],
          body: -12,
          head: 6,
          armN: -248,
          foreN: 20,
          aim: -146,
          grip: null,
          armF: -70,
          foreF: -20,
          rod: -6,
          hook: [-190, -120],
          wind: -8,
        },
        'inout',
      ],
      [0.36, { hips: [0, -11, 7], body: -15, armN: -242, aim: -154, rod: -2, hook: [-210, -100] }, 'out'],
      [
        0.47,
        {
          hips: [0, 12, 6],
          body: 12,
          head: -6,
          armN: -70,
          foreN: -14,
          aim: -28,
          armF: 20,
          rod: -12,
          hook: [30, -300],
          stepF: [18, 0],
          wind: 22,
        },
        'in',
      ],
      [0.58, { aim: -12, rod: 5, hook: [168, -190] }, 'out'],
      [0.72, { rod: 0, hook: [190, 30] }, 'in'],
      [0.78, { hook: [190, 42], bob: 14 }, 'out'],
      [0.88, { ...home, ...rodUp, hook: [190, 24], bob: -8 }, 'inout'],
      [1, { hook: water, bob: 0 }, 'inout'],
    ],
    [['wtr', 0.72]],
  ],
  // A nibble first, then the float goes under and the rod bends to 10 and up to 20. The hook
  // swings between 180 and 206 while body and aim lean against it. It ends leaning back and does
  // not return home.
  fishing_up_1: home => [
    1.2,
    [
      [0, { ...home, ...rodUp, hook: water }],
      [0.07, { hook: [192, 44] }, 'in'],
      [0.13, { hook: [190, 30], eyes: [0, 0, 0, 1.1, 1.2] }, 'out'],
      [0.2, { hook: [196, 56], hips: [0, 8, 4], body: 10, aim: -18, rod: 10, eyes: 0 }, 'in'],
      [
        0.36,
        { hook: [184, 54], hips: [0, -12, 12], body: -16, head: 8, aim: -52, rod: 18, stepF: [14, 0], stepN: [-10, 0], wind: -10 },
        'out',
      ],
      [0.5, { hook: [206, 56], body: -9, aim: -42, rod: 15 }, 'inout'],
      [0.64, { hook: [180, 54], hips: [0, -16, 13], body: -20, aim: -58, rod: 20 }, 'inout'],
      [0.76, { hook: [200, 54], body: -14, aim: -50, rod: 17 }, 'inout'],
      [1, { hook: [188, 30], hips: [0, -18, 12], body: -24, aim: -66, rod: 19, wind: -10 }, 'inout'],
    ],
    [['wtr', 0.9]],
  ],
  // The glow on the float starts at 0.7 of its size, follows the hook out of the water, and swells
  // to 1.7 while fading. The event is at 0.46, while the catch hangs beside the figure. Home at
  // the end clears hook and bend, so the line hangs loose again.
  fishing_over_1_2: home => [
    1.4,
    [
      [
        0,
        {
          ...home,
          ...rodUp,
          head: 8,
          stepF: [14, 0],
          stepN: [-10, 0],
          hook: [188, 30],
          hips: [0, -18, 12],
          body: -24,
          aim: -66,
          rod: 19,
          catch: seen(1, 0.7),
        },
      ],
      [0.16, { hook: [150, -150], hips: [0, -10, 0], body: -14, head: -4, armN: -34, aim: -82, rod: -4, catch: seen(1), wind: -20 }, 'out'],
      [0.28, { hook: [96, -250], rod: -7 }, 'out'],
      [0.42, { hook: [74, -176], hips: [0, 0, 4], body: -3, aim: -72, rod: 3, stepF: [0, 0], stepN: [0, 0] }, 'in'],
      [0.5, { ...shut, hook: [72, -190], root: [0, 0, -12], hips: 0, stepN: [0, 4, 20], stepF: [0, 4, 20] }, 'out'],
      [0.58, { hook: [74, -178], root: 0, stepN: [0, 0], stepF: [0, 0], hips: [0, 0, 5] }, 'in'],
      [0.66, { hips: 0 }, 'out'],
      [0.74, { eyes: 0 }],
      [0.78, { hook: [73, -180], catch: seen(1, 1.15) }],
      [0.88, { catch: seen(0, 1.7) }, 'out'],
      [1, home, 'inout'],
    ],
    [['get', 0.46]],
  ],
};

// What lies over the robe: on the chest, on both shoulders, at the hip, on the face.
const chests = {
  // Called with the look's metal instead of its chestColor, so it needs no default. Plate also
  // makes person add matching metal panels to both skirts.
  plate: c =>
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
  // The eleven beads lie on the lower half of an ellipse, 20 by 32 around 5, -68, and each has a
  // small highlight offset up and to the left.
  beads: (c = '#5a3a22') =>
    Array.from({ length: 11 }, (_, i) => {
      // The half step centres the beads on the arc, so the sixth, index 5, falls exactly at 90
      // degrees: x 5 and y -36, the lowest point, where the red one hangs. With an even count no
      // bead would be there.
      const a = ((i + 0.5) / 11) * Math.PI;
      return (
        oval(i === 5 ? red : c, 5 - Math.cos(a) * 20, -68 + Math.sin(a) * 32, 4.6) +
        oval('#fff', 4 - Math.cos(a) * 20, -70 + Math.sin(a) * 32, 1.2, 1.2, soft(0.5))
      );
    }).join(''),
  // The offset makes the row sag like a collar: the outer tuft at index 0 is at y -66.8, the one
  // at index 2 at -62.8.
  fur: (c = '#e6d8ba') =>
    [-22, -12, -1, 10, 20, 27].map((x, i) => oval(i % 2 ? c : pale(c), x, -66 + Math.abs(i - 2.4) * -2 + 4, 9, 8)).join(''),
};
/**
 * Pads are drawn around the shoulder joint inside the arm, so they turn with it. Their colour
 * arrives already darkened for the far arm; shades made here start from that.
 */
const pads = {
  plate: c =>
    fill(c, 'M-15.5,9C-19,-18 19,-18 15.5,9Q0,16 -15.5,9Z') +
    line(deep(c), 1.8, 'M-15,0Q0,7 15,0M-12.5,-7Q0,-1 12.5,-7', soft(0.6)) +
    line(gold, 2.8, 'M-15,9Q0,15.5 15,9'),
  petal: c =>
    fill(c, 'M-15,5C-19,-18 19,-18 15,5C11,9 5,10 0,19C-5,10 -11,9 -15,5Z') +
    line(deep(c, 0.35), 1.8, 'M-11,3C-13,-12 13,-12 11,3C7,6 3,8 0,13C-3,8 -7,6 -11,3Z', soft(0.7)),
  fur: c =>
    [
      [-10, 4],
      [10, 4],
      [0, 7],
      [-7, -5],
      [7, -5],
    ]
      .map(([x, y], i) => oval(i % 2 ? c : pale(c), x, y, 8.5))
      .join(''),
  straw: c =>
    fill(c, 'M-17,4L-15,17L-10,9L-6,20L-1,11L4,20L8,10L13,17L17,4C18,-18 -18,-18 -17,4Z') +
    line(deep(c), 1.5, 'M-11,-8L-13,8M-4,-10L-5,12M4,-10L4,12M11,-8L12,8', soft(0.6)),
};
const charms = {
  jade: () =>
    `${line(red, 2, 'M0,0V10')}<circle cy="16" r="6" fill="none" stroke="#7fd0b4" stroke-width="4.5"/>${line(red, 4, 'M0,24V36')}`,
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
const marks = {
  scar: () => line('#b5564a', 2.2, 'M-12,-40L-2,-16M-12,-30L-5,-33M-9,-22L-2,-25'),
  flame: (c = red) => fill(c, 'M17,-58C23,-51 21,-46 17,-43C13,-46 11,-51 17,-58Z'),
  dots: () =>
    [
      [8, -72],
      [17, -70],
      [9, -64],
      [18, -62],
    ]
      .map(([x, y]) => oval('#b98a62', x, y, 1.8))
      .join(''),
};
// Skirts in two panels, the near leg between them; q is half the waist.
const skirts = {
  // The waist runs from -q to q + 2, and the left edge of shade repeats that of near, so an edit
  // to one has to be made in the other. The hem lines follow the lower edges a little inside and
  // may be left out, as wisp and rags do; person then draws no trim.
  tunic: q => ({
    far: `M-14,-8H${q}C23,8 27,22 33,36Q12,45 -16,42Z`,
    farHem: 'M31.5,34Q12,43 -14,40',
    near: `M${-q},-8H${q + 2}C21,10 22,26 26,42C8,47 -14,47 -35,40C-28,24 -23,8 ${-q},-8Z`,
    shade: `M${-q},-8H-6C-10,8 -16,24 -18,43.5L-33,39C-28,24 -23,8 ${-q},-8Z`,
    hem: 'M25,40C8,45 -14,45 -33,38.5',
  }),
  robe: q => ({
    far: `M-14,-8H${q}C24,14 30,38 39,60C24,66 4,64 -18,66Z`,
    farHem: 'M37.5,58C24,63.5 4,61.5 -16,63.5',
    near: `M${-q},-8H${q + 2}C20,18 20,42 24,64C10,69 2,65 -10,68C-22,71 -34,65 -46,64C-34,40 -24,14 ${-q},-8Z`,
    shade: `M${-q},-8H-6C-12,20 -20,46 -24,68C-32,68 -38,65 -46,64C-34,40 -24,14 ${-q},-8Z`,
    hem: 'M23,61.5C10,66 2,62 -10,65C-22,68 -33,62 -44,61.5',
  }),
  // Besides its shape, this cut changes the figure: leg adds no parts for it, and person swaps the
  // walk for the gliding motion.
  wisp: q => ({
    far: `M-14,-8H${q}C22,10 22,26 10,44C4,40 -4,38 -12,40Z`,
    near: `M${-q},-8H${q + 2}C24,20 18,44 -2,58C-12,66 -26,66 -34,78C-42,62 -34,52 -30,40C-30,24 -24,8 ${-q},-8Z`,
    shade: `M${-q},-8H-8C-12,16 -14,40 -34,78C-42,62 -34,52 -30,40C-30,24 -24,8 ${-q},-8Z`,
  }),
  rags: q => ({
    far: `M-14,-8H${q}C23,8 27,22 32,36L25,34L22,43L14,36L8,46L0,38L-12,45Z`,
    near: `M${-q},-8H${q + 2}C21,10 22,24 25,40L18,36L14,47L6,39L-2,50L-10,41L-18,49L-24,39L-35,43C-28,24 -23,8 ${-q},-8Z`,
    shade: `M${-q},-8H-6C-10,8 -14,24 -16,46L-24,39L-35,43C-28,24 -23,8 ${-q},-8Z`,
  }),
};
const cloudlet = (c, x, y, k = 1) =>
  line(
    c,
    2.2,
    'M-15,4H13C17,4 17,-3 12,-3C12,-10 3,-10 3,-4C3,0 8,0 8,-3M3,-4C1,-11 -9,-10 -8,-3C-7,0 -3,0 -3,-3M-8,-3C-13,-4 -15,0 -12,1',
    ` transform="translate(${x} ${y}) scale(${k})"`,
  );

// What a strike leaves in the air for a moment.
const trails = {
  // The keys here are the attack kinds, and the near arm's swing is what the arc follows. The
  // shape is drawn around the chest, in the hips' space, so it moves with the lunge but not with
  // the arm.
  slash: c =>
    fill(c, 'M-86,-123A150,150 0 0 1 136,63A190,190 0 0 0 -86,-123Z', soft(0.7)) +
    fill('#fffdf2', 'M-20,-149A150,150 0 0 1 142,48A196,196 0 0 0 -20,-149Z', soft(0.8)),
  smash: c => trails.slash(c),
  thrust: c => fill(c, 'M40,0Q120,-16 210,0Q120,16 40,0Z', soft(0.7)) + fill('#fffdf2', 'M90,0Q150,-7 210,0Q150,7 90,0Z'),
  shoot: c => trails.thrust(c),
  cast: c =>
    line(c, 7, 'M60,-40A52,52 0 1 1 30,30M74,-6A30,30 0 1 0 96,-26', soft(0.7)) +
    line('#fffdf2', 3, 'M70,-46A56,56 0 0 1 118,10M54,4A26,26 0 0 0 90,26') +
    [
      [120, -44],
      [36, -34],
      [112, 36],
    ]
      .map(([x, y]) =>
        fill(
          '#fffdf2',
          `M${x},${y - 9}L${x + 2.5},${y - 2.5}L${x + 9},${y}L${x + 2.5},${y + 2.5}L${x},${y + 9}L${x - 2.5},${y + 2.5}L${x - 9},${y}L${x - 2.5},${y - 2.5}Z`,
        ),
      )
      .join(''),
  punch: c =>
    [-70, -35, 0, 35, 70].map(a => fill(c, 'M16,-4L40,0L16,4Z', ` transform="translate(74 -4) rotate(${a})"`)).join('') +
    oval('#fffdf2', 74, -4, 12, 12, soft(0.8)),
};

/**
 * A rig for one look. Shape: build, cut (a skirt), sleeve (cuff, wide, bare), hair, hat, mask, beard, mood, mark, chest, pads, charm, cloak, ribbon, halo, cloud, weapon. Colours: skin, flush, eyes, robe, fade, trim, belt, under, boots, inner, motif, metal and those ending in Color.
 * @type {(look?: Look) => Rig}
 */
export const person = (look = {}) => {
  // The order of this list matters, as defaults may use only names to their left: fade falls back
  // to robe, and under needs both cut and fade. With a plain robe and no second colour, fade
  // equals robe and no gradient is made.
  const {
    build = 'man',
    skin = '#f6d3ac',
    flush = '#e2825c',
    mood = 'calm',
    hair = 'knot',
    hairColor = dark,
    robe = '#2f7f6c',
    fade = robe,
    trim = '#f1e3c0',
    belt = red,
    cut = 'tunic',
    under = cut === 'robe' ? deep(look.skirt ?? fade, 0.15) : '#5a6064',
    boots = '#3a3230',
    inner = '#fbf4e4',
    metal = '#93a3a8',
    sleeve = 'cuff',
    cloak,
    ribbon,
    halo,
    motif,
    weapon = 'sword',
  } = look;
  // Width, height and head have separate factors. Weapons use the mean of height and head, so a
  // child with 0.62 and 0.9 gets 0.76: a weapon neither as short as the body nor as large as the
  // head. The flag lady gives the feminine waist and face to another build, such as a child.
  const [w, h, g] = builds[build],
    k = (h + g) / 2,
    arms = weapons[weapon],
    parts = [],
    lady = build === 'woman' || look.lady,
    q = lady ? 16 : 20,
    face = moods[mood],
    style = hairs[hair](hairColor, look.tie ?? belt);
  // Drawing and placing can be scaled apart. Without a second pair the joint is placed with the
  // drawing's factors, which is right for parts of the head. The head itself is drawn by head size
  // but placed by width and height: for a child, 2, -70 becomes 1.52, -43.4. The position is
  // stored scaled, so no scale is passed on to children.
  const add = (name, parent, [x, y], draw, [kx, ky] = [w, h], [px, py] = [kx, ky]) =>
    parts.push({
      name,
      parent,
      at: [round(x * px), round(y * py)],
      draw: draw && (kx !== 1 || ky !== 1) ? `<g transform="scale(${kx} ${ky})">${draw}</g>` : draw,
    });
  // Shaded skin gets a gentler, warmer tone than cloth, where deep would make the far hand look
  // dirty. Skin is recognised by comparing the colour string, so it must be passed on unchanged.
  const tan = mix(skin, flush, 0.3),
    far = c => (c === skin ? mix(skin, deep(flush), 0.22) : deep(c, 0.22));
  // Returns the fill to use and the definition that must be put into the same drawing. Equal
  // colours need no gradient and give the plain colour with an empty string.
  const paint = (from, to) => {
    // The id carries both colours, so different gradients of one look do not collide. The number
    // signs are removed because the id goes into a url reference: #f3eee0 and #a5d0c1 give
    // figuref3eee0a5d0c1.
    const id = `${look.id ?? 'figure'}${from}${to}`.replaceAll('#', '');
    return from === to ? [from, ''] : [`url(#${id})`, `<defs>${grad(id, from, to)}</defs>`];
  };

  const arm = (tone, c = sleeve === 'bare' ? skin : robe) =>
    fill(tone(c), 'M-12,0A12,12 0 0 1 12,0L11.5,27A11.5,11.5 0 0 1 -11.5,27Z') +
    line(deep(tone(c)), 2, 'M11.4,0L11,25', soft(0.6)) +
    (look.pads ? pads[look.pads](tone(look.padColor ?? (look.pads === 'plate' ? metal : trim))) : '');
  const hand = tone => oval(tone(skin), 1, 29, 8.5) + line(tone(tan), 1.8, 'M-4,33Q1,36.5 6,33');
  // A wide sleeve is painted in three layers, the dark inside, the hand, then the outer cloth, so
  // that the hand seems to come out of it. A narrow one simply overlaps the wrist and adds the
  // cuff, which takes the belt's colour if the look names none.
  const fore = (tone, c = tone(sleeve === 'bare' ? skin : robe)) =>
    sleeve === 'wide'
      ? fill(deep(c, 0.45), 'M12,21C4,30 -18,32 -32,26L-20,18Z') +
        hand(tone) +
        fill(c, 'M-11.5,0A11.5,11.5 0 0 1 11.5,0L14,20C4,22 -16,26 -33,27C-27,18 -14,10 -11.5,0Z') +
        line(tone(trim), 4.5, 'M13,20C2,23 -16,26 -31,26')
      : hand(tone) +
        fill(c, 'M-11.5,0A11.5,11.5 0 0 1 11.5,0L9,23H-8.5Z') +
        fill(tone(look.cuff ?? belt), 'M-10,11H10.4L9,24H-8.5Z') +
        line(pale(look.cuff ?? belt, 0.4), 1.6, 'M-9,15H9.5M-8.6,20H9', soft(0.6));
  // The thigh length places the knee and must match the figure solve uses for the same side. Each
  // lower part hangs from the one above, so turning the leg carries shin and foot along.
  const leg = (side, tone, at, thigh) => {
    if (cut === 'wisp') return; // a ghost has no feet
    add(`leg${side}`, 'hips', at, fill(tone(under), `M-9,-2C-9,-10 9,-10 9,-2L11,${thigh}A11,11 0 0 1 -11,${thigh}Z`));
    add(
      `shin${side}`,
      `leg${side}`,
      [0, thigh],
      fill(tone(under), 'M-11,0A11,11 0 0 1 11,0L10,18H-10Z') +
        fill(tone(boots), 'M-11.5,12Q0,16 11.5,12L10.5,36A10.5,10.5 0 0 1 -10.5,36Z'),
    );
    add(
      `foot${side}`,
      `shin${side}`,
      [0, 36],
      fill(tone(boots), 'M-10.5,-2A10.5,10.5 0 0 1 10.5,-2C15,0 22,2 23,8H-11Z') +
        fill(tone(pale(inner, 0.2)), 'M-11.5,7H23.5Q24,12 20,12H-9Q-12,12 -11.5,7Z'),
    );
  };
  const same = c => c;

  // Parts are added from back to front, which is not the order of the joints: the halo, for
  // example, comes before the head it hangs from. Moving an add changes what covers what; the
  // parent is found by name.
  add('root', null, [0, 0], '');
  if (look.cloud)
    add(
      'cloud',
      'root',
      [0, 0],
      fill(look.cloud, 'M-66,12C-80,0 -58,-14 -44,-7C-38,-20 -12,-20 -6,-9C4,-22 36,-20 40,-7C56,-14 74,-2 62,12C40,20 -40,20 -66,12Z') +
        line(deep(look.cloud, 0.3), 2.4, 'M-52,8C-62,4 -54,-6 -46,0M-14,8C-24,2 -14,-10 -5,-2M34,9C24,2 34,-9 44,0', soft(0.5)),
    );
  // At 80 up, the near sole ends at -80 + 1 + 32 + 36 + 12 = 1 and the far one at -80 - 3 + 30 +
  // 36 + 12 = -5. The difference sets the far foot a little deeper in the scene.
  add('hips', 'root', [0, -80], '');
  if (halo)
    add(
      'halo',
      'head',
      [4, -44],
      oval(halo, 0, 0, 70, 70, soft(0.25)) +
        `<circle r="64" fill="none" stroke="${halo}" stroke-width="4"/>` +
        Array.from({ length: 12 }, (_, i) => fill(halo, 'M-5,-69Q-1,-76 0,-86Q1,-76 5,-69Z', ` transform="rotate(${i * 30})"`)).join(''),
      [g, g],
    );
  // With a halo the large loop behind the shoulders is dropped, since both would fill the same
  // space; the two hanging ends remain.
  if (ribbon)
    add(
      'ribbon',
      'body',
      [0, -50],
      (halo
        ? ''
        : fill(ribbon, 'M-34,26C-96,-10 -88,-106 4,-110C96,-106 104,-10 40,26C92,-16 80,-94 4,-97C-72,-94 -84,-16 -34,26Z') +
          fill(deep(ribbon), 'M-62,-70C-40,-104 48,-106 70,-70C46,-98 -38,-96 -62,-70Z', soft(0.5))) +
        fill(
          ribbon,
          'M-36,14C-42,42 -76,42 -88,66C-96,84 -88,96 -104,110C-78,108 -76,90 -70,78C-60,60 -32,60 -26,24ZM40,14C48,40 74,44 84,64C92,80 86,92 100,104C76,104 72,88 66,76C58,62 36,54 32,24Z',
        ) +
        fill(deep(ribbon), 'M-36,14C-42,42 -76,42 -88,66C-74,52 -40,54 -30,20ZM40,14C48,40 74,44 84,64C72,52 44,50 36,20Z', soft(0.6)),
    );
  if (cloak)
    add(
      'cloak',
      'body',
      [-2, -66],
      fill(cloak, 'M-18,-4L24,-4C34,30 34,80 30,110C14,116 2,108 -14,116C-30,122 -44,110 -62,114C-50,70 -36,24 -18,-4Z') +
        fill(deep(cloak), 'M-18,-4L-4,-4C-14,40 -28,84 -30,117C-42,116 -50,111 -62,114C-50,70 -36,24 -18,-4Z'),
    );
  if (style.tail) add('tail', 'head', style.at, style.tail, [g, g]);
  add('armF', 'body', [19, -60], arm(far));
  add('foreF', 'armF', [0, 28], fore(far));
  // A look with its own skirt colour gets a plain skirt, while one without it has the robe run
  // into fade. Both panels use the same rule, the far one with shaded colours, so it has a
  // gradient of its own.
  const s = skirts[cut](q),
    cloth = look.skirt ?? robe,
    [pn, dn] = paint(cloth, look.skirt ? cloth : fade),
    [pf, df] = paint(far(cloth), far(look.skirt ? cloth : fade)),
    plated = look.chest === 'plate';
  leg('F', far, [13, -3], 30);
  // The far panel, the near leg and the near panel are added in this order, which lets the leg
  // step out between the two.
  add(
    'skirtF',
    'hips',
    [8, 0],
    df +
      fill(pf, s.far) +
      (s.farHem ? line(far(trim), 4.5, s.farHem) : '') +
      (motif ? cloudlet(far(motif), 14, cut === 'robe' ? 50 : 28, 0.8) : '') +
      (plated ? fill(far(metal), `M-14,-8H${q}C23,4 25,12 28,22Q12,30 -15,28Z`) + line(far(gold), 2.4, 'M27.5,22Q12,29 -14,27') : ''),
  );
  leg('N', same, [-12, 1], 32);
  add(
    'skirtN',
    'hips',
    [-6, 0],
    dn +
      fill(pn, s.near) +
      fill(deep(cloth), s.shade, soft(0.35)) +
      (s.hem ? line(trim, 5, s.hem) : '') +
      (motif
        ? (cut === 'robe'
            ? [
                [-26, 52, 1],
                [2, 55, 0.9],
              ]
            : [
                [-17, 30, 0.8],
                [8, 32, 0.8],
              ]
          )
            .map(([x, y, k]) => cloudlet(motif, x, y, k))
            .join('')
        : '') +
      (plated
        ? fill(metal, `M${-q},-8H${q + 2}C21,4 21,14 23,26Q-4,34 -30,25C-25,14 -22,2 ${-q},-8Z`) +
          line(deep(metal), 9, 'M-23,9Q0,15 20,9M-26,19Q-4,26 21,19', ' stroke-dasharray="1.4 5.4" style="stroke-linecap:butt"') +
          line(gold, 2.6, 'M22.5,25.5Q-4,33 -29,24.5')
        : ''),
  );
  // The torso is 6 wider than the skirt's half-waist so that it covers the seam, 22 or 26. A dress
  // needs both a skirt colour and a feminine figure; it moves the waist up under the bust, and
  // belt and sash follow.
  const a = q + 6,
    dress = look.skirt && lady;
  // The layers count. Robe and collar come first, then the dress, then the chest pieces, and the
  // ordinary belt last so that armour and fur tuck under it. The chest may be one name or a list
  // painted in order, as with the monk's two; a chestColor would tint both of them.
  add(
    'body',
    'hips',
    [0, 0],
    fill(robe, `M-25,-54C-26,-70 -12,-76 2,-76C16,-76 28,-70 28,-54C29,-36 ${a},-22 ${a + 1},0Q0,8 ${-a},0C${3 - a},-22 -25,-36 -25,-54Z`) +
      fill(deep(robe), `M-25,-54C-25,-66 -18,-73 -9,-75C-12,-50 -12,-20 -8,3Q-14,2 ${-a},0C${3 - a},-22 -25,-36 -25,-54Z`, soft(0.45)) +
      fill(inner, 'M-8,-77L9,-50L19,-77Z') +
      fill(deep(inner), 'M-8,-77L-4,-70Q8,-64 17,-71L19,-77Z', soft(0.7)) +
      line(trim, 7, 'M-9,-74L8,-50') +
      line(trim, 7, 'M19,-74C17,-54 4,-36 -13,-8') +
      (dress
        ? fill(cloth, `M-25,-42Q2,-34 28,-42C27,-26 ${a},-14 ${a + 1},0Q0,8 ${-a},0C${2 - a},-14 -24,-28 -25,-42Z`) +
          fill(deep(cloth), `M-25,-42L-10,-38C-12,-24 -12,-10 -10,3Q-16,2 ${-a},0C${2 - a},-14 -24,-28 -25,-42Z`, soft(0.35)) +
          fill(belt, `M-25.5,-46Q2,-38 28.5,-46L28,-37Q2,-29 -25,-37Z`)
        : '') +
      [look.chest]
        .flat()
        .map(c => (c ? chests[c](c === 'plate' ? metal : look.chestColor) : ''))
        .join('') +
      (dress
        ? ''
        : fill(belt, `M${-a},-13Q0,-5 ${a + 1},-13V0Q0,8 ${-a - 0.5},0Z`) +
          line(pale(belt, 0.5), 1.5, `M${1 - a},-9.5Q0,-1.5 ${a},-9.5`, soft(0.6)) +
          (look.buckle ? oval(deep(look.buckle), 9, -3, 8.5, 7) + oval(look.buckle, 9, -4, 7.5, 6) : '')),
  );
  // On a dress the sash hangs from the body at -38, where the high belt is, and otherwise from the
  // hips. A buckle takes the place of the knot.
  add(
    'sash',
    dress ? 'body' : 'hips',
    [10, dress ? -38 : -3],
    fill(deep(belt, 0.15), 'M-2,0C0,14 -2,26 2,40L10,38C6,26 7,14 6,0Z') +
      fill(belt, 'M-6,0C-8,12 -12,20 -12,32L-4,34C-3,22 2,12 4,0Z') +
      (look.buckle ? '' : fill(belt, 'M-8,-7H8L6,5H-6Z')),
  );
  if (look.charm) add('charm', 'hips', look.charm === 'basket' ? [-22, 0] : [21, 2], charms[look.charm](), [g, g], [w, h]);
  const bald = hair === 'none';
  // Drawn from back to front: the hair mass, the face, the shadow of the hair, features, mark,
  // beard, front hair, mask. The bald outline is fuller at the back, because no hair covers the
  // skull there.
  add(
    'head',
    'body',
    [2, -70],
    (bald
      ? ''
      : fill(deep(hairColor, 0.25), 'M-34,-34C-38,-66 -16,-82 6,-82C32,-82 46,-62 42,-36C40,-14 20,-4 2,-4C-18,-4 -32,-14 -34,-34Z')) +
      fill(
        skin,
        bald
          ? 'M-34,-40C-36,-66 -14,-77 6,-77C28,-77 43,-62 42,-38C42,-24 37,-12 25,-5C17,0 7,1 -3,-3C-20,-7 -32,-20 -34,-40Z'
          : 'M-26,-38C-28,-62 -8,-72 8,-72C28,-72 40,-58 40,-38C41,-24 36,-12 25,-5C17,0 7,1 -3,-3C-18,-8 -25,-20 -26,-38Z',
      ) +
      (bald
        ? fill(tan, 'M-34,-40C-35,-60 -22,-72 -8,-76C-24,-60 -22,-24 -8,-5C-22,-10 -32,-22 -34,-40Z', soft(0.35))
        : fill(
            tan,
            'M-17,-24C-16,-32 -15,-38 -12,-44C-3,-50 12,-52 22,-61C32,-58 38,-50 41,-38L40,-33C37,-44 31,-51 23,-55C13,-47 0,-45 -7,-40C-11,-35 -12,-30 -13,-22Z',
            soft(0.7),
          )) +
      oval(skin, -23, -27, 7, 8.5) +
      line(tan, 2.2, 'M-26,-30Q-20,-30 -21,-23') +
      oval(flush, -6, -18, 6, 3.6, soft(0.35)) +
      oval(flush, 31, -18, 4.5, 3.6, soft(0.35)) +
      line(lady ? '#c4423a' : mix(tan, '#5a2418', 0.6), lady ? 3 : 2.4, face.mouth) +
      line(look.browColor ?? hairColor, lady ? 2 : 2.8, face.brows, ' transform="translate(14 -28)"') +
      (look.mark ? marks[look.mark](look.markColor) : '') +
      (look.beard ? beards[look.beard](look.beardColor ?? hairColor) : '') +
      style.front +
      (look.mask ? masks[look.mask](look.maskColor) : ''),
    [g, g],
    [w, h],
  );
  // The eyes are a joint of their own so that a blink can squash them without the face. Under fox
  // and iron the drawing is empty but the joint stays, and the blink keys still find it. The
  // smiling mood draws closed arcs, which ignore the look's eye colour.
  add(
    'eyes',
    'head',
    [14, -28],
    ['fox', 'iron'].includes(look.mask ?? '')
      ? ''
      : face.shut
        ? line(dark, 3, 'M-17,2Q-12,-4 -7,2M6,2Q11,-4 15,2')
        : [
            [-12, 4],
            [11, 3.6],
          ]
            .map(([x, r]) => oval(look.eyes ?? '#2b211b', x, 0, r, 5.4) + oval('#fff', x + 1.2, -2, 1.3))
            .join('') +
          (face.lid ? fill(skin, 'M-18,-7H-6V-2.5H-18ZM5,-7H17V-2.5H5Z') + line(dark, 2, 'M-17,-2.5H-7M6,-2.5H15.5') : '') +
          (lady ? line(dark, 2, 'M-18,-3Q-13,-7 -8,-5M7,-5Q12,-7 16.5,-3.5') : ''),
    [g, g],
  );
  // Added when there is a hat or a lock of hair to hang in front. A single name, a list and no hat
  // at all go through the same path, as flat turns each into a list.
  if (look.hat || style.over)
    add(
      'hat',
      'head',
      [0, 0],
      (style.over ?? '') +
        [look.hat ?? []]
          .flat()
          .map(name => hats[name](look.hatColor))
          .join(''),
      [g, g],
    );
  // The joint is the middle of the hand, 1, 29 in the forearm. The bow belongs to the far arm,
  // everything else to the near one. When there is nothing to draw the joint is missing, and solve
  // skips aim and grip by that.
  if (arms.draw) add('weapon', weapon === 'bow' ? 'foreF' : 'foreN', [1, 29], arms.draw(look.blade ?? steel, look.blade), [k, k], [w, h]);
  if (weapon === 'bow') {
    // The string is squeezed sideways as it relaxes, and the vector effect keeps its stroke from
    // thinning with it. Its apex at -34 is the full pull that solve counts on.
    add('string', 'weapon', [-16, 0], line('#fff8e2', 1.8, 'M0,-61L-34,0L0,61', ' vector-effect="non-scaling-stroke"'), [k, k]);
    add(
      'arrow',
      'weapon',
      [-16, 0],
      line(wood, 3, 'M0,0H62') + fill(steel, 'M60,-5L74,0L60,5Z') + fill(red, 'M0,-1L-6,-6H8L14,0L8,6H-6L0,1Z'),
      [k, k],
    );
  }
  if (weapon === 'rod') {
    // Each piece starts where the last one ends, at 64, 36, 34 and 34, so the straight rod reaches
    // 168 before scaling. Solve gives all three the same bend, which adds up along the rod to a
    // curve.
    add('rod', 'weapon', [64, 0], line('#b98545', 4, 'M0,0H36'), [k, k]);
    add('rod2', 'rod', [36, 0], line('#c8985a', 3.2, 'M0,0H34'), [k, k]);
    add('rod3', 'rod2', [34, 0], line('#d8ad6c', 2.2, 'M0,0H34'), [k, k]);
    // An empty joint: it marks the end of the rod and turns the line without turning the rod.
    add('tip', 'rod3', [34, 0], '', [k, k]);
    // Exactly 100 long and unscaled, because solve stretches it by distance over 100.
    add('line', 'tip', [0, 0], `<path d="M0,0V100" stroke="#fffbe8" stroke-width="1.5" opacity=".9"/>`, [1, 1]);
    add(
      'float',
      'tip',
      [0, 0],
      oval('#fff6e4', 0, 1, 5.5, 7) + fill('#d8331d', 'M-5.5,0A5.5,7 0 0 1 5.5,0Z') + line(dark, 1.6, 'M0,-6V-11'),
      [1, 1],
    );
    add(
      'catch',
      'float',
      [0, 16],
      oval('#ffe9a0', 0, 0, 30, 30, soft(0.35)) +
        oval('#ffe08a', 0, 0, 19, 19, soft(0.6)) +
        fill('#fffbe8', 'M0,-26L5,-6L26,0L5,6L0,26L-5,6L-26,0L-5,-6Z') +
        oval(gold, 0, 0, 7) +
        oval('#fff', -2, -2, 2.4),
      [1, 1],
    );
  }
  add('armN', 'body', [-17, -60], arm(same));
  add('foreN', 'armN', [0, 28], fore(same));
  // The trail hangs from the hips, not the weapon, so it stays in the air while the arm moves on.
  // It is a pale version of the blade's colour and hidden until an attack shows it.
  add('trail', 'hips', [0, -54], trails[arms.attack ?? 'slash'](pale(look.blade ?? steel, 0.4)), [h, h]);

  // Built once all parts are known, since solve and clip decide by the presence of a joint what to
  // compute. Size scales offsets in poses, reach scales what is tied to the weapon, and hand names
  // the side that holds it.
  const rig = { size: h, reach: k, hand: weapon === 'bow' ? 'F' : 'N', joint: Object.fromEntries(parts.map(part => [part.name, part.at])) },
    home = { ...still, ...holds[weapon] };
  // Later entries replace earlier ones of the same name, so a figure on a cloud or without legs
  // gets the gliding move in place of the walk. Fishing motions exist just for those who carry a
  // rod.
  const animations = Object.fromEntries(
    Object.entries({
      ...motions,
      attack: attacks[arms.attack ?? 'slash'],
      ...(look.cloud || cut === 'wisp' ? { move: glide } : {}),
      ...(weapon === 'rod' ? fishing : {}),
    }).map(([name, make]) => [name, clip(rig, make(home))]),
  );
  // Points are given in a part's own space with the scale worked in, because the joints carry
  // none. A spear's missile on a giant starts at 122 times 1.23, about 150. Without a drawn weapon
  // it starts at the near hand.
  return {
    parts,
    points: {
      bottom: ['root', 0, 0],
      center: ['body', 0, -40 * h],
      top: ['head', 6 * g, -100 * g],
      bullet: arms.draw ? ['weapon', arms.tip * k, 0] : ['foreN', 0, 34 * h],
      ...(weapon === 'rod' ? { hook: ['float', 0, 16] } : {}),
    },
    animations,
  };
};

// The hero's six steps, from plain fisher to immortal.
const steps = [
  { hat: 'straw', hair: 'short', charm: 'basket', under: '#a98d66', boots: '#6b5238', weapon: 'rod' },
  { hair: 'tail', hat: 'band', robe: '#2b6c78', trim: '#efe2c2', belt: '#8a5a33', charm: 'gourd' },
  { hair: 'tail', cut: 'robe', robe: '#f3eee0', fade: '#a5d0c1', trim: '#3c8d78', belt: '#3c8d78', cloak: '#2d6a5f', charm: 'jade' },
  {
    hair: 'long',
    hat: 'guan',
    cut: 'robe',
    robe: '#2c4a7a',
    fade: '#3f6ea8',
    trim: gold,
    belt: red,
    buckle: gold,
    cloak: '#9c3523',
    pads: 'petal',
    motif: '#e6c777',
  },
  {
    hair: 'long',
    hat: 'lotus',
    cut: 'robe',
    sleeve: 'wide',
    robe: '#1c5650',
    fade: '#3f9482',
    trim: '#f3d58a',
    belt: gold,
    buckle: '#7fd0b4',
    ribbon: '#f7e6b8',
    pads: 'petal',
    padColor: gold,
    motif: '#f3d58a',
    mark: 'flame',
    weapon: 'whisk',
  },
  {
    hair: 'long',
    hairColor: '#eef1f2',
    browColor: '#97a3ad',
    hat: 'lotus',
    cut: 'robe',
    sleeve: 'wide',
    robe: '#fffaf0',
    fade: '#f3cf74',
    trim: gold,
    belt: '#3c8d78',
    buckle: gold,
    ribbon: '#8fd3bd',
    halo: '#f8dc88',
    pads: 'petal',
    padColor: '#f0c765',
    motif: '#d49a35',
    mark: 'flame',
    cloud: '#ffffff',
    blade: '#a9ecd6',
  },
];
/**
 * These are spread into a look before its own keys, so what follows wins: the boy's calm mood
 * replaces the child's kind one. In the heroines they come after the hero's step, which is how the
 * lady's hair replaces the long hair there.
 */
const woman = { build: 'woman', hair: 'lady' },
  elder = { build: 'elder', hairColor: '#eef0ee', mood: 'kind' },
  child = { build: 'child', mood: 'kind' };

/**
 * The looks by name.
 * @type {Readonly<Record<string, Look>>}
 */
export const people = {
  hero_1: steps[0],
  hero_2: steps[1],
  hero_3: steps[2],
  hero_4: steps[3],
  hero_5: steps[4],
  hero_6: steps[5],
  heroine_1: { ...steps[0], build: 'woman', hair: 'braid', robe: '#d9705f', belt: '#2f7f6c', tie: '#2f7f6c' },
  heroine_2: { ...steps[1], build: 'woman', robe: '#b8486a', belt: '#4a3a56', hatColor: '#f1d9a6' },
  heroine_3: { ...steps[2], ...woman, robe: '#fdf3ec', fade: '#f2b3ac', trim: '#d9705f', belt: '#d9705f', cloak: '#c25a5f', hat: 'flower' },
  heroine_4: { ...steps[3], ...woman, hat: 'phoenix', robe: '#6a3f86', fade: '#a2619f', cloak: '#3a2a5c' },
  heroine_5: { ...steps[4], ...woman, hat: 'phoenix', robe: '#8f2440', fade: '#d4586a', ribbon: '#ffd9c4' },
  heroine_6: { ...steps[5], ...woman, hat: 'phoenix', ribbon: '#f3b6c2', fade: '#f7c3c9', belt: '#d9705f', weapon: 'fan' },
  // companions
  maiden: {
    ...woman,
    cut: 'robe',
    sleeve: 'wide',
    robe: '#f6c9c0',
    skirt: '#fff1e4',
    trim: '#d9705f',
    belt: '#d9705f',
    hat: 'flower',
    ribbon: '#bfe0d2',
    weapon: 'fan',
  },
  healer: {
    ...woman,
    hair: 'braid',
    cut: 'robe',
    robe: '#9cc28a',
    skirt: '#f7f0da',
    trim: '#fff8e6',
    belt: '#5d8a4c',
    hat: 'flower',
    hatColor: '#fff3d0',
    charm: 'basket',
    weapon: 'none',
    mood: 'kind',
  },
  veiled: {
    ...woman,
    hair: 'long',
    hat: 'veil',
    cut: 'robe',
    robe: '#7fa8b8',
    fade: '#eef4f2',
    trim: '#ffffff',
    belt: '#35607a',
    mood: 'cold',
  },
  girl: { ...child, lady: true, hair: 'buns', robe: '#e9a23b', trim: '#fff1cf', weapon: 'none' },
  boy: { ...child, hair: 'knot', robe: '#4d8fb0', trim: '#f1ead2', belt: '#2c4a5c', under: '#d9cdb0', mood: 'calm', weapon: 'staff' },
  novice: {
    ...child,
    hair: 'none',
    robe: '#b9b3a2',
    trim: '#efe8d2',
    belt: '#7a7262',
    chest: 'beads',
    browColor: '#3a2a20',
    weapon: 'fists',
  },
  ferryman: {
    ...elder,
    hair: 'short',
    hat: 'straw',
    beard: 'long',
    robe: '#6f7f78',
    belt: '#8a5a33',
    pads: 'straw',
    padColor: straw,
    cloak: '#c9a05c',
    under: '#a98d66',
    boots: '#6b5238',
    weapon: 'rod',
  },
  master: { ...elder, beard: 'long', cut: 'robe', sleeve: 'wide', robe: '#8d9a7c', belt: '#6b5a45', charm: 'gourd', weapon: 'cane' },
  smith: {
    hair: 'short',
    hat: 'band',
    beard: 'full',
    robe: '#8a5a3a',
    trim: '#5a3a26',
    belt: '#3a302a',
    sleeve: 'bare',
    skin: '#e0a878',
    build: 'stout',
    weapon: 'hammer',
    blade: '#7d8a90',
  },
  drunkard: {
    build: 'stout',
    hair: 'wild',
    beard: 'goatee',
    mood: 'sly',
    cut: 'rags',
    robe: '#8c7b52',
    trim: '#c9b683',
    belt: '#5a3a26',
    flush: '#e0604a',
    charm: 'gourd',
    weapon: 'fists',
  },
  // opponents
  bandit: {
    build: 'stout',
    hair: 'short',
    hat: 'wrap',
    beard: 'full',
    mood: 'fierce',
    mark: 'scar',
    robe: '#6b4a3a',
    trim: '#a87c4a',
    belt: '#2f2b2a',
    sleeve: 'bare',
    cut: 'rags',
    skin: '#e6b184',
    weapon: 'sabre',
  },
  pirate: {
    hair: 'braid',
    hat: 'wrap',
    hatColor: '#2f6f8f',
    beard: 'goatee',
    mood: 'sly',
    robe: '#c9b48a',
    trim: '#2f6f8f',
    belt: '#2f6f8f',
    sleeve: 'bare',
    skin: '#dca273',
    weapon: 'spear',
  },
  guard: {
    hair: 'short',
    hat: 'helmet',
    hatColor: '#6d7d78',
    metal: '#7f918b',
    robe: '#3f6f66',
    trim: '#c9b683',
    belt: '#3a302a',
    chest: 'plate',
    weapon: 'spear',
  },
  archer: { hair: 'braid', hat: 'fur', robe: '#a8653a', trim: '#eee0c4', belt: '#3b7fc2', chest: 'fur', mood: 'fierce', weapon: 'bow' },
  monk: {
    hair: 'none',
    mark: 'dots',
    robe: '#e3a53c',
    trim: '#f7e2b0',
    belt: '#8f2b1b',
    cut: 'robe',
    chest: ['kasaya', 'beads'],
    browColor: '#3a2a20',
    weapon: 'staff',
  },
  assassin: {
    build: 'tall',
    hair: 'short',
    hat: 'hood',
    mask: 'scarf',
    mood: 'cold',
    robe: '#3a3f4a',
    trim: '#5a6070',
    belt: '#8f2b1b',
    weapon: 'sabre',
  },
  iron: { hair: 'tail', mask: 'iron', robe: '#3c4a52', trim: '#9db2b8', belt: '#8f2b1b', cloak: '#20282c' },
  scholar: {
    hat: 'scholar',
    hair: 'short',
    beard: 'moustache',
    cut: 'robe',
    sleeve: 'wide',
    robe: '#8aa7b8',
    trim: '#fbf4e4',
    belt: '#2c3236',
    charm: 'jade',
    mood: 'sly',
    weapon: 'fan',
  },
  merchant: {
    ...woman,
    cut: 'robe',
    sleeve: 'wide',
    robe: '#7fa3b5',
    skirt: '#fbf4e4',
    trim: '#fbf4e4',
    belt: '#c9472f',
    hat: 'flower',
    hatColor: '#e9a23b',
    charm: 'jade',
    mood: 'sly',
    weapon: 'fan',
  },
  priest: {
    build: 'tall',
    hair: 'knot',
    hat: 'guan',
    beard: 'goatee',
    cut: 'robe',
    sleeve: 'wide',
    robe: '#e8c14f',
    trim: '#2c3236',
    belt: '#2c3236',
    motif: '#9c6d1e',
    mood: 'cold',
    weapon: 'whisk',
  },
  fox: { ...woman, hair: 'long', mask: 'fox', cut: 'robe', robe: red, trim: '#fff1cf', belt: dark, weapon: 'sabre' },
  opera: {
    hair: 'short',
    mask: 'opera',
    hat: 'helmet',
    hatColor: '#3c8d78',
    metal: '#3c8d78',
    robe: '#f1e3c0',
    trim: gold,
    cut: 'robe',
    chest: 'plate',
    pads: 'plate',
    weapon: 'spear',
  },
  general: {
    build: 'tall',
    hat: 'helmet',
    hair: 'short',
    beard: 'long',
    mood: 'fierce',
    robe: '#8f2b1b',
    trim: gold,
    belt: '#3a2f2a',
    cloak: '#2b3a4a',
    chest: 'plate',
    pads: 'plate',
    weapon: 'spear',
  },
  witch: {
    ...woman,
    cut: 'robe',
    sleeve: 'wide',
    robe: '#5b3d78',
    fade: '#c0507a',
    trim: '#d9b7e6',
    belt: '#2c2236',
    hat: 'phoenix',
    mood: 'sly',
    weapon: 'lantern',
  },
  ghost: {
    ...woman,
    hair: 'loose',
    skin: '#dfe9ee',
    flush: '#8fb0cc',
    mood: 'sad',
    robe: '#eef3f4',
    fade: '#9db8c4',
    trim: '#c5d6dc',
    belt: '#8aa2ae',
    cut: 'wisp',
    sleeve: 'wide',
    weapon: 'lantern',
  },
  corpse: {
    hair: 'knot',
    hat: 'paper',
    skin: '#bcd0c0',
    flush: '#6f9a94',
    robe: '#2b3f5c',
    trim: '#8fb0c9',
    belt: '#8f2b1b',
    cut: 'robe',
    mood: 'cold',
    weapon: 'none',
  },
  // bosses
  giant: {
    build: 'giant',
    hair: 'none',
    beard: 'full',
    robe: '#7a3a2e',
    trim: gold,
    belt: '#2f2b2a',
    buckle: gold,
    sleeve: 'bare',
    chest: 'beads',
    skin: '#d99a6c',
    mood: 'fierce',
    weapon: 'hammer',
  },
  tyrant: {
    build: 'tall',
    hat: 'emperor',
    hair: 'short',
    beard: 'goatee',
    cut: 'robe',
    sleeve: 'wide',
    robe: '#2b2733',
    fade: '#8f2b1b',
    trim: gold,
    buckle: gold,
    motif: gold,
    cloak: '#5b190f',
    mood: 'cold',
    blade: '#f3d58a',
  },
  demon: {
    build: 'giant',
    hair: 'wild',
    hat: 'horns',
    skin: '#c06074',
    flush: '#a3405e',
    hairColor: '#2a1f33',
    robe: '#35243f',
    fade: '#a8324a',
    trim: gold,
    belt: gold,
    cloak: '#1d1626',
    pads: 'fur',
    padColor: '#4a3a56',
    mood: 'fierce',
    eyes: '#ffe06a',
    sleeve: 'bare',
    weapon: 'sabre',
    blade: '#dfe4f2',
  },
  dragon: {
    build: 'giant',
    hair: 'long',
    hat: 'horns',
    hatColor: '#e6c777',
    hairColor: '#e6eef0',
    browColor: '#5f8fa0',
    skin: '#a9d6cf',
    flush: '#4f9a98',
    beard: 'long',
    robe: '#1f4f6a',
    fade: '#3f9fa0',
    trim: gold,
    belt: gold,
    buckle: '#7fd0b4',
    chest: 'plate',
    metal: '#4f8f9c',
    pads: 'plate',
    cloak: '#173a52',
    motif: '#a9ecd6',
    mood: 'cold',
    weapon: 'spear',
  },
};
