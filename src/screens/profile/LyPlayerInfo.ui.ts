/*
 * Lays out the full-screen player profile as a tree of kit pieces. A piece wrapped in an object
 * literal takes its key as its part name, as `label_name` does, while a piece passed bare has no
 * name to be reached by. The tree is put together from small to large: cell shapes and a shared
 * grid go into the gear and attribute lists, those into the sheet `build`, and the sheet joins
 * `identity`, the figures and the foot inside `group_playerInfo`. Order counts where pieces
 * overlap: backdrop and shade come first, and the hidden curtain comes last so that it can lie
 * over the rest.
 */
import { artSlot } from '../../kit/common/arts.ui';
import { equipCell, figure, titleBadge } from '../../kit/common/cells.ui';
import type { TextStyle } from '../../kit/draft';
import {
  back,
  button,
  caption,
  column,
  cover,
  divider,
  foot,
  frame,
  layout,
  list,
  loader,
  picture,
  power,
  pressable,
  row,
  scene,
  section,
  shade,
  skeleton,
  text,
  title,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

/**
 * Headings such as STR107 come from this table, but some words, among them 拉黑 and the names on the
 * `raised` buttons, are written in place. A change of wording has to look in both.
 */
const texts = StrVal.LYPLAYERINFO;

// ---- who it is

const identity = frame(
  { at: 'top left', x: 20, y: 108, width: 400, height: 340 },
  picture('tip', { x: 56, y: 6, width: 336, height: 116 }),
  {
    group_head: frame(
      { x: 0, y: 0, width: 128, height: 128 },
      { group_icon: frame({ width: 86, height: 86 }, { loader_icon: loader({ at: 'fill', sample: 'round_js_heroine_6_1' }) }) },
      picture('head_5', { size: 136 }),
    ),
    label_name: text('', { x: 138, y: 18, width: 240, size: 30, bold: true, color: 'pale', sample: '沈听澜' }),
    label_level: text('', { x: 138, y: 70, width: 84, size: 26, color: 'glow', sample: '120级' }),
    loader_phase: use(titleBadge, { size: 150, x: 224, y: 50, through: true, sample: { loader_phase: '', loader_ch: 'title_301' } }),
  },
  { label_combatPower: power('', { x: 0, y: 136, sample: '98.12万' }) },
  row(
    { x: 12, y: 206, width: 380, height: 40, gap: 24 },
    {
      label_serverid: caption('', { size: 24, fit: 'grow', sample: '江南一区' }),
      label_ip: caption('', { size: 24, fit: 'grow', sample: '属地：杭州' }),
    },
  ),
  {
    group_clan: row(
      { x: 0, y: 252, width: 312, height: 82, back: 'tip', pad: [0, 18, 0, 10], gap: 10 },
      { img_flag: loader({ size: 66, sample: 'icon_bangpaiqizhimu' }) },
      column(
        { grow: 1, gap: 4 },
        { label_clanName: text('', { size: 26, bold: true, color: 'glow', sample: '青崖书院' }) },
        row(
          { gap: 14 },
          {
            label_clanLevel: text('', { size: 22, color: 'pale', width: 56, sample: '8级' }),
            label_clanNum: text('', { size: 22, color: 'pale', grow: 1, sample: '成员42/50' }),
          },
        ),
      ),
    ),
  },
);

// ---- what they wear and raise

const slot = frame({ width: 92, height: 92 }, picture('well', { at: 'fill' }), {
  title: text('', { size: 24, color: 'dim', align: 'center', at: 'fill', sample: '冠帽' }),
});
/**
 * Wraps the shared equipment cell in a frame of the same 92 by 92 as `slot`, so that a worn piece
 * covers the slot name beneath it. The wrapper adds the name `group_equip`, which is why the
 * sample keys further down go through it, as in `group_equip.loader_icon`.
 */
const worn = frame({ width: 92, height: 92 }, { group_equip: use(equipCell, { size: 92 }) });
/**
 * Shared by the list of slot names and the list of worn pieces, which lie on top of each other and
 * would drift apart with different grids. Twelve entries in 6 columns make two rows: 92 + 10 + 92
 * is 194, the height of the frame around them. Across, 6 × 92 + 5 × 22 is 662, which fits the 666
 * that the sheet leaves between its paddings.
 */
const grid = { at: 'fill', columns: 6, gap: [10, 22], scroll: false } as const;
/**
 * Runs in step with `places` and with the twelve qualities in the sample of `list_equip`: one
 * index means one slot in all three. Index 6, for instance, is the weapon, 兵刃 and quality 10.
 */
const kinds = ['headwear', 'robe', 'belt', 'boots', 'bracers', 'shoulder', 'weapon', 'necklace', 'ring', 'pendant', 'cloak', 'fan'];
/**
 * The order is the order on screen, filled row by row, so the first six names stand above the last
 * six.
 */
const places = ['冠帽', '衣袍', '腰带', '靴履', '护腕', '肩甲', '兵刃', '项链', '戒指', '玉佩', '披风', '折扇'];

/** Not touchable while there is nothing behind it; then its name stands alone. */
const raised = (words: string, sample: string, level: string, { back = '', shown = '' } = {}) =>
  pressable(
    frame({ width: 122, height: 126 }, picture('cell_empty', { at: 'top', size: 92, alpha: 0.7 }), {
      loader_bg: loader({ size: 92, at: 'top', ...(back ? { sample: back } : {}) }),
      icon: loader({ size: 84, at: 'top', y: 4, sample }, shown),
      title: caption('', { size: 22, align: 'center', at: 'top', y: 64, width: 118, sample: level }),
      label_name: text(words, { size: 25, bold: true, color: 'jade', align: 'center', at: 'bottom', width: 122, height: 34 }),
    }),
  );

/**
 * One attribute in a single text. `style` is spread last, so a caller can replace the size or the
 * sample as well as add a colour. The widths are chosen to fit the 646 left inside the paddings:
 * four of 155 with three gaps of 8 take 644, and three of 200 with two gaps take 616.
 */
const line = (width: number, style: TextStyle) =>
  frame({ width, height: 36 }, { title: text('', { size: 24, at: 'fill', sample: '生命 48.2万', ...style }) });
/**
 * Wraps each word under the key `title`, the part name used in `line`; renaming that part means
 * renaming it here too.
 */
const values = (...words: readonly string[]) => words.map(title => ({ title }));

/**
 * The sheet has a fixed height: 764 less the paddings of 32 and 28 leaves 704 for the rows and the
 * gaps of 8, so a taller row must take its room from another. In the first frame the slot names
 * come before the worn pieces, because the later list is the one on top. The five raised buttons
 * take 5 × 122 = 610 of 666, which leaves 14 between neighbours. `label_noTheurgy` shares its
 * frame with `group_theurgy` and starts hidden, since the two would overlap.
 */
const build = column(
  { at: 'bottom', y: -124, width: 726, height: 764, back: 'paper', pad: [32, 30, 28, 30], gap: 8 },
  frame(
    { height: 194 },
    { list_equip1: list(slot, { ...grid, sample: places.map(title => ({ title })) }) },
    {
      list_equip: list(worn, {
        ...grid,
        over: true,
        sample: kinds.map((kind, index) => ({
          'group_equip.loader_back': `quality_${[8, 7, 7, 6, 8, 6, 10, 7, 6, 8, 7, 6][index]}`,
          'group_equip.loader_icon': `equipment_${kind}_${6 + (index % 3)}`,
          'group_equip.label_count': '118级',
        })),
      }),
    },
  ),
  row(
    { height: 72, gap: 12 },
    { label_str107: section(texts.STR107, { grow: 1 }) },
    { btn_arrows: button('paper', texts.STR108, { width: 168, height: 72, size: 28 }) },
  ),
  column(
    { gap: 0, pad: [0, 10] },
    {
      list_basicAttr: list(line(155, { bold: true }), {
        columns: 4,
        gap: [0, 8],
        scroll: false,
        sample: values('生命 48.2万', '攻击 9.31万', '防御 4.12万', '敏捷 8650'),
      }),
    },
    divider(),
    {
      list_basicAttr2: list(line(200, { color: 'note' }), {
        columns: 3,
        gap: [0, 8],
        scroll: false,
        sample: values('击晕 12%', '暴击 46%', '连击 38%', '闪避 21%', '反击 18%', '吸血 9%'),
      }),
    },
  ),
  row(
    { height: 126, justify: 'between', margin: [6, 0, 0, 0] },
    {
      btn_mount: raised('坐骑', 'thumb_zq_qilin_1', '9阶8级'),
      btn_gem: raised('修行', 'gems_star_5', '86级'),
      btn_elite: raised('门客', 'head_ren_monk_1', '120级', { back: 'quality_5' }),
      btn_pet: raised('侠侣', 'thumb_cw_fox_2', '98级'),
      btn_treasure: raised('珍宝', 'system_treasure', '', { shown: 'system_treasure' }),
    },
  ),
  frame(
    { height: 162, margin: [-2, -6, 0, -6] },
    {
      group_theurgy: row(
        { at: 'fill', justify: 'between', gap: 0 },
        {
          loader_use0: use(artSlot, { size: 130 }),
          loader_use1: use(artSlot, {
            size: 130,
            sample: { label_partName: '内', loader_icon: 'scrolls_lotus_4', label_name: '莲心诀', loader_qua: 'ui://LyTheurgy/frame_mj4' },
          }),
          loader_use2: use(artSlot, {
            size: 130,
            sample: { label_partName: '灵', loader_icon: 'scrolls_swallow_3', label_name: '燕子三抄水' },
          }),
          loader_use3: use(artSlot, {
            size: 130,
            sample: { label_partName: '外', loader_icon: 'scrolls_sword_4', label_name: '听潮剑', loader_qua: 'ui://LyTheurgy/frame_mj4' },
          }),
        },
      ),
      label_noTheurgy: text('未参悟秘籍', { size: 26, color: 'note', align: 'center', width: 400, hidden: true }),
    },
  ),
);

/** Somebody, with all they have made of themselves. */
export default layout(
  'LyPlayerInfo',
  'LyPlayerInfo',
  frame(
    { width: 750, height: 1334, opaque: true },
    scene('scene_villageBridge'),
    shade(240),
    { btn_close: cover() },
    {
      group_playerInfo: frame(
        { at: 'fill' },
        { label_bxl: title(texts.STR111, { y: 20, size: 40, markup: true }) },
        {
          group_spine_ram: use(figure, {
            at: 'bottom',
            x: 92,
            y: -876,
            pivot: [0.5, 1],
            anchor: true,
            through: true,
            sample: { loader_spine_role: 'thumb_js_heroine_6_1' },
          }),
          loader_spine_pet: skeleton({ at: 'bottom', x: 278, y: -868, width: 138, height: 138, through: true, sample: 'thumb_cw_fox_2' }),
        },
        identity,
        build,
        foot({ btn_close1: back() }, { btn_blockPlayer: button('paper', '拉黑', { width: 168 }) }),
      ),
    },
    // Sheets about one thing open on it.
    { curtain: frame({ at: 'fill', hidden: true, over: true }, picture('veil', { at: 'fill', margin: [-90, 0] }), { btn_away: cover() }) },
  ),
);
