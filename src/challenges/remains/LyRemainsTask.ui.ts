/*
 * Lays out the list of hidden prizes, with one `taskRow` as the cell for every floor. Claim button
 * and seal share a spot of 168 by 76; the seal starts hidden, and `#showSecret` shows one or the
 * other.
 */
import { close, cover, frame, group, layout, list, onSeal, over, paper, seal, text, title } from '../../kit/pieces';
import { claim, rewards, taskRow } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { gifts } from '../samples.ui';

/** A floor to reach, and what lies hidden there. */
const secret = taskRow({
  name: { label_dec: text('', { sample: '通关第1层10关' }) },
  rewards: { list_item: rewards({ sample: gifts() }) },
  action: frame(
    { width: 168, height: 76 },
    { btn_get: claim({ at: 'center' }) },
    group('group_over', frame({ at: 'fill' }, seal('done', { at: 'center' }), { label_str11: onSeal(StrVal.LYREMAINS.STR11) }), {
      hidden: true,
    }),
  ),
});

/**
 * `LyRemainsTask` derives its row type along `group_main`, `list_task` and `cell`, so this nesting
 * is part of what the view relies on.
 */
export default layout(
  'LyRemains',
  'LyRemainsTask',
  over(
    { btn_close: cover() },
    {
      group_main: paper(
        { label_str5: title(StrVal.LYREMAINS.STR5), btn_close1: close() },
        {
          list_task: list(secret, {
            back: 'well',
            pad: 14,
            width: 646,
            height: 880,
            sample: [1, 2, 3, 4, 5, 6].map(floor => ({ label_dec: `通关第${floor}层10关` })),
          }),
        },
      ),
    },
  ),
);
