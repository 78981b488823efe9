import { gainsOfLooks } from '../../src/tables/looks';
import { OfMoment } from '../core/moments';
import type { Server } from '../core/server';
import type { Player, World } from '../core/world';
import { ownGlobalStates } from './activities';
import { refreshPower } from './attributes';
import { readBlacklist, readChat } from './chat';
import { noteVisit, sumCompanions, watchStamina } from './companions';
import { watchDay, watchWorld } from './day';
import { ownPortraits, ownSuits } from './looks';
import { watchPond } from './pond';
import { openFirstTasks } from './tasks';
import { treasureAttrs } from './treasures/treasures';

const twoDigits = (number: number) => String(number).padStart(2, '0');

/** As the client reads times in texts: its own local time. */
const toText = (seconds: number): string => {
  const date = new Date(seconds * 1000);
  const day = [date.getFullYear(), twoDigits(date.getMonth() + 1), twoDigits(date.getDate())].join('-');
  return `${day} ${[date.getHours(), date.getMinutes(), date.getSeconds()].map(twoDigits).join(':')}`;
};

/** Brings into the present whatever of a player runs by the clock, and has it go on. To be called also when the clock was turned. */
export const watchPlayer = (server: Server, player: Player): void => {
  watchPond(server, player);
  watchStamina(server, player);
  watchDay(server, player);
  for (const watch of server.features.watchers) watch(server, player);
};

/** Once a second, however many come in: it takes a look at every role to see whether anybody awaits the world's events. */
const worldWatched = new OfMoment<World, void>();

/** Brings a role up to date before its player sees it: what ran out, and what a new day resets. */
export const refreshRole = (player: Player, server: Server): void => {
  const { info } = player;
  info.openTime = toText(server.world.openedAt);
  if (!info.mainTaskId) openFirstTasks(server, player);
  ownSuits(server, player);
  ownPortraits(server, player);
  worldWatched.get(server.world, server.now(), () => watchWorld(server));
  watchPlayer(server, player);
  noteVisit(server, player);
  sumCompanions(server, player);
  info.personalizationAttr = gainsOfLooks(section => server.tables.rows(section), info.personalization).map(String);
  info.magicWeaponModuleInfo.magicWeaponAttrs = treasureAttrs(server.tables, info);
  refreshPower(server, player);
  readChat(server, player);
  readBlacklist(server, player);
};

/**
 * What belongs to all is copied into a role again whenever its player comes in, and not saved with each. Nor is where he connects from:
 * players are told that nothing of that kind is kept.
 */
export const withoutCopies = (player: Player): Player => {
  const { info } = player;
  const base = { ...info.base, ip: '' };
  return { ...player, info: { ...info, base, clan: {}, chatHistory: {}, activityGlobalStates: ownGlobalStates(player) } };
};
