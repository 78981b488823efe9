/*
 * Lists the boss tasks with their progress and lets the player claim each finished one. The tasks
 * and their states come from the shared duties module, and a row is drawn from both together. The
 * renderer is set before the list gets its length, because the length is what makes rows appear. A
 * claim and the factionTaskResetChanged event both lead to redraw, which sets the length again.
 */
import type { TaskItem } from '#generated/tables';
import { nToFStr, stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { listItems } from '../../shared/ui/cells';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { showItemReward } from '../../state/rewards';
import { taskState } from '../../vocabulary/constants/tasks';
import { canClaim, duties, gainsOf, hasSettled, isMember, stateOf, tasksOf } from './duties';
import type ui from './LyClanBattleTask.ui';

type Row = GComponent<PartsOf<typeof ui>['group_clanBattleTask']['parts']['list_task']['cell']['parts']>;

const colours = { done: '#2B841C', running: '#D53026' } as const;

/** Rewards for how much the player has hurt the boss today. */
export class LyClanBattleTask extends ViewLayer<typeof ui> {
  static isViewRedPointTask(): boolean {
    return isMember() && hasSettled() && canClaim(duties.boss);
  }

  onViewCreate(): void {
    const { group_clanBattleTask } = this.parts;
    const { list_task } = group_clanBattleTask.parts;
    bringUp(this, group_clanBattleTask);
    const tasks = tasksOf(duties.boss);
    list_task.virtual = true;
    list_task.itemRenderer = (index, row) => {
      const task = tasks[index];
      if (task) this.#show(row, task);
    };
    setFguiGlistDelayNumItems(list_task, tasks.length);
    this.registerRequest(() => this.redraw(), 'factionTaskResetChanged');
  }

  override redraw(): void {
    this.parts.group_clanBattleTask.parts.list_task.numItems = tasksOf(duties.boss).length;
  }

  #show({ parts }: Row, task: TaskItem): void {
    // A task without a stored state counts as running with nothing done, so its row shows zero
    // progress and the go button.
    const { state = taskState.running, count = 0 } = stateOf(task) ?? {};
    const target = Number(task.conditionParam);
    const gains = gainsOf(task);
    listItems(parts.list_item, gains);
    // With a target of 3, a count of 1 gives a red (1/3) and a count of 3 a green (3/3). The
    // markup is put into the description's placeholder.
    const progress = `[color=${count >= target ? colours.done : colours.running}](${nToFStr(count)}/${nToFStr(target)})[/color]`;
    parts.label_dec.text = stringFormat(task.desc, [progress]);
    parts.bar_num.max = target;
    parts.bar_num.value = count;
    // The two buttons and the seal share one place in the row, so each is tied to a different
    // state and no two show together.
    parts.btn_go.visible = state === taskState.running;
    parts.btn_go.setClick(() => this.close());
    parts.btn_takeTaskBonuses.visible = state === taskState.claimable;
    parts.btn_takeTaskBonuses.setClick(() => this.#claim(task));
    parts.label_state3.visible = state === taskState.claimed;
  }

  #claim({ id }: TaskItem): void {
    this.ask('takeTaskBonuses', { id: Number(id) }, reply => {
      // The gains shown are read from the reply, not from the task row that was clicked.
      showItemReward({ bonuseItems: gainsOf(reply) });
      this.redraw();
    });
  }
}
