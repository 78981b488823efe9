/** Everything around the game: start-up, login, servers, the platform's commands, the switches of this build. */
export * as PlatformAPI from './platform';
