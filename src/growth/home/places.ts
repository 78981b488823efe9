/*
 * Describes the six places of the home list: what each door shows and which view it opens. Three
 * places have a function that reads the current player state and turns it into a short status text
 * with a mark for good or not; the others go without one. The array order is the row order,
 * because the list view picks places by index.
 */
import { stringFormat } from '../../foundation/helpers';
import type { Door, DoorStatus } from '../../shared/ui/doors';
import { GameServerData } from '../../state/GameServerData';
import { SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { HOME_TYPES } from '../../vocabulary/enums';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import { agency } from '../haven/agency';

const model = () => GameServerData.getInstance();

const idleGuards = (): DoorStatus | undefined => {
  // Without an agency or its count there is no status at all, while a count of 0 still gives a
  // text, only not marked good.
  const idle = agency()?.restMouse;
  return idle === undefined ? undefined : { text: stringFormat(StrVal.ACTIVITY_KINGMONSTER.STR12, [idle]), isGood: idle > 0 };
};
const refining = (): DoorStatus => {
  const { phase } = model().getPlayerFullInfo().equipRefineInfo;
  return { text: stringFormat(StrVal.LYEQUIPREFINE.STR1, [phase]), isGood: true };
};
const strength = (): DoorStatus => {
  const { stamina } = model().getPlayerFullInfo().companionData;
  return { text: stringFormat(StrVal.LYCOMPANION.STR56, [stamina]), isGood: stamina > 0 };
};

interface Place extends Door {
  readonly id: HOME_TYPES;
  /**
   * Narrower than a plain string, so a misspelt view name in the array fails to compile.
   */
  readonly view: 'LyHaven' | 'LyEquipRefine' | 'LyCompanion' | 'LyPalaceMain' | 'LyCharacter' | 'LyBackPack';
}

/**
 * The status functions are passed uncalled, so the player state is not read when the module loads.
 */
export const CHALLENGE_ITEMS: readonly Place[] = [
  {
    id: HOME_TYPES.HAVEN,
    name: '龙门镖局',
    backimg: 'frame_longmenbiaoju',
    view: 'LyHaven',
    dot: PointRedType.LyHaven,
    system: SYSYTEM_ID.haven,
    status: idleGuards,
  },
  {
    id: HOME_TYPES.EQUIPEFINE,
    name: '装备精炼',
    backimg: 'frame_qianchuibailian',
    view: 'LyEquipRefine',
    dot: PointRedType.LyEquipRefine,
    system: SYSYTEM_ID.EquipRefine,
    status: refining,
  },
  {
    id: HOME_TYPES.COMPANION,
    name: '兽友',
    backimg: 'frame_shouyou',
    view: 'LyCompanion',
    dot: PointRedType.LyCompanion,
    system: SYSYTEM_ID.companion,
    status: strength,
  },
  {
    id: HOME_TYPES.PALACE,
    name: '翠微榜',
    backimg: 'frame_xiangong',
    view: 'LyPalaceMain',
    dot: PointRedType.LyPalaceMain,
    system: SYSYTEM_ID.palace,
  },
  { id: HOME_TYPES.CHARACTER, name: '百相阁', backimg: 'frame_baixiangge', view: 'LyCharacter', dot: PointRedType.LyCharacter },
  { id: HOME_TYPES.BACKPACK, name: '行囊', backimg: 'frame_xingnang', view: 'LyBackPack', dot: PointRedType.LyBackPack },
];
