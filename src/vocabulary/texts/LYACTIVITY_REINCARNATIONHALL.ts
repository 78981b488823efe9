/**
 * Texts of the hall's tasks and gifts; STR5 shows reward rounds as {0}/{1}.
 */
export const LYACTIVITY_REINCARNATIONHALL = {
  STR1: '任务',
  STR2: '礼包',
  STR3: '{0}后结束',
  STR4: '当前进度',
  STR5: '奖励轮次：{0}/{1}',
};
