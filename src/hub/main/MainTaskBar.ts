/*
 * Keeps the task strip in step with the player's main task and answers taps on it. `updataTask`
 * copies the task's id and state into the strip, and a tap later uses the id remembered there, so
 * an update has to come before the first tap and after a change of task.
 */
import { stringFormat } from '../../foundation/helpers';
import { setUIGroupItem } from '../../shared/ui/cells';
import { getEnoughColor } from '../../shared/ui/colours';
import { showSpine } from '../../shared/ui/effects';
import { leadToTask, progressOf } from '../../shared/ui/tasks';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItemsByBonusesId, showBonusesResult } from '../../state/rewards';
import { UI_EFF_NAME } from '../../vocabulary/constants/resources';
import { taskState } from '../../vocabulary/constants/tasks';
import { StrVal } from '../../vocabulary/StrVal';
import { type Hub, player } from './hub';

/** What the story wants next: a tap claims it, or leads to where it is done. */
export class MainTaskBar {
  mainTaskId = 0;
  readonly #hub: Hub;
  readonly #rewarded: () => void;

  constructor(hub: Hub, rewarded: () => void) {
    this.#hub = hub;
    this.#rewarded = rewarded;
    hub.parts.group_task.parts.img_di.onClick(() => this.#tap());
  }

  updataTask(): void {
    const { mainTaskId, mainState, mainCount } = player();
    const { c1, group_item, label_dec, label_task, loader_spine_get } = this.#hub.parts.group_task.parts;
    this.mainTaskId = mainTaskId;
    c1.selectedIndex = mainState === taskState.claimed ? 1 : 0;

    const isClaimable = mainState === taskState.claimable;
    loader_spine_get.visible = isClaimable;
    // The effect is loaded only while the loader is empty, so repeated updates do not restart it;
    // leaving the claimable state frees it.
    if (!isClaimable) loader_spine_get.freeSpine();
    else if (!loader_spine_get.content) showSpine(loader_spine_get, UI_EFF_NAME.spine_main_task);

    const task = LocaleData.getTaskRoot(mainTaskId);
    // Without an entry for the id, page and effect are already set, but the reward and texts keep
    // their former content.
    if (!task) return;
    setUIGroupItem(getBonuseItemsByBonusesId(task.bonusesId)[0], group_item);
    // Comes after the cell is filled, so that only the bare icon remains.
    for (const part of [group_item.parts.img_count, group_item.parts.loader_spine_item, group_item.parts.loader_back]) part.visible = false;
    const { done, target } = progressOf(task, { state: mainState, count: mainCount });
    label_dec.text = task.desc;
    label_task.text = stringFormat(StrVal.LYMAINPAGE.STR2, [done, target]);
    label_task.color = getEnoughColor(done >= target);
  }

  #tap(): void {
    if (player().mainState === taskState.claimable) {
      this.#hub.ask('takeTaskBonuses', { id: this.mainTaskId }, ({ bonusesResult }) => {
        // Runs before the reward is shown, and only once the request has been answered.
        this.#rewarded();
        showBonusesResult(bonusesResult);
      });
      return;
    }
    leadToTask(LocaleData.getTaskRoot(this.mainTaskId)?.conditionType);
  }
}
