/*
 * Lists the two fights of the siege in one list and the points for each range of places in
 * another. Fight times come from the siege's state and are listed again on each update; points
 * come from local tables and are listed once, when the view is created. The table rows of both
 * fights are first joined by range, so that one line can show both scores side by side.
 */
import type { Sections } from '#generated/tables';
import { splitTimeString, stringFormat } from '../../foundation/helpers';
import { bringUp } from '../../shared/ui/animations';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { siege, texts } from './event';
import type ui from './LyGrabCityZongLan.ui';

type Band = Sections['Activities.707.combat'];

/** The points of a range of places, in each fight that knows it. */
interface Score {
  readonly first?: Band | undefined;
  readonly second?: Band | undefined;
}

const isSameRange = (one: Band, other: Band): boolean => one.minRank === other.minRank && one.maxRank === other.maxRank;

const scores = (): readonly Score[] => {
  const rows = LocaleData.getRows('Activities.707.combat');
  const [first, second] = ['1', '2'].map(fight => rows.filter(({ battlefield }) => battlefield === fight));
  // A first-fight row for places 7 to 9 takes the second fight's row for 7 to 9 with it. If there
  // is none, second stays undefined and its cell is left blank.
  const both = (first ?? []).map((row): Score => ({ first: row, second: second?.find(other => isSameRange(row, other)) }));
  // Only ranges that the first fight lacks are added here, otherwise a shared range would be
  // listed twice.
  const others = (second ?? []).filter(row => !first?.some(other => isSameRange(row, other))).map((row): Score => ({ second: row }));
  // A joined pair is placed by the first fight's sort.
  const orderOf = (score: Score) => Number((score.first ?? score.second)?.sort);
  return [...both, ...others].sort((one, other) => orderOf(one) - orderOf(other));
};

const fightNames = (): [string, string] => {
  const { intermediateName = '', advancedName = '' } = LocaleData.getGrabCityRoot() ?? {};
  return [intermediateName, advancedName];
};

/** The time of day on this device's clock, counted from the midnight before a moment. */
const clockTimes = (start: number, end: number): string => {
  // setHours returns milliseconds, hence the division. A start at 20:00 local time becomes 72000
  // seconds; an end after midnight still counts from the day of the start, so 00:30 becomes 88200.
  const midnight = new Date(start * 1000).setHours(0, 0, 0, 0) / 1000;
  return [start, end].map(time => splitTimeString(time - midnight)).join('-');
};

/** When the two fights of the siege are, and what the places in them are worth. */
export class LyGrabCityZongLan extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { group_main } = this.parts;
    const { label_noti2, label_noti3 } = group_main.parts;
    bringUp(this, group_main);
    [label_noti2.text, label_noti3.text] = fightNames();
    this.#listFights();
    this.#listScores();
  }

  override onViewUpdate(_news?: { readonly isRenewed: boolean }): void {
    this.#listFights();
  }

  #listFights(): void {
    const names = fightNames();
    const { list_item1 } = this.parts.group_main.parts;
    const { firstFightTime = [], secondFightTime = [] } = siege()?.timeList ?? {};
    const times = [firstFightTime, secondFightTime];
    const now = GameServerData.getInstance().getServerTime();
    list_item1.itemRenderer = (index, { parts }) => {
      const [start = 0, end = 0] = times[index] ?? [];
      const day = new Date(start * 1000);
      // Both ends count as running. A fight that is already over gets the 'later' page as well.
      parts.c1.selectedPage = start <= now && now <= end ? 'now' : 'later';
      // Each page has labels of its own, so every value is set twice and the page picked above
      // decides which one shows. Months count from 0.
      parts.label_date1.text = parts.label_date2.text = `${day.getMonth() + 1}/${day.getDate()}`;
      parts.label_time1.text = parts.label_time2.text = clockTimes(start, end);
      parts.label_name1.text = parts.label_name2.text = names[index] ?? '';
    };
    setFguiGlistDelayNumItems(list_item1, times.length);
  }

  #listScores(): void {
    const { list_item2 } = this.parts.group_main.parts;
    const rows = scores();
    list_item2.virtual = true;
    // Rows of a virtual list are reused, so each label is set on every call, with an empty text
    // where a fight has no score for the range.
    list_item2.itemRenderer = (index, { parts }) => {
      const { first, second } = rows[index] ?? {};
      const { minRank = '', maxRank = '' } = first ?? second ?? {};
      // Places 1 and 1 give the text for a single place, 7 and 9 the text for a range.
      parts.label_sort.text = minRank === maxRank ? stringFormat(texts.STR108, [minRank]) : stringFormat(texts.STR109, [minRank, maxRank]);
      parts.label_step1.text = first?.score ?? '';
      parts.label_step2.text = second?.score ?? '';
    };
    setFguiGlistDelayNumItems(list_item2, rows.length);
  }
}
