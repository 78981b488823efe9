/**
 * Texts for signing in and agreeing to the terms. Both links in STR14 and STR15 call the same
 * onClick, so only param, filled from {0} or {1}, tells them apart.
 */
export const LYLOGIN = {
  STR2: '未登录',
  STR3: '切换账号',
  STR5: '请选择服务器',
  STR8: '是否登出当前账号？',
  STR9: '暂时没有公告',
  STR10: '公告',
  STR11: '清理缓存',
  STR12: '适龄提示',
  STR14:
    "我已经详细阅读并同意<on click='onClick' param='{0}'><color=#FF9900><u>服务协议</u></color></on>和<on click='onClick' param='{1}'><color=#FF9900><u>隐私政策</u></color></on>",
  STR15:
    "为了保证您的个人隐私和隐私安全，还请详细阅读并同意<on click='onClick' param='{0}'><color=#FF9900><u>服务协议</u></color></on>和<on click='onClick' param='{1}'><color=#FF9900><u>隐私政策</u></color></on>",
  STR16: '同意',
  STR17: '浏览器不让游戏保存数据，或手机空间已满。离开页面后，游客角色将无法找回。',
};
