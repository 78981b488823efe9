/*
 * Lays out the backpack: a headline, a scene by the water, the grid of things and a foot with the
 * way back and two tabs. The grid is three layers in one growing frame: a sunken ground, the empty
 * places and the real list on top. The screen's code hides the empty places as soon as the list is
 * longer than its frame, because they stay where they are while the list scrolls.
 */
import { itemCell } from '../../kit/common/cells.ui';
import { living } from '../../kit/common/figures.ui';
import { back, column, cover, divider, foot, frame, head, headline, layout, list, picture, row, screen, tabs } from '../../kit/pieces';
import { view } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

/**
 * Sample values for one cell; the keys must be names of parts in `itemCell`. Grade 13 gives the
 * picture `quality_13`, and without a count the label stays empty.
 */
const thing = (grade: number, icon: string, count = '') => ({
  loader_back: `quality_${grade}`,
  loader_icon: icon,
  label_count: count,
});

/** Whoever carries everything rests at the water. */
const rest = column(
  { gap: 0, margin: [0, -24] },
  {
    group_view: view(
      'scene_reedMarsh',
      [375, 799],
      { width: 750, height: 262 },
      living('ren_ferryman', 0.7, { at: 'bottom', x: 170 }, 'left'),
      picture('chests_bag_5', { at: 'bottom', x: 82, y: -6, size: 104 }),
      picture('chests_box_3', { at: 'bottom', x: 262, y: 6, size: 92 }),
      living('cw_otter', 0.9, { at: 'bottom', x: -30, y: 6 }),
    ),
  },
  divider(),
);

/** What the bag still has room for, as far as the screen reaches. */
const places = column(
  { at: 'fill', pad: [22, 24], gap: 22, clip: true, through: true },
  ...Array.from({ length: 9 }, () =>
    row({ gap: 23 }, ...Array.from({ length: 5 }, () => picture('cell_empty', { size: 112, alpha: 0.45 }))),
  ),
);

/**
 * `group_places` and `list_item` both use gaps of 22 and 23 and a padding of 22 and 24; change
 * them together, or the empty places no longer lie under the things. Five cells of 112 with four
 * gaps of 23 take 652 in width. The tabs stand in the order of the pages of `c1`: the screen's
 * code takes page 0 for the items. `rest` has a side margin of -24, which undoes the screen's
 * padding of 24.
 */
export default layout(
  'LyBackPack',
  'LyBackPack',
  screen(
    { gap: 20, pad: [100, 24, 140, 24] },
    { btn_mask: cover() },
    head({ label_title: headline(StrVal.LYBACKPACK.STR1, { size: 46, markup: true }) }),
    rest,
    frame(
      { grow: 1 },
      picture('well', { at: 'fill' }),
      { group_places: places },
      {
        list_item: list(itemCell, {
          at: 'fill',
          columns: 5,
          gap: [22, 23],
          pad: [22, 24],
          sample: [
            thing(13, 'chests_chest_6', '5'),
            thing(10, 'chests_box_5', '3'),
            thing(8, 'goods_ticket_5', '1'),
            thing(7, 'gems_star_5', '12'),
            thing(6, 'books_flame_4', '3'),
            thing(6, 'goods_ginseng_5', '86'),
            thing(5, 'goods_pearl_4', '240'),
            thing(5, 'goods_key_4', '7'),
            thing(5, 'seals_moon_4', '15'),
            thing(4, 'goods_tea_4', '64'),
            thing(4, 'gifts_flower_4', '9'),
            thing(4, 'fragments_swallow_4', '33'),
            thing(3, 'goods_feather_3', '128'),
            thing(3, 'goods_ore_3', '420'),
            thing(3, 'gems_drop_3', '18'),
            thing(3, 'goods_hourglass_3', '6'),
            thing(2, 'goods_bait_2', '999'),
            thing(2, 'goods_mushroom_2', '75'),
            thing(2, 'goods_line_2', '41'),
            thing(1, 'goods_berries_1', '1280'),
            thing(1, 'goods_seeds_1', '52'),
            thing(1, 'goods_wine_1', '8'),
            thing(1, 'goods_herb_1', '36'),
          ],
        }),
      },
    ),
    foot({ btn_close: back() }, tabs('c1', { btn_property: '物品', btn_craft: '合成' }, { look: 'chip', gap: 18 })),
  ),
);
