import type { PlayerCard } from '#generated/messages';
import { serverName } from '../../foundation/platform/serverList';
import type { playerHead, titleBadge } from '../../kit/common/cells.ui';
import type { GComponent } from '../../kit/GComponent';
import type { GList } from '../../kit/GList';
import type { GObject } from '../../kit/GObject';
import type { GTextField } from '../../kit/GTextField';
import type { Parts, PartsOf } from '../../kit/parts';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import type { modelShowInfo } from '../../tables/accessors/looks';
import { StrVal } from '../../vocabulary/StrVal';
import { showHead } from './heads';
import { setFguiGlistDelayNumItems } from './lists';
import { onShowPlayerInfo } from './notices';
import { showChampion } from './podium';
import { setTitleIconByTitleId } from './titles';

/** A computer opponent looks like its monster; a player as he likes. */
const lookOf = ({ robot, guid, character = 0, phase = 0, appearance, avatar }: PlayerCard): modelShowInfo =>
  robot
    ? LocaleData.getModelShowInfo(LocaleData.getMonsterProto(guid)?.modelId ?? '')
    : LocaleData.getCharShowResInfo(character, phase || 1, appearance, avatar);

/** The two who have met, as the result of their fight shows them. */
export const headsOf = (rival: PlayerCard) => ({
  duelIcon1: LocaleData.getCharShowResInfoSelf().icon,
  duelIcon2: lookOf(rival).icon,
  duelName1: GameServerData.getInstance().getPlayerFullInfo().base.name,
  duelName2: rival.name ?? '',
});

export const showRival = (head: GComponent<PartsOf<typeof playerHead>>, rival: PlayerCard): void => {
  const { loader_icon, loader_frame } = head.parts;
  loader_icon.url = `ui://CCommon/${lookOf(rival).icon}`;
  loader_frame.url = `ui://CCommon/head_${rival.avatarBorder ?? 0}`;
};

/** What a touch on somebody tells. Of computer opponents nothing is known. */
export const aboutRival = ({ robot, playerId, guid = '' }: PlayerCard): (() => void) | undefined =>
  robot ? undefined : () => onShowPlayerInfo(playerId ?? guid);

type Head = { readonly kind: 'box'; readonly parts: PartsOf<typeof playerHead> };
type Badge = { readonly kind: 'box'; readonly parts: PartsOf<typeof titleBadge> };
type Row = {
  readonly label_rank: { readonly kind: 'text' };
  readonly loader_rank: { readonly kind: 'loader' };
  readonly group_head: Head;
  readonly label_name: { readonly kind: 'text' };
  readonly loader_phase: Badge;
  readonly label_duelScore?: { readonly kind: 'text' };
  /** Where it is missing, the whole row is touched. */
  readonly btn_frame?: { readonly kind: 'button'; readonly parts: Parts };
  /** Where players of several servers meet. */
  readonly label_server?: { readonly kind: 'text' };
};
type Place = Parameters<typeof showChampion>[0] &
  GComponent<{ readonly label_duelScore?: { readonly kind: 'text' }; readonly label_server?: { readonly kind: 'text' } }>;

/** What all lists of players have in common. */
interface Chart {
  readonly group_player0: Place;
  readonly group_player1: Place;
  readonly group_player2: Place;
  readonly list_rank: GList<Row>;
  readonly img_empty_mask: GObject;
}

/** A ranking also says where oneself stands. */
interface Board extends Chart {
  readonly label_selfrank: GTextField;
  readonly label_selfName: GTextField;
  readonly group_head: GComponent<PartsOf<typeof playerHead>>;
}

/** Writes what somebody's place was won by: on the podium, and in the list. Neither where places are all that counts. */
interface Worth {
  champion?(rival: PlayerCard): string;
  other?(rival: PlayerCard): string;
  /** What a touch tells, where not the usual. */
  about?(rival: PlayerCard): (() => void) | undefined;
  /** The rows of the list stand there together, not one after the other. */
  readonly isAtOnce?: boolean;
}

const onPodium = 3;

/** A place in a ranking; whoever has none is told so. */
export const rankText = (rank: number): string => (rank > 0 ? `${rank}` : StrVal.LYCHALLENGE_DUEL.STR9);

/** Fills a board: the first three on the podium, the others below each other, oneself at the foot. `rank` is one's own. */
export const showBoard = (board: Board, rank: number, ranks: readonly PlayerCard[], worth: Worth): void => {
  const { base } = GameServerData.getInstance().getPlayerFullInfo();
  board.label_selfrank.text = rankText(rank);
  board.label_selfName.text = base.name;
  showHead(board.group_head, base);
  showChart(board, ranks, worth);
};

/** The same without oneself. */
export const showChart = (board: Chart, ranks: readonly PlayerCard[], worth: Worth): void => {
  for (const [index, place] of [board.group_player0, board.group_player1, board.group_player2].entries()) {
    const rival = ranks[index];
    const summonPetProtoId = rival?.summonPetProtoId ?? rival?.summonPet;
    showChampion(place, rival && { ...rival, summonPetProtoId }, rival?.robot ? lookOf(rival) : undefined);
    if (!rival) continue;
    if (place.parts.label_duelScore) place.parts.label_duelScore.text = worth.champion?.(rival) ?? '';
    place.parts.btn_graph.setClick((worth.about ?? aboutRival)(rival));
    if (place.parts.label_server) place.parts.label_server.text = serverName(rival.serverId);
  }
  showOthers(board, ranks.slice(onPodium), worth);
};

/** Somebody below the first three, and what he is ranked by. A touch shows who it is. */
export const showRanked = (row: GComponent<Row>, rival: PlayerCard, worth: string, about = aboutRival): void => {
  const { parts } = row;
  showRival(parts.group_head, rival);
  parts.label_rank.text = `${rival.rankOf}`;
  parts.loader_rank.url = 'ui://CCommon/frame_ranking_0';
  parts.label_name.text = rival.name ?? '';
  if (parts.label_duelScore) parts.label_duelScore.text = worth;
  if (parts.label_server) parts.label_server.text = serverName(rival.serverId);
  setTitleIconByTitleId(parts.loader_phase, rival.phase || 1, rival.title);
  (parts.btn_frame ?? row).setClick(about(rival));
};

const showOthers = ({ list_rank, img_empty_mask }: Chart, others: readonly PlayerCard[], worth: Worth): void => {
  img_empty_mask.visible = !others.length;
  list_rank.virtual = true;
  list_rank.itemRenderer = (index, row) => {
    const rival = others[index];
    if (rival) showRanked(row, rival, worth.other?.(rival) ?? '', worth.about);
  };
  if (worth.isAtOnce) list_rank.numItems = others.length;
  else setFguiGlistDelayNumItems(list_rank, others.length);
};
