/**
 * States of a stage reward, and what clearing earns it.
 */
export const LYSTAGEREWARD = {
  STR1: '已领取',
  STR2: '领取',
  STR3: '未完成',
  STR5: '通关{0} {1}-{2}',
};
