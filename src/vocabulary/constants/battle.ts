/** What kind of battle is played back; every mode that launches one sets it. */
export const BATTLE_TYPE = {
  TESTGM: 0,
  STAGE: 1,
  INVASION: 2,
  MONSTER_TOWER: 3,
  COMPANION: 4,
  DUEL: 5,
  KING_MONSTER: 6,
  CROSS_QUNYIN: 7,
  CLAN: 8,
  PLAYVIRTUAL: 9,
  PLAYVIRTUAL_SKIN: 10,
  CLANSOLO: 11,
  BRUMELISLE_ATTACK: 12,
} as const;

/** How the playback shows a skill. */
export const SKILL_SHOWTYPE = {
  ACTION: '1',
  BULLET: '2',
  FALL: '3',
} as const;

/** Kinds of buffs. */
export const buff_type = {
  type_add_attr: 1,
  type_damage_appent: 101,
  type_damage_burn: 102,
  type_freezing: 103,
  type_vertigo: 104,
} as const;

/** Combat attributes. A list of attributes has MAX texts; entry id - 1 holds attribute id. */
export const ENTITIATTR = {
  MIN: 1,
  ATTACK: 1,
  DEFENSE: 2,
  SPEED: 3,
  HEALTH: 4,
  ATTACK_GROWUP_PCT: 5,
  DEFENSE_GROWUP_PCT: 6,
  SPEED_GROWUP_PCT: 7,
  HEALTH_GROWUP_PCT: 8,
  CHANCE_CRITICAL: 11,
  CHANCE_VERTIGO: 12,
  CHANCE_COMBO: 13,
  CHANCE_MISS: 14,
  CHANCE_COUNTER: 15,
  CHANGE_VAMPIRE: 16,
  CHANGE_MAGIC_COMBO: 17,
  RESISTANCE_MAGIC_COMBO: 30,
  RESISTANCE_CRITICAL: 31,
  RESISTANCE_VERTIGO: 32,
  RESISTANCE_COMBO: 33,
  RESISTANCE_MISS: 34,
  RESISTANCE_COUNTER: 35,
  RESISTANCE_VAMPIRE: 36,
  IGNORE_BATTLE_ATTR: 38,
  IGNORE_BATTLE_RESISTANCE: 39,
  FINAL_ADD_DAMADE: 40,
  FINAL_REDUCE_DAMADE: 41,
  ENHANCE_CIRTIAL: 42,
  ENHANCE_HEALING: 43,
  ENHANCE_SPIRIT_PET: 44,
  ENHANCE_MAGIC: 45,
  WEAKNESS_CIRTIAL: 46,
  WEAKNESS_HEALING: 47,
  WEAKNESS_SPIRIT_PET: 48,
  WEAKNESS_MAGIC: 49,
  FINAL_HP: 50,
  FINAL_ATTACK: 51,
  FINAL_DEFENSE: 52,
  FINAL_SPEED: 53,
  BLOCK: 54,
  RESISTANCE_BLOCK: 55,
  ARMOR_BREAK: 56,
  RESISTANCE_ARMOR_BREAK: 57,
  BATTLE_ANGER_CNT: 60,
  BATTLE_COMBO_CNT: 61,
  BATTLE_COUNTER_CNT: 62,
  BATTLE_VERTIGO_CNT: 63,
  BATTLE_MAGIC_COMBO_CNT: 64,
  MAX: 65,
} as const;

/** What a fighter in the clans' contest can do, in the order in which the server tells it: amounts, then chances in percent. */
export const soloAttributes = {
  amounts: [ENTITIATTR.FINAL_HP, ENTITIATTR.FINAL_ATTACK, ENTITIATTR.FINAL_DEFENSE, ENTITIATTR.FINAL_SPEED],
  chances: [
    ...[ENTITIATTR.CHANCE_COMBO, ENTITIATTR.CHANCE_COUNTER, ENTITIATTR.CHANCE_CRITICAL],
    ...[ENTITIATTR.CHANCE_MISS, ENTITIATTR.CHANGE_VAMPIRE, ENTITIATTR.CHANCE_VERTIGO],
    ...[ENTITIATTR.RESISTANCE_COMBO, ENTITIATTR.RESISTANCE_COUNTER, ENTITIATTR.RESISTANCE_CRITICAL],
    ...[ENTITIATTR.RESISTANCE_MISS, ENTITIATTR.RESISTANCE_VAMPIRE, ENTITIATTR.RESISTANCE_VERTIGO],
  ],
} as const;

/** Columns of the table of monsters, each with the attribute that it gives. */
export const monsterAttributes = [
  ['hp', ENTITIATTR.FINAL_HP],
  ['atk', ENTITIATTR.FINAL_ATTACK],
  ['def', ENTITIATTR.FINAL_DEFENSE],
  ['spd', ENTITIATTR.FINAL_SPEED],
  ['crit', ENTITIATTR.CHANCE_CRITICAL],
  ['stun', ENTITIATTR.CHANCE_VERTIGO],
  ['combo', ENTITIATTR.CHANCE_COMBO],
  ['eva', ENTITIATTR.CHANCE_MISS],
  ['counter', ENTITIATTR.CHANCE_COUNTER],
  ['lifesteal', ENTITIATTR.CHANGE_VAMPIRE],
  ['crit_resis', ENTITIATTR.RESISTANCE_CRITICAL],
  ['stun_resis', ENTITIATTR.RESISTANCE_VERTIGO],
  ['combo_resis', ENTITIATTR.RESISTANCE_COMBO],
  ['eva_resis', ENTITIATTR.RESISTANCE_MISS],
  ['counter_resis', ENTITIATTR.RESISTANCE_COUNTER],
  ['lifesteal_resis', ENTITIATTR.RESISTANCE_VAMPIRE],
] as const;

/** Positions of the attributes of an equipment piece. */
export const EQUIPATTR = {
  HEALTH: 0,
  STRENGTH: 1,
  DEFENSE: 2,
  AGILITY: 3,
  COMBO: 4,
  COUNTER: 5,
  CRITICAL: 6,
  MISS: 7,
  LIFESTEAL: 8,
  STUN: 9,
  COMBO_R: 10,
  COUNTER_R: 11,
  CRITICAL_R: 12,
  MISS_R: 13,
  LIFESTEAL_R: 14,
  STUN_R: 15,
} as const;
