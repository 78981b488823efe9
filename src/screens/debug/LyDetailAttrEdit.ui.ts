/*
 * Lays out a form for setting up a trial battle: an arena with two figures above, four tabbed
 * pages of input below, and a foot with the closing and starting buttons. The controller named
 * page ties these together, as each tab sets one of its values and the group with the same value
 * in its on condition is shown. The glow behind the right figure and the selected right tab start
 * out matching, while the left glow starts hidden. On the lineup page group_check lies in the same
 * 72 high frame as the two number fields and starts hidden, so code that shows it has to hide
 * those fields.
 */
import { living } from '../../kit/common/figures.ui';
import {
  back,
  button,
  check,
  column,
  controller,
  field,
  foot,
  frame,
  group,
  head,
  heading,
  headline,
  layout,
  list,
  picture,
  row,
  scene,
  screen,
  tab,
  text,
} from '../../kit/pieces';

/** An attribute to type in. */
const attribute = row(
  { width: 326, height: 72, gap: 8 },
  { label_txt: text('', { size: 25, width: 152, sample: '基础生命' }) },
  { edit_txt: field('0', { size: 26 }) },
);
/**
 * Two columns of attribute rows. Each row is 72 high with 6 between rows, so a row takes 78 and
 * the last gap is taken off: 2 rows give 150, 4 give 306. The height follows rows alone, not the
 * number of words. Seven words therefore need rows = 4, with one place left empty, and a longer
 * list needs a larger number here.
 */
const lines = (rows: number, ...words: readonly string[]) =>
  list(attribute, { columns: 2, gap: [6, 18], height: rows * 78 - 6, sample: words.map(label_txt => ({ label_txt })) });
/**
 * The fixed width makes the fields behind these labels start at the same x from row to row,
 * however long the words are. A label wider than 112 would need another width here.
 */
const entry = (words: string) => text(words, { size: 25, width: 112 });
/**
 * A function rather than one shared constant, so that every named part gets a field piece of its
 * own.
 */
const typed = () => field('', { size: 26 });

/**
 * The well behind the pages starts 70 below the top of the frame, which leaves the tabs their
 * strip. A top margin of 84 puts the content 14 below the edge of the well, so the two numbers
 * have to move together. Pages that need more air spread this and replace only the gap, with 20 or
 * 22 in place of 14.
 */
const inside = { at: 'fill', margin: [84, 16, 16, 16], gap: 14 } as const;
/**
 * Space between a label and its field, shared by the rows of the lineup and preview pages so that
 * they stay alike.
 */
const pair = { gap: 10 } as const;

/** Two sides, their strength, and a fight to look at. */
export default layout(
  'LyMainPage',
  'LyDetailAttrEdit',
  screen(
    { gap: 12, pad: [112, 24, 128, 24] },
    head({ label_title: headline('测试战斗') }),
    // Whose values stand below: the light falls on that side.
    frame(
      { height: 226 },
      scene('scene_arena', { margin: 0 }),
      { red_ziji: picture('glow', { size: 300, at: 'bottom', x: -130, y: 50, hidden: true }) },
      { red_diren: picture('glow', { size: 300, at: 'bottom', x: 130, y: 50 }) },
      living('js_heroine_5', 0.74, { at: 'bottom', x: -130, y: -14 }),
      living('ren_general', 0.74, { at: 'bottom', x: 130, y: -14 }, 'left'),
      {
        btn_ziji: tab('攻方', { look: 'chip', width: 124, at: 'bottom left', x: 14, y: -10 }),
        btn_diren: tab('守方', { look: 'chip', width: 124, at: 'bottom right', x: -14, y: -10, selected: true }),
      },
    ),
    {
      group_main: frame(
        { grow: 1 },
        { page: controller('values', 'defence', 'lineup', 'preview') },
        picture('well', { at: 'fill', margin: [70, 0, 0, 0] }),
        row(
          { at: 'top left', x: 8, gap: 0 },
          {
            btn_values: tab('属性', { page: { page: 'values' } }),
            btn_defence: tab('抗性', { page: { page: 'defence' } }),
            btn_lineup: tab('阵容', { page: { page: 'lineup' } }),
            btn_preview: tab('预演', { page: { page: 'preview' } }),
          },
        ),
        group(
          'group_values',
          column(inside, heading('根基'), { list_attr1: lines(2, '基础生命', '基础攻击', '基础防御', '基础敏捷') }, heading('身手'), {
            list_attr2: lines(4, '暴击', '击晕', '连击', '闪避', '反击', '吸血', '绝学连击'),
          }),
          { on: { page: 'values' } },
        ),
        group(
          'group_defence',
          column(
            { ...inside, gap: 20 },
            { list_attr3: lines(3, '抗暴击', '抗击晕', '抗连击', '抗闪避', '抗反击', '抗吸血') },
            {
              list_attr4: lines(
                6,
                '无视战斗属性',
                '无视战斗抗性',
                '最终增伤',
                '最终减伤',
                '强化爆伤',
                '强化治疗',
                '强化侠侣',
                '强化绝学伤害',
                '弱化爆伤',
                '弱化治疗',
                '弱化侠侣',
                '弱化绝学伤害',
              ),
            },
          ),
          { on: { page: 'defence' } },
        ),
        group(
          'group_lineup',
          column(
            { ...inside, gap: 22 },
            heading('同去的人'),
            row(pair, entry('门客'), { label_eliteids: typed() }),
            row(pair, entry('侠侣'), { label_petid: typed() }),
            row(pair, entry('秘籍'), { label_divineid: typed() }),
            heading('这一场'),
            frame(
              { height: 72 },
              group('group_check', row({ at: 'fill' }, { btn_check: check('用自己出战', { over: true }) }), { hidden: true }),
              row(
                { at: 'fill', gap: 18 },
                group('group_monster', row({ grow: 1, ...pair }, entry('怪物'), { label_monsterid: typed() })),
                group('group_type', row({ grow: 1, ...pair }, entry('战斗类型'), { label_type: typed() })),
              ),
            ),
          ),
          { on: { page: 'lineup' } },
        ),
        group(
          'group_preview',
          column(
            { ...inside, gap: 22 },
            heading('换上看看'),
            row({ height: 72 }, { btn_sidecheck: check('换在左边') }),
            row(pair, entry('骨骼,皮肤'), { label_show_spine: typed() }, entry('坐骑'), { label_show_mount: typed() }),
            row(pair, entry('状态'), { label_show_buffid: typed() }, entry('攻击类型'), { label_showval1: typed() }),
            row(pair, entry('动作'), { label_showval2: typed() }, entry('随同'), { label_showval3: typed() }),
            row(pair, entry('子弹'), { label_showval4: typed() }, entry('落下'), { label_showval5: typed() }),
            row(pair, entry('命中'), { label_showval6: typed() }),
          ),
          { on: { page: 'preview' } },
        ),
      ),
    },
    foot(
      { btn_close: back() },
      { btn_tongbu: button('paper', '同步自己', { width: 220, height: 84 }) },
      { btn_ok: button('gold', '开战', { width: 300, height: 84 }) },
    ),
  ),
);
