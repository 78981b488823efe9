/*
 * Lays out the window of chapter rewards: a sheet of paper over a cover, with a list whose rows
 * come from taskRow. Button, seal and label share the action place of a row, and LyStageReward
 * decides by state which of them is seen.
 */
import { close, cover, layout, list, onSeal, over, paper, picture, seal, text, title } from '../../kit/pieces';
import { claim, rewards, taskRow } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

/** What a chapter brings when its last stage is beaten. */
const chapter = taskRow({
  name: { label_tips: text('', { sample: '通关青石村·渡口 1-10' }) },
  rewards: { list_item: rewards({ sample: 4 }) },
  action: { btn_take: claim(), img_paster: seal('done'), label_take: onSeal('') },
});

export default layout(
  'LyStage',
  'LyStageReward',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { label_title: title(StrVal.LYSTAGE.STR5), btn_close: close() },
        picture('chest_open', { at: 'top left', x: 30, y: -70, height: 110 }),
        { list_reward: list(chapter, { back: 'well', width: 646, height: 860, pad: 14, gap: 12, sample: 5 }) },
      ),
    },
  ),
);
