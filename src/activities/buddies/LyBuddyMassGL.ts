/*
 * Groups the roulette cells by quality and shows each group as a row with a caption, a summed
 * chance and a nested list of prizes. The groups are worked out once, from the cells handed over
 * on creation. The row renderer reads them by index, and it is set before the row count.
 */
import { setUIGroupItem } from '../../shared/ui/cells';
import { ViewLayer } from '../../shared/ViewLayer';
import { type BonuseItem, getBonuseItem } from '../../state/rewards';
import type { RouletteCell } from '../../vocabulary/dynamicActivities';
import type ui from './LyBuddyMassGL.ui';

/** The rarest first. */
const captions = ['稀有奖励', '高级奖励', '普通奖励'] as const;

/** Below the prizes of a group. */
const edge = 18;

const sumOf = (cells: readonly RouletteCell[]): number => cells.reduce((sum, { rate }) => sum + rate, 0);
const itemOf = ({ type, protoId, count }: RouletteCell): BonuseItem => getBonuseItem(type, undefined, protoId, count);

/** What the wheel holds, and how often it comes. */
export class LyBuddyMassGL extends ViewLayer<typeof ui> {
  onViewCreate(cells: readonly RouletteCell[]): void {
    const { btn_back, group_main } = this.parts;
    const { btn_close, list_all } = group_main.parts;
    btn_back.onClick(() => this.close());
    btn_close.onClick(() => this.close());
    // Captions go by rank here, not by the quality itself: with qualities 5 and 3 alone, those two
    // take the first two captions. A fourth group would get an empty one.
    const groups = [...new Set(cells.map(({ quality }) => quality))]
      .sort((one, other) => other - one)
      .map(quality => cells.filter(cell => cell.quality === quality));
    list_all.itemRenderer = (index, row) => {
      const { parts } = row;
      const group = groups[index] ?? [];
      const items = group.map(itemOf).sort((one, other) => Number(other.proto.quality) - Number(one.proto.quality));
      parts.label_title.text = captions[index] ?? '';
      // Rates are weights and need not add up to 100: a group with 12 out of 96 shows 12.50%.
      parts.label_gv.text = `${((100 * sumOf(group)) / sumOf(cells)).toFixed(2)}%`;
      parts.list_item.itemRenderer = (place, cell) => {
        setUIGroupItem(items[place], cell.parts.group_item);
        cell.parts.label_name.text = items[place]?.name ?? '';
      };
      parts.list_item.numItems = items.length;
      parts.list_item.resizeToFit();
      // The height can be taken only after the inner list has been filled and resized; it differs
      // with the number of prizes.
      row.height = parts.list_item.y + parts.list_item.height + edge;
    };
    list_all.numItems = groups.length;
  }
}
