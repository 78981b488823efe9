/*
 * Draws three tower scenes, a peak with stairs, a tower in rapids and a ruin by night, along with
 * an arch, a waterfall and a wave. Each scene joins SVG strings from back to front, so the order
 * of the terms decides what hides what, and haze or cloud is laid over the places where rock meets
 * water or ground. Pines, falls and towers that stand on a crag are handed to it as grow
 * callbacks, which receive the spot to draw at.
 */
import { inTurn } from '../kit/hand';
import { across, at, dark, def, down, fill, light, line, many, rect, rnd, stamp } from '../kit/landscape/canvas';
import { crag, stairs } from '../kit/landscape/ground';
import { pagoda } from '../kit/landscape/houses';
import { bush, grass, pine, rock, strand } from '../kit/landscape/plants';
import { birds, cloud, haze, mist, range, sky, sun } from '../kit/landscape/sky';
import { lantern } from '../kit/landscape/things';
import { earth, shade, summits, water } from './parts';
import { picture } from './scene';

/**
 * A bridge with x, y at the middle of its foot. A quadratic curve rises only half as high as its
 * control point, so the -h * 2 puts the crown at h: w = 190 and h = 40 give a crown 40 high over
 * an opening 91.2 wide and 28.8 high. The three strokes above make the kerb, the dashed posts and
 * the handrail, and their control points must move together with the crown.
 */
export const arch = (x: number, y: number, w: number, h: number, c = '#c9c0a8') =>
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
export const challengePeak = picture(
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
      // The gaps between lantern pairs widen towards the viewer: y is 690, 754, 854, 990 and 1162.
      // t measures the way down the stairs, 0 at y 600 and 1 at 1640, and w goes from 28 to 218,
      // close to half of the widths 56 and 430 given to stairs. Change the stairs and these
      // numbers must change too.
      const y = 690 + i * 46 + i * i * 18,
        t = (y - 600) / 1040,
        k = 0.3 + t * 0.9,
        w = 28 + 190 * t;
      // One post and lantern on either side, set 14 * k outside the steps.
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
 * Falls from y by h, centred on x. Six streaks sit in the middle of six equal strips; each starts
 * within the top 30% and is at most 70% long, so none runs past the foot. The callers pass 866 - y
 * to end the fall at the water, which needs y above 866.
 */
export const falls = (x: number, y: number, w: number, h: number) =>
  rect(x - w / 2, y, w, h, across('#bfe0da', '#ffffff .3', '#d3ece4 .6', '#ffffff'), `rx="${w * 0.2}"`) +
  line(
    many(6, i => `M${x - w / 2 + ((i + 0.5) * w) / 6},${y + rnd(0, h * 0.3)}v${h * rnd(0.3, 0.7)}`),
    '#8fc4bb',
    3,
    'opacity=".7" stroke-linecap="round"',
  ) +
  haze(x, y + h, w * 1.3, 40, '#ffffff', 0.95);
/**
 * One wave around the origin, stamped 26 times by the rapids below with its own place, size and
 * direction.
 */
export const surge =
  fill('M-70,6C-50,-6 -42,-36 -8,-38C16,-39 28,-22 18,-8C14,-20 0,-22 -4,-12C-8,0 24,4 74,6C30,13 -30,13 -70,6Z', '#e6f5ee') +
  line('M-46,4C-34,-6 -28,-22 -8,-26', '#7fc0b8', 3, 'stroke-linecap="round"');
/** The tower in the rapids. */
export const rapidsTower = picture(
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
      // As t goes from 0 to 1, a wave moves from y 905 to 1545, grows from 0.4 to 1.5 and fades
      // from 0.75 to 0.15; the square of t crowds the small ones near the horizon.
      const k = 0.4 + t * 1.1;
      // The fraction of i * 0.618 scatters the waves without chance or clumps: i = 1 lands near x
      // 473 and i = 2 near 156. Even ones are mirrored.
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
export const ruinedTower = picture('ruin', 34, () => {
  // The ragged upper edge bites into the tower, while the lower edge at y 900 lies beneath its
  // foot at 874 and leaves the base whole.
  const torn = def(
      '<clipPath id="@"><path d="M0,900V560L190,520L236,440L276,462L300,452L318,520L352,500L372,566L412,552L430,640L464,626L486,700L560,690L600,900Z"/></clipPath>',
    ),
    old = { tile: '#56656a', post: '#6b5450', paper: ['#2a3538', '#1c2427'] };
  // The loose beams come before the clipped tower and stay outside the clip, so they jut out past
  // the torn edge.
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
      // Sixteen tufts share eight perches on the ruin, so the list is gone through twice.
      const [x, y] = inTurn(
        [
          [170, 735],
          [215, 745],
          [250, 748],
          [200, 628],
          [240, 636],
          [232, 534],
          [470, 744],
          [420, 748],
        ] as const,
        i,
      );
      // With eight perches, an even number, both tufts of a perch get the same colour; the random
      // shift keeps them apart.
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
