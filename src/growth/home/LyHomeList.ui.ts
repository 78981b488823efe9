/*
 * Lays out the home view as a door list with six sample rows of name, status text and frame
 * picture.
 */
import { doorList } from '../../kit/common/doors.ui';
import { layout } from '../../kit/pieces';

export default layout(
  'LyMainPage',
  'LyHomeList',
  doorList('家园', [
    ['龙门镖局', '闲置镖师：2', 'frame_longmenbiaoju'],
    ['装备精炼', '锤炼阶级 12段', 'frame_qianchuibailian'],
    ['兽友', '剩余体力：6', 'frame_shouyou'],
    ['翠微榜', '', 'frame_xiangong'],
    ['百相阁', '', 'frame_baixiangge'],
    ['行囊', '', 'frame_xingnang'],
  ]),
);
