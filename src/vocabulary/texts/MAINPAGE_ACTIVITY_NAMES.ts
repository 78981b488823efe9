import { lookup } from '../shapes';

/** What the entries of the hub's activity bar are called, by `MAINPAGE_ACTIVITY`. The server names those that it makes itself. */
export const MAINPAGE_ACTIVITY_NAMES = /* @__PURE__ */ lookup({
  0: '收起',
  unfold: '展开',
  1: '首充礼',
  2: '充值',
  3: '特权卡',
  4: '商铺',
  5: '七日签到',
  6: '开服冲榜',
  10: '风云录',
  11: '限时礼包',
  12: '七日礼包',
  13: '福榜同行',
  14: '邀请好友',
  18: '武道录',
  19: '帮派单挑',
  20: '聚宝盆',
  21: '雾影岛',
  22: '八荒探秘',
  23: '我要变强',
  24: '攻城掠地',
  25: '藏经飞盘',
  26: '充值排行',
});
