/**
 * Texts for claiming rewards and for cards that skip ads.
 */
export const LYPAY_ACTIVITYS = {
  STR1: '领取',
  STR3: '购买月卡/终身卡可跳过广告',
  STR4: '距离领取奖励只差一步了',
  STR101: '{0}后消失',
  STR102: '已购买',
};
