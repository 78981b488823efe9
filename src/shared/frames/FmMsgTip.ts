import { AudioManager } from '../../foundation/AudioManager';
import { atOnce } from '../../foundation/views';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { besideTitle, floatOn, stack } from '../ui/places';
import { ViewLayer } from '../ViewLayer';
import type ui from './FmMsgTip.ui';

/** A short text that floats by. Each one is a frame of its own, the newest on top. */
export class FmMsgTip extends ViewLayer<typeof ui> {
  onViewCreate(text: string): void {
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_TIPS);
    this.touchable = false;
    const { group, trans_tips } = this.parts;
    const { label_tip } = group.parts;
    label_tip.text = text;
    stack(group, label_tip.y, [[label_tip]], { gap: 0, bottom: label_tip.y, least: group.height, hangs: true });
    floatOn(this, () => {
      this.getUiPanel().y = besideTitle(group.height);
    });
    trans_tips.play(() => atOnce.close(this.getViewUuid()));
  }
}
