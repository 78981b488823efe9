/**
 * Texts of a gift offer; STR4 takes the purchases still needed for the bonus.
 */
export const LYFAIRYGIFT = {
  STR1: '当前积分: {0}',
  STR2: '已购买',
  STR3: '已完成{0}/{1}',
  STR4: '还需要购买{0}次礼包可以领取福利奖励',
};
