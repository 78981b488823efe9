/*
 * Lays out the guards' window and the row for one work in progress. The row is exported separately
 * and serves as the cell of list_all, from which the window class derives its row type. In the
 * row, winright and winleft share one 40 by 40 frame, and the class shows exactly one of them. Its
 * label_time and label_name both have to take running text, because the countdown goes into the
 * first for a won work and into the second for a lost one.
 */
import { itemCell } from '../../kit/common/cells.ui';
import {
  button,
  caption,
  close,
  column,
  cover,
  frame,
  layout,
  list,
  loader,
  measured,
  name,
  note,
  numbered,
  over,
  paper,
  picture,
  row,
  shape,
  text,
  title,
  use,
} from '../../kit/pieces';
import { empty } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { goods } from './cells.ui';

/**
 * Gives the row buttons and the note under the bar their wording. btn_gy starts with a literal
 * instead, and #showCost sets its title from the same table while there is a next step.
 */
const texts = StrVal.LYHAVEN;

/** Guards at work somewhere, and who stands against them. */
export const work = layout(
  'LyHaven',
  'group_my',
  row(
    { width: 618, back: 'row', pad: [14, 14], gap: 12 },
    { group_item: use(itemCell, { size: 88, sample: goods(4, 'goods_tea_4', '3级') }) },
    column(
      { grow: 1, gap: 8 },
      row(
        { height: 40, gap: 10 },
        frame(
          { width: 40, height: 40 },
          { winright: picture('up', { size: 32 }) },
          { winleft: picture('down', { size: 32, hidden: true }) },
        ),
        { label_time: text('', { size: 26, color: 'better', width: 240, sample: '正在采集 04:12' }) },
      ),
      row(
        { height: 36, gap: 10 },

        { label_me: name('', { size: 26, width: 24, sample: '2' }) },
        {
          group_other: frame({ width: 56, height: 36 }, picture('versus', { size: 34, at: 'left' }), {
            label_other: name('', { size: 26, color: 'worse', at: 'right', width: 18, sample: '1' }),
          }),
        },
        { label_name: text('', { size: 22, color: 'note', grow: 1, sample: '云中君' }) },
      ),
    ),
    { btn_go: button('paper', texts.STR17, { width: 96 }), btn_summon: button('paper', texts.STR12, { width: 96 }) },
  ),
);

/**
 * The window class finds its panel under the key mian, so the spelling has to stay the same in
 * both places. The four marks start at index * 151 - 2, that is 149, 300, 451 and 602, and
 * #buildBar then moves them to the real band ends. The piece named bar must remain inside
 * pro_tili, as freshUI colours it there. Each portrait is 206 wide with -30 on both sides, so four
 * take 4 * 146 = 584 of the 620. In the last row 160 + 196 + 2 * 18 = 392 is fixed, which leaves
 * 254 for btn_gy to grow into.
 */
export default layout(
  'LyHaven',
  'LyHavenManage',
  over(
    { btn_back: cover() },
    {
      mian: paper(
        { gap: 18 },
        title('管理'),
        { btn_close: close() },
        frame(
          { width: 646, height: 290 },
          loader({ at: 'fill', fit: 'cover' }, 'scene_escortYard'),
          picture('shade', { at: 'bottom', width: 646, height: 90 }),
          row(
            { at: 'bottom', y: -46, width: 620, height: 210, justify: 'around' },
            ...['thumb_ren_guard_1', 'thumb_ren_guard_2', 'thumb_ren_guard_3', 'thumb_ren_archer_1'].map(one =>
              picture(one, { size: 206, margin: [0, -30] }),
            ),
          ),
          { label_free: caption('', { size: 28, at: 'bottom left', x: 22, y: -16, width: 200, sample: '闲 【2】' }) },
          { label_all: caption('', { size: 28, align: 'right', at: 'bottom right', x: -22, y: -16, width: 200, sample: '【6】 总 ' }) },
        ),
        column(
          { width: 646, back: 'well', pad: [14, 20, 12, 20], gap: 8, align: 'center' },
          frame(
            { width: 606, height: 40 },
            {
              pro_tili: measured(
                frame({ width: 606, height: 32 }, picture('bar_bed', { at: 'fill' }), {
                  bar: picture('bar_plain', { at: 'fill', margin: 4, color: '#60ac31' }),
                }),
                { at: 'center', value: 70 },
              ),
            },
            numbered('img_pos', 1, 4, index => shape({ x: index * 151 - 2, y: 2, width: 4, height: 36, color: '#6b5a45', radius: 2 })),
          ),
          { label_str34: note(texts.STR34, { size: 22, align: 'center', width: 606 }) },
        ),
        column(
          { width: 646, grow: 1, back: 'well', pad: 14, gap: 10 },
          frame(
            { height: 390, grow: 1 },
            {
              list_all: list(work, {
                at: 'fill',
                gap: 10,
                sample: [{}, { label_time: '正在采集 12:40', label_name: '目前无竞争对手', 'group_item.loader_icon': 'goods_ore_3' }],
              }),
            },
            { img_no: empty('镖师都在院里喝茶', { things: ['goods_ore_3', 'goods_berries_4', 'goods_tea_4'] }) },
          ),
        ),
        row(
          { width: 646, gap: 18 },
          { btn_find: button('paper', '寻镖', { width: 160, height: 84 }) },
          row(
            { back: 'strip', width: 196, height: 56, pad: [0, 8, 0, 14], gap: 8 },
            {
              loader_item: loader({ size: 48, sample: 'icon_bahuangqiz' }),
              label_number: name('', { size: 28, grow: 1, sample: '12/10' }),
            },
          ),
          { btn_gy: button('gold', '雇佣', { grow: 1, height: 84 }) },
        ),
      ),
    },
  ),
);
