/** What members of a set do together, level by level: retainers and secret arts. */
import { close, column, cover, frame, layout, list, note, over, paper, rich, row, text, title } from '../pieces';

/**
 * The width of 618 is what `list_all` below leaves for a row: 646 less its pad of 14 on either
 * side, so these numbers change together. The tag keeps its 84 and the column grows into the rest.
 */
export const bondLine = layout(
  'CCommon',
  'grou_jbItem',
  row(
    { width: 618, back: 'row', pad: [14, 18], gap: 18 },
    row(
      { back: 'tag_jade', width: 84, height: 44 },
      { label_level: text('', { size: 26, bold: true, color: 'cream', align: 'center', grow: 1, sample: '3级' }) },
    ),
    column(
      { grow: 1, gap: 8 },
      { label_des: rich('', { size: 24, sample: '组合内秘籍均达到3阶 [color=#2b841c](3/3)[/color]' }) },
      row(
        { gap: 8 },
        { label_jc: note('加成属性:', { fit: 'grow' }) },
        { label_attr: text('', { size: 26, grow: 1, color: 'better', sample: '攻击百分比: 6%' }) },
      ),
    ),
  ),
);

/**
 * The samples show a level both reached and not: index 0 to 2 read 3/3, later ones 1/3. Index 3,
 * for instance, gives 4级 with 8% and 1/3. Index 0 has its own words, since the first level asks
 * for the whole set and names no 阶.
 */
export default layout(
  'LyEliteMonster',
  'group_jbInfo',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { label_title: title('江湖夜雨'), btn_close: close() },
        frame(
          { width: 646, height: 860, grow: 1 },
          {
            list_all: list(bondLine, {
              at: 'fill',
              back: 'well',
              pad: 14,
              gap: 10,
              sample: ['1级', '2级', '3级', '4级', '5级', '6级', '7级'].map((label_level, index) => ({
                label_level,
                label_attr: `攻击百分比: ${2 * (index + 1)}%`,
                label_des: index ? `组合内秘籍均达到${index + 1}阶 (${index < 3 ? 3 : 1}/3)` : '集齐该秘籍组合  (3/3)',
              })),
            }),
          },
        ),
      ),
    },
  ),
);
