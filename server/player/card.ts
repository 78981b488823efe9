import type { Player } from '../core/world';

/** What others see of a player wherever his name stands. */
export const cardOf = ({ info, serverId }: Player) => {
  const { guid, name, level, phase, character, appearance, avatar, title, mountType, mountSkin, combatPower } = info.base;
  return { guid, name, level, phase, character, appearance, avatar, title, mountType, mountSkin, combatPower, serverId };
};
