/** The whole game in a page whose clock is turned from outside: it opens every view, one after the other. */
import { createBrowserHost } from '../../../src/engine/browser';
import { clock } from '../../../src/engine/clock';
import { frame } from '../../../src/engine/frame';
import { PixiScreen } from '../../../src/engine/PixiScreen';
import { openStage } from '../../../src/engine/stage';
import { ViewDispatcher } from '../../../src/foundation/ViewDispatcher';
import { close, open } from '../../../src/foundation/views';
import { Probe } from '../../../src/probe';
import { GameServer } from '../../../src/shared/GameServer';
import { UtilsUI } from '../../../src/shared/UtilsUI';
import { startGame } from '../../../src/start/startGame';
import { GameServerData } from '../../../src/state/GameServerData';
import { LocaleData } from '../../../src/state/LocaleData';
import { views } from '../../../src/views';
import type { ViewName } from '../../../src/vocabulary/views';
import { isVisited, openingsOf } from '../../play/openings';
import { pictureBytes } from './textures';

/**
 * These stay open between two visits; shut closes whatever else is there.
 */
const home: readonly string[] = ['BmGameBack', 'LyMainPage'];

const host = createBrowserHost();
/** The sounds that lie there decoded. */
const clips: WeakRef<AudioBuffer>[] = [];
/**
 * Wrapped before openStage gets the host, so that clips are noted from the start. The references
 * are weak, so counting a clip does not keep it in memory.
 */
const { decode } = host.audio;
host.audio.decode = async (file, bytes) => {
  const clip = await decode(file, bytes);
  if (clip.source instanceof AudioBuffer) clips.push(new WeakRef(clip.source));
  return clip;
};
const soundBytes = (): number =>
  clips.reduce((sum, clip) => {
    // A clip that has been collected counts as nothing. Samples are 4-byte floats: a second of
    // stereo at 48000 Hz makes 4 * 48000 * 2 = 384000 bytes.
    const { length = 0, numberOfChannels = 0 } = clip.deref() ?? {};
    return sum + 4 * length * numberOfChannels;
  }, 0);

openStage(host, await PixiScreen.open());
const player = new Probe();

/** Runs so long and draws what is there then. Files and answers arrive between the steps, most of them in the first second. */
const run = async (ms: number): Promise<void> => {
  for (let passed = 0; passed < ms; ) {
    // The last step is cut to fit: 7000 ms make ten steps of 100, then 2500, 2500 and 1000.
    const step = Math.min(passed < 1000 ? 100 : 2500, ms - passed);
    frame.follow(step, false);
    passed += step;
    // A short pause in real time, without which files and answers could not arrive between the
    // steps.
    await new Promise(resolve => setTimeout(resolve, 5));
  }
  frame.draw();
};
const until = async (what: ViewName | (() => unknown), ms = 30_000): Promise<void> => {
  const isSo = typeof what === 'string' ? () => player.views().includes(what) : what;
  // The limit counts on the engine's clock, not in real time. The condition is looked at first, so
  // what is already there returns at once.
  for (const end = clock.now + ms; !isSo(); await run(100))
    if (clock.now > end) throw new Error(`${what}: not within ${ms} ms. Open are: ${player.views().join(', ')}`);
};
const shut = (): void => {
  for (const view of ViewDispatcher.getViews()) if (!home.includes(view.getViewCtor())) close(view.getViewCtor());
};

/** Opens every view once, within that time. */
const visitAll = async (ms: number): Promise<void> => {
  const openings = openingsOf({ client: { LocaleData, UtilsUI, GameServerData, GameServer }, until });
  const names = (Object.keys(views) as ViewName[]).filter(isVisited);
  for (const name of names) {
    const opening = Reflect.get(openings, name);
    const record = await opening?.();
    // An opening that yields undefined has its view passed over. A view without an opening is
    // opened with undefined as its record.
    if (opening && record === undefined) continue;
    open(name, record as never);
    // Every name gets an equal share: 60000 ms over 100 names leave 600 ms for each.
    await run(ms / names.length);
    shut();
    await run(100);
  }
};

// Not awaited: the game's time is turned by run, which is only handed out below.
startGame(views).catch(console.error);
Object.assign(globalThis, { player, game: { run, until, visitAll, soundBytes, pictureBytes } });
