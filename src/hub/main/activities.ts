/*
 * Keeps the hub's activity bar as one ordered table of kinds and works out on request which
 * entries belong in it. currentEntries first drops the kinds that folding or review hides, then
 * asks the others for their entries and joins these in table order. The helpers single, fixed and
 * made build kinds whose conditions look at the model each time, so a bar once drawn stays as it
 * was until currentEntries is called again. From an entry, kindOf leads back by its type to the
 * kind, which holds the red dot and the way to open the screen.
 */
import type { ActivityState } from '#generated/messages';
import { guard } from '../../engine/report';
import { TimeToDateStr } from '../../foundation/helpers';
import { LocaleUser } from '../../foundation/LocaleUser';
import { isBinaryExamine } from '../../foundation/platform';
import { open, statics } from '../../foundation/views';
import { LocaleData } from '../../state/LocaleData';
import type { DynamicActivity } from '../../state/model/records';
import { PointRedData } from '../../state/PointRedData';
import { answer } from '../../state/red/ask';
import { FIELD_SV } from '../../vocabulary/constants/settings';
import { ACTIVITY_CLASZ, ACTIVITY_ID, SYSYTEM_ID } from '../../vocabulary/constants/systems';
import type { DynamicData } from '../../vocabulary/dynamicActivities';
import { MAINPAGE_ACTIVITY, MonthCardType, PayExquisitePage } from '../../vocabulary/enums';
import { PointRedType } from '../../vocabulary/PointRedType';
import type { ViewName } from '../../vocabulary/views';
import { type Hub, model, player } from './hub';

/** One entry of the bar. */
export interface Entry {
  /**
   * Leads back to the kind through kindOf. Entries of one kind share it, so it does not tell two
   * of them apart.
   */
  readonly type: MAINPAGE_ACTIVITY;
  /** A picture of the package LyMainPage. */
  readonly icon: string;
  /** Only entries that the server has made bring their own name. */
  readonly name?: string;
  /**
   * Set by fixed and made; entries from single have none.
   */
  readonly activityId?: number;
  /**
   * Set by made alone, and handed on to the screen as dynamicParam when the entry is opened.
   */
  readonly params?: DynamicActivity;
}

/**
 * The type has to be unique within the table, because kindOf takes the first match. A flag that is
 * left out counts as no: such a kind goes when the bar is folded, and is hidden from reviewers.
 */
interface Kind {
  readonly type: MAINPAGE_ACTIVITY;
  /** The entries that are due now; most kinds have one or none. */
  entries(): readonly Entry[];
  /** Stays when the bar is folded. */
  readonly isLasting?: boolean;
  /** Reviewers see it too. */
  readonly isForReview?: boolean;
  /** Has no glow: it is always there. */
  readonly isPlain?: boolean;
  readonly dot?: PointRedType;
  /**
   * Kinds from made need the entry for its params; kinds that ask the server before they open need
   * the hub. The others ignore both.
   */
  open(entry: Entry, hub: Hub): void;
}

/**
 * The rank entry needs a server day below this: day 7 still shows it, day 8 does not.
 */
const openDays = 8;
/**
 * Also the fallback where the season has no state at all, so that an unknown season hides the
 * entry just as a finished one does.
 */
const seasonOver = 2;

const isActive = (system: number): boolean => model().isActivationSys(system);
/**
 * Undefined where there is no state as well as where the state has no data. The conditions below
 * are written so that undefined means not due: a missing endTime becomes 0, a missing score -1.
 */
const stateOf = (activity: string): ActivityState['data'] => model().getActivityState(activity)?.data;
const iconOf = (activity: '102' | '110' | '202'): string => LocaleData.getActivityXml(activity)?.icon ?? '';

/** One entry as long as something holds. */
const single = (type: MAINPAGE_ACTIVITY, icon: string, isDue: () => boolean, rest: Omit<Kind, 'type' | 'entries'>): Kind => ({
  type,
  // The condition runs with each call, not while the table is built, so the answer follows the
  // live player record.
  entries: () => (isDue() ? [{ type, icon }] : []),
  ...rest,
});

/**
 * Like single, but for an activity with a row of its own in the tables. The picture is read inside
 * entries, when the bar is worked out and not while the module loads. The id is text for the
 * lookup and a number in the entry: '102' becomes 102.
 */
const fixed = (
  type: MAINPAGE_ACTIVITY,
  activity: '102' | '110' | '202',
  isDue: () => boolean,
  rest: Omit<Kind, 'type' | 'entries'>,
): Kind => ({ type, entries: () => (isDue() ? [{ type, icon: iconOf(activity), activityId: Number(activity) }] : []), ...rest });

/** One entry for each activity of a class that the server has made. */
const made = (
  type: MAINPAGE_ACTIVITY,
  system: number,
  clasz: keyof DynamicData,
  dot: PointRedType,
  view: ViewName,
  page?: number,
): Kind => ({
  type,
  dot,
  // A locked system yields nothing, whatever the server has made. Two activities of one class
  // become two entries of the same type, which only activityId and params tell apart.
  entries: () =>
    isActive(system)
      ? model()
          .getDynamicActivityParamsByClasZ(clasz)
          .map(params => ({ type, icon: params.icon, name: params.name, activityId: params.id, params }))
      : [],
  open: ({ params }) => {
    // The type key is left out where no page was given, not passed as undefined: page 2 gives {
    // dynamicParam, type: 2 }, no page gives { dynamicParam } alone.
    const record: object = { dynamicParam: params, ...(page === undefined ? {} : { type: page }) };
    open(view, record);
  },
});

/**
 * The outer call fixes view and record while the table is built; the inner one runs when an entry
 * is opened. The same record object is passed each time, so anything that changes has to be looked
 * up in an open function of its own, as openSevenGifts does.
 */
const to =
  (view: ViewName, record?: object): Kind['open'] =>
  () =>
    open(view, record);

/**
 * Counts as closed while the screen has no statics to ask.
 */
const isConquestOpen = (): boolean => statics('LyConquestSeek')?.isConquestOpen() ?? false;

/** The daily dot of the seven-day gifts goes out with the first look. */
const openSevenGifts = (): void => {
  // The day is the server's, not the device's, so a wrong local clock does not bring the dot back.
  const today = TimeToDateStr(model().getServerTime());
  if (LocaleUser.getUser(FIELD_SV.PAY_SEVENTGIFTGROUP) !== today) {
    // Saved before the dot is worked out again, so that a check reading the saved day already
    // finds today's.
    LocaleUser.saveUser(FIELD_SV.PAY_SEVENTGIFTGROUP, today);
    PointRedData.getInstance().updatePointChild(PointRedType.LyPaySevenGiftGroup);
  }
  open('LyPaySevenGiftGroup', { activeGroups: LocaleData.getActiveSevenGiftGroups() });
};

const A = MAINPAGE_ACTIVITY;
const S = SYSYTEM_ID;
const lasting = { isLasting: true } as const;
/**
 * Spread into a kind together with its own settings. Kinds that take neither this nor lasting
 * vanish from the folded bar.
 */
const always = { isLasting: true, isPlain: true } as const;

/** Every kind of entry, in the order of the bar. */
const kinds: readonly Kind[] = [
  single(A.TREE_REBATE, 'icon_jubaopen', () => isActive(S.TREE_REBATE), {
    ...lasting,
    dot: PointRedType.LyTreeRebate,
    open: to('LyTreeRebate'),
  }),
  single(A.PAY_FIRSTGIFT, 'Icon_First Punch', () => Boolean(model().getFirstPayItems(1)), {
    dot: PointRedType.LyPayFirstGift,
    open: () => {
      answer('LyPayFirstGift', 'trySaveViewRedPointDay');
      open('LyPayFirstGift');
    },
  }),
  single(A.PAY_ALL_RECHARGE, 'Icon_bags', () => isActive(S.ALL_RECHARGE), {
    ...always,
    dot: PointRedType.LyPayExquisite,
    open: to('LyPayExquisite'),
  }),
  single(A.PAY_TEQUANKA, 'icon_tequanka', () => isActive(S.TEQUANKA), {
    ...always,
    dot: PointRedType.LyPayExquisiteCards,
    open: to('LyPayExquisite', { page: PayExquisitePage.MONTHCARD, type: MonthCardType.Month }),
  }),
  fixed(A.ACTIVITY_SHOP, ACTIVITY_ID.SHOP, () => isActive(S.SHOP), { ...always, isForReview: true, open: to('LyActivityShop') }),
  single(A.FAIRY_GIFT, 'Icon_Record', () => (player().xyTime ?? 0) > 0 && isActive(S.xianyuan), {
    dot: PointRedType.LyFairyGift,
    open: to('LyFairyGift'),
  }),
  fixed(
    A.SEVEN_DAYS,
    ACTIVITY_ID.SEVENDAYS,
    () => isActive(S.SEVENDAYS) && stateOf(ACTIVITY_ID.SEVENDAYS)?.activitySevenDays?.[0]?.start === 0,
    { isForReview: true, dot: PointRedType.LyActivitySevenDays, open: to('LyActivitySevenDays') },
  ),
  fixed(
    A.RISING_STAR,
    ACTIVITY_ID.RISINGSTAR,
    () => isActive(S.RISINGSTAR) && (model().getActivityGlobalState(ACTIVITY_ID.RISINGSTAR)?.state ?? seasonOver) !== seasonOver,
    { open: to('LyActivityRisingStar') },
  ),
  made(
    A.OPENCELEBRATION,
    S.OPENCELEBRATION,
    ACTIVITY_CLASZ.OPENCELEBRATION,
    PointRedType.LyActivityOpenCelebration,
    'LyActivityOpenCelebration',
    2,
  ),
  made(
    A.REINCARNATIONHALL,
    S.REINCARNATIONHALL,
    ACTIVITY_CLASZ.REINCARNATIONHALL,
    PointRedType.LyActivityReincarnationHall,
    'LyActivityReincarnationHall',
    1,
  ),
  made(A.FORTUNE, S.FORTUNE, ACTIVITY_CLASZ.FORTUNE, PointRedType.LyActivityFortune, 'LyActivityFortune', 1),
  made(A.ELITE_LL, S.ELITEMONSTOR_LL, ACTIVITY_CLASZ.ELITEMONSTOR_LL, PointRedType.LyEliteAttack, 'LyEliteAttack'),
  made(A.PSYCHIC, S.PSYCHICINSIGHT, ACTIVITY_CLASZ.PSYCHICINSIGHT, PointRedType.LyPsychicInsight, 'LyPsychicInsight'),
  made(A.BUDDYMASS, S.BUDDYMASS, ACTIVITY_CLASZ.BUDDYMASS, PointRedType.LyBuddyMass, 'LyBuddyMass'),
  single(
    A.BRUMEISLE,
    'icon_wuyindao',
    () => isActive(S.BrumeIsle) && [0, 1, 2].includes(model().getActivityOpenState(ACTIVITY_ID.BRUMEISLE)?.state ?? -1),
    { ...lasting, dot: PointRedType.LyBrumeIsle, open: to('LyBrumeIsle') },
  ),
  single(A.DEMONPATH, 'icon_wudao', () => isActive(S.demonPath), {
    ...always,
    isForReview: true,
    dot: PointRedType.LyDemonPath,
    open: to('LyDemonPath'),
  }),
  single(A.CLAN_SOLO, 'icon_union-beat', () => Boolean(player().clanSoloOpen?.isOpen), {
    ...lasting,
    dot: PointRedType.LyClanSolo,
    // The screen opens from the answer, not beside the request, so nothing opens before the server
    // has replied.
    open: (_entry, hub) => hub.ask('clanSoloGetInfo', {}, () => open('LyClanSolo')),
  }),
  single(A.GRABCITY, 'icon_gongchengluedi', () => isActive(S.GrabCity) && (player().grabCityPlayer?.state ?? 0) > 0, {
    ...lasting,
    dot: PointRedType.LyGrabCity,
    open: to('LyGrabCity'),
  }),
  single(A.CONQUEST, 'icon_eight-wildernesses', isConquestOpen, {
    ...lasting,
    isForReview: true,
    dot: PointRedType.LyConquestSeek,
    open: to('LyConquestSeek'),
  }),
  single(A.STRINGER, 'icon_strong', () => true, {
    ...lasting,
    isForReview: true,
    // The answer itself is what the screen is opened with.
    open: (_entry, hub) => hub.ask('strongerPraise', { praise: 0 }, data => open('LyPlayerStronger', { data })),
  }),
  single(A.FRIEND_INVITE, 'icon_friend', () => isActive(S.INVITE_FRIEND) && answer('LyFriendInvite', 'isViewRedPoint', true) === true, {
    ...always,
    isForReview: true,
    dot: PointRedType.LyFriendInvite,
    open: to('LyFriendInvite'),
  }),
  single(
    A.OPENRANK,
    'icon_fubangtongxing',
    () => stateOf(ACTIVITY_ID.OPEN_RANK) !== undefined && model().getServerCreateDay() < openDays && isActive(S.pet),
    { dot: PointRedType.LyActivityOpenRank, open: to('LyActivityOpenRank') },
  ),
  single(A.PAY_GIFTGROUP, 'icon_countdown', () => LocaleData.getActiveGiftGroups(true).length > 0, { open: to('LyPayGiftGroup') }),
  single(A.PAY_GIFTSEVEN, 'icon_Sevenday-Ativity', () => answer('LyPaySevenGiftGroup', 'isSevenGiftGroupsOpen') === true, {
    dot: PointRedType.LyPaySevenGiftGroup,
    open: openSevenGifts,
  }),
  single(
    A.TURNTABLE,
    'icon_qiujianghuqu',
    () => (stateOf(ACTIVITY_ID.TURNTABLE)?.activityTurntable?.endTime ?? 0) > model().getServerTime(),
    { open: to('LyActivityTurntable') },
  ),
  single(A.RECHARGERANK, 'icon_chongzhipaihang', () => (stateOf(ACTIVITY_ID.PAYRANK)?.activityPayRank?.score ?? -1) >= 0, {
    open: to('LyActivityPayRank'),
  }),
];

/**
 * Undefined for a type that has no kind in the table; callers have to allow for it.
 */
export const kindOf = (type: MAINPAGE_ACTIVITY): Kind | undefined => kinds.find(kind => kind.type === type);

/** What a screen answers wrongly costs its own entry and no other. */
const entriesOf = (kind: Kind): readonly Entry[] => {
  // Stays empty when entries throws, since the assignment is then never reached. The kind adds
  // nothing and the bar goes on with the next one.
  let entries: readonly Entry[] = [];
  guard(() => {
    entries = kind.entries();
  });
  return entries;
};

/** What the bar holds now, without the entry that folds it. */
export const currentEntries = (isFolded: boolean): readonly Entry[] => {
  const isReview = isBinaryExamine();
  // Both conditions must hold. The seven days are for review but not lasting, so reviewers see
  // them only in the unfolded bar, while the shop stays in both. Filtering comes first, so hidden
  // kinds are not even asked for their entries.
  return kinds.filter(kind => (!isFolded || kind.isLasting) && (!isReview || kind.isForReview)).flatMap(entriesOf);
};
