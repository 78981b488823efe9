/*
 * Lays out the window of one art and the question asked before a reset. From top to bottom the
 * window has the player's stock, the art with its breakthrough, skill and gains, the seals, the
 * cost of levels and the buttons. The reset is a layout of its own with its own cover, so it can
 * be laid over the window and removed by itself. Its list does not scroll and fits exactly two
 * cells: 112, a gap of 24 and 112 make 248.
 */
import { costCell, itemCell } from '../../kit/common/cells.ui';
import {
  button,
  close,
  column,
  controller,
  cover,
  frame,
  group,
  layout,
  list,
  message,
  note,
  over,
  paper,
  picture,
  pressable,
  row,
  subject,
  text,
  title,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { about, gains, heading, sealPlace, sentences, stock } from './cells.ui';

/**
 * Captions are taken from the table when the module loads, and both layouts below share them.
 */
const texts = StrVal.LYTHEURGY;

/**
 * The common look of the bars behind a cost, spread into the rows that use it. The width is left
 * out because it differs: 206 for the fragments, 210 in the reset question, and a share of the
 * free space for the two costs of a level. The fixed type keeps back as the literal name and pad
 * as a tuple of four.
 */
const strip = { back: 'strip', height: 56, pad: [0, 2, 0, 10] } as const;

/**
 * Some pieces take turns in the same place, and the window's code picks the one to show: n121 or
 * group_maxPhase, n115 or group_max. The latter of each pair starts hidden. btn_chuzhan lies over
 * label_upDes in a box of 190, so the label shows once the button is hidden. In the row of costs
 * the tick takes 176 (48, a gap of 8 and 120), and two more gaps of 8 leave 454, or 227 for each
 * cost. At the bottom, 160 and 190 with two gaps of 18 leave 260 for btn_sj.
 */
export default layout(
  'LyTheurgy',
  'LyTheurgyInfo',
  over(
    { btn_back: cover() },
    {
      main: paper(
        { gap: 16, pad: [100, 30, 34, 30] },
        { label_title: title(texts.STR29), btn_close: close() },
        row(
          { at: 'top', y: 34, width: 646, height: 72, justify: 'end', gap: 16 },
          { btn_add1: stock('goods_ink_4', '860') },
          { btn_add2: stock('icon_jade', '1280') },
        ),
        about(
          group(
            'n121',
            row(
              { gap: 12 },
              row(
                { ...strip, width: 206 },
                { group_needThe: use(costCell, { sample: { loader_item: 'fragments_sword_4', label_number: '86/100' } }) },
              ),
              { btn_tupo: button('jade', texts.STR12, { width: 166, height: 72 }) },
            ),
          ),
          group(
            'group_maxPhase',
            frame(
              { at: 'fill' },
              row(
                { at: 'left', back: 'tag_gold', width: 170, height: 46 },
                text('已满阶', { size: 26, bold: true, color: 'bronze', align: 'center', grow: 1 }),
              ),
            ),
            { hidden: true },
          ),
        ),
        column(
          { width: 646, back: 'well', pad: [14, 18], gap: 10 },
          { n69: heading(texts.STR5) },
          { label_skillDes: sentences(118) },
          picture('divider', { width: 606 }),
          gains(),
        ),
        column(
          { width: 646, back: 'well', pad: [14, 18], gap: 12 },
          { n66: heading(texts.STR19) },
          row(
            { gap: 14 },
            { loader_yj1: sealPlace({ icon: 'seals_sun_3', effect: '强化爆伤+20.4%' }), loader_yj2: sealPlace({ locked: true }) },
          ),
        ),
        frame(
          { width: 646, height: 72 },
          group(
            'n115',
            row(
              { at: 'fill', gap: 8 },
              {
                btn_isTen: pressable(
                  row(
                    { gap: 8, height: 72, width: 176 },
                    { button: controller('up', 'down') },
                    frame(
                      { width: 48, height: 48 },
                      picture('check_off', { on: { button: 'up' } }),
                      picture('check_on', { on: { button: 'down' } }),
                    ),
                    { n4: text('', { size: 26, width: 120, sample: '连续10次' }) },
                  ),
                  { mode: 'check', press: 1 },
                ),
              },
              row({ ...strip, grow: 1 }, { needItem1: use(costCell, { sample: { loader_item: 'goods_ink_4', label_number: '860/120' } }) }),
              row(
                { ...strip, grow: 1 },
                { needItem2: use(costCell, { sample: { loader_item: 'icon_coins', label_number: '8.6万/6400' } }) },
              ),
            ),
          ),
          group(
            'group_max',
            frame({ at: 'fill' }, text('已达到最高等级', { size: 28, color: 'note', align: 'center', at: 'center', width: 400 })),
            { hidden: true },
          ),
        ),
        row(
          { width: 646, gap: 18 },
          { btn_chongzhi: button('paper', texts.STR13, { width: 160, height: 84 }) },
          frame(
            { width: 190, height: 84 },
            { label_upDes: text(texts.STR4, { size: 30, bold: true, color: 'better', align: 'center', at: 'center', width: 180 }) },
            { btn_chuzhan: button('jade', texts.STR11, { width: 190, height: 84, at: 'center' }) },
          ),
          { btn_sj: button('gold', texts.STR14, { grow: 1, height: 84 }) },
        ),
      ),
    },
  ),
);

/** Takes an art back to its first level and gives back what went into it. */
export const reset = layout(
  'LyTheurgy',
  'group_reset',
  over(
    { btn_back: cover() },
    {
      main: message(
        { label_title: subject(texts.STR13) },
        note('返还以下消耗', { size: 28, align: 'center' }),
        {
          list_item: list(frame({ width: 112, height: 112 }, { group_item: use(itemCell) }), {
            arrange: 'row',
            width: 248,
            height: 112,
            gap: 24,
            scroll: false,
            sample: [
              { 'group_item.loader_icon': 'icon_coins', 'group_item.label_count': '1.2万' },
              { 'group_item.loader_icon': 'goods_ink_4', 'group_item.label_count': '860' },
            ],
          }),
        },
        row(
          { gap: 24 },
          row(
            { ...strip, width: 210 },
            { group_needThe: use(costCell, { sample: { loader_item: 'icon_jade', label_number: '1280/100' } }) },
          ),
          { btn_chongzhi: button('gold', texts.STR13, { width: 280, height: 84 }) },
        ),
      ),
    },
  ),
);
