import type { Pet } from '#generated/messages';
import { stringFormat } from '../../foundation/helpers/text';
import { openAbove } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { GLoader3D } from '../../kit/GLoader3D';
import type { Parts } from '../../kit/parts';
import { series } from '../../kit/series';
import { LocaleData } from '../../state/LocaleData';
import { single } from '../../tables/find';
import { StrVal } from '../../vocabulary/StrVal';
import { SpinePlayer, spineNameOf } from '../SpinePlayer';
import { anchorOf } from './places';

interface BuffCell extends Parts {
  readonly title: { readonly kind: 'text' };
  readonly label_level: { readonly kind: 'text' };
  readonly img_quality: { readonly kind: 'loader' };
  readonly group_level: { readonly kind: 'group' };
  readonly img_wenhao: { readonly kind: 'image' };
  readonly img_add: { readonly kind: 'image' };
}

/** Edge of a buff's name, by its quality. */
const edges: Readonly<Record<string, number>> = { 1: 0x2045a4, 2: 0x6a388a, 3: 0xa45120 };

/** Shows a pet's buff. A tap explains it. */
export const onPetQualityItem = (cell: GComponent<BuffCell>, buffData: { readonly buffId: number; readonly buffLevel: number }): void => {
  const { title, label_level, img_quality, group_level, img_wenhao, img_add } = cell.parts;
  const buff = single(LocaleData.getPetBuffById(buffData.buffId));
  title.text = buff?.buffName ?? '';
  title.strokeColor = edges[buff?.buffQuality ?? ''] ?? null;
  label_level.text = buffData.buffLevel;
  img_quality.url = buff ? `ui://CCommon/frame_fangkuaidi${buff.buffQuality}` : '';
  group_level.visible = true;
  img_wenhao.visible = false;
  img_add.visible = false;
  cell.touchable = true;
  cell.setClick(() => openAbove('LyPetBuffTips', { buffData, ...anchorOf(cell) }));
};

type Place = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8;
type Passives = { readonly [K in `group_buff${Place}`]: { readonly kind: 'box'; readonly parts: BuffCell } };
/** The first four places are the pet's own, the others those of its soul. */
const ownPlaces = 4;

/** The place of a passive that is still to come. */
export const showNoPassive = (cell: GComponent<BuffCell>): void => {
  const { title, img_quality, group_level, img_wenhao, img_add } = cell.parts;
  title.text = '';
  img_quality.url = 'ui://CCommon/frame_fangkuaidi0';
  group_level.visible = false;
  img_wenhao.visible = true;
  img_add.visible = false;
  cell.touchable = false;
  cell.setClick(undefined);
};

/** Shows what a pet can do by itself and by its soul. */
export const showPetPassives = (strip: GComponent<Passives>, { buffSkill, soulSkill }: Pick<Pet, 'buffSkill' | 'soulSkill'>): void => {
  series(strip, 'group_buff').forEach((cell, place) => {
    const passive = place < ownPlaces ? buffSkill[place] : soulSkill[place - ownPlaces];
    if (passive?.buffId) onPetQualityItem(cell, passive);
    else showNoPassive(cell);
  });
};

type Stars = { readonly [K in `img_star${1 | 2 | 3 | 4 | 5}`]: { readonly kind: 'loader' } };
const starsOfTier = 5;

/** One star for each pet that it took in. After five they begin anew in the next colour. */
export const showPetStars = (strip: GComponent<Stars>, devourLevel: number, size: 'star' | 'starSmall' = 'star'): void => {
  const tier = Math.floor(devourLevel / starsOfTier);
  series(strip, 'img_star').forEach((star, place) => {
    const shown = place < devourLevel % starsOfTier ? tier : tier - 1;
    star.visible = shown >= 0;
    star.url = shown >= 0 ? `ui://LyPet/${size}_${shown}` : '';
  });
};

/** How high people are drawn, and pets. */
const personHeight = 250;
const petHeight = 140;

/** A pet in its place. One whose soul has taken a human shape is no larger than it was. */
export const showPetFigure = (loader: GLoader3D, model: string, player = new SpinePlayer()): void => {
  const isPet = spineNameOf(LocaleData.getModelShowInfo(model)).startsWith('cw_');
  player.loadSpineByModelId(
    ({ spineSke }) => {
      if (spineSke && !isPet) spineSke.node.scaleX = spineSke.node.scaleY = petHeight / personHeight;
    },
    loader,
    model,
  );
};

type Face = {
  readonly img_icon: { readonly kind: 'loader' };
  readonly img_quality: { readonly kind: 'loader' };
  readonly label_level: { readonly kind: 'text' };
  readonly group_star: { readonly kind: 'box'; readonly parts: Stars };
  readonly group_isLock: { readonly kind: 'group' };
  readonly group_summonPet: { readonly kind: 'group' };
};

export const petPortrait = (protoId: string | number): string => {
  const modelId = single(LocaleData.getPetProto(protoId))?.modelId ?? '';
  return `ui://CCommon/${LocaleData.getModelShowInfo(modelId).icon_square}`;
};

/** A pet's picture with its level and stars. Whether it is locked or at the player's side is told only where `marks` are given. */
export const showPetFace = (
  cell: GComponent<Face>,
  { protoId, level, devourLevel }: Pick<Pet, 'protoId' | 'level' | 'devourLevel'>,
  marks: { readonly isSummoned: boolean; readonly isLocked: boolean } = { isSummoned: false, isLocked: false },
): void => {
  const { img_icon, img_quality, label_level, group_star, group_isLock, group_summonPet } = cell.parts;
  img_icon.url = petPortrait(protoId);
  img_quality.url = `ui://CCommon/frame${single(LocaleData.getPetProto(protoId))?.quality}`;
  label_level.text = stringFormat(StrVal.LYPET.STR9, [level]);
  showPetStars(group_star, devourLevel, 'starSmall');
  group_summonPet.visible = marks.isSummoned;
  group_isLock.visible = marks.isLocked;
};
