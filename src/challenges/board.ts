/*
 * Fills the ranking boards that challenges share, from a list of player cards and one's own rank.
 * `showBoard` writes the headings and the foot, puts the first three cards on the podium and hands
 * the rest to `showOthers`, which draws them as list rows. Cards must come in order of rank,
 * because the podium goes by position. What differs between boards is the text of a score, which
 * the caller supplies as `Worth`.
 */
import type { PlayerCard } from '#generated/messages';
import { showHead } from '../foundation/ui/heads';
import { setFguiGlistDelayNumItems } from '../foundation/ui/lists';
import { onShowPlayerInfo } from '../foundation/ui/notices';
import { showChampion } from '../foundation/ui/podium';
import { setTitleIconByTitleId } from '../foundation/ui/titles';
import type { playerHead } from '../kit/common/cells.ui';
import type { GComponent } from '../kit/GComponent';
import type { Live, PartsOf } from '../kit/parts';
import { GameServerData } from '../state/GameServerData';
import { LocaleData } from '../state/LocaleData';
import type { modelShowInfo } from '../tables/accessors/looks';
import { StrVal } from '../vocabulary/StrVal';
import type duel from './duel/LyChallengeDuel.ui';

/** A computer opponent looks like its monster; a player as he likes. */
export const lookOf = ({ robot, guid, character = 0, phase = 0, appearance, avatar }: PlayerCard): modelShowInfo =>
  robot
    ? LocaleData.getModelShowInfo(LocaleData.getMonsterProto(guid)?.modelId ?? '')
    : LocaleData.getCharShowResInfo(character, phase || 1, appearance, avatar);

/**
 * The icon is set after `showHead`, so that the look chosen by `lookOf` stands: for a computer
 * opponent that is its monster.
 */
export const showRival = (head: GComponent<PartsOf<typeof playerHead>>, rival: PlayerCard): void => {
  showHead(head, rival);
  head.parts.loader_icon.url = `ui://CCommon/${lookOf(rival).icon}`;
};

/** What a touch on somebody tells. Of computer opponents nothing is known. */
export const aboutRival = ({ robot, guid = '' }: PlayerCard): (() => void) | undefined =>
  robot ? undefined : () => onShowPlayerInfo(guid);

/** What all boards have in common. */
type Board = Pick<
  Live<PartsOf<typeof duel>['group_main']['parts']>,
  | ('label_rank' | 'label_name' | 'group_head' | 'label_selfrank' | 'list_rank' | 'img_empty_mask')
  | ('group_player0' | 'group_player1' | 'group_player2')
>;

/** Writes what somebody's place was won by: on the podium, and in the list. */
interface Worth {
  champion(rival: PlayerCard): string;
  other(rival: PlayerCard): string;
}

/**
 * Must equal the number of places the loop in `showBoard` goes through, or somebody would be shown
 * twice or not at all.
 */
const onPodium = 3;

/** Fills a board: the first three on the podium, the others below each other, oneself at the foot. `rank` is one's own. */
export const showBoard = (board: Board, rank: number, ranks: readonly PlayerCard[], worth: Worth): void => {
  board.label_rank.text = StrVal.LYACTIVITY_INVASION.STR8;
  board.label_name.text = StrVal.LYACTIVITY_INVASION.STR9;
  // A rank of 0 or less means having no place, and a text stands there instead of a number.
  board.label_selfrank.text = rank > 0 ? String(rank) : StrVal.LYCHALLENGE_DUEL.STR9;
  showHead(board.group_head, GameServerData.getInstance().getPlayerFullInfo().base);
  // Goes through the places and not through the cards, so that `showChampion` also hears of a
  // place nobody holds. With two cards the third place gets undefined, and its score and touch are
  // skipped.
  for (const [index, place] of [board.group_player0, board.group_player1, board.group_player2].entries()) {
    const rival = ranks[index];
    showChampion(place, rival && { summonPetProtoId: rival.summonPet, ...rival }, rival?.robot ? lookOf(rival) : undefined);
    if (!rival) continue;
    place.parts.label_duelScore.text = worth.champion(rival);
    place.parts.btn_graph.setClick(aboutRival(rival));
  }
  showOthers(board, ranks.slice(onPodium), worth);
};

const showOthers = ({ list_rank, img_empty_mask }: Board, others: readonly PlayerCard[], worth: Worth): void => {
  img_empty_mask.visible = !others.length;
  list_rank.virtual = true;
  // Row 0 is the fourth card, since the podium has been cut off. The number shown is still the
  // card's own `rankOf`, not one derived from the index.
  list_rank.itemRenderer = (index, { parts }) => {
    const rival = others[index];
    if (!rival) return;
    showRival(parts.group_head, rival);
    parts.label_rank.text = String(rival.rankOf);
    parts.loader_rank.url = 'ui://CCommon/frame_ranking_0';
    parts.label_name.text = rival.name ?? '';
    parts.label_duelScore.text = worth.other(rival);
    setTitleIconByTitleId(parts.loader_phase, rival.phase || 1, rival.title);
    parts.btn_frame.setClick(aboutRival(rival));
  };
  setFguiGlistDelayNumItems(list_rank, others.length);
};
