/*
 * Fills the damage board from an answer that was fetched before the view opened, so nothing is
 * asked for here.
 */
import type { Reply } from '#generated/messages';
import { nToFStr, stringFormat } from '../../foundation/helpers';
import { bringUp } from '../../shared/ui/animations';
import { showBoard } from '../../shared/ui/board';
import { ViewLayer } from '../../shared/ViewLayer';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyActivityInvasionRank.ui';

const texts = StrVal.LYACTIVITY_INVASION;
/**
 * A missing damage counts as 0, so a player without a score still gets a full line.
 */
const damageText = (damage = 0): string => stringFormat(texts.STR15, [nToFStr(damage)]);

/** Who has hurt the invaders most today. */
export class LyActivityInvasionRank extends ViewLayer<typeof ui> {
  onViewCreate({ rankOf, score, ranks }: Pick<Reply<'getInvasionRank'>, 'rankOf' | 'score' | 'ranks'>): void {
    const { group_main } = this.parts;
    const { parts } = group_main;
    bringUp(this, group_main);
    parts.label_selfdamage.text = damageText(score);
    // The champion gets the whole phrase, the others the bare number, since their column already
    // has a heading.
    showBoard(parts, rankOf, ranks, {
      champion: ({ score }) => damageText(score),
      other: ({ score = 0 }) => nToFStr(score),
    });
  }
}
