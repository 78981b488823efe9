/*
 * Lays out the gift sheet as pure data: a cover behind everything, and above it a paper with
 * title, close button and a list of offers. The row is described once through taskRow, and the
 * list's `sample` holds six entries that name parts of that row to give them other texts. Nothing
 * is fetched or clicked here; prices and limits stand in `sample` fields or as preset button
 * texts.
 */
import { rebateBadge } from '../../kit/common/cells.ui';
import { sampleItem } from '../../kit/common/samples.ui';
import { button, close, cover, layout, list, over, paper, price, seal, text, title, use } from '../../kit/pieces';
import { rewards, taskRow } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

/**
 * Feeds the `sample` of list_item and nothing else in this layout, so the same three items serve
 * the row template.
 */
const things = [sampleItem(4, 'goods_incense_4', '5'), sampleItem(5, 'treasures_bell_1', '2'), sampleItem(6, 'chests_bag_5', '3')];

/**
 * An entry names only what differs from the template: `{}` changes nothing, and the third entry
 * leaves out label_day, so the row's own '每日限购：1' is not replaced. The four parts under `action`
 * share one place, and no condition here chooses between them.
 */
export default layout(
  'LyBrumeIsle',
  'LyBrumeIsleGift',
  over(
    { btn_back: cover() },
    {
      main: paper(
        title('雾岛礼包'),
        { btn_close: close() },
        {
          list_all: list(
            taskRow({
              name: { label_des: text('', { sample: '免费领取' }) },
              note: { label_day: text('', { sample: '每日限购：1' }) },
              rebate: { group_rebeatfan: use(rebateBadge, { hidden: true }) },
              rewards: { list_item: rewards({ sample: things }) },
              action: {
                btn_go: button('jade', '免费领取', { size: 28 }),
                btn_stone: price('jade', 'icon_jade', '398'),
                btn_ad: button('azure', StrVal.LYELITEATTACK.STR27, { size: 28 }),
                get: seal('sold_out'),
              },
            }),
            {
              width: 646,
              height: 972,
              back: 'well',
              pad: 12,
              gap: 12,
              sample: [
                {},
                { label_des: '雾隐玉璧礼包', label_day: '每日限购：2', btn_go: '398' },
                { label_des: '雾隐助力礼包', btn_go: '6 元' },
                { label_des: '雾隐补给礼包', label_day: '每日限购：3', btn_go: '30 元' },
                { label_des: '雾隐探险礼包', label_day: '每日限购：3', btn_go: '68 元' },
                { label_des: '雾隐轻侈礼包', btn_go: '128 元' },
              ],
            },
          ),
        },
      ),
    },
  ),
);
