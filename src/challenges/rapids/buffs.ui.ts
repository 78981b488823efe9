/** The tower's buffs: eight places for them, and those on offer. */
import { caption, controller, frame, layout, loader, picture, pressable, text } from '../../kit/pieces';

/** A buff, or the place for one; a ring shows the chosen one. */
const place = (size: 76 | 128, name: string) =>
  layout(
    'LyActivityMonsterTower',
    name,
    frame(
      { width: size, height: size },
      { loader_frame: loader({ at: 'fill', sample: 'ui://LyActivityMonsterTower/frame_buff3' }) },
      {
        btn_frame: pressable(
          frame(
            { opaque: true },
            { button: controller('up', 'down') },
            picture('cell_on', { at: 'fill', margin: -4, on: { button: 'down' } }),
          ),
          { at: 'fill', over: true, press: 1 },
        ),
      },
      {
        label_attr: text('', { size: size > 100 ? 32 : 24, bold: true, align: 'center', at: 'fill', margin: 8, sample: '利刃' }),
        label_lock: text('', { size: size > 100 ? 26 : 22, color: 'dim', align: 'center', fit: 'box', leading: 2, at: 'fill', margin: 4 }),
        img_arrow: picture('up', { at: 'bottom right', x: -4, y: -4, size: size > 100 ? 36 : 26, hidden: true }),
      },
      frame(
        { at: 'top right', x: size / 6, y: -size / 6, width: size * 0.56, height: size * 0.56 },
        { loader_level: loader({ at: 'fill' }), label_level: caption('', { size: size > 100 ? 28 : 22, align: 'center', at: 'fill' }) },
      ),
    ),
  );
export const smallBuff = place(76, 'GroupBuffSmall');
export const buff = place(128, 'GroupBuff');

/** What the places for buffs show in the gallery. */
const frames = 'ui://LyActivityMonsterTower/frame_buff';
export const held = (label_attr: string, label_level: string, trait: number) => ({
  label_attr,
  label_level,
  loader_frame: `${frames}${trait}`,
  ...(label_level ? { loader_level: `${frames}-subscript${trait}` } : {}),
});
export const locked = (label_lock: string) => ({ label_attr: ' ', loader_frame: `${frames}0`, label_lock });
