/*
 * Lays out the sheet for one piece of goods: the yard with both sides on top, then the time and
 * the choice of guards, then the actions. The controller btn has the pages 'go' and 'back', which
 * LyHavenResInfo picks by whether the player already has guards there. The player's side stands on
 * the left and the rival on the right, and the view decides which of the two marks of victory is
 * seen.
 */
import { itemCell } from '../../kit/common/cells.ui';
import {
  button,
  caption,
  close,
  column,
  controller,
  cover,
  frame,
  group,
  layout,
  name,
  note,
  over,
  type Place,
  paper,
  picture,
  round,
  row,
  scene,
  text,
  title,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { goods, guards } from './cells.ui';

const texts = StrVal.LYHAVEN;

/** Stands over the side that will get the goods. */
const won = (place: Place) =>
  row(
    { back: 'tag_gold', width: 64, height: 44, ...place },
    text('胜', { size: 28, bold: true, color: 'bronze', align: 'center', grow: 1 }),
  );

/**
 * Despite its name, group_left holds the rival on the right; figure and name are grouped so that
 * the view can hide them at once. The last row adds up to 646: 350 for btn_manage, a gap of 20 and
 * 276 for the actions. On 'go', btn_go takes all 276. On 'back' it moves to 141 with a width of
 * 135, which leaves 6 between it and the recall button, from 0 to 135. A change to one width needs
 * the others adjusted.
 */
export default layout(
  'LyHaven',
  'LyHavenResInfo',
  over(
    { btn_back: cover() },
    {
      main: paper(
        { gap: 18 },
        { btn: controller('go', 'back') },
        { label_title: title(texts.STR1), btn_close: close() },
        // Two sides, and what they draw at.
        frame(
          { width: 646, height: 330 },
          scene('scene_escortYard', { margin: 0 }),
          picture('shade', { at: 'bottom', width: 646, height: 130 }),
          picture('thumb_ren_guard_1', { size: 210, at: 'bottom left', x: 26, y: -46 }),
          group(
            'group_left',
            frame(
              { at: 'fill' },
              { img_xg1: picture('raider', { size: 216, at: 'bottom right', x: -20, y: -46 }) },
              { label_desc1: caption('', { at: 'bottom right', x: -22, y: -14, width: 230, align: 'right', sample: '云中君' }) },
            ),
          ),
          { label_desc2: caption('', { at: 'bottom left', x: 22, y: -14, width: 230, sample: '我' }) },
          { winMe: won({ at: 'top left', x: 24, y: 20 }), win1: won({ at: 'top right', x: -24, y: 20, hidden: true }) },
          {
            group_item: frame(
              { at: 'center', y: -4, width: 220, height: 190 },
              picture('glow', { size: 220, at: 'top', y: -40 }),
              { group_item: use(itemCell, { size: 128, at: 'top', sample: goods(5, 'chests_box_5', '4级') }) },
              { label_name: caption('', { size: 30, align: 'center', at: 'bottom', width: 220, sample: '锦绣木匣' }) },
            ),
          },
        ),
        column(
          { width: 646, back: 'well', pad: [16, 24], gap: 12 },
          row(
            { height: 40, justify: 'between' },
            { label_number: text('', { size: 28, width: 260, sample: '道具数量：12' }) },
            row(
              { gap: 14 },
              { label_str2: note(texts.STR2, { size: 26, fit: 'grow' }) },
              { label_time: name('', { size: 30, color: 'gold', width: 150, align: 'right', sample: '12:08' }) },
            ),
          ),
          row(
            { height: 72, gap: 24, justify: 'center' },
            { btn_rud: round('minus') },
            { label_max: name('', { size: 30, width: 260, align: 'center', sample: '镖师数量：2/5' }) },
            { btn_add: round('plus') },
          ),
        ),
        row(
          { width: 646, gap: 20 },
          { btn_manage: guards(350) },
          frame(
            { grow: 1, height: 84 },
            // Who has guards there can send more, or fewer.
            { btn_go: button('gold', texts.STR3, { x: 0, width: 276, height: 84, change: { btn: { back: { x: 141, width: 135 } } } }) },
            { btn_goBack: button('vermilion', texts.STR12, { x: 0, width: 135, height: 84, over: true, on: { btn: 'back' } }) },
          ),
        ),
      ),
    },
  ),
);
