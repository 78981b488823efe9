/*
 * Shows the rewards for each place in the siege, for players and for clans, and lets one's own be
 * claimed once it is over. Two lists are filled from the tables when the view is created, both
 * through showPlace and showPrize; a clan row holds three such prizes. redraw handles only the
 * player's own standing and the two claim buttons, and runs again after each claim.
 */
import type { Sections } from '#generated/tables';
import { nToFStr, onNumberToChinese, stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { listItems } from '../../shared/ui/cells';
import { getRankBonuseColor, setPaleColor } from '../../shared/ui/colours';
import { showHead } from '../../shared/ui/heads';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { setGroupTitle } from '../../shared/ui/titles';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItemsByBonusesId, showBonusesResult } from '../../state/rewards';
import { GrabCityState } from '../../vocabulary/enums';
import { ofLevel, ownCity, ownDefender, phaseNow, texts } from './event';
import type ui from './LyGrabCityAward.ui';

/**
 * These types are derived from the layout, so a part renamed there fails to compile here. Line is
 * taken from the first of the three lines and stands for all of them.
 */
type Main = PartsOf<typeof ui>['main']['parts'];
type PlayerRow = GComponent<Main['list_my']['cell']['parts']>['parts'];
type ClanRow = GComponent<Main['list_clan']['cell']['parts']>['parts'];
type Line = ClanRow['loader_line1'];

/** The places that are written large, each on a ground of its own. */
const firsts = 3;
/**
 * Places 1 to 3 keep their own ground and all later ones share the fourth: 2 gives 2, while 4 and
 * 9 both give 4.
 */
const groundOf = (place: number): number => Math.min(place, firsts + 1);

/**
 * The place is the row's position in its list, not a rank. The first three rows are written by
 * position alone, so each of them must cover exactly one rank.
 */
const showPlace = (
  { img_bg, label_top1, label_top2, label_top3, label_tops }: PlayerRow | ClanRow,
  place: number,
  { minRank, maxRank }: { readonly minRank: string; readonly maxRank: string },
): void => {
  const single = (rank: number | string) => stringFormat(texts.STR57, [onNumberToChinese(Number(rank))]);
  img_bg.url = `ui://LyClanSolo/frame_reward_no${groundOf(place)}`;
  // Writes all three labels each time, so a row that is drawn again for another place keeps no old
  // words.
  for (const [index, label] of [label_top1, label_top2, label_top3].entries()) label.text = place === index + 1 ? single(place) : '';
  // A row for 4 to 10 takes the form for a range, one whose two ends are equal that for a single
  // rank. The fourth row may thus stand for many places.
  const range = minRank === maxRank ? single(minRank) : stringFormat(texts.STR58, [minRank, maxRank]);
  label_tops.text = place > firsts ? range : '';
};

/** The title that comes with a palace, if there is one, and the rewards. */
const showPrize = ({ c1, img_title, list_award }: PlayerRow | Line['parts'], palaces: string, bonusesIds: string): void => {
  const title = LocaleData.getPalaceItem(ofLevel(palaces))?.titleId;
  // Without a title id the row turns to its plain page, though setGroupTitle is still called with
  // undefined.
  c1.selectedPage = title ? 'title' : 'plain';
  setGroupTitle(img_title, undefined, title);
  listItems(list_award, getBonuseItemsByBonusesId(ofLevel(bonusesIds)));
};

/** What every place in the siege brings, and one's own to claim in the end. */
export class LyGrabCityAward extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { main } = this.parts;
    const { btn_bp, btn_gr, btn_myGet, btn_clanGet, label_title } = main.parts;
    bringUp(this, main);
    label_title.text = texts.STR51;
    btn_bp.onClick(() => {
      // The tabs change only the title here; both lists are filled once, whichever tab is chosen.
      label_title.text = texts.STR51;
    });
    btn_gr.onClick(() => {
      label_title.text = texts.STR52;
    });
    btn_myGet.onClick(() => this.#claim('siegeRankAward'));
    btn_clanGet.onClick(() => this.#claim('siegeClanRankAward'));
    this.#listPlayers();
    this.#listClans();
    this.redraw();
  }

  #listPlayers(): void {
    const { list_my } = this.parts.main.parts;
    // Sorted as numbers, since as text 10 would come before 2. toSorted works on a copy and leaves
    // the table's own order alone.
    const rows = LocaleData.getRows('Activities.707.rank').toSorted((one, other) => Number(one.id) - Number(other.id));
    list_my.itemRenderer = (index, { parts }) => {
      const row = rows[index];
      if (!row) return;
      showPlace(parts, index + 1, row);
      showPrize(parts, row.palaceId, row.bonuseId);
    };
    setFguiGlistDelayNumItems(list_my, rows.length);
  }

  #listClans(): void {
    const { list_clan } = this.parts.main.parts;
    // Taken in the table's order, which therefore decides the place of each row.
    const rows = LocaleData.getRows('Activities.707.clanRank');
    list_clan.itemRenderer = (index, { parts }) => {
      const row = rows[index];
      if (!row) return;
      showPlace(parts, index + 1, row);
      this.#showShares(parts, index + 1, row);
    };
    setFguiGlistDelayNumItems(list_clan, rows.length);
  }
  /**
   * The three lines differ in job, title and rewards, but share the place, and with it colour and
   * ground.
   */
  #showShares({ loader_line1, loader_line2, loader_line3 }: ClanRow, place: number, row: Sections['Activities.707.clanRank']): void {
    const lines = [
      [loader_line1, texts.STR60, row.leaderPalaceId, row.leaderBonuseId],
      [loader_line2, texts.STR61, row.viceLeaderPalaceId, row.viceLeaderBonuseId],
      [loader_line3, texts.STR62, row.PalaceId, row.BonuseId],
    ] as const;
    for (const [{ parts }, job, palaces, bonusesIds] of lines) {
      parts.label_job.text = job;
      setPaleColor(parts.label_job, getRankBonuseColor(place));
      parts.loader_line.url = `ui://LyConquestSeek/frame_fengexian${groundOf(place)}`;
      showPrize(parts, palaces, bonusesIds);
    }
  }

  override redraw(): void {
    const { group_myIcon, label_myScore, label_myRank, btn_myGet, label_clanName, label_clanRank, btn_clanGet } = this.parts.main.parts;
    const { base, clan } = GameServerData.getInstance().getPlayerFullInfo();
    const [own, city, isOver] = [ownDefender(), ownCity(), phaseNow() === GrabCityState.over];
    showHead(group_myIcon, base);
    label_myScore.text = nToFStr(own?.harm ?? 0);
    // No record and a rank below 1 both read STR59.
    label_myRank.text = own && own.rankOf >= 1 ? own.rankOf : texts.STR59;
    // Only a rankAward of exactly 0 can be claimed. Without a record the value is undefined, which
    // is not 0, so the button stays disabled.
    btn_myGet.enabled = isOver && own?.rankAward === 0;
    // The name in the siege comes first, then that of the clan for a player whose clan takes no
    // part, and STR63 without either.
    label_clanName.text = city?.name ?? clan.clanInfo?.name ?? texts.STR63;
    label_clanRank.text = city && city.rankOf >= 0 ? city.rankOf : texts.STR59;
    btn_clanGet.enabled = isOver && city?.rankAward === 0;
  }

  /**
   * Both buttons share this path and differ only in the request. Nothing changes until the answer
   * arrives; redraw then reads rankAward again, before the rewards are shown.
   */
  #claim(request: 'siegeRankAward' | 'siegeClanRankAward'): void {
    this.ask(request, {}, ({ bonusesResult }) => {
      this.redraw();
      showBonusesResult(bonusesResult);
    });
  }
}
