/*
 * Runs one ranking page inside a larger screen, with the `Contest` it is given supplying hint,
 * prizes, the player's record and the request for the ranking. The constructor prepares the list
 * but sets no number of lines; that waits for `refresh`, which fills the player's own row, asks
 * who stands where, and on the answer stores the ranking and sets the line count. `#lines` is
 * worked out once and fixes what each index means, a place or a sentence about vouchers, for both
 * the choice of cell and its drawing.
 */
import type { PlayerCard } from '#generated/messages';
import { nToFStr, stringFormat } from '../foundation/helpers';
import type { GComponent } from '../kit/GComponent';
import { GTextField } from '../kit/GTextField';
import { getItemIconUrl, listItems } from '../shared/ui/cells';
import { getRankColor } from '../shared/ui/colours';
import { showHead } from '../shared/ui/heads';
import { setFguiGlistDelayNumItems } from '../shared/ui/lists';
import { GameServerData } from '../state/GameServerData';
import { LocaleData } from '../state/LocaleData';
import { getBonuseItemsByString } from '../state/rewards';
import { bandOf } from '../tables/bands';
import { bonusType } from '../vocabulary/constants/items';
import type { RankBonuses } from '../vocabulary/dynamicActivities';
import { StrVal } from '../vocabulary/StrVal';
import { rankLines } from './places';
import type { rankItem, rankPage } from './ranks.ui';

/**
 * What differs from one ranking to the next; `RankPage` itself knows nothing of where points come
 * from.
 */
interface Contest {
  /** Where the points come from. */
  readonly hint: string;
  readonly prizes: readonly RankBonuses[];
  /** What the player has of it: points, and vouchers spent. */
  record(): { readonly score: number; readonly chance: number } | undefined;
  /** Asks who stands where; `done` also hears the player's own place, 0 for none. */
  ask(done: (ranks: readonly PlayerCard[], own: number) => void): void;
}

type Page = GComponent<ReturnType<typeof rankPage>['parts']>;
type Row = GComponent<(typeof rankItem)['parts']>;

const texts = StrVal.LYELITEATTACK;
const picture = (name: string): string => `ui://LyEliteMonster/${name}`;
const medals = 3;

/** The ranking of a festival: a page of its screen. */
export class RankPage {
  readonly #page: Page;
  readonly #contest: Contest;
  readonly #lines = rankLines(LocaleData.getRows('Activities.203.chance'));
  #ranks: readonly PlayerCard[] = [];

  constructor(page: Page, contest: Contest) {
    this.#page = page;
    this.#contest = contest;
    const { loader_jz, label_des, list_rank } = page.parts;
    loader_jz.url = getItemIconUrl(bonusType.chance);
    label_des.text = contest.hint;
    list_rank.virtual = true;
    // Must agree with the renderer below: a line with vouchers gets the sentence cell, any other
    // the list's own row.
    list_rank.itemProvider = index => (this.#lines[index]?.vouchers ? picture('group_rankDes') : list_rank.row);
    list_rank.itemRenderer = (index, row) => {
      const { place = 0, vouchers } = this.#lines[index] ?? {};
      // Without vouchers this is undefined, so the line is drawn as a place. With them, the line
      // `{ place: 50, vouchers: '68' }` puts both values into STR34.
      const sentence = vouchers && row.getChild('label_des');
      if (sentence instanceof GTextField) sentence.text = stringFormat(texts.STR34, [place, vouchers]);
      else this.#showPlace(row, place);
    };
  }

  /** Asks anew who stands where. */
  refresh(): void {
    const { group_head, label_name, label_xfdesc, list_rank, label_myScore, label_rank, list_item } = this.#page.parts;
    const { base } = GameServerData.getInstance().getPlayerFullInfo();
    // Without a record both count as 0.
    const { score = 0, chance = 0 } = this.#contest.record() ?? {};
    showHead(group_head, base);
    label_name.text = base.name;
    label_xfdesc.text = stringFormat(texts.STR35, [chance]);
    this.#contest.ask((ranks, own) => {
      // Stored before the lines are set, since each row looks up its player here when it is drawn.
      this.#ranks = ranks;
      setFguiGlistDelayNumItems(list_rank, this.#lines.length);
      label_myScore.text = score;
      // An own place of 0 means none: STR13 stands instead, and no prizes are filled in.
      label_rank.text = own || texts.STR13;
      if (own) this.#showPrizes(list_item, own);
    });
  }

  #showPlace({ parts }: Row, place: number): void {
    const { c1, loader_rank, loader_pos, label_rank, label_name, label_score, group_head, list_item } = parts;
    const rival = this.#ranks.find(({ rank }) => rank === place);
    // Places 1 to 3 have pictures of their own and all others share the fourth: place 2 gives 2,
    // place 57 gives 4.
    const look = Math.min(place, medals + 1);
    loader_rank.url = picture(`pic_rank${look}`);
    loader_pos.url = picture(`pic_vacant${look}`);
    // The first medals bear their number themselves.
    label_rank.text = place;
    label_rank.visible = place > medals;
    label_rank.strokeColor = getRankColor(place);
    c1.selectedIndex = rival ? 0 : 1;
    this.#showPrizes(list_item, place);
    // Rows are reused, so whatever a vacant place also shows is set above this line; name, score
    // and portrait are written only for a rival.
    if (!rival) return;
    label_name.text = rival.name ?? '';
    label_score.text = nToFStr(rival.score ?? 0);
    showHead(group_head, rival);
  }

  /**
   * Serves the rows and the player's own place alike: the band that holds the place decides the
   * prizes, so neighbouring places can share them.
   */
  #showPrizes(list: Row['parts']['list_item'], place: number): void {
    listItems(list, getBonuseItemsByString(bandOf(this.#contest.prizes, place)?.bonuses));
  }
}
