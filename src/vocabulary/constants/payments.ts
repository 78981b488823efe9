/** Kinds of products: `type` of the rows of the Pay table. */
export const payType = {
  stone: '1',
  chance: '2',
  gift: '3',
  others: '4',
} as const;

/** Kinds of gift packs. */
export const payGiftType = {
  first: '1',
  daily: '2',
  dailychoose: '3',
  giftgroup: '4',
  xianyuanGift: '5',
  openGift: '6',
  rebateGift: '7',
} as const;

/** Kinds of other paid items: `value` of product rows of type `others`. */
export const payOtherType = {
  monthcard: '1',
  lifecard: '2',
  wartoken: '3',
  foundation: '4',
  haven: '5',
  xianyuan: '6',
  fundxiuwei: '7',
  fundstage: '8',
  fundxianshu: '9',
  fundtower: '10',
  fundfabao: '11',
  shubao: '12',
  jinchan: '13',
  pixiu: '14',
  havenAuto7day: '15',
  havenAuto30day: '16',
  uniteWeek: '19',
  eliteLifeCard: '20',
  theLifeCard: '22',
  petLifeCard: '21',
} as const;

/** Gift groups that appear by themselves. */
export const GIFT_GROU = {
  GIFT_GROU_CIG_ID: '40001',
  GIFT_GROU_LM_ID: '40011',
  GIFT_GROU_BATTLERPOWER_ID: '40021',
  GIFT_GROU_HORSE_ID: '40031',
  GIFT_GROU_FAZE_ID: '40041',
  GIFT_GROU_SYFAVOR_ID: '40051',
  GIFT_GROU_MENKE_ID: '40061',
  GIFT_GROU_JIUMI_ID: '40071',
  GIFT_GROU_GOUOI_ID: '40081',
  GIFT_GROU_LINGSOUGUO_ID: '40091',
} as const;

/** Gift group of the tree rebate. */
export const GIFT_OTH_GROU = {
  FANLI: '70001',
} as const;

/** Vouchers shown for an amount in fen: the amount / 100 / RECHARGE_RATE. */
export const RECHARGE_RATE = 200;

/** Ad counters of the Ad table. */
export const adTimesType = {
  theurgyDarw: '3',
} as const;

/** How goods of an activity shop are shown. */
export const Discount_Type = {
  free: 1,
  discount: 2,
  normal: 3,
} as const;

/** How gifts of the fortune activity are paid. */
export const FortuneGiftType = {
  free: 1,
  recharge: 2,
  stone: 3,
} as const;

/** How gifts of the reincarnation hall are paid. */
export const ReincarnationHallGiftType = {
  free: 1,
  recharge: 2,
  stone: 3,
} as const;

/** Whether the purchase limit counts for good or by day. */
export const ReincarnationHallGiftRefreshType = {
  never: 1,
  days: 2,
} as const;
