/**
 * The art of the game. `picture` draws anything that has a name; `addressed` answers what code asks for by address,
 * "ui://PACKAGE/NAME"; `addressNames` lists what a package has to hold for that.
 */
export { addressed, addressNames, standIn } from './addresses';
export { picture, pictureNames } from './catalog';
export type { Picture } from './recipe';
