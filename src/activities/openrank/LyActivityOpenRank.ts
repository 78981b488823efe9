/*
 * Shows a daily ranking by spending, with three tablets for the leaders, a long list for the
 * places behind them and a row for the player. Choosing a day first clears the view and then asks
 * the server for that day's ranking; the reply is kept in `#standing`, so a change in the activity
 * can repaint without another request. Tablets and list rows go through the same `#showPlace`,
 * which looks up who holds a place in `#ranks`. The state of the daily prizes comes from the
 * player's activity record, not from the ranking reply. One claim covers all days, and its reply
 * asks for the ranking again before the prizes are shown.
 */
import type { PlayerCard, Reply } from '#generated/messages';
import { AudioManager } from '../../foundation/AudioManager';
import { guide } from '../../foundation/guide';
import { getNextDateTime, splitTimeString, stringFormat } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import type { Live, PartsOf } from '../../kit/parts';
import { series } from '../../kit/series';
import { getRankColor } from '../../shared/ui/colours';
import { showHead } from '../../shared/ui/heads';
import { onShowPlayerInfo } from '../../shared/ui/notices';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { type BonuseItem, getBonuseItemsByBonusesId, showBonusesResult } from '../../state/rewards';
import { rankedDays } from '../../tables/openRank';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { ACTIVITY_ID } from '../../vocabulary/constants/systems';
import { festiveTaskState } from '../../vocabulary/constants/tasks';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import { showPrize } from '../festive';
import { matterOf, picture, prizesAt, thresholdOf, today } from './days';
import type ui from './LyActivityOpenRank.ui';

type RowParts = Live<PartsOf<typeof ui>['list_rank']['cell']['parts']>;
/** What a row of the list and a tablet above it have alike. */
type PlaceParts = Pick<RowParts, 'c1' | 'loader_rank' | 'label_rank' | 'group_head' | 'label_name' | 'label_score' | 'list_item'>;
type Prizes = RowParts['list_item'];

const texts = StrVal.ACTIVITY_OPENRANK;
/**
 * The list begins behind these places, so this number also shifts its rows, sets its length and
 * picks the threshold written under the tablets.
 */
const onTablets = 3;
/**
 * The last place with a row of its own. One more row, marked `>200`, follows for all who rank
 * lower.
 */
const listed = 200;
const withMedal = 5;
/** Such rows say what it takes to come so far. */
const rowHeight = 100;
/**
 * Added to the height of a row that carries a threshold note: 100 + 40 = 140.
 */
const noteHeight = 40;

const model = () => GameServerData.getInstance();
/**
 * Undefined as long as the activity has no state, so each reader supplies its own default.
 */
const record = () => model().getActivityState(ACTIVITY_ID.OPEN_RANK)?.data?.activityOpenRank;

/**
 * The renderer is set before the number of items, because setting the number is what makes the
 * list draw its cells. All cells share one state and one claim action.
 */
const showPrizes = (list: Prizes, prizes: readonly BonuseItem[], state: number, claim: () => void): void => {
  list.itemRenderer = (index, cell) => showPrize(cell.parts.group_prize, prizes[index], state, claim);
  list.numItems = prizes.length;
};

type Standing = Pick<Reply<'viewOpenRanks'>, 'data' | 'selfrank' | 'value'>;
/**
 * Shown while a reply is on its way, so the names of the day before don't linger under the new
 * heading. Rank 0 means the player isn't ranked.
 */
const nobody: Standing = { data: [], selfrank: 0, value: 0 };

/** Who spends most vouchers in a day. Each of the first six days has its own ranking. */
export class LyActivityOpenRank extends ViewLayer<typeof ui> {
  /** 0: nothing earned, 1: can be claimed, 2: claimed. */
  static isCanTakeDayBonuse(day: number): number {
    // Days count from 1 and the array from 0, so day 3 reads entry 2. A day without an entry
    // counts as nothing earned.
    return record()?.take?.[day - 1] ?? 0;
  }
  static isViewRedPointBonuse(): boolean {
    return record()?.take?.includes(festiveTaskState.claimable) ?? false;
  }

  #day = 1;
  #ranks: readonly PlayerCard[] = [];
  #standing = nobody;

  /**
   * Renderer and tablets are prepared first and `#select` comes last, since it paints at once and
   * needs both.
   */
  onViewCreate({ day }: { readonly day?: number } = {}): void {
    const { btn_back, btn_close, btn_detail, btn_goto, btn_openrank, btn_openrecord, list_rank, group_self } = this.parts;
    const { name = '', detail } = LocaleData.getActivityXml(ACTIVITY_ID.OPEN_RANK) ?? {};
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    btn_back.onClick(() => this.close());
    btn_close.onClick(() => this.close());
    btn_detail.onClick(() => open('LyGuideDetail', { title: name, detail }));
    btn_goto.onClick(() => guide.startGuide({ guideType: matterOf(this.#day).way }));
    btn_openrank.touchable = false;
    PointRedData.getInstance().registerPoint(btn_openrecord, PointRedType.LyActivityOpenRank);
    // The record opens as a view of its own while this one stays on the ranking, so the tabs are
    // set back straight away.
    btn_openrecord.onClick(() => {
      open('LyActivityOpenRankRecord');
      btn_openrank.selected = true;
      btn_openrecord.selected = false;
    });
    this.#initTablets();
    const { base } = model().getPlayerFullInfo();
    group_self.parts.label_name.text = base.name;
    showHead(group_self.parts.group_head, base);
    group_self.onClick(() => this.#claim());
    list_rank.virtual = true;
    // Index 0 is place 4, index 196 is place 200, and index 197 is place 201, the row for the
    // rest. A threshold is looked up for places up to 200, and its note appears just at the last
    // place it covers. Height and visibility are set in both cases, because a row may have carried
    // a note before.
    list_rank.itemRenderer = (index, row) => {
      const place = index + onTablets + 1;
      this.#showPlace(row.parts, place);
      const threshold = place <= listed ? thresholdOf(place, this.#day) : undefined;
      const isLast = threshold?.rank === place;
      row.parts.label_top.visible = isLast;
      row.parts.label_top.text = stringFormat(texts.STR10, [place, threshold?.vouchers]);
      row.height = isLast ? rowHeight + noteHeight : rowHeight;
    };
    // At midnight the day's prize can be claimed.
    this.watchActivity(ACTIVITY_ID.OPEN_RANK, () => this.#show(this.#standing));
    this.setInterval(() => this.#showTime(), 1000);
    // Once the ranked days are over the last of them is shown: on day 8 with six ranked days, that
    // is day 6.
    this.#select(day ?? Math.min(today(), rankedDays));
  }
  /**
   * Called without a day, the view stays on the one chosen before.
   */
  override onViewUpdate({ day }: { readonly day?: number } = {}): void {
    if (day) this.#select(day);
  }

  #initTablets(): void {
    for (const [index, { parts }] of series(this.getUiPanel(), 'group_top').entries()) {
      const place = index + 1;
      parts.label_name.strokeColor = getRankColor(place);
      parts.label_rank.color = getRankColor(place);
      parts.loader_back.url = picture(`frame_rank${place}_vertical`);
      parts.loader_score.url = picture(`frame_rank${place}_score`);
      parts.loader_lock.url = picture(`pic_vacant${place}`);
    }
  }

  /**
   * `#day` must change before anything is painted or requested, because thresholds, prizes and the
   * request read it.
   */
  #select(day: number): void {
    this.#day = day;
    const threshold = thresholdOf(onTablets, day);
    this.parts.loader_title.url = picture(`word_${matterOf(day).part}-1`);
    this.parts.label_top.text = stringFormat(texts.STR10, [onTablets, threshold?.vouchers ?? '1']);
    this.#show(nobody);
    this.redraw();
  }

  override redraw(): void {
    const day = this.#day;
    // The day is remembered from before the request, so a late reply for an earlier choice can't
    // overwrite the ranking now on view.
    this.ask('viewOpenRanks', { page: 1, day }, reply => {
      // Another day has been chosen meanwhile.
      if (day === this.#day) this.#show(reply);
    });
  }

  #showTime(): void {
    // Server time comes in seconds and the next date in milliseconds, hence the factor here and
    // the division below. With 90,000 milliseconds left, 90 seconds are split up for display. A
    // day already past gets a fixed text instead of a countdown.
    const now = model().getServerTime() * 1000;
    const left = splitTimeString((getNextDateTime(now) - now) / 1000, true);
    this.parts.label_time.text = this.#day < today() ? texts.STR4 : stringFormat(texts.STR5, [left]);
  }
  #showSpending(): void {
    this.parts.label_today.text = stringFormat(texts.STR11, [record()?.chance ?? 0]);
  }

  /**
   * Takes either a reply, the empty standing or the one kept from before, and repaints all that
   * depends on it, so callers needn't know which parts have changed.
   */
  #show(standing: Standing): void {
    const { data, selfrank, value } = standing;
    const { label_desc, btn_goto, group_self, list_rank } = this.parts;
    this.#standing = standing;
    // Entries without `realPeople` are dropped, and the places they held appear as vacant.
    this.#ranks = data.filter(({ realPeople }) => realPeople);
    // The description holds one piece per day, separated by semicolons: day 2 reads the second
    // piece.
    label_desc.text = LocaleData.getActivityXml(ACTIVITY_ID.OPEN_RANK)?.desc.split(';')[this.#day - 1] ?? '';
    btn_goto.visible = label_desc.text !== '';
    this.#showTime();
    this.#showSpending();
    group_self.parts.label_rank.text = selfrank > 0 ? selfrank : texts.STR12;
    group_self.parts.label_score.text = value;
    // An unranked player gets an empty list of prizes rather than a lookup for rank 0.
    const prizes = selfrank > 0 ? getBonuseItemsByBonusesId(prizesAt(selfrank, this.#day)) : [];
    showPrizes(group_self.parts.list_item, prizes, LyActivityOpenRank.isCanTakeDayBonuse(this.#day), () => this.#claim());
    // The last row stands for everybody behind them.
    list_rank.numItems = listed - onTablets + 1;
    for (const [index, { parts }] of series(this.getUiPanel(), 'group_top').entries()) this.#showPlace(parts, index + 1);
  }

  #showPlace(parts: PlaceParts, place: number): void {
    const isRest = place > listed;
    // Searched by rank and not by position, because entries dropped from the reply leave gaps in
    // the array.
    const someone = isRest ? undefined : this.#ranks.find(({ rank }) => rank === place);
    parts.label_rank.text = isRest ? `>${listed}` : place;
    // Places 1 to 3 have pictures of their own, 4 and 5 share `pic_rank4`, and from 6 on the
    // picture is hidden.
    parts.loader_rank.url = picture(`pic_rank${Math.min(place, onTablets + 1)}`);
    parts.loader_rank.visible = place <= withMedal;
    parts.c1.selectedPage = isRest ? 'rest' : someone ? 'held' : 'vacant';
    // These prizes are there to look at, so they get the running state and an action that does
    // nothing; claiming belongs to the player's own row.
    showPrizes(parts.list_item, getBonuseItemsByBonusesId(prizesAt(place, this.#day)), festiveTaskState.running, () => {});
    if (!someone) return;
    showHead(parts.group_head.parts.group_icon, someone);
    parts.group_head.parts.btn_frame.setClick(() => onShowPlayerInfo(someone.guid ?? ''));
    parts.label_name.text = someone.name ?? '';
    parts.label_score.text = someone.value ?? 0;
  }

  /** One press takes what all days have brought. */
  #claim(): void {
    // The player's row can be pressed at any time, so the state of the chosen day is tested here
    // before anything is sent. The request itself names no day.
    if (LyActivityOpenRank.isCanTakeDayBonuse(this.#day) !== festiveTaskState.claimable) return;
    this.ask('takeOpenRankBonuses', {}, ({ bonusesResult }) => {
      this.redraw();
      showBonusesResult(bonusesResult);
    });
  }
}
