/**
 * Stage labels; STR6 takes the chapter first, then the stage.
 */
export const LYSTAGE = {
  STR2: '关卡奖励',
  STR4: '挑战',
  STR5: '章节奖励',
  STR6: '第{0}章{1}关',
  STR7: '{0}级',
};
