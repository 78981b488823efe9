/*
 * Runs a festival view with three pages: tasks, prizes along a vein that unlock as the count of
 * draws rises, and gifts. What can be won comes from the activity's offer, what the player has
 * done comes from the player's own record, and each page is filled by comparing the two. Opening
 * the view stores the id and the offer first, since the tabs and the page fillers read them, and
 * then hands one filler per page to the inherited `frame`. Claims go out through `ask`, and the
 * replies for tasks and vein show the prizes won. The static checks answer for the red dots by id
 * alone, without an open view.
 */
import { guide } from '../../foundation/guide';
import { stringFormat, TimeToDateStr } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { listItems, setUIGroupItem } from '../../shared/ui/cells';
import type { DynamicActivityOf } from '../../state/model/records';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItemsByString, showBonusesResult } from '../../state/rewards';
import { bonusesEventSourceType } from '../../vocabulary/constants/items';
import { ACTIVITY_CLASZ, GUIDE_TYPE } from '../../vocabulary/constants/systems';
import { THEURGYGDTASK } from '../../vocabulary/constants/tasks';
import type { ActivityTask, PsychicInsightData } from '../../vocabulary/dynamicActivities';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import { FairGifts, FairView, showFairTask } from '../fair';
import { countGifts, hasClaimable, hasFreeGift, offerOf, recordOf, sortTasksOnPage, taskOf } from '../festivals';
import { fillRows, goToTask } from '../festive';
import type ui from './LyPsychicInsight.ui';

/**
 * Row parts are derived from the layout, so a part renamed there shows up here as a type error.
 * The gift page is left out because `FairGifts` fills its rows.
 */
type Page<N extends 'page0' | 'page1'> = PartsOf<typeof ui>[N]['parts']['list_all']['cell']['parts'];
/**
 * One prize point: `count` is both the number of draws it takes and the key it is claimed by, and
 * `pos` picks the side it stands on.
 */
type Point = PsychicInsightData['theurgPumpBonuses'][number];

interface Params {
  readonly dynamicParam: DynamicActivityOf<typeof ACTIVITY_CLASZ.PSYCHICINSIGHT>;
}

const texts = StrVal.LYPSYCHICINSIGHT;
/**
 * An empty offer lets the pages run over empty lists instead of testing for missing data. It is
 * one shared object, so nothing may be added to its arrays.
 */
const nothing: PsychicInsightData = { taskGroup: [], theurgPumpBonuses: [], giftsGroup: [] };

/**
 * Looked up afresh at each call, so a refill sees the latest record. There may be none yet, which
 * is why callers use `?.` or test for undefined.
 */
const own = (id: number | string) => recordOf(id, 'activityTheurgyAbhiseca');
const offers = (id: number | string): PsychicInsightData => offerOf(ACTIVITY_CLASZ.PSYCHICINSIGHT, id) ?? nothing;
/**
 * Points are matched by `count`, not by their place in the list. Without a record a point counts
 * as not taken, so callers must check separately whether it has been reached.
 */
const isTaken = (id: number | string, { count }: Point): boolean =>
  own(id)?.tookBonusesRecords.some(record => record.count === count) ?? false;

/** The days of the secret arts: tasks, a vein of light that grows with every art drawn, and gifts. */
export class LyPsychicInsight extends FairView<typeof ui> {
  static inViewRedPointTask(id: number | string): boolean {
    return hasClaimable(own(id)?.tasksStates);
  }
  /**
   * With 25 draws, points at 10, 20 and 30 and only 10 taken, the point at 20 satisfies both
   * conditions and the answer is true. Once 20 is taken as well, 30 is still out of reach and the
   * answer is false.
   */
  static inViewRedPointShenmai(id: number | string): boolean {
    const state = own(id);
    return state !== undefined && offers(id).theurgPumpBonuses.some(point => point.count <= state.pumpCount && !isTaken(id, point));
  }
  /**
   * Without a record the answer is false, even if the offer holds a free gift.
   */
  static inViewRedPointGift(id: number | string): boolean {
    const state = own(id);
    return state !== undefined && hasFreeGift(offers(id).giftsGroup, countGifts(state.giftsRecords));
  }

  #activityId = 0;
  /**
   * Kept as it was when the view opened; the static checks look the offer up by id instead.
   */
  #offer = nothing;

  onViewCreate({ dynamicParam }: Params): void {
    const { id, startTime, endTime, data } = dynamicParam;
    const { btn_what, label_time, page0, page1, page2 } = this.parts;
    this.#activityId = id;
    this.#offer = data || nothing;
    label_time.text = `${TimeToDateStr(startTime)} - ${TimeToDateStr(endTime)}`;
    this.#nameTabs();
    page0.parts.list_all.virtual = true;
    page1.parts.list_all.virtual = true;
    page1.parts.btn_go.onClick(() => {
      guide.startGuide({ guideType: GUIDE_TYPE.THEURG_CALL });
      this.close();
    });
    const gifts = new FairGifts(this, page2.parts.list_all, {
      activityId: id,
      gifts: this.#offer.giftsGroup,
      source: bonusesEventSourceType.theurgyAbhisecaRecharge,
      // Passed as a function rather than a value, so the gift page can read the record again after
      // a purchase.
      records: () => own(id)?.giftsRecords,
      itemsOf: ({ bonuses }) => getBonuseItemsByString(bonuses),
      take: (gift, done) => this.ask('takeTheurgyAbhisecaGiftsBonuses', { activityId: id, id: gift }, done),
    });
    // The fillers stand in the order of the pages: tasks for `page0`, vein for `page1`, gifts for
    // `page2`.
    this.frame(this.parts, btn_what, dynamicParam, [{ refresh: () => this.#fillTasks() }, { refresh: () => this.#fillVein() }, gifts]);
  }

  /**
   * The tab names in the layout don't tell what they open: `btn_rank` leads to the tasks and
   * `btn_task1` to the vein. Each dot is registered with the activity id, so `#activityId` must be
   * set before this runs.
   */
  #nameTabs(): void {
    const { btn_rank, btn_task1, btn_gift } = this.parts;
    const { LyPsychicInsightTask, LyPsychicInsightShenmai, LyPsychicInsightGift } = PointRedType;
    for (const [tab, word, dot] of [
      [btn_rank, texts.STR1, LyPsychicInsightTask],
      [btn_task1, texts.STR2, LyPsychicInsightShenmai],
      [btn_gift, texts.STR3, LyPsychicInsightGift],
    ] as const) {
      tab.title = word;
      PointRedData.getInstance().registerPoint(tab, dot, this.#activityId);
    }
  }

  // ---- tasks

  #fillTasks(): void {
    const { list_all } = this.parts.page0.parts;
    const tasks = sortTasksOnPage(this.#offer.taskGroup, own(this.#activityId)?.tasksStates);
    fillRows(list_all, tasks, (row, task) => this.#showTask(row, task));
  }

  #showTask({ parts }: GComponent<Page<'page0'>>, task: ActivityTask): void {
    const activityId = this.#activityId;
    listItems(parts.list_item, getBonuseItemsByString(task.bonuses));
    showFairTask(
      parts,
      task,
      taskOf(own(activityId)?.tasksStates, task.id),
      () => goToTask(THEURGYGDTASK, task.type),
      () =>
        this.ask('takeTheurgyAbhisecaTaskBonuses', { activityId, taskId: task.id }, ({ bonusesResult }) =>
          showBonusesResult(bonusesResult),
        ),
    );
  }

  // ---- the vein

  #fillVein(): void {
    const { label_leiji, list_all } = this.parts.page1.parts;
    const { pumpCount = 0, tookBonusesRecords = [] } = own(this.#activityId) ?? {};
    const points = this.#offer.theurgPumpBonuses;
    label_leiji.text = stringFormat(texts.STR5, [pumpCount]);
    fillRows(list_all, points, (row, point) => this.#showPoint(row, point, point === points.at(-1)));
    // Three claimed points scroll to index 3, the fourth row, which is the next one to claim if
    // they were taken in order.
    list_all.scrollToItem(tookBonusesRecords.length);
  }

  /**
   * A point is locked, claimable or taken, and each part is set for all three cases, because a row
   * of a virtual list may have shown another point before.
   */
  #showPoint(row: GComponent<Page<'page1'>>, point: Point, isLast: boolean): void {
    const { c1, label_target, item1, item2, group_yellow, img_jd1, img_jd2 } = row.parts;
    const isReached = (own(this.#activityId)?.pumpCount ?? 0) >= point.count;
    const isGone = isTaken(this.#activityId, point);
    const isClaimable = isReached && !isGone;
    const prizes = getBonuseItemsByString(point.bonuses);
    c1.selectedIndex = point.pos === 1 ? 1 : 0;
    label_target.text = point.count;
    group_yellow.visible = isReached;
    // The last point has no successor to be joined to. Both bars are switched together, as `c1`
    // decides which of them belongs to this side.
    img_jd1.visible = img_jd2.visible = !isLast;
    for (const [index, { parts }] of [item1, item2].entries()) {
      // A prize that waits is claimed wherever the row is touched.
      setUIGroupItem(prizes[index], parts.group_item, isClaimable ? () => {} : undefined);
      parts.group_suo.visible = !isReached;
      parts.group_isget.visible = isGone;
      // A pulse that is already running is left alone, so refilling the list doesn't throw it back
      // to its start.
      if (!isClaimable) parts.t0.stop(true);
      else if (!parts.t0.playing) parts.t0.play(undefined, { times: -1 });
    }
    row.setClick(isClaimable ? () => this.#claim(point) : undefined);
  }

  #claim({ count }: Point): void {
    this.ask('takeTheurgyAbhisecaPumpBonuses', { activityId: this.#activityId, count }, ({ bonusesResult }) =>
      showBonusesResult(bonusesResult),
    );
  }
}
