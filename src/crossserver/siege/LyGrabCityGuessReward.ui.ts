/*
 * Lays out the list of betting rewards, with a note below it that applies to all rows.
 */
import { button, cover, frame, layout, list, note, onSeal, over, paper, seal, text, title } from '../../kit/pieces';
import { rewards, taskRow } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { prizes } from '../cells.ui';

const texts = StrVal.LYGRABCITY;

/**
 * The button and `group_done` fill the same slot, and the view shows at most one of them. The
 * words on the seal are a label of their own because they differ between a claimed row and one
 * that was merely passed.
 */
const row = taskRow({
  name: { label_tips: text('', { sample: '次序无误（12人）' }) },
  rewards: { list_item: rewards({ sample: prizes.slice(0, 3) }) },
  action: {
    btn_take: button('jade', texts.STR42),
    group_done: frame({ width: 168, height: 76 }, seal('done', { at: 'center' }), { label_done: onSeal('', { sample: '已领取' }) }),
  },
});

export default layout(
  'LyGrabCity',
  'LyGrabCityGuessReward',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { label_title: title(texts.STR40) },
        {
          list_item: list(row, {
            back: 'well',
            pad: 14,
            height: 700,
            sample: [{}, { label_tips: '猜中三名（36人）' }, { label_tips: '猜中两名（120人）' }, { label_tips: '猜中一名（288人）' }],
          }),
        },
        { label_desc: note(texts.STR41, { align: 'center' }) },
      ),
    },
  ),
);
