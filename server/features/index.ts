import type { Handlers } from '../core/handlers';
import { debug } from './debug';
import { events } from './events';
import { profiles } from './profiles';
import { purchases } from './purchases';

/** Every feature's handlers. A request belongs to one feature. */
export const allHandlers: Handlers = { ...debug, ...events, ...profiles, ...purchases };
