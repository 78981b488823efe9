/** What the screens of supreme treasures ask of the player's record and the tables. */
import type { GoldFingerAbility, GoldFingerList } from '#generated/tables';
import type { GLoader } from '../../kit/GLoader';
import type { GLoader3D } from '../../kit/GLoader3D';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { owned } from '../../shared/ui/bag';
import { showSpine } from '../../shared/ui/effects';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { mostStars, starCost } from '../../tables/marvels';
import { GOLDFINGER_TYPE } from '../../vocabulary/constants/items';
import { UI_EFF_NAME } from '../../vocabulary/constants/resources';

/** Its stars; none while somebody else has it. */
export const starsOf = (id: number | string): number | undefined => GameServerData.getInstance().getGoldFingerRecord(id)?.level;

/** The next one to be won. */
export const nextMarvel = (): GoldFingerList | undefined => LocaleData.getGoldFingerItems().find(({ id }) => starsOf(id) === undefined);

/** What a treasure can do with so many stars, each kind as the highest of them has it. */
export const abilitiesAt = (id: number | string, stars: number): Map<string, GoldFingerAbility> => {
  const abilities = new Map<string, GoldFingerAbility>();
  for (let level = 0; level <= stars; level++) {
    const ability = LocaleData.getGoldFingerLevelItem(id, level);
    if (ability) abilities.set(ability.functionType, ability);
  }
  return abilities;
};

/** What the player does himself, so many times a day, and the screen for it. */
export const activeKinds = [
  [GOLDFINGER_TYPE.PETREPLACE, 'LyGoldFingerPetSel'],
  [GOLDFINGER_TYPE.ELITEREPLACE, 'LyGoldFingerEliteSel'],
  [GOLDFINGER_TYPE.EQUIP, 'LyGoldFingerEquipSel'],
  [GOLDFINGER_TYPE.SKILLATTR, 'LyGoldFingerTheurgySel'],
] as const;

export const usesLeft = (ability: GoldFingerAbility): number =>
  LocaleData.getGoldFingerLevelItemMax(ability) - GameServerData.getInstance().getGoldFingerLevelItemCount(ability.functionType);

export const canRise = (id: number | string): boolean => {
  const stars = starsOf(id);
  const root = LocaleData.getGoldFingerRoot();
  return stars !== undefined && stars < mostStars && owned(root.upgradeItem) >= starCost(root, stars);
};

export const canBeUsed = (id: number | string): boolean => {
  const stars = starsOf(id);
  if (stars === undefined) return false;
  const abilities = abilitiesAt(id, stars);
  return activeKinds.some(([kind]) => {
    const ability = abilities.get(kind);
    return ability !== undefined && usesLeft(ability) > 0;
  });
};

/** Gold up to so many. */
export const lightStars = (stars: readonly GLoader[], lit: number): void => {
  stars.forEach((star, place) => {
    star.grayed = place >= lit;
  });
};

/** Black is enough, red is not. */
export const blackOrRed = 3;

/** The treasure itself, as large as its place has it. One that is there already goes on. */
export const showMarvel = (loader: GLoader3D, { spineName }: GoldFingerList): void => {
  if (loader.content?.data.name !== spineName) new SpinePlayer().loadSpine(null, loader, spineName);
};

interface Splendour {
  readonly loader_spine_bj: GLoader3D;
  readonly loader_spine_frame: GLoader3D;
  readonly loader_spine_star: GLoader3D;
}

/** The light around a treasure. */
export const showSplendour = (parts: Splendour, ground: string = UI_EFF_NAME.spine_fabaochouqu_bj): void => {
  showSpine(parts.loader_spine_bj, ground);
  showSpine(parts.loader_spine_frame, UI_EFF_NAME.spine_fabaochouqu);
  showSpine(parts.loader_spine_star, UI_EFF_NAME.spine_fabaochouqu_star);
};

export const nameUrl = ({ iconName }: GoldFingerList, isLong = false): string => `ui://LyGoldFinger/${iconName}${isLong ? '_2' : ''}`;
