import { lookup } from '../shapes';

/** Names of the bonus columns of retainer groups, in the order shown. */
export const ELITEATTRGROUP_NAME = /* @__PURE__ */ lookup({
  attack: '攻击',
  eva: '闪避',
  hp: '生命',
  qhzdkx: '强化战斗抗性',
  lifesteal: '吸血',
  final_reduction: '最终减伤',
  stun: '击晕',
  enhanced_treatment: '强化治疗',
  critical_hit: '暴击',
  combo: '连击',
  counter: '反击',
  enhanced_pets: '强化侠侣',
});
