/*
 * Describes the battle screen as nested frames and hands out four layouts: the full screen, a
 * fighter for either side, and the box a boss leaves. Both fighters come from one builder, so
 * their parts carry the same names and can be filled alike. The full screen holds only loaders
 * where fighters will stand, with a frame for effects listed after them. Listing order is drawing
 * order here, so moving an entry changes what covers what. Parts marked hidden take no room in
 * this order but wait for code to show them.
 */
import {
  bar,
  button,
  caption,
  controller,
  cover,
  frame,
  group,
  layout,
  list,
  loader,
  measured,
  picture,
  pressable,
  ribbon,
  round,
  shape,
  skeleton,
  text,
  title,
  touch,
} from '../../kit/pieces';

/**
 * The health bar, the anger bar, the name and the row of buffs all take this width, so that they
 * line up above the figure. Inside the health bar a margin of 4 leaves 224 by 30, the same for
 * `lost` and `bar`; `lost` comes first, so it shows only where `bar` no longer covers it.
 */
const barWidth = 232;
/** Health, with what was just lost still glowing behind its end. */
const health = (look: string) =>
  measured(
    frame(
      { width: barWidth, height: 38 },
      picture('bar_back', { at: 'fill' }),
      { lost: picture('bar_gold', { at: 'fill', margin: 4 }) },
      { bar: picture(look, { at: 'fill', margin: 4 }) },
      { title: caption('', { size: 26, align: 'center', at: 'fill', sample: '38.20万' }) },
    ),
    { value: 100, at: 'top', y: 78 },
  );
/**
 * The anger bar's back and its skeleton share this place, so they cover the same strip. `as const`
 * keeps `at` the literal 'bottom' instead of widening it to a plain string.
 */
const angerPlace = { at: 'bottom', width: barWidth, height: 18 } as const;
/**
 * Brings no back of its own: `img_anger_back` is a separate part and must stay listed before it,
 * or the back would cover the gold. The margin of 3 leaves a fill of 226 by 12.
 */
const anger = measured(frame({ width: barWidth, height: 18 }, { bar: picture('bar_gold', { at: 'fill', margin: 3 }) }), { at: 'bottom' });

/**
 * Mount and rider use the same description, with the pivot at the middle of the lower edge, so
 * both grow and shrink from the feet. The mount is listed first and therefore lies behind the
 * rider.
 */
const figure = skeleton({ at: 'fill', pivot: [0.5, 1], anchor: true });

/** A fighter or pet. Its feet stand on the middle of the lower edge. */
const fighter = (name: string, look: string) =>
  layout(
    'LyBattleMain',
    name,
    frame(
      { width: 320, height: 400 },
      {
        img_shadow: shape({
          at: 'bottom',
          y: 13,
          width: 26,
          height: 26,
          radius: 13,
          scale: [5, 1],
          color: 'black',
          opacity: 0.26,
          through: true,
        }),
      },
      { group_spine_ram: frame({ at: 'fill', pivot: [0.5, 1] }, { loader_spine_mount: figure, loader_spine_role: figure }) },
      {
        group_topui: frame(
          { at: 'top', width: barWidth, height: 136, pivot: [0.5, 1], anchor: true },
          { label_name: caption('', { size: 26, align: 'center', at: 'top', y: 38, width: barWidth, fit: 'cut', sample: '铁面都统' }) },
          {
            list_bufficon: list(frame({ width: 34, height: 34 }, { loader_icon: loader({ at: 'fill', sample: 'buff_101' }) }), {
              arrange: 'row',
              at: 'top',
              width: barWidth,
              height: 34,
              gap: 4,
              align: 'center',
              scroll: false,
            }),
            bar_blood: health(look),
            img_anger_back: picture('bar_back', angerPlace),
            bar_anger: anger,
            loader_spine_anger: skeleton(angerPlace),
          },
        ),
      },
    ),
  );
/**
 * The two sides differ only in the layout's name and in the picture of the health bar. A part
 * added to `fighter` reaches both.
 */
export const own = fighter('group_object', 'bar_jade');
export const foe = fighter('group_object_foe', 'bar_vermilion');

/** What a beaten boss leaves. */
export const box = layout('LyBattleMain', 'group_box', frame({ width: 76, height: 76 }, picture('chest_closed', { at: 'fill' })));

/** Where a fighter or pet stands, from the middle of the screen; the figure in the gallery looks the way it will. */
const place = (x: number, y: number, scale: number, sample: string) =>
  loader({ at: 'center', x, y: y - 140, width: 240, height: 280, pivot: [0.5, 1], anchor: true, scale, valign: 'bottom', sample });

/** Who stands nearer is drawn later. The right side belongs to the defender. */
const places = {
  init_entity2: place(165, 252, 1.4, 'thumb_ren_general_1'),
  init_entity3: place(-165, 252, 1.4, 'thumb_js_hero_3_1'),
  init_entity0: place(282, 372, 1.25, 'thumb_yg_wolf_1'),
  init_entity1: place(-282, 372, 1.25, 'thumb_cw_fox_1'),
  init_entity4: place(124, 404, 1.25, 'thumb_yg_wolf_1'),
  init_entity5: place(-124, 404, 1.25, 'thumb_cw_owl_1'),
};

/** The ground keeps its place under the fighters on every screen. It is drawn larger than the screen, which may tremble. */
const ground = loader({ at: 'center', y: 32, width: 862, height: 1868, fit: 'cover', through: true, sample: 'bg_bridge' });

/** Retainers wait at the foot of the screen, three a side. */
const head = (x: number) =>
  frame(
    { at: 'bottom left', width: 84, height: 84, x, y: -144, hidden: true },
    { loader_back: loader({ at: 'fill' }), loader_icon: loader({ size: 64, sample: 'round_ren_monk_1' }) },
    picture('head_0', { width: 100, height: 100 }),
    { btn_frame: touch() },
  );

/**
 * The bar ends at 600 of 702, and the skeleton and the count begin at 702 - 84 = 618, which leaves
 * a gap of 18. Chest, skeleton and count share the lower right corner; the count is listed last so
 * that it stays readable on top.
 */
const boss = frame(
  { at: 'top', y: 132, width: 702, height: 120, hidden: true },
  {
    label_boss: caption('', { size: 28, align: 'center', at: 'top', width: 500, sample: '铁面都统' }),
    bar_bloodboss: bar('vermilion', { at: 'bottom left', y: -20, width: 600, height: 44, ground: 'scenery' }),
  },
  {
    img_box: picture('chest_closed', { at: 'bottom right', height: 84 }),
    loader_spine_box: skeleton({ at: 'bottom right', width: 84, height: 84 }),
    label_count: caption('0', { at: 'bottom right', width: 84, align: 'center', size: 30 }),
  },
);

/** Shows how fast the battle runs. */
const speed = pressable(
  frame({ width: 176, height: 76 }, { speed: controller(3) }, picture('button_paper', { at: 'fill' }), {
    title: text('1 倍速', {
      size: 32,
      bold: true,
      align: 'center',
      at: 'fill',
      margin: [0, 14, 7, 14],
      change: { speed: { 1: { text: '2 倍速' }, 2: { text: '3 倍速' } } },
    }),
  }),
  { at: 'bottom left', x: 24, y: -30 },
);

/**
 * `btn_back` lies under everything else, so it gets only the taps that nothing above it takes. The
 * flash starts visible but with alpha 0, while the mask starts hidden; both reach 90 beyond the
 * upper and lower edge. The heads come after the mask and so stay visible over it. Their places
 * mirror each other: 24, 120 and 216 on the left, and on the right 750 - 84 - 24 = 642, then 546
 * and 450.
 */
export default layout(
  'LyBattleMain',
  'LyBattleMain',
  frame(
    { width: 750, height: 1334, opaque: true },
    { btn_back: cover() },
    {
      group_main: frame(
        { at: 'fill' },
        { loader_back: ground },
        { group_battle: frame({ at: 'fill' }, { group_iner_ctn: frame({ at: 'fill' }, places), group_iner_eft: frame({ at: 'fill' }) }) },
        group(
          'group_round',
          frame(
            { at: 'top', y: 16, width: 320, height: 76 },
            { label_round: title('第6/15回合', { size: 40, spacing: 4, y: 0, width: 320 }) },
          ),
        ),
        { label_break: caption('点击空白区域跳过战斗。', { size: 24, at: 'top', y: 92, width: 600, align: 'center' }) },
        { group_progressboss: boss },
        {
          img_play_firstpay: frame(
            { at: 'top', y: 136, width: 320, height: 66, hidden: true },
            ribbon('首充即得', 'vermilion', { at: 'fill', size: 38, width: 320, height: 66 }),
          ),
        },
        {
          btn_speed: speed,
          btn_skip: button('night', '跳 过', { at: 'bottom right', x: -24, y: -30, width: 176, height: 76 }),
          btn_replay: round('play', { at: 'bottom', x: -50, y: -32, hidden: true }),
          btn_detail: round('help', { at: 'bottom', x: 50, y: -32, hidden: true }),
        },
        { graph_flash: shape({ at: 'fill', margin: [-90, 0], color: '#fff3d0', alpha: 0, through: true }) },
        { graph_mask: shape({ at: 'fill', margin: [-90, 0], color: 'night', hidden: true }) },
        {
          group_start: frame(
            { at: 'fill' },
            {
              group_head6: head(642),
              group_head7: head(24),
              group_head8: head(546),
              group_head9: head(120),
              group_head10: head(450),
              group_head11: head(216),
            },
            { loader_spine: skeleton({ at: 'center', width: 2, height: 2, through: true }) },
          ),
        },
      ),
    },
  ),
);
