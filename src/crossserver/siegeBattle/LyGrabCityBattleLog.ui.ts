/*
 * Lays out the battle log: two tabs over a well of clan rows, with an empty notice in the same
 * frame for when there is nothing to list.
 */
import { button, close, column, cover, frame, layout, list, over, paper, row, tabs, title } from '../../kit/pieces';
import { empty } from '../../kit/rows';
import { dusk } from '../siege/cells.ui';
import { clanRow, clans } from './LyGrabCityGroup.ui';

/**
 * 626 is the frame's 646 less a pad of 10 on either side. The parts take 570, so gaps and pads of
 * 8 give 618, while the default 12 would need 642.
 */
const fought = row({ back: 'table_row' }, clanRow({ btn_atk: button('vermilion', '攻城', { width: 104, size: 28 }) }, 626, 8));

export default layout(
  'LyGrabCity',
  'LyGrabCityBattleLog',
  over(
    ...dusk,
    { btn_back: cover() },
    {
      group_main: paper(
        { label_title: title('战报'), btn_close: close() },
        column(
          { gap: 0, width: 646 },
          tabs('c1', { btn_sj: '受击', btn_jg: '进攻' }),
          // As high as the other five clans of a group need.
          frame(
            { width: 646, height: 640 },
            { list_all: list(fought, { back: 'well', pad: 10, gap: 6, at: 'fill', sample: clans }) },
            { img_empty_mask: empty('城外一片寂静') },
          ),
        ),
      ),
    },
  ),
);
