import { loader, text } from '../kit/layout';

/** The picture behind the first screens: it stays in its place while they follow each other, its boat above all buttons. */
export const dawn = () => loader({ at: 'center', y: -70, width: 750, height: 1624, fit: 'none', through: true }, 'scene_title');

/** How to play without harm, in the same place on all screens that load. */
export const advice = () =>
  text('', {
    size: 22,
    color: '#c9dcd4',
    align: 'center',
    valign: 'middle',
    leading: 8,
    fit: 'wrap',
    at: 'bottom',
    y: -50,
    width: 700,
    sample:
      '《健康游戏忠告》\n抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。\n适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。本网络游戏适合年满16岁以上的用户健康使用;请您确定已如实进行实名注册',
  });
