import * as helpers from '../foundation/helpers';
import * as names from '../state/names';

/** The helpers for texts, times, numbers and records, as one group. */
export const UtilsTool = { ...helpers, ...names };
