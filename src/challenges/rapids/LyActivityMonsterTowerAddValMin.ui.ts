import { button, cover, layout, over, paper, prose, row, title } from '../../kit/pieces';
import { lesson, places } from './LyActivityMonsterTowerAddVal.ui';

export default layout(
  'LyActivityMonsterTower',
  'LyActivityMonsterTowerAddValMin',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { pad: [46, 30, 36, 30] },
        { label_title: title('替换加成') },
        { group_view: lesson(330) },
        { label_desc: prose('选择替换一个已拥有的被动加成效果。', { width: 600, align: 'center', color: 'note' }) },
        { group_attr8: places },
        row(
          { width: 646, gap: 24, justify: 'center' },
          {
            btn_cancel: button('paper', '取消', { width: 220, height: 84 }),
            btn_comfirm: button('gold', '确定', { width: 320, height: 84 }),
          },
        ),
      ),
    },
  ),
);
