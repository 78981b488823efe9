/*
 * Lays out the refining screen: a forge with the smith in the middle and six slots on either side,
 * below it the next step, its two costs and the buttons. The controller c1 switches the lower
 * panel between the comparison of now and next and the summary for a finished refining;
 * LyEquipRefine sets it by index, so growing must stay first and top second. Numbered parts are
 * read there as series, which makes their order part of the contract.
 */
import { costCell, equipCell } from '../../kit/common/cells.ui';
import {
  always,
  button,
  caption,
  close,
  column,
  controller,
  cover,
  frame,
  group,
  help,
  layout,
  name,
  note,
  numbered,
  over,
  paper,
  picture,
  row,
  scene,
  skeleton,
  text,
  title,
  use,
} from '../../kit/pieces';

/**
 * Mirrors a label for the two sides. The cell is 84 wide, so an offset of 90 leaves 6 between it
 * and the text, and 90 plus 56 ends at 146, within the slot's 150. On the right the offset is
 * negative, and the text is aligned towards the cell. With a height of 32, the y values -16 and 16
 * used below stack name and count without overlap.
 */
const beside = (side: 'left' | 'right') => ({ width: 56, height: 32, at: side, x: side === 'left' ? 90 : -90, align: side }) as const;
/** One of the twelve places of equipment, with how far it is refined; its name and the number stand on the side of the smith. The next one glows. */
const slot = (side: 'left' | 'right') =>
  frame(
    { width: 150, height: 84 },
    picture('cell_empty', { size: 84, at: side, alpha: 0.6 }),
    { group_item: use(equipCell, { size: 84, at: side }) },
    { img_next: picture('cell_on', { size: 98, at: side, x: side === 'left' ? -7 : 7, hidden: true }) },
    { ani_next: always(-1, { of: 'img_next', time: [0, 0.7], alpha: [1, 0.5], yoyo: true, repeat: 1, ease: 'SineOut' }) },
    {
      label_slot: caption('', { ...beside(side), size: 22, y: -16, sample: '冠帽' }),
      label_count: caption('', { ...beside(side), size: 24, y: 16, color: 'glow', sample: '+ 12' }),
    },
    { loader_effect: skeleton({ at: side, width: 84, height: 84, through: true }) },
  );

/**
 * One column for attack, health or defense. The rows for now, next and the final bonus share this
 * width, so their values stand under each other. Three times 204 and two gaps of 4 make 620, which
 * fits the 650 wide panel with 12 of padding on either side.
 */
const value = { size: 27, align: 'center', width: 204 } as const;
/**
 * The size of the two large buttons, not the part called main further down. Beside a button of 200
 * and a gap of 24 it fills the row: 200 + 24 + 426 = 650.
 */
const main = { width: 426, height: 84 } as const;

/**
 * The slot columns come after group_forge, so they lie over the smith, and the clip keeps the tall
 * background inside the 604 high frame. Six slots of 84 with five gaps of 16 take 584 of it. we1
 * to we6 run down the left and we7 to we12 down the right, so index 6 in the code is the top right
 * slot. The name loader_effect occurs twice: inside a slot it flashes for a raised level, in the
 * forge frame for a breakthrough. btn_break starts hidden until redraw chooses between it and
 * btn_hammer.
 */
export default layout(
  'LyMainPage',
  'LyEquipRefine',
  over(
    scene('bg_ruin'),
    picture('veil', { at: 'fill', margin: [-90, 0], alpha: 0.6 }),
    { btn_back: cover() },
    {
      main: paper(
        { gap: 14, pad: [48, 28, 34, 28] },
        { c1: controller('growing', 'top') },
        { label_title: title('千锤百炼'), btn_close: close() },
        frame(
          { width: 650, height: 604 },
          {
            group_forge: frame(
              { at: 'fill', clip: true },
              picture('bg_ruin', { at: 'top', y: -400, width: 750, height: 1624 }),
              { loader_bg: skeleton({ at: 'bottom', y: -120, width: 300, height: 300, through: true }) },
              { loader_cz: skeleton({ at: 'bottom', y: -90, width: 300, height: 340, through: true, sample: 'thumb_ren_smith_1' }) },
            ),
          },
          row(
            { at: 'fill', justify: 'between', pad: [8, 10] },
            column(
              { gap: 16 },
              numbered('we', 1, 6, () => slot('left')),
            ),
            column(
              { gap: 16 },
              numbered('we', 7, 12, () => slot('right')),
            ),
          ),
          column(
            { at: 'top', y: 14, width: 320, gap: 6, align: 'center' },
            {
              label_nowPhase: caption('', {
                size: 38,
                bold: false,
                brush: true,
                color: 'glow',
                align: 'center',
                width: 320,
                sample: '锤炼3段',
              }),
            },
            { label_nowPhaseAdd: caption('', { size: 22, align: 'center', width: 320, sample: '所有装备基础属性+6%' }) },
          ),
          { loader_effect: skeleton({ at: 'bottom', y: -90, width: 300, height: 300, through: true }) },
          { btn_point: help({ at: 'bottom' }) },
        ),
        frame(
          { back: 'well', width: 650, height: 186 },
          group(
            'group_growing',
            column(
              { gap: 4, pad: [14, 12], align: 'center' },
              row(
                { height: 42, gap: 18, justify: 'center' },
                { label_from: name('', { size: 28, align: 'right', width: 270, sample: '冠帽锤炼3级' }) },
                picture('becomes'),
                { label_to: name('', { size: 28, color: 'better', width: 270, sample: '冠帽锤炼4级' }) },
              ),
              row(
                { height: 36, gap: 4 },
                numbered('label_now', 1, 3, () => text('', { ...value, color: 'note', sample: '攻击+120' })),
              ),
              row(
                { height: 36, gap: 4 },
                numbered('label_next', 1, 3, () => name('', { ...value, color: 'better', sample: '+128' })),
              ),
            ),
            { on: { c1: 'growing' } },
          ),
          group(
            'group_top',
            column(
              { gap: 6, pad: [14, 12], align: 'center' },
              { label_top: name('', { size: 34, align: 'center', width: 400, color: 'gold', sample: '锤炼20段' }) },
              row({ height: 34, gap: 4 }, ...['攻击', '生命', '防御'].map(words => text(words, { ...value, color: 'note' }))),
              row(
                { height: 40, gap: 4 },
                numbered('label_top', 1, 3, () => name('', { ...value, color: 'better', sample: '+57%' })),
              ),
            ),
            { on: { c1: 'top' } },
          ),
          { label_des: note('', { size: 22, at: 'bottom', y: -10, width: 620, align: 'center', sample: '所有装备锤炼达到40级可突破' }) },
        ),
        row({ width: 520, height: 52, justify: 'between' }, { group_needItem1: use(costCell), group_needItem2: use(costCell) }),
        row(
          { width: 650, gap: 24 },
          { btn_pojing: button('paper', '破镜', { width: 200, height: 84 }) },
          frame(
            { grow: 1, height: 84 },
            { btn_hammer: button('gold', '锤炼', main), btn_break: button('gold', '突破', { ...main, hidden: true }) },
          ),
        ),
      ),
    },
  ),
);
