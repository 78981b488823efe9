/*
 * Paints three wide festival scenes and enters them in one album as the module loads. Each scene
 * gives `festival` an air colour and a function that joins strings of markup from back to front:
 * sky, distance, buildings or rocks, then the figures. What comes later in the sum covers what
 * came before, so moving a term changes what hides what. `festival` veils the left part after the
 * whole scene is drawn, which is why the main subjects stand near or beyond its edge at 430. A
 * figure's shadow is added just before the figure and shares its x and y.
 */
import { pets } from '../creatures/pets';
import { people } from '../figures/people';
import { person } from '../figures/person';
import { inTurn } from '../kit/hand';
import { across, at, down, fill, glow, light, line, many, oval, rect, rnd, stamp } from '../kit/landscape/canvas';
import { crag, stairs } from '../kit/landscape/ground';
import { hall } from '../kit/landscape/houses';
import { tree } from '../kit/landscape/plants';
import { drift, haze, mist, range, sky, sun } from '../kit/landscape/sky';
import { burst, drum, garland } from '../kit/landscape/things';
import { P } from '../kit/style';
import { album } from './album';
import { festival, ground, shadow, spark, starlit } from './festivalBanner';
import { house } from './ruins';
import { actor } from './strokes';

export const festivals = album();
const { picture } = festivals;

/**
 * The origin is the top of the paper body. The glow lies outside the `stamp`, so its offset and
 * radii carry k themselves, and 30 * k keeps it centred on the body: at (424, 150) with k 0.5 it
 * sits at y 165 with radius 48.
 */
const paperLight = (x: number, y: number, k: number) =>
  oval(x, y + 30 * k, 96 * k, 96 * k, glow('#fff3c8aa', '#cfe9ff00')) +
  stamp(
    fill('M-24,0H24L30,62H-30Z', down('#fff9dc', '#f6c878')) +
      line('M-24,0H24L30,62H-30ZM-8,0L-10,62M8,0L10,62', '#8a6a44', 3) +
      rect(-14, -6, 28, 6, '#6a4528') +
      line('M0,62V80', '#c9472f', 4),
    x,
    y,
    k,
  );

/**
 * The stick rises 74 from its foot at the origin, and the rotation is applied inside the placed
 * group, so it swings about that foot. Sticks given the same foot but different angles therefore
 * open like a fan.
 */
const lot = (x: number, y: number, turn: number, c = '#e9c98a') =>
  at(
    x,
    y,
    1,
    `<g transform="rotate(${turn})">${rect(-6, -74, 12, 74, across(light(c, 0.4), c), 'rx="4"')}${rect(-6, -74, 12, 22, '#c9472f', 'rx="4"')}${line('M0,-44V-12', '#7a4a2a', 2.4, 'stroke-dasharray="5 4"')}</g>`,
  );
// The five fanned sticks have their feet at y 190 and are drawn before the vessel, whose front
// starts at y 168, so they seem to stand inside it. The two loose ones come after it and lie in
// front. The streamers get uneven starts without random calls: i=3 gives (3 * 37) % 46 = 19, so it
// hangs from y 111.
picture(
  'festival_fortune',
  702,
  300,
  festival(
    '#2c1a3c',
    () =>
      sky('#2c1a3c', '#7a3556 .45', '#f0995c .9') +
      starlit(30, 120) +
      sun(560, 96, 38, '#fff0c8') +
      range(
        236,
        [
          [120, 90, 90],
          [330, 60, 80],
          [680, 120, 90],
        ],
        '#5a2f52',
      ) +
      mist(150, 100, '#f7b070', 0.5) +
      hall(366, 246, 150, 50, { tile: '#3b2f56', post: '#8a3528' }) +
      tree(655, 250, 1.05, '#b5553c', 2) +
      many(9, i => line(`M${608 + i * 12},${92 + ((i * 37) % 46)}v${26 + (i % 3) * 8}`, i % 2 ? '#ffdf8a' : '#f2553c', 5)) +
      ground([246, 242, 244, 240, 246], '#8a4a44') +
      garland(-10, 26, 420, 20, 14, 5, 0.34) +
      shadow(548, 262, 74) +
      oval(548, 150, 150, 130, glow('#ffe6a0cc', '#ffc24a00')) +
      (
        [
          [-26, -20],
          [-14, -9],
          [0, 2],
          [14, 12],
          [27, 22],
        ] as const
      )
        .map(([x, a]) => lot(548 + x, 190, a))
        .join('') +
      fill('M506,168H590L582,262H514Z', across('#8f2b1b', '#e2573a .35', '#7a2216')) +
      rect(500, 164, 96, 11, P.gold, 'rx="5"') +
      rect(508, 250, 80, 12, P.gold, 'rx="5"') +
      oval(548, 214, 24, 24, P.gold) +
      oval(548, 214, 19, 19, '#8f2b1b') +
      spark(548, 214, 17, '#ffe6a0') +
      lot(470, 120, -38) +
      lot(640, 132, 44) +
      spark(452, 66, 12) +
      spark(628, 60, 15) +
      spark(500, 40, 8) +
      shadow(424, 268, 30) +
      actor(person(people.girl), 424, 268, 0.78, 'idea_pose', 0.9) +
      shadow(650, 272, 30) +
      actor(pets.cat, 650, 272, [-0.72, 0.72]),
  ),
);

// The bursts come before the houses, so roofs cut into them, and the confetti comes before the
// figures, so it never crosses a face. For the boy k is -0.78, and `[k, Math.abs(k)]` mirrors him
// sideways only; a negative second scale would turn him upside down.
picture(
  'festival_celebration',
  702,
  300,
  festival(
    '#1a2148',
    () =>
      sky('#1a2148', '#5a3a72 .5', '#f08a6a') +
      starlit(40, 140) +
      burst(470, 70, 56, '#ff8a6a') +
      burst(612, 56, 48, '#ffd65c') +
      burst(380, 40, 30, '#7fe0d0') +
      burst(548, 124, 26, '#f0a0e0') +
      (
        [
          [300, 84],
          [410, 110],
          [540, 150],
          [664, 110],
        ] as const
      )
        .map(([x, w], i) => house(x, 244, w, w * 0.36, { tile: inTurn(['#2f3f66', '#3a2f5c'], i), post: '#a63e2b' }, 0.5))
        .join('') +
      mist(200, 60, '#ffb088', 0.45) +
      ground([242, 240, 242, 240], '#a34a3c') +
      garland(250, 30, 710, 24, 30, 7, 0.42) +
      drum(398, 274, 0.62) +
      drum(662, 276, 0.66) +
      fill(
        many(50, () => {
          // Starts at 250 to leave most of the title side free. The fifty scraps are joined into
          // one path under a single `fill`, so the other colour needs a loop of its own.
          const x = Math.round(rnd(250, 690)),
            y = Math.round(rnd(20, 250));
          // Three relative moves and a close make a small slanted scrap about 5 wide and 8 high.
          return `M${x},${y}l5,3l-3,5l-5,-3Z`;
        }),
        '#ffdf7a',
      ) +
      fill(
        many(26, () => {
          const x = Math.round(rnd(250, 690)),
            y = Math.round(rnd(20, 250));
          return `M${x},${y}l6,2l-2,5l-6,-2Z`;
        }),
        '#ff8a7a',
      ) +
      (
        [
          [460, people.girl, 0.78],
          [606, people.boy, -0.78],
        ] as const
      )
        .map(([x, who, k]) => shadow(x, 272, 28) + actor(person(who), x, 272, [k, Math.abs(k)], 'idea_pose', 0.9))
        .join('') +
      shadow(534, 280, 44) +
      actor(pets.dragon, 534, 280, 1.12),
  ),
);

// The great disc is drawn around its own centre and moved to (540, 150). Its ring of dots is a
// dashed circle: round caps turn dashes of 0.1 into dots, and a circumference of about 616 over a
// step of 25.7 gives close to 24. Each swirl has five arms, 1.2566 being a fifth of a turn. `p`
// gives the point at radius r, turned b past the arm's start, so the first arm runs from (12, 0)
// by (44, 24) to (6, 78), inside the inner disc of 84. The second set starts 0.6 later, about
// halfway between the first arms.
picture(
  'festival_hall',
  702,
  300,
  festival(
    '#16283c',
    () =>
      sky('#16283c', '#3a5a78 .5', '#a9c6c0') +
      range(
        240,
        [
          [90, 110, 80],
          [260, 80, 70],
          [660, 150, 80],
        ],
        '#35566c',
      ) +
      mist(120, 120, '#cfe2dc', 0.5) +
      oval(540, 140, 220, 180, glow('#c9f3ffcc', '#9fa8ff66 .5', '#9fa8ff00')) +
      at(
        540,
        150,
        1,
        `<circle r="112" fill="${down('#8d9aa8', '#4a5668')}"/><circle r="110" fill="none" stroke="#c9d3da" stroke-width="4"/><circle r="98" fill="none" stroke="#ffe6a8" stroke-width="5" stroke-dasharray=".1 25.6" stroke-linecap="round"/><circle r="84" fill="${glow('#ffffff', '#c9f0ff .3', '#7f8ef0 .7', '#3a3f8c')}"/>${line(
          many(5, i => {
            const a = i * 1.2566,
              p = (r: number, b: number) => `${Math.round(Math.cos(a + b) * r)},${Math.round(Math.sin(a + b) * r)}`;
            return `M${p(12, 0)}Q${p(50, 0.5)} ${p(78, 1.5)}`;
          }),
          '#ffffff',
          7,
          'stroke-linecap="round" opacity=".55"',
        )}${line(
          many(5, i => {
            const a = i * 1.2566 + 0.6,
              p = (r: number, b: number) => `${Math.round(Math.cos(a + b) * r)},${Math.round(Math.sin(a + b) * r)}`;
            return `M${p(20, 0)}Q${p(50, 0.5)} ${p(74, 1.4)}`;
          }),
          '#d9c8ff',
          4,
          'stroke-linecap="round" opacity=".6"',
        )}`,
      ) +
      crag(540, 300, 420, 62, '#5d7080', { n: 7, moss: '#6f9490' }) +
      at(540, 262, 1, stairs(0, 0, 130, -34, 84, 5, '#b7c0c2')) +
      paperLight(424, 150, 0.5) +
      paperLight(664, 132, 0.56) +
      paperLight(372, 100, 0.34) +
      haze(500, 292, 330, 34, '#e6f3ee', 0.9) +
      haze(120, 286, 260, 40, '#cfe2dc', 0.8) +
      shadow(440, 264, 24) +
      actor(person(people.veiled), 440, 264, 0.66) +
      shadow(648, 264, 24) +
      actor(person(people.ferryman), 648, 264, [-0.66, 0.66]) +
      drift(330, 220, 240, '#e6f3ee', 0.5),
  ),
);
