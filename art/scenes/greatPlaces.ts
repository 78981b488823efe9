/*
 * Composes an arena, an isle in three moods, a besieged wall and a palace as SVG strings whose
 * pieces are painted in the order they are joined. The isles share a single composition and differ
 * through a table of colours and a few tests on the mood. Many parts are mirrored about x = 375 by
 * hand or as 750 - x, as with the arena flags, where 4 pairs with 746; moving one side means
 * moving the other. Shapes that share a centre, such as a glow and its rays, repeat its numbers,
 * so these too must change together.
 */
import { blend as mix } from '../kit/hand';
import { across, at, dark, down, fill, flat, glow, line, many, oval, rect, rnd, W } from '../kit/landscape/canvas';
import { brick, crag, stairs } from '../kit/landscape/ground';
import { hall, pagoda } from '../kit/landscape/houses';
import { bush, lump, pine, rock, tree } from '../kit/landscape/plants';
import { birds, cloud, drift, glints, haze, mist, range, sky, sun } from '../kit/landscape/sky';
import { brazier, drum, flag, letter } from '../kit/landscape/things';
import { P } from '../kit/style';
import { boards, earth, paving, rail, summits, wall, water } from './parts';
import { carpet, post } from './rooms';
import { picture } from './scene';

/** The arena. */
export const arena = picture(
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

/** Sky from top to horizon, sun or moon, stone, moss, mist, water and its depth. */
const moods = {
  dawn: ['#3f7680', '#a9cfc4', '#f6e9c6', '#fff3d2', '#7d9a90', '#8ab37c', '#dfe8cf', '#6fb0a4', '#215058'],
  dusk: ['#4b3557', '#c9706a', '#ffd49a', '#ffe3a8', '#8d6f74', '#b59a62', '#ffd9a6', '#c07a72', '#3d2c4a'],
  moon: ['#0e1a30', '#2c4a68', '#86a6ae', '#eef4e4', '#46617a', '#4f8a86', '#9dbcc0', '#2f5670', '#0d1b30'],
} as const;
/**
 * Makes the picture for one mood; the name carries the mood, while the number 62 is the same for
 * all three. The parameter type admits just the keys of moods, so a new mood needs a row in that
 * table first.
 */
const isle = (mood: keyof typeof moods) =>
  picture(`isle-${mood}`, 62, () => {
    // The row is unpacked by position, so its nine colours must keep their order: two swapped
    // strings would still compile and simply paint wrongly. The leaf colour blends a fixed green
    // with the mood's deep water, which lets the plants follow the light.
    const [a, b, c, light, stone, moss, m, w, deep] = moods[mood],
      leaf = mix('#2c5d4c', deep, 0.25);
    // Sun and glints each choose x = 230 for dusk and 530 otherwise; both tests must agree or the
    // reflection leaves its light. The tall crag comes before the low, wide one, whose top
    // therefore covers its foot, and the last hazes veil the waterline.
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
          // The 1 is spelled out because the leaf colour comes after it in the argument list.
          0: (x, y) => pine(x, y, 0.5, 1, leaf),
          // Sets the pagoda 4 below the given point, so y = 600 becomes 604 and no gap shows under
          // its base. The empty object on the other moods leaves the tile to pagoda itself.
          2: (x, y) => pagoda(x, y + 4, 104, 3, mood === 'moon' ? { tile: '#2c4a5c' } : {}),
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
              // One draw serves both radii, which keeps each spot round; two draws would give
              // ovals.
              const q = rnd(1.5, 3.5);
              // The 26 spots are joined into a single path, so one colour and one opacity cover
              // them all.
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
export const isleDawn = isle('dawn'),
  isleDusk = isle('dusk'),
  isleMoon = isle('moon');

/** The wall of a city under siege. */
export const siegeWall = picture(
  'siege',
  63,
  () =>
    sky('#3a2c34', '#a5563c .28', '#f2b06a .48', '#f2b06a') +
    sun(170, 430, 60, '#ffdc98') +
    range(640, summits(5, 260, 100), '#8f5a4a') +
    mist(420, 200, '#f6c07c', 0.7) +
    `<g opacity=".55">${(
      [
        [690, 560, 40],
        [664, 506, 52],
        [700, 440, 64],
        [660, 372, 78],
        [720, 300, 96],
      ] as const
    )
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
export const palaceOfFame = picture('palace', 64, () => {
  // Here x is the middle and y the top edge, so (375, 846, 150, 130) fills 300 to 450 across and
  // 846 to 976 down. The foot and the rim each reach 8 further out on both sides. The red panel is
  // h - 50 high and its gold border h - 58, so h must stay above 58; the lowest plinth, at 80,
  // leaves 30 and 22.
  const plinth = (x: number, y: number, w: number, h: number) =>
    rect(x - w / 2, y, w, h, across('#fffaf0', '#d9cba8')) +
    rect(x - w / 2 - 8, y + h - 14, w + 16, 14, '#b9a67c') +
    oval(x, y, w / 2 + 8, 15, '#c9a85a') +
    oval(x, y - 4, w / 2 + 4, 13, '#fff3d2') +
    rect(x - w * 0.3, y + 24, w * 0.6, h - 50, '#c9472f', 'rx="5"') +
    rect(x - w * 0.3 + 4, y + 28, w * 0.6 - 8, h - 58, 'none', `stroke="${P.gold}" stroke-width="2.5" rx="4"`);
  // The plinths come last so that they stand in front of stairs and carpet. The glow ends in the
  // horizon colour with zero alpha and so fades without an edge.
  return (
    sky('#6f5a34', '#e0b868 .26', '#fff0c4 .48', '#fff0c4') +
    oval(375, 520, 480, 480, glow('#fffbe4', '#fff0c400')) +
    fill(
      many(12, i => {
        // Twelve rays share a full turn of 6.283, one every 30 degrees; each spans 0.16, about 9
        // degrees.
        const a = (i / 12) * 6.283 + 0.13,
          b = a + 0.16;
        // Each ray is a triangle from the middle of the glow, and its length of 900 carries it
        // past both sides of the picture.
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
