/*
 * Shows the tower ranking from a reply that is handed in on opening, so the view makes no request
 * of its own. The player's own score and those on the board go through the same progressText,
 * which keeps their wording alike.
 */
import type { Reply } from '#generated/messages';
import { bringUp } from '../../shared/ui/animations';
import { showBoard } from '../../shared/ui/board';
import { ViewLayer } from '../../shared/ViewLayer';
import type ui from './LyActivityMonsterTowerRank.ui';
import { progressText } from './tower';

/** Who has come how far up the tower. */
export class LyActivityMonsterTowerRank extends ViewLayer<typeof ui> {
  onViewCreate({ selfRank, towerRank }: Pick<Reply<'towerRanks'>, 'selfRank' | 'towerRank'>): void {
    const { group_main } = this.parts;
    const { label_selfdamage } = group_main.parts;
    bringUp(this, group_main);
    label_selfdamage.text = progressText(selfRank.score);
    // An entry without a score counts as 0, so progressText is given a number in both the champion
    // and the ordinary rows.
    showBoard(group_main.parts, selfRank.rankOf, towerRank, {
      champion: ({ score = 0 }) => progressText(score),
      other: ({ score = 0 }) => progressText(score),
    });
  }
}
