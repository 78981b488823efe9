/*
 * Describes how the auto-fishing settings look, as one nested tree without behaviour. The keys in
 * the tree are the names under which LyAutomation finds its parts, with everything inside the
 * paper reached through group_main. Its type is what LyAutomation builds on, so a renamed key has
 * to be renamed there as well. Options, ticks and which groups are visible are settled by
 * LyAutomation once the screen is created.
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
  group,
  haloed,
  layout,
  name,
  note,
  over,
  paper,
  picture,
  pressable,
  rich,
  row,
  section,
  shape,
  title,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYAUTOMATION;

/**
 * The side padding of 18 leaves 646 - 2 * 18 = 610 for the content, which is the width of a line
 * below. Change the two together.
 */
const box = { width: 646, back: 'well', pad: [6, 18], gap: 0 } as const;
const line = { width: 610, height: 72, gap: 12 } as const;
/**
 * An attribute row holds a tick of 128, two of these boxes and a note of 28, with three gaps of 8:
 * 592 in all, which fits the 610 of its frame.
 */
const attributes = { width: 206 } as const;
/**
 * Shared by the working and the dimmed and/or pair, so that both look alike when one takes the
 * other's place.
 */
const choice = { look: 'radio', color: 'ink' } as const;

/**
 * Order matters where parts share a frame. The two and/or groups fill the same place and
 * LyAutomation shows one at a time; only the first is tied to con_isAnd, whose page 0 is "and" and
 * page 1 "or", while the copy is faded and lets taps through. The lock btn_attrAdd comes after the
 * attribute rows and is as large as their frame, so it covers them: 72 + 44 + 72 = 188 of 196. The
 * texts given to the combo boxes are only starting captions, since their entries come from
 * LyAutomation.
 */
export default layout(
  'LyMainPage',
  'LyAutomation',
  over(
    { btn_close1: cover() },
    {
      group_main: paper(
        { gap: 12, pad: [54, 30, 32, 30] },
        { con_isAnd: controller('and', 'or') },
        { label_zdms: title(texts.STR1, { markup: true }), btn_close: close() },
        section('收竿条件', { width: 646 }),
        column(
          box,
          row(
            { ...line, justify: 'between' },
            { label_zbpz: name(texts.STR6, { size: 28, width: 200 }), cbox_quality: combo('【珍稀】或以上', { width: 330 }) },
          ),
          { btn_combatPower: check(texts.STR7, { width: 600 }) },
          frame(
            { width: 600, height: 72 },
            group(
              'group_isAnd1',
              row(
                { at: 'fill', gap: 40, pad: [0, 0, 0, 60] },
                {
                  btn_ts: check(texts.STR14, { ...choice, width: 150, page: { con_isAnd: 'and' } }),
                  btn_h: check(texts.STR3, { ...choice, width: 120, page: { con_isAnd: 'or' } }),
                },
              ),
            ),
            group(
              'group_isAnd2',
              row(
                { at: 'fill', gap: 40, pad: [0, 0, 0, 60] },
                {
                  btn_ts1: check(texts.STR14, { ...choice, width: 150, alpha: 0.6, through: true }),
                  btn_h1: check(texts.STR3, { ...choice, width: 120, alpha: 0.6, through: true }),
                },
              ),
            ),
          ),
          frame(
            { width: 610, height: 196 },
            column(
              { at: 'fill', gap: 0 },
              row(
                { height: 72, gap: 8 },
                { btn_attr1: check(texts.STR8, { width: 128 }), cbox_battleAttr1: combo('任意', attributes) },
                { label_he: note(texts.STR2, { width: 28, align: 'center' }), cbox_defenseAttr1: combo('任意', attributes) },
              ),
              { label_huo: note(texts.STR3, { height: 44, align: 'center' }) },
              row(
                { height: 72, gap: 8 },
                { btn_attr2: check(texts.STR8, { width: 128 }), cbox_battleAttr2: combo('任意', attributes) },
                { label_he2: note(texts.STR2, { width: 28, align: 'center' }), cbox_defenseAttr2: combo('任意', attributes) },
              ),
            ),
            {
              btn_attrAdd: pressable(
                frame(
                  { width: 610, height: 196, opaque: true },
                  shape({ at: 'fill', color: '#5b5142', opacity: 0.45, radius: 12 }),
                  picture('mark_locked', { at: 'center', size: 60 }),
                ),
                { at: 'fill', over: true, press: 1 },
              ),
            },
          ),
          { btn_ticket: check(texts.STR9, { width: 600 }) },
        ),
        {
          label_fj: rich(texts.STR5, {
            ...haloed,
            size: 26,
            color: 'note',
            align: 'center',
            width: 600,
          }),
        },
        section('垂钓方式', { width: 646 }),
        column(
          box,
          row(line, {
            btn_count: check(texts.STR11, { grow: 1 }),
            cbox_count: combo('1', { width: 150 }),
            label_tl: note(texts.STR4, { width: 60 }),
          }),
          row(line, { btn_speed: check(texts.STR10, { width: 220 }), label_str18: note(texts.STR18, { width: 300 }) }),
          { btn_itemTisp: check(texts.STR20, { width: 600 }) },
        ),
        { btn_start: button('gold', texts.STR12, { width: 300, height: 84 }) },
      ),
    },
  ),
);
