/*
 * Shows what lies in the bowl, what was added today and the rebate task, and lets the player take
 * the pool or claim the task. Opening the view may first play a drop animation, which locks input
 * and holds back the floating vouchers until the last one has landed. After that, events for the
 * player's vouchers, the task and the activity each refresh their own part. The static methods
 * answer for the red points without an open view.
 */
import type { ActivityRebateItem } from '#generated/messages';
import { AudioManager } from '../../foundation/AudioManager';
import { lockMask, unlockMask } from '../../foundation/flow';
import { after, random, stringFormat } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import { series } from '../../kit/series';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { playCommonDropToAni } from '../../shared/ui/animations';
import { setUIGroupItem } from '../../shared/ui/cells';
import { getEnoughColor } from '../../shared/ui/colours';
import { progressOf } from '../../shared/ui/tasks';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItem, getBonuseItemsByBonusesId, showBonusesResult, showItemReward } from '../../state/rewards';
import { shareOfBowl } from '../../tables/rebates';
import { bonusType } from '../../vocabulary/constants/items';
import { AUDIO_SOURCE, UI_EFF_NAME } from '../../vocabulary/constants/resources';
import { ACTIVITY_ID } from '../../vocabulary/constants/systems';
import { taskState, taskType } from '../../vocabulary/constants/tasks';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyTreeRebate.ui';

const texts = StrVal.LYTREEREBATE;
/** How much has to be in the bowl for each of its looks, and from when on it calls. */
const stages = [1, 10, 100] as const;
const worthTaking = 10;

const player = () => GameServerData.getInstance().getPlayerFullInfo();

/** The bowl of plenty: a part of the vouchers that are spent lies in it the next day. */
export class LyTreeRebate extends ViewLayer<typeof ui> {
  /** The vouchers drop into the bowl once, until the game restarts. */
  static isOncePlayDrop = false;

  /**
   * Without activity data all amounts are zero, so callers need no check of their own: no red
   * point, an empty bowl and no vouchers above it.
   */
  static getState(): ActivityRebateItem {
    const state = GameServerData.getInstance().getActivityState(ACTIVITY_ID.TREE_REBATE)?.data?.activityRebateItem;
    return state ?? { total: 0, pool: 0, today: 0 };
  }
  /**
   * A pool of 9 stays quiet and 10 sets the point. This only governs the call for attention; #take
   * itself doesn't check the amount.
   */
  static isViewRedPointPool(): boolean {
    return LyTreeRebate.getState().pool >= worthTaking;
  }
  static isViewRedPointTask(): boolean {
    return player().rebateState === taskState.claimable;
  }

  readonly #bowl = new SpinePlayer();
  /**
   * True from the start of the drop until the last voucher lands. Meanwhile the mask is locked,
   * and refreshActivityState must leave the cells alone, since the animation is using them.
   */
  #isDropping = false;

  onViewCreate(): void {
    const { btn_back, group_main } = this.parts;
    const { btn_close, btn_gifts, btn_take, group_task, label_tips } = group_main.parts;
    const dots = PointRedData.getInstance();
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    btn_back.onClick(() => this.close());
    btn_close.onClick(() => this.close());
    label_tips.text = stringFormat(texts.STR2, [shareOfBowl(LocaleData)]);
    dots.registerPoint(btn_gifts, PointRedType.LyTreeRebateGift);
    btn_gifts.onClick(() => open('LyTreeRebateGift'));
    dots.registerPoint(btn_take, PointRedType.LyTreeRebatePool);
    btn_take.onClick(() => this.#take());
    group_task.parts.btn_task.onClick(() => this.#claim());
    for (const cell of this.#coins()) setUIGroupItem(getBonuseItem(bonusType.chance, undefined, undefined, ''), cell);
    // The look can only be relied on once the skeleton is loaded, hence the callback; redraw below
    // asks for it too, perhaps earlier.
    this.#bowl.loadSpine(() => this.playSpine(), group_main.parts.loader_spine_main, UI_EFF_NAME.spine_jubaopen);
    // Goes before redraw, so that #isDropping is already set and redraw doesn't bring out today's
    // vouchers in the middle of the drop.
    this.playDropAni();
    this.redraw();
    this.registerRequest(({ key }) => key === 'chance' && this.#showVouchers(), 'playerAttrChanged');
    // The event's type is compared strictly with a number, so the constant is converted first.
    this.registerRequest(({ type }) => type === Number(taskType.rebate) && this.refreshTaskState(), 'taskChanged');
    this.watchActivity(ACTIVITY_ID.TREE_REBATE, () => this.refreshActivityState());
  }
  override redraw(): void {
    this.#showVouchers();
    this.refreshTaskState();
    this.refreshActivityState();
  }
  override onViewDestroy(): void {
    // The mask is normally released when the last voucher lands. A view destroyed before that has
    // to release it here, or input would stay locked.
    if (this.#isDropping) unlockMask();
  }

  #coins() {
    return series(this.parts.group_main, 'group_drawitem');
  }

  #showVouchers(): void {
    this.parts.group_main.parts.label_chance.text = `${player().base.chance}`;
  }

  refreshActivityState(): void {
    const { label_today, label_pool } = this.parts.group_main.parts;
    const { today, pool } = LyTreeRebate.getState();
    label_today.text = `${today}`;
    label_pool.text = stringFormat(texts.STR1, [pool]);
    if (!this.#isDropping) this.visibleGropItem(today);
    this.playSpine();
  }

  /** As many vouchers float above the bowl. */
  visibleGropItem(count: number): void {
    // A count of 3 shows the first three cells, 0 hides them all, and anything from the number of
    // cells upwards shows them all.
    for (const [index, cell] of this.#coins().entries()) cell.visible = index < count;
  }

  /** The more there is in the bowl, the fuller it looks. */
  playSpine(): void {
    const { pool } = LyTreeRebate.getState();
    // The number of stages reached names the animation: a pool of 0 plays stand0, 9 plays stand1,
    // 10 plays stand2, and 100 or more plays stand3.
    this.#bowl.playAnimation(`stand${stages.filter(least => pool >= least).length}`, true);
  }

  /** What came together until yesterday drops into the bowl, once. */
  playDropAni(): void {
    const { group_main } = this.parts;
    // One cell drops for each whole voucher in the pool, as far as there are cells: a pool of 3
    // picks the first three, a pool of 50 all of them.
    const dropping = LyTreeRebate.isOncePlayDrop ? [] : this.#coins().filter((_, index) => LyTreeRebate.getState().pool >= index + 1);
    // Set even if nothing drops, so a pool that fills up later in the session doesn't start the
    // animation on the next opening.
    LyTreeRebate.isOncePlayDrop = true;
    if (!dropping.length) {
      this.playTweenAni();
      return;
    }
    this.#isDropping = true;
    lockMask();
    this.visibleGropItem(0);
    // Each dropping cell calls this once, and the count makes the last one finish the job: unlock,
    // switch the cells from showing the pool to showing today's vouchers, and let them float.
    const landed = after(dropping.length, () => {
      this.#isDropping = false;
      unlockMask();
      this.visibleGropItem(LyTreeRebate.getState().today);
      this.playTweenAni();
    });
    this.setTimeout(() => {
      for (const cell of dropping) {
        // The cell is centred across the frame and falls from a tenth of its height to six tenths:
        // in a frame 1334 high, from y 133.4 to 800.4.
        const x = (group_main.width - cell.width) / 2;
        const [start, end] = [0.1, 0.6].map(share => ({ x, y: share * group_main.height }));
        cell.visible = true;
        const done = () => {
          // The same cells float above the bowl afterwards, so place, size and opacity are put
          // back before the landing is counted.
          cell.setPosition(cell.restX, cell.restY);
          cell.setScale(1);
          cell.alpha = 1;
          landed();
        };
        playCommonDropToAni(done, cell, start ?? cell, random(-200, 200), 100, end ?? cell);
      }
    }, 500);
  }

  /** They float, each a little later than the one before. */
  playTweenAni(): void {
    for (const [index, cell] of this.#coins().entries()) {
      // Moving by 30 and then by -30 ends where it began, so the repeats don't drift. The starts
      // are 100 ms apart: the first cell after 100 ms, the seventh after 700. It must not run
      // during the drop, as both move the same cells.
      const swing = this.viewTween(cell).by(4, { y: 30 }).by(4, { y: -30 }).repeat();
      this.setTimeout(() => swing.start(), 100 * (index + 1));
    }
  }

  refreshTaskState(): void {
    const { group_item, label_dec, label_task, loader_spine_get } = this.parts.group_main.parts.group_task.parts;
    const { rebateTaskId, rebateState: state, rebateCount: count } = player();
    const task = LocaleData.getTaskRoot(rebateTaskId);
    this.parts.group_main.parts.group_task.visible = task !== undefined;
    // With no task in the table the whole row is hidden, and there is nothing to fill.
    if (!task) return;
    const { done, target } = progressOf(task, { state, count });
    setUIGroupItem(getBonuseItemsByBonusesId(task.bonusesId)[0], group_item, undefined, true);
    const { label_count, img_count, loader_back } = group_item.parts;
    // Hidden only after the cell has been filled, because filling it could show these parts again.
    // Only the icon of the first bonus is meant to remain.
    for (const part of [label_count, img_count, loader_back]) part.visible = false;
    group_item.grayed = state === taskState.claimed;
    label_dec.text = task.desc;
    label_task.text = stringFormat(StrVal.LYMAINPAGE.STR2, [done, target]);
    label_task.color = getEnoughColor(done >= target);
    loader_spine_get.visible = state === taskState.claimable;
  }

  #claim(): void {
    const { rebateTaskId: id, rebateState } = player();
    // The whole row takes taps, so those on a running or claimed task are dropped here. Nothing is
    // redrawn in the reply; the row follows the taskChanged event.
    if (rebateState === taskState.claimable) this.ask('takeTaskBonuses', { id }, ({ bonusesResult }) => showBonusesResult(bonusesResult));
  }

  #take(): void {
    // The amount shown is the one in the reply, not the pool on screen, which may have changed
    // since. The labels are refreshed through watchActivity.
    this.ask('takeTreeRebate', {}, ({ chance }) =>
      showItemReward({ bonuseItems: [getBonuseItem(bonusType.chance, undefined, undefined, chance)] }),
    );
  }
}
