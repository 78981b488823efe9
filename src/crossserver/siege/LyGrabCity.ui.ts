/*
 * Lays out the main view of the siege as it looks in one of three phases. siege builds the whole
 * tree and passes flags to troops, results and enrolment, each of which wraps its content in a
 * named group that can be hidden. The keys such as btn_join or group_time become the parts that
 * the view class binds and fills, so renaming one changes the type that class relies on. The phase
 * touches nothing but hidden flags, and at run time redraw sets the visibility anew.
 */
import { figure } from '../../kit/common/cells.ui';
import { chatStrip } from '../../kit/common/chat.ui';
import {
  back,
  button,
  caption,
  column,
  entry,
  foot,
  frame,
  group,
  headline,
  help,
  layout,
  list,
  loader,
  name,
  note,
  picture,
  row,
  scene,
  shade,
  skeleton,
  text,
  timer,
  touch,
  use,
} from '../../kit/pieces';
import { banner } from '../../kit/rows';
import { plaque, titlePlate } from '../cells.ui';

/**
 * Coarser than the states of the running siege: preparing and fighting, in both rounds, share the
 * look of battle, since they differ only in the words of the countdown.
 */
type Phase = 'signUp' | 'battle' | 'over';

/**
 * Places a figure by its feet: the pivot is the bottom centre, so scaling leaves the ground line
 * where it is. The general at 1.45 grows from 320 to 464 and still fits the 480 high group. The
 * name serves twice, as the skeleton's own and within its sample, so ren_guard gives
 * thumb_ren_guard_1.
 */
const person = (who: string, x: number, y: number, scale: number) =>
  skeleton({ at: 'bottom', x, y, width: 320, height: 320, scale, pivot: [0.5, 1], sample: `thumb_${who}_1` }, who);
/** Those who wait before the gate. */
const troops = (shown: boolean) =>
  group(
    'group_troops',
    frame(
      { at: 'center', y: 88, width: 750, height: 480, through: true },
      picture('siege_crossbow@150', { at: 'bottom', x: -272, y: -40 }),
      picture('siege_fire@140', { at: 'bottom', x: 284, y: -36 }),
      person('ren_guard', -150, -40, 1.1),
      person('ren_archer', 156, -40, 1.1),
      person('ren_general', 4, 0, 1.45),
    ),
    { hidden: !shown },
  );

/**
 * Spread before the other options in clanTop, so that the size of 22 given there wins over the 24
 * here.
 */
const plateText = { size: 24, color: 'pale', align: 'center' } as const;
/**
 * One template for all three plates, so the view can fill them in a single loop through the same
 * part names. The place only picks the medal, and its type admits no number without one; flag and
 * who are mere samples.
 */
const clanTop = (place: 1 | 2 | 3, flag: string, who: string) =>
  frame(
    { width: 222, height: 150 },
    picture('tip', { at: 'fill' }),
    picture(`medal_${place}`, { at: 'top left', x: -4, y: -10, size: 62 }),
    { img_clanFlag: loader({ at: 'top', y: 8, size: 70, sample: flag }) },
    { label_clanName: text('', { at: 'top', y: 80, width: 200, size: 26, bold: true, color: 'glow', align: 'center', sample: who }) },
    { label_clanServer: text('', { ...plateText, at: 'top', y: 114, width: 200, size: 22, sample: '江南一区' }) },
  );

/** The best player and the three best clans, once it is over. */
const results = (shown: boolean) =>
  group(
    'group_state5',
    frame(
      { at: 'bottom', y: -132, width: 750, height: 902 },
      picture('stage', { at: 'top', y: 434, width: 400, height: 124 }),
      {
        group_playerTop: frame(
          { at: 'top', y: 0, width: 420, height: 600, opaque: true },
          { loader_title: use(titlePlate, { at: 'top', y: 20, scale: 1.2 }) },
          { loader_spine_pet: skeleton({ at: 'top', x: 150, y: 340, width: 150, height: 150, sample: 'thumb_cw_fox_1' }) },
          {
            group_spine_ram: use(figure, {
              at: 'top',
              y: 90,
              scale: 1.15,
              through: true,
              sample: { loader_spine_role: 'thumb_js_hero_6_1' },
            }),
          },
          row(
            { at: 'top', y: 516, height: 52, gap: 10, justify: 'center' },
            { loader_phase: loader({ width: 110, height: 48, sample: 'phase_5' }) },
            { label_name: caption('', { width: 180, size: 34, color: 'glow', align: 'center', sample: '沈听澜' }) },
          ),
          { label_level: caption('', { at: 'top', x: -70, y: 572, width: 120, align: 'right', size: 24, sample: '186级' }) },
          { label_server: caption('', { at: 'top', x: 70, y: 572, width: 130, size: 24, sample: '江南一区' }) },
        ),
      },
      row(
        { at: 'top', y: 626, gap: 14 },
        {
          group_clanTop2: clanTop(2, 'icon_bangpaiqizhimu', '青崖书院'),
          group_clanTop1: clanTop(1, 'icon_bangpaiqizhihuo', '漠北商会'),
          group_clanTop3: clanTop(3, 'icon_bangpaiqizhishui', '江南渔社'),
        },
      ),
      // Where the city is prepared until then.
      { btn_like: button('jade', '点赞魁首', { x: 24, y: 810, width: 270, height: 92, over: true }) },
    ),
    { hidden: !shown },
  );

/** Who may take part, while the clans still sign up. */
const enrolment = (shown: boolean) =>
  group(
    'group_signUp',
    column(
      { at: 'bottom', y: -132, width: 702, back: 'paper', pad: [30, 34, 30, 34], gap: 14, align: 'center' },
      row({ gap: 14, justify: 'center' }, name('报名中', { fit: 'grow' }), {
        label_signUp: timer('', { width: 190, height: 44, size: 28, sample: '18:26:40' }),
      }),
      { label_baomingdes: name('', { size: 28, align: 'center', sample: '帮派排名前24名可获得参与资格' }) },
      { label_jointime: note('', { align: 'center', sample: '06-08 00:00:00~06-11 23:59:59' }) },
      row(
        { back: 'well', width: 634, height: 84, pad: [0, 24], gap: 14 },
        { label_myRank: name('', { size: 28, grow: 1, sample: '我的帮派排名：3' }) },
        {
          label_goJoin: text('查看详情', {
            size: 28,
            bold: true,
            color: 'better',
            underline: true,
            align: 'right',
            width: 150,
            height: 72,
          }),
        },
      ),
    ),
    { hidden: !shown },
  );

/**
 * Called without a phase it gives the look of battle. Pieces with an at are pinned to an edge,
 * while group_time and the row of large buttons have none and follow the column, which gathers
 * them at its lower end.
 */
export const siege = (phase: Phase = 'battle') => {
  // Battle is what remains when both are false, so it needs no flag of its own. The troops stand
  // in sign-up and battle alike and make way only for the results.
  const [signUp, over] = [phase === 'signUp', phase === 'over'];
  // For what belongs to the battles alone: group_time, btn_pileUp, btn_fenzu and btn_assist. These
  // match what the view shows a player with a city, so a change here needs the same change in its
  // #showButtons and #placeTime.
  const off = { hidden: signUp || over };
  // The 132 at the lower end of the padding is also the height by which results and enrolment are
  // raised from the bottom. Change the three together, or the groups no longer line up with the
  // buttons.
  return column(
    { width: 750, height: 1334, pad: [180, 24, 132, 24], gap: 18, justify: 'end', align: 'center', opaque: true },
    // Lowered, so that the gate's roofs stand free below the servers.
    scene('scene_siegeWall', { margin: [-92, -56, -442, -56] }),
    shade(240),
    banner({ title: plaque('攻城掠地'), rules: { btn_point: help() } }),
    troops(!over),
    column(
      { at: 'top', y: 112, width: 750, back: 'toast', pad: [10, 0, 0, 0], gap: 0, align: 'center' },
      { label_openTime: text('', { size: 24, color: 'pale', align: 'center', width: 560, sample: '06-08 00:00:00~06-11 23:59:59' }) },
      row(
        { gap: 16, justify: 'center', height: 72 },
        { label_sever: text('', { size: 24, bold: true, color: 'glow', fit: 'grow', sample: '江南一区,塞外二区...' }) },
        { label_moreSever: text('更多服务器', { size: 24, color: 'pale', underline: true, width: 130, height: 72 }) },
      ),
    ),
    column(
      { at: 'top left', x: 10, y: 256, gap: 10 },
      { btn_rank: entry('icon_rank', '排行'), btn_reward: entry('chest_closed', '奖励') },
      { btn_allview: entry('icon_sign_in', '赛程', { hidden: over }), btn_fenzu: entry('icon_arena', '分组', off) },
    ),
    column(
      { at: 'top right', x: -10, y: 256, gap: 10 },
      { btn_gift: entry('icon_first_gift', '礼包', { hidden: over }), btn_tower: entry('icon_tower', '九重宝塔', { hidden: signUp }) },
      { btn_chests: entry('icon_fortune', '竞猜', { hidden: signUp }), btn_assist: entry('system_clan', '帮派助力', off) },
    ),
    results(over),
    group(
      'group_time',
      row({ justify: 'center' }, { label_stateTime: timer('', { width: 330, height: 50, size: 28, sample: '备战中：18:26:40' }) }),
      off,
    ),
    row(
      { width: 702, gap: 20, justify: 'center' },
      { btn_pileUp: button('paper', '城池备战', { width: 270, height: 92, ...off }) },
      { btn_join: button('gold', '进入战场', { width: 400, height: 92, hidden: signUp }) },
    ),
    enrolment(signUp),
    foot({ btn_close: back(), Group_Chat: use(chatStrip, { grow: 1 }) }),
    {
      group_sever: frame(
        { at: 'fill', hidden: true },
        picture('veil', { at: 'fill', margin: [-90, 0] }),
        { btn_closeSever: touch({ cover: true }) },
        column(
          { at: 'center', width: 520, back: 'message', pad: [110, 40, 40, 40] },
          headline('参战服务器', { size: 42, at: 'top', y: 18, width: 420 }),
          {
            list_allSever: list(
              row(
                { back: 'table_row', width: 440, height: 60 },
                { label_name: text('', { size: 28, align: 'center', grow: 1, sample: '江南一区' }) },
              ),
              { height: 480, gap: 0, sample: 6 },
            ),
          },
        ),
      ),
    },
  );
};

/**
 * One layout is enough for all phases, since each holds the same parts. Its battle look matters
 * when the view is created in a closed siege: redraw then hides btn_join and returns, leaving the
 * other groups as they are laid out here.
 */
export default layout('LyGrabCity', 'LyGrabCity', siege());
