import type { Pushes, PushName, Reply, RequestName, Requests } from '#generated/messages';
import { PErrCode } from '../../src/vocabulary/PErrCode';
import type { Chance } from './chance';
import type { Server } from './server';
import type { Session } from './session';
import type { Tables } from './tables';
import type { Player } from './world';

/** Arguments as they arrive: digits that were sent as text are numbers again. */
type Arrived<T> = [number | string] extends [T]
  ? number | Extract<T, undefined>
  : T extends readonly (infer Entry)[]
    ? readonly Arrived<Entry>[]
    : T extends object
      ? { readonly [Name in keyof T]: Arrived<T[Name]> }
      : T;
export type Received<N extends RequestName> = Arrived<Requests[N]['request']>;

/** What a handler answers; the error code is added. */
type Content<R> = Omit<R, 'errorcode'>;
export type Answer<N extends RequestName> = keyof Content<Reply<N>> extends never ? undefined : Content<Reply<N>>;

export interface Context {
  /** Who asks. */
  readonly player: Player;
  /** Everybody else, and the time. */
  readonly server: Server;
  readonly tables: Tables;
  readonly chance: Chance;
  /** Server time in seconds. */
  readonly now: number;
  /** Tells the player of a change, before the reply. */
  push<N extends PushName>(name: N, body: Pushes[N]): void;
  /** Has the reply wait until all that has happened is on the disk. */
  secure(): void;
}

export type Handler<N extends RequestName> = (context: Context, request: Received<N>) => Answer<N>;
export type Handlers = { readonly [N in RequestName]?: Handler<N> };

/** Answers the requests that come before there is a player. */
export type Entrance = { readonly [N in RequestName]?: (session: Session, server: Server, request: Received<N>) => Partial<Reply<N>> };

/**
 * The requests that one feature answers:
 *
 *     export const mail = handlers({
 *       readMail({ player }, { mailId }) {
 *         const letter = player.info.mails.find(({ id }) => id === mailId) ?? refuse('mail_not_exist');
 *         letter.state = 1;
 *         return { mailId };
 *       },
 *     });
 */
export const handlers = (own: Handlers): Handlers => own;

/** Every feature's handlers in one record. A request belongs to one feature: when two answer it, the server must not start. */
export const gather = (features: readonly Handlers[]): Handlers => {
  const names = features.flatMap(own => Object.keys(own));
  const twice = names.find((name, index) => names.indexOf(name) !== index);
  if (twice) throw new Error(`"${twice}" is answered by two features.`);
  return Object.assign({}, ...features);
};

type Refusals = { [Name in keyof typeof PErrCode]: (typeof PErrCode)[Name] extends number ? Name : never };
export type ErrorName = Refusals[keyof Refusals];

export class Refusal extends Error {
  override name = 'Refusal';
  readonly code: number;
  /** What there is too little of, when that is a thing. */
  readonly missing: number | undefined;

  constructor(reason: ErrorName, missing?: number) {
    super(reason);
    this.code = PErrCode[reason];
    this.missing = missing;
  }
}

/** Ends the request with an error code. Check first, change afterwards: a test in which a refused request has changed something fails. */
export function refuse(reason: ErrorName, missing?: number): never {
  throw new Refusal(reason, missing);
}
