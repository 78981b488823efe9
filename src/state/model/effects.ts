import { update } from '../../foundation/views';
import { PointRedType } from '../../vocabulary/PointRedType';
import { PointRedData } from '../PointRedData';

type Dot = keyof typeof PointRedType;

/** Has the red dots evaluated anew that hang below these nodes. */
export const refreshDots = (...dots: Dot[]): void => {
  for (const dot of dots) PointRedData.getInstance().updatePointChild(PointRedType[dot]);
};

/** A fund is shown on two pay screens. */
export const refreshFund = (payOtherType: number | string): void => {
  PointRedData.getInstance().updatePointChild(PointRedType.LyPayFunds, payOtherType);
  PointRedData.getInstance().updatePointChild(PointRedType.LyPayExquisiteFunds, payOtherType);
};

/** What the hub redraws at a word from the model. */
interface HubNews {
  isPlayerAttrChanged?: true;
  updatePlayerShow?: true;
  UpDataSkin?: true;
  UpDataTask?: true;
  updateMail?: true;
  isNotice?: true;
  isChatRoomMsg?: true;
  upActivationNotify?: number | true;
  updateInfo?: true;
  UpMountSkin?: true;
  UpGoldFinger?: true;
  receiveGrant?: true;
  tryConquestSeek?: true;
  sendCrossServer?: number;
  UpDateEquips?: true;
  data?: readonly unknown[];
  isForgeEquipAdd?: true;
}

export const tellHub = (news: HubNews): void => update('LyMainPage', news);
