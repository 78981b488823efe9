/*
 * Shows the ranking that `LyRemains` has fetched before opening this view; only the player's own
 * progress is read from `ownRemains()`.
 */
import type { PlayerCard, Reply } from '#generated/messages';
import { bringUp } from '../../shared/ui/animations';
import { showBoard } from '../../shared/ui/board';
import { ViewLayer } from '../../shared/ViewLayer';
import type ui from './LyRemainsRank.ui';
import { explorer, ownRemains, stageText, texts } from './remains';

/** Who has come furthest into the ruins. */
export class LyRemainsRank extends ViewLayer<typeof ui> {
  onViewCreate({ selfOf, rankList }: Pick<Reply<'remainsRank'>, 'selfOf' | 'rankList'>): void {
    const { group_main } = this.parts;
    const { parts } = group_main;
    bringUp(this, group_main);
    // When `curTier` matches no stage, STR17 is shown instead.
    parts.label_selfdamage.text = stageText(ownRemains().curTier, texts.STR2, texts.STR17);
    // The score is a stage's id here, so it is turned into words.
    const progress = ({ score }: PlayerCard) => stageText(score);
    showBoard(parts, selfOf, rankList.map(explorer), { champion: progress, other: progress });
  }
}
