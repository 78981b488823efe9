/*
 * Lays out the study: four slots around two figures, the tabs with the list of idle arts below,
 * and the ways out at the foot. `LyTheurgy.ts` finds its parts by the names given here and takes
 * their types from this layout, so a part is renamed in both places.
 */
import { air } from '../../kit/common/air.ui';
import { artCell, artSlot } from '../../kit/common/arts.ui';
import {
  back,
  button,
  column,
  foot,
  frame,
  help,
  layout,
  list,
  numbered,
  picture,
  row,
  scene,
  shade,
  skeleton,
  tabs,
  text,
  use,
} from '../../kit/pieces';
import { banner, empty, hall, inside } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYTHEURGY;

/**
 * Each row holds kind, name, icon, grade and level, in the order in which `slot` unpacks it. `as
 * const` keeps the rows as tuples, so the grade remains a number to reckon with.
 */
const worn = [
  ['绝', '万剑归宗', 'sword', 5, '62'],
  ['内', '听风诀', 'wind', 4, '48'],
  ['灵', '飞燕步', 'swallow', 3, '32'],
  ['外', '叠浪掌', 'wave', 4, '40'],
] as const;
/** A worn art at its place in the study. */
const slot = (index: number) => {
  // An index beyond the four rows falls back to the first.
  const [kind, words, icon, grade, level] = worn[index] ?? worn[0];
  // Even places stand left and odd ones right, the first two in the upper row: place 2 lies at 36,
  // 204 and place 3 at 564, 204. Picture names count one lower than the grade, so grade 5 takes
  // `books_sword_4`.
  return use(artSlot, {
    x: index % 2 ? 564 : 36,
    y: index < 2 ? 0 : 204,
    sample: {
      label_partName: kind,
      label_name: words,
      loader_icon: `books_${icon}_${grade - 1}`,
      label_stage: level,
      loader_part: `ui://LyTheurgy/frame_yuan${grade - 1}`,
      loaer_stage: `ui://LyTheurgy/frame_grade${grade - 1}`,
    },
  });
};

/**
 * Unlike in `slot`, the quality goes into the picture names unchanged: 'wave' with quality 4 gives
 * `scrolls_wave_4`.
 */
const art = (label_name: string, icon: string, quality: number, level: number) => ({
  label_name,
  loader_icon: `scrolls_${icon}_${quality}`,
  loader_dikuang: `ui://LyTheurgy/frame_name${quality}`,
  loader_qua: `ui://LyTheurgy/frame_kuang${quality}`,
  loader_grade: `ui://LyTheurgy/frame_dj${quality}`,
  label_grade: `${level}级`,
});
/**
 * Ordered by falling quality, as the view sorts its shelves.
 */
export const arts = [
  art('千帆过尽', 'wave', 4, 25),
  art('钓尽星河', 'swallow', 4, 12),
  art('赤焰刀', 'flame', 3, 20),
  art('揽月手', 'palm', 3, 8),
  art('步步莲', 'lotus', 2, 25),
  art('斜燕穿帘', 'swallow', 2, 1),
  art('劈柴刀法', 'sword', 1, 10),
  art('拍浪掌', 'palm', 1, 1),
  art('石子连珠', 'fist', 1, 1),
  art('甩竿诀', 'wave', 1, 1),
];

/**
 * Slots `loader_use0` to `loader_use3` and tabs `btn_0` to `btn_3` have to run in the same order:
 * the view takes the place of either as the art's type less one.
 */
export default layout(
  'LyTheurgy',
  'LyTheurgy',
  hall(scene('scene_scrollStudy', { margin: [-400, 0, -90, 0] }), {
    main: inside(
      { gap: 0 },
      // It brings the study along, and has to lie over the one behind it.
      { loader_3d_effect: skeleton({ at: 'center', y: -155, width: 2, height: 2, scale: 1.123, through: true }) },
      air('petals'),
      shade(240),
      banner({ title: { label_title: text(texts.STR1) }, rules: { btn_what: help() } }),
      frame(
        { at: 'center', y: -342, width: 750, height: 430 },
        picture('thumb_ren_master_1', { size: 250, at: 'bottom', x: -92, y: 34 }),
        picture('thumb_js_heroine_3_1', { size: 240, at: 'bottom', x: 92, y: 38 }),
        numbered('loader_use', 0, 3, slot),
      ),
      column(
        { width: 702, gap: 0 },
        tabs('con_type', { btn_0: '绝学', btn_1: '内功', btn_2: '灵犀', btn_3: '外功' }),
        frame(
          { width: 702, height: 556 },
          {
            list_theurgy: list(artCell, {
              at: 'fill',
              back: 'well',
              columns: 4,
              gap: [16, 12],
              pad: [18, 16],
              align: 'center',
              sample: arts,
            }),
          },
          { img_no: empty('这一门没有闲着的秘籍', { things: ['books_sword_4', 'scrolls_palm_3', 'books_wave_5', 'scrolls_wind_2'] }) },
        ),
      ),
      foot(
        { btn_close: back() },
        row(
          { gap: 20 },
          {
            btn_group: button('paper', texts.STR3, { width: 200, height: 84 }),
            btn_draw: button('gold', texts.STR2, { width: 300, height: 84 }),
          },
        ),
      ),
    ),
  }),
);
