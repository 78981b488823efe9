// What the activities of the server's own making offer: the JSON text in the `data` of their record.
import type { ACTIVITY_CLASZ } from './constants/systems';

/** A task; `bonuses` or an amount of the activity's own score pays for it. */
export interface ActivityTask {
  readonly id: number;
  readonly name: string;
  /** By the activity's own list of task types. */
  readonly type: number;
  /** What has to be reached. */
  readonly params: string;
  readonly bonuses?: string;
  readonly score?: number;
}

export interface ActivityGift {
  readonly id: number;
  readonly name: string;
  /** 1 free, 2 paid, 3 bought with jade. */
  readonly type: number;
  /** The row of the Pay table, the price in jade, or the price in fen that a free gift shows. */
  readonly param: number | string;
  readonly bonuses: string;
  readonly score?: number;
  readonly maxBuyCount: number;
  readonly refreshType?: number;
  /** The gift that has to be taken first; 0 or "0" for none. */
  readonly lock?: number | string;
}

export interface RankBonuses {
  readonly rank: number | string;
  readonly bonuses: string;
}

export interface FortuneGood {
  readonly id: number;
  readonly type: string;
  readonly protoId: number | string;
  readonly count: number;
  readonly rate: number;
  readonly maxCount: number;
  readonly guarantee: number;
}
export interface FortuneData {
  readonly background: string;
  readonly fortuneGoodsGroup: FortuneGood[];
  readonly drawCountBonusesGroup: { readonly count: number; readonly bonuses: string }[];
  readonly taskGroup: ActivityTask[];
  readonly daysGiftsGroup: ActivityGift[];
}

export interface CelebrationGood {
  readonly id: number;
  readonly costScore: number;
  readonly bonuses: string;
  readonly maxCount: number;
}
export interface CelebrationGift {
  /** The row of the Pay table; 0 or below for a free gift. */
  readonly payId: number;
  readonly name: string;
  readonly bonuses: string;
  readonly maxBuyCount: number;
}
export interface OpenCelebrationData {
  readonly exchangeGoodsGroup: CelebrationGood[];
  readonly taskGroup: ActivityTask[];
  readonly daysGiftsGroup: CelebrationGift[];
  readonly scoreBonusesGroup: { readonly score: number; readonly bonuses: string }[];
}

export interface ReincarnationHallData {
  readonly background: string;
  readonly maxReincarnationCount: number;
  readonly taskGroup: ActivityTask[];
  readonly giftsGroup: ActivityGift[];
}

export interface PsychicInsightData {
  readonly taskGroup: ActivityTask[];
  readonly theurgPumpBonuses: { readonly count: number; readonly pos: number; readonly bonuses: string }[];
  readonly giftsGroup: ActivityGift[];
}

export interface RouletteCell {
  readonly id: number;
  readonly type: string;
  readonly protoId: number | string;
  readonly count: number;
  readonly quality: number;
  readonly rate: number;
  readonly maxCount: number;
}
export interface DispatchTeamData {
  readonly id: number;
  readonly name: string;
  readonly slotCount: number;
  readonly captainProtoIds: string;
}
export interface PetQualityAdd {
  readonly quality: number;
  readonly baseValue: number;
  readonly devourLevelAdd: number;
  readonly captainAddCoef: number;
}
export interface BuddyMassData {
  readonly luckyRoulette: RouletteCell[];
  readonly guaranteeCount: number;
  readonly teamsInfo: DispatchTeamData[];
  readonly qualityAddData: PetQualityAdd[];
  readonly poolMaxScore: number;
  readonly refreshBuffCost: number;
  readonly blessingBuffs: { readonly id: number; readonly name: string; readonly desc: string }[];
  readonly ranksBonuses: RankBonuses[];
  readonly taskGroup: ActivityTask[];
  readonly exploreTaskGroup: ActivityTask[];
  readonly giftsGroup: ActivityGift[];
}

export interface RechargeTier {
  readonly name: string;
  readonly money: number;
  readonly bonuses: string;
  /** The `money` of the tier that has to be taken first. */
  readonly lock?: number | string;
}
export interface TrialMonster {
  readonly id: number;
  readonly name: string;
  readonly quality: number;
  readonly icon: string;
  readonly slotCount: number;
  readonly bonuses: string;
}
/** What a retainer of this quality scores against monsters of qualities 1 to 3. */
export interface TrialQuality {
  readonly quality: number;
  readonly scoreMinQuality1: number;
  readonly scoreMinQuality2: number;
  readonly scoreMinQuality3: number;
  readonly scoreMaxQuality1: number;
  readonly scoreMaxQuality2: number;
  readonly scoreMaxQuality3: number;
  readonly levelAddScore: number;
}
export interface RetainerTrialData {
  readonly ranksBonuses: RankBonuses[];
  readonly taskGroup: ActivityTask[];
  readonly giftsGroup: ActivityGift[];
  readonly rechargeTaskGroups: RechargeTier[];
  readonly monsterGroups: TrialMonster[];
  readonly attackMonstersRefreshCost: number;
  readonly attackCountRecoverTime: number;
  readonly attenuationCoefGroup: string;
  readonly qualityGroups: TrialQuality[];
}

/** What each class of activity offers. */
export interface DynamicData {
  [ACTIVITY_CLASZ.OPENCELEBRATION]: OpenCelebrationData;
  [ACTIVITY_CLASZ.FORTUNE]: FortuneData;
  [ACTIVITY_CLASZ.REINCARNATIONHALL]: ReincarnationHallData;
  [ACTIVITY_CLASZ.ELITEMONSTOR_LL]: RetainerTrialData;
  [ACTIVITY_CLASZ.BUDDYMASS]: BuddyMassData;
  [ACTIVITY_CLASZ.PSYCHICINSIGHT]: PsychicInsightData;
}
