import { assets } from '../../engine/assets';
import { UIPackage } from '../../kit/UIPackage';
import { FONT_NAME, PRELOAD_FGUIS, RESOURCE_DIR } from '../../vocabulary/constants/resources';
import { AudioManager } from '../AudioManager';
import { loadAll, ResourceManager } from '../ResourceManager';

const loadFont = (name: string): Promise<void> => new Promise(done => ResourceManager.loadFontTTF(name, done));

const loadPictures = (): Promise<void> =>
  new Promise(done => {
    const atlases = UIPackage.atlasesOf(PRELOAD_FGUIS).map(path => ({ path, kind: 'texture' as const }));
    loadAll(atlases, () => done());
  });

/** What the login can do without. It comes while the player looks at it, one after the other, the most urgent first. */
export const rest = {
  /** When texts can hold any letter: those that others have written wait for it. */
  letters: Promise.resolve(),
  /** When the hub can be shown as it is meant. */
  all: Promise.resolve(),

  load(): void {
    rest.letters = loadFont(FONT_NAME.COMMON);
    rest.all = rest.letters
      .then(loadPictures)
      .then(() => loadFont(`${FONT_NAME.COMMON}_Bold`))
      .then(() => loadFont(FONT_NAME.ART_BIG));
    void rest.all.then(AudioManager.preload).then(() => assets.preload(RESOURCE_DIR.UI));
  },
};
