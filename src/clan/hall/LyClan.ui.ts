/*
 * Lays out the courtyard: a map that scrolls sideways, with people and buildings placed on it, and
 * over it the clan's sign, the side entries and the bottom row. Positions on the map are given in
 * the picture's own pixels, and `onYard` turns them into offsets from the middle of the screen.
 * `group_clan` holds all of this as one part so that it can be hidden together. The way back and
 * the clouds lie outside it and work while it is hidden.
 */
import { air } from '../../kit/common/air.ui';
import type { LoaderStyle } from '../../kit/draft';
import {
  back,
  caption,
  column,
  entry,
  frame,
  headline,
  layout,
  loader,
  picture,
  pressable,
  row,
  shade,
  skeleton,
  text,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { crest, flag, people } from '../cells.ui';

/**
 * The texts come from the shared vocabulary where there is an entry; the side and bottom entries
 * carry theirs directly.
 */
const texts = StrVal.LYCLAN;

/** The courtyard reaches as far above and below the screen as a phone's notch and bar. */
const beyond = 90;
/**
 * At 1500 the picture is twice as wide as the 750 of the screen, which is why the map scrolls.
 * Half the height is 812, so a point at y 812 gets the offset 0 and one at 742 gets -70.
 */
const yard = { width: 1500, height: 1624 } as const;
/** Places in the courtyard's picture, from the middle of the screen, which they keep on taller ones. */
const onYard = (x: number, y: number) => ({ at: 'left', x, y: y - yard.height / 2 }) as const;

/** A name in brush letters on a board. */
const board = (words: string, sample = '') =>
  frame(
    { at: 'bottom', width: 212, height: 62 },
    picture('title', { at: 'fill' }),
    {
      title: text(words, {
        size: 34,
        brush: true,
        color: 'glow',
        spacing: 4,
        align: 'center',
        at: 'fill',
        margin: [0, 26, 4, 26],
        ...(sample ? { sample } : {}),
      }),
    },
    { img_red_point: picture('dot', { at: 'top right', x: 2, y: -6, hidden: true }) },
  );
/** A building is touched as a whole; its feet stand at `x` and `y`. */
const building = (words: string, [x, y]: readonly [number, number], [width, height]: readonly [number, number]) =>
  pressable(frame({ width, height, opaque: true }, board(words)), {
    ...onYard(x - width / 2, y + 40 - height / 2),
    press: 0.97,
    over: true,
  });

/**
 * `x` and `y` mark the middle of the figure, so half its size is taken off. The guard at 372, 742
 * with size 104 starts at 320, 690, which `onYard` turns into y -122. The style is spread last and
 * can override these values.
 */
const somebody = (look: string, x: number, y: number, size = 104, style: LoaderStyle = {}) =>
  loader({ ...onYard(x - size / 2, y - size / 2), size, through: true, ...style }, look);

/**
 * The background is listed first, then the people, then the buildings, so the places read from
 * back to front. `btn_clanMain` stands at 500, 700 and measures 360 by 330: its left edge is 500 -
 * 180 = 320, its top 700 + 40 - 165 = 575, an offset of -237. The second guard is the first one
 * mirrored by a scale of -1. The merchant starts hidden and has a board without words, since the
 * view writes his remaining time there as the title.
 */
const map = frame(
  { at: 'fill', margin: [-beyond, 0], scroll: 'horizontal' },
  { loader_spine_bg: skeleton({ ...onYard(0, yard.height / 2), ...yard, through: true, sample: 'clan_yard' }, 'cj_bangpai') },
  somebody('thumb_ren_guard_1', 372, 742),
  somebody('thumb_ren_guard_1', 628, 742, 104, { scale: [-1, 1] }),
  somebody('thumb_ren_master_1', 506, 928, 126),
  somebody('thumb_js_heroine_2_1', 640, 1046, 122),
  somebody('thumb_ren_boy_1', 1206, 1096, 112),
  somebody('thumb_ren_smith_1', 986, 1076, 128),
  somebody('thumb_cw_cat_1', 690, 1240, 92),
  {
    btn_clanMain: building(texts.STR117, [500, 700], [360, 330]),
    btn_clanTask: building(texts.STR118, [236, 980], [300, 220]),
    btn_clanShop: building(texts.STR120, [756, 1010], [240, 240]),
    btn_clanBattle: building(texts.STR116, [244, 1290], [260, 230]),
    btn_clanMerchant: pressable(
      frame({ width: 310, height: 256, opaque: true }, picture('clan_merchant', { at: 'top' }), board('', '2:14:36')),
      { ...onYard(500 - 155, 1128 - 56), press: 0.97, hidden: true },
    ),
  },
);

/**
 * The entries for applications and help start hidden and are shown once the view knows the
 * player's role and the time. Their order matters: the view moves help up to the place of
 * applications when those are hidden. `btn_close` stays outside `group_clan`, so hiding the group
 * does not hide it and the view has to block its touches separately. The clouds come last, over
 * everything else, and reach 90 beyond the screen above and below.
 */
export default layout(
  'LyClan',
  'LyClan',
  frame(
    { width: 750, height: 1334, opaque: true },
    {
      group_clan: frame(
        { at: 'fill' },
        { group_clanMap: map },
        air('petals'),
        shade(170),
        frame(
          { at: 'top left', x: 14, y: 14, width: 420, height: 124 },
          picture('tip', { at: 'fill', margin: [8, 0, 8, 56] }),
          crest({ img_flag: flag({ size: 92 }) }, 120, { x: 0, y: 2 }),
          { label_name: headline('', { x: 132, y: 16, width: 216, height: 52, size: 40, spacing: 2, align: 'left', sample: '江南渔社' }) },
          row({ x: 132, y: 72, height: 36, gap: 8 }, people(), { label_number: caption('', { width: 110, sample: '18/24' }) }),
          {
            btn_clanTitle: pressable(frame({ width: 96, height: 96 }, { icon: loader({ size: 96, sample: 'icon_mingdongtianxia' }) }), {
              at: 'right',
            }),
          },
        ),
        column(
          { at: 'top right', x: -14, y: 18, gap: 16 },
          {
            btn_clanRank: entry('icon_rank', '排名'),
            btn_clanEvolveSpeedUpReq: entry('system_stronger', '求助'),
            // Not for everybody, and not always.
            btn_clanApply: entry('icon_invitation', '申请', { hidden: true }),
            btn_clanHelp: entry('icon_recharge', '助力', { hidden: true }),
          },
        ),
        row(
          { at: 'bottom', y: -12, width: 750, height: 116, pad: [0, 24], gap: 18, justify: 'end' },
          { btn_leaveClan: entry('system_haven', '退出') },
          { btn_clanMain1: entry('icon_clan', '大殿') },
        ),
      ),
    },
    { btn_close: back({ at: 'bottom left', x: 24, y: -16 }) },
    { loader3d_join: skeleton({ at: 'fill', margin: [-beyond, 0], through: true }) },
  ),
);
