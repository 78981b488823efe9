/*
 * Lays out the battle log of the siege, with one tab for attacks suffered and one for attacks
 * made. Both tabs share `list_all`, which is tied to no page of `c1`; its rows are clan rows with
 * a button to strike back.
 */
import { button, close, column, cover, layout, list, over, paper, tabs, title } from '../../kit/pieces';
import { dusk } from './cells.ui';
import { clanRow, clans } from './LyGrabCityGroup.ui';

export default layout(
  'LyGrabCity',
  'LyGrabCityBattleLog',
  over(
    ...dusk,
    { btn_back: cover() },
    {
      group_main: paper(
        { label_title: title('战报'), btn_close: close() },
        column({ gap: 0, width: 646 }, tabs('c1', { btn_sj: '受击', btn_jg: '进攻' }), {
          list_all: list(clanRow({ btn_atk: button('vermilion', '反击', { width: 104, size: 28 }) }, 8), {
            back: 'well',
            pad: 10,
            gap: 6,
            height: 780,
            sample: clans,
          }),
        }),
      ),
    },
  ),
);
