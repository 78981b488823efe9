import { assets } from '../../engine/assets';
import { clock } from '../../engine/clock';
import { report } from '../../engine/report';
import { UIPackage } from '../../kit/UIPackage';
import { FONT_NAME, PRELOAD_FGUIS, RESOURCE_DIR } from '../../vocabulary/constants/resources';
import { LyMsgBox } from '../../vocabulary/constants/ui';
import { StrVal } from '../../vocabulary/StrVal';
import { AudioManager } from '../AudioManager';
import { loadAll, ResourceManager } from '../ResourceManager';
import { showMsgBox } from '../ui/flow';
import { restartGame } from '../ui/restart';

const loadFont = (name: string): Promise<void> => new Promise(done => ResourceManager.loadFontTTF(name, done));

/** What a newcomer sees first. All heads of players lie together: one brings his own. */
const firstSeen = ['ui://LyMainPage/LyMainPage', 'ui://LyMainPage/LyCreateGift', 'ui://CCommon/head_js_hero_1_1'];

const loadPictures = (): Promise<void> =>
  new Promise(done => {
    const atlases = UIPackage.atlasesOf(PRELOAD_FGUIS, firstSeen).map(path => ({ path, kind: 'texture' as const }));
    loadAll(atlases, () => done());
  });

/**
 * Tables are parsed when they are first read. The hub reads nearly all of them, and would stand still meanwhile: so it is done before,
 * one at each frame. The game can't go on with a broken one; perhaps a new version has just replaced the files.
 */
const readTables = (): void => {
  const paths = [...assets.list(RESOURCE_DIR.DATA)];
  const readNext = (): void => {
    const path = paths.pop();
    const table = path === undefined ? undefined : ResourceManager.getCacheResource(path);
    if (table?.kind !== 'table') return;
    try {
      table.read();
      clock.callLater(readNext);
    } catch (error) {
      report(error);
      const contentText = `资源加载失败：${path}`;
      showMsgBox({ style: LyMsgBox.STYLE_ONE, contentText, okText: StrVal.COMMON.STR34, callOk: restartGame });
    }
  };
  readNext();
};

let hub: Promise<void> | undefined;

/** What the login can do without. It comes while the player looks at it, one after the other, the most urgent first. */
export const rest = {
  /** When texts can hold any letter: those that others have written wait for it. */
  letters: Promise.resolve(),

  loadLetters(): void {
    rest.letters = loadFont(FONT_NAME.COMMON);
  },

  /**
   * Ends when the hub can be shown as it is meant; the letters of its titles have come with the first ones. Begins when it is first
   * called: its pictures come many at a time, and the login's own questions to the server would wait behind them.
   */
  loadHub(): Promise<void> {
    if (hub) return hub;
    readTables();
    hub = rest.letters.then(loadPictures);
    void hub
      .then(() => loadFont(`${FONT_NAME.COMMON}_Bold`))
      .then(() => loadFont(FONT_NAME.ART_BIG))
      .then(AudioManager.preload)
      .then(() => assets.preload(RESOURCE_DIR.UI));
    return hub;
  },
};
