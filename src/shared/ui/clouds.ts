import { isWaiting } from '../../foundation/flow';
import { opened } from '../../foundation/views';
import type { ViewLayer } from '../ViewLayer';

/**
 * Shows what a fight has changed only behind the clouds of its battle, or one would know the end before it begins.
 * The news may come before the answer that brings the battle, and the clouds of the first one still have to be loaded.
 * Without a battle the news are shown at once.
 */
export const behindClouds = (view: ViewLayer, show: () => void): void => {
  const battle = opened('LyBattleMain');
  if (battle ? !battle.isClouded : isWaiting()) view._partner.callLater(() => behindClouds(view, show));
  else show();
};
