/*
 * Shows two boards, the players and the clans that have won most on the isle. The players' ranks
 * arrive with the opening of the screen, while the clans' are asked for afterwards and fill their
 * list when the reply comes. The player's own totals come from the isle's current state, but the
 * own places come from the two replies.
 */
import type { PlayerCard, Reply } from '#generated/messages';
import { nToFStr, stringFormat } from '../../foundation/helpers';
import { bringUp } from '../../shared/ui/animations';
import { rankText, showBoard } from '../../shared/ui/board';
import { listClans } from '../../shared/ui/clans';
import { ViewLayer } from '../../shared/ViewLayer';
import { bonusType } from '../../vocabulary/constants/items';
import { StrVal } from '../../vocabulary/StrVal';
import { flagUrl } from '../clans';
import { isleNow, texts, valueItem } from './isle';
import type ui from './LyBrumeIsleRank.ui';

/** An amount with the name of what it is. */
const worth = (type: string, amount: number): string => `${valueItem(type, 0).name}:${nToFStr(amount)}`;
/**
 * A missing score counts as 0, so the line still shows its name and a number.
 */
const scoreText = (score = 0): string => worth(bonusType.brumeIsleScore, score);
const tokenText = (tokens = 0): string => worth(bonusType.brumeIsleClanScore, tokens);

/** Who has won most on the isle, and which clans. */
export class LyBrumeIsleRank extends ViewLayer<typeof ui> {
  onViewCreate({ ranks = [], rankOf }: Reply<'getDomainPRank'>): void {
    const { group_main } = this.parts;
    bringUp(this, group_main);
    this.#showPlayers(ranks, rankOf);
    // Rank 0 fills the clan's row at once; the reply then draws it again with the real place.
    this.#showOwnClan(0);
    this.ask('getDomainGRank', { from: 0, to: 200 }, reply => {
      this.#showOwnClan(reply.rankOf);
      listClans(this, group_main.parts.list_clan, reply.ranks ?? [], ({ level = 0, leaderName = '', score }) => ({
        label_level: stringFormat(StrVal.LYCLAN.STR2, [level]),
        label_leaderName: leaderName,
        label_score: tokenText(score),
      }));
    });
  }

  #showPlayers(ranks: readonly PlayerCard[], own: number): void {
    const { parts } = this.parts.group_main;
    parts.label_damage.text = valueItem(bonusType.brumeIsleScore, 0).name;
    // Here pRankNum is an amount won; the player's place is own.
    parts.label_selfdamage.text = scoreText(isleNow()?.pRankNum);
    showBoard(parts, own, ranks, {
      champion: ({ score }) => scoreText(score),
      other: ({ score }) => scoreText(score),
    });
  }

  #showOwnClan(rank: number): void {
    const { label_clanName, label_flag, label_clanRank, label_myClanRankScore } = this.parts.group_main.parts;
    // A clan name of '0' means no clan, and is also assumed while the state is absent.
    const { name = '0', flag = 0, gRankNum } = isleNow() ?? {};
    label_clanName.text = name === '0' ? texts.STR47 : name;
    label_flag.url = flagUrl(flag);
    label_clanRank.text = rank > 0 ? stringFormat(StrVal.LYCLAN.STR18, [rank]) : rankText(0);
    label_myClanRankScore.text = tokenText(gRankNum);
  }
}
