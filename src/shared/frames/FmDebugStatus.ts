/*
 * Writes the server's time into one label on each frame, for as long as the view's behaviour runs,
 * and takes no touches.
 */
import { TimeToStr } from '../../foundation/helpers/time';
import { GameServerData } from '../../state/GameServerData';
import { ViewLayer } from '../ViewLayer';
import type ui from './FmDebugStatus.ui';

/** The server's clock, for whoever tests. */
export class FmDebugStatus extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    this.touchable = false;
    this.setViewBehaviour(true);
    // Fills the label at once instead of waiting for the first frame.
    this.onBehaviourUpdate();
  }

  override onBehaviourUpdate(): void {
    this.parts.label_servertime.text = TimeToStr(GameServerData.getInstance().getServerTime(), '-', true);
  }
}
