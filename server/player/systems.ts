import type { Activation } from '#generated/messages';
import type { Sections } from '#generated/tables';
import { day, midnightOf } from '../core/clock';
import { refuse } from '../core/handlers';
import type { Server } from '../core/server';
import type { Player } from '../core/world';

/**
 * The midnight that began the server's day, in seconds. The very second of a midnight still belongs to the day before: the client counts so,
 * and in it the world's events turn and boards are paid, before anybody's own day begins.
 */
export const todayOf = (server: Server): number => midnightOf(server.now() - 1);

/** How many days the servers are open, as the client counts them: 1 on the first. One with a change of summer time is a day all the same. */
export const worldDay = (server: Server): number => 1 + Math.round((todayOf(server) - midnightOf(server.world.openedAt)) / day);
/** The same as a player sees it: the debug tools can set his. */
export const serverDay = ({ info }: Player, server: Server): number => info.openDay || worldDay(server);

export const isUnlocked = ({ info }: Player, system: number): boolean => info.activation.sys.some(({ id }) => id === system);

export const needSystem = (player: Player, system: number): void => {
  if (!isUnlocked(player, system)) refuse('activation_sys_insufficient');
};

/** `take`: 1 while a reward waits, 2 afterwards. `finish`: 0 while the guide is still to be played. */
const tellOpened = (server: Server, { info }: Player, sys: Activation): void =>
  server.tell(info.base.guid, 'activationNotify', { type: 'sys', sys });

/** Opens what level, day and main tasks have earned; with `all`, everything. Whatever begins with it is told before it. */
export const unlockSystems = (server: Server, player: Player, all = false): void => {
  const { base, finishCount, activation } = player.info;
  const today = serverDay(player, server);
  const isDue = ({ id, level, day, taskNum }: Sections['Activation.sys']) =>
    !isUnlocked(player, Number(id)) && (all || (base.level >= Number(level) && today >= Number(day) && finishCount >= Number(taskNum)));
  const opened = server.tables
    .rows('Activation.sys')
    .filter(isDue)
    .map(({ id, bonuseId, guideId, desc }) => ({ id: Number(id), take: Number(bonuseId) ? 1 : 2, finish: guideId || desc ? 0 : 1 }));
  activation.sys.push(...opened);
  for (const open of server.features.openers) open(server, player);
  for (const sys of opened) tellOpened(server, player, sys);
};

/** A guide that belongs to no system, like those of tasks, waits in a record of its own. */
export const offerGuide = (server: Server, player: Player, guide: number): void => {
  if (!guide || isUnlocked(player, guide)) return;
  const record = { id: guide, take: 2, finish: 0 };
  player.info.activation.sys.push(record);
  tellOpened(server, player, record);
};
