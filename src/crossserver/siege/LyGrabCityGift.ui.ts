/*
 * Lays out the pack window: a list of task rows, each with a name, a daily limit, the contents and
 * one slot for the action.
 */
import { button, close, cover, frame, layout, list, over, paper, price, seal, text, title } from '../../kit/pieces';
import { rewards, taskRow } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { prizes } from '../cells.ui';

/**
 * All four parts of the action lie in one slot, and the view makes one of them visible according
 * to price and stock. The texts of `btn_go` and the price of `btn_stone` are replaced there for
 * each pack.
 */
const gift = taskRow({
  name: { label_des: text('', { sample: '攻城补给' }) },
  note: { label_day: text('', { sample: '每日限购：2' }) },
  rewards: { list_item: rewards({ size: 72, gap: 8, sample: prizes.slice(0, 5) }) },
  action: {
    btn_go: button('jade', '免费领取'),
    btn_stone: price('jade', 'icon_jade', '60'),
    btn_ad: button('azure', StrVal.LYGRABCITY.STR72),
    get: frame({ width: 168, height: 76 }, seal('sold_out', { at: 'center', height: 72 })),
  },
});

export default layout(
  'LyGrabCity',
  'LyGrabCityGift',
  over(
    { btn_back: cover() },
    {
      main: paper(
        title('攻城礼包'),
        { btn_close: close() },
        {
          list_all: list(gift, {
            back: 'well',
            pad: 14,
            height: 800,
            sample: [
              {},
              { label_des: '虎符锦囊', btn_go: '6 元' },
              { label_des: '筑城礼盒', btn_go: '12 元' },
              { label_des: '神威宝箱', btn_go: '30 元' },
              { label_des: '灵符宝匣', btn_go: '68 元' },
            ],
          }),
        },
      ),
    },
  ),
);
