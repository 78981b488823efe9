import type { GObject } from '../kit/GObject';
import { isWaiting } from './flow';
import { opened } from './views';

/**
 * Shows what a fight has changed only behind the clouds of its battle, or one would know the end before it begins.
 * The news may come before the answer that brings the battle, and the clouds of the first one still have to be loaded.
 * Without a battle the news are shown at once.
 */
export const behindClouds = (owner: GObject, show: () => void): void => {
  const battle = opened('LyBattleMain');
  if (battle ? !battle.isClouded : isWaiting()) owner._partner.callLater(() => behindClouds(owner, show));
  else show();
};
