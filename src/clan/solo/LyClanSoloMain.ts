/*
 * Runs the fights against the other clan: draws the player and up to three opponents from myself()
 * and contest(), sends the chosen fight and decides how it is shown. A click on a card goes
 * through #fight to #play, which opens the battle or just its result. If the answer ends the run,
 * its summary waits in #summary until onViewShowFront opens it. #offerAll takes a shorter way,
 * with one request that names no opponent and the summary straight after it.
 */
import type { PlayerCard } from '#generated/messages';
import { showMsgTip } from '../../foundation/flow';
import { nToFStr, stringFormat } from '../../foundation/helpers';
import { serverName } from '../../foundation/platform';
import { close, open } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { headsOf } from '../../shared/ui/board';
import { isTicked, keepTick } from '../../shared/ui/choices';
import { showFigure, showOwnFigure } from '../../shared/ui/figures';
import { onShowPlayerInfo } from '../../shared/ui/notices';
import { setTitleIconByTitleId } from '../../shared/ui/titles';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import type { Reply } from '../../state/model/group';
import { fullEnergy } from '../../tables/clanSolo';
import { BATTLE_TYPE } from '../../vocabulary/constants/battle';
import { FIELD_SV } from '../../vocabulary/constants/settings';
import { flagUrl } from '../clans';
import { healthLeft } from './healthLeft';
import type { BattleOver } from './LyClanSoloBattleResult';
import type ui from './LyClanSoloMain.ui';
import { contest, leaveLostRun, myself, texts } from './solo';

type Card = GComponent<PartsOf<typeof ui>['group_top1']['parts']>;

/** Whether so many wins have been reached; says how many are missing. */
const hasWon = (needed: number): boolean => {
  // Without a run the wins count as 0. With 10 needed and 7 won, 3 are missing: the tip says so
  // and the result is false. At 10 nothing is missing and no tip appears.
  const missing = needed - (myself()?.winCount ?? 0);
  if (missing > 0) showMsgTip(stringFormat(texts.STR56, [missing]));
  return missing <= 0;
};

/** One after the other of the other clan, until the player falls or nobody is left. */
export class LyClanSoloMain extends ViewLayer<typeof ui> {
  /** Waits until the last fight was seen. */
  #summary: BattleOver | undefined;

  onViewCreate(): void {
    const { btn_close, btn_attr, btn_battleAll, btn_skip } = this.parts;
    btn_close.onClick(() => this.close());
    btn_attr.onClick(() => open('LyClanSoloAttr'));
    btn_battleAll.onClick(() => this.#offerAll());
    const needed = Number(LocaleData.getClanSoloRoot().skipBattleWinCount);
    // Has to come before isTicked is read: a tick kept from earlier is dropped while the player
    // has too few wins for it.
    if ((myself()?.winCount ?? 0) < needed) keepTick(FIELD_SV.CLAN_SOLO_SKIP, false);
    btn_skip.selected = isTicked(FIELD_SV.CLAN_SOLO_SKIP);
    btn_skip.onClick(() => {
      // The right side runs just when the box has been ticked, so unticking brings no tip. With
      // too few wins the tick is taken back at once, and what is kept below is the corrected
      // state.
      btn_skip.selected &&= hasWon(needed);
      keepTick(FIELD_SV.CLAN_SOLO_SKIP, btn_skip.selected);
    });
    this.registerRequest(leaveLostRun, 'onClanSoloStateChange');
    const opponent = contest()?.opponentClanInfo;
    this.parts.label_clanName.text = opponent?.name ?? '';
    this.parts.label_clanServer.text = serverName(opponent?.serverId);
    this.parts.img_flag.url = flagUrl(opponent?.flag ?? 0);
    showOwnFigure(this.parts);
    this.redraw();
    // A run without a draught cannot start its first fight, so the choice opens on top of the view
    // just drawn.
    if (!myself()?.buffId) open('LyClanSoloBuff');
  }

  override onViewShowFront(): void {
    // The view also comes to the front when no run has ended. The summary is cleared once it is
    // opened, so it is not shown a second time.
    if (!this.#summary) return;
    open('LyClanSoloBattleResult', { battleOver: this.#summary });
    this.#summary = undefined;
  }
  override onViewReconnect(): boolean {
    this.ask('clanSoloGetInfo', {}, () => {
      this.redraw();
      leaveLostRun();
      // Whoever has drunk is not asked again: only the answer was lost.
      if (myself()?.buffId) close('LyClanSoloBuff');
    });
    return true;
  }

  override redraw(): void {
    const own = myself();
    // Without a run of the player's own there is nothing to draw, and the view stays as it is.
    if (!own) return;
    const { parts } = this;
    const number = contest()?.opponentClanInfo?.number ?? 0;
    // Those still standing out of all: 12 members and 4 wins in this run give 8 and 12.
    parts.label_number.text = stringFormat(texts.STR48, [number - own.onceWinCount, number]);
    parts.bar_hp.max = own.fightHPMax;
    parts.bar_hp.value = own.fightHP;
    parts.bar_energy.max = fullEnergy;
    parts.bar_energy.value = own.energy;
    // One win is no streak yet: the ribbon appears from the second on.
    parts.group_onceWinCount.visible = own.onceWinCount > 1;
    parts.label_onceWinCount.text = stringFormat(texts.STR51, [own.onceWinCount]);
    parts.label_combatPower.text = nToFStr(own.combatPower);
    parts.label_winScoreChange.text = stringFormat(texts.STR57, [own.winScoreChange]);
    // Sorted as a copy, because sort changes the array it is called on and this one belongs to the
    // shared contest. The highest score comes first, and a missing one counts as 0: 39, 58 and 46
    // put 58 on group_top1, 46 on group_top2 and 39 on group_top3.
    const opponents = [...(contest()?.opponentPlayers ?? [])].sort((one, other) => (other.winScore ?? 0) - (one.winScore ?? 0));
    for (const [place, card] of [parts.group_top1, parts.group_top2, parts.group_top3].entries()) {
      const opponent = opponents[place];
      // With fewer than three opponents left, the cards without one are hidden.
      card.visible = opponent !== undefined;
      if (opponent) this.#show(card, opponent);
    }
  }

  #show({ parts }: Card, opponent: PlayerCard): void {
    const { playerId = '', name = '', combatPower = '0', phase, title, winScore = 0, scoreScale = 0, summonPet } = opponent;
    parts.btn_info.setClick(() => onShowPlayerInfo(playerId));
    parts.label_winScore.text = `+${winScore}`;
    parts.label_scoreScale.text = stringFormat(texts.STR49, [scoreScale]);
    parts.label_combatPower.text = nToFStr(combatPower);
    parts.label_name.text = name;
    setTitleIconByTitleId(parts.loader_phase, phase, title);
    // The card calls the pet summonPet, while showFigure is given it as petProtoId.
    showFigure(parts, { ...opponent, petProtoId: summonPet });
    parts.btn_battle.setClick(() => this.#fight(opponent));
  }

  #fight(opponent: PlayerCard): void {
    this.ask('clanSoloFight', { opponentId: opponent.playerId ?? '' }, reply => {
      // Kept before #play opens the battle, so that the summary is ready when this view comes back
      // to the front.
      if (reply.isEnd) this.#summary = this.#summaryOf(reply);
      this.#play(opponent, reply);
      this.redraw();
    });
  }

  #play(opponent: PlayerCard, { battleResult, winScoreChange, scoreChange, fightHP, fightHPMax }: Reply<'clanSoloFight'>): void {
    if (!battleResult) return;
    // Side 1 is the player, with health from the answer itself. Side 2 is the opponent, whose
    // health is taken from the battle result.
    const resultParams = {
      battleResult,
      typeInfo: {
        type: BATTLE_TYPE.CLANSOLO,
        ...headsOf(opponent),
        playerScore: winScoreChange,
        scoreChange,
        clansoloHpMax1: fightHPMax,
        clansoloHpValue1: fightHP,
        clansoloHpMax2: battleResult.entityDefence.battleMaxHP,
        clansoloHpValue2: healthLeft(battleResult),
      },
    };
    // With the tick set the result opens at once. Otherwise the battle is played first and gets
    // the same parameters to carry along.
    if (this.parts.btn_skip.selected) open('LyBattleResult', resultParams);
    else open('LyBattleMain', { resultParams });
  }

  /** All that are left, one after the other, without looking on. */
  #offerAll(): void {
    // This has a threshold of its own, apart from the one for skipping. If it is not reached,
    // hasWon has already told the player why.
    if (!hasWon(Number(LocaleData.getClanSoloRoot().quickBattleWinCount))) return;
    // Not run here but handed to LyClanSoloTisp, so no request is sent by the click on the button
    // alone.
    const call = () =>
      this.ask('clanSoloFight', {}, reply => {
        this.redraw();
        open('LyClanSoloBattleResult', { battleOver: this.#summaryOf(reply) });
      });
    open('LyClanSoloTisp', { type: 1, call });
  }

  #summaryOf({ winScoreChange, lossScoreChange, fightFrom, onceWinCount }: Reply<'clanSoloFight'>): BattleOver {
    // Name and number fall back to '' and 0 when the contest has no opponent clan. The scores and
    // the win count come from the answer.
    const { name = '', number = 0, serverId } = contest()?.opponentClanInfo ?? {};
    return { winScoreChange, lossScoreChange, fightFrom, onceWinCount, clanNumber: number, clanName: name, server: serverName(serverId) };
  }
}
