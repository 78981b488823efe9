import { itemCell } from '../../kit/common/cells.ui';
import {
  bar,
  button,
  caption,
  column,
  controller,
  cover,
  entry,
  frame,
  heading,
  layout,
  list,
  loader,
  name,
  note,
  picture,
  prose,
  ribbon,
  round,
  row,
  shape,
  skeleton,
  text,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYBATTLE_RESULT;

/**
 * One column on the battlefield, which lies dimmed behind: the word, the hero, what the battle's kind has to say, what it brought.
 * Page 0 of `c1` is a loss, page 1 a win.
 */
const lost = { c1: 0 };
const won = { c1: 1 };
/** Where the hero's feet are, and the first sheet begins. */
const ground = 716;

/** A reward with its name. A mark on its corner says where it comes from. */
const reward = column(
  { width: 132, gap: 8, align: 'center' },
  frame(
    { width: 112, height: 112 },
    { group_item: use(itemCell, { sample: { loader_icon: 'goods_tea_4' } }) },
    { loader_superscript: loader({ size: 44, at: 'top left', x: -6, y: -6 }) },
  ),
  { label_name: text('', { size: 24, width: 132, align: 'center', sample: '云雾茶' }) },
);

/** What the fight brought, on a sheet that begins there. */
const lootAt = (top: number, rows: 1 | 2) =>
  frame(
    { at: 'fill' },
    {
      label_reward: heading(texts.STR101, { at: 'top', y: top + 32, width: 560 }),
      list_item: list(reward, {
        at: 'top',
        y: top + 92,
        width: 592,
        height: 166 * rows - 12,
        arrange: 'flow',
        gap: 12,
        align: 'center',
        sample: 4 * rows,
      }),
    },
  );

/** Where the word stands on its ribbon. */
const title = { at: 'top', y: 205, width: 548, height: 110 } as const;
/** What he holds may hang down behind the sheet. */
const hero = {
  loader_spine_hero: skeleton({ at: 'top', y: ground - 386, width: 320, height: 380, pivot: [0.5, 1], sample: 'thumb_js_hero_3_1' }),
  label_tips: caption(StrVal.COMMON.STR9, { at: 'bottom', y: -20, width: 500, align: 'center' }),
};
/** What every result has that ends with a win or a loss. */
const common = {
  c1: controller(2),
  loader_spine2: skeleton({ at: 'top', y: 470, width: 2, height: 2 }),
  title_win: frame({ ...title, on: won }, ribbon('旗开得胜')),
  title_lost: frame({ ...title, on: lost }, ribbon('再接再厉', 'jade')),
  loader_spine: skeleton({ at: 'top', y: 260, width: 2, height: 2 }),
  ...hero,
  btn_replay: round('play', { at: 'bottom right', x: -24, y: -32, hidden: true }),
};

/** As high as the smallest screen, in the middle of taller ones. */
const whole = { at: 'center', width: 750, height: 1334, hidden: true } as const;

const usual = frame(
  whole,
  common,
  {
    back_win: picture('paper', { at: 'top', y: ground, width: 680, height: 424, on: won }),
    back_lost: picture('paper', { at: 'top', y: ground, width: 680, height: 306, on: lost }),
  },
  { label_damage: caption('', { at: 'top', y: 346, width: 640, align: 'center', size: 30, sample: '本次战斗伤害：12.8万' }) },
  {
    group_outani: frame(
      { at: 'fill' },
      {
        group_help: column(
          { at: 'top', y: ground + 40, width: 620, gap: 12, align: 'center' },
          { label_lost_tips1: name(texts.STR4, { align: 'center', width: 600 }) },
          { label_lost_tips2: note(texts.STR5, { align: 'center', width: 600, size: 26 }) },
          row(
            { gap: 60, margin: [12, 0, 0, 0], justify: 'center' },
            {
              btn_lostGo1: entry('icon_isle', '鱼塘'),
              btn_lostGo2: entry('system_pet', '侠侣'),
              btn_lostGo3: entry('system_automation', '钓鱼'),
            },
          ),
        ),
        group_loot: lootAt(ground, 2),
      },
    ),
  },
  {
    label_tower_level: caption('', { at: 'bottom', y: -148, width: 560, align: 'center', hidden: true, sample: '下一关：3-2' }),
    btn_tower_cd: button('gold', '下一关(3秒)', { at: 'bottom', y: -62, width: 300, height: 84, hidden: true }),
  },
);

const portrait = frame(
  { width: 116, height: 116 },
  { group_icon: frame({ at: 'fill' }, { loader_icon: loader({ size: 84, at: 'center', sample: 'round_js_hero_3_1' }) }) },
  picture('head_1', { at: 'fill' }),
);
const words = (sample: string) => caption('', { size: 30, width: 320, align: 'center', markup: true, sample });
const [left, right] = [{ group_head_left: portrait }, { group_head_right: portrait }];
const named = (sample: string) => caption('', { size: 26, width: 320, align: 'center', sample });
const names = [{ label_name_left: named('江南钓客') }, { label_name_right: named('铁面都统') }] as const;
const side = { width: 320, gap: 8, align: 'center' } as const;

/** Both fighters stand on a band of night, the rewards of who has won below it. */
const band = (height: number) => ({
  back_win: picture('toast', { at: 'top', y: ground, width: 750, height, on: won }),
  back_lost: picture('toast', { at: 'top', y: ground, width: 750, height, on: lost }),
});
const below = ground + 234;
const sheet = { back_loot: picture('paper', { at: 'top', y: below, width: 680, height: 268 }) };
/** Twice as much room lies below this box as above it, and what it holds stands at its foot. */
const rivals = { at: 'top', y: 200, width: 750, height: 734, justify: 'end', align: 'center', pad: [0, 0, 16, 0], through: true } as const;

const duel = frame(
  whole,
  common,
  band(218),
  sheet,
  {
    group_vs: column(
      rivals,
      row(
        { gap: 10, justify: 'center' },
        column(side, left, names[0], { label_score_left: words('【积分】1280[color=#27FF88]（+12）[/color]') }),
        picture('versus', { height: 80 }),
        column(side, right, names[1], { label_score_right: words('【积分】1268[color=#E63C16]（-12）[/color]') }),
      ),
    ),
  },
  { group_outani: frame({ at: 'fill' }, { group_loot: lootAt(below, 1) }) },
);

const ladder = frame(
  whole,
  common,
  band(218),
  sheet,
  {
    group_vs: column(
      { ...rivals, gap: 14 },
      row({ gap: 10, justify: 'center' }, column(side, left, names[0]), picture('versus', { height: 80 }), column(side, right, names[1])),
      { label_rankDec: caption('', { size: 28, width: 680, align: 'center', markup: true, sample: '华山之巅排名上升至：12(+3)' }) },
    ),
  },
  { group_outani: frame({ at: 'fill' }, { group_loot: lootAt(below, 1) }) },
);

const health = (tone: 'jade' | 'vermilion') => bar(tone, { ground: 'scenery', shows: 'percent', width: 240 });
const clanSolo = frame(whole, common, band(292), {
  group_outani: frame(
    { at: 'fill' },
    column(
      { at: 'top', y: ground + 18, width: 750, gap: 18, align: 'center' },
      row(
        { gap: 10 },
        column(side, left, names[0], { bar_hp_left: health('jade') }),
        picture('versus', { height: 80 }),
        column(side, right, names[1], { bar_hp_right: health('vermilion') }),
      ),
      { label_score: caption('', { size: 30, width: 600, align: 'center', markup: true, sample: '[积分]320(+12)' }) },
    ),
  ),
});

/** A fight that brings something however it ends: its story and the rewards on one sheet. */
const spoils = { at: 'top', y: ground, width: 680, height: 480, back: 'paper', pad: [40, 40], gap: 22, align: 'center' } as const;
const items = list(reward, { width: 592, height: 154, arrange: 'flow', gap: 12, align: 'center', sample: 4 });

const clanBoss = frame(whole, frame(title, ribbon('恭喜获得')), hero, {
  group_sheet: column(
    spoils,
    { label_desc1: prose('', { width: 600, size: 30, bold: true, align: 'center', markup: true, sample: '本次造成伤害 128万' }) },
    { label_desc2: name(StrVal.LYCLAN.STR143, { width: 600, align: 'center', color: 'better' }) },
    { list_item: items },
    { label_desc3: prose('', { width: 600, size: 24, align: 'center', color: 'note', markup: true, sample: '伤害越高，宝箱越多' }) },
  ),
});

const isle = frame(whole, frame(title, ribbon('恭喜获得')), hero, {
  group_sheet: column(
    spoils,
    { label_desc1: prose('', { width: 600, size: 28, align: 'center', markup: true, sample: '击败了雾中水怪，造成 12800 点伤害' }) },
    { list_item: items },
  ),
});

export default layout(
  'LyItemReward',
  'LyBattleResult',
  frame(
    { width: 750, height: 1334, opaque: true },
    { graph_ground: shape({ color: 'night', at: 'fill', margin: [-90, 0], alpha: 0.75, hidden: true, through: true }) },
    picture('veil', { at: 'fill', margin: [-90, 0], through: true }),
    { btn_back: cover() },
    {
      group_result: usual,
      group_result_duel: duel,
      group_result_qunyin: ladder,
      group_result_clanDuel: clanBoss,
      group_result_clanSolo: clanSolo,
      group_result_brumeIsle1: isle,
    },
  ),
);
