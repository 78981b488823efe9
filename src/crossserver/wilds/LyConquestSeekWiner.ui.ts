/*
 * Lays out the window of the last winners: a night scene, the clan on the left and the player on
 * the right in front of it, a ribbon above and the like button below. The controller c1 decides
 * whether the clan's group is shown; the view picks its page.
 */
import { figure } from '../../kit/common/cells.ui';
import { button, caption, close, column, controller, cover, frame, layout, loader, over, picture, ribbon, use } from '../../kit/pieces';
import { badge } from '../cells.ui';

/**
 * Shared by the four captions, so that names and servers keep the same width under both figures.
 */
const below = { align: 'center', width: 280 } as const;

/**
 * The scene and the frame with the winners are both 666 by 780 and start 20 from the top, so they
 * cover each other exactly; resize them together. Both groups start at 90 and are 680 high, which
 * puts their captions on common lines. The clan's group ends at 26 + 290 = 316 and the player's
 * begins at 300, an overlap of 16.
 */
export default layout(
  'LyConquestSeek',
  'LyConquestSeekWiner',
  over(
    { btn_back: cover() },
    {
      group_main: column(
        { at: 'center', width: 706, back: 'paper', pad: [20, 20, 36, 20], gap: 26, align: 'center', opaque: true },
        { c1: controller('won', 'none') },
        {
          group_view: frame(
            { width: 666, height: 780, clip: true },
            picture('scene_festivalNight', { at: 'top', y: -330 }),
            picture('shade', { at: 'bottom', width: 666, height: 240 }),
          ),
        },
        frame(
          { at: 'top', y: 20, width: 666, height: 780, through: true },
          {
            group_player: frame(
              { x: 300, y: 90, width: 340, height: 680 },
              picture('stage', { at: 'bottom', y: -172, width: 330, height: 102 }),
              {
                group_spine_ram: use(figure, {
                  at: 'bottom',
                  y: -222,
                  scale: 1.25,
                  pivot: [0.5, 1],
                  through: true,
                  sample: { loader_spine_role: 'thumb_js_heroine_6_1' },
                }),
              },
              { loader_phase: badge(0.9, { at: 'bottom', y: -90 }) },
              { label_name: caption('', { ...below, size: 32, color: 'glow', at: 'bottom', y: -50, sample: '沈听澜' }) },
              { label_server: caption('', { ...below, size: 24, at: 'bottom', y: -14, sample: '江南一区' }) },
            ),
            group_faction: frame(
              { x: 26, y: 90, width: 290, height: 680, on: { c1: 'won' } },
              { loader_flag: loader({ at: 'bottom', y: -212, size: 240, sample: 'icon_bahuangqiz@240' }) },
              { label_name: caption('', { ...below, size: 32, color: 'glow', at: 'bottom', y: -50, sample: '漠北商会' }) },
              { label_server: caption('', { ...below, size: 24, at: 'bottom', y: -14, sample: '塞外二区' }) },
            ),
          },
        ),
        ribbon('上届魁首', 'vermilion', { at: 'top', y: -50 }),
        { btn_close: close({ y: -30 }) },
        { btn_dianzan: button('gold', '点赞', { width: 360, height: 84 }) },
      ),
    },
  ),
);
