/*
 * Shows two rankings of the contest, one of clans and one of players. Both are requested together
 * when the view opens and again after a reconnect, whichever tab is in front, and each reply fills
 * its own page without waiting for the other. The clan page also depends on whether the player's
 * clan takes part in the contest.
 */
import { nToFStr, stringFormat } from '../../foundation/helpers';
import { bringUp } from '../../shared/ui/animations';
import { showBoard } from '../../shared/ui/board';
import { listClans } from '../../shared/ui/clans';
import { ViewLayer } from '../../shared/ViewLayer';
import type { Reply } from '../../state/model/group';
import { nameTabs } from '../awards';
import { texts as clanTexts, flagUrl, ownClan } from '../clans';
import type ui from './LyClanSoloRank.ui';
import { contest, placeText, texts } from './solo';

/**
 * Both requests ask for the same places, 1 to 200.
 */
const range = { from: 1, to: 200 } as const;

/**
 * A missing score is shown as 0.
 */
const scoreText = (score: number | undefined): string => stringFormat(texts.STR61, [nToFStr(score ?? 0)]);

/** The best clans and the best players of the contest. */
export class LyClanSoloRank extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { main } = this.parts;
    const { label_title, btn_gr, btn_bp } = main.parts;
    bringUp(this, main);
    nameTabs(label_title, [
      [btn_bp, texts.STR9, texts.STR4],
      [btn_gr, texts.STR10, texts.STR100],
    ]);
    this.onViewReconnect();
  }
  override onViewReconnect(): boolean {
    this.ask('getClanSoloClanRanks', range, reply => this.#showClans(reply));
    this.ask('getClanSoloPlayerRanks', range, reply => this.#showPlayers(reply));
    return true;
  }

  #showClans({ clanRanks, myClanRankOf, myClanRankScore }: Reply<'getClanSoloClanRanks'>): void {
    const { list_clan, label_clanName, label_str94, label_flag, label_clanRank, label_myClanRankScore, img_empty_clan } =
      this.parts.main.parts;
    const own = contest()?.myselfClanInfo;
    // The notice and the empty picture appear exactly when the player's clan has no entry in the
    // contest.
    label_str94.visible = img_empty_clan.visible = !own;
    const { clanInfo } = ownClan();
    // A player whose clan isn't in the contest still sees the clan's name here. `||` rather than
    // `??` makes an empty name fall back to the fixed text too.
    label_str94.text = clanInfo?.name || texts.STR94;
    label_clanName.text = own?.name ?? '';
    // The flag comes from the contest entry, else from the player's clan, else it is number 0.
    label_flag.url = flagUrl((own ?? clanInfo)?.flag ?? 0);
    label_clanRank.text = own ? stringFormat(clanTexts.STR18, [placeText(myClanRankOf)]) : '';
    label_myClanRankScore.text = own ? stringFormat(texts.STR61, [myClanRankScore]) : '';
    // Without an own entry the list stays empty even if the reply carries ranks, which matches the
    // empty picture shown above.
    listClans(this, list_clan, own ? clanRanks : [], ({ level = 0, leaderName = '', score = 0 }) => ({
      label_level: stringFormat(clanTexts.STR2, [level]),
      label_leaderName: leaderName,
      label_score: stringFormat(texts.STR61, [score]),
    }));
  }

  #showPlayers({ playerRanks, myRankOf, myRankScore }: Reply<'getClanSoloPlayerRanks'>): void {
    const { parts } = this.parts.main;
    parts.label_selfdamage.text = scoreText(myRankScore);
    showBoard(parts, myRankOf, playerRanks, {
      isAtOnce: true,
      // The champion's score gets its wording through `scoreText`, while the other rows show the
      // bare number because the table head already names that column.
      champion: ({ score }) => scoreText(score),
      other: ({ score = 0 }) => nToFStr(score),
    });
  }
}
