/*
 * Composes a ridge of crows, a chained pass and a storm over a great drum, as SVG strings in which
 * later pieces cover earlier ones. Small drawings, the crows and the chain, are shared within a
 * picture, and some crags take functions that place a tree or the drum on top of them. The storm
 * reuses bolt from another scene and turns it yellow by replacing two colour codes in the returned
 * text. That works only while bolt writes exactly those codes: replaceAll changes nothing, and
 * reports nothing, when it finds no match.
 */
import { across, at, down, fill, flat, line, many, rect, stamp } from '../../kit/landscape/canvas';
import { brick, crag } from '../../kit/landscape/ground';
import { hall, roof } from '../../kit/landscape/houses';
import { bare, lump, rock } from '../../kit/landscape/plants';
import { haze, mist, range, sky, sun } from '../../kit/landscape/sky';
import { brazier, flag, flame } from '../../kit/landscape/things';
import { P } from '../../kit/style';
import { earth, rain, shade, summits } from '../parts';
import { picture } from '../scene';
import { bolt } from '../storm';

/**
 * Both birds are single dark paths around an origin near the body. The perched one has its beak on
 * the right, at x = 43, so a negative first factor makes it look left; the pair on the gate roof,
 * at 196 and 262, face each other that way.
 */
const crow = fill('M-34,10L-14,-6C-10,-20 2,-28 12,-26C16,-36 28,-35 31,-28L43,-24L31,-20C29,-6 14,2 0,2Z', '#17171c'),
  flap = fill(
    'M0,0C-10,-4 -30,-26 -62,-24C-44,-14 -30,6 -8,10L-26,22L2,15C20,16 26,8 40,5L26,0C42,-14 46,-32 40,-48C24,-36 12,-18 8,-2Z',
    '#17171c',
  );
/** Ground 4: the ridge of crows and its gate of logs, under a dull red evening. */
export const crowRidge = picture(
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
        // The callback is asked at each point the tree offers and puts a crow where i % 4 is 1.
        // Among those, i % 8 above 4 picks the direction: 1 and 9 look left, 5 and 13 look right.
        // The tree is set 6 lower than the given point, so its foot sinks into the stone.
        2: (x, y) =>
          bare(x, y + 6, 1.35, '#231f24', 5, (a, b, i) => (i % 4 === 1 ? at(a, b - 3, [i % 8 > 4 ? 0.55 : -0.55, 0.55], crow) : '')),
      },
    }) +
    stamp(crow, 196, 596, 0.8) +
    stamp(crow, 262, 596, [-0.8, 0.8]) +
    (
      [
        [150, 330, 0.9],
        [240, 410, 0.7],
        [90, 470, 1.1],
        [640, 290, 0.9],
        [290, 300, 0.5],
        [690, 400, 0.6],
      ] as const
    )
      .map(([x, y, k], i) => stamp(flap, x, y, [i % 2 ? k : -k, k]))
      .join('') +
    many(19, i => {
      // Nineteen logs, 42 apart, run from -6 to 750. Each is 34 wide, which leaves a slit of 8.
      const x = -6 + i * 42;
      // Logs closer than 70 to the gate's middle at 236 are left out: those at 204, 246 and 288
      // go, while 162 and 330 stay beside the gate posts. The tops look uneven but come from fixed
      // arithmetic, not from rnd: log 1 starts at 748 + 15 = 763 and its point is 26 higher, at
      // 737.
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
 * Draws the same path three times: a dark outline, a lighter link on top that leaves a rim of 3,
 * and a thin dark slot. Links repeat every 25 + 9 = 34 and slots every 17 + 17 = 34, so they stay
 * in step along the whole path; change one pair and the other must keep the same sum. The offset
 * of -4 starts each slot 4 into its link. Since k multiplies every length, 1.2 gives a repeat of
 * 40.8 for both.
 */
const chain = (d: string, k = 1, c = '#5a5f66') =>
  line(d, '#22262c', 15 * k, `stroke-dasharray="${25 * k} ${9 * k}" stroke-linecap="round"`) +
  line(d, c, 9 * k, `stroke-dasharray="${25 * k} ${9 * k}" stroke-linecap="round"`) +
  line(d, '#22262c', 3.4 * k, `stroke-dasharray="${17 * k} ${17 * k}" stroke-dashoffset="${-4 * k}"`);
/** Ground 8: the pass under lock and chain, in a cold dawn. */
export const lockPass = picture(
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

/** Ground 16: the ridge of the thunder god and his drum, in a storm. */
export const thunderRidge = picture(
  'drum',
  85,
  () =>
    sky('#101f2c', '#25485a .3', '#7fa59a .5', '#7fa59a') +
    haze(375, 420, 380, 260, '#fff0a0', 0.5) +
    many(22, i => {
      // The angle makes two full turns over 22 clouds, so the first eleven form the outer ring and
      // the next eleven repeat the same directions closer in.
      const a = (i / 22) * 12.566,
        r = i < 11 ? 1.25 : 0.9;
      // The outer clouds are darker and come first, so the inner ones overlap them. Cloud 0 sits
      // at (900, 240) and measures 175 by 75; cloud 11 has the same direction but sits at (753,
      // 240) and measures 126 by 54. The middle stays open for the glow painted before.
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
        // The crag's own x is ignored and 375 used instead, so the drum stays centred whatever
        // shape the crag takes; only the height follows the stone. The circles name no cx, which
        // SVG reads as 0, the middle of the group. The studs are a dashed circle: dashes of 0.1
        // with round ends become dots, about 28 of them on a radius of 112. The frame is painted
        // first so that the drum hangs in front of it.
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
