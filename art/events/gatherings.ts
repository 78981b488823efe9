/*
 * Paints four more festival scenes and enters them in one album as the module loads. Each passes
 * `festival` an air colour and a function that builds the picture from back to front as one long
 * string, so a term's place in the sum decides what it covers. The local helpers return markup too
 * and slot into that sum like the imported ones. Figures stand right of the middle of the veil on
 * the left, each after its own shadow, and a scale pair with a negative first number mirrors a
 * figure so that it faces the other way.
 */
import { monsters } from '../creatures/monsters';
import { pets } from '../creatures/pets';
import { people } from '../figures/people';
import { person } from '../figures/person';
import { inTurn } from '../kit/hand';
import { across, at, dark, def, down, fill, flat, glow, light, line, many, oval, rect, rnd, tones, W } from '../kit/landscape/canvas';
import { brick } from '../kit/landscape/ground';
import { hall } from '../kit/landscape/houses';
import { grass, tree } from '../kit/landscape/plants';
import { cloud, mist, range, sky, sun } from '../kit/landscape/sky';
import { brazier, crate, flag, lantern } from '../kit/landscape/things';
import { P } from '../kit/style';
import { album } from './album';
import { festival, ground, shadow, spark } from './festivalBanner';
import { embers } from './ruins';
import { actor, poly } from './strokes';

export const gatherings = album();
const { picture } = gatherings;

/**
 * The string comes first so that the kite covers its upper end. One light and one dark quarter
 * over the plain diamond make it look folded, and the tail takes the kite's own colour.
 */
const kite = (x: number, y: number, k: number, c: string) =>
  at(
    x,
    y,
    k,
    line('M0,20C-30,90 30,130 -10,200', '#ffffff', 2, 'opacity=".7"') +
      fill('M0,-44L36,0L0,40L-36,0Z', c) +
      fill('M0,-44L36,0L0,0Z', light(c, 0.4)) +
      fill('M-36,0L0,0L0,40Z', dark(c, 0.2)) +
      oval(0, -4, 9, 9, '#ffe9ae') +
      line('M0,40q-14,18 0,34t0,34', c, 5, 'stroke-linecap="round"'),
  );
/**
 * The battlements are one dashed stroke, 22 on and 12 off. At 16 thick around y - 46 it reaches
 * down to y - 38, two units past the wall's top at y - 40, so no gap shows between them. For y=236
 * the wall fills 196 to 246.
 */
const wallLine = (y: number, c: string) =>
  line(`M0,${y - 46}H${W}`, c, 16, 'stroke-dasharray="22 12"') +
  rect(0, y - 40, W, 50, down(light(c, 0.15), dark(c, 0.25))) +
  rect(0, y - 40, W, 50, brick('#2c211c', 30, 14));
// rays that end within the picture: what reaches far beyond it, some renderers can't draw
const rays = (x: number, y: number, n: number, c: string, long = 300) =>
  fill(
    many(n, i => {
      // Each ray takes 2.6 of the 6.283 parts of its step, so about 41% is light and the rest is
      // gap: with n=22 a ray is 0.118 wide in a step of 0.286. The gradient shares the rays'
      // centre and length, so they have faded to nothing at their tips. c must be a six-digit hex
      // colour, because alpha digits are added to it.
      const a = (i / n) * 6.283 + 0.11,
        b = a + 2.6 / n;
      return poly([x, y], [x + long * Math.cos(a), y + long * Math.sin(a)], [x + long * Math.cos(b), y + long * Math.sin(b)]);
    }),
    `url(#${def(`<radialGradient id="@" gradientUnits="userSpaceOnUse" cx="${x}" cy="${y}" r="${long}">${tones([`${c}99`, `${c}00`])}</radialGradient>`)})`,
  );

// Glow and rays come before the hills and clouds, so the light seems to rise from behind them. The
// book's pages and lines are written out for both sides with x mirrored around 0, so a change to
// one side needs the same change with its sign turned on the other.
picture(
  'festival_insight',
  702,
  300,
  festival(
    '#1f4f4a',
    () =>
      sky('#1f4f4a', '#7fb39c .45', '#fdeab0 .95') +
      oval(540, 150, 260, 200, glow('#fffbe0', '#ffe9a088 .45', '#ffe9a000')) +
      rays(540, 172, 22, '#fffbe0', 320) +
      range(
        262,
        [
          [40, 120, 70],
          [210, 90, 60],
          [350, 130, 50],
          [690, 170, 70],
        ],
        '#4d8a7c',
      ) +
      mist(170, 90, '#fff3cc', 0.8) +
      cloud(400, 262, 0.9) +
      cloud(676, 258, 1) +
      cloud(540, 286, 1.3, '#fff9e8') +
      at(
        540,
        214,
        1,
        fill('M-104,-20Q-52,-48 0,-20Q52,-48 104,-20V42Q52,14 0,42Q-52,14 -104,42Z', '#8a5c34') +
          fill('M-98,-28Q-50,-54 0,-26V34Q-50,8 -98,34Z', across('#fffaf0', '#f3e3bd')) +
          fill('M98,-28Q50,-54 0,-26V34Q50,8 98,34Z', across('#eadfc6', '#fffaf0')) +
          line(
            'M-84,-18Q-46,-36 -14,-20M-84,-2Q-46,-20 -14,-4M-84,14Q-46,-4 -14,12M84,-18Q46,-36 14,-20M84,-2Q46,-20 14,-4M84,14Q46,-4 14,12',
            '#b79a68',
            4,
            'stroke-dasharray="16 6" opacity=".8"',
          ),
      ) +
      many(13, i => {
        // The signs rise from the book in a widening spiral: each step turns 2.4 radians, adds 8
        // to the radius and climbs 8. The first lands at (574, 150), the second at (507, 150), and
        // the thirteenth has a radius of 122.
        const a = i * 2.4,
          r = 26 + i * 8,
          x = Math.round(540 + Math.cos(a) * r * 1.3),
          y = Math.round(150 - i * 8 + Math.sin(a) * 12);
        // Three sizes run against four shapes, so the same pair returns only after twelve signs.
        return at(
          x,
          y,
          0.5 + (i % 3) * 0.14,
          line(
            inTurn(
              [
                'M-12,-6H12M0,-14V14M-9,8L9,2',
                'M-10,-10L10,-12M-12,0H12M-4,-12L-8,12M6,0V12',
                'M-10,-10H10L-8,12M-2,0L12,12',
                'M0,-14L-12,2M0,-14L12,2M-6,4H6M0,-4V14',
              ],
              i,
            ),
            '#a8641c',
            6,
            'stroke-linecap="round" stroke-linejoin="round"',
          ),
        );
      }) +
      spark(440, 70, 13) +
      spark(640, 62, 16) +
      spark(590, 110, 9) +
      shadow(414, 272, 24) +
      actor(person(people.master), 414, 272, 0.72) +
      shadow(654, 274, 24) +
      actor(person(people.boy), 654, 274, [-0.8, 0.8], 'idea_pose', 0.9),
  ),
);

// Grass and flowers come before the animals, so these stand in front of the meadow. Each shadow is
// 34 * k wide to either side and follows the animal's size. The blossom is added last and drifts
// across everything.
picture(
  'festival_buddies',
  702,
  300,
  festival(
    '#3f8a7c',
    () =>
      sky('#3f8a9a', '#a9dccb .5', '#fdf3cc') +
      sun(392, 84, 32) +
      range(
        230,
        [
          [60, 90, 90],
          [300, 60, 90],
          [470, 100, 80],
          [690, 90, 90],
        ],
        '#6fae9c',
      ) +
      mist(150, 90, '#fdf3cc', 0.7) +
      kite(470, 66, 0.8, '#e2573a') +
      kite(600, 44, 0.55, '#4a8ac9') +
      tree(380, 238, 0.62, '#f0a5b4', 3) +
      tree(676, 246, 1.25, '#f3a9b6', 1) +
      tree(610, 236, 0.7, '#f6bcc4', 2) +
      ground([234, 226, 232, 226, 236], '#8fb868') +
      many(14, i => {
        // Starts at y 250 because the skyline dips to 236 at its lowest, so no plant can stand in
        // the air.
        const x = Math.round(rnd(20, 690)),
          y = Math.round(rnd(250, 292));
        // Flowers fall on even i only, yet all three colours still appear: 0, 2 and 4 pick the
        // first, third and second.
        return i % 2
          ? grass(x, y, 0.4, '#6f9a50')
          : fill(
              many(5, () => flat(Math.round(x + rnd(-14, 14)), Math.round(y + rnd(-5, 5)), 3.4, 2.6)),
              inTurn(['#fbf3dd', '#f3c95c', '#f0a9ae'], i),
            );
      }) +
      (
        [
          ['hare', 404, 262, 0.84],
          ['panda', 470, 270, 1],
          ['fox', 548, 268, 0.92],
          ['otter', 626, 272, 1],
        ] as const
      )
        .map(([who, x, y, k]) => shadow(x, y, 34 * k) + actor(pets[who], x, y, k, 'move', 0.2))
        .join('') +
      fill(
        many(30, () => {
          const x = Math.round(rnd(300, 700)),
            y = Math.round(rnd(20, 250));
          // The two curves run 9 across and 2 down and then back by the same amount, so the petal
          // closes on its start without a Z.
          return `M${x},${y}q6,-4 9,2q-6,4 -9,-2`;
        }),
        '#f79bb0',
        'opacity=".9"',
      ),
  ),
);

// The lanterns hang 56 apart from x 332 to 668. The squared distance from the middle one lifts
// them towards the ends, in keeping with the sagging cord: the fourth hangs at y 46, the first and
// last at 32.
picture(
  'festival_signin',
  702,
  300,
  festival(
    '#2f6f78',
    () =>
      sky('#2f6f78', '#9fd0bc .5', '#fdeec0') +
      sun(600, 96, 46, '#fff6d6') +
      range(
        232,
        [
          [70, 100, 90],
          [260, 60, 90],
          [450, 110, 70],
          [680, 130, 80],
        ],
        '#6fa79a',
      ) +
      mist(150, 90, '#fdf1cf', 0.7) +
      hall(560, 240, 216, 56, { bays: 5, base: 10, rise: 0.24 }) +
      tree(352, 240, 0.66, '#f0a5b4', 2) +
      ground([240, 236, 238, 236, 240], '#b9a878') +
      // a lantern for each day
      line('M300,10Q500,46 702,10', '#6a4528', 4) +
      many(7, i => lantern(332 + i * 56, 46 - Math.round((i - 3) * (i - 3) * 1.5), 0.42)) +
      shadow(418, 266, 26) +
      actor(person(people.maiden), 418, 266, 0.72, 'stand', 0.4) +
      shadow(510, 274, 28) +
      actor(person(people.general), 510, 274, [-0.76, 0.76], 'stand', 0.2) +
      shadow(596, 268, 26) +
      actor(person(people.monk), 596, 268, [-0.7, 0.7], 'stand', 0.1) +
      crate(660, 276, 0.6) +
      crate(652, 244, 0.4, '#b98a56'),
  ),
);

// For the flags, the sign of k is split from its size, so -0.46 gives a flag of 0.46 that points
// the other way. The lord is mirrored to face the archer and the guard, and the three are given
// different moments of the attack so that they do not move alike. The eight sparks fall between x
// 528 and 560, in the space between guard and lord. The embers come last and drift over all of
// them.
picture(
  'festival_trial',
  702,
  300,
  festival(
    '#3a2430',
    () =>
      sky('#3a2430', '#a5523c .5', '#f6b868') +
      sun(520, 120, 54, '#ffe3a0') +
      range(
        240,
        [
          [70, 120, 90],
          [240, 90, 80],
          [420, 130, 60],
          [660, 170, 80],
        ],
        '#8a4a40',
      ) +
      mist(150, 100, '#f9c07c', 0.6) +
      wallLine(236, '#7a5a4c') +
      (
        [
          [352, 0.46],
          [440, 0.46],
          [690, -0.46],
        ] as const
      )
        .map(([x, k]) => flag(x, 214, Math.abs(k), P.vermilion, '', Math.sign(k)))
        .join('') +
      ground([240, 236, 240, 236, 240], '#a06a48') +
      shadow(620, 272, 56) +
      actor(monsters.lord, 620, 272, [-0.6, 0.6], 'attack', 0.12) +
      shadow(400, 264, 26) +
      actor(person(people.archer), 400, 264, 0.68, 'attack', 0.42) +
      shadow(482, 274, 28) +
      actor(person(people.guard), 482, 274, 0.74, 'attack', 0.36) +
      brazier(346, 270, 0.36) +
      many(8, _i => spark(Math.round(rnd(528, 560)), Math.round(rnd(170, 240)), rnd(4, 11), '#fff0b4')) +
      embers(30, 560, 260, 160, 220),
  ),
);
