/*
 * Builds the backgrounds and the logo as SVG strings. picture turns a drawing function into a
 * scene: nothing is drawn until the scene is called, which runs the drawing through paint and the
 * result through trimmed. Within a drawing the parts are joined with +, and a later part covers an
 * earlier one, so the order runs from the sky to the foreground. Labels with an entry in nearby
 * get closeUp laid on top. Both are declared far below picture, which works because scenes run
 * after the module has loaded. The maps near the end export the scenes by name.
 */
import { sizeAt, stops } from '../../src/hub/stage/road';
import { blend as mix } from './hand.mjs';
import {
  across,
  afloat,
  alike,
  at,
  bare,
  birds,
  boat,
  brazier,
  brick,
  burst,
  bush,
  cloud,
  cottage,
  crag,
  crate,
  dark,
  def,
  down,
  drift,
  drum,
  fence,
  fill,
  flag,
  flame,
  flat,
  formed,
  garland,
  glints,
  glow,
  grass,
  H,
  hall,
  haze,
  jar,
  lantern,
  lattice,
  letter,
  light,
  line,
  lotus,
  lump,
  many,
  mist,
  oval,
  pagoda,
  paint,
  pine,
  portal,
  range,
  rect,
  reeds,
  ribbon,
  rnd,
  rock,
  roof,
  sky,
  soft,
  stairs,
  stamp,
  standing,
  strand,
  sun,
  tree,
  trimmed,
  W,
  willow,
} from './landscape.mjs';
import { P } from './style';

/** @import { Scene } from './types' */

// Backgrounds, each a function that returns a whole SVG of 750 x 1624. The middle 1334 (y from 145 to 1479) shows on every phone;
// y 145 to 285 and most of the lower half stay calm for the interface. Call a scene with a name of its own when it appears twice on a page.
const picture =
  (label, first, draw) =>
  (prefix = label) =>
    trimmed(paint(prefix, first, 750, 1624, () => draw() + (nearby[label] ? closeUp(...nearby[label]) : '')));

// ---- Sky, hills, mist, water
const summits = (n, h, w) =>
  Array.from({ length: n }, (_, i) => [
    Math.round(((i + rnd(0.15, 0.85)) * 790) / n - 20),
    Math.round(h * rnd(0.45, 1)),
    Math.round(w * rnd(0.7, 1.3)),
  ]);
/**
 * Scatters n petals across the whole width, each starting between y and y + h. They become one
 * path with one colour and opacity, so k, which scales the length, and c hold for the whole
 * scatter; petals of another colour need a second call.
 */
const petals = (n, y, h, c = '#f3a6a8', k = 1) =>
  fill(
    many(n, () => {
      // The point x, b is one tip of the petal, not its middle, so a petal near the edge can reach
      // out of the picture. The angle a covers about a full turn, and p, q is half the way from
      // that tip to the other.
      const x = rnd(0, W),
        b = y + rnd(0, h),
        a = rnd(0, 6.3),
        l = rnd(5, 10) * k,
        p = Math.cos(a) * l,
        q = Math.sin(a) * l;
      // Two curves over the same chord, bulging to opposite sides by 0.7 and 0.3 of the half
      // length, so the petal is lopsided. With a = 0 and l = 10 the tips lie at 0,0 and 20,0, one
      // control point at 10,7 and the other at 10,-3.
      return `M${x},${b}q${p - q * 0.7},${q + p * 0.7} ${2 * p},${2 * q}q${-p + q * 0.3},${-q - p * 0.3} ${-2 * p},${-2 * q}`;
    }),
    c,
    'opacity=".85"',
  );

// ---- Plants and stones
const bambooLeaves =
  '<path d="M0,0C7,18 7,48 1,72C-7,48 -7,18 0,0ZM0,0C13,8 30,34 35,62C16,46 3,22 0,0ZM0,0C-13,8 -28,32 -31,56C-14,42 -3,20 0,0ZM0,0C20,0 46,16 58,38C34,32 12,16 0,0ZM0,0C-20,0 -42,14 -52,32C-32,28 -12,14 0,0Z"/>';
const cane = (x, y, h, w, c) =>
  at(
    x,
    y,
    1,
    rect(-w / 2, -h, w, h, across(light(c, 0.3), `${c} .45`, dark(c, 0.35))) +
      line(
        many(Math.floor(h / (w * 5)), i => `M${-w * 0.57},${-(i + 0.4 + (x % 7) / 12) * w * 5}h${w * 1.14}`),
        light(c, 0.45),
        w * 0.15,
      ) +
      line(
        many(Math.floor(h / (w * 5)), i => `M${-w * 0.53},${-(i + 0.4 + (x % 7) / 12) * w * 5 + w * 0.14}h${w * 1.06}`),
        dark(c, 0.4),
        w * 0.12,
      ),
  );

// ---- Small things
const chest = (x, y, k, c = '#8a3b28') =>
  at(
    x,
    y,
    k,
    oval(0, -60, 150, 110, glow('#ffe08acc', '#ffc24a00')) +
      fill('M-66,-62C-66,-112 66,-112 66,-62Z', dark(c, 0.35)) +
      line('M-66,-62C-66,-112 66,-112 66,-62', P.gold, 6) +
      fill('M-58,-56C-40,-84 -20,-78 0,-92C22,-78 44,-82 58,-56Z', '#f5cf62') +
      fill(
        many(9, i => flat(-40 + i * 10, -64 - ((i * 7) % 19) * (1 - Math.abs(i - 4) / 5), 7, 4)),
        '#fff0b4',
      ) +
      fill('M-68,-58H68L60,0H-60Z', down(c, dark(c, 0.3))) +
      line('M-64,-54H64M-58,-4H58M-36,-56L-32,0M36,-56L32,0', P.gold, 6) +
      rect(-12, -50, 24, 26, P.gold, 'rx="3"') +
      oval(0, -38, 4, 5, '#4a2a0c'),
  );
/**
 * A heap of coins around its own origin, put in place by stamp at scale k: a solid mound first,
 * then four rows of seventeen coins over it. The mound hides any gaps between the coins, so it has
 * to come first.
 */
const gold = (x, y, k) =>
  stamp(
    formed(
      4,
      () =>
        fill('M-124,44C-108,4 -60,-46 -6,-52C52,-50 104,0 124,44C60,56 -60,56 -124,44Z', down('#f3c95c', '#b97f25')) +
        many(4, j =>
          fill(
            many(17, (_i, t) => {
              // Row j = 0 is the back row and arches highest, and j = 3 is flat at the foot. In
              // the middle, where u = 0, row 0 lies at 40 - 78 = -38 and row 3 at 40; at the ends,
              // where u is 1 or -1, the rows meet at 40, before the jitter of 5.
              const u = t * 2 - 1,
                v = 40 - (3 - j) * 26 * (1 - u * u) + rnd(-5, 5);
              // The back rows are also narrower: row 0 reaches 50 to either side and row 3 reaches
              // 128, so the coins follow the slope of the mound. Rows are drawn from back to
              // front, and the nearer one overlaps.
              return flat(u * (128 - (3 - j) * 26) + rnd(-6, 6), v, 12, 6);
            }),
            ['#ffe9a6', '#f7d067', '#ffe08a', '#f3c95c'][j],
            'stroke="#b97f25" stroke-width="1.6"',
          ),
        ),
    ),
    x,
    y,
    k,
  );

// ---- Ground and walls
const shade = (y, c = '#10211f', o = 0.5) => rect(0, y, W, H - y, down(`${c}00`, c), `opacity="${o}"`);
/**
 * Stepping stones at the given x, v spots, where v is the height in the picture. A stone's size
 * depends on v alone, so the caller can list the spots in any sequence without spoiling the depth.
 */
const cobbles = (spots, c) => {
  // alike runs the same callback for the offsets 8 and 0 and gives back one path for each. The
  // path that is 8 lower becomes the dark edge under the stones, so the outline has to be built
  // from low and not shifted afterwards.
  const [under, over] = alike([8, 0], low =>
    spots
      .map(([x, v]) => {
        // The stone grows towards the viewer: w is 31 at v = 930 and 83 at v = 1620. The formula
        // is measured from 860, just above where the grounds become level; a spot far above that
        // would shrink towards nothing.
        const w = 26 + (v - 860) * 0.075,
          p = Array.from({ length: 8 }, (_, j) => {
            // Eight corners around the stone, 6.283 being about one full turn. The eighth corner
            // stops one step short of the first, which is why the outline is closed by hand below.
            const a = (j / 8) * 6.283;
            // Each corner is pushed in or out on its own, which makes the stone irregular. The
            // height takes 0.3 of the width, so the stone looks like a disc lying on the ground,
            // seen from low in front.
            return [x + Math.cos(a) * w * rnd(0.9, 1.12), v + low + Math.sin(a) * w * 0.3 * rnd(0.88, 1.1)];
          });
        // The first corner is repeated at the end, so the softened line comes back to where it
        // began and the fill has no open side.
        return soft([...p, p[0]], 1);
      })
      .join(''),
  );
  // The lowered outlines go first and the lighter tops cover them, leaving a dark rim visible
  // along the lower side of the stones.
  return fill(under, dark(c, 0.45), 'opacity=".4"') + fill(over, c);
};
/**
 * A floor of slabs from y to the bottom, seen in perspective. eye is the distance from the floor's
 * far edge up to the vanishing point, slab the width of a slab as a share of that distance, rows
 * the number of rows. Lower rows values make deeper slabs; a smaller eye makes the joints fan out
 * more steeply.
 */
const paving = (y, c, { rows = 9, eye = 420, slab = 0.24 } = {}) => {
  // row places the joints across: the power 1.7 makes near rows deeper than far ones. With y = 880
  // and nine rows the first row is about 18 deep and the last about 135. px on the next line turns
  // a sideways share u at height v into an x. For y = 880 and u = 0.24 that is 476 at the far edge
  // and 654 at the bottom, and every u gives 375 at v = 460, the vanishing point.
  const row = i => y + (H - y) * (i / rows) ** 1.7,
    px = (u, v) => Math.round(375 + u * (v - y + eye)),
    tile = [[], [], []];
  // The joints gather in one path and the tinted slabs in three, so the floor costs five elements
  // however many slabs it has.
  let joints = '';
  // From the far edge to the near one, so i = 0 begins exactly at y and the last row ends exactly
  // at H.
  for (let i = 0; i < rows; i++) {
    // Rounded the same way for the lower edge of one row and the upper edge of the next, so
    // neighbouring rows share a line and leave no gap.
    const a = Math.round(row(i)),
      b = Math.round(row(i + 1));
    // Just the upper joint of the row is drawn; its lower one comes with the next row, and the
    // last row ends at the picture's edge.
    joints += `M0,${a}H750`;
    // Odd rows start at -4 instead of -4.5, half a slab further right, so the joints are staggered
    // as in laid stone. u counts slabs; it is multiplied by slab below to get the share that px
    // takes.
    for (let u = -4.5 + (i % 2) / 2; u < 5; u++) {
      // l and r are the left and right sides of the slab as shares of the distance to the
      // vanishing point. They stay fixed down the row while px spreads them apart.
      const l = u * slab,
        r = l + slab;
      // A slab whose lower edge lies wholly left or right of the picture is passed over. As this
      // comes before the random draw, such a slab uses up no value.
      if (px(r, b) < 0 || px(l, b) > W) continue;
      // The left side is enough, since the next slab's left side is this one's right side. The
      // line runs from the upper to the lower edge of the row and so leans with the perspective.
      joints += `M${px(l, a)},${a}L${px(l, b)},${b}`;
      // The draw reaches from 0 to 7 but there are just three lists, so about three slabs in seven
      // get a tint. For the others t is undefined and the slab keeps the colour of the floor.
      const t = tile[Math.floor(rnd(0, 7))];
      // The tint is the slab's full outline with the same four corners the joints use, so it fills
      // the space between them exactly. Anyone changing px or the row heights changes both
      // together.
      if (t) t.push(`M${px(l, a)},${a}H${px(r, a)}L${px(r, b)},${b}H${px(l, b)}Z`);
    }
  }
  // Floor first, then the light, dark and warm tints, and the joints last so that they stay crisp
  // over the tints. The opacities are low enough for the gradient to show through.
  return (
    rect(0, y, W, H - y, down(light(c, 0.3), `${c} .4`, dark(c, 0.35))) +
    fill(tile[0].join(''), light(c, 0.6), 'opacity=".16"') +
    fill(tile[1].join(''), dark(c, 0.5), 'opacity=".08"') +
    fill(tile[2].join(''), '#c98a4a', 'opacity=".07"') +
    line(joints, dark(c, 0.5), 2.5, 'opacity=".28"')
  );
};
/**
 * A floor of boards that run towards the viewer, from y to the bottom. It uses the same projection
 * as paving, but the long joints go the whole way down instead of from row to row.
 */
const boards = (y, c, { eye = 420, slab = 0.17 } = {}) => {
  // The vanishing point is at 375 and eye above the floor's far edge, as in paving. A room that
  // mixed boards with things drawn for another eye would look bent.
  const px = (u, v) => Math.round(375 + u * (v - y + eye));
  // Both paths grow in one loop and are drawn once after it, the tint below the joints.
  let joints = '',
    tint = '';
  // Thirteen boards, six to each side of a middle one. At the far edge, with the default eye and
  // slab, they reach from about -89 to 839 and so cover the width; the fan widens from there.
  for (let i = -6; i < 7; i++) {
    // Half a board is taken off so that board 0 is centred on 375: its shares run from -0.085 to
    // 0.085, which at the far edge is 339 to 411.
    const l = i * slab - slab / 2;
    // The left side of the board, drawn once for the pair of neighbours that meet there.
    joints += `M${px(l, y)},${y}L${px(l, H)},${H}`;
    // For an odd i the remainder is 1 or -1 and both count as true, so the tint alternates on the
    // left half as well as on the right.
    if (i % 2) tint += `M${px(l, y)},${y}H${px(l + slab, y)}L${px(l + slab, H)},${H}H${px(l, H)}Z`;
    // Butt joints across the board, starting at a height that depends on i * i and so is the same
    // for i and -i. The step grows with the distance from y, in keeping with the perspective. For
    // i = 2 they fall at y + 88, y + 282 and y + 573.
    for (let v = y + 30 + ((i * i * 37) % 90); v < H; v += 150 + (v - y) * 0.5)
      joints += `M${px(l, v)},${Math.round(v)}H${px(l + slab, v)}`;
  }
  // The gradient darkens towards the viewer, which keeps the lower half of a room quiet behind
  // whatever is laid over it.
  return (
    rect(0, y, W, H - y, down(light(c, 0.22), `${c} .4`, dark(c, 0.45))) +
    fill(tint, dark(c, 0.4), 'opacity=".12"') +
    line(joints, dark(c, 0.6), 3, 'opacity=".4"')
  );
};
// trodden earth; its upper edge runs through the given heights
const earth = (tops, c, spots = 26) => {
  // As y grows downwards, the largest height is the lowest dip of the edge. The patches and stones
  // are measured from it, so none of them starts above the ground's outline. The edge itself is
  // spread evenly from -10 to 760, which needs at least two heights: with five, the points are
  // 192.5 apart.
  const y = Math.max(...tops),
    list = [light(c, 0.5), dark(c, 0.35)];
  // The path follows the softened edge, drops to H at the right, returns to -10 at the left and
  // closes. Over it lie broad light and dark patches, then dark pebbles, then light ones. The
  // patches take half of spots for each colour, and spots is an even number in the calls here.
  return (
    fill(`${soft(tops.map((t, i) => [-10 + (i * 770) / (tops.length - 1), t]))}V${H}H-10Z`, down(light(c, 0.38), `${c} .4`, dark(c, 0.4))) +
    list
      .map(k =>
        fill(
          many(spots / 2, (_i, t) => {
            // t grows through the series, so later patches are larger; with the place below
            // depending on t as well, size and nearness go together.
            const w = rnd(30, 90) * (0.7 + t);
            // t * t crowds the marks towards the far edge: at t = 0.5 a patch has covered just a
            // quarter of the way down. The height is 0.09 of the width, which makes it a streak
            // lying flat.
            return flat(rnd(0, W), y + 24 + (H - y) * t * t, w, w * 0.09);
          }),
          k,
          'opacity=".13"',
        ),
      )
      .join('') +
    fill(
      many(spots, (_i, t) => {
        // Pebbles are a tenth of a patch in size and grow towards the viewer by the same rule,
        // from 0.8 to 1.8 times the drawn width.
        const w = rnd(4, 9) * (0.8 + t);
        // The offset of 16 keeps the first pebbles a little below the lowest dip of the edge, so
        // they do not sit on its outline.
        return flat(rnd(0, W), y + 16 + (H - y) * t * t, w, w * 0.45);
      }),
      dark(c, 0.25),
      'opacity=".4"',
    ) +
    fill(
      many(spots, (_i, t) => {
        // The light pebbles draw their own sizes and places, so they are not highlights on the
        // dark ones but a second scatter among them.
        const w = rnd(4, 10) * (0.8 + t);
        // The same spacing as for the dark pebbles, so both kinds thin out towards the viewer
        // alike.
        return flat(rnd(0, W), y + 16 + (H - y) * t * t, w, w * 0.45);
      }),
      light(c, 0.5),
      'opacity=".5"',
    )
  );
};
/**
 * Opaque water from y to the bottom, its colours running downwards. It covers everything drawn
 * below y before it. shore relies on that: it lays the scenery, then the water, then the scenery
 * again turned over at 2 * y and faint. With y = 738, something at 700 is mirrored to 2 * 738 -
 * 700 = 776. Drawing the mirrored copy before the water would hide it.
 */
const water = (y, ...colors) => rect(0, y, W, H - y, down(...colors));
// what stands behind a shore, and once more upside down in the water
const shore = (y, behind, ...colors) => stamp(behind, 0, 0) + water(y, ...colors) + stamp(behind, 0, 2 * y, [1, -1], 0, 'opacity=".28"');
/**
 * A stone railing across the picture with its foot at y. step is the distance between posts, k
 * scales heights and post widths. Panels are centred on multiples of step and posts stand half a
 * step before them. gap clears posts around the middle: with step 107 and gap 150 the posts at
 * 267.5, 374.5 and 481.5 fall away. Panels and rails run on through the gap, so a scene that opens
 * it must cover them, as the palace does with its stairs. With gap 0 no post is left out.
 */
const rail = (y, c = '#b9b4a2', step = 125, k = 1, gap = 0) =>
  many(
    Math.ceil(W / step) + 1,
    i =>
      rect(i * step - step / 2 + 12 * k, y - 54 * k, step - 24 * k, 40 * k, dark(c, 0.12)) +
      rect(i * step - step / 2 + 22 * k, y - 46 * k, step - 44 * k, 24 * k, light(c, 0.25), `rx="${12 * k}"`),
  ) +
  rect(0, y - 64 * k, W, 12 * k, light(c, 0.3)) +
  rect(0, y - 16 * k, W, 16 * k, c) +
  many(Math.ceil(W / step) + 1, i =>
    Math.abs(i * step - step / 2 - 375) < gap
      ? ''
      : at(
          i * step - step / 2,
          y,
          k,
          rect(-12, -78, 24, 78, across(light(c, 0.35), dark(c, 0.25))) +
            fill(
              'M-15,-78H15C15,-92 8,-90 6,-96C12,-104 6,-112 0,-116C-6,-112 -12,-104 -6,-96C-8,-90 -15,-92 -15,-78Z',
              across(light(c, 0.45), dark(c, 0.15)),
            ),
        ),
  );
/**
 * A tiled coping whose lower edge is at y and whose top is 26 above it. The line is 18 thick with
 * dashes of 2.5, so its dashes read as upright ridges 12 apart. The gold dots come from dashes of
 * 0.1 with round caps, which make circles as wide as the line.
 */
const tiles = (x, y, w, c = '#35605c') =>
  rect(x, y - 18, w, 18, down(light(c, 0.2), dark(c, 0.3))) +
  line(`M${x},${y - 9}h${w}`, dark(c, 0.5), 18, 'stroke-dasharray="2.5 9.5" opacity=".6"') +
  rect(x - 4, y - 26, w + 8, 9, dark(c, 0.4), 'rx="4"') +
  line(`M${x + 4},${y}h${w - 4}`, P.gold, 5, 'stroke-dasharray=".1 12" stroke-linecap="round"');
/**
 * x is the left end and y the foot, while the tiles begin at the wall's top, y - h, and rise above
 * it. They stick out 6 to either side. The total height is therefore h + 26, which matters when
 * something has to show above the wall.
 */
const wall = (x, y, w, h, c = '#f0e6cf') =>
  rect(x, y - h, w, h, down(dark(c, 0.18), `${c} .25`, dark(c, 0.1))) + rect(x, y - 16, w, 16, '#9a9a8a') + tiles(x - 6, y - h, w + 12);

// ---- The scenes

/** The fishing lake at dawn: the heart of the game. */
export const lake = picture(
  'lake',
  7,
  () =>
    sky('#35605c', '#a9c5b6 .32', '#f3e3bd .46', '#f3e3bd') +
    sun(540, 445, 72) +
    birds(250, 360, 0.9) +
    shore(
      738,
      range(738, summits(6, 300, 86), '#8fb3a6') +
        mist(560, 150, '#f6ecd2', 0.6) +
        range(738, summits(5, 210, 100), '#5f9186') +
        mist(620, 118, '#f6ecd2', 0.6) +
        range(
          738,
          [
            [40, 110, 120],
            [250, 44, 110],
            [700, 100, 110],
          ],
          '#2f5f58',
          { foot: '#4a7d72' },
        ) +
        tree(66, 738, 0.42, '#3f7566') +
        tree(196, 738, 0.32, '#4a8270', 3) +
        hall(130, 738, 70, 26, { bays: 3, base: 5 }),
      '#dfe3c5',
      '#8db8aa .25',
      '#3b7069 .6',
      '#1f4a47',
    ) +
    glints(60, 540, 750, 560, 110) +
    glints(24, 300, 800, 700, 330, '#dff0e0', 0.25) +
    mist(706, 74, '#fbf3da', 0.75) +
    lotus(60, 905, 1) +
    lotus(152, 945, 0.8) +
    lotus(26, 985, 1.25) +
    lotus(690, 965, 1.1) +
    lotus(622, 915, 0.7) +
    lotus(730, 905, 0.7, 0),
);

/** The title: peaks, a lone boat, and free paper above for the logo. */
const title = picture(
  'title',
  11,
  () =>
    sky('#efe3c4', '#f8f0dc .2', '#e4e2c8 .45', '#bcd2c2') +
    sun(455, 690, 104, '#f2a56a') +
    birds(150, 600, 1) +
    range(
      1000,
      [
        [60, 460, 60],
        [170, 330, 60],
        [600, 400, 64],
        [715, 520, 58],
      ],
      '#a9c4b5',
    ) +
    drift(250, 720, 300) +
    mist(760, 220) +
    range(
      1010,
      [
        [-10, 420, 76],
        [130, 250, 70],
        [500, 210, 60],
        [640, 330, 66],
        [770, 400, 70],
      ],
      '#6c9c8e',
    ) +
    mist(830, 170) +
    range(
      1026,
      [
        [40, 190, 90],
        [260, 70, 110],
        [560, 90, 100],
        [730, 210, 84],
      ],
      '#35665e',
    ) +
    water(1026, '#e9e7cc', '#9cc3b3 .2', '#4c857b .6', '#235049') +
    glints(50, 455, 1036, 480, 90, '#ffe9cf', 0.6) +
    mist(980, 110, '#fbf3da', 0.95) +
    boat(270, 1180, 0.95) +
    oval(720, 1182, 130, 12, '#12302f', 'opacity=".25"') +
    crag(735, 1176, 230, 200, '#6f8a80', { lean: 0.6, n: 3, grow: { 1: (x, y) => pine(x, y, 0.8, -1) } }) +
    crag(690, 1184, 220, 60, '#6f8a80', { n: 4, lean: 0.5, grow: { 1: (x, y) => bush(x, y, 0.45) } }) +
    drift(480, 900, 240),
);

// Battle grounds: from y = 893 the ground is level and clear.

/** Riverside stones. */
const battleRiver = picture(
  'river',
  21,
  () =>
    sky('#4f837c', '#b8d2c1 .3', '#f1e6c6 .5', '#f1e6c6') +
    sun(200, 420, 56) +
    birds(470, 380, 0.8) +
    shore(
      742,
      range(742, summits(6, 330, 80), '#93b7aa') + mist(540, 160) + range(742, summits(5, 190, 90), '#5d9185') + mist(640, 100),
      '#dcead8',
      '#8fc0b2 .12',
      '#6aa698',
    ) +
    glints(44, 375, 750, 130, 420, '#ffffff', 0.55) +
    willow(52, 850, 1.1) +
    earth([776, 796, 850, 878, 880, 884, 872, 826, 790], '#b9ac8c') +
    tree(712, 822, 1.15, '#5b9470', 2) +
    bush(630, 850, 0.7) +
    rock(150, 872, 100, 50, '#9aa394', 2) +
    rock(60, 900, 160, 80, '#8d988c') +
    rock(712, 908, 150, 100, '#87948a', 3) +
    grass(128, 905, 1) +
    reeds(640, 902, 0.6) +
    cobbles(
      Array.from({ length: 15 }, (_, i) => [((i * 0.618) % 1) * 800 - 20, 930 + 3.1 * i * i]),
      '#cfc6ac',
    ),
);

/** A bamboo grove. */
const battleBamboo = picture('bamboo', 22, () => {
  // One row of stems with feet at y. The height y + 10 takes them past the top edge, so no tips
  // are seen. Each stem stays in the first four fifths of its own slot: with n = 14 a slot is 55
  // wide, so the stems are uneven but do not bunch up. The opacity is on the group, so overlapping
  // stems do not show through one another.
  const row = (n, y, w, c, o) =>
    `<g opacity="${o}">` +
    many(n, (i, _t) => cane(Math.round(-10 + ((i + rnd(0, 0.8)) * 770) / n), y, y + 10, w * rnd(0.8, 1.2), c)) +
    '</g>';
  // Depth comes from alternating rows and mist: thin pale stems, mist, thicker stems, thinner
  // mist, and last the few dark canes in front. The leaf clusters start between -20 and 210 and
  // odd ones move 560 to the right, which leaves the middle open.
  return (
    sky('#5d8f74', '#cfe0b4 .35', '#eef0cc .55', '#9fbf8c') +
    row(14, 880, 11, '#a9c79a', 0.6) +
    mist(560, 360, '#f3f5d8', 0.9) +
    row(9, 885, 18, '#7fae72', 0.9) +
    mist(700, 220, '#f3f5d8', 0.6) +
    fill('M200,0H330L60,900H-160ZM470,0H540L380,900H260Z', '#fffbe0', 'opacity=".16"') +
    earth([868, 876, 870, 880, 872, 868], '#93a06c') +
    cane(30, 960, 970, 40, '#5f9a58') +
    cane(104, 925, 935, 26, '#6fa862') +
    cane(716, 950, 960, 36, '#5f9a58') +
    rock(655, 930, 90, 44, '#8d988c', 2) +
    grass(40, 965, 1.3) +
    grass(110, 930, 0.9) +
    grass(710, 956, 1.3) +
    grass(640, 934, 0.8) +
    many(30, i =>
      stamp(
        bambooLeaves,
        rnd(-20, 210) + (i % 2) * 560,
        rnd(-20, 380) - (i % 5) * 30,
        rnd(0.7, 1.4),
        rnd(-30, 30),
        `fill="${['#3f7d4c', '#5b9a58', '#7fb26c'][i % 3]}"`,
      ),
    ) +
    petals(26, 900, 600, '#c9cf86', 1.4)
  );
});

/** A mountain pass at dusk. */
const battlePass = picture(
  'pass',
  23,
  () =>
    sky('#6b4a46', '#d98f62 .3', '#f6d79c .5', '#f6d79c') +
    sun(420, 500, 70, '#ffe7b0') +
    birds(180, 400, 1, '#6b4a46') +
    range(870, summits(6, 360, 70), '#c79a7c') +
    mist(600, 200, '#fbe3b4') +
    range(
      870,
      [
        [150, 260, 90],
        [330, 130, 80],
        [600, 240, 90],
      ],
      '#94705e',
    ) +
    mist(700, 170, '#fbe3b4', 0.8) +
    rect(250, 760, 250, 110, '#8a7060') +
    rect(250, 760, 250, 110, brick('#4a342a')) +
    line('M250,752H500', '#8a7060', 16, 'stroke-dasharray="18 11"') +
    fill('M340,870V820A35,35 0 0 1 410,820V870Z', '#4a342a') +
    hall(375, 752, 130, 40, { bays: 3, base: 4, tile: '#5a4a44' }) +
    flag(270, 752, 0.34) +
    flag(480, 752, 0.34, P.vermilion, '', -1) +
    crag(40, 900, 420, 500, '#a07c66', { lean: -0.6, moss: '#8a8a56', grow: { 4: (x, y) => pine(x, y, 0.7) } }) +
    crag(730, 900, 380, 420, '#96735f', { lean: 0.6, moss: '#8a8a56', grow: { 2: (x, y) => pine(x, y, 0.6, -1) } }) +
    earth([880, 872, 866, 868, 872, 882], '#a98462') +
    rock(60, 930, 120, 60, '#a58571') +
    rock(700, 935, 130, 70, '#9a7a68', 3),
);

/** A temple courtyard. */
const battleTemple = picture(
  'temple',
  24,
  () =>
    sky('#4f837c', '#b8d2c1 .3', '#f4e8c8 .5', '#f4e8c8') +
    range(800, summits(5, 420, 90), '#93b7aa') +
    mist(520, 230) +
    wall(-10, 868, 770, 110) +
    hall(375, 868, 420, 126, { base: 30 }) +
    mist(760, 150, '#fff3d6', 0.45) +
    paving(866, '#b5ab92') +
    [
      [16, 1.55, 1],
      [738, 1.6, 3],
    ]
      .map(([x, k, f]) => oval(x, 892, 54, 11, '#8a8068') + oval(x, 889, 46, 8, '#6b5a3a') + tree(x, 890, k, '#d8a845', f))
      .join('') +
    at(
      375,
      900,
      0.8,
      fill('M-50,-70H50C56,-40 40,-22 0,-22S-56,-40 -50,-70Z', across('#8fa898', '#3f5f56')) +
        rect(-56, -78, 112, 10, '#9fb8a4', 'rx="4"') +
        line('M-34,-28L-40,0M34,-28L40,0M0,-22V0', '#3f5f56', 10) +
        line('M-12,-78V-104M0,-78V-110M12,-78V-104', '#8a5a34', 3) +
        fill(
          'M0,-110C-26,-150 22,-176 -2,-220C-18,-256 16,-280 4,-330C30,-284 0,-256 14,-222C34,-176 -8,-150 0,-110Z',
          '#fffaf0',
          'opacity=".4"',
        ),
    ) +
    petals(40, 560, 900, '#e2ad3c', 1.3),
);

/** A bridge at night, hung with lanterns. */
const battleBridge = picture(
  'bridge',
  25,
  () =>
    sky('#0f2430', '#1f4650 .3', '#4d7a78 .5', '#4d7a78') +
    sun(508, 440, 44, '#fdf3d2') +
    drift(560, 520, 240, '#9fc4bb', 0.4) +
    shore(
      748,
      range(748, summits(6, 260, 90), '#2c5560') +
        mist(600, 140, '#9fc4bb', 0.35) +
        [
          [60, 100],
          [190, 70],
          [300, 90],
          [470, 80],
          [590, 110],
          [710, 80],
        ]
          .map(([x, w]) => hall(x, 748, w, w * 0.36, { bays: 3, base: 4, tile: '#1d3a42', post: '#5a3a30' }))
          .join('') +
        tree(130, 748, 0.4, '#234a4c') +
        tree(390, 748, 0.46, '#234a4c', 3) +
        tree(650, 748, 0.4, '#234a4c'),
      '#6f938a',
      '#1f4650 .25',
      '#142f3a',
    ) +
    glints(40, 508, 754, 120, 60, '#fdf3d2', 0.6) +
    glints(40, 240, 756, 120, 260, '#f3b45a', 0.5) +
    rail(884, '#8d9490', 150) +
    paving(880, '#6f7674') +
    garland(-20, 410, 770, 390, 80, 6, 0.8),
);

// ---- Places to travel
const arch = (x, y, w, h, c = '#c9c0a8') =>
  at(
    x,
    y,
    1,
    fill(
      `M${-w / 2},0Q0,${-h * 2} ${w / 2},0H${w * 0.24}A${w * 0.24},${h * 0.72} 0 0 0 ${-w * 0.24},0Z`,
      down(light(c, 0.2), dark(c, 0.2)),
    ) +
      line(`M${-w / 2},-4Q0,${-h * 2 - 6} ${w / 2},-4`, light(c, 0.5), 6) +
      line(`M${-w / 2},-12Q0,${-h * 2 - 26} ${w / 2},-12`, dark(c, 0.1), 12, 'stroke-dasharray="4 14"') +
      line(`M${-w / 2},-18Q0,${-h * 2 - 36} ${w / 2},-18`, light(c, 0.35), 5),
  );

/** The peak of challenges: stairs up to a gate among the clouds. */
const challengePeak = picture(
  'peak',
  32,
  () =>
    sky('#3f7680', '#a4cbc4 .3', '#f6ebcb .5', '#dfe8d4') +
    sun(375, 430, 92) +
    birds(560, 380, 0.9) +
    range(900, summits(6, 460, 70), '#a5c6ba') +
    mist(600, 300) +
    crag(375, 1640, 900, 1040, '#8ba398', {
      n: 11,
      grow: { 2: (x, y) => pine(x, y, 0.8), 8: (x, y) => pine(x, y, 0.75, -1), 3: (x, y) => bush(x, y, 0.5) },
    }) +
    stairs(375, 1640, 430, 600, 56, 34, '#b9b39c') +
    pagoda(375, 604, 130, 2, { tile: '#a8741f', spire: 0.8 }) +
    many(5, i => {
      // The lantern posts stand ever further apart down the stairs, at y = 690, 754, 854, 990 and
      // 1162. t is the share of the way from the stairs' top at 600 to their foot at 1640, and w
      // follows half the stairs' width, from 28 at the top to 218 at the foot. If the stairs are
      // changed, these numbers have to follow.
      const y = 690 + i * 46 + i * i * 18,
        t = (y - 600) / 1040,
        k = 0.3 + t * 0.9,
        w = 28 + 190 * t;
      // The left and right post of a pair share one size. The post is set 14 * k outside the edge
      // of the stairs and its lantern 104 * k above the foot, so both shrink together with the
      // distance.
      return [-1, 1]
        .map(
          s =>
            rect(375 + s * (w + 14 * k) - 4 * k, y - 64 * k, 8 * k, 64 * k, '#6a4528') +
            lantern(375 + s * (w + 14 * k), y - 104 * k, k * 0.8),
        )
        .join('');
    }) +
    cloud(60, 940, 1.2) +
    cloud(700, 1000, 1.3) +
    shade(900, '#f3efd9', 0.9) +
    cloud(20, 1180, 1.7) +
    cloud(745, 1240, 1.8) +
    cloud(60, 1420, 2.2, '#f6f1dc') +
    cloud(700, 1500, 2.3, '#f6f1dc') +
    cloud(330, 1600, 2.4, '#f6f1dc'),
);

/**
 * A waterfall centred on x, from y down by h. Six streaks are spread evenly over the width; a
 * streak starts in the upper 0.3 of the fall and is at most 0.7 of it long, so it cannot run past
 * the foot. The spray comes last and hides the hard lower edge.
 */
const falls = (x, y, w, h) =>
  rect(x - w / 2, y, w, h, across('#bfe0da', '#ffffff .3', '#d3ece4 .6', '#ffffff'), `rx="${w * 0.2}"`) +
  line(
    many(6, i => `M${x - w / 2 + ((i + 0.5) * w) / 6},${y + rnd(0, h * 0.3)}v${h * rnd(0.3, 0.7)}`),
    '#8fc4bb',
    3,
    'opacity=".7" stroke-linecap="round"',
  ) +
  haze(x, y + h, w * 1.3, 40, '#ffffff', 0.95);
/**
 * One breaking wave, built once when the module loads and stamped many times. It uses plain
 * colours and no gradient, so the same string serves in any picture. The crest curls to one side;
 * a negative horizontal scale turns it round.
 */
const surge =
  fill('M-70,6C-50,-6 -42,-36 -8,-38C16,-39 28,-22 18,-8C14,-20 0,-22 -4,-12C-8,0 24,4 74,6C30,13 -30,13 -70,6Z', '#e6f5ee') +
  line('M-46,4C-34,-6 -28,-22 -8,-26', '#7fc0b8', 3, 'stroke-linecap="round"');
/** The tower in the rapids. */
const rapidsTower = picture(
  'rapids',
  33,
  () =>
    sky('#2f6470', '#8fc0bd .3', '#e3ecd6 .5', '#e3ecd6') +
    range(800, summits(6, 430, 80), '#8fb8b4') +
    mist(560, 220, '#eef3e0') +
    crag(70, 865, 460, 520, '#6d8b8a', {
      lean: -0.5,
      n: 6,
      grow: { 2: (x, y) => pine(x, y, 0.6), 3: (x, y) => falls(x - 4, y, 62, 866 - y) },
    }) +
    crag(690, 865, 430, 560, '#64827f', {
      lean: 0.5,
      n: 6,
      grow: { 2: (x, y) => falls(x, y, 70, 866 - y), 3: (x, y) => pine(x, y, 0.6, -1) },
    }) +
    water(856, '#cfe8de', '#6fb3ac .15', '#3a7f80 .5', '#1c4a52') +
    haze(375, 862, 520, 34, '#ffffff', 0.8) +
    many(26, (i, t) => {
      // Scale of the wave, from 0.4 far off to 1.5 near the viewer as t goes from 0 to 1.
      const k = 0.4 + t * 1.1;
      // Multiplying i by 0.618 and keeping the fraction spreads successive waves over the width
      // without a random draw: 0, 0.618, 0.236, 0.854. t * t packs them closer near the horizon,
      // odd ones face the other way, and the opacity falls from 0.75 to 0.15 so the large near
      // waves stay quiet.
      return stamp(surge, -40 + ((i * 0.618) % 1) * 830, 905 + 640 * t * t, [k * (i % 2 ? 1 : -1), k], 0, `opacity="${0.75 - t * 0.6}"`);
    }) +
    crag(375, 930, 330, 120, '#7a8f8a', { n: 3, grow: { 1: (x, y) => pagoda(x, y + 4, 150, 5) } }) +
    haze(375, 930, 260, 30, '#ffffff', 0.9) +
    rock(90, 960, 150, 70, '#5f7f7c') +
    rock(690, 985, 170, 90, '#5f7f7c', 3) +
    haze(90, 962, 120, 16, '#ffffff', 0.9) +
    haze(690, 988, 140, 18, '#ffffff', 0.9),
);

/** The ruined tower under a pale moon. */
const ruinedTower = picture('ruin', 34, () => {
  // The outline of what is left standing. def gives back the name to use in url(#...), with @
  // holding its place in the markup. The upper edge climbs in jags to 236,440 and then steps down
  // to the right, so the pagoda loses its top and most of the right side of its upper floors.
  const torn = def(
      '<clipPath id="@"><path d="M0,900V560L190,520L236,440L276,462L300,452L318,520L352,500L372,566L412,552L430,640L464,626L486,700L560,690L600,900Z"/></clipPath>',
    ),
    old = { tile: '#56656a', post: '#6b5450', paper: ['#2a3538', '#1c2427'] };
  // The whole pagoda is drawn and then cut by the clip, so its storeys need no broken variant. The
  // loose beams are drawn before it, and the tower hides the ends that reach into it. The weeds
  // follow outside the clipped group and can therefore hang over the torn edge.
  return (
    sky('#232b3c', '#4f6470 .3', '#b9b99c .52', '#b9b99c') +
    sun(560, 400, 62, '#eef0cf') +
    birds(420, 330, 1.1, '#1c2230') +
    range(860, summits(6, 360, 80), '#6d7f83') +
    mist(600, 200, '#c9cbb0', 0.7) +
    range(
      860,
      [
        [60, 200, 110],
        [700, 230, 120],
      ],
      '#46575a',
    ) +
    line('M300,470L342,448M380,560L420,540M430,640L470,622M480,706L526,692', '#3d3232', 9, 'stroke-linecap="round"') +
    `<g clip-path="url(#${torn})">${pagoda(370, 874, 260, 5, old)}</g>` +
    many(16, i => {
      // Eight ledges for sixteen strands, so each ledge gets two. The spots are written out by
      // hand to match this pagoda; if its place or size changes, they have to be moved with it.
      const [x, y] = [
        [170, 735],
        [215, 745],
        [250, 748],
        [200, 628],
        [240, 636],
        [232, 534],
        [470, 744],
        [420, 748],
      ][i % 8];
      // A strand hangs 30 to 80 down from its ledge, up to 14 to the side of the spot. Both
      // strands of a ledge have the same colour, since i and i + 8 are both odd or both even.
      return fill(strand(x + rnd(-14, 14), y, 5, rnd(30, 80)), i % 2 ? '#5f7d5a' : '#7a9468');
    }) +
    haze(370, 820, 90, 60, '#a8f0c8', 0.55) +
    earth([872, 866, 870, 864, 868, 874], '#7c8072') +
    rock(520, 890, 110, 54, '#7b8078') +
    rock(590, 900, 70, 36, '#868a7e', 2) +
    rock(180, 892, 60, 30, '#868a7e', 3) +
    line('M470,892L560,858M600,896l60,-22', '#4a3c38', 10, 'stroke-linecap="round"') +
    fill('M62,905C76,840 58,790 76,730C84,690 112,664 126,600C126,660 108,700 100,736C86,790 104,840 104,905Z', '#2c2a30') +
    line('M82,770C50,738 44,690 10,656M90,734C92,690 84,650 64,612', '#2c2a30', 8, 'stroke-linecap="round"') +
    line(
      'M114,676C140,664 160,640 176,606M44,712C30,700 10,704 -8,690M30,680L34,640M152,646L186,640M84,660L100,622',
      '#2c2a30',
      4,
      'stroke-linecap="round"',
    ) +
    grass(110, 905, 1, '#66755c') +
    grass(690, 900, 1.1, '#66755c') +
    haze(375, 900, 420, 40, '#d7dabd', 0.5)
  );
});

// ---- Rooms: a wall up to y = 850, posts, a painted beam, boards in front
const post = (x, y, h, w = 34, c = '#a63e2b') =>
  rect(x - w / 2, y - h, w, h, across(light(c, 0.28), `${c} .4`, dark(c, 0.45))) +
  rect(x - w * 0.56, y - h, w * 1.12, 12, P.gold) +
  rect(x - w * 0.56, y - h + 26, w * 1.12, 6, P.gold) +
  fill(`M${x - w * 0.6},${y - 16}h${w * 1.2}l${w * 0.16},20h${-w * 1.52}Z`, across('#e0d4b6', '#8d7f66'));
/**
 * A painted beam over the full width. Both dash patterns repeat every 125, six times in 750. The
 * gold dash runs from 35 to 89 and the red one from 41 to 83, so red is centred in gold with 6 to
 * spare at each end. Changing one length means changing its gap and offset too, or the two
 * patterns drift apart.
 */
const beam = (y, h = 44, c = '#2f6f62') =>
  rect(0, y, W, h, down(light(c, 0.15), dark(c, 0.3))) +
  line(`M0,${y + h / 2}H750`, P.gold, h * 0.5, 'stroke-dasharray="54 71" stroke-dashoffset="-35"') +
  line(`M0,${y + h / 2}H750`, '#a63e2b', h * 0.3, 'stroke-dasharray="42 83" stroke-dashoffset="-41"') +
  rect(0, y, W, 4, P.gold) +
  rect(0, y + h - 4, W, 4, P.gold);
/**
 * Puts a room together: wall, then whatever stands against it, then the floor, the skirting and a
 * shadow on the floor below it. Because the boards start at 850 and come after body, they cut off
 * anything in body that hangs lower. Things standing on the floor must be added after the call.
 */
const room = (wallColor, boardColor, body) =>
  rect(0, 0, W, 860, down(dark(wallColor, 0.6), `${wallColor} .45`, light(wallColor, 0.06))) +
  body +
  boards(850, boardColor) +
  rect(0, 842, W, 12, dark(boardColor, 0.5)) +
  rect(0, 854, W, 90, down('#0b121166', '#0b121100'));
/**
 * A curtain gathered to the side, hanging from y = 300. The path is drawn one unit wide and
 * stretched by w, so its horizontal numbers are shares of the width while the vertical ones are
 * real lengths. The gold tie is drawn outside that group, in plain units, at 0.68 of the height
 * near where the cloth is narrowest. The right-hand curtain is this one mirrored by the caller.
 */
const drape = (x, w, h, c = '#8f2b1b') =>
  at(
    x,
    300,
    [w, 1],
    fill(
      `M0,0H1C1,${h * 0.3} .5,${h * 0.55} .16,${h * 0.7}C.3,${h * 0.8} .3,${h * 0.9} .26,${h}H0Z`,
      across(dark(c, 0.2), `${light(c, 0.1)} .2`, `${dark(c, 0.25)} .35`, `${light(c, 0.1)} .55`, dark(c, 0.3)),
    ),
  ) + fill(`M${x},${300 + h * 0.68}h${w * 0.2}v10h${-w * 0.2}z`, P.gold);
/**
 * Three strips laid over each other at 1, 0.93 and 0.86 of the width make a gold edge, a dark line
 * and the cloth. The strip widens to 2.6 times w at the bottom: 250 at the top becomes 650. The
 * dark gradient after it covers the full width of the picture from y down, not just the carpet, so
 * whatever should stay bright has to be drawn later.
 */
const carpet = (y, w, c = '#a5321f') =>
  /** @type {const} */ ([
    [1, P.gold],
    [0.93, dark(c, 0.2)],
    [0.86, c],
  ])
    .map(([k, f]) => fill(`M${375 - (w * k) / 2},${y}h${w * k}L${375 + w * k * 1.3},${H}H${375 - w * k * 1.3}Z`, f))
    .join('') + rect(0, y, W, H - y, down('#1a0d0a00', '#1a0d0a'), 'opacity=".45"');

/** The clan hall, inside. */
const clanHall = picture(
  'clan',
  41,
  () =>
    room(
      '#5a3c2a',
      '#6e4a32',
      [95, 655]
        .map(
          x =>
            rect(x - 66, 400, 132, 400, down('#ffe9b8', '#e09a4c')) +
            rect(x - 66, 400, 132, 400, lattice('#4a2c1c', 33)) +
            line(`M${x - 66},400h132v400h-132Z`, '#4a2c1c', 10),
        )
        .join('') +
        rect(215, 360, 320, 490, '#6b2318') +
        rect(229, 374, 292, 462, down('#e2b454', '#a8741f')) +
        haze(375, 510, 190, 190, '#fff0c0', 0.7) +
        oval(375, 510, 98, 98, '#6b2318') +
        oval(375, 510, 88, 88, down('#c9472f', '#8f2b1b')) +
        letter('义', 375, 510, 150, '#ffe9b0') +
        cloud(280, 700, 0.5, '#f6dc9a') +
        cloud(472, 660, 0.5, '#f6dc9a'),
    ) +
    drape(0, 180, 330) +
    at(750, 0, [-1, 1], drape(0, 180, 330)) +
    carpet(852, 250) +
    stairs(375, 900, 400, 842, 340, 3, '#b59a76') +
    [210, 540].map(x => post(x, 862, 530, 36)).join('') +
    beam(296) +
    beam(340, 18, '#8f2b1b') +
    at(
      375,
      850,
      0.92,
      fill('M-70,0V-96C-70,-150 -40,-168 0,-178C40,-168 70,-150 70,-96V0Z', '#5a2a1a') +
        fill('M-56,-20V-96C-56,-138 -32,-152 0,-160C32,-152 56,-138 56,-96V-20Z', down('#d65a3e', '#8f2b1b')) +
        rect(-86, -66, 24, 66, '#7a3b24', 'rx="6"') +
        rect(62, -66, 24, 66, '#7a3b24', 'rx="6"') +
        rect(-90, -74, 32, 14, P.gold, 'rx="7"') +
        rect(58, -74, 32, 14, P.gold, 'rx="7"') +
        rect(-64, -44, 128, 26, '#e2b454', 'rx="8"') +
        rect(-64, -20, 128, 20, '#4a2216') +
        oval(0, -184, 12, 12, P.gold),
    ) +
    brazier(110, 930, 1.15) +
    brazier(640, 930, 1.15) +
    lantern(282, 372, 0.9) +
    lantern(468, 372, 0.9),
);

/** The study of secret arts. */
const scrollStudy = picture('study', 42, () => {
  // A repeating pigeonhole with five scroll ends. Its size is fitted to the shelf: 192 is three
  // cells of 64 and 468 is eight of 58.5, and the pattern starts at 382 like the shelf. A shelf of
  // another size would end in a cut cell.
  const cells = `url(#${def(
    `<pattern id="@" y="382" width="64" height="58.5" patternUnits="userSpaceOnUse"><rect width="64" height="58" fill="#2a1c14"/>${[
      [14, 44, '#e8d5a8'],
      [32, 44, '#c9a86a'],
      [50, 44, '#e8d5a8'],
      [23, 29, '#d8bf88'],
      [41, 29, '#b5573c'],
    ]
      .map(([x, y, c]) => `<circle cx="${x}" cy="${y}" r="8.5" fill="${c}"/><circle cx="${x}" cy="${y}" r="3" fill="#5a3d26"/>`)
      .join('')}<path d="M0,56H64M1,0V58" stroke="#7a5233" stroke-width="5"/></pattern>`,
  )})`;
  // The filled rectangle starts at 0 inside the shelf's own group, so the cells line up with its
  // left edge whether the shelf stands at 0 or at 558. The right one ends exactly at 750.
  const shelf = x =>
    at(x, 0, 1, rect(0, 382, 192, 468, cells) + line('M0,382H192V850H0Z', '#7a5233', 12) + rect(-12, 366, 216, 16, '#94683f'));
  // Clips the view through the round window to a radius of 136. The wooden ring drawn over it is
  // 16 wide at radius 142 and so covers 134 to 150, which hides the edge of the clip.
  const moon = def('<clipPath id="@"><circle cx="375" cy="560" r="136"/></clipPath>');
  // The window view, shelves and beam are passed as the body, so the floor is laid after them and
  // trims their feet. The desk follows on top. The flame at 230,834 sits on the candle that is
  // drawn within the desk at -152 to -138, -96, which is 223 to 237, 834 in the picture; moving
  // the desk means moving the flame and its haze.
  return (
    room(
      '#3d4f49',
      '#5b4433',
      `<g clip-path="url(#${moon})">${rect(230, 420, 290, 290, down('#1f4650', '#7fa79b'))}${sun(420, 500, 34, '#fdf3d2')}${range(
        690,
        [
          [290, 110, 60],
          [400, 70, 60],
          [490, 130, 50],
        ],
        '#4d7a78',
      )}${cane(300, 720, 320, 12, '#4c8468')}${cane(326, 720, 320, 8, '#4c8468')}${stamp(bambooLeaves, 312, 470, 0.7, 10, 'fill="#3f7d5c"')}${stamp(bambooLeaves, 290, 530, 0.6, -20, 'fill="#2f6650"')}</g><circle cx="375" cy="560" r="142" fill="none" stroke="#7a5233" stroke-width="16"/><circle cx="375" cy="560" r="134" fill="none" stroke="#b98d55" stroke-width="3"/>` +
        shelf(0) +
        shelf(558) +
        beam(300, 40, '#4c5b46'),
    ) +
    oval(375, 960, 330, 46, '#7d3b2a') +
    oval(375, 957, 300, 38, '#a5573a') +
    oval(375, 956, 270, 31, '#8f4630') +
    at(
      375,
      930,
      1,
      rect(-190, -74, 380, 16, down('#b07a48', '#7a4f2e'), 'rx="6"') +
        fill('M-170,-58H-140L-150,0H-166ZM170,-58H140L150,0H166Z', '#5a3a22') +
        rect(-140, -58, 280, 12, '#5a3a22') +
        fill('M-90,-84H70V-74H-90Z', '#f6ecd2') +
        oval(-92, -80, 9, 9, '#c9a86a') +
        oval(72, -80, 9, 9, '#c9a86a') +
        line('M110,-74V-106M122,-74V-112M134,-74V-104', '#5a3a22', 4) +
        rect(102, -92, 40, 18, '#3c8d78', 'rx="4"') +
        rect(-152, -96, 14, 22, '#f3e2ba'),
    ) +
    flame(230, 834, 0.42) +
    lantern(530, 356, 0.9) +
    haze(230, 820, 260, 200, '#ffc76a', 0.2)
  );
});

/** The treasure vault. */
const treasureVault = picture(
  'vault',
  43,
  () =>
    rect(0, 0, W, 870, down('#12211f', '#35504a .5', '#4a665c')) +
    rect(0, 280, W, 590, brick('#0f1e1c', 90, 46)) +
    haze(375, 640, 420, 380, '#ffd98a', 0.45) +
    fill('M235,870V560A140,150 0 0 1 515,560V870Z', '#8d8a72') +
    fill('M259,870V562A116,126 0 0 1 491,562V870Z', down('#ffe3a0', '#d99a3a')) +
    fill('M259,870V562A116,126 0 0 1 491,562V870Z', glow('#fffbe0', '#ffd98a00')) +
    paving(860, '#6f7a6c') +
    [70, 190, 560, 680].map(x => post(x, 868, 560, 40, '#3c6f62')).join('') +
    beam(286, 40, '#7a5218') +
    gold(120, 900, 1.25) +
    gold(640, 905, 1.3) +
    gold(375, 880, 1.2) +
    chest(375, 880, 1.5) +
    chest(110, 930, 1, '#2f6f62') +
    chest(650, 935, 1.05, '#3b5f8a') +
    jar(220, 925, 1, '#3c8d78') +
    jar(545, 930, 0.9, '#8a4fb5') +
    gold(30, 960, 0.7) +
    gold(735, 965, 0.7),
);

// ---- Yards and houses
const hay = (x, y, k) =>
  stamp(
    formed(
      9,
      () =>
        fill('M-80,0C-84,-40 -50,-84 0,-88C52,-84 84,-40 80,0Z', down('#ecc976', '#b98d45')) +
        line(
          many(34, () => {
            // Straw must stay inside the rounded heap, so its height shrinks towards the sides:
            // the factor is 1 in the middle and 0.4 at 66. A stalk can therefore begin 70 up in
            // the centre, but no more than 28 up at the edge.
            const a = rnd(-66, 66),
              b = rnd(-8, -70) * (1 - Math.abs(a) / 110);
            // A short stalk that falls 6 to 14 and leans to either side by up to 14.
            return `M${a},${b}l${rnd(-14, 14)},${rnd(6, 14)}`;
          }),
          '#fbe6a6',
          3,
          'stroke-linecap="round"',
        ) +
        line(
          many(14, () => `M${rnd(-84, 84)},0l${rnd(-12, 12)},${rnd(-16, -4)}`),
          '#d9b060',
          4,
          'stroke-linecap="round"',
        ),
    ),
    x,
    y,
    k,
  );
/**
 * A wheel around x, y as its hub. Six spokes stand 1.047 apart, about a sixth of a turn. The rim
 * is a stroke of 0.24 r centred on the radius, so the wheel reaches 1.12 r outwards; this counts
 * when setting it on the ground.
 */
const wheel = (x, y, r) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="none" stroke="#5a3d26" stroke-width="${r * 0.24}"/>` +
  line(
    many(6, i => `M${x},${y}l${Math.cos(i * 1.047) * r},${Math.sin(i * 1.047) * r}`),
    '#7a5233',
    r * 0.12,
  ) +
  oval(x, y, r * 0.2, r * 0.2, '#d8a845');
/**
 * The crates come before the bed and the wheel, so that these overlap them and the load seems to
 * sit in the cart. Crates at -62 rest on the bed, whose line of 13 is centred on -58, and the
 * third one stands on top of them. The bed line bends and runs down to the right as a shaft. The
 * hub is one radius above the foot.
 */
const cart = (x, y, k) =>
  at(
    x,
    y,
    k,
    oval(0, 2, 150, 12, '#1a1410', 'opacity=".25"') +
      crate(-60, -62, 1, '#b08450') +
      crate(12, -62, 1, '#9c7040') +
      crate(-24, -118, 0.9, '#b58d58') +
      line('M-110,-58H90L190,-34', '#6a4528', 13, 'stroke-linejoin="round" stroke-linecap="round"') +
      wheel(-20, -34, 34),
  );
/**
 * Four weapons leaning on the rack, each with a head of its own shape. The four heads are written
 * out for every shaft and the index picks one, so the list of heads must be as long as the list of
 * places: with a fifth place the word undefined would land in the SVG. The red binding covers the
 * joint between shaft and head.
 */
const rack = (x, y, k) =>
  at(
    x,
    y,
    k,
    line('M-70,0V-110M70,0V-110M-84,-84H84M-84,-36H84', '#6a4528', 10, 'stroke-linecap="round"') +
      [-48, -16, 16, 48]
        .map(
          (a, i) =>
            line(`M${a},-4V-150`, '#a57c4e', 6) +
            [
              fill(`M${a - 9},-150L${a},-196L${a + 9},-150Z`, '#dfe8e4'),
              fill(`M${a - 6},-146C${a - 30},-160 ${a - 26},-186 ${a + 4},-200C${a - 4},-180 ${a + 8},-166 ${a + 6},-146Z`, '#cfdad6'),
              fill(`M${a - 4},-150V-194L${a},-202L${a + 4},-194V-150ZM${a - 18},-158q18,12 36,0v8h-36z`, '#dfe8e4'),
              fill(`M${a - 9},-150L${a},-190L${a + 9},-150Z`, '#dfe8e4'),
            ][i] +
            line(`M${a - 7},-146h14`, '#c9472f', 9),
        )
        .join(''),
  );

/** The stable yard. */
const stableYard = picture(
  'stable',
  51,
  () =>
    sky('#4f837c', '#b5d2c6 .28', '#f4e8c8 .5', '#f4e8c8') +
    sun(600, 400, 54) +
    birds(140, 390, 0.9) +
    range(760, summits(6, 360, 90), '#93b7aa') +
    mist(520, 190) +
    range(800, summits(4, 210, 120), '#6b9c84') +
    tree(40, 850, 1.2, '#5b9470') +
    tree(720, 850, 1.3, '#6fa06a', 2) +
    rect(90, 660, 570, 200, '#3a2a20') +
    many(4, i => {
      // Four stalls share the 570 of the stable's width, 142.5 each. The posts drawn afterwards
      // use the same step from 82, so they cover the walls between the stalls.
      const x = 90 + i * 142.5;
      // Order gives the stall its depth: dark inside, then hay, then the half door. The hay stands
      // at 808 and the door starts at 790, which hides the foot of the heap behind the planks.
      return (
        rect(x + 12, 690, 118, 170, down('#1f1712', '#4a3626')) +
        hay(x + 71, 808, 0.6) +
        rect(x + 12, 790, 118, 70, down('#b58453', '#8a5f38')) +
        line(`M${x + 16},794l110,62M${x + 126},794l-110,62M${x + 12},792h118`, '#6a4528', 7)
      );
    }) +
    many(5, i => rect(82 + i * 142.5, 650, 16, 212, across('#b58453', '#6a4528'))) +
    rect(80, 650, 590, 20, '#7a5233') +
    roof(375, 668, 690, 130, '#b98d45', '#b98d45') +
    earth([862, 858, 860, 856, 860, 864], '#c0a071') +
    fence(-20, 905, 120) +
    fence(650, 905, 130) +
    hay(70, 935, 0.9) +
    at(650, 930, 1, fill('M-70,-40H70L58,0H-58Z', down('#9c7040', '#6a4528')) + oval(0, -40, 70, 9, '#6fb3ac')) +
    lantern(232, 690, 0.6) +
    lantern(518, 690, 0.6),
);

/** The pet garden. */
const petGarden = picture(
  'garden',
  52,
  () =>
    sky('#5b938c', '#bfdccb .28', '#f6ebcb .5', '#f6ebcb') +
    range(740, summits(6, 300, 90), '#a0c4b4') +
    mist(520, 190) +
    tree(120, 800, 1.3, '#6fa06a') +
    tree(640, 800, 1.4, '#5b9470', 2) +
    water(720, '#cfe6d6', '#8fc7b2 .1', '#8fc7b2') +
    willow(300, 798, 0.6) +
    bush(296, 806, 0.7) +
    bush(452, 806, 0.8, '#6fa06a', 3) +
    arch(375, 800, 190, 40) +
    fill('M-10,610H760V882H-10ZM375,618A122,122 0 1 0 375,862A122,122 0 1 0 375,618Z', down('#e3d8b8', '#c2b58f'), 'fill-rule="evenodd"') +
    '<circle cx="375" cy="740" r="126" fill="none" stroke="#8f9a8c" stroke-width="14"/>' +
    tiles(-10, 612, 770) +
    [130]
      .map(
        x =>
          rect(x - 46, 690, 92, 80, '#8fb8a4', 'rx="8"') +
          rect(x - 46, 690, 92, 80, lattice('#8a6a48', 23), 'rx="8"') +
          `<rect x="${x - 46}" y="690" width="92" height="80" rx="8" fill="none" stroke="#8a6a48" stroke-width="7"/>`,
      )
      .join('') +
    earth([862, 866, 870, 870, 866, 862], '#93b36f', 18) +
    cobbles(
      [
        [375, 890],
        [405, 925],
        [360, 968],
        [300, 1020],
        [330, 1090],
        [420, 1165],
        [390, 1262],
        [290, 1370],
        [340, 1500],
        [470, 1620],
      ],
      '#e6dcc0',
    ) +
    tree(680, 905, 1.35, '#f0a9ae', 4) +
    bush(60, 895, 0.9, '#e58d95', 5) +
    bush(160, 890, 0.6, '#5b9470') +
    rock(250, 884, 60, 54, '#a9b3a6', 3) +
    rock(590, 895, 70, 60, '#a9b3a6') +
    grass(560, 900, 0.8) +
    grass(220, 895, 0.7) +
    bush(738, 930, 0.9, '#5b9470', 4) +
    petals(50, 640, 900),
);

/** The inn where heroes are hired. */
const recruitInn = picture(
  'inn',
  53,
  () =>
    sky('#33344f', '#8a5f66 .3', '#eeb27c .5', '#eeb27c') +
    sun(140, 520, 50, '#ffdf9c') +
    range(800, summits(6, 360, 90), '#9a7474') +
    mist(560, 230, '#f6c994') +
    range(850, summits(4, 200, 120), '#6f585e') +
    tree(50, 866, 1.3, '#4c6a58') +
    tree(716, 866, 1.4, '#55735c', 3) +
    hall(375, 868, 470, 140, { bays: 5, base: 16, rise: 0.17, over: 1.24 }) +
    hall(375, 664, 350, 96, { bays: 5, base: 4, rise: 0.22, over: 1.3, tile: '#2c5652' }) +
    rect(325, 740, 100, 112, down('#ffefc0', '#f0a94a')) +
    rect(340, 812, 70, 40, '#b5703a') +
    rect(336, 806, 78, 8, '#8a4a26') +
    jar(358, 806, 0.34) +
    jar(392, 806, 0.34, '#3c8d78') +
    fill('M325,740h100v34q-12,10 -25,0t-25,0t-25,0t-25,0z', '#2f6f62') +
    line('M350,740v34M375,740v34M400,740v34', '#1f4a44', 2) +
    line('M325,852V740H425V852', '#5a2a1a', 8) +
    paving(866, '#a08a78') +
    flag(66, 884, 1.25, '#c9472f', '酒') +
    [212, 292, 458, 538].map(x => lantern(x, 716, 0.62)).join('') +
    jar(600, 900, 1) +
    jar(648, 908, 1.2) +
    jar(690, 896, 0.9) +
    at(
      206,
      925,
      1,
      rect(-60, -52, 120, 12, '#a5713f', 'rx="4"') +
        line('M-44,-40V0M44,-40V0', '#6a4528', 9) +
        jar(-18, -52, 0.42) +
        fill('M12,-64h22l-4,12h-14z', '#f3e2ba'),
    ),
);

/** The yard of the escort agency. */
const escortYard = picture(
  'escort',
  54,
  () =>
    sky('#4a7672', '#b5cdb8 .28', '#f6e2b4 .5', '#f6e2b4') +
    sun(590, 380, 54) +
    range(760, summits(6, 380, 80), '#9db8a4') +
    mist(540, 200) +
    tree(30, 850, 1.3, '#6f9f6a') +
    tree(730, 850, 1.3, '#5b9470', 2) +
    wall(-10, 864, 770, 130, '#eadcbc') +
    hall(375, 866, 330, 134, { bays: 3, base: 22, tile: '#4a5a58' }) +
    rect(318, 722, 114, 30, '#3a2015') +
    line('M322,726h106v22h-106z', P.gold, 3) +
    letter('江', 350, 737, 27, '#ffe0a0') +
    letter('湖', 400, 737, 27, '#ffe0a0') +
    earth([862, 860, 858, 860, 862], '#c2a77c') +
    flag(150, 880, 1.1, P.vermilion, '镖', -1) +
    flag(600, 880, 1.1, P.vermilion, '镖') +
    rack(92, 950, 0.78) +
    cart(640, 930, 0.95) +
    crate(716, 960, 0.9),
);

// ---- Great places
/** The arena. */
const arena = picture(
  'arena',
  61,
  () =>
    sky('#40706c', '#b8d2c1 .28', '#f8e6b8 .5', '#f8e6b8') +
    sun(375, 430, 90, '#ffe7ae') +
    range(780, summits(6, 330, 80), '#93b7aa') +
    mist(540, 200) +
    wall(-10, 850, 770, 120, '#d9b48a') +
    hall(375, 800, 300, 100, { bays: 5, base: 40, tile: '#a8741f' }) +
    [4, 76, 148]
      .map(
        (x, i) =>
          flag(x, 800, 0.78, ['#2f7f6c', '#c9472f', '#d8a845'][i]) + flag(750 - x, 800, 0.78, ['#2f7f6c', '#c9472f', '#d8a845'][i], '', -1),
      )
      .join('') +
    rect(0, 840, W, 40, '#7a3524') +
    boards(868, '#b98a5c') +
    line('M0,800H750M0,828H750', '#c9472f', 7) +
    [40, 250, 500, 710].map(x => post(x, 880, 110, 22)).join('') +
    oval(375, 1080, 300, 96, '#8f2b1b') +
    oval(375, 1080, 284, 88, P.gold) +
    oval(375, 1080, 274, 83, '#a5321f') +
    at(375, 1080, [1, 0.34], letter('武', 0, 0, 330, '#d9764f')) +
    drum(120, 905, 1) +
    drum(630, 905, 1),
);

/**
 * Colours by mood, read by position in isle: three for the sky from top to horizon, then the light
 * of sun and glints, rock, moss, mist, water and the depth of the water. A new mood needs all nine
 * in this sequence.
 */
const moods = {
  dawn: ['#3f7680', '#a9cfc4', '#f6e9c6', '#fff3d2', '#7d9a90', '#8ab37c', '#dfe8cf', '#6fb0a4', '#215058'],
  dusk: ['#4b3557', '#c9706a', '#ffd49a', '#ffe3a8', '#8d6f74', '#b59a62', '#ffd9a6', '#c07a72', '#3d2c4a'],
  moon: ['#0e1a30', '#2c4a68', '#86a6ae', '#eef4e4', '#46617a', '#4f8a86', '#9dbcc0', '#2f5670', '#0d1b30'],
};
/**
 * Makes one scene for each mood with the same layout; the mood enters the label, so the moods keep
 * different default prefixes. The palette is looked up while drawing, which means a mood that is
 * not in the table fails when the scene is called and not when it is made.
 */
const isle = mood =>
  picture(`isle-${mood}`, 62, () => {
    // The name light is taken here by a colour and hides the imported function of that name.
    // Inside this drawing a colour can therefore be varied with mix or dark, but light(...) would
    // fail as a call on a string.
    const [a, b, c, light, stone, moss, m, w, deep] = moods[mood],
      leaf = mix('#2c5d4c', deep, 0.25);
    // At dusk the sun stands at 230, otherwise at 530, and the glints on the water use the same
    // choice so that they lie under it. The two conditions have to be changed together. The larger
    // crag with the pagoda is drawn before the low wide one, which covers its foot.
    return (
      sky(a, `${b} .3`, `${c} .48`, c) +
      sun(mood === 'dusk' ? 230 : 530, 420, 66, light) +
      birds(180, 560, 0.9, dark(a, 0.2)) +
      range(760, summits(6, 260, 70), mix(b, stone, 0.5)) +
      mist(560, 190, m) +
      water(756, m, `${w} .2`, `${mix(w, deep, 0.6)} .55`, deep) +
      glints(46, mood === 'dusk' ? 230 : 530, 770, 520, 110, light, 0.6) +
      mist(700, 130, m, 0.8) +
      oval(375, 905, 300, 22, deep, 'opacity=".3"') +
      drift(150, 700, 280, m, 0.8) +
      crag(410, 905, 300, 290, stone, {
        n: 5,
        moss,
        grow: {
          // A key of grow picks a place on the crag, and its function gets the x and y of that
          // place and returns what stands there. The keys used have to fit the number of blocks
          // given as n.
          0: (x, y) => pine(x, y, 0.5, 1, leaf),
          // Set 4 lower than the point it is given, so the base sinks into the moss and shows no
          // gap. By moonlight the roof gets a blue tile; the empty object otherwise leaves the
          // pagoda's own defaults in force.
          2: (x, y) => pagoda(x, y + 4, 104, 3, mood === 'moon' ? { tile: '#2c4a5c' } : {}),
          // The second pine has a flip of -1, so the two trees on the crag lean apart instead of
          // repeating each other.
          4: (x, y) => pine(x, y, 0.62, -1, leaf),
        },
      }) +
      crag(350, 915, 540, 120, stone, {
        n: 7,
        lean: -0.3,
        moss,
        grow: { 1: (x, y) => tree(x, y, 0.45, mix(moss, leaf, 0.5)), 5: (x, y) => bush(x, y, 0.5, mix(moss, leaf, 0.5)) },
      }) +
      rock(70, 940, 80, 46, stone) +
      rock(660, 945, 110, 60, stone, 3) +
      haze(375, 915, 360, 40, m, 0.9) +
      drift(640, 830, 300, m, 0.7) +
      (mood === 'moon'
        ? fill(
            many(26, () => {
              // Fireflies, drawn for the moon alone. One value serves for both radii, which keeps
              // the dots round.
              const q = rnd(1.5, 3.5);
              // Kept between 60 and 700 across and 640 to 900 down, around the isle and the water
              // in front of it.
              return flat(rnd(60, 700), rnd(640, 900), q, q);
            }),
            '#ffeaa0',
            'opacity=".9"',
          )
        : '') +
      haze(80, 960, 260, 50, m, 0.6) +
      haze(700, 1000, 300, 60, m, 0.5)
    );
  });
/** The misty isle in three moods. */
const isleDawn = isle('dawn'),
  isleDusk = isle('dusk'),
  isleMoon = isle('moon');

/** The wall of a city under siege. */
const siegeWall = picture(
  'siege',
  63,
  () =>
    sky('#3a2c34', '#a5563c .28', '#f2b06a .48', '#f2b06a') +
    sun(170, 430, 60, '#ffdc98') +
    range(640, summits(5, 260, 100), '#8f5a4a') +
    mist(420, 200, '#f6c07c', 0.7) +
    `<g opacity=".55">${[
      [690, 560, 40],
      [664, 506, 52],
      [700, 440, 64],
      [660, 372, 78],
      [720, 300, 96],
    ]
      .map(([x, y, r]) => lump(x, y, r, r * 0.66, '#5a4448'))
      .join('')}</g>` +
    pagoda(375, 590, 290, 2, { bays: 5, tile: '#3f4a4c', spire: 0 }) +
    line('M0,584H750', '#94806c', 32, 'stroke-dasharray="34 22" stroke-dashoffset="12"') +
    rect(0, 598, W, 280, down('#94806c', '#5f5046')) +
    rect(0, 598, W, 280, brick('#2c211c', 56, 28)) +
    rect(0, 598, W, 10, '#b39d84') +
    fill('M280,880V740A95,95 0 0 1 470,740V880Z', '#b39d84') +
    fill('M296,880V742A79,79 0 0 1 454,742V880Z', '#5a2a1a') +
    line('M375,664V880', '#2c1710', 6) +
    line(
      many(5, i => `M312,${735 + i * 30}H366M384,${735 + i * 30}H438`),
      P.gold,
      9,
      'stroke-dasharray=".1 18" stroke-linecap="round"',
    ) +
    [30, 112, 640, 722].map((x, i) => flag(x, 600, 0.72, P.vermilion, '', i > 1 ? -1 : 1)).join('') +
    line('M120,884L160,590M154,884L194,590', '#8a6238', 8) +
    line(
      many(11, i => `M${122 + i * 3.6},${868 - i * 27}h34`),
      '#8a6238',
      6,
    ) +
    earth([876, 872, 868, 872, 876], '#9a7656') +
    brazier(540, 905, 0.9) +
    brazier(210, 905, 0.9) +
    [70, 680]
      .map(x =>
        at(x, 940, 1, line('M-74,-20H74M-50,0L-14,-58M-14,0L-50,-58M14,0L50,-58M50,0L14,-58', '#6a4528', 10, 'stroke-linecap="round"')),
      )
      .join('') +
    '',
);

/** The palace of fame, with three plinths for the best: their tops are at (375, 846), (170, 884) and (580, 884). */
const palaceOfFame = picture('palace', 64, () => {
  // A plinth given by the centre of its top, with its foot at y + h. The top ellipses are drawn
  // after the front and hide its straight upper edge, and the foot sticks out 8 to either side.
  // The red panel is sized from h with 50 taken off, so h has to be well above 58 for the gold
  // frame to have any height. Figures placed on the plinths depend on these tops staying put.
  const plinth = (x, y, w, h) =>
    rect(x - w / 2, y, w, h, across('#fffaf0', '#d9cba8')) +
    rect(x - w / 2 - 8, y + h - 14, w + 16, 14, '#b9a67c') +
    oval(x, y, w / 2 + 8, 15, '#c9a85a') +
    oval(x, y - 4, w / 2 + 4, 13, '#fff3d2') +
    rect(x - w * 0.3, y + 24, w * 0.6, h - 50, '#c9472f', 'rx="5"') +
    rect(x - w * 0.3 + 4, y + 28, w * 0.6 - 8, h - 58, 'none', `stroke="${P.gold}" stroke-width="2.5" rx="4"`);
  // The carpet darkens the whole floor from 880 down, so it comes after paving and stairs but
  // before the plinths, which stay bright. The stairs cover the stretch of railing where the posts
  // are left out. The middle plinth is drawn last and stands in front of the other two.
  return (
    sky('#6f5a34', '#e0b868 .26', '#fff0c4 .48', '#fff0c4') +
    oval(375, 520, 480, 480, glow('#fffbe4', '#fff0c400')) +
    fill(
      many(12, i => {
        // Twelve rays, a twelfth of a turn apart. The offset of 0.13 keeps them from pointing
        // exactly along the axes, and each is 0.16 wide, so roughly 0.36 of sky is left between
        // two.
        const a = (i / 12) * 6.283 + 0.13,
          b = a + 0.16;
        // A wedge from the centre of the glow at 375,520. The length of 900 goes well past the
        // upper corners, about 641 away, and the rays that end lower down are covered by the
        // paving that starts at 864.
        return `M375,520L${375 + 900 * Math.cos(a)},${520 + 900 * Math.sin(a)}L${375 + 900 * Math.cos(b)},${520 + 900 * Math.sin(b)}Z`;
      }),
      '#fffbe4',
      'opacity=".22"',
    ) +
    cloud(110, 560, 1.2, '#fff6dc') +
    cloud(650, 520, 1.3, '#fff6dc') +
    cloud(40, 720, 1.5, '#fbeac0') +
    cloud(710, 710, 1.5, '#fbeac0') +
    pagoda(375, 800, 400, 2, { bays: 7, tile: '#d59a2c', spire: 0.5 }) +
    rail(868, '#e2d6b6', 107, 0.9, 150) +
    paving(864, '#d9c08c') +
    stairs(375, 880, 330, 796, 250, 8, '#e6d8b4') +
    carpet(880, 190, '#b33a24') +
    plinth(170, 884, 130, 90) +
    plinth(580, 884, 130, 80) +
    plinth(375, 846, 150, 130)
  );
});

/** Festival night by the river. */
const festivalNight = picture(
  'festival',
  65,
  () =>
    sky('#11152e', '#2c2f58 .3', '#8a5a6e .47', '#8a5a6e') +
    fill(
      many(50, () => {
        // One value for both radii keeps the stars round. They are drawn before the fireworks and
        // the far shore, which cover those that fall behind them.
        const q = rnd(1, 2.4);
        // Stars keep to heights from 20 to 560, above the shore line at 800, so none of them lies
        // on the open water.
        return flat(rnd(0, W), rnd(20, 560), q, q);
      }),
      '#fff3d2',
      'opacity=".7"',
    ) +
    burst(190, 400, 110, '#ffb45a') +
    burst(560, 350, 130, '#f07a8a') +
    burst(390, 500, 70, '#7fd0b4') +
    shore(
      800,
      range(800, summits(5, 230, 90), '#3a3560') +
        mist(640, 160, '#c98a7a', 0.4) +
        pagoda(120, 800, 100, 5, { tile: '#2c3a5c' }) +
        hall(250, 800, 130, 44, { bays: 3, base: 5, tile: '#2c3a5c' }) +
        hall(640, 800, 190, 60, { bays: 5, base: 5, tile: '#2c3a5c' }) +
        tree(530, 800, 0.5, '#2f4a58') +
        tree(735, 800, 0.6, '#2f4a58', 3) +
        tree(30, 800, 0.5, '#2f4a58', 2) +
        arch(410, 804, 210, 50, '#9a8a90'),
      '#c98a78',
      '#5a4668 .16',
      '#25264a .5',
      '#12152c',
    ) +
    glints(50, 375, 812, 420, 420, '#ffc77a', 0.4) +
    garland(-20, 570, 770, 570, 60, 9, 0.55) +
    [
      [90, 900, 0.7],
      [250, 880, 0.6],
      [520, 905, 0.75],
      [660, 880, 0.6],
      [380, 960, 0.9],
      [170, 1010, 1],
      [610, 1030, 1.1],
      [60, 1180, 1.2],
      [700, 1230, 1.3],
      [120, 1440, 1.5],
      [640, 1500, 1.6],
    ]
      .map(a => afloat(...a))
      .join(''),
);

/**
 * A two-storey shop built around its foot at 0,0, then stamped at its place. side is 1 or -1 and
 * multiplies the horizontal scale alone, so the shop can be turned to face the other side of the
 * street. The last argument gives the colours of awning, roof and goods in that sequence. The
 * counter is drawn over the lower hall, the goods over the counter, and the two lanterns last at
 * the ends of the awning.
 */
const shop = (x, y, k, side, /** @type {readonly string[]} */ [cloth, tile, goods]) =>
  stamp(
    hall(0, 0, 250, 150, { bays: 3, base: 10, rise: 0.26, tile }) +
      hall(0, -216, 200, 90, { bays: 3, base: 2, rise: 0.26, tile }) +
      fill('M-130,-128H130L150,-86H-150Z', cloth) +
      fill(
        many(5, i => `M${-130 + i * 52},-128h26l${-16 + i * 8 + 4},42h-30z`),
        '#fbf0d6',
        'opacity=".85"',
      ) +
      rect(-120, -48, 240, 48, down('#b07a48', '#6a4528')) +
      rect(-126, -54, 252, 10, '#c99a62') +
      fill(
        many(9, i => flat(-100 + i * 25, -60, 11, 10)),
        goods,
      ) +
      lantern(-128, -84, 0.55, 0) +
      lantern(128, -84, 0.55, 0),
    x,
    y,
    [k * side, k],
  );
/** The shop street. */
const shopStreet = picture(
  'street',
  66,
  () =>
    sky('#4a7f7c', '#b8d6c6 .28', '#f8ebc8 .5', '#f8ebc8') +
    range(800, summits(6, 330, 80), '#9dbfb0') +
    mist(560, 200) +
    pagoda(375, 800, 130, 3) +
    paving(796, '#c2b08e', { eye: 300, rows: 11 }) +
    [
      [250, 818, 0.5],
      [146, 852, 0.74],
      [6, 905, 1.08],
    ]
      .map(([x, y, k], i) => {
        // Two sets of colours for awning, roof and goods. The index parity below walks through
        // them, so a third entry would stay unused unless the remainder is changed too.
        const kinds = [
          ['#c9472f', '#35605c', '#d8a845'],
          ['#3c8d78', '#5a4a44', '#e2694e'],
        ];
        // Each depth has one shop at x and one at 750 - x, turned round and with the other set of
        // colours, so facing shops differ and so do neighbours. The list goes from far to near,
        // and the nearer shops overlap the farther ones.
        return shop(x, y, k, 1, kinds[i % 2]) + shop(W - x, y, k, -1, kinds[(i + 1) % 2]);
      })
      .join('') +
    garland(90, 520, 660, 520, 50, 4, 0.5, 0, '#4a3a2c') +
    garland(-20, 420, 770, 420, 70, 5, 0.8, 0, '#4a3a2c'),
);

/**
 * Lightning from x, y down to the point to, end, with w as the width of its white core. The widest
 * halo is seven times that.
 */
const bolt = (x, y, to, end, w) => {
  // j is the largest sideways jump, 9 % of the fall, so a long bolt swings wider than a short one.
  // From 390 to 905 it is about 46.
  const p = [[x, y]],
    n = 8,
    j = (end - y) * 0.09;
  // The side branches form one path of their own, because they are drawn at half the width of the
  // main line.
  let branch = '';
  // Starts at 1, as the starting point is already in the list; eight steps make nine points.
  for (let i = 1; i <= n; i++) {
    // The share of the way; heights are evenly spaced while the sideways place wanders around the
    // straight line.
    const t = i / n;
    // The last point gets no jitter, so the bolt ends exactly where the caller wants it, for
    // instance on the cracked ground at 380,905.
    p.push([x + (to - x) * t + (i < n ? rnd(-j, j) : 0), y + (end - y) * t]);
    // Branches leave at the third and the fifth of the eight steps. The test comes after the push,
    // so the newest point is in the list and the branch starts on the bolt itself.
    if (i === 3 || i === 5) {
      // s turns the third step's branch to the right and the fifth's to the left.
      const [a, b] = p[p.length - 1],
        s = i === 3 ? 1 : -1;
      // Three relative strokes: outwards, nearly straight down with a possible small step back,
      // then outwards again. Together they fall between 1.8 and 3.1 times j, so a branch shrinks
      // with its bolt.
      branch += `M${a},${b}l${s * j * rnd(0.6, 1.2)},${j * rnd(0.6, 1)}l${s * j * rnd(-0.2, 0.4)},${j * rnd(0.4, 0.8)}l${s * j * rnd(0.6, 1.2)},${j * rnd(0.8, 1.3)}`;
    }
  }
  // The main line is rounded to whole units. Joining with L turns each inner pair into text with a
  // comma, as in M190,600L176,633.
  const d = `M${p.map(q => q.map(Math.round)).join('L')}`;
  // The same line three times, from wide and faint to thin and white, makes the glow without a
  // filter. The thunder ridge recolours its bolts by replacing the two violet values in the
  // finished text, so changing either of them here must be repeated there, or its lightning loses
  // the yellow.
  return [
    [w * 7, '#b9a0ff', 0.16],
    [w * 3, '#d5c8ff', 0.4],
    [w, '#ffffff', 1],
  ]
    .map(
      ([q, c, o]) =>
        line(d, c, q, `opacity="${o}" stroke-linejoin="round" stroke-linecap="round"`) +
        line(branch, c, q * 0.5, `opacity="${o}" stroke-linejoin="round"`),
    )
    .join('');
};
/** The sky of tribulation; without its lightning for a screen that has living one. */
const stormy = (name, /** @type {typeof bolt} */ lightning) =>
  picture(
    name,
    67,
    () =>
      sky('#0e1026', '#2a2650 .3', '#6a5a94 .5', '#3a3664') +
      oval(375, 390, 330, 200, glow('#fff3c8', '#c9a6ff .35', '#6a5a9400')) +
      lightning(190, 600, 96, 860, 4) +
      lightning(580, 610, 672, 850, 4) +
      many(26, i => {
        // The angle makes two full turns over the 26 clouds. The first 13 form the outer ring at
        // 1.25 and the rest the inner ring at 0.86.
        const a = (i / 26) * 6.283 * 2,
          r = i < 13 ? 1.25 : 0.86;
        // The rings are flattened ellipses around 375,350: about 500 by 275 for the outer and 344
        // by 189 for the inner. The outer ring is darker and is drawn first, so the lighter inner
        // clouds overlap it and close in around the opening.
        return lump(375 + Math.cos(a) * 400 * r, 350 + Math.sin(a) * 220 * r, 130 * r, 66 * r, i < 13 ? '#2a2a50' : '#45406f');
      }) +
      range(900, summits(7, 240, 60), '#3a3664') +
      mist(700, 200, '#a99ad0', 0.5) +
      lightning(375, 390, 380, 905, 7) +
      haze(375, 390, 130, 80, '#fffbe8', 1) +
      [
        [60, 920, 300],
        [700, 925, 320],
      ]
        .map(([x, y, w], i) => crag(x, y, w, 110 + i * 40, '#5a5a7c', { n: 5, lean: i ? 0.6 : -0.6, moss: '#77789c' }))
        .join('') +
      earth([896, 884, 890, 880, 888, 882, 896], '#6c6a8c', 20) +
      line(
        'M380,905L360,930L390,952L340,990M390,952L450,980L440,1010M360,930L300,940L270,975M380,905L440,925L500,920',
        '#e9dcff',
        4,
        'opacity=".8" stroke-linejoin="round"',
      ) +
      haze(380, 908, 260, 60, '#d5c8ff', 0.7) +
      shade(1000, '#14122c', 0.7),
  );
/**
 * Hands over bolt itself; stormy calls it for two thin strokes behind the hills' line and for the
 * thick one that strikes the ground.
 */
const tribulation = stormy('thunder', bolt);
/**
 * The same sky with a lightning that draws nothing. bolt takes values from rnd and this empty one
 * takes none, so hills and clouds need not fall in the same places as in the thunder scene; do not
 * count on laying one exactly over the other.
 */
const storm = stormy('storm', () => '');

/** Plains seen from above; the picture joins itself on all four sides. */
const plain = picture('plain', 68, () => {
  // ground collects what lies flat, things what stands up. Both hold pairs of a height and a
  // drawing. wrap puts a drawing into one of the lists as often as the seamless edges require,
  // with r as the reach around its centre.
  const things = [],
    ground = [],
    wrap = (x, y, r, draw, list = things) =>
      [-W, 0, W].forEach(a => {
        // Nine candidate places: the original and its neighbours one picture width or height away,
        // diagonals included.
        [-H, 0, H].forEach(b => {
          // A copy is kept when it can still touch the picture. A tree at x = 20 with a reach of
          // 70 is kept at 20 and also at 770, so the part cut off at the left edge appears at the
          // right one. A reach set too small would drop that copy and leave a visible seam. The
          // first value of the pair is the copy's own height, which is what the
          // nearer-covers-farther order needs.
          if (x + a > -r && x + a < W + r && y + b > -r && y + b < H + r) list.push([y + b, stamp(draw, x + a, y + b)]);
        });
      });
  // A sine that repeats after n steps, shifted by the share p. River steps are 93.75, so 8 or 4
  // steps fit 750 evenly; road steps are 101.5, so 16 or 8 fit 1624. That is why both lines leave
  // one edge where they enter the opposite one. Other periods would break the joint. Both lists
  // start a step before the edge and go on past the far one.
  const wave = (i, n, p) => Math.sin((i / n + p) * 6.283),
    river = Array.from({ length: 12 }, (_, i) => [(i - 1) * 93.75, 700 + 80 * wave(i, 8, 0) + 26 * wave(i, 4, 0.2)]),
    road = Array.from({ length: 19 }, (_, i) => [300 + 110 * wave(i, 16, 0.1) + 40 * wave(i, 8, 0.3), (i - 1) * 101.5]);
  // True when the place keeps its distance from the road's and the river's points. The distance is
  // taken to the listed points and not to the line between them, so the fixed margins of 70 and 80
  // have to make up for the gaps. 0.6 of the object's radius is added.
  const clear = (x, y, r) =>
    road.every(([a, b]) => Math.hypot(a - x, b - y) > 70 + r * 0.6) && river.every(([a, b]) => Math.hypot(a - x, b - y) > 80 + r * 0.6);
  // Sixteen soft patches of meadow. The heights are even steps of 101.5 and the fraction of i *
  // 0.618 scatters them sideways, so the ground is covered evenly.
  for (let i = 0; i < 16; i++) {
    // Nine corners 0.698 apart, about a ninth of a turn each, flattened to 0.55. The farthest a
    // corner can lie from the centre is 190 * 1.15, about 219.
    const w = rnd(90, 190),
      p = Array.from({ length: 9 }, (_, j) => [Math.cos(j * 0.698) * w * rnd(0.8, 1.15), Math.sin(j * 0.698) * w * 0.55 * rnd(0.8, 1.15)]);
    // The reach of 230 is just above the largest patch, so none is dropped while it still shows at
    // an edge. The first corner is repeated to close the shape.
    wrap(
      ((i * 0.618) % 1) * W,
      (i / 16) * H,
      230,
      fill(soft([...p, p[0]], 1), ['#b9cb8a', '#9ab674', '#c6cc8e'][i % 3], 'opacity=".7"'),
      ground,
    );
  }
  // A hill around the middle of its foot. The body fades into the green of the meadow at the
  // bottom, so no edge shows on the grass. The shadow ends in the same colour with 00 appended,
  // which makes it fully transparent; this needs dark to return a colour of six digits.
  const hill = (k, c) =>
    at(
      0,
      0,
      k,
      fill('M-92,6C-64,-10 -52,-84 -20,-104C-4,-112 8,-84 22,-78C44,-70 60,-10 92,6Q0,34 -92,6Z', down(c, mix(c, '#9ab674', 0.75))) +
        fill(
          'M-20,-104C-4,-112 8,-84 22,-78C44,-70 60,-10 92,6Q44,20 8,21L-4,-10L10,-40L-14,-66Z',
          down(dark(c, 0.3), `${dark(c, 0.3)}00`),
          'opacity=".6"',
        ),
    );
  // A field as a flat diamond of 120 by 60. The furrows have the same slope of one half as two of
  // its sides, so they run parallel to them.
  const field = c =>
    fill('M-60,0L0,-30L60,0L0,30Z', c) + line('M-45,-7.5L15,22.5M-30,-15L30,15M-15,-22.5L45,7.5', light(c, 0.4), 3, 'opacity=".7"');
  // taken holds x, y and radius of what has been placed. far measures along one axis around the
  // edge: 10 and 740 on a width of 750 are 20 apart and not 730.
  const taken = [],
    far = (a, b, size) => Math.min(Math.abs(a - b), size - Math.abs(a - b));
  // At most 400 tries for 34 places. When the land is too full the loop simply ends with fewer, so
  // the number is a limit and not a promise.
  for (let i = 0; i < 400 && taken.length < 34; i++) {
    // Whole numbers keep the text short. q follows the count already placed, not the number of
    // tries, so a rejected place is tried again with the same kind and the mix of kinds stays
    // even.
    const x = Math.round(rnd(0, W)),
      y = Math.round(rnd(0, H)),
      q = taken.length % 8,
      r = [100, 60, 70, 50, 30, 60, 74, 34][q];
    // Rejects a place near the road or the river, and one whose circle would overlap an earlier
    // circle. The distance goes around the edges, because copies made by wrap could otherwise
    // collide there.
    if (!clear(x, y, r) || taken.some(([a, b, p]) => Math.hypot(far(a, x, W), far(b, y, H)) < r + p)) continue;
    // Recorded before anything is drawn, so the next round sees this place and moves on to the
    // next kind.
    taken.push([x, y, r]);
    // Kind by q: 0 hills, 2 fields, 3 a rock, 4 and 7 grass, and the rest, 1, 5 and 6, trees. The
    // radii in the list above belong to these kinds by position.
    if (q === 0)
      [
        [-46, -14, 0.7],
        [40, -8, 0.8],
        [0, 14, 1],
      ].forEach(([a, b, k]) => {
        // Three hills of growing size, the front one lowest in the picture. Each is wrapped by
        // itself, since one hill of a group may cross an edge while the others do not.
        wrap(x + a, y + b, 130, hill(k, '#6f9c86'));
      });
    else if (q === 2)
      /** @type {const} */ ([
        ['#d9c06a', 0, 0],
        ['#a8bf5a', 62, 31],
        ['#c9b25e', -62, 31],
        ['#b5c868', 0, 62],
      ])
        .slice(0, (i % 3) + 2)
        .forEach(([c, a, b]) => {
          // Two to four diamonds, depending on i % 3. The offsets of 62 and 31 are half a field
          // plus a narrow strip, so the fields lie side by side with a path between them. They go
          // into ground, below river, road and trees.
          wrap(x + a, y + b - 30, 80, field(c), ground);
        });
    else if (q === 3) wrap(x, y, 60, rock(0, 0, 60, 40, '#9aa394', (i % 3) + 1));
    else if (q === 4 || q === 7)
      [
        [-20, 0],
        [24, 8],
      ].forEach(([a, b]) => {
        // Two tufts of grass; the reach of 50 is ample for their scale of 0.5.
        wrap(x + a, y + b, 50, grass(0, 0, 0.5, '#7da363'));
      });
    else
      [
        [0, 0],
        [38, 12],
        [-30, 16],
        [8, 30],
        [-50, -8],
        [54, -14],
      ]
        .slice(0, q)
        .forEach(([a, b], j) => {
          // Here q is 1, 5 or 6 and doubles as the number of trees: a single tree, or a grove of
          // five or six. The offsets stay within the radius reserved for that kind.
          wrap(x + a, y + b, 70, tree(0, 0, 0.34, ['#5b9470', '#6fa06a'][j % 2], (j % 3) + 1));
        });
  }
  // Flat things first, then river and road as two ribbons each, where the wider one leaves an edge
  // of 4 and 2.5 or so, then the bridge and at last what stands. The bridge is placed by hand
  // around 265,730, where the two curves cross, so a change to either curve has to move it.
  return (
    rect(0, 0, W, H, '#a9bf7f') +
    ground.map(t => t[1]).join('') +
    ribbon(river, () => 34, '#e0dfb4') +
    ribbon(river, () => 26, '#7fb9ac') +
    ribbon(road, () => 17, '#d3bd88') +
    ribbon(road, () => 12, '#ecdcb2') +
    line('M284,686L265,730L242,776', '#9c7040', 34, 'stroke-dasharray="7 3"') +
    line('M266,684L247,726L224,770M302,690L283,734L260,780', '#6a4528', 5, 'stroke-linecap="round"') +
    standing(things)
  );
});

// ---- What lies nearest to the eye on a ground: the middle stays clear for those who fight, the foot grows dim
const closeUp = (night, stone, leaf) =>
  haze(375, 1030, 330, 90, '#fff6e0', 0.34) +
  shade(1120, night, 0.42) +
  standing([
    [1168, rock(54, 1168, 130, 62, stone, 2)],
    [1182, grass(122, 1182, 1.3, leaf)],
    [1192, grass(64, 1192, 1.9, dark(leaf, 0.15))],
    [1204, rock(706, 1204, 150, 74, stone, 3)],
    [1214, rock(628, 1214, 56, 24, dark(stone, 0.1), 1)],
    [1222, grass(668, 1222, 1.8, dark(leaf, 0.15))],
    [1330, grass(322, 1330, 1.7, dark(leaf, 0.25))],
    [1336, rock(372, 1336, 84, 34, dark(stone, 0.2), 1)],
    [1342, grass(420, 1342, 1.3, dark(leaf, 0.25))],
    [1490, rock(86, 1490, 170, 70, dark(stone, 0.25), 3)],
    [1500, grass(160, 1500, 2.4, dark(leaf, 0.3))],
    [1506, grass(640, 1506, 2.6, dark(leaf, 0.3))],
  ]);
/** By the label of the ground: what the foot fades into, its stones, what grows between them. */
const nearby = {
  village: ['#24443e', '#8d9c93', '#5b9470'],
  marsh: ['#5a4a30', '#a09678', '#a3a05c'],
  peach: ['#2f5a3c', '#a9ad97', '#5f9a58'],
  crows: ['#2a1e22', '#7a6a68', '#54443f'],
  rain: ['#1f3036', '#71858a', '#5a8276'],
  bamboosea: ['#1f4a30', '#84967c', '#3f7d4c'],
  academy: ['#4a5a52', '#aab0a0', '#6f9f86'],
  lock: ['#22282e', '#6f7a80', '#5f7468'],
  city: ['#2a1c34', '#8a6a5c', '#7a6a3c'],
  twins: ['#5a3c24', '#b39a7c', '#c98a34'],
  paper: ['#0a161c', '#4c5f66', '#3f5f5c'],
  poison: ['#231f3a', '#5a5670', '#6f8f4c'],
  sand: ['#7a4f24', '#c9a06a', '#a5924c'],
  snow: ['#5a7f94', '#dfe9ee', '#a3bfc9'],
  swords: ['#3f1f30', '#7a4a44', '#8a5a3c'],
  drum: ['#101f2c', '#5f747a', '#4a6660'],
  moon: ['#0c1638', '#5a6a9a', '#4f7a9a'],
  sea: ['#0f4a5c', '#5a8a88', '#3f9a86'],
  stars: ['#1f1a48', '#7a6aa8', '#8f7ac0'],
  gate: ['#1f4040', '#74908a', '#5b9478'],
};

// ---- The grounds of the journey: level and clear from y = 893, each with its own weather and hour
const stars = (n, h, c = '#fff3d2') =>
  fill(
    many(n, () => {
      // One radius for both directions, so the star is a dot, between 1 and 2.8.
      const q = rnd(1, 2.8);
      // Heights run from 20 to h, which should end above the scene's horizon, since the stars are
      // not clipped by anything but what is drawn later.
      return flat(rnd(0, W), rnd(20, h), q, q);
    }),
    c,
    'opacity=".8"',
  );
/**
 * Falling rain as one path of n streaks. lean is the sideways drift for a fall of 44, negative to
 * the left. A start can lie up to 30 beyond the right edge, so streaks drifting left still fill
 * that side.
 */
const rain = (n, c = '#e6f0f0', o = 0.4, lean = -10) =>
  line(
    many(n, () => {
      // One factor scales drift and fall alike, so the streaks differ in length but stay parallel
      // apart from rounding. At 1.6 and the default lean a streak is 16 across and 70 down.
      const l = rnd(0.6, 1.6);
      return `M${Math.round(rnd(0, 780))},${Math.round(rnd(0, 1500))}l${Math.round(lean * l)},${Math.round(44 * l)}`;
    }),
    c,
    2.4,
    `opacity="${o}" stroke-linecap="round"`,
  );

/** Ground 1: a village of blue stone at its bridge, on a clear morning. */
const villageBridge = picture(
  'village',
  71,
  () =>
    sky('#5a9aa0', '#b9dccc .28', '#fbf1cf .48', '#fbf1cf') +
    sun(560, 400, 58) +
    birds(170, 400, 0.9) +
    range(780, summits(6, 330, 80), '#9cc6b4') +
    mist(540, 190) +
    range(
      790,
      [
        [110, 190, 110],
        [640, 210, 120],
      ],
      '#74ab8e',
    ) +
    [
      [150, 2],
      [330, 1],
      [690, 3],
    ]
      .map(([x, f]) => tree(x, 800, 0.75, '#6fa873', f))
      .join('') +
    cottage(240, 806, 150, 74) +
    cottage(96, 812, 120, 62) +
    cottage(560, 806, 160, 78) +
    line('M610,668C596,640 634,624 616,590C606,566 636,552 626,520', '#fffaf0', 12, 'opacity=".55" stroke-linecap="round"') +
    water(806, '#cfe9da', '#7fc0b0 .08', '#5fa598') +
    glints(26, 375, 814, 50, 420, '#ffffff', 0.6) +
    arch(375, 874, 520, 84, '#a9b5ac') +
    willow(44, 880, 1.05, 1, '#7fb06c', 3) +
    [664, 694, 722].map((x, i) => cane(x, 890, 520 - i * 60, 13, '#6fa862')).join('') +
    [
      [664, 362],
      [694, 424],
      [722, 484],
      [660, 440],
      [700, 520],
      [730, 580],
      [676, 600],
      [722, 400],
      [640, 520],
    ]
      .map(([x, y], i) => stamp(bambooLeaves, x, y, 1, i * 23 - 50, `fill="${i % 2 ? '#5b9a58' : '#7fb26c'}"`))
      .join('') +
    paving(872, '#9db0a6') +
    bush(60, 900, 0.7, '#6fa873') +
    bush(700, 902, 0.8, '#5b9470', 4) +
    jar(604, 902, 0.6, '#5a6f6a') +
    grass(130, 900, 0.9, '#5b9470'),
);

/**
 * A reed in flower with its foot at 0,0 and a height of about 214, as fixed markup with fixed
 * colours. The darker strands come before the light ones, and the leaves last so they cover the
 * foot of the stalk.
 */
const plume =
  '<path d="M0,0C-4,-60 -2,-120 14,-176" fill="none" stroke="#a58a58" stroke-width="3.5"/><path d="M13,-168q12,-16 34,-20M14,-184q12,-24 40,-30M13,-150q8,-10 22,-12" fill="none" stroke="#d9c49a" stroke-width="8" stroke-linecap="round"/><path d="M13,-164q0,-50 34,-80M12,-172q-8,-34 10,-70M13,-160q10,-36 40,-50M11,-152q-8,-14 -8,-34" fill="none" stroke="#f9efd8" stroke-width="8" stroke-linecap="round"/><path d="M0,0C8,-50 30,-80 56,-92C36,-70 16,-40 7,0ZM-3,0C-8,-60 -28,-90 -50,-106C-34,-76 -18,-40 -8,0Z" fill="#9c9a5c"/>';
/**
 * n reeds over the width w from x. The jitter is at most 0.4 of one slot, so the reeds are uneven
 * but stay spread out. Each third one, starting with the first, is turned round. Width and height
 * get separate random factors, which hides that it is a single drawing.
 */
const plumes = (n, x, w, y, k, o = 1) =>
  `<g opacity="${o}">${many(n, (i, t) => stamp(plume, Math.round(x + (t + rnd(-0.4, 0.4) / n) * w), Math.round(y + rnd(-6, 10) * k), [k * rnd(0.8, 1.15) * (i % 3 ? 1 : -1), k * rnd(0.8, 1.2)]))}</g>`;
/** Ground 2: reeds in flower, a boat asleep among them, late in a pale afternoon. */
const reedMarsh = picture(
  'marsh',
  72,
  () =>
    sky('#8aa5a2', '#e3d3ab .28', '#fde6b0 .47', '#fde6b0') +
    sun(210, 440, 66, '#fff6dc') +
    line(
      [0, 1, 2, 3, 4, 5, 6]
        .map(i => {
          // Seven birds in a wedge. u counts from -3 to 3 around the leader at 520,330, and |u| *
          // 24 sets the others back, so the outermost fly at 388 and 652 across and 402 down.
          const u = i - 3,
            x = 520 + u * 44,
            y = 330 + Math.abs(u) * 24;
          // Two small arcs that meet in the middle make the wings. All birds share one path and
          // therefore one stroke.
          return `M${x - 15},${y - 7}q10,-3 15,7q5,-10 15,-7`;
        })
        .join(''),
      '#5d6a62',
      3.4,
      'stroke-linecap="round"',
    ) +
    shore(722, range(722, summits(5, 130, 130), '#b4bda0') + mist(600, 126, '#fbeecb', 0.8), '#f3e6c2', '#b9c4ac .2', '#8aa596') +
    glints(40, 210, 732, 140, 180, '#fffbe8', 0.8) +
    plumes(30, -10, 300, 752, 0.42, 0.6) +
    plumes(30, 470, 300, 752, 0.42, 0.6) +
    boat(390, 830, 1.05) +
    at(452, 800, 1, fill('M-34,2L0,-24L34,2Q0,10 -34,2Z', '#d9b060') + line('M0,-22L-14,4M0,-22L14,4', '#a57c3a', 2)) +
    line('M520,846L548,690', '#7a5a34', 6, 'stroke-linecap="round"') +
    plumes(13, -20, 210, 872, 0.95) +
    plumes(13, 560, 210, 872, 0.95) +
    earth([860, 872, 880, 884, 882, 876, 862], '#bda77c') +
    fill(flat(170, 960, 110, 11) + flat(600, 1010, 120, 13) + flat(300, 1150, 150, 15), '#cfd6bd', 'opacity=".5"') +
    plumes(5, -20, 100, 910, 1.3) +
    plumes(5, 670, 100, 910, 1.3),
);

/** Ground 3: the village of peach blossom, in the middle of spring. */
const peachVillage = picture(
  'peach',
  73,
  () =>
    sky('#86b9bd', '#e9d9d0 .28', '#fdeade .48', '#fdeade') +
    sun(180, 390, 52) +
    range(800, summits(5, 330, 100), '#c7c4bd') +
    mist(520, 220, '#fff1e6') +
    range(
      820,
      [
        [100, 230, 130],
        [420, 150, 150],
        [690, 250, 130],
      ],
      '#dba9ab',
      { shade: 0.2 },
    ) +
    mist(690, 130, '#fff1e6', 0.8) +
    [
      [60, 1.1, 1],
      [300, 1, 2],
      [480, 1.05, 3],
      [640, 1.1, 4],
    ]
      .map(([x, k, f], i) => tree(x, 838, k, ['#eb9ba6', '#f3b6ba'][i % 2], f))
      .join('') +
    cottage(390, 868, 260, 116, { tile: '#b8925a' }) +
    cottage(176, 866, 150, 74, { tile: '#c4a067' }) +
    cottage(604, 866, 150, 74, { tile: '#c4a067' }) +
    earth([862, 868, 872, 872, 866, 860], '#a3bd78', 18) +
    ribbon(
      [
        [345, 868],
        [370, 930],
        [300, 1040],
        [420, 1220],
        [330, 1660],
      ],
      y => 20 + (y - 868) * 0.12,
      '#d9d2a0',
    ) +
    tree(40, 905, 1.9, '#f0a3ad', 5) +
    tree(722, 908, 1.8, '#f5b9bb', 2) +
    flag(262, 886, 0.95, '#3c8d78', '酒', -1) +
    bush(130, 905, 0.6, '#e58d95', 5) +
    fence(136, 900, 90, 0.8) +
    fence(530, 900, 100, 0.8) +
    jar(506, 890, 0.6) +
    petals(70, 380, 1150, '#f08f9d', 1.2),
);

/**
 * Two crows in flat black, one perched and one in flight, built once as the module loads. Both
 * have their beak to the right; a negative horizontal scale turns them. With a single plain colour
 * they can be stamped into a picture as they are.
 */
const crow = fill('M-34,10L-14,-6C-10,-20 2,-28 12,-26C16,-36 28,-35 31,-28L43,-24L31,-20C29,-6 14,2 0,2Z', '#17171c'),
  flap = fill(
    'M0,0C-10,-4 -30,-26 -62,-24C-44,-14 -30,6 -8,10L-26,22L2,15C20,16 26,8 40,5L26,0C42,-14 46,-32 40,-48C24,-36 12,-18 8,-2Z',
    '#17171c',
  );
/** Ground 4: the ridge of crows and its gate of logs, under a dull red evening. */
const crowRidge = picture(
  'crows',
  74,
  () =>
    sky('#35323a', '#7a5c5a .28', '#d99a78 .47', '#d99a78') +
    sun(430, 470, 118, '#f7c9a0') +
    range(
      860,
      [
        [70, 420, 60],
        [220, 300, 50],
        [620, 340, 50],
        [730, 460, 60],
      ],
      '#8a6a66',
      { round: 1.3 },
    ) +
    mist(640, 190, '#e8b291', 0.7) +
    range(
      890,
      [
        [120, 110, 150],
        [330, 70, 160],
        [700, 120, 130],
      ],
      '#77595a',
      { foot: '#8a6a64', shade: 0 },
    ) +
    crag(470, 880, 300, 290, '#5f5557', {
      n: 5,
      lean: 0.1,
      moss: '#77695f',
      grow: {
        // bare calls the function with a point on the tree and its number, and whatever string it
        // returns is added there. The empty string leaves the twig bare. Numbers 1, 5, 9 and so on
        // get a crow, facing left for 1 and 9 and right for 5 and 13, raised 3 so that it sits on
        // the twig.
        2: (x, y) =>
          bare(x, y + 6, 1.35, '#231f24', 5, (a, b, i) => (i % 4 === 1 ? at(a, b - 3, [i % 8 > 4 ? 0.55 : -0.55, 0.55], crow) : '')),
      },
    }) +
    stamp(crow, 196, 596, 0.8) +
    stamp(crow, 262, 596, [-0.8, 0.8]) +
    [
      [150, 330, 0.9],
      [240, 410, 0.7],
      [90, 470, 1.1],
      [640, 290, 0.9],
      [290, 300, 0.5],
      [690, 400, 0.6],
    ]
      .map(([x, y, k], i) => stamp(flap, x, y, [i % 2 ? k : -k, k]))
      .join('') +
    many(19, i => {
      // Nineteen logs, 42 apart, from -6 to 750, so the fence runs off both sides.
      const x = -6 + i * 42;
      // Logs less than 70 from 236 are left out to open the gate: those at 204, 246 and 288. The
      // next ones, at 162 and 330, stand beside the posts of the gate. The remainder makes tops
      // uneven by up to 21 without a random draw, so the fence looks the same each time.
      return Math.abs(x - 236) < 70 ? '' : fill(`M${x - 17},884V${748 + ((i * 37) % 22)}l17,-26l17,26V884Z`, across('#7a6254', '#3f322f'));
    }) +
    line('M0,790H166M306,790H750M0,846H166M306,846H750', '#2f2526', 9) +
    line('M166,884V640M306,884V640', '#4c3c36', 26) +
    line('M130,672H342', '#5e4a40', 24, 'stroke-linecap="round"') +
    roof(236, 656, 260, 50, '#4a4042', '#8a6a55') +
    at(
      236,
      726,
      0.9,
      fill('M-30,-20C-30,-56 30,-56 30,-20C30,-6 22,0 18,4V18H-18V4C-22,0 -30,-6 -30,-20Z', '#e9dcc4') +
        fill(`${flat(-12, -18, 8, 9) + flat(12, -18, 8, 9)}M0,-8l5,9h-10Z`, '#3a2c2c') +
        line('M-7,8v10M0,8v10M7,8v10', '#3a2c2c', 2.5),
    ) +
    line('M236,684V692', '#2f2526', 5) +
    earth([876, 872, 874, 870, 876], '#8a7068') +
    bare(40, 908, 1.5, '#231f24', 3) +
    bare(730, 906, 1.2, '#231f24', 7) +
    stamp(crow, 640, 900, 0.9) +
    stamp(crow, 590, 912, [-0.8, 0.8]) +
    rock(110, 915, 110, 50, '#7a6a68', 2),
);

/**
 * An open umbrella whose origin is the middle of its rim, with the canopy up to -76 and the handle
 * below. Turning it tilts it around that point. The right half is covered by a darker shape, and
 * the ribs come last in a lighter tone of the same colour. The call needs just c, so one drawing
 * serves for the hanging and the standing ones.
 */
const umbrella = c =>
  `<path d="M0,-70V22q0,12 10,10" fill="none" stroke="#6a4528" stroke-width="4"/><path d="M-92,0C-84,-48 -40,-72 0,-76C40,-72 84,-48 92,0Q76,-10 60,0Q44,-10 30,0Q14,-10 0,0Q-14,-10 -30,0Q-44,-10 -60,0Q-76,-10 -92,0Z" fill="${c}"/><path d="M0,-76C40,-72 84,-48 92,0Q76,-10 60,0C56,-36 30,-66 0,-76Z" fill="${dark(c, 0.22)}"/><path d="M0,-76C-30,-60 -56,-36 -60,0M0,-76C-18,-56 -28,-30 -30,0M0,-76V0M0,-76C18,-56 28,-30 30,0M0,-76C30,-60 56,-36 60,0" fill="none" stroke="${light(c, 0.45)}" stroke-width="2" opacity=".7"/>`;
// a white house under dark tiles, with stepped fire walls
const townhouse = (x, y, k, side) =>
  stamp(
    rect(-130, -330, 260, 330, down('#c9d0cc', '#eef0e8 .3', '#cfd4cc')) +
      tiles(-140, -330, 280, '#3a464c') +
      fill('M-150,-440H-96V-400H-60V-330H-150Z', '#e4e8e2') +
      rect(-156, -452, 66, 14, '#3a464c') +
      rect(-100, -412, 46, 13, '#3a464c') +
      fill('M150,-440H96V-400H60V-330H150Z', '#d3d9d4') +
      rect(90, -452, 66, 14, '#3a464c') +
      rect(54, -412, 46, 13, '#3a464c') +
      [-70, 10]
        .map(a => rect(a, -290, 60, 56, '#ffd993') + rect(a, -290, 60, 56, lattice('#4a3b34', 15), 'stroke="#4a3b34" stroke-width="6"'))
        .join('') +
      rect(-112, -150, 224, 150, '#4a3b34') +
      rect(-104, -142, 208, 142, down('#f3c57c', '#a8703f')) +
      rect(-104, -142, 208, 142, lattice('#4a3b34', 26)) +
      tiles(-134, -160, 268, '#3a464c'),
    x,
    y,
    [k * side, k],
  );
/** Ground 5: the town of rain, its street roofed with paper umbrellas. */
const rainTown = picture(
  'rain',
  75,
  () =>
    sky('#4a5f6b', '#83999f .3', '#c3cfca .5', '#c3cfca') +
    range(800, summits(6, 340, 80), '#8fa5a8') +
    mist(540, 220, '#d3dcd8') +
    pagoda(375, 812, 150, 4, { tile: '#3f5058', post: '#7a4a40' }) +
    mist(700, 120, '#d3dcd8', 0.5) +
    paving(800, '#7f8f92', { eye: 300, rows: 11 }) +
    [
      [40, 990, 34],
      [150, 930, 22],
      [246, 880, 14],
      [505, 880, 14],
      [600, 930, 22],
      [712, 990, 34],
    ]
      .map(([x, y, w]) => haze(x, y, w, w * 3.4, '#ffd993', 0.45))
      .join('') +
    [
      [244, 822, 0.42],
      [150, 852, 0.64],
      [14, 900, 0.95],
    ]
      .map(([x, y, k]) => townhouse(x, y, k, 1) + townhouse(W - x, y, k, -1))
      .join('') +
    line('M-10,360Q375,450 760,360M-10,200Q375,270 760,200', '#35454c', 2.5) +
    /** @type {const} */ ([
      [226, 444, 0.6, '#c9472f'],
      [375, 454, 0.64, '#e9dcc0'],
      [524, 444, 0.6, '#d8a845'],
      [90, 292, 1, '#3c8d78'],
      [316, 314, 1.06, '#d8a845'],
      [560, 306, 1.04, '#c9472f'],
    ])
      .map(([x, y, k, c]) => stamp(umbrella(c), x, y, k))
      .join('') +
    stamp(umbrella('#c9472f'), 84, 930, 0.9, -24) +
    stamp(umbrella('#e9dcc0'), 690, 926, 0.8, 28) +
    many(
      9,
      (i, t) =>
        `<ellipse cx="${Math.round(((i * 0.618) % 1) * 700 + 25)}" cy="${Math.round(930 + 560 * t * t)}" rx="${24 + 30 * t}" ry="${6 + 7 * t}" fill="none" stroke="#dfeaea" stroke-width="2.5" opacity=".5"/>`,
    ) +
    rain(90),
);

/** Ground 6: a sea of bamboo, a hermitage at its heart, green light all day. */
const bambooSea = picture('bamboosea', 91, () => {
  // Like the rows of the bamboo grove, with a clearing around the middle. The half width of the
  // clearing is 96 - 2 * w: 76 for the far thin stems and 62 for the nearer ones. A stem that
  // falls into it is dropped rather than moved, so the rows stay unevenly spaced.
  const row = (n, y, w, c, o) =>
    `<g opacity="${o}">${many(n, i => {
      const x = Math.round(-10 + ((i + rnd(0, 0.8)) * 770) / n);
      return Math.abs(x - 375) < 96 - w * 2 ? '' : cane(x, y, y + 10, w * rnd(0.8, 1.2), c);
    })}</g>`;
  // The bright haze lies between the two rows and fills the clearing, and the hermitage is drawn
  // there after both. The stems in front stand at 176 and less or 590 and more, and the leaves
  // start left of 230 or right of 520, so the building stays in view.
  return (
    sky('#4f8a68', '#c3dca6 .3', '#f1f3cc .5', '#a5c48c') +
    row(16, 860, 10, '#a9c79a', 0.6) +
    haze(375, 640, 230, 330, '#fdfde0', 0.9) +
    row(11, 866, 17, '#7fae72', 0.9) +
    mist(690, 200, '#f3f5d8', 0.5) +
    fill('M270,0H370L180,900H-60ZM520,0H570L470,900H360Z', '#fffbe0', 'opacity=".18"') +
    hall(375, 842, 190, 84, { bays: 3, base: 12, rise: 0.34, over: 1.5, tile: '#5a7a58', post: '#7a4f30', ridge: 0.4 }) +
    earth([862, 856, 852, 850, 852, 856, 862], '#8fa568') +
    stairs(375, 880, 150, 842, 110, 4, '#b9bda4') +
    [262, 488]
      .map(x =>
        at(
          x,
          886,
          0.8,
          rect(-9, -52, 18, 52, across('#c3c8b4', '#858f80')) +
            rect(-26, -8, 52, 10, '#a5ad9c', 'rx="3"') +
            rect(-20, -84, 40, 32, '#a5ad9c') +
            rect(-11, -78, 22, 22, '#ffd98a') +
            fill('M-36,-82Q-12,-92 0,-108Q12,-92 36,-82Z', '#8b9686'),
        ),
      )
      .join('') +
    [
      [28, 960, 42],
      [112, 920, 27],
      [176, 896, 18],
      [590, 896, 18],
      [650, 922, 26],
      [722, 958, 42],
    ]
      .map(([x, y, w], i) => cane(x, y, y + 10, w, i % 2 ? '#6fa862' : '#5f9a58'))
      .join('') +
    rock(150, 926, 84, 42, '#8d988c', 2) +
    rock(612, 930, 90, 46, '#8d988c') +
    grass(46, 966, 1.3) +
    grass(124, 930, 0.9) +
    grass(706, 964, 1.3) +
    grass(574, 936, 0.8) +
    many(34, i =>
      stamp(
        bambooLeaves,
        Math.round(rnd(-20, 230) + (i % 2) * 540),
        Math.round(rnd(-20, 420) - (i % 5) * 30),
        rnd(0.7, 1.4),
        Math.round(rnd(-30, 30)),
        `fill="${['#3f7d4c', '#5b9a58', '#7fb26c'][i % 3]}"`,
      ),
    ) +
    petals(24, 900, 600, '#c9cf86', 1.4)
  );
});

/**
 * A standing egret with its feet at 0,0, looking right. The legs come first so the body covers
 * their upper ends, and the grey wing lies on the white body. Plain colours let the one string,
 * built at load time, be stamped anywhere.
 */
const egret =
  line('M-4,0V-46M10,0V-46', '#4a4f45', 3.5) +
  fill('M-60,-34C-36,-58 -8,-80 18,-72C36,-66 32,-46 10,-41C-12,-36 -30,-40 -60,-34Z', '#fffdf4') +
  line('M14,-60C46,-76 12,-98 24,-124', '#fffdf4', 10, 'stroke-linecap="round"') +
  fill('M-60,-34C-36,-56 -12,-66 12,-60C4,-44 -18,-40 -60,-34Z', '#d5dfd6') +
  line('M24,-130C8,-130 0,-122 -6,-112', '#fffdf4', 3.4, 'stroke-linecap="round"') +
  oval(27, -127, 10, 7.5, '#fffdf4') +
  fill('M34,-132L66,-121L34,-122Z', '#e2a23c') +
  oval(29, -128, 2, 2, '#2c241c');
/**
 * An egret in flight, around the middle of its body. The grey far wing is drawn before the body
 * and the white near wing after it, which tells the two apart. The legs trail to the left.
 */
const soar =
  line('M-40,2L-96,12M-40,5L-92,18', '#4a4f45', 3) +
  fill('M-2,-6C-40,-30 -56,-66 -50,-108C-24,-88 8,-54 26,-8Z', '#d5dfd6') +
  fill('M-48,4C-20,-14 20,-16 42,-8C54,-4 56,-18 68,-18L76,-12C62,2 44,12 20,12C-8,14 -30,10 -48,4Z', '#fffdf4') +
  fill('M-6,-4C-12,-46 10,-92 54,-118C56,-80 52,-34 28,-2Z', '#fffdf4') +
  fill('M70,-18L102,-10L72,-9Z', '#e2a23c');
/** Ground 7: the academy of white egrets by its ink pond, in clean morning air. */
const egretAcademy = picture(
  'academy',
  76,
  () =>
    sky('#3f8ba6', '#a9d8dc .28', '#f2f3dd .48', '#f2f3dd') +
    sun(375, 380, 84, '#fffbe8') +
    range(800, summits(6, 420, 70), '#a5cdc9') +
    mist(560, 220, '#f5f6e6') +
    range(
      820,
      [
        [60, 250, 100],
        [700, 270, 100],
      ],
      '#6fa89a',
    ) +
    wall(-10, 838, 770, 84, '#fbf8ec') +
    hall(375, 846, 400, 92, { bays: 7, base: 14, rise: 0.14, over: 1.2, tile: '#3f6a78', post: '#5a6f6a', paper: ['#fffdf0', '#dfe6d0'] }) +
    hall(375, 706, 290, 74, { bays: 5, base: 4, rise: 0.2, tile: '#3f6a78', post: '#5a6f6a', paper: ['#fffdf0', '#dfe6d0'] }) +
    pine(70, 850, 1.25) +
    pine(690, 850, 1.15, -1) +
    rect(0, 836, W, 44, down('#9fc9c4', '#3f6f72')) +
    glints(18, 375, 842, 32, 400, '#ffffff', 0.7) +
    lotus(250, 866, 0.55) +
    lotus(520, 862, 0.5) +
    lotus(440, 872, 0.45, 0) +
    paving(876, '#cfd0bf') +
    rect(0, 872, W, 8, '#f6f4e6') +
    stamp(egret, 150, 888, 1) +
    stamp(egret, 262, 882, [-0.74, 0.74]) +
    stamp(egret, 600, 888, [-1.05, 1.05]) +
    stamp(soar, 210, 460, 1.15) +
    stamp(soar, 560, 400, [-0.85, 0.85]) +
    stamp(soar, 340, 300, 0.55),
);

/**
 * A chain along the path d, made from three dashed strokes. The dark and the coloured one share
 * the rhythm 25 on, 9 off, so each link gets an outline 3 wide. The thin dark slot has the rhythm
 * 17 and 17, the same total of 34, and starts 4 later, which centres it in the link. The three
 * must keep equal totals, or the slots wander off the links. k scales strokes and dashes together.
 */
const chain = (d, k = 1, c = '#5a5f66') =>
  line(d, '#22262c', 15 * k, `stroke-dasharray="${25 * k} ${9 * k}" stroke-linecap="round"`) +
  line(d, c, 9 * k, `stroke-dasharray="${25 * k} ${9 * k}" stroke-linecap="round"`) +
  line(d, '#22262c', 3.4 * k, `stroke-dasharray="${17 * k} ${17 * k}" stroke-dashoffset="${-4 * k}"`);
/** Ground 8: the pass under lock and chain, in a cold dawn. */
const lockPass = picture(
  'lock',
  77,
  () =>
    sky('#32485a', '#8aa3ab .24', '#f3dfb0 .4', '#f3dfb0') +
    range(760, summits(6, 420, 56), '#7f939b', { round: 1.5 }) +
    mist(500, 200, '#ecdfba', 0.7) +
    hall(375, 604, 300, 84, { bays: 5, base: 4, tile: '#39474f', post: '#6b3a30' }) +
    line('M120,606H630', '#77808a', 30, 'stroke-dasharray="32 20"') +
    flag(196, 606, 0.62, '#c9472f') +
    flag(554, 606, 0.62, '#c9472f', '', -1) +
    rect(100, 616, 550, 270, down('#8a939a', '#4d565f')) +
    rect(100, 616, 550, 270, brick('#1c2228', 56, 28)) +
    rect(100, 616, 550, 9, '#aab2b4') +
    fill('M245,884V742A130,106 0 0 1 505,742V884Z', '#a4abac') +
    fill('M262,884V744A113,92 0 0 1 488,744V884Z', '#5e2c22') +
    line('M375,652V884', '#2a1512', 7) +
    line(
      many(5, i => `M284,${742 + i * 30}H362M390,${742 + i * 30}H470`),
      P.gold,
      10,
      'stroke-dasharray=".1 19" stroke-linecap="round"',
    ) +
    crag(30, 900, 330, 640, '#5f6d76', { n: 4, lean: -0.7, moss: '#75887c' }) +
    crag(722, 900, 330, 690, '#56646d', { n: 4, lean: 0.7, moss: '#75887c' }) +
    chain('M-20,400Q210,640 375,740', 1.2) +
    chain('M770,380Q540,640 375,740', 1.2) +
    chain('M-20,700Q180,800 330,800', 1) +
    chain('M770,690Q570,800 420,800', 1) +
    at(
      375,
      790,
      1.15,
      line('M-46,-30V-64A46,46 0 0 1 46,-64V-30', '#2a2f36', 22) +
        line('M-46,-30V-64A46,46 0 0 1 46,-64V-30', '#9aa3a8', 13) +
        rect(-74, -36, 148, 96, across('#f0c860', '#c48d2c .5', '#7f5414'), 'rx="14"') +
        rect(-64, -26, 128, 76, 'none', 'rx="8" stroke="#ffe9a6" stroke-width="4" opacity=".7"') +
        fill('M-9,4A13,13 0 1 1 9,4L14,34H-14Z', '#3a2410'),
    ) +
    earth([884, 878, 874, 878, 884], '#87888a') +
    brazier(150, 920, 0.9) +
    brazier(640, 922, 0.9) +
    rock(52, 926, 120, 54, '#6f7a80') +
    rock(722, 930, 110, 60, '#6f7a80', 3),
);

/**
 * A golden carp looking right, its tail to the left. Fins and tail go first so the body covers
 * their roots; scales, head and eye follow on top. k is passed on unchanged, so a pair such as
 * [-0.33, 0.33] turns the fish round. It uses a gradient and is therefore a function, called while
 * a picture is being drawn.
 */
const carp = (x, y, k) =>
  stamp(
    fill('M-96,-6C-132,-44 -146,-40 -152,-52C-160,-20 -148,2 -140,8C-152,18 -156,40 -140,56C-134,40 -118,30 -94,14Z', '#e8843a') +
      fill('M-20,-34C-6,-66 28,-70 44,-62C34,-54 34,-44 36,-32ZM-10,32C-18,58 -6,70 10,74C8,58 18,44 30,34Z', '#e8843a') +
      fill(
        'M-104,4C-70,-40 20,-58 74,-24C96,-10 104,0 106,8C98,22 80,34 56,40C0,52 -70,36 -104,4Z',
        down('#ffe08a', '#eea93a .6', '#d9772a'),
      ) +
      line(
        many(4, i => `M${-64 + i * 26},${-18 - i * 2}q14,20 0,42M${-52 + i * 26},${-24 - i * 2}q16,26 0,54`),
        '#c96a1f',
        3,
        'opacity=".7"',
      ) +
      fill('M56,-32C44,-8 46,20 60,38C84,32 98,20 106,8C100,-6 80,-26 56,-32Z', '#f6b94a') +
      oval(78, -6, 8, 8, '#fff') +
      oval(80, -6, 4.5, 5, '#2c241c') +
      line('M102,12q8,14 20,12M98,16q2,16 12,22', '#c96a1f', 3, 'stroke-linecap="round"'),
    x,
    y,
    k,
  );
/** Ground 9: the city of golden scales, all lamps lit at nightfall. */
const scaleCity = picture('city', 78, () => {
  // The roofs, posts and lit windows shared by the pagoda and the halls, so that the city has one
  // look and is changed in one place.
  const o = { tile: '#c98f2a', post: '#8f2b1b', paper: ['#fff0b8', '#ffb84a'] };
  // The halls are all drawn at 150 wide and then scaled, by w / 150, so roof lines and windows
  // shrink along with the building: a hall of 130 is drawn at 0.87. Mist between the rows
  // separates near from far. The carps on the gate face each other, and the two on poles look
  // inwards through s.
  return (
    sky('#1d2a4c', '#4a4f78 .26', '#e79a5c .46', '#f6c06c') +
    stars(30, 360) +
    range(800, summits(5, 260, 110), '#6a5470') +
    mist(560, 200, '#ffcf86', 0.7) +
    pagoda(375, 760, 230, 5, o) +
    [
      [110, 700, 130],
      [640, 700, 130],
      [215, 742, 150],
      [540, 742, 150],
    ]
      .map(([x, y, w]) => stamp(hall(0, 0, 150, 54, { bays: 3, base: 4, ...o }), x, y, w / 150))
      .join('') +
    mist(660, 130, '#ffc874', 0.5) +
    [
      [60, 806],
      [690, 806],
      [375, 808],
      [240, 812],
      [512, 812],
    ]
      .map(([x, y]) => stamp(hall(0, 0, 150, 54, { bays: 3, base: 4, ...o }), x, y, 1.2))
      .join('') +
    mist(680, 190, '#ffcf86', 0.55) +
    paving(808, '#b48a5e', { rows: 11 }) +
    portal(375, 880, 420, 250, { tile: '#d59a2c', c: '#b8432c', board: '#2b4a5c' }) +
    carp(336, 668, [0.33, 0.33]) +
    carp(416, 668, [-0.33, 0.33]) +
    [220, 320, 430, 530].map(x => lantern(x, 738, 0.62)).join('') +
    [
      [92, 1],
      [658, -1],
    ]
      .map(([x, s]) => line(`M${x},905V670`, '#4a2c1c', 9) + haze(x, 655, 130, 100, '#ffcf7a', 0.5) + carp(x, 650, [s * 0.57, 0.57]))
      .join('') +
    shade(1100, '#2a1c34', 0.45)
  );
});

/** Ground 10: the temple between two trees, one alive and one that only seems asleep. */
const twinTrees = picture(
  'twins',
  79,
  () =>
    sky('#6c9cb8', '#cfdcd6 .26', '#fdebc4 .47', '#fdebc4') +
    sun(375, 430, 70, '#fff0cc') +
    range(800, summits(6, 350, 80), '#b3b0ae') +
    mist(540, 220, '#fbead0') +
    wall(-10, 862, 770, 96, '#d9a04c') +
    pagoda(375, 868, 230, 3, { tile: '#4c5a5c', post: '#9c3a28' }) +
    paving(862, '#bfae8c') +
    oval(120, 896, 130, 16, '#d8a230') +
    at(
      120,
      898,
      1,
      fill(
        'M-46,4C-20,-30 -26,-120 -34,-190C-40,-240 -70,-270 -96,-300L-80,-312C-50,-286 -26,-262 -8,-240C0,-290 10,-320 34,-350L50,-338C30,-300 26,-250 30,-190C34,-110 24,-30 52,4Z',
        '#5a4130',
      ),
    ) +
    at(
      112,
      520,
      1,
      lump(-110, 30, 110, 74, '#d99a24') +
        lump(120, 24, 116, 78, '#d99a24') +
        lump(-60, -50, 120, 80, '#e6b038') +
        lump(84, -70, 120, 80, '#e6b038') +
        lump(10, 0, 130, 76, '#eebb48') +
        lump(10, -130, 100, 66, '#f3c95c'),
    ) +
    bare(634, 900, 2.15, '#6a5a54', 4, (a, b, i) =>
      i % 2
        ? fill(`M${a - 3},${b}q5,12 0,22t1,${14 + (i % 3) * 5}h5q-4,-8 0,${-14 - (i % 3) * 5}t0,-22Z`, '#c9472f')
        : i === 6
          ? fill(`M${a},${b}c-4,-14 8,-22 18,-20c0,12 -8,20 -18,20`, '#86b05a')
          : '',
    ) +
    at(
      375,
      905,
      0.62,
      fill('M-50,-70H50C56,-40 40,-22 0,-22S-56,-40 -50,-70Z', '#4f6f64') +
        rect(-56, -78, 112, 10, '#8fa898', 'rx="4"') +
        line('M-34,-28L-40,0M34,-28L40,0', '#3f5f56', 10),
    ) +
    petals(60, 560, 900, '#e0a22e', 1.5),
);

/**
 * A lit paper lantern; x, y is a point just under its cord, which starts 16 * k higher. The glow
 * is drawn outside the stamp, in the picture's own units, and multiplies k itself, so k has to be
 * a single number here and not a pair.
 */
const paper = (x, y, k) =>
  oval(x, y + 30 * k, 96 * k, 96 * k, glow('#fff3c8aa', '#cfe6d055 .5', '#bfe0d800')) +
  stamp(
    line('M0,-16V0', '#8f9a94', 3) +
      fill('M-18,0H18C40,14 40,50 20,66H-20C-40,50 -40,14 -18,0Z', across('#e3dcc4', '#fffbe6 .4', '#cfc8b0')) +
      line('M-31,16H31M-35,32H35M-31,50H31', '#b9b196', 1.8) +
      rect(-16, -4, 32, 6, '#3a4a4c') +
      rect(-18, 63, 36, 6, '#3a4a4c') +
      line('M0,69V92', '#e9e2cc', 4),
    x,
    y,
    k,
  );
/** Ground 11: the lane of paper lanterns, deep in a quiet night. */
const paperLane = picture('paper', 80, () => {
  // side is a two-storey house built once and stamped six times. The three on the right are
  // mirrored at 750 - x, so both sides of the lane match.
  const o = { tile: '#24363e', post: '#3f4446', paper: ['#dfeee0', '#7fa79b'] },
    side = hall(0, 0, 230, 130, { bays: 3, base: 10, ...o }) + hall(0, -190, 180, 84, { bays: 3, base: 2, ...o });
  // The curve is the cord for the side lanterns, and its points are chosen to meet their tops: the
  // lantern at 30,560 with scale 1.25 reaches up to 560 - 20 = 540, where the cord passes at 541.
  // The right cord is the left one mirrored. Moving a lantern means moving its point on the cord.
  return (
    sky('#0a161c', '#17323a .28', '#3f6a6a .5', '#3f6a6a') +
    stars(24, 420, '#dfeee0') +
    range(800, summits(5, 240, 90), '#1f3f46') +
    mist(620, 190, '#a9d0c2', 0.45) +
    haze(375, 620, 300, 260, '#cfe6d0', 0.2) +
    paving(800, '#55666a', { eye: 300, rows: 11 }) +
    [
      [236, 826, 0.56],
      [120, 860, 0.84],
      [-30, 910, 1.15],
    ]
      .map(([x, y, k]) => stamp(side, x, y, k) + stamp(side, W - x, y, [-k, k]))
      .join('') +
    portal(375, 868, 330, 250, { tile: '#3a5660', c: '#98a39a', board: '#1f3036' }) +
    line('M375,700V718', '#8f9a94', 4) +
    paper(375, 724, 1.15) +
    [
      soft([
        [-20, 505],
        [30, 541],
        [105, 590],
        [170, 634],
        [218, 676],
      ]),
    ]
      .map(d => line(d, '#75827e', 3) + at(W, 0, [-1, 1], line(d, '#75827e', 3)))
      .join('') +
    [
      [170, 645, 0.7],
      [580, 645, 0.7],
      [105, 605, 0.95],
      [645, 605, 0.95],
      [30, 560, 1.25],
      [720, 560, 1.25],
    ]
      .map(a => paper(...a))
      .join('') +
    [
      [150, 360, 0.5],
      [300, 260, 0.36],
      [470, 330, 0.46],
      [590, 230, 0.36],
      [660, 380, 0.5],
      [230, 180, 0.26],
    ]
      .map(a => paper(...a))
      .join('') +
    fill(
      many(26, () => {
        // Slips of paper on the ground, below the lane's houses, 8 to 15 long.
        const x = rnd(0, W),
          y = rnd(900, 1300),
          l = rnd(8, 15);
        // Opposite sides are equal, so the slip is a parallelogram: corners at 0,0, then l,-0.3 l,
        // then 1.3 l,0.3 l and 0.3 l,0.6 l.
        return `M${x},${y}l${l},${-l * 0.3}l${l * 0.3},${l * 0.6}l${-l},${l * 0.3}Z`;
      }),
      '#e9e6d2',
      'opacity=".55"',
    ) +
    shade(1000, '#0a161c', 0.6)
  );
});

/**
 * A toadstool standing on 0,0 and 256 high before scaling; at 1.55 it is nearly 400. The stem
 * comes first, then the cap over its top, the pale underside and the gills on that. flip is 1 or
 * -1 and acts on the width alone, which moves the spots to the other side so that neighbours look
 * different.
 */
const toadstool = (x, y, k, c, flip = 1) =>
  stamp(
    fill('M-22,0C-12,-50 -16,-110 -8,-150H14C12,-110 16,-50 30,0Z', across('#efe6cf', '#a99ab0')) +
      fill(
        'M-120,-140C-112,-220 -50,-256 2,-256C56,-256 112,-218 122,-140C70,-118 -70,-118 -120,-140Z',
        down(light(c, 0.25), `${c} .5`, dark(c, 0.35)),
      ) +
      fill('M-120,-140C-70,-118 70,-118 122,-140C80,-96 -78,-96 -120,-140Z', '#d9c9d6') +
      line(
        many(11, i => `M${-90 + i * 18},${-126 + Math.abs(i - 5) * -1.5}L${(i - 5) * 9},-108`),
        '#a58cae',
        2.5,
      ) +
      fill(
        flat(-50, -190, 17, 13) + flat(14, -222, 19, 12) + flat(66, -178, 15, 12) + flat(4, -168, 14, 9) + flat(-88, -154, 9, 7),
        '#e6f59a',
      ),
    x,
    y,
    [k * flip, k],
  );
/** Ground 12: the valley of poisons, with toadstools as tall as houses in a green fume. */
const poisonValley = picture(
  'poison',
  81,
  () =>
    sky('#231f3a', '#4a4464 .28', '#a9bd62 .5', '#a9bd62') +
    haze(375, 700, 430, 300, '#dcf08a', 0.6) +
    range(860, summits(6, 420, 60), '#5f6a5e', { round: 1.5 }) +
    mist(600, 240, '#cfe67a', 0.6) +
    crag(20, 900, 380, 560, '#4c4a60', { lean: -0.7, n: 5, moss: '#6f8a4c' }) +
    crag(735, 900, 380, 600, '#464459', { lean: 0.7, n: 5, moss: '#6f8a4c' }) +
    toadstool(270, 872, 1, '#b0447a') +
    toadstool(500, 872, 1.08, '#8a4fb5', -1) +
    toadstool(384, 880, 1.55, '#7a3f9c') +
    toadstool(180, 884, 0.5, '#c9572f') +
    toadstool(592, 884, 0.52, '#b0447a') +
    haze(375, 860, 420, 46, '#d8f27a', 0.7) +
    [
      [40, 420],
      [120, 330],
      [190, 250],
      [560, 240],
      [640, 340],
      [716, 430],
    ]
      .map(
        ([x, l], i) =>
          line(
            `M${x},-10C${x + 34},${l * 0.3} ${x - 34},${l * 0.6} ${x + 8},${l}`,
            i % 2 ? '#33503c' : '#27402f',
            12 - (i % 3) * 2,
            'stroke-linecap="round"',
          ) +
          [0.35, 0.6, 0.85]
            .map((t, j) =>
              stamp(
                '<path d="M0,0C16,-14 44,-10 54,10C34,18 12,16 0,0Z"/>',
                x + (j % 2 ? -6 : 6),
                Math.round(l * t),
                [j % 2 ? -1 : 1, 1],
                20,
                'fill="#5b8a4a"',
              ),
            )
            .join(''),
      )
      .join('') +
    earth([878, 874, 880, 876, 880, 876], '#6f7656') +
    fill(flat(130, 930, 120, 15) + flat(640, 944, 130, 17), '#2f4a2c') +
    fill(flat(130, 928, 110, 12) + flat(640, 942, 120, 14), '#b6e04a') +
    fill(
      [
        [70, 916, 9],
        [92, 896, 5],
        [150, 912, 7],
        [128, 880, 4],
        [600, 928, 8],
        [652, 922, 10],
        [636, 896, 5],
        [700, 930, 7],
        [676, 880, 4],
      ]
        .map(([x, y, r]) => flat(x, y, r, r))
        .join(''),
      '#dcf58a',
      'opacity=".85"',
    ) +
    at(
      226,
      912,
      0.9,
      line('M0,0V-92', '#4a3a30', 10) +
        fill('M-52,-112L50,-118L54,-66L-48,-62Z', '#8a6a4c') +
        at(
          0,
          -84,
          0.55,
          fill('M-30,-20C-30,-56 30,-56 30,-20C30,-6 22,0 18,4V18H-18V4C-22,0 -30,-6 -30,-20Z', '#f3e9d2') +
            fill(`${flat(-12, -18, 8, 9) + flat(12, -18, 8, 9)}M0,-8l5,9h-10Z`, '#3a2c2c'),
        ),
    ) +
    shade(1050, '#231f3a', 0.5) +
    mist(980, 260, '#c9e66a', 0.14),
);

// a dune: sunlit towards the left, a sharp crest, shade behind it
const dune = (x, y, w, h, c) =>
  fill(
    `M${x - w},${y}C${x - w * 0.5},${y - h * 0.2} ${x - w * 0.3},${y - h} ${x},${y - h}C${x + w * 0.3},${y - h * 0.7} ${x + w * 0.6},${y - h * 0.1} ${x + w},${y}Z`,
    down(light(c, 0.35), c),
  ) +
  fill(
    `M${x},${y - h}C${x + w * 0.3},${y - h * 0.7} ${x + w * 0.6},${y - h * 0.1} ${x + w},${y}H${x + w * 0.1}C${x + w * 0.3},${y - h * 0.3} ${x - w * 0.16},${y - h * 0.5} ${x},${y - h}Z`,
    down(dark(c, 0.3), c),
    'opacity=".8"',
  );
/**
 * The body has no fill of its own, so it takes the colour that stamp is given as an attribute;
 * without one it would come out black. The far legs, saddle and strap carry their own colours. The
 * feet stand on 0 and the head is to the right.
 */
const camel =
  '<path d="M-17,0L-14,-24H-6L-11,0ZM11,0L8,-24H17L17,0Z" fill="#74492a"/><path d="M-31,0L-30,-22C-40,-42 -28,-50 -20,-41C-15,-60 -2,-60 3,-43C8,-60 19,-58 23,-41C30,-38 30,-52 34,-62Q42,-70 51,-61L50,-55L42,-52C43,-34 36,-26 28,-21L26,0H20L19,-18Q0,-12 -20,-18L-24,0Z"/><path d="M-19,-46Q-8,-40 3,-46L7,-24H-22Z" fill="#c9472f"/><path d="M-21,-28H6" stroke="#f3c95c" stroke-width="3"/>';
/** Ground 13: the post house among singing sands, at white noon. */
const sandPost = picture(
  'sand',
  82,
  () =>
    sky('#2f8fa8', '#8fcfcf .26', '#fdeebb .47', '#fdeebb') +
    sun(540, 330, 56, '#fffbe0') +
    rect(0, 756, W, 140, '#e9c588') +
    dune(120, 760, 420, 220, '#e6bd78') +
    dune(640, 770, 460, 260, '#e0b36c') +
    dune(330, 830, 520, 130, '#e9c07a') +
    [
      [44, 838, 1.05],
      [138, 844, 1.1],
    ]
      .map(([x, y, k]) => oval(x, y, 40 * k, 4 * k, '#8a5f34', 'opacity=".35"') + stamp(camel, x, y, k, 0, 'fill="#9c6a3c"'))
      .join('') +
    at(
      375,
      874,
      1,
      fill('M-190,0L-178,-150H178L190,0Z', down('#e0b47a', '#b98450')) +
        line('M-178,-154H178', '#d3a468', 22, 'stroke-dasharray="30 16"') +
        fill('M-52,0V-84A52,50 0 0 1 52,-84V0Z', '#8a5a34') +
        fill('M-40,0V-82A40,40 0 0 1 40,-82V0Z', '#4a2f20') +
        [-128, 100].map(a => rect(a, -106, 28, 34, '#5a3a24', 'rx="12"')).join('') +
        line('M-170,-124H170', '#8f6238', 7, 'stroke-dasharray=".1 26" stroke-linecap="round"') +
        fill('M78,-152L89,-292H161L172,-152Z', across('#ecc48a', '#b07c4a')) +
        line('M80,-298H170', '#d3a468', 20, 'stroke-dasharray="20 15"') +
        rect(113, -262, 24, 40, '#5a3a24', 'rx="12"') +
        line('M-70,0V-92M70,0V-92', '#6a4528', 7) +
        fill('M-84,-84L-62,-128H62L84,-84Z', '#c9472f') +
        fill('M-50,-84L-37,-128H-13L-17,-84ZM17,-84L13,-128H37L50,-84Z', '#fbf0d6'),
    ) +
    flame(500, 576, 0.9) +
    earth([872, 868, 872, 876, 870, 874], '#deb473', 16) +
    line(
      many(9, (i, t) => {
        // Ripples in the sand, closer together near the dunes and wider apart below because of t *
        // t: half way through the series they are a quarter of the way down.
        const y = 930 + 600 * t * t,
          x = (i * 311) % 420;
        // One curve followed by two mirrored ones makes three gentle waves of 140. The line rises
        // half as far as its control point, so the crests are 8 high far off and 13 near by. The
        // start is scattered by a remainder, without a random draw.
        return `M${x},${y}q70,${-16 - 10 * t} 140,0t140,0t140,0`;
      }),
      '#b98a4c',
      4,
      'opacity=".3" stroke-linecap="round"',
    ) +
    flag(300, 724, 0.5, '#2f7f8c', '', -1) +
    jar(610, 908, 0.9) +
    jar(652, 914, 1.1, '#a8683a') +
    tree(706, 900, 1.15, '#d9962e', 3),
);

/**
 * A snow-laden fir with its foot near y. The three tiers go from the lowest and widest to the top
 * one, and a tier covers the tip of the one below: the first ends at -122 while the second reaches
 * down to -82. The snow on a tier starts 2 above its tip and stops short of its sides, so the
 * green shows as a rim.
 */
const snowy = (x, y, k) =>
  stamp(
    oval(0, 4, 64, 9, '#b9cfd8') +
      rect(-9, -30, 18, 34, '#5a4a44') +
      [
        [0, 74, 92],
        [-56, 60, 84],
        [-108, 46, 76],
      ]
        .map(
          ([b, w, h]) =>
            fill(`M0,${b - 30 - h}L${w},${b - 26}Q0,${b - 10} ${-w},${b - 26}Z`, '#48707a') +
            fill(
              `M0,${b - 32 - h}L${w * 0.84},${b - 42}Q${w * 0.5},${b - 44} ${w * 0.36},${b - 56}Q${w * 0.1},${b - 34} ${-w * 0.16},${b - 54}Q${-w * 0.5},${b - 32} ${-w * 0.86},${b - 40}Z`,
              '#fbfdfb',
            ),
        )
        .join(''),
    x,
    y,
    k,
  );
/** Ground 14: a frozen river in falling snow, and one who waits at a hole in the ice. */
const frozenRiver = picture(
  'snow',
  83,
  () =>
    sky('#7f98aa', '#c3d2da .28', '#eef2ef .5', '#eef2ef') +
    sun(200, 400, 50, '#ffffff') +
    range(
      800,
      [
        [60, 380, 80],
        [240, 260, 70],
        [420, 420, 90],
        [600, 300, 70],
        [730, 440, 80],
      ],
      '#f4f8f8',
      { foot: '#dbe6ea', shade: 0.34, round: 1.6 },
    ) +
    mist(620, 180, '#f4f8f6', 0.9) +
    [
      [40, 0.8],
      [110, 0.6],
      [170, 0.45],
      [580, 0.45],
      [640, 0.62],
      [716, 0.85],
    ]
      .map(([x, k]) => snowy(x, 790, k))
      .join('') +
    rect(0, 784, W, 110, down('#e6eff1', '#a9c8d3')) +
    line('M0,812L170,830L260,816L420,846L560,826L750,850M170,830L150,880M420,846L450,890', '#ffffff', 3.5, 'opacity=".9"') +
    oval(470, 862, 74, 12, '#f6fafa') +
    oval(470, 862, 56, 8, '#2f5a6c') +
    boat(300, 842, 1.15) +
    at(300, 842, 1.15, fill('M-44,-20C-36,-56 36,-56 44,-20Q34,-28 22,-22Q10,-32 -4,-24Q-20,-32 -44,-20Z', '#fbfdfb')) +
    fill('M168,836Q300,862 430,830L436,842Q300,874 172,850Z', '#f1f6f6') +
    at(
      394,
      830,
      1.05,
      fill('M-34,6C-40,-30 -20,-56 2,-58C24,-56 40,-30 34,6Z', '#9c7a4a') +
        line('M-24,4L-10,-50M-8,6L-2,-52M8,6L6,-52M22,4L12,-50', '#6e5230', 3) +
        fill('M-42,-50L2,-86L46,-50Q2,-38 -42,-50Z', '#d0a45a') +
        fill('M-26,-64L2,-88L30,-64Q2,-52 -26,-64Z', '#fbfdfb') +
        line('M20,-20L96,-66', '#5a3d26', 4, 'stroke-linecap="round"') +
        line('M96,-66L74,28', '#f6fafa', 1.8),
    ) +
    earth([878, 884, 882, 886, 880, 874], '#cddde4', 14) +
    snowy(40, 920, 1.35) +
    snowy(716, 926, 1.45) +
    fill(
      many(110, () => {
        // Flakes of 1.8 to 5.5, round because both radii are the same.
        const q = rnd(1.8, 5.5);
        // Scattered over nearly the full height and drawn at the end of the scene, so the snow
        // falls in front of trees and fisherman alike. The stones and grass that picture adds for
        // this label still lie over it.
        return flat(Math.round(rnd(0, W)), Math.round(rnd(0, 1500)), q, q);
      }),
      '#ffffff',
      'opacity=".85"',
    ),
);

/**
 * A sword stuck in the ground, its blade reaching 4 below the origin and its pommel about 217
 * above. The two halves of the blade are a lighter and a darker tone of c, which makes the ridge
 * in the middle. The guard hides where blade and grip meet. Turned by an angle it leans around the
 * point where it enters the earth.
 */
const sword = (c = '#b9b3b0') =>
  fill('M-9,4L-10,-150H0V4Z', light(c, 0.3)) +
  fill('M9,4L10,-150H0V4Z', dark(c, 0.3)) +
  rect(-28, -160, 56, 12, '#8a6a34', 'rx="5"') +
  rect(-6, -204, 12, 46, '#4a2c28') +
  oval(0, -208, 9, 9, '#b98d45');
/** Ground 15: the plain of broken swords, under a great setting sun. */
const swordPlain = picture(
  'swords',
  84,
  () =>
    sky('#3f1f30', '#a5403a .28', '#f59a55 .47', '#f7b268') +
    sun(375, 640, 176, '#ffd98a') +
    range(884, summits(5, 150, 120), '#9c4a40', { foot: '#8a4238' }) +
    drift(140, 470, 300, '#ffc07a', 0.6) +
    drift(600, 400, 340, '#ffc07a', 0.5) +
    many(24, (i, t) =>
      stamp(
        sword('#8a5a54'),
        Math.round(t * 750),
        838 + ((i * 7) % 12),
        0.4 + ((i * 13) % 7) * 0.03,
        ((i * 37) % 40) - 20,
        'opacity=".75"',
      ),
    ) +
    at(
      300,
      880,
      0.84,
      `<g transform="rotate(-9)">${fill('M-44,10L-46,-260H0V10Z', '#d3cfca') + fill('M44,10L46,-260H0V10Z', '#7a6f74') + line('M0,-250V0', '#5a4f58', 5) + fill('M-110,-262C-70,-300 70,-300 110,-262C70,-262 60,-250 0,-244C-60,-250 -70,-262 -110,-262Z', down('#e2b454', '#8a5a1c')) + rect(-20, -420, 40, 134, across('#7a3428', '#3a1a1a')) + line('M-20,-306L20,-326M-20,-336L20,-356M-20,-366L20,-386M-20,-396L20,-416', '#d8a845', 6) + oval(0, -436, 34, 30, '#c9953c') + oval(0, -436, 15, 13, '#c9472f')}</g>`,
    ) +
    at(
      520,
      884,
      0.9,
      `<g transform="rotate(14)">${fill('M-42,10V-150L-20,-132L-6,-176L0,-160V10Z', '#c4bfbb') + fill('M42,10V-190L22,-150L0,-160V10Z', '#6b6168')}</g>`,
    ) +
    earth([876, 868, 874, 870, 876, 870], '#95604c') +
    [
      [60, 916, 1.1, -12],
      [132, 900, 0.8, 9],
      [664, 902, 0.85, -8],
      [712, 926, 1.15, 12],
      [196, 896, 0.6, 20],
      [600, 894, 0.6, -18],
    ]
      .map(([x, y, k, a]) => oval(x, y, 30 * k, 7 * k, '#5a3430', 'opacity=".5"') + stamp(sword(), x, y, k, a))
      .join('') +
    fill(
      many(26, () => {
        // Glowing sparks, with one value for both radii so that they are round.
        const q = rnd(1.5, 4);
        // They float between 420 and 1100, across the sky and in front of the swords, and are
        // drawn before the dark foot of the picture dims the lower ones.
        return flat(rnd(0, W), rnd(420, 1100), q, q);
      }),
      '#ffdf9a',
      'opacity=".8"',
    ) +
    shade(1100, '#3f1f30', 0.4),
);

/** Ground 16: the ridge of the thunder god and his drum, in a storm. */
const thunderRidge = picture(
  'drum',
  85,
  () =>
    sky('#101f2c', '#25485a .3', '#7fa59a .5', '#7fa59a') +
    haze(375, 420, 380, 260, '#fff0a0', 0.5) +
    many(22, i => {
      // 12.566 is two full turns, so the 22 clouds make an outer ring of eleven and then an inner
      // ring of eleven.
      const a = (i / 22) * 12.566,
        r = i < 11 ? 1.25 : 0.9;
      // The dark outer ring comes first and reaches 525 by about 213 around 375,240; the lighter
      // inner one lies over it. The gap in the middle lets the yellow haze drawn before them shine
      // through.
      return lump(
        Math.round(375 + Math.cos(a) * 420 * r),
        Math.round(240 + Math.sin(a) * 170 * r),
        140 * r,
        60 * r,
        i < 11 ? '#1f3442' : '#33566a',
      );
    }) +
    bolt(170, 330, 60, 700, 5).replaceAll('#b9a0ff', '#ffe27a').replaceAll('#d5c8ff', '#fff0a8') +
    bolt(600, 320, 696, 700, 6).replaceAll('#b9a0ff', '#ffe27a').replaceAll('#d5c8ff', '#fff0a8') +
    range(870, summits(7, 250, 50), '#3f6470', { round: 1.3 }) +
    mist(690, 180, '#b9d6c4', 0.5) +
    crag(375, 890, 470, 170, '#55707a', {
      n: 3,
      moss: '#7d9484',
      grow: {
        // The height comes from the crag but the place across is fixed at 375 and not taken from
        // the point, so the drum stays in the middle of the picture whatever shape the rock has.
        // Lowering it by 6 sets its legs into the stone.
        1: (_x, y) =>
          at(
            375,
            y + 6,
            0.84,
            line('M-132,6L-96,-250M132,6L96,-250', '#5a3a2c', 24, 'stroke-linecap="round"') +
              line('M-150,-250H150', '#7a4a34', 24, 'stroke-linecap="round"') +
              `<circle cy="-128" r="124" fill="#8f2b1b"/><circle cy="-128" r="112" fill="none" stroke="#ffd65c" stroke-width="9" stroke-dasharray=".1 25" stroke-linecap="round"/><circle cy="-128" r="98" fill="${down('#fff3d2', '#d3bd90')}"/>` +
              fill('M14,-206L-46,-118H-8L-24,-50L46,-144H6Z', '#e0a02c', 'stroke="#a8641c" stroke-width="4" stroke-linejoin="round"') +
              line('M-124,-256L-146,-300M124,-256L146,-300', '#d8a845', 12, 'stroke-linecap="round"'),
          ),
      },
    }) +
    earth([882, 872, 878, 872, 880, 876], '#728488') +
    bare(60, 910, 1.45, '#1c2428', 6) +
    bare(700, 908, 1.3, '#1c2428', 2) +
    flame(66, 722, 0.7) +
    flame(706, 738, 0.6) +
    rock(150, 912, 100, 48, '#5f747a', 2) +
    rock(610, 914, 110, 54, '#5f747a') +
    rain(80, '#dff0ea', 0.4, -22) +
    shade(1050, '#101f2c', 0.5),
);

/** Ground 17: the lake into which the moon has sunk. */
const moonLake = picture(
  'moon',
  86,
  () =>
    sky('#0c1638', '#1f3a70 .3', '#6f8fc0 .5', '#6f8fc0') +
    stars(60, 560) +
    range(770, summits(6, 210, 80), '#2c4a7c') +
    mist(600, 170, '#a9c3e6', 0.4) +
    `<circle cx="375" cy="690" r="330" fill="${glow('#fffbe0aa', '#cfe0ff .5', '#cfe0ff00')}"/><circle cx="375" cy="690" r="186" fill="${down('#fffdf0', '#f3ecc4 .6', '#d9dcc8')}"/>` +
    fill(flat(310, 620, 34, 28) + flat(440, 590, 22, 18) + flat(420, 680, 44, 34) + flat(270, 700, 18, 14), '#dfdcb8', 'opacity=".7"') +
    rect(0, 764, W, 140, down('#dfe6ea', '#6f95c8 .2', '#2c4f8a')) +
    fill('M197,764A186,112 0 0 0 553,764Z', '#fff9dc', 'opacity=".5"') +
    glints(50, 375, 770, 100, 180, '#fffbe6', 0.9) +
    [-1, 1]
      .map(s =>
        at(
          s < 0 ? 0 : W,
          0,
          [-s, 1],
          line('M-10,806Q90,786 186,806', '#c9d3e0', 12) +
            line('M-10,784Q90,764 186,784', '#e6ecf2', 4) +
            line('M20,780V830M60,774V836M100,772V838M140,776V838M180,786V838', '#8f9fb8', 7) +
            line('M166,842V800M254,842V800', '#4a5a78', 9) +
            hall(210, 812, 96, 44, {
              bays: 3,
              base: 6,
              tile: '#3a5a8c',
              post: '#5a6a8a',
              paper: ['#fff0b8', '#f3c06a'],
              rise: 0.4,
              ridge: 0.2,
            }),
        ),
      )
      .join('') +
    earth([866, 874, 880, 882, 880, 874, 866], '#7f92b4') +
    lotus(90, 872, 0.75) +
    lotus(170, 884, 0.5) +
    lotus(650, 874, 0.8) +
    lotus(576, 886, 0.5, 0) +
    reeds(30, 916, 0.9, '#3a5a78') +
    reeds(722, 918, 1, '#3a5a78') +
    fill(
      many(30, () => {
        // The same value for width and height makes round fireflies, 2 to 4.5 in size.
        const q = rnd(2, 4.5);
        // They hover from 640 to 1080, over the moon's reflection and the near shore, with 20 kept
        // free at the sides.
        return flat(rnd(20, 730), rnd(640, 1080), q, q);
      }),
      '#fff3a8',
      'opacity=".85"',
    ) +
    shade(1050, '#0c1638', 0.5),
);

/**
 * A branch of coral with its root at 0,0, about 138 high: one thick stroke for the limbs and a
 * thin lighter one along their left for the light. The second path follows the first by hand, so
 * both must be changed together. flip is 1 or -1 and turns it round.
 */
const coral = (x, y, k, c, flip = 1) =>
  stamp(
    line(
      'M0,0C-4,-40 4,-70 -2,-120M-2,-40C-30,-50 -40,-70 -42,-104M-26,-56C-50,-60 -62,-70 -66,-90M0,-56C26,-62 40,-84 40,-116M26,-74C46,-76 58,-88 62,-104M-1,-92C12,-104 16,-120 16,-138',
      c,
      14,
      'stroke-linecap="round"',
    ) +
      line(
        'M-4,-6C-8,-40 0,-70 -6,-116M-45,-102C-44,-80 -34,-58 -14,-48M37,-112C36,-90 26,-70 6,-62',
        light(c, 0.45),
        3.5,
        'stroke-linecap="round"',
      ),
    x,
    y,
    [k * flip, k],
  );
/** Ground 18: the shore of the last sea, where a whale has left its bones. */
const lastSea = picture(
  'sea',
  87,
  () =>
    sky('#0f4a5c', '#3f9a9c .28', '#d9eebc .47', '#d9eebc') +
    sun(375, 560, 92, '#fffbd0') +
    drift(150, 430, 320, '#e6f5d8', 0.5) +
    drift(610, 370, 300, '#e6f5d8', 0.5) +
    birds(520, 460, 1, '#1f5a60') +
    rect(0, 660, W, 230, down('#bfe6cf', '#3fa59c .2', '#0f5f6c')) +
    glints(50, 375, 668, 130, 130, '#fffde0', 0.85) +
    many(13, (i, t) =>
      stamp(
        surge,
        Math.round(((i * 0.618) % 1) * 800 - 20),
        Math.round(716 + 120 * t),
        [(i % 2 ? 1 : -1) * (0.4 + t * 0.6), 0.4 + t * 0.5],
        0,
        'opacity=".8"',
      ),
    ) +
    crag(40, 770, 230, 330, '#2f6a70', { n: 4, lean: -0.5, moss: '#5f9a80' }) +
    crag(720, 770, 230, 400, '#2a626a', { n: 4, lean: 0.5, moss: '#5f9a80' }) +
    haze(50, 770, 190, 18, '#ffffff', 0.8) +
    haze(710, 770, 190, 18, '#ffffff', 0.8) +
    earth([828, 834, 838, 832, 838, 834, 828], '#a8b49a') +
    line(
      soft([
        [-10, 828],
        [118, 834],
        [247, 838],
        [375, 832],
        [503, 838],
        [632, 834],
        [760, 828],
      ]),
      '#f6fbf0',
      10,
      'opacity=".85"',
    ) +
    [
      [0.52, 838, 0.75],
      [0.72, 856, 0.86],
      [1, 884, 1],
    ]
      .map(([k, y, o]) => {
        // One pair of ribs. k shrinks width and height together, and o shifts the colour towards
        // the haze for the farther pairs. The list runs from the farthest to the nearest, so the
        // nearest, 430 high, overlaps the others.
        const w = 250 * k,
          h = 430 * k,
          c = mix('#b9cdb8', '#fdf7e2', o);
        // A rib goes up its outer side to a tip 8 from the middle and comes back along the inner
        // side, which leaves it thick at the foot and thin at the top. s mirrors it, and the right
        // one is darker, away from the light. The oval of the spine is drawn after both and covers
        // the gap of 16 between the tips.
        return (
          [-1, 1]
            .map(s =>
              fill(
                `M${375 + s * w * 0.8},${y}C${375 + s * w * 1.35},${y - h * 0.5} ${375 + s * w * 0.8},${y - h} ${375 + s * 8},${y - h * 1.04}C${375 + s * w * 0.6},${y - h * 0.9} ${375 + s * w * 1.05},${y - h * 0.45} ${375 + s * w * 0.66},${y}Z`,
                s < 0 ? c : dark(c, 0.2),
              ),
            )
            .join('') + oval(375, y - h * 1.03, 30 * k, 20 * k, c)
        );
      })
      .join('') +
    coral(90, 916, 1.1, '#d9574a') +
    coral(160, 906, 0.7, '#e8935a', -1) +
    coral(668, 916, 1.15, '#c9508a') +
    coral(602, 906, 0.65, '#d9574a') +
    rock(36, 926, 90, 44, '#4f7a7a') +
    rock(728, 928, 80, 50, '#4f7a7a', 3) +
    at(
      250,
      930,
      0.5,
      fill('M-40,10C-50,-30 -20,-56 0,-56S50,-30 40,10Z', '#fbe6d0') + line('M0,8V-54M-6,8L-28,-44M6,8L28,-44', '#d9a08a', 5),
    ) +
    shade(1050, '#0f4a5c', 0.45),
);

/** Ground 19: the terrace above the clouds from which stars are picked, before daybreak. */
const starTerrace = picture('stars', 88, () => {
  // An ellipse outline without a centre of its own, so it lies around the origin and has to be
  // used inside a group that sets the place. The turn goes around the same point, which lets rings
  // of different tilt share one centre.
  const ring = (rx, ry, a, w, c = '#f0c860') =>
    `<ellipse rx="${rx}" ry="${ry}" fill="none" stroke="${c}" stroke-width="${w}" transform="rotate(${a})"/>`;
  // The band of stars is drawn level inside a group turned by -28, so its haze and its sixty
  // points tilt together. The great instrument is a set of rings around 375,592 that comes after
  // its stand, covering the tips of the arms. The rings on the floor are flattened to about 0.3 of
  // their width to lie on the paving.
  return (
    sky('#141238', '#3f2f70 .26', '#b86a9a .42', '#ffcfa6 .52') +
    at(
      375,
      300,
      1,
      `<g transform="rotate(-28)">${
        oval(0, 0, 640, 100, glow('#e6d5ff77', '#a58ae044 .5', '#a58ae000')) +
        fill(
          many(60, () => {
            const q = rnd(1, 2.6);
            return flat(rnd(-440, 440), rnd(-34, 34), q, q);
          }),
          '#fff3d2',
          'opacity=".8"',
        )
      }</g>`,
    ) +
    stars(120, 640) +
    fill(
      [
        [150, 300],
        [600, 250],
        [500, 400],
        [90, 470],
        [670, 460],
        [280, 210],
      ]
        .map(([x, y], i) => {
          // The size cycles through 13, 19 and 25, so neighbouring stars in the list differ.
          const r = 13 + (i % 3) * 6;
          // A four-pointed star: four curves from point to point whose control point is the star's
          // own centre, which pulls the sides far inwards.
          return `M${x},${y - r}Q${x},${y} ${x + r},${y}Q${x},${y} ${x},${y + r}Q${x},${y} ${x - r},${y}Q${x},${y} ${x},${y - r}Z`;
        })
        .join(''),
      '#fff8dc',
    ) +
    cloud(90, 720, 1.4, '#f3b9c0') +
    cloud(660, 700, 1.5, '#f3b9c0') +
    cloud(380, 770, 1.9, '#ffd5c4') +
    cloud(40, 820, 1.9, '#ffe3d0') +
    cloud(720, 820, 1.9, '#ffe3d0') +
    haze(375, 560, 250, 250, '#ffe9a8', 0.5) +
    rail(884, '#b3aed2', 125, 0.9) +
    paving(880, '#8d89b4') +
    at(
      375,
      912,
      1,
      stairs(0, 0, 360, -62, 250, 4, '#a9a5cc') +
        fill('M-86,-62L-58,-110H58L86,-62Z', across('#d5d0ee', '#75709c')) +
        fill('M-20,-110L-12,-176H12L20,-110Z', P.goldDeep) +
        line('M-56,-108C-120,-130 -160,-190 -140,-262M56,-108C120,-130 160,-190 140,-262', '#c9953c', 14, 'stroke-linecap="round"'),
    ) +
    at(
      375,
      592,
      1,
      ring(150, 150, 0, 15, '#c9953c') +
        ring(150, 150, 0, 5) +
        ring(146, 46, -24, 11) +
        ring(146, 52, 38, 9, '#e2b454') +
        ring(52, 146, 12, 9, '#c9953c') +
        line('M-110,-122L110,122', '#fff0b4', 5) +
        oval(0, 0, 58, 58, glow('#ffffff', '#fff0b4 .5', '#fff0b400')) +
        oval(0, 0, 24, 24, '#fffbe0'),
    ) +
    at(
      375,
      1110,
      1,
      `<g opacity=".35">${
        ring(300, 92, 0, 5, '#ffe9b0') +
        ring(270, 82, 0, 2.5, '#ffe9b0') +
        line(
          many(8, i => {
            const a = i * 0.785;
            return `M${Math.round(Math.cos(a) * 90)},${Math.round(Math.sin(a) * 27)}L${Math.round(Math.cos(a) * 270)},${Math.round(Math.sin(a) * 82)}`;
          }),
          '#ffe9b0',
          3,
        )
      }</g>`,
    ) +
    shade(1050, '#1f1a48', 0.5)
  );
});

// one block of a crag, with a level top to build on
const ledge = (l, r, t, y, c, moss = '#7fa873') => {
  // The near corner of the block, at 62 % of the way from left to right. Everything to the left of
  // it is the lit face and everything to the right the shaded one. For 150 to 306 it lies at about
  // 247.
  const m = l + (r - l) * 0.62;
  // Top at t, foot at y. The two faces meet at the corner, 14 lower than the outer edges, which
  // shows the top as seen from slightly above. The darker moss is drawn first and reaches 8 to 9
  // further down, so it remains as the thickness of the turf under the bright top.
  return (
    fill(`M${l},${y}V${t}L${m},${t + 14}V${y}Z`, down(light(c, 0.22), dark(c, 0.2))) +
    fill(`M${r},${y}V${t}L${m},${t + 14}V${y}Z`, down(dark(c, 0.18), dark(c, 0.35))) +
    fill(`M${l - 2},${t - 2}L${m - 20},${t - 16}L${r + 2},${t - 2}V${t + 7}L${m},${t + 22}L${l - 2},${t + 7}Z`, dark(moss, 0.25)) +
    fill(`M${l - 2},${t - 2}L${m - 20},${t - 16}L${r + 2},${t - 2}L${m},${t + 14}Z`, moss)
  );
};
/** Ground 20: the dragon gate on top of its falls, at sunrise. */
const dragonGate = picture(
  'gate',
  89,
  () =>
    sky('#1f6478', '#7fc0b8 .26', '#ffe6a0 .44', '#ffe6a0') +
    oval(375, 470, 420, 420, glow('#fffbe0', '#ffe9a0 .35', '#ffe9a000')) +
    fill(
      many(12, i => {
        // Twelve rays like those of the palace, a twelfth of a turn apart and 0.16 wide.
        const a = (i / 12) * 6.283 + 0.1,
          b = a + 0.16;
        // The rays start at 375,470, the centre of the glow, and are 800 long. Whatever reaches
        // below the horizon is covered by the rocks, water and ground drawn after them. Rounding
        // keeps the path short.
        return `M375,470L${Math.round(375 + 800 * Math.cos(a))},${Math.round(470 + 800 * Math.sin(a))}L${Math.round(375 + 800 * Math.cos(b))},${Math.round(470 + 800 * Math.sin(b))}Z`;
      }),
      '#fffbe4',
      'opacity=".25"',
    ) +
    range(860, summits(6, 380, 70), '#8fbfb0') +
    mist(600, 200, '#fff3cc', 0.8) +
    rect(250, 628, 250, 30, '#9fd3cc') +
    ledge(150, 306, 632, 880, '#6d9290') +
    ledge(444, 600, 632, 880, '#64888a') +
    falls(375, 630, 150, 236) +
    crag(40, 890, 380, 470, '#567a7a', { n: 5, lean: -0.6, grow: { 3: (x, y) => pine(x, y, 0.62) } }) +
    crag(716, 890, 380, 500, '#4f7274', { n: 5, lean: 0.6, grow: { 1: (x, y) => pine(x, y, 0.62, -1) } }) +
    portal(375, 634, 370, 220, { tile: '#c98f2a', c: '#d9cdb0', board: '#b8432c' }) +
    rect(0, 838, W, 60, down('#dff2e6', '#5fa8a4')) +
    many(9, (i, t) => stamp(surge, Math.round(t * 760), 866 + (i % 3) * 9, [(i % 2 ? 1 : -1) * 0.7, 0.62])) +
    haze(375, 850, 300, 44, '#ffffff', 0.95) +
    at(548, 664, 1, `<g transform="rotate(-52)">${carp(0, 0, 0.7)}</g>`) +
    at(228, 770, 1, `<g transform="rotate(-128) scale(1 -1)">${carp(0, 0, 0.46)}</g>`) +
    fill(
      many(22, i => {
        // Spray of 2.5 to 7, thrown up where the two carps leap.
        const q = rnd(2.5, 7);
        // Odd drops fall between 470 and 570, even ones between 190 and 290, each cloud under one
        // of the fish. If a fish is moved, its range has to follow.
        return flat(i % 2 ? rnd(470, 570) : rnd(190, 290), rnd(780, 846), q, q);
      }),
      '#ffffff',
      'opacity=".9"',
    ) +
    earth([884, 880, 876, 880, 884], '#86a096') +
    fill(flat(190, 960, 130, 12) + flat(560, 1010, 140, 14) + flat(340, 1180, 170, 16), '#d3efe4', 'opacity=".35"') +
    rock(60, 926, 140, 66, '#64807c') +
    rock(700, 930, 130, 74, '#64807c', 3),
);

/** The land of the stages in its seasons. */
const lands = {
  spring: {
    air: ['#6fa3a8', '#cfdcd0', '#fbe9dc'],
    far: '#b3c6c0',
    near: '#84a8a0',
    ground: '#a5bd7c',
    leaf: ['#f0a9b4', '#f4c3c4', '#e58da0'],
    pond: '#86c2bb',
    tile: '#4d6f70',
  },
  green: {
    air: ['#4f837c', '#b8d2c1', '#f4e8c8'],
    far: '#93b7aa',
    near: '#5d9185',
    ground: '#8fae74',
    leaf: ['#5b9470', '#7aa765', '#4c8468'],
    pond: '#7fb9ac',
    tile: '#2c5652',
  },
  autumn: {
    air: ['#6b8f9f', '#d8d6c2', '#fbe6bd'],
    far: '#b5b3a4',
    near: '#9c8a70',
    ground: '#b9a862',
    leaf: ['#d99a24', '#c9652f', '#e0b040'],
    pond: '#86b0a6',
    tile: '#5f6a66',
  },
  sand: {
    air: ['#2f8fa8', '#a3d6cf', '#fdeebb'],
    far: '#e3c088',
    near: '#d3a566',
    ground: '#dfb878',
    leaf: ['#a8a04c', '#c9a23c', '#8f9a50'],
    pond: '#5fb3b0',
    tile: '#b07c4a',
  },
  snow: {
    air: ['#7f98aa', '#c6d5dc', '#eef2ef'],
    far: '#f1f6f6',
    near: '#b9cdd6',
    ground: '#d2e0e6',
    pond: '#a3c6d4',
    tile: '#eef4f5',
  },
  night: {
    air: ['#101a3c', '#2f4a7c', '#8aa3c9'],
    far: '#4a6796',
    near: '#304a78',
    ground: '#4a6d8c',
    leaf: ['#2c5a68', '#35687a', '#264c60'],
    pond: '#a9c3e6',
    tile: '#2f4a66',
  },
};
/** The path of stages through the land, up to the last tower. */
const stageMap = season =>
  picture(`map-${season}`, 31, () => {
    // The palette of the season, looked up while drawing, so a season missing from lands fails at
    // that moment. Snow has no leaf entry, which works because leaf is read just for trees and
    // bushes and both are skipped in snow. The road starts at 375,1660, below the picture, so that
    // it enters over the lower edge, and then follows stops, imported from the hub's own road so
    // that picture and stage points agree.
    const {
        air: [a, b, c],
        far,
        near,
        ground,
        leaf,
        pond,
        tile,
      } = lands[season],
      night = season === 'night',
      snow = season === 'snow',
      bed = night ? '#a9b4c4' : snow ? '#f6ead0' : '#ecdcb2',
      river = [
        [-20, 940],
        [140, 985],
        [330, 950],
        [520, 925],
        [780, 975],
      ],
      road = [[375, 1660], ...stops],
      things = [];
    // Tells whether something with its foot at x, y and size k would hide the road. The road is
    // tested at every stop and half way to the next, which is enough because the margins are wide.
    const isOnRoad = (x, y, k) =>
      road.some(([x1, y1], i) => {
        // The last stop has no successor, so it is compared with itself and both samples fall on
        // the same point.
        const [x2, y2] = road[i + 1] ?? [x1, y1];
        // The zone is uneven: 150 * k upwards, since a tree covers the road behind it, but just 40
        // downwards. Sideways it is 90 * k + 24. For k = 0.7 that is 87 to either side and 105 up.
        return [0, 0.5].some(
          t => Math.abs(x1 + (x2 - x1) * t - x) < 90 * k + 24 && y1 + (y2 - y1) * t > y - 150 * k && y1 + (y2 - y1) * t < y + 40,
        );
      });
    // The count is the number of tries; places that fail the test below are not replaced. Sand
    // gets fewer tries and so looks emptier.
    for (let i = 0; i < (season === 'sand' ? 60 : 110); i++) {
      // All random values are drawn before any test, so every try uses the same number of them
      // here. sizeAt gives the scale for a height, the same measure the road's width uses, and so
      // plants and road shrink together.
      const x = rnd(0, W),
        y = rnd(640, 1620),
        k = sizeAt(y),
        q = rnd();
      // Keeps clear of the road, of the river's band from 900 to 1000, and of a circle around each
      // of the two halls that are added after the loop. Moving the river or a hall means changing
      // the numbers here as well.
      if (isOnRoad(x, y, k * 0.7) || Math.abs(y - 950) <= 50 || Math.hypot(x - 110, y - 870) <= 90 || Math.hypot(x - 655, y - 1140) <= 110)
        continue;
      // The stone's colour is mixed with the ground so that it fits the season. It is built for
      // every accepted place, even when a plant or bush is chosen in the end.
      const stone = rock(x, y, 80 * k, 50 * k, mix('#8d988c', ground, 0.3), (i % 3) + 1);
      // In snow a fir takes the place of the tree. Its scale of 0.54 instead of 0.62 allows for
      // its different size.
      const plant = snow ? snowy(x, y, k * 0.54) : tree(x, y, k * 0.62, leaf[i % 3], (i % 3) + 1);
      // Below 0.6 a plant, from there to 0.8 a bush, above that a stone. In snow there are no
      // bushes, so everything from 0.6 up is a stone. The foot's y goes along as the key for
      // standing.
      things.push([y, q < 0.6 ? plant : q < 0.8 && !snow ? bush(x, y, k * 0.6, leaf[1]) : stone]);
    }
    // The halls join the list with their own heights, so trees further down are placed in front of
    // them and those further up behind.
    things.push([1150, hall(655, 1150, 120, 40, { bays: 3, base: 6, tile })], [880, hall(105, 880, 84, 28, { bays: 3, base: 5, tile })]);
    // River before road, so that the road crosses over it, then the bridge with its rails at the
    // crossing, then everything that stands. Both ribbons are drawn twice, the wider one first as
    // an edge. The road is 34 * sizeAt(y) wide and so narrows towards the tower. The last two
    // drifts lie over the things and soften the far end of the land.
    return (
      sky(a, `${b} .2`, `${c} .33`, c) +
      (night ? stars(40, 420) : '') +
      sun(180, 360, 46, night ? '#eef4e4' : '#fff3d2') +
      range(600, summits(6, 300, 76), far) +
      mist(430, 150, c) +
      range(
        620,
        [
          [90, 170, 90],
          [640, 190, 100],
          [400, 90, 150],
        ],
        near,
      ) +
      crag(400, 640, 230, 120, mix('#7d8f86', near, 0.4), { n: 6 }) +
      pagoda(400, 536, 74, 4, { tile }) +
      mist(540, 120, c, 0.7) +
      earth([640, 630, 612, 606, 610, 626, 640], ground, 20) +
      ribbon(river, () => 37, light(pond, 0.6)) +
      ribbon(river, () => 29, pond) +
      ribbon(road, y => 34 * sizeAt(y) + 5, dark(ground, 0.3)) +
      ribbon(road, y => 34 * sizeAt(y), bed) +
      line('M566,985Q596,955 600,912', '#9c7040', 38, 'stroke-dasharray="7 3"') +
      line('M551,972Q578,946 581,910M581,999Q616,962 620,912', '#6a4528', 6, 'stroke-linecap="round"') +
      standing(things) +
      drift(90, 640, 240, light(c, 0.3)) +
      drift(690, 700, 220, light(c, 0.3))
    );
  });

/**
 * The battle ground of each chapter, by the name its picture has in the game.
 * @type {Readonly<Record<string, Scene>>}
 */
export const grounds = {
  bg_bridge: villageBridge,
  bg_river: reedMarsh,
  bg_garden: peachVillage,
  bg_pass: crowRidge,
  bg_street: rainTown,
  bg_bamboo: bambooSea,
  bg_temple: egretAcademy,
  bg_siege: lockPass,
  bg_festival: scaleCity,
  bg_temple2: twinTrees,
  bg_bridge2: paperLane,
  bg_poison: poisonValley,
  bg_sand: sandPost,
  bg_snow: frozenRiver,
  bg_ruin: swordPlain,
  bg_thunder: thunderRidge,
  bg_lake_moon: moonLake,
  bg_sea: lastSea,
  bg_isle_dawn: starTerrace,
  bg_rapids: dragonGate,
};
/**
 * Where the landmark of a ground begins, from above.
 * @type {Readonly<Record<string, number>>}
 */
export const landmarks = {
  bg_bridge: 570,
  bg_river: 560,
  bg_garden: 580,
  bg_pass: 226,
  bg_street: 500,
  bg_bamboo: 580,
  bg_temple: 560,
  bg_siege: 590,
  bg_festival: 550,
  bg_temple2: 400,
  bg_bridge2: 560,
  bg_poison: 510,
  bg_sand: 512,
  bg_snow: 590,
  bg_ruin: 484,
  bg_thunder: 460,
  bg_lake_moon: 530,
  bg_sea: 418,
  bg_isle_dawn: 420,
  bg_rapids: 366,
};
/**
 * All backgrounds by name.
 * @type {Readonly<Record<string, Scene>>}
 */
export const scenes = {
  lake,
  title,
  battleRiver,
  battleBamboo,
  battlePass,
  battleTemple,
  battleBridge,
  challengePeak,
  rapidsTower,
  ruinedTower,
  clanHall,
  scrollStudy,
  treasureVault,
  stableYard,
  petGarden,
  recruitInn,
  escortYard,
  arena,
  isleDawn,
  isleDusk,
  isleMoon,
  siegeWall,
  palaceOfFame,
  festivalNight,
  shopStreet,
  tribulation,
  storm,
  plain,
  villageBridge,
  reedMarsh,
  peachVillage,
  crowRidge,
  rainTown,
  bambooSea,
  egretAcademy,
  lockPass,
  scaleCity,
  twinTrees,
  paperLane,
  poisonValley,
  sandPost,
  frozenRiver,
  swordPlain,
  thunderRidge,
  moonLake,
  lastSea,
  starTerrace,
  dragonGate,
  ...Object.fromEntries(Object.keys(lands).map(season => [`stage_${season}`, stageMap(season)])),
};

// ---- The logo
/**
 * The name of the game on a stroke of ink, with hook and seal: 700 x 320 on clear ground. Its letters are outlines: render it like any picture, no font is needed.
 * @type {(prefix?: string) => string}
 */
export const logo = (prefix = 'logo') =>
  paint(prefix, 77, 700, 320, () => {
    // word draws the four letters at fixed places and sizes and is called twice below: first in
    // ink with a stroke of 13, then with the gradient and no stroke. As half of a stroke lies
    // outside the outline, an ink rim of 6.5 remains around the bright letters.
    const ink = '#14302d',
      word = (c, more) =>
        [
          ['一', 104, 144, 160],
          ['竿', 246, 146, 198],
          ['江', 412, 160, 196],
          ['湖', 572, 146, 222],
        ]
          .map(([a, x, y, s]) => letter(a, x, y, s, c, more))
          .join('');
    // a broad dry brush: bristles begin and end where they like
    const brush = many(30, (i, t) => {
      // u runs over the brush from -1 at the upper bristle to 1 at the lower, and v from 98 to
      // 254. The u * u terms pull the outer bristles in at both ends, which rounds the stroke. At
      // the right every third bristle may stop up to 110 short and the others up to 44, so that
      // end looks dry and torn.
      const u = t * 2 - 1,
        v = 176 + u * 78,
        a = 34 + u * u * 46 + rnd(-30, 26),
        b = 668 - u * u * 60 - rnd(0, 110) * (i % 3 ? 0.4 : 1);
      // One bristle: a slight arch that ends 26 higher than it starts, which gives the whole
      // stroke its upward swing.
      return line(`M${a},${v + 12}Q350,${v - 12} ${b},${v - 14}`, ink, rnd(5, 9), 'stroke-linecap="round"');
    });
    // The brush lies at the bottom, then splashes, ink letters, bright letters, hook and seal. The
    // finished text goes through the replacement at the end, which cuts numbers with two or more
    // decimals to one, so 12.34 becomes 12.3. Fine values in this drawing are affected as well, so
    // a detail that depends on a second decimal would be lost.
    return (
      brush +
      fill(flat(28, 262, 5, 4) + flat(668, 96, 6, 5) + flat(686, 112, 3, 3) + flat(46, 278, 3, 2), ink) +
      word(ink, `stroke="${ink}" stroke-width="13" stroke-linejoin="round"`) +
      word(down('#fffdf4', '#fff0c8 .45', '#eebd58')) +
      line('M46,160V226', '#fff0c8', 2.2) +
      line('M46,232v26a15,15 0 0 0 30,0v-10l-9,9', P.gold, 5.5, 'stroke-linejoin="round" stroke-linecap="round"') +
      `<circle cx="46" cy="229" r="5" fill="none" stroke="${P.gold}" stroke-width="3.5"/>` +
      at(
        668,
        274,
        0.82,
        rect(-28, -28, 56, 56, '#c9371f', 'rx="7" transform="rotate(4)"') +
          rect(-23, -23, 46, 46, 'none', 'rx="4" stroke="#ffe9cf" stroke-width="2"') +
          letter('钓', 0, 0, 42, '#fff3e0'),
      )
    );
  }).replace(/\d*\.\d\d+/g, n => `${+(+n).toFixed(1)}`);
