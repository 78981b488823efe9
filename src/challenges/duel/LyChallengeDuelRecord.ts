/*
 * Shows past duels, the latest first, and lets a defeat be answered for a ticket. Each redraw
 * copies and sorts the stored records into #records, sets the list's count from them and shows the
 * placeholder when there are none; the renderer then fills the rows by index. Creation draws from
 * what is stored, while a reconnect asks the server first.
 */
import type { DuelRecordInfo } from '#generated/messages';
import { getStartDateTime, nToFStr, splitTimeString, stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { owned } from '../../shared/ui/bag';
import { aboutRival, showRival } from '../../shared/ui/board';
import { getItemIconUrl } from '../../shared/ui/cells';
import { getEnoughColor } from '../../shared/ui/colours';
import { fitSheet, setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { duel, showTickets, texts, ticket } from './duels';
import type ui from './LyChallengeDuelRecord.ui';

/**
 * Derived from the list's cell in the layout, so a part renamed there fails the type check here.
 */
type Row = GComponent<PartsOf<typeof ui>['group_main']['parts']['list_record']['cell']['parts']>;

/** The time of day, or that it is longer ago. */
const whenWas = (timestamp: number): string => {
  // Server time and timestamps count seconds, the helper milliseconds, hence the factor of 1000
  // there and back.
  const midnight = getStartDateTime(GameServerData.getInstance().getServerTime() * 1000) / 1000;
  // A fight at midnight sharp still counts as today. One that is 29109 seconds past midnight gives
  // 08:05:09.
  return timestamp < midnight ? texts.STR17 : stringFormat(texts.STR16, [splitTimeString(timestamp - midnight, true)]);
};

/** Whom one has fought, at home and abroad. A defeat at home can be answered. */
export class LyChallengeDuelRecord extends ViewLayer<typeof ui> {
  #records: readonly DuelRecordInfo[] = [];

  onViewCreate(): void {
    const { group_main } = this.parts;
    const { list_record } = group_main.parts;
    bringUp(this, group_main);
    list_record.virtual = true;
    list_record.itemRenderer = (index, row) => {
      const record = this.#records[index];
      if (record) this.#showRecord(record, row);
    };
    this.redraw();
  }

  override onViewReconnect(): boolean {
    this.ask('getDuelInfo', {}, () => this.redraw());
    return true;
  }

  override redraw(): void {
    const { parts } = this.parts.group_main;
    showTickets(parts, () => this.redraw());
    this.#records = [...GameServerData.getInstance().getDuelInfo().duelRecord].sort((one, other) => other.timestamp - one.timestamp);
    setFguiGlistDelayNumItems(parts.list_record, this.#records.length);
    fitSheet(parts.list_record);
    parts.img_null.visible = !this.#records.length;
  }

  #showRecord({ opponent, timestamp, won, side, scoreChange, canCounter }: DuelRecordInfo, { parts }: Row): void {
    showRival(parts.group_head, opponent);
    parts.btn_frame.setClick(aboutRival(opponent));
    parts.label_name.text = opponent.name ?? '';
    parts.label_power.text = nToFStr(opponent.combatPower ?? 0);
    parts.label_time.text = whenWas(timestamp);
    // At most one of the two labels has words: 12 fills label_result, -12 fills label_score with
    // its sign kept, and 0 leaves both empty.
    parts.label_result.text = scoreChange > 0 ? stringFormat(texts.STR19, [scoreChange]) : '';
    parts.label_score.text = scoreChange < 0 ? stringFormat(texts.STR14, [scoreChange]) : '';
    parts.img_win.visible = won === 1;
    parts.img_lost.visible = won === 0;
    parts.img_bedo.visible = side === 1;
    parts.img_selfdo.visible = side === 0;
    // A victory never offers an answer, and a defeat does so only while canCounter is 1.
    parts.group_counter.visible = won === 0 && canCounter === 1;
    parts.loader_need.url = getItemIconUrl(ticket());
    // The price of one ticket is fixed in the layout; only its colour tells whether one is owned.
    parts.label_count.color = getEnoughColor(owned(ticket()) > 0);
    parts.btn_challenge.setClick(() => duel(this, opponent, () => this.redraw()));
  }
}
