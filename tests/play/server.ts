/** What stories reach of the server, bundled once a run. */

export { give } from '../../server/player/bag';
export { setLevel } from '../../server/player/level';
export { sendMail } from '../../server/player/mails';
export { neighbours } from '../../server/player/neighbours';
export { hallOf } from '../../server/player/palaces';
export { refreshRole } from '../../server/player/refresh';
export { giveGains, parseGains } from '../../server/player/rewards';
export { makeRole } from '../../server/player/role';
export { unlockSystems } from '../../server/player/systems';
export { skipToTask } from '../../server/player/tasks';
export { changeValue } from '../../server/player/values';
export { BarePlayer, HandClock, startServer, tablesWith } from '../../server/testing';
