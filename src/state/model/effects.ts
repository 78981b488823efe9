import { behindClouds } from '../../foundation/clouds';
import { type News, update } from '../../foundation/views';
import { GRoot } from '../../kit/GRoot';
import { PointRedType } from '../../vocabulary/PointRedType';
import { PointRedData } from '../PointRedData';

type Dot = keyof typeof PointRedType;

/** Has the red dots evaluated anew that hang below these nodes. What a fight has changed is no hint at who has won it. */
export const refreshDots = (...dots: Dot[]): void => {
  const tree = PointRedData.getInstance();
  behindClouds(GRoot.inst, () => {
    for (const dot of dots) tree.updatePointChild(PointRedType[dot]);
  });
};

/** A fund is shown on two pay screens. */
export const refreshFund = (payOtherType: number | string): void => {
  PointRedData.getInstance().updatePointChild(PointRedType.LyPayFunds, payOtherType);
  PointRedData.getInstance().updatePointChild(PointRedType.LyPayExquisiteFunds, payOtherType);
};

export const tellHub = (news: News<'LyMainPage'>[0]): void => update('LyMainPage', news);
