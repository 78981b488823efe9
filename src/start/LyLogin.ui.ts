/*
 * Builds the tree of the login screen, 750 by 1334. The keys in the objects, such as `btn_server`,
 * are the names by which LyLogin.ts finds the pieces in `parts`, so a name has to change in both
 * places. Controllers switch pieces by position: in the plate, `fresh` is the third state, so
 * index 2 shows `server_fresh`, and a new order would put the wrong light on a server. Several
 * texts only hold the place until LyLogin.ts sets its own.
 */
import { column, controller, frame, layout, picture, pressable, rich, row, skeleton, text } from '../kit/layout';
import { button, caption, check, shade } from '../kit/pieces';
import { dawn } from './dawn';

/** The chosen server, with a light that says how full it is. */
const plate = pressable(
  frame(
    { width: 440, height: 72 },
    { state: controller('smooth', 'full', 'fresh', 'closed', 'none') },
    picture('server_smooth', { on: { state: 'smooth' } }),
    picture('server_full', { on: { state: 'full' } }),
    picture('server_fresh', { on: { state: 'fresh' } }),
    picture('server_closed', { on: { state: 'closed' } }),
    picture('server_dark', { on: { state: 'none' } }),
    {
      title: text('请选择服务器', { size: 28, bold: true, color: 'pale', at: 'left', x: 64, width: 250 }),
      label_change: text('换区', { size: 26, color: 'glow', at: 'right', x: -42, width: 56 }),
    },
  ),
);

/**
 * Nothing inside has a name, as LyLogin.ts only listens for the press on the whole.
 */
const enter = pressable(
  frame(
    { width: 440, height: 104 },
    picture('button_gold', { at: 'fill' }),
    text('踏入江湖', { size: 56, brush: true, spacing: 14, color: 'bronze', align: 'center', at: 'fill', margin: [0, 20, 8, 34] }),
  ),
);

/** From which age one may play: a tap says why. */
const age = pressable(
  column(
    { width: 132, height: 96, gap: 0, justify: 'center', align: 'center' },
    picture('tag_night', { at: 'fill' }),
    text('16+', { size: 36, bold: true, color: 'glow', align: 'center' }),
    text('适龄提示', { size: 22, color: 'pale', align: 'center', width: 110 }),
  ),
  { at: 'top left', x: 16, y: 440 },
);

/**
 * `agree` starts at `off`, which hides `check_agree` but leaves the sentence about the terms in
 * view. `img_logo` and `img_logo2` share one place, and LyLogin.ts decides which is visible. In
 * the top row the empty frame with `grow` takes up the spare width, so the account button stays
 * left and the other two right.
 */
export default layout(
  'LyLogin',
  'LyLogin',
  frame(
    { width: 750, height: 1334, opaque: true },
    // The fisherman comes with the second.
    dawn(),
    { loader_spine: skeleton({ at: 'center', y: -70, width: 2, height: 2, through: true }) },
    shade(420),
    {
      img_logo: picture('logo', { at: 'top', y: 104, width: 690 }),
      img_logo2: picture('logo', { at: 'top', y: 104, width: 690, hidden: true }),
      img_banner: caption('', { at: 'top', y: 200, width: 690, hidden: true }),
    },
    row({ at: 'top', y: 16, width: 750, pad: [0, 20], gap: 14 }, { btn_sign: button('night', '未登录') }, frame({ grow: 1 }), {
      btn_notice: button('night', '公告', { width: 130 }),
      btn_clear: button('night', '清理缓存'),
    }),
    { loader_age: age },
    column(
      { at: 'bottom', y: -12, width: 750, gap: 10, align: 'center' },
      { btn_server: plate },
      { btn_login: enter },
      row(
        { height: 72, justify: 'center', gap: 0 },
        { agree: controller('off', 'on') },
        { check_agree: check('', { width: 76, on: { agree: 'on' } }) },
        {
          label_yinsi: rich(
            "我已经详细阅读并同意<on click='onClick' param=''><color=#FF9900><u>服务协议</u></color></on>和<on click='onClick' param=''><color=#FF9900><u>隐私政策</u></color></on>",
            { size: 24, color: 'pale', width: 540 },
          ),
        },
      ),
      { label_copyright: rich('一竿江湖', { size: 22, color: '#c9dcd4', align: 'center', width: 690 }) },
    ),
    {
      label_version: text('', {
        size: 22,
        color: '#5f7d74',
        at: 'top right',
        x: -20,
        y: 92,
        width: 400,
        align: 'right',
        sample: '10010-1-13092-3.47.9',
      }),
    },
  ),
);
