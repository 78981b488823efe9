import { lookup } from '../shapes';

/** Names of the attribute columns of retainer and secret-art rows. */
export const ELITEATTR_NAME = /* @__PURE__ */ lookup({
  hp: '生命',
  attack: '攻击',
  defense: '防御',
  spd: '敏捷',
  stun: '击晕',
  critical_hit: '暴击',
  combo: '连击',
  eva: '闪避',
  counter: '反击',
  lifesteal: '吸血',
  stun_resis: '抗击晕',
  crit_resis: '抗暴击',
  combo_resis: '抗连击',
  eva_resis: '抗闪避',
  counter_resis: '抗反击',
  lifesteal_resis: '抗吸血',
  final_damage: '最终增伤',
  final_reduction: '最终减伤',
  enhanced_blast: '强化爆伤',
  weakening_blast: '弱化爆伤',
  enhanced_treatment: '强化治疗',
  weakening_treatment: '弱化治疗',
  enhanced_pets: '强化侠侣',
  weakening_pets: '弱化侠侣',
});
