/*
 * Lays out a pop-up with two tables, the fights above and the scores below, each a fixed head over
 * a list whose rows are defined here. The texts in the rows start empty and are filled by the
 * view's item renderers, which find them by the names given here. A fight's row carries its labels
 * twice, once for each page of the controller c1, so the view changes the whole look by choosing a
 * page.
 */
import { close, column, controller, cover, frame, layout, list, over, paper, picture, row, section, text, title } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYGRABCITY;

/**
 * Shared by the heads of both tables. Columns that grow divide the width among them; the time
 * column overrides this with width 260 and grow 0, in the head and in the rows alike, or the two
 * would no longer line up.
 */
const head = { size: 24, color: 'pale', align: 'center', grow: 1 } as const;
const cell = { size: 26, align: 'center', grow: 1 } as const;
/**
 * Built on cell so that the columns keep their places when the page changes.
 */
const going = { ...cell, bold: true, color: 'worse' } as const;

/** A fight; the one that goes on stands out. */
const fight = frame(
  { width: 646, height: 76 },
  { c1: controller('later', 'now') },
  picture('table_row', { at: 'fill', on: { c1: 'later' } }),
  picture('row_on', { at: 'fill', on: { c1: 'now' } }),
  row(
    { at: 'fill', on: { c1: 'later' } },
    {
      label_date1: text('', { ...cell, sample: '6/9' }),
      label_time1: text('', { ...cell, width: 260, grow: 0, sample: '20:00:00-20:30:00' }),
      label_name1: text('', { ...cell, sample: '逐鹿之战' }),
    },
  ),
  row(
    { at: 'fill', on: { c1: 'now' } },
    {
      label_date2: text('', { ...going, sample: '6/9' }),
      label_time2: text('', { ...going, width: 260, grow: 0, sample: '20:00:00-20:30:00' }),
      label_name2: text('', { ...going, sample: '逐鹿之战' }),
    },
  ),
);
/**
 * At a height of 58, seven rows take 406 of the list's 408; further ones are reached by scrolling.
 */
const score = row(
  { back: 'table_row', height: 58 },
  {
    label_sort: text('', { ...cell, bold: true, sample: '第1名' }),
    label_step1: text('', { ...cell, color: 'gold', sample: '100' }),
    label_step2: text('', { ...cell, color: 'gold', sample: '200' }),
  },
);

/**
 * The names over the two score columns are written out here, but the view replaces them with those
 * from the tables as soon as it is created.
 */
export default layout(
  'LyGrabCity',
  'LyGrabCityZongLan',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { label_title: title(texts.STR101), btn_close: close() },
        column(
          { width: 646, gap: 12 },
          { label_sub1: section(texts.STR102) },
          column(
            { gap: 0 },
            row(
              { back: 'table_head', height: 48 },
              {
                label_attr1: text(texts.STR103, head),
                label_attr2: text(texts.STR104, { ...head, width: 260, grow: 0 }),
                label_attr3: text(texts.STR105, head),
              },
            ),
            { list_item1: list(fight, { gap: 0, scroll: false, sample: [{}, { label_date1: '6/10', label_name1: '问鼎战场' }] }) },
          ),
          { label_sub2: section(texts.STR106, { margin: [12, 0, 0, 0] }) },
          column(
            { gap: 0 },
            row(
              { back: 'table_head', height: 48 },
              { label_noti1: text(texts.STR107, head), label_noti2: text('逐鹿之战', head), label_noti3: text('问鼎战场', head) },
            ),
            {
              list_item2: list(score, {
                gap: 0,
                height: 408,
                sample: [
                  {},
                  { label_sort: '第2名', label_step1: '85', label_step2: '170' },
                  { label_sort: '第3名', label_step1: '72', label_step2: '144' },
                  { label_sort: '第4名', label_step1: '60', label_step2: '120' },
                  { label_sort: '第5名', label_step1: '50', label_step2: '100' },
                  { label_sort: '第6名', label_step1: '42', label_step2: '84' },
                  { label_sort: '第7~9名', label_step1: '30', label_step2: '60' },
                ],
              }),
            },
          ),
        ),
      ),
    },
  ),
);
