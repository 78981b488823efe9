import { getNextDateTime, splitTimeString } from '../../foundation/helpers';
import { PlatformAPI } from '../../foundation/PlatformAPI';
import { SpinePlayer } from '../../foundation/SpinePlayer';
import { loadSpineEffAndShow } from '../../foundation/ui/effects';
import { open } from '../../foundation/views';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { UI_EFF } from '../../vocabulary/constants/resources';
import { ACTIVITY_CLASZ, ACTIVITY_ID, CROSS_SYS_TYPE, SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { MAINPAGE_ACTIVITY } from '../../vocabulary/enums';
import { StrVal } from '../../vocabulary/StrVal';
import { currentEntries, type Entry, kindOf, seasonOver } from './activities';
import { type Hub, model } from './hub';

type Row = NonNullable<ReturnType<Hub['parts']['list_activity']['getRow']>>;

const S = SYSYTEM_ID;
/** What appears with these systems stays in a folded bar. */
const lastingSystems = new Set<number>([...[S.ALL_RECHARGE, S.TEQUANKA, S.SHOP, S.INVITE_FRIEND, S.demonPath, S.TREE_REBATE, S.BrumeIsle]]);
const passingSystems = new Set<number>([
  ...[S.xianyuan, S.elite, S.pet, S.RISINGSTAR, S.SEVENDAYS, S.OPENCELEBRATION, S.REINCARNATIONHALL, S.FORTUNE],
  ...[S.ELITEMONSTOR_LL, S.PSYCHICINSIGHT, S.BUDDYMASS],
]);
const crossServer = new Set<number>([CROSS_SYS_TYPE.CLANSOLO, CROSS_SYS_TYPE.CONQUSET, CROSS_SYS_TYPE.GRABCITY]);
const madeByServer = new Set<number>(Object.values(ACTIVITY_CLASZ));

const midnight = (): number => getNextDateTime(model().getServerTime() * 1000) / 1000;
/** The gift pack that runs out next. */
const nextExpiry = (): number => {
  const now = model().getServerTime();
  const times = LocaleData.getActiveGiftGroups(true).map(
    ({ giftItems }) => model().getPayGiftGroupRecord(giftItems[0]?.id ?? '')?.expiredTime ?? 0,
  );
  return Math.min(...times.filter(time => time > now));
};
/** Entries that say how long they stay. */
const deadlines: ReadonlyMap<MAINPAGE_ACTIVITY, () => number> = new Map([
  [MAINPAGE_ACTIVITY.PAY_GIFTGROUP, nextExpiry],
  [MAINPAGE_ACTIVITY.PAY_GIFTSEVEN, midnight],
  [MAINPAGE_ACTIVITY.OPENRANK, midnight],
]);

const rowsDown = 3;
/** From this number on the entries stand closer. */
const crowd = 18;

/** The doors to offers, events and everything else that comes and goes, around the lake. */
export class ActivityBar {
  readonly #hub: Hub;
  #entries: readonly Entry[] = [];
  #isFolded = false;
  readonly #carp = new SpinePlayer();

  constructor(hub: Hub) {
    this.#hub = hub;
    hub.parts.list_activity.itemRenderer = (index, row) => this.#draw(this.#entries[index], row);
    hub.setInterval(() => this.#countDown(), 1000);
    this.sortActivityListItem();
    this.#listen();
  }

  isActivityListSimple(): boolean {
    return this.#isFolded;
  }

  /** Whether the bar has an entry of that activity, or of that kind. */
  isActivityListData(activityId: number | undefined, type?: MAINPAGE_ACTIVITY): boolean {
    return this.#entries.some(entry => (activityId === undefined ? entry.type === type : entry.activityId === activityId));
  }

  /** Puts together what is on offer now. */
  sortActivityListItem(): void {
    const entries = currentEntries(this.#isFolded);
    const hasSwitch = this.#isFolded || entries.length > 0;
    this.#entries = hasSwitch ? [...entries, { type: MAINPAGE_ACTIVITY.SWITCH_SIMPLE, icon: 'activity001' }] : entries;
    const { list_activity } = this.#hub.parts;
    // From nothing, so that every row lets go of the red dot that it had.
    list_activity.numItems = 0;
    list_activity.numItems = this.#entries.length;
    this.#arrange();
    this.#countDown();
  }

  onActivationNotify(system: number): void {
    if (system === S.DAILY_WELFARE) this.updatedailyWelfare();
    else if (lastingSystems.has(system)) this.sortActivityListItem();
    else if (passingSystems.has(system)) this.#sortUnlessFolded();
  }

  onSendCrossServer(kind: number): void {
    if (crossServer.has(kind)) this.sortActivityListItem();
  }

  /** The carp in the lake brings the welfare of the day. */
  updatedailyWelfare(): void {
    const { loader_spine_dailywelfare, graph_dailywelfare } = this.#hub.parts;
    const welfare = model().getActivityState(ACTIVITY_ID.DAILYWELFARE)?.data?.dailyWelfare;
    const isShown = model().isActivationSys(S.DAILY_WELFARE) && welfare?.state === 1 && !PlatformAPI.isBinaryExamine();
    loader_spine_dailywelfare.visible = graph_dailywelfare.visible = isShown;
    if (!isShown) this.#carp.clearPlayer();
    else if (!this.#carp.getSpineSke()) this.#carp.loadSpine(null, loader_spine_dailywelfare, 'jm_zhujiemian_yu');
    graph_dailywelfare.setClick(isShown ? () => open('LyPayDailyWelfare') : undefined);
  }

  #sortUnlessFolded(): void {
    if (!this.#isFolded) this.sortActivityListItem();
  }

  #draw(entry: Entry | undefined, row: Row): void {
    if (!entry) return;
    const { type, icon, name, activityId } = entry;
    const kind = kindOf(type);
    const isSwitch = type === MAINPAGE_ACTIVITY.SWITCH_SIMPLE;
    row.data = entry;
    row.parts.icon.url = `ui://LyMainPage/${icon}`;
    row.parts.icon.rotation = isSwitch && this.#isFolded ? 180 : 0;
    row.parts.title.text = name ?? StrVal.MAINPAGE_ACTIVITY_NAMES[isSwitch && this.#isFolded ? 'unfold' : type] ?? '';
    row.parts.label_name.text = '';
    if (kind && !kind.isPlain) loadSpineEffAndShow(row.parts.loader_spine_activity, UI_EFF.loader_spine_activity, true);
    else row.parts.loader_spine_activity.freeSpine();
    if (kind?.dot) PointRedData.getInstance().registerPoint(row, kind.dot, entry.params ? activityId : undefined);
    row.setClick(() => {
      if (kind) kind.open(entry, this.#hub);
      else this.#fold();
    });
  }

  #fold(): void {
    this.#isFolded = !this.#isFolded;
    this.sortActivityListItem();
  }

  /** From the edges inwards, left and right in turn, so that the fisher keeps the view. */
  #arrange(): void {
    const { list_activity } = this.#hub.parts;
    const scale = this.#entries.length > crowd ? 0.84 : 1;
    for (const [index, row] of list_activity.rows.entries()) {
      const [column, line] = [Math.floor(index / (2 * rowsDown)), Math.floor(index / 2) % rowsDown];
      const [width, height] = [row.width * scale, row.height * scale];
      row.setPivot(0, 0);
      row.setScale(scale);
      row.x = index % 2 === 0 ? column * width : list_activity.width - (column + 1) * width;
      row.y = line * height;
    }
  }

  #countDown(): void {
    for (const [index, { type }] of this.#entries.entries()) {
      const deadline = deadlines.get(type);
      const row = deadline && this.#hub.parts.list_activity.getRow(index);
      if (!row) continue;
      const left = deadline() - model().getServerTime();
      row.parts.label_name.text = Number.isFinite(left) ? splitTimeString(left) : '';
    }
  }

  #listen(): void {
    const hub = this.#hub;
    const gifts = (isSeven: boolean): boolean =>
      (isSeven ? LocaleData.getActiveSevenGiftGroups(true) : LocaleData.getActiveGiftGroups(true)).length > 0;
    /** A gift entry comes with the first pack and goes with the last. */
    const alignGifts = (type: MAINPAGE_ACTIVITY): void => {
      if (gifts(type === MAINPAGE_ACTIVITY.PAY_GIFTSEVEN) !== this.isActivityListData(undefined, type)) this.#sortUnlessFolded();
    };
    /** The disc comes overnight, while people play. */
    const alignDisc = (): void => {
      if (!this.isActivityListData(undefined, MAINPAGE_ACTIVITY.TURNTABLE)) this.#sortUnlessFolded();
    };
    hub.registerRequest(({ activityState: { activityId, clasz, data } }) => {
      if (madeByServer.has(clasz ?? 0)) return;
      if (activityId === Number(ACTIVITY_ID.DAILYWELFARE)) this.updatedailyWelfare();
      if (activityId === Number(ACTIVITY_ID.SEVENDAYS) && data?.activitySevenDays?.[0]?.start === 1) this.#sortUnlessFolded();
      if (activityId === Number(ACTIVITY_ID.PAYRANK)) this.sortActivityListItem();
      if (activityId === Number(ACTIVITY_ID.TURNTABLE)) alignDisc();
    }, 'activityStateChanged');
    hub.registerRequest(({ activityGlobalState: { activityId, state } }) => {
      if (activityId === Number(ACTIVITY_ID.RISINGSTAR) && state === seasonOver) this.#sortUnlessFolded();
    }, 'activityGlobalStateChanged');
    hub.registerRequest(({ dynamicActivityParam }) => {
      if (madeByServer.has(dynamicActivityParam.clasz)) this.#sortUnlessFolded();
    }, 'dynamicActivityInsert');
    hub.registerRequest(({ id }) => {
      if (this.isActivityListData(id)) this.sortActivityListItem();
    }, 'dynamicActivityRemove');
    hub.registerRequest(({ isCreate, isRemove }) => {
      if (isCreate || isRemove) this.sortActivityListItem();
    }, 'firstPayChanged');
    hub.registerRequest(({ xyTime }) => {
      if (xyTime > 0 !== this.isActivityListData(undefined, MAINPAGE_ACTIVITY.FAIRY_GIFT)) this.#sortUnlessFolded();
    }, 'payXyEventChanged');
    for (const name of ['expiredGiftsAdd', 'expiredGiftChanged', 'expiredGiftExipred'] as const)
      hub.registerRequest(() => alignGifts(MAINPAGE_ACTIVITY.PAY_GIFTGROUP), name);
    for (const name of ['openGiftAdd', 'openGiftChanged', 'openGiftDisappeared'] as const)
      hub.registerRequest(() => alignGifts(MAINPAGE_ACTIVITY.PAY_GIFTSEVEN), name);
    hub.registerRequest(() => this.sortActivityListItem(), 'onClanSoloOpen');
    this.updatedailyWelfare();
  }
}
