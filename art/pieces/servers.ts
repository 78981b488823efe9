/*
 * Builds the plate as SVG text: a rounded ground, a divider, an arrow at the right and a light at
 * the left whose colour follows the state. Both gradients carry `id` in their names, so plates of
 * different states in one document need different ids; the default takes care of that.
 */
import { line, oval, soft } from '../kit/hand';
import { grad, svg } from '../kit/style';

/** The light of a server. */
const lights = { smooth: '#7fe0a4', busy: '#ffc95c', full: '#f5735c', fresh: '#74c8ff', closed: '#a9b3ac', dark: '#3d5f57' };
/** The plate on which the chosen server stands, 440 x 64. */
export const serverPlate = (state: 'smooth' | 'busy' | 'full' | 'fresh' | 'closed' | 'dark' = 'smooth', id = `server-${state}`): string => {
  const light = lights[state];
  // The halo keeps its full strength up to 6 of its radius of 20, hidden under the dot of 8, so
  // only the fading part shows.
  return svg(
    440,
    64,
    `<rect x="1.5" y="1.5" width="437" height="61" rx="30.5" fill="url(#${id}-in)" stroke="#b98d4c" stroke-width="3"/><rect x="5" y="5" width="430" height="54" rx="27" fill="none" stroke="#fff1c8" stroke-opacity=".16" stroke-width="1.5"/>` +
      line('#d8a845', 1.6, 'M326,16V48', soft(0.55)) +
      line('#ffe6a8', 3.4, 'M404,24L412,32L404,40') +
      oval(`url(#${id}-light)`, 36, 32, 20) +
      oval(light, 36, 32, 8) +
      oval('#fff', 33.4, 29, 2.6, 2, soft(0.8)),
    grad(`${id}-in`, '#2a544c', '#14302d') +
      `<radialGradient id="${id}-light"><stop offset=".3" stop-color="${light}" stop-opacity=".55"/><stop offset="1" stop-color="${light}" stop-opacity="0"/></radialGradient>`,
  );
};
