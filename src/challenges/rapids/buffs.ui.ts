/** The tower's buffs: eight places for them, and those on offer. */
import { caption, controller, frame, layout, loader, picture, pressable, text } from '../../kit/pieces';

/** A ring shows the chosen one. */
const ring = () => ({
  btn_frame: pressable(
    frame({ opaque: true }, { button: controller('up', 'down') }, picture('cell_on', { at: 'fill', margin: -4, on: { button: 'down' } })),
    { at: 'fill', over: true, press: 1 },
  ),
});
/**
 * Both sizes of buff share this background. It is stretched, so one picture fits the 128 square
 * and the 138 by 72 plate alike; the plate passes 4 as its first margin, the square keeps 0.
 */
const ground = (above = 0) => ({
  loader_frame: loader({ at: 'fill', margin: [above, 0], fit: 'stretch', sample: 'ui://LyActivityMonsterTower/frame_buff3' }),
});
/**
 * Spread first into both `label_lock` texts, so that size, leading and margin can follow for each
 * size of buff. `as const` keeps values such as 'center' as literals; otherwise they would widen
 * to plain strings.
 */
const locks = { color: 'note', align: 'center', fit: 'box', at: 'fill' } as const;

/** A buff, or the place for one. */
export const buff = layout(
  'LyActivityMonsterTower',
  'GroupBuff',
  frame(
    { width: 128, height: 128 },
    ground(),
    ring(),
    {
      label_attr: text('', { size: 32, bold: true, align: 'center', at: 'fill', margin: 8, sample: '利刃' }),
      label_lock: text('', { ...locks, size: 26, leading: 2, margin: 4 }),
      img_arrow: picture('up', { at: 'bottom right', x: -4, y: -4, size: 36, hidden: true }),
    },
    frame(
      { at: 'top right', x: 21, y: -21, width: 72, height: 72 },
      { loader_level: loader({ at: 'fill' }), label_level: caption('', { size: 28, align: 'center', at: 'fill' }) },
    ),
  ),
);
/** The same as a plate, four beside each other. */
export const smallBuff = layout(
  'LyActivityMonsterTower',
  'GroupBuffSmall',
  frame(
    { width: 138, height: 72 },
    ground(4),
    ring(),
    {
      label_attr: text('', { size: 28, bold: true, align: 'center', at: 'fill', margin: [4, 30, 4, 8], sample: '利刃' }),
      label_lock: text('', { ...locks, size: 22, leading: 0, margin: [8, 8] }),
      img_arrow: picture('up', { at: 'bottom right', x: -4, y: -4, size: 26, hidden: true }),
    },
    frame(
      { at: 'right', x: 4, width: 48, height: 48 },
      { loader_level: loader({ at: 'fill' }), label_level: caption('', { size: 24, align: 'center', at: 'fill' }) },
    ),
  ),
);

/** What the places for buffs show in the gallery. */
const frames = 'ui://LyActivityMonsterTower/frame_buff';
/**
 * Builds the same two addresses as `showSlot` does: trait 2 with level '3' gives `frame_buff2` and
 * `frame_buff-subscript2`. Without a level the `loader_level` key is left out altogether, so no
 * subscript is named for a missing number.
 */
export const held = (label_attr: string, label_level: string, trait: number) => ({
  label_attr,
  label_level,
  loader_frame: `${frames}${trait}`,
  ...(label_level ? { loader_level: `${frames}-subscript${trait}` } : {}),
});
/**
 * Trait 0 is the frame that `showSlot` also picks for a place without a buff. The name is a single
 * space, and no level is given.
 */
export const locked = (label_lock: string) => ({ label_attr: ' ', loader_frame: `${frames}0`, label_lock });
