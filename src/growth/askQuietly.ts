import { GameServer } from '../foundation/GameServer';
import type { Failed } from '../foundation/request';
import { lockWait, unlockWait } from '../foundation/ui/flow';
import type { ViewLayer } from '../foundation/ViewLayer';
import type { Reply, RequestName, Sent } from '../state/model/group';

/** Like `ask` of a view, but what a refusal means to the player is said by `refused`: too few items are no mistake. */
export const askQuietly = <N extends RequestName>(
  view: ViewLayer,
  name: N,
  args: Sent<N>,
  done: (reply: Reply<N>) => void,
  refused: Failed,
): void => {
  const answer =
    <A>(call: (answer: A) => void) =>
    (given: A): void => {
      unlockWait();
      if (!view.isDisposed) call(given);
    };
  lockWait();
  GameServer.getInstance().send(name, args, answer(done), answer(refused));
};
