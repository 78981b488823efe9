import type { Handlers } from '../core/handlers';
import { profiles } from './profiles';

/** Every feature's handlers. A request belongs to one feature. */
export const allHandlers: Handlers = { ...profiles };
