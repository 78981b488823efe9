import { type News, update } from '../../foundation/views';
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

export const tellHub = (news: News<'LyMainPage'>[0]): void => update('LyMainPage', news);
