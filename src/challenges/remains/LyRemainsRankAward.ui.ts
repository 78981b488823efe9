/*
 * Lays out one page of the server's milestones: arrows around the stage, then prize, progress and
 * claim button, then podium and chart of those who were there. There is a single set of parts for
 * all pages, which `redraw` fills anew. In the top row, 64, 420 and 64 take 548 of the 646, so
 * `between` leaves 49 on either side of the stage.
 */
import { itemCell } from '../../kit/common/cells.ui';
import { bar, button, close, column, cover, headline, layout, over, paper, round, row, text, title, use } from '../../kit/pieces';
import { podium } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { chart, openRow } from '../board.ui';

/**
 * Only the title and the chart's note come from here. The button's own word is replaced on each
 * drawn page, depending on whether the prize has been claimed.
 */
const texts = StrVal.LYREMAINS;

/** Where the whole server has come to, a milestone a page. */
export default layout(
  'LyRemains',
  'LyRemainsRankAward',
  over(
    { btn_close: cover() },
    {
      group_main: paper(
        { gap: 10 },
        { label_title: title(texts.STR7), btn_close1: close() },
        row(
          { width: 646, height: 72, justify: 'between' },
          { btn_left: round('page_left', { size: 64 }) },
          { label_stage: headline('', { size: 44, color: 'jade', spacing: 4, width: 420, sample: '第3层10关' }) },
          { btn_right: round('page_right', { size: 64 }) },
        ),
        row(
          { back: 'row', width: 646, pad: [12, 18], gap: 18 },
          { group_award: use(itemCell, { size: 92, sample: { loader_icon: 'chests_box_5', loader_back: 'quality_6', label_count: '1' } }) },
          column(
            { grow: 1, gap: 12 },
            { label_taskDesc: text('', { size: 24, bold: true, sample: '服务器内10名玩家通关3层10关' }) },
            { bar_task: bar('jade', { shows: 'both', value: 7, max: 10 }) },
          ),
          { btn_get: button('gold', '领取', { width: 140 }) },
        ),
        podium({ label_duelScore: text('', { sample: '战力:98.1万' }) }, 'scene_ruinedTower'),
        chart({ label_desc: text(texts.STR15) }, openRow, ['86.2万', '83.9万', '81.0万'], 288),
      ),
    },
  ),
);
