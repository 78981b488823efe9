/*
 * Fades in the first screen while tables, schema and UI packages load, and moves on when both are
 * finished. Each load reports to one counter in #load, which drives the bar. When all have
 * succeeded, the font and the textures of the login packages follow, and then the second gate
 * opens. A single failure keeps that gate shut and leaves the player a button that restarts the
 * game. The request for update data runs alongside, and no gate waits for it.
 */
import { assets } from '../engine/assets';
import { AudioManager } from '../foundation/AudioManager';
import { FguiGTween } from '../foundation/FguiGTween';
import { LocaleUser } from '../foundation/LocaleUser';
import { tumoMd } from '../foundation/platform/extras';
import { machine } from '../foundation/platform/machine';
import { postSdkPointData, requestUpdateEarly, requestUpdateServerData } from '../foundation/platform/services';
import { isSaleOffBranch01ShowImg } from '../foundation/platform/updateDocument';
import { loadAll, ResourceManager } from '../foundation/ResourceManager';
import { open, openBehind } from '../foundation/views';
import { UIConfig } from '../kit/UIConfig';
import { UIPackage } from '../kit/UIPackage';
import { GameServer } from '../shared/GameServer';
import { restartGame } from '../shared/ui/restart';
import { ViewLayer } from '../shared/ViewLayer';
import {
  AUDIO_SOURCE_FGUICOMMOM_CLICK,
  FONT_NAME,
  LOGIN_FGUIS,
  PACKAGE_FGUIS,
  RESOURCE_DIR,
  SPROTO_FILE,
} from '../vocabulary/constants/resources';
import { FIELD_SV } from '../vocabulary/constants/settings';
import { GAME_POINT, TUMO_TRACKID } from '../vocabulary/enums';
import { StrVal } from '../vocabulary/StrVal';
import type ui from './LyLogo.ui';
import { rest } from './rest';

/** The first thing that players see. Behind it everything is loaded that the game takes for granted. */
export class LyLogo extends ViewLayer<typeof ui> {
  /** Its package comes before all others. */
  static readonly resName = 'LyLogo';

  /** What still has to happen before the game goes on: the logo has been seen, everything is loaded. */
  #gates = 2;

  override getIsSafeMask(): boolean {
    return false;
  }

  onViewCreate(): void {
    const { btn_clear, btn_retry, label_text, logo_addiction } = this.parts;
    btn_clear.visible = false;
    btn_retry.visible = false;
    btn_retry.onClick(restartGame);
    label_text.text = StrVal.LYLOGOUPDATE.STR101;
    logo_addiction.alpha = 0;
    // The fade and the pause after it take about 1.3 seconds, so the picture is seen that long
    // even when loading is quicker.
    FguiGTween.new(logo_addiction)
      .to(0.3, { alpha: 1 })
      .delay(1)
      .call(() => this.#pass())
      .start();
    postSdkPointData(TUMO_TRACKID.LOADRES_BEGIN);
    this.#load();
    if (machine.tumo) this.#askWhatToShow();
    else requestUpdateEarly();
    tumoMd(GAME_POINT.LOADING_BEG);
  }

  /**
   * The two gates may open in either order, but each only once: 2 becomes 1, then 0, and just the
   * step to 0 goes on.
   */
  #pass(): void {
    if (--this.#gates === 0) this.#goOn();
  }

  /** Loads tables, schema and packages all at once. */
  #load(): void {
    const tables = assets.list(RESOURCE_DIR.DATA);
    const packages = Object.values(PACKAGE_FGUIS);
    // The 1 stands for the schema, which is loaded apart from the tables.
    const total = tables.length + 1 + packages.length;
    let loaded = 0;
    const missing: string[] = [];
    // Waits for every answer, good or bad, before it decides. With 10 tables and 4 packages the
    // total is 15; if one fails, the bar stops at 14 / 15, about 93, and the retry is offered
    // after the last answer.
    const count = (name: string, isLoaded: boolean) => {
      if (isLoaded) loaded++;
      else {
        console.warn('预加载资源失败->', name);
        missing.push(name);
      }
      this.parts.bar_loading.value = (loaded / total) * 100;
      if (loaded === total) this.#dressLogin();
      else if (loaded + missing.length === total) this.#offerRetry(missing);
    };
    for (const path of tables)
      ResourceManager.getResourceAsync(
        table => {
          // The table is cached before it is counted, because the last count starts the next step
          // at once. The schema below keeps the same order.
          if (table) ResourceManager.setCacheResource(path, table);
          count(path, table !== undefined);
        },
        path,
        'table',
      );
    ResourceManager.getResourceAsync(
      schema => {
        if (schema) GameServer.loadSproto(schema.bytes);
        count(SPROTO_FILE, schema !== undefined);
      },
      SPROTO_FILE,
      'bytes',
    );
    // A package reports null when nothing went wrong, so null counts as loaded.
    for (const name of packages) ResourceManager.loadUiPackage(failure => count(name, failure === null), name, !LOGIN_FGUIS.has(name));
  }

  /** The next screens would begin as black holes, in other letters. */
  #dressLogin(): void {
    // The atlases can be listed only now, when the login packages themselves are loaded.
    const atlases = UIPackage.atlasesOf(LOGIN_FGUIS).map(path => ({ path, kind: 'texture' as const }));
    // One after the other: first the font, then the atlases, and only then #loaded.
    ResourceManager.loadFontTTF(FONT_NAME.ART_BIG, () => loadAll(atlases, () => this.#loaded()), 'first');
  }

  /** Perhaps a new version has just replaced the files: a fresh start finds them. */
  #offerRetry(missing: readonly string[]): void {
    // Names just the first failure; the console has all of them.
    this.parts.label_text.text = `资源加载失败：${missing[0]}`;
    this.parts.btn_retry.visible = true;
  }

  #loaded(): void {
    postSdkPointData(TUMO_TRACKID.LOADRES_END);
    tumoMd(GAME_POINT.LOADING_END);
    this.#pass();
  }

  /** A host of mini games may not want the logo. */
  #askWhatToShow(): void {
    const { img_logo, label_text } = this.parts;
    // Hidden until the answer is there, so that a logo which isn't wanted doesn't flash up. If the
    // request fails it stays hidden, while loading goes on.
    img_logo.visible = false;
    requestUpdateServerData(isDone => {
      // The game may have moved on before the answer comes, and then the parts must not be
      // touched.
      if (this.isDisposed) return;
      if (isDone) img_logo.visible = isSaleOffBranch01ShowImg();
      else label_text.text = 'Get Update Fail!';
    });
  }

  /**
   * Runs once, after both gates. The sound settings are applied before the next screen opens, and
   * this layer closes last, so that there is something on the stage all the time.
   */
  #goOn(): void {
    rest.loadLetters();
    UIConfig.buttonSound = `ui://${PACKAGE_FGUIS.CMemory}/${AUDIO_SOURCE_FGUICOMMOM_CLICK}`;
    applySound();
    openBehind('BmGameBack');
    open('LyLogoUpdate');
    this.close();
  }
}

/** Music and sounds as the player left them; both are on at first. */
const applySound = (): void => {
  // A setting that was never stored is written as '1' and counts as on. After that only '1' means
  // on; a stored '0' gives false.
  const isOn = (key: string): boolean => {
    const stored = LocaleUser.getGlobal(key);
    if (!stored) {
      LocaleUser.saveGlobal(key, '1');
    }
    return (stored || '1') === '1';
  };
  // Without a stored volume it is 100, and unlike the switches above this default isn't written
  // back.
  const volume = (key: string): number => Number(LocaleUser.getGlobal(key) ?? '100');
  AudioManager.setBGMEnabled(isOn(FIELD_SV.AUDIO_BGM_ENABLED));
  AudioManager.setEFTEnabled(isOn(FIELD_SV.AUDIO_EFT_ENABLED));
  AudioManager.setALLVolume(volume(FIELD_SV.AUDIO_ALL_VOLUME));
  AudioManager.setBGMVolume(volume(FIELD_SV.AUDIO_BGM_VOLUME));
  AudioManager.setEFTVolume(volume(FIELD_SV.AUDIO_EFT_VOLUME));
};
