/** One milestone of a fund: what is free at its left, the mark on the track, what the fund adds at its right. */
import { itemCell } from '../../kit/common/cells.ui';
import { sampleItems } from '../../kit/common/samples.ui';
import type { Sample } from '../../kit/draft';
import { frame, list, picture, shape, text, transition, use } from '../../kit/pieces';

export const fundStep = frame(
  { width: 646, height: 136 },
  {
    img_bar_gray: shape({ color: '#cbbd9d', x: 148, y: 0, width: 12, height: 68 }),
    img_bar_light: shape({ color: '#d8a845', x: 148, y: 0, width: 12, height: 68 }),
    img_bar_gray1: shape({ color: '#cbbd9d', x: 148, y: 68, width: 12, height: 68 }),
    img_bar_light1: shape({ color: '#d8a845', x: 148, y: 68, width: 12, height: 68 }),
  },
  picture('row', { x: 176, y: 8, width: 462, height: 120 }),
  {
    img_gray: picture('tag_dim', { x: 100, y: 44, width: 108, height: 48 }),
    img_light: picture('tag_gold', { x: 100, y: 44, width: 108, height: 48 }),
    label_level: text('', {
      size: 26,
      bold: true,
      color: 'bronze',
      align: 'center',
      x: 104,
      y: 54,
      width: 100,
      height: 28,
      sample: '30级',
    }),
  },
  {
    group_item: use(itemCell, { x: 2, y: 22, size: 92 }),
    img_dark: picture('cell_dim', { x: 2, y: 22, size: 92, hidden: true, through: true }),
    img_check: picture('check_on', { x: 24, y: 44, size: 48, hidden: true, through: true }),
  },
  {
    list_item: list(
      frame(
        { width: 92, height: 92 },
        { group_item: use(itemCell, { size: 92 }) },
        {
          img_dark: picture('cell_dim', { at: 'fill', hidden: true, through: true }),
          img_check: picture('check_on', { at: 'center', size: 48, hidden: true, through: true }),
          img_lock: picture('mark_locked', { at: 'top left', x: -2, y: -2, hidden: true, through: true }),
          t0: transition({ of: 'group_item', time: [0, 0.3], alpha: [1, 0.6] }, { of: 'group_item', time: [0.3, 0.6], alpha: [0.6, 1] }),
        },
      ),
      { x: 226, y: 22, width: 400, height: 92, arrange: 'row', gap: 14, scroll: 'horizontal', sample: 3 },
    ),
  },
  {
    t0: transition(
      { of: 'group_item', time: [0, 0.3], y: [0, -8] },
      { of: 'group_item', time: [0.3, 0.6], y: [-8, 0] },
      { of: 'group_item', time: 1.2, y: [0, 0] },
    ),
  },
);

const paid = [
  [4, 'goods_berries_4', '50'],
  [4, 'goods_herb_4', '100'],
  [5, 'goods_letter_5', '5'],
  [5, 'goods_ore_5', '20'],
  [6, 'goods_key_5', '4'],
  [6, 'goods_ginseng_6', '5'],
  [7, 'scrolls_lotus_5', '1'],
] as const;
/** A fund as the gallery shows it: two taken, one to claim, the rest ahead; the paid half still locked. */
export const fundSteps = (conditions: readonly string[]): readonly Sample[] =>
  conditions.map((label_level, index) => {
    const [grade, icon, count] = paid[index % paid.length] ?? paid[0];
    const reached = index < 3;
    return {
      label_level,
      ...{ 'group_item.loader_icon': 'icon_jade', 'group_item.loader_back': 'quality_4', 'group_item.label_count': `${50 + index * 20}` },
      ...sampleItems('list_item', [5, 'icon_jade', `${300 + index * 100}`], [grade, icon, count]),
      ...(index < 2 ? { img_dark: 'shown', img_check: 'shown' } : {}),
      ...(reached ? { img_gray: 'hidden' } : { img_light: 'hidden', img_bar_light: 'hidden', img_bar_light1: 'hidden' }),
      ...(index === 2 ? { img_bar_light1: 'hidden' } : {}),
      ...(index === 0 ? { img_bar_gray: 'hidden', img_bar_light: 'hidden' } : {}),
      ...Object.fromEntries(
        [0, 1, 2].flatMap(cell => [
          [`list_item.${cell}.img_lock`, 'shown'],
          [`list_item.${cell}.img_dark`, 'shown'],
        ]),
      ),
    };
  });
