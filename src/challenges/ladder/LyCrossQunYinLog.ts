/*
 * Shows the ladder fights handed in on opening, one row for each. sideOf first turns the flat log
 * entry into two sides alike in shape, and #showFight then puts the player's side on the left and
 * reads the result from his point of view.
 */
import type { LadderLog } from '#generated/messages';
import { stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { fitSheet } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyCrossQunYinLog.ui';
import { bandOf, texts } from './ladder';

/**
 * Derived from the layout's list cell, so a part renamed there fails to compile here.
 */
type Row = GComponent<PartsOf<typeof ui>['main']['parts']['list_log']['cell']['parts']>;

/** One of two who fought. */
interface Side {
  readonly name: string;
  readonly level: number;
  readonly rank: number;
  /** Picture of the package CCommon. */
  readonly icon: string;
}

/**
 * An empty id marks a filler: name and model then come from the table row for its rank, and the
 * logged values serve only if no row is found.
 */
const sideOf = (id: string, name: string, level: number, rank: number, model: number, avatar: number): Side => {
  const filler = id ? undefined : bandOf(rank);
  const { icon_square } = LocaleData.getCharShowResInfo(1, 1, filler?.model ?? model, avatar);
  return { name: filler?.name ?? name, level, rank, icon: `ui://CCommon/${icon_square}` };
};

/**
 * Rank 0 is no place, so a common text replaces the number.
 */
const rankText = (rank: number): string => stringFormat(texts.STR11, [rank || StrVal.COMMON.STR19]);

/** Whom the player has challenged, and who wanted his place. */
export class LyCrossQunYinLog extends ViewLayer<typeof ui> {
  onViewCreate({ result }: { readonly result: readonly LadderLog[] }): void {
    const { main } = this.parts;
    const { list_log } = main.parts;
    bringUp(this, main);
    list_log.itemRenderer = (index, row) => {
      const fight = result[index];
      if (fight) this.#showFight(row, fight);
    };
    list_log.numItems = result.length;
    fitSheet(list_log);
  }

  /** The player always stands on the left. */
  #showFight({ parts }: Row, fight: LadderLog): void {
    const attacker = sideOf(fight.attId, fight.attName, fight.attLevel, fight.attRank, fight.attModel, fight.attAvatar);
    const defender = sideOf(fight.defId, fight.defName, fight.defLevel, fight.defRank, fight.defModel, fight.defAvatar);
    const hasAttacked = fight.attId === GameServerData.getInstance().getPlayerFullInfo().base.guid;
    const [own, other] = hasAttacked ? [attacker, defender] : [defender, attacker];
    // isWin is told for the attacker. Comparing it with hasAttacked turns it round for a defender:
    // attacked and isWin 0 is a defeat, not attacked and isWin 0 is a victory.
    const hasWon = hasAttacked === (fight.isWin === 1);
    // The tag belongs to whoever began the fight, so exactly one of the two groups shows.
    parts.group_isBattle.visible = hasAttacked;
    parts.group_isBattle1.visible = !hasAttacked;
    // Suffix 2 marks the winner and 1 the loser on both sides: a victory gives frame_left2 with
    // frame_right1.
    parts.img_isWin.url = `ui://LyCrossQunYin/frame_left${hasWon ? 2 : 1}`;
    parts.img_isWin1.url = `ui://LyCrossQunYin/frame_right${hasWon ? 1 : 2}`;
    parts.group_head.parts.loader_icon.url = own.icon;
    parts.label_name.text = own.name;
    parts.label_level.text = stringFormat(texts.STR10, [own.level]);
    parts.label_rank.text = rankText(own.rank);
    parts.group_head1.parts.loader_icon.url = other.icon;
    parts.label_name1.text = other.name;
    parts.label_level1.text = stringFormat(texts.STR10, [other.level]);
    parts.label_rank1.text = rankText(other.rank);
  }
}
