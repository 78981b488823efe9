/**
 * Messages for a server list that could not be fetched.
 */
export const PLATFORM = {
  STR101: '获取服务器列表失败，请检查网络后重试。',
  STR104: '获取服务器列表失败，未登录。',
};
