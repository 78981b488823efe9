import { itemCell } from '../../kit/common/cells.ui';
import {
  button,
  close,
  column,
  cover,
  frame,
  layout,
  list,
  name,
  over,
  paper,
  picture,
  row,
  seal,
  text,
  title,
  use,
} from '../../kit/pieces';

const reward = frame({ width: 98, height: 98 }, { group_item: use(itemCell, { size: 98 }) });

/** What a chapter brings when its last stage is beaten. */
const chapter = row(
  { width: 618, height: 168, back: 'row', pad: [0, 16], gap: 12 },
  column(
    { grow: 1, gap: 10 },
    { label_tips: name('', { size: 27, sample: '通关青石村·渡口 1-10' }) },
    { list_item: list(reward, { arrange: 'row', height: 98, gap: 8, scroll: 'horizontal', sample: 4 }) },
  ),
  frame(
    { width: 148, height: 120 },
    { btn_take: button('jade', '领取', { width: 148 }) },
    { img_paster: seal('claimed', { height: 76, at: 'top' }) },
    { label_take: text('', { size: 22, color: 'note', align: 'center', at: 'bottom', width: 148, y: -4 }) },
  ),
);

export default layout(
  'LyStage',
  'LyStageReward',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { label_title: title('章节奖励'), btn_close: close() },
        picture('chest_open', { at: 'top left', x: 30, y: -70, height: 110 }),
        { list_reward: list(chapter, { back: 'well', width: 646, height: 860, pad: 14, gap: 12, sample: 5 }) },
      ),
    },
  ),
);
