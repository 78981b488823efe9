/*
 * Draws a rider on his mount, with or without a pet beside him, from the looks on a player card.
 * The player's own card and pet go through the same path as anybody else's: the rider is handed on
 * to one function, while the pet's loader is filled or emptied here. Each component keeps one
 * rider player, held in a shared map, so later calls for the same place reach the player that
 * already draws there.
 */
import type { PlayerCard } from '#generated/messages';
import type { GComponent } from '../../kit/GComponent';
import type { GLoader3D } from '../../kit/GLoader3D';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import type { modelShowInfo } from '../../tables/accessors/looks';
import { single } from '../../tables/find';
import { SPINE_ANI_NAME } from '../../vocabulary/constants/resources';
import { type RiderParts, SpineRoldMountPlayer } from '../SpineRoldMountPlayer';
import { showSpine } from './effects';

type RiderLook = Pick<PlayerCard, 'character' | 'phase' | 'appearance' | 'avatar' | 'mountType' | 'mountSkin'>;
type Look = RiderLook & {
  /** Which pet stands beside him. */
  readonly petProtoId?: number | undefined;
};

interface Stage {
  readonly group_spine_ram: GComponent<RiderParts>;
  readonly loader_spine_pet: GLoader3D;
}

/**
 * Keyed weakly, so an entry doesn't keep a component alive that nothing else holds.
 */
const riders = new WeakMap<GComponent<RiderParts>, SpineRoldMountPlayer>();

/** Somebody on his mount. What is shown already stays as it is. Who is no player brings his own `model`. */
export const showRider = (place: GComponent<RiderParts>, look: RiderLook, model?: modelShowInfo): SpineRoldMountPlayer => {
  const { character = 1, phase = 1, appearance, avatar, mountType = 0, mountSkin = 0 } = look;
  const rider = riders.get(place) ?? new SpineRoldMountPlayer(place);
  riders.set(place, rider);
  // A given `model` replaces only the lookup of the figure; the mount still comes from `look`,
  // where a missing type and skin count as 0.
  return rider
    .loadSpineRole(model ?? LocaleData.getCharShowResInfo(character, phase, appearance, avatar))
    .loadSpineMount(LocaleData.getMountShowResInfo(mountType, mountSkin));
};

/** The same with the pet at his side. */
export const showFigure = ({ group_spine_ram, loader_spine_pet }: Stage, look: Look, model?: modelShowInfo): SpineRoldMountPlayer => {
  const rider = showRider(group_spine_ram, look, model);
  const { petProtoId } = look;
  // An id of 0 counts as no pet, just like a missing one.
  const pet = petProtoId ? single(LocaleData.getPetProto(petProtoId)) : undefined;
  if (!pet) {
    // The place may still show the pet of an earlier look, so it has to be emptied.
    loader_spine_pet.freeSpine();
    return rider;
  }
  const { spine, skin } = LocaleData.getModelShowInfo(pet.modelId);
  // A skeleton of the same name stays, so calling this again doesn't start the pet's animation
  // anew.
  if (loader_spine_pet.content?.data.name !== spine) showSpine(loader_spine_pet, spine, { skin, animation: SPINE_ANI_NAME.stand });
  return rider;
};

/** The player as others see him. */
export const showOwnFigure = (stage: Stage): void => {
  const model = GameServerData.getInstance();
  // The pet is written after the spread, so it wins over a field of that name in the card. When no
  // pet is found it is undefined, and the pet's place is emptied.
  showFigure(stage, { ...model.getPlayerFullInfo().base, petProtoId: model.getProtoIdByItemInstId()?.protoId });
};
