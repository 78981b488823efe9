/*
 * Shows today's damage ranking of the clan on the shared board: this class supplies the player's
 * own damage and the wording of the scores, and showBoard gets the ranking itself.
 */
import type { PlayerCard } from '#generated/messages';
import { nToFStr, stringFormat } from '../../foundation/helpers';
import { bringUp } from '../../shared/ui/animations';
import { showBoard } from '../../shared/ui/board';
import { ViewLayer } from '../../shared/ViewLayer';
import { texts } from '../clans';
import type ui from './LyClanBattleRank.ui';

interface Params {
  /** 0 for who has not fought. */
  readonly rank: number;
  readonly ranks: readonly PlayerCard[];
  readonly dailyDuelDamage: number;
}

/** Who has hurt the boss most today. */
export class LyClanBattleRank extends ViewLayer<typeof ui> {
  onViewCreate({ rank, ranks, dailyDuelDamage }: Params): void {
    const { group_main } = this.parts;
    const { parts } = group_main;
    bringUp(this, group_main);
    parts.label_selfdamage.text = stringFormat(texts.STR31, [nToFStr(dailyDuelDamage)]);
    showBoard(parts, rank, ranks, {
      isAtOnce: true,
      // Here dailyDuelDamage is that of the player being drawn and hides the parameter of
      // onViewCreate, which is one's own; a missing value counts as 0.
      champion: ({ dailyDuelDamage = 0 }) => stringFormat(texts.STR25, [nToFStr(dailyDuelDamage)]),
      other: ({ dailyDuelDamage = 0 }) => nToFStr(dailyDuelDamage),
    });
  }
}
