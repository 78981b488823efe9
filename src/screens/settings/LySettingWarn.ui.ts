/*
 * Shows a still notice about playing in moderation: a scene with two figures above four sentences,
 * closed like the other dialogs. Nothing in it depends on the player, so LySettingWarn only brings
 * it up.
 */
import { living } from '../../kit/common/figures.ui';
import { close, cover, layout, over, paper, prose, title } from '../../kit/pieces';
import { view } from '../../kit/rows';

/**
 * Shared by the four sentences, so that they keep one size and one width below the scene.
 */
const words = { size: 27, leading: 18, width: 620 } as const;

/** Rivers and lakes are far, and the day is short. */
export default layout(
  'LySetting',
  'LySettingWarn',
  over(
    { btn_close1: cover() },
    {
      group_main: paper(
        { gap: 24, pad: [60, 40, 46, 40] },
        title('适度提示'),
        { btn_close: close() },
        {
          group_view: view(
            'scene_title',
            [375, 815],
            { width: 626, height: 230 },
            living('ren_ferryman', 0.62, { at: 'bottom', x: 190 }, 'left'),
            living('cw_panda', 1, { at: 'bottom', x: -190, y: 4 }),
          ),
        },
        prose('抵制不良游戏，拒绝盗版游戏。', words),
        prose('注意自我保护，谨防受骗上当。', words),
        prose('适度游戏益脑，沉迷游戏伤身。', words),
        prose('合理安排时间，享受健康生活。', words),
      ),
    },
  ),
);
