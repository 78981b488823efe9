/*
 * Shows the rewards for first arrivals on the ladder and marks each row as reached or not. The
 * rows and the player's best place are read once on opening, and the renderer works from these
 * two.
 */
import { bringUp } from '../../shared/ui/animations';
import { getCompleteColor } from '../../shared/ui/colours';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { byPlace } from '../../tables/bands';
import { showAward } from './awards';
import type ui from './LyCrossQunYinAchievement.ui';
import { ownLadder, texts } from './ladder';

/** What waits for whoever reaches a place for the first time. */
export class LyCrossQunYinAchievement extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { main } = this.parts;
    const { list_award } = main.parts;
    bringUp(this, main);
    const rows = byPlace(LocaleData.getRows('Activities.704.achievement'));
    const best = ownLadder()?.highRank ?? 0;
    // Smaller numbers are better places: a best of 40 reaches the rows 50 and 100, but not 20. A
    // best of 0 means no place yet and must be ruled out first, or every row would pass.
    const isReached = (rank: string) => best > 0 && Number(rank) >= best;
    list_award.itemRenderer = (index, row) => {
      const { rank = '', bonusesId = '' } = rows[index] ?? {};
      const { label_stage, state } = row.parts;
      showAward(row, Number(rank), rank, bonusesId);
      label_stage.text = isReached(rank) ? texts.STR35 : texts.STR36;
      state.selectedIndex = isReached(rank) ? 1 : 0;
      label_stage.color = getCompleteColor(isReached(rank));
    };
    list_award.numItems = rows.length;
    // Without a reached row findIndex gives -1 and the list stays where it is.
    const hardest = rows.findIndex(({ rank }) => isReached(rank));
    if (hardest >= 0) list_award.scrollToItem(hardest);
  }
}
