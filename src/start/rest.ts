import { assets } from '../engine/assets';
import { clock } from '../engine/clock';
import { report } from '../engine/report';
import { AudioManager } from '../foundation/AudioManager';
import { showSysBox } from '../foundation/flow';
import { loadAll, ResourceManager } from '../foundation/ResourceManager';
import { statics, useViews, type ViewClasses } from '../foundation/views';
import { UIPackage } from '../kit/UIPackage';
import { getItemIconUrl } from '../shared/ui/cells';
import { restartGame } from '../shared/ui/restart';
import { LocaleData } from '../state/LocaleData';
import { getBonuseItemsByBonusesId } from '../state/rewards';
import { FONT_NAME, PACKAGE_FGUIS, RESOURCE_DIR, UI_EFF_NAME } from '../vocabulary/constants/resources';
import { LyMsgBox } from '../vocabulary/constants/ui';
import { StrVal } from '../vocabulary/StrVal';

const loadFont = (name: string): Promise<void> => new Promise(done => ResourceManager.loadFontTTF(name, done));

/** What a newcomer sees first: the hub with its first entries, his own head, and the present that opens as soon as he stands there. */
const firstSeen = (): readonly string[] => {
  const { LyMainPage, CCommon } = PACKAGE_FGUIS;
  const screens = ['LyMainPage', 'LyCreateGift', 'icon_strong', 'activity001'].map(name => `ui://${LyMainPage}/${name}`);
  const present = getBonuseItemsByBonusesId(LocaleData.getPlayerRoot().createBonuses);
  const things = present.flatMap(({ proto }) => [getItemIconUrl(proto), `ui://${CCommon}/daojuku_${proto.quality}`]);
  return [...screens, `ui://${CCommon}/head_js_hero_1_1`, ...things];
};

/** What comes in his first minute: the light around the present, the first catches beside what he wears, and what they make of him. */
const soonSeen = (): readonly string[] => {
  const { LyMainPage, LyGuideDetail, CCommon } = PACKAGE_FGUIS;
  const lights = [UI_EFF_NAME.spine_result, UI_EFF_NAME.spine_result2].map(name => `${RESOURCE_DIR.SPINE_P}${name}/${name}`);
  const shown = [`${LyMainPage}/LyAttachEquip`, `${CCommon}/equipment_robe_1`, `${LyGuideDetail}/FmGuideFifgtPower`];
  const urls = shown.map(name => `ui://${name}`);
  return [...lights, ...UIPackage.atlasesOf([], urls)];
};

const loadPictures = (): Promise<void> =>
  new Promise(done => {
    const atlases = UIPackage.atlasesOf([], firstSeen()).map(path => ({ path, kind: 'texture' as const }));
    loadAll(atlases, () => done());
  });

/** The game can't go on without it; perhaps a new version has just replaced the files. */
const offerRestart = (missing: string, error: unknown): void => {
  report(error);
  const contentText = `资源加载失败：${missing}`;
  // Whoever has pressed already waits behind the busy overlay, which covers other boxes.
  showSysBox({ style: LyMsgBox.STYLE_ONE, contentText, okText: StrVal.COMMON.STR34, callOk: restartGame });
};

/**
 * Tables and packages are parsed when they are first read. The hub reads many of them, and would stand still meanwhile: so it is done
 * before, one at each frame.
 */
const readAhead = (): void => {
  const { DATA, DATA_P, UI_P } = RESOURCE_DIR;
  const read = (path: string): unknown =>
    path.startsWith(UI_P) ? UIPackage.getByName(path.slice(UI_P.length)) : ResourceManager.getResource_Data(path.slice(DATA_P.length));
  const paths = [...Object.values(PACKAGE_FGUIS).map(name => UI_P + name), ...assets.list(DATA)];
  const readNext = (): void => {
    const path = paths.pop();
    // A restart lets everything go.
    if (path === undefined || !ResourceManager.getCacheResource(path)) return;
    try {
      if (!read(path)) throw new Error(`Asset ${path} holds nothing.`);
      clock.callLater(readNext);
    } catch (error) {
      offerRestart(path, error);
    }
  };
  readNext();
};

/** Ends when every screen can be opened; without them the hub never comes. */
const loadScreens = (): Promise<void> =>
  new Promise(done => {
    if (rest.readScreens)
      rest
        .readScreens()
        .then(useViews)
        .then(done, error => offerRestart('界面', error));
    else done();
  });

let hub: Promise<void> | undefined;

/** What the login can do without. It comes while the player looks at it, one after the other, the most urgent first. */
export const rest = {
  /** Brings the screens behind the login, when they are not there from the beginning. */
  readScreens: undefined as (() => Promise<ViewClasses>) | undefined,

  /** When texts can hold any letter: those that others have written wait for it. */
  letters: Promise.resolve(),

  /** When all is there that a newcomer soon waits for, and the line is free for the rest. */
  firstMinute: Promise.resolve(),

  loadLetters(): void {
    rest.letters = loadFont(FONT_NAME.COMMON);
  },

  /**
   * Ends when the hub can be shown as it is meant; the letters of its titles have come with the first ones. Begins when it is first
   * called: its pictures come many at a time, and the login's own questions to the server would wait behind them.
   */
  loadHub(): Promise<void> {
    if (hub) return hub;
    readAhead();
    hub = rest.letters.then(async () => void (await Promise.all([loadScreens(), loadPictures()])));
    rest.firstMinute = hub.then(() => {
      statics('LyMainPage')?.prepareLake();
      return assets.preload(soonSeen());
    });
    void rest.firstMinute
      .then(() => loadFont(`${FONT_NAME.COMMON}_Bold`))
      // The doors behind the hub's buttons.
      .then(() => assets.preload(UIPackage.atlasesOf([PACKAGE_FGUIS.LyMainPage], [])))
      .then(() => loadFont(FONT_NAME.ART_BIG))
      .then(AudioManager.preload)
      .then(() => assets.preload(assets.list(RESOURCE_DIR.UI)));
    return hub;
  },
};
