import type { ValueOf } from './shapes';

/** Builds: test tools exist in ALPHA only, BANHAO is for reviewers. */
export const BUILD_TYPE = {
  ALPHA: 0,
  BETA: 1,
  BANHAO: 2,
  RELEASE: 3,
} as const;
export type BUILD_TYPE = ValueOf<typeof BUILD_TYPE>;

/** Status of a game server in the server list. */
export const ServerStatus = {
  HIDE: 0,
  CLOSE: 1,
  WAIT: 2,
  NEW: 3,
  RECOMMEND: 4,
  NORMAL: 5,
  HOT: 6,
} as const;
export type ServerStatus = ValueOf<typeof ServerStatus>;

/** Steps of starting and logging in, posted to the tracking service. */
export const TUMO_TRACKID = {
  INIT_GAME: '1000000',
  UPDATE_BEGINE: '1001000',
  UPDATE_END: '1002000',
  LOADRES_BEGIN: '1003000',
  LOADRES_END: '1004000',
  INIT_SDK_DO: '1005000',
  INIT_SDK_SUCC: '1006000',
  INIT_SDK_FAIL: '1007000',
  LUNCH_LOGIN: '1008000',
  LUNCH_LOGIN_SUCC: '1009000',
  LUNCH_LOGIN_FAIL: '1010000',
  LUNCH_SERVERLIST: '1011000',
  LUNCH_NOTICE_VIEW: '1012000',
  LUNCH_CREATEROLE: '1013000',
  GAME_LOGINPV: '1000001',
} as const;
export type TUMO_TRACKID = ValueOf<typeof TUMO_TRACKID>;

/** Points of a game, reported through the host. */
export const GAME_POINT = {
  LOADING_BEG: 'B001',
  LOADING_END: 'B002',
  LOGIN_SHOW: 'C000',
  LOGIN_CLICK: 'C001',
  LOGIN_CACHE: 'C002',
  LOGIN_FAIL: 'C003',
  LOGIN_SUCC: 'D001',
  CREATE_SUCC: 'D002',
  PAGE_STAR5S: 'E001',
  PAGE_STAR30S: 'E002',
  PAGE_STAR5M: 'E003',
  PAGE_STAR10M: 'E004',
  PAGE_STAR20M: 'E005',
  PAGE_STAR30M: 'E006',
  PASS_STAGE1_1: 'F001',
  PASS_STAGE1_5: 'F002',
  PASS_STAGE1_10: 'F003',
  PASS_STAGE2_1: 'F004',
  PASS_STAGE2_5: 'F005',
  PASS_STAGE2_10: 'F006',
} as const;
export type GAME_POINT = ValueOf<typeof GAME_POINT>;

/** What the view dispatcher can be asked for. */
export const VIEW_EVENT = {
  EVENT_PUSH: 1,
  EVENT_PUSH_MULTI: 2,
  EVENT_POP_UNTIL: 3,
  EVENT_POP_TO: 4,
  EVENT_POP_WITH: 5,
  EVENT_UPDATE: 6,
  EVENT_DESTROY: 7,
  EVENT_CLEARALL: 8,
  EVENT_CLEARTO: 9,
} as const;
export type VIEW_EVENT = ValueOf<typeof VIEW_EVENT>;

/** Where on a figure something is fixed. */
export const BodyPointType = {
  none: '0',
  bottom: '1',
  center: '2',
  top: '3',
  bullet: '4',
} as const;
export type BodyPointType = ValueOf<typeof BodyPointType>;

/** Entries of the activity bar on the hub. */
export const MAINPAGE_ACTIVITY = {
  SWITCH_SIMPLE: 0,
  PAY_FIRSTGIFT: 1,
  PAY_ALL_RECHARGE: 2,
  PAY_TEQUANKA: 3,
  ACTIVITY_SHOP: 4,
  SEVEN_DAYS: 5,
  RISING_STAR: 6,
  OPENCELEBRATION: 7,
  REINCARNATIONHALL: 8,
  FORTUNE: 9,
  FAIRY_GIFT: 10,
  PAY_GIFTGROUP: 11,
  PAY_GIFTSEVEN: 12,
  OPENRANK: 13,
  FRIEND_INVITE: 14,
  ELITE_LL: 15,
  PSYCHIC: 16,
  BUDDYMASS: 17,
  DEMONPATH: 18,
  CLAN_SOLO: 19,
  TREE_REBATE: 20,
  BRUMEISLE: 21,
  CONQUEST: 22,
  STRINGER: 23,
  GRABCITY: 24,
  TURNTABLE: 25,
  RECHARGERANK: 26,
} as const;
export type MAINPAGE_ACTIVITY = ValueOf<typeof MAINPAGE_ACTIVITY>;

/** Pages of the combined pay shop. */
export const PayExquisitePage = {
  GIFT_DAILY: 0,
  LEITOTAL: 1,
  MONTHCARD: 2,
  FUNDS: 3,
  RECHARGE: 4,
} as const;
export type PayExquisitePage = ValueOf<typeof PayExquisitePage>;

/** Places that the home menu leads to. */
export const HOME_TYPES = {
  HAVEN: 0,
  COMPANION: 1,
  PALACE: 2,
  CHARACTER: 3,
  SPRING: 4,
  BACKPACK: 5,
  EQUIPEFINE: 6,
} as const;
export type HOME_TYPES = ValueOf<typeof HOME_TYPES>;

/** Modes in the list of challenges. */
export const CHALLENGE_TYPES = {
  DUEL: 0,
  KING_MONSTER: 1,
  INVASION: 2,
  MONSTER_TOWER: 3,
  CROSS_QUNYIN: 4,
  REMAINS: 5,
} as const;
export type CHALLENGE_TYPES = ValueOf<typeof CHALLENGE_TYPES>;

/** Phases of the siege of cities. */
export const GrabCityState = {
  close: 0,
  signUp: 1,
  ready1: 2,
  battle1: 3,
  ready2: 4,
  battle2: 5,
  over: 6,
} as const;
export type GrabCityState = ValueOf<typeof GrabCityState>;

/** What the attribute pop-up is asked to show. */
export const LyDetailAttrType = {
  MAINPAGE: 1,
  MOUNTSKIN: 2,
  STAGEMONSTER: 3,
  CHARACTER: 4,
  COMPANION: 5,
} as const;
export type LyDetailAttrType = ValueOf<typeof LyDetailAttrType>;

/** Phases of the eight wilds. */
export const ConquestState = {
  CLOSE: 1,
  READY: 2,
  LOCK: 3,
  BATTLE: 4,
  OVER: 5,
} as const;
export type ConquestState = ValueOf<typeof ConquestState>;

/** Where a chat message was said; FACTION is the clan. */
export const CHAT_CHANNELTYPE = {
  PLAYER: 1,
  WORLD: 2,
  SYSTEM: 3,
  ACTIVITY: 4,
  FACTION: 5,
} as const;
export type CHAT_CHANNELTYPE = ValueOf<typeof CHAT_CHANNELTYPE>;

/** Privilege cards: for a month and for good. */
export const MonthCardType = {
  Month: '1',
  Life: '2',
} as const;
export type MonthCardType = ValueOf<typeof MonthCardType>;

/** What a privilege card gives. */
export const MonthCardItemType = {
  give_now: '1',
  give_daily: '2',
  king_monster: '3',
  kanshu: '4',
  skip_ad: '5',
  duel_item: '6',
  refresh_pet: '7',
  vein_auto: '8',
  vein_speed: '9',
  auto_kanshu: '10',
} as const;
export type MonthCardItemType = ValueOf<typeof MonthCardItemType>;
