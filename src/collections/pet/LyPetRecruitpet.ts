/*
 * Shows the spending milestones of one round at a time and lets the player collect what is waiting
 * there. The page is #round, an index into #rounds, which is worked out from the player's record
 * at each read. Turning the page and a successful claim both end in redraw, which draws the points
 * and then the stops from that record. A claim is settled by the server, and the rewards are shown
 * after the redraw.
 */
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { series } from '../../kit/series';
import { setUIGroupItem } from '../../shared/ui/cells';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { type BonuseItem, getBonuseItem, getBonuseItemsByBonusesId, showBonusesResult } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import type ui from './LyPetRecruitpet.ui';
import { player } from './pets';

type Stop = GComponent<PartsOf<typeof ui>['main']['parts']['list_bonuses']['cell']['parts']>;
type Prize = Stop['parts']['group_box'];
type State = 'ahead' | 'open' | 'taken';

/** Between the rewards of a stop. */
const gap = 8;
/** So many rounds have a point of their own at once. */
const points = 6;

/** The rewards for all that was spent on pets. They begin anew after the last, and wait in their rounds until they are taken. */
export class LyPetRecruitpet extends ViewLayer<typeof ui> {
  #round = 0;

  onViewCreate(): void {
    const { btn_close, main } = this.parts;
    const { btn_close1, btn_left, btn_right } = main.parts;
    btn_close.onClick(() => this.close());
    btn_close1.onClick(() => this.close());
    btn_left.onClick(() => this.#turnTo(this.#round - 1));
    btn_right.onClick(() => this.#turnTo(this.#round + 1));
    series(main, 'group_point').forEach((point, place) => {
      // #firstPoint is read at the time of the tap, because it moves with the round.
      point.onClick(() => this.#turnTo(this.#firstPoint + place));
    });
    this.redraw();
  }

  /** Those with something left to take, and the one that runs. */
  get #rounds() {
    const rounds = player().base.petConsumptionReward;
    // The last round stays even with nothing in it: of rounds holding [3], [] and [], the first
    // and the third remain.
    return rounds.filter(({ bonuses }, place) => bonuses.length > 0 || place === rounds.length - 1);
  }
  get #firstPoint(): number {
    // The points slide once the round passes the sixth: round 7 gives 7 - 6 + 1 = 2, so they stand
    // for 2 to 7. Up to round 5 they start at 0.
    return Math.max(0, this.#round - points + 1);
  }

  #turnTo(round: number): void {
    // Stepping past either end finds no round and changes nothing.
    if (!this.#rounds[round]) return;
    this.#round = round;
    this.redraw();
  }

  override redraw(): void {
    this.#showPoints();
    this.#showMilestones();
  }

  #showPoints(): void {
    const first = this.#firstPoint;
    series(this.parts.main, 'group_point').forEach((point, place) => {
      // The first point is kept even if there are no rounds.
      point.visible = place === 0 || place < this.#rounds.length;
      point.title = first + place;
      point.selected = first + place === this.#round;
    });
  }

  #showMilestones(): void {
    const { list_bonuses } = this.parts.main.parts;
    const milestones = LocaleData.getPetSpecialGuarantees();
    const round = this.#rounds[this.#round];
    // Only the last round is measured by what was spent; in earlier ones each milestone counts as
    // reached.
    const isRunning = this.#round >= this.#rounds.length - 1;
    // The consumption of the last milestone is the length of a round.
    const spent = spentInRound(Number(milestones.at(-1)?.consumption));
    const isReached = (consumption: string) => !isRunning || spent >= Number(consumption);
    // When all are reached this is -1, and no stop gets the bubble.
    const next = milestones.findIndex(({ consumption }) => !isReached(consumption));
    list_bonuses.itemRenderer = (index, cell) => {
      const milestone = milestones[index];
      if (!milestone) return;
      const { label_consumption, group_bubble, list_item, group_box, btn_get } = cell.parts;
      // bonuses lists the milestones still to be collected, so a reached one that is not in it has
      // been taken.
      const place = round?.bonuses.indexOf(Number(milestone.id)) ?? -1;
      const state = !isReached(milestone.consumption) ? 'ahead' : place >= 0 ? 'open' : 'taken';
      const items = getBonuseItemsByBonusesId(milestone.bonuses);
      showWay(cell, state !== 'ahead', index === 0, index === milestones.length - 1);
      label_consumption.text = milestone.consumption;
      group_bubble.visible = index === next;
      group_bubble.parts.label_need.text = spent;
      group_box.visible = milestone.box !== '0';
      // One gap per item, the last of which separates the list from the box: two items of 84 give
      // 184, so the list is 176 wide and the box starts 184 after its left edge.
      const width = items.length * (group_box.width + gap);
      list_item.setSize(width - gap, group_box.height);
      group_box.x = list_item.x + width;
      list_item.itemRenderer = (prize, prizeCell) => showPrize(prizeCell, items[prize], state);
      list_item.numItems = items.length;
      if (group_box.visible) showPrize(group_box, getBonuseItem(bonusType.item, undefined, milestone.box, 1), state);
      btn_get.visible = state === 'open';
      // place counts among what is left in the round, not among the milestones, and shifts with
      // each claim.
      btn_get.setClick(() => round && this.#take(round.id, place + 1));
    };
    setFguiGlistDelayNumItems(list_bonuses, milestones.length);
  }

  /** The server counts what waits in a round, from 1. */
  #take(groupId: number, id: number): void {
    this.ask('takeConsumptionBonuse', { groupId, id }, ({ bonusesResult }) => {
      this.redraw();
      showBonusesResult(bonusesResult);
    });
  }
}

/** What counts for the round that runs. The next one begins with the first point beyond the last milestone. */
const spentInRound = (length: number): number => {
  const { petConsumption } = player().base;
  // Taking 1 off and adding it back keeps a full round full: with a length of 9000, 9000 stays
  // 9000 and 9001 becomes 1.
  return petConsumption > 0 ? ((petConsumption - 1) % length) + 1 : 0;
};

/** The line on the left, gold as far as one has come. */
const showWay = ({ parts }: Stop, isReached: boolean, isFirst: boolean, isLast: boolean): void => {
  parts.group_yellow.visible = isReached;
  parts.group_gray.visible = !isReached;
  // The grey line stays beneath the gold one; only the outer ends of the track lack it.
  parts.img_gray1.visible = !isFirst;
  parts.img_gray2.visible = !isLast;
  parts.img_yellow1.visible = isReached && !isFirst;
  parts.img_yellow2.visible = isReached && !isLast;
};

/** What can be taken trembles. */
const showPrize = ({ parts: { GroupItem, group_suo, group_isget, t0 } }: Prize, item: BonuseItem | undefined, state: State): void => {
  setUIGroupItem(item, GroupItem);
  group_suo.visible = state === 'ahead';
  group_isget.visible = state === 'taken';
  // -1 repeats without end. Other states stop it at its last frame, where the turn is 0, since a
  // reused cell may still be moving.
  if (state === 'open') t0.play(undefined, { times: -1 });
  else t0.stop(true);
};
