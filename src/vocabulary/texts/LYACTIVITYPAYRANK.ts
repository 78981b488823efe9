/**
 * Texts of the recharge ranking; STR3 takes the score that must be exceeded.
 */
export const LYACTIVITYPAYRANK = {
  STR1: '虚位以待',
  STR2: '累充积分:{0}',
  STR3: '充值积分超过{0}可入榜',
};
