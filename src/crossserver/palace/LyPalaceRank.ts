/*
 * Shows the roll of a palace, newest entry first, in a virtual list. All data arrives with the
 * opening: the records and those who live there now, so nothing is requested here. Each record is
 * either marked as a present holder or given its number in the order of moving in.
 */
import type { PalaceInfo, Reply } from '#generated/messages';
import { escapeMarkup, stringFormat, TimeToDateStr } from '../../foundation/helpers';
import { serverName } from '../../foundation/platform';
import { bringUp } from '../../shared/ui/animations';
import { showHead } from '../../shared/ui/heads';
import { fitSheet, setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { onShowPlayerInfo } from '../../shared/ui/notices';
import { setTitleIconByTitleId } from '../../shared/ui/titles';
import { ViewLayer } from '../../shared/ViewLayer';
import type ui from './LyPalaceRank.ui';
import { texts } from './palaces';

interface Roll {
  readonly recordInfos: Reply<'palaceGetHistoryInfo'>['palaceHistoryInfo'];
  /** Who stands in the palace now. */
  readonly palaceInfos: readonly PalaceInfo[];
}

/** Everybody who has ever held a palace. */
export class LyPalaceRank extends ViewLayer<typeof ui> {
  onViewCreate({ recordInfos, palaceInfos }: Roll): void {
    const { group_main } = this.parts;
    const { list_record, img_empty } = group_main.parts;
    bringUp(this, group_main);
    // Sorts the given array itself, and has to come before the list is filled, since rows read it
    // by index.
    recordInfos.sort((one, other) => other.startTime - one.startTime);
    img_empty.visible = !recordInfos.length;
    list_record.virtual = true;
    list_record.itemRenderer = (index, { parts }) => {
      const record = recordInfos[index];
      if (!record) return;
      const { playerId = '', name = '', serverId, phase, title } = record.playerInfo;
      // Compared by player, so a present holder is marked on each of his records.
      const isNew = palaceInfos.some(holder => holder.playerId === playerId);
      const server = serverName(serverId);
      showHead(parts.group_head.parts.group_icon, record.playerInfo);
      // Rows are used again for other records, so the tap is set anew at each rendering and texts
      // are emptied where they do not apply.
      parts.group_head.parts.btn_frame.setClick(() => onShowPlayerInfo(playerId));
      parts.label_name.text = escapeMarkup(name);
      parts.label_time.text = TimeToDateStr(record.startTime, '/');
      parts.label_new.text = isNew ? texts.STR6 : '';
      // Counts from the oldest: of five records the top row is number 5, the last one number 1.
      parts.label_rank.text = isNew ? '' : stringFormat(texts.STR7, [recordInfos.length - index]);
      parts.label_server.text = server ? `(${server})` : '';
      setTitleIconByTitleId(parts.loader_phase, phase, title);
    };
    setFguiGlistDelayNumItems(list_record, recordInfos.length);
    fitSheet(list_record);
  }
}
