/*
 * Shows the rewards that a clan unlocks as more of its members pay, and lets the player claim
 * them. Nothing is kept in the view: payers and the claimed level are read again at each drawing,
 * so a change in the siege and the reply to a claim both just call `redraw`.
 */
import { bringUp } from '../../shared/ui/animations';
import { listItems } from '../../shared/ui/cells';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { showItemReward } from '../../state/rewards';
import { gainsOf, isGoingOn, ownCity, ownDefender, rewardsOf } from './event';
import type ui from './LyGrabCityClanHelp.ui';

/** Members of the own clan who have paid for something during the siege. */
const payers = () => ownCity()?.playerInfo?.filter(({ onPay }) => onPay === 1) ?? [];
/**
 * `payAward` marks how far the rewards have been claimed. With 4 payers and a `payAward` of 1, the
 * row for 3 can be claimed, the row for 5 is not reached and the row for 1 is done.
 */
const canClaim = (needed: number): boolean => payers().length >= needed && (ownDefender()?.payAward ?? 0) < needed;

/** The more members pay for something, the more everybody in the clan is given. */
export class LyGrabCityClanHelp extends ViewLayer<typeof ui> {
  static isRedPointView(): boolean {
    // Without a defender `payAward` would count as 0, and each reached row would light the red
    // point.
    if (!isGoingOn() || !ownDefender()) return false;
    return LocaleData.getRows('Activities.707.task').some(({ number }) => canClaim(Number(number)));
  }

  onViewCreate(): void {
    const { main } = this.parts;
    bringUp(this, main);
    this.registerRequest(() => this.redraw(), 'siegeClanStateChage');
    this.redraw();
  }

  override redraw(): void {
    const { label_people, list_help } = this.parts.main.parts;
    const rows = LocaleData.getRows('Activities.707.task');
    label_people.text = payers()
      .map(({ name }) => name)
      .join();
    list_help.itemRenderer = (index, { parts }) => {
      const row = rows[index];
      if (!row) return;
      const { bar_number, btn_clanClaimRecharge, label_state } = parts;
      const needed = Number(row.number);
      const isOpen = canClaim(needed);
      parts.label_dec.text = row.name;
      bar_number.max = needed;
      // Capped so that 7 payers fill a bar of 5 and do not overrun it.
      bar_number.value = Math.min(payers().length, needed);
      listItems(parts.list_bonuses, rewardsOf(row));
      label_state.visible = (ownDefender()?.payAward ?? 0) >= needed;
      btn_clanClaimRecharge.visible = isOpen;
      btn_clanClaimRecharge.setClick(() => this.#claim());
      PointRedData.getInstance().updateManualPoint(btn_clanClaimRecharge, isOpen);
    };
    setFguiGlistDelayNumItems(list_help, rows.length);
  }

  /** Everything that is reached comes at once. */
  #claim(): void {
    // The request names no row, so one click on any open row claims for all of them; the redraw
    // then turns their buttons into seals.
    this.ask('siegePayAward', {}, ({ activityItem, bonusesResult }) => {
      showItemReward({ bonuseItems: gainsOf(activityItem, bonusesResult) });
      this.redraw();
    });
  }
}
