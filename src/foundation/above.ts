import type { Arguments, Reply, RequestName } from '#generated/messages';

interface Above {
  /** Sends a request to the game server. */
  send<N extends RequestName>(
    name: N,
    args: Arguments<N>,
    done?: (reply: Reply<N>) => void,
    failed?: (errorcode: number | string) => void,
  ): void;
  isGameEnter(): boolean;
  /** The account plays elsewhere now. */
  kickClose(): void;
  /** Who plays, for reports of errors. */
  getExceptionUserInfo(): object;
  restartGame(): void;
}

/** What the ground asks of those who stand on it. Each enters his part here when he is loaded. */
export const above = {} as Above;
