/*
 * Lists the invitation tasks with their progress and rewards, and lets the player share the game
 * or claim what is due. The task rows come from LocaleData, while state and count come from
 * GameServerData and are joined to them by id whenever they are needed. redraw sorts the rows into
 * #tasks before it sets the list's count, because the item renderer reads #tasks by index. A
 * taskChanged request for invitation tasks runs redraw again. The two static methods need no open
 * view: one answers for red points, the other builds the query that a shared link carries.
 */
import type { Task } from '#generated/messages';
import type { TaskItem } from '#generated/tables';
import { AudioManager } from '../../foundation/AudioManager';
import { stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { GameServer } from '../../shared/GameServer';
import { bringUp } from '../../shared/ui/animations';
import { listItems } from '../../shared/ui/cells';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { playerShareGame } from '../../shared/ui/notices';
import { inClaimOrder } from '../../shared/ui/tasks';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItemsByBonusesId, showBonusesResult } from '../../state/rewards';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { taskState, taskType } from '../../vocabulary/constants/tasks';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyFriendInvite.ui';

type Row = GComponent<PartsOf<typeof ui>['group_main']['parts']['list_item']['cell']['parts']>;

const texts = StrVal.LYFRIENDINVITE;
const { running, claimable, claimed } = taskState;

const records = (): readonly Task[] => GameServerData.getInstance().getTaskState(taskType.invite) ?? [];
/**
 * A task without a server record counts as running with 0 friends, so callers get a state and a
 * count in either case. The table's id is turned into a number because the records are compared by
 * strict equality.
 */
const recordOf = ({ id }: TaskItem): Task => records().find(task => task.id === Number(id)) ?? { id: Number(id), state: running, count: 0 };

/** Whoever brings friends is thanked. */
export class LyFriendInvite extends ViewLayer<typeof ui> {
  /** Whether there is something to claim; or, for the entry on the hub, whether anything is left at all. */
  static isViewRedPoint(isEntry: boolean): boolean {
    // With one task claimed and one running, the entry gets true and the other question false.
    // Without records both are false.
    return records().some(({ state }) => (isEntry ? state !== claimed : state === claimable));
  }

  /** What a link brings along, so that whoever follows it is counted for the player. */
  static getWXQuery(): Readonly<Record<string, string>> {
    const user = GameServer.getLoginParams()?.userInfo;
    const { guid } = GameServerData.getInstance().getPlayerFullInfo().base;
    return { type: '1', openid: user?.wxLoginData?.account?.extdata1 ?? '', userid: user?.userId ?? '', guid };
  }

  #tasks: readonly TaskItem[] = [];

  onViewCreate(): void {
    const { group_main } = this.parts;
    const { list_item } = group_main.parts;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    bringUp(this, group_main);
    list_item.virtual = true;
    list_item.itemRenderer = (index, row) => {
      const task = this.#tasks[index];
      if (task) this.#showTask(row, task);
    };
    this.registerRequest(({ type }) => {
      if (String(type) === taskType.invite) this.redraw();
    }, 'taskChanged');
    this.redraw();
  }

  override redraw(): void {
    const { list_item, group_view } = this.parts.group_main.parts;
    this.#tasks = inClaimOrder(LocaleData.getTaskByType(taskType.invite), task => recordOf(task).state);
    setFguiGlistDelayNumItems(list_item, this.#tasks.length);
    // The 0 keeps an empty list of records from yielding -Infinity. Counts of 1, 3 and 2 show 3:
    // the largest is taken, not the sum.
    group_view.parts.label_total.text = stringFormat(texts.STR4, [Math.max(0, ...records().map(({ count }) => count))]);
  }

  /**
   * Writes every part that depends on the task, even an empty label_done, so that a row drawn
   * again for another task keeps nothing of the earlier one.
   */
  #showTask({ parts }: Row, task: TaskItem): void {
    const { label_name, list_item, bar_count, btn_go, btn_take, img_done, label_done } = parts;
    const { state, count } = recordOf(task);
    const gifts = getBonuseItemsByBonusesId(task.bonusesId);
    label_name.text = task.desc;
    listItems(list_item, gifts);
    bar_count.min = 0;
    bar_count.max = Number(task.conditionParam);
    bar_count.value = count;
    btn_go.visible = state === running;
    btn_go.setClick(invite);
    btn_take.visible = state === claimable;
    // The reply is only used to show the rewards here; the row's new state is read from the
    // records at the next redraw.
    btn_take.setClick(() => this.ask('takeTaskBonuses', { id: task.id }, ({ bonusesResult }) => showBonusesResult(bonusesResult)));
    PointRedData.getInstance().updateManualPoint(btn_take, state === claimable);
    img_done.visible = state === claimed;
    label_done.text = state === claimed ? texts.STR3 : '';
  }
}

const invite = (): void => playerShareGame(null, { title: StrVal.COMMON.STR302, query: LyFriendInvite.getWXQuery() });
