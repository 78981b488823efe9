/*
 * Shows an art from the record it is handed, without looking anything up among the player's own
 * arts. Creation passes straight on to the update, so a later update with another record redraws
 * the same window in full. Closing it tells LyTheurgy to update.
 */
import type { Theurgy } from '#generated/messages';
import { update } from '../../foundation/views';
import { bringUp } from '../../shared/ui/animations';
import { artSkill } from '../../shared/ui/arts';
import { ViewLayer } from '../../shared/ViewLayer';
import { showAbout } from './arts';
import type ui from './LyTheurgyInfoPlayer.ui';
import { hasSecondSeal, showSealPlaces } from './seals';

interface Params {
  readonly theurgyInst: Theurgy;
}

/** An art that somebody else wears, with its seals. */
export class LyTheurgyInfoPlayer extends ViewLayer<typeof ui> {
  onViewCreate({ theurgyInst }: Params): void {
    bringUp(this, this.parts.main);
    this.onViewUpdate({ theurgyInst });
  }

  override onViewUpdate({ theurgyInst }: Params): void {
    const { main } = this.parts;
    showAbout(main, theurgyInst);
    main.parts.label_skillDes.text = artSkill(theurgyInst.cfgId, theurgyInst.phase)?.desc ?? '';
    // The page follows the length of the seal list: page 0 for an empty one, page 2 for two
    // entries.
    main.parts.c1.selectedIndex = theurgyInst.seal.length;
    const { loader_yj1, loader_yj2 } = main.parts;
    showSealPlaces(
      [
        [loader_yj1.parts.group_seal, loader_yj1.parts.label_name],
        [loader_yj2.parts.group_seal, loader_yj2.parts.label_name],
      ],
      theurgyInst,
    );
    // The second place is shown or hidden on each update, since the next record may differ.
    loader_yj2.visible = hasSecondSeal(theurgyInst);
  }
  override onViewDestroy(): void {
    update('LyTheurgy');
  }
}
