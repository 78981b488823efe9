/** Kind tag that the player model writes into every owned instance. */
export const INST_TYPE = {
  ITEM: 1,
  EQUIP: 2,
  FISH: 3,
  PETPIECE: 4,
  PET: 5,
  ELITEMONSTER: 6,
  ELITMONSTERDEBRIS: 7,
  THEURGYFRAG: 8,
  THEURGYSEAL: 9,
  MAGICWEAPON: 10,
  MAGICWEAPONFRAG: 11,
} as const;

/** `subType` of item rows. */
export const itemtype = {
  playerAttr: '1001',
  fixedChest: '1002',
  randomChest: '1003',
  chooseChest: '1004',
  rename: '1005',
  heroexp: '1006',
  herosoul: '1007',
  animalStone: '1008',
  character: '1009',
  effect_proto: '1013',
  qunyin_challenge: '1020',
  equip: '2001',
  mount: '2002',
} as const;

/** Items whose count lights a red dot or refreshes a view whenever the bag changes. */
export const itemProtoId = {
  gouqi: 120001, // 枸杞
  jianghuling: 120003, // 江湖令
  shanhu: 120014, // 珊瑚
  yunxingsha: 120015, // 陨星砂
  chaolu: 120008, // 朝露
  jifalingmai: 120004, // 养精丸
  lingmaiwuxing: 120005, // 九转金丹
  shentongchouka: 120020, // 无字密卷
  jinggaichouka: 120007, // 香茗
  qunyin: 110002, // 论剑令
  goldpump: 120039, // 分金阵盘
  goldupgrade: 120040, // 武魂砂
  equipRefineLevel: 120025, // 百炼钢
  equipRefineBreak: 120038, // 千年玄铁
} as const;

/** Value types of rewards, prices and costs. Reward texts list values in this order. */
export const bonusType = {
  item: '1', // an item (with a configuration id)
  money: '2',
  physical: '3', // stamina
  stone: '4', // premium currency
  exp: '5', // experience
  chance: '6', // vouchers
  opencelescore: '101', // celebration score
  qunyin: '102', // ladder-arena score
  elitescore: '103', // retainer-trial score
  fortunescore: '104',
  duelscore: '105',
  buddyCrystal: '106', // buddy-mass crystal
  buddyToken: '107', // buddy-mass token
  xianyuanScore: '108', // score-pass score
  buddyScore: '109', // buddy-mass score
  clanPoint: '201',
  activeScore: '202', // clan activity score
  clanExp: '203', // clan experience
  clanGlory: '204',
  clanRare: '205', // clan rare currency
  clansolo: '207', // clan solo currency
  springScore: '206', // spirit spring score
  brumeIsleScore: '221',
  brumeIsleClanScore: '218',
  brumeIslePower: '217',
  brumeIsleBox1: '219',
  brumeIsleBox2: '220',
  grabCityTiger: '222', // siege value
  grabCitysw: '223', // siege value
  grabCityDonate: '224', // siege donation
  grabCityDraw: '225', // siege draw
  magicWeaponFrag: '226', // treasure fragments
  equip: '301', // an equipment piece (with a configuration id)
} as const;

/** Price property of shop rows. */
export const propertyID = {
  money: '2',
  physical: '3',
  stone: '4',
  exp: '5',
  chance: '6',
} as const;

/** Value codes of the debug request "addattr". */
export const playerAttrChanged = {
  money: 2,
  physical: 3,
  stone: 4,
  exp: 5,
  chance: 6,
} as const;

/** Where a pushed batch of items comes from. */
export const bonusesEventSourceType = {
  openCelebrationRecharge: 1,
  fortuneRecharge: 2,
  reincarnationHallRecharge: 3,
  animalFairylandRecharge: 4,
  theurgyAbhisecaRecharge: 5,
  gremlinExperienceRecharge: 6,
  domianRecharge: 7,
  goldFinger: 8,
} as const;
/** The same for what was bought beside the turntable. */
export const turntableSource = 9;

/** Companion whose phase adds to the drops of the heart demons. */
export const kingAddCompanion = '1';

/** Kinds of looks a player can put on. */
export const Personalization = {
  MODEL_SUIT: 1,
  MODEL_ACTIVITY: 2,
  HEAD_SUIT: 3,
  HEAD_ACTIVITY: 4,
  HEAD_ELITEMONSTER: 5,
  HEAD_PET: 6,
  HEADK: 7,
  BUBBLE: 8,
  TITLE_ACTIVITY: 9,
  TITLE_SPECIAL: 10,
  TITLE_MEDAL: 11,
} as const;

/** Which field of a player's base shows each kind of look. */
export const wornAs: ReadonlyMap<number, 'appearance' | 'avatar' | 'avatarBorder' | 'chatBubble' | 'title'> = new Map([
  [Personalization.MODEL_SUIT, 'appearance'],
  [Personalization.MODEL_ACTIVITY, 'appearance'],
  [Personalization.HEAD_SUIT, 'avatar'],
  [Personalization.HEAD_ACTIVITY, 'avatar'],
  [Personalization.HEAD_ELITEMONSTER, 'avatar'],
  [Personalization.HEAD_PET, 'avatar'],
  [Personalization.HEADK, 'avatarBorder'],
  [Personalization.BUBBLE, 'chatBubble'],
  [Personalization.TITLE_ACTIVITY, 'title'],
  [Personalization.TITLE_SPECIAL, 'title'],
  [Personalization.TITLE_MEDAL, 'title'],
] as const);

/** What an ability of the supreme treasure does. */
export const GOLDFINGER_TYPE = {
  GOUQI: '1',
  JIANGHU: '2',
  HUASHAN: '3',
  ADDEXP: '4',
  PETREPLACE: '5',
  PETATTR: '6',
  ELITEREPLACE: '7',
  ELITEATTR: '8',
  ELITEMAPATTR: '9',
  AD: '10',
  GIFT: '11',
  GOUQIJIUMI: '12',
  EQUIP: '13',
  SKILLATTR: '14',
  SKILLMAP: '15',
} as const;
