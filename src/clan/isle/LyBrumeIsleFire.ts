/*
 * Shows two chests with their souls, keys and possible rewards, and asks the server to open one.
 * `chests` ties each type to its soul, key and prize, and `#places` adds the parts of the window
 * that belong to it, so creation and redrawing run through the same pairs. Creation sets what
 * stays the same, and `redraw` sets the counts and red dots, which change when a chest is opened.
 */
import { stringFormat } from '../../foundation/helpers';
import { statics } from '../../foundation/views';
import { bringUp } from '../../shared/ui/animations';
import { owned } from '../../shared/ui/bag';
import { getItemIconUrl, setNeedItemGroup, setUIGroupItem } from '../../shared/ui/cells';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItemsByBonusesId, showBonusesResult } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { settings, texts } from './isle';
import type ui from './LyBrumeIsleFire.ui';

/** What both chests are filled with and opened by. */
const chests = () => {
  const { silverKey, silverBonuse, goldenKey, goldenBonuse } = settings();
  return [
    { type: 1, soul: bonusType.brumeIsleBox1, key: silverKey, prize: silverBonuse },
    { type: 2, soul: bonusType.brumeIsleBox2, key: goldenKey, prize: goldenBonuse },
  ] as const;
};
type Chest = ReturnType<typeof chests>[number];

/**
 * A view whose statics are not there, or a soul without a value, counts as zero.
 */
const soulsIn = ({ soul }: Chest): number => Number(statics('LyBrumeIsle')?.getValueNumber(soul) ?? 0);
/**
 * One key is needed for each soul: 3 souls with 3 keys pass, 3 with 2 do not. Without the first
 * test an empty chest would pass too, as owning 0 keys is enough for 0 souls.
 */
const canBeEmptied = (chest: Chest): boolean => soulsIn(chest) > 0 && owned(chest.key) >= soulsIn(chest);

/** Where the souls that were collected on the isle are laid to rest. */
export class LyBrumeIsleFire extends ViewLayer<typeof ui> {
  static isRedPoint(): boolean {
    return (statics('LyBrumeIsle')?.isActNoClose() ?? false) && chests().some(canBeEmptied);
  }

  onViewCreate(): void {
    bringUp(this, this.parts.main);
    for (const { chest, loader, list, button } of this.#places()) {
      loader.url = getItemIconUrl(chest.soul);
      const rewards = getBonuseItemsByBonusesId(chest.prize);
      list.itemRenderer = (index, cell) => setUIGroupItem(rewards[index], cell.parts.group_item);
      setFguiGlistDelayNumItems(list, rewards.length);
      button.onClick(() => this.#open(chest.type));
    }
    // Fills the labels for the first time; the loop above leaves them empty.
    this.redraw();
  }

  /**
   * The order in `chests` decides which one gets the parts ending in 1 and which those ending in
   * 2. Swapping the entries there would swap them in the window.
   */
  #places() {
    const { parts } = this.parts.main;
    const [silver, golden] = chests();
    return [
      {
        chest: silver,
        loader: parts.loader_1,
        list: parts.list_item1,
        button: parts.btn_get1,
        label: parts.label_have1,
        cost: parts.group_needItem1,
      },
      {
        chest: golden,
        loader: parts.loader_2,
        list: parts.list_item2,
        button: parts.btn_get2,
        label: parts.label_have2,
        cost: parts.group_needItem2,
      },
    ];
  }

  override redraw(): void {
    for (const { chest, label, cost, button } of this.#places()) {
      label.text = stringFormat(texts.STR30, [soulsIn(chest)]);
      // The cost shown is one key, the price of a single soul, however many souls there are.
      setNeedItemGroup(cost, getItemIconUrl(chest.key), owned(chest.key), 1);
      PointRedData.getInstance().updateManualPoint(button, canBeEmptied(chest));
    }
  }

  #open(type: number): void {
    this.ask('takePropertyBonses', { type }, ({ bonusesResult }) => {
      // Counts and dots are renewed only once the answer has come, before the results are shown
      // over them.
      this.redraw();
      showBonusesResult(bonusesResult);
    });
  }
}
