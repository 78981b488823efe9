/*
 * Lays out the sheet that explains a treasure: a paper panel over a cover that closes it, with a
 * head, a block of attributes and a block for the set. The controller c1 chooses the blocks:
 * 'single' shows the attributes, 'set' shows the set, and 'member' shows both. The view class sets
 * the page by name and fills the named parts. It also changes the panel's height to fit the
 * content, so the height given here is a starting value.
 */
import { itemCell } from '../../kit/common/cells.ui';
import {
  bar,
  caption,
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
  picture,
  row,
  text,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { starRow } from './cells.ui';

/**
 * One member in the row of the set. The stars and the fragment bar both sit 104 from the top, so
 * they must not show together. Lock and bar start hidden, which is the look of an owned treasure,
 * and the view switches lock, bar and stars together by ownership.
 */
const member = frame(
  { width: 138, height: 176 },
  {
    group_item: use(itemCell, {
      size: 100,
      at: 'top',
      sample: { loader_back: 'quality_5', loader_icon: 'treasures_umbrella_1', label_count: '' },
    }),
  },
  { img_lock: picture('mark_locked', { size: 40, at: 'top', x: 44, y: -4, hidden: true }) },
  { group_star: starRow(21, 24, { at: 'top', y: 104 }) },
  {
    group_debris: frame(
      { at: 'top', y: 104, width: 120, height: 26, hidden: true },
      { bar_progress: bar('jade', { width: 120, height: 26, shows: 'both', value: 30 }) },
    ),
  },
  { label_name: text('', { size: 24, align: 'center', at: 'bottom', y: -6, width: 134, sample: '风雨伞' }) },
);

/**
 * The view measures group_attr or group_suit, whichever comes last on the page, to find where the
 * sheet ends, so content added below them would not be counted. On the page 'set' the attributes
 * are hidden, and the change on c1 moves group_suit up into their place. label_wyy and group_yyy
 * share one slot and exclude each other, as not owned and owned. list_groupAttr does not scroll,
 * so its lines add to the height of the block; the sample shows six of them, from activation to
 * ten stars.
 */
export default layout(
  'LyMagicWeapon',
  'LyMagicWeaponAttr',
  over(
    { btn_back: cover() },
    {
      main: frame(
        { at: 'center', width: 706, height: 1010, opaque: true },
        { c1: controller('single', 'member', 'set') },
        picture('paper', { at: 'fill' }),
        column(
          { at: 'fill', pad: [30, 30, 34, 30], gap: 16 },
          row(
            { width: 646, height: 160, gap: 22 },
            frame({ width: 160, height: 160 }, picture('row', { at: 'fill' }), picture('glow', { size: 160 }), {
              loader_item: loader({ size: 134, sample: 'treasures_mirror_1' }),
            }),
            column(
              { grow: 1, gap: 10 },
              frame(
                { height: 60 },
                { Loader_qu: loader({ at: 'fill', fit: 'stretch', sample: 'ui://CCommon/frame_5_title' }) },
                { label_name: caption('', { size: 32, align: 'center', at: 'fill', margin: [0, 20], sample: '照影菱花' }) },
              ),
              row({ height: 40 }, { label_name1: note('', { size: 26, grow: 1, sample: '照影菱花' }) }, { group_star: starRow(28, 32) }),
              row(
                { height: 40 },
                frame(
                  { grow: 1, height: 40 },
                  { label_wyy: note('未拥有', { size: 26, at: 'left', width: 120, hidden: true }) },
                  {
                    group_yyy: row(
                      { at: 'left', width: 104, height: 38, back: 'tag_jade' },
                      text('已拥有', { size: 24, color: 'cream', align: 'center', grow: 1 }),
                    ),
                  },
                ),
                picture('icon_piece', { size: 40 }),
                { label_debris: name('', { size: 28, width: 80, sample: '26' }) },
              ),
            ),
          ),
          group(
            'group_attr',
            column(
              { width: 646, back: 'well', pad: [14, 22], gap: 6 },
              row(
                { height: 40 },
                { label_attr1: text('', { size: 28, grow: 1, sample: '攻击  +12%' }) },
                { label_nextAttr1: note('', { size: 26, width: 260, align: 'right', sample: '(满级：+40%)' }) },
              ),
              row(
                { height: 40 },
                { label_attr2: text('', { size: 28, grow: 1, sample: '生命  +2400' }) },
                { label_nextAttr2: note('', { size: 26, width: 260, align: 'right', sample: '(满级：+12000)' }) },
              ),
              picture('divider', { width: 600 }),
              { n50: note(StrVal.LYMAGIC_WEAPON.STR306, { height: 34 }) },
              { label_attrName3: text('', { size: 28, height: 38, sample: '攻击+120.0' }) },
              { label_attrTop3: note('', { height: 34, sample: '(升级且炼化满级：攻击+960.0)' }) },
            ),
            { on: { c1: ['single', 'member'] } },
          ),
          group(
            'group_suit',
            column(
              { width: 646, back: 'well', pad: [14, 20], gap: 10 },
              { label_groupName: name('', { size: 28, height: 36, sample: '渔家四宝(3/4)' }) },
              { list_group: list(member, { arrange: 'row', height: 176, gap: 16, scroll: 'horizontal', sample: 4 }) },
              {
                list_groupAttr: list(
                  row({ height: 36 }, { label_attr: text('', { size: 26, grow: 1, sample: '全部激活  最终减伤+2%' }) }),
                  {
                    gap: 4,
                    scroll: false,
                    sample: [
                      '全部激活  最终减伤+2%',
                      '全部达到2星  最终减伤+4%',
                      '全部达到5星  最终减伤+6%',
                      '全部达到6星  最终减伤+8%',
                      '全部达到8星  最终减伤+10%',
                      '全部达到10星  最终减伤+12%',
                    ].map(label_attr => ({ label_attr })),
                  },
                ),
              },
            ),
            { on: { c1: ['member', 'set'] }, change: { c1: { set: { y: -270 } } } },
          ),
        ),
      ),
    },
  ),
);
