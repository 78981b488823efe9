/*
 * Gives the duel views what they share: the display of tickets, the fight and the wording of a
 * score. A fight goes from duel, which asks the server, to show, which turns the reply into what
 * the battle view needs, and then to the caller's callback, which redraws the view it came from.
 */
import type { PlayerCard, Reply } from '#generated/messages';
import { behindClouds } from '../../foundation/clouds';
import { stringFormat } from '../../foundation/helpers';
import { openAnew, update } from '../../foundation/views';
import type { GButton } from '../../kit/GButton';
import type { GLoader } from '../../kit/GLoader';
import type { GTextField } from '../../kit/GTextField';
import { offerItem, owned } from '../../shared/ui/bag';
import { headsOf } from '../../shared/ui/board';
import { getItemIconUrl } from '../../shared/ui/cells';
import type { ViewLayer } from '../../shared/ViewLayer';
import { getDuelItemLimitCount } from '../../state/cards';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { BATTLE_TYPE } from '../../vocabulary/constants/battle';
import { StrVal } from '../../vocabulary/StrVal';

export const texts = StrVal.LYCHALLENGE_DUEL;

// ---- tickets

export const ticket = (): string => LocaleData.getEvolutionRoot().duelItemId;

/**
 * The opponents' sheet and the record both have parts of these names, so either can hand over its
 * parts whole.
 */
interface Wallet {
  readonly loader_icon: GLoader;
  readonly label_count: GTextField;
  readonly btn_add: GButton;
}

/** How many tickets there are, and where more come from. */
export const showTickets = ({ loader_icon, label_count, btn_add }: Wallet, bought: () => void): void => {
  loader_icon.url = getItemIconUrl(ticket());
  label_count.text = `${owned(ticket())}/${getDuelItemLimitCount()}`;
  btn_add.setClick(() => offerItem(ticket(), bought));
};

// ---- fighting

const show = ({ battleResult, ...reply }: Reply<'duel'>, opponent: PlayerCard): void => {
  const model = GameServerData.getInstance();
  const { victoryReward, companionBoostReward, itemInserts } = reply;
  // The bonuses of companion and items are added only if the reply has them; otherwise their keys
  // are left out altogether.
  openAnew('LyBattleMain', {
    resultParams: {
      battleResult,
      bonuseString: model.bonusesResultsToString([victoryReward]),
      ...(companionBoostReward ? { bonuseStringCompanion: model.bonusesResultsToString([companionBoostReward]) } : {}),
      ...(itemInserts ? { bonuseStringGoldFinger: model.bonusesResultsToString([{ inserts: itemInserts }]) } : {}),
      typeInfo: {
        type: BATTLE_TYPE.DUEL,
        ...headsOf(opponent),
        duelScore1: reply.duelScore,
        duelScore2: reply.oppScore,
        duelScoreAdd1: reply.myScoreChange,
        duelScoreAdd2: reply.oppScoreChange,
      },
    },
  });
};

/** Fights somebody for a ticket. `changed` hears when it has taken place, and when tickets were bought to make it possible. */
export const duel = (view: ViewLayer, opponent: PlayerCard, changed: () => void): void =>
  view.ask(
    'duel',
    { opponentId: opponent.guid ?? '' },
    reply => {
      show(reply, opponent);
      // The caller's callback redraws only its own view. The arena shows score and ranks too,
      // which the duel has changed, so it is updated by name.
      behindClouds(view, () => {
        changed();
        update('LyChallengeDuel');
      });
    },
    () => {
      // Tickets are offered only when none is left, so a duel that fails for another reason does
      // not lead to a purchase.
      if (owned(ticket()) < 1) offerItem(ticket(), changed);
    },
  );

/**
 * A card without a score counts as 0.
 */
export const scoreOf = ({ duelScore = 0 }: PlayerCard, text: string): string => stringFormat(text, [duelScore]);
