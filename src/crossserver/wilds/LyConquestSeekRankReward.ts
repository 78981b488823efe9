/*
 * Shows what each place of the clan and player rankings brings, and lets the player claim his own
 * reward after the battle. Both lists are filled once on opening from the tables in LocaleData.
 * #kind holds the chosen tab and decides which ranking is asked for, what the button shows and
 * which reward is claimed. Whether something can be claimed is worked out from wilds() and the
 * phase each time, so the button and the red point follow one rule.
 */
import { onNumberToChinese, stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { listItems } from '../../shared/ui/cells';
import { flagUrl } from '../../shared/ui/clans';
import { getRankBonuseColor, setPaleColor } from '../../shared/ui/colours';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { setGroupTitle } from '../../shared/ui/titles';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItemsByBonusesId, showBonusesResult } from '../../state/rewards';
import { ConquestState } from '../../vocabulary/enums';
import type ui from './LyConquestSeekRankReward.ui';
import { isRunning, ofToday, phaseNow, texts, wilds } from './wilds';

/**
 * These types are drawn from the layout, so a part renamed there shows up here as a type error.
 */
type Main = PartsOf<typeof ui>['group_main']['parts'];
type PlayerRow = GComponent<Main['list_my']['cell']['parts']>;
type ClanRow = GComponent<Main['list_clan']['cell']['parts']>;
type Awards = PlayerRow['parts']['list_award'];

/** The places that are written large, each on a ground of its own. */
const firsts = 3;
/**
 * The first three places have a ground each and all later ones share the fourth: place 2 gives 2,
 * place 7 gives 4.
 */
const groundOf = (place: number): number => Math.min(place, firsts + 1);
/**
 * One line of rewards; a row without a title has room for two.
 */
const lineHeight = 80;
/** From 1 to 200, as in the rankings themselves: only one's own place is read here. */
const range = { from: 1, to: 200 } as const;

/** What the places of the clan and of the player himself have won. */
const prizes = {
  clan: { type: 1, title: texts.STR55 },
  player: { type: 2, title: texts.STR56 },
} as const;
type Kind = keyof typeof prizes;

/**
 * Nothing known of the battle yet counts as not claimed; canClaim then still refuses, for want of
 * a place.
 */
const hasClaimed = (kind: Kind): boolean =>
  Boolean(kind === 'clan' ? wilds()?.myInfo.claimClanScoreReward : wilds()?.myInfo.claimPlayerKillReward);
const canClaim = (kind: Kind): boolean => {
  // A missing place becomes -1 and so fails the test for a place above 0, just like an unranked
  // one. Besides, the battle must be running today's course by isRunning and have reached the
  // phase OVER.
  const { clanScoreRankOf = -1, playerKillRankOf = -1 } = wilds()?.myInfo ?? {};
  const place = kind === 'clan' ? clanScoreRankOf : playerKillRankOf;
  return isRunning() && phaseNow() === ConquestState.OVER && place > 0 && !hasClaimed(kind);
};

const showAwards = (list: Awards, bonusesIds: string): void => listItems(list, getBonuseItemsByBonusesId(bonusesIds));

const showPlace = (
  { label_top1, label_top2, label_top3, label_tops }: PlayerRow['parts'] | ClanRow['parts'],
  place: number,
  { min, max }: { readonly min: string; readonly max: string },
): void => {
  // All four labels are written each time, including the ones left empty, so a cell used again for
  // another place keeps nothing of the old one. Place 2 fills only label_top2; place 5 fills only
  // label_tops, with the bounds of its row.
  for (const [index, label] of [label_top1, label_top2, label_top3].entries()) {
    label.text = place === index + 1 ? stringFormat(texts.STR65, [onNumberToChinese(place)]) : '';
  }
  label_tops.text = place > firsts ? stringFormat(texts.STR66, [min, max]) : '';
};

/** What each place in the eight wilds brings, and one's own to claim when the battle is over. */
export class LyConquestSeekRankReward extends ViewLayer<typeof ui> {
  #kind: Kind = 'clan';

  /**
   * Needs no open view, since canClaim reads shared state only. One claimable reward of either
   * kind is enough.
   */
  static isViewRedPoint(): boolean {
    return canClaim('clan') || canClaim('player');
  }

  onViewCreate(): void {
    const { group_main } = this.parts;
    const { btn_bp, btn_gr, btn_take } = group_main.parts;
    bringUp(this, group_main);
    btn_bp.onClick(() => this.#show('clan'));
    btn_gr.onClick(() => this.#show('player'));
    btn_take.onClick(() => this.#claim());
    // The button opens when the phase turns to OVER while the view is already on screen.
    this.registerRequest(() => this.#showClaim(), 'onConquestPhaseChange');
    this.#listPlayers();
    this.#listClans();
    this.#show('clan');
  }
  /**
   * Asks for the place and score of the current tab again and leaves the two lists as they are.
   */
  override onViewUpdate(_news?: object): void {
    this.#show(this.#kind);
  }

  #show(kind: Kind): void {
    this.#kind = kind;
    const { label_title, label_rank, label_score } = this.parts.group_main.parts;
    label_title.text = prizes[kind].title;
    // The numbers of the other tab must not stand under the new title while the reply is on its
    // way.
    label_rank.text = label_score.text = '';
    const tell = (rank: number, score: string) => {
      // The tab may have been changed before the reply came. Without this test a late clan reply
      // would write its place under the player's title.
      if (this.#kind !== kind) return;
      // An unranked place comes as a negative number and is shown as 0.
      label_rank.text = Math.max(0, rank);
      label_score.text = score;
    };
    if (kind === 'clan') {
      this.ask('getConquestClanScoreRank', range, ({ myClanRankOf, myClanRankScore }) =>
        tell(myClanRankOf, stringFormat(texts.STR70, [myClanRankScore])),
      );
    } else {
      this.ask('getConquestPlayerKillRank', range, ({ myRankOf, myRankScore }) => tell(myRankOf, stringFormat(texts.STR64, [myRankScore])));
    }
    this.#showClaim();
  }

  /**
   * Before the claim the button is visible but works only when canClaim agrees; afterwards the
   * stamp and its label take its place. The red point is tied to the same value as the button, so
   * the two cannot disagree.
   */
  #showClaim(): void {
    const { btn_take, img_paster, label_take } = this.parts.group_main.parts;
    const isClaimed = hasClaimed(this.#kind);
    const isOpen = canClaim(this.#kind);
    btn_take.visible = !isClaimed;
    img_paster.visible = label_take.visible = isClaimed;
    btn_take.enabled = isOpen;
    PointRedData.getInstance().updateManualPoint(btn_take, isOpen);
  }

  #claim(): void {
    // The type sent is that of the tab open at the tap. On the reply the button is drawn first,
    // for whichever tab is open by then, and the winnings are shown after it.
    this.ask('conquestClaimRankReward', { type: prizes[this.#kind].type }, ({ bonusesResult }) => {
      this.#showClaim();
      showBonusesResult(bonusesResult);
    });
  }

  #listPlayers(): void {
    const { list_my } = this.parts.group_main.parts;
    const rows = LocaleData.getRows('Conquest.pRanking');
    // Set before the number of rows, so that the renderer is in place when the first cells are
    // filled.
    list_my.itemRenderer = (index, { parts }) => {
      const row = rows[index];
      // The list may ask for an index the table does not have; such a cell is left as it is.
      if (!row) return;
      const place = index + 1;
      const palace = ofToday(row.openDays, row.palace);
      // Only the first three places look up a title, so later rows get undefined here and their
      // rewards take the double height.
      const title = place <= firsts ? LocaleData.getPalaceItem(palace)?.titleId : undefined;
      parts.img_bg.url = `ui://LyConquestSeek/frame_complayer${groundOf(place)}`;
      showPlace(parts, place, row);
      setGroupTitle(parts.img_title, undefined, title);
      // Without a title below them, the rewards take both lines.
      parts.list_award.height = title ? lineHeight : 2 * lineHeight;
      showAwards(parts.list_award, ofToday(row.openDays, row.bonusesID));
    };
    setFguiGlistDelayNumItems(list_my, rows.length);
  }

  #listClans(): void {
    const { list_clan } = this.parts.group_main.parts;
    const rows = LocaleData.getRows('Conquest.gRanking');
    list_clan.itemRenderer = (index, { parts }) => {
      const row = rows[index];
      if (!row) return;
      const place = index + 1;
      // One column holds three groups of rewards, parted by commas, in the order leader, elite,
      // member: "11,12,13" gives 11 to the leader. A group that is missing becomes an empty text.
      const [leader = '', elite = '', member = ''] = ofToday(row.openDays, row.bonusesID).split(',');
      parts.img_bg.url = `ui://LyConquestSeek/frame_complayer_b${groundOf(place)}`;
      showPlace(parts, place, row);
      parts.label_flag.url = flagUrl(ofToday(row.openDays, row.flag));
      const { label_tip1, label_tip2, label_tip3, loader_line1, loader_line2, loader_line3 } = parts;
      for (const [label, text] of [
        [label_tip1, texts.STR67],
        [label_tip2, texts.STR68],
        [label_tip3, texts.STR69],
      ] as const) {
        label.text = text;
        // The colour goes by the place, so all three captions of a row share it.
        setPaleColor(label, getRankBonuseColor(place));
      }
      for (const line of [loader_line1, loader_line2, loader_line3]) line.url = `ui://LyConquestSeek/frame_fengexian${groundOf(place)}`;
      showAwards(parts.list_award1, leader);
      showAwards(parts.list_award2, elite);
      showAwards(parts.list_award3, member);
    };
    // The count comes from the table, so a row added there appears without a change here.
    setFguiGlistDelayNumItems(list_clan, rows.length);
  }
}
