/*
 * Runs the window of the score pass: tabs, red dots and countdowns are handled here, while three
 * page objects draw the milestones, tasks and packs. Server news and taps on a tab lead to
 * `redraw`, which writes the score and then has each page draw itself. The static methods answer
 * whether something waits to be claimed, one for each tab and `isViewRedPoint` for the three
 * together.
 */
import { AudioManager } from '../../foundation/AudioManager';
import { getNextDateTime, oneDay, parseTimeToString, splitTimeString, stringFormat } from '../../foundation/helpers';
import { ViewLayer } from '../../shared/ViewLayer';
import { showBought } from '../../state/bought';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { payOtherType } from '../../vocabulary/constants/payments';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { taskState, taskType } from '../../vocabulary/constants/tasks';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyFairyGift.ui';
import { isAnyMilestoneDue, MilestonePage } from './MilestonePage';
import { isPackGiftDue, PackPage } from './PackPage';
import { player } from './shared';
import { TaskPage } from './TaskPage';

const model = () => GameServerData.getInstance();

/** The score pass: seven days of tasks, points and packs. */
export class LyFairyGift extends ViewLayer<typeof ui> {
  static LyFairyGiftScore(): boolean {
    // With `xyTime` at 0 there is nothing to show, whatever the milestones say.
    return player().xyTime > 0 && isAnyMilestoneDue();
  }
  static LyFairyGiftTask(): boolean {
    return player().xianyuanTask.some(({ state }) => state === taskState.claimable);
  }
  static LyFairyGift3(): boolean {
    return isPackGiftDue();
  }
  static isViewRedPoint(): boolean {
    return LyFairyGift.LyFairyGiftScore() || LyFairyGift.LyFairyGiftTask() || LyFairyGift.LyFairyGift3();
  }

  #pages: readonly { draw(): void }[] = [];
  #hadPass = false;

  onViewCreate(): void {
    const { btn_back, main } = this.parts;
    const { btn_close, btn_fyl, btn_task, btn_gift } = main.parts;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    btn_back.onClick(() => this.close());
    btn_close.onClick(() => this.close());
    // The pages have to be built before the first `redraw`, which would otherwise go through an
    // empty array and write just the score.
    this.#pages = [new MilestonePage(this), new TaskPage(this), new PackPage(this)];
    const dots = PointRedData.getInstance();
    dots.registerPoint(btn_fyl, PointRedType.LyFairyGiftScore);
    dots.registerPoint(btn_task, PointRedType.LyFairyGiftTask);
    dots.registerPoint(btn_gift, PointRedType.LyFairyGift3);
    // Noted before any news arrives, so that a pass bought earlier is not announced as new.
    this.#hadPass = model().isHaveModule(payOtherType.xianyuan);
    this.redraw();
    for (const tab of [btn_fyl, btn_task, btn_gift]) tab.onClick(() => this.redraw());
    for (const news of ['xyTaskCreated', 'xyTaskResetChanged', 'xyTaskDisappeared', 'xyGiftReset'] as const)
      this.registerRequest(() => this.redraw(), news);
    // News about other kinds of task stops at the comparison and redraws nothing.
    this.registerRequest(({ type }) => type === Number(taskType.xianyuan) && this.redraw(), 'taskChanged');
    this.registerRequest(() => this.#heard(), 'payXyEventChanged');
    this.setInterval(() => this.#showTimes(), 1000);
    this.#showTimes();
  }
  override redraw(): void {
    this.parts.main.parts.label_nowScore.text = stringFormat(StrVal.LYFAIRYGIFT.STR1, [player().score]);
    for (const page of this.#pages) page.draw();
  }

  /** Packs show their own rewards. The pass itself has none, only what comes back of its price. */
  #heard(): void {
    this.redraw();
    // The purchase is announced on the step from no pass to pass. Buying a pack leaves `hasPass`
    // as it was, so nothing is shown for it here.
    const hasPass = model().isHaveModule(payOtherType.xianyuan);
    if (hasPass && !this.#hadPass) showBought();
    this.#hadPass = hasPass;
  }

  #showTimes(): void {
    const { label_time, label_timeTask, label_cTime } = this.parts.main.parts;
    const now = model().getServerTime();
    // The pass ends `xianyuanDays` days after `xyTime`, counted in seconds like the server time.
    // Past the end the label stays at zero.
    const end = player().xyTime + oneDay * Number(LocaleData.getPayRoot().xianyuanDays);
    label_time.text = parseTimeToString(Math.max(0, end - now));
    // Tasks and packs share one countdown to the next date. The 1000 turns seconds into
    // milliseconds and the division turns them back.
    label_timeTask.text = label_cTime.text = splitTimeString(getNextDateTime(1000 * now) / 1000 - now);
  }
}
