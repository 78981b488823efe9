/** A growth fund: what grows on the way, free at the left, for who has joined at the right. */
import {
  caption,
  close,
  column,
  controller,
  cover,
  frame,
  headline,
  help,
  layout,
  list,
  loader,
  over,
  picture,
  row,
  shape,
  skeleton,
  text,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { buy } from '../offers.ui';
import { fundStep, fundSteps } from './cells.ui';

/**
 * Only the two column heads come from here, as they are the same for every fund. The headline and
 * the two captions differ by fund, so LyPayFunds.ts fills them from its faces table, and their
 * samples show how much room such lines take.
 */
const texts = StrVal.LYPAY_FUNDS;

/**
 * The pages of c1 follow the page numbers in the faces table of LyPayFunds.ts, 0 to 3, and each
 * page has one scene behind the texts; a new fund needs an entry in both places. The skeleton
 * pieces measure 2 by 2 and act as anchor points, with the size of each animation set by its
 * scale. The table head leaves an empty 150 between the free column and the paid one, which takes
 * the remaining width. The list grows into whatever height the fixed pieces leave of the 1130, so
 * making one of those taller shortens the road.
 */
export default layout(
  'LyPayFunds',
  'LyPayFunds',
  over(
    { btn_back: cover() },
    {
      group_main: column(
        { at: 'center', width: 706, height: 1130, back: 'paper', pad: [24, 30, 30, 30], gap: 14, align: 'center', opaque: true },
        { btn_close: close(), c1: controller('level', 'stage', 'pond', 'tower') },
        frame(
          { width: 658, height: 292 },
          loader({ at: 'fill', fit: 'cover', through: true, on: { c1: 0 } }, 'scene_scrollStudy'),
          loader({ at: 'fill', fit: 'cover', through: true, on: { c1: 1 } }, 'scene_challengePeak'),
          loader({ at: 'fill', fit: 'cover', through: true, on: { c1: 2 } }, 'scene_lake'),
          loader({ at: 'fill', fit: 'cover', through: true, on: { c1: 3 } }, 'scene_rapidsTower'),
          shape({ color: 'night', opacity: 0.36, at: 'fill' }),
          picture('shade', { at: 'bottom', width: 658, height: 150 }),
          picture('icon_fund', { at: 'right', x: -30, y: 6, size: 230 }),
          {
            label_tips: headline('', {
              size: 38,
              spacing: 2,
              stroke: 3,
              align: 'left',
              at: 'top left',
              x: 26,
              y: 34,
              width: 420,
              sample: '提升主线等级，领取奖励',
            }),
          },
          {
            label_desc1: caption('', {
              size: 30,
              color: '#ffd86b',
              at: 'top left',
              x: 28,
              y: 108,
              width: 400,
              fit: 'box',
              height: 76,
              leading: 8,
              valign: 'top',
              sample: '4000%超值主线基金奖励回报',
            }),
          },
          { label_desc2: caption('', { size: 24, at: 'bottom left', x: 28, y: -24, width: 420, sample: '解锁可获得价值40000玉璧的奖励' }) },
          { btn_preview: help({ at: 'top right', x: -10, y: 10 }) },
          {
            loader_effect: skeleton({ at: 'top', x: 190, y: 124, width: 2, height: 2, scale: 0.16, through: true }),
            loader_effect3: skeleton({ at: 'top', x: 250, y: 96, width: 2, height: 2, scale: 0.36, through: true }),
            loader_effect1: skeleton({ at: 'top', x: -100, y: 130, width: 2, height: 2, scale: 0.8, through: true }),
          },
        ),
        row(
          { back: 'table_head', width: 658, height: 48, pad: [0, 16] },
          {
            label_tab1: text(texts.STR1, { size: 26, bold: true, color: 'pale', align: 'center', width: 150 }),
          },
          frame({ width: 150, height: 20 }),
          {
            label_tab2: text(texts.STR2, { size: 26, bold: true, color: 'glow', align: 'center', grow: 1 }),
          },
        ),
        {
          list_item: list(layout('LyPayFunds', 'FundCell', fundStep), {
            width: 658,
            grow: 1,
            gap: 0,
            sample: fundSteps(['30级', '50级', '70级', '80级', '85级', '90级']),
          }),
        },
        { btn_pay: buy('gold', '68元', { width: 380, height: 84 }) },
      ),
    },
  ),
);
