/** Who goes along: pets as cards, those already under way first. */
import {
  caption,
  close,
  controller,
  cover,
  frame,
  layout,
  list,
  loader,
  numbered,
  over,
  paper,
  picture,
  rich,
  row,
  text,
  title,
} from '../../kit/pieces';

/** Page 0 of `c1` looks for a captain, page 1 for company. */
const pet = frame(
  { width: 152, height: 216, opaque: true, back: 'row' },
  { loader_back: loader({ at: 'top', y: 12, size: 116, sample: 'quality_5' }) },
  { loader_icon: loader({ at: 'top', y: 18, size: 104, sample: 'thumb_cw_fox_1' }) },
  { label_name: text('', { size: 26, bold: true, align: 'center', at: 'top', y: 132, width: 140, sample: '赤尾' }) },
  { label_speed: text('', { size: 24, bold: true, color: 'better', align: 'center', at: 'bottom', y: -14, width: 144, sample: '+10%' }) },
  row(
    { at: 'top', y: 100, gap: 0 },
    numbered('img_star', 1, 5, () => loader({ size: 26, sample: 'star_gold' })),
  ),
  {
    group_noOwn: frame(
      { at: 'fill', through: true, hidden: true },
      picture('row_dim', { at: 'fill', alpha: 0.72 }),
      caption('未结缘', { size: 26, align: 'center', at: 'center', width: 140 }),
    ),
    img_up: row(
      { at: 'top left', x: -2, y: -2, width: 70, height: 34, back: 'tag_jade', pad: [0, 6], through: true, hidden: true },
      text('同行', { size: 22, bold: true, color: 'cream', align: 'center', grow: 1 }),
    ),
  },
);

/**
 * Each entry holds a name, the middle of a picture's name and a gain: 'fox' becomes
 * `thumb_cw_fox_1`. Twelve cards in four columns make three rows, at most 684 high with gaps and
 * padding, so they stay within the list's 690.
 */
const candidates = [
  ['赤尾', 'fox', '+20%'],
  ['小青龙', 'dragon', '+20%'],
  ['滚滚', 'panda', '+10%'],
  ['夜先生', 'owl', '+10%'],
  ['玉团', 'hare', '+5%'],
  ['獭獭', 'otter', '+5%'],
  ['悟桃', 'monkey', '+5%'],
  ['胖虎', 'cat', '+5%'],
  ['老砚', 'turtle', '+5%'],
  ['啾啾', 'chick', '+5%'],
  ['棉棉', 'lamb', '+5%'],
  ['小锦', 'carp', '+5%'],
] as const;

/**
 * The view reaches these parts by name: it closes on `btn_back` and `btn_close`, sets `c1` from
 * its `type`, and fills `label_title`, `label_des` and `list_item`. A part renamed here has to be
 * renamed there too. The samples keep the order in which the view sorts captains: index 0 and 1
 * carry the tag of those under way, index 10 and 11 the shade of those the player has yet to find,
 * and the others neither.
 */
export default layout(
  'LyEliteMonster',
  'LyBuddyChoose',
  over(
    { btn_back: cover(), c1: controller('captain', 'member') },
    {
      group_main: paper(
        { label_title: title('选择队长'), btn_close: close() },
        {
          label_des: rich('', { size: 26, color: 'note', align: 'center', width: 640, sample: '队长增益：同队伍全体侠侣获得挂机速率加成' }),
        },
        {
          list_item: list(pet, {
            columns: 4,
            gap: [14, 10],
            height: 690,
            grow: 1,
            pad: 4,
            sample: candidates.map(([who, look, gain], index) => ({
              label_name: who,
              loader_icon: `thumb_cw_${look}_1`,
              label_speed: gain,
              ...(index < 2 ? { img_up: 'shown' } : index > 9 ? { group_noOwn: 'shown' } : {}),
            })),
          }),
        },
      ),
    },
  ),
);
