/*
 * Puts the five pages of the outing behind one row of tabs and opens on the teams. The static
 * checks work from an activity's id alone, by the player's state and the activity's offers, so
 * they need no open view. The view itself ties three of its tabs to red points for the same id,
 * then builds the pages and hands them to the frame it inherits. Pages get functions rather than
 * values where the player's state may change while the view is open.
 */
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItem, getBonuseItemsByString } from '../../state/rewards';
import { bonusesEventSourceType, bonusType } from '../../vocabulary/constants/items';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import { FairGifts, FairView } from '../fair';
import { countGifts, hasClaimable, hasFreeGift } from '../festivals';
import { countDown } from '../festive';
import { RankPage } from '../ranks';
import type ui from './LyBuddyMass.ui';
import { type Outing, offerIn, offers, own } from './outing';
import { TaskPage } from './TaskPage';
import { TeamPage } from './TeamPage';
import { WheelPage } from './WheelPage';

const texts = StrVal.LYBUDDYMASS;
/**
 * The place of `btn_attack` among the tabs in the layout, counted from 0. It changes when the tabs
 * are put in another order.
 */
const outingsPage = 4;

/** The pets' outing in spring: they gather points in teams, and what they find on the way turns the wheel. */
export class LyBuddyMass extends FairView<typeof ui> {
  static get iskuaisuguaji(): boolean {
    return TeamPage.isSure;
  }
  static inTaskRedPoint1(id: number | string): boolean {
    return hasClaimable(own(id)?.tasksStates);
  }
  static inTaskRedPoint2(id: number | string): boolean {
    return hasClaimable(own(id)?.exploreTasksStates);
  }
  static inViewRedPointTask(id: number | string): boolean {
    return LyBuddyMass.inTaskRedPoint1(id) || LyBuddyMass.inTaskRedPoint2(id);
  }
  /**
   * Without a state of the player for this activity there is no mark. `offers` is asked only after
   * that check.
   */
  static inViewRedPointGift(id: number | string): boolean {
    const state = own(id);
    return state !== undefined && hasFreeGift(offers(id).giftsGroup, countGifts(state.giftsRecords));
  }
  /**
   * A pool that is exactly full counts: with a maximum of 5000, a score of 5000 gives the mark and
   * 4999 does not.
   */
  static inViewRedPointFullScore(id: number | string): boolean {
    const state = own(id);
    return state !== undefined && state.poolScore >= offers(id).poolMaxScore;
  }

  onViewCreate({ dynamicParam }: { readonly dynamicParam: Outing }): void {
    const { id, endTime } = dynamicParam;
    const { btn_point, label_emailNumber, page } = this.parts;
    countDown(this, label_emailNumber, '{0}', endTime);
    this.#markTabs(id);
    page.selectedIndex = outingsPage;
    this.frame(this.parts, btn_point, dynamicParam, this.#makePages(dynamicParam));
  }

  #markTabs(id: number): void {
    const { btn_task, btn_money, btn_attack } = this.parts;
    const red = PointRedData.getInstance();
    red.registerPoint(btn_task, PointRedType.LyBuddyMassTask, id);
    red.registerPoint(btn_money, PointRedType.LyBuddyMassGift, id);
    red.registerPoint(btn_attack, PointRedType.LyBuddyMassScore, id);
  }

  /**
   * The array follows the order of the tabs: ranking 0, tasks 1, gifts 2, wheel 3, teams 4.
   */
  #makePages(outing: Outing) {
    const { page, pageRank, pageTask, pageMoney, pageDarw, pageSend, btn_Mask } = this.parts;
    const activityId = outing.id;
    const { ranksBonuses, giftsGroup } = offerIn(outing);
    const ranks = new RankPage(pageRank, {
      hint: texts.STR2,
      prizes: ranksBonuses,
      // Looked up anew at each call, so the page sees the present state and not the one from when
      // it was made.
      record: () => own(activityId),
      ask: done => this.ask('getAnimalFairylandRanks', { activityId }, reply => done(reply.ranks, reply.playerRank)),
    });
    const tasks = new TaskPage(this, pageTask, outing, () => {
      page.selectedIndex = outingsPage;
    });
    const gifts = new FairGifts(this, pageMoney.parts.list_all, {
      activityId,
      gifts: giftsGroup,
      source: bonusesEventSourceType.animalFairylandRecharge,
      records: () => own(activityId)?.giftsRecords,
      // A gift's score is shown as one more item, as crystals, after those from its bonuses. A
      // score of 0 adds nothing.
      itemsOf: ({ bonuses, score }) => [
        ...getBonuseItemsByString(bonuses),
        ...(score ? [getBonuseItem(bonusType.buddyCrystal, undefined, undefined, score)] : []),
      ],
      take: (id, done) => this.ask('takeAnimalFairylandGiftsBonuses', { activityId, id }, done),
    });
    return [ranks, tasks, gifts, new WheelPage(this, pageDarw, btn_Mask, outing), new TeamPage(this, pageSend, outing)];
  }
}
