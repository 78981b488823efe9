import { isWaiting } from '../../foundation/flow';
import { opened, whenSeen } from '../../foundation/views';
import type { ViewLayer } from '../ViewLayer';

/** The clouds of a battle have closed so many milliseconds after it is seen. */
const closed = 400;

/**
 * Shows what a fight has changed only behind the clouds of its battle, or one would know the end before it begins.
 * The news may come before the answer that brings the battle. Without a battle they are shown at once.
 */
export const behindClouds = (view: ViewLayer, show: () => void): void => {
  if (isWaiting()) view._partner.callLater(() => behindClouds(view, show));
  else if (opened('LyBattleMain')) whenSeen('LyBattleMain', () => view.setTimeout(show, closed));
  else show();
};
