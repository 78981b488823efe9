/** What a profile and the showcase tell about retainers, pets, mounts and gems: the same panels in a pop-up of their own or in a tip. */
import { petBuffCell } from '../../kit/common/cells.ui';
import { column, frame, heading, layout, list, loader, name, numbered, picture, prose, row, text, use } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { retainerCell } from './cells.ui';

/**
 * The strings are read while a tree is being built, and the four pop-ups below are built as the
 * module loads, so their headings hold the words of that moment. STR103 heads the bonuses in both
 * retainers() and pet().
 */
const texts = StrVal.LYPLAYERINFO;

/**
 * The side padding of 34 leaves 640 - 34 - 34 = 572 for the content, and the fixed widths below
 * count on that number: a gem set is 572 wide, and two cells of 276 with a gap of 20 make 572 as
 * well. Whoever changes the width or the padding has to change those with it.
 */
const sheet = { width: 640, back: 'paper', pad: [30, 34, 38, 34], gap: 14 } as const;

/** A bonus: its name, and how much. */
const bonus = row(
  { width: 276, height: 44, pad: [0, 8], gap: 10 },
  { label_name: text('', { size: 25, color: 'note', grow: 1, sample: '攻击' }) },
  { label_value: name('', { size: 26, color: 'better', align: 'right', width: 110, sample: '+12%' }) },
);
/**
 * The name half of a line. It grows into whatever the fixed width of much() leaves over, and its
 * own text is empty, since the argument goes to the sample alone; the screen writes to it through
 * the part name given by the caller.
 */
const what = (sample: string) => text('', { size: 25, color: 'note', grow: 1, sample });
/**
 * The amount half of a line. With a fixed width and right alignment the amounts in a column end at
 * the same edge, whether they read 12% or 48600.
 */
const much = (sample: string) => name('', { size: 26, color: 'better', align: 'right', width: 120, sample });
/**
 * Because a line grows, two of them in one row share it evenly. On a sheet with a gap of 16 that
 * is (572 - 16) / 2 = 278 each, and after the padding of 8 on both sides, the gap of 10 and the
 * 120 of the amount, 132 remain for the name.
 */
const line = { grow: 1, height: 44, pad: [0, 8], gap: 10 } as const;

/**
 * One constant stands in both retainers() and pet(), so a change here shows in both. The text lies
 * one level deeper than its box: a screen goes through label_skillDec to reach label_dec. The text
 * starts at 18 and is 536 wide, which leaves 18 on the right of a width of 572. By font size and
 * leading alone three lines take 3 * 25 + 2 * 10 = 95 and fit below the offset of 16, while a
 * fourth would pass the height of 124.
 */
const skill = frame(
  { back: 'well', height: 124 },
  {
    label_skillDec: frame(
      { at: 'fill' },
      {
        label_dec: prose('', {
          size: 25,
          x: 18,
          y: 16,
          width: 536,
          leading: 10,
          sample: '出手时有三成机会令对手迟缓一回合，并回复自身少许生命。',
        }),
      },
    ),
  },
);

/** Retainers above each other's skill. */
export const retainers = () =>
  column(
    { gap: 14 },
    { label_str102: heading(texts.STR102) },
    {
      list_elite: list(retainerCell, {
        arrange: 'row',
        height: 146,
        gap: 16,
        scroll: 'horizontal',
        sample: [
          {},
          { label_name: '红叶', 'item_elite.loader_icon': 'head_ren_fox_1', 'item_elite.loader_back': 'quality_6' },
          { label_name: '寒江叟', 'item_elite.loader_icon': 'head_ren_ferryman_1' },
          { label_name: '白芷', 'item_elite.loader_icon': 'head_ren_healer_1', 'item_elite.loader_back': 'quality_4' },
        ],
      }),
    },
    row(
      { height: 40, gap: 14 },
      {
        label_skillName: name('', { size: 30, fit: 'grow', sample: '踏雪寻梅' }),
        label_skillLevel: text('', { size: 25, color: 'gold', width: 120, sample: '120级' }),
      },
    ),
    skill,
    { label_str103: heading(texts.STR103) },
    {
      list_attr: list(bonus, {
        columns: 2,
        gap: [0, 16],
        height: 140,
        sample: [
          {},
          { label_name: '生命', label_value: '+18%' },
          { label_name: '防御', label_value: '+9%' },
          { label_name: '暴击', label_value: '+4%' },
        ],
      }),
    },
  );

/** Sets of gems, each with what it brings. */
export const gemSets = (height: number) => ({
  list_gen: list(
    column(
      { width: 572, back: 'row', pad: [14, 18], gap: 6 },
      { label_name: name('', { size: 28, sample: '八卦游龙(4)' }) },
      { label_dec: prose('', { size: 24, color: 'note', leading: 8, width: 536, sample: '连击几率提高12%，连击时额外造成8%伤害。' }) },
    ),
    { height, gap: 10, sample: [{}, { label_name: '离火朱雀(2)', label_dec: '击晕几率提高6%。' }] },
  ),
});

/** A pet, its skill and its buffs. */
export const pet = () =>
  column(
    { gap: 14 },
    { label_str106: heading(texts.STR106) },
    row(
      { gap: 20 },
      frame({ width: 124, height: 124 }, picture('quality_5', { at: 'fill' }), {
        img_icon: loader({ size: 108, sample: 'head_cw_fox_2' }),
      }),
      column(
        { grow: 1, gap: 10 },
        { label_name: name('', { size: 32, sample: 'Lv.98 6阶 赤尾' }) },
        row(
          { gap: 14 },
          {
            label_skill: text('', { size: 26, fit: 'grow', sample: '赤尾' }),
            label_level: text('', { size: 25, color: 'gold', width: 100, sample: '9级' }),
          },
        ),
      ),
    ),
    skill,
    row(
      { gap: 10, justify: 'between' },
      numbered('group_buff', 1, 4, () => use(petBuffCell, { width: 136, height: 80 })),
    ),
    row(
      { gap: 10, justify: 'between' },
      numbered('group_buff', 5, 8, () => use(petBuffCell, { width: 136, height: 80 })),
    ),
    { label_str103: heading(texts.STR103) },
    column(
      { gap: 0 },
      row(line, { label_attrName1: what('生命'), label_attr1: much('+128%') }),
      row(line, { label_attrName2: what('攻击'), label_attr2: much('+96%') }),
      row(line, { label_attrName3: what('防御'), label_attr3: much('+88%') }),
    ),
  );

/** The profile opens each of them by itself. */
export const elitePopup = layout('LyPlayerInfo', 'proup_elite', column(sheet, retainers()));
/**
 * The panel comes from a call to pet(), so the pop-up has the same part names as any other place
 * that calls it. The bonuses of a pet are three fixed lines, label_attrName1 to label_attrName3
 * with their amounts, where retainers() has a list; a fourth bonus needs another row there.
 */
export const petPopup = layout('LyPlayerInfo', 'proup_pet', column(sheet, pet()));

/**
 * Name and amount share one text here, unlike in the bonus cell above, so the screen hands over a
 * finished string such as 生命 +12860. The margin of 8 on both sides leaves 260 of the 276 for it.
 */
const plus = frame({ width: 276, height: 40 }, { label_txt: text('', { size: 25, at: 'fill', margin: [0, 8], sample: '生命 +12860' }) });
/**
 * The list of gains is sized for sixteen entries: two columns make eight rows, and 8 * 40 = 320 is
 * exactly its height, with no gap between the rows. The sample strings are mapped to objects
 * because a sample entry names the parts it fills. The height of the gem sets is passed in, as
 * gemSets() leaves it to its caller; 236 is what this sheet gives them.
 */
export const gemPopup = layout(
  'LyPlayerInfo',
  'proup_gem',
  column(
    sheet,
    { label_str105: heading(texts.STR105) },
    row(
      { gap: 18, height: 92 },
      { img_icon: loader({ size: 92, sample: 'gems_star_5' }) },
      { label_name: name('', { size: 32, grow: 1, sample: '修行境界：第86层' }) },
    ),
    {
      list_errArr: list(plus, {
        columns: 2,
        gap: [0, 20],
        height: 320,
        sample: [
          '生命 +12860',
          '攻击 +2640',
          '防御 +1380',
          '敏捷 +420',
          '连击 +6%',
          '暴击 +8%',
          '抗连击 +4%',
          '抗暴击 +5%',
          '闪避 +3%',
          '击晕 +2%',
          '抗闪避 +3%',
          '抗击晕 +6%',
          '反击 +2%',
          '吸血 +1%',
          '抗反击 +4%',
          '抗吸血 +3%',
        ].map(label_txt => ({ label_txt })),
      }),
    },
    gemSets(236),
  ),
);

/**
 * Names and amounts are paired by number: label_baseName1 belongs to label_base1, and
 * label_resisName1 to label_resis1. The three base values stand below each other, while the six
 * resistances go in pairs, 1 and 2, 3 and 4, 5 and 6, so reading order follows the numbers. A name
 * and its amount must keep the same number when lines are moved.
 */
export const mountPopup = layout(
  'LyPlayerInfo',
  'proup_mount',
  column(
    sheet,
    { label_str100: heading(texts.STR100) },
    frame({ height: 230 }, picture('stage', { at: 'bottom', width: 380, height: 118 }), {
      img_icon: loader({ size: 190, at: 'bottom', y: -46, sample: 'thumb_zq_qilin_1' }),
    }),
    { label_name: name('', { size: 32, align: 'center', sample: '踏云麒麟 9阶8级' }) },
    column(
      { gap: 0 },
      row(line, { label_baseName1: what('生命'), label_base1: much('48600') }),
      row(line, { label_baseName2: what('攻击'), label_base2: much('9280') }),
      row(line, { label_baseName3: what('防御'), label_base3: much('4160') }),
    ),
    { label_str101: heading(texts.STR101) },
    row(
      { gap: 16 },
      row(line, { label_resisName1: what('抗击晕'), label_resis1: much('12%') }),
      row(line, { label_resisName2: what('抗暴击'), label_resis2: much('12%') }),
    ),
    row(
      { gap: 16 },
      row(line, { label_resisName3: what('抗连击'), label_resis3: much('12%') }),
      row(line, { label_resisName4: what('抗闪避'), label_resis4: much('12%') }),
    ),
    row(
      { gap: 16 },
      row(line, { label_resisName5: what('抗反击'), label_resis5: much('12%') }),
      row(line, { label_resisName6: what('抗吸血'), label_resis6: much('12%') }),
    ),
  ),
);
