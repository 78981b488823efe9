import { shelf } from '../core/world';

/** How a player has come along the road of stages. */
export const roadOf = shelf('road', () => ({
  /** When he won the last new stage, in seconds. */
  wonAt: 0,
}));
