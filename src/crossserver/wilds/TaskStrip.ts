/*
 * Keeps one task in view on the main screen and claims it on a tap. `show` picks the task afresh
 * from wilds() and binds the tap; a claim that succeeds calls `show` again, which moves on to the
 * next task, and then tells the owner.
 */
import { stringFormat } from '../../foundation/helpers';
import { setUIGroupItem } from '../../shared/ui/cells';
import { getEnoughColor } from '../../shared/ui/colours';
import type { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItemsByBonusesId } from '../../state/rewards';
import type ui from './LyConquestSeekMain.ui';
import { texts, wilds } from './wilds';

const status = { running: 1, done: 2 } as const;

/** The task that comes next. A tap puts the reward of a finished one into the basket. */
export class TaskStrip {
  readonly #view: ViewLayer<typeof ui>;
  /** The basket has more in it. */
  readonly #filled: () => void;

  constructor(view: ViewLayer<typeof ui>, filled: () => void) {
    this.#view = view;
    this.#filled = filled;
    this.show();
  }

  show(): void {
    const { group_task } = this.#view.parts;
    const { group_item, label_dec, label_task } = group_task.parts;
    const tasks = wilds()?.tasks ?? [];
    // A finished task goes before a running one, wherever it stands in the list.
    const task = tasks.find(one => one.status === status.done) ?? tasks.find(one => one.status === status.running);
    const row = LocaleData.getConquestTaskById(task?.taskId);
    // With no such task, or none in the table, the whole strip disappears.
    group_task.visible = task !== undefined && row !== undefined;
    if (!task || !row) return;
    const isEnough = task.value >= Number(row.target);
    // Bound to the item and the strip alike. Until the value reaches the target, say 9 of 10, a
    // tap does nothing.
    const finish = () => isEnough && this.#finish(task.taskId);
    setUIGroupItem(getBonuseItemsByBonusesId(row.bonusesId)[0], group_item, finish);
    label_dec.text = row.taskdesc;
    label_task.text = stringFormat(texts.STR34, [task.value, row.target]);
    label_task.color = getEnoughColor(isEnough);
    group_task.setClick(finish);
  }

  #finish(taskId: number): void {
    this.#view.ask('conquestFinishTask', { taskId }, () => {
      this.show();
      this.#filled();
    });
  }
}
