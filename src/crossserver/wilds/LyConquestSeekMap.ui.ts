/*
 * Lays out the map of the whole field: a pane scaled down and scrolling both ways, with the title
 * above it and the buttons for leaving and teleporting below.
 */
import { back, button, type Content, caption, foot, frame, layout, picture, shade, use } from '../../kit/pieces';
import { plaque } from '../cells.ui';
import { ground } from './cells.ui';

/** So much smaller the whole battlefield is shown. */
export const share = 0.4;
/**
 * The pane is shown at 0.4 of its size, so it must be larger to fill the canvas: 750 / 0.4 = 1875
 * and 1334 / 0.4 = 3335.
 */
const [width, height] = [750 / share, 1334 / share];
/**
 * Only the size to begin with; the code sets the layers to the real field.
 */
const field = 4000;

export const fieldMap = (marks: readonly Content[] = []) =>
  frame(
    { width: 750, height: 1334, opaque: true },
    picture('wilds_ground', { at: 'fill', tile: true }),
    {
      // The code makes it as high as the screen.
      group_map: frame(
        { x: 0, y: 0, width, height, scale: share, pivot: [0, 0], scroll: 'both', opaque: true },
        { group_bg: use(ground, { x: 0, y: 0 }) },
        { group_scene: frame({ x: 0, y: 0, width: field, height: field }, ...marks) },
      ),
    },
    frame({ at: 'top', y: 24, width: 390, height: 76, through: true }, picture('title', { at: 'fill' }), plaque('八荒全图')),
    shade(),
    caption('点选一处，即刻前往', { at: 'bottom', y: -128, width: 400, align: 'center' }),
    foot({ btn_close: back(), btn_conquestTP: button('gold', '传送', { width: 292, height: 84 }) }),
  );

export default layout('LyConquestSeek', 'LyConquestSeekMap', fieldMap());
