import { oval } from '../kit/landscape/canvas';
import { crag } from '../kit/landscape/ground';
import { hall } from '../kit/landscape/houses';
import { bush, lotus, pine, tree } from '../kit/landscape/plants';
import { birds, drift, glints, mist, range, sky, sun } from '../kit/landscape/sky';
import { boat } from '../kit/landscape/things';
import { shore, summits, water } from './parts';
import { picture } from './scene';

/** The fishing lake at dawn: the heart of the game. */
export const lake = picture(
  'lake',
  7,
  () =>
    sky('#35605c', '#a9c5b6 .32', '#f3e3bd .46', '#f3e3bd') +
    sun(540, 445, 72) +
    birds(250, 360, 0.9) +
    shore(
      738,
      range(738, summits(6, 300, 86), '#8fb3a6') +
        mist(560, 150, '#f6ecd2', 0.6) +
        range(738, summits(5, 210, 100), '#5f9186') +
        mist(620, 118, '#f6ecd2', 0.6) +
        range(
          738,
          [
            [40, 110, 120],
            [250, 44, 110],
            [700, 100, 110],
          ],
          '#2f5f58',
          { foot: '#4a7d72' },
        ) +
        tree(66, 738, 0.42, '#3f7566') +
        tree(196, 738, 0.32, '#4a8270', 3) +
        hall(130, 738, 70, 26, { bays: 3, base: 5 }),
      '#dfe3c5',
      '#8db8aa .25',
      '#3b7069 .6',
      '#1f4a47',
    ) +
    glints(60, 540, 750, 560, 110) +
    glints(24, 300, 800, 700, 330, '#dff0e0', 0.25) +
    mist(706, 74, '#fbf3da', 0.75) +
    lotus(60, 905, 1) +
    lotus(152, 945, 0.8) +
    lotus(26, 985, 1.25) +
    lotus(690, 965, 1.1) +
    lotus(622, 915, 0.7) +
    lotus(730, 905, 0.7, 0),
);

/** The title: peaks, a lone boat, and free paper above for the logo. */
export const title = picture(
  'title',
  11,
  () =>
    sky('#efe3c4', '#f8f0dc .2', '#e4e2c8 .45', '#bcd2c2') +
    sun(455, 690, 104, '#f2a56a') +
    birds(150, 600, 1) +
    range(
      1000,
      [
        [60, 460, 60],
        [170, 330, 60],
        [600, 400, 64],
        [715, 520, 58],
      ],
      '#a9c4b5',
    ) +
    drift(250, 720, 300) +
    mist(760, 220) +
    range(
      1010,
      [
        [-10, 420, 76],
        [130, 250, 70],
        [500, 210, 60],
        [640, 330, 66],
        [770, 400, 70],
      ],
      '#6c9c8e',
    ) +
    mist(830, 170) +
    range(
      1026,
      [
        [40, 190, 90],
        [260, 70, 110],
        [560, 90, 100],
        [730, 210, 84],
      ],
      '#35665e',
    ) +
    water(1026, '#e9e7cc', '#9cc3b3 .2', '#4c857b .6', '#235049') +
    glints(50, 455, 1036, 480, 90, '#ffe9cf', 0.6) +
    mist(980, 110, '#fbf3da', 0.95) +
    boat(270, 1180, 0.95) +
    oval(720, 1182, 130, 12, '#12302f', 'opacity=".25"') +
    crag(735, 1176, 230, 200, '#6f8a80', { lean: 0.6, n: 3, grow: { 1: (x, y) => pine(x, y, 0.8, -1) } }) +
    crag(690, 1184, 220, 60, '#6f8a80', { n: 4, lean: 0.5, grow: { 1: (x, y) => bush(x, y, 0.45) } }) +
    drift(480, 900, 240),
);
