import type { ViewLayer } from '../ViewLayer';
import { whenSeen } from '../views';

/** The clouds of a battle have closed so many milliseconds after it is seen. */
const closed = 400;

/** Shows what a fight has changed only behind the clouds of its battle, or one would know the end before it begins. */
export const behindClouds = (view: ViewLayer, show: () => void): void => whenSeen('LyBattleMain', () => view.setTimeout(show, closed));
