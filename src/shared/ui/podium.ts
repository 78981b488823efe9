import type { PlayerCard } from '#generated/messages';
import type { titleBadge } from '../../kit/common/cells.ui';
import type { GComponent } from '../../kit/GComponent';
import type { Parts, PartsOf } from '../../kit/parts';
import type { modelShowInfo } from '../../tables/accessors/looks';
import type { RiderParts } from '../SpineRoldMountPlayer';
import { showFigure } from './figures';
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

/**
 * One of the first three of a ranking: his figure on the mount, his pet beside him. Without anybody the place stays empty.
 * Who is no player brings his own look.
 */
export const showChampion = ({ parts }: Place, player: PlayerCard | undefined, look?: modelShowInfo): void => {
  parts.group_used.visible = player !== undefined;
  parts.group_empty.visible = !player;
  parts.btn_graph.touchable = player !== undefined;
  if (!player) return;
  const { phase, summonPetProtoId, rankOf, title, name = '' } = player;
  const { loader_rank, loader_phase, label_name, btn_graph } = parts;
  showFigure(parts, { ...player, phase: phase || 1, avatar: 0, petProtoId: summonPetProtoId }, look);
  loader_rank.url = `ui://CCommon/frame_rank${rankOf}`;
  setTitleIconByTitleId(loader_phase, phase || 1, title);
  label_name.text = name;
  btn_graph.setClick(() => onShowPlayerInfo(player.playerId ?? ''));
};
