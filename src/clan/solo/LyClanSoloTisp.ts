/*
 * Fills one pop-up in one of two forms, chosen by `type` when the view is created. Form 1 explains
 * and hands control back through `call`; form 2 reads the contest's time, servers and state once
 * and writes them into its labels.
 */
import { serverName } from '../../foundation/platform';
import { bringUp } from '../../shared/ui/animations';
import { ViewLayer } from '../../shared/ViewLayer';
import type ui from './LyClanSoloTisp.ui';
import { contest, soloState, timeLine } from './solo';

type Params =
  /** What fighting through to the end means, for who wants to do it. */
  | { readonly type: 1; readonly call: () => void }
  /** Whose clans meet. */
  | { readonly type: 2 };

export class LyClanSoloTisp extends ViewLayer<typeof ui> {
  onViewCreate(params: Params): void {
    const { main } = this.parts;
    bringUp(this, main);
    main.parts.group_1.visible = params.type === 1;
    main.parts.group_2.visible = params.type === 2;
    if (params.type === 1) this.#explain(params.call);
    else this.#listServers();
  }

  #explain(call: () => void): void {
    const { btn_battle } = this.parts.main.parts;
    btn_battle.onClick(() => {
      this.close();
      call();
    });
  }

  #listServers(): void {
    const { label_clanSoloTime, group_servers, label_str30 } = this.parts.main.parts;
    // With no contest known yet, the list is empty and `state` is undefined, so `label_str30`
    // shows.
    const { servers = [], state } = contest()?.clanSoloInfo ?? {};
    label_clanSoloTime.text = timeLine();
    // Empty names drop out before the line break is added, so they leave no blank line.
    group_servers.parts.label_dec.text = servers
      .map(id => serverName(id))
      .filter(Boolean)
      .map(name => `${name}\n`)
      .join('');
    label_str30.visible = state !== soloState.fight;
  }
}
