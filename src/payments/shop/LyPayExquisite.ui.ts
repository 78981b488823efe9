/*
 * Draws the shop's bottom bar with a close button and the page tabs. Five tabs of 114 and four
 * gaps of 8 take 602 of the list's 612, and the list does not scroll, so a sixth would not fit.
 */
import { caption, frame, layout, list, picture, pressable, shape, tab } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

/** The pages stand behind this bar; each is a component of its own. */
export const bottom = frame(
  { at: 'bottom', width: 750, height: 130, opaque: true },
  shape({ color: 'night', at: 'bottom', y: 90, width: 750, height: 214 }),
  picture('divider', { at: 'top', y: 2, width: 750 }),
  {
    btn_close: pressable(
      frame({ width: 92, height: 112 }, picture('back', { size: 76, at: 'top' }), {
        title: caption(StrVal.LYPAYALLENTRY.STR101, { size: 24, align: 'center', at: 'bottom', width: 92 }),
      }),
      { at: 'bottom left', x: 16, y: -8 },
    ),
    list_page: list(tab('', { look: 'chip', width: 114 }), {
      arrange: 'row',
      at: 'bottom right',
      x: -18,
      y: -26,
      width: 612,
      height: 80,
      pad: [4, 0, 0, 0],
      gap: 8,
      scroll: false,
      sample: [{ title: '礼包' }, { title: '累充' }, { title: '特权' }, { title: '基金' }, { title: '充值' }],
    }),
  },
);

/**
 * The bar is the one fixed part; placePanel inserts a page at child index 0, which puts it behind
 * the bar.
 */
export default layout('LyPayExquisite', 'LyPayExquisite', frame({ width: 750, height: 1334 }, { group_bottom: bottom }));
