import { shelf } from '../core/world';

/** How a player has come along the road of stages. */
export const roadOf = shelf('road', () => ({
  /** When he won the last new stage, in seconds. */
  wonAt: 0,
  /** Fights of the day that led no further: defeats, and the last stage again. */
  vain: 0,
}));
