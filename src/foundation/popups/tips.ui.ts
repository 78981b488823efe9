/** What the tips about items are made of. */
import { itemCell } from '../../kit/common/cells.ui';
import { column, frame, layout, loader, name, note, picture, row, use } from '../../kit/pieces';

/** The head of a tip: the item's picture on the colour of its quality, its name, and how many the player has. */
export const tipHead = () =>
  row(
    { height: 120, gap: 20, pad: [0, 26] },
    frame(
      { width: 104, height: 104 },
      { loader_title: loader({ size: 104, sample: 'quality_5' }), loader_item: loader({ size: 104, sample: 'goods_tea_5' }) },
    ),
    column(
      { grow: 1, gap: 6 },
      { label_name: name('', { size: 32, sample: '云雾灵茶' }) },
      { label_count: note('', { sample: '已拥有: 12' }) },
    ),
  );

/** The sheet that lies beside what it explains. */
export const tipStyle = { x: 135, y: 300, width: 480, back: 'paper', pad: [20, 0, 30, 0], gap: 12, opaque: true } as const;

/** Something inside a chest; a mark says that the player has it. */
export const chestRow = layout(
  'CCommon',
  'ChestRow',
  frame({ width: 112, height: 112 }, { item: use(itemCell) }, { group_have: picture('mark_claimed', { at: 'top left', x: -4, y: -4 }) }),
);
