/** What a set of treasures gives, by the columns of its table. */
export const LyMagicWeaponGroup = {
  final_bonus: '最终增伤+{0}%',
  final_reduction: '最终减伤+{0}%',
  attack: '攻击+{0}%',
  health: '生命+{0}%',
  lifesteal: '吸血+{0}%',
  stun: '击晕+{0}%',
  counter: '反击+{0}%',
  combo: '连击+{0}%',
  critical_hit: '暴击+{0}%',
  eva: '闪避+{0}%',
} as const;
