/**
 * Texts of the opening ranking; STR6 takes start month and day, then end month and day.
 */
export const LYACTIVITYRISINGSTAR = {
  STR1: '[size=42]开[/size]服冲榜',
  STR2: '[size=42]冲[/size]榜奖励',
  STR3: '排名',
  STR4: '玩家',
  STR5: '进度',
  STR6: '{0}月{1}日-{2}月{3}日',
  STR7: '{0}后结束',
  STR8: '第{0}章{1}关',
  STR9: '{0}以外',
  STR10: '奖励将在结束后已邮件发放',
  STR11: '未上榜',
};
