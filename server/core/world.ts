import type { PlayerFullInfo } from '#generated/messages';
import { Records } from './records';

/** What features keep beside the records that the client sees; saved with their owner. */
interface Keeper {
  readonly shelves: Record<string, unknown>;
}

/** A role on one server. */
export interface Player extends Keeper {
  readonly account: string;
  readonly serverId: number;
  /** The player's record, exactly as the client gets it. Handlers change it in place. */
  readonly info: PlayerFullInfo;
  /** When he was last seen, in seconds of server time: as he came, at midnight, or as he went. */
  lastLogin: number;
}

/** Neighbours are roles without an account: nobody can log in with them. */
export const isNeighbour = ({ account }: Player): boolean => account === '';

export interface Account {
  readonly userId: string;
  readonly salt: string;
  readonly passwordHash: string;
}

/** A purchase that waits for its payment. */
export interface Order {
  readonly id: string;
  readonly guid: string;
  readonly payItemId: number;
  /** Fen. */
  readonly money: number;
  readonly openedAt: number;
  isPaid: boolean;
  /** What was asked for, for whoever delivers it. */
  readonly wish: OrderWish;
}

export interface OrderWish {
  readonly id?: number | undefined;
  readonly giftType?: number | undefined;
  readonly giftId?: number | undefined;
  readonly ext?: readonly number[] | undefined;
  readonly index?: number | undefined;
}

export class DamagedGame extends Error {
  override name = 'DamagedGame';
}

/** By the role's guid; and at hand by account, since each login asks for them. */
class Roles extends Records<Player> {
  readonly #ofAccounts = new Map<string, Player[]>();

  override set(guid: string, player: Player): this {
    const former = this.get(guid);
    const others = this.of(player.account).filter(own => own !== former);
    if (!isNeighbour(player)) this.#ofAccounts.set(player.account, [...others, player]);
    return super.set(guid, player);
  }

  of(account: string): readonly Player[] {
    return this.#ofAccounts.get(account) ?? [];
  }
}

/** Everything that outlives the process when it is saved. */
export class World implements Keeper {
  readonly accounts = new Records<Account>();
  readonly players = new Roles();
  readonly orders = new Records<Order>();
  readonly shelves: Record<string, unknown> = {};
  /** When the game servers opened, in seconds. */
  openedAt = 0;
  /** Seconds that the debug tools have turned the clock by. */
  clockOffset = 0;
  lastNumber = 100000;
  /** Calls back as soon as all that has happened is on the disk, or could not be written. In a world that nobody keeps that is at once. */
  secure: (done: (isKept: boolean) => void) => void = done => done(true);

  /** A number that nothing else has: for roles, instances, orders. */
  nextNumber(): number {
    return ++this.lastNumber;
  }

  rolesOf(account: string): readonly Player[] {
    return this.players.of(account);
  }

  save(): string {
    const { accounts, players, orders, shelves, openedAt, clockOffset, lastNumber } = this;
    const lists = { accounts: [...accounts.values()], players: [...players.values()], orders: [...orders.values()] };
    return JSON.stringify({ ...lists, shelves, openedAt, clockOffset, lastNumber });
  }

  /** Reads what `save` wrote. */
  static load(text: string): World {
    try {
      return World.from(JSON.parse(text));
    } catch {
      // The reason would quote the text, and with it the accounts.
      throw new DamagedGame('the saved game is damaged');
    }
  }

  static from(saved: Saved): World {
    const world = new World();
    for (const account of saved.accounts) world.accounts.set(account.userId, account);
    for (const player of saved.players) {
      world.players.set(player.info.base.guid, player);
      // An account whose record was lost stays closed, or whoever came first with its name would get its roles.
      const { account: userId } = player;
      if (userId && !world.accounts.has(userId)) world.accounts.set(userId, { userId, salt: '', passwordHash: '' });
    }
    for (const order of saved.orders) world.orders.set(order.id, order);
    Object.assign(world.shelves, saved.shelves);
    world.openedAt = saved.openedAt;
    world.clockOffset = saved.clockOffset;
    world.lastNumber = saved.lastNumber;
    return world;
  }
}

export interface Saved {
  readonly accounts: readonly Account[];
  readonly players: readonly Player[];
  readonly orders: readonly Order[];
  readonly shelves: Record<string, unknown>;
  readonly openedAt: number;
  readonly clockOffset: number;
  readonly lastNumber: number;
}

/**
 * A feature's own notes about a player or the whole world, made when first asked for:
 *
 *     const pond = shelf('pond', () => ({ misses: 0 }));
 *     pond(player).misses++;
 *
 * Notes that an older server has saved get what they lack. Only what lies deeper in them, like a new field of each city, takes a step
 * of its own, which all saved notes go through once. New steps come last, and none is ever taken out:
 *
 *     const addGates = ({ cities }: Siege) => {
 *       for (const city of cities) city.gates ??= 3;
 *     };
 *     const siegeOf = shelf('siege', freshSiege, [addGates]);
 */
export const shelf = <T extends object>(name: string, make: () => T, steps: readonly ((notes: T) => void)[] = []) => {
  const complete = new WeakSet<object>();
  /** Only this feature writes under its name. */
  const isMine = (notes: unknown): notes is T => typeof notes === 'object' && notes !== null;
  /** How many steps they have gone through is saved with them. */
  const bringUp = (notes: T): T => {
    const { version = 0 }: { readonly version?: number } = notes;
    Object.assign(notes, { ...make(), ...notes });
    for (const step of steps.slice(version)) step(notes);
    return notes;
  };
  return (owner: Keeper): T => {
    const known = Object.hasOwn(owner.shelves, name) ? owner.shelves[name] : undefined;
    if (isMine(known) && complete.has(known)) return known;
    const notes = isMine(known) ? bringUp(known) : make();
    if (steps.length) Object.assign(notes, { version: steps.length });
    complete.add(notes);
    owner.shelves[name] = notes;
    return notes;
  };
};
