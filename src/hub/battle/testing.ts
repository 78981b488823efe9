// A stage with everything that the build made, on which a battle can be played by hand.
import { readFileSync } from 'node:fs';
import { assets } from '../../engine/assets';
import { frame } from '../../engine/frame';
import { HeadlessScreen } from '../../engine/HeadlessScreen';
import { createHeadlessHost, type HeadlessHost } from '../../engine/headless';
import { openStage } from '../../engine/stage';
import { type ViewClass, ViewDispatcher } from '../../foundation/ViewDispatcher';
import { UIPackage } from '../../kit/UIPackage';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { newPlayer } from '../../state/model/newPlayer.testing';
import type { ViewName } from '../../vocabulary/views';

const documents = new Map<string, ReturnType<typeof JSON.parse>>();
const read = (path: string) => {
  const known = documents.get(path) ?? JSON.parse(readFileSync(`build/assets/${path}.json`, 'utf8'));
  documents.set(path, known);
  return known;
};

/** Opens a stage with these views, for somebody who has just begun to play. */
export const openBattleStage = async (views: Partial<Record<ViewName, ViewClass>>): Promise<HeadlessHost> => {
  const host = createHeadlessHost();
  openStage(host, new HeadlessScreen());
  await assets.open();
  for (const name of ['CCommon', 'CMemory', 'CCommonBG', 'LyBattleMain', 'LyItemReward']) UIPackage.addPackage(read(`ui/${name}`));
  LocaleData.attach(table => read(`data/${table}`));
  GameServerData.destroyInstance();
  GameServerData.getInstance().on_entergame({ errorcode: 0, info: newPlayer(), time: 0 });
  ViewDispatcher.clear();
  ViewDispatcher.setClasses(views);
  ViewDispatcher.init();
  return host;
};

/** Turns the clock until it is so; files are read between the frames. */
export const until = async (isSo: () => boolean, seconds = 600): Promise<void> => {
  for (let count = 0; !isSo(); count++) {
    if (count > seconds * 60) throw new Error('it never came to that');
    if (count % 10 === 0) await new Promise(setImmediate);
    frame.step();
  }
};
