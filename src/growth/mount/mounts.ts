/*
 * Reads the player's mount from the game data and the mount tables, and paints the cells that show
 * mounts. The helpers take the Mount as an argument; only mountNow fetches it, anew on each call,
 * so a caller gets the state of that moment.
 */
import type { PlayerFullInfo } from '#generated/messages';
import type { MountMountlevel } from '#generated/tables';
import { stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { StrVal } from '../../vocabulary/StrVal';
import type { mountCell } from './cells.ui';

export type Mount = NonNullable<PlayerFullInfo['mount']>;

/** Nobody has fed it yet. */
const newborn: Mount = { tid: 0, cid: 0, stage: 1, level: 1, item: 0, tactivate: '', cactivate: '' };
export const mountNow = (): Mount => GameServerData.getInstance().getPlayerFullInfo().mount ?? newborn;

export const stageOf = ({ stage }: Mount): MountMountlevel | undefined => LocaleData.getMountStageItem(stage);
/** The highest stage stays as it is. */
export const nextStageOf = (mount: Mount): MountMountlevel | undefined => LocaleData.getMountStageItem(mount.stage + 1) ?? stageOf(mount);

export const levelText = ({ stage, level }: Mount): string => stringFormat(StrVal.LYMOUNT.STR10, [stage, level]);

/**
 * Whole ids are compared: with "1,12" the ids 1 and 12 are unlocked, but 2 is not.
 */
export const isUnlocked = ({ tactivate }: Mount, { id }: { readonly id: string }): boolean => tactivate.split(',').includes(id);

interface Shown {
  readonly modelId: string;
  readonly isLocked: boolean;
  readonly isUsed: boolean;
}

/** A kind of mount, or a look for it. */
export const showCell = ({ parts }: GComponent<PartsOf<typeof mountCell>>, { modelId, isLocked, isUsed }: Shown): void => {
  parts.loader_icon.url = `ui://CCommon/${LocaleData.getModelItem(modelId)?.thumbnail}`;
  // The lock and the dimming go together, both set from the one flag.
  parts.img_lock.visible = parts.img_dark.visible = isLocked;
  parts.img_count.visible = isUsed;
  // Both cases write the text, so a cell drawn again for another mount doesn't keep the old words.
  parts.label_count.text = isUsed ? StrVal.LYMOUNT.STR2 : '';
};
