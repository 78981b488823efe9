/*
 * Draws one activity on three pages with a row of milestones above them. The offer is kept when
 * the view is created, while the player's record is read through `own` at each drawing, so counts,
 * row order and buttons follow what the server told last. `FestivalPages` is handed the functions
 * that fill the pages, the one that draws the score, and the gifts being waited for. Buying and
 * claiming change no count here: they send a request or start a payment. The static methods need
 * no open view, since they look everything up by the activity's id.
 */
import { AudioManager } from '../../foundation/AudioManager';
import { stringFormat } from '../../foundation/helpers';
import { close, open } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { series } from '../../kit/series';
import { listItems, setUIGroupItem } from '../../shared/ui/cells';
import { getEnoughColor } from '../../shared/ui/colours';
import { showSpine } from '../../shared/ui/effects';
import { soldOutLast } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import type { DynamicActivityOf } from '../../state/model/records';
import { type BonuseItem, getBonuseItem, getBonuseItemsByString, showBonusesResult, showItemReward } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { AUDIO_SOURCE, UI_EFF_NAME } from '../../vocabulary/constants/resources';
import { ACTIVITY_CLASZ } from '../../vocabulary/constants/systems';
import { openCelebrationTaskType } from '../../vocabulary/constants/tasks';
import type { ActivityTask, CelebrationGift, CelebrationGood, OpenCelebrationData } from '../../vocabulary/dynamicActivities';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import { AwaitedGifts, countGifts, hasClaimable, offerOf, recordOf, taskOf, tasksInTab } from '../festivals';
import { buyGift, countDown, FestivalPages, fillRows, freeOffer, goToTask, showGift, showTaskAction, showWay } from '../festive';
import type ui from './LyActivityOpenCelebration.ui';

/**
 * Taken from the layout itself, so a piece renamed there fails to compile in the functions that
 * fill the rows.
 */
type Row<N extends 'list_tab1' | 'list_tab2' | 'list_tab3'> = GComponent<PartsOf<typeof ui>[N]['cell']['parts']>;

interface Params {
  readonly dynamicParam: DynamicActivityOf<typeof ACTIVITY_CLASZ.OPENCELEBRATION>;
  /** The page to begin with, from 1. */
  readonly type?: number;
}

const texts = StrVal.LYACTIVITY_OPENCELEBARATION;
/**
 * Counted from 1 like `type`, so this is the second entry of `pages`. It is used when whoever
 * opens the screen names no page.
 */
const pageOfTasks = 2;
/**
 * Stands in for a missing offer. Its empty groups give empty lists and no milestones, so the
 * drawing code needs no checks for undefined.
 */
const nothing: OpenCelebrationData = { exchangeGoodsGroup: [], taskGroup: [], daysGiftsGroup: [], scoreBonusesGroup: [] };

/**
 * Wraps a bare number as an item, so that a score can be drawn in the same cells as goods and be
 * passed as a price.
 */
const scoreItem = (score: number): BonuseItem => getBonuseItem(bonusType.opencelescore, undefined, undefined, score);
const own = (id: number | string) => recordOf(id, 'activityOpenCelebration');
/**
 * Looks among the activities that the server currently announces. For an id that is not there the
 * groups are empty, and the red points that depend on them stay off.
 */
const offers = (id: number | string): OpenCelebrationData => offerOf(ACTIVITY_CLASZ.OPENCELEBRATION, id) ?? nothing;

/** The first festival of a new server: tasks give a score, the score buys goods, and all that was ever earned leads to prizes. */
export class LyActivityOpenCelebration extends ViewLayer<typeof ui> {
  /**
   * A milestone has no id of its own here: the score it stands at is its key, in the records as
   * well as in the claim.
   */
  static getScoreBonuseRecord(id: number | string, score: number) {
    return own(id)?.tookScoreBonusesRecords.find(record => record.score === score);
  }
  /**
   * The default for `state` is looked up at each call; a caller that already holds the player's
   * record can pass it instead.
   */
  static getDaysGiftsRecord(id: number | string, payId: number, state = own(id)) {
    return state?.daysGiftsRecords.find(record => record.payId === payId);
  }
  /**
   * With 350 earned in all and milestones at 100, 300 and 500, of which 100 is taken, the one at
   * 300 makes this true. Reaching the exact score is enough, and a record whose `isTook` is false
   * still counts as unclaimed.
   */
  static isViewRedPointScore(id: number | string): boolean {
    const total = own(id)?.totalScore ?? 0;
    return offers(id).scoreBonusesGroup.some(
      ({ score }) => score <= total && !LyActivityOpenCelebration.getScoreBonuseRecord(id, score)?.isTook,
    );
  }
  static isViewRedPointTask(id: number | string): boolean {
    return hasClaimable(own(id)?.tasksStates);
  }
  /**
   * A `payId` of 0 or less marks a free gift; paid ones do not light the point. A free gift with
   * `maxBuyCount` 1 lights it at a count of 0 and no longer at 1.
   */
  static isViewRedPointGifts(id: number | string): boolean {
    const tookOf = countGifts(own(id)?.daysGiftsRecords, 'payId');
    return offers(id).daysGiftsGroup.some(({ payId, maxBuyCount }) => payId <= 0 && tookOf(payId) < maxBuyCount);
  }

  #activityId = 0;
  #offer = nothing;
  #pages: FestivalPages<CelebrationGift> | undefined;
  /**
   * The count is looked up whenever the gifts are compared, not when this field is made, so the
   * activity's id may still be 0 at this moment.
   */
  readonly #gifts = new AwaitedGifts<CelebrationGift>(({ payId }) => this.#tookOf(payId));

  onViewCreate({ dynamicParam, type = pageOfTasks }: Params): void {
    const { btn_back, btn_close, label_time, loader_effect, loader_effect1, loader_effect3, c1 } = this.parts;
    const { btn_tab1, btn_tab2, btn_tab3, list_tab1, list_tab2, list_tab3 } = this.parts;
    // The id and the offer have to be set before the pages are built, because the functions handed
    // over below read both.
    this.#activityId = dynamicParam.id;
    this.#offer = dynamicParam.data || nothing;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    btn_back.onClick(() => this.close());
    btn_close.onClick(() => this.close());
    // Two lanterns more, a glow around the score, and a swallow that comes to watch.
    showSpine(loader_effect, UI_EFF_NAME.spine_qingdian_denglong, {}, () => loader_effect.setScale(0.54));
    showSpine(loader_effect1, UI_EFF_NAME.spine_qingdian_saoguang, {}, () => loader_effect1.setScale(0.58));
    showSpine(loader_effect3, UI_EFF_NAME.spine_qingdian_niao, {}, () => loader_effect3.setScale(0.34));
    countDown(this, label_time, texts.STR10, dynamicParam.endTime);
    for (const list of [list_tab1, list_tab2, list_tab3]) list.virtual = true;
    // The order of `pages` gives the numbers that `type` refers to. The goods have no red point,
    // so their entry has no `dot`.
    this.#pages = new FestivalPages(this, {
      id: dynamicParam.id,
      first: type,
      controller: c1,
      gifts: this.#gifts,
      pages: [
        { button: btn_tab1, title: texts.STR1, fill: () => this.#fillGoods() },
        { button: btn_tab2, title: texts.STR2, dot: PointRedType.LyActivityOpenCelebrationTask, fill: () => this.#fillTasks() },
        { button: btn_tab3, title: texts.STR3, dot: PointRedType.LyActivityOpenCelebrationGifts, fill: () => this.#fillGifts() },
      ],
      itemsOf: ({ bonuses }) => getBonuseItemsByString(bonuses),
      refresh: () => this.#showScore(),
    });
  }
  override redraw(): void {
    this.#pages?.redraw();
  }
  override getIsViewMask(): boolean {
    return false;
  }

  #tookOf(payId: number): number {
    return countGifts(own(this.#activityId)?.daysGiftsRecords, 'payId')(payId);
  }

  /** What is left to spend, and the prizes for all that was ever earned. */
  #showScore(): void {
    const { label_score, group_scoreicon, bar_progress } = this.parts;
    const activityId = this.#activityId;
    // Both scores fall back to 0 as long as the player has no record. `score` is what can still be
    // spent, `totalScore` what the milestones are measured by.
    const { score = 0, totalScore = 0 } = own(activityId) ?? {};
    label_score.text = stringFormat(texts.STR9, [score]);
    setUIGroupItem(scoreItem(totalScore), group_scoreicon);
    // A cell has room for one item, so the first of the bonuses represents the milestone. What is
    // shown after claiming comes from the server's answer instead.
    const milestones = this.#offer.scoreBonusesGroup.map(({ score: at, bonuses }) => ({
      at,
      item: getBonuseItemsByString(bonuses)[0],
      isTaken: LyActivityOpenCelebration.getScoreBonuseRecord(activityId, at)?.isTook ?? false,
      claim: () =>
        this.ask('takeOpenCelebrationScoreBonuses', { activityId, score: at }, ({ bonusesResult }) => showBonusesResult(bonusesResult)),
    }));
    // The marks are found by the name they share in the layout, `group_line`. The total is passed
    // here, so spending score does not move the player back.
    showWay(bar_progress, series(this.getUiPanel(), 'group_line'), milestones, totalScore);
  }

  // ---- what the score buys

  #exchangesOf(goods: CelebrationGood): number {
    return own(this.#activityId)?.exchangeGoodsRecords.find(({ id }) => id === goods.id)?.count ?? 0;
  }

  #fillGoods(): void {
    const { list_tab1 } = this.parts;
    // The last function tells how many are left: with a `maxCount` of 5 and 5 exchanged it gives
    // 0, and the goods go behind those that can still be had.
    const shelf = soldOutLast(
      this.#offer.exchangeGoodsGroup,
      ({ id }) => id,
      goods => goods.maxCount - this.#exchangesOf(goods),
    );
    fillRows(list_tab1, shelf, (row, goods) => this.#showGoods(row, goods));
  }

  #showGoods({ parts }: Row<'list_tab1'>, goods: CelebrationGood): void {
    const { group_itemscore, list_item, label_count, btn_exchange } = parts;
    const exchanged = this.#exchangesOf(goods);
    const left = goods.maxCount - exchanged;
    const items = getBonuseItemsByString(goods.bonuses);
    setUIGroupItem(scoreItem(goods.costScore), group_itemscore);
    listItems(list_item, items);
    // With 1 of 3 exchanged the text gets 2 and 3. Before the first exchange it gets just the
    // limit, 3.
    label_count.text = exchanged
      ? stringFormat(StrVal.LYPAY_RECHARGE.STR302, [left, goods.maxCount])
      : stringFormat(texts.STR7, [goods.maxCount]);
    label_count.color = getEnoughColor(left > 0);
    btn_exchange.title = left > 0 ? texts.STR1 : texts.STR8;
    btn_exchange.grayed = left <= 0;
    btn_exchange.touchable = left > 0;
    // The handler keeps the `left` and `items` of this drawing, and a later drawing sets a new
    // one. Goods whose bonuses give no item open nothing, since the purchase window is given the
    // first item to show.
    btn_exchange.setClick(() => {
      const [bonuseItem] = items;
      if (!bonuseItem) return;
      open('LyActivityShopBuy', {
        shopBuy: { costBonuseItem: scoreItem(goods.costScore), bonuseItem, set_need: goods.costScore },
        maxCount: left,
        doneCall: (count: number) => this.#exchange(goods, count),
      });
    });
  }

  #exchange({ id }: CelebrationGood, count: number): void {
    // The purchase window is closed in the answer's handler, so it stays open while the request is
    // under way.
    this.ask('openCelebrationExchangeGoods', { activityId: this.#activityId, goodsId: id, count }, ({ bonusesResult }) => {
      showBonusesResult(bonusesResult);
      close('LyActivityShopBuy');
    });
  }

  // ---- what gives it

  #fillTasks(): void {
    const { list_tab2 } = this.parts;
    const tasks = tasksInTab(this.#offer.taskGroup, own(this.#activityId)?.tasksStates);
    fillRows(list_tab2, tasks, (row, task) => this.#showTask(row, task));
  }

  #showTask({ parts }: Row<'list_tab2'>, { id, name, type, params, score = 0 }: ActivityTask): void {
    // A task without a record comes back as running with a value of 0, so the bar starts empty.
    const { state, value } = taskOf(own(this.#activityId)?.tasksStates, id);
    // The target is what stands before the first comma: "800,3" would give a bar up to 800.
    const [target] = params.split(',');
    parts.label_name.text = name;
    setUIGroupItem(scoreItem(score), parts.group_item);
    parts.bar_count.max = Number(target);
    parts.bar_count.value = value;
    const words = { go: texts.STR4, get: texts.STR5, done: texts.STR6 };
    // The reward shown after claiming is made from the task's own score, not read from the answer.
    showTaskAction(
      parts,
      state,
      words,
      () => goToTask(openCelebrationTaskType, type),
      () =>
        this.ask('takeOpenCelebrationTaskBonuses', { activityId: this.#activityId, taskId: id }, () =>
          showItemReward({ bonuseItems: [scoreItem(score)] }),
        ),
    );
  }

  // ---- gifts

  #fillGifts(): void {
    const { list_tab3 } = this.parts;
    const gifts = soldOutLast(
      this.#offer.daysGiftsGroup,
      ({ payId }) => payId,
      ({ payId, maxBuyCount }) => maxBuyCount - this.#tookOf(payId),
    );
    fillRows(list_tab3, gifts, (row, gift) => this.#showGift(row, gift));
  }

  #showGift({ parts }: Row<'list_tab3'>, gift: CelebrationGift): void {
    const { payId, name, bonuses, maxBuyCount: most } = gift;
    // Paid gifts take their price from the pay table by `payId`; free ones have no entry to look
    // up and get a made-up offer with their name.
    const price = payId > 0 ? LocaleData.getPayItem(payId) : freeOffer(name, payId);
    showGift(parts, {
      name,
      items: getBonuseItemsByString(bonuses),
      left: most - this.#tookOf(payId),
      most,
      price,
      isFree: payId <= 0,
      limit: StrVal.LYPAY_RECHARGE.STR301,
      gone: texts.STR8,
      buy: () => {
        // The count has to be noted before anything is asked for. If it is 0 now and 1 later, the
        // gift has come; noted after the rise, it would show no difference.
        this.#gifts.wait(gift);
        if (payId > 0) buyGift(price);
        else this.ask('takeOpenCelebrationDaysGiftsBonuses', { activityId: this.#activityId, payId });
      },
    });
  }
}
