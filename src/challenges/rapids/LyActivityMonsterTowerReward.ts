/*
 * Lists the sweep prizes floor by floor and marks those the player has already earned. The rows
 * come from a table, are sorted once on opening, and are then read by index whenever a cell is
 * filled. The floor handed in on opening is the only player state used, so the marks stay fixed
 * while the view is open.
 */
import { stringFormat } from '../../foundation/helpers';
import { bringUp } from '../../shared/ui/animations';
import { listItems } from '../../shared/ui/cells';
import { getCompleteColor } from '../../shared/ui/colours';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItemsByBonusesId } from '../../state/rewards';
import type ui from './LyActivityMonsterTowerReward.ui';
import { texts } from './tower';

/** What a sweep pays for each floor that was cleared on other days. */
export class LyActivityMonsterTowerReward extends ViewLayer<typeof ui> {
  /** `groupID`: the floor where the best climb ended. */
  onViewCreate({ groupID: reached }: { readonly groupID: number }): void {
    const { group_main } = this.parts;
    const { list_reward } = group_main.parts;
    bringUp(this, group_main);
    // Ids are compared as numbers, since as text 10 would come before 9. toSorted returns a new
    // array and leaves the table's own order alone.
    const floors = LocaleData.getRows('Activities.109.quick').toSorted((one, other) => Number(one.id) - Number(other.id));
    // A virtual list reuses its cells while scrolling, so the renderer has to set text, state and
    // colour for both outcomes.
    list_reward.virtual = true;
    list_reward.itemRenderer = (index, { parts }) => {
      const { groupID = '', bonuseID = '' } = floors[index] ?? {};
      // The floor where the climb ended is not cleared yet, hence the strict comparison: with
      // reached at 5, floor 4 is done and floor 5 is not.
      const isDone = reached > Number(groupID);
      parts.label_floor.text = stringFormat(texts.STR105, [groupID]);
      parts.label_take.text = isDone ? texts.STR104 : texts.STR103;
      parts.state.selectedIndex = isDone ? 1 : 0;
      parts.label_take.color = getCompleteColor(isDone);
      const prizes = getBonuseItemsByBonusesId(bonuseID);
      listItems(parts.list_item, prizes);
    };
    setFguiGlistDelayNumItems(list_reward, floors.length);
  }
}
