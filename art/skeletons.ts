/**
 * The table of everything that moves: a skeleton's name, the rig behind it, and which of its animations the game
 * calls what. Figures of the battlefield look to the left: the game mirrors those on the left side.
 */

import { book } from './book';
import { mounts } from './creatures/mounts';
import { pets } from './creatures/pets';
import * as draw from './effects';
import { ascent, landed } from './effects/moments';
import { pictures } from './events';
import { lantern, raft } from './figures/boats';
import { people } from './figures/people';
import { person } from './figures/person';
import { jadeLacquer, lakeLife } from './hub';
import { icon } from './icons';
import { item } from './items';
import type { Pose, Rig, RigAnimation, RigKey } from './kit/rig';
import { cut, P, quality } from './kit/style';
import type { Effect, Tones } from './kit/types';
import { drawnFigure, figureNames, skinsOf } from './looks';
import { pieces } from './pieces';
import { backwards, fragment, from, type Member, mapped, mirrored, playing, pointAt, puppet, staying, telling, troupe } from './rigs';
import { scenes } from './scenes';
import { glyphs } from './signs/glyphs';
import { lettering } from './signs/letters';

export interface SkeletonRecipe {
  /** By skin; the first one is "1". All have the same parts and animations. */
  readonly skins: readonly Rig[];
  /** Its origin belongs in the middle of the box that shows it, and not on the middle of its lower edge. */
  readonly centered: boolean;
  /** Texture pixels a unit. */
  readonly scale: number;
}

const { effects, tones } = draw;
const sharp = 1.5;
const soft = 0.75;

/** An effect in the middle of a cell, a card, the screen. */
const middle = (rig: Rig, scale = soft): SkeletonRecipe => ({ skins: [rig], centered: true, scale });
/** Something that stands on the ground. */
const standing = (rig: Rig, scale = sharp): SkeletonRecipe => ({ skins: [rig], centered: false, scale });

const effect = (name: string): Effect => {
  const found = effects[name];
  if (!found) throw new Error(`No effect ${name}`);
  return found;
};
/** An effect with one animation under another name. */
const once = (name: string, animation: string, to = 'stand'): Rig => playing(effect(name), { [to]: animation });
/** The same without its events, where each of them would open something. */
const quiet = (rig: Rig): Rig => ({
  ...rig,
  animations: Object.fromEntries(Object.entries(rig.animations).map(([name, animation]) => [name, telling(animation)])),
});

/** Several rigs, each shown by the animation of its own name. */
const oneOf = (rigs: Readonly<Record<string, Rig>>, animation: string): Rig =>
  troupe(
    Object.fromEntries(Object.entries(rigs).map(([name, rig]) => [name, { rig }])),
    Object.fromEntries(Object.keys(rigs).map(name => [name, { [name]: animation }])),
  );

/** A background of the whole screen, with whatever moves in front of it. */
const backdrop = (
  scene: string,
  animation: string,
  inFront: Readonly<Record<string, Member & { readonly plays?: string }>> = {},
): SkeletonRecipe => {
  const picture = puppet(fragment((scenes[scene] ?? pictures[scene])?.(scene) ?? ''));
  const roles = Object.entries(inFront).map(([name, { plays = 'stand' }]) => [name, plays]);
  return middle(troupe({ scene: { rig: picture }, ...inFront }, { [animation]: Object.fromEntries([...roles, ['scene', 'still']]) }), 1);
};
const lamps = (...places: readonly (readonly [number, number, number])[]): Record<string, Member> =>
  Object.fromEntries(places.map(([x, y, scale], index) => [`lamp${index}`, { rig: lantern(`lamp${index}`), at: [x, y], scale }]));

/** Something flies to its goal, and there an effect begins. */
const shot = (missile: string, start: Pose, impact: Rig): Rig => {
  const flight = 0.4;
  const { length = 0, keys = {} } = impact.animations.animation ?? {};
  const later = Object.entries(keys).map(([part, track]) => [part, track.map(([time, ...rest]): RigKey => [flight + time, ...rest])]);
  const landed: readonly RigKey[] = [
    [0, { alpha: 0 }],
    [flight, {}, 'step'],
  ];
  const flying: readonly RigKey[] = [
    [0, start],
    [flight, {}, 'in'],
    [flight + length / 2, {}],
    [flight + length, { alpha: 0 }],
  ];
  return {
    parts: [
      { name: 'landed', at: [0, 0] },
      ...impact.parts.map(part => ({ ...part, parent: part.parent ?? 'landed' })),
      { name: 'flying', at: [0, 0], draw: missile },
    ],
    points: { center: ['landed', 0, 0] },
    animations: { animation: { length: flight + length, keys: { ...Object.fromEntries(later), landed, flying } } },
  };
};
/** As long as a man, with its head in the wall. */
const siegeArrow = `<g transform="rotate(20)" stroke="#23101c" stroke-width="5" stroke-linejoin="round">
  <path d="M-210,-7H-30V7H-210Z" fill="#b97c42"/>
  <path d="M-230,-24H-180L-160,-7H-214ZM-230,24H-180L-160,7H-214Z" fill="#e2472f"/>
  <path d="M-40,-22L14,0L-40,22L-26,0Z" fill="#c9d9de"/>
</g>`;

/** A word in brush letters that stands on a banner. */
const word = (text: string, style: Parameters<typeof lettering>[1] = 'treasure'): Rig => puppet(fragment(lettering(text, style)));
const coin = fragment(pieces.icon_coins ?? '');
const coins = draw.petals('coins', [750, 1334], 16, tones.gold);
/** Petals that fall as coins. */
const rain: Rig = { ...coins, parts: coins.parts.map(part => ({ ...part, draw: coin })) };
const heart = puppet(`<g transform="scale(3)">${glyphs.life ?? ''}</g>`);

/** Catches by quality: pulled, lifted, and the light on the piece. */
const catchOf = (grade: number): SkeletonRecipe => {
  // The plain ones are grey: their light is that of the moon, and the water stays water.
  const isPlain = grade < 2;
  const tone = [P.inkSoft, quality[grade] ?? P.gold, '#fff6d8'] as const;
  return middle(
    troupe(
      {
        light: { rig: draw.catchLight(`catch${grade}`, grade, isPlain ? '#fff0c8' : undefined) },
        water: { rig: draw.splash(`water${grade}`, isPlain ? undefined : tone), scale: 0.8 },
      },
      { lagou: { water: 'animation' }, qigou: { light: 'animation', water: 'animation' }, zhuangbei: { light: 'stand' } },
    ),
  );
};

/** A bowl that fills in three steps. */
const fillingBowl = (): Rig => {
  const bowl = effect('treasure_bowl');
  const full = bowl.animations.stand ?? { length: 2, keys: {} };
  const heap = (pose: Pose): RigAnimation => ({ ...full, keys: { ...full.keys, heap: [[0, pose]] } });
  return playing(bowl, {
    stand0: {
      length: 1,
      keys: Object.fromEntries(['heap', 'glow', 'a', 'b', 'c', 'glints'].map(part => [part, [[0, { alpha: 0 }]] as const])),
    },
    stand1: heap({ y: 16, scaleX: 0.7, scaleY: 0.5 }),
    stand2: heap({ y: 8, scaleX: 0.88, scaleY: 0.75 }),
    stand3: 'stand',
  });
};

/** The case of the supreme treasure, and chests: closed, inviting, open. */
const chest = (id: string, names: Readonly<Record<string, string | RigAnimation>>, lacquer?: Tones): Rig =>
  playing(lacquer ? draw.chest(id, lacquer) : draw.chest(id), names);
const closed: RigAnimation = {
  length: 1,
  keys: { light: [[0, { alpha: 0 }]], inside: [[0, { alpha: 0 }]], heap: [[0, { alpha: 0 }]], lid_open: [[0, { alpha: 0 }]] },
};
/** Somebody has taken what was in it. */
const emptied: RigAnimation = {
  length: 1,
  keys: { light: [[0, { alpha: 0 }]], heap: [[0, { alpha: 0 }]], lid: [[0, { alpha: 0 }]], lock: [[0, { alpha: 0 }]] },
};

/** Arrows that chase each other: it goes by itself. */
const automatic = (): Rig => {
  const whole = draw.replaced('automatic', tones.gold, 84);
  return {
    ...whole,
    parts: whole.parts.filter(part => part.name === 'arrows'),
    animations: {
      stand: {
        length: 3,
        keys: {
          arrows: [
            [0, {}],
            [3, { rotate: 360 }],
          ],
        },
      },
    },
  };
};

/** A pillar of light that breathes. */
const pillar = (): Rig => {
  const light = draw.levelUp('pillar', tones.jade, 460);
  const breath = (low: number): readonly RigKey[] => [
    [0, { alpha: low }],
    [1.2, { scaleX: 1.06 }, 'inout'],
    [2.4, { alpha: low }, 'inout'],
  ];
  return {
    ...light,
    animations: {
      stand: {
        length: 2.4,
        keys: {
          back: breath(0.6),
          front: breath(0.4),
          ground: breath(0.8),
          wave: [[0, { alpha: 0 }]],
          motes: [
            [0, { y: 40, alpha: 0 }],
            [0.6, { alpha: 0.9 }],
            [2.4, { y: -220, alpha: 0 }],
          ],
        },
      },
    },
  };
};

const shatter = effect('shield').animations.Close;
/** It closes around somebody, and stays. */
const closing: RigAnimation = {
  length: 0.4,
  keys: {
    plates: [[0, { alpha: 0 }]],
    shell: [
      [0, { scaleX: 0.3, scaleY: 0.3, alpha: 0 }],
      [0.3, {}, 'back'],
    ],
    shine: [
      [0.1, { alpha: 0 }],
      [0.4, {}],
    ],
  },
};
/** What binds the one who breaks through: it holds, trembles under each stroke, and bursts. */
const fetter = (tone: Tones, radius: number): Rig =>
  playing(draw.shield('fetter', tone, radius), {
    stand: closing,
    touch: {
      length: 0.4,
      keys: {
        plates: [[0, { alpha: 0 }]],
        shell: [
          [0, {}],
          [0.08, { scaleX: 1.08, scaleY: 0.94 }],
          [0.2, { scaleX: 0.95, scaleY: 1.06 }],
          [0.4, {}, 'out'],
        ],
        shine: [
          [0, {}],
          [0.1, { rotate: 24 }],
          [0.4, {}],
        ],
      },
    },
    open: telling(shatter),
  });

/** Light around a card of 164 x 276 that leaves its face free. */
const card = (grade: number): Rig => {
  const edge = (width: number, opacity: number, color = quality[grade] ?? P.gold): string =>
    `<path d="${cut(-82, -138, 164, 276, 16)}" fill="none" stroke="${color}" stroke-width="${width}" stroke-opacity="${opacity}"/>`;
  return puppet(edge(44, 0.08) + edge(32, 0.12) + edge(22, 0.2) + edge(12, 0.5) + edge(4, 1, '#fff6d8'));
};
const colours = { lv: 2, lan: 3, zi: 4, cheng: 5, hong: 6 };
const cards = (names: readonly (keyof typeof colours)[]): Rig =>
  oneOf(Object.fromEntries(names.map(name => [name, card(colours[name])])), 'beat');
const lights = (grades: Readonly<Record<string, number>>): Rig =>
  quiet(
    oneOf(Object.fromEntries(Object.entries(grades).map(([name, grade]) => [name, draw.catchLight(`light${grade}`, grade)])), 'animation'),
  );

const treasure = (group: Parameters<typeof item>[0], name: string, grade: number, tone: string): SkeletonRecipe =>
  middle(
    troupe(
      { light: { rig: draw.lightRays('rays', tone, 210) }, thing: { rig: puppet(fragment(item(group, name, grade))), scale: 2.6 } },
      { stand: { light: 'stand', thing: 'float' } },
    ),
    1,
  );

const someone = (name: string): Rig => person(people[name]);
/** Stamped on the banner once that is open. */
const stamped = (rig: Rig): Member => ({
  rig: playing(rig, { pop: staying({ length: 0.25, keys: {} }, rig.animations.pop) }),
  at: [0, 2],
  scale: 0.8,
});
/** A ribbon with a word for each animation. It comes in once; afterwards only what lies behind and around it moves. */
const proclaimed = (ribbon: string, words: Readonly<Record<string, Rig>>): Rig => {
  const banner = effect(ribbon);
  const { animation, stand } = banner.animations;
  return troupe(
    { banner: { rig: playing(banner, { enter: staying(animation, stand) }) }, ...mapped(words, stamped) },
    mapped(words, (_, name) => ({ banner: 'enter', [name]: 'pop' })),
  );
};
/** Letters by moonlight, for who has lost. */
const moonlit = { fill: ['#ffffff', '#bccbd0'], edge: '#1d262c', glow: '#8fa3a8', size: 92, rise: 0, gap: 0.94 } as const;

/** The raft from where one stands on it. It has no feet of its own that belong on the ground. */
const deck = (): Rig => ({ ...from(raft('hub'), pointAt(raft('hub'), 'deck')), points: {} });

const table: Readonly<Record<string, () => SkeletonRecipe>> = {
  // The hub and fishing
  /** On the plates of the activity bar, whose pictures it must not hide. */
  tx_gleam: () => middle(troupe({ gleam: { rig: draw.sparkle('gleam', tones.gold, 130), scale: 0.5 } }, { stand: { gleam: 'stand' } })),
  cj_hupan: () => standing(from(lakeLife(), [375, 1624]), 1),
  zq_heye: () => standing(playing(deck(), { stand: 'stand' })),
  diaoyu_rushui: () => middle(once('splash', 'animation')),
  jm_jinshouzhi_z: () => {
    const open = draw.chest('case').animations.open ?? closed;
    return standing(
      chest('case', { stand_1: 'stand', stand_2: 'stand_2', Open: 'open', Close: backwards(open), Stand: 'stand_2' }, jadeLacquer),
      1,
    );
  },
  jm_zhuangbei_fenjie: () => middle(once('breakdown', 'animation')),
  jm_zhuangbei_tihuan: () => middle(landed()),
  jm_zhujiemian_renwu: () => middle(draw.buttonGlow('task', 320, 56)),
  jm_zhujiemian_youjian: () => {
    const bird = effect('mail_bird');
    const flying = bird.animations.stand ?? closed;
    return middle(
      playing(bird, { stand: { ...flying, keys: { ...flying.keys, letter: [[0, { alpha: 0 }]] } }, stand_youjian: 'stand' }),
      1,
    );
  },
  jm_zhujiemian_yu: () => standing(playing(pets.carp ?? someone('girl'), { stand: 'stand' }), 1),
  jm_zjm_shengji_1: () =>
    standing(
      quiet(
        troupe(
          { gold: { rig: ascent() }, jade: { rig: draw.levelUp('jade', tones.jade) } },
          { stand: { gold: 'flare' }, jm_zjm_shengji_2: { jade: 'animation' } },
        ),
      ),
      soft,
    ),
  ui_zhujiemian_jueseshengji: () => standing(playing(ascent(), { stand: 'lift' }), soft),
  jm_zhanlizengjia: () => middle(draw.buttonGlow('power', 480, 60)),
  jm_zhanlizengjia02: () => middle(quiet(playing(draw.burst('power', tones.gold, 100), { Stand: 'animation' }))),
  jm_tongyonshengji: () => standing(quiet(once('level_up', 'animation')), soft),

  // Rewards and results
  jm_jieshuan: () => middle(proclaimed('victory', { stand_gxhd: word('恭喜获得'), stand_sl: word('旗开得胜') }), 1),
  jm_jieshuan_shibai: () => middle(proclaimed('defeat', { stand: word('再接再厉', moonlit) }), 1),
  jm_jiesuan_gonyong: () => middle(playing(effect('victory'), { stand: 'stand' }), 1),
  jm_gongyong_xingguang: () =>
    middle(
      troupe(
        { rays: { rig: effect('rays') }, stars: { rig: draw.sparkle('stars', tones.gold, 260) } },
        { stand: { rays: 'stand', stars: 'stand' } },
      ),
    ),
  ui_fanli: () => middle(draw.lightRays('rebate', '#e2694e', 120)),
  ui_fanli_light: () => middle(draw.sparkle('rebate', tones.gold, 80)),
  cj_quanping_saqian: () => middle(rain),
  cj_jiuchong_baoxiang: () =>
    standing(
      chest('tower', {
        stand_on: 'stand',
        stand_on2: 'stand',
        stand_on3: 'stand_2',
        stand_off: closed,
        stand_empty: emptied,
        open: 'open',
      }),
      1,
    ),
  ui_xiaobaoxiang: () => standing(chest('milestone', { stand_1: closed, stand_2: 'stand', stand_3: 'stand_2' }), 1),
  cj_qiyizhenbao: () => standing(chest('treasure', { stand: 'stand', atk: 'open' }, jadeLacquer), 1),
  cj_jubaopen: () => standing(fillingBowl(), 1),

  // Battle
  jm_kaishizhandou: () =>
    middle(
      quiet(
        troupe(
          {
            clouds: { rig: effect('clouds') },
            swords: { rig: effect('battle_start') },
            word: { rig: word('开战'), at: [0, 74], scale: 0.95 },
          },
          { start: { swords: 'clash', clouds: 'Close', word: 'pop' }, end: { clouds: 'open', swords: 'leave', word: 'burst' } },
        ),
      ),
      0.5,
    ),
  /** So low that the health above it can be read. */
  jm_zhandou_nengliangtiao: () => middle(draw.rage('anger', 212, 10, tones.fire, 0.42)),
  // It strikes to the left: whoever turns it says from where.
  // Forty fight at once on the field of the eight wilds: their blows leave everybody to be seen.
  jm_bahuang_daoguang: () =>
    middle(
      troupe(
        {
          own: { rig: mirrored(draw.slash('own', 6)), scale: 0.7 },
          other: { rig: mirrored(draw.slash('other', 6, tones.blood)), scale: 0.55 },
        },
        { Stand: { own: 'animation' }, Stand2: { other: 'animation' } },
      ),
    ),
  jm_bahuang_shouji: () =>
    middle(
      troupe(
        { own: { rig: draw.burst('own'), scale: 0.7 }, other: { rig: draw.burst('other', tones.blood), scale: 0.55 } },
        { Stand: { own: 'animation' }, Stand2: { other: 'animation' } },
      ),
    ),
  jm_bahuang_siwan: () =>
    middle(
      troupe(
        { own: { rig: draw.burst('own', tones.gloom, 110) }, other: { rig: draw.burst('other', tones.fire, 80) } },
        { Stand: { own: 'animation' }, Stand2: { other: 'animation' } },
      ),
    ),
  jm_miwudao_shouji: () => middle(once('burst', 'animation')),
  cj_gongcheng_fire: () => standing(once('fire', 'stand', 'animation'), soft),
  zd_gcld_shouji_1: () => middle(once('burst', 'animation', 'animation')),
  zd_gcld_xuli_1: () => middle(quiet(once('buff_up', 'animation'))),
  jm_gcld_jinen: () =>
    standing(
      troupe(
        {
          rocks: {
            rig: shot(fragment(pictures.siege_fire?.('rocks') ?? ''), { x: 190, y: -330, rotate: -200 }, effect('fire')),
            at: [0, -60],
            scale: 1.6,
          },
          arrow: { rig: shot(siegeArrow, { x: -420, y: -150 }, draw.burst('walls', tones.gold, 130)), at: [0, -110] },
        },
        { stand_1: { rocks: 'animation' }, stand_2: { arrow: 'animation' } },
      ),
      soft,
    ),

  // Curtains and backgrounds
  cj_yunwu_guochang: () => middle(once('clouds', 'cross', 'animation'), 0.5),
  jm_denglu: () =>
    // The boat lies on the painted water; its fisher is what moves.
    backdrop('title', 'stand', { fisher: { rig: someone('hero_1'), at: [-58, 366], scale: 0.46, plays: 'stand_fishing' } }),
  cj_bangpai: () => backdrop('clan_yard', 'stand'),
  cj_cuiweibang: () =>
    backdrop('challengePeak', 'Stand', { petals: { rig: draw.petals('fame', [1250, 2330], 8, tones.gold), scale: 0.6 } }),
  cj_cuiweibang_dianzan: () => middle(playing(draw.lightRays('praise', P.gold, 340), { Stand: 'stand' })),
  jm_wuyindao_bg: () => backdrop('isleDawn', 'stand'),
  jm_miji_zhuye: () => backdrop('scrollStudy', 'jm_miji_zhuye', { glints: { rig: draw.sparkle('study', tones.gold, 180), at: [0, -150] } }),
  jm_qianchui_zjm: () => middle(draw.lightRays('forge', '#f78b2d', 300)),
  jm_bangpai_duijie: () => middle(quiet(once('battle_start', 'animation', 'jm_bangpai_duijie'))),

  // Secret arts, veins, treasures
  jm_chouka: () =>
    middle(
      troupe(
        { glints: { rig: draw.sparkle('draw', tones.gold, 190) }, book: { rig: book() } },
        { start: { book: 'start' }, stand: { book: 'stand', glints: 'stand' } },
      ),
      1,
    ),
  jm_fanshu: () => middle(playing(book(), { animation: 'animation' }), 1),
  jm_feipan_shu: () => middle(playing(puppet(fragment(item('books', 'taiji', 5))), { Stand2: 'float' }), 2),
  jm_miji_feibian: () => middle(quiet(once('burst', 'animation', 'animation'))),
  jm_xiuxing_cq: () => middle(quiet(playing(draw.lightning('excite', tones.jade), { stand: 'animation' }))),
  jm_xiuxing_g: () => middle(draw.lightRays('vein', '#62c9a6', 240)),
  jm_xiuxing_qx: () => middle(once('wind', 'stand')),
  jm_xiuxing_shangzheng: () => middle(once('sparkle', 'animation', 'animation')),
  jm_xiuxing_shengji: () => standing(quiet(once('level_up', 'animation', 'xiazhen')), soft),
  jm_xiuxing_zd: () => middle(automatic()),
  jm_xiuxing_zx: () => standing(pillar(), soft),
  cj_fabaochouqu: () => middle(draw.frameGlow('supreme', 13, 300)),
  cj_fabaochouqu_bj: () => middle(draw.lightRays('supreme', '#f3b93c', 320)),
  cj_fabaochouqu_star: () => middle(draw.sparkle('supreme', tones.gold, 210)),
  cj_baoxia_liusha: () => middle(draw.petals('sand', [750, 1334], 20, tones.gold)),
  jm_zhibao_1: () => treasure('books', 'flame', 5, '#e8703a'),
  jm_zhibao_2: () => treasure('weapons', 'sword', 8, '#62aee4'),
  jm_zhibao_3: () => treasure('weapons', 'sabre', 7, '#e2a63c'),
  jm_zhibao_4: () => treasure('weapons', 'sword', 3, '#74839c'),
  jm_zhibao_5: () => treasure('books', 'wind', 5, '#a274d6'),
  jm_zb_chouqi: () => middle(cards(['lan', 'zi', 'cheng', 'hong'])),
  jm_zb_pingziguang: () =>
    middle(
      oneOf(
        Object.fromEntries((['lan', 'zi', 'cheng', 'hong'] as const).map(name => [name, draw.catchLight(name, colours[name])])),
        'stand',
      ),
    ),
  jm_qianchui_chuizi: () => standing(playing(someone('smith'), { Stand: 'stand', Attack: 'attack' })),
  jm_qianchui_shengji: () => middle(quiet(playing(draw.burst('refined', tones.fire), { animation: 'animation' }))),

  // Pets, retainers, companions
  jm_menke_biankuang_tx: () => middle(cards(['lv', 'lan', 'zi', 'cheng', 'hong'])),
  jm_menke_chouka: () => middle(quiet(playing(effect('seal'), { stand: 'stand', L: 'animation', B: 'animation' })), 1),
  jm_menke_fanpai: () => middle(lights({ 1: 2, 2: 3, 3: 4, 4: 5, 5: 6 })),
  jm_menke_shangzheng: () =>
    middle(
      quiet(
        troupe(
          { up: { rig: effect('buff_up') }, down: { rig: effect('wind') } },
          { shangzhen: { up: 'animation' }, xiazhen: { down: 'animation' } },
        ),
      ),
    ),
  jm_menkechouka_yaoyue: () => standing(playing(someone('maiden'), { stand: 'stand' })),
  jm_xialv_fanpai: () => middle(lights({ 3: 4, 4: 5, 5: 6 })),
  jm_xialv_mingpai: () =>
    middle(
      troupe(
        { violet: { rig: draw.lightRays('violet', '#a274d6', 230) }, red: { rig: draw.lightRays('red', '#f0703c', 230) } },
        { zi: { violet: 'stand' }, 'hong+cheng': { red: 'stand' } },
      ),
    ),
  jm_xialvchouka_1: () => middle(draw.frameGlow('slot', 5, 150)),
  jm_xialvchouka_2: () => middle(draw.sparkle('slot', tones.gold, 80)),
  jm_shouyou_xin: () => middle(playing(heart, { stand: 'rise' }), 1),
  jm_shuibowen: () => middle(playing(draw.ripples('pet', undefined, 120), { stand: 'stand' })),

  // Breakthrough
  dujie_1: () => standing(from(fetter(tones.gold, 130), [0, 130]), soft),
  dujie_2: () => standing(from(fetter(tones.bolt, 158), [0, 130]), soft),
  dujie_sky: () => middle(draw.stormSky('sky'), 0.5),
  dujie_thunder: () => standing(draw.heavenBolt('heaven'), soft),
  dujie_fire: () => standing(once('fire', 'stand'), soft),

  // Clan and isle
  cj_kanjiashangren: () => standing(playing(someone('merchant'), { stand_normal: 'stand', stand_1: 'idea_pose', stand_2: 'stand_poss' })),
  jm_wuyindao_denglong: () => {
    const lamp = lantern('isle');
    const swinging = lamp.animations.stand ?? closed;
    const hurried = Object.fromEntries(
      Object.entries(swinging.keys).map(([part, track]) => [part, track.map(([time, pose, ...ease]): RigKey => [time / 4, pose, ...ease])]),
    );
    return middle(playing(from(lamp, [0, 40]), { 1: 'stand', 2: { length: swinging.length / 4, keys: hurried } }), 1);
  },
  ui_biaoju_tuoguan: () => standing(playing(mounts.donkey ?? someone('boy'), { stand: 'stand', move: 'move' }), 1),
  // Each goes home, the goods behind him.
  ui_chefu_xiaoji: () => standing(playing(mirrored(someone('guard')), { move: 'move' }), 1),
  ui_chefu_xiaoji_bei: () => standing(playing(someone('bandit'), { move: 'move' }), 1),

  // Activities and the tutorial
  jm_yunshi: () => middle(playing(puppet(fragment(icon('fortune'))), { stand: 'float', start: 'shake' }), 4),
  ui_qingdian_denglong: () => middle(troupe(lamps([-290, -60, 1], [290, -90, 0.9]), { stand: { lamp0: 'stand', lamp1: 'stand' } }), 1),
  ui_qingdian_niao: () => {
    const bird = draw.mailBird('feast');
    return middle(playing({ ...bird, parts: bird.parts.filter(part => part.name !== 'letter') }, { stand: 'stand' }));
  },
  ui_qingdian_saoguang: () => middle(draw.buttonGlow('feast', 520, 90)),
  jm_xingshouyingdao_shouzi: () => middle(once('hand', 'stand'), 1),
};

/** The catch breaks through the water before it is out of it. */
const surfacing = (rig: Rig): Rig => {
  const lifted = rig.animations.fishing_over_1_2;
  if (!lifted) return rig;
  return { ...rig, animations: { ...rig.animations, fishing_over_1_2: telling(lifted, [0.08, 'wtr'], ...(lifted.events ?? [])) } };
};

/** The fishing figure of the hub looks to the right, over the water. */
const fisher = (name: string): SkeletonRecipe => ({
  skins: skinsOf(name).map(skin =>
    playing(surfacing(drawnFigure(name, skin)), {
      stand: 'stand',
      stand_fishing: 'stand_fishing',
      fishing_start_1: 'fishing_start_1',
      fishing_up_1: 'fishing_up_1',
      fishing_over_1_2: 'fishing_over_1_2',
    }),
  ),
  centered: false,
  scale: sharp,
});

const lowerBody = /^(hips|leg|shin|foot|skirt)/;
/** What a person can do besides: sit on a mount whatever else happens, and stand the tribulation. */
const trained = (rig: Rig): Rig => {
  const { ride, stand_poss, hurt, idea_pose } = rig.animations;
  if (!ride) return rig;
  const fights = Object.entries(rig.animations).filter(([name]) => !name.includes('fishing'));
  const seat = { length: ride.length, keys: Object.fromEntries(Object.entries(ride.keys).filter(([part]) => lowerBody.test(part))) };
  return {
    ...rig,
    animations: {
      ...Object.fromEntries(fights),
      seat,
      ...(stand_poss && hurt && idea_pose ? { dujie_stand: stand_poss, dujie_ing: hurt, dujie_end: idea_pose } : {}),
    },
  };
};

const fighter = (name: string): SkeletonRecipe => ({
  skins: skinsOf(name).map(skin => {
    const rig = mirrored(trained(drawnFigure(name, skin)));
    // A mount hangs from its seat, so that any rider sits right.
    return name.startsWith('zq_') ? from(rig, pointAt(rig, 'seat')) : rig;
  }),
  centered: false,
  // Pets are small among fighters, and shown three times as large where they live.
  scale: name.startsWith('cw_') ? 2 * sharp : sharp,
});

const sparks = [effect('sparkle'), draw.sparkle('sparkle', tones.jade), draw.sparkle('sparkle', tones.fire)];
/** Effects of the battlefield strike to the left; whatever they do, the blow is a "hit". */
const blow = (name: string): SkeletonRecipe => {
  // Rage burns over a fighter's own bar here, which is shorter than the one of the hub.
  const rigs = name === 'sparkle' ? sparks : [name === 'rage' ? draw.rage(name, 140, 10) : effect(name)];
  const { mount, animations } = effect(name);
  const struck = Object.fromEntries(
    Object.entries(animations).map(([animation, { events = [], ...rest }]) => [
      animation,
      { ...rest, events: events.map(([time, text]) => [time, text === 'splash' || text === 'heal' ? 'hit' : text] as const) },
    ]),
  );
  return {
    skins: rigs.map(rig => mirrored({ ...rig, animations: struck })),
    centered: mount !== 'bottom' && mount !== 'ground',
    scale: soft,
  };
};

const heroes = Object.keys(people).filter(name => name.startsWith('hero'));
const recipes = new Map<string, () => SkeletonRecipe>([
  ...Object.entries(table),
  ...Array.from({ length: 17 }, (_, grade) => [`diaoyu_${grade}jie`, () => catchOf(Math.min(15, grade))] as const),
  ...heroes.map(name => [`dy_${name}`, () => fisher(`dy_${name}`)] as const),
  ...figureNames.map(name => [name, () => fighter(name)] as const),
  ...Object.keys(effects)
    .filter(name => name !== 'clouds')
    .map(name => [`tx_${name}`, () => blow(name)] as const),
]);

export const skeletonNames: readonly string[] = [...recipes.keys()];
export const skeleton = (name: string): SkeletonRecipe | undefined => recipes.get(name)?.();
