import { frame, layout, loader, picture, round, text } from '../pieces';

/** How much the player has of something that the code chooses, and the way to more: filled by `setNeedItemGroup` or by hand. */
export const wallet = layout(
  'CCommon',
  'GroupWallet',
  frame(
    { width: 186, height: 72 },
    picture('purse', { at: 'left', width: 166, height: 44 }),
    { loader_item: loader({ size: 54, at: 'left', x: -10, sample: 'icon_jade' }) },
    { label_number: text('', { size: 26, bold: true, color: 'pale', align: 'center', at: 'left', x: 44, width: 92, sample: '1280' }) },
    { btn_add: round('plus', { size: 42, at: 'right', x: 14 }) },
  ),
);
