import { type Failed, requestQuietly } from '../foundation/request';
import type { ViewLayer } from '../shared/ViewLayer';
import type { Reply, RequestName, Sent } from '../state/model/group';

/** Like `ask` of a view, but what a refusal means to the player is said by `refused`: too few items are no mistake. */
export const askQuietly = <N extends RequestName>(
  view: ViewLayer,
  name: N,
  args: Sent<N>,
  done: (reply: Reply<N>) => void,
  refused: Failed,
): void =>
  requestQuietly(
    name,
    args,
    reply => {
      if (!view.isDisposed) done(reply);
    },
    errorcode => {
      if (!view.isDisposed) refused(errorcode);
    },
  );
