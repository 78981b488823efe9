/*
 * Makes heads for the rigs: a horned dragon's from the side and a round one for furry animals,
 * with antlers and ears as separate pieces. Both builders return a `Head`, in which the eyes are
 * kept apart from the drawing so that a rig can make them a part of their own. Only the type comes
 * from bodies.ts, so nothing is loaded from there at run time.
 */
import { P } from '../kit/style';
import type { Head } from './bodies';
import { at, blob, dot, dusk, eye, flat, limb, line, solid } from './strokes';

/**
 * A main beam and two branches, starting about 30 above the origin and rising to -104. Callers
 * shift, turn and shrink it to fit.
 */
export const antler = (colour: string) =>
  ['0,-30,6 -2,-56,5 -16,-78,4 -20,-104,0', '-2,-52,4 16,-68,4 20,-98,0', '-14,-76,3 -30,-84,3 -42,-102,0']
    .map(d => solid(limb(d), colour, '', 3))
    .join('');
export interface Dragon {
  readonly skin: string;
  readonly belly: string;
  readonly mane: string;
  readonly horn?: string;
  readonly neck?: string;
  /**
   * Undefined is allowed outright, so that a caller can pass on a missing look and still get the
   * default.
   */
  readonly look?: string | undefined;
}
/** A dragon's head from the side, on a neck. */
export const dragonHead = ({
  skin,
  belly,
  mane,
  horn = P.gold,
  neck = '',
  look = dot(0, 0, 10, '#fff8e4', 11) + eye(3, 0, 7),
}: Dragon): Head => ({
  at: [26, -66],
  eyes: [24, -18],
  look,
  neck,
  draw:
    solid(blob('10,-38 -24,-54 -64,-58,0 -44,-38 -80,-26,0 -50,-12 -74,16,0 -36,16 -44,44,0 4,32'), mane) +
    at(-18, 4, antler(dusk(horn)), 'rotate(-24)') +
    solid(limb('-6,12,17 34,16,14 70,8,9'), belly) +
    flat(blob('24,4 84,-8 70,8 40,12'), '#a53a2c') +
    solid(blob('-30,8 -32,-20 -12,-42 18,-46 42,-34 62,-32 78,-44 96,-38 104,-18 92,-4 56,-2 30,8 10,24 -16,24'), skin) +
    flat('M84,-4L79,9L73,-4ZM62,-3L57,7L52,-2Z', '#fffaf0') +
    at(-4, 2, antler(horn), 'rotate(-16)') +
    solid(blob('2,-30 18,-46 46,-42,0 36,-30 18,-30'), mane, '', 3) +
    dot(90, -26, 3.5, dusk(skin, 0.7), 4.5) +
    line('M94,-12C116,-6 126,-24 114,-38', horn, 4.5),
});
export interface Face {
  readonly coat: string;
  readonly ears?: string;
  /**
   * An empty text leaves the muzzle out.
   */
  readonly muzzle?: string;
  readonly marks?: string;
  /**
   * Colours the default mouth; a `mouth` given by the caller ignores it.
   */
  readonly nose?: string;
  readonly mouth?: string;
  readonly front?: string;
  readonly shape?: string;
  readonly look?: string;
}
/** A round face, turned a little to the right: cats, bears, cubs. */
export const roundHead = ({
  coat,
  ears = '',
  muzzle = '#fff6e6',
  marks = '',
  nose = '#8d4535',
  mouth = flat(blob('5,9 13,7 21,9 13,19'), nose) + line('M1,23Q8,30 13,22Q18,30 25,23', nose, 3),
  front = '',
  shape = '0,-48 -36,-38 -54,-4 -58,22 -34,36 4,40 42,36 62,22 58,-4 38,-38',
  look = eye(-21, 0, 6.5) + eye(21, 0, 6.5),
}: Face): Head => ({
  at: [0, 0],
  eyes: [12, -2],
  look,
  neck: '',
  draw: ears + solid(blob(shape), coat, marks + (muzzle && dot(4, 24, 24, muzzle, 15) + dot(22, 24, 24, muzzle, 15))) + mouth + front,
});
/**
 * One ear and its mirror image, set around x = 4 and not 0, as the face is turned to the right: by
 * default at -32 and 40. The inner ear is the same outline at 55%.
 */
export const ears = (d: string, coat: string, inner: string, x = 36, y = -34) =>
  [-1, 1].map(s => at(4 + s * x, y, solid(blob(d), coat) + at(1, 3, flat(blob(d), inner), 'scale(.55)'), `scale(${s} 1)`)).join('');
