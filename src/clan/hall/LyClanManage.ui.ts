/*
 * Lays out the clan's details in one sheet: crest and figures on top, then the notice and the
 * declaration as two fields of the same shape. Four shared sets of options keep the rows alike, so
 * a change to one of them moves each row that uses it. The contact row is added through `group`,
 * which names a set of parts without giving it a scope: `LyClanManage` hides `group_vx` as a
 * whole, yet finds `btn_vx` and `label_contact` directly under `main`.
 */
import { close, column, cover, field, group, layout, name, note, over, paper, power, row, text } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { crest, flag, heading, quiet } from '../cells.ui';

const texts = StrVal.LYCLAN;

/**
 * With a button of 96 the value gets 398 - 104 - 96 - 24 = 174; without one it gets 398 - 104 - 12
 * = 282.
 */
const line = { width: 398, height: 72, gap: 12 } as const;
/**
 * A fixed width, so that the values start at the same x in each row, however long the caption is.
 */
const caption = { size: 26, width: 104 } as const;
/**
 * `grow` gives the value whatever caption and button leave over, which pushes the button to the
 * right edge.
 */
const value = { size: 28, bold: true, grow: 1 } as const;
const written = { width: 646, height: 132, size: 26, leading: 6, multiline: true } as const;

/**
 * The two 修改 buttons are laid over the top right corner of their blocks and start hidden, so
 * heading and field stay put whether they show or not. `btn_clanFlag` sits under the crest in a
 * column of its own, away from the rows of figures.
 */
export default layout(
  'LyClan',
  'LyClanManage',
  over(
    { btn_close: cover() },
    {
      main: paper(
        { gap: 18, pad: [56, 30, 40, 30] },
        { label_bxl: heading(texts.STR53), btn_close1: close() },
        row(
          { width: 646, back: 'well', pad: [14, 18], gap: 20 },
          column({ width: 194, gap: 10, align: 'center' }, crest({ img_flag: flag({ size: 148 }) }, 190), {
            btn_clanFlag: quiet('paper', '更换', { width: 130 }),
          }),
          column(
            { grow: 1, gap: 0 },
            row(line, {
              label_str98: note(texts.STR98, caption),
              label_name: text('', { ...value, sample: '江南渔社 (12级)' }),
              btn_name: quiet('paper', '改名', { width: 96 }),
            }),
            row(line, {
              label_str99: note(texts.STR99, caption),
              label_guid: text('', { ...value, sample: '10086' }),
              btn_copyGuid: quiet('paper', '复制', { width: 96 }),
            }),
            row(line, { label_str101: note(texts.STR101, caption), label_number: text('', { ...value, sample: '18/24' }) }),
            { label_combatPower: power('', { sample: '1286万' }) },
          ),
        ),
        column(
          { width: 646, gap: 8 },
          {
            label_str103: name(texts.STR103, { height: 48 }),
            btn_notice: quiet('paper', '修改', { width: 96, at: 'top right', over: true, hidden: true }),
          },
          { label_notice: field('', { ...written, sample: '欢迎诸位加入，一同打造最强帮派！' }) },
        ),
        column(
          { width: 646, gap: 8 },
          {
            label_str102: name(texts.STR102, { height: 48 }),
            btn_declaration: quiet('paper', '修改', { width: 96, at: 'top right', over: true, hidden: true }),
          },
          { label_declaration: field('', { ...written, sample: '携手并进，共创辉煌！' }) },
        ),
        // Hangs below the sheet, so that nothing is missing while it is hidden.
        group(
          'group_vx',
          row(
            { at: 'bottom', y: 96, width: 646, height: 80, back: 'paper', gap: 12, pad: [0, 26] },
            { label_str100: note(texts.STR100, caption), label_contact: text('', { ...value, sample: 'jiangnan' }) },
            { btn_vx: quiet('paper', '修改', { width: 96 }), btn_copyVx: quiet('paper', '复制', { width: 96 }) },
          ),
          { hidden: true },
        ),
      ),
    },
  ),
);
