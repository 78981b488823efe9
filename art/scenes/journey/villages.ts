/*
 * Paints three daytime settlements as SVG strings: a village by its bridge, another among peach
 * trees, and a town street in the rain. Each scene is a callback given to picture, and it joins
 * its layers from the sky forward, so later pieces cover earlier ones. Tables of positions are
 * mapped to markup and joined without a separator; scale mostly grows as things come nearer. In
 * the rain, every house entry makes two houses, one at x and its mirror at W - x with side -1,
 * listed far to near. The peach village path widens by the same idea, from 20 at y 868 to about
 * 115 at y 1660.
 */
import { inTurn } from '../../kit/hand';
import { dark, down, fill, light, line, many, rect, stamp, W } from '../../kit/landscape/canvas';
import { ribbon } from '../../kit/landscape/ground';
import { cottage, lattice, pagoda } from '../../kit/landscape/houses';
import { bush, grass, tree, willow } from '../../kit/landscape/plants';
import { birds, glints, haze, mist, range, sky, sun } from '../../kit/landscape/sky';
import { fence, flag, jar } from '../../kit/landscape/things';
import { bambooLeaves, cane, earth, paving, petals, rain, summits, tiles, water } from '../parts';
import { picture } from '../scene';
import { arch } from '../towers';

/** Ground 1: a village of blue stone at its bridge, on a clear morning. */
export const villageBridge = picture(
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
    (
      [
        [150, 2],
        [330, 1],
        [690, 3],
      ] as const
    )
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
    (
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
      ] as const
    )
      .map(([x, y], i) => stamp(bambooLeaves, x, y, 1, i * 23 - 50, `fill="${i % 2 ? '#5b9a58' : '#7fb26c'}"`))
      .join('') +
    paving(872, '#9db0a6') +
    bush(60, 900, 0.7, '#6fa873') +
    bush(700, 902, 0.8, '#5b9470', 4) +
    jar(604, 902, 0.6, '#5a6f6a') +
    grass(130, 900, 0.9, '#5b9470'),
);

/** Ground 3: the village of peach blossom, in the middle of spring. */
export const peachVillage = picture(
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
    (
      [
        [60, 1.1, 1],
        [300, 1, 2],
        [480, 1.05, 3],
        [640, 1.1, 4],
      ] as const
    )
      .map(([x, k, f], i) => tree(x, 838, k, inTurn(['#eb9ba6', '#f3b6ba'], i), f))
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
 * The origin lies on the stick at rim height and the tip is 76 units above, which is how the
 * umbrellas meet their cords: the one at 375, 454 with scale 0.64 has its tip at 454 - 48.6, about
 * 405, and the lower cord passes x 375 at 405 too. Stick, canopy, darker right-hand panel and pale
 * ribs are painted in that order. The ribs end at -60, -30, 0, 30 and 60, exactly where the
 * scallops of the rim join, so rim, panel and ribs must be reshaped together. The colour c also
 * feeds dark and light, so it must be one they accept.
 */
const umbrella = (c: string) =>
  `<path d="M0,-70V22q0,12 10,10" fill="none" stroke="#6a4528" stroke-width="4"/><path d="M-92,0C-84,-48 -40,-72 0,-76C40,-72 84,-48 92,0Q76,-10 60,0Q44,-10 30,0Q14,-10 0,0Q-14,-10 -30,0Q-44,-10 -60,0Q-76,-10 -92,0Z" fill="${c}"/><path d="M0,-76C40,-72 84,-48 92,0Q76,-10 60,0C56,-36 30,-66 0,-76Z" fill="${dark(c, 0.22)}"/><path d="M0,-76C-30,-60 -56,-36 -60,0M0,-76C-18,-56 -28,-30 -30,0M0,-76V0M0,-76C18,-56 28,-30 30,0M0,-76C30,-60 56,-36 60,0" fill="none" stroke="${light(c, 0.45)}" stroke-width="2" opacity=".7"/>`;
// a white house under dark tiles, with stepped fire walls
const townhouse = (x: number, y: number, k: number, side: number) =>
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
export const rainTown = picture(
  'rain',
  75,
  () =>
    sky('#4a5f6b', '#83999f .3', '#c3cfca .5', '#c3cfca') +
    range(800, summits(6, 340, 80), '#8fa5a8') +
    mist(540, 220, '#d3dcd8') +
    pagoda(375, 812, 150, 4, { tile: '#3f5058', post: '#7a4a40' }) +
    mist(700, 120, '#d3dcd8', 0.5) +
    paving(800, '#7f8f92', { eye: 300, rows: 11 }) +
    (
      [
        [40, 990, 34],
        [150, 930, 22],
        [246, 880, 14],
        [505, 880, 14],
        [600, 930, 22],
        [712, 990, 34],
      ] as const
    )
      .map(([x, y, w]) => haze(x, y, w, w * 3.4, '#ffd993', 0.45))
      .join('') +
    (
      [
        [244, 822, 0.42],
        [150, 852, 0.64],
        [14, 900, 0.95],
      ] as const
    )
      .map(([x, y, k]) => townhouse(x, y, k, 1) + townhouse(W - x, y, k, -1))
      .join('') +
    line('M-10,360Q375,450 760,360M-10,200Q375,270 760,200', '#35454c', 2.5) +
    (
      [
        [226, 444, 0.6, '#c9472f'],
        [375, 454, 0.64, '#e9dcc0'],
        [524, 444, 0.6, '#d8a845'],
        [90, 292, 1, '#3c8d78'],
        [316, 314, 1.06, '#d8a845'],
        [560, 306, 1.04, '#c9472f'],
      ] as const
    )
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
