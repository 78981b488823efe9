/*
 * Describes the screen for one greeting: a cover that takes the tap for leaving, light and effect
 * behind the holder, two title plates, the figure with its pet, the greeting line, the name row,
 * and below them what the like has earned. Names, texts and pictures come from the view at run
 * time. The view also decides whether the reward or the check box is visible.
 */
import { figure } from '../../kit/common/cells.ui';
import { caption, check, cover, frame, layout, loader, over, picture, rays, row, skeleton, text, transition, use } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { titlePlate } from '../cells.ui';

/**
 * Figure and pet both stand on the middle of their lower edge, so the figure's scale of 1.8 grows
 * up from the ground and leaves the feet in place.
 */
const standing = { pivot: [0.5, 1], through: true } as const;
/**
 * Both title plates need the very same place, because the transition fades one out (0.8 to 1.1)
 * while the other comes in (0.9 to 1.2). The second starts with alpha 0, so with a single title it
 * stays unseen.
 */
const plate = { at: 'center', y: -474, scale: 1.7 } as const;

/** A holder of a palace says thanks. */
export default layout(
  'LyPalaceLike',
  'LyPalaceLike',
  over(
    { btn_back: cover() },
    rays({ at: 'center', y: -60, size: 980, through: true }),
    picture('glow', { at: 'center', y: -40, size: 720, through: true }),
    { loader_spine: skeleton({ at: 'center', width: 2, height: 2, through: true }) },
    {
      title: transition(
        { of: 'loader_title', time: [0.8, 1.1], alpha: [1, 0], y: [0, -40] },
        { of: 'loader_title_new', time: [0.9, 1.2], alpha: [0, 1], y: [40, 0] },
      ),
      loader_title: use(titlePlate, plate),
      loader_title_new: use(titlePlate, { ...plate, alpha: 0 }),
    },
    picture('stage', { at: 'center', y: 214, width: 540, height: 167 }),
    { loader_spine_pet1: skeleton({ at: 'center', x: 212, y: 130, width: 170, height: 170, ...standing, sample: 'thumb_cw_panda_1' }) },
    {
      group_spine_ram: use(figure, {
        at: 'center',
        y: -10,
        scale: 1.8,
        ...standing,
        sample: { loader_spine_role: 'thumb_js_heroine_6_1' },
      }),
    },
    frame({ at: 'center', y: 384, width: 640, height: 136 }, picture('row_on', { at: 'fill' }), {
      label_greeting: text('', {
        at: 'fill',
        margin: [0, 30],
        size: 44,
        brush: true,
        color: 'bronze',
        spacing: 4,
        align: 'center',
        sample: '翠微赐福，豪气冲天',
      }),
    }),
    row(
      { at: 'center', y: 276, width: 460, height: 52, gap: 10, justify: 'center' },
      { loader_phase: loader({ width: 120, height: 52, sample: 'phase_5' }) },
      { label_name: caption('', { size: 34, color: 'glow', align: 'center', width: 150, sample: '沈听澜' }) },
      { label_server: caption('', { size: 24, width: 150, sample: '江南一区' }) },
    ),
    { loader_icon: loader({ at: 'center', x: -52, y: 496, size: 64, through: true }, 'icon_jade') },
    { label_stone: caption('', { at: 'center', x: 60, y: 496, size: 40, color: 'glow', width: 130, sample: '+50' }) },
    { label_tips: caption(StrVal.COMMON.STR9, { at: 'bottom', y: -92, width: 600, size: 24, align: 'center', through: true }) },
    { btn_check: check(StrVal.LYPALACE.STR14, { color: 'pale', at: 'bottom', y: -12, over: true }) },
  ),
);
