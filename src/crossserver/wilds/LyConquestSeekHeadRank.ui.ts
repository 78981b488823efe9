/*
 * Lays out the popup on gains against monsters: the player's own card on top, the table of rank
 * bands below it, and a footnote. The card has two faces in one frame, `group_rankInfo` for
 * whoever has a rank and `group_noInfo` for whoever has none, and the code of the popup shows one
 * of them. Card and table rows use the same names for the rank, the picture frame and the three
 * gains, since the same code fills both; a part renamed in one place must be renamed in the other.
 */
import {
  close,
  column,
  cover,
  frame,
  group,
  layout,
  list,
  loader,
  name,
  note,
  over,
  paper,
  picture,
  row,
  section,
  text,
  title,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

/**
 * Headings and notes that stay the same are taken from here at once; parts that begin as '' are
 * filled when the popup opens.
 */
const texts = StrVal.LYCONQUESTSEEK;

/**
 * The width of 130 is meant for the own card. Table rows spread this style and then set 122, which
 * has to come after the spread to count.
 */
const value = { size: 28, bold: true, color: 'better', align: 'center', width: 130 } as const;
/**
 * As wide as `value`, so that in the own card each caption stands centred over its number.
 */
const gain = { size: 24, color: 'note', align: 'center', width: 130 } as const;
/**
 * The 122 must equal the width of the gains in `band`. Head and rows both have a padding of 14 and
 * gaps of 4, so the three columns line up from the right: in 646, the first heading is left 240,
 * just what the picture of 92, a gap of 4 and the rank text of 144 take up in a row.
 */
const headed = { size: 24, color: 'pale', align: 'center', width: 122 } as const;

/** How much stronger a place of the day of enrolment makes against monsters. */
const band = row(
  { back: 'table_row', height: 96, pad: [0, 14], gap: 4 },
  frame({ width: 92, height: 92 }, picture('head_0', { at: 'fill', alpha: 0.35 }), {
    img_iconFrame: loader({ at: 'fill', sample: 'head_5' }),
  }),
  { label_rank: name('', { size: 28, align: 'center', grow: 1, sample: '4-6名' }) },
  {
    label_monsterAttr1: text('', { ...value, width: 122, sample: '44%' }),
    label_monsterAttr2: text('', { ...value, width: 122, sample: '25%' }),
    label_monsterAttr3: text('', { ...value, width: 122, sample: '2.5%' }),
  },
);

/**
 * The list shows six rows without scrolling, as 6 × 96 is 576 and there is no gap; a change of the
 * row height in `band` needs a new height here. In the own card 450 remain beside the picture, and
 * the three columns of 130 spread over them. `group_noInfo` begins hidden, so that the two faces
 * don't lie over each other before the code has chosen.
 */
export default layout(
  'LyConquestSeek',
  'LyConquestSeekHeadRank',
  over(
    { btn_close: cover() },
    {
      group_main: paper(
        { label_title: title(texts.STR81, { size: 34, markup: true }), btn_close1: close() },
        { label_str14: section(texts.STR82, { width: 646 }) },
        frame(
          { width: 646, height: 168, back: 'row_on' },
          group(
            'group_rankInfo',
            row(
              { at: 'fill', pad: [0, 20], gap: 20 },
              frame(
                { width: 136, height: 136 },
                {
                  img_icon: loader({ size: 90, at: 'center', sample: 'round_js_hero_3_1' }),
                  img_iconFrame: loader({ size: 140, at: 'center', sample: 'head_6' }),
                },
              ),
              column(
                { grow: 1, gap: 10 },
                row(
                  { gap: 14 },
                  { label_name: name('', { width: 136, sample: '江南钓客' }) },
                  { label_rank: text('', { size: 26, color: 'gold', bold: true, width: 146, sample: '当前排名:5' }) },
                  { label_str19: note(texts.STR86, { size: 22, grow: 1 }) },
                ),
                row(
                  { gap: 10, justify: 'between' },
                  column(
                    { width: 130, gap: 4 },
                    { label_str15: text(texts.STR83, gain), label_monsterAttr1: text('', { ...value, sample: '44%' }) },
                  ),
                  column(
                    { width: 130, gap: 4 },
                    { label_str16: text(texts.STR84, gain), label_monsterAttr2: text('', { ...value, sample: '25%' }) },
                  ),
                  column(
                    { width: 130, gap: 4 },
                    { label_str17: text(texts.STR85, gain), label_monsterAttr3: text('', { ...value, sample: '2.5%' }) },
                  ),
                ),
              ),
            ),
          ),
          group('group_noInfo', frame({ at: 'fill' }, note('尚未报名，暂无属性', { size: 28, align: 'center', at: 'fill' })), {
            hidden: true,
          }),
        ),
        { label_str20: section(texts.STR87, { width: 646 }) },
        column(
          { gap: 0, width: 646 },
          row(
            { back: 'table_head', height: 48, pad: [0, 14], gap: 4 },
            { label_str21: text(texts.STR61, { ...headed, grow: 1 }) },
            { label_str22: text(texts.STR88, headed), label_str23: text(texts.STR89, headed), label_str24: text(texts.STR90, headed) },
          ),
          {
            list_rank: list(band, {
              gap: 0,
              height: 576,
              sample: [
                {
                  label_rank: '第1名',
                  img_iconFrame: 'head_7',
                  label_monsterAttr1: '60%',
                  label_monsterAttr2: '40%',
                  label_monsterAttr3: '4.5%',
                },
                {
                  label_rank: '2-3名',
                  img_iconFrame: 'head_6',
                  label_monsterAttr1: '53%',
                  label_monsterAttr2: '27%',
                  label_monsterAttr3: '3%',
                },
                {},
                {
                  label_rank: '7-10名',
                  img_iconFrame: 'head_4',
                  label_monsterAttr1: '39%',
                  label_monsterAttr2: '20%',
                  label_monsterAttr3: '2.2%',
                },
                {
                  label_rank: '11-15名',
                  img_iconFrame: 'head_3',
                  label_monsterAttr1: '35%',
                  label_monsterAttr2: '17%',
                  label_monsterAttr3: '2%',
                },
                {
                  label_rank: '16-20名',
                  img_iconFrame: 'head_2',
                  label_monsterAttr1: '32%',
                  label_monsterAttr2: '14.5%',
                  label_monsterAttr3: '1.8%',
                },
              ],
            }),
          },
        ),
        { label_str26: note(texts.STR91, { align: 'center' }) },
      ),
    },
  ),
);
