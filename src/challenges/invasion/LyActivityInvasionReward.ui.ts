/*
 * Lays out the prize table: a fixed-height list on a paper, each row with its place on the left
 * and its prizes on the right, and a note beneath. LyActivityInvasionReward decides for each row
 * which of the place's parts is filled.
 */
import { close, cover, frame, layout, list, loader, note, over, paper, row, text, title } from '../../kit/pieces';
import { rewards } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { medals } from '../board.ui';
import { gifts } from '../samples.ui';

const texts = StrVal.LYACTIVITY_INVASION;

/**
 * Shared by both rank labels, which fill the same frame and so lie on top of each other. That
 * works because the class empties one whenever it writes the other.
 */
const place = { size: 28, bold: true, align: 'center', at: 'fill' } as const;

/** One place, or several in words. */
const prize = row(
  { back: 'table_row', height: 112, pad: [0, 18], gap: 18 },
  frame(
    { width: 120, height: 80 },
    { loader_rank: loader({ at: 'fill' }) },
    { label_rank: text('', { ...place, margin: [0, 0, 8, 0] }), label_rank2: text('', place) },
  ),
  { list_item: rewards({ grow: 1, align: 'right', margin: [14, 0], sample: gifts() }) },
);

export default layout(
  'LyActivityInvasion',
  'LyActivityInvasionReward',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { label_title: title(texts.STR5), btn_close: close() },
        {
          list_reward: list(prize, {
            width: 646,
            back: 'well',
            pad: 6,
            gap: 0,
            height: 800,
            sample: [...medals, ...['4~10', '11~20', '21~50', '51~100', '101~500'].map(label_rank2 => ({ label_rank2 }))],
          }),
        },
        { label_desc: note(texts.STR6, { align: 'center' }) },
      ),
    },
  ),
);
