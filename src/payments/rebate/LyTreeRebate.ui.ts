/*
 * Lays out the bowl's screen: the scene at the back, the bowl with seven voucher cells around it,
 * a banner with the purse, and a paper column with the amounts, the task and the tips above the
 * foot buttons. The keys are the contract with LyTreeRebate, which reaches the parts by these
 * names and takes its types from this layout, so a renamed part has to be renamed there as well.
 * Texts that depend on the player are left empty and only carry a sample; the view fills them in
 * when it opens.
 */
import { itemCell } from '../../kit/common/cells.ui';
import {
  back,
  button,
  column,
  cover,
  entry,
  foot,
  frame,
  layout,
  name,
  numbered,
  picture,
  prose,
  purse,
  row,
  scene,
  shade,
  skeleton,
  text,
  touch,
  use,
} from '../../kit/pieces';
import { banner } from '../../kit/rows';

/** Where the vouchers of the day float above the bowl. */
const floating = [
  [0, 232],
  [-128, 268],
  [128, 268],
  [-250, 352],
  [250, 352],
  [-146, 440],
  [146, 440],
] as const;

/** The bowl of plenty: what is spent falls into it and comes back the next day. */
export default layout(
  'LyTreeRebate',
  'LyTreeRebate',
  frame(
    { width: 750, height: 1334, opaque: true },
    scene('scene_treasureVault', { margin: [-200, 0, -90, 0] }),
    { btn_back: cover() },
    {
      group_main: frame(
        { at: 'fill', opaque: true },
        shade(560),
        picture('rays', { at: 'center', y: 40, size: 900, alpha: 0.5, through: true }),
        picture('stage', { at: 'center', y: 208, width: 470, through: true }),
        {
          loader_spine_main: skeleton({
            at: 'center',
            y: 116,
            width: 200,
            height: 190,
            pivot: [0.5, 1],
            scale: 1.6,
            through: true,
            sample: 'icon_treasure_bowl',
          }),
        },
        numbered('group_drawitem', 1, 7, place => {
          // Places count from 1 and the table from 0, so place 1 takes [0, 232] and place 7 takes
          // [146, 440]. The fallback is there for the type, as all seven places have an entry; an
          // eighth without one would lie exactly on the first. The order matters as well: the view
          // shows cells from the first place onwards, so three vouchers fill the top one and the
          // pair beside it. After the drop the cells return to their resting positions.
          const [x, y] = floating[place - 1] ?? floating[0];
          return use(itemCell, {
            size: 92,
            at: 'top',
            x,
            y,
            sample: { loader_back: 'quality_5', loader_icon: 'icon_voucher', label_count: ' ' },
          });
        }),
        banner({ title: { label_title: text('聚宝盆') }, purses: { label_chance: purse('icon_voucher', '', { sample: '128' }) } }),
        { btn_gifts: entry('chests_box_6', '礼包', { at: 'top left', x: 20, y: 112 }) },
        column(
          { at: 'bottom', y: -132, width: 702, back: 'paper', pad: [26, 30, 30, 30], gap: 16, align: 'center' },
          row(
            { width: 642, justify: 'between' },
            { label_pool: name('', { size: 34, fit: 'grow', color: 'gold', sample: '已存储：12.5元' }) },
            row({ gap: 10 }, text('今日', { size: 28, color: 'note', fit: 'grow' }), picture('icon_voucher', { height: 44 }), {
              label_today: name('', { size: 32, width: 76, longest: '1280', sample: '7' }),
            }),
          ),
          {
            group_task: frame(
              { width: 642, height: 112, back: 'row' },
              { loader_spine_get: skeleton({ at: 'center', width: 2, height: 2, scale: 2, through: true }, 'jm_zhujiemian_renwu') },
              {
                group_item: use(itemCell, {
                  size: 88,
                  at: 'left',
                  x: 14,
                  sample: { loader_icon: 'chests_box_5', loader_back: 'quality_5', label_count: ' ' },
                }),
              },
              { label_dec: text('', { size: 28, bold: true, at: 'left', x: 122, width: 380, sample: '消耗代金券 50' }) },
              {
                label_task: text('', {
                  size: 28,
                  bold: true,
                  color: 'better',
                  align: 'right',
                  at: 'right',
                  x: -22,
                  width: 130,
                  sample: '(32/50)',
                }),
              },
              { btn_task: touch() },
            ),
          },
          {
            label_tips: prose('', {
              width: 642,
              size: 24,
              leading: 8,
              align: 'center',
              color: 'note',
              sample: '消耗代金券可累积消耗等值5%代金券\n并可与次日领取',
            }),
          },
        ),
        foot({ btn_close: back() }, { btn_take: button('gold', '领取', { width: 360, height: 84 }) }),
      ),
    },
  ),
);
