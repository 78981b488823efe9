/** Systems that unlock as the player progresses: ids of the Activation table. */
export const SYSYTEM_ID = {
  operate: 1, // has no activation row
  adventure: 2, // main-line stages
  duel: 3, // duel arena
  mount: 4,
  haven: 5, // escort agency
  king_monster: 6, // heart demons
  companion: 7,
  invasion: 8,
  pet: 9,
  clan: 10,
  elite: 11, // retainers
  monster_tower: 12, // rapids tower
  gem: 13, // vein cultivation
  theurgy: 14, // secret arts
  haven_automation: 15, // escort automatic gathering
  magicWeapon: 16, // treasures
  gather_soul: 18, // soul gathering
  equip_refine: 19, // equipment refinement
  secret_area: 20, // remains tower
  zzzt: 21, // conquest of the heavens
  xssl: 22, // constellation trial
  xianyuan: 23, // score pass
  qunyin: 24, // ladder arena
  automation: 25, // auto-forging
  palace: 26,
  demonPath: 27, // martial path record
  RISINGSTAR: 28, // rising-star ranking
  SPRING: 29, // has no activation row
  SHOP: 30, // market shop
  DAILY_WELFARE: 31,
  ALL_RECHARGE: 32, // pay entry
  INVITE_FRIEND: 33, // friend invitation
  SEVENDAYS: 34, // seven-day sign-in
  OPENCELEBRATION: 35, // celebration
  REINCARNATIONHALL: 36,
  FORTUNE: 37,
  ELITEMONSTOR_LL: 38, // retainer trial
  PSYCHICINSIGHT: 39,
  BUDDYMASS: 40,
  BATTLE_SPEED: 41,
  CHAT_OPEN: 42, // chat
  COMPANION_EXPLORE: 43, // companion exploring
  TREE_REBATE: 44,
  STRONGER: 45, // get stronger
  BrumeIsle: 46,
  EquipRefine: 47, // equipment refining
  GrabCity: 48, // siege
  TEQUANKA: 49, // privilege cards
} as const;

/** Guides that lead to a feature, which are also the ways of getting an item (`getParam` of item rows). */
export const GUIDE_TYPE = {
  KANSHU: '1', // fishing (forging)
  ACTIVITY_SHOP: '2', // market shop
  EVOLUTION: '3', // fish pond upgrade
  CHALLENGE_STAGE: '4', // adventure
  MOUNT_LEVELUP: '5', // mount upgrade
  PET_LEVELUP: '6', // pet upgrade
  PET_CALL: '7', // pet recruiting
  VEIN_ACTIVE: '8', // vein cultivation
  DUEL_CHALLENGE: '9', // duel arena
  KING_MONSTER: '10', // heart demons
  INVASION: '11',
  MONSTER_TOWER: '12', // rapids tower
  HAVEN_GET: '13', // escort agency
  FABAO_CALL: '14', // treasure draw
  ELITE_CALL: '15', // retainer recruiting
  THEURG_CALL: '16', // secret-art draw
  FABAO_LEVELUP: '17', // treasure upgrade
  ELITE_LEVELUP: '18', // retainer upgrade
  THEURG_LEVELUP: '19', // secret-art upgrade
  MAIN_TASK: '20',
  CLAN: '21',
  COMPANION: '22',
  ELITE: '23', // retainers
  STAGE: '24', // level-cap breakthrough
  PET: '25', // pet line-up
  PALACE: '26',
  HAVEN_FINDOTHER: '27', // escorting
  HAVEN_GETMOUSE: '28', // escort hiring
  QUNYIN: '30', // ladder arena
  COMPANION_EXPLORE: '31', // companion exploring
  MONTH_CARD: '32', // privilege cards
  TREE_REBEAT: '33', // tree rebate
  DAILY_GIFT: '34', // daily offers
  LEI_TOTAL: '35', // accumulated recharge
  REMAINS: '36', // remains tower
  TASK_WELCOME: '10001', // welcome task guide
  TASK_PET_LEVELUP: '10002', // pet-upgrade task guide
  TASK_ELITE_LEVELUP: '10003', // retainer-upgrade task guide
  TASK_PET_CALL: '10004', // pet-recruiting task guide
  TASK_GOLDFINGER: '10010', // supreme-treasure task guide
  TASK_HAVEN_FINDOTHER: '10005', // escorting task guide
  TASK_HAVEN_GETMOUSE: '10006', // escort-hiring task guide
} as const;

/** Fixed activities and events: ids of the Activities table and keys of the activity states. */
export const ACTIVITY_ID = {
  SHOP: '102',
  KING_MONSTER: '105',
  INVASION: '108',
  MONSTOR_TOWER: '109',
  SEVENDAYS: '110',
  PAYACC: '111',
  DAILYWELFARE: '112',
  TREE_REBATE: '113',
  HAVEN: '201',
  RISINGSTAR: '202',
  OPEN_RANK: '203',
  QUNYIN: '704',
  CLANSOLO: '1001',
  SPRING: '705',
  BRUMEISLE: '120',
  GRABCITY: '707',
  REMAINS: '204',
  TURNTABLE: '114',
  PAYRANK: '205',
} as const;

/** Classes of the activities that the server creates at run time. */
export const ACTIVITY_CLASZ = {
  OPENCELEBRATION: 1000001,
  FORTUNE: 1000002,
  REINCARNATIONHALL: 1000003,
  ELITEMONSTOR_LL: 1000004,
  PSYCHICINSIGHT: 1000006,
  BUDDYMASS: 1000005,
} as const;

/** Cross-server systems whose state is fetched after entering the game. */
export const CROSS_SYS_TYPE = {
  PALACE: 1,
  QUNYIN: 2,
  CONQUSET: 3,
  CLANSOLO: 4,
  GRABCITY: 5,
} as const;

/** Kinds of notices. */
export const tickerType = {
  PHASE_BREAKTHROUGH: '1',
  SUMMON_SPIRIT_BEAST: '2',
  EXTRACT_ARTIFACT: '3',
  COMBINE_ARTIFACT: '4',
  EXTRACT_SPIRIT_BEAST: '5',
  UPGRADE_TREE: '6',
  EXTRACT_PET: '7',
  DEFEAT_PLAYER: '8',
  END_WIN_STREAK: '9',
} as const;

/** Roles in a clan; deputies and the leader manage it. */
export const CLAN_ROLE = {
  not_member: 0,
  member: 1,
  elite: 2,
  deputy: 9,
  leader: 10,
} as const;
