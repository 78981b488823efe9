import { getNextDateTime, splitTimeString } from '../../foundation/helpers';
import { isBinaryExamine } from '../../foundation/platform';
import { open } from '../../foundation/views';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { loadSpineEffAndShow } from '../../shared/ui/effects';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { UI_EFF } from '../../vocabulary/constants/resources';
import { ACTIVITY_ID, SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { MAINPAGE_ACTIVITY } from '../../vocabulary/enums';
import { StrVal } from '../../vocabulary/StrVal';
import { currentEntries, type Entry, kindOf } from './activities';
import { type Hub, model } from './hub';

type Row = NonNullable<ReturnType<Hub['parts']['list_activity']['getRow']>>;

/** What may bring an entry or take it away, beside the clock. */
const occasions = [
  ...(['activityStateChanged', 'activityGlobalStateChanged', 'activityOpenState'] as const),
  ...(['dynamicActivityInsert', 'dynamicActivityRemove', 'onClanSoloOpen', 'firstPayChanged', 'payXyEventChanged'] as const),
  ...(['expiredGiftsAdd', 'expiredGiftChanged', 'expiredGiftExipred'] as const),
  ...(['openGiftAdd', 'openGiftChanged', 'openGiftDisappeared'] as const),
];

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

const A = MAINPAGE_ACTIVITY;
/**
 * Who stands at the left and who at the right, from the edge inwards: as players meet them, and what comes and goes behind what stays.
 * So hardly anybody moves when somebody joins them.
 */
const sides: readonly (readonly MAINPAGE_ACTIVITY[])[] = [
  [
    ...[A.STRINGER, A.SEVEN_DAYS, A.DEMONPATH, A.PAY_GIFTSEVEN, A.ACTIVITY_SHOP, A.RISING_STAR, A.TREE_REBATE, A.BRUMEISLE, A.CONQUEST],
    ...[A.REINCARNATIONHALL, A.ELITE_LL, A.PSYCHIC, A.PAY_GIFTGROUP],
  ],
  [
    ...[A.SWITCH_SIMPLE, A.PAY_ALL_RECHARGE, A.PAY_TEQUANKA, A.OPENRANK, A.PAY_FIRSTGIFT, A.OPENCELEBRATION, A.CLAN_SOLO],
    ...[A.FRIEND_INVITE, A.FAIRY_GIFT, A.GRABCITY, A.FORTUNE, A.BUDDYMASS, A.TURNTABLE, A.RECHARGERANK],
  ],
];
const rowsDown = 4;
/** How much of a column an entry takes, without and with the time that it has left. */
const heights = { plain: 94, timed: 118 } as const;
/** So many have room on a side before they reach the fisher's rod; when there are more, all are smaller. */
const mostOnSide = 11;

/** The doors to offers, events and everything else that comes and goes, around the lake. */
export class ActivityBar {
  readonly #hub: Hub;
  #entries: readonly Entry[] = [];
  #isFolded = false;
  readonly #carp = new SpinePlayer();

  constructor(hub: Hub) {
    this.#hub = hub;
    hub.parts.list_activity.itemRenderer = (index, row) => this.#draw(this.#entries[index], row);
    hub.setInterval(() => {
      this.align();
      this.#countDown();
    }, 1000);
    for (const occasion of occasions) hub.registerRequest(() => this.align(), occasion);
    hub.watchActivity(ACTIVITY_ID.DAILYWELFARE, () => this.updatedailyWelfare());
    this.sortActivityListItem();
    this.updatedailyWelfare();
  }

  /** Leaves the bar alone while it offers what it should. */
  align(): void {
    const entries = this.#due();
    const isShown = ({ type, params }: Entry, index: number) => {
      const shown = this.#entries[index];
      return shown?.type === type && shown.params === params;
    };
    if (entries.length !== this.#entries.length || !entries.every(isShown)) this.sortActivityListItem();
  }

  #due(): readonly Entry[] {
    const entries = currentEntries(this.#isFolded);
    const hasSwitch = this.#isFolded || entries.length > 0;
    return hasSwitch ? [...entries, { type: MAINPAGE_ACTIVITY.SWITCH_SIMPLE, icon: 'activity001' }] : entries;
  }

  /** Puts the bar together anew, whatever it shows. */
  sortActivityListItem(): void {
    const { list_activity } = this.#hub.parts;
    this.#entries = this.#due();
    // From nothing, so that every row lets go of the red dot that it had.
    list_activity.numItems = 0;
    list_activity.numItems = this.#entries.length;
    this.#arrange();
    this.#countDown();
  }

  /** The carp in the lake brings the welfare of the day. */
  updatedailyWelfare(): void {
    const { loader_spine_dailywelfare, graph_dailywelfare } = this.#hub.parts;
    const welfare = model().getActivityState(ACTIVITY_ID.DAILYWELFARE)?.data?.dailyWelfare;
    const isShown = model().isActivationSys(SYSYTEM_ID.DAILY_WELFARE) && welfare?.state === 1 && !isBinaryExamine();
    loader_spine_dailywelfare.visible = graph_dailywelfare.visible = isShown;
    if (!isShown) this.#carp.clearPlayer();
    else if (!this.#carp.getSpineSke()) this.#carp.loadSpine(null, loader_spine_dailywelfare, 'jm_zhujiemian_yu');
    graph_dailywelfare.setClick(isShown ? () => open('LyPayDailyWelfare') : undefined);
  }

  #draw(entry: Entry | undefined, row: Row): void {
    if (!entry) return;
    const { type, icon, name, activityId } = entry;
    const kind = kindOf(type);
    const isSwitch = type === MAINPAGE_ACTIVITY.SWITCH_SIMPLE;
    row.data = entry;
    row.height = deadlines.has(type) ? heights.timed : heights.plain;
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

  /** Along the edges, so that the fisher keeps the view. What stays for a time takes more room. */
  #arrange(): void {
    const { list_activity } = this.#hub.parts;
    const rowsOf = (type: MAINPAGE_ACTIVITY) => list_activity.rows.filter((_row, index) => this.#entries[index]?.type === type);
    const rowsBySide = sides.map(types => types.flatMap(rowsOf));
    const scale = rowsBySide.some(rows => rows.length > mostOnSide) ? 0.84 : 1;
    for (const [side, rows] of rowsBySide.entries()) {
      let end = 0;
      for (const [index, row] of rows.entries()) {
        const column = Math.floor(index / rowsDown);
        if (index % rowsDown === 0) end = 0;
        const width = row.width * scale;
        row.setPivot(0, 0);
        row.setScale(scale);
        row.setPosition(side === 0 ? column * width : list_activity.width - (column + 1) * width, end);
        end += row.height * scale;
      }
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
}
