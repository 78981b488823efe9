import type { Reply, RequestName, Arguments as Sent } from '#generated/messages';
import { PErrCode } from '../vocabulary/PErrCode';
import { above } from './above';
import { lockWait, showMsgTip, unlockWait } from './flow';

export type Failed = (errorcode: number | string) => void;

/** The server has not refused: nobody knows whether it has heard. The game comes back by itself. */
export const isLineLost = (errorcode: number | string): boolean =>
  Number(errorcode) >= firstOfLine && Number(errorcode) <= PErrCode.ERROR_NO_REMOTE;
const firstOfLine = PErrCode.ERROR_CONNECTED;

/** Asks the game server something that the player waits for: input is locked until the answer. What a refusal means is said by `failed`. */
export const requestQuietly = <N extends RequestName>(name: N, args: Sent<N>, done?: (reply: Reply<N>) => void, failed?: Failed): void => {
  lockWait();
  above.send(
    name,
    args,
    reply => {
      unlockWait();
      done?.(reply);
    },
    errorcode => {
      unlockWait();
      failed?.(errorcode);
    },
  );
};

/** The same, and a refusal shows its tip. Views use their own `ask`, which also falls silent when they are closed. */
export const request = <N extends RequestName>(name: N, args: Sent<N>, done?: (reply: Reply<N>) => void, failed?: Failed): void =>
  requestQuietly(name, args, done, errorcode => {
    showMsgTip(errorcode);
    failed?.(errorcode);
  });

/** Asks in the background: nothing is locked. A refusal shows its tip. */
export const fetch = <N extends RequestName>(name: N, args: Sent<N>, done?: (reply: Reply<N>) => void): void =>
  above.send(name, args, done, showMsgTip);
