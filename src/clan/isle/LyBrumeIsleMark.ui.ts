/*
 * Places two cards of the same build next to each other, with a button beneath that confirms the
 * change. On the left, group_next holds the monster that is marked now, and on the right group_now
 * holds the one that would take the mark over, so the names must not be read as an order in time.
 */
import { personFigure } from '../../kit/common/figures.ui';
import { bar, button, close, column, cover, frame, layout, loader, name, note, over, paper, picture, row, title } from '../../kit/pieces';
import { rewards } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

/** One of the two monsters between which the mark moves. */
const monster = (look: string, who: string, mark: string, value: number) =>
  column(
    { width: 296, height: 496, back: 'row', pad: [16, 16, 18, 16], gap: 12, align: 'center' },
    frame(
      { width: 264, height: 230 },
      picture('quality_3', { at: 'fill' }),
      { loader3d_monster: personFigure(204, { at: 'bottom', y: -8, sample: look }) },
      { loader_now: loader({ width: 96, height: 44, at: 'top left', x: 4, y: 4, sample: mark }) },
    ),
    { label_monstername: name('', { size: 30, align: 'center', sample: who }) },
    { bar_hp: bar('vermilion', { width: 250, shows: 'percent', value }) },
    { label_desc: note('', { size: 22, align: 'center', sample: '击败奖励（概率获得）' }) },
    { list_item: rewards({ size: 78, width: 254, sample: 3 }) },
  );

/**
 * The cards and their gap take 296 + 52 + 296 = 644 across. The picture between them is placed by
 * its own y, so a change to a card's height must move it too.
 */
export default layout(
  'LyBrumeIsle',
  'LyBrumeIsleMark',
  over(
    { btn_back: cover() },
    {
      main: paper(
        { gap: 26 },
        title('替换标记'),
        { btn_close: close() },
        row(
          { gap: 52 },
          { group_next: monster('thumb_yg_wolf_1', '守夜犬', 'ui://LyBrumeIsle/frame_yibiao', 38) },
          { group_now: monster('thumb_yg_lion_1', '石像鬼', 'ui://LyBrumeIsle/frame_dangqian', 86) },
        ),
        picture('becomes', { at: 'top', y: 300, height: 44 }),
        { btn_get: button('gold', StrVal.LyBRUMEISLE.STR28, { width: 360, height: 84 }) },
      ),
    },
  ),
);
