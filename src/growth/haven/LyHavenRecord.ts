/*
 * Lists the visits recorded in the player's own agency, and leads from a row to the agency of the
 * player named there. The records are read once, when the view is created, so the list does not
 * follow later changes.
 */
import type { HavenHistory } from '#generated/messages';
import { stringFormat, timeToAgo } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { showHead } from '../../shared/ui/heads';
import { fitSheet } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { StrVal } from '../../vocabulary/StrVal';
import { agency, itemOf, player, visit } from './agency';
import type ui from './LyHavenRecord.ui';

const texts = StrVal.LYHAVEN;

/**
 * Derived from the layout, so a part renamed there fails to compile here.
 */
type Row = GComponent<PartsOf<typeof ui>['main']['parts']['list_all']['cell']['parts']>;

/** Who has taken what from the own agency. */
export class LyHavenRecord extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { main } = this.parts;
    const { list_all, img_no } = main.parts;
    bringUp(this, main);
    // Without an agency the list is empty and img_no shows instead.
    const history = agency()?.historyRecords ?? [];
    // Must be set before numItems, which makes the list fill its rows.
    list_all.itemRenderer = (index, row) => {
      const entry = history[index];
      if (entry) this.#show(entry, row);
    };
    list_all.numItems = history.length;
    fitSheet(list_all);
    img_no.visible = history.length === 0;
  }

  #show({ playerId, playerInfo, itemId, time }: HavenHistory, { parts }: Row): void {
    const isOwn = playerId === player().guid;
    const goods = LocaleData.getHavenItem(itemId);
    showHead(parts.loader_icon, playerInfo);
    // The own name comes from the current player data, not from the record.
    parts.label_name.text = (isOwn ? player().name : playerInfo.name) ?? '';
    parts.label_des.text = stringFormat(texts.STR20, [goods ? itemOf(goods).name : '', goods?.level]);
    parts.label_time.text = timeToAgo(time);
    parts.img_me.visible = isOwn;
    parts.btn_go.visible = !isOwn;
    // The view closes once the answer is there, even if it holds no agency to go to.
    parts.btn_go.setClick(() => visit(this, playerId, () => this.close()));
  }
}
