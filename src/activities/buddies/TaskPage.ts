/*
 * Fills a single list with one of two groups of tasks, as the controller `c1` selects. `refresh`
 * sets the red points of both groups and refills the list, while a change of `c1` refills it and
 * goes back to the top. The player's state is read anew at each fill, so nothing is cached here. A
 * claim goes through the view, and its answer supplies the amount shown as a reward; the list
 * itself changes only at the next fill.
 */
import { Events } from '../../kit/events';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { setUIGroupItem } from '../../shared/ui/cells';
import type { ViewLayer } from '../../shared/ViewLayer';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItem, showItemReward } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { BUDDYTaskType } from '../../vocabulary/constants/tasks';
import type { ActivityTask } from '../../vocabulary/dynamicActivities';
import { showFairTask } from '../fair';
import { hasClaimable, sortTasksOnPage, taskOf } from '../festivals';
import { fillRows, goToTask } from '../festive';
import type ui from './LyBuddyMass.ui';
import { type Outing, offerIn, own } from './outing';

type Page = PartsOf<typeof ui>['pageTask']['parts'];

/**
 * Indexes of `c1`. Only `explore` is compared, so any other index shows the tasks that give
 * crystals.
 */
const pages = { active: 0, explore: 1 } as const;

/** What brings crystals, day by day, and what the outing itself brings turns of the wheel for. */
export class TaskPage {
  readonly #view: ViewLayer;
  readonly #page: GComponent<Page>;
  readonly #outing: Outing;
  readonly #explore: () => void;

  /** `explore` shows where the pets are sent out. */
  constructor(view: ViewLayer, page: GComponent<Page>, outing: Outing, explore: () => void) {
    this.#view = view;
    this.#page = page;
    this.#outing = outing;
    this.#explore = explore;
    const { list_all, c1 } = page.parts;
    list_all.virtual = true;
    // Both groups share the list, so a scroll position from one would mean nothing in the other.
    c1.on(Events.STATUS_CHANGED, () => {
      this.#fill();
      list_all.scrollToItem(0);
    });
  }

  refresh(): void {
    const { btn_1, btn_2 } = this.#page.parts;
    const state = own(this.#outing.id);
    // `btn_2` carries the point of the crystal tasks and `btn_1` that of the exploring ones. Both
    // are updated whichever group is shown.
    PointRedData.getInstance().updateManualPoint(btn_2, hasClaimable(state?.tasksStates));
    PointRedData.getInstance().updateManualPoint(btn_1, hasClaimable(state?.exploreTasksStates));
    this.#fill();
  }

  #fill(): void {
    const { c1, list_all } = this.#page.parts;
    const isExploring = c1.selectedIndex === pages.explore;
    const { taskGroup, exploreTaskGroup } = offerIn(this.#outing);
    // Before there is a state of the player's own, both fields are undefined and the tasks are
    // listed without progress.
    const { tasksStates, exploreTasksStates } = own(this.#outing.id) ?? {};
    const states = isExploring ? exploreTasksStates : tasksStates;
    const tasks = sortTasksOnPage(isExploring ? exploreTaskGroup : taskGroup, states);
    fillRows(list_all, tasks, ({ parts }, task) => {
      const currency = isExploring ? bonusType.buddyToken : bonusType.buddyCrystal;
      setUIGroupItem(getBonuseItem(currency, undefined, undefined, task.score ?? 0), parts.group_item);
      const go = isExploring ? this.#explore : () => goToTask(BUDDYTaskType, task.type);
      // The claim is bound to the group shown at this fill. As a change of `c1` fills the list
      // again, a row does not keep the claim of the other group.
      showFairTask(parts, task, taskOf(states, task.id), go, () => (isExploring ? this.#claimToken(task) : this.#claimCrystal(task)));
    });
  }

  /**
   * The amount comes from the answer, not from `task.score`, which only serves for the icon in the
   * row.
   */
  #claimCrystal({ id }: ActivityTask): void {
    this.#view.ask('takeAnimalFairylandTaskBonuses', { activityId: this.#outing.id, taskId: id }, ({ addCrystal }) =>
      showItemReward({ bonuseItems: [getBonuseItem(bonusType.buddyCrystal, undefined, undefined, addCrystal)] }),
    );
  }

  /**
   * The counterpart for exploring tasks: another request, and the amount arrives as `addPumpCount`
   * and is shown as tokens.
   */
  #claimToken({ id }: ActivityTask): void {
    this.#view.ask('takeAnimalFairylandExploreTaskBonuses', { activityId: this.#outing.id, taskId: id }, ({ addPumpCount }) =>
      showItemReward({ bonuseItems: [getBonuseItem(bonusType.buddyToken, undefined, undefined, addPumpCount)] }),
    );
  }
}
