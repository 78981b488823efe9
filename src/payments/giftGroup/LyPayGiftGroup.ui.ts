/*
 * Draws the window for gifts that are on offer for a time: a picture with rate and countdown on
 * top, then the price tabs, the contents and the buy button. The view class reaches the parts by
 * the names given here, so a part renamed here has to be renamed there too. Book, treasure and
 * figure share one spot, 130 to the right of the middle: half of 682 plus 130 is the 471 of
 * `group_place`. Book and treasure start hidden until a gift asks for them.
 */
import {
  close,
  column,
  controller,
  cover,
  frame,
  headline,
  layout,
  list,
  over,
  picture,
  pressable,
  round,
  row,
  scene,
  skeleton,
  text,
  timer,
  title,
} from '../../kit/pieces';
import { buy, contents, priceTab, things } from '../offers.ui';

/**
 * One point stands for one group. The controller `button` picks between the two pictures: `up` for
 * a group that waits, `down` for the one on screen, which `refreshCurrGroup` marks through
 * `selectedIndex`.
 */
const point = pressable(
  frame(
    { width: 72, height: 72 },
    { button: controller('up', 'down') },
    picture('page_off', { on: { button: 'up' } }),
    picture('page_on', { on: { button: 'down' } }),
  ),
  { mode: 'radio', press: 1 },
);

const arrow = (look: 'page_left' | 'page_right') => round(look, { size: 64, hidden: true });

/** What the gift is for: somebody on a stage, a book or a treasure. */
const show = frame(
  { width: 682, height: 480 },
  {
    group_view: frame(
      { at: 'fill', clip: true },
      scene('scene_festivalNight', { margin: 0 }),
      picture('rays', { size: 820, at: 'center', x: 130, y: 0 }),
      picture('shade', { at: 'bottom', width: 682, height: 200 }),
    ),
  },
  picture('stage', { at: 'bottom', x: 130, y: -28, width: 340 }),
  { pic_book: picture('books_taiji_5', { at: 'bottom', x: 130, y: -88, size: 220, hidden: true }) },
  { pic_magicWeapon: picture('treasures_gourd_1', { at: 'bottom', x: 130, y: -88, size: 220, hidden: true }) },
  {
    // The figure's place is counted from where its feet stand by rights.
    group_place: frame(
      { x: 471, y: 388, width: 2, height: 2, through: true },
      {
        group_spine_ram: frame(
          { x: -170, y: -400, width: 340, height: 400, pivot: [0.5, 1], anchor: true, through: true },
          { loader_spine_mount: skeleton({ at: 'fill' }), loader_spine_role: skeleton({ at: 'fill', sample: 'thumb_ren_monk_1' }) },
        ),
      },
    ),
  },
  column(
    { at: 'left', x: 26, y: -24, width: 270, gap: 4, align: 'center' },
    { label_desc: headline('', { size: 88, spacing: 0, stroke: 5, strokeColor: '#8f2b1b', width: 270, sample: '1100%' }) },
    row(
      { back: 'ribbon_vermilion', width: 270, height: 66, pad: [0, 48, 12, 48] },
      { label_desc1: text('', { size: 32, bold: true, color: 'glow', align: 'center', grow: 1, sample: '高额返利' }) },
    ),
  ),
  { label_time: timer('', { at: 'bottom left', x: 26, y: -22, width: 236, sample: '03:26:18后消失' }) },
);

/**
 * The paper is 706 wide with 12 of padding at either side, which leaves the 682 that `show` takes.
 * The tabs do not scroll: three of 200 with two gaps of 18 fill 636 of the 660, and a fourth would
 * not fit. The points do not scroll either: four of 72 take 288 of 330, and five would need 360.
 * The big arrows have mirrored offsets, so move them as a pair.
 */
export default layout(
  'LyPayActivitys',
  'LyPayGiftGroup',
  over(
    { btn_back: cover() },
    {
      group_main: column(
        { at: 'center', width: 706, back: 'paper', pad: [12, 12, 34, 12], gap: 18, align: 'center', opaque: true },
        show,
        {
          list_group: list(priceTab, {
            arrange: 'row',
            align: 'center',
            width: 660,
            height: 84,
            pad: [4, 0],
            gap: 18,
            scroll: false,
            sample: [{ title: '30元' }, { title: '68元' }, { title: '128元' }],
          }),
        },
        { list_item: contents(112, { width: 640, align: 'center', gap: 22, sample: things.slice(0, 3) }) },
        { btn_pay: buy('gold', '30元', { width: 420, height: 92 }) },
        {
          btn_arrowbigL: round('page_left', { size: 72, at: 'left', x: -16, y: -150, over: true }),
          btn_arrowbigR: round('page_right', { size: 72, at: 'right', x: 16, y: -150, over: true }),
        },
        { label_title: title('', { sample: '修行礼包30' }), btn_close: close() },
        {
          group_point: row(
            { at: 'bottom', y: 78, height: 72, width: 500, gap: 0, justify: 'center' },
            { btn_arrowsmallL: arrow('page_left') },
            { list_point: list(point, { arrange: 'row', align: 'center', width: 330, height: 72, gap: 0, scroll: false, sample: 4 }) },
            { btn_arrowsmallR: arrow('page_right') },
          ),
        },
      ),
    },
  ),
);
