/**
 * Everything around the game: start-up, login, servers, the platform's commands, the switches of this build. One record for tests;
 * the game imports the functions by name from `platform`.
 */
export * as PlatformAPI from './platform';
