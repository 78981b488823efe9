/** The hub's lists of ways to go: doors below each other, each a window on the place behind it. */
import { column, frame, list, loader, over, picture, pressable, text, title } from '../pieces';

/** Filled by `showDoor`. */
export const door = frame(
  { width: 646, height: 152 },
  {
    btn_challenge: pressable(frame({ opaque: true }, picture('row', { at: 'fill' }), { icon: loader({ at: 'fill', align: 'right' }) }), {
      at: 'fill',
      press: 0.98,
    }),
  },
  {
    label_title: text('', { size: 46, brush: true, spacing: 4, x: 30, y: 34, width: 250, through: true }),
    label_desc: text('', { size: 26, bold: true, color: 'better', x: 32, y: 96, width: 240, through: true }),
  },
);

/** Six doors. A touch beside them closes the list, as does the mark below. */
export const doorList = (words: string, doors: readonly (readonly [name: string, status: string, picture: string])[]) =>
  over(
    {
      btn_back: pressable(frame({ opaque: true }, picture('close', { at: 'bottom', y: -112, size: 76 })), {
        at: 'fill',
        margin: [-90, 0],
        cover: true,
        press: 1,
        sound: '',
      }),
    },
    { img_back: picture('paper', { at: 'center', y: -26, width: 706, height: 1070 }) },
    column({ at: 'center', y: -26, width: 706, height: 1070, pad: [58, 30, 30, 30] }, title(words), {
      list_item: list(door, {
        height: 972,
        scroll: false,
        sample: doors.map(([label_title, label_desc, icon]) => ({ label_title, label_desc, btn_challenge: `ui://LyMainPage/${icon}` })),
      }),
    }),
  );
