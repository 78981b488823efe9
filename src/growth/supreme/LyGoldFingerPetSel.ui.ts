/*
 * Lays out the pet exchange as three pages lying over each other: the owned pets, both sides of
 * the exchange, and the choice of a wish. The second and third page start hidden, and the view
 * class turns between them by the names group_main, group_main2 and group_main3. A row of the
 * first list numbers its buff cells through both lines, 1 to 4 and then 5 to 8. Its graph_frame
 * comes last, lies over the rest and is the part that takes the click.
 */
import { itemCell, petBuffCell } from '../../kit/common/cells.ui';
import { petFigure } from '../../kit/common/figures.ui';
import {
  caption,
  close,
  column,
  controller,
  cover,
  frame,
  layout,
  list,
  loader,
  name,
  note,
  numbered,
  over,
  paper,
  picture,
  row,
  section,
  text,
  title,
  touch,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { chosen, nothingToGive, sure } from './select.ui';

/**
 * Titles and fixed notes are taken from here when the layout is built. Labels that depend on a pet
 * start empty and are filled by the view class.
 */
const texts = StrVal.LYGOLDFINGER;

/** A pet that nobody has raised yet, with its skills. */
const line = frame(
  { width: 618, height: 216 },
  picture('row', { at: 'fill' }),
  {
    group_model: frame(
      { at: 'left', x: 14, width: 136, height: 188 },
      { img_quality: loader({ at: 'fill', fit: 'stretch', sample: 'card_5' }) },
      { loader_spine: petFigure(128, { at: 'bottom', y: -20, sample: 'thumb_cw_panda_1' }) },
    ),
  },
  row(
    { x: 170, y: 18, width: 430, height: 40, gap: 14 },
    { label_name: name('', { size: 30, width: 98, sample: '滚滚' }) },
    { label_level: note('', { size: 26, width: 80, sample: '1级' }) },
  ),
  column(
    { x: 170, y: 68, width: 430, gap: 10 },
    row(
      { gap: 8 },
      numbered('group_buff', 1, 4, () => use(petBuffCell, { width: 101, height: 57, through: true })),
    ),
    row(
      { gap: 8 },
      numbered('group_buff', 5, 8, () => use(petBuffCell, { width: 101, height: 57, through: true })),
    ),
  ),
  { graph_frame: touch() },
);

/**
 * Builds one side of the exchange. Both sides have the same parts, so the view class can set their
 * quality pictures in one loop. The pages of c1 count as 0, 1 and 2 in the order given here, and
 * the view class selects them by these numbers, so a page put in between would shift the others.
 * The help sign belongs to 'random' and the plus to 'empty'. The three parameters only feed
 * samples; the real quality, figure and name are set later, and c1 is set on the right side only.
 */
const model = (look: string, sample: string, called: string) =>
  frame(
    { width: 270, height: 360, opaque: true },
    { c1: controller('pet', 'random', 'empty') },
    { img_quality: loader({ at: 'fill', fit: 'stretch', sample: look }) },
    { loader_spine: petFigure(220, { at: 'bottom', y: -86, sample }) },
    picture('help', { size: 130, on: { c1: 'random' } }),
    picture('plus', { size: 110, on: { c1: 'empty' } }),
    { img_quality2: loader({ at: 'top left', x: 12, y: 12, width: 60, height: 50, sample: 'ui://LyPet/qualityItem4' }) },
    {
      label_name: caption('', {
        size: 36,
        bold: false,
        brush: true,
        color: 'pale',
        align: 'center',
        at: 'bottom',
        y: -34,
        width: 240,
        sample: called,
      }),
    },
  );

/**
 * Eight sample cells, two full rows in the list of four columns. A dotted key reaches into a
 * nested part: 'group_item.loader_icon' is the loader_icon inside group_item.
 */
const pets = (['panda', 'hare', 'fox', 'owl', 'monkey', 'otter', 'cat', 'dragon'] as const).map(pet => ({
  'group_item.loader_icon': `round_cw_${pet}_1`,
  'group_item.loader_back': 'quality_5',
  'group_item.label_count': '',
}));

/**
 * The attribute labels count from 1 but their samples from 0, hence index - 1: label 1 takes the
 * first text. The view class fills them in the order health, attack, defense. In the list of
 * wishes, four cells of 128, three gaps of at most 22 and a padding of 16 on both sides need at
 * most 610 of the 646 width, so a fifth column would not fit.
 */
export default layout(
  'LyGoldFinger',
  'LyGoldFingerPetSel',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { gap: 16 },
        { label_title: title(texts.STR401), btn_close: close() },
        { label_desc: note(texts.STR402, { size: 26, align: 'center', width: 646 }) },
        frame(
          { width: 646, height: 860, grow: 1 },
          {
            list_item: list(line, {
              at: 'fill',
              back: 'well',
              pad: 14,
              gap: 12,
              sample: [
                {},
                { label_name: '玉团', 'group_model.loader_spine': 'thumb_cw_hare_1' },
                { label_name: '赤尾', 'group_model.loader_spine': 'thumb_cw_fox_1' },
              ],
            }),
          },
          nothingToGive(texts.STR406, 'thumb_cw_panda_1', 'thumb_cw_fox_1', 'thumb_cw_owl_1'),
        ),
      ),
      group_main2: paper(
        { gap: 18, hidden: true },
        { label_title: title(texts.STR403), btn_close: close() },
        row(
          { width: 646, gap: 18, justify: 'center' },
          { group_model: model('card_5', 'thumb_cw_panda_1', '滚滚') },
          picture('becomes', { size: 50 }),
          { group_model2: model('card_5', 'thumb_cw_fox_1', '赤尾') },
        ),
        column(
          { width: 646, back: 'well', pad: [16, 22], gap: 10 },
          row(
            { height: 40 },
            numbered('label_recruitingAttr', 1, 3, index =>
              name('', { size: 26, grow: 1, align: 'center', sample: ['生命+12%', '攻击+8%', '防御+6%'][index - 1] ?? '' }),
            ),
          ),
          picture('divider', { width: 602 }),
          { label_level: text('', { size: 26, bold: true, sample: '参战技能:（1级）' }) },
          {
            label_desc: text('', {
              size: 26,
              fit: 'box',
              leading: 10,
              width: 602,
              height: 112,
              valign: 'top',
              sample: '挡在主人身前，替主人承受三成伤害，并回复自身少许生命。',
            }),
          },
        ),
        { btn_comfirm: sure() },
      ),
      group_main3: paper(
        { gap: 18, hidden: true },
        { label_title: title(texts.STR401), btn_close: close() },
        row(
          { width: 646, back: 'well', pad: [16, 18], gap: 20 },
          { group_item: use(itemCell, { sample: { loader_back: 'quality_5', loader_icon: 'round_cw_fox_1', label_count: '' } }) },
          column(
            { grow: 1, gap: 8 },
            row(
              { height: 38, gap: 14 },
              { label_name: name('', { size: 30, width: 98, sample: '赤尾' }) },
              { label_level: note('', { size: 26, width: 80, sample: '1级' }) },
            ),
            {
              label_desc: text('', {
                size: 24,
                fit: 'box',
                leading: 6,
                width: 470,
                height: 66,
                valign: 'top',
                sample: '出手时有三成机会迷住对手一回合。',
              }),
            },
          ),
        ),
        column(
          { width: 646, gap: 12 },
          { label_sub: section(texts.STR407) },
          {
            list_item: list(frame({ width: 128, height: 128 }, { group_item: use(itemCell, { at: 'center' }) }, { btn_frame: chosen(0) }), {
              width: 646,
              height: 460,
              back: 'well',
              columns: 4,
              align: 'center',
              gap: [14, 22],
              pad: 16,
              sample: pets,
            }),
          },
        ),
        { btn_comfirm: sure() },
      ),
    },
  ),
);
