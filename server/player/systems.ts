import type { Activation } from '#generated/messages';
import { SYSYTEM_ID } from '../../src/vocabulary/constants/systems';
import { day, midnightOf } from '../core/clock';
import { refuse } from '../core/handlers';
import type { Server } from '../core/server';
import type { Player } from '../core/world';
import { openAgency } from '../features/agency/agency';
import { openRemains } from '../features/remains/remains';

/** How many days the servers are open, as the client counts them: 1 on the first. */
export const serverDay = ({ info }: Player, server: Server): number => {
  if (info.openDay) return info.openDay;
  return Math.ceil((server.now() - midnightOf(server.world.openedAt)) / day);
};

/** `take`: 1 while a reward waits, 2 afterwards. `finish`: 0 while the guide is still to be played. */
const open = (server: Server, player: Player, record: Activation) => {
  const { info } = player;
  if (record.id === SYSYTEM_ID.haven) openAgency(server, player);
  if (record.id === SYSYTEM_ID.secret_area) openRemains(server, player);
  info.activation.sys.push(record);
  server.tell(info.base.guid, 'activationNotify', { type: 'sys', sys: record });
};

export const isUnlocked = ({ info }: Player, system: number): boolean => info.activation.sys.some(({ id }) => id === system);

export const needSystem = (player: Player, system: number): void => {
  if (!isUnlocked(player, system)) refuse('activation_sys_insufficient');
};

/** The contest of the clans is no system of its own: it only asks for a level. */
const openClanSolo = (server: Server, { info }: Player): void => {
  if (info.clanSoloOpen?.isOpen || info.base.level < Number(server.tables.settings('ClanSolo').needLevel)) return;
  info.clanSoloOpen = { isOpen: true };
  server.tell(info.base.guid, 'onClanSoloOpen', { clanSoloOpen: info.clanSoloOpen });
};

/** Neither are the eight wilds. */
const openWilds = (server: Server, { info }: Player): void => {
  if (info.conquestOpen || info.base.level < Number(server.tables.settings('Conquest').needLevel)) return;
  info.conquestOpen = true;
  server.tell(info.base.guid, 'onConquestOpen', { isOpen: true });
};

/** Opens what level, day and main tasks have earned; with `all`, everything. */
export const unlockSystems = (server: Server, player: Player, all = false): void => {
  const { base, finishCount } = player.info;
  const today = serverDay(player, server);
  for (const { id, level, day, taskNum, bonuseId, guideId, desc } of server.tables.rows('Activation.sys')) {
    const isEarned = base.level >= Number(level) && today >= Number(day) && finishCount >= Number(taskNum);
    if (isUnlocked(player, Number(id)) || !(all || isEarned)) continue;
    open(server, player, { id: Number(id), take: Number(bonuseId) ? 1 : 2, finish: guideId || desc ? 0 : 1 });
  }
  openClanSolo(server, player);
  openWilds(server, player);
};

/** A guide that belongs to no system, like those of tasks, waits in a record of its own. */
export const offerGuide = (server: Server, player: Player, guide: number): void => {
  if (guide && !isUnlocked(player, guide)) open(server, player, { id: guide, take: 2, finish: 0 });
};
