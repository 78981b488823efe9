/**
 * Texts shown in battle and previews; STR2 takes the rounds left before skipping.
 */
export const LYBATTLEMAIN = {
  STR1: '第{0}/{1}回合',
  STR2: '{0}回合后可跳过战斗。',
  STR3: '点击空白区域跳过战斗。',
  STR101: '技能预览',
  STR102: '皮肤预览',
};
