/*
 * Lays out the sheet for a breakthrough: two phases side by side with an arrow between them, four
 * attributes with their gains, a bar of experience, three task rows and the button. The small
 * helpers at the top fix the widths that repeated pieces share, so that both sides and all four
 * attribute lines keep the same columns. Texts that depend on the player start empty and are
 * filled by name from the view's code.
 */
import { itemCell } from '../../kit/common/cells.ui';
import {
  always,
  bar,
  button,
  caption,
  close,
  column,
  cover,
  frame,
  headline,
  layout,
  loader,
  name,
  note,
  numbered,
  over,
  paper,
  picture,
  row,
  text,
  title,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYBREAKSTAGE;

/** One of the tasks that a breakthrough asks for. All of it can be tapped. */
const task = () =>
  row(
    { width: 650, height: 100, back: 'row', pad: [0, 18], gap: 18, opaque: true },
    { group_icon: use(itemCell, { size: 80, through: true }) },
    column(
      { grow: 1, gap: 8 },
      { label_dec: name('', { size: 27, sample: '通关冒险1-10' }) },
      { label_task: note('', { sample: '(6/10)' }) },
    ),
    { label_state: text('', { size: 26, bold: true, align: 'right', width: 110, sample: '进行中' }) },
    { img_state: loader({ width: 84, height: 76, sample: 'chest_closed' }) },
    { ani_ok: always(-1, { of: 'group_icon', time: [0, 0.5], turn: [-7, 7], yoyo: true, repeat: 1, ease: 'Linear' }) },
  );

/** A phase and its highest level. */
const side = { width: 200, gap: 8, align: 'center' } as const;
/**
 * As wide as the side column it stands in, so the centred words sit right above the level.
 */
const above = { size: 24, align: 'center', width: 200 } as const;
/** The number stands above its unit. */
const level = { size: 46, width: 200, height: 104, fit: 'box', leading: 0, spacing: 2, stroke: 4 } as const;
/**
 * Its height of 50 equals that of the brush-stroke halves, which keeps the names of the two phases
 * level with each other.
 */
const phase = { size: 34, width: 200, height: 50, spacing: 4, stroke: 3 } as const;
/** Half of the next one's name, in brush strokes. */
const half = { width: 76, height: 50 } as const;
/**
 * Grows into the space between the word and the gain. Being right-aligned, its figures end at the
 * same edge in both lines of a column.
 */
const total = (sample: string) => name('', { size: 27, align: 'right', grow: 1, sample });
/**
 * The fixed width holds the edge of the totals in place, however long the gain is.
 */
const gain = (sample: string) => name('', { size: 27, align: 'right', color: 'better', width: 100, sample });
/**
 * A fixed width for the attribute's word, so that what follows starts at the same place in each
 * line.
 */
const line = (words: string) => note(words, { size: 25, width: 62 });

/**
 * The parts inside are 650 wide to match the rows of tasks. The scene is shifted up by 420 within
 * a clipped frame, so just a strip 250 high shows; without the clip it would reach over its
 * neighbours. The two halves of the phase name overlap by 14 through a negative gap: 76 + 76 - 14
 * = 138, well within the side's 200. The task rows are numbered from 1 to 3, and the view's code
 * relies on the prefix group_task to collect them in order.
 */
export default layout(
  'LyBreakStage',
  'LyBreakStage',
  over(
    { btn_close1: cover() },
    {
      group_breakStage: paper(
        { gap: 14, pad: [52, 28, 34, 28] },
        { label_str4: title(texts.STR4, { size: 34, markup: true, spacing: 6 }), btn_close: close() },
        frame(
          { width: 650, height: 250 },
          { group_view: frame({ at: 'fill', clip: true }, picture('scene_challengePeak', { at: 'top', y: -420 })) },
          column(
            { ...side, at: 'left', x: 20 },
            {
              label_str5_1: caption(texts.STR5, { ...above }),
              label_level1: headline('', { ...level, color: 'pale', sample: '12\n级' }),
              label_stage1: headline('', { ...phase, color: 'pale', sample: '观水小成' }),
            },
          ),
          picture('page_right', { size: 56 }),
          column(
            { ...side, at: 'right', x: -20 },
            {
              label_str5_2: caption(texts.STR5, { ...above }),
              label_level2: headline('', { ...level, color: 'glow', sample: '18\n级' }),
            },
            row(
              { gap: -14, justify: 'center' },
              {
                img_stage: loader({ ...half, sample: 'ui://CCommon/s_phase1' }),
                img_stage1: loader({ ...half, sample: 'ui://CCommon/phase_stage_0' }),
              },
            ),
          ),
        ),
        row(
          { width: 650, gap: 34 },
          column(
            { grow: 1, gap: 2 },
            row({ height: 40 }, line('生命'), { label_hp1: total('4860'), label_hp2: gain('+128') }),
            row({ height: 40 }, line('攻击'), { label_attack1: total('486'), label_attack2: gain('+12') }),
          ),
          column(
            { grow: 1, gap: 2 },
            row({ height: 40 }, line('防御'), { label_defense1: total('286'), label_defense2: gain('+8') }),
            row({ height: 40 }, line('敏捷'), { label_spd1: total('86'), label_spd2: gain('+3') }),
          ),
        ),
        { bar_exp: bar('azure', { width: 650, height: 34, shows: 'both' }) },
        { label_str3: note(texts.STR3, { size: 23, align: 'center', width: 640 }) },
        column({ gap: 10 }, numbered('group_task', 1, 3, task)),
        { btn_up: button('gold', texts.STR6, { width: 420, height: 84 }) },
      ),
    },
  ),
);
