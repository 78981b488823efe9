/**
 * Mailbox texts; STR6 has its limit of 50 written in.
 */
export const LYMAIL = {
  STR1: '删除',
  STR2: '领取',
  STR3: '[size=42]邮[/size]箱',
  STR4: '删除已读',
  STR5: '一键领取',
  STR6: '当前邮件 {0}/50',
  STR7: '发件人：{0}',
  STR8: '发件时间：{0}',
  STR9: '剩余删除时间: {0}',
};
