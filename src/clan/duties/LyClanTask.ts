/*
 * Runs a window with two pages: the clan's daily tasks with their activity chests, and the members
 * who want help with their ponds. Both pages are drawn from state held elsewhere, which is read
 * again at each redraw. Claims and help go out through `ask`, and the reply redraws the page
 * concerned, so nothing here counts up by itself. The one thing kept between redraws is the chest
 * whose preview is open. Two static methods answer for the red points without needing an open
 * window.
 */
import type { ClanMember } from '#generated/messages';
import type { TaskItem } from '#generated/tables';
import { stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { watchAdvert } from '../../shared/ui/adverts';
import { bringUp } from '../../shared/ui/animations';
import { listItems } from '../../shared/ui/cells';
import { showHead } from '../../shared/ui/heads';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { leadToTask } from '../../shared/ui/tasks';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItemsByBonusesId, showBonusesResult, showItemReward } from '../../state/rewards';
import { MainTaskType, taskState, taskType } from '../../vocabulary/constants/tasks';
import { PointRedType } from '../../vocabulary/PointRedType';
import { ownClan, texts } from '../clans';
import { canClaim, duties, gainsOf, isMember, stateOf, tasksOf } from './duties';
import type ui from './LyClanTask.ui';

/**
 * The cell types are taken from the layout, so a part renamed there stops compiling here instead
 * of failing when a row is drawn.
 */
type Parts = PartsOf<typeof ui>['group_clanTask']['parts'];
type Chest = GComponent<Parts['list_dailyActiveNode']['cell']['parts']>;
type Row = GComponent<Parts['list_task']['cell']['parts']>;
type Helped = GComponent<Parts['list_evolve']['cell']['parts']>;

/**
 * Lower numbers stand higher in the list: rewards to collect first, work in progress next,
 * finished tasks at the bottom.
 */
const order: Readonly<Record<number, number>> = { [taskState.claimable]: 0, [taskState.running]: 1, [taskState.claimed]: 2 };
const chests = () => LocaleData.getRows('Clan.active');
const mostHelps = (): number => Number(LocaleData.getClanRoot().evolveMostFreq);

/** Whoever has a pond in work and has asked for help with it. */
const asking = (): ClanMember[] =>
  (ownClan().clanMember ?? []).filter(({ evolveHelpLevel, playerInfo: { evolutionLevel = 0, evolveFinishTime = 0 } }) => {
    // The help asked for must be for a level the pond has not reached. With help for level 8 and a
    // pond at 7, 8 > 7 keeps the member; once the pond is at 8 he drops out. A missing finish time
    // counts as 0 and drops him too.
    return evolveHelpLevel > evolutionLevel && evolveFinishTime > GameServerData.getInstance().getServerTime();
  });
/**
 * Splitting an empty string gives one empty entry, which would count as a helper. The filter turns
 * it into an empty list.
 */
const helpersOf = ({ evolveHelper }: ClanMember): string[] => evolveHelper.split(',').filter(Boolean);
const canHelp = (member: ClanMember): boolean => {
  // Without an own id this is an empty string, which `helpersOf` can never return, so the lookup
  // below simply finds nothing.
  const own = ownClan().myselfInfo?.playerId ?? '';
  return member.playerId !== own && member.evolveHelpCount < mostHelps() && !helpersOf(member).includes(own);
};

/** What members do for the clan each day, and for each other. */
export class LyClanTask extends ViewLayer<typeof ui> {
  static isViewRedPoint(): boolean {
    const { dailyActiveScore = 0 } = ownClan().clanInfo ?? {};
    // `dailyActiveNode` counts the chests already taken, so it is also the index of the next one:
    // after two, `chests()[2]` is the third. When all are taken there is no next, and only a
    // claimable task can light the point.
    const next = chests()[ownClan().myselfInfo?.dailyActiveNode ?? 0];
    return isMember() && (canClaim(duties.daily) || (next !== undefined && dailyActiveScore >= Number(next.activeScore)));
  }
  static isViewRedPointEvolve(): boolean {
    const own = ownClan().myselfInfo?.playerId ?? '';
    // A member no longer waits once the helpers are as many as allowed or the player is among
    // them, so the point goes out when he has helped everybody he can.
    const isWaiting = (helpers: readonly string[]) => helpers.length < mostHelps() && !helpers.includes(own);
    return isMember() && asking().some(member => member.playerId !== own && isWaiting(helpersOf(member)));
  }

  /**
   * At most one preview is open. This field, the preview's visibility and `btn_boxClose` have to
   * change together, which is why only `#showPreview` and `#closePreview` touch them after a chest
   * is drawn.
   */
  #preview: Chest | undefined;

  onViewCreate(): void {
    const { group_clanTask } = this.parts;
    const { btn_rw, btn_xz, btn_boxClose, list_task } = group_clanTask.parts;
    bringUp(this, group_clanTask);
    btn_boxClose.onClick(() => this.#closePreview());
    // A virtual list reuses its rows while scrolling. `#showTask` therefore sets each changing
    // part and click anew, or a row would keep those of the task it showed before.
    list_task.virtual = true;
    const red = PointRedData.getInstance();
    red.registerPoint(btn_rw, PointRedType.LyClanTaskGet);
    red.registerPoint(btn_xz, PointRedType.LyClanTaskEvolve);
    // Changes to other kinds of tasks are ignored. The type is made a string first because the
    // comparison is strict.
    this.registerRequest(({ type }) => {
      if (String(type) === taskType.clan) this.#showDuties();
    }, 'taskChanged');
    this.registerRequest(() => this.#showDuties(), 'factionTaskResetChanged');
    // Only this first drawing hands the row count to the delaying helper; later ones set it
    // directly.
    this.#showDuties(true);
    this.#showHelp();
  }
  override redraw(): void {
    this.#showDuties();
    this.#showHelp();
  }

  #showDuties(isFirst = false): void {
    const { label_dailyActiveScore, bar_dailyActiveNode, list_dailyActiveNode, list_task } = this.parts.group_clanTask.parts;
    const { dailyActiveScore = 0 } = ownClan().clanInfo ?? {};
    // `#showChest` hides the preview of each cell it draws. Closing first keeps the remembered
    // chest and the cover from outliving it.
    this.#closePreview();
    label_dailyActiveScore.text = `${dailyActiveScore}`;
    // The last chest's score is the full length of the bar. With a last chest at 1000, a score of
    // 1200 fills it to 1000 while the label still says 1200.
    bar_dailyActiveNode.max = Number(chests().at(-1)?.activeScore);
    bar_dailyActiveNode.value = Math.min(dailyActiveScore, bar_dailyActiveNode.max);
    list_dailyActiveNode.itemRenderer = (index, cell) => this.#showChest(index, cell, dailyActiveScore);
    list_dailyActiveNode.numItems = chests().length;

    const rank = (task: TaskItem) => order[stateOf(task)?.state ?? 0] ?? 0;
    // `toSorted` leaves its source alone and is stable, so tasks of equal rank keep the order of
    // the table.
    const tasks = tasksOf(duties.daily).toSorted((one, other) => rank(one) - rank(other));
    list_task.itemRenderer = (index, row) => {
      const task = tasks[index];
      if (task) this.#showTask(row, task);
    };
    if (isFirst) setFguiGlistDelayNumItems(list_task, tasks.length);
    else list_task.numItems = tasks.length;
  }

  #showChest(index: number, cell: Chest, score: number): void {
    const { group_open, group_ok, group_close, group_boxShow, label_score, group_click } = cell.parts;
    const { activeScore = '', bonusesId = '' } = chests()[index] ?? {};
    // With two chests taken and a score of 650, indexes 0 and 1 are taken, a third chest at 600 is
    // ready, and a fourth at 800 stays closed. Exactly one of the three pictures is visible for
    // each cell.
    const isTaken = index < (ownClan().myselfInfo?.dailyActiveNode ?? 0);
    const isReady = !isTaken && score >= Number(activeScore);
    const gifts = getBonuseItemsByBonusesId(bonusesId);
    label_score.text = activeScore;
    group_open.visible = isTaken;
    group_ok.visible = isReady;
    group_close.visible = !isTaken && !isReady;
    group_boxShow.visible = false;
    listItems(group_boxShow.parts.list_show, gifts);
    // A ready chest is claimed at a touch; a closed or taken one only shows what it holds.
    group_click.setClick(() => (isReady ? this.#openChest() : this.#showPreview(cell)));
  }

  #openChest(): void {
    // The request does not say which chest was touched, so the choice is not made here. The chests
    // are redrawn before the rewards are shown.
    this.ask('clanClaimActive', {}, ({ claimReward }) => {
      this.#showDuties();
      showBonusesResult(claimReward);
    });
  }

  #showPreview(cell: Chest): void {
    // The previous preview has to go first, since the field can remember only one.
    this.#closePreview();
    this.#preview = cell;
    cell.parts.group_boxShow.visible = true;
    this.parts.group_clanTask.parts.btn_boxClose.visible = true;
  }
  #closePreview(): void {
    if (this.#preview) this.#preview.parts.group_boxShow.visible = false;
    this.#preview = undefined;
    this.parts.group_clanTask.parts.btn_boxClose.visible = false;
  }

  #showTask({ parts }: Row, task: TaskItem): void {
    // A task without a state is shown as running with a count of 0, so it offers the way to the
    // task and not a reward.
    const { state = taskState.running, count = 0 } = stateOf(task) ?? {};
    const gains = gainsOf(task);
    parts.label_dec.text = task.desc;
    listItems(parts.list_item, gains);
    parts.bar_num.max = Number(task.conditionParam);
    parts.bar_num.value = count;
    parts.btn_go.visible = state === taskState.running;
    parts.btn_go.setClick(() => this.#go(task));
    parts.btn_takeTaskBonuses.visible = state === taskState.claimable;
    parts.btn_takeTaskBonuses.setClick(() => this.#claim(task));
    parts.label_state3.visible = state === taskState.claimed;
  }

  #go({ conditionType }: TaskItem): void {
    // Adverts are watched from this window, and the request is passed on as a callback instead of
    // being sent at once. Other tasks lead to where they are done.
    if (Number(conditionType) === MainTaskType.surfAds) watchAdvert(this, () => this.ask('watchad', {}));
    else leadToTask(conditionType);
  }

  #claim({ id }: TaskItem): void {
    this.ask('takeTaskBonuses', { id: Number(id) }, reply => {
      // The gains shown are read from the reply, not from the task's row in the table.
      showItemReward({ bonuseItems: gainsOf(reply) });
      this.#showDuties();
    });
  }

  #showHelp(): void {
    const { list_evolve, img_noData } = this.parts.group_clanTask.parts;
    // The renderer and the row count share this one list. Asking again for each row could shift
    // the indexes, as members drop out when their time runs over.
    const members = asking();
    img_noData.visible = !members.length;
    list_evolve.itemRenderer = (index, row) => {
      const member = members[index];
      if (member) this.#showAsking(row, member);
    };
    list_evolve.numItems = members.length;
  }

  #showAsking({ parts }: Helped, member: ClanMember): void {
    const { playerInfo, playerId, evolveHelpCount } = member;
    parts.label_name.text = playerInfo.name ?? '';
    // The text names the level being built: a pond at level 7 is announced as 8.
    parts.label_dec.text = stringFormat(texts.STR13, [(playerInfo.evolutionLevel ?? 0) + 1]);
    showHead(parts.group_head, playerInfo);
    parts.label_evolveHelpCount.text = stringFormat(texts.STR24, [evolveHelpCount, mostHelps()]);
    // Members who cannot be helped stay in the list with the button disabled. That covers the
    // player himself, those with all their help, and those he has already helped.
    parts.btn_clanEvolveSpeedUp.enabled = canHelp(member);
    parts.btn_clanEvolveSpeedUp.setClick(() => this.ask('clanEvolveSpeedUp', { playerId }, () => this.#showHelp()));
  }
}
