/**
 * Texts of the celebration's exchange, tasks and gifts; STR7 states a permanent purchase limit.
 */
export const LYACTIVITY_OPENCELEBARATION = {
  STR1: '兑换',
  STR2: '任务',
  STR3: '礼包',
  STR4: '前往',
  STR5: '领取',
  STR6: '已完成',
  STR7: '永久限购：{0}',
  STR8: '售罄',
  STR9: '庆典积分：{0}',
  STR10: '活动结束：{0}',
};
