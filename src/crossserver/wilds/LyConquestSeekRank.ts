/*
 * Fills the two rankings of the battle, clans and players. The clans are asked for on opening, the
 * players only when their tab is first tapped. The parts about the own clan stay hidden until the
 * reply tells which of them apply.
 */
import { nToFStr, stringFormat } from '../../foundation/helpers';
import { serverName } from '../../foundation/platform';
import { bringUp } from '../../shared/ui/animations';
import { showBoard } from '../../shared/ui/board';
import { flagUrl, listClans } from '../../shared/ui/clans';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import type { Reply } from '../../state/model/group';
import type ui from './LyConquestSeekRank.ui';
import { texts } from './wilds';

/**
 * Both rankings are asked for the same places.
 */
const range = { from: 1, to: 200 } as const;

/**
 * A missing score counts as 0, so a player who has beaten nobody still gets a full line.
 */
const defeats = (score = 0): string => stringFormat(texts.STR64, [nToFStr(score)]);

/** The clans by their points, the players by whom they have beaten. */
export class LyConquestSeekRank extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { group_main } = this.parts;
    const { btn_bp, btn_gr, label_title, label_desc } = group_main.parts;
    bringUp(this, group_main);
    label_title.text = texts.STR53;
    label_desc.text = texts.STR63;
    btn_bp.onClick(() => {
      label_title.text = texts.STR53;
    });
    // Set as soon as the request is out, not when the reply comes, so quick taps do not ask twice.
    // The list is thus loaded once for as long as the view is open.
    let hasAsked = false;
    btn_gr.onClick(() => {
      label_title.text = texts.STR54;
      if (!hasAsked) this.ask('getConquestPlayerKillRank', range, reply => this.#showPlayers(reply));
      hasAsked = true;
    });
    // Must come before the request, or the reply's work could be undone.
    this.#hideClans();
    this.ask('getConquestClanScoreRank', range, reply => this.#showClans(reply));
  }

  /** Until they are known. */
  #hideClans(): void {
    const { group_selfclan, label_str94, img_empty_mask1 } = this.parts.group_main.parts;
    for (const part of [group_selfclan, label_str94, img_empty_mask1]) part.visible = false;
  }

  #showClans({ clanRanks, myClanRankOf, myClanRankScore }: Reply<'getConquestClanScoreRank'>): void {
    const { parts } = this.parts.group_main;
    // The own clan is read from the player's data; the reply brings only its place and its points.
    const clan = GameServerData.getInstance().getPlayerFullInfo().clan.clanInfo;
    listClans(this, parts.list_clan, clanRanks, ({ level, serverId, score }) => ({
      label_level: stringFormat(texts.STR57, [level]),
      label_leaderName: serverName(serverId),
      label_score: stringFormat(texts.STR58, [score]),
    }));
    // The picture for an empty list depends on the ranking alone, the two parts after it on
    // whether the player has a clan.
    parts.img_empty_mask1.visible = !clanRanks.length;
    parts.group_selfclan.visible = clan !== undefined;
    parts.label_str94.visible = !clan;
    parts.label_flag.url = clan ? flagUrl(clan.flag) : '';
    parts.label_clanName.text = clan?.name ?? '';
    // A negative place means the clan is not ranked and gets a fixed text instead of a number.
    parts.label_clanRank.text = myClanRankOf < 0 ? texts.STR26 : stringFormat(texts.STR59, [myClanRankOf]);
    parts.label_myClanRankScore.text = stringFormat(texts.STR58, [myClanRankScore]);
  }

  #showPlayers({ playerRanks, myRankOf, myRankScore }: Reply<'getConquestPlayerKillRank'>): void {
    const { parts } = this.parts.group_main;
    showBoard(parts, myRankOf, playerRanks, {
      champion: ({ score }) => defeats(score),
      other: ({ score = 0 }) => nToFStr(score),
    });
    parts.label_selfdamage.text = defeats(myRankScore);
  }
}
