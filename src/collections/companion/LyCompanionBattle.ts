/*
 * Draws the ladder of duels with one companion and starts the next one. onViewCreate keeps the
 * companion's id, and #showLadder then reads the companion's progress and the duel table afresh
 * and passes both to #showRung, which chooses the look of a rung. #fight sends the request, opens
 * the battle view with the answer and, after a win, has the ladder drawn again. Progress is not
 * stored here: #opponent looks it up in the model each time it is read.
 */
import type { Companion } from '#generated/messages';
import type { CompanionDuel } from '#generated/tables';
import { behindClouds } from '../../foundation/clouds';
import { stringFormat } from '../../foundation/helpers';
import { openAnew, update } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { listItems } from '../../shared/ui/cells';
import { getEnoughColor } from '../../shared/ui/colours';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItemsByBonusesId } from '../../state/rewards';
import { BATTLE_TYPE } from '../../vocabulary/constants/battle';
import { StrVal } from '../../vocabulary/StrVal';
import { type Entry, idOf, model, player } from './companions';
import type ui from './LyCompanionBattle.ui';

type Rung = GComponent<PartsOf<typeof ui>['main']['parts']['list_battle']['cell']['parts']>;
type Opponent = Pick<Companion, 'companionId' | 'level' | 'duelPhase'>;

const texts = StrVal.LYCOMPANION;

const isPlayerFit = ({ playerLevel }: CompanionDuel): boolean => player().base.level >= Number(playerLevel);
/** Who has just become a friend fights the first duel too. */
const isFriendFit = ({ likingLevel }: CompanionDuel, { level }: Opponent): boolean => Math.max(1, level) >= Number(likingLevel);

/** The duels with a companion, one after the other. */
export class LyCompanionBattle extends ViewLayer<typeof ui> {
  /**
   * Stays 0 until onViewCreate sets it, which has to happen before the first #showLadder, since
   * #opponent and the duel table are both looked up by it.
   */
  #companionId = 0;

  onViewCreate({ companionInfo }: { readonly companionInfo: Entry }): void {
    const { main } = this.parts;
    this.#companionId = idOf(companionInfo);
    bringUp(this, main);
    this.#showLadder();
  }
  override redraw(): void {
    this.#showLadder();
  }

  /** Where nobody is a friend yet, no duel was won. */
  get #opponent(): Opponent {
    // Phase 0 makes the duel of phase 1 the next one, so the ladder can be drawn and a duel asked
    // for without a companion record.
    return model().getCompanionData(this.#companionId) ?? { companionId: this.#companionId, level: 0, duelPhase: 0 };
  }

  #showLadder(): void {
    const { list_battle } = this.parts.main.parts;
    const opponent = this.#opponent;
    const duels = LocaleData.getCompanionDuelById(this.#companionId);
    // Index of the first duel whose player level or liking level is not met. With duelPhase 2 and
    // the first unmet duel at index 5, the list scrolls to index 3; with the first unmet one at
    // index 1, it scrolls to 1.
    const beyond = duels.findIndex(duel => !isPlayerFit(duel) || !isFriendFit(duel, opponent));
    list_battle.itemRenderer = (index, cell) => {
      const duel = duels[index];
      if (duel) this.#showRung(cell, duel, opponent);
    };
    setFguiGlistDelayNumItems(list_battle, duels.length);
    list_battle.scrollToItem(beyond > opponent.duelPhase ? opponent.duelPhase + 1 : Math.max(0, beyond));
  }

  #showRung(cell: Rung, duel: CompanionDuel, opponent: Opponent): void {
    const { c1, img_icon, label_stage, list_prop, btn_battle, label_condition1, label_condition2 } = cell.parts;
    const row = LocaleData.getCompanionById(opponent.companionId);
    const rewards = getBonuseItemsByBonusesId(duel.bonusesId);
    const isFit = isPlayerFit(duel) && isFriendFit(duel, opponent);
    const ahead = Number(duel.phase) - opponent.duelPhase;
    img_icon.url = `ui://CCommon/${LocaleData.getModelItem(row?.modelId)?.avatar2}`;
    label_stage.text = duel.phaseName;
    listItems(list_prop, rewards);
    label_condition1.text = stringFormat(texts.STR10, [duel.likingLevel]);
    label_condition1.color = getEnoughColor(isFriendFit(duel, opponent));
    label_condition2.text = stringFormat(texts.STR40, [duel.playerLevel]);
    label_condition2.color = getEnoughColor(isPlayerFit(duel));
    // Unmet conditions win over progress, so even a beaten rung shows 'closed' while they fail.
    // Otherwise, with duelPhase 2, phase 2 gives 0 and 'won', phase 3 gives 1 and 'next', phase 4
    // gives 2 and 'later'.
    c1.selectedPage = !isFit ? 'closed' : ahead < 1 ? 'won' : ahead === 1 ? 'next' : 'later';
    btn_battle.setClick(() => this.#fight());
  }

  #fight(): void {
    // Read at the click and not taken from the drawn rung: the duel asked for is the one after
    // duelPhase, whichever rung was touched. The layout shows the button only on the 'next' page.
    const { companionId, duelPhase } = this.#opponent;
    this.ask('duelCompanion', { companionId, duelPhase: duelPhase + 1 }, ({ battleResult, dropReward }) => {
      const bonuseString = model().bonusesResultsToString([dropReward]);
      openAnew('LyBattleMain', { resultParams: { battleResult, bonuseString, typeInfo: { type: BATTLE_TYPE.COMPANION } } });
      // A lost duel ends here; the ladder and LyCompanion are refreshed only after a win.
      if (!battleResult.isWin) return;
      behindClouds(this, () => this.#showLadder());
      update('LyCompanion');
    });
  }
}
