/*
 * Shows the chances of a draw, with the treasure's own chance on top and the other prizes in a
 * list. The raffle rows are split by the length of their bonuses, and everything is read once,
 * when the view is created.
 */
import type { GoldFingerList } from '#generated/tables';
import { stringFormat } from '../../foundation/helpers';
import { bringUp } from '../../shared/ui/animations';
import { setUIGroupItem } from '../../shared/ui/cells';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItemsByBonusesId } from '../../state/rewards';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyGoldFingerRate.ui';
import { nameUrl, nextMarvel, showMarvel } from './marvels';

const texts = StrVal.LYGOLDFINGER;

/** What a draw can bring, and how often it does. */
export class LyGoldFingerRate extends ViewLayer<typeof ui> {
  onViewCreate({ goldItem }: { readonly goldItem: GoldFingerList }): void {
    const { group_main } = this.parts;
    const { loader_spine_main, loader_name, label_rate, list_item } = group_main.parts;
    bringUp(this, group_main);
    showMarvel(loader_spine_main, goldItem);
    loader_name.url = nameUrl(goldItem);
    const rows = LocaleData.getGoldFingerRaffleItems();
    // The last row whose bonuses are no longer than 1 stands for the treasure. Without such a row
    // the rate becomes 0.
    const marvel = rows.findLast(({ bonuses }) => bonuses.length <= 1);
    // prop counts hundredths of a percent: 25 becomes 0.25.
    label_rate.text = stringFormat(texts.STR22, [Number(marvel?.prop ?? 0) / 100]);
    label_rate.visible = nextMarvel() !== undefined;
    // The exact opposite of the test above, so a treasure row cannot turn up among the prizes.
    const prizes = rows.filter(({ bonuses }) => bonuses.length > 1);
    list_item.itemRenderer = (index, { parts }) => {
      const prize = prizes[index];
      const [item] = getBonuseItemsByBonusesId(prize?.bonuses ?? '');
      parts.label_name.text = item?.name ?? '';
      parts.label_rate.text = `${Number(prize?.prop) / 100}%`;
      setUIGroupItem(item, parts.group_item);
    };
    setFguiGlistDelayNumItems(list_item, prizes.length);
  }
}
