/*
 * Places the name field and the start button near the bottom of the title scenery, under the keys
 * that LyLoginCreateRole reads.
 */
import { layout } from '../kit/layout';
import { button, field, scenery, shade } from '../kit/pieces';

export default layout(
  'LyLoginCreateRole',
  'LyLoginCreateRole',
  scenery('scene_title', shade(420), {
    input_name: field('请输入昵称', { width: 440, align: 'center', at: 'bottom', y: -220, height: 72 }),
    btn_create: button('gold', '开始', { width: 440, height: 104, size: 46, at: 'bottom', y: -90 }),
  }),
);
