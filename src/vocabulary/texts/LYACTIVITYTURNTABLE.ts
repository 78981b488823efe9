/**
 * Texts of the turntable; STR5 states a permanent purchase limit, STR6 a daily one.
 */
export const LYACTIVITYTURNTABLE = {
  STR1: '{0}后结束',
  STR2: '活动结束',
  STR3: '免费{0}',
  STR4: '已抵达累计大奖，领取全部奖励，开启新一轮！',
  STR5: '永久限购：{0}',
  STR6: '每日限购：{0}',
  STR7: '免 费',
};
