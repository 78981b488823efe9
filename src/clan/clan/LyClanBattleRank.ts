/*
 * Draws the ranking of clan members by the damage they did to the boss today, from values handed
 * over when the view opens; it asks the server for nothing. The headings and the player's own line
 * are written first, then the first three of the ranking go onto the podium and the others into
 * the list below. Nothing is sorted here, so whoever opens the view must pass the players best
 * first.
 */
import type { PlayerCard } from '#generated/messages';
import { nToFStr, stringFormat } from '../../foundation/helpers';
import { playCommonGroupAni } from '../../foundation/ui/animations';
import { showHead } from '../../foundation/ui/heads';
import { showChampion } from '../../foundation/ui/podium';
import { ViewLayer } from '../../foundation/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { StrVal } from '../../vocabulary/StrVal';
import { showRanked } from '../ranked';
import { texts } from './clans';
import type ui from './LyClanBattleRank.ui';

interface Params {
  /** 0 for who has not fought. */
  readonly rank: number;
  readonly ranks: readonly PlayerCard[];
  readonly dailyDuelDamage: number;
}

const onPodium = 3;

/** Who has hurt the boss most today. */
export class LyClanBattleRank extends ViewLayer<typeof ui> {
  onViewCreate({ rank, ranks, dailyDuelDamage }: Params): void {
    const { btn_close1, group_main } = this.parts;
    const { btn_close, label_title, label_rank, label_name, label_desc, label_selfrank, label_selfdamage, group_head } = group_main.parts;
    playCommonGroupAni(group_main);
    btn_close1.onClick(() => this.close());
    btn_close.onClick(() => this.close());
    const { STR7, STR8, STR9, STR10 } = StrVal.LYACTIVITY_INVASION;
    label_title.text = STR7;
    label_rank.text = STR8;
    label_name.text = STR9;
    label_desc.text = STR10;
    // A rank of 0 is no place at all, so words stand there instead of a number.
    label_selfrank.text = rank > 0 ? `${rank}` : StrVal.LYCHALLENGE_DUEL.STR9;
    label_selfdamage.text = stringFormat(texts.STR31, [nToFStr(dailyDuelDamage)]);
    showHead(group_head, GameServerData.getInstance().getPlayerFullInfo().base);
    for (const [index, place] of [
      group_main.parts.group_player0,
      group_main.parts.group_player1,
      group_main.parts.group_player2,
    ].entries()) {
      showChampion(place, ranks[index]);
      // With fewer than three players the entry is undefined, and the empty place shows a damage
      // of 0.
      place.parts.label_duelScore.text = stringFormat(texts.STR25, [nToFStr(ranks[index]?.dailyDuelDamage ?? 0)]);
    }
    this.#list(ranks.slice(onPodium));
  }

  #list(others: readonly PlayerCard[]): void {
    const { list_rank, img_empty_mask } = this.parts.group_main.parts;
    // Counts from the fourth place on: with three players or fewer the mask shows, even if the
    // podium is full.
    img_empty_mask.visible = !others.length;
    list_rank.virtual = true;
    // Row 0 is the fourth player, ranks[3]; ten players make seven rows.
    list_rank.itemRenderer = (index, row) => {
      const player = others[index];
      if (player) showRanked(row, player, nToFStr(player.dailyDuelDamage ?? 0));
    };
    list_rank.numItems = others.length;
  }
}
