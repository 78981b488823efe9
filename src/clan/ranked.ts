import type { PlayerCard } from '#generated/messages';
import { showHead } from '../foundation/ui/heads';
import { onShowPlayerInfo } from '../foundation/ui/notices';
import { setTitleIconByTitleId } from '../foundation/ui/titles';
import type { GComponent } from '../kit/GComponent';
import type { PartsOf } from '../kit/parts';
import type ui from './isle/LyBrumeIsleRank.ui';

type Row = GComponent<PartsOf<typeof ui>['group_main']['parts']['list_rank']['cell']['parts']>;

/** Somebody in a ranking below the first three, and what he is ranked by. A touch shows who it is. */
export const showRanked = ({ parts }: Row, player: PlayerCard, worth: string): void => {
  const { rankOf, name = '', phase, title, playerId, guid = '' } = player;
  showHead(parts.group_head, { ...player, phase: phase || 1 });
  parts.label_rank.text = `${rankOf}`;
  parts.loader_rank.url = 'ui://CCommon/frame_ranking_00';
  parts.label_name.text = name;
  parts.label_duelScore.text = worth;
  setTitleIconByTitleId(parts.loader_phase, phase || 1, title);
  parts.btn_frame.setClick(() => onShowPlayerInfo(playerId ?? guid));
};
