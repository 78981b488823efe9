/**
 * Shows battle power as one value set against another.
 */
export const LYTHUNDER = {
  STR1: '战力：{0}/{1}',
};
