import type { ClanCard } from '#generated/messages';
import { nToFStr, stringFormat } from '../../foundation/helpers';
import { playCommonGroupAni } from '../../foundation/ui/animations';
import { showRanked } from '../../foundation/ui/board';
import { showHead } from '../../foundation/ui/heads';
import { showChampion } from '../../foundation/ui/podium';
import { ViewLayer } from '../../foundation/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import type { Reply } from '../../state/model/group';
import { StrVal } from '../../vocabulary/StrVal';
import { texts as clanTexts, flagUrl, ownClan, showClan, showNames } from '../clan/clans';
import type ui from './LyClanSoloRank.ui';
import { contest, nameTabs, placeText, texts } from './solo';

const range = { from: 1, to: 200 } as const;
const onPodium = 3;

const scoreText = (score: number | undefined): string => stringFormat(texts.STR61, [nToFStr(score ?? 0)]);

/** The best clans and the best players of the contest. */
export class LyClanSoloRank extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { btn_close, main } = this.parts;
    const { btn_close1, label_title, btn_gr, btn_bp, label_rank, label_name, label_desc } = main.parts;
    playCommonGroupAni(main);
    btn_close.onClick(() => this.close());
    btn_close1.onClick(() => this.close());
    nameTabs(label_title, [
      [btn_bp, texts.STR9, texts.STR4],
      [btn_gr, texts.STR10, texts.STR100],
    ]);
    label_rank.text = StrVal.LYACTIVITY_INVASION.STR8;
    label_name.text = StrVal.LYACTIVITY_INVASION.STR9;
    label_desc.text = texts.STR47;
    this.onViewReconnect();
  }
  override onViewReconnect(): boolean {
    this.ask('getClanSoloClanRanks', range, reply => this.#showClans(reply));
    this.ask('getClanSoloPlayerRanks', range, reply => this.#showPlayers(reply));
    return true;
  }

  #showClans({ clanRanks, myClanRankOf, myClanRankScore }: Reply<'getClanSoloClanRanks'>): void {
    const { list_clan, label_clanName, label_str94, label_flag, label_clanRank, label_myClanRankScore } = this.parts.main.parts;
    const own = contest()?.myselfClanInfo;
    label_str94.visible = !own;
    label_str94.text = ownClan().clanInfo?.name || texts.STR94;
    label_clanName.text = own?.name ?? '';
    label_flag.url = own ? flagUrl(own.flag) : '';
    label_clanRank.text = own ? stringFormat(clanTexts.STR18, [placeText(myClanRankOf)]) : '';
    label_myClanRankScore.text = own ? stringFormat(texts.STR61, [myClanRankScore]) : '';
    list_clan.virtual = true;
    list_clan.itemRenderer = (index, { parts }) => {
      const clan: ClanCard | undefined = clanRanks[index];
      if (!clan) return;
      const hasMedal = index < onPodium;
      parts.img_rank.url = hasMedal ? `ui://CCommon/frame_ranking_0${index + 1}` : '';
      parts.label_rank.text = hasMedal ? '' : `${index + 1}`;
      showNames(parts, clan);
      parts.label_score.text = stringFormat(texts.STR61, [clan.score ?? 0]);
      parts.img_flag.url = flagUrl(clan.flag);
      parts.btn_item.setClick(() => showClan(this, clan));
    };
    list_clan.numItems = own ? clanRanks.length : 0;
  }

  #showPlayers({ playerRanks, myRankOf, myRankScore }: Reply<'getClanSoloPlayerRanks'>): void {
    const { parts } = this.parts.main;
    const { base } = GameServerData.getInstance().getPlayerFullInfo();
    parts.label_selfrank.text = myRankOf > 0 ? `${myRankOf}` : StrVal.LYCHALLENGE_DUEL.STR9;
    parts.label_selfdamage.text = scoreText(myRankScore);
    parts.label_selfName.text = base.name;
    showHead(parts.group_head, base);
    for (const [index, place] of [parts.group_player0, parts.group_player1, parts.group_player2].entries()) {
      showChampion(place, playerRanks[index]);
      place.parts.label_duelScore.text = scoreText(playerRanks[index]?.score);
    }
    const others = playerRanks.slice(onPodium);
    parts.img_empty_mask.visible = !others.length;
    parts.list_rank.virtual = true;
    parts.list_rank.itemRenderer = (index, row) => {
      const player = others[index];
      if (player) showRanked(row, player, nToFStr(player.score ?? 0));
    };
    parts.list_rank.numItems = others.length;
  }
}
