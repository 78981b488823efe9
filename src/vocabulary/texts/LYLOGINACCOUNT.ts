/**
 * Labels, prompts and errors for signing in with account and password.
 */
export const LYLOGINACCOUNT = {
  STR1: '账号登录',
  STR2: '请输入账号',
  STR3: '请输入密码',
  STR4: '取消',
  STR5: '登录',
  STR6: '账号不能包含特殊字符',
  STR7: '密码不能包含特殊字符',
  STR8: '登录失败，请重新登录。',
};
