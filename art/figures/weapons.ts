/*
 * Pairs each weapon's SVG drawing with its attack and the distance at which missiles start.
 * person.ts scales drawing and tip alike, so the tip must be measured in the drawing's own units.
 * The attack name picks both the motion and the trail, so a new one needs an entry in attacks and
 * in trails.
 */
import { fill, line, oval, soft } from '../kit/hand';
import { dark, deep, gold, red, wood, woodDeep } from './colours';

// Weapons lie along x with the grip at 0; `tip` is where missiles start.
interface Weapon {
  /**
   * Left out, it counts as slash.
   */
  readonly attack?: string;
  /**
   * null means empty hands: no weapon part is added, and missiles start at the forearm instead of
   * at tip. blade is the look's own colour, undefined if it names none.
   */
  readonly draw: ((metal: string, blade?: string) => string) | null;
  readonly tip: number;
}
export const weapons: Readonly<Record<string, Weapon>> = {
  none: { attack: 'cast', draw: null, tip: 10 },
  fists: { attack: 'punch', draw: null, tip: 10 },
  sword: {
    tip: 98,
    // The blade is two halves meeting on y 0, light above and dark below, which gives it a ridge.
    // Both end at 98, the same as tip.
    draw: (m: string) =>
      fill(red, 'M-18,0C-26,8 -24,20 -28,30L-18,28C-16,18 -18,8 -14,2Z') +
      line(wood, 6, 'M-14,0H8') +
      oval(gold, -17, 0, 4) +
      fill(m, 'M10,-4.5H84L98,0H10Z') +
      fill(deep(m, 0.4), 'M10,4.5H84L98,0H10Z') +
      fill(gold, 'M6,-9Q12,-7 13,0Q12,7 6,9Q9,0 6,-9Z'),
  },
  sabre: {
    tip: 94,
    draw: (m: string) =>
      fill(red, 'M-16,0C-22,8 -20,18 -26,26L-14,24C-12,16 -14,8 -12,2Z') +
      line(woodDeep, 7, 'M-13,0H8') +
      fill(deep(m, 0.4), 'M10,-5C40,-6 66,-12 94,-28C92,-4 72,12 44,12C30,12 20,8 10,6Z') +
      fill(m, 'M10,2C40,3 70,-4 93,-22C90,-2 70,12 44,12C30,12 20,8 10,6Z') +
      oval(gold, 10, 0, 3.6, 10),
  },
  spear: {
    attack: 'thrust',
    tip: 122,
    // The point lies at 122, so lengthening the spear means moving tip too.
    draw: (m: string) =>
      line(woodDeep, 6, 'M-76,0H92') +
      line(wood, 2, 'M-74,-1H90') +
      fill(red, 'M86,-5C78,-2 74,6 78,18C84,14 88,16 92,18C96,10 96,2 94,-5Z') +
      fill(gold, 'M86,-6H95V6H86Z') +
      fill(m, 'M94,-4L104,-9L122,0H94Z') +
      fill(deep(m, 0.4), 'M94,4L104,9L122,0H94Z'),
  },
  staff: {
    attack: 'smash',
    tip: 92,
    // Ignores the metal, so a blade colour changes the trail but not the staff.
    draw: (_m: string) => line(woodDeep, 8, 'M-84,0H88') + line(wood, 3, 'M-82,-1.5H86') + line(gold, 9, 'M-84,0H-72M78,0H90'),
  },
  cane: {
    attack: 'cast',
    tip: 24,
    draw: () => line(woodDeep, 7, 'M-90,0Q-40,-4 8,0C22,2 26,-12 16,-14') + line(wood, 2.4, 'M-86,-1Q-40,-5 8,-1'),
  },
  hammer: {
    attack: 'smash',
    tip: 96,
    // Takes the second colour, not the first, which would already be steel when the look names
    // none; this way the head falls back to gold.
    draw: (_m: string, c = gold) =>
      line(woodDeep, 7, 'M-26,0H60') +
      oval(deep(c, 0.45), 74, 2, 24, 22) +
      oval(c, 74, -1, 24, 21) +
      line(deep(c, 0.45), 2, 'M52,-6Q74,-14 96,-6M52,6Q74,14 96,6M74,-22V20', soft(0.6)) +
      oval('#fff', 66, -11, 7, 3.5, soft(0.5)),
  },
  fan: {
    attack: 'cast',
    tip: 52,
    draw: (_m: string) =>
      fill('#fbf4e4', 'M4,0L30,-42A50,50 0 0 1 30,42Z') +
      fill('#7fb3a4', 'M17,-21L30,-42A50,50 0 0 1 30,42L17,21A25,25 0 0 0 17,-21Z', soft(0.55)) +
      line(woodDeep, 1.6, 'M0,0L30,-42M0,0L43,-25M0,0L50,0M0,0L43,25M0,0L30,42', soft(0.7)) +
      line(woodDeep, 3.5, 'M-6,0L30,-42M-6,0L30,42'),
  },
  whisk: {
    tip: 84,
    draw: (_m: string) =>
      line(woodDeep, 6, 'M-18,0H34') +
      oval(gold, 36, 0, 5) +
      fill('#fdfaf2', 'M36,-6C60,-12 80,0 92,26C84,24 80,28 76,34C72,26 66,28 62,32C56,16 46,8 36,6Z') +
      line('#cfd8d8', 1.6, 'M42,0C58,2 70,12 78,28M42,3C52,6 60,14 66,26'),
  },
  lantern: {
    attack: 'cast',
    tip: 40,
    draw: (_m: string) =>
      line(woodDeep, 4, 'M-14,0H44') +
      line(dark, 1.6, 'M42,0V12') +
      oval('#ffe9a6', 42, 34, 34, 34, soft(0.25)) +
      oval(red, 42, 34, 17, 20) +
      oval('#ffb45c', 42, 34, 9, 19) +
      fill(gold, 'M33,12H51V18H33ZM33,50H51V56H33Z') +
      line(red, 2.4, 'M42,56V68'),
  },
  rod: { tip: 84, draw: () => line(woodDeep, 7, 'M-24,0H12') + line('#a9783f', 5, 'M10,0H64') + line(gold, 6, 'M12,0H15M44,0H46') },
  bow: {
    attack: 'shoot',
    tip: 30,
    // The ends lie at x -16, where person.ts attaches the string, whose own ends at 61 fall just
    // inside these at 62.
    draw: () =>
      line(woodDeep, 6, 'M-16,-62C-2,-58 8,-30 8,0C8,30 -2,58 -16,62') +
      line('#b98545', 2, 'M-12,-58C0,-52 7,-28 7,-10M7,10C7,28 0,52 -12,58') +
      line(gold, 7, 'M7,-8V8'),
  },
};
