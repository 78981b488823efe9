/*
 * Lays out the preview of a fund's extra prizes as a titled paper with a grid of four columns,
 * whose cells LyPayFundPreview.ts fills.
 */
import { itemCell } from '../../kit/common/cells.ui';
import { sampleItem } from '../../kit/common/samples.ui';
import { close, column, cover, layout, list, over, paper, text, title, use } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

/**
 * The longest text is given along with the sample, so the label is laid out for a name and a
 * five-digit count within 150.
 */
const sum = column(
  { width: 150, gap: 8, align: 'center' },
  { group_item: use(itemCell, { size: 112 }) },
  { label_count: text('', { size: 24, bold: true, align: 'center', width: 150, longest: '玉璧X40000', sample: '玉璧X40000' }) },
);
/**
 * Grade, icon and caption of each sample cell, in the order in which they are unpacked below.
 */
const gains = [
  [6, 'icon_jade', '玉璧X40000'],
  [4, 'goods_berries_4', '朱果X900'],
  [4, 'goods_herb_4', '灵草X2400'],
] as const;

/** All that a fund adds, added up. */
export default layout(
  'LyPayFunds',
  'LyPayFundPreview',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { label_title: title(StrVal.LYPAY_FUNDS.STR3, { width: 440 }), btn_close: close() },
        {
          list_item: list(sum, {
            columns: 4,
            gap: [22, 4],
            height: 196,
            back: 'well',
            pad: [22, 14],
            sample: gains.map(([grade, icon, label_count]) => ({ label_count, ...sampleItem(grade, icon) })),
          }),
        },
      ),
    },
  ),
);
