/*
 * Lists the chances of the chest and the treasures behind them. The chances are sums of configured
 * rates written into fixed labels; the treasures are grouped by quality, and each group is a row
 * holding a list of its own.
 */
import { stringFormat } from '../../foundation/helpers';
import { bringUp } from '../../shared/ui/animations';
import { setUIGroupItem } from '../../shared/ui/cells';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItem } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyMagicWeaponRate.ui';
import { groupBy, nameOfGrade } from './treasures';

const texts = StrVal.LYMAGIC_WEAPON;

/** How likely several kinds of output are together. */
const chanceOf = (...types: readonly number[]): string => {
  // Each type needs a configured rate: a missing one turns the whole sum into NaN.
  const sum = types.reduce((total, type) => total + Number(LocaleData.getMagicWeaponTypeRate(type)?.probability), 0);
  // Rates are fractions of one, so 0.624 becomes 62.40%.
  return `${(100 * sum).toFixed(2)}%`;
};

/** What the chest may hold, and how often it does. */
export class LyMagicWeaponRate extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    bringUp(this, this.parts.group_main);
    this.#showChances();
    this.#showTreasures();
  }

  #showChances(): void {
    const { parts } = this.parts.group_main;
    const [, common, excellent, legendary] = StrVal.MAGIC_QUALITY_NAME;
    parts.label_qua2.text = common ?? '';
    parts.label_qua3.text = excellent ?? '';
    parts.label_qua4.text = legendary ?? '';
    // Types 7 to 10 share one line. Below it, 1 to 3 fill the column for whole treasures and 4 to
    // 6 the one for pieces.
    parts.label_qua11.text = chanceOf(7, 8, 9, 10);
    parts.label_qua21.text = chanceOf(1);
    parts.label_qua31.text = chanceOf(2);
    parts.label_qua41.text = chanceOf(3);
    parts.label_qua22.text = chanceOf(4);
    parts.label_qua32.text = chanceOf(5);
    parts.label_qua42.text = chanceOf(6);
  }

  /** Best quality first. */
  #showTreasures(): void {
    const { list_item } = this.parts.group_main.parts;
    const groups = groupBy(LocaleData.getMagicWeaponProtos(), ({ quality }) => quality).sort((a, b) => Number(b.key) - Number(a.key));
    // Rows of a virtual list are used again for other groups, so the renderer has to set
    // everything in them.
    list_item.virtual = true;
    list_item.itemRenderer = (index, row) => {
      const { key, treasures } = groups[index] ?? { key: '', treasures: [] };
      const { label_title, list_iner } = row.parts;
      label_title.text = stringFormat(texts.STR13, [nameOfGrade(key)]);
      list_iner.itemRenderer = (place, { parts: { group_item, label_name } }) => {
        const treasure = treasures[place];
        // The cell shows the treasure's piece, with a count of 0.
        setUIGroupItem(treasure && getBonuseItem(bonusType.item, undefined, treasure.debris_id, 0), group_item);
        label_name.text = treasure?.name ?? '';
      };
      // The order matters: the cells must exist before the list can fit them, and the row takes
      // its height from the fitted list.
      list_iner.numItems = treasures.length;
      list_iner.resizeToFit();
      row.height = list_iner.y + list_iner.height;
    };
    setFguiGlistDelayNumItems(list_item, groups.length);
  }
}
