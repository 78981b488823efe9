/*
 * Lists the pass tasks of the day and lets the player claim them or go to where they are done. The
 * draw method sorts the tasks and sets the row count, and the renderer then fills rows by index
 * from the player's state. A successful claim draws the page again before its reward is shown.
 */
import type { Task } from '#generated/messages';
import type { TaskItem } from '#generated/tables';
import { stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import { listItems } from '../../shared/ui/cells';
import { leadToTask, progressOf } from '../../shared/ui/tasks';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItem, getBonuseItemsByBonusesId, showItemReward } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { GUIDE_TYPE } from '../../vocabulary/constants/systems';
import { MainTaskType, taskState } from '../../vocabulary/constants/tasks';
import { StrVal } from '../../vocabulary/StrVal';
import { type PassParts, type PassView, player } from './shared';

type Row = GComponent<PassParts['list_task']['cell']['parts']>;

/** What can be claimed comes first, what is done last. */
const order = [taskState.claimable, taskState.running, taskState.claimed] as readonly number[];

/**
 * The row and the reward message after a claim both use this list, so they show the same gains:
 * the table's bonuses first, then the score.
 */
const gainsOf = ({ bonusesId, score }: TaskItem) => [
  ...getBonuseItemsByBonusesId(bonusesId),
  getBonuseItem(bonusType.xianyuanScore, undefined, undefined, score),
];

/** The tasks of the day, which bring points. */
export class TaskPage {
  readonly #view: PassView;

  constructor(view: PassView) {
    this.#view = view;
    const { list_task } = view.parts.main.parts;
    list_task.virtual = true;
    list_task.itemRenderer = (index, row) => {
      const task = player().xianyuanTask[index];
      // A task without a table entry leaves its row unfilled, though it still counts in the
      // totals.
      const proto = task && LocaleData.getTaskRoot(task.id);
      if (proto) this.#show(task, proto, row);
    };
  }

  draw(): void {
    const { label_wc, list_task } = this.#view.parts.main.parts;
    const tasks = player().xianyuanTask;
    // The sort works in place, and the renderer indexes player().xianyuanTask again, so the row
    // order rests on both being the same array. It has to come before numItems is set. A state
    // that is not in the order list gets -1 and would come first.
    tasks.sort((one, other) => order.indexOf(one.state) - order.indexOf(other.state));
    // Only claimed tasks count as done: one claimable, one running and one claimed give 1 of 3.
    const done = tasks.filter(({ state }) => state === taskState.claimed).length;
    label_wc.text = stringFormat(StrVal.LYFAIRYGIFT.STR3, [done, tasks.length]);
    list_task.numItems = tasks.length;
  }

  #show(task: Task, proto: TaskItem, { parts }: Row): void {
    const { label_des, label_count, bar_count, list_item, btn_com, btn_get, get } = parts;
    const gains = gainsOf(proto);
    const { done, target } = progressOf(proto, task);
    label_des.text = proto.desc;
    bar_count.max = target;
    bar_count.value = done;
    label_count.text = `${done}/${target}`;
    listItems(list_item, gains);
    btn_com.visible = task.state === taskState.running;
    btn_get.visible = task.state === taskState.claimable;
    get.visible = task.state === taskState.claimed;
    // Runs for every state, so the dot also goes out once the task is no longer claimable.
    PointRedData.getInstance().updateManualPoint(btn_get, btn_get.visible);
    btn_get.setClick(() => this.#claim(task, proto));
    btn_com.setClick(() => {
      this.#view.close();
      leadToTask(proto.conditionType, MainTaskType, { companionExplore: GUIDE_TYPE.COMPANION });
    });
  }

  #claim({ id }: Task, proto: TaskItem): void {
    this.#view.ask('takeTaskBonuses', { id }, () => {
      this.draw();
      showItemReward({ bonuseItems: gainsOf(proto) });
    });
  }
}
