/** The market, and whatever changes at noon and at midnight like it. */
export const ACTIVITY_SHOP = {
  STR1: '{0} 后刷新',
  STR2: '限购：{0}',
};
