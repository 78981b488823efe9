/**
 * Texts of a ranking by spending; STR10 takes the rank, then the minimum spent.
 */
export const ACTIVITY_OPENRANK = {
  STR1: '排名',
  STR2: '玩家积分',
  STR3: '奖励',
  STR4: '已结束',
  STR5: '剩余时间：{0}',
  STR6: '开启倒计时：{0}',
  STR7: '前往',
  STR8: '实时冲榜',
  STR9: '福榜日志',
  STR10: '上榜前{0}需要消费代金券≥{1}',
  STR11: '今日消费:{0}',
  STR12: '未上榜',
};
