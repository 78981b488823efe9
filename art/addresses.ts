/**
 * What code asks for by address. Each package has a table from name to picture: the name of a recipe, or one made on
 * the spot. Names that count (by quality, by place) are made in series.
 */
import { drawn, picture, pictureNames } from './catalog';
import { doors } from './doors';
import { effects } from './effects';
import { pictures } from './events';
import { groups } from './items';
import { still } from './kit/still';
import { P, quality, svg } from './kit/style';
import type { BrushName } from './kit/types';
import { frame, label, meadow, outlook, pair, pile, plate, ring, row, spot, strip, words } from './plates';
import type { Picture } from './recipe';
import { grounds, scenes } from './scenes';
import { moods } from './signs/moods';

/**
 * A string names a recipe and is looked up when the address is asked for. A function builds its
 * picture on the spot, and runs again at each request, so nothing is drawn while the tables
 * themselves are being put together.
 */
type Source = string | (() => Picture);
/**
 * Tables are mostly joined by spreading, so where two parts give the same key the later one wins.
 * A general rule therefore has to stand before the single names that depart from it.
 */
type Table = Readonly<Record<string, Source>>;

/** What is shown where nothing was drawn yet: a plain plate. */
export const standIn: Picture = {
  svg: svg(96, 96, `<rect x="4" y="4" width="88" height="88" rx="12" fill="${P.paperDeep}" stroke="${P.line}" stroke-width="3"/>`),
  width: 96,
  height: 96,
};

/** Recipes under their own names. */
const same = (names: readonly string[]): Table => Object.fromEntries(names.map(name => [name, name]));
/** `series('frame_rank', 1, 3, …)`: frame_rank1 to frame_rank3. A "{0}" in the name says where the number goes. */
const series = (name: string, first: number, last: number, source: (number: number) => Source): Table =>
  Object.fromEntries(
    Array.from({ length: last - first + 1 }, (_, i) => [
      name.includes('{0}') ? name.replace('{0}', `${first + i}`) : `${name}${first + i}`,
      source(first + i),
    ]),
  );
/**
 * Wraps each text in a function, so words() runs only when the address is asked for. One style
 * holds for the whole group; a group in another style needs a call of its own, as LyClanSolo does
 * with 'deed' and 'treasure'.
 */
const written = (names: Readonly<Record<string, string>>, style: BrushName = 'word'): Table =>
  Object.fromEntries(Object.entries(names).map(([name, text]) => [name, () => words(text, style)]));
/**
 * One colour serves the whole group and label() gets no third argument here. Labels that differ in
 * colour, or that pass a third argument, are written out one by one in the tables.
 */
const labels = (names: Readonly<Record<string, string>>, color: string): Table =>
  Object.fromEntries(Object.entries(names).map(([name, text]) => [name, () => label(text, color)]));

/**
 * Grades above the end of the quality list take its last colour, so series may run higher than
 * there are colours. Nothing is clamped below: a negative grade finds no entry and falls back to
 * P.line. Many callers add an offset first, since their own numbers begin at 1 while the colours
 * wanted begin further up.
 */
const colour = (grade: number): string => quality[Math.min(grade, quality.length - 1)] ?? P.line;
/** Gold, silver, bronze, and everybody else. */
const podium = ['#d8a845', '#9fb3c2', '#c07f4a', '#8d9080'] as const;
/**
 * Places count from 1 and the list from 0, so place 1 reads podium[0]. Place 4 reads the last
 * entry directly; place 0 or 5 finds nothing and gets that same last colour through the fallback.
 */
const placed = (place: number): string => podium[place - 1] ?? podium[3];
/**
 * Gives the name of a recipe, not a picture, so it can be handed to series() as it is. Series that
 * run past the podium rely on the plain medal: frame_ranking_0 and pic_rank4 both get
 * 'medal_plain'.
 */
const medal = (place: number): string => (place >= 1 && place <= 3 ? `medal_${place}` : 'medal_plain');

/** The ten great steps of a fisher's way, each in three. */
const phases = ['观水', '识波', '听潮', '踏浪', '分江', '断流', '归海', '吞月', '钓星', '忘竿'] as const;
/**
 * Read by remainder, so the order matters and there must be three: the phase labels use (phase -
 * 1) % 3 and the phase_stage_ addresses use (rest + 2) % 3.
 */
const steps = ['初成', '小成', '大成'] as const;

/**
 * Gathered once when the module loads. A new recipe whose name begins with books_ or scrolls_ gets
 * its addresses in every place that calls artsAs(), without an entry here.
 */
const arts = pictureNames.filter(name => /^(books|scrolls)_/.test(name));
/** Every secret art as one place shows it. */
const artsAs = (prefix: string, pictureOf: (name: string) => string = name => name): Table =>
  Object.fromEntries(arts.map(name => [`${prefix}_${name}`, pictureOf(name)]));
/** On cards a book is a scroll, and a scroll is a book. */
const otherForm = (name: string): string =>
  name.startsWith('books') ? name.replace('books', 'scrolls') : name.replace('scrolls', 'books');

/**
 * The key becomes part of the address: 14 gives word_14 in CCommon. The numbers have gaps, for
 * instance at 17 and 29, and must not be closed up, because each name would then answer to another
 * id.
 */
const systems: Readonly<Record<number, string>> = {
  2: '冒险',
  3: '江湖擂台',
  4: '坐骑',
  5: '镖局',
  6: '心魔试炼',
  7: '兽友',
  8: '魔教来袭',
  9: '侠侣',
  10: '帮派',
  11: '门客',
  12: '激流塔',
  13: '修行',
  14: '秘籍',
  15: '自动运镖',
  16: '珍宝',
  18: '聚魂',
  19: '精工',
  20: '神匠遗迹',
  21: '逐鹿',
  22: '观星',
  23: '风云录',
  24: '华山论剑',
  25: '自动垂钓',
  26: '翠微榜',
  27: '武道录',
  28: '开服冲榜',
  30: '商铺',
  31: '每日福利',
  32: '充值',
  33: '邀请好友',
  34: '七日签到',
  35: '开服庆典',
  36: '轮回殿',
  37: '问签',
  38: '门客历练',
  39: '灵光一现',
  40: '侠侣踏青',
  41: '三倍快战',
  42: '聊天',
  43: '兽友游历',
  44: '聚宝盆',
  45: '我要变强',
  46: '雾影岛',
  47: '锤炼',
  48: '攻城掠地',
  49: '特权卡',
};

/**
 * The recipes under their own names come first, so each alias below them wins over a recipe of the
 * same name. Many series bend their number: daojuku_16 stops at quality_15, frame_fangkuaidi0
 * keeps colour 0 while 1 jumps to colour 3, and frame_touxiangkuang1 gives head_7 while 8 and 9
 * both give head_0. LyVein picks its thoughts_ entries out of this table, so a prefix added to the
 * filter can empty that package too.
 */
const shared: Table = {
  ...same(pictureNames.filter(name => !/^(scene|bg|lake|home|sample|vein|fish)_/.test(name) && !(name in pictures))),
  n31: 'up',
  n32: 'down',
  new: 'mark_new',
  ...series('daojuku_', 0, 16, grade => `quality_${Math.min(15, grade)}`),
  item_back0: 'cell_empty',
  ...series('item_back', 1, 16, grade => `quality_${Math.min(15, grade)}`),
  ...series('frame_fangkuaidi', 0, 3, grade => () => plate(colour(grade && grade + 2), 150, 64)),
  ...series('frame_gailvdi', 1, 16, grade => () => strip(colour(grade))),
  ...series('frame_name', 1, 5, grade => () => row(colour(grade + 1))),
  ...series('frame_{0}_title', 0, 16, grade => () => plate(colour(grade), 220, 72)),
  ...series('frame', 1, 5, grade => `quality_${grade + 1}`),
  ...series('frame_ranking_0', 1, 3, medal),
  ...series('frame_ranking_', 0, 3, medal),
  frame_ranking_00: 'frame_ranking_00',
  ...series('frame_rank', 1, 3, medal),
  'frame_rank odinary': 'medal_plain',
  frame_0: 'head_0',
  ...series('frame_touxiangkuang', 1, 9, band => `head_${Math.max(0, 8 - band)}`),
  head_11: 'border_bamboo',
  head_12: 'border_koi',
  head_13: 'border_moon',
  ...series('icon_level', 0, 10, () => 'star_off'),
  ...series('icon_level', 11, 16, star => `star_${['azure', 'violet', 'gold', 'vermilion'][Math.min(3, (star - 11) >> 1)]}`),
  // Written out rather than made by labels(), because the colours differ and each passes 24 as a
  // third argument. frame_shouyou and frame_shouyouyyy are two addresses with one look, so a
  // change to the one belongs in the other as well.
  frame_fanli: () => label('返利', P.vermilion, 24),
  frame_shouyou: () => label('兽友', P.jade, 24),
  frame_shouyouyyy: () => label('兽友', P.jade, 24),
  frame_tiandao2: () => label('天道', '#8a4fb5', 24),
  'icon_watch video': 'play',
  item_value100: 'play',
  icon_zhujiemianfabao: 'system_treasure',
  z_miji_Soul: 'gems_star_5',
  icon_add: 'plus',
  // By the phase's id modulo 3: the third step of each leaves nothing over.
  ...series('phase_stage_', 0, 2, rest => () => pair(steps[(rest + 2) % 3] ?? steps[0])),
  ...series('s_phase', 1, 10, group => () => pair(phases[group - 1] ?? phases[0])),
  ...series('phase', 1, 30, phase => () => {
    // Phases count from 1, three to a group: 1 to 3 round up to group 1, 4 opens group 2, and 30
    // closes group 10. This holds only while phases has ten names and steps has three.
    const group = Math.ceil(phase / 3);
    // Phase 8, for example, is in group 3 and has remainder 7 % 3 = 1, so it reads 听潮小成 in colour
    // 4. The last group asks for colour 11, which colour() lowers if the quality list is shorter.
    return label(`${phases[group - 1]}${steps[(phase - 1) % 3]}`, colour(group + 1));
  }),
  ...Object.fromEntries(Object.entries(systems).map(([id, name]) => [`word_${id}`, () => words(name)])),
  ...artsAs('suipian', name => name.replace(/^[a-z]+/, 'fragments')),
  ...artsAs('zjm'),
  // Seals have five colours, gems six: above the highest, the highest.
  ...Object.fromEntries(Object.keys(groups.seals.things).map(name => [`seals_${name}_6`, `seals_${name}_5`])),
};

/**
 * Every ground answers under its own name and with _s behind it, and both are looked up as recipes
 * of exactly that name, so both have to exist in the catalog. The aliases below point at scenes
 * instead; bg_jiliuta and bg_jiliuta_s share one and the same scene.
 */
const backgrounds: Table = {
  ...same(Object.keys(grounds).flatMap(name => [name, `${name}_s`])),
  bg_cuiweibang_yulan: 'scene_arena',
  bg_cuiweibang_wudao1: 'scene_battleBridge',
  bg_cuiweibang_wudao2: 'scene_battleTemple',
  bg_cuiweibang_wudao3: 'scene_challengePeak',
  bg_jiliuta: 'scene_rapidsTower',
  bg_jiliuta_s: 'scene_rapidsTower',
};

/**
 * A still taken from the fire effect, made anew each time frame_gouhuo is asked for.
 */
const campfire = (): Picture => {
  // The effect is looked up by name and may be absent, which is why the next line tests it before
  // use.
  const fire = effects.fire;
  // Without the effect the address still answers, with the plain plate instead of undefined. The
  // first number of the box is minus half of the third, -112 against 224, which keeps the flame
  // centred on its origin.
  return fire ? drawn(still(fire, [-112, -200, 224, 224], 'stand', 0.2)) : standIn;
};
/**
 * Shared by the marks of LyConquestSeek, so that the larger and the smaller spot of one side keep
 * the same colour: diren also colours frame_yuanbigred, and duiyou also colours frame_yuanbigblue.
 */
const onMap = { shouling: '#8a4fb5', xiaoguai: '#d9822b', diren: P.vermilion, duiyou: '#3b7fc2' } as const;
/** A place that nobody has taken yet. */
const vacant = (): Picture => words('虚位');

/** Light and edge of a pet's stars. After five of a colour comes the next. */
const petStarTones = [
  ['#ffd35c', '#a8671a'],
  ['#6fbdf0', '#1f5488'],
  ['#b98be6', '#553082'],
  ['#f5735a', '#8a2415'],
  ['#5fe3b4', '#14664a'],
  ['#ff9fd0', '#8f2a63'],
  ['#c9f4ff', '#2b6a8f'],
  ['#fff4c2', '#c2410c'],
] as const;
/**
 * Recolours the golden star instead of drawing one for each tier. Tier 0 swaps the two golds for
 * themselves and stays golden. There are eight pairs of tones, so tier 8, the last that LyPet asks
 * for, is held at index 7 and looks like tier 7.
 */
const petStar = (tier: number): Picture => {
  // The clamp covers tiers that are too high; the fallback to the first pair covers an index the
  // list doesn't have, such as a negative one.
  const [light, deep] = petStarTones[Math.min(tier, petStarTones.length - 1)] ?? petStarTones[0];
  const { svg: golden = '', ...star } = picture('star_gold') ?? standIn;
  // This is plain text replacement and minds upper and lower case. The star_gold recipe has to
  // contain exactly these two colour codes; if one is changed there and not here, that tone stays
  // golden on every tier.
  return { ...star, svg: golden.replaceAll('#ffd35c', light).replaceAll('#a8671a', deep) };
};
/**
 * Halves the size at which the picture is shown and leaves the drawing alone: a picture of 96 by
 * 96 becomes 48 by 48, while part still names the full 96 by 96. It stands after the spread, so it
 * replaces a part that the whole may already have.
 */
const halved = (whole: Picture): Picture => ({
  ...whole,
  width: whole.width / 2,
  height: whole.height / 2,
  part: [0, 0, whole.width, whole.height],
});

/**
 * The key is the package's name as callers spell it. Packages don't inherit from CCommon, so a
 * shared picture needs its own entry wherever it is asked for under another package. Spread order
 * counts here too: in LyMainPage the doors come last and win, and in LyPalace a recipe called
 * word_1 would win over the written name. In LyActivityOpenRank the list colours climb by two for
 * each kind: 2 and 3 for xialv, 4 and 5 for menke, 6 and 7 for miji.
 */
const packages: Readonly<Record<string, Table>> = {
  CCommon: shared,
  CCommonBG: backgrounds,
  LyActivityFortune: { title: () => words('今日运势') },
  LyActivityMonsterTower: {
    // A free place invites, a closed one stands back.
    frame_buff: () => frame(P.jade, 88, 14, '#dcebdd'),
    // The series after this begins at 1 and leaves this entry alone. Begun at 0, it would
    // overwrite the dull frame with a bright one in colour 1.
    frame_buff0: () => frame('#b3a68a', 88, 14, '#d9ccab'),
    ...series('frame_buff', 1, 6, trait => () => frame(colour(trait + 1), 88, 14, '#fdf7e8')),
    ...series('frame_buff-subscript', 1, 6, trait => () => spot(colour(trait + 1), 40)),
  },
  LyActivityOpenRank: {
    ...series('frame_rank{0}_score', 1, 3, place => () => plate(placed(place))),
    ...series('frame_rank{0}_vertical', 1, 3, place => () => row(placed(place))),
    ...series('pic_rank', 1, 4, medal),
    ...series('pic_vacant', 1, 3, () => vacant),
    ...Object.fromEntries(
      Object.entries({ xialv: '侠侣', menke: '门客', miji: '秘籍' }).flatMap(([kind, name], index) => [
        ...[1, 2].flatMap(day =>
          [1, 2].map(side => [`word_${kind}·${day}-${side}`, () => words(`${name}冲榜`, side === 1 ? 'word' : 'skill')]),
        ),
        ...[1, 2].map(side => [`frame_ranklist_${kind}·${side}`, () => row(colour(index * 2 + side + 1))]),
      ]),
    ),
  },
  LyActivityReincarnationHall: same(['poster', 'poster1']),
  LyBattleMain: {
    ...written(
      {
        battle_text1: '暴击',
        battle_text2: '反击',
        battle_text3: '连击',
        battle_text4: '闪避',
        battle_text5: '吸血',
        battle_text6: '协同',
      },
      'skill',
    ),
    ...same(pictureNames.filter(name => name.startsWith('skill_'))),
  },
  LyBreakStage: { 'frame_task reward1': 'chest_closed', 'frame_task reward2': 'chest_open', 'frame_task reward3': 'chest_taken' },
  LyBrumeIsle: {
    bg_1: 'scene_crowRidge',
    bg_2: 'scene_paperLane',
    bg_3: 'scene_poisonValley',
    btn_gongji: 'system_duel',
    frame_gouhuo: campfire,
    frame_qianrenyiwu: 'chests_chest_3',
    frame_zhaomin: 'thumb_ren_scholar_1',
    ...labels({ frame_dangqian: '当前', frame_yibiao: '已标' }, P.vermilion),
    ...written({ word_jiaoliu: '交流', word_shouna: '收纳', word_sougua: '搜刮' }),
  },
  LyChatRoom: same(Object.keys(moods).map(name => `frame_${name}`)),
  LyClan: {
    // Roles have a colour each, so labels() doesn't fit. The numbers jump from 2 to 9, and a role
    // between them finds no picture in this package.
    role1: () => label('成员', '#8d9080'),
    role2: () => label('精英', '#3b7fc2'),
    role9: () => label('副帮主', '#8a4fb5'),
    role10: () => label('帮主', '#d9822b'),
  },
  LyClanSolo: {
    ...series('frame_reward_no', 1, 4, place => () => row(placed(place))),
    frame_reward_no5: 'frame_reward_no5',
    ...written({ word_back: '回到擂台', word_match: '匹配对手' }, 'deed'),
    ...written(
      {
        word_shirupozhu: '势如破竹',
        word_suoxiangpimi: '所向披靡',
        word_chushibuli: '出师不利',
        word_xiaoshiniudao: '小试牛刀',
        word_qikaidesheng: '旗开得胜',
        word_dahuoquansheng: '大获全胜',
      },
      'treasure',
    ),
  },
  LyCompanion: series('companion_bg', 1, 4, grade => `card_${grade + 1}`),
  LyConquestSeek: {
    frame_beilou: 'chests_bag_1',
    frame_beilou2: 'chests_bag_3',
    frame_beilou3: 'chests_bag_6',
    ...series('frame_complayer', 1, 4, place => () => row(placed(place))),
    ...series('frame_complayer_b', 1, 4, place => () => row(placed(place))),
    ...series('frame_fengexian', 1, 4, place => () => strip(placed(place), 300, 6)),
    frame_shouling: 'pin_boss',
    frame_xiaoguai: 'pin_foe',
    // On this map the names ending in 2 are plain spots, while frame_shouling and frame_xiaoguai
    // without it are pins. The second argument ranks the spots: 72 for shouling, 56 for xiaoguai,
    // 40 for diren and duiyou.
    frame_diren2: () => spot(onMap.diren, 40),
    frame_duiyou2: () => spot(onMap.duiyou, 40),
    frame_shouling2: () => spot(onMap.shouling, 72),
    frame_xiaoguai2: () => spot(onMap.xiaoguai, 56),
    // The yuanbig spots are smaller than those above, 24 or 20 against 40 and more, whatever their
    // name says.
    frame_yuanbigblue: () => spot(onMap.duiyou, 24),
    frame_yuanbigred: () => spot(onMap.diren, 24),
    frame_yuanbigguai: () => spot('#c9c3ae', 20),
    frame_ziji: () => spot('#7fe0a4', 64),
    frame_boss1: 'round_yg_lion_1',
    frame_boss2: 'round_yg_serpent_1',
    frame_boss3: 'round_yg_lord_1',
    frame_boss4: 'round_yg_demon_1',
  },
  LyCrossQunYin: {
    // The number decides the outcome and the side makes no difference: 1 is the grey 负 for a loss,
    // 2 the red 胜 for a win, alike on left and right.
    frame_left1: () => label('负', '#74839c'),
    frame_right1: () => label('负', '#74839c'),
    frame_left2: () => label('胜', P.vermilion),
    frame_right2: () => label('胜', P.vermilion),
  },
  LyEliteMonster: {
    // The places of the pets' outing: blossoms by a brook, willows by a ferry, a rock in the moonlight.
    bg_paiqian0: () => meadow('peachVillage', 618),
    bg_paiqian1: () => meadow('battleRiver', 618),
    bg_paiqian2: () => meadow('moonLake', 622),
    btn_add: 'cell_add',
    btn_lock: 'cell_locked',
    ...series('frame_getD', 2, 6, grade => `card_${grade}`),
    ...series('frame_get', 2, 6, grade => () => frame(colour(grade), 164, 16)),
    frame_item1: 'quality_3',
    frame_item2: 'quality_5',
    frame_item3: 'quality_6',
    ...series('frame_skill', 2, 6, grade => () => frame(colour(grade))),
    ...series('frame_', 1, 3, grade => () => frame(colour(grade + 2))),
    ...series('pic_pedestal', 1, 3, () => 'stage'),
    ...series('pic_rank', 1, 4, medal),
    ...series('pic_vacant', 1, 4, () => vacant),
  },
  LyGoldFinger: {
    ...same(pictureNames.filter(name => name.startsWith('finger_'))),
    frame_jiahao: 'plus',
    frame_mijidi3: 'card_0',
    frame_mijidi4: 'card_back',
    frame_suipianwenhao: 'help',
  },
  LyGrabCity: {
    ...same(Object.keys(pictures).filter(name => name.startsWith('city_'))),
    ...same(['siege_crossbow', 'siege_fire']),
    ...series('frame_', 1, 3, medal),
    ...written({ word_chongzhibaota: '重置宝塔', word_qianwangxiayiceng: '前往下一层' }, 'deed'),
  },
  LyLogin: { icon_liuchang: () => spot('#7fe0a4', 40), icon_baoman: () => spot('#f5735c', 40), icon_weihu: () => spot('#a9b3ac', 40) },
  LyMagicWeapon: {
    ...series('dec_shelf', 2, 6, grade => () => strip(colour(grade), 220, 24)),
    ...series('frame_bg', 2, 6, grade => () => plate(colour(grade))),
  },
  LyMainPage: {
    frame_zuizhongjianshang: 'passive_2103',
    frame_zuizhongzengshang: 'passive_2102',
    icon_jubaopen: 'icon_treasure_bowl',
    'Icon_First Punch': 'icon_first_gift',
    Icon_bags: 'chests_bag_5',
    icon_tequanka: 'system_privilege_card',
    Icon_Record: 'system_score_pass',
    icon_wuyindao: 'icon_isle',
    icon_wudao: 'system_martial_road',
    'icon_union-beat': 'system_clan',
    icon_gongchengluedi: 'icon_siege',
    'icon_eight-wildernesses': 'icon_bahuangqiz',
    icon_strong: 'system_stronger',
    icon_friend: 'system_invitation',
    icon_fubangtongxing: 'icon_rank',
    icon_countdown: 'goods_hourglass_4',
    'icon_Sevenday-Ativity': 'icon_seven_days',
    icon_qiujianghuqu: 'icon_invitation',
    icon_chongzhipaihang: 'icon_recharge',
    activity001: 'page_left',
    // What the tables and the server call the entries of activities.
    ...same(
      ['market', 'seven_days', 'rising_star', 'celebration', 'reincarnation', 'fortune', 'retainer_trial', 'insight', 'buddies'].map(
        name => `system_${name}`,
      ),
    ),
    ...doors,
  },
  LyPalace: {
    ...written(
      Object.fromEntries(
        [
          '璇玑阁',
          '昆仑阁',
          '月桂阁',
          '丹霞阁',
          '玄铁阁',
          '月华宫',
          '瑶台宫',
          '梧桐宫',
          '云上宫',
          '琉璃宫',
          '七星宫',
          '金乌殿',
          '蓬莱殿',
          '扶桑殿',
          '乾坤殿',
        ].map((name, index) => [`word_${index + 1}`, name]),
      ),
      'treasure',
    ),
    ...same(pictureNames.filter(name => name.startsWith('word_'))),
  },
  LyPayExquisite: {
    stage: 'gift_stage',
    ...series('coupon', 1, 8, offer => () => pile('icon_voucher', offer)),
    ...series('pisces jade', 1, 8, offer => () => pile('Props-yubi', offer)),
  },
  LyPayRecharge: {
    // The scene goes in by its bare name here, as it does with meadow(), whereas recipe names
    // carry the prefix: rapidsTower in this table, scene_rapidsTower in the backgrounds.
    frame_recharge: () => outlook('充值', 'treasureVault', 700, 'ren_girl_1'),
    'frame_self selected activities': () => outlook('自选礼包', 'shopStreet', 700, 'cw_fox_1'),
    'frame_value Pack': () => outlook('超值礼包', 'festivalNight', 660, 'ren_boy_1'),
    'frame_monthly card': () => outlook('月卡', 'moonLake', 620, 'cw_hare_1'),
    frame_xiuwei: () => outlook('主线基金', 'starTerrace', 560, 'js_hero_3_1'),
    frame_fund1: () => outlook('冒险基金', 'challengePeak', 560, 'js_heroine_2_1'),
    frame_zhutang: () => outlook('筑塘基金', 'lake', 640, 'ren_ferryman_1'),
    frame_jiliuta: () => outlook('激流塔基金', 'rapidsTower', 640, 'cw_otter_1'),
  },
  LyPet: {
    btn_soul1: 'passive_2101',
    btn_soul2: 'passive_2102',
    btn_soul3: 'passive_2103',
    btn_soul4: 'passive_2104',
    ...series('frame_quality', 1, 5, grade => () => row(colour(grade + 1))),
    ...series('frame_xialvren', 1, 5, () => 'help'),
    ...series('frame', 1, 5, grade => `card_${grade + 1}`),
    ...series('qualityItem', 1, 5, grade => () => label(['凡', '良', '珍', '极', '仙'][grade - 1] ?? '', colour(grade + 1))),
    ...series('star_', 0, 8, tier => () => petStar(tier)),
    ...series('starSmall_', 0, 8, tier => () => halved(petStar(tier))),
  },
  LyPlayerInfo: series('icon_xiuxingzhu', 1, 6, kind => `icon_xiuxingzhu${kind}`),
  LyStage: Object.fromEntries(Object.keys(scenes).flatMap(name => (name.startsWith('stage_') ? [[name, `scene_${name}`]] : []))),
  LyTheurgy: {
    btn_add: 'plus',
    'frame_prop add box': 'cell_add',
    ...artsAs('f', otherForm),
    ...artsAs('y'),
    ...series('frame_dj', 1, 4, grade => () => plate(colour(grade + 1), 96, 36)),
    ...series('frame_grade', 1, 4, grade => () => plate(colour(grade + 1), 96, 36)),
    ...series('frame_draw', 1, 4, grade => `card_${grade + 1}`),
    ...series('frame_infoBg', 1, 4, grade => () => row(colour(grade + 1))),
    ...series('frame_kuang', 1, 4, grade => () => frame(colour(grade + 1))),
    ...series('frame_mj', 1, 4, grade => () => frame(colour(grade + 1))),
    ...series('frame_name', 1, 4, grade => () => row(colour(grade + 1))),
    ...series('frame_typeDi', 1, 4, grade => () => plate(colour(grade + 1), 64, 36)),
    ...series('frame_yuan', 1, 4, grade => () => ring(colour(grade + 1))),
    ...Object.fromEntries(
      ['绝学', '内功', '灵犀', '外功'].flatMap((name, type) =>
        [1, 2, 3, 4].map(grade => [`frame_sort${type + 1}${grade}`, () => label(name, colour(grade + 1))]),
      ),
    ),
    // Stands outside the series because that adds one to the grade: icon_seal1 has colour 2, and a
    // series begun at 0 would give this one colour 1 instead of 0.
    icon_seal0: () => spot(colour(0), 28),
    ...series('icon_seal', 1, 5, grade => () => spot(colour(grade + 1), 28)),
  },
  LyVein: Object.fromEntries(Object.entries(shared).filter(([name]) => /^thoughts_/.test(name))),
};

export const addressed = (packageName: string, name: string): Picture | undefined => {
  const source = packages[packageName]?.[name];
  // A string goes to the catalog and a function is called. The question mark lets an address that
  // isn't in the table pass through as undefined.
  return typeof source === 'string' ? picture(source) : source?.();
};

/** Everything that code may ask a package for. */
export const addressNames = (packageName: string): readonly string[] => Object.keys(packages[packageName] ?? {});
