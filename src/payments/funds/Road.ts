/*
 * Draws the milestones of a fund in a virtual list and claims its prizes. The constructor installs
 * the row renderer, and redraw loads the fund into #fund, which the rows read, so a change is seen
 * only after a redraw. A tap on a waiting prize sends one request, shows the rewards and then
 * calls the owner's callback, which has to bring about that redraw.
 */
import type { FundsLevel } from '#generated/tables';
import type { GComponent } from '../../kit/GComponent';
import type { GList } from '../../kit/GList';
import type { Live } from '../../kit/parts';
import { setUIGroupItem } from '../../shared/ui/cells';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import type { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItemsByBonusesId, showItemReward } from '../../state/rewards';
import type { fundStep } from './cells.ui';
import { conditionOf, fundOf } from './funds';

type Milestone = FundsLevel;
type Step = typeof fundStep.parts;
type Prize = Live<Pick<Step, 'img_dark' | 'img_check' | 't0' | 'group_item'>>;

const white = 0xffffff;
const bronze = 0x4a2a0c;

/** The road of a fund: at each milestone a free prize, and those of whoever has bought the fund. */
export class Road {
  readonly #view: Pick<ViewLayer, 'ask'>;
  readonly #list: GList<Step>;
  readonly #kind: string;
  /** To be called when prizes were claimed. */
  readonly #claimed: () => void;
  #fund: ReturnType<typeof fundOf>;

  constructor(view: Pick<ViewLayer, 'ask'>, list: GList<Step>, kind: string, claimed: () => void) {
    this.#view = view;
    this.#list = list;
    this.#kind = kind;
    this.#claimed = claimed;
    this.#fund = fundOf(kind);
    list.virtual = true;
    list.itemRenderer = (index, row) => {
      const milestone = this.#fund.milestones[index];
      if (milestone) this.#show(row, milestone, index);
    };
  }

  /** Shows everything anew, from the first milestone on where something is left. */
  redraw(): void {
    // Must come before the list is filled, since the renderer takes its milestones from this
    // field.
    this.#fund = fundOf(this.#kind);
    const { milestones, isBought, awardId, awardExtraId } = this.#fund;
    setFguiGlistDelayNumItems(this.#list, milestones.length);
    // The claimed id is a high mark that covers all ids up to it: with ids 11, 12 and 13, a mark
    // of 12 gives index 2 and a mark of 13 gives -1.
    const next = (claimed: number) => milestones.findIndex(({ id }) => Number(id) > claimed);
    const free = next(awardId);
    const paid = isBought ? next(awardExtraId) : -1;
    const last = milestones.length - 1;
    // Without milestones the id becomes NaN, so this is false and nothing scrolls.
    const isFinished = free < 0 && Number(milestones[last]?.id) === awardExtraId;
    // Otherwise the earlier of both sides wins: free at 4 and paid at 1 scrolls to 1.
    if (isFinished) this.#list.scrollToItem(last, true, true);
    else if (free >= 0) this.#list.scrollToItem(paid < 0 ? free : Math.min(free, paid), true, true);
  }

  #show({ parts }: GComponent<Step>, { id, condition, bonuseID, extraBonuseID }: Milestone, index: number): void {
    const { progress, isBought, awardId, awardExtraId, milestones } = this.#fund;
    const isReached = Number(condition) <= progress;
    // At progress 50, milestone 50 is reached but not passed: the bar before it is lit, the bar
    // after it still gray.
    const isPassed = Number(condition) < progress;
    parts.label_level.text = conditionOf(this.#kind, condition);
    parts.label_level.color = isReached ? bronze : white;
    parts.img_light.visible = isReached;
    parts.img_gray.visible = !isReached;
    // The first milestone has no bar before it, and the last has none after it.
    parts.img_bar_light.visible = isReached && index > 0;
    parts.img_bar_gray.visible = !isReached && index > 0;
    parts.img_bar_light1.visible = isPassed && index < milestones.length - 1;
    parts.img_bar_gray1.visible = !isPassed && index < milestones.length - 1;
    this.#showPrize(parts, getBonuseItemsByBonusesId(bonuseID)[0], Number(id) <= awardId, isReached);
    const prizes = getBonuseItemsByBonusesId(extraBonuseID);
    parts.list_item.itemRenderer = (place, cell) => {
      this.#showPrize(cell.parts, prizes[place], isBought && Number(id) <= awardExtraId, isBought && isReached);
      cell.parts.img_lock.visible = !isBought;
      // Has to follow #showPrize, which sets img_dark by the claim alone.
      if (!isBought) cell.parts.img_dark.visible = true;
    };
    parts.list_item.numItems = prizes.length;
  }

  /** One that waits shines, and a tap claims everything that does. */
  #showPrize(
    { group_item, img_dark, img_check, t0 }: Prize,
    prize: Parameters<typeof setUIGroupItem>[0],
    isClaimed: boolean,
    isOpen: boolean,
  ): void {
    const isWaiting = isOpen && !isClaimed;
    setUIGroupItem(prize, group_item, isWaiting ? () => this.#claim() : undefined);
    img_dark.visible = img_check.visible = isClaimed;
    // Rows are reused, so a shine left over from another milestone is stopped before a new one may
    // start.
    t0.stop(true);
    if (isWaiting) t0.play(undefined, { times: -1 });
  }

  #claim(): void {
    const id = Number(LocaleData.getFundRootByType(this.#kind)?.id);
    // The request names the fund and no milestone, so one tap serves all waiting prizes.
    this.#view.ask('takeFundsBonuses', { id, payOtherType: this.#kind }, ({ bonusesResultArr }) => {
      showItemReward({ bonuseString: GameServerData.getInstance().bonusesResultsToString(bonusesResultArr) });
      this.#claimed();
    });
  }
}
