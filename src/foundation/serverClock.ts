import { host } from '../engine/stage';

/** Seconds by the clock of this device. */
export const getClientTime = (): number => Math.floor(host.now() / 1000);

/** How far the server's clock is ahead of it. */
let ahead = 0;

/** The server has just said what time it is there. */
export const setServerTime = (seconds: number): void => {
  ahead = seconds - getClientTime();
};
export const getServerTime = (): number => getClientTime() + ahead;
