/*
 * Builds the dialog for choosing a slot from the scene and the eight places of the buff-offer
 * dialog, with an explanation between them. The scene is 330 high here against 250 there, as no
 * offer has to fit below.
 */
import { button, cover, layout, over, paper, prose, row, title } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { lesson, places } from './LyActivityMonsterTowerAddVal.ui';

const texts = StrVal.LYACTIVITY_MONSTERTOWER;

/**
 * There is no close button in the corner; btn_back and btn_cancel are the two ways out without a
 * choice.
 */
export default layout(
  'LyActivityMonsterTower',
  'LyActivityMonsterTowerAddValMin',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { pad: [46, 30, 36, 30] },
        { label_title: title(texts.STR306) },
        { group_view: lesson(330) },
        { label_desc: prose(texts.STR304, { width: 600, align: 'center', color: 'note' }) },
        { group_attr8: places },
        row(
          { width: 646, gap: 24, justify: 'center' },
          {
            btn_cancel: button('paper', StrVal.COMMON.STR32, { width: 220, height: 84 }),
            btn_comfirm: button('gold', StrVal.COMMON.STR33, { width: 320, height: 84 }),
          },
        ),
      ),
    },
  ),
);
