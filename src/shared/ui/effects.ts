import { ResourceManager } from '../../foundation/ResourceManager';
import type { GLoader3D } from '../../kit/GLoader3D';
import type { GObject, Point } from '../../kit/GObject';
import { LocaleData } from '../../state/LocaleData';
import { SPINE_ANI_NAME, UI_EFF_NAME } from '../../vocabulary/constants/resources';
import { BodyPointType } from '../../vocabulary/enums';
import { SpinePlayer } from '../SpinePlayer';

/** Shows an effect or figure of the model table, playing its first animation. */
export const loadSpineEffAndShow = (loader: GLoader3D, effectId: string | number, loop: boolean): void => {
  const { spine, skin } = LocaleData.getModelShowInfo(effectId);
  showSpine(loader, spine, { skin, loop }, () => loader.setScale(1));
};

/** The glow of a cell that is used again and again: one that is there already goes on, and none takes it away. */
export const setGlow = (loader: GLoader3D, effectId: string | undefined): void => {
  if (!effectId) loader.freeSpine();
  else if (loader.content?.data.name !== LocaleData.getModelShowInfo(effectId).spine) loadSpineEffAndShow(loader, effectId, true);
  // What was asked for in between is not wanted any more.
  else loader.wanted++;
};

/** Shows a skeleton by its name. What was asked for since, or freed, wins over what arrives late. */
export const showSpine = (loader: GLoader3D, name: string, { skin = '', loop = true, animation = '' } = {}, shown?: () => void): void => {
  const wanted = ++loader.wanted;
  ResourceManager.loadSpine(data => {
    if (loader.isDisposed || loader.wanted !== wanted) return;
    loader.setSpine(data);
    const { content } = loader;
    content?.setSkin(skin);
    if (!content?.setAnimation(0, animation, loop)) content?.setAnimation(0, content.animations[0]?.name ?? '', loop);
    shown?.();
  }, name);
};

/** The big words on ribbons: received, won, lost. */
const ribbons = {
  got: [UI_EFF_NAME.spine_result, 'stand_gxhd'],
  won: [UI_EFF_NAME.spine_result, 'stand_sl'],
  lost: ['jm_jieshuan_shibai', 'stand'],
} as const;
/** Shows one. The plain one of the layout only stands there when this one can't be had. */
export const showRibbon = (loader: GLoader3D, plain: GObject, word: keyof typeof ribbons): void => {
  const [name, animation] = ribbons[word];
  plain.visible = false;
  showSpine(loader, name, { animation }, () => {
    plain.visible = loader.asset?.texture === undefined;
  });
};

/** Plays something once and clears the place. `done` is not called when something else has taken the place meanwhile. */
export const playOnce = (loader: GLoader3D, spine: string, animation: string = SPINE_ANI_NAME.stand, done?: () => void): void => {
  loader.visible = true;
  new SpinePlayer().loadSpine(
    effect =>
      effect.playAnimation(animation, false, 0, null, () => {
        effect.clearPlayer();
        done?.();
      }),
    loader,
    spine,
  );
};

/** Clouds close over a screen and part again. `reveal` puts it in place behind them. */
export const crossClouds = (loader: GLoader3D, reveal: () => void): void => {
  let isRevealed = false;
  const covered = (): void => {
    if (!isRevealed) reveal();
    isRevealed = true;
  };
  new SpinePlayer().loadSpine(
    clouds =>
      clouds.playAnimation('animation', false, 0, covered, () => {
        covered();
        clouds.clearPlayer();
      }),
    loader,
    UI_EFF_NAME.spine_yunwu_guochang,
  );
};

const bones: Readonly<Record<string, string>> = {
  [BodyPointType.center]: 'center',
  [BodyPointType.top]: 'top',
  [BodyPointType.bullet]: 'bullet',
};

/** Where something fixed to a figure belongs, from its feet; y upwards. */
export const getSkeAniBonePos = (loader: GLoader3D, point: string): Point => {
  const bone = loader.content?.findBone(bones[point] ?? 'bottom');
  return { x: (bone?.worldX ?? 0) * loader.scaleX, y: ((bone?.worldY ?? 0) + loader.lift) * loader.scaleY };
};

/** The pond as it looks at that level. */
export const getDiaoyuSpineName = (level: string | number): string => `diaoyu_${Math.min(Number(level), 16)}jie`;
