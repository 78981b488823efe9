import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { setUIGroupItem } from '../../shared/ui/cells';
import type { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import type { BonuseItem } from '../../state/rewards';
import type ui from './LyFairyGift.ui';

export type PassView = ViewLayer<typeof ui>;
export type PassParts = PartsOf<typeof ui>['main']['parts'];
/** Every reward of the pass: it beckons while it can be taken, and is ticked off afterwards. */
type Slot = GComponent<Pick<PassParts['group_free']['parts'], 't0' | 'group_item' | 'group_isget'>>;

export const player = () => GameServerData.getInstance().getPlayerFullInfo();

/** Shows a reward. Without `claim` it can't be taken now, and a tap explains it. */
export const showSlot = ({ parts }: Slot, item: BonuseItem | undefined, isTaken: boolean, claim: (() => void) | undefined): void => {
  setUIGroupItem(item, parts.group_item, claim);
  parts.group_isget.visible = isTaken;
  parts.t0.stop(true);
  if (claim) parts.t0.play(undefined, { times: -1 });
};
