import type { Server } from '../core/server';
import type { Player } from '../core/world';

/** Brings a role up to date before its player sees it: what ran out, and what a new day resets. */
export const refreshRole = (_player: Player, _server: Server): void => {};
