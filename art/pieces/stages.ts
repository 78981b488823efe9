/*
 * Draws a stage as a low round block seen at a slant, layer upon layer from the ground up. The
 * kind picks the colours, the sign and whether a glow or a shadow lies beneath. The glow's
 * gradient is named after `id`, so shining stages of one document should not share an id unless
 * they may share the glow.
 */
import { around, at, blossom, fill, mix, oval, soft } from '../kit/hand';
import { svg } from '../kit/style';

const grounds: Readonly<Record<'done' | 'here' | 'open' | 'locked' | 'boss', readonly [rim: string, inlay: string, sign: string]>> = {
  done: ['#fbf3dd', '#4fa58e', '#d9f2e2'],
  here: ['#fff6d2', '#f0b93a', '#fffbe6'],
  open: ['#fbf3dd', '#e2cf9f', '#f6ebcb'],
  locked: ['#cfcabb', '#a9a491', '#bdb8a6'],
  boss: ['#f3c9a4', '#b93a26', '#f6b48a'],
};
/** A stage, 120 x 72, its middle at (60, 32): done, here, open, locked or boss. */
export const stageNode = (kind: keyof typeof grounds, id: string = kind): string => {
  // `shining` decides twice, over the glow's oval and over its gradient; the two must go together,
  // or the oval refers to nothing.
  const [rim, inlay, sign] = grounds[kind],
    shining = kind === 'here' || kind === 'boss';
  // The walls reach 9 and 5 below the top and give it thickness. The dark oval under the inlay
  // sits 1.2 higher, so its edge shows at the back like a hollow. The sign is drawn round and
  // pressed to 0.41, close to the inlay's own slant.
  return svg(
    120,
    72,
    (shining ? oval(`url(#${id}-glow)`, 60, 36, 60, 34) : oval('#23301c', 60, 46, 54, 22, soft(0.22))) +
      fill(mix(rim, '#4a3a20', 0.6), 'M10,32V41A50,22 0 0 0 110,41V32Z') +
      fill(mix(rim, '#4a3a20', 0.35), 'M10,32V37A50,22 0 0 0 110,37V32Z') +
      oval(rim, 60, 32, 50, 22) +
      oval(mix(inlay, '#3a2414', 0.3), 60, 31.4, 39, 16) +
      oval(inlay, 60, 32.6, 39, 15.6) +
      `<g transform="translate(60 32.6) scale(1 .41)">${kind === 'locked' ? '' : `${fill(sign, kind === 'boss' ? `${around(8, (a, i) => `${i ? 'L' : 'M'}${at(30, a)}L${at(13, a + Math.PI / 8)}`).join('')}Z` : blossom(26, kind === 'here' ? 8 : 5), soft(0.85))}<circle r="9" fill="${inlay}"/>`}</g>`,
    shining
      ? `<radialGradient id="${id}-glow"><stop offset=".5" stop-color="#ffd65c" stop-opacity=".9"/><stop offset="1" stop-color="#ffd65c" stop-opacity="0"/></radialGradient>`
      : '',
  );
};
