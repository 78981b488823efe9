/*
 * Brings together the five pages of the trial: ranks, tasks, gifts, recharge tiers and opponents.
 * onViewCreate stores the trial first, because the red points and the pages take its id from
 * there, and then hands the pages to the frame method it inherits. What the player has done comes
 * from own, what the trial offers from offerIn. The static methods tell from an id alone whether a
 * tab has something to collect, so they need no open view.
 */
import { setUIGroupItem } from '../../shared/ui/cells';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItem, getBonuseItemsByString, showItemReward } from '../../state/rewards';
import { bonusesEventSourceType, bonusType } from '../../vocabulary/constants/items';
import { MenKeTFTaskType } from '../../vocabulary/constants/tasks';
import type { ActivityTask } from '../../vocabulary/dynamicActivities';
import { PointRedType } from '../../vocabulary/PointRedType';
import { FairGifts, FairView, showFairTask, tasksPage } from '../fair';
import { countGifts, hasClaimable, hasFreeGift, sortTasksOnPage, taskOf } from '../festivals';
import { countDown, goToTask, showRows } from '../festive';
import { RankPage } from '../ranks';
import { Foes } from './Foes';
import type ui from './LyEliteAttack.ui';
import { isReached, isTaken, Tiers } from './Tiers';
import { offerIn, offers, own, type Trial, texts } from './trial';

/** Retainers go up the mountain against whoever troubles it. */
export class LyEliteAttack extends FairView<typeof ui> {
  static inViewRedPointTask(id: number | string): boolean {
    return hasClaimable(own(id)?.tasksStates);
  }
  static inViewRedPointGift(id: number | string): boolean {
    const state = own(id);
    return state !== undefined && hasFreeGift(offers(id).giftsGroup, countGifts(state.giftsRecords));
  }
  static inViewRedPointToUp(id: number | string): boolean {
    // A tier counts when it has been reached and its gift not yet taken; one such tier is enough.
    // Without a record the answer is no.
    return own(id) !== undefined && offers(id).rechargeTaskGroups.some(tier => !isTaken(id, tier.money) && isReached(id, tier));
  }

  #trial!: Trial;

  onViewCreate({ dynamicParam }: { readonly dynamicParam: Trial }): void {
    const { btn_what, label_emailNumber, page, page1 } = this.parts;
    this.#trial = dynamicParam;
    countDown(this, label_emailNumber, '{0}', dynamicParam.endTime);
    page1.parts.list_all.virtual = true;
    this.#markTabs();
    page.selectedIndex = 0;
    this.frame(this.parts, btn_what, dynamicParam, this.#makePages());
  }

  #markTabs(): void {
    const { btn_task, btn_gift, btn_total } = this.parts;
    const red = PointRedData.getInstance();
    red.registerPoint(btn_task, PointRedType.LyEliteAttackTask, this.#trial.id);
    red.registerPoint(btn_gift, PointRedType.LyEliteAttackGift, this.#trial.id);
    red.registerPoint(btn_total, PointRedType.LyEliteAttackToUp, this.#trial.id);
  }

  #makePages() {
    const { page, page0, page2, page3, page4 } = this.parts;
    const activityId = this.#trial.id;
    const { ranksBonuses, giftsGroup } = offerIn(this.#trial);
    const ranks = new RankPage(page0, {
      hint: texts.STR12,
      prizes: ranksBonuses,
      // A function and not the record itself, so that the page sees the state as it is when it
      // asks. The gifts get their records in the same way.
      record: () => own(activityId),
      ask: done => this.ask('getGremlinExperienceRanks', { activityId }, reply => done(reply.ranks, reply.playerRank)),
    });
    const gifts = new FairGifts(this, page2.parts.list_all, {
      activityId,
      gifts: giftsGroup,
      source: bonusesEventSourceType.gremlinExperienceRecharge,
      fill: showRows,
      records: () => own(activityId)?.giftsRecords,
      itemsOf: ({ bonuses }) => getBonuseItemsByString(bonuses),
      take: (id, done) => this.ask('takeGremlinExperienceGiftsBonuses', { activityId, id }, done),
    });
    // Whoever runs short of tickets is taken to the tasks, since those pay in tickets.
    const foes = new Foes(this, page4, this.#trial, () => {
      page.selectedIndex = tasksPage;
    });
    // The order is that of page0 to page4 and of the tabs in the layout, so a page moved here has
    // to move there as well. The tasks have no class of their own, just a refresh.
    return [ranks, { refresh: () => this.#fillTasks() }, gifts, new Tiers(this, page3, this.#trial), foes];
  }

  #fillTasks(): void {
    const { list_all } = this.parts.page1.parts;
    // Read once, so that the order of the tasks and the state shown in each row come from the same
    // moment.
    const states = own(this.#trial.id)?.tasksStates;
    const tasks = sortTasksOnPage(offerIn(this.#trial).taskGroup, states);
    showRows(list_all, tasks, ({ parts }, task) => {
      const ticket = getBonuseItem(bonusType.elitescore, undefined, undefined, task.score ?? 0);
      setUIGroupItem(ticket, parts.group_item);
      const go = () => goToTask(MenKeTFTaskType, task.type);
      showFairTask(parts, task, taskOf(states, task.id), go, () => this.#claim(task));
    });
  }

  #claim({ id, score = 0 }: ActivityTask): void {
    // The reply is not used: the reward shown is made from the task's own score, the same number
    // its row displayed. The redraw comes first, so the row has its new state before the reward
    // appears.
    this.ask('takeGremlinExperienceTaskBonuses', { activityId: this.#trial.id, taskId: id }, () => {
      this.redraw();
      showItemReward({ bonuseItems: [getBonuseItem(bonusType.elitescore, undefined, undefined, score)] });
    });
  }
}
