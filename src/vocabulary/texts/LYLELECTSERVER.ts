/**
 * Labels for choosing a server and for how busy it is.
 */
export const LYLELECTSERVER = {
  STR1: '服务器',
  STR2: '维护',
  STR3: '流畅',
  STR4: '爆满',
  STR5: '我的服务器',
  STR6: '全部服务器',
};
