/*
 * Shows what each rank of the board earns, on one page by day and on the other by week, with a
 * clock to the next payout. The selected page decides the title, which bonus of a row is read and
 * where the clock ends. Both pages use the same table of ranks, so a change of page goes through
 * #showPage, which sets title and list again and then the clock, without waiting for its next
 * second.
 */
import { getNextDateTime, getNextSpecificTimeByDay, ONEDAY_MILLISECONDS, splitTimeString, stringFormat } from '../../foundation/helpers';
import { Events } from '../../kit/events';
import { bringUp } from '../../shared/ui/animations';
import { listItems } from '../../shared/ui/cells';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItemsByBonusesId } from '../../state/rewards';
import { texts } from './duels';
import type ui from './LyChallengeDuelReward.ui';

const monday = 1;

/** What the board pays, every day and every week. */
export class LyChallengeDuelReward extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { group_main } = this.parts;
    const { page, list_reward } = group_main.parts;
    bringUp(this, group_main);
    page.on(Events.STATUS_CHANGED, () => this.#showPage());
    list_reward.virtual = true;
    this.#hangList();
    this.#showPage();
    this.setInterval(() => this.#tick(), 1000);
  }

  get #isWeekly(): boolean {
    return this.parts.group_main.parts.page.selectedPage === 'btn_week';
  }

  #showPage(): void {
    const { label_title, list_reward } = this.parts.group_main.parts;
    label_title.text = this.#isWeekly ? texts.STR3 : texts.STR4;
    setFguiGlistDelayNumItems(list_reward, LocaleData.getRows('Duel.rankReward').length);
    this.#tick();
  }

  #tick(): void {
    const now = GameServerData.getInstance().getServerTime() * 1000;
    // The weekly page counts to the next Monday; the daily one, or a week without a result, to the
    // next day.
    const end = (this.#isWeekly ? getNextSpecificTimeByDay(now, monday) : undefined) ?? getNextDateTime(now);
    // With 200000 seconds left this gives 2 days, and the remaining 27200 seconds make 07:33:20.
    const days = Math.floor((end - now) / ONEDAY_MILLISECONDS);
    const clock = splitTimeString(((end - now) % ONEDAY_MILLISECONDS) / 1000, true);
    this.parts.group_main.parts.label_time.text = days ? stringFormat(texts.STR6, [days, clock]) : stringFormat(texts.STR5, [clock]);
  }

  #hangList(): void {
    this.parts.group_main.parts.list_reward.itemRenderer = (index, { parts }) => {
      const { ranking = '', dailyBonusesId = '', weeklyBonusesId = '' } = LocaleData.getRows('Duel.rankReward')[index] ?? {};
      // A range such as "6,10" is no number, so it gets medal 0, the words "6~10" and the page for
      // many places. Rank "2" keeps its medal and needs no words.
      const medal = Number(ranking) <= 3 ? ranking : '0';
      parts.label_rank.text = medal === '0' ? ranking.replace(',', '~') : '';
      parts.places.selectedPage = ranking.includes(',') ? 'many' : 'one';
      parts.loader_rank.url = `ui://CCommon/frame_ranking_${medal}`;
      const prizes = getBonuseItemsByBonusesId(this.#isWeekly ? weeklyBonusesId : dailyBonusesId);
      listItems(parts.list_item, prizes);
    };
  }
}
