/*
 * Draws four courtyards: a stable, a garden with a round gate, an inn and the yard of an escort
 * agency. Hay, wheel, cart and rack are props for these scenes, drawn around their own foot and
 * then moved and scaled into place. Each scene is a sum of SVG strings from far to near, and
 * several effects rest on that order. In the garden the water, willow and bridge come before the
 * wall, whose even-odd fill leaves a round hole to see them through; in the inn the lit doorway is
 * laid over the finished hall, then its counter, jars, curtain and frame.
 */
import { across, at, down, fill, formed, line, many, oval, rect, rnd, stamp } from '../kit/landscape/canvas';
import { hall, lattice, roof } from '../kit/landscape/houses';
import { bush, grass, rock, tree, willow } from '../kit/landscape/plants';
import { birds, mist, range, sky, sun } from '../kit/landscape/sky';
import { crate, fence, flag, jar, lantern, letter } from '../kit/landscape/things';
import { P } from '../kit/style';
import { cobbles, earth, paving, petals, summits, tiles, wall, water } from './parts';
import { picture } from './scene';
import { arch } from './towers';

/**
 * A stack about 168 wide and 88 high with its foot on y, before k scales it. The dome is filled
 * first, then 34 pale straws are strewn over its face and 14 darker ones stick up along the ground
 * line to break the straight lower edge.
 */
const hay = (x: number, y: number, k: number) =>
  stamp(
    formed(
      9,
      () =>
        fill('M-80,0C-84,-40 -50,-84 0,-88C52,-84 84,-40 80,0Z', down('#ecc976', '#b98d45')) +
        line(
          many(34, () => {
            // The height of a straw shrinks towards the sides to follow the dome: in the middle it
            // can start 70 above the ground, at a = 66 only 28, since 1 - 66 / 110 is 0.4. Without
            // that factor the outer straws would float beside the stack.
            const a = rnd(-66, 66),
              b = rnd(-8, -70) * (1 - Math.abs(a) / 110);
            // Starts at that point, leans up to 14 to either side and drops 6 to 14.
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
 * The rim is a stroke centred on r, so the wheel reaches 12% further out: r = 34 gives a rim from
 * about 29.9 to 38.1. The step of 1.047 is a sixth of a turn in radians. Spokes follow the rim and
 * end in the middle of its stroke, and the hub covers the point where they meet.
 */
const wheel = (x: number, y: number, r: number) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="none" stroke="#5a3d26" stroke-width="${r * 0.24}"/>` +
  line(
    many(6, i => `M${x},${y}l${Math.cos(i * 1.047) * r},${Math.sin(i * 1.047) * r}`),
    '#7a5233',
    r * 0.12,
  ) +
  oval(x, y, r * 0.2, r * 0.2, '#d8a845');
/**
 * The shadow lies lowest and the load comes before the cart itself: the bed is a stroke 13 thick
 * around -58, so it covers the line at -62 where the two lower crates are placed. From the bed the
 * same stroke runs on as a shaft to the right, down to -34. The wheel is last, in front of it all,
 * with its centre one radius above the ground.
 */
const cart = (x: number, y: number, k: number) =>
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
 * Four weapons stand in front of a frame of two posts and two rails. The inner array holds one
 * head for each shaft and is indexed by i, so both lists must stay equally long: a fifth shaft
 * without a head would write the word undefined into the SVG. Heads start at -150, just where the
 * shafts stop, and the red band at -146 hides the joint, which is why it is drawn last.
 */
const rack = (x: number, y: number, k: number) =>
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
export const stableYard = picture(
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
      // Four stalls share the 570 of the back wall, 142.5 each, so they begin at 90, 232.5, 375
      // and 517.5. The opening is 118 wide and set in by 12, which leaves a gap of 24.5 to the
      // next one; the posts drawn afterwards use the same step and stand in those gaps. Hay goes
      // between the dark opening and the half door, so that the door hides its lower part.
      const x = 90 + i * 142.5;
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
export const petGarden = picture(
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
export const recruitInn = picture(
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
export const escortYard = picture(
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
