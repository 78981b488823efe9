/*
 * Runs a draw whose throws light up cells, add to a score and bring prizes, with step rewards for
 * the score and a list of gifts beside it. The counts come from the activity record, which is read
 * anew at each use, so redraw can follow any reply or change of state. Prizes of throws are
 * gathered and shown together, while step rewards are shown when their reply comes. Gifts that are
 * paid for take another way: they are noted as awaited and shown when the items arrive.
 */
import type { Activities114Gift } from '#generated/tables';
import { showMsgTip } from '../../foundation/flow';
import { parseTimeToString, stringFormat } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { series } from '../../kit/series';
import { UIPackage } from '../../kit/UIPackage';
import { owned } from '../../shared/ui/bag';
import { getItemIconUrl, listItems, setUIGroupItem } from '../../shared/ui/cells';
import { isTicked, keepTick } from '../../shared/ui/choices';
import { playOnce } from '../../shared/ui/effects';
import { setPayItemRebateComp } from '../../shared/ui/prices';
import { payRechargeItem } from '../../shared/ui/purchases';
import { ViewLayer } from '../../shared/ViewLayer';
import { showBought } from '../../state/bought';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { type BonuseItem, getBonuseItemsByBonusesId, getBonuseItemsByString, showBonusesResult, showItemReward } from '../../state/rewards';
import { bonusType, turntableSource } from '../../vocabulary/constants/items';
import { FortuneGiftType } from '../../vocabulary/constants/payments';
import { FIELD_SV } from '../../vocabulary/constants/settings';
import { ACTIVITY_ID } from '../../vocabulary/constants/systems';
import { StrVal } from '../../vocabulary/StrVal';
import { AwaitedGifts } from '../festivals';
import type ui from './LyActivityTurntable.ui';
import type { hit } from './LyActivityTurntable.ui';
import { fillOf, stepWidth } from './rounds';

type Gift = Activities114Gift;
type GiftRow = GComponent<PartsOf<typeof ui>['list_gift']['cell']['parts']>;

const texts = StrVal.LYACTIVITYTURNTABLE;
const many = 10;
/** Rewards of quick throws are shown together: after a pause, or after so many throws. */
const pause = 1000;
const together = 10;
/**
 * A gift with this lock can be taken a single time, and its count is kept in the record's own lock
 * field instead of daysGiftsRecords.
 */
const onceOnly = '-1';

const model = () => GameServerData.getInstance();
const record = () => model().getActivityState(ACTIVITY_ID.TURNTABLE)?.data?.activityTurntable;
const settings = () => LocaleData.getActivityXml(ACTIVITY_ID.TURNTABLE);
/**
 * The table has ids as strings and the record as numbers, hence the conversion. A gift without an
 * entry counts as never taken.
 */
const tookOf = (id: string): number => record()?.daysGiftsRecords?.find(gift => gift.id === Number(id))?.tookCount ?? 0;
const firstOf = (bonuses: string): BonuseItem | undefined => getBonuseItemsByBonusesId(bonuses)[0];

/** The flying disc of the library: every throw brings a prize, and all of them together greater ones. */
export class LyActivityTurntable extends ViewLayer<typeof ui> {
  static isViewRedPoint(): boolean {
    return false;
  }

  #batch: BonuseItem[] = [];
  /**
   * Presses since the last showing, counted before the reply is there.
   */
  #throws = 0;
  #batchTimer = 0;
  /**
   * Tells the waiting list how often a gift has been taken, from whichever of the two places its
   * lock points to.
   */
  readonly #awaited = new AwaitedGifts<Gift>(({ id, lock }) => (lock === onceOnly ? (record()?.lock ?? 0) : tookOf(id)));

  onViewCreate(): void {
    const { btn_back, btn_close, btn_desc, btn_ten, btn_draw, list_gift } = this.parts;
    const { name, desc } = settings() ?? {};
    btn_back.onClick(() => this.close());
    btn_close.onClick(() => this.close());
    btn_desc.onClick(() => open('LyGuideDetail', { title: name ?? '', detail: desc }));
    btn_ten.selected = isTicked(FIELD_SV.ACTIVITY_TURNTABLE);
    btn_ten.onClick(() => {
      keepTick(FIELD_SV.ACTIVITY_TURNTABLE, btn_ten.selected);
      this.#showThrows();
    });
    btn_draw.onClick(() => this.#draw());
    // The cells count from 0, the rows of the table from 1.
    for (const [index, cell] of series(this.getUiPanel(), 'group_item').entries()) {
      setUIGroupItem(firstOf(LocaleData.getActivityTurntable(index + 1)?.bonusesId ?? ''), cell.parts.Group_item);
      cell.parts.Group_item.parts.loader_back.visible = false;
    }
    list_gift.virtual = true;
    list_gift.itemRenderer = (index, row) => {
      const gift = this.#gifts[index];
      if (gift) this.#showGift(row, gift);
    };
    this.watchActivity(ACTIVITY_ID.TURNTABLE, () => this.redraw());
    this.registerRequest(({ source }) => {
      // Items arrive from many sources; those of others must not use up the awaited gifts.
      if (source === turntableSource)
        showBought(this.#awaited.delivered().flatMap(({ bonusesId }) => getBonuseItemsByBonusesId(bonusesId)));
    }, 'itemInserts');
    this.setInterval(() => this.#showTime(), 1000);
    this.#showTime();
    this.redraw();
  }

  #showTime(): void {
    const left = (record()?.endTime ?? 0) - model().getServerTime();
    this.parts.label_time.text = stringFormat(texts.STR1, [parseTimeToString(Math.max(0, left))]);
    // At exactly 0 the view still stays open; it closes when the end has passed. A missing record
    // counts as an end of 0 and closes it too.
    if (left >= 0) return;
    this.close();
    showMsgTip(texts.STR2);
  }

  override onViewReconnect(): boolean {
    // What has come meanwhile was shown when the line was back.
    this.#awaited.arrived();
    return super.onViewReconnect();
  }
  override redraw(): void {
    this.#showThrows();
    this.#showWay();
    this.parts.list_gift.numItems = this.#gifts.length;
  }

  // Throwing

  #showThrows(): void {
    const { label_free, label_count, img_count, btn_ten } = this.parts;
    const free = record()?.free ?? 0;
    label_free.visible = free > 0;
    // The cost is shown only when there is no free throw, since a free one takes precedence in
    // #draw as well.
    label_count.visible = img_count.visible = !free;
    label_free.text = stringFormat(texts.STR3, [free]);
    // What is owned against what is needed: with 7 in the bag and the tick set it reads 7/10.
    label_count.text = `${owned(settings()?.expend ?? '')}/${btn_ten.selected ? many : 1}`;
  }

  #draw(): void {
    const { score = 0, free = 0 } = record() ?? {};
    // Throwing ends once the score has reached the last step. Without steps the comparison is with
    // NaN, which is false, so nothing is held back.
    if (score >= Number(LocaleData.getActivityTurntableTotal().at(-1)?.count)) {
      showMsgTip(texts.STR4);
      return;
    }
    this.#throws++;
    const count = this.parts.btn_ten.selected ? many : 1;
    // A count of 0 asks for the free throw, even if ten are ticked.
    this.ask('turntableDraw', { count: free ? 0 : count }, ({ drawList, bonusesResultArr }) => {
      for (const cell of drawList) this.#light(cell);
      this.#batch.push(...getBonuseItemsByString(model().bonusesResultsToString([bonusesResultArr])));
      // Each reply starts the pause afresh: replies at 0, 400 and 900 ms are shown at 1900.
      // Clearing it first also keeps an old timer from firing after a batch shown at once.
      this.clearTimeout(this.#batchTimer);
      if (this.#throws >= together) this.#showBatch();
      else this.#batchTimer = this.setTimeout(() => this.#showBatch(), pause);
      this.redraw();
    });
  }

  #light(number: number): void {
    // The server numbers the cells from 1.
    const cell = series(this.getUiPanel(), 'group_item')[number - 1];
    // Without such a cell the chain stops before the effect is even created.
    const effect = cell?.addChild(UIPackage.createObject<typeof hit>('LyActivityTurntable', 'group_effect'));
    // Every hit adds a new effect, so it is removed when its animation ends; otherwise they would
    // pile up on the cell.
    if (effect) playOnce(effect.parts.loader_effect, 'jm_miji_feibian', 'animation', () => effect.dispose());
  }

  #showBatch(): void {
    // The batch is taken over and replaced before it is shown, so later replies fill a new array
    // and not the one on display.
    const bonuseItems = this.#batch;
    this.#batch = [];
    this.#throws = 0;
    showItemReward({ bonuseItems });
  }

  // What all throws together bring

  #showWay(): void {
    const { draw, group_itemMax, label_itemMax } = this.parts;
    const { score = 0, label = 0 } = record() ?? {};
    const steps = LocaleData.getActivityTurntableTotal();
    const greatest = steps.at(-1);
    const red = PointRedData.getInstance();
    const claim = () => this.#claim();
    const { pro_score, list_item } = draw.parts;
    pro_score.width = stepWidth * steps.length;
    list_item.width = stepWidth * (steps.length + 1);
    // The bar may not grow past its frame, less its own inset on both sides, however high the
    // score is.
    pro_score.parts.bar.width = Math.min(
      fillOf(
        steps.map(({ count }) => Number(count)),
        score,
      ),
      pro_score.width - 2 * pro_score.parts.bar.x,
    );
    // Row 0 is the starting mark and row n shows steps[n - 1]. With steps at 20, 50 and 100, a
    // score of 60 and a label of 1, row 1 is claimed and row 2 is due.
    list_item.itemRenderer = (index, row) => {
      const { c1, group_item, img_dark, img_check, label_score } = row.parts;
      // The first mark is only where the way begins.
      const { count = '0', bonuseId = '' } = steps[index - 1] ?? {};
      const isPassed = score >= Number(count);
      // The label is the number of steps already claimed, so it compares directly with the row's
      // index.
      const isClaimed = index > 0 && label >= index;
      const isDue = index > 0 && isPassed && !isClaimed;
      label_score.text = count;
      c1.selectedIndex = isPassed ? 0 : 1;
      group_item.visible = index > 0;
      setUIGroupItem(firstOf(bonuseId), group_item.parts.group_item, isDue ? claim : undefined, true);
      img_dark.visible = img_check.visible = isClaimed;
      red.updateManualPoint(row, isDue);
    };
    // One row goes to the starting mark, so the last step is missing from the list; group_itemMax
    // shows it instead.
    list_item.numItems = steps.length;
    // Scrolls to the end of the filled part, which needs the bar's width from above.
    draw.scrollPane?.to(pro_score.parts.bar.width, 0, true);
    const isReached = greatest !== undefined && score >= Number(greatest.count);
    setUIGroupItem(firstOf(greatest?.bonuseId ?? ''), group_itemMax, isReached ? claim : undefined, true);
    label_itemMax.text = greatest?.count ?? '';
    red.updateManualPoint(group_itemMax, isReached);
  }
  #claim(): void {
    // The request names no step, so every due row and the greatest prize send the same one. A
    // reply without bonuses only redraws.
    this.ask('turntableTotal', {}, ({ bonusesResultArr }) => {
      if (bonusesResultArr) showBonusesResult(bonusesResultArr);
      this.redraw();
    });
  }

  // Gifts

  /** Some are offered only to who has taken another one. */
  get #gifts(): readonly Gift[] {
    // A table with a single row may come as the bare object, so it is wrapped.
    const gifts = LocaleData.getActivityTurntableGift();
    // Any lock other than 0 and -1 is the id of another gift: one locked by 3 appears once gift 3
    // has been taken.
    return (Array.isArray(gifts) ? gifts : [gifts]).filter(({ lock }) => lock === '0' || lock === onceOnly || tookOf(lock) > 0);
  }

  #showGift({ parts }: GiftRow, gift: Gift): void {
    const { label_des, label_day, list_item, group_rebeatfan, btn_go, get } = parts;
    const isOnce = gift.lock === onceOnly;
    // A single-time gift has 1 left until the record's lock is 1. For others, 3 allowed and 1
    // taken leave 2, and the result never falls below 0.
    const left = isOnce ? 1 - (record()?.lock ?? 0) : Math.max(0, Number(gift.maxBuyCount) - tookOf(gift.id));
    const product = gift.type === String(FortuneGiftType.recharge) ? LocaleData.getPayItem(gift.param) : undefined;
    label_des.text = gift.name;
    label_day.text = stringFormat(isOnce ? texts.STR5 : texts.STR6, [left]);
    listItems(list_item, getBonuseItemsByBonusesId(gift.bonusesId));
    // Hidden first, because a reused row may still show the rebate of another gift.
    group_rebeatfan.visible = false;
    if (product) setPayItemRebateComp(group_rebeatfan, product);
    // null clears the icon that a reused row may have kept.
    btn_go.icon = gift.type === String(FortuneGiftType.stone) ? getItemIconUrl(bonusType.stone) : null;
    if (gift.type === String(FortuneGiftType.free)) btn_go.title = texts.STR7;
    else btn_go.title = product ? stringFormat(StrVal.LYPAY_RECHARGE.STR3, [Number(product.money) / 100]) : gift.param;
    btn_go.visible = left > 0;
    get.visible = left <= 0;
    PointRedData.getInstance().updateManualPoint(btn_go, gift.type === String(FortuneGiftType.free));
    btn_go.setClick(() => this.#take(gift));
  }

  #take(gift: Gift): void {
    const product = gift.type === String(FortuneGiftType.recharge) ? LocaleData.getPayItem(gift.param) : undefined;
    if (product) {
      // Noted before the payment starts, so that the gift is already awaited when its items come
      // in. The other types get their bonuses straight from the reply.
      this.#awaited.wait(gift);
      payRechargeItem(showMsgTip, product, product.type, product.value);
    } else
      this.ask('turntableGift', { id: Number(gift.id) }, ({ bonusesResultArr }) => {
        this.redraw();
        showBonusesResult(bonusesResultArr);
      });
  }
}
