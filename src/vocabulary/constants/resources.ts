/** Folders of the assets; the forms with _P end in a slash. */
export const RESOURCE_DIR = {
  AUDIO: 'audio',
  AUDIO_P: 'audio/',
  DATA: 'data',
  DATA_P: 'data/',
  SPINE: 'spine',
  SPINE_P: 'spine/',
  UI: 'ui',
  UI_P: 'ui/',
} as const;

/** The message schema. */
export const SPROTO_FILE = 'proto/sp';

/** Stands in for an atlas until an item of it is first needed. */
export const SPROTO_EMPTY = 'proto/empty';

/** UI packages, in the order in which they are requested at start. */
export const PACKAGE_FGUIS = {
  CMemory: 'CMemory',
  CCommon: 'CCommon',
  CCommonBG: 'CCommonBG',
  LyLogoUpdate: 'LyLogoUpdate',
  LyLogin: 'LyLogin',
  LyLoginCreateRole: 'LyLoginCreateRole',
  LyMainPage: 'LyMainPage',
  LyBattleMain: 'LyBattleMain',
  LyStage: 'LyStage',
  LyActivityInvasion: 'LyActivityInvasion',
  LyActivityMonsterTower: 'LyActivityMonsterTower',
  LyActivityShop: 'LyActivityShop',
  LyActivityKingMonster: 'LyActivityKingMonster',
  LyChallengeDuel: 'LyChallengeDuel',
  LyPayExquisite: 'LyPayExquisite',
  LyPayRecharge: 'LyPayRecharge',
  LyPayFirstGift: 'LyPayFirstGift',
  LyPayFunds: 'LyPayFunds',
  LyPayActivitys: 'LyPayActivitys',
  LyPaySevenGiftGroup1: 'LyPaySevenGiftGroup1',
  LyPaySevenGiftGroup2: 'LyPaySevenGiftGroup2',
  LyPaySevenGiftGroup3: 'LyPaySevenGiftGroup3',
  LyPaySevenGiftGroup4: 'LyPaySevenGiftGroup4',
  LyGuideFullTips: 'LyGuideFullTips',
  LyActivityOpenRank: 'LyActivityOpenRank',
  LyFriendInvite: 'LyFriendInvite',
  LyMagicWeapon: 'LyMagicWeapon',
  LyPalace: 'LyPalace',
  LyPalaceLike: 'LyPalaceLike',
  LyConquestSeek: 'LyConquestSeek',
  LyGuideDetail: 'LyGuideDetail',
  LyGuideStart: 'LyGuideStart',
  LyItemReward: 'LyItemReward',
  LyMail: 'LyMail',
  LyBreakStage: 'LyBreakStage',
  LyBackPack: 'LyBackPack',
  LyMount: 'LyMount',
  LyGoldFinger: 'LyGoldFinger',
  LyPet: 'LyPet',
  LyVein: 'LyVein',
  LyCompanion: 'LyCompanion',
  LyEliteMonster: 'LyEliteMonster',
  LyCharacter: 'LyCharacter',
  LyChatRoom: 'LyChatRoom',
  LyTheurgy: 'LyTheurgy',
  LyCrossQunYin: 'LyCrossQunYin',
  LyActivitySevenDays: 'LyActivitySevenDays',
  LySetting: 'LySetting',
  LyHaven: 'LyHaven',
  LyActivityOpenCelebration: 'LyActivityOpenCelebration',
  LyActivityFortune: 'LyActivityFortune',
  LyTreeRebate: 'LyTreeRebate',
  LyActivityReincarnationHall: 'LyActivityReincarnationHall',
  LyActivityRisingStar: 'LyActivityRisingStar',
  LyClan: 'LyClan',
  LyPlayerInfo: 'LyPlayerInfo',
  LyClanSolo: 'LyClanSolo',
  LyGrabCity: 'LyGrabCity',
  LyBrumeIsle: 'LyBrumeIsle',
  LyRemains: 'LyRemains',
  LyActivityTurntable: 'LyActivityTurntable',
  LyActivityPayRank: 'LyActivityPayRank',
} as const;

/** Packages whose atlases are loaded at start; the others load them when first shown. */
export const PRELOAD_FGUIS: ReadonlySet<string> = /* @__PURE__ */ new Set(['CMemory', 'LyLogin', 'LyLogoUpdate', 'LyMainPage']);

/** Those of them that are seen before the game is entered. */
export const LOGIN_FGUIS: ReadonlySet<string> = /* @__PURE__ */ new Set(['CMemory', 'LyLogin', 'LyLogoUpdate']);

/** Click sound of every button, an item of the package CMemory. */
export const AUDIO_SOURCE_FGUICOMMOM_CLICK = 'eft_common_click';

/** Music and sounds. */
export const AUDIO_SOURCE = {
  BGM_LOGIN: 'audio/bgm_login',
  BGM_MAIN: 'audio/bgm_main',
  BGM_BATTLE: 'audio/bgm_battle',
  EFT_COMMOM_CLICK: 'audio/eft_common_click',
  EFT_COMMOM_LAYER: 'audio/eft_common_layer',
  EFT_COMMOM_TIPS: 'audio/eft_common_tips',
  EFT_GETITEM: 'audio/eft_getitem',
  EFT_PAY_RESULT: 'audio/eft_pay_result',
  EFT_BATTLE_START: 'audio/eft_battle_start',
  EFT_BATTLE_HIT: 'audio/eft_battle_hit',
  EFT_BATTLE_HEALTH: 'audio/eft_battle_health',
  EFT_BATTLERESULT_WIN: 'audio/eft_battleresult_win',
  EFT_BATTLERESULT_LOST: 'audio/eft_battleresult_lost',
  EFT_DUEL_OPEN: 'audio/eft_duel_open',
  EFF_DIAOYU_THROW: 'audio/throw',
  EFF_DIAOYU_WATER1: 'audio/water1',
  EFF_DIAOYU_WATER2: 'audio/water2',
  EFF_DIAOYU_WATER3: 'audio/water3',
  EFF_EQUIP_DOWNHERO: 'audio/eft_downHero',
  EFF_EQUIP_DECOMPOSE: 'audio/Decompose',
  EFF_PLAYER_LEVEL: 'audio/eft_drawCard_open2',
} as const;

/** Fonts: COMMON is the default, ART_BIG writes names in battle. */
export const FONT_NAME = {
  COMMON: 'HarmonyOS_Sans_Condensed_Regular',
  ART_BIG: 'Alimama_DongFangDaKai_Regular',
  ART_SLI: 'hyqcqy',
} as const;

/** Animations of figures. */
export const SPINE_ANI_NAME = {
  stand: 'stand',
  move: 'move',
  attack: 'attack',
  hurt: 'hurt',
  death: 'death',
  back_up: 'back_up',
  idea_pose: 'idea_pose',
  stand_poss: 'stand_poss',
  attach_stand: 'attach_stand',
} as const;

/** Events inside animations that the battle playback waits for. */
export const SPINE_ENV_NAME = {
  attack_hit: 'hit',
  attack_atk: 'atk',
  attack_lan: 'lan',
  move_begin: 'move_begin',
  move_end: 'move_end',
} as const;

/** Animations of the fishing figure on the hub. */
export const SPINE_FISHING_NAME = {
  fishing_start_1: 'fishing_start_1',
  fishing_over_1_1: 'fishing_over_1_1',
  fishing_over_1_2: 'fishing_over_1_2',
  fishing_up_1: 'fishing_up_1',
  fishing_up_2_1: 'fishing_up_2_1',
  fishing_up_2_2: 'fishing_up_2_2',
  fishing_up_2_3: 'fishing_up_2_3',
  stand: 'stand',
  stand_fishing: 'stand_fishing',
} as const;

/** Effects that are rows of the model table. Equipment from quality 5 on glows by "equip_" + its star. */
export const UI_EFF = {
  loader_spine_bg: '8101',
  loader_spine_river: '8102',
  loader_spine_item: '8103',
  loader_spine_activity: '8104',
  loader_spine_levelUp: '8105',
  loader_spine_exp: '8106',
  loader_spine_automatic: '8107',
  loader_spine_forge: '8108',
  equip_5: '8109',
  equip_6: '8110',
  equip_7: '8111',
  equip_8: '8112',
  equip_9: '8113',
  equip_10: '8114',
  equip_11: '8115',
  equip_12: '8116',
  equip_13: '8117',
  equip_14: '8118',
  equip_15: '8119',
} as const;

/** Effects by the name of their skeleton. */
export const UI_EFF_NAME = {
  spine_login: 'jm_denglu',
  spine_fortune: 'jm_yunshi',
  spine_result: 'jm_jieshuan',
  spine_result2: 'jm_gongyong_xingguang',
  spine_battlestart: 'jm_kaishizhandou',
  spine_battleanger: 'jm_zhandou_nengliangtiao',
  spine_battlebox: 'jm_tongyonshengji',
  spine_guidehand: 'jm_xingshouyingdao_shouzi',
  spine_cuiweibang: 'cj_cuiweibang',
  spine_cuiweibangdianzan: 'cj_cuiweibang_dianzan',
  spine_yunwu_guochang: 'cj_yunwu_guochang',
  spine_quanping_saqian: 'cj_quanping_saqian',
  spine_qingdian_denglong: 'ui_qingdian_denglong',
  spine_qingdian_saoguang: 'ui_qingdian_saoguang',
  spine_qingdian_niao: 'ui_qingdian_niao',
  spine_main_task: 'jm_zhujiemian_renwu',
  spine_jubaopen: 'cj_jubaopen',
  spine_fanli: 'ui_fanli',
  spine_fanli_light: 'ui_fanli_light',
  spine_jinshouzhi_z: 'jm_jinshouzhi_z',
  spine_baoxia_liusha: 'cj_baoxia_liusha',
  spine_fabaochouqu: 'cj_fabaochouqu',
  spine_fabaochouqu_bj: 'cj_fabaochouqu_bj',
  spine_fabaochouqu_star: 'cj_fabaochouqu_star',
  spine_jiuchong_baoxiang: 'cj_jiuchong_baoxiang',
} as const;
