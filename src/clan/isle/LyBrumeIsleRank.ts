import type { ClanCard, PlayerCard, Reply } from '#generated/messages';
import { nToFStr, stringFormat } from '../../foundation/helpers';
import { playCommonGroupAni } from '../../foundation/ui/animations';
import { rankText, showBoard } from '../../foundation/ui/board';
import { ViewLayer } from '../../foundation/ViewLayer';
import { bonusType } from '../../vocabulary/constants/items';
import { StrVal } from '../../vocabulary/StrVal';
import { flagUrl, showClan, showNames } from '../clan/clans';
import { isleNow, texts, valueItem } from './isle';
import type ui from './LyBrumeIsleRank.ui';

const onPodium = 3;
/** An amount with the name of what it is. */
const worth = (type: string, amount: number): string => `${valueItem(type, 0).name}:${nToFStr(amount)}`;
const scoreText = (score = 0): string => worth(bonusType.brumeIsleScore, score);
const tokenText = (tokens = 0): string => worth(bonusType.brumeIsleClanScore, tokens);

/** Who has won most on the isle, and which clans. */
export class LyBrumeIsleRank extends ViewLayer<typeof ui> {
  onViewCreate({ ranks = [], rankOf }: Reply<'getDomainPRank'>): void {
    const { btn_back, group_main } = this.parts;
    playCommonGroupAni(group_main);
    btn_back.onClick(() => this.close());
    group_main.parts.btn_close.onClick(() => this.close());
    this.#showPlayers(ranks, rankOf);
    this.#showOwnClan(0);
    this.ask('getDomainGRank', { from: 0, to: 200 }, reply => {
      this.#showOwnClan(reply.rankOf);
      this.#listClans(reply.ranks ?? []);
    });
  }

  #showPlayers(ranks: readonly PlayerCard[], own: number): void {
    const { parts } = this.parts.group_main;
    parts.label_damage.text = valueItem(bonusType.brumeIsleScore, 0).name;
    parts.label_selfdamage.text = scoreText(isleNow()?.pRankNum);
    showBoard(parts, own, ranks, {
      champion: ({ score }) => scoreText(score),
      other: ({ score = 0 }) => nToFStr(score),
    });
  }

  #listClans(clans: readonly ClanCard[]): void {
    const { list_clan } = this.parts.group_main.parts;
    list_clan.virtual = true;
    list_clan.itemRenderer = (index, { parts }) => {
      const clan = clans[index];
      if (!clan) return;
      const hasMedal = index < onPodium;
      parts.label_rank.text = hasMedal ? '' : `${index + 1}`;
      parts.img_rank.url = hasMedal ? `ui://CCommon/frame_ranking_0${index + 1}` : '';
      showNames(parts, clan);
      parts.label_score.text = tokenText(clan.score);
      parts.img_flag.url = flagUrl(clan.flag);
      parts.btn_item.setClick(() => showClan(this, clan));
    };
    list_clan.numItems = clans.length;
  }

  #showOwnClan(rank: number): void {
    const { label_clanName, label_flag, label_clanRank, label_myClanRankScore } = this.parts.group_main.parts;
    const { name = '0', flag = 0, gRankNum } = isleNow() ?? {};
    label_clanName.text = name === '0' ? texts.STR47 : name;
    label_flag.url = flagUrl(flag);
    label_clanRank.text = rank > 0 ? stringFormat(StrVal.LYCLAN.STR18, [rank]) : rankText(0);
    label_myClanRankScore.text = tokenText(gRankNum);
  }
}
