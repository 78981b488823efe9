/*
 * Lays out a square item cell of 112: a stretched back, the icon, a skeleton over both, and last
 * the count with its ground and the touch area, reachable by name and as the default export.
 */
import { frame, layout, loader, picture, skeleton } from '../layout';
import { caption, touch } from '../pieces';

/** Any item, with how many there are. */
export const groupItem = layout(
  'CCommon',
  'GroupItem',
  frame(
    { width: 112, height: 112 },
    { loader_back: loader({ at: 'fill', fit: 'stretch' }, 'quality_3'), loader_icon: loader({ size: 112, sample: 'goods_tea_4' }) },
    { loader_spine_item: skeleton({ at: 'fill', through: true }) },
    {
      img_count: picture('cell_count', { at: 'bottom right', hidden: true }),
      label_count: caption('', { sample: '240', align: 'right', at: 'bottom right', width: 96, x: -8, y: -4 }),
      btn_frame: touch(),
    },
  ),
);
export default groupItem;
