/*
 * Lays out the window that shows what each place in the ranking wins. Two row templates, one for
 * players and one for clans, are each paired with sample rows and handed to prizePages as the two
 * pages. Below them a strip holds the own rank, the score and the button that takes the reward.
 * The texts and lists stay empty here or carry samples; the keys are the names by which code
 * reaches the parts.
 */
import {
  button,
  close,
  column,
  cover,
  frame,
  layout,
  loader,
  name,
  note,
  onSeal,
  over,
  paper,
  row,
  seal,
  text,
  title,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { awards, firstThree, places, plate, prizePages, titlePlate } from '../cells.ui';

const texts = StrVal.LYCONQUESTSEEK;

const width = 618;

/** What a place among the players brings. Without a title below them, the rewards take both lines. */
const mine = frame(
  { width, height: 176 },
  { img_bg: plate('ui://LyConquestSeek/frame_complayer4') },
  places(176),
  { list_award: awards({ x: 164, y: 8, width: 442, height: 80 }) },
  { img_title: use(titlePlate, { x: 164, y: 98 }) },
);

/** What a place of the clan brings to each of its ranks. */
const line = (y: number) => ({ x: 274, y, width: 334, height: 80 });
/**
 * Ends at 142 + 132 = 274, just where the reward lists placed by `line` begin, so the two must
 * move together.
 */
const tip = { x: 142, width: 132, height: 80, size: 26, bold: true, align: 'center' } as const;
/**
 * Fits into the gap of 10 between two rows: the first row ends at 10 + 80 = 90, its rule covers 92
 * to 98, and the next row starts at 100.
 */
const rule = { x: 160, width: 446, height: 6, fit: 'stretch', sample: 'ui://LyConquestSeek/frame_fengexian4' } as const;
const ours = frame(
  { width, height: 280 },
  { img_bg: plate('ui://LyConquestSeek/frame_complayer_b4') },
  places(170),
  { label_flag: loader({ x: 40, y: 140, size: 84 }) },
  {
    label_tip1: text('帮主', { ...tip, y: 10 }),
    label_tip2: text('精英及以上', { ...tip, y: 100 }),
    label_tip3: text('成员', { ...tip, y: 190 }),
  },
  { list_award1: awards(line(10)), list_award2: awards(line(100)), list_award3: awards(line(190)) },
  { loader_line1: loader({ ...rule, y: 92 }), loader_line2: loader({ ...rule, y: 182 }), loader_line3: loader({ ...rule, y: 272 }) },
);

/**
 * Both pages build on these entries. They spread the first one into a new object, so the clan's
 * flag does not turn up among the players.
 */
const first = firstThree('ui://LyConquestSeek/frame_complayer');

/**
 * Button, seal and caption share one frame of 180 by 76; the last two start hidden, ready to take
 * the button's place.
 */
export default layout(
  'LyConquestSeek',
  'LyConquestSeekRankReward',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { label_title: title('帮派奖励'), btn_close: close() },
        prizePages(
          800,
          [ours, [{ ...first[0], label_flag: 'icon_bahuangqiz' }, ...first.slice(1)]],
          [
            mine,
            [{ ...first[0], 'img_title.loader_ch': 'title_102' }, ...first.slice(1), { label_tops: '4~6名' }, { label_tops: '7~10名' }],
          ],
        ),
        row(
          { back: 'row_on', width: 646, height: 100, pad: [0, 22], gap: 18 },
          column({ width: 110, gap: 4, align: 'center' }, note('我的排名', { align: 'center' }), {
            label_rank: name('', { size: 34, align: 'center', sample: '12' }),
          }),
          { label_score: name('', { size: 28, color: 'gold', grow: 1, sample: '积分值：7310' }) },
          frame(
            { width: 180, height: 76 },
            { btn_take: button('gold', texts.STR45, { at: 'center', width: 180 }) },
            { img_paster: seal('done', { at: 'center', hidden: true }) },
            { label_take: onSeal(texts.STR46, { hidden: true }) },
          ),
        ),
        { label_desc: note(texts.STR42, { align: 'center' }) },
      ),
    },
  ),
);
