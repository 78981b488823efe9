/** Cells that screens of all features show. They are filled by the functions of the same things in `shared/ui/`. */
import type { BoxStyle } from '../draft';
import {
  caption,
  column,
  controller,
  frame,
  group,
  haloed,
  layout,
  loader,
  name,
  numbered,
  picture,
  round,
  row,
  skeleton,
  text,
  touch,
} from '../pieces';

/** The glow of rare things, around the whole cell. */
const glow = skeleton({ x: 0, y: 0, width: 112, height: 112, through: true });

const item = frame(
  { width: 112, height: 112 },
  {
    loader_back: loader({ size: 112, sample: 'quality_3' }),
    loader_icon: loader({ size: 112, sample: 'goods_tea_4' }),
    loader_spine_item: glow,
  },
  {
    img_count: picture('shade', { at: 'bottom', y: -8, width: 94, height: 30, alpha: 0.5 }),
    label_count: caption('', { size: 28, align: 'right', at: 'bottom right', width: 98, x: -8, y: -7, sample: '240' }),
    btn_frame: touch(),
  },
);

/** Any item with its number: filled by `setUIGroupItem`. */
export const itemCell = layout('CCommon', 'GroupItem', item);

/** The same with the item's name below: on paper, and in the rays around what was won. */
export const namedItemCell = layout(
  'CCommon',
  'GroupItem2',
  column({ width: 132, gap: 10, align: 'center' }, item, { label_name: text('', { size: 24, sample: '云雾茶' }) }),
);
export const wonItemCell = layout(
  'CCommon',
  'GroupItemWon',
  column({ width: 132, gap: 10, align: 'center' }, item, { label_name: caption('', { size: 24, sample: '云雾茶' }) }),
);

const starStep = 19;
/** As many stars as the page says, always in the middle. */
const star = (index: number) =>
  loader(
    {
      size: 26,
      x: 5 + (index - 1) * starStep,
      y: -8,
      on: { con_star: [0, 1, 2, 3, 4].slice(index - 1) },
      change: { con_star: Object.fromEntries([0, 1, 2, 3, 4].map(page => [page, { x: ((4 - page) * starStep) / 2 }])) },
    },
    'star_gold',
  );

/** A piece of equipment with its level and stars: filled by `setUIGroupEquip`. */
export const equipCell = layout(
  'CCommon',
  'GroupEquip',
  frame(
    { width: 112, height: 112 },
    {
      loader_back: loader({ size: 112, sample: 'quality_5' }),
      loader_icon: loader({ size: 112, sample: 'equipment_headwear_5' }),
      loader_spine_item: glow,
    },
    {
      label_solt: caption('', { size: 22, at: 'top left', width: 60, x: 9, y: 14, sample: '冠帽' }),
      label_count: caption('', { size: 22, align: 'right', at: 'bottom right', width: 72, x: -9, y: -8, sample: '31级' }),
      group_star: frame({ at: 'top', width: 112, height: 26 }, { con_star: controller(5) }, numbered('img_star', 1, 5, star)),
      btn_frame: touch(),
    },
  ),
);

/** The head of a retainer: filled by `setUIEliteItem`. */
export const eliteCell = layout(
  'CCommon',
  'GroupElite',
  frame(
    { width: 112, height: 112 },
    { loader_back: loader({ size: 112 }, 'quality_4'), loader_icon: loader({ size: 102 }), btn_frame: touch() },
  ),
);

/** A player's round portrait in the frame that the player wears. */
export const playerHead = layout(
  'CCommon',
  'GroupHead',
  frame(
    { width: 160, height: 160 },
    { loader_icon: loader({ size: 102, sample: 'round_js_hero_3_1' }), loader_frame: loader({ size: 160 }, 'head_1') },
  ),
);

/** What something costs, and how much of it there is: filled by `setNeedItemGroup`. */
export const costCell = layout(
  'CCommon',
  'GroupCost',
  row(
    { height: 52, gap: 8 },
    {
      loader_item: loader({ size: 52, sample: 'icon_berry' }),
      label_number: name('', { ...haloed, size: 28, markup: true, width: 150, sample: '86/60' }),
    },
  ),
);

/** A player's title, or the phase for who wears none: filled by `setTitleIconByTitleId`. */
export const titleBadge = layout(
  'CCommon',
  'GroupTitle',
  frame(
    { width: 220, height: 108 },
    {
      loader_phase: loader({ width: 220, height: 64, sample: 'phase_3' }),
      loader_ch: loader({ width: 220, height: 64 }),
      // A gleam on the right end.
      loader3d_ch: skeleton({ width: 220, height: 54, at: 'top', x: 90, y: 27 }),
    },
  ),
);

/** A player on a mount, or on foot. The feet stand at the middle of the lower edge. */
export const figure = layout(
  'CCommon',
  'group_spine_ram',
  frame(
    { width: 320, height: 400 },
    { loader_spine_mount: skeleton({ at: 'fill' }), loader_spine_role: skeleton({ at: 'fill', sample: 'thumb_js_hero_3_1' }) },
  ),
);

/** What a passive skill of a pet looks like, for cells that show more than it. */
export const petBuff = (style: BoxStyle = {}) =>
  frame(
    { width: 150, height: 84, ...style },
    { img_quality: loader({ at: 'fill', fit: 'stretch', sample: 'ui://CCommon/frame_fangkuaidi2' }) },
    { title: caption('', { size: 26, align: 'center', at: 'fill', margin: [0, 14], sample: '以静制动' }) },
    group(
      'group_level',
      row(
        { at: 'bottom right', height: 28, pad: [0, 8], x: 4, y: 6, back: 'count' },
        { label_level: text('', { size: 22, bold: true, color: 'cream', align: 'center', width: 28, sample: '3' }) },
      ),
    ),
    { img_wenhao: picture('help', { size: 48, hidden: true }), img_add: picture('plus', { size: 48, hidden: true }) },
  );

/** A passive skill of a pet, or the place for one: filled by `onPetQualityItem`. */
export const petBuffCell = layout('CCommon', 'GroupPetBuff', petBuff({ opaque: true }));

/** How much a purchase gives back. */
export const rebateBadge = layout(
  'CCommon',
  'GroupRebate',
  row(
    { back: 'tag_vermilion', height: 36, width: 104, pad: [0, 10] },
    { label_rebate: text('', { size: 22, bold: true, color: 'cream', align: 'center', grow: 1, sample: '返 120' }) },
  ),
);

/** A number chosen by pressing: less, the number, more. */
export const stepper = layout(
  'CCommon',
  'GroupStepper',
  row(
    { gap: 12, height: 72 },
    { btn_reduct: round('minus') },
    row({ back: 'input', width: 120, height: 60 }, { label_count: name('1', { align: 'center', grow: 1 }) }),
    { btn_add: round('plus') },
  ),
);
