/** What is won and what is bought. */
import type { ButtonStyle, Place } from '../draft';
import { frame, layout, loader, picture, pressable, type Tone, text, transition, use } from '../pieces';
import { itemCell } from './cells.ui';

/** An item that waits at the end of a way: `t0` makes it beckon; `img_dark` and `img_check` say that it was taken. */
export const prizeCell = layout(
  'CCommon',
  'GroupPrize',
  frame(
    { width: 112, height: 112 },
    { img_glow: picture('glow', { at: 'center', size: 168, alpha: 0, through: true }) },
    { group_item: use(itemCell, { at: 'fill', pivot: [0.5, 0.5] }) },
    {
      img_dark: picture('cell_dim', { at: 'fill', hidden: true, through: true }),
      img_check: picture('check_on', { at: 'center', size: 56, hidden: true, through: true }),
    },
    {
      t0: transition(
        { of: 'img_glow', time: [0, 0.6], alpha: [0, 1] },
        { of: 'img_glow', time: [0.6, 1.2], alpha: [1, 0] },
        { of: 'group_item', time: [0, 0.3], scale: [1, 1.1], ease: 'SineOut' },
        { of: 'group_item', time: [0.3, 0.6], scale: [1.1, 1], ease: 'SineOut' },
        { of: 'group_item', time: 1.2, scale: [1, 1] },
      ),
    },
  ),
);

/** The button of an offer: what it costs in money, or in what the picture shows. Either stands in its middle. */
export const offer = (tone: Tone, words = '', style: ButtonStyle & Place = {}) =>
  pressable(
    frame({ width: 168, height: 72 }, picture(`button_${tone}`, { at: 'fill' }), {
      icon: loader({ size: 42, at: 'left', x: 10, y: -3 }),
      title: text('', {
        size: style.height ? 36 : 32,
        bold: true,
        spacing: 1,
        color: tone === 'gold' ? 'bronze' : 'cream',
        align: 'center',
        at: 'fill',
        margin: [0, 14, 7, 14],
      }),
    }),
    style,
    words,
  );
