import { sampleItem } from '../../kit/common/samples.ui';
import { bar, button, close, cover, layout, list, over, paper, seal, text, title } from '../../kit/pieces';
import { rewards, taskRow } from '../../kit/rows';

const gains = [sampleItem(4, 'icon_merit', '60'), sampleItem(5, 'icon_experience', '10'), sampleItem(3, 'system_clan', '30')];

export default layout(
  'LyClan',
  'LyClanBattleTask',
  over(
    { btn_close: cover() },
    {
      group_clanBattleTask: paper(
        { label_bxl: title('', { sample: '挑战奖励' }), btn_close1: close() },
        {
          list_task: list(
            taskRow({
              name: { label_dec: text('', { markup: true, sample: '挑战禁地首领' }) },
              rewards: { list_item: rewards({ sample: gains }) },
              progress: { bar_num: bar('jade', { shows: 'none' }) },
              action: { btn_takeTaskBonuses: button('jade', '领取'), btn_go: button('paper', '前往'), label_state3: seal('claimed') },
            }),
            {
              width: 646,
              height: 848,
              back: 'well',
              pad: 12,
              gap: 12,
              sample: [
                { label_dec: '挑战禁地首领[color=#2B841C](3/3)[/color]' },
                { label_dec: '对禁地首领造成伤害[color=#D53026](38.4万/50万)[/color]' },
                { label_dec: '全帮击破首领[color=#D53026](1/2)[/color]' },
                { label_dec: '全帮布阵人数[color=#D53026](12/15)[/color]' },
                { label_dec: '赢得挑战宝箱[color=#D53026](7/20)[/color]' },
              ],
            },
          ),
        },
      ),
    },
  ),
);
