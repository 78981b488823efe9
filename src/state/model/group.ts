import type { Arguments, Pushes, PushName, Reply, RequestName } from '#generated/messages';
import type { GameServerData } from '../GameServerData';

export type { Arguments as Sent, PushName, Reply, RequestName };

/** What the model notes on a push for the listeners that hear it afterwards. */
interface Marks {
  playerAttrChanged: { isNewValue?: boolean };
  activityStateChanged: { isCreate?: boolean };
  firstPayChanged: { isCreate?: boolean; isRemove?: boolean };
}

/** The body of a push, as listeners get it. */
export type Pushed<N extends PushName> = N extends keyof Marks ? Pushes[N] & Marks[N] : Pushes[N];

type ReplyHooks = { [N in RequestName as `on_${N}`]?: (reply: Reply<N>, sent: Arguments<N>) => void };
type PushHooks = { [N in PushName as `env_${N}`]?: (push: Pushed<N>) => void };

/**
 * One part of the player model: `on_` and a request's name hears its successful replies before the sender does,
 * `env_` and a push's name hears the push before the views do, everything else is asked by the rest of the client.
 */
export type Group = ReplyHooks & PushHooks & { readonly [query: string]: unknown } & ThisType<GameServerData>;
