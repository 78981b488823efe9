/*
 * Lays out the ranking window: a cover behind a sheet with title, close button, two choices
 * (personal and clan) and damage figures.
 */
import { close, cover, layout, over, paper, text, title } from '../../kit/pieces';
import { rankings } from '../cells.ui';

export default layout(
  'LyGrabCity',
  'LyGrabCityRank',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { label_title: title('排行'), btn_close: close() },
        rankings({ btn_gr: '个人', btn_bp: '帮派' }, { label_duelScore: text('', { sample: '伤害:98.1万' }) }),
      ),
    },
  ),
);
