import { atOnce, opened } from '../../foundation/views';
import { GButton } from '../../kit/GButton';
import type { Point } from '../../kit/GObject';
import { type BonuseItem, type BonuseProto, getBonuseItemsByString } from '../../state/rewards';
import { coverUIToRootPos } from './places';

/** Icons that fly from one place of the screen to another. Places in coordinates of the root. */
export interface DropParams {
  /** What flies: an id, or the row itself where it is no item. */
  readonly protoId: string | number | BonuseProto;
  /** Picture that they fly to, and its size where it is no common icon. */
  readonly dropUrl?: string | undefined;
  readonly dropSize?: { readonly width: number; readonly height: number } | undefined;
  readonly dropCount?: number | undefined;
  readonly dropStartPos?: Point | undefined;
  readonly dropEndPos: Point;
}

export const showDropItems = (params: DropParams): void => atOnce.openAnotherAbove('FmDropItemTo', params);

/** Flies rewards to the hub's supreme-treasure button, when the hub is there. */
export const showJumpItems = (params: { readonly bonuseItems?: readonly BonuseItem[]; readonly bonuseString?: string }): void => {
  const button = opened('LyMainPage')?.getUiPanel().getChild('btn_finger');
  if (!(button instanceof GButton)) return;
  const dropEndPos = coverUIToRootPos(button, { x: button.width / 2, y: button.height / 2 });
  for (const { proto, count } of params.bonuseItems ?? getBonuseItemsByString(params.bonuseString))
    showDropItems({ protoId: proto, dropUrl: button.icon, dropSize: button.getChild('icon'), dropCount: Number(count), dropEndPos });
};
