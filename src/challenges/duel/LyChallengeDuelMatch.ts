/*
 * Lists the opponents one can fight, below one's own power and tickets, with the money a refresh
 * costs. The stored duel list is copied and sorted into #opponents, whose length gives the list
 * its count and from which the renderer takes each row by index. Sorting therefore has to come
 * before the count is set. A refresh, a reconnect and a finished duel all end in redraw.
 */
import type { PlayerCard } from '#generated/messages';
import { nToFStr } from '../../foundation/helpers';
import { bringUp } from '../../shared/ui/animations';
import { owned } from '../../shared/ui/bag';
import { aboutRival, showRival } from '../../shared/ui/board';
import { listItems } from '../../shared/ui/cells';
import { getEnoughColor } from '../../shared/ui/colours';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItemsByBonusesId } from '../../state/rewards';
import { SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { duel, scoreOf, showTickets, texts, ticket } from './duels';
import type ui from './LyChallengeDuelMatch.ui';

/** Whom one can fight now. */
export class LyChallengeDuelMatch extends ViewLayer<typeof ui> {
  /**
   * True only while the duel system is active and at least one ticket is owned.
   */
  static isViewRedPoint(): boolean {
    return GameServerData.getInstance().isActivationSys(SYSYTEM_ID.duel) && owned(ticket()) > 0;
  }

  #opponents: readonly PlayerCard[] = [];

  onViewCreate(): void {
    const { group_main } = this.parts;
    const { btn_refresh, list_match } = group_main.parts;
    bringUp(this, group_main);
    btn_refresh.onClick(() => this.ask('refreshDuelList', {}, () => this.redraw()));
    list_match.virtual = true;
    this.#hangList();
    this.#showHead();
    this.#sort();
    setFguiGlistDelayNumItems(list_match, this.#opponents.length);
    // Only the head shows money, so a change of it leaves the list alone.
    this.registerRequest(({ key }) => {
      if (key === 'money') this.#showHead();
    }, 'playerAttrChanged');
  }

  override onViewReconnect(): boolean {
    this.ask('getDuelInfo', {}, () => this.redraw());
    return true;
  }

  override redraw(): void {
    this.#showHead();
    this.#sort();
    this.parts.group_main.parts.list_match.numItems = this.#opponents.length;
  }

  /** The strongest first. */
  #sort(): void {
    const { duelList } = GameServerData.getInstance().getDuelInfo();
    // Sorts a copy, so the stored list keeps its own order.
    this.#opponents = [...duelList].sort((one, other) => Number(other.combatPower) - Number(one.combatPower));
  }

  #showHead(): void {
    const { parts } = this.parts.group_main;
    const { combatPower, money } = GameServerData.getInstance().getPlayerFullInfo().base;
    const price = LocaleData.getDuelRoot().refreshMoneyAmount;
    showTickets(parts, () => this.#showHead());
    parts.label_combatPower.text = nToFStr(combatPower);
    parts.label_need.text = `${nToFStr(money)}/${price}`;
    // Holding exactly the price is enough: 200 against a price of 200 passes, 199 does not.
    parts.label_need.color = getEnoughColor(money >= Number(price));
  }

  #hangList(): void {
    // The prize for a victory does not depend on the opponent, so it is looked up once and shared
    // by the rows.
    const prizes = getBonuseItemsByBonusesId(LocaleData.getDuelRoot().victoryBonusesId);
    this.parts.group_main.parts.list_match.itemRenderer = (index, { parts }) => {
      const opponent = this.#opponents[index];
      // An index without an opponent leaves the row as it is.
      if (!opponent) return;
      const { group_head, btn_frame, label_name, label_score, label_power, list_item, btn_challenge } = parts;
      showRival(group_head, opponent);
      btn_frame.setClick(aboutRival(opponent));
      label_name.text = opponent.name ?? '';
      label_score.text = scoreOf(opponent, texts.STR23);
      label_power.text = nToFStr(opponent.combatPower ?? 0);
      listItems(list_item, prizes);
      // A virtual list reuses its rows, so each drawing sets the click for the opponent now shown.
      btn_challenge.setClick(() => duel(this, opponent, () => this.redraw()));
    };
  }
}
