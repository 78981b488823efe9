/**
 * Labels for tasks, gifts and a count of insights made.
 */
export const LYPSYCHICINSIGHT = {
  STR1: '任务',
  STR2: '神脉',
  STR3: '礼包',
  STR4: '活动时间',
  STR5: '累计参悟:{0}次',
  STR6: '前往藏经阁',
};
