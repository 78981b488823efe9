/*
 * Lets the player bet on the first three clans of the siege and later shows how it ended. The
 * candidates are taken once, from the factions given at opening, and each clan cell looks up its
 * name, flag and number of bets there. Choices change only `#guess` until the save button sends
 * them. `redraw` picks the open or the settled page by whether a result exists, while a timer
 * keeps the countdown going.
 */
import type { ClanCard } from '#generated/messages';
import { showMsgTip } from '../../foundation/flow';
import { splitTimeString, stringFormat } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { flagUrl } from '../../shared/ui/clans';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { GrabCityState } from '../../vocabulary/enums';
import { isPhaseIn, ownDefender, phaseNow, siege, texts } from './event';
import type ui from './LyGrabCityGuess.ui';

type ClanCell = GComponent<PartsOf<typeof ui>['group_main']['parts']['group_add1']['parts']>;

/** Which time is awaited in each phase, and the words for it. */
const countdowns = {
  [GrabCityState.ready2]: ['secondPrepareTime', texts.STR37],
  [GrabCityState.battle2]: ['secondFightTime', texts.STR38],
  [GrabCityState.over]: ['activityTime', texts.STR39],
} as const;

/** Which clans will come first, second and third? Open until the second battle, settled after it. */
export class LyGrabCityGuess extends ViewLayer<typeof ui> {
  /** Those who fight on the second field, the favourites first. */
  #candidates: readonly ClanCard[] = [];
  /** The ids of three clans; empty where none is chosen. */
  #guess = ['', '', ''];

  onViewCreate({ factions }: { readonly factions: readonly ClanCard[] }): void {
    const { group_main } = this.parts;
    const { btn_reward, btn_save } = group_main.parts;
    // `filter` makes a new array, so the sorting leaves the caller's factions in their order.
    this.#candidates = factions
      .filter(({ stage }) => stage === 2)
      .sort((one, other) => (other.guessingCount ?? 0) - (one.guessingCount ?? 0));
    // Takes over the saved guess place by place and keeps '' where there is none. `map` builds an
    // array of its own, so choosing a clan does not alter the defender's data.
    this.#guess = this.#guess.map((none, place) => ownDefender()?.guessing?.[place] ?? none);
    bringUp(this, group_main);
    btn_reward.onClick(() => open('LyGrabCityGuessReward'));
    // Places still free are sent along as empty strings, so the position in the array goes on
    // telling the rank.
    btn_save.onClick(() => this.ask('siegeGuessing', { guessing: [...this.#guess] }, () => showMsgTip(texts.STR36)));
    this.setInterval(() => this.#tick(), 1000);
    this.redraw();
  }

  /**
   * Runs every second and at each redraw. The second number of the awaited time is its end: with
   * an end of 1090 and a server time of 1000, 90 is left to be formatted. In a phase without a
   * countdown `time` and `words` are undefined and the label is emptied.
   */
  #tick(): void {
    const phase = phaseNow();
    const [time, words] = isPhaseIn(phase, countdowns) ? countdowns[phase] : [];
    const [, end = 0] = (time && siege()?.timeList[time]) ?? [];
    const left = end - GameServerData.getInstance().getServerTime();
    this.parts.group_main.parts.label_time.text = words && left ? stringFormat(words, [splitTimeString(left, true)]) : '';
  }

  override redraw(): void {
    const { c1, label_sub2 } = this.parts.group_main.parts;
    const isSettled = Boolean(siege()?.guessingResult?.length);
    c1.selectedPage = isSettled ? 'settled' : 'open';
    label_sub2.text = isSettled ? texts.STR34 : texts.STR33;
    this.#showGuess();
    // Only the part that the current page shows is filled.
    if (isSettled) this.#showResult();
    else this.#listCandidates();
    this.#tick();
  }

  #showGuess(): void {
    const { group_add1, group_add2, group_add3 } = this.parts.group_main.parts;
    for (const [place, cell] of [group_add1, group_add2, group_add3].entries()) {
      cell.parts.loader_rank.url = `ui://CCommon/frame_ranking_${place + 1}`;
      // The index is the rank, so the three cells stay in place even if the first is free and the
      // others are not.
      const guid = this.#guess[place];
      cell.parts.c1.selectedPage = guid ? 'chosen' : 'free';
      if (guid) this.#showClan(cell, guid);
      else cell.visible = true;
    }
  }
  #showResult(): void {
    const { group_result1, group_result2, group_result3 } = this.parts.group_main.parts;
    for (const [place, cell] of [group_result1, group_result2, group_result3].entries()) {
      cell.parts.loader_rank.url = `ui://CCommon/frame_ranking_${place + 1}`;
      cell.parts.c1.selectedPage = 'result';
      // A place for which the result has no clan gives undefined, and its cell is hidden.
      this.#showClan(cell, siege()?.guessingResult?.[place]);
    }
  }
  /** Who is not on the second field has no face here. */
  #showClan(cell: ClanCell, guid: string | undefined): void {
    const clan = this.#candidates.find(one => one.guid === guid);
    const { loader_flag, label_name, label_count } = cell.parts;
    cell.visible = clan !== undefined;
    loader_flag.url = clan ? flagUrl(clan.flag) : '';
    label_name.text = clan?.name ?? '';
    label_count.text = clan?.guessingCount ?? 0;
  }

  #listCandidates(): void {
    const { list_item } = this.parts.group_main.parts;
    list_item.itemRenderer = (index, cell) => {
      const guid = this.#candidates[index]?.guid ?? '';
      const { btn_check, c1 } = cell.parts;
      c1.selectedPage = 'candidate';
      this.#showClan(cell, guid);
      btn_check.selected = this.#guess.includes(guid);
      btn_check.setClick(() => {
        this.#choose(guid);
        // The tick is set again from `#guess`, because a click need not have changed it: with
        // three clans chosen, a fourth is refused and must not stay ticked.
        btn_check.selected = this.#guess.includes(guid);
      });
    };
    setFguiGlistDelayNumItems(list_item, this.#candidates.length);
  }

  /** Takes a clan for the first free place, or frees its own. With three there is room for no other. */
  #choose(guid: string): void {
    // From ['a', '', 'c'], choosing 'd' finds the gap and gives ['a', 'd', 'c']; choosing 'a'
    // after that frees its place and gives ['', 'd', 'c']. The others never move up, since their
    // position is the rank they are bet on.
    const held = this.#guess.indexOf(guid);
    const place = held < 0 ? this.#guess.indexOf('') : held;
    if (place < 0) return;
    this.#guess[place] = held < 0 ? guid : '';
    // Redraws just the three places; the tick in the list is left to the click handler.
    this.#showGuess();
  }
}
