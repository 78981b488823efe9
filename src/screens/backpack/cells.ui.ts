import { caption, column, frame, loader, picture, prose, text } from '../../kit/pieces';

/** A chest with its name, on the ground of its quality. */
export const chestHead = column(
  { gap: 12, align: 'center' },
  frame(
    { height: 178, margin: [-96, 0, 0, 0] },
    picture('glow', { size: 330 }),
    { loader_item: loader({ size: 196, at: 'center', sample: 'chests_chest_5' }) },
    { label_paseTime: text('', { color: 'worse', align: 'right', width: 210, at: 'bottom right', sample: '3天后过期' }) },
  ),
  frame(
    { width: 420, height: 64 },
    { Loader_qu: loader({ at: 'fill', fit: 'stretch', sample: 'ui://CCommon/frame_5_title' }) },
    { label_name: caption('', { size: 32, align: 'center', at: 'fill', margin: [0, 24, 4, 24], sample: '龙宫宝箱' }) },
  ),
  { label_dec1: prose('', { align: 'center', width: 620, sample: '东海龙宫流出的宝箱，开出什么全看手气。' }) },
  { label_count: text('', { align: 'center', width: 400, sample: '已拥有: 5' }) },
);
