/*
 * Lists clans, searches them and sends the player's requests to join. An empty search loads the
 * ranking and a keyword the matches; both end in #list, which sorts the cards into #clans for the
 * row renderer. A join may be answered at once with a clan or be left waiting. The answer, later
 * news and a reconnect all go through #enter, which acts as soon as there is a clan.
 */
import type { ClanCard, ClanInfo } from '#generated/messages';
import { AudioManager } from '../../foundation/AudioManager';
import { showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import { escapeMarkup } from '../../kit/markup';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { getEnoughColor } from '../../shared/ui/colours';
import { ViewLayer } from '../../shared/ViewLayer';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { enterClan, flagUrl, ownClan, placesAt, showClan, showNames, showPlace, texts } from '../clans';
import type ui from './LyClanJoin.ui';

type Row = GComponent<PartsOf<typeof ui>['main']['parts']['list_clan']['cell']['parts']>;

/** Clans that can be joined, for who has none. */
export class LyClanJoin extends ViewLayer<typeof ui> {
  #clans: readonly ClanCard[] = [];

  onViewCreate(): void {
    const { main } = this.parts;
    const { label_searchClanInfo, btn_searchClanInfo, btn_clanFound, btn_joinClan, list_clan } = main.parts;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    bringUp(this, main);
    label_searchClanInfo.promptText = texts.STR137;
    btn_searchClanInfo.onClick(() => this.#search(label_searchClanInfo.text));
    btn_clanFound.onClick(() => open('LyClanFound'));
    btn_joinClan.onClick(() => this.#join());
    list_clan.virtual = true;
    list_clan.itemRenderer = (index, row) => this.#show(index, row);
    this.#search('');
  }
  /** Somebody has agreed while the player was still looking at the list. */
  override onViewUpdate(_news: object): void {
    this.#enter(ownClan().clanInfo);
  }
  override onViewReconnect(): boolean {
    // The player may have been let in while cut off; if not, the search is repeated with the words
    // still in the field.
    if (!this.#enter(ownClan().clanInfo)) this.#search(this.parts.main.parts.label_searchClanInfo.text);
    return true;
  }

  #search(keyword: string): void {
    if (!keyword) {
      this.ask('getClanRank', {}, ({ clanList }) => this.#list(clanList));
      return;
    }
    this.ask('searchClanInfo', { keyword }, ({ clanList }) => {
      // The tip doesn't end the search: the empty result still goes to #list and clears the
      // earlier rows.
      if (!clanList.length) showMsgTip(texts.STR132);
      this.#list(clanList);
    });
  }

  #list(clans: readonly ClanCard[]): void {
    // Comparing as numbers puts rank 9 before 10, where text would put '10' first.
    this.#clans = clans.toSorted((one, other) => Number(one.rankOf) - Number(other.rankOf));
    this.parts.main.parts.list_clan.numItems = clans.length;
  }

  #show(index: number, row: Row): void {
    const clan = this.#clans[index];
    if (!clan) return;
    const { btn_item, img_flag, img_ren, label_number, btn_joinClan } = row.parts;
    const { number = 0, level, flag, selfApply } = clan;
    const places = placesAt(level);
    const isFull = number >= places;
    showPlace(row.parts, index);
    showNames(row.parts, clan);
    img_flag.url = flagUrl(flag);
    label_number.text = stringFormat(texts.STR5, [number, places]);
    // White has to be set too, because a reused row may still carry the tint of a full clan.
    img_ren.color = isFull ? getEnoughColor(true) : 0xffffff;
    this.#mark(row, selfApply === 1, isFull);
    btn_item.setClick(() => showClan(this, clan));
    btn_joinClan.setClick(() => this.#join(clan, () => this.#mark(row, true, isFull)));
  }

  /**
   * With 24 of 24 members a clan shows its number without the button, with 23 it shows both, and
   * once applied to it shows neither.
   */
  #mark({ parts }: Row, isApplied: boolean, isFull: boolean): void {
    parts.group_selfApply.visible = isApplied;
    parts.group_number.visible = !isApplied;
    parts.btn_joinClan.visible = !isApplied && !isFull;
  }

  /** Without a clan the server chooses one. Where somebody has to agree, the player stays here and waits. */
  #join(clan?: ClanCard, applied?: () => void): void {
    this.ask('joinClan', clan?.clanId ? { clanId: clan.clanId } : {}, ({ clanInfo }) => {
      if (this.#enter(clanInfo)) return;
      // The card is replaced by a copy with selfApply 1, so the row still shows as applied when it
      // is scrolled away and drawn again. If a new search has filled #clans meanwhile, no card
      // matches and the list stays as it is.
      if (clan) this.#clans = this.#clans.map(one => (one === clan ? { ...one, selfApply: 1 } : one));
      applied?.();
    });
  }

  #enter(clan: ClanInfo | undefined): boolean {
    if (!clan) return false;
    // The name is chosen by players, so markup characters in it are escaped to appear in the tip
    // as typed.
    showMsgTip(stringFormat(texts.STR23, [escapeMarkup(clan.name)]));
    enterClan();
    return true;
  }
}
