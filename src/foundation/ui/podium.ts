import type { PlayerCard } from '#generated/messages';
import type { titleBadge } from '../../kit/common/cells.ui';
import type { GComponent } from '../../kit/GComponent';
import type { Parts, PartsOf } from '../../kit/parts';
import { LocaleData } from '../../state/LocaleData';
import type { modelShowInfo } from '../../tables/accessors/looks';
import { single } from '../../tables/find';
import { SPINE_ANI_NAME } from '../../vocabulary/constants/resources';
import { type RiderParts, SpineRoldMountPlayer } from '../SpineRoldMountPlayer';
import { showSpine } from './effects';
import { onShowPlayerInfo } from './notices';
import { setTitleIconByTitleId } from './titles';

/** What `podium` makes for each of the three. */
type Place = GComponent<{
  readonly group_used: { readonly kind: 'group' };
  readonly group_empty: { readonly kind: 'group' };
  readonly group_spine_ram: { readonly kind: 'box'; readonly parts: RiderParts };
  readonly loader_spine_pet: { readonly kind: 'skeleton' };
  readonly loader_rank: { readonly kind: 'loader' };
  readonly loader_phase: { readonly kind: 'box'; readonly parts: PartsOf<typeof titleBadge> };
  readonly label_name: { readonly kind: 'text' };
  readonly btn_graph: { readonly kind: 'button'; readonly parts: Parts };
}>;

/** Who stands on each place, so that nothing of him stays when another one comes. */
const riders = new WeakMap<GComponent<RiderParts>, SpineRoldMountPlayer>();

/**
 * One of the first three of a ranking: his figure on the mount, his pet beside him. Without anybody the place stays empty.
 * Who is no player brings his own look.
 */
export const showChampion = ({ parts }: Place, player: PlayerCard | undefined, look?: modelShowInfo): void => {
  parts.group_used.visible = player !== undefined;
  parts.group_empty.visible = !player;
  parts.btn_graph.touchable = player !== undefined;
  if (!player) return;
  const { character = 1, phase, appearance, mountType, mountSkin, summonPetProtoId, rankOf, title, name = '' } = player;
  const { group_spine_ram, loader_spine_pet, loader_rank, loader_phase, label_name, btn_graph } = parts;
  const rider = riders.get(group_spine_ram) ?? new SpineRoldMountPlayer(group_spine_ram);
  riders.set(group_spine_ram, rider);
  rider
    .loadSpineRole(look ?? LocaleData.getCharShowResInfo(character, phase || 1, appearance))
    .loadSpineMount(LocaleData.getMountShowResInfo(mountType, mountSkin));
  const pet = single(LocaleData.getPetProto(summonPetProtoId));
  if (pet) showSpine(loader_spine_pet, LocaleData.getModelShowInfo(pet.modelId).spine, { animation: SPINE_ANI_NAME.stand });
  else loader_spine_pet.freeSpine();
  loader_rank.url = `ui://CCommon/frame_rank${rankOf}`;
  setTitleIconByTitleId(loader_phase, phase || 1, title);
  label_name.text = name;
  btn_graph.setClick(() => onShowPlayerInfo(player.playerId ?? ''));
};
