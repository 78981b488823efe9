/*
 * Lays out the fight log: a titled sheet with a list and a note below. A row has two mirrored
 * sides around a versus picture, and the parts on the right bear the names of those on the left
 * with a 1 at the end. The view fills both sides by these names, so they have to change together.
 */
import { close, column, cover, frame, group, layout, list, loader, note, over, paper, picture, row, text, title } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYQUNYIN;

/**
 * The loader sits inside the frame, so the view reaches it as group_head.parts.loader_icon. Its
 * margin of 3 leaves a rim of the quality picture around it: 78 of 84 units are covered.
 */
const head = (sample: string) =>
  frame({ at: 'top', y: 8, width: 84, height: 84 }, picture('quality_4', { at: 'fill' }), {
    loader_icon: loader({ at: 'fill', margin: 3, sample }),
  });

/**
 * Shared by the tags of both sides, so they stay mirrored; the negative y lifts the tag over the
 * frame's top edge.
 */
const challenger = { back: 'tag_gold', at: 'top', y: -6, width: 92, height: 32, pad: [0, 6] } as const;
/**
 * Spread into both result loaders, which then differ only in their sample.
 */
const result = { at: 'bottom', width: 60, height: 38 } as const;

/** Two who fought: oneself at the left. */
const fight = row(
  { back: 'row', height: 148, pad: [0, 16], gap: 14 },
  frame(
    { width: 92, height: 132 },
    { group_head: head('head_js_hero_3_1'), img_isWin: loader({ ...result, sample: 'ui://LyCrossQunYin/frame_left2' }) },
    group(
      'group_isBattle',
      row(challenger, { label_str28_1: text(texts.STR28, { size: 22, bold: true, color: 'bronze', align: 'center', grow: 1 }) }),
    ),
  ),
  column(
    { grow: 1, gap: 6 },
    { label_name: text('', { size: 26, bold: true, sample: '江南钓客' }) },
    { label_level: text('', { size: 22, color: 'note', sample: '62级' }) },
    { label_rank: text('', { size: 22, color: 'note', sample: '排名：512' }) },
  ),
  picture('versus', { height: 64 }),
  column(
    { grow: 1, gap: 6 },
    { label_name1: text('', { size: 26, bold: true, align: 'right', sample: '白鹿先生' }) },
    { label_level1: text('', { size: 22, color: 'note', align: 'right', sample: '64级' }) },
    { label_rank1: text('', { size: 22, color: 'note', align: 'right', sample: '排名：492' }) },
  ),
  frame(
    { width: 92, height: 132 },
    { group_head1: head('head_js_hero_4_1'), img_isWin1: loader({ ...result, sample: 'ui://LyCrossQunYin/frame_right1' }) },
    group(
      'group_isBattle1',
      row(challenger, { label_str28_2: text(texts.STR28, { size: 22, bold: true, color: 'bronze', align: 'center', grow: 1 }) }),
      {
        hidden: true,
      },
    ),
  ),
);

/**
 * Name, picture and rank of the right-hand fighter in the sample rows. The left side isn't varied
 * and keeps the samples of the cell.
 */
const rivals = [
  ['白鹿先生', 'head_js_hero_4_1', '492'],
  ['温酒酒', 'head_js_heroine_3_1', '497'],
  ['唐不语', 'head_ren_assassin_1', '503'],
  ['了尘', 'head_ren_monk_1', '507'],
  ['苏小满', 'head_js_heroine_2_1', '530'],
  ['一剑霜寒', 'head_ren_iron_1', '533'],
];

/**
 * A dotted key in the list's sample, such as group_head1.loader_icon, reaches a part within a
 * part. Indexes 2 and 5 are defeats with left1 and right2, the others victories with left2 and
 * right1, the same pairing that the view uses.
 */
export default layout(
  'LyCrossQunYin',
  'LyCrossQunYinLog',
  over(
    { btn_close: cover() },
    {
      main: paper(
        { label_str9: title(texts.STR9, { markup: true }), btn_close1: close() },
        {
          list_log: list(fight, {
            width: 646,
            height: 880,
            grow: 1,
            sample: rivals.map(([label_name1 = '', icon = '', rank = ''], index) => ({
              label_name1,
              'group_head1.loader_icon': icon,
              label_rank1: `排名：${rank}`,
              img_isWin: `ui://LyCrossQunYin/frame_left${index % 3 === 2 ? 1 : 2}`,
              img_isWin1: `ui://LyCrossQunYin/frame_right${index % 3 === 2 ? 2 : 1}`,
            })),
          }),
        },
        { label_bl: note(texts.STR22, { align: 'center' }) },
      ),
    },
  ),
);
