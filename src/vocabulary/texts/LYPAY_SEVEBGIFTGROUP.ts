/**
 * Gift pack texts; STR1 is STR4 with its value coloured.
 */
export const LYPAY_SEVEBGIFTGROUP = {
  STR1: '活动剩余：[color=#53FF46]{0}[/color]',
  STR2: '已售罄',
  STR3: '每日限购：{0}/{1}',
  STR4: '活动剩余：{0}',
  STR101: '满级预览',
};
