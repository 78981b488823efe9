/*
 * Describes the merchant's screen: a scene with the figure standing in a boat, then a row of price
 * tabs, the chosen gift's contents and the button that pays. The scene, boat and figure let
 * touches through, so they don't take them from the arrows and dots. The arrows at the scene's
 * sides and the group of dots are separate parts, which lets code hide them when there is only one
 * merchant. The well for the contents is 152 high, which is a cell of 112 with a pad of 20 above
 * and below.
 */
import { figure } from '../../kit/common/cells.ui';
import { sampleItem } from '../../kit/common/samples.ui';
import {
  close,
  column,
  controller,
  cover,
  frame,
  layout,
  list,
  loader,
  over,
  paper,
  picture,
  pressable,
  price,
  round,
  row,
  tab,
  timer,
  title,
  use,
} from '../../kit/pieces';
import { rewards, view } from '../../kit/rows';

/**
 * The controller's two pages show one picture each, so a dot is either off or on, and the radio
 * mode suits a list where one is chosen. Dots are 40 wide with gaps of 6: four take 178 of the
 * list's 220, while five would need 224.
 */
const dot = pressable(
  frame(
    { width: 40, height: 72 },
    { button: controller('up', 'down') },
    picture('page_off', { on: { button: 'up' } }),
    picture('page_on', { on: { button: 'down' } }),
  ),
  { mode: 'radio', press: 1 },
);

/** Somebody who trades in the mist, and is gone soon. */
export default layout(
  'LyPayActivitys',
  'LyBrumeIsleShop',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { gap: 16, pad: [44, 30, 36, 30] },
        title('雾中呢喃'),
        { btn_close: close() },
        frame(
          { width: 646, height: 480 },
          { group_view: view('scene_isleMoon', [375, 800], { width: 646, height: 480, zoom: 0.87, through: true }) },
          loader({ at: 'bottom', y: -30, width: 560, height: 250, through: true }, 'boat'),
          {
            group_spine_ram: use(figure, {
              width: 240,
              height: 300,
              at: 'bottom',
              x: 140,
              y: -84,
              through: true,
              sample: { loader_spine_role: 'thumb_ren_veiled_1' },
            }),
          },
          { label_time: timer('', { at: 'top', y: 14, width: 270, sample: '39:12后消失' }) },
          { btn_arrowbigL: round('page_left', { at: 'left', x: 6 }), btn_arrowbigR: round('page_right', { at: 'right', x: -6 }) },
          {
            group_point: row(
              { at: 'bottom', width: 420, height: 72, gap: 4, justify: 'center' },
              { btn_arrowsmallL: round('page_left', { size: 40, hidden: true }) },
              { list_point: list(dot, { arrange: 'row', align: 'center', width: 220, height: 72, gap: 6, scroll: false, sample: 2 }) },
              { btn_arrowsmallR: round('page_right', { size: 40, hidden: true }) },
            ),
          },
        ),
        column(
          { width: 646, gap: 0 },
          {
            list_group: list(tab('68元'), {
              arrange: 'row',
              height: 72,
              gap: 0,
              scroll: false,
              select: 'single',
              sample: [{ title: '68元' }, { title: '128元' }, { title: '328元' }],
            }),
          },
          {
            list_item: rewards({
              size: 112,
              back: 'well',
              pad: 20,
              height: 152,
              gap: 18,
              sample: [
                sampleItem(6, 'chests_box_6', '2'),
                sampleItem(5, 'treasures_lamp_1', '3'),
                sampleItem(4, 'goods_incense_4', '10'),
                sampleItem(5, 'icon_jade', '680'),
              ],
            }),
          },
        ),
        { btn_pay: price('gold', '', '68元', { width: 380, height: 84 }) },
      ),
    },
  ),
);
