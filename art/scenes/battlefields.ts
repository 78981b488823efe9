/*
 * Builds five background pictures as strings of SVG markup, each from a function handed to picture
 * with a name and a number. Inside such a function the pieces are joined from the sky forward to
 * the foreground. SVG paints in document order, so a later piece covers an earlier one and moving
 * a term changes what hides what. Heights grow downward: far ranges and buildings stand on lines
 * between 742 and 870, and earth or paving follows them in the string, so it is painted over their
 * feet. Mist between two layers pales just the layers already painted, which gives the depth.
 */
import { inTurn } from '../kit/hand';
import { across, at, fill, line, many, oval, rect, rnd, stamp } from '../kit/landscape/canvas';
import { brick, crag } from '../kit/landscape/ground';
import { hall } from '../kit/landscape/houses';
import { bush, grass, pine, reeds, rock, tree, willow } from '../kit/landscape/plants';
import { birds, drift, glints, mist, range, sky, sun } from '../kit/landscape/sky';
import { flag, garland } from '../kit/landscape/things';
import { P } from '../kit/style';
import { bambooLeaves, cane, cobbles, earth, paving, petals, rail, shore, summits, wall } from './parts';
import { picture } from './scene';

// Battle grounds: from y = 893 the ground is level and clear.

/** Riverside stones. */
export const battleRiver = picture(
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
export const battleBamboo = picture('bamboo', 22, () => {
  // Draws one screen of n canes. The width of 770 is cut into n slots, and each cane starts
  // somewhere in the first 0.8 of its own slot, so the canes look scattered but keep their order
  // and never share a start. With n = 14 a slot is 55 wide: cane 0 lands between -10 and 34, cane
  // 13 between 705 and 749. Thickness varies by a fifth either way, so w = 11 gives 8.8 to 13.2.
  // The opacity sits on the group and not on each cane, so crossing canes don't show through one
  // another.
  const row = (n: number, y: number, w: number, c: string, o: number) =>
    `<g opacity="${o}">` +
    many(n, (i, _t) => cane(Math.round(-10 + ((i + rnd(0, 0.8)) * 770) / n), y, y + 10, w * rnd(0.8, 1.2), c)) +
    '</g>';
  // The thin, pale row comes first, then mist, then the thicker row and weaker mist, so nearer
  // canes look stronger. The light shafts follow both rows in order to tint them, while the big
  // canes at 30, 104 and 716 come after the earth and stay untinted. Leaves hang at the two sides:
  // an even i gives x from -20 to 210, an odd one adds 560, so no leaf is placed between 210 and
  // 540. The i % 5 term lifts some by up to 120; for i = 7, x runs from 540 to 770 and y from -80
  // to 320.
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
        `fill="${inTurn(['#3f7d4c', '#5b9a58', '#7fb26c'], i)}"`,
      ),
    ) +
    petals(26, 900, 600, '#c9cf86', 1.4)
  );
});

/** A mountain pass at dusk. */
export const battlePass = picture(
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
export const battleTemple = picture(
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
    (
      [
        [16, 1.55, 1],
        [738, 1.6, 3],
      ] as const
    )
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
export const battleBridge = picture(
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
        (
          [
            [60, 100],
            [190, 70],
            [300, 90],
            [470, 80],
            [590, 110],
            [710, 80],
          ] as const
        )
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
