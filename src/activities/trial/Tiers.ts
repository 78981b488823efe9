/*
 * Shows the recharge steps of a trial as rows and lets the player claim those that are reached.
 * Each refresh reads the player's record again, so a row's state follows from that record and
 * nothing is remembered here. A claim goes to the server through the owning view, and its reply
 * draws the rows again.
 */
import { stringFormat } from '../../foundation/helpers';
import { isBinaryExamine, isMiniGameOniOS } from '../../foundation/platform';
import { open } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { listItems } from '../../shared/ui/cells';
import type { ViewLayer } from '../../shared/ViewLayer';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItemsByString, showItemReward } from '../../state/rewards';
import type { RechargeTier } from '../../vocabulary/dynamicActivities';
import { PayExquisitePage } from '../../vocabulary/enums';
import { showRows } from '../festive';
import type ui from './LyEliteAttack.ui';
import { offerIn, own, type Trial, texts } from './trial';

type Page = PartsOf<typeof ui>['page3']['parts'];

/**
 * A tier is known by its money, not by its place in the list, so two tiers of one trial must not
 * share an amount.
 */
export const isTaken = (id: number | string, money: number): boolean =>
  own(id)?.tookTotalRechargeRecords.some(record => record.money === money) ?? false;
/**
 * A tier's money is in hundredths of the unit of totalMoney: a tier of 600 is reached at exactly
 * 6.
 */
export const isReached = (id: number | string, { money }: RechargeTier): boolean => (own(id)?.totalMoney ?? 0) >= money / 100;

/** Some tiers show only once another is taken; those that are taken sink to the end. */
const tiersShown = (tiers: readonly RechargeTier[], taken: (money: number) => boolean): readonly RechargeTier[] => {
  // The lock is the money of the tier that must be taken first; 0 means none. This local list
  // hides the imported open within the function.
  const open = tiers.filter(({ lock }) => !Number(lock) || taken(Number(lock)));
  // Both halves keep their order: of 600, 3000 and 6800 with 600 taken, the rows are 3000, 6800,
  // 600.
  return [...open.filter(({ money }) => !taken(money)), ...open.filter(({ money }) => taken(money))];
};

/** What is paid while the festival lasts is rewarded in steps. */
export class Tiers {
  readonly #view: ViewLayer;
  readonly #page: GComponent<Page>;
  readonly #trial: Trial;

  constructor(view: ViewLayer, page: GComponent<Page>, trial: Trial) {
    this.#view = view;
    this.#page = page;
    this.#trial = trial;
  }

  refresh(): void {
    const { id } = this.#trial;
    const { list_all } = this.#page.parts;
    const tiers = tiersShown(offerIn(this.#trial).rechargeTaskGroups, money => isTaken(id, money));
    showRows(list_all, tiers, ({ parts }, tier) => {
      const { label_des, bar_count, list_item, btn_go, btn_get, get } = parts;
      const isGone = isTaken(id, tier.money);
      // Taken, due and not yet reached exclude one another, so at most one of get, btn_get and
      // btn_go is visible.
      const isDue = !isGone && isReached(id, tier);
      const { totalMoney = 0 } = own(id) ?? {};
      label_des.text = stringFormat(texts.STR32, [tier.name, totalMoney, tier.money / 100]);
      bar_count.max = tier.money / 100;
      bar_count.value = totalMoney;
      listItems(list_item, getBonuseItemsByString(tier.bonuses));
      get.visible = isGone;
      btn_get.visible = isDue;
      PointRedData.getInstance().updateManualPoint(btn_get, isDue);
      btn_go.visible = !isGone && !isDue && !(isBinaryExamine() && isMiniGameOniOS());
      btn_go.setClick(() => open('LyPayExquisite', { page: PayExquisitePage.RECHARGE }));
      btn_get.setClick(() => this.#claim(tier));
    });
  }

  #claim({ money, bonuses }: RechargeTier): void {
    // The money tells the server which tier is meant. The items shown afterwards come from the
    // tier's own bonuses, not from the reply.
    this.#view.ask('takeGremlinExperienceTotalRechargeBonuses', { activityId: this.#trial.id, money }, () => {
      this.refresh();
      showItemReward({ bonuseItems: getBonuseItemsByString(bonuses) });
    });
  }
}
