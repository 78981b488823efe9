/*
 * Builds the chat's mood pictures as SVG strings, keyed by mood. Each entry written here is a
 * function, so a picture is put together only when it is called: options choose the eyes, brows
 * and mouth, and the extra layers are ready markup joined with +. Inside such a string later
 * pieces paint over earlier ones, so the order of the terms matters. The entries of doings are
 * spread in last, and one sharing a key with a mood here would replace it.
 */
import { deep, disc, fill, soft, spark } from '../../kit/hand';
import { again, cord, flame, line, put, solid } from '../strokes';
import { fishy } from '../systems/things';
import { doings } from './doings';
import { dew, face, fist, palm, puff, shade, skin, sleeve, star5, tear, zed } from './face';

/** The moods of the chat. */
export const moods: Readonly<Record<string, () => string>> = {
  // The darker sleeve comes first and reaches 4 units further out at the foot (30 against 26), so
  // it shows as a rim. The hands come last and hide the place where the two sleeves meet.
  please: () =>
    face({
      look: 'large',
      brows: 'plead',
      mouth: 'small',
      blush: 0.8,
      front:
        put(
          0,
          44,
          fill(deep(sleeve, 0.3), 'M-7,-4L-30,14H30L7,-4Z') +
            fill(sleeve, 'M-7,-1L-26,14H26L7,-1Z') +
            solid(skin, 'M0,-22C6,-22 10,-12 11,0L8,11L-8,11L-11,0C-10,-12 -6,-22 0,-22Z', line(shade, 2.2, 'M0,-22V12'), 2),
        ) +
        spark(-45, -26, 9, '#ffe07a') +
        spark(46, -30, 7, '#ffe07a'),
    }),
  hello: () =>
    face({
      look: 'happy',
      mouth: 'open',
      tilt: -7,
      at: [-7, 4, 0.92],
      front: palm(38, 18, 1.1, 12) + cord('#fffaf0', 3, 'M53,-9Q57,-3 56,4M25,-9Q20,-5 19,1'),
    }),
  smile: () => face({ blush: 0.75 }),
  laugh: () =>
    face({
      look: 'tight',
      mouth: 'roar',
      tilt: -11,
      blush: 0.8,
      at: [0, 5, 0.94],
      front: again(dew(0, 0), [
        [-47, 6, 0.9, 62],
        [46, -10, 0.9, -62],
        [-47, -14, 0.6, 80],
        [44, -28, 0.6, -80],
      ]),
    }),
  // One stream is drawn for the right side, x 8 to 34, and scale(-1 1) flips it to -34 to -8, so
  // an edit to its paths changes both sides.
  cry: () =>
    face({
      look: 'shut',
      brows: 'plead',
      mouth: 'wail',
      at: [0, 0, 1],
      over: [-1, 1]
        .map(
          s =>
            `<g transform="scale(${s} 1)">` +
            fill('#3d8fb8', 'M8,11Q15,16 23,11C30,24 32,40 34,56H9C12,40 10,24 8,11Z') +
            fill(tear, 'M10,14Q15,18 21,14C27,26 29,40 31,56H12C14,40 12,26 10,14Z') +
            line('#fff', 2.4, 'M17,22Q21,38 21,52') +
            '</g>',
        )
        .join(''),
      front:
        put(
          0,
          48,
          solid(tear, 'M-54,3Q-46,-7 -36,-2Q-26,-9 -14,-3Q0,-9 14,-3Q26,-9 36,-2Q46,-7 54,3Q50,10 40,10L-40,10Q-50,10 -54,3Z', '', 2),
        ) + fishy(0, 43, 0.74, '#f0803c', -16),
    }),
  angry: () =>
    face({
      color: '#f58a6a',
      look: 'small',
      brows: 'cross',
      mouth: 'grit',
      blush: 0.9,
      at: [0, 11, 0.85],
      back: again(flame(0, 0), [
        [-22, -27],
        [22, -27],
        [0, -30, 1.1],
      ]),
      front:
        again(puff(0, 0, 0.54), [
          [-43, 12],
          [43, 12],
        ]) + cord('#c4281c', 3.4, 'M22,-24Q27,-22 26,-17M33,-24Q28,-22 29,-17M22,-13Q27,-15 26,-20M33,-13Q28,-15 29,-20'),
    }),
  // The factor -s points both fingers inwards: for s = 1 the line from 8 to 20 lands on 23 - 8 =
  // 15 to 23 - 20 = 3, and for s = -1 on -15 to -3. The skin stroke is 3 narrower than the shade
  // under it, which leaves a 1.5 edge on each side.
  shy: () =>
    face({
      look: 'shut',
      brows: 'plead',
      mouth: 'wave',
      blush: 1,
      tilt: 7,
      over: line('#e0503c', 2.2, 'M-32,20L-29,15M-27,21L-24,16M-22,21L-19,16M20,21L23,16M25,21L28,16M30,20L33,15'),
      front:
        [-1, 1]
          .map(
            s =>
              `<g transform="translate(${s * 23} 47) scale(${-s} 1)">${line(shade, 8.6, 'M8,-4L20,-6') + line(skin, 5.6, 'M8,-4L20,-6')}</g>`,
          )
          .join('') +
        again(fist(0, 0), [
          [-25, 46, 0.8, 60],
          [25, 46, 0.8, -60],
        ]),
    }),
  sleepy: () =>
    face({
      look: 'half',
      mouth: 'round',
      tilt: 9,
      at: [-4, 7, 0.98],
      over:
        fill('#3d8fb8', disc(14.4), ' transform="translate(20 27)"') +
        fill('#c9eefb', disc(12.6), ' transform="translate(20 27)"') +
        line('#fff', 3, 'M12,24Q14,18 20,17.4'),
      front: zed(33, -37, 0.9) + zed(48, -46, 0.6) + zed(48, -24, 0.5),
    }),
  dizzy: () =>
    face({
      look: 'spiral',
      brows: 'plead',
      mouth: 'wave',
      tilt: -6,
      color: '#f0e2b0',
      front:
        line('#23101c', 5, 'M-44,-30A46,13 0 0 0 44,-30', soft(0.35)) +
        line('#ffe9a0', 2.4, 'M-44,-30A46,13 0 0 0 44,-30') +
        again(fishy(0, 0, 1), [
          [-24, -22, 0.7, 14],
          [26, -21, 0.7, -14],
        ]) +
        again(solid('#ffd34d', star5(10), '', 1), [
          [0, -17],
          [46, -34, 0.8],
          [-46, -34, 0.8],
        ]),
    }),
  // The mark is stroked twice along one path, so both copies must change together. Its last piece
  // is only 0.4 long and needs round line caps to read as a dot.
  question: () =>
    face({
      look: 'dot',
      other: 'small',
      brows: 'up',
      brow2: 'flat',
      mouth: 'sad',
      tilt: -10,
      at: [-7, 7, 0.94],
      front:
        put(
          41,
          -27,
          line('#23101c', 12.4, 'M-10,-10C-10,-26 13,-26 12,-10C11,0 0,0 0,10M0,21V21.4', soft(0.6)) +
            line('#ffd34d', 7.6, 'M-10,-10C-10,-26 13,-26 12,-10C11,0 0,0 0,10M0,21V21.4'),
        ) + fist(22, 49, 0.76, -24),
    }),
  ...doings,
};
