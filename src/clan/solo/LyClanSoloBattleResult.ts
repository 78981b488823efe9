/*
 * Shows how a run has ended: the words and title for the wins in a row, the change of score on
 * both sides and the player's figure. The result comes in whole with the call that opens the view.
 * Leaving it also closes LyClanSoloMain and updates LyClanSolo.
 */
import { AudioManager } from '../../foundation/AudioManager';
import { stringFormat } from '../../foundation/helpers';
import { close, update } from '../../foundation/views';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { showOwnFigure } from '../../shared/ui/figures';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { isWithin } from '../../tables/ranges';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import type ui from './LyClanSoloBattleResult.ui';
import { texts } from './solo';

/** How a run has ended. */
export interface BattleOver {
  readonly winScoreChange: number;
  /**
   * A plain amount that the opposing clan loses; the view puts the minus before it, so 30 reads
   * -30.
   */
  readonly lossScoreChange: number;
  /** 0 for a match; a challenge brings twice as much prestige. */
  readonly fightFrom: number;
  readonly onceWinCount: number;
  /** How many the other clan had, its name and its server's. */
  readonly clanNumber: number;
  readonly clanName: string;
  readonly server: string;
}

/**
 * Marks the table row for having beaten the whole clan; it is no range and is compared as it
 * stands.
 */
const everybody = '-1';

/** The word for so many wins in a row. */
const wordFor = ({ onceWinCount, clanNumber }: BattleOver) => {
  const words = LocaleData.getClanSoloWin();
  // Checked before the ranges: 5 wins against a clan of 5 take the special row, 4 go on to the
  // ranges.
  if (onceWinCount >= clanNumber) return words.find(({ winCountRange }) => winCountRange === everybody);
  return words.find(({ winCountRange }) => isWithin(winCountRange, onceWinCount));
};

/** What a run has brought. */
export class LyClanSoloBattleResult extends ViewLayer<typeof ui> {
  onViewCreate({ battleOver }: { readonly battleOver: BattleOver }): void {
    const { btn_close, main } = this.parts;
    const { parts } = main;
    const { winScoreChange, lossScoreChange, fightFrom, onceWinCount, clanName, server } = battleOver;
    playCommonGroupAni(main);
    // A single win is enough for the winning sound; only 0 plays the other.
    AudioManager.playEFT(onceWinCount ? AUDIO_SOURCE.EFT_BATTLERESULT_WIN : AUDIO_SOURCE.EFT_BATTLERESULT_LOST);
    const word = wordFor(battleOver);
    // Without a fitting row the text and the title picture stay as laid out.
    if (word) {
      parts.label_dec.text = stringFormat(word.text, [server, clanName, onceWinCount]);
      parts.img_title.url = `ui://LyClanSolo/${word.icon}`;
    }
    parts.label_oncePrestige.text = fightFrom ? '+200' : '+100';
    parts.label_winScoreChange.text = `+${winScoreChange}`;
    parts.label_opponentClanScoreChange.text = `-${lossScoreChange}`;
    parts.label_onceWinCount.text = stringFormat(texts.STR51, [onceWinCount]);
    showOwnFigure(parts);
    for (const button of [btn_close, parts.label_ok]) button.onClick(() => this.#leave());
  }

  #leave(): void {
    update('LyClanSolo', {});
    close('LyClanSoloMain');
    this.close();
  }
}
