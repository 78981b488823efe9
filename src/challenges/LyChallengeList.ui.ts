/*
 * Lays out the challenge list with six sample doors, each given by its title, a line on its state
 * and a picture.
 */
import { doorList } from '../kit/common/doors.ui';
import { layout } from '../kit/pieces';

export default layout(
  'LyMainPage',
  'LyChallengeList',
  doorList('挑战', [
    ['江湖擂台', '江湖令：3', 'frame_doufa'],
    ['心魔试炼', '速战次数：5', 'frame_tiaozhanyaowang'],
    ['魔教来袭', '挑战次数：3', 'frame_yishouruqin'],
    ['激流塔', '当前:3-8层', 'frame_zhenyaota'],
    ['华山论剑', '拜剑帖：8', 'frame_qunyingbang'],
    ['神匠遗迹', '第3层2关', 'frame_shengjiangyiji'],
  ]),
);
