import { playCommonGroupAni } from '../../foundation/ui/animations';
import { ViewLayer } from '../../foundation/ViewLayer';
import type ui from './LySettingWarn.ui';

/** Reminds the player that there is a life beside the lake. */
export class LySettingWarn extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { btn_close1, group_main } = this.parts;
    playCommonGroupAni(group_main);
    btn_close1.onClick(() => this.close());
    group_main.parts.btn_close.onClick(() => this.close());
  }
}
