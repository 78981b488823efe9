/** What the tips about items are made of. */
import { itemCell } from '../../kit/common/cells.ui';
import { caption, column, frame, layout, loader, note, picture, row, use } from '../../kit/pieces';

/** A name on the plate of its quality. */
export const namePlate = (sample: string) =>
  frame(
    { width: 290, height: 56 },
    { loader_title: loader({ at: 'fill', fit: 'stretch', sample: 'ui://CCommon/frame_5_title' }) },
    { label_name: caption('', { size: 28, align: 'center', at: 'fill', margin: [0, 10], color: 'pale', stroke: 3, sample }) },
  );

/** The head of a tip: the item's picture on the colour of its quality, its name, and how many the player has. */
export const tipHead = () =>
  row(
    { height: 112, gap: 20 },
    frame(
      { width: 104, height: 104 },
      { loader_back: loader({ size: 104, sample: 'quality_5' }), loader_item: loader({ size: 104, sample: 'goods_tea_5' }) },
    ),
    column({ grow: 1, gap: 6 }, namePlate('云雾灵茶'), { label_count: note('', { sample: '已拥有: 12' }) }),
  );

/** Something inside a chest; a mark says that the player has it. */
export const chestRow = layout(
  'CCommon',
  'ChestRow',
  frame({ width: 112, height: 112 }, { item: use(itemCell) }, { group_have: picture('mark_claimed', { at: 'top left', x: -4, y: -4 }) }),
);
