/*
 * Lays out the weapon layer: a list of weapon rows, a heading with the rewards of a use, and a
 * tick for skipping the animation. Each row sets an icon, name and description beside the cost and
 * its button. The texts and pictures given as samples stand in for what the layer's code fills in
 * per weapon.
 */
import { costCell, itemCell } from '../../kit/common/cells.ui';
import {
  button,
  check,
  close,
  column,
  cover,
  frame,
  heading,
  help,
  layout,
  list,
  name,
  over,
  paper,
  prose,
  row,
  title,
  use,
} from '../../kit/pieces';
import { awards } from '../cells.ui';
import { dusk } from '../siege/cells.ui';

/**
 * Icon and cost column keep their 132 and 168, and the middle column grows into what is left. The
 * description has a fixed box 104 high, so a longer text does not make the row taller.
 */
const weapon = row(
  { back: 'row', pad: [22, 20], gap: 20 },
  { group_skillIcon: use(itemCell, { size: 132, sample: { loader_back: 'quality_6', loader_icon: 'siege_crossbow', label_count: '' } }) },
  column(
    { grow: 1, gap: 10 },
    { label_name: name('', { size: 32, sample: '破城巨弩' }) },
    row(
      {},
      {
        label_desc: prose('', {
          size: 24,
          color: 'note',
          fit: 'box',
          width: 240,
          grow: 1,
          height: 104,
          leading: 8,
          valign: 'top',
          sample: '三十人拉弦，一箭钉进一座城池，共造成51.2万伤害并获得奖励。',
        }),
      },
    ),
  ),
  column(
    { width: 168, gap: 10, align: 'center' },
    { group_need: use(costCell, { width: 150, sample: { loader_item: 'Props-daggerflag', label_number: '4/1' } }) },
    { btn_use: button('gold', '使用') },
  ),
);

/**
 * The first sample is empty and shows the row's own defaults. The second reaches into the nested
 * icon with dotted keys, which must match the part names inside group_skillIcon.
 */
export default layout(
  'LyGrabCity',
  'LyGrabCityWeapon',
  over(
    ...dusk,
    { btn_back: cover() },
    {
      group_main: paper(
        { label_title: title('攻城利器'), btn_close: close() },
        { btn_point: help({ at: 'top left', x: 14, y: 14 }) },
        frame({ width: 10, height: 10 }),
        {
          list_weapon: list(weapon, {
            gap: 16,
            scroll: false,
            sample: [
              {},
              {
                label_name: '连环火石',
                label_desc: '火石滚过半边天，落在数座城池，共造成51.2万伤害并获得奖励。',
                'group_skillIcon.loader_icon': 'siege_fire',
                'group_skillIcon.loader_back': 'quality_7',
              },
            ],
          }),
        },
        heading('使用必得', { width: 620 }),
        { list_reward: awards({ size: 88, count: 4, align: 'center' }) },
        { btn_skipAnim: check('跳过动画') },
      ),
    },
  ),
);
