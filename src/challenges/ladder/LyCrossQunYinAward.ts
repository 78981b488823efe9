/*
 * Previews what the bands of places pay by day and by week, in one list that two tabs share. Both
 * tables are read once; a change of tab sets the renderer and the row count together, while a
 * timer refreshes both countdowns whichever tab is open.
 */
import { getNextDateTime, getNextSpecificTimeByDay, parseTimeToString, splitTimeString, stringFormat } from '../../foundation/helpers';
import { Events } from '../../kit/events';
import { bringUp } from '../../shared/ui/animations';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { byPlace } from '../../tables/bands';
import { StrVal } from '../../vocabulary/StrVal';
import { showAward } from './awards';
import type ui from './LyCrossQunYinAward.ui';
import { texts } from './ladder';

const monday = 1;

/** What places on the ladder pay, every day and every week. */
export class LyCrossQunYinAward extends ViewLayer<typeof ui> {
  /**
   * Must be in ascending order of rank, since #showPage derives the start of a band from the row
   * before it.
   */
  readonly #daily = byPlace(LocaleData.getRows('Activities.704.dailyBonuses'));
  readonly #weekly = byPlace(LocaleData.getRows('Activities.704.weekBonuses'));

  onViewCreate(): void {
    const { main } = this.parts;
    const { page, list_award } = main.parts;
    bringUp(this, main);
    page.on(Events.STATUS_CHANGED, () => this.#showPage());
    list_award.virtual = true;
    this.#showPage();
    // Fills both countdowns at once; the interval alone would leave them empty for the first
    // second.
    this.#tick();
    this.setInterval(() => this.#tick(), 1000);
  }

  #showPage(): void {
    const { label_title, page, list_award } = this.parts.main.parts;
    const isWeekly = page.selectedPage === 'btn_month';
    const rows = isWeekly ? this.#weekly : this.#daily;
    label_title.text = isWeekly ? texts.STR25 : texts.STR26;
    list_award.itemRenderer = (index, row) => {
      const { rank = '', bonusesId = '' } = rows[index] ?? {};
      // A row holds only the last place of its band. If the row before ends at 10 and this one at
      // 20, it reads 11~20; the first row starts from 0 + 1.
      const first = Number(rows[index - 1]?.rank ?? 0) + 1;
      showAward(row, Number(rank), `${first}~${rank}`, bonusesId);
    };
    list_award.numItems = rows.length;
    list_award.scrollToItem(0, false, true);
  }

  #tick(): void {
    const { label_time, label_timeMonth } = this.parts.main.parts;
    const now = GameServerData.getInstance().getServerTime() * 1000;
    // Milliseconds go into the date helpers and seconds into the text: a moment 90000 ms ahead
    // gives 90.
    const until = (time = now) => (time - now) / 1000;
    const { STR8 } = StrVal.LYPAYALLENTRY;
    label_time.text = stringFormat(STR8, [splitTimeString(until(getNextDateTime(now)))]);
    label_timeMonth.text = stringFormat(STR8, [parseTimeToString(until(getNextSpecificTimeByDay(now, monday)))]);
  }
}
