/*
 * Lays out the comparison of two stages: a title, the level, one box for the resistance of the
 * ridden kind, one for the six that the stage gives, and the cost row at the bottom. The lines in
 * both boxes come from compared, which puts name, present value and next value under numbered part
 * names. The view code finds them by these names.
 */
import {
  button,
  close,
  column,
  cover,
  frame,
  group,
  layout,
  loader,
  name,
  note,
  over,
  paper,
  picture,
  row,
  text,
  title,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYMOUNT;

const line = { height: 50, pad: [0, 20], gap: 16 } as const;
/**
 * Shared by the value cells and the headings above them, so that both keep the same width of 130
 * and stay in one column.
 */
const value = { size: 28, width: 130, align: 'right' } as const;
const names = ['抗击晕', '抗暴击', '抗连击', '抗闪避', '抗反击', '抗吸血'] as const;

/**
 * Spells out the part name as a type: 'label_valc', 3 and '_n' give label_valc3_n. The end keeps
 * label_name1_n of the six lines apart from label_name1 of the single one.
 */
type Numbered<B extends string, N extends number, E extends string> = { readonly [K in `${B}${N}${E}`]: ReturnType<typeof text> };
/**
 * A computed key is typed as a plain string, so the cast restores the exact name that the view
 * code relies on.
 */
const numberedText = <B extends string, N extends number, E extends string>(begin: B, number: N, end: E, made: ReturnType<typeof text>) =>
  ({ [`${begin}${number}${end}`]: made }) as Numbered<B, N, E>;

/** A resistance on this stage and on the next. */
const compared = <N extends number, E extends string>(number: N, end: E, words: string, now: string, next: string) =>
  row(
    line,
    numberedText('label_name', number, end, text('', { size: 28, grow: 1, sample: words })),
    numberedText('label_valc', number, end, name('', { ...value, sample: now })),
    picture('becomes', { size: 26 }),
    numberedText('label_valn', number, end, name('', { ...value, color: 'better', sample: next })),
  );
/**
 * The number counts from 1 and the array from 0, so stage(6) takes names[5].
 */
const stage = <N extends number>(number: N) => compared(number, '_n', names[number - 1] ?? '', '24%', '36%');
const heads = { height: 46, pad: [0, 20], gap: 16, back: 'table_head' } as const;
const light = { size: 24, color: 'pale' } as const;

/**
 * group_name1 and label_tipnone share one frame, and the view shows one of them. group_upstage
 * stands last in the panel, so that the view can drop it by making the panel shorter. The empty
 * frame of 26 in the headings fills the width that the picture between the values takes below.
 */
export default layout(
  'LyMount',
  'LyMountAttr',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { gap: 18 },
        { label_title: title(texts.STR201), btn_close: close() },
        row(
          { width: 646, height: 44, justify: 'between' },
          { label_stagelevel: name('', { size: 34, width: 240, sample: '3阶24级' }) },
          { label_desc: note('', { size: 26, width: 300, align: 'right', sample: '再升6级可进阶' }) },
        ),
        column(
          { width: 646, gap: 0, back: 'well', pad: [0, 0, 10, 0] },
          row(
            heads,
            { label_tipbase: text(texts.STR203, { ...light, grow: 1 }) },
            { label_tipcurr: text(texts.STR204, { ...light, ...value, size: 24 }) },
            frame({ width: 26, height: 26 }),
            {
              label_tipnext: text(texts.STR205, { ...light, ...value, size: 24 }),
            },
          ),
          frame({ height: 56 }, group('group_name1', frame({ at: 'fill' }, compared(1, '', '抗闪避', '31.2%', '40.8%'))), {
            label_tipnone: note(texts.STR4, { at: 'center', width: 400, align: 'center', size: 26, hidden: true }),
          }),
        ),
        column(
          { width: 646, gap: 0, back: 'well', pad: [0, 0, 10, 0] },
          row(
            heads,
            { label_tipbase_n: text(texts.STR206, { ...light, grow: 1 }) },
            { label_tipcurr_n: text(texts.STR204, { ...light, ...value, size: 24 }) },
            frame({ width: 26, height: 26 }),
            {
              label_tipnext_n: text(texts.STR205, { ...light, ...value, size: 24 }),
            },
          ),
          stage(1),
          stage(2),
          stage(3),
          stage(4),
          stage(5),
          stage(6),
        ),
        group(
          'group_upstage',
          row(
            { width: 646, gap: 20 },
            row(
              { back: 'strip', width: 220, height: 56, pad: [0, 8, 0, 16], gap: 8 },
              { loader_icon: loader({ size: 48, sample: 'goods_ore_6' }), label_need: name('', { size: 28, grow: 1, sample: '12/30' }) },
            ),
            { btn_upstage: button('gold', texts.STR11, { grow: 1, height: 84 }) },
          ),
        ),
      ),
    },
  ),
);
