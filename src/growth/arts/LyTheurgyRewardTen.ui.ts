/*
 * Lays out the screen for ten drawn arts: scenery, a ribbon, ten numbered cards in rows of three,
 * four and three, and a foot with the way back and the offer of another ten. Each card carries its
 * own transition t0, which the view class starts with a growing delay. The purse and the draw
 * button share group_show, so both appear or vanish together.
 */
import { artCard } from '../../kit/common/arts.ui';
import {
  back,
  button,
  foot,
  frame,
  group,
  layout,
  loader,
  name,
  numbered,
  picture,
  pressable,
  ribbon,
  row,
  scene,
  skeleton,
  transition,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

/**
 * Each row holds name, icon, quality and sort, in the order in which the card function takes them
 * apart.
 */
const drawn = [
  ['听风诀', 'wind', 3, 12],
  ['万剑归宗', 'sword', 4, 11],
  ['步步莲', 'lotus', 2, 12],
  ['叠浪掌', 'wave', 2, 14],
  ['赤焰刀', 'flame', 3, 11],
  ['飞燕步', 'swallow', 1, 14],
  ['揽月手', 'palm', 3, 13],
  ['石子连珠', 'fist', 1, 11],
  ['踏雪诀', 'frost', 2, 12],
  ['甩竿诀', 'wave', 1, 11],
] as const;

/** Three, four, three. */
const spots = [
  [115, 0],
  [293, 0],
  [471, 0],
  [26, 296],
  [204, 296],
  [382, 296],
  [560, 296],
  [115, 592],
  [293, 592],
  [471, 592],
] as const;

/** A card that turns over. */
const card = (index: number) => {
  // Cards are 164 wide and stand 178 apart, which leaves gaps of 14. Four of them reach from 26 to
  // 724 and three from 115 to 635, so both kinds of row are centred in 750.
  const [x, y] = spots[index] ?? [0, 0];
  const [words, icon, quality, sort] = drawn[index] ?? drawn[0];
  // Quality and the tens of the sort choose the pictures. For quality 4 and sort 11 they are
  // scrolls_sword_4, card_5, frame_name4 and frame_sort14, where the 1 is 11 / 10 rounded down.
  const looks = {
    label_name: words,
    loader_icon: `scrolls_${icon}_${quality}`,
    loader_qua: `card_${quality + 1}`,
    loader_dikuang: `ui://LyTheurgy/frame_name${quality}`,
    loader_sort: `ui://LyTheurgy/frame_sort${Math.floor(sort / 10)}${quality}`,
  };
  // The card shrinks from 1.5 to 0.96 while it fades in, then settles at 1 after 0.42 seconds. The
  // transition moves main alone, so the light behind keeps its size.
  return frame(
    { x, y, width: 164, height: 276 },
    { loader_light: skeleton({ at: 'center', width: 2, height: 2, through: true }) },
    { main: use(artCard, { x: 0, y: 0, sample: looks }) },
    {
      t0: transition(
        { of: 'main', time: [0, 0.3], alpha: [0, 1], ease: 'QuadOut' },
        { of: 'main', time: [0, 0.3], scale: [1.5, 0.96], ease: 'QuadIn' },
        { of: 'main', time: [0.3, 0.42], scale: [0.96, 1], ease: 'QuadOut' },
      ),
    },
  );
};

/**
 * The frame of the cards is 868 high because the third row starts at 592 and a card is 276 high.
 */
export default layout(
  'LyTheurgy',
  'LyTheurgyRewardTen',
  frame(
    { width: 750, height: 1334, opaque: true },
    scene('scene_scrollStudy'),
    picture('veil', { at: 'fill', margin: [-90, 0], alpha: 0.62 }),
    picture('rays', { size: 1000, at: 'center', y: -60, alpha: 0.55 }),
    picture('glow', { size: 900, at: 'center', y: -60, alpha: 0.6 }),
    ribbon('参悟十次', 'vermilion', { at: 'center', y: -552 }),
    frame({ at: 'center', y: -30, width: 750, height: 868 }, numbered('card', 0, 9, card)),
    foot(
      { btn_back: back() },
      group(
        'group_show',
        row(
          { gap: 20 },
          {
            group_add: frame(
              { width: 230, height: 72 },
              picture('purse', { at: 'center', width: 230, height: 52 }),
              {
                loader_icon: loader({ size: 56, at: 'left', x: 4, sample: 'scrolls_wind_2' }),
                label_number: name('', { size: 26, color: 'pale', at: 'left', x: 66, width: 112, align: 'center', sample: '236/200' }),
              },
              {
                btn_add: pressable(frame({ width: 230, height: 72, opaque: true }, picture('plus', { at: 'right', size: 38, x: -6 })), {
                  at: 'fill',
                  press: 1,
                }),
              },
            ),
          },
          { btn_draw: button('gold', StrVal.LYTHEURGY.STR32, { width: 292, height: 84 }) },
        ),
      ),
    ),
  ),
);
