/*
 * Lays out the panel of attributes around two tables, four basic entries and twelve special ones.
 * From one list of pictures, table works out the cell, the look of the list, its height and the
 * icons. The icons are placed over the list by arithmetic instead of sitting in its cells, so the
 * class must fill both lists in the order of these pictures.
 */
import { living } from '../../kit/common/figures.ui';
import { close, column, cover, frame, layout, list, note, over, paper, picture, row, section, text, title } from '../../kit/pieces';
import { view } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYCLANSOLO;

/**
 * Wraps sample words in the shape the cells expect, one label_txt each.
 */
const said = (...words: readonly string[]) => words.map(label_txt => ({ label_txt }));

/** A table of attributes: each stands beside its picture, always in the same order. */
const table = (pictures: readonly (readonly string[])[], columns: number, height: number, size: number) => {
  const gap = 10;
  // Shares 646 among the columns after taking off the gaps: two columns give (646 - 10) / 2 = 318,
  // three give (646 - 20) / 3, about 208.7. Cells and icons must use the same gap, or the pictures
  // drift away from their rows.
  const width = (646 - gap * (columns - 1)) / columns;
  return {
    cell: row(
      { back: 'row', height, pad: [0, 8, 0, size + 22] },
      { label_txt: text('', { size: columns > 2 ? 24 : 28, bold: true, grow: 1, sample: '生命 48200' }) },
    ),
    look: { at: 'fill', columns, gap: [gap, gap], stretch: true, scroll: false } as const,
    height: Math.ceil(pictures.length / columns) * (height + gap) - gap,
    icons: pictures.map(([icon = '', badge], index) =>
      frame(
        {
          x: (index % columns) * (width + gap) + 12,
          y: Math.floor(index / columns) * (height + gap) + (height - size) / 2,
          width: size,
          height: size,
        },
        picture(icon, { at: 'fill' }),
        ...(badge ? [picture(badge, { at: 'bottom right', x: 5, y: 4, size: size * 0.56 })] : []),
      ),
    ),
  };
};
/**
 * Two rows of two: the height is 2 * (72 + 10) - 10 = 154, with no gap after the last row. The
 * fourth icon lies at x 328 + 12 = 340 and y 82 + 10 = 92. The list does not scroll, so this
 * height has to hold every row.
 */
const basic = table([['passive_2101'], ['passive_2102'], ['passive_2103'], ['passive_2104']], 2, 72, 52);
const chances = ['passive_2201', 'passive_2202', 'passive_2203', 'passive_2204', 'passive_2205', 'passive_2206'];
/**
 * The six icons come twice, the second time with a badge, so index 6 repeats the picture of index
 * 0. Four rows of three give 4 * 68 - 10 = 262 in height.
 */
const special = table([...chances.map(icon => [icon]), ...chances.map(icon => [icon, 'passive_2103'])], 3, 58, 42);

export default layout(
  'LyClanSolo',
  'LyClanSoloAttr',
  over(
    { btn_close: cover() },
    {
      main: paper(
        { gap: 14, pad: [46, 30, 30, 30] },
        { label_xxsx: title(texts.STR67), btn_close1: close() },
        {
          group_view: view(
            'scene_swordPlain',
            [375, 700],
            { width: 646, height: 250, zoom: 0.87, through: true },
            living('ren_veiled', 0.72, { at: 'bottom', x: 110, y: -14 }, 'left'),
          ),
        },
        column(
          { width: 646, gap: 12 },
          frame(
            { height: 44 },
            { label_jcsx: section(texts.STR69, { at: 'fill' }) },
            {
              label_str74: text('', {
                size: 26,
                bold: true,
                color: 'better',
                align: 'right',
                at: 'right',
                x: -12,
                width: 320,
                sample: '基础属性加成+50%',
              }),
            },
          ),
          frame(
            { height: basic.height },
            { list_attr2: list(basic.cell, { ...basic.look, sample: said('生命 48200', '攻击 9310', '防御 4120', '敏捷 865') }) },
            ...basic.icons,
          ),
        ),
        column(
          { width: 646, gap: 12 },
          { label_zdkx: section(texts.STR70) },
          frame(
            { height: special.height },
            {
              list_attr3: list(special.cell, {
                ...special.look,
                sample: said(
                  '连击 12%',
                  '反击 8%',
                  '暴击 16%',
                  '闪避 9%',
                  '吸血 4%',
                  '击晕 6%',
                  '抗连击 10%',
                  '抗反击 7%',
                  '抗暴击 11%',
                  '抗闪避 8%',
                  '抗吸血 5%',
                  '抗击晕 9%',
                ),
              }),
            },
            ...special.icons,
          ),
        ),
        column(
          { width: 646, back: 'well', pad: [14, 22], gap: 8 },
          { label_sxgz: text(texts.STR68, { size: 26, bold: true }) },
          { label_str72: note(texts.STR72) },
          { label_str73: note(texts.STR73) },
          { label_str71: note(texts.STR71) },
        ),
        { label_str75: note(texts.STR75, { align: 'center', width: 646 }) },
      ),
    },
  ),
);
