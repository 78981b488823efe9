/*
 * Lists other players' agencies with their goods and lets the player go to one of them. The
 * agencies are handed in on opening and split into a nearby list and a peer list, both drawn by
 * the same row code. A refresh asks the server for new ones and replaces the nearby list only. The
 * moment from which a refresh is allowed comes from the agency record or the refresh answer, and
 * is compared with server time every second.
 */
import type { HavenAgency } from '#generated/messages';
import type { GuideLines } from '../../foundation/guide';
import { parseTimeToString } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { GList } from '../../kit/GList';
import type { PartsOf } from '../../kit/parts';
import { series } from '../../kit/series';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { showHead } from '../../shared/ui/heads';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { ACTIVITY_ID, GUIDE_TYPE } from '../../vocabulary/constants/systems';
import { agency, goTo, player, showGoods } from './agency';
import type ui from './LyHavenFind.ui';
import type { agency as agencyRow } from './LyHavenFind.ui';

/**
 * The first three agencies handed in count as nearby and the rest as peers. Five split into 3 and
 * 2; with three or fewer the peer group is hidden.
 */
const nearby = 3;

type Row = PartsOf<typeof agencyRow>;

/** Other agencies, and what lies about in them. */
export class LyHavenFind extends ViewLayer<typeof ui> {
  static readonly guides: GuideLines<typeof ui> = {
    [GUIDE_TYPE.HAVEN_FINDOTHER]: {
      // Gives undefined while the nearby list has no row.
      find: ({ main }) => main.parts.group_dragCom.parts.group_nearby.parts.list_allItem.rows[0]?.parts.btn_go,
    },
  };

  /** The tutorial leads here without a pause. */
  static isSkipPlayAni = false;

  /**
   * Server time after which a refresh is allowed. At 0 that moment lies in the past, so the button
   * is enabled.
   */
  #refreshTime = 0;

  onViewCreate({ data }: { readonly data: readonly HavenAgency[] }): void {
    const { btn_back, main } = this.parts;
    if (!LyHavenFind.isSkipPlayAni) playCommonGroupAni(main);
    // Reset at once, so the flag skips the animation for a single opening.
    LyHavenFind.isSkipPlayAni = false;
    const { btn_close, btn_refresh, group_dragCom } = main.parts;
    const { group_nearby, group_peer } = group_dragCom.parts;
    btn_back.onClick(() => this.close());
    btn_close.onClick(() => this.close());
    btn_refresh.onClick(() => this.#refresh());
    this.#showAgencies(group_nearby.parts.list_allItem, data.slice(0, nearby));
    this.#showAgencies(group_peer.parts.list_pree, data.slice(nearby));
    group_peer.visible = data.length > nearby;
    this.watchActivity(ACTIVITY_ID.HAVEN, () => this.#wait(agency()?.randomPlayersRefreshTime));
    this.#wait(agency()?.randomPlayersRefreshTime);
    this.setInterval(() => this.#showWait(), 1000);
  }

  /** Somebody new can be looked for from that moment on. */
  #wait(refreshTime = 0): void {
    this.#refreshTime = refreshTime;
    this.#showWait();
  }

  #showWait(): void {
    const { group_time, label_time, btn_refresh } = this.parts.main.parts;
    const left = this.#refreshTime - GameServerData.getInstance().getServerTime();
    // At exactly 0 the button is still disabled and the clock still shown; they switch together
    // once the difference is negative.
    btn_refresh.enabled = left < 0;
    group_time.visible = left >= 0;
    label_time.text = parseTimeToString(left);
  }

  #refresh(): void {
    this.ask('refreshHavenRandomPlayers', {}, ({ getHavenResourceArr, activityHaven }) => {
      this.#showAgencies(this.parts.main.parts.group_dragCom.parts.group_nearby.parts.list_allItem, getHavenResourceArr);
      // Takes the new time from the answer itself, so the button locks again without waiting for
      // the activity watcher.
      this.#wait(activityHaven.randomPlayersRefreshTime);
    });
  }

  #showAgencies(list: GList<Row>, agencies: readonly HavenAgency[]): void {
    // The renderer closes over the agencies it was given, so a refresh has to install a new one
    // along with the new count.
    list.itemRenderer = (index, row) => {
      const one = agencies[index];
      if (one) this.#showAgency(one, row);
    };
    list.numItems = agencies.length;
    list.resizeToFit();
  }

  #showAgency(one: HavenAgency, row: GComponent<Row>): void {
    const { loader_tx, label_name, isCj, btn_go } = row.parts;
    const { playerInfo, havenResource } = one;
    showHead(loader_tx, playerInfo);
    label_name.text = playerInfo.name ?? '';
    series(row, 'item').forEach((cell, index) => {
      // Resource ids count from 1 and cells from 0, so the first cell looks for id 1. Searching by
      // id makes the order of havenResource irrelevant, and a cell without a resource is hidden.
      const itemId = havenResource.find(({ id }) => id === index + 1)?.itemId ?? 0;
      cell.visible = itemId !== 0;
      showGoods(cell, itemId);
    });
    // One resource on which this player is the attacker is enough to show the mark.
    isCj.visible = havenResource.some(({ attacker }) => attacker.playerId === player().guid);
    btn_go.setClick(() => {
      goTo(one);
      this.close();
    });
  }
}
