/*
 * Lays out the settings of the automatic gem search: the lowest quality on top, a box with the
 * demands on power, attributes and set, a box with count and speed, and the start button.
 * LyVeinAuto finds the controls by the keys given here, so a renamed key has to change there as
 * well. Texts in the combos are only what stands there before the lists are filled.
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
  name,
  note,
  over,
  paper,
  row,
  text,
  title,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYAUTOMATION;

const line = { width: 646, height: 72, gap: 12 } as const;
/**
 * The widest row inside, 128 + 206 + 30 + 206 with three gaps of 8, takes 594 of the 646, which
 * leaves 52 for the padding.
 */
const box = { width: 646, back: 'well', pad: [8, 20], gap: 2 } as const;
/** A second tap takes the choice back. */
const choice = { look: 'radio', mode: 'check' } as const;

/**
 * The pages of con_isAnd are selected by number, so 'either' must stay first (0) and 'both' second
 * (1).
 */
export default layout(
  'LyVein',
  'LyVeinAuto',
  over(
    { btn_back: cover() },
    {
      main: paper(
        { gap: 14 },
        { con_isAnd: controller('either', 'both') },
        { label_zdms: title(StrVal.LYVEIN.STR18), btn_close: close() },
        { label_fj: note(StrVal.LYVEIN.STR17, { width: 646, align: 'center', size: 26 }) },
        row(
          { ...line, justify: 'between', pad: [0, 20] },
          { label_zbpz: name(StrVal.LYVEIN.STR30, { width: 120 }), cbox_quality: combo('【清心】或以上', { width: 330 }) },
        ),
        column(
          box,
          { btn_combatPower: check(texts.STR7, { width: 600 }) },
          row(
            { height: 72, gap: 50, pad: [0, 0, 0, 60] },
            { btn_ts: check(texts.STR14, { ...choice, width: 150 }) },
            { btn_h: check(texts.STR3, { ...choice, width: 120 }) },
            { label_huo: text(texts.STR3, { at: 'left', hidden: true }) },
          ),
          row(
            { height: 72, gap: 8 },
            { btn_attr1: check(texts.STR8, { width: 128 }), cbox_battleAttr1: combo('任意', { width: 206 }) },
            { label_he: note(texts.STR2, { width: 30, align: 'center' }), cbox_defenseAttr1: combo('任意', { width: 206 }) },
          ),
          row({ height: 72, gap: 8 }, { btn_zuhe: check('组合', { width: 128 }), cbox_buff: combo('离火朱雀', { width: 300 }) }),
        ),
        column(
          box,
          row(
            { height: 72, gap: 8, justify: 'between' },
            { btn_count: check('每次净化数量', { width: 300 }), cbox_count: combo('1', { width: 150 }) },
          ),
          row(
            { height: 72, gap: 8 },
            { btn_speed: check(StrVal.LYVEIN.STR19, { width: 210 }), n89: note(StrVal.LYVEIN.STR20, { grow: 1 }) },
          ),
        ),
        frame({ width: 420, height: 84 }, { btn_start: button('gold', texts.STR12, { width: 420, height: 84 }) }),
      ),
    },
  ),
);
