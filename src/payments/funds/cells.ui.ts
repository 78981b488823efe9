/*
 * Lays out one row on the road of a fund and makes gallery samples for it. `fundStep` sets the
 * free prize, a level tag and a sideways list of `paid` cells side by side. `fundSteps` gives the
 * conditions three icons in turn and a count that starts at 20 and rises by 10.
 */
import { frame, list, picture, row, text } from '../../kit/pieces';
import { prize, road, things } from '../offers.ui';

const height = 116;
/**
 * For 116 a bar is 64 long, 6 more than half the row, so the pieces of neighbouring rows overlap a
 * little. The row has to keep the height that is given here.
 */
const { before, after } = road(height);

const paid = frame({ width: 92, height: 92 }, prize(92), {
  img_lock: picture('mark_locked', { at: 'top right', x: 4, y: -4, size: 40, through: true }),
});

/** A milestone: the free reward at the left, the paid ones at the right of the road. */
export const fundStep = row(
  { height, pad: [0, 16], gap: 0 },
  picture('table_row', { at: 'fill', margin: [0, 0, 2, 0] }),
  frame({ width: 160, height }, frame({ width: 92, height: 92 }, prize(92))),
  frame(
    { width: 150, height },
    { img_bar_gray: before.gray, img_bar_light: before.light, img_bar_gray1: after.gray, img_bar_light1: after.light },
    {
      img_gray: picture('tag_night', { at: 'center', width: 112, height: 46 }),
      img_light: picture('tag_gold', { at: 'center', width: 112, height: 46 }),
    },
    { label_level: text('', { size: 26, bold: true, color: 'bronze', align: 'center', at: 'center', width: 100, sample: '20-10' }) },
  ),
  {
    list_item: list(paid, {
      arrange: 'row',
      grow: 1,
      height,
      gap: 14,
      pad: [12, 6],
      scroll: 'horizontal',
      sample: things.slice(1, 4),
    }),
  },
);

/** A fund as the gallery shows it. */
export const fundSteps = (conditions: readonly string[]) =>
  conditions.map((label_level, index) => ({
    label_level,
    'group_item.loader_icon': ['goods_berries_3', 'goods_tea_4', 'goods_seeds_3'][index % 3] ?? '',
    'group_item.label_count': `${20 + index * 10}`,
  }));
