/** What stories reach of the client. It is bundled once a run, and set up anew for each game, since its singletons live in it. */
export { assets } from '../../src/engine/assets';
export { clock } from '../../src/engine/clock';
export { frame } from '../../src/engine/frame';
export { HeadlessScreen } from '../../src/engine/HeadlessScreen';
export { createHeadlessHost } from '../../src/engine/headless';
export { openStage } from '../../src/engine/stage';
export { GameServer } from '../../src/foundation/GameServer';
export { startGame } from '../../src/foundation/startGame';
export * as ui from '../../src/foundation/UtilsUI';
export { ViewDispatcher } from '../../src/foundation/ViewDispatcher';
export { ViewLayer } from '../../src/foundation/ViewLayer';
export { close, open, openAbove, openAnother, opened, statics, update } from '../../src/foundation/views';
export { Probe } from '../../src/probe';
export { GameServerData } from '../../src/state/GameServerData';
export { LocaleData } from '../../src/state/LocaleData';
export { LocaleUser } from '../../src/state/LocaleUser';
export { PointRedData } from '../../src/state/PointRedData';
export { views } from '../../src/views';
