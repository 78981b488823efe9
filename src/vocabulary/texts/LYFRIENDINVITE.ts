/**
 * Texts of friend invitations; STR4 colours its parts with angle-bracket tags, not square ones.
 */
export const LYFRIENDINVITE = {
  STR1: '前往',
  STR2: '领取',
  STR3: '已领取',
  STR4: '<color=#E0E4C9>已邀请：</color><color=#E3DBA0>{0}名</color>',
};
