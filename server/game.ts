import { features } from '#generated/features';
import { Server, type ServerOptions } from './core/server';
import { entrance } from './features/entrance/handlers';
import { seasonOf } from './player/festivals/festival';
import { completeRoles } from './player/role';
import { allServices } from './services/index';

/** Starts a server with every feature that there is. */
export const startGame = (options: ServerOptions): Server => {
  const server = new Server(options, { features, entrance, services: allServices });
  completeRoles(server);
  for (const activity of new Set(server.tables.rows('Server.calendar').map(row => Number(row.activity))))
    if (!seasonOf(server, activity)) server.log(`activity ${activity} of the calendar is left out: no feature holds it`);
  return server;
};
