import type { ConquestTask } from '#generated/messages';
import { playCommonGroupAni } from '../../foundation/ui/animations';
import { setUIGroupItem } from '../../foundation/ui/cells';
import { setFguiGlistDelayNumItems } from '../../foundation/ui/lists';
import { getBonuseItemsByBonusesId, showBonusesResult } from '../../foundation/ui/rewards';
import { inClaimOrder } from '../../foundation/ui/tasks';
import { ViewLayer } from '../../foundation/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { ConquestState } from '../../vocabulary/enums';
import type ui from './LyConquestSeekTask.ui';
import { isRunning, phaseNow, texts, wilds } from './wilds';

const status = { running: 1, claimable: 2, claimed: 3 } as const;

const recordOf = (taskId: string | number): ConquestTask | undefined => wilds()?.tasks.find(task => task.taskId === Number(taskId));
const statusOf = ({ id }: { readonly id: string }): number => recordOf(id)?.status ?? status.running;

/** What can be earned on the way, in the midst of the battle. */
export class LyConquestSeekTask extends ViewLayer<typeof ui> {
  static getTasksStatesRecord(taskId: string | number): ConquestTask | undefined {
    return recordOf(taskId);
  }
  static isViewRedPoint(): boolean {
    const isBattle = isRunning() && phaseNow() === ConquestState.BATTLE;
    return isBattle && LocaleData.getConquestTaskItems().some(task => statusOf(task) === status.claimable);
  }

  onViewCreate(): void {
    const { btn_close, group_main } = this.parts;
    const { btn_close1, label_title, label_desc } = group_main.parts;
    playCommonGroupAni(group_main);
    btn_close.onClick(() => this.close());
    btn_close1.onClick(() => this.close());
    label_title.text = texts.STR41;
    label_desc.text = texts.STR42;
    this.registerRequest(() => this.#redraw(), 'onConquestTaskChange');
    this.registerRequest(() => this.#redraw(), 'onConquestPhaseChange');
    this.#redraw();
  }
  override onViewReconnect(): boolean {
    this.ask('getConquestInfo', {}, () => this.#redraw());
    return true;
  }

  #redraw(): void {
    const { list_task } = this.parts.group_main.parts;
    const tasks = inClaimOrder(LocaleData.getConquestTaskItems(), statusOf, status);
    const isBattle = phaseNow() === ConquestState.BATTLE;
    list_task.virtual = true;
    list_task.itemRenderer = (index, { parts }) => {
      const task = tasks[index];
      if (!task) return;
      const state = statusOf(task);
      const canTake = state === status.claimable && isBattle;
      const { btn_take, img_done, label_done } = parts.group_take.parts;
      const prizes = getBonuseItemsByBonusesId(task.bonusesId);
      parts.label_name.text = task.taskdesc;
      parts.list_item.itemRenderer = (place, cell) => setUIGroupItem(prizes[place], cell.parts.group_item);
      parts.list_item.numItems = prizes.length;
      parts.bar_count.max = Number(task.target);
      parts.bar_count.value = recordOf(task.id)?.value ?? 0;
      parts.label_init.text = texts.STR43;
      parts.label_init.visible = state === status.running;
      btn_take.title = texts.STR45;
      btn_take.visible = canTake;
      PointRedData.getInstance().updateManualPoint(btn_take, canTake);
      label_done.text = texts.STR44;
      img_done.visible = label_done.visible = !canTake && state !== status.running;
      btn_take.setClick(() =>
        this.ask('conquestFinishTask', { taskId: task.id, claim: 1 }, ({ bonusesResult }) => {
          showBonusesResult(bonusesResult);
          this.#redraw();
        }),
      );
    };
    setFguiGlistDelayNumItems(list_task, tasks.length);
  }
}
