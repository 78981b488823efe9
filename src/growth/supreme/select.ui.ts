/*
 * Supplies the pieces that screens of choosing have in common: a frame for the chosen cell, a
 * slider between two round buttons, a confirm button and a notice for an empty list. They carry
 * looks and names but no behaviour of their own. The names matter to the exchange code, which
 * moves `slider_count` by `btn_sub` and `btn_add`, writes the number into `label_num`, and shows
 * `group_empty`, hidden at first, when there is nothing to give.
 */
import { button, column, controller, frame, name, note, picture, pressable, round, row, sliding } from '../../kit/pieces';
import { shadows } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

/** Shows which line was chosen. Below its frame there may be room for a name. */
export const chosen = (margin = -6, below = margin) =>
  pressable(
    frame(
      { button: controller('up', 'down') },
      picture('cell_on', { at: 'fill', margin: [margin, margin, below, margin], on: { button: 'down' } }),
    ),
    {
      mode: 'check',
      press: 1,
      at: 'fill',
      over: true,
    },
  );

/** How many are given away. */
export const amounts = () =>
  row(
    { width: 646, height: 104, gap: 38, justify: 'center', align: 'bottom' },
    { btn_sub: round('minus') },
    {
      slider_count: sliding(
        frame(
          { width: 400, height: 104 },
          picture('slider', { at: 'fill', margin: [60, 0, 28, 0] }),
          { bar: picture('slider_fill', { at: 'fill', margin: [60, 0, 28, 0] }) },
          { grip: round('slider_grip', { at: 'bottom left', size: 60, press: 1 }) },
          { label_num: name('', { size: 34, align: 'center', at: 'top', width: 120, through: true, sample: '3' }) },
        ),
        { whole: true, value: 40, over: true },
      ),
    },
    { btn_add: round('plus') },
  );

/**
 * Each call makes a new button, so a layout can put one on several pages. The tone is gold unless
 * `jade` is asked for.
 */
export const sure = (tone: 'gold' | 'jade' = 'gold') => button(tone, StrVal.COMMON.STR33, { width: 360, height: 84, over: true });

/** Shadows of what the player does not have to give away. */
export const nothingToGive = (words: string, ...things: readonly string[]) => ({
  group_empty: column({ at: 'center', width: 480, gap: 20, align: 'center', through: true, hidden: true }, shadows(...things), {
    label_empty: note(words, { size: 26, align: 'center', width: 400 }),
  }),
});
