/**
 * Texts for naming a new role, including the refusal of forbidden wording.
 */
export const LYCREATEROLE = {
  STR1: '请输入昵称',
  STR2: '不能包含广告、营销、敏感等字符',
  STR3: '开始',
};
