/*
 * Lays out the view LyClanSolo as a tree of pieces: a heading, two columns of entries and groups
 * for the stages of the contest. Keys such as group_state4 or label_str27 are the names under
 * which the view's class finds its parts, so renaming one here means changing the class too. The
 * class shows and hides the groups and fills the labels that start empty. Both large buttons come
 * from deed, which gives them the same label_openTime and group_prop and lets them differ in the
 * face: an icon for the battle, a title for the greeting.
 */
import { figure, titleBadge } from '../../kit/common/cells.ui';
import { petFigure } from '../../kit/common/figures.ui';
import {
  back,
  caption,
  column,
  entry,
  frame,
  group,
  headline,
  layout,
  loader,
  name,
  note,
  picture,
  pressable,
  row,
  scene,
  shade,
  shape,
  skeleton,
  text,
  timer,
  title,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { flag } from '../cells.ui';

/**
 * Labels that take their words from here, such as label_str33 and label_join, keep them, and the
 * class changes no more than their visibility or click. Those with an empty text and a sample,
 * such as label_str27, get their words from the class, which for that label picks among STR27,
 * STR107 and STR108 by state. A text that depends on the state therefore has to be set there, not
 * here.
 */
const texts = StrVal.LYCLANSOLO;

/** The one thing to do here: to look for an opponent, or to greet who has won. Below it stands what it takes. */
const deed = (face: { readonly icon: ReturnType<typeof loader> } | { readonly title: ReturnType<typeof text> }, time: string) =>
  pressable(
    frame(
      { width: 460, height: 184, opaque: true },
      { label_openTime: timer('', { at: 'top', width: 290, sample: time }) },
      frame({ at: 'top', y: 50, width: 460, height: 92 }, picture('button_gold', { at: 'fill' }), face),
      group(
        'group_prop',
        row(
          { at: 'bottom', height: 34, gap: 8, justify: 'center' },
          frame(
            { width: 72, height: 34 },
            { label_str33: text(texts.STR33, { size: 26, color: 'note', align: 'right', at: 'fill' }) },
            { img_propIcon: loader({ size: 34, at: 'right', hidden: true }, 'Props-daggerflag') },
          ),
          { label_propNum: text('', { size: 28, bold: true, width: 64, sample: '3/5' }) },
          { label_propTime: text('', { size: 24, color: 'note', width: 292, sample: '2小时59分钟后获得1体力' }) },
        ),
      ),
    ),
    { at: 'bottom', press: 0.97, over: true },
  );

/**
 * Base of the two paper columns for sign-up and fight, so that both have the same width and the
 * same distance from the bottom. It is spread first, and each column adds its own pad and gap.
 * Inner widths follow from 702: the fight has 26 on either side, which leaves 650, the width of
 * its row, and sign-up has 40, which leaves 622 for a frame of 620. A new width has to be carried
 * into those numbers. The const assertion keeps 'bottom' and 'center' as literal types instead of
 * plain strings.
 */
const sheet = { at: 'bottom', y: -132, width: 702, back: 'paper', align: 'center' } as const;

/** Who has signed up waits for the day. */
const signUp = frame(
  { at: 'fill', hidden: true },
  column(
    { ...sheet, pad: [34, 40, 40, 40], gap: 16 },
    { label_str26: name('', { size: 32, align: 'center', sample: '活动报名中:' }) },
    { label_nextStateTime2: headline('', { size: 64, color: 'worse', width: 500, sample: '12:46:08' }) },
    frame(
      { width: 620, height: 44 },
      { label_str27: name('', { size: 28, color: 'better', align: 'center', at: 'fill', sample: '帮派人数≥2可参加活动(符合条件)' }) },
      row(
        { at: 'fill', gap: 16, justify: 'center' },
        { label_str92: note(texts.STR92, { size: 26, fit: 'grow' }) },
        { label_join: text(texts.STR93, { size: 26, bold: true, color: 'better', underline: true, fit: 'grow' }) },
      ),
    ),
    { label_str28: note('', { align: 'center', sample: '9点时自动锁定帮派名单' }) },
  ),
);

/** Both places, one's own and the clan's. */
const fighting = frame(
  { at: 'fill' },
  column(
    { ...sheet, pad: [26, 26, 26, 26], gap: 20 },
    row(
      { gap: 16, width: 650 },
      column(
        { grow: 1, back: 'well', pad: [14, 20], gap: 8 },
        row(
          { gap: 8 },
          { label_str8: note(texts.STR8, { size: 26, fit: 'grow' }) },
          { label_myScore: name('', { size: 32, align: 'right', grow: 1, sample: '1,280' }) },
        ),
        row(
          { gap: 8 },
          { label_str7: note(texts.STR7, { size: 26, fit: 'grow' }) },
          { label_myRank: name('', { size: 32, color: 'gold', align: 'right', grow: 1, sample: '36' }) },
        ),
      ),
      column(
        { grow: 1, back: 'well', pad: [14, 20], gap: 8 },
        row(
          { gap: 8 },
          { label_str25: note(texts.STR25, { size: 26, fit: 'grow' }) },
          { label_clanScore: name('', { size: 32, align: 'right', grow: 1, sample: '18,640' }) },
        ),
        row(
          { gap: 8 },
          { label_str24: note(texts.STR24, { size: 26, fit: 'grow' }) },
          { label_clanRank: name('', { size: 32, color: 'gold', align: 'right', grow: 1, sample: '4' }) },
        ),
      ),
    ),
    frame(
      { width: 460, height: 184 },
      {
        btn_battle: deed(
          { icon: loader({ width: 300, height: 64, at: 'center', y: -4, sample: 'ui://LyClanSolo/word_match' }) },
          '开启中:9:42:10',
        ),
      },
    ),
  ),
);

/**
 * One step of the podium, with the rest placed from the step's height so that it rises and falls
 * with it. For the winner's 156 the flag stands at 14 - 156 = -142, the medal at -132, the clan's
 * name at -110 and its server at -78; for the third place's 112 the flag stands at -98. The place
 * serves to choose the medal picture, and its type limits that to medal_1, medal_2 and medal_3.
 * The steps use the same part names inside, so the outer keys tell them apart.
 */
const top = (place: 1 | 2 | 3, height: number, clan: string, server: string, icon: string) =>
  frame(
    { width: 200, height: 250 },
    picture('podium', { at: 'bottom', width: 196, height }),
    { img_clanFlag: flag({ size: 104, at: 'bottom', y: 14 - height, sample: icon }) },
    picture(`medal_${place}`, { at: 'bottom', x: 62, y: 24 - height, height: 58 }),
    {
      label_clanName: caption('', { size: 26, align: 'center', at: 'bottom', y: 46 - height, width: 180, color: 'glow', sample: clan }),
      label_clanServer: caption('', { size: 22, align: 'center', at: 'bottom', y: 78 - height, width: 180, sample: server }),
    },
  );

/** The three best clans, and the best player of all. */
const results = frame(
  { at: 'fill', hidden: true },
  picture('stage', { at: 'bottom', y: -650, width: 380 }),
  {
    group_playerTop: frame(
      { at: 'bottom', y: -606, width: 420, height: 490 },
      {
        group_spine_ram: use(figure, {
          size: 256,
          at: 'bottom',
          y: -98,
          sample: { loader_spine_role: 'thumb_js_heroine_6_1' },
        }),
      },
      { loader_spine_pet: petFigure(110, { at: 'bottom', x: 130, y: -90, sample: '' }, 'left') },
      { loader_title: use(titleBadge, { width: 220, height: 108, at: 'top', sample: { loader_ch: 'title_303', loader_phase: 'glow' } }) },
      { loader_phase: use(titleBadge, { size: 110, at: 'bottom left', x: -6, y: -20 }) },
      column(
        { at: 'bottom', x: 30, width: 300, gap: 4, align: 'center' },
        row(
          { height: 42, gap: 12, justify: 'center' },
          {
            label_name: caption('', { size: 32, color: 'glow', align: 'right', width: 180, sample: '沈听澜' }),
            label_level: caption('', { width: 100, sample: '62级' }),
          },
        ),
        { label_server: caption('', { size: 24, align: 'center', sample: '江南烟雨' }) },
      ),
    ),
  },
  row(
    { at: 'bottom', y: -310, gap: 14, align: 'bottom' },
    {
      group_clanTop2: top(2, 128, '青崖书院', '烟雨楼台', 'icon_bangpaiqizhimu'),
      group_clanTop1: top(1, 156, '江南渔社', '江南烟雨', 'icon_bangpaiqizhishui'),
      group_clanTop3: top(3, 112, '漠北商会', '大漠孤烟', 'icon_bangpaiqizhitu'),
    },
  ),
  frame(
    { at: 'bottom', y: -110, width: 460, height: 184 },
    {
      btn_like: deed(
        { title: text('点赞', { size: 36, bold: true, spacing: 3, color: 'bronze', align: 'center', at: 'fill', margin: [0, 14, 7, 14] }) },
        '1:12:40',
      ),
    },
  ),
);

/** Two clans meet: the other one above, the player below, and swords cross between them. */
const meeting = frame(
  { at: 'fill', margin: [-90, 0], hidden: true, opaque: true },
  shape({ at: 'fill', color: 'night', opacity: 0.9 }),
  picture('rays', { at: 'center', y: 350, size: 740, alpha: 0.55, through: true }),
  frame(
    { at: 'center', y: -390, width: 750, height: 250 },
    picture('toast', { at: 'fill' }),
    { img_clanFlag: flag({ size: 210, at: 'left', x: 64, sample: 'icon_bangpaiqizhihuo' }) },
    {
      label_clanName: headline('', { size: 64, align: 'left', width: 430, x: 296, y: 56, sample: '漠北商会' }),
      label_clanServer: caption('', { size: 30, width: 430, x: 300, y: 148, sample: '大漠孤烟' }),
    },
  ),
  frame(
    { at: 'center', y: 390, width: 750, height: 560 },
    picture('stage', { at: 'bottom', y: -132, width: 360 }),
    { group_spine_ram: use(figure, { size: 344, at: 'bottom', y: -166, sample: { loader_spine_role: 'thumb_js_hero_3_1' } }) },
    { loader_spine_pet: petFigure(130, { at: 'bottom', x: 170, y: -150, sample: '' }, 'left') },
    picture('toast', { at: 'bottom', width: 750, height: 128 }),
    { loader_playerPhase: use(titleBadge, { size: 170, at: 'bottom', x: -236, y: -22 }) },
    {
      label_playerName: headline('', { size: 54, width: 420, at: 'bottom', x: 60, y: -46, sample: '江南钓客' }),
      label_playerServer: caption('', { align: 'center', width: 420, at: 'bottom', x: 60, y: -12, sample: '江南烟雨' }),
    },
  ),
  { loader_3d_effect: skeleton({ at: 'center', width: 2, height: 2, through: true }) },
  picture('versus', { at: 'center', y: 62, height: 120, through: true }),
);

/**
 * Backdrop of two figures for the states before the results. The class hides it as a whole through
 * img_duel, so nothing inside needs a name. The right figure is mirrored by a horizontal scale of
 * -1. Boxes of 290 in a width of 620 reach from 40 to 330 and from 290 to 580, so they overlap by
 * 40 around the middle at 310, where the versus picture comes last and lies over both.
 */
const duellists = frame(
  { at: 'bottom', y: -520, width: 620, height: 330 },
  loader({ at: 'bottom left', x: 40, size: 290, through: true }, 'thumb_js_hero_3_1'),
  loader({ at: 'bottom right', x: -40, size: 290, scale: [-1, 1], through: true }, 'thumb_ren_opera_1'),
  picture('versus', { at: 'bottom', y: -90, height: 110 }),
);

/**
 * The order matters, as a later piece lies over an earlier one: the scene and its shade come first
 * and the meeting last, so that it covers even the close button. group_state2, group_state5,
 * group_noJoin and group_battleLoad start hidden, while img_duel and group_state4 do not and stay
 * as laid out until the first redraw that finds a record. btn_fund starts hidden too, and the
 * class leaves its visibility alone.
 */
export default layout(
  'LyClanSolo',
  'LyClanSolo',
  frame(
    { width: 750, height: 1334, opaque: true },
    scene('scene_arena'),
    shade(240),
    { img_duel: duellists },
    { group_state2: signUp, group_state4: fighting, group_state5: results },
    title('单刀赴会', { y: 24, width: 406 }),
    column(
      { at: 'top', y: 108, width: 640, back: 'toast', pad: [10, 20], gap: 4, align: 'center' },
      { label_clanName: caption('', { align: 'center', color: 'glow', sample: '当前所属帮派：江南渔社' }) },
      { label_nextStateTime: caption('', { size: 24, align: 'center', sample: '活动时间：12-23 10:00:00~12-24 21:00:00' }) },
      row(
        { height: 40, gap: 12, width: 600 },
        { label_servers: caption('', { size: 24, align: 'right', width: 410, sample: '参与区服:江南烟雨 大漠孤烟 ...' }) },
        { label_more: caption('更多', { size: 24, color: 'glow', underline: true, width: 130 }) },
      ),
    ),
    column(
      { at: 'top left', x: 12, y: 262, gap: 14 },
      { btn_rank: entry('icon_rank', '排行'), btn_award: entry('chest_open', '奖励'), btn_log: entry('system_chat', '战报') },
    ),
    column(
      { at: 'top right', x: -12, y: 262, gap: 14 },
      {
        btn_task: entry('system_martial_road', '任务'),
        btn_gift: entry('icon_first_gift', '礼包'),
        btn_shop: entry('icon_market', '商店'),
        btn_fund: entry('icon_fund', '战令', { hidden: true }),
      },
    ),
    {
      group_noJoin: column(
        { at: 'bottom', y: -300, width: 640, back: 'paper', pad: [44, 40], align: 'center', hidden: true },
        { label_str101: name(texts.STR101, { size: 32, align: 'center', color: 'note' }) },
      ),
    },
    { btn_close: back({ at: 'bottom left', x: 24, y: -16 }) },
    { group_battleLoad: meeting },
  ),
);
