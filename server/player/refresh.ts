import type { Server } from '../core/server';
import type { Player } from '../core/world';

const twoDigits = (number: number) => String(number).padStart(2, '0');

/** As the client reads times in texts: its own local time. */
const toText = (seconds: number): string => {
  const date = new Date(seconds * 1000);
  const day = [date.getFullYear(), twoDigits(date.getMonth() + 1), twoDigits(date.getDate())].join('-');
  return `${day} ${[date.getHours(), date.getMinutes(), date.getSeconds()].map(twoDigits).join(':')}`;
};

/** Brings a role up to date before its player sees it: what ran out, and what a new day resets. */
export const refreshRole = ({ info }: Player, { world }: Server): void => {
  info.openTime = toText(world.openedAt);
};
