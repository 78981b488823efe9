// The hall of rebirth: one bridge in the mist. By the stall there are gifts; with its lanterns lit, tasks. Below y = 900 all is calm.

import { people } from '../figures/people';
import { person } from '../figures/person';
import { blend as mix } from '../kit/hand';
import { across, at, dark, down, fill, H, light, line, many, oval, rect, soft, W } from '../kit/landscape/canvas';
import { crag } from '../kit/landscape/ground';
import { portal } from '../kit/landscape/houses';
import { lotus, willow } from '../kit/landscape/plants';
import { birds, drift, glints, haze, mist, range, sky, sun } from '../kit/landscape/sky';
import { afloat, lantern } from '../kit/landscape/things';
import { album } from './album';
import { shadow, starlit } from './festivalBanner';
import { actor } from './strokes';

/**
 * The index merges the records of the albums with Object.assign, so a key that two albums share
 * keeps only the later album's entry.
 */
export const rebirth = album();
const { picture } = rebirth;

/**
 * Takes the time of day first and hands back the function that draws, so both posters share one
 * bridge and differ in colours, figures and lights. The stall further down is a const and must be
 * set before a drawing runs.
 */
const hallPoster = (lit: boolean) => () => {
  // The three sky colours return in hills, water and rocks, so a change here retints the whole
  // scene. The height of the deck is half a sine wave: 862 at x = 60 and x = 690, 734 at x = 375.
  // Beyond the ends the clamp holds it at 862, where the wave would otherwise dip below the banks.
  const [a, b, c] = lit ? ['#1b2140', '#4f4a7c', '#f0b08c'] : ['#2c4a52', '#86aaa4', '#f0e6c8'],
    stone = lit ? '#8a86a8' : '#aeb4a4',
    span = (x: number) => 862 - 128 * Math.sin(Math.PI * Math.min(1, Math.max(0, (x - 60) / 630)));
  const pale = lit ? '#e9c3c0' : '#f3eeda',
    tile = lit ? '#2f3358' : '#35605c';
  // Far things come first, with mist between the layers. The bridge's body, highlight, rail and
  // posts share the same 16 steps of 42 from x = 60 to 690, so they must change together. Its
  // reflection is flipped by y to 1768 - y, which leaves the waterline at 884 in place; a new
  // waterline needs twice its value there. The reflected deck is one plain curve with its crown at
  // 722, close enough to the real 734 at so faint an opacity.
  return (
    sky(a, `${b} .3`, `${c} .5`, c) +
    (lit ? starlit(70, 420) : '') +
    sun(375, 470, 96, lit ? '#fff0cc' : '#fffbe6') +
    (lit ? '' : birds(500, 380, 0.9)) +
    range(
      800,
      [
        [70, 380, 80],
        [230, 240, 70],
        [520, 270, 70],
        [690, 420, 90],
      ],
      mix(b, c, 0.35),
    ) +
    mist(560, 220, pale, 0.8) +
    range(
      840,
      [
        [-10, 260, 120],
        [760, 280, 120],
      ],
      mix(a, b, 0.55),
    ) +
    mist(660, 200, pale, 0.7) +
    portal(375, 742, 250, 210, { tile, c: stone, board: '#8f2b1b' }) +
    haze(375, 746, 230, 34, pale, 0.9) +
    rect(0, 800, W, H - 800, down(mix(c, pale, 0.5), `${mix(b, a, 0.3)} .24`, dark(a, 0.25))) +
    glints(50, 375, 880, 420, 130, lit ? '#ffdca8' : '#fffbe6', 0.5) +
    // the bridge: its arch in the water, its body, its rail
    fill(
      `M20,884${many(16, i => {
        const x = 60 + i * 42;
        return `L${x},${Math.round(span(x))}`;
      })}L730,884H596A221,150 0 0 0 154,884Z`,
      down(light(stone, 0.3), dark(stone, 0.3)),
    ) +
    fill('M154,884A221,150 0 0 1 596,884H580A205,138 0 0 0 170,884Z', dark(stone, 0.45)) +
    line(soft(Array.from({ length: 16 }, (_, i) => [60 + i * 42, span(60 + i * 42) + 10])), light(stone, 0.5), 5) +
    `<g opacity=".22">${at(0, 1768, [1, -1], fill('M20,884Q375,560 730,884H596A221,150 0 0 0 154,884Z', dark(a, 0.2)))}</g>` +
    line(soft(Array.from({ length: 16 }, (_, i) => [60 + i * 42, span(60 + i * 42) - 34])), light(stone, 0.35), 9) +
    many(16, i => {
      const x = 60 + i * 42,
        y = Math.round(span(x));
      // A post starts 48 above the deck and ends 6 below its edge, so no gap shows where the deck
      // slopes. The rail, 34 above the deck, is already drawn and passes behind it.
      return rect(x - 6, y - 48, 12, 54, across(light(stone, 0.4), dark(stone, 0.2))) + oval(x, y - 52, 8, 7, light(stone, 0.45));
    }) +
    crag(20, 930, 230, 130, mix(stone, a, 0.3), { n: 4, lean: -0.4, moss: mix('#7fa873', b, 0.35) }) +
    crag(732, 930, 230, 130, mix(stone, a, 0.3), { n: 4, lean: 0.4, moss: mix('#7fa873', b, 0.35) }) +
    (lit
      ? [60, 144, 228, 522, 606, 690]
          .map((x, i) => {
            // The six places are also places of posts, three at each end, which leaves the middle
            // of the bridge free for the two figures.
            const y = span(x);
            // The arm points inwards: the first three go right, the others left. At x = 60 the
            // pole runs from 822 up to 744 and the lantern hangs at (82, 762). The 22 of the arm
            // and of the lantern have to agree, or the lantern floats beside its arm.
            return (
              line(`M${x},${Math.round(y) - 40}V${Math.round(y) - 118}h${i < 3 ? 22 : -22}`, '#2a2030', 6, 'stroke-linejoin="round"') +
              lantern(x + (i < 3 ? 22 : -22), Math.round(y) - 100, 0.62)
            );
          })
          .join('') +
        many(9, i => afloat(Math.round(110 + ((i * 0.618) % 1) * 540), 930 + i * 36, 0.5 + i * 0.06)) +
        shadow(330, 742, 20) +
        actor(person(people.ghost), 330, 748, 0.6) +
        actor(person(people.hero_1), 440, 750, 0.6, 'move', 0.1)
      : stall(150, 836, 1.06) +
        shadow(300, 762, 24) +
        actor(person(people.master), 268, 792, 0.62) +
        actor(person(people.heroine_1), 420, 744, [-0.6, 0.6], 'move', 0.1) +
        willow(694, 872, 1.05, -1, '#7fa58a')) +
    mist(866, 120, pale, 0.75) +
    drift(150, 960, 320, pale, 0.6) +
    drift(610, 1010, 360, pale, 0.5) +
    (lit ? '' : lotus(90, 1040, 0.9) + lotus(664, 1070, 1) + lotus(596, 1030, 0.6, 0)) +
    rect(0, 1100, W, H - 1100, down(`${dark(a, 0.3)}00`, dark(a, 0.3)), 'opacity=".6"')
  );
};
// a stall that sells soup: awning, counter, a pot that steams
const stall = (x: number, y: number, k: number) =>
  at(
    x,
    y,
    k,
    line('M-84,4V-150M84,4V-150', '#6a4528', 9) +
      rect(-92, -60, 184, 64, down('#a8754a', '#6a4528')) +
      line('M-60,-58V2M-28,-58V2M4,-58V2M36,-58V2M66,-58V2', '#54331f', 3, 'opacity=".7"') +
      rect(-100, -70, 200, 13, '#c99a62') +
      fill('M-40,-112H26C30,-88 18,-72 -7,-70C-32,-72 -44,-88 -40,-112Z', across('#6f7f86', '#2f3b42')) +
      oval(-7, -112, 33, 7, '#f3d9a0') +
      [46, 62, 78].map((a, i) => fill(`M${a - 9},-82H${a + 9}L${a + 5},-70H${a - 5}Z`, i === 1 ? '#4fb898' : '#fbf0d6')).join('') +
      line('M-20,-124q-14,-18 0,-36t0,-34M4,-124q14,-18 0,-36t0,-34', '#ffffff', 6, 'stroke-linecap="round" opacity=".5"') +
      fill('M-112,-138L-84,-190H84L112,-138Z', '#c9472f') +
      fill('M-72,-138L-55,-190H-28L-35,-138ZM0,-138V-190H28L36,-138ZM74,-138L56,-190H84L112,-138Z', '#fbf0d6') +
      line('M-112,-138q14,16 28,0t28,0t28,0t28,0t28,0t28,0t28,0t28,0', '#8f2b1b', 5) +
      lantern(-84, -128, 0.5) +
      lantern(84, -128, 0.5),
  );
// Registered at the end of the file, when the stall is already set. Both versions use one size,
// since the layout counts on fixed heights and only the water and the dark foot stretch to H.
picture('poster', 750, 1624, hallPoster(false));
picture('poster1', 750, 1624, hallPoster(true));
