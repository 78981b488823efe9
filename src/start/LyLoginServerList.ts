/*
 * Shows servers under two tabs, one for those where the player has a role and one for all of them.
 * Both tabs are turned into the same kind of Bind, so #show can fill the one list from either. A
 * click on a row sends the server's id to the open 'LyLogin' view and closes this layer.
 */
import { getGameServerItem, type ServerInfo, type ServerItem, type ServerRole } from '../foundation/platform/serverList';
import { update } from '../foundation/views';
import { bringUp } from '../shared/ui/animations';
import { ViewLayer } from '../shared/ViewLayer';
import { ServerStatus } from '../vocabulary/enums';
import { StrVal } from '../vocabulary/StrVal';
import type ui from './LyLoginServerList.ui';

/**
 * `player` is set only under the first tab. With it a row reads "server@role", without it just the
 * server's name.
 */
interface Bind {
  readonly server: ServerItem;
  readonly player?: ServerRole;
}

/**
 * A status that has no entry here gets 'icon_weihu' in #show.
 */
const icons: Readonly<Partial<Record<ServerStatus, string>>> = {
  [ServerStatus.HOT]: 'icon_baoman',
  [ServerStatus.NORMAL]: 'icon_baoman',
  [ServerStatus.NEW]: 'icon_liuchang',
  [ServerStatus.RECOMMEND]: 'icon_liuchang',
};

/** The player chooses a server; the login screen hears which. */
export class LyLoginServerList extends ViewLayer<typeof ui> {
  onViewCreate({ players, servers }: ServerInfo): void {
    const { group_main } = this.parts;
    const { list_item } = group_main.parts;
    // A role whose server can't be found is dropped, since a row can't be drawn without its
    // server.
    const own = players.flatMap(player => {
      const server = getGameServerItem(player.serverId);
      return server ? [{ server, player }] : [];
    });
    const tabs: readonly { readonly title: string; readonly binds: readonly Bind[] }[] = [
      { title: StrVal.LYLELECTSERVER.STR5, binds: own },
      { title: StrVal.LYLELECTSERVER.STR6, binds: servers.map(server => ({ server })) },
    ];
    list_item.itemRenderer = (index, tab) => {
      tab.parts.title.text = tabs[index]?.title ?? '';
    };
    list_item.selection = 'single';
    list_item.numItems = tabs.length;
    // The list of all servers is open at first. The #show call below has to use the same index as
    // this selection.
    list_item.selectedIndex = 1;
    list_item.onClickItem(index => this.#show(tabs[index]?.binds ?? []));
    this.#show(tabs[1]?.binds ?? []);
    bringUp(this, group_main);
  }

  #show(binds: readonly Bind[]): void {
    const { list_server, img_empty } = this.parts.group_main.parts;
    img_empty.visible = binds.length === 0;
    list_server.virtual = true;
    // The renderer holds on to the `binds` of its tab, so it is replaced on each change of tabs,
    // before numItems asks for rows.
    list_server.itemRenderer = (index, row) => {
      const { server, player } = binds[index] ?? {};
      if (!server) return;
      const { title, loader_status, img_new } = row.parts;
      title.text = player ? `${server.name}@${player.name}` : server.name;
      loader_status.url = `ui://LyLogin/${icons[server.status] ?? 'icon_weihu'}`;
      img_new.visible = server.status === ServerStatus.NEW;
      row.setClick(() => {
        update('LyLogin', server.serverId);
        this.close();
      });
    };
    list_server.numItems = binds.length;
    list_server.scrollToItem(0);
  }
}
