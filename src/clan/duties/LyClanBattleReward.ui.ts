/*
 * Builds the static tree of the battle reward view: a scene with rewards and a claim button on
 * top, and the battle log in a well below. The keys in the records are the names by which the view
 * class reaches the parts, so a renamed key must be renamed there too. Frames and columns without
 * a key add no level, which is why the deeply placed list_log is still read straight from the
 * parts of main.
 */
import { sampleItem } from '../../kit/common/samples.ui';
import {
  button,
  close,
  column,
  cover,
  frame,
  headline,
  layout,
  list,
  over,
  paper,
  picture,
  row,
  section,
  text,
  title,
} from '../../kit/pieces';
import { empty, rewards, view } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { quiet } from '../cells.ui';

const texts = StrVal.LYCLAN;

/**
 * Template for one line of the log. The text starts empty, and the view's item renderer writes
 * label_dec for each index; wrapping lets a long report run over several lines instead of being
 * held to one.
 */
const report = row(
  { pad: [10, 14], gap: 12, align: 'top' },
  picture('divider_knot', { height: 24, margin: [6, 0] }),
  row(
    { grow: 1 },
    {
      label_dec: text('', {
        size: 26,
        fit: 'wrap',
        leading: 8,
        grow: 1,
        width: 500,
        sample: '沈听澜对石纹蟾造成了38.4万点伤害，为帮派赢得挑战宝箱x4',
      }),
    },
  ),
);

/**
 * The list and label_noLog share one frame and so lie over each other; the view shows the label
 * when there are no fights. In the upper frame the order matters in the same way, since the shade
 * has to lie over the scene but under the rewards and the button.
 */
export default layout(
  'LyClan',
  'LyClanBattleReward',
  over(
    { btn_close: cover() },
    {
      main: paper(
        { gap: 16, pad: [52, 30, 36, 30] },
        { label_bxl: title(texts.STR121), btn_close1: close() },
        frame(
          { width: 646, height: 400 },
          { group_view: view('scene_treasureVault', [375, 760], { width: 646, height: 400, zoom: 0.87, through: true }) },
          picture('shade', { at: 'bottom', width: 646, height: 250 }),
          {
            label_str122: headline(texts.STR122, {
              size: 48,
              spacing: 6,
              align: 'left',
              stroke: 3,
              at: 'top left',
              x: 24,
              y: 16,
              width: 260,
            }),
          },
          { btn_calnPopup3: quiet('night', texts.STR123, { at: 'top right', x: -14, y: 10, width: 170 }) },
          {
            list_reward: rewards({
              size: 104,
              at: 'bottom',
              y: -110,
              width: 600,
              align: 'center',
              gap: 16,
              sample: [
                sampleItem(5, 'chests_box_5', '9'),
                sampleItem(3, 'icon_coins', '4万'),
                sampleItem(4, 'goods_pill_4', '6'),
                sampleItem(6, 'goods_key_5', '2'),
                sampleItem(4, 'goods_tea_4', '12'),
              ],
            }),
          },
          { btn_clanDuelClaimReward: button('gold', texts.STR124, { at: 'bottom', y: -14, width: 340, height: 84 }) },
        ),
        column(
          { width: 646, gap: 10 },
          section('战报'),
          frame(
            { height: 396, back: 'well' },
            {
              list_log: list(report, {
                at: 'fill',
                margin: 8,
                gap: 2,
                sample: [
                  {},
                  { label_dec: '燕北归对石纹蟾造成了30.1万点伤害' },
                  { label_dec: '苏小满对石纹蟾造成了16.7万点伤害，为帮派赢得挑战宝箱x2' },
                ],
              }),
            },
            { label_noLog: empty('还没有战报') },
          ),
        ),
      ),
    },
  ),
);
