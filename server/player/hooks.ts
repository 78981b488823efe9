import type { Server } from '../core/server';
import type { Player } from '../core/world';

// What the ground calls without knowing who answers. Only types are imported here, so that features can be loaded before the ground.

export type ForPlayer = (server: Server, player: Player) => void;
export type ForWorld = (server: Server) => void;

/** Renews what a player has each day. Whatever `server/features` exports of these is called at midnight, or as soon as he comes back. */
export const newDay = (own: ForPlayer): ForPlayer => own;

/** Takes an event of the calendar up where it was left. Whatever `server/features` exports of these is called when something opens or ends. */
export const newPhase = (own: ForWorld): ForWorld => own;

/**
 * Brings into the present what a player has that runs by the clock, and has it go on.
 * Whatever `server/features` exports of these is called when he comes, and when the clock was turned.
 */
export const watcher = (own: ForPlayer): ForPlayer => own;
