/*
 * Lays out the prize window: one page for the clan and one for the single player, above a footer
 * that shows the current rank and the button to take the prize. `ours` and `mine` are the wide
 * cells for a place among the clans and among the players, and `prizePages` gets each of them
 * together with its list of places. The footer keeps two columns in the same frame, and the page
 * of `c1` decides which of them is seen.
 */
import { playerHead } from '../../kit/common/cells.ui';
import {
  button,
  close,
  column,
  controller,
  cover,
  frame,
  layout,
  loader,
  name,
  note,
  over,
  paper,
  row,
  text,
  title,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { awards, firstThree, places, plate, prizePages, titlePlate } from '../cells.ui';

const texts = StrVal.LYGRABCITY;

const width = 618;
/**
 * Each frame has a `c1` of its own, so one line can show its title plate while the next is on
 * 'plain'. On 'plain' the plate is gone and the award list of `mine` moves down from 8 to 28.
 */
const titled = { c1: 'title' } as const;

/** What a place among the players brings: often a palace with its title. */
const mine = frame(
  { width, height: 150 },
  { c1: controller('title', 'plain') },
  { img_bg: plate('ui://LyClanSolo/frame_reward_no4') },
  places(150),
  { list_award: awards({ x: 160, y: 8, width: 446, height: 78, size: 74, count: 5, change: { c1: { plain: { y: 28 } } } }) },
  { img_title: use(titlePlate, { x: 160, y: 90, scale: 0.82, pivot: [0, 0], on: titled }) },
);

/** The same for each of the clan's ranks. */
const line = (y: number, job: string) =>
  frame(
    { x: 156, y, width: 454, height: 92 },
    { c1: controller('title', 'plain') },
    {
      label_job: text(job, {
        x: 0,
        y: 14,
        width: 116,
        height: 30,
        size: 26,
        bold: true,
        align: 'center',
        change: { c1: { plain: { y: 16 } } },
      }),
    },
    { img_title: use(titlePlate, { x: 4, y: 48, scale: 0.5, pivot: [0, 0], on: titled }) },
    { list_award: awards({ x: 124, y: 8, width: 330, height: 76 }) },
    { loader_line: loader({ at: 'bottom', width: 454, height: 6, fit: 'stretch', sample: 'ui://LyConquestSeek/frame_fengexian4' }) },
  );
/**
 * The lines are 92 high and start 94 apart, at 6, 100 and 194, which leaves 2 between them; the
 * last ends at 286, inside the 292 of the frame. Another line height needs new offsets here.
 */
const ours = frame({ width, height: 292 }, { img_bg: plate('ui://LyClanSolo/frame_reward_no4') }, places(292), {
  loader_line1: line(6, '帮主'),
  loader_line2: line(100, '精英'),
  loader_line3: line(194, '成员'),
});

/**
 * Used on both pages; for the players two more ranges of places follow it.
 */
const first = firstThree('ui://LyClanSolo/frame_reward_no');

/**
 * In each footer column the row takes 100 and the gap 6 of the 138 in height, which leaves 32 for
 * the note.
 */
export default layout(
  'LyGrabCity',
  'LyGrabCityAward',
  over(
    { btn_close: cover() },
    {
      main: paper(
        { label_title: title('帮派奖励'), btn_close1: close() },
        prizePages(820, [ours, first], [mine, [...first, { label_tops: '4~6名' }, { label_tops: '7~10名' }]]),
        frame(
          { width: 646, height: 138 },
          column(
            { at: 'fill', gap: 6, on: { c1: 'btn_bp' } },
            row(
              { back: 'row_on', width: 646, height: 100, pad: [0, 22], gap: 14 },
              { label_clanName: name('', { size: 30, grow: 1, sample: '江南渔社' }) },
              {
                label_str24: note(texts.STR56, { width: 112 }),
                label_clanRank: name('', { size: 30, color: 'gold', width: 90, sample: '3' }),
              },
              { btn_clanGet: button('gold', '领取') },
            ),
            { label_str43: note(texts.STR55, { align: 'center' }) },
          ),
          column(
            { at: 'fill', gap: 6, on: { c1: 'btn_gr' } },
            row(
              { back: 'row_on', width: 646, height: 100, pad: [0, 22], gap: 14 },
              { group_myIcon: use(playerHead, { size: 84 }) },
              column(
                { grow: 1, gap: 4 },
                row({ gap: 8 }, note('排名', { width: 52 }), { label_myRank: name('', { size: 28, grow: 1, sample: '12' }) }),
                row({ gap: 8 }, note('伤害', { width: 52 }), {
                  label_myScore: name('', { size: 28, color: 'gold', grow: 1, sample: '98.1万' }),
                }),
              ),
              { btn_myGet: button('gold', '领取', { over: true }) },
            ),
            { label_str44: note(texts.STR55, { align: 'center' }) },
          ),
        ),
      ),
    },
  ),
);
