/*
 * Lays out the form for founding a clan. From the top come the crest with a button to change its
 * flag, the name, two longer texts, a tick for joining, and the price beside the founding button.
 * LyClanFound fills in the texts, the flag and the price, and reads the fields when the button is
 * pressed.
 */
import { button, check, close, column, cover, field, frame, layout, name, over, paper, picture, row, text } from '../../kit/pieces';
import { view } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { crest, flag, heading, quiet } from '../cells.ui';

const texts = StrVal.LYCLAN;

/**
 * Shared by the two longer texts so that they keep one size and both take several lines.
 */
const written = { width: 646, height: 104, size: 26, multiline: true } as const;

/**
 * The tick starts selected, so LyClanFound sends needApply 0 unless the player clears it. In the
 * last row the price takes 236 of the 646 and the gap 20, which leaves 390 for btn_clan to grow
 * into.
 */
export default layout(
  'LyClan',
  'LyClanFound',
  over(
    { btn_close: cover() },
    {
      main: paper(
        { gap: 14, pad: [50, 30, 34, 30] },
        { label_bxl: heading(texts.STR68), btn_close1: close() },
        frame(
          { width: 646, height: 318 },
          { group_sky: view('clan_yard', [760, 280], { width: 646, height: 318, through: true }) },
          crest({ img_flag: flag({ size: 152 }) }, 196, { at: 'top', y: 20 }),
          { btn_clanFlag: quiet('night', '更换旗帜', { at: 'bottom', y: -16, width: 190 }) },
        ),
        column(
          { width: 646, gap: 8 },
          { label_str87: name(texts.STR87, { size: 26 }) },
          { label_name: field('请输入帮派名称（最多六字）', { width: 646 }) },
        ),
        column(
          { width: 646, gap: 8 },
          { label_str88: name(texts.STR88, { size: 26 }) },
          { label_declaration: field('', { ...written, sample: '携手并进，共创辉煌！' }) },
        ),
        column(
          { width: 646, gap: 8 },
          { label_str89: name(texts.STR89, { size: 26 }) },
          { label_notice: field('', { ...written, sample: '欢迎诸位加入，一同打造最强帮派！' }) },
        ),
        { btn_needApply: check(texts.STR90, { selected: true }) },
        row(
          { gap: 20, width: 646 },
          {
            group_stone: row(
              { back: 'strip', width: 236, height: 56, pad: [0, 16], gap: 8, justify: 'center' },
              picture('icon_jade', { height: 44 }),
              { label_stone: text('', { size: 26, bold: true, color: 'better', align: 'center', grow: 1, sample: '1280/1000' }) },
            ),
          },
          { btn_clan: button('gold', texts.STR68, { grow: 1, height: 84 }) },
        ),
      ),
    },
  ),
);
