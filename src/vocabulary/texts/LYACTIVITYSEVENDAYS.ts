/**
 * Texts of the seven-day sign-in; STR4 takes the number of the day.
 */
export const LYACTIVITYSEVENDAYS = {
  STR1: '签到七天可获随机传说门客',
  STR2: '已签到',
  STR3: '签到',
  STR4: '第{0}天',
};
