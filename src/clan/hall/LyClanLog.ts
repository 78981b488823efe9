/*
 * Shows one type of clan log, grouped by day. The type given on opening picks the entries: redraw
 * filters the log held for the player's clan, byDay groups it, and an outer list of days draws an
 * inner list of lines. onViewCreate must store the type before it calls redraw, which reads it.
 */
import type { ClanLog } from '#generated/messages';
import { TimeToDateStr, TimeToStr } from '../../foundation/helpers';
import { bringUp } from '../../shared/ui/animations';
import { fitSheet } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { ownClan } from '../clans';
import type ui from './LyClanLog.ui';

const lineHeight = 80;

/** The entries of each day together, the newest first. */
const byDay = (entries: readonly ClanLog[]): readonly (readonly ClanLog[])[] => {
  const days = new Map<string, ClanLog[]>();
  // Sorting first settles both orders, since a Map gives its values back in the order in which the
  // dates were first met.
  for (const entry of entries.toSorted((one, other) => other.createTime - one.createTime)) {
    const date = TimeToDateStr(entry.createTime);
    days.set(date, [...(days.get(date) ?? []), entry]);
  }
  return [...days.values()];
};

/** What has happened in the clan. */
export class LyClanLog extends ViewLayer<typeof ui> {
  #type = 0;

  onViewCreate({ type }: { readonly type: number }): void {
    const { group_clanLog } = this.parts;
    this.#type = type;
    bringUp(this, group_clanLog);
    this.redraw();
  }

  override redraw(): void {
    const { list_log } = this.parts.group_clanLog.parts;
    const days = byDay((ownClan().clanLog ?? []).filter(entry => entry.type === this.#type));
    list_log.virtual = true;
    list_log.itemRenderer = (index, row) => {
      const { label_createTime, list_itemLog } = row.parts;
      const entries = days[index] ?? [];
      label_createTime.text = TimeToDateStr(entries[0]?.createTime ?? 0);
      list_itemLog.itemRenderer = (place, line) => {
        const { createTime = 0, log = '' } = entries[place] ?? {};
        // From a time ending in 12:34:56, slice(-8, -3) keeps 12:34; the date already stands above
        // the day's lines.
        line.parts.label_log.text = `${TimeToStr(createTime).slice(-8, -3)}  ${log}`;
      };
      // Changes the row by the difference alone: with three entries and an inner list 80 high, 3 *
      // 80 - 80 adds 160.
      row.height += lineHeight * entries.length - list_itemLog.height;
      list_itemLog.numItems = entries.length;
    };
    list_log.numItems = days.length;
    fitSheet(list_log);
  }
}
