/*
 * Shows the paying ranking: three champions on a podium, a long list of places below, and the
 * player's own row. `redraw` asks the server, keeps the answer in `#ranks` and then has `#show`
 * fill the podium, the list and the own row. The list is virtual, so `#showPlace` runs again as
 * rows scroll into view and reads `#ranks` each time. The time label runs apart from this, on a
 * timer of one second that asks the server for nothing.
 */
import type { PlayerCard } from '#generated/messages';
import { stringFormat, untilHalfDay } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { Live, PartsOf } from '../../kit/parts';
import { series } from '../../kit/series';
import { listItems } from '../../shared/ui/cells';
import { showHead } from '../../shared/ui/heads';
import { onShowPlayerInfo } from '../../shared/ui/notices';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { type BonuseItem, getBonuseItemsByBonusesId } from '../../state/rewards';
import { ACTIVITY_ID } from '../../vocabulary/constants/systems';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyActivityPayRank.ui';

type Row = GComponent<PartsOf<typeof ui>['list_rank']['cell']['parts']>;

/** A portrait that leads to whoever it shows. */
type FaceParts = Pick<Live<PartsOf<typeof ui>['group_icon1']['parts']>, 'group_icon' | 'btn_frame'>;

const texts = StrVal.LYACTIVITYPAYRANK;
/** One row more stands for everybody behind these. */
const listed = 200;

const model = () => GameServerData.getInstance();
/**
 * Place 0 means the player is not ranked and gives no prizes.
 */
const prizesOf = (place: number): readonly BonuseItem[] =>
  place ? getBonuseItemsByBonusesId(LocaleData.getActivityPayRank(place)?.bonuseID ?? '') : [];

/** Who has paid most. The prizes come by mail when it is over. */
export class LyActivityPayRank extends ViewLayer<typeof ui> {
  static isViewRedPoint(): boolean {
    return false;
  }

  #ranks: readonly PlayerCard[] = [];

  onViewCreate(): void {
    const { btn_back, btn_close, btn_desc, list_rank, label_selfName, group_selfIcon } = this.parts;
    const { name = '', desc } = LocaleData.getActivityXml(ACTIVITY_ID.PAYRANK) ?? {};
    const { base } = model().getPlayerFullInfo();
    btn_back.onClick(() => this.close());
    btn_close.onClick(() => this.close());
    btn_desc.onClick(() => open('LyGuideDetail', { title: name, detail: desc }));
    // The player's name and portrait are set once, here; `redraw` leaves them alone.
    label_selfName.text = base.name;
    showHead(group_selfIcon, base);
    // Rows are reused for other places, so `#showPlace` must set or hide whatever the row showed
    // before.
    list_rank.virtual = true;
    list_rank.itemRenderer = (index, row) => this.#showPlace(row, index + 1);
    this.watchActivity(ACTIVITY_ID.PAYRANK, () => this.redraw());
    this.setInterval(() => this.#showTime(), 1000);
    this.#showTime();
    this.redraw();
  }

  override redraw(): void {
    this.ask('getPayRankInfo', {}, ({ ranks, selfRank }) => {
      // Stored before `#show`, because podium and rows look their players up in it.
      this.#ranks = ranks;
      this.#show(selfRank?.rankOf ?? 0);
    });
  }

  #showTime(): void {
    this.parts.label_time.text = stringFormat(StrVal.ACTIVITY_SHOP.STR1, [untilHalfDay()]);
  }

  /**
   * Searches by place, not by position in the array, so a gap in the ranking comes out as a vacant
   * place.
   */
  #at(place: number): PlayerCard | undefined {
    return this.#ranks.find(({ rankOf }) => rankOf === place);
  }

  #show(rank: number): void {
    const { list_rank, label_selfRank, label_selfScore, list_item } = this.parts;
    const panel = this.getUiPanel();
    const names = series(panel, 'label_name');
    const scores = series(panel, 'label_score');
    const vacant = series(panel, 'img_icon');
    // The numbered parts are matched by index: index 0 is place 1 in all four series. A vacant
    // place gets the words of STR1 and the empty portrait, and its head is hidden.
    for (const [index, head] of series(panel, 'group_icon').entries()) {
      const champion = this.#at(index + 1);
      if (names[index]) names[index].text = champion?.name ?? texts.STR1;
      if (scores[index]) scores[index].text = champion?.score ?? '';
      if (vacant[index]) vacant[index].visible = !champion;
      head.visible = champion !== undefined;
      if (champion) this.#showFace(head.parts, champion);
    }
    // 201 rows: places 1 to 200, and the one for everybody behind them.
    list_rank.numItems = listed + 1;
    label_selfRank.text = rank || '?';
    label_selfScore.text = stringFormat(texts.STR2, [model().getActivityState(ACTIVITY_ID.PAYRANK)?.data?.activityPayRank?.score ?? 0]);
    listItems(list_item, prizesOf(rank));
  }

  #showFace({ group_icon, btn_frame }: FaceParts, someone: PlayerCard): void {
    showHead(group_icon, someone);
    btn_frame.setClick(() => onShowPlayerInfo(someone.guid ?? ''));
  }

  #showPlace({ parts }: Row, place: number): void {
    // The last row stands for many, so it names nobody even if a player of place 201 was sent.
    const someone = place > listed ? undefined : this.#at(place);
    const medals = [parts.img_top1, parts.img_top2, parts.img_top3];
    // For place 2 only `img_top2` is shown; from place 4 on all three are hidden and `img_tops`
    // takes over.
    for (const [index, medal] of medals.entries()) medal.visible = place === index + 1;
    parts.img_tops.visible = place > medals.length;
    parts.label_rank.text = place > listed ? `${listed} +` : place;
    // The first medals bear their number themselves.
    parts.label_rank.visible = place > medals.length;
    parts.c1.selectedPage = someone ? 'held' : 'vacant';
    if (someone) {
      parts.label_name.text = someone.name ?? '';
      parts.label_score.text = stringFormat(texts.STR2, [someone.score]);
      // In a row the portrait lies one level deeper than on the podium and is called `group_head`,
      // so the pair is put together here for `#showFace`.
      this.#showFace({ group_icon: parts.group_icon.parts.group_head, btn_frame: parts.group_icon.parts.btn_frame }, someone);
    } else {
      parts.label_score1.text = stringFormat(texts.STR3, [LocaleData.getActivityPayRank(place)?.payMin]);
    }
    // Outside the branch: a vacant place shows what it would win, too.
    listItems(parts.list_item, prizesOf(place));
  }
}
