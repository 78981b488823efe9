import { bringUp } from '../../shared/ui/animations';
import { ViewLayer } from '../../shared/ViewLayer';
import type ui from './LySettingWarn.ui';

/** Reminds the player that there is a life beside the lake. */
export class LySettingWarn extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    bringUp(this, this.parts.group_main);
  }
}
