/*
 * Shows the tasks of the event with their progress and lets the player claim finished ones during
 * the battle. The table supplies the tasks and wilds() the server's records; the two are joined by
 * id each time something is drawn, so no copy is kept here. Messages about tasks or the phase lead
 * to a redraw, and so does the answer to a claim. The static methods answer for others without an
 * open view.
 */
import type { ConquestTask } from '#generated/messages';
import type { Sections } from '#generated/tables';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { listItems } from '../../shared/ui/cells';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { inClaimOrder } from '../../shared/ui/tasks';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItemsByBonusesId, showBonusesResult } from '../../state/rewards';
import { ConquestState } from '../../vocabulary/enums';
import type ui from './LyConquestSeekTask.ui';
import { isRunning, phaseNow, wilds } from './wilds';

type Task = Sections['Conquest.task'];
type Row = GComponent<PartsOf<typeof ui>['group_main']['parts']['list_task']['cell']['parts']>;

const status = { running: 1, claimable: 2, claimed: 3 } as const;

/**
 * The table holds ids as strings and the messages hold numbers, so '7' must become 7 before the
 * two can match. Before the event's data has arrived the result is undefined.
 */
const recordOf = (taskId: string | number): ConquestTask | undefined => wilds()?.tasks.find(task => task.taskId === Number(taskId));
/**
 * A task the server has not reported counts as running.
 */
const statusOf = ({ id }: { readonly id: string }): number => recordOf(id)?.status ?? status.running;
/**
 * Sorted anew on every call, because a claim changes the order.
 */
const inOrder = (): readonly Task[] => inClaimOrder(LocaleData.getConquestTaskItems(), statusOf, status);

/** What can be earned on the way, in the midst of the battle. */
export class LyConquestSeekTask extends ViewLayer<typeof ui> {
  static getTasksStatesRecord(taskId: string | number): ConquestTask | undefined {
    return recordOf(taskId);
  }
  /**
   * A claimable reward raises the point in the battle phase only, the same condition that shows
   * the button in #show.
   */
  static isViewRedPoint(): boolean {
    const isBattle = isRunning() && phaseNow() === ConquestState.BATTLE;
    return isBattle && LocaleData.getConquestTaskItems().some(task => statusOf(task) === status.claimable);
  }

  onViewCreate(): void {
    const { group_main } = this.parts;
    const { list_task } = group_main.parts;
    bringUp(this, group_main);
    list_task.virtual = true;
    list_task.itemRenderer = (index, row) => {
      // The row is looked up at drawing time, so an index beyond the present list is passed over.
      const task = inOrder()[index];
      if (task) this.#show(row, task);
    };
    this.registerRequest(() => this.redraw(), 'onConquestTaskChange');
    this.registerRequest(() => this.redraw(), 'onConquestPhaseChange');
    // Comes last: the renderer has to be in place before the list is given its rows.
    setFguiGlistDelayNumItems(list_task, inOrder().length);
  }

  override redraw(): void {
    this.parts.group_main.parts.list_task.numItems = inOrder().length;
  }

  #show({ parts }: Row, { id, taskdesc, target, bonusesId }: Task): void {
    // The field is renamed to `state` because its default reads the module's `status`; under the
    // same name it would refer to itself and throw.
    const { value = 0, status: state = status.running } = recordOf(id) ?? {};
    const isAhead = state === status.running;
    const canTake = state === status.claimable && phaseNow() === ConquestState.BATTLE;
    const { btn_take, img_done, label_done } = parts.group_take.parts;
    const prizes = getBonuseItemsByBonusesId(bonusesId);
    parts.label_name.text = taskdesc;
    listItems(parts.list_item, prizes);
    parts.bar_count.max = Number(target);
    parts.bar_count.value = value;
    // A virtual list uses its rows again for other tasks, so visibility is set both ways here and
    // nothing may be left over from the task before.
    parts.img_ahead.visible = parts.label_init.visible = isAhead;
    btn_take.visible = canTake;
    PointRedData.getInstance().updateManualPoint(btn_take, canTake);
    img_done.visible = label_done.visible = !canTake && !isAhead;
    btn_take.setClick(() => this.#take(id));
  }

  #take(taskId: string): void {
    this.ask('conquestFinishTask', { taskId, claim: 1 }, ({ bonusesResult }) => {
      showBonusesResult(bonusesResult);
      this.redraw();
    });
  }
}
