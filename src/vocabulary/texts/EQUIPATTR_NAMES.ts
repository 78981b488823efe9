import { lookup } from '../shapes';

/** Names of equipment attributes by `EQUIPATTR`. */
export const EQUIPATTR_NAMES = /* @__PURE__ */ lookup({
  0: '生命',
  1: '攻击',
  2: '防御',
  3: '敏捷',
  4: '连击',
  5: '反击',
  6: '暴击',
  7: '闪避',
  8: '吸血',
  9: '击晕',
  10: '抗连击',
  11: '抗反击',
  12: '抗暴击',
  13: '抗闪避',
  14: '抗吸血',
  15: '抗击晕',
});
