/*
 * Shows the clan ranking or the clans that match a search, with the player's own clan in a row
 * above. `onViewCreate` prepares the list and then runs `onViewReconnect`, so opening and
 * reconnecting load the data the same way. `#search` picks the request, its reply fills `#clans`,
 * and the list draws its rows from there through `#show`. The own clan is asked for separately and
 * goes to `#showOwn`.
 */
import type { ClanCard } from '#generated/messages';
import { nToFStr, stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { fitSheet } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { badgeUrl, flagUrl, ownClan, showClan, showNames, showPlace, texts } from '../clans';
import type ui from './LyClanRank.ui';

type Row = GComponent<PartsOf<typeof ui>['group_clanRank']['parts']['list_clan']['cell']['parts']>;

/** All clans by their strength, the player's own above them. */
export class LyClanRank extends ViewLayer<typeof ui> {
  /**
   * The clans of the latest reply, ranking or search alike. Rows find theirs by index.
   */
  #clans: readonly ClanCard[] = [];

  onViewCreate(): void {
    const { group_clanRank } = this.parts;
    const { label_searchClanInfo, btn_searchClanInfo, list_clan } = group_clanRank.parts;
    bringUp(this, group_clanRank);
    label_searchClanInfo.promptText = texts.STR137;
    btn_searchClanInfo.onClick(() => this.#search(label_searchClanInfo.text));
    list_clan.virtual = true;
    list_clan.itemRenderer = (index, row) => {
      const clan = this.#clans[index];
      if (clan) this.#show(row, clan, index);
    };
    this.onViewReconnect();
  }
  override onViewReconnect(): boolean {
    // Uses what stands in the field, so a search is repeated after a reconnect instead of falling
    // back to the ranking.
    this.#search(this.parts.group_clanRank.parts.label_searchClanInfo.text);
    // The own clan is found by its short id and the first hit is taken. An empty reply leaves the
    // upper row as it was.
    this.ask('searchClanInfo', { keyword: ownClan().clanInfo?.shortId ?? '' }, ({ clanList: [own] }) => {
      if (own) this.#showOwn(own);
    });
    return true;
  }

  #search(keyword: string): void {
    // Shared by both requests. The clans are stored before the count is set, because the renderer
    // looks them up.
    const list = ({ clanList }: { readonly clanList: readonly ClanCard[] }) => {
      this.#clans = clanList;
      this.parts.group_clanRank.parts.list_clan.numItems = clanList.length;
    };
    // An empty field asks for the whole ranking.
    if (keyword) this.ask('searchClanInfo', { keyword }, list);
    else
      this.ask('getClanRank', {}, reply => {
        list(reply);
        // What is found below stays in a sheet of the same size, or the field would move while one writes.
        fitSheet(this.parts.group_clanRank.parts.list_clan);
      });
  }

  /**
   * The rank comes from the clan's own `rankOf`, since this row has no place in the list; the rows
   * below take theirs from the index.
   */
  #showOwn(clan: ClanCard): void {
    const { parts } = this.parts.group_clanRank;
    showNames(parts, clan);
    parts.label_flag.url = flagUrl(clan.flag);
    parts.label_rank.text = stringFormat(texts.STR18, [clan.rankOf]);
    parts.label_combatPower.text = nToFStr(clan.combatPower ?? '0');
  }

  #show({ parts }: Row, clan: ClanCard, index: number): void {
    showPlace(parts, index);
    showNames(parts, clan);
    parts.label_combatPower.text = nToFStr(clan.combatPower ?? '0');
    parts.img_phase.url = badgeUrl(clan.phase);
    parts.label_flag.url = flagUrl(clan.flag);
    parts.btn_item.setClick(() => showClan(this, clan));
  }
}
