/** A retainer in a list. */
import { bar, caption, frame, group, layout, loader, name, picture, pressable } from '../pieces';

/**
 * Both cells have the same parts under the same names; `hidden` only decides whether the level and
 * the fragments show at first. The name stands outside both groups, so it stays in either cell,
 * but it shares the lower edge with the fragments' bar and comes after it: a text there would lie
 * over a visible bar. The strip of the level ends at 76 + 34 = 110, within the 116 of the picture
 * above.
 */
const face = (hidden: boolean) =>
  pressable(
    frame(
      { width: 116, height: 152 },
      {
        laoder_qua: loader({ at: 'top', size: 116, sample: 'quality_4' }),
        laoder_icon: loader({ at: 'top', y: 7, size: 102, sample: 'head_ren_maiden_1' }),
      },
      group(
        'group_grade',
        frame({ at: 'top', y: 76, width: 100, height: 34, through: true }, picture('shade', { at: 'fill', alpha: 0.6 }), {
          label_grade: caption('', { size: 22, align: 'right', at: 'fill', margin: [0, 6], sample: '12级' }),
        }),
        { hidden },
      ),
      group(
        'group_suip',
        frame(
          { at: 'bottom', width: 112, height: 28, through: true },
          { pro_suip: bar('jade', { at: 'center', width: 112, height: 28, value: 60 }) },
          { label_suip: name('', { size: 22, align: 'center', at: 'fill', sample: '18/30' }) },
        ),
        { hidden },
      ),
      { label_name: name('', { size: 24, align: 'center', at: 'bottom', width: 116 }) },
      {
        img_up: picture('mark_deployed', { at: 'top left', x: -5, y: -5, hidden: true }),
        img_gou: picture('check_on', { at: 'top right', x: 6, y: -6, size: 44, hidden: true }),
      },
    ),
  );

/** With the level and the fragments gathered so far. */
export const retainerCell = layout('LyEliteMonster', 'btn_eliteM', face(false));
/** With the name alone. */
export const namedRetainerCell = layout('LyEliteMonster', 'btn_eliteName', face(true));
