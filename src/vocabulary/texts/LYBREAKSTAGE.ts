/**
 * Texts of the level-cap breakthrough; STR9 to STR11 name running, claimable and completed tasks.
 */
export const LYBREAKSTAGE = {
  STR1: '{0}\n级',
  STR2: '+{0}',
  STR3: '达成下列所有条件且经验足够时方可晋升！',
  STR4: '[size=42]武[/size]境突破',
  STR5: '等级上限',
  STR6: '突破',
  STR7: '请先领取任务奖励',
  STR8: '条件不足',
  STR9: '进行中',
  STR10: '待领取',
  STR11: '已完成',
};
