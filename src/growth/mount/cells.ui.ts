import { caption, controller, frame, layout, loader, picture, pressable } from '../../kit/pieces';

/** One kind of mount, or one look for it. */
export const mountCell = layout(
  'LyMount',
  'MountCell',
  frame(
    { width: 140, height: 140, pivot: [0.5, 0.5], opaque: true },
    picture('row', { at: 'fill' }),
    { loader_icon: loader({ size: 124, at: 'center', y: -2, sample: 'thumb_zq_crane_1' }) },
    {
      img_dark: picture('cell_dim', { at: 'fill', hidden: true }),
      img_lock: picture('mark_locked', { size: 46, at: 'top right', x: -6, y: 6, hidden: true }),
    },
    {
      img_count: picture('tag_jade', { at: 'bottom', y: -5, width: 130, height: 36, hidden: true }),
      label_count: caption('', { size: 22, align: 'center', at: 'bottom', y: -7, width: 120, height: 32, sample: '' }),
    },
    {
      btn_frame: pressable(
        frame({ button: controller('up', 'down') }, picture('cell_on', { at: 'fill', margin: -8, on: { button: 'down' } })),
        { mode: 'check', press: 1, at: 'fill', over: true },
      ),
    },
  ),
);

/** A box to tick whose words lie beside it. */
export const tick = () =>
  pressable(
    frame(
      { width: 72, height: 72 },
      { button: controller('up', 'down') },
      picture('check_off', { size: 48, on: { button: 'up' } }),
      picture('check_on', { size: 48, on: { button: 'down' } }),
    ),
    { mode: 'check', press: 1 },
  );
