/*
 * Registers a cloud, a petal and a lantern in an album of their own. Each drawing is passed as a
 * function, so registering a picture doesn't draw it; that happens when its stored entry is
 * called.
 */
import { across, down, fill, glow, line, oval } from '../kit/landscape/canvas';
import { cloud } from '../kit/landscape/sky';
import { album } from './album';

export const air = album();
const { picture } = air;

picture('air_cloud', 340, 90, () => cloud(170, 46, 1.2, '#fffaf0', 0.62));
picture(
  'air_petal',
  30,
  24,
  () =>
    fill('M3,14C6,2 20,-1 28,6C22,8 24,12 27,16C18,24 6,22 3,14Z', across('#ffd9e0', '#f0a0b2')) +
    line('M6,14Q15,10 22,10', '#d9798f', 1.2),
);
picture(
  'air_lantern',
  80,
  96,
  () =>
    oval(40, 50, 40, 44, glow('#ffd98a99', '#ffb04a00')) +
    fill('M22,28Q40,12 58,28L62,68Q40,76 18,68Z', down('#ffe9b0', '#ffc062 .5', '#ef7a3a')) +
    line('M40,18V72M29,22L27,71M51,22L53,71', '#c95a2a', 1.4, 'opacity=".6"') +
    oval(40, 69, 13, 4, '#fff6cf'),
);
