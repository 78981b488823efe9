/*
 * Lays out a tall 750 x 1334 screen around one upright axis near x = 375: the treasure hangs
 * above, a dashed trail leads down, and the case waits below. For example, `loader_spine_main` has
 * its middle at 230 + 291 / 2, about 375, and `loader_spine` at 215 + 160 = 375, so moving one
 * piece sideways breaks the line. The names given to the pieces are the handles by which code
 * reaches them; unnamed pieces are scenery.
 */
import { caption, frame, layout, picture, ribbon, scene, shade, shape, skeleton } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { called, slogan } from './cells.ui';

/**
 * Effects get a spot of 2 x 2 and not an area, so x and y say where their origin lies. At 375, 410
 * that is the middle of the treasure, since 264 + 291 / 2 is about 410.
 */
const effect = { width: 2, height: 2, through: true } as const;
/**
 * The pairs mirror each other about the middle: at x = 92 and size 150 the partner stands at 750 -
 * 92 - 150 = 508. The larger rows are set by eye, a few units off that sum.
 */
const guest = (who: string, x: number, y: number, size: number) => picture(who, { x, y, size, through: true });

/** The treasure comes down before everybody; the player lays it into its case. */
export default layout(
  'LyGoldFinger',
  'LyGoldFingerSucc',
  frame({ width: 750, height: 1334, opaque: true }, scene('scene_palaceOfFame'), shade(160), {
    group_main: frame(
      { at: 'center', width: 750, height: 1334 },
      { loader_spine_bj: skeleton({ at: 'center', ...effect }) },
      // Friends on both sides of the carpet, the nearer the larger.
      guest('thumb_ren_maiden_1', 92, 700, 150),
      guest('thumb_ren_scholar_1', 508, 700, 150),
      guest('thumb_js_hero_4_1', 34, 790, 190),
      guest('thumb_js_heroine_4_1', 530, 790, 190),
      guest('thumb_cw_panda_1', 4, 912, 168),
      guest('thumb_cw_fox_1', 580, 912, 168),
      picture('rays', { size: 980, x: -115, y: -90, alpha: 0.9, through: true }),
      picture('glow', { size: 620, x: 65, y: 90, through: true }),
      ribbon('至尊出世', 'vermilion', { at: 'top', y: 26, through: true }),
      { loader_name: called('finger_2_2', { x: 210, y: 136 }) },
      slogan('侠侣尽在我手', { x: 656, y: 190 }),
      // The way down into the case.
      frame(
        { x: 369, y: 600, width: 12, height: 260, through: true },
        ...[0, 1, 2, 3, 4].map(step =>
          shape({ x: 0, y: step * 58, width: 12, height: 28, radius: 6, color: 'glow', opacity: 0.85 - step * 0.1, through: true }),
        ),
      ),
      { loader_spine: skeleton({ x: 215, y: 820, width: 320, height: 320, through: true, sample: 'sample_case' }) },
      { bounds: shape({ x: 125, y: 250, width: 500, height: 860, through: true }) },
      { loader_spine_frame: skeleton({ x: 375, y: 410, ...effect }) },
      { loader_spine_main: skeleton({ x: 230, y: 264, width: 291, height: 291, sample: 'weapons_sword_8' }) },
      { loader_spine_star: skeleton({ x: 375, y: 410, ...effect }) },
      { loader_spine_burst: skeleton({ x: 375, y: 1020, ...effect }) },
      {
        label_desc: caption(StrVal.LYGOLDFINGER.STR31, {
          size: 34,
          color: 'glow',
          align: 'center',
          at: 'bottom',
          y: -120,
          width: 600,
          through: true,
        }),
      },
      { img_hand: picture('hand', { x: 205, y: 424, size: 340, through: true }) },
    ),
  }),
);
