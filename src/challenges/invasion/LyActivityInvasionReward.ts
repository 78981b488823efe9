/*
 * Lists the prizes of the day's board, one row for each row of the ranking table, read when the
 * view is created.
 */
import { bringUp } from '../../shared/ui/animations';
import { listItems } from '../../shared/ui/cells';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItemsByBonusesId } from '../../state/rewards';
import type ui from './LyActivityInvasionReward.ui';

const medals = 3;

/** What each place of the day's board brings. */
export class LyActivityInvasionReward extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { group_main } = this.parts;
    const { list_reward } = group_main.parts;
    // Ids are text, so they are compared as numbers; otherwise '10' would come before '2'.
    // toSorted leaves the table's own order alone.
    const places = LocaleData.getRows('Activities.108.Ranking').toSorted((one, other) => Number(one.rankId) - Number(other.rankId));
    bringUp(this, group_main);
    list_reward.virtual = true;
    list_reward.itemRenderer = (index, { parts }) => {
      const { rank = '', bonusesId = '' } = places[index] ?? {};
      // One character means one place, anything longer a range. '2' shows frame_ranking_02 without
      // text, '5' shows frame_ranking_00 with the number on it, and '4,10' shows '4~10' without a
      // picture.
      const isSingle = rank.length === 1;
      const medal = isSingle && Number(rank) <= medals;
      parts.label_rank.text = isSingle && !medal ? rank : '';
      parts.label_rank2.text = isSingle ? '' : rank.replace(',', '~');
      parts.loader_rank.url = isSingle ? `ui://CCommon/frame_ranking_0${medal ? rank : 0}` : '';
      const prizes = getBonuseItemsByBonusesId(bonusesId);
      listItems(parts.list_item, prizes);
    };
    setFguiGlistDelayNumItems(list_reward, places.length);
  }
}
