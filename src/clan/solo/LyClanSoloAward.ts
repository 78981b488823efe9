/*
 * Shows the rewards for each place in two lists, one for players and one for clans, with the
 * player's own standing and a button to claim. Both lists draw from the same reward rows, matched
 * by index with the ranking bands. The lists are filled once on creation, while a reconnect asks
 * for the record again and refreshes just the own standing.
 */
import { onNumberToChinese, stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { showBonusesResult } from '../../state/rewards';
import { nameTabs, showAward } from '../awards';
import { ownClan } from '../clans';
import type ui from './LyClanSoloAward.ui';
import { contest, daysSinceStart, myself, placeText, texts } from './solo';

type Row = GComponent<PartsOf<typeof ui>['main']['parts']['list_my']['cell']['parts']>;
type Kind = 'player' | 'clan';

/** The last places win something for players alone. */
const withoutClans = 3;
/** Beyond the best three. */
const plainGround = 4;

/** "第一名" for a single place, "4~6名" for several. */
const bandText = (ranking: string): string => {
  // Without a comma in the ranking, last is undefined and the single-place text is used.
  const [first = '', last] = ranking.split(',');
  return last ? stringFormat(texts.STR13, [first, last]) : stringFormat(texts.STR12, [onNumberToChinese(Number(first))]);
};

/** What each place in the contest brings, and the player's own to claim. */
export class LyClanSoloAward extends ViewLayer<typeof ui> {
  /**
   * Read once when the view is made, so the rows stay those of that day of the contest.
   */
  readonly #rewards = LocaleData.getClanSoloRank(daysSinceStart());

  onViewCreate(): void {
    const { main } = this.parts;
    const { label_title, btn_bp, btn_gr, list_my, list_clan } = main.parts;
    bringUp(this, main);
    nameTabs(label_title, [
      [btn_bp, texts.STR9, texts.STR1],
      [btn_gr, texts.STR10, texts.STR11],
    ]);
    list_my.itemRenderer = (index, row) => this.#show(row, index, 'player');
    list_clan.itemRenderer = (index, row) => this.#show(row, index, 'clan');
    setFguiGlistDelayNumItems(list_my, this.#rewards.length);
    // Eight reward rows give five for clans; with three or fewer the list stays empty instead of
    // getting a negative count.
    setFguiGlistDelayNumItems(list_clan, Math.max(0, this.#rewards.length - withoutClans));
    this.#showOwn();
  }
  override onViewReconnect(): boolean {
    this.ask('clanSoloGetInfo', {}, () => this.#showOwn());
    return true;
  }

  #showOwn(): void {
    const { parts } = this.parts.main;
    const own = myself();
    const clan = contest()?.myselfClanInfo;
    parts.label_myScore.text = own?.score ?? 0;
    parts.label_myRank.text = placeText(own?.rankOf);
    // An empty name of the own clan falls back to STR94 because of ||, while a name in the contest
    // record is taken as it is.
    parts.label_clanName.text = clan?.name ?? (ownClan().clanInfo?.name || texts.STR94);
    parts.label_clanRank.text = placeText(clan?.rankOf);
    // Just the value 1 opens the button; 0 or a missing record keeps it disabled. It is disabled
    // again once the claim is answered.
    parts.btn_myGet.enabled = own?.claimRankReward1 === 1;
    parts.btn_myGet.setClick(() =>
      this.ask('clanSoloClaimRankReward', { type: 0 }, ({ bonusesResult }) => {
        parts.btn_myGet.enabled = false;
        showBonusesResult(bonusesResult);
      }),
    );
  }

  #show(row: Row, index: number, kind: Kind): void {
    const reward = this.#rewards[index];
    const band = LocaleData.getClanSoloRanking()[index];
    // A row that lacks either its reward or its band is left undrawn.
    if (!reward || !band) return;
    const [best] = this.#rewards;
    // The first reward row carries the palace ids of all three best players, so index 2 reads
    // palaceId3 from row 0. Later places and clans have no seat and look up '0'.
    const seat = kind === 'player' ? [best?.palaceId1, best?.palaceId2, best?.palaceId3][index] : undefined;
    showAward(row, {
      place: index + 1,
      words: bandText(band[`${kind}Ranking`]),
      ground: Math.min(index + 1, plainGround),
      bonusesId: reward[`${kind}BonusesId`],
      titleId: LocaleData.getPalaceItem(seat ?? '0')?.titleId,
    });
  }
}
