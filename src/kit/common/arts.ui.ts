/** Secret arts as all features show them. */
import { caption, controller, frame, group, layout, loader, mark, name, picture, row, shape } from '../pieces';

/** An art with its level or phase (`group_grade`), and what kind it is: in lists and details. */
export const artCell = layout(
  'LyTheurgy',
  'group_theurgy',
  frame(
    { width: 150, height: 204, opaque: true },
    { loader_dikuang: loader({ at: 'fill', fit: 'stretch', sample: 'ui://LyTheurgy/frame_name3' }) },
    picture('glow', { size: 150, at: 'top', y: -2, alpha: 0.55 }),
    { loader_icon: loader({ size: 104, at: 'top', y: 20, sample: 'scrolls_sword_4' }) },
    { loader_qua: loader({ at: 'fill', fit: 'stretch', sample: 'ui://LyTheurgy/frame_kuang3' }) },
    { label_name: name('', { size: 26, align: 'center', at: 'bottom', y: -40, width: 130, sample: '万剑归宗' }) },
    group(
      'group_grade',
      frame(
        { at: 'fill' },
        { loader_grade: loader({ at: 'bottom', y: -4, width: 96, height: 36, sample: 'ui://LyTheurgy/frame_dj3' }) },
        { label_grade: caption('', { size: 24, align: 'center', at: 'bottom', y: -6, width: 92, height: 32, sample: '32级' }) },
      ),
    ),
    group(
      'group_type',
      frame(
        { at: 'top left', x: -6, y: -6, width: 64, height: 44 },
        { loader_type: loader({ at: 'center', size: 64, sample: 'ui://LyTheurgy/frame_typeDi3' }) },
        { label_type: caption('', { size: 28, markup: true, align: 'center', at: 'fill', sample: '绝[size=24]学[/size]' }) },
      ),
      { hidden: true },
    ),
    { img_new: mark('new', { hidden: true }) },
  ),
);

/** One of the four places for arts that are worn. Empty, it only says which kind belongs there. */
export const artSlot = layout(
  'LyTheurgy',
  'loader_use',
  frame(
    { width: 150, height: 186, opaque: true },
    { part: controller(4) },
    picture('cell_empty', { size: 116, at: 'top', y: 12 }),
    group(
      'all',
      frame(
        { at: 'fill' },
        picture('glow', { size: 130, at: 'top', y: 4 }),
        { loader_icon: loader({ size: 96, at: 'top', y: 20, sample: 'books_sword_4' }) },
        { loader_qua: loader({ size: 122, at: 'top', y: 9, sample: 'ui://LyTheurgy/frame_mj3' }) },
        { loaer_stage: loader({ at: 'top', y: 112, width: 92, height: 34, sample: 'ui://LyTheurgy/frame_grade3' }) },
        { label_stage: caption('', { size: 24, align: 'center', at: 'top', y: 110, width: 84, height: 34, sample: '32' }) },
        shape({ at: 'bottom', y: 3, width: 142, height: 36, radius: 18, color: 'night', opacity: 0.85 }),
        { label_name: caption('', { size: 28, align: 'center', at: 'bottom', width: 132, sample: '万剑归宗' }) },
        { loader_seal2: loader({ size: 36, at: 'top right', x: -2, y: 6, sample: 'ui://LyTheurgy/icon_seal3' }) },
        { loader_seal1: loader({ size: 36, at: 'top right', x: -2, y: 40, sample: 'ui://LyTheurgy/icon_seal4' }) },
      ),
    ),
    shape({ x: 4, y: 4, width: 48, height: 48, radius: 24, color: 'night' }),
    { loader_part: loader({ size: 54, x: 1, y: 1, sample: 'ui://LyTheurgy/frame_yuan3' }) },
    {
      label_partName: caption('', {
        size: 30,
        bold: false,
        brush: true,
        color: 'glow',
        stroke: 0,
        align: 'center',
        x: 4,
        y: 5,
        width: 48,
        height: 46,
        sample: '绝',
      }),
    },
  ),
);

/**
 * Builds the row of stars for one page of `con_star`, so whatever frame takes it must have a
 * controller of that name with that page. Page and number are passed separately and nothing
 * compares them: `artCard` pairs 'one' with 1 up to 'four' with 4, and gives 'none' no row, so
 * that page has no stars. A further quality needs both a new page in the controller and a call
 * here. `Array.from` runs the function once for each star, so every star is an element of its own.
 * Four stars take 4 * 30 + 3 * 2 = 126, which still fits the card's width of 164.
 */
const stars = (page: string, count: number) =>
  row({ at: 'bottom', y: -24, gap: 2, on: { con_star: page } }, ...Array.from({ length: count }, () => picture('star_gold', { size: 30 })));

/** A drawn art with the stars of its quality, or fragments of it: the card turns up in draws and exchanges. */
export const artCard = layout(
  'LyTheurgy',
  'ArtCard',
  frame(
    { width: 164, height: 276, opaque: true },
    { con_star: controller('none', 'one', 'two', 'three', 'four') },
    { loader_qua: loader({ at: 'fill', sample: 'card_4' }) },
    picture('glow', { size: 150, at: 'top', y: 26, alpha: 0.5 }),
    { loader_icon: loader({ size: 132, at: 'top', y: 30, sample: 'scrolls_sword_4' }) },
    { loader_dikuang: loader({ at: 'bottom', y: -68, width: 142, height: 46, fit: 'stretch', sample: 'ui://LyTheurgy/frame_name3' }) },
    {
      label_name: caption('', {
        size: 32,
        bold: false,
        brush: true,
        color: 'ink',
        stroke: 0,
        align: 'center',
        at: 'bottom',
        y: -70,
        width: 140,
        height: 44,
        sample: '万剑归宗',
      }),
    },
    { loader_sort: loader({ at: 'top', y: -10, width: 76, height: 38, sample: 'ui://LyTheurgy/frame_sort13' }) },
    stars('one', 1),
    stars('two', 2),
    stars('three', 3),
    stars('four', 4),
    { n10: row({ at: 'bottom', y: -22, width: 116, height: 40, back: 'tip' }) },
    {
      label_grade: caption('', {
        size: 24,
        align: 'center',
        color: 'glow',
        at: 'bottom',
        x: 12,
        y: -24,
        width: 84,
        height: 34,
        sample: 'x 50',
      }),
    },
    { img_piece: picture('icon_piece', { size: 44, at: 'bottom', x: -44, y: -20 }) },
    { img_new: mark('new', { size: 56, hidden: true }) },
  ),
);
