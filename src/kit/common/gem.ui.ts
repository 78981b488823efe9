/** Thoughts that were made gems: worn, kept or let go. */
import { caption, column, controller, frame, layout, loader, name, note, picture, row, text } from '../pieces';

const words = ['攻击', '暴击', '?', '?'] as const;
const values = ['+1280', '+6.2%', '等级11以上意念解锁', '等级21以上意念解锁'] as const;

/**
 * N is inferred as a literal, so `attribute(2)` has parts typed as `label_name2` and `label_num2`.
 * A line past 4 would get an empty sample.
 */
const attribute = <N extends number>(line: N) =>
  row(
    { height: 38 },
    { [`label_name${line}`]: note('', { width: 130, sample: words[line - 1] ?? '' }) } as {
      /**
       * TypeScript widens a computed key to a plain string index, and the cast brings the exact
       * name back. It is not compared with the key beside it, so a rename must change both.
       */
      readonly [K in `label_name${N}`]: ReturnType<typeof note>;
    },
    { [`label_num${line}`]: name('', { size: 26, align: 'right', grow: 1, sample: values[line - 1] ?? '' }) } as {
      readonly [K in `label_num${N}`]: ReturnType<typeof name>;
    },
  );
/**
 * Four of these at 66 with gaps of 4 take 276, and the column's gap above them adds 12. That makes
 * 288 of the 294 by which `img_paper` grows, from 366 to 660, on page `set`. A taller row needs a
 * taller paper too.
 */
const effect = <N extends number>(line: N) =>
  row(
    { height: 66, align: 'top' },
    { [`label_buffName${line}`]: name('', { width: 116, size: 24, sample: '离火朱雀' }) } as {
      readonly [K in `label_buffName${N}`]: ReturnType<typeof name>;
    },
    {
      [`label_buffDes${line}`]: text('', {
        size: 24,
        fit: 'box',
        width: 360,
        grow: 1,
        height: 66,
        valign: 'top',
        leading: 6,
        sample: `攻击时有三成机会灼烧对手，持续两回合  (${line}/4)`,
      }),
    } as { readonly [K in `label_buffDes${N}`]: ReturnType<typeof text> },
  );

/** A worn gem: its attributes, and what the gems of its set do together. */
export const gemTip = layout(
  'CCommon',
  'Group_Vein',
  frame(
    { width: 560, height: 660, opaque: true },
    { c1: controller('single', 'set') },
    { img_paper: picture('paper', { x: 0, y: 0, width: 560, height: 366, change: { c1: { set: { height: 660 } } } }) },
    column(
      { at: 'fill', pad: [28, 32, 28, 32], gap: 12 },
      row(
        { gap: 20 },
        frame(
          { width: 108, height: 108 },
          picture('cell_empty', { size: 108 }),
          { Loader_icon: loader({ size: 88, sample: 'thoughts_round_5' }) },
          { label_grade: caption('', { size: 24, align: 'right', at: 'bottom right', x: -8, y: -6, width: 92, sample: '12级' }) },
        ),
        frame(
          { grow: 1, height: 64 },
          { loader_qua: loader({ at: 'fill', fit: 'stretch', sample: 'ui://CCommon/frame_5_title' }) },
          { label_name: caption('', { size: 32, align: 'center', at: 'fill', margin: [0, 20], sample: '澄明·乾' }) },
        ),
      ),
      column({ back: 'well', pad: [12, 18], gap: 6 }, attribute(1), attribute(2), attribute(3), attribute(4)),
      column({ gap: 4, on: { c1: 'set' } }, effect(1), effect(2), effect(3), effect(4)),
    ),
  ),
);

/** One attribute with its value; an arrow says how it compares. */
export const equipAttr = layout(
  'CCommon',
  'group_equipAttr',
  row(
    { width: 280, height: 46, gap: 4, pad: [0, 4] },
    picture('divider', { at: 'bottom', y: 3, width: 280, height: 6, alpha: 0.7 }),
    { label_name: text('', { size: 26, color: 'note', grow: 1, sample: '生命' }) },
    { label_num: name('', { size: 27, align: 'right', width: 124, sample: '412' }) },
    { img_icon: loader({ size: 30, through: true }) },
  ),
);
