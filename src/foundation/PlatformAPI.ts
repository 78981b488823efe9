/** What lies around the game, as one group: start-up, login, servers, the platform's commands, the switches of this build. */
export * as PlatformAPI from './platform';
