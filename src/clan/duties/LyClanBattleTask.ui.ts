/*
 * Declares the task view as one paper with a single list, whose row template offers a description,
 * rewards, a bar and the actions. LyClanBattleTask derives its row type from this path of keys, so
 * moving or renaming a part changes that type as well.
 */
import { sampleItem } from '../../kit/common/samples.ui';
import { bar, button, close, cover, layout, list, over, paper, seal, text, title } from '../../kit/pieces';
import { rewards, taskRow } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYCLAN;

const gains = [sampleItem(4, 'icon_merit', '60'), sampleItem(5, 'icon_experience', '10'), sampleItem(3, 'system_clan', '30')];

/**
 * label_dec needs markup switched on, because the view writes colour tags into it around the
 * progress. The bar shows no figures of its own, since the description already carries them.
 */
export default layout(
  'LyClan',
  'LyClanBattleTask',
  over(
    { btn_close: cover() },
    {
      group_clanBattleTask: paper(
        { label_bxl: title(texts.STR126), btn_close1: close() },
        {
          list_task: list(
            taskRow({
              name: { label_dec: text('', { markup: true, sample: '今日对禁地首领造成伤害[color=#2B841C](3/3)[/color]' }) },
              rewards: { list_item: rewards({ sample: gains }) },
              progress: { bar_num: bar('jade', { shows: 'none', max: 3, value: 3 }) },
              action: { btn_takeTaskBonuses: button('jade', '领取'), btn_go: button('paper', texts.STR141), label_state3: seal('claimed') },
            }),
            {
              width: 646,
              height: 862,
              back: 'well',
              pad: 12,
              gap: 12,
              sample: [
                {},
                { label_dec: '对禁地首领造成伤害' },
                { label_dec: '全帮击破首领' },
                { label_dec: '全帮布阵人数' },
                { label_dec: '赢得挑战宝箱' },
              ],
            },
          ),
        },
      ),
    },
  ),
);
