import { fill, oval, red, soft } from '../kit/hand';
import { svg } from '../kit/style';
import { row } from './letters';
import { dew } from './moods/face';
import { line, put } from './strokes';

const say =
  (light: string, mid: string, ornament: string, more = '') =>
  (isOwn: boolean) =>
    svg(
      140,
      100,
      fill(
        light,
        'M104,10H28A16,16 0 0 0 12,26V72A16,16 0 0 0 28,88H104A16,16 0 0 0 120,72V44L135,34L120,28V26A16,16 0 0 0 104,10Z',
        ` stroke="${mid}" stroke-width="2.5" stroke-linejoin="round"${isOwn ? '' : ' transform="translate(140 0) scale(-1 1)"'}`,
      ) +
        more +
        `<g stroke-linecap="round" stroke-linejoin="round">${ornament}</g>`,
    ).replace('<svg', '$& preserveAspectRatio="none"');
/** Grounds for words, with the tail to the right for one's own, to the left for those of others. They stretch as `bubbleSlice` tells: left and right 48, top and bottom 46 keep their size. */
export const bubbles = {
  banner: say(
    '#fff3dc',
    '#b0492e',
    line('#6b4529', 3, 'M6,58V97M6,60H30') +
      `<g fill="${red}" stroke="#7a2114" stroke-width="1.6"><path d="M9,62H29V90L19,84L9,90Z"/></g><g fill="#fff3d6">${put(19, 73.4, row('酒', 18))}</g>`,
    line('#d9a07a', 1.4, 'M20,15H112', soft(0.8)),
  ),
  lotus: say(
    '#e2f4da',
    '#4f9460',
    fill('#2f7a50', 'M2,84C4,70 22,64 36,72C44,78 42,92 30,96C16,99 2,96 2,84Z') +
      fill('#5aae6c', 'M4,82C6,70 22,66 34,73C41,79 39,89 29,93C16,96 4,93 4,82Z') +
      line('#b9e6b0', 1.4, 'M20,80L8,78M20,80L14,70M20,80L30,72M20,80L36,84M20,80L26,92M20,80L10,90') +
      dew(26, 79, 0.4, 90) +
      dew(14, 85, 0.3, 90),
    put(106, 17, dew(0, 0, 0.34)) + put(114, 22, dew(0, 0, 0.24)),
  ),
  dove: say(
    '#edf5fb',
    '#6d96bc',
    `<g stroke="#47698c" stroke-width="1.8">${fill('#fff', 'M42,76C36,72 31,74 28,79C24,82 18,84 12,82L3,86L10,91C20,96 32,92 36,82L42,79Z')}${fill('#dbe8f3', 'M28,80C24,70 14,62 5,62C5,74 12,84 22,85Z')}</g>` +
      oval('#23354a', 35.6, 77, 1.3) +
      fill('#f0a03c', 'M41,76L46,78.4L41,79.4Z') +
      fill(red, 'M26,90H33V95H26Z'),
  ),
};
/** How a bubble stretches: [left and right, top and bottom] keep their size. */
export const bubbleSlice: readonly [number, number] = [48, 46];
