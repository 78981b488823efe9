/*
 * Places the treasure in its light above and a sheet of paper below, with the comparison of
 * levels, the price and the button. The comparison has two looks in the same 642 x 262 space,
 * switched by `c1` of `group_main`: two panels side by side, or one wide panel with two rows of
 * stars. Pieces inside unnamed frames still count as parts of `group_main`, which is how the code
 * finds the name, the slogan and the skeletons there.
 */
import {
  back,
  button,
  column,
  controller,
  foot,
  frame,
  layout,
  loader,
  name,
  numbered,
  picture,
  row,
  scene,
  shade,
  text,
} from '../../kit/pieces';
import { banner } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { called, held, lights, price, slogan, splendour } from './cells.ui';

const texts = StrVal.LYGOLDFINGER;

/**
 * Shared by the small panels and the wide one. The wide one spreads it first and then gives its
 * own height of 92, which wins over 128 only because it comes later.
 */
const effect = { size: 26, fit: 'box', leading: 10, height: 128, valign: 'top' } as const;
/**
 * A function and not a constant, so that each of its places gets a piece of its own.
 */
const head = () => name(texts.STR103, { size: 26, width: 130 });

/** What the treasure can do on a level. */
const stage = (look: string, sample: string) =>
  column(
    { width: 306, back: look, pad: [16, 18], gap: 10 },
    { c1: controller('now', 'next') },
    { label_level: head() },
    lights('img_star', 42),
    picture('divider', { width: 266 }),
    { label_desc: text('', { ...effect, width: 266, sample }) },
  );

/**
 * The order `same`, `new` must stay, as the code turns `c1` by index. The small panels fill the
 * width with a gap of 30 for the arrow: 306 + 30 + 306 = 642, which is also the 702 of the paper
 * less 30 on either side. Star names run from 1 to 5 in each row, and the code gathers them by the
 * prefixes `img_star` and `img_starn`; the wide panel needs both, since it shows the stars before
 * and after.
 */
export default layout(
  'LyGoldFinger',
  'LyGoldFingerUpgrade',
  frame(
    { width: 750, height: 1334, opaque: true },
    scene('scene_dragonGate'),
    shade(240),
    {
      group_main: frame(
        { at: 'fill' },
        { c1: controller('same', 'new') },
        banner({ title: { label_title: text(texts.STR102) } }),
        frame(
          { at: 'center', y: -200, width: 750, height: 580 },
          picture('stage', { at: 'bottom', y: -2, width: 360 }),
          frame({ at: 'center', y: 20, width: 560, height: 470 }, ...splendour('weapons_sword_8')),
          { loader_name: called('finger_2_2', { at: 'top', y: 6 }) },
          slogan('侠侣尽在我手', { at: 'right', x: -30, y: -60 }),
        ),
        column(
          { at: 'bottom', y: -132, width: 702, back: 'paper', pad: [28, 30, 30, 30], gap: 18, align: 'center' },
          frame(
            { width: 642, height: 262 },
            {
              group_upgradeitem: frame(
                { x: 0, y: 0, width: 306, height: 262, on: { c1: 'same' } },
                stage('row', '可将一位绝世侠侣换成另一位，随机得到，每日1次'),
              ),
            },
            picture('becomes', { size: 34, on: { c1: 'same' } }),
            {
              group_upgradenext: frame(
                { x: 336, y: 0, width: 306, height: 262, on: { c1: 'same' } },
                stage('row_on', '可将一位绝世侠侣换成指定的另一位，每日1次'),
              ),
            },
            {
              group_upgradeitem2: column(
                { at: 'fill', back: 'row_on', pad: [20, 26], gap: 12, on: { c1: 'new' } },
                row({ height: 46 }, { label_level: head() }, lights('img_star', 40), picture('becomes', { size: 30 })),
                row(
                  { height: 46 },
                  { label_leveln: head() },
                  numbered('img_starn', 1, 5, () => loader({ size: 40 }, 'star_gold')),
                ),
                picture('divider', { width: 580 }),
                { label_desc: text('', { ...effect, width: 580, height: 92, sample: '侠侣属性提升10%' }) },
              ),
            },
          ),
          row(
            { width: 642, gap: 20 },
            row(held, { loader_icon: loader({ size: 48, sample: 'gems_star_6' }), label_need: price('15/20') }),
            { btn_pump: button('gold', texts.STR202, { grow: 1, height: 84 }) },
          ),
        ),
      ),
    },
    foot({ btn_close: back() }),
  ),
);
