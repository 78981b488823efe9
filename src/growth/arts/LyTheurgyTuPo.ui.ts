/*
 * Lays out the sheet that sets an art's present phase against the next, and the word that rises
 * when the step has worked. From top to bottom come the two cells with an arrow between them, two
 * lines of old and new values with the skill text, and the cost beside the button. The view class
 * creates the word by its name, word_level_up2, so that name must match.
 */
import { artCell } from '../../kit/common/arts.ui';
import { costCell } from '../../kit/common/cells.ui';
import { button, close, column, cover, frame, layout, name, over, paper, picture, ribbon, row, text, title, use } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { sentences } from './cells.ui';

const texts = StrVal.LYTHEURGY;

/**
 * Both cells show the same art and differ in the phase label alone; the right one is also drawn at
 * 1.1.
 */
const art = (label_grade: string) => ({
  label_name: '万剑归宗',
  loader_icon: 'scrolls_sword_4',
  loader_dikuang: 'ui://LyTheurgy/frame_name4',
  loader_qua: 'ui://LyTheurgy/frame_kuang4',
  loader_grade: 'ui://LyTheurgy/frame_dj4',
  label_grade,
});
/**
 * Shared by the lines for the level cap and the skill level, so they keep the same height and
 * spacing.
 */
const line = { height: 52, pad: [0, 18], gap: 16 } as const;
/**
 * A fixed width and right alignment put the values and arrows of both lines exactly under each
 * other, whether they read 100 or 4级.
 */
const value = { size: 30, width: 110, align: 'right' } as const;

/**
 * In both lines the label grows and pushes the values to the right edge. The button grows in the
 * same way and takes what the cost strip of 230 leaves.
 */
export default layout(
  'LyTheurgy',
  'LyTheurgyTuPo',
  over(
    { btn_back: cover() },
    {
      main: paper(
        { gap: 18 },
        title('突破'),
        { btn_close: close() },
        frame(
          { width: 646, height: 280 },
          picture('rays', { size: 420, x: 286, y: -70, alpha: 0.8 }),
          row(
            { at: 'fill', justify: 'center', gap: 52 },
            { group_item1: use(artCell, { sample: art('4阶') }) },
            picture('becomes', { size: 64 }),
            { group_item2: use(artCell, { sample: art('5阶'), scale: 1.1 }) },
          ),
        ),
        column(
          { width: 646, back: 'well', pad: [10, 16, 16, 16], gap: 2 },
          row(
            line,
            { n42: text(texts.STR37, { size: 28, color: 'note', grow: 1 }) },
            { label_maxLevel: name('', { ...value, sample: '100' }) },
            picture('becomes', { size: 28 }),
            { label_nextMaxLevel: name('', { ...value, color: 'better', sample: '125' }) },
          ),
          row(
            line,
            { n43: text(texts.STR38, { size: 28, color: 'note', grow: 1 }) },
            { label_maxSkill: name('', { ...value, sample: '4级' }) },
            picture('becomes', { size: 28 }),
            { label_nextMaxSkill: name('', { ...value, color: 'better', sample: '5级' }) },
          ),
          picture('divider', { width: 606, margin: [4, 4] }),
          frame({ height: 150 }, { label_skillDes: sentences(146) }),
        ),
        row(
          { width: 646, gap: 20 },
          row(
            { back: 'strip', width: 230, height: 56, pad: [0, 4, 0, 18] },
            { group_needThe: use(costCell, { sample: { loader_item: 'fragments_sword_4', label_number: '186/100' } }) },
          ),
          { btn_tupo: button('gold', texts.STR12, { grow: 1, height: 84 }) },
        ),
      ),
    },
  ),
);

/** Rises over the screen when it has worked. */
export const done = layout('LyTheurgy', 'word_level_up2', frame({ width: 548, height: 110, through: true }, ribbon('突破成功', 'gold')));
