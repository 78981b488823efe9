import type { Features, Server } from '../core/server';
import type { Player } from '../core/world';
import type { Event } from './calendar';
import type { Festival, Season } from './festivals/festival';
import type { Handout } from './handouts';
import type { Counter, Seller } from './offers';
import type { ValueName } from './rewards';

// What the ground calls without knowing who answers. Only types are imported here, so that features can be loaded before the ground.

/** Everything that the folders of `server/features` export by the functions below, by `handlers(…)`, `seller(…)`, `counter(…)`, `handout(…)` and `course(…)`. The build gathers it. */
declare module '../core/server' {
  interface Features {
    readonly sellers: readonly Seller[];
    readonly counters: readonly Counter[];
    readonly newDays: readonly ForPlayer[];
    readonly newPhases: readonly Turn[];
    readonly handouts: readonly Handout[];
    readonly watchers: readonly ForPlayer[];
    readonly openers: readonly ForPlayer[];
    readonly keepers: readonly Keeper[];
    readonly seasons: readonly Season[];
    readonly festivals: readonly Festival[];
  }
}

export type ForPlayer = (server: Server, player: Player) => void;
export type ForWorld = (server: Server) => void;

/** Renews what a player has each day: called at midnight, or as soon as he comes back. */
export const newDay = (own: ForPlayer): ForPlayer => own;

/** Takes an event up where it was left: called whenever one opens or ends, by its own days or another's. One with several states is a `course(…)`. */
export const newPhase = (event: Event, turn: ForWorld): Turn => Object.assign((server: Server) => turn(server), { event });
export type Turn = ForWorld & { readonly event: Event };

/** Brings into the present what a player has that runs by the clock, and has it go on: called when he comes, and when the clock was turned. */
export const watcher = (own: ForPlayer): ForPlayer => own;

/** Begins what a player has come far enough for, unless it has begun: called whenever his level, the day or his main tasks may have opened something. */
export const opener = (own: ForPlayer): ForPlayer => own;

/** Adds to amounts that a feature keeps itself, by the names that rewards call them: `keeper({ clanPoint: (server, player, amount) => … })`. */
export const keeper = (own: Keeper): Keeper => own;
export type Keeper = { readonly [N in ValueName]?: (server: Server, player: Player, amount: number) => void };

/** Offers what a player has just had too little of. */
export const supplier = (own: Supplier): Supplier => own;
export type Supplier = Features['suppliers'][number];

/** An activity of the Activities table, from its first day in the server's calendar to its last. */
export const season = (own: Season): Season => own;

/** An activity of the server's own making: the same, with tasks, gifts and milestones. */
export const festival = (own: Festival): Festival => own;
