/*
 * Lays out the jetty: a full-screen scene, the isle's name and times at the top, side columns of
 * further entries, and the landing button, day's task and chat along the bottom. The backdrop is
 * listed first and the hidden sheet of servers last, so that the sheet covers everything else once
 * it is shown. Named parts are the handles for the view's code; captions without a name are fixed
 * here.
 */
import { air } from '../../kit/common/air.ui';
import { chatStrip } from '../../kit/common/chat.ui';
import {
  back,
  button,
  column,
  frame,
  headline,
  help,
  layout,
  list,
  loader,
  note,
  row,
  shade,
  shape,
  skeleton,
  text,
  timer,
  title,
  use,
} from '../../kit/pieces';
import { offers, ranks, task } from './cells.ui';

/**
 * Size and place shared by the three landing buttons, which lie exactly on top of each other. Only
 * btn_join starts visible, and the view then shows the one that fits the isle's state. In their
 * frame of 152 the button's 96 leave 56 above it, enough for the timer of 40.
 */
const big = { width: 440, height: 96, size: 40, at: 'bottom' } as const;

/** All servers whose clans sail to the isle. */
const servers = frame(
  { at: 'fill', hidden: true, opaque: true },
  shape({ at: 'fill', margin: [-90, 0], color: 'night', opacity: 0.7 }),
  column(
    { at: 'center', width: 560, back: 'paper', pad: [58, 36, 40, 36], gap: 18, align: 'center' },
    title('参与区服'),
    { label_jointime: note('', { align: 'center', sample: '12-21 10:00:00~12-26 22:00:00' }) },
    {
      list_allSever: list(row({ height: 54 }, { title: text('', { size: 28, align: 'center', grow: 1, sample: '江南烟雨' }) }), {
        width: 480,
        height: 380,
        back: 'well',
        pad: 14,
        gap: 4,
        sample: 5,
      }),
    },
    { btn_closeSever: button('paper', '关闭', { width: 240 }) },
  ),
);

/**
 * The boat and its passenger are named nowhere, so the view's code cannot reach them and they look
 * the same in every state. Both let touches through. The passenger stands 52 above the lower edge
 * and is listed after the boat, so it is drawn over it.
 */
const arrival = frame(
  { at: 'center', y: 92, width: 560, height: 330 },
  loader({ at: 'bottom', width: 560, height: 250, through: true }, 'boat'),
  loader({ at: 'bottom', x: 142, y: -52, size: 210, through: true }, 'thumb_js_hero_3_1'),
);

/**
 * The root is 750 by 1334, but the backdrop reaches further for taller screens: the plain shape
 * goes 90 beyond the top and bottom, and the skeleton, 1624 high and centred, goes (1624 - 1334) /
 * 2 = 145 beyond each. Parts that the player uses are tied to edges or to the centre, with
 * negative offsets pointing up or to the left.
 */
export default layout(
  'LyBrumeIsle',
  'LyBrumeIsle',
  frame(
    { width: 750, height: 1334, opaque: true },
    {
      main: frame(
        { at: 'fill' },
        shape({ color: 'night', at: 'fill', margin: [-90, 0] }),
        { loader_bg: skeleton({ at: 'center', width: 750, height: 1624, through: true, sample: 'scene_isleDawn' }, 'jm_wuyindao_bg') },
        air('clouds'),
        arrival,
        shade(420),
        headline('雾影岛', { at: 'top', y: 26, size: 96, spacing: 24, width: 600, color: 'pale', stroke: 4, strokeColor: 'night' }),
        { btn_point: help({ at: 'top right', x: -20, y: 30 }) },
        column(
          { at: 'top', y: 158, width: 480, back: 'tip', pad: [14, 20], gap: 4, align: 'center' },
          { label_openTime: text('', { size: 24, color: 'pale', align: 'center', sample: '12-21 10:00:00~12-26 22:00:00' }) },
          { label_actTime: text('', { size: 24, align: 'center', color: 'glow', sample: '活动时间： 10:00-22:00' }) },
          row(
            { height: 34, gap: 12, justify: 'center' },
            { label_sever: text('', { size: 24, color: 'pale', align: 'right', width: 250, sample: '江南烟雨,大漠孤烟...' }) },
            { label_moreSever: text('更多', { size: 24, color: 'glow', underline: true, width: 178 }) },
          ),
        ),
        column({ at: 'top left', x: 12, y: 316, gap: 14 }, ranks()),
        column({ at: 'top right', x: -12, y: 316, gap: 14 }, offers()),
        frame(
          { at: 'bottom', y: -258, width: 520, height: 152 },
          {
            group_joinTime: frame(
              { at: 'top', width: 300, height: 40 },
              { label_joinPaseTime: timer('', { width: 300, sample: '进行中: 3天12小时' }) },
            ),
          },
          { btn_join: button('gold', '登岛', big) },
          { btn_ready: button('dim', '准备中', { ...big, hidden: true, over: true }) },
          { btn_Overreward: button('dim', '已结束', { ...big, hidden: true, over: true }) },
        ),
        { group_task: task({ at: 'bottom', y: -136 }) },
        { btn_close: back({ at: 'bottom left', x: 24, y: -16 }) },
        { Group_Chat: use(chatStrip, { width: 440, at: 'bottom right', x: -24, y: -22 }) },
        { group_sever: servers },
      ),
    },
  ),
);
