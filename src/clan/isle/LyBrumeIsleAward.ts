/*
 * Lists the prizes for places of players and of clans, and lets the player claim both. The lists
 * are built once on creation; `redraw` repeats only the player's own figures and the two claim
 * buttons. Each button starts hidden, is set by the server's answer and sets itself again after a
 * claim, always through #offer.
 */
import type { Sections } from '#generated/tables';
import { onNumberToChinese, stringFormat } from '../../foundation/helpers';
import type { GButton } from '../../kit/GButton';
import { bringUp } from '../../shared/ui/animations';
import { rankText } from '../../shared/ui/board';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { showBonusesResult } from '../../state/rewards';
import { valueWithin } from '../../tables/ranges';
import { StrVal } from '../../vocabulary/StrVal';
import { nameTabs, showAward } from '../awards';
import { flagUrl } from '../clans';
import { isleNow, texts } from './isle';
import type ui from './LyBrumeIsleAward.ui';

/**
 * The states of a claim as the server reports them; `none` also hides the button until an answer
 * has come.
 */
const claimStates = { none: 0, claimable: 1, claimed: 2 } as const;
const words = StrVal.LYCLANSOLO;

/** What a band brings in the isle's present age. */
const prizeOf = ({ min, max, openDays, bonuseID }: Sections['ActivityDomainMonster.groupReward'], day: number) => ({
  place: Number(min),
  words: Number(min) > 3 ? stringFormat(words.STR13, [min, max]) : stringFormat(words.STR12, [onNumberToChinese(Number(min))]),
  ground: min === max ? Number(min) : 4,
  bonusesId: valueWithin(openDays, bonuseID, day),
});

/** What players and clans win by their places. */
export class LyBrumeIsleAward extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { main } = this.parts;
    const { btn_bp, btn_gr, label_title } = main.parts;
    bringUp(this, main);
    nameTabs(label_title, [
      [btn_bp, words.STR9, words.STR1],
      [btn_gr, words.STR10, words.STR11],
    ]);
    this.#list();
    this.redraw();
  }
  override redraw(): void {
    this.#showOwn();
    this.#offerPrizes();
  }

  #showOwn(): void {
    const { parts } = this.parts.main;
    // A name of "0" means that there is no clan, and a missing isle is treated the same way.
    const { pRankNum = 0, rankOf = 0, flag = 0, name = '0' } = isleNow() ?? {};
    parts.label_myScore.text = `${pRankNum}`;
    parts.label_myRank.text = rankText(rankOf);
    parts.img_clanFlag.url = flagUrl(flag);
    parts.label_clanName.text = name === '0' ? texts.STR56 : name;
  }

  #list(): void {
    const { list_my, list_clan } = this.parts.main.parts;
    // Read once here, so rows drawn later while scrolling use the same day as the first ones.
    const day = isleNow()?.openDay ?? 0;
    const people = LocaleData.getRows('ActivityDomainMonster.personReward');
    const clans = LocaleData.getRows('ActivityDomainMonster.groupReward');
    // A virtual list reuses its rows, so the renderer has to set a row completely from its index.
    list_my.virtual = true;
    list_my.itemRenderer = (index, row) => {
      const band = people[index];
      if (!band) return;
      // "0" in the table means that the band brings no title.
      const titleId = band.titleReward === '0' ? undefined : LocaleData.getPalaceItem(band.titleReward)?.titleId;
      // A band from 4 to 10 is worded with both numbers and gets ground 4. One that holds just
      // place 2 is worded with the Chinese numeral and gets ground 2.
      showAward(row, { ...prizeOf(band, day), titleId });
    };
    list_clan.virtual = true;
    list_clan.itemRenderer = (index, row) => {
      const band = clans[index];
      if (band) showAward(row, prizeOf(band, day));
    };
    setFguiGlistDelayNumItems(list_my, people.length);
    setFguiGlistDelayNumItems(list_clan, clans.length);
  }

  #offerPrizes(): void {
    const { btn_myGet, btn_clanGet, label_clanRank } = this.parts.main.parts;
    // Both buttons are hidden before asking, so a state from an earlier draw cannot be pressed
    // meanwhile. The two answers may come in either order, since each touches its own button.
    this.#offer(btn_myGet, claimStates.none, 'getDomainPRank');
    this.#offer(btn_clanGet, claimStates.none, 'getDomainGRank');
    label_clanRank.text = rankText(0);
    this.ask('getDomainPRank', { from: 0, to: 1 }, ({ bonusesState }) => this.#offer(btn_myGet, bonusesState, 'getDomainPRank'));
    this.ask('getDomainGRank', { from: 0, to: 1 }, ({ bonusesState, rankOf }) => {
      this.#offer(btn_clanGet, bonusesState, 'getDomainGRank');
      // Drawn again because the figures come from isleNow(), which may have changed since the
      // request was sent.
      this.#showOwn();
      // A rank of 0 keeps the text set before the request.
      if (rankOf > 0) label_clanRank.text = stringFormat(StrVal.LYCLAN.STR18, [rankOf]);
    });
  }

  #offer(button: GButton, state: number, request: 'getDomainPRank' | 'getDomainGRank'): void {
    button.visible = state !== claimStates.none;
    button.title = state === claimStates.claimed ? texts.STR43 : texts.STR42;
    // The same request serves two ends: with a range it reads the ranking and the state, with
    // isTake it collects the prize.
    const claim = () =>
      this.ask(request, { isTake: 0 }, ({ bonusesResult }) => {
        // Calling itself with `claimed` changes the caption and removes the click, so the button
        // cannot send a second claim after the answer.
        this.#offer(button, claimStates.claimed, request);
        if (bonusesResult) showBonusesResult(bonusesResult);
      });
    // In every state but `claimable` the click is taken away, which leaves a claimed button
    // visible but idle.
    button.setClick(state === claimStates.claimable ? claim : undefined);
  }
}
