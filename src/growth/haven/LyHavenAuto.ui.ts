/*
 * Builds two window layouts from nested pieces: the steward's panel as the default export, and a
 * renewal message with a weekly and a monthly offer. The object keys name the parts, and the
 * window class reaches them under these names through the type of the default export, so renaming
 * a key breaks the code that reads it. The con_open controller has three pages, and pieces with an
 * "on" entry belong to the page named there.
 */
import {
  button,
  check,
  close,
  column,
  combo,
  controller,
  cover,
  frame,
  layout,
  list,
  loader,
  message,
  name,
  note,
  over,
  paper,
  picture,
  pressable,
  row,
  shape,
  subject,
  text,
  timer,
  title,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYHAVEN;

/**
 * Shared by btn_start and btn_stop, which therefore lie exactly on top of each other; the window
 * class shows one of them at a time. btn_free spreads it too but sets its width afterwards, so 360
 * replaces 300.
 */
const main = { at: 'center', width: 300, height: 84 } as const;

/**
 * The page names buy, running and trial must match the strings that redraw assigns to
 * selectedPage. The three button groups fill the same 646 by 84 frame, one for each page: 280 + 24
 * + 320 = 624 fits on the buy page, and 240 + 24 + 300 = 564 on the running page. In the list, 646
 * less a padding of 14 on both sides leaves 618, the width of a row. Four rows need 4 * 88 + 3 *
 * 10 = 382, and with 28 of padding 410, which stays within the height of 424.
 */
export default layout(
  'LyHaven',
  'LyHavenAuto',
  over(
    { btn_back: cover() },
    {
      main: paper(
        { gap: 18 },
        { con_open: controller('buy', 'running', 'trial') },
        title('镖局掌柜'),
        { btn_close: close() },
        frame(
          { width: 646, height: 300 },
          loader({ at: 'fill', fit: 'cover' }, 'scene_shopStreet'),
          picture('shade', { at: 'bottom', width: 646, height: 110 }),
          shape({ color: 'black', opacity: 0.2, radius: 14, at: 'bottom', x: -60, y: -26, width: 150, height: 22 }),
          picture('thumb_zq_donkey_1', { size: 230, at: 'bottom', x: 120, y: -26 }),
          picture('thumb_ren_scholar_1', { size: 250, at: 'bottom', x: -60, y: -26 }),
          { label_time: timer('', { at: 'bottom', y: -12, width: 330, sample: '雇佣中: 6天 12:40', on: { con_open: 'running' } }) },
        ),
        {
          list_choose: list(
            row(
              { width: 618, back: 'row', height: 88, pad: [0, 18], justify: 'between' },
              { btn_zuhe: check('云雾茶', { width: 300 }), cbox_buff: combo('1级', { width: 190 }) },
            ),
            {
              width: 646,
              height: 424,
              back: 'well',
              pad: 14,
              gap: 10,
              sample: [{ btn_zuhe: '养精丸' }, { btn_zuhe: '镖旗' }, { btn_zuhe: '陨星砂' }, { btn_zuhe: '玉璧' }],
            },
          ),
        },
        frame(
          { width: 646, height: 84 },
          row(
            { at: 'fill', gap: 24, justify: 'center', on: { con_open: 'buy' } },
            { btn_7: button('paper', '12元', { width: 280, height: 84 }), btn_30: button('gold', '30元', { width: 320, height: 84 }) },
          ),
          row(
            { at: 'fill', gap: 24, justify: 'center', on: { con_open: 'running' } },
            { btn_xf: button('paper', texts.STR46, { width: 240, height: 84, over: true }) },
            frame(
              { width: 300, height: 84 },
              {
                btn_start: button('gold', texts.STR28, { ...main, over: true }),
                btn_stop: button('vermilion', texts.STR29, { ...main, hidden: true, over: true }),
              },
            ),
          ),
          { btn_free: button('gold', texts.STR26, { ...main, width: 360, over: true, on: { con_open: 'trial' } }) },
        ),
      ),
    },
  ),
);

/**
 * Common to the weekly and the monthly row, so that both keep the same size and edges. Inside the
 * side padding 552 - 44 = 508 remains; the weekly row uses 220 + 200 = 420 of it and the monthly
 * one 180 + 250 = 430, and the rest falls between label and button.
 */
const offer = { width: 552, height: 100, back: 'well', pad: [0, 22], justify: 'between' } as const;

/** More days with the steward. */
export const renewal = layout(
  'LyHaven',
  'group_xufei',
  over(
    { btn_backMask: cover() },
    {
      main: message(
        { label_title: subject(texts.STR46), btn_close: close() },
        row(
          { width: 552, gap: 18 },
          picture('thumb_ren_scholar_1', { size: 130 }),
          column(
            { grow: 1, gap: 10 },
            { label_name: name(texts.STR47, { size: 32 }) },
            row(
              { gap: 6 },
              { label_left: note(texts.STR48, { fit: 'grow' }) },
              { label_time: name('', { size: 26, color: 'gold', width: 190, sample: '6天 12:40' }) },
            ),
          ),
        ),
        row(offer, { label_week: name(texts.STR49, { width: 220 }) }, { btn_six: button('paper', '12元', { width: 200 }) }),
        row(
          offer,
          { label_month: name(texts.STR50, { width: 180 }) },
          {
            btn_30: pressable(
              frame(
                { width: 250, height: 72 },
                picture('button_gold', { at: 'fill' }),
                { title: text('30元', { size: 32, bold: true, color: 'bronze', align: 'center', at: 'fill', margin: [0, 96, 7, 14] }) },
                {
                  label_old: text('', { size: 24, color: 'bronze', align: 'center', at: 'right', x: -30, y: -3, width: 58, sample: '45' }),
                },
                shape({ color: '#c9472f', at: 'right', x: -38, y: -3, width: 42, height: 2 }),
              ),
            ),
          },
        ),
      ),
    },
  ),
);
