/*
 * Builds the page that sets two pieces of equipment side by side, with their attributes and the
 * buttons that decide between them. Two controllers carry its state. c1 tells whether the left
 * card shows a worn piece or an empty slot, and with that which attach button stands below. c2
 * turns the page from a fresh catch to a piece that was taken off, which changes the title, the
 * card backgrounds and the effects in the scene. Labels and loaders that start empty are filled by
 * code that finds them by part name, so those names are a contract.
 */
import { equipCell } from '../../kit/common/cells.ui';
import { personFigure } from '../../kit/common/figures.ui';
import {
  button,
  caption,
  close,
  column,
  controller,
  frame,
  group,
  layout,
  list,
  loader,
  name,
  note,
  picture,
  pressable,
  rays,
  row,
  skeleton,
  type TextStyle,
  text,
  title,
  transition,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { attrLine } from './cells.ui';

/**
 * Read when the module loads, for the labels and buttons of the lower part. The page title and the
 * note on the empty card are written out in the layout instead. STR1 of the same table shapes the
 * heading in LyEquipTips.
 */
const texts = StrVal.LYATTACHEQUIP;

/**
 * Two of these fill the sheet evenly. The left one stands at x 28 and ends at 344, the right one
 * runs from 362 to 678, so 18 stay between them and 28 at either edge of the 706 wide sheet.
 * Changing the width means changing both x values and the shift in ani_swap.
 */
const card = { width: 316, height: 634 } as const;

/**
 * Shared by the new, the old and the empty card, which add just their position, so the three stay
 * alike in size and spacing. The side pads leave 280 of the 316 for content, which is the width of
 * the note on the empty card.
 */
const inside = { ...card, pad: [14, 18, 16, 18], gap: 10, align: 'center' } as const;
/**
 * Stretches the quality tag over its 300 by 70 frame, behind the name that is declared after it.
 */
const plate = { at: 'fill', fit: 'stretch', through: true } as const;
/** The name begins a line of its own: the code narrows the label to what stands before it. */
const called: TextStyle = {
  size: 24,
  align: 'center',
  fit: 'box',
  leading: 4,
  color: 'pale',
  stroke: 3,
  at: 'center',
  width: 292,
  height: 66,
  pivot: [0.5, 0.5],
  anchor: true,
};
/**
 * The height is fixed and does not follow the number of lines, so the special attributes below
 * start level on both cards even when one piece has fewer basic ones. With scrolling off, the
 * lines have to fit into these 184.
 */
const basics = { gap: 0, scroll: false, height: 184, sample: 4 } as const;
/**
 * Describes a special attribute in the four places that have one, two on either card. Two lines of
 * 22 with 2 between them need about 46 and fit into the 54; a third would not at full size.
 */
const effect = { size: 22, fit: 'box', height: 54, leading: 2 } as const;

/** The box together with its words, which lie on it. */
const tick = pressable(
  frame(
    { button: controller('up', 'down') },
    { img_off: picture('check_off', { size: 48, at: 'left', on: { button: 'up' } }) },
    picture('check_on', { size: 48, at: 'left', on: { button: 'down' } }),
  ),
  { mode: 'check', press: 1, at: 'fill' },
);

/** Shines on the page that is the better choice. */
const decision = (words: string, place: { readonly width: number; readonly on?: { readonly c1: string } }) =>
  pressable(
    frame(
      { width: place.width, height: 84 },
      { advice: controller('none', 'take') },
      picture('button_paper', { at: 'fill', on: { advice: 'none' } }),
      picture('button_gold', { at: 'fill', on: { advice: 'take' } }),
      { title: text(words, { size: 36, bold: true, spacing: 3, color: 'ink', align: 'center', at: 'fill', margin: [0, 14, 7, 14] }) },
    ),
    place,
  );

/**
 * Order in the tree is drawing order, so moving a part changes what covers what. group_empty and
 * group_old share x 28 and must not show together, which c1 ensures. The highlighted background
 * sits on the new card while c2 is at caught and moves to the old one at removed. ani_swap starts
 * the cards in each other's place: 362 less 28 is 334, so the old one comes from the right and the
 * new one from the left, and both end at offset 0. In the bottom row 230, a gap of 24 and 396 make
 * the full 650.
 */
export default layout(
  'LyMainPage',
  'LyAttachEquip',
  frame(
    { width: 750, height: 1334, opaque: true },
    { c1: controller('worn', 'empty'), c2: controller('caught', 'removed') },
    // The lake without its fisher, who stands in front here.
    picture('hub_lake', { at: 'center', y: -145, width: 750, height: 1624, through: true }),
    picture('veil', { at: 'fill', margin: [-90, 0], through: true }),
    frame(
      { at: 'center', width: 750, height: 1334 },
      group(
        'group_scene',
        frame(
          { at: 'top', width: 750, height: 360 },
          rays({ x: 250, y: -130, width: 640, height: 640, alpha: 0.7, through: true, on: { c2: 'caught' } }),
          { loader_spine: personFigure(335, { x: 34, y: 24, sample: 'thumb_js_hero_1_1' }) },
          { loader_spine_catch: skeleton({ x: 470, y: 90, width: 200, height: 200, through: true, on: { c2: 'caught' } }) },
        ),
      ),
      { img_paper: picture('paper', { x: 22, y: 342, width: 706, height: 968 }) },
      group(
        'group_upper',
        frame(
          { x: 22, y: 342, width: 706, height: 700 },
          // What comes off is decided on as well, and nobody celebrates that.
          { label_title: title('钓得好物', { change: { c2: { removed: { text: '旧物去留' } } } }) },
          { btn_close: close() },
          // What is worn passes above the other one when they change places.
          group(
            'group_new',
            column(
              { ...inside, x: 362, y: 48 },
              { img_new: loader({ at: 'top', ...card, fit: 'stretch', change: { c2: { removed: { picture: 'row' } } } }, 'row_on') },
              frame(
                { width: 300, height: 70 },
                { img_qualityNew: loader({ ...plate, sample: 'tag_violet' }) },
                { label_nameNew: caption('', { ...called, sample: '【新装备】【卓绝】沧海璎珞' }) },
              ),
              { img_iconNew: use(equipCell) },
              { list_attrNew: list(attrLine, basics) },
              group('group_specialNew1', column({ gap: 0 }, { group_attr1New: use(attrLine), label_dec1New: note('', effect) })),
              group('group_specialNew2', column({ gap: 0 }, { group_attr2New: use(attrLine), label_dec2New: note('', effect) })),
            ),
          ),
          group(
            'group_old',
            column(
              { ...inside, x: 28, y: 48 },
              { img_old: loader({ at: 'top', ...card, fit: 'stretch', change: { c2: { removed: { picture: 'row_on' } } } }, 'row') },
              frame(
                { width: 300, height: 70 },
                { img_quality: loader({ ...plate, sample: 'tag_azure' }) },
                { label_name: caption('', { ...called, sample: '【当前装备】【卓绝】青崖璎珞' }) },
              ),
              { img_icon: use(equipCell) },
              { list_attr: list(attrLine, basics) },
              group('group_special1', column({ gap: 0 }, { group_attr1: use(attrLine), label_dec1: note('', effect) })),
              group('group_special2', column({ gap: 0 }, { group_attr2: use(attrLine), label_dec2: note('', effect) })),
            ),
            { on: { c1: 'worn' } },
          ),
          group(
            'group_empty',
            column(
              { ...inside, x: 28, y: 48 },
              { img_empty: picture('row_dim', { at: 'top', ...card }) },
              frame({ width: 104, height: 104, margin: [80, 0, 0, 0] }, picture('cell_empty', { at: 'fill' }), {
                label_slot: text('', { size: 26, color: 'note', align: 'center', at: 'fill', margin: 8, sample: '冠帽' }),
              }),
              note('还没有装备', { width: 280, align: 'center' }),
            ),
            { on: { c1: 'empty' } },
          ),
        ),
      ),
      column(
        { x: 50, y: 1038, width: 650, gap: 14, align: 'center' },
        group(
          'group_power',
          row(
            { back: 'well', width: 650, height: 58, justify: 'center', gap: 12 },
            { label_str10: text(texts.STR10, { size: 28, color: 'note', fit: 'grow' }) },
            {
              label_addNew: name('', { size: 34, fit: 'grow', sample: '+1.3万' }),
              img_jt: loader({ size: 36, sample: 'up' }),
            },
          ),
        ),
        frame(
          { width: 360, height: 72, on: { c1: 'worn' } },
          { btn_automatic: tick },
          { label_th: text(texts.STR4, { size: 26, at: 'left', x: 64, width: 290 }) },
        ),
        row(
          { width: 650, gap: 24 },
          { btn_breakdown: decision(texts.STR5, { width: 230 }) },
          frame(
            { grow: 1, height: 84 },
            { btn_attach: decision(texts.STR6, { width: 396, on: { c1: 'worn' } }) },
            { btn_attach1: button('gold', texts.STR7, { width: 396, height: 84, on: { c1: 'empty' } }) },
          ),
        ),
      ),
      // Above the sheet, which it crosses on its way from the water.
      {
        loader_catch: loader({
          x: 494,
          y: 114,
          size: 152,
          through: true,
          sample: 'equipment_necklace_5',
          change: { c2: { removed: { scale: 0.8 } } },
        }),
      },
      {
        ani_swap: transition(
          { of: 'group_old', time: [0, 0.4], x: [334, 0], ease: 'SineOut' },
          { of: 'group_new', time: [0, 0.4], x: [-334, 0], ease: 'SineOut' },
        ),
      },
    ),
  ),
);
