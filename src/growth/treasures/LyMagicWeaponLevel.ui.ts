/*
 * Describes the panel in which a treasure is raised by level or by star. From top to bottom it
 * sets out the treasure on its stage, two tabs with the attributes below them, the set it belongs
 * to, and the price beside the button. The controller c1 holds the state that the parts share: the
 * tabs choose its page, and the values promised for the next step are tied to pages through their
 * "on" setting. Most labels start empty and carry a sample beside them, so the real words have to
 * come from the code that opens the view.
 */
import { costCell, itemCell } from '../../kit/common/cells.ui';
import {
  bar,
  button,
  caption,
  close,
  column,
  controller,
  cover,
  frame,
  group,
  layout,
  list,
  loader,
  name,
  note,
  over,
  paper,
  picture,
  round,
  row,
  scene,
  tab,
  text,
  use,
} from '../../kit/pieces';
import { starRow } from './cells.ui';

/**
 * Ties a part to the star page of c1. The row with the present and the next star uses it, and so
 * do the next values of the two main attributes, so these three places change together with the
 * tab.
 */
const star = { c1: 'star' } as const;
/**
 * Ties a part to two of the three pages of c1. The next extra values use it: they belong to
 * levelling as well as to stars, but not to the page "active", where no next step is promised.
 */
const grows = { c1: ['level', 'star'] } as const;
/**
 * Builds a label for the value after the next step. The text stays empty and the sample is kept
 * apart from it. With a fixed width of 190 and right alignment the four labels form one column: in
 * a row 602 wide, the growing text on the left is left with 412.
 */
const better = (sample: string, on: { readonly c1: string | readonly string[] }) =>
  name('', { size: 26, color: 'better', width: 190, align: 'right', sample, on });

/** A member of the set. */
const member = frame(
  { width: 132, height: 138 },
  {
    group_item: use(itemCell, {
      size: 100,
      at: 'top',
      sample: { loader_back: 'quality_5', loader_icon: 'treasures_umbrella_1', label_count: '' },
    }),
  },
  {
    group_suo: frame(
      { at: 'top', width: 100, height: 100, through: true, hidden: true },
      picture('cell_dim', { at: 'fill' }),
      picture('mark_locked', { size: 44 }),
    ),
  },
  { bar_progress: bar('jade', { at: 'bottom', width: 120, height: 26, shows: 'both', value: 40 }) },
);

/**
 * The keys in braces are the names by which view code reaches the parts, so renaming one breaks
 * its users. Two tabs lead to "level" and "star"; "active" has no tab and must be chosen from
 * code. Some parts share one place: label_nowjh lies where the first extra row lies, both 40 high
 * at the top, and label_desc starts hidden in the frame that group_set fills. The widths depend on
 * each other: 646 less a padding of 22 on both sides gives the 602 of the inner rows, and the
 * second tab starts at 8 + 160 = 168.
 */
export default layout(
  'LyMagicWeapon',
  'LyMagicWeaponLevel',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { gap: 14 },
        { c1: controller('level', 'star', 'active') },
        { btn_close: close() },
        frame(
          { width: 646, height: 380 },
          scene('scene_treasureVault', { margin: 0 }),
          picture('rays', { size: 400, at: 'center', y: -30, alpha: 0.7 }),
          picture('glow', { size: 400, at: 'center', y: -40 }),
          picture('stage', { at: 'bottom', y: -46, width: 330 }),
          { loader_icon: loader({ size: 214, at: 'bottom', y: -92, sample: 'treasures_mirror_1' }) },
          picture('shade', { at: 'bottom', width: 646, height: 110 }),
          {
            label_namebg: loader({ at: 'bottom', y: -50, width: 260, height: 54, fit: 'stretch', sample: 'ui://LyMagicWeapon/frame_bg5' }),
          },
          { label_name: caption('', { size: 32, align: 'center', at: 'bottom', y: -50, width: 240, height: 54, sample: '照影菱花' }) },
          { group_star: starRow(34, 38, { at: 'bottom', y: -8 }) },
          { label_level: caption('', { size: 32, color: 'glow', at: 'top left', x: 24, y: 18, width: 140, sample: '12级' }) },
          { btn_left: round('page_left', { at: 'left', x: 12 }), btn_right: round('page_right', { at: 'right', x: -12 }) },
        ),
        column(
          { width: 646, gap: 0 },
          frame(
            { width: 646, height: 72 },
            {
              n58: frame({ x: 8, y: 0, width: 160, height: 72 }),
              btn_level: tab('升级', { x: 8, y: 0, page: { c1: 'level' }, over: true }),
            },
            { btn_star: tab('升星', { x: 168, y: 0, page: { c1: 'star' } }) },
            row(
              { at: 'right', x: -12, gap: 10, on: star },
              { label_star: name('', { size: 28, width: 120, align: 'right', sample: '珍宝3星' }) },
              picture('becomes', { size: 26 }),
              {
                label_nextStar: name('', { size: 28, width: 120, color: 'better', sample: '珍宝4星' }),
              },
            ),
          ),
          column(
            { width: 646, back: 'well', pad: [14, 22], gap: 6 },
            row(
              { height: 40 },
              { label_attr1: text('', { size: 28, grow: 1, sample: '攻击  +12%' }) },
              { label_nextAttr1: better('+14%', star) },
            ),
            row(
              { height: 40 },
              { label_attr2: text('', { size: 28, grow: 1, sample: '生命  +2400' }) },
              { label_nextAttr2: better('+3200', star) },
            ),
            row(
              { height: 40, back: 'purse', pad: [0, 16], margin: [2, 0] },
              {
                label_times: text('', {
                  size: 24,
                  color: 'pale',
                  markup: true,
                  grow: 1,
                  sample: '被动效果[color=#52DA21]已生效[/color](2/5)',
                }),
              },
              { label_tj: text('', { size: 24, color: 'pale', width: 240, align: 'right', sample: '每10次冒险' }) },
            ),
            frame(
              { height: 84 },
              { label_nowjh: text('', { size: 28, at: 'top left', width: 600, height: 40 }) },
              row(
                { x: 0, y: 0, width: 602, height: 40 },
                { label_exaAdd1: text('', { size: 28, grow: 1, sample: '攻击+120' }) },
                { label_nextExaAdd1: better('攻击+132', grows) },
              ),
              group(
                'group_addAttr',
                row(
                  { x: 0, y: 42, width: 602, height: 40 },
                  { label_exaAdd2: note('', { size: 26, grow: 1, sample: '(累计+240)' }) },
                  { label_nextExaAdd2: better('(累计+264)', grows) },
                ),
              ),
            ),
          ),
        ),
        frame(
          { width: 646, height: 206 },
          group(
            'group_set',
            column(
              { at: 'fill', back: 'well', pad: [12, 22], gap: 8 },
              row(
                { height: 36, gap: 8 },
                { label_tzName: name('', { size: 28, fit: 'grow', sample: '渔家四宝' }) },
                { label_number: note('', { size: 26, width: 100, sample: '(3/4)' }) },
              ),
              { list_tz: list(member, { arrange: 'row', height: 138, gap: 18, scroll: 'horizontal', sample: 4 }) },
            ),
          ),
          // Who stands alone has a story to tell instead.
          { label_desc: note('', { size: 28, align: 'center', width: 560, hidden: true }) },
        ),
        row(
          { width: 646, gap: 20 },
          row(
            { back: 'strip', width: 230, height: 56, pad: [0, 4, 0, 18] },
            { group_need: use(costCell, { sample: { loader_item: 'icon_piece', label_number: '86/60' } }) },
          ),
          { btn_up: button('gold', '升级', { grow: 1, height: 84 }) },
        ),
      ),
    },
  ),
);
