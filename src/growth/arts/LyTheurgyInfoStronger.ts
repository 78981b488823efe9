/*
 * Fills a panel about one art that the opener passes in. Creating the view and updating it later
 * share one path: the header and gains come from showAbout, the skill text from the art's id and
 * phase.
 */
import { update } from '../../foundation/views';
import { bringUp } from '../../shared/ui/animations';
import { artSkill } from '../../shared/ui/arts';
import { ViewLayer } from '../../shared/ViewLayer';
import { type ShownArt, showAbout } from './arts';
import type ui from './LyTheurgyInfoStronger.ui';

interface Params {
  readonly theurgyInst: ShownArt;
}

/** An art as it will be at its highest phase and level. */
export class LyTheurgyInfoStronger extends ViewLayer<typeof ui> {
  onViewCreate({ theurgyInst }: Params): void {
    bringUp(this, this.parts.main);
    this.onViewUpdate({ theurgyInst });
  }

  /**
   * Nothing is raised to the maximum here, so the caller must pass an art that already has the
   * phase and level to show.
   */
  override onViewUpdate({ theurgyInst }: Params): void {
    const { main } = this.parts;
    showAbout(main, theurgyInst);
    main.parts.label_skillDes.text = artSkill(theurgyInst.cfgId, theurgyInst.phase)?.desc ?? '';
  }
  override onViewDestroy(): void {
    update('LyTheurgy');
  }
}
