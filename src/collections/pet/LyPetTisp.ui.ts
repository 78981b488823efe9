/*
 * Lays out the pet popup as nested pieces: a covering close button below, and above it the figure,
 * the name plate and a paper sheet with three alternative blocks and a row of passives. The keys
 * become the parts that the view class reads through the type of the default export, so a key
 * renamed here must be renamed there too. The blocks share one frame, and the view decides which
 * of them is visible.
 */
import { petBuff } from '../../kit/common/cells.ui';
import { petFigure } from '../../kit/common/figures.ui';
import { petStars } from '../../kit/common/pets.ui';
import {
  caption,
  column,
  controller,
  cover,
  frame,
  group,
  heading,
  layout,
  list,
  mark,
  name,
  numbered,
  over,
  picture,
  prose,
  row,
  text,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { light, nameOn, plateOf } from '../cells.ui';

const texts = StrVal.LYPET;

/** A passive skill, and whether it is new or better than before. */
const passive = frame({ width: 152, height: 80, opaque: true }, petBuff({ at: 'bottom', width: 152, height: 64 }), {
  img_new: mark('new', { hidden: true, y: 0 }),
  img_up: picture('up', { at: 'top right', x: 2, y: 2, size: 34, hidden: true }),
});

/**
 * `numbered` counts from 1, hence `index - 1` below: label 1 is 生命. The order must stay that of
 * health, attack and defence in the view, which fills the labels by place.
 */
const attributes = ['生命', '攻击', '防御'] as const;
/**
 * Three such lines without a gap are 3 × 44 = 132 high, the height that the second row in
 * `devoured` is given.
 */
const line = { size: 28, height: 44 } as const;
/** Three lines of one kind below each other. */
const lines = { gap: 0 } as const;

/** What the pet gives from now on. */
const welcome = column(
  { at: 'fill', gap: 10 },
  { label_1str65: heading(texts.STR65) },
  column(
    lines,
    numbered('label_attr', 1, 3, index =>
      text('', { ...line, bold: true, color: 'better', align: 'center', sample: `${attributes[index - 1]}        +15%` }),
    ),
  ),
);

/**
 * On page `first` the old stars and the arrow drop out, as both belong to `again`, and the new
 * stars take another x, -124.
 */
const stars = row(
  { height: 44, gap: 18, justify: 'center' },
  { group_starOld: use(petStars, { on: { c1: 'again' } }) },
  picture('becomes', { on: { c1: 'again' } }),
  { group_starNew: use(petStars, { change: { c1: { first: { x: -124 } } } }) },
);
/**
 * The view picks the pages by index, so `again` has to stay 0 and `first` 1. The parts of the
 * three blocks land together among those of `group_petTisp`, so their names must differ even for
 * equal text, as with `label_1str65` and `label_2str65`.
 */
const devoured = column(
  { at: 'fill', gap: 8 },
  { c1: controller('again', 'first') },
  stars,
  { label_2str65: heading(texts.STR65) },
  row(
    { height: 132, gap: 26, justify: 'center' },
    column(
      { ...lines, width: 80 },
      numbered('label_attrOldName', 1, 3, index => text(attributes[index - 1], { ...line, color: 'note' })),
    ),
    column(
      { ...lines, width: 120 },
      numbered('label_attrOldAttr', 1, 3, () => text('', { ...line, bold: true, align: 'right', sample: '+15%' })),
    ),
    column({ gap: 16 }, picture('becomes'), picture('becomes'), picture('becomes')),
    column(
      { ...lines, width: 120 },
      numbered('label_attrNew', 1, 3, () => text('', { ...line, bold: true, color: 'better', sample: '+18%' })),
    ),
  ),
);

/**
 * `label_level` and `label_newLevel` take the level before and after. Names and values stand in
 * two rows of three whose cells grow alike, which keeps a value under its name.
 */
const raised = column(
  { at: 'fill', gap: 20 },
  row(
    { height: 44, gap: 22, justify: 'center' },
    { label_level: name('', { size: 32, align: 'right', width: 120, sample: '19级' }) },
    picture('becomes'),
    { label_newLevel: name('', { size: 32, color: 'better', width: 120, sample: '20级' }) },
  ),
  row(
    { height: 68, gap: 0 },
    column(
      { grow: 1, gap: 0 },
      row(
        { gap: 0 },
        numbered('label_attrName', 1, 3, index => text(attributes[index - 1], { size: 24, color: 'note', align: 'center', grow: 1 })),
      ),
      row(
        { gap: 0 },
        numbered('label_attrLevel', 1, 3, () =>
          text('', { size: 28, bold: true, color: 'better', align: 'center', grow: 1, sample: '+18%' }),
        ),
      ),
    ),
  ),
  { label_str139: heading(texts.STR139) },
  {
    label_skill: prose('', {
      size: 25,
      leading: 10,
      align: 'center',
      sample: '端起小碗一泼，东海的浪就到了：造成160%攻击的伤害，并回复少许生命。',
    }),
  },
);

/**
 * The column is 690 wide with 32 on either side, which leaves 626: room for exactly four passives,
 * 4 × 152 + 3 × 6 = 626, in a list that does not scroll. The view closes on a tap on `btn_close`,
 * the blank area that `label_next` speaks of.
 */
export default layout(
  'LyPet',
  'LyPetTisp',
  over(
    { btn_close: cover() },
    {
      group_petTisp: frame(
        { at: 'center', width: 750, height: 1090 },
        light(),
        { loader_spine: petFigure(400, { at: 'top', y: 312, sample: 'thumb_cw_dragon_1' }) },
        { img_quality: plateOf({ at: 'top', y: 500 }), label_petName: nameOn('[color=#862017]敖小满[/color]', { at: 'top', y: 500 }) },
        column(
          { at: 'top', y: 584, width: 690, pad: [30, 32, 34, 32], gap: 16 },
          { img_sheet: picture('paper', { at: 'fill' }) },
          frame(
            { height: 300 },
            group('group_recruitpet', welcome, { hidden: true }),
            group('group_devourpet', devoured),
            group('group_levelpet', raised, { hidden: true }),
          ),
          {
            list_buff: list(passive, {
              height: 80,
              arrange: 'row',
              gap: 6,
              scroll: false,
              align: 'center',
              sample: [{ title: '护体' }, { title: '连击' }, { title: '疾足' }, { title: '最终增伤' }],
            }),
          },
        ),
        { label_next: caption('【点击空白区域继续】', { size: 24, align: 'center', at: 'bottom', width: 400, through: true }) },
      ),
    },
  ),
);
