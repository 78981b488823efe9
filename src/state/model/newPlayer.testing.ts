import type { PlayerFullInfo } from '#generated/messages';
import { newcomer } from '../../tables/newcomer';

/** Somebody who has just begun, for tests. */
export const newPlayer = (): PlayerFullInfo => {
  const player = newcomer();
  Object.assign(player.base, { guid: 'me', uid: '1', name: '阿青', stone: 100, chance: '120' });
  return player;
};
