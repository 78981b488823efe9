/*
 * Lays out the gift window: a cover, and on it a paper with title, close button and one long list
 * of packs. The cell is a taskRow whose named parts LyClanSoloGift fills row by row. Its action
 * holds both btn_go and get, of which the view shows one at a time, and the rebate badge starts
 * hidden until a money pack needs it.
 */
import { rebateBadge } from '../../kit/common/cells.ui';
import { sampleItem } from '../../kit/common/samples.ui';
import { close, cover, layout, list, over, paper, price, seal, text, title, use } from '../../kit/pieces';
import { rewards, taskRow } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

const things = [sampleItem(5, 'Props-daggerflag', '2'), sampleItem(4, 'Props_challengeletter', '1'), sampleItem(6, 'chests_bag_5', '3')];

/**
 * Each sample entry changes the cell by part name, and a dotted key such as 'btn_go.title' reaches
 * a part within a part. What an entry leaves out stays as the cell has it: the empty first one is
 * the free pack as written above.
 */
export default layout(
  'LyClanSolo',
  'LyClanSoloGift',
  over(
    { btn_close: cover() },
    {
      main: paper(
        { label_title: title(StrVal.LYCLANSOLO.STR2), btn_close1: close() },
        {
          list_gift: list(
            taskRow({
              name: { label_des: text('', { sample: '每日免费礼包' }) },
              note: { label_day: text('', { sample: '每日限购：1' }) },
              rebate: { group_rebeatfan: use(rebateBadge, { hidden: true }) },
              rewards: { list_item: rewards({ sample: things }) },
              action: { btn_go: price('jade', '', '免 费'), get: seal('sold_out') },
            }),
            {
              width: 646,
              height: 972,
              back: 'well',
              pad: 12,
              gap: 12,
              sample: [
                {},
                { label_des: '玉璧礼包', label_day: '每日限购：4', 'btn_go.loader_icon': 'icon_jade', 'btn_go.title': '398' },
                { label_des: '特惠礼包', 'btn_go.title': '6元' },
                { label_des: '高级礼包', label_day: '每日限购：3', 'btn_go.title': '30元' },
                { label_des: '精选礼包', label_day: '每日限购：3', 'btn_go.title': '68元' },
                { label_des: '豪华礼包', label_day: '每日限购：3', 'btn_go.title': '128元' },
              ],
            },
          ),
        },
      ),
    },
  ),
);
