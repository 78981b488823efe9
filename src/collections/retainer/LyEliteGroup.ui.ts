/*
 * Lays out the sheet of retainer sets as a list of cards, each of which holds a list of its own
 * for the members. The view fills both levels, and its card type is derived from the nesting here,
 * so moving or renaming a part reaches into that code. The condition under the members is rich
 * text because its count carries a colour tag.
 */
import {
  button,
  close,
  column,
  cover,
  frame,
  layout,
  list,
  loader,
  name,
  over,
  paper,
  rich,
  round,
  row,
  text,
  title,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

/** A member of the set. Its level and its name come as one text. */
const member = column(
  { width: 140, gap: 8, align: 'center', opaque: true },
  frame(
    { width: 108, height: 108 },
    { laoder_qua: loader({ at: 'fill', sample: 'quality_2' }), laoder_icon: loader({ size: 96, at: 'center', sample: 'head_ren_girl_1' }) },
  ),
  { label_grade: text('', { size: 24, align: 'center', width: 140, sample: '12级鸭丫头' }) },
);
/**
 * The third argument is the finished label, level and name in one, just as the view writes it.
 */
const friend = (look: string, grade: number, words: string) => ({
  laoder_icon: `head_ren_${look}`,
  laoder_qua: `quality_${grade}`,
  label_grade: words,
});

/** Retainers who know each other, and what they give together. */
const bond = layout(
  'CCommon',
  'group_jiban',
  column(
    { width: 622, back: 'row', pad: [14, 16, 18, 20], gap: 12 },
    row(
      { height: 72, gap: 10 },
      column(
        { grow: 1, gap: 6 },
        row(
          { height: 36, gap: 14 },
          { label_name: name('', { size: 32, fit: 'grow', longest: '从渡口到龙门', sample: '青石旧邻' }) },
          { label_grade: name('', { size: 26, width: 90, sample: '3级' }) },
        ),
        { label_arrt: text('', { size: 26, color: 'better', sample: '生命:6%' }) },
      ),
      { btn_info: round('help', { size: 48 }) },
      { btn_up: button('jade', '升级', { width: 150 }) },
    ),
    {
      list_eliteM: list(member, {
        height: 146,
        arrange: 'row',
        align: 'center',
        gap: 18,
        scroll: 'horizontal',
        sample: [friend('girl_1', 2, '12级鸭丫头'), friend('drunkard_1', 2, '10级赊账老六'), friend('boy_1', 2, '9级柴小刀')],
      }),
    },
    { label_des: rich('', { size: 24, align: 'center', sample: '组合内门客均达到等级10可升级[color=#d5302e](2/3)[/color]' }) },
  ),
);

/**
 * Card and page are separate layouts in different packages, CCommon and LyEliteMonster. Within a
 * card 622 wide, three members of 140 with gaps of 18 take 456; a fourth makes it 614, more than
 * the padding leaves, and so the row of members scrolls sideways. In the samples a row names just
 * the parts that differ from the card's own.
 */
export default layout(
  'LyEliteMonster',
  'LyEliteGroup',
  over(
    { btn_closeMask: cover() },
    {
      group_main: paper(
        { group_title: title(StrVal.LYELITEMONSTER.STR27), btn_close: close() },
        {
          list_jiban: list(bond, {
            height: 960,
            back: 'well',
            pad: 12,
            gap: 14,
            sample: [
              {},
              { label_name: '灶台江湖', label_arrt: '强化治疗:2%' },
              { label_name: '水上讨生活', label_arrt: '闪避:1%' },
              { label_name: '三更不睡' },
            ],
          }),
        },
      ),
    },
  ),
);
