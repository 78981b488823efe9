/** A page with one battle on it, whose clock is turned from outside. */
import { assets } from '../../../src/engine/assets';
import { createBrowserHost } from '../../../src/engine/browser';
import { frame } from '../../../src/engine/frame';
import { PixiScreen } from '../../../src/engine/PixiScreen';
import { openStage } from '../../../src/engine/stage';
import { LocaleUser } from '../../../src/foundation/LocaleUser';
import { ResourceManager } from '../../../src/foundation/ResourceManager';
import { ViewDispatcher } from '../../../src/foundation/ViewDispatcher';
import { close, open, openAbove, opened } from '../../../src/foundation/views';
import { LyBattleDetail } from '../../../src/hub/battle/LyBattleDetail';
import { LyBattleMain } from '../../../src/hub/battle/LyBattleMain';
import { LyBattleResult } from '../../../src/hub/battle/LyBattleResult';
import type { BattleParams } from '../../../src/hub/battle/launch';
import { recordedBattle } from '../../../src/hub/battle/report.testing';
import { FmWait } from '../../../src/shared/frames/FmWait';
import { GameServerData } from '../../../src/state/GameServerData';
import { LocaleData } from '../../../src/state/LocaleData';
import { newPlayer } from '../../../src/state/model/newPlayer.testing';
import { BATTLE_TYPE } from '../../../src/vocabulary/constants/battle';
import { FONT_NAME } from '../../../src/vocabulary/constants/resources';
import { FIELD_SV } from '../../../src/vocabulary/constants/settings';

openStage(createBrowserHost(), await PixiScreen.open());
await assets.open();
ResourceManager.init();
ResourceManager.loadAllFontTTF();

/** Nothing moves but by hand, and files arrive between frames. */
const settle = async (isSo: () => boolean): Promise<void> => {
  // The 4 ms are real time, in which files can arrive; the step then lets the game go on with
  // them. There is no limit here: a condition that never comes true keeps the page waiting for
  // good.
  while (!isSo()) {
    await new Promise(resolve => setTimeout(resolve, 4));
    frame.step();
  }
};
/**
 * Makes a promise of a callback. If `done` is called at once, no frame is stepped at all.
 */
const load = async (begin: (done: () => void) => void): Promise<void> => {
  let isDone = false;
  begin(() => {
    isDone = true;
  });
  await settle(() => isDone);
};
/**
 * All tables are read before the game asks for the first, because the lookup given to LocaleData
 * answers at once and cannot wait. The keys are full paths, so the lookup puts `data/` before the
 * name.
 */
const tables = new Map<string, ReturnType<typeof JSON.parse>>();
for (const path of assets.list('data'))
  await load(done =>
    assets.load(path, 'table', asset => {
      tables.set(path, asset?.read());
      done();
    }),
  );
LocaleData.attach(table => tables.get(`data/${table}`));
for (const font of [FONT_NAME.COMMON, FONT_NAME.ART_BIG]) await load(done => ResourceManager.loadFontTTF(font, done));
for (const name of ['CCommon', 'CCommonBG', 'CMemory', 'LyBattleMain', 'LyItemReward'])
  await load(done => ResourceManager.loadUiPackage(done, name, true));

const info = newPlayer();
info.base.character = 1;
info.base.phase = 3;
info.activation = { sys: [14, 41].map(id => ({ id, take: 1, finish: 1 })) };
GameServerData.getInstance().on_entergame({ errorcode: 0, info, time: 0 });
ViewDispatcher.init();
ViewDispatcher.setClasses({ FmWait, LyBattleMain, LyBattleResult, LyBattleDetail });

/** Opens a battle at that speed and runs until its first round. */
const begin = async (speed: number, params: Partial<BattleParams> = {}): Promise<void> => {
  // The speed goes in before the battle opens, and as text: 2 becomes '2'.
  LocaleUser.setUser(FIELD_SV.BATTLE_SPEED, `${speed}`);
  // A battle from an earlier call is closed first, so that one page can run several, one after
  // another, at different speeds.
  close('LyBattleMain');
  // `params` comes last and replaces whole entries: a caller who gives `resultParams` has to bring
  // the battle, the bonuses and the type himself.
  open('LyBattleMain', {
    img_battle: 'bg_bridge',
    resultParams: { battleResult: recordedBattle(), bonuseString: '2,24000;1,120001,12;1,120002,1', typeInfo: { type: BATTLE_TYPE.STAGE } },
    ...params,
  });
  await settle(() => opened('LyBattleMain')?.parts.group_main.parts.label_break.text !== '');
};

/** Milliseconds of script for each frame of so many, in order of length. The graphics card gets its time between them. */
const measure = async (frames: number): Promise<number[]> => {
  const times: number[] = [];
  for (let count = 0; count < frames; count++) {
    await new Promise(resolve => setTimeout(resolve, 4));
    const start = performance.now();
    frame.step();
    times.push(performance.now() - start);
  }
  // Shortest first: of 100 frames, index 50 is about the middle and index 99 the slowest.
  return times.sort((one, other) => one - other);
};

// Comes last, after every await above: whoever waits for `globalThis.battle` finds tables, fonts,
// packages and the player in place.
Object.assign(globalThis, { battle: { frame, open, openAbove, close, opened, begin, measure } });
