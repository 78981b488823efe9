/*
 * Builds the server from the caller's options with all features and services, then has
 * completeRoles and completeClans work on it, so whoever starts a game gets it after both.
 */
import { features } from '#generated/features';
import { Server, type ServerOptions } from './core/server';
import { entrance } from './features/entrance/handlers';
import { completeClans } from './player/clans';
import { beginDay } from './player/day';
import { completeRoles } from './player/role';
import { allServices } from './services/index';

/** Starts a server with every feature that there is. */
export const startGame = (options: ServerOptions): Server => {
  const server = new Server(options, { features, entrance, services: allServices, attend: beginDay });
  completeRoles(server);
  completeClans(server);
  return server;
};
