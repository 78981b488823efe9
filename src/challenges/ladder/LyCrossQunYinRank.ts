import type { LadderEntry } from '#generated/messages';
import { showMsgTip } from '../../foundation/flow';
import { bringUp } from '../../shared/ui/animations';
import { aboutRival, showBoard } from '../../shared/ui/board';
import { ViewLayer } from '../../shared/ViewLayer';
import type ui from './LyCrossQunYinRank.ui';
import { cardOf, texts } from './ladder';

interface Params {
  /** The player's own place, if he has one. */
  readonly rank: number;
  readonly ranks: readonly LadderEntry[];
}

/** The upper end of the ladder. */
export class LyCrossQunYinRank extends ViewLayer<typeof ui> {
  onViewCreate({ rank, ranks }: Params): void {
    const { group_main } = this.parts;
    bringUp(this, group_main);
    // Fillers keep to themselves.
    const about = (rival: ReturnType<typeof cardOf>) => (rival.guid ? aboutRival(rival) : () => showMsgTip(texts.STR37));
    showBoard(group_main.parts, rank, ranks.map(cardOf), { about });
  }
}
