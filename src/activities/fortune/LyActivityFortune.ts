/*
 * Runs the screen of a festival where lots are drawn for tickets, with tasks and gifts on two more
 * pages that bring tickets in. The offer comes in when the view is created and stays as it is,
 * while the player's record is read afresh through `own` at each drawing. `FestivalPages` decides
 * when something is redrawn: it calls back to fill the page looked at and to refresh the lots.
 * Taps send requests with `ask`, and a change of the record brings the redraw. The static checks
 * answer from the same record without an open view.
 */
import { AudioManager } from '../../foundation/AudioManager';
import { lockMask, showMsgBox, showMsgTip, unlockMask } from '../../foundation/flow';
import { getNextDateTime, splitTimeString, stringFormat, TimeToStr } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { series } from '../../kit/series';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { getItemIconUrl, listItems, setUIGroupItem } from '../../shared/ui/cells';
import { isTicked, rememberTick } from '../../shared/ui/choices';
import { getEnoughColor } from '../../shared/ui/colours';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import type { DynamicActivityOf } from '../../state/model/records';
import { PointRedData } from '../../state/PointRedData';
import { type BonuseItem, getBonuseItem, getBonuseItemsByString, showBonusesResult, showItemReward } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { FortuneGiftType } from '../../vocabulary/constants/payments';
import { AUDIO_SOURCE, SPINE_ANI_NAME, UI_EFF_NAME } from '../../vocabulary/constants/resources';
import { FIELD_SV } from '../../vocabulary/constants/settings';
import { ACTIVITY_CLASZ } from '../../vocabulary/constants/systems';
import { FortuneTaskType } from '../../vocabulary/constants/tasks';
import { LyMsgBox } from '../../vocabulary/constants/ui';
import type { ActivityGift, ActivityTask, FortuneData, FortuneGood } from '../../vocabulary/dynamicActivities';
import { PErrCode } from '../../vocabulary/PErrCode';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import { AwaitedGifts, countGifts, giftsInTab, hasClaimable, hasFreeGift, offerOf, recordOf, taskOf, tasksInTab } from '../festivals';
import { buyGift, FestivalPages, fillRows, freeOffer, goToTask, showGift, showTaskAction, showWay } from '../festive';
import type ui from './LyActivityFortune.ui';

/**
 * Takes the row's parts from the layout's own list cell, so a part renamed there fails to compile
 * here.
 */
type Row<N extends 'list_tab2' | 'list_tab3'> = GComponent<PartsOf<typeof ui>[N]['cell']['parts']>;

interface Params {
  readonly dynamicParam: DynamicActivityOf<typeof ACTIVITY_CLASZ.FORTUNE>;
  /** The page to begin with, from 1. */
  readonly type?: number;
}

const texts = StrVal.LYACTIVITY_FORTUNE;
/**
 * Stands in when the activity carries no data: each group is empty, so the lists and milestones
 * come out empty instead of failing.
 */
const nothing: FortuneData = { background: '', fortuneGoodsGroup: [], drawCountBonusesGroup: [], taskGroup: [], daysGiftsGroup: [] };

const tickets = (count: number): BonuseItem => getBonuseItem(bonusType.fortunescore, undefined, undefined, count);
const itemOf = ({ type, protoId, count }: FortuneGood): BonuseItem => getBonuseItem(type, undefined, protoId, count);
/**
 * The parsed bonuses come first, then the tickets as one more item. A score of 5 adds a single
 * item with count 5; a score of 0 adds nothing.
 */
const itemsOf = ({ bonuses, score }: ActivityTask | ActivityGift): BonuseItem[] => [
  ...getBonuseItemsByString(bonuses),
  ...(score ? [tickets(score)] : []),
];

/**
 * Can be undefined, so each caller falls back to zero, an empty list or no result.
 */
const own = (id: number | string) => recordOf(id, 'activityFortune');
/**
 * Gives back a function from gift id to the number already taken, counted from the record as it is
 * at this call. Call it anew after a change rather than keeping the result.
 */
const tookOf = (id: number | string) => countGifts(own(id)?.daysGiftsRecords);

/** Lots are drawn for tickets before the temple. Tasks and gifts bring the tickets. */
export class LyActivityFortune extends ViewLayer<typeof ui> {
  /** Jade is spent without a question, until the game restarts. */
  static isCheckSel = false;

  static getDaysGiftsRecord(id: number | string, gift: number, state = own(id)) {
    return state?.daysGiftsRecords.find(record => record.id === gift);
  }
  /**
   * No record counts as 0 tickets. `#shake` uses this check as its gate too, with a need of 1 or
   * 10, so a change here also changes who may draw.
   */
  static isViewRedPointDraw(id: number | string, need = 1): boolean {
    return (own(id)?.score ?? 0) >= need;
  }
  /**
   * Due when a prize's count is reached and it was not taken, or when a single ticket is left to
   * spend. With 12 draws, an untaken record at 10 is due and one at 20 is not.
   */
  static isViewRedPointScore(id: number | string): boolean {
    const { drawCount = 0, totalDrawBonusesRecords = [] } = own(id) ?? {};
    const isDue = totalDrawBonusesRecords.some(({ count = 0, isTook }) => count <= drawCount && !isTook);
    return isDue || LyActivityFortune.isViewRedPointDraw(id);
  }
  static isViewRedPointTask(id: number | string): boolean {
    return hasClaimable(own(id)?.tasksStates);
  }
  static isViewRedPointGifts(id: number | string): boolean {
    return hasFreeGift(offerOf(ACTIVITY_CLASZ.FORTUNE, id)?.daysGiftsGroup ?? [], tookOf(id));
  }

  #activityId = 0;
  #offer = nothing;
  #pages: FestivalPages<ActivityGift> | undefined;
  /**
   * The id is read when the function is called, not when the field is set up. That is why this can
   * be built while `#activityId` is still 0.
   */
  readonly #gifts = new AwaitedGifts<ActivityGift>(({ id }) => tookOf(this.#activityId)(id));
  readonly #cup = new SpinePlayer();
  /** The cup is shaken, and nothing can be touched. */
  #isShaking = false;

  /**
   * Id and offer must be set before the pages are built, because the constructor of
   * `FestivalPages` already draws the lots and fills the first page.
   */
  onViewCreate({ dynamicParam, type = 1 }: Params): void {
    const { id, name, detail, startTime, endTime } = dynamicParam;
    const { btn_back, btn_close, btn_detail, btn_rate, btn_check, btn_draw1, btn_draw10, btn_tab1, btn_tab2, btn_tab3 } = this.parts;
    const { loader_title, loader_spine, loader_need1, loader_need10, label_time_act, list_tab2, list_tab3, c1 } = this.parts;
    this.#activityId = id;
    this.#offer = dynamicParam.data || nothing;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    btn_back.onClick(() => this.close());
    btn_close.onClick(() => this.close());
    btn_detail.onClick(() => open('LyGuideDetail', { title: name, detail }));
    btn_rate.onClick(() => this.#showRates());
    loader_title.url = `ui://LyActivityFortune/${this.#offer.background}`;
    label_time_act.text = stringFormat(texts.STR10, [TimeToStr(startTime, '/'), TimeToStr(endTime, '/')]);
    this.setInterval(() => this.#showTime(), 1000);
    this.#showTime();

    rememberTick(btn_check, FIELD_SV.FORTUNE_DRAW);
    loader_need1.url = loader_need10.url = getItemIconUrl(bonusType.fortunescore);
    btn_draw1.onClick(() => this.#shake(1));
    btn_draw10.onClick(() => this.#shake(10));
    PointRedData.getInstance().registerPoint(btn_draw1, PointRedType.LyActivityFortuneDraw, id);
    PointRedData.getInstance().registerPoint(btn_draw10, PointRedType.LyActivityFortuneDraw10, id);
    this.#cup.loadSpine(cup => cup.playAnimation(SPINE_ANI_NAME.stand, true), loader_spine, UI_EFF_NAME.spine_fortune);

    list_tab2.virtual = list_tab3.virtual = true;
    // The gifts have to stay the last page: `FestivalPages` announces arrived gifts only while the
    // last one is open. The first page has no `fill`, since `refresh` draws its content at the
    // start and on each redraw.
    this.#pages = new FestivalPages<ActivityGift>(this, {
      id,
      first: type,
      controller: c1,
      gifts: this.#gifts,
      itemsOf,
      pages: [
        { button: btn_tab1, title: texts.STR1, dot: PointRedType.LyActivityFortuneScore },
        { button: btn_tab2, title: texts.STR2, dot: PointRedType.LyActivityFortuneTask, fill: () => this.#fillTasks() },
        { button: btn_tab3, title: texts.STR3, dot: PointRedType.LyActivityFortuneGifts, fill: () => this.#fillGifts() },
      ],
      refresh: () => this.#showLots(),
    });
  }
  override getIsViewMask(): boolean {
    return false;
  }
  override redraw(): void {
    this.#pages?.redraw();
  }
  /**
   * Closing in the middle of a shake gives back the mask that `#shake` locked.
   */
  override onViewDestroy(): void {
    if (this.#isShaking) unlockMask();
  }

  /** Tasks begin anew at midnight. */
  #showTime(): void {
    // Server time is in seconds, while `getNextDateTime` takes and returns milliseconds. With now
    // at 1000 and the next day at 4600000 ms, 4600 - 1000 leaves 3600 seconds.
    const now = GameServerData.getInstance().getServerTime();
    this.parts.label_time.text = stringFormat(texts.STR11, [splitTimeString(getNextDateTime(now * 1000) / 1000 - now)]);
  }

  #showRates(): void {
    // Rates are kept in hundredths of a percent: 250 is shown as 2.5%.
    const contentItems = this.#offer.fortuneGoodsGroup.map(good => ({
      name: `${itemOf(good).name} x${good.count}`,
      desc: `${good.rate / 100}%`,
    }));
    open('LyGuideDesc', { title: texts.STR14, contentItems });
  }

  // ---- the lots

  #showLots(): void {
    const { group_scoreicon, bar_progress, label_need1, label_need10, btn_check } = this.parts;
    const activityId = this.#activityId;
    const { score = 0, drawCount = 0, guarantee = 0, drawRecords = [], totalDrawBonusesRecords = [] } = own(activityId) ?? {};
    // The ticket icon carries the number of draws made here; the tickets in hand stand in the
    // labels of the draw buttons.
    setUIGroupItem(tickets(drawCount), group_scoreicon);
    // A milestone is matched to its record by its draw count, so counts must differ within the
    // offer. Without a record it passes for not taken.
    const milestones = this.#offer.drawCountBonusesGroup.map(({ count, bonuses }) => ({
      at: count,
      item: getBonuseItemsByString(bonuses)[0],
      isTaken: totalDrawBonusesRecords.find(record => record.count === count)?.isTook ?? false,
      claim: () => this.ask('takeFortuneTotalDrawBonuses', { activityId, count }, ({ bonusesResult }) => showBonusesResult(bonusesResult)),
    }));
    // Milestones share the bar equally, whatever their counts. On a bar 408 wide, four of them
    // have their marks centred 100, 200, 300 and 400 from its start. Those beyond the number of
    // marks in the layout are not drawn.
    showWay(bar_progress, series(this.getUiPanel(), 'group_line'), milestones, drawCount);

    for (const [label, need] of [[label_need1, 1] as const, [label_need10, 10] as const]) {
      label.text = `${score}/${need}`;
      label.color = getEnoughColor(score >= need);
    }
    // A remembered tick is put on the box; without one the box is left as it stands.
    if (isTicked(FIELD_SV.FORTUNE_DRAW)) btn_check.selected = true;

    // Cells and goods are paired by position. Cells left over are hidden, and goods beyond the
    // last cell are not shown.
    for (const [index, cell] of series(this.getUiPanel(), 'group_drawitem').entries()) {
      const good = this.#offer.fortuneGoodsGroup[index];
      cell.visible = good !== undefined;
      if (!good) continue;
      const { c1, group_item, label_drop, bar_draw } = cell.parts;
      // A good not drawn yet has no record and counts as 0. With a maximum of 3 and one drawn, the
      // label gets 2 and 3.
      const drawn = drawRecords.find(({ id }) => id === good.id)?.count ?? 0;
      setUIGroupItem(itemOf(good), group_item);
      c1.selectedIndex = good.maxCount > 0 ? 1 : 0;
      label_drop.text = stringFormat(texts.STR9, [good.maxCount - drawn, good.maxCount]);
      // The record has one guarantee counter for all goods; each bar measures it against its own
      // good's limit, and a limit of 0 hides the bar.
      bar_draw.visible = good.guarantee > 0;
      bar_draw.max = good.guarantee;
      bar_draw.value = guarantee;
    }
  }

  /** First the cup is shaken, unless the player has no time for it. */
  #shake(count: 1 | 10): void {
    // Checked before the mask is locked, so a refusal leaves nothing to undo.
    if (!LyActivityFortune.isViewRedPointDraw(this.#activityId, count)) {
      showMsgTip(PErrCode.fortune_score_not_enough);
      return;
    }
    if (this.parts.btn_check.selected) {
      this.#draw(count);
      return;
    }
    lockMask();
    this.#isShaking = true;
    // The flag lets the lock be released and the draw be sent once per shake, even if the
    // animation reports its end again.
    const done = () => {
      if (!this.#isShaking) return;
      this.#isShaking = false;
      unlockMask();
      this.#draw(count);
    };
    this.#cup.playAnimation('start', false, 0, null, done, true);
  }

  #draw(count: 1 | 10): void {
    this.ask('fortuneDraw', { activityId: this.#activityId, count }, ({ ids }) => {
      const goods = this.#offer.fortuneGoodsGroup;
      // Goods follow the order of the ids, and repeats are kept: ids 3, 3, 5 show three items. An
      // id that is not in the offer is dropped.
      showItemReward({ bonuseItems: ids.flatMap(id => goods.filter(good => good.id === id)).map(itemOf) });
      this.#cup.playAnimation(SPINE_ANI_NAME.stand, true);
    });
  }

  // ---- what brings tickets

  #fillTasks(): void {
    const { list_tab2 } = this.parts;
    const tasks = tasksInTab(this.#offer.taskGroup, own(this.#activityId)?.tasksStates);
    fillRows(list_tab2, tasks, (row, task) => this.#showTask(row, task));
  }

  #showTask({ parts }: Row<'list_tab2'>, task: ActivityTask): void {
    const { state, value } = taskOf(own(this.#activityId)?.tasksStates, task.id);
    parts.label_name.text = task.name;
    listItems(parts.list_item, itemsOf(task));
    // `params` is text and holds the task's goal, hence the conversion for the bar.
    parts.bar_count.max = Number(task.params);
    parts.bar_count.value = value;
    parts.label_count.text = stringFormat(texts.STR7, [value, task.params]);
    parts.label_count.color = getEnoughColor(value === Number(task.params));
    const words = { go: texts.STR4, get: texts.STR5, done: texts.STR6 };
    showTaskAction(
      parts,
      state,
      words,
      () => goToTask(FortuneTaskType, task.type),
      () =>
        this.ask('takeFortuneTaskBonuses', { activityId: this.#activityId, taskId: task.id }, () =>
          showItemReward({ bonuseItems: itemsOf(task) }),
        ),
    );
  }

  #fillGifts(): void {
    const { list_tab3 } = this.parts;
    const gifts = giftsInTab(this.#offer.daysGiftsGroup, tookOf(this.#activityId));
    fillRows(list_tab3, gifts, (row, gift) => this.#showGift(row, gift));
  }

  #showGift({ parts }: Row<'list_tab3'>, gift: ActivityGift): void {
    const { id, name, type, param, maxBuyCount: most } = gift;
    // `param` depends on the type: for a recharge it is the key of a pay item, for jade the
    // amount. A jade gift with '60' gets the number 60 as its price, which `showGift` draws with
    // the jade icon.
    const offer = type === FortuneGiftType.recharge ? LocaleData.getPayItem(param) : freeOffer(name, param);
    // No answer is handled here: the goods are shown by `FestivalPages` once the record changes
    // and the gift counts as arrived.
    const take = () => this.ask('takeFortuneDaysGiftsBonuses', { activityId: this.#activityId, id });
    showGift(parts, {
      name,
      items: itemsOf(gift),
      left: most - tookOf(this.#activityId)(id),
      most,
      price: type === FortuneGiftType.stone ? Number(param) : offer,
      isFree: type === FortuneGiftType.free,
      limit: StrVal.LYPAY_RECHARGE.STR301,
      gone: StrVal.LYPAY_ACTIVITYS.STR102,
      buy: () => {
        // Noted before any request goes out, so that the gift is already awaited when the record
        // changes.
        this.#gifts.wait(gift);
        if (type === FortuneGiftType.recharge) buyGift(offer);
        else if (type === FortuneGiftType.stone && !LyActivityFortune.isCheckSel) this.#confirm(gift, take);
        else take();
      },
    });
  }

  #confirm({ name, param }: ActivityGift, take: () => void): void {
    showMsgBox({
      style: LyMsgBox.STYLE_TWO,
      contentText: stringFormat(texts.STR16, [param, getItemIconUrl(bonusType.stone), name]),
      oth: { checkBoxText: StrVal.COMMON.STR35 },
      // The tick is stored on confirming, before the gift is taken. Being static, it holds for
      // later jade gifts and for views opened afterwards.
      callConfirm: isChecked => {
        LyActivityFortune.isCheckSel = isChecked;
        take();
      },
    });
  }
}
