/*
 * Puts a target icon at the end point and sends up to twenty item icons there, from the given
 * start or else the panel's middle. All flights report to one shared count, and the last arrival
 * plays a scale animation on the target, whose end closes the view.
 */
import { random } from '../../foundation/helpers/numbers';
import { atOnce } from '../../foundation/views';
import { GLoader } from '../../kit/GLoader';
import { playCommonDropToAni, playCommonScaleAni } from '../ui/animations';
import { getItemIconUrl } from '../ui/cells';
import type { DropParams } from '../ui/drops';
import { ViewLayer } from '../ViewLayer';
import type ui from './FmDropItemTo.ui';

/** However much was won, more icons than this say no more. */
const mostIcons = 20;

/** Flies icons of what was won to where it is kept. */
export class FmDropItemTo extends ViewLayer<typeof ui> {
  onViewCreate({ protoId, dropUrl, dropSize, dropCount, dropStartPos, dropEndPos }: DropParams): void {
    this.touchable = false;
    const panel = this.getUiPanel();
    const { loader_icon } = this.parts;
    // Both points come in global coordinates, but the icons are children of the panel and need its
    // own.
    const start = dropStartPos ? panel.globalToLocal(dropStartPos.x, dropStartPos.y) : { x: panel.width / 2, y: panel.height / 2 };
    const end = panel.globalToLocal(dropEndPos.x, dropEndPos.y);
    // Missing, 0 or NaN becomes 1, 2.7 becomes 2, -3 becomes 1 and 50 becomes 20. At least one
    // icon has to fly, because only an arrival closes the view.
    const count = Math.min(Math.max(1, Math.floor(dropCount || 1)), mostIcons);
    loader_icon.url = dropUrl ?? '';
    if (dropSize) loader_icon.setSize(dropSize.width, dropSize.height);
    loader_icon.setPosition(end.x, end.y);
    let flying = count;
    const arrive = () => {
      // With three icons the first two arrivals leave 2 and 1 and stop here; the third leaves 0
      // and goes on.
      if (--flying > 0) return;
      playCommonScaleAni(() => atOnce.close(this.getViewUuid()), loader_icon, 0.5, 0.5);
    };
    for (let index = 0; index < count; index++) {
      const icon = panel.addChild(new GLoader());
      icon.setSize(80, 80);
      icon.setPivot(0.5, 0.5, true);
      icon.url = getItemIconUrl(protoId);
      playCommonDropToAni(arrive, icon, start, random(-200, 200), 100, end);
    }
  }
}
