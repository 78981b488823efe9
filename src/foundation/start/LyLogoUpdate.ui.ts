/*
 * Lays out the screen that shows the progress of a download, over the same `dawn` picture as other
 * first screens, so that the background does not jump when one follows another.
 */
import { frame, layout, picture, text } from '../../kit/layout';
import { bar, caption, shade } from '../../kit/pieces';
import { dawn } from './dawn';

/**
 * Text, bar and notice are placed from the bottom edge, where a negative `y` moves up: the text at
 * 240 stands above the bar at 204, and the notice at 50 below both.
 */
export default layout(
  'LyLogoUpdate',
  'LyLogoUpdate',
  frame(
    { width: 750, height: 1334, opaque: true },
    dawn(),
    shade(420),
    picture('logo', { at: 'top', y: 104, width: 690 }),
    picture('toast', { at: 'bottom', y: -34, width: 750, height: 160 }),
    {
      label_text: caption('', {
        at: 'bottom',
        y: -240,
        width: 690,
        align: 'center',
        sample: '建议使用WIFI，正在下载资源(1.50 MB / 3.00 MB)',
      }),
      bar_loading: bar('gold', { at: 'bottom', y: -204, width: 560, ground: 'scenery', shows: 'percent', value: 100 }),
      label_notice: text('', {
        size: 22,
        color: '#c9dcd4',
        align: 'center',
        leading: 8,
        fit: 'wrap',
        at: 'bottom',
        y: -50,
        width: 700,
        sample:
          '《健康游戏忠告》\n抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。\n适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。本网络游戏适合年满16岁以上的用户健康使用;请您确定已如实进行实名注册',
      }),
      label_version: text('', { size: 22, color: '#c9dcd4', at: 'bottom left', x: 20, y: -4, width: 500, sample: '10010-1-13092-3.47.9' }),
    },
  ),
);
