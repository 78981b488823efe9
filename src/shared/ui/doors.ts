import type { door } from '../../kit/common/doors.ui';
import type { GComponent } from '../../kit/GComponent';
import { GameServerData } from '../../state/GameServerData';
import { PointRedData } from '../../state/PointRedData';
import type { PointRedType } from '../../vocabulary/PointRedType';
import { getEnoughColor } from './colours';
import { onShowActivationTisp } from './notices';

/** What is left to do behind a door, and whether the player can make something of it. */
export interface DoorStatus {
  readonly text: string;
  readonly isGood: boolean;
}

export interface Door {
  readonly name: string;
  /** Its picture. */
  readonly backimg: string;
  readonly dot: PointRedType;
  /** Without one it is always open. */
  readonly system?: number;
  readonly status?: () => DoorStatus | undefined;
}

/** A door in one of the hub's lists. A locked one says what it still wants when it is touched. */
export const showDoor = (row: GComponent<(typeof door)['parts']>, place: Door, enter: () => void): void => {
  const { label_title, label_desc, btn_challenge } = row.parts;
  const { name, backimg, dot, system, status } = place;
  const isOpen = system === undefined || GameServerData.getInstance().isActivationSys(system);
  const now = isOpen ? status?.() : undefined;
  row.data = place;
  label_title.text = name;
  btn_challenge.icon = `ui://LyMainPage/${backimg}`;
  row.grayed = btn_challenge.grayed = !isOpen;
  label_desc.text = now?.text ?? '';
  label_desc.color = getEnoughColor(now?.isGood ?? true);
  btn_challenge.setClick(isOpen ? enter : () => onShowActivationTisp(system));
  if (isOpen) PointRedData.getInstance().registerPoint(row, dot);
};
