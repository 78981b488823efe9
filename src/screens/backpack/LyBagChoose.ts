/*
 * Lets the player spread a number of chests over the things they offer, then opens them together.
 * The options hold the chosen counts and are the single source for what is shown: `#add` and
 * `#take` change a count and call `redraw`, which sets the list's count again and renews the sum.
 * The sum may not pass the number of chests held by `Chests`, nor `MAX_OPEN_CHEST`. After opening,
 * the counts go back to 0.
 */
import { showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { showArt } from '../../shared/ui/arts';
import { setUIGroupItem } from '../../shared/ui/cells';
import { getEnoughColorToHEX } from '../../shared/ui/colours';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { type BonuseItem, getBonuseItemsByBonusesId } from '../../state/rewards';
import { StrVal } from '../../vocabulary/StrVal';
import { type ChestParams, Chests, MAX_OPEN_CHEST } from './chests';
import type ui from './LyBagChoose.ui';

type Lists = PartsOf<typeof ui>['group_main']['parts'];
/**
 * Leaves out `the`, so that cells of goods and cells of arts both fit: `#showPick` touches just
 * the parts the two have in common.
 */
type Picker = GComponent<Omit<Lists['list_the']['cell']['parts'], 'the'>>;

const texts = StrVal.LYBACKPACK;

/** What a chest of choice offers, and how many of it the player takes. */
interface Option {
  readonly reward: BonuseItem;
  count: number;
}

/** Opens chests whose content the player chooses: one thing for each chest, in any mixture. */
export class LyBagChoose extends ViewLayer<typeof ui> {
  #chests!: Chests;
  #options: readonly Option[] = [];

  onViewCreate(chest: ChestParams): void {
    const { btn_back, group_main } = this.parts;
    const { list_item, list_the, btn_use } = group_main.parts;
    this.#chests = new Chests(this, group_main, chest);
    // The chest's data is a list of ids with commas between them. Each id offers only the first of
    // its rewards, and every option starts with a count of 0.
    this.#options = (chest.bonuseItem.proto.data ?? '')
      .split(',')
      .flatMap(id => getBonuseItemsByBonusesId(id).slice(0, 1))
      .map(reward => ({ reward, count: 0 }));
    btn_back.onClick(() => this.close());
    btn_use.onClick(() => this.#open());
    list_item.itemRenderer = (index, cell) => {
      const option = this.#options[index];
      if (!option) return;
      setUIGroupItem(option.reward, cell.parts.item);
      cell.parts.label_name.text = option.reward.name;
      this.#showPick(cell, option);
    };
    list_the.itemRenderer = (index, cell) => {
      const option = this.#options[index];
      if (!option) return;
      showArt(cell.parts.the, option.reward.proto);
      this.#showPick(cell, option);
    };
    this.redraw();
  }
  override onViewReconnect(): boolean {
    // What was chosen survives unless `recount` answers true; then the old choice might no longer
    // match the chests.
    if (this.#chests.recount()) this.#beginAnew();
    return true;
  }

  get #total(): number {
    return this.#options.reduce((sum, { count }) => sum + count, 0);
  }

  override redraw(): void {
    const { list_item, list_the, label_haveNumber } = this.parts.group_main.parts;
    const { count } = this.#chests;
    // The first option decides for the whole chest whether arts or goods are shown, and only the
    // list that fits is given a count.
    const isArts = LocaleData.isTheurgy(this.#options[0]?.reward.proto.id ?? 0);
    list_item.visible = !isArts;
    list_the.visible = isArts;
    (isArts ? list_the : list_item).numItems = this.#options.length;
    label_haveNumber.text = stringFormat(texts.STR7, [getEnoughColorToHEX(this.#total !== count), this.#total, count]);
  }

  #showPick({ parts }: Picker, option: Option): void {
    const { group_have, label_number, btn_add, btn_jianshao } = parts;
    group_have.visible = isOwned(option.reward);
    label_number.text = option.count;
    btn_add.grayed = this.#total === this.#chests.count;
    btn_jianshao.grayed = option.count === 0;
    // Bound again at each rendering, so that the buttons act on the option the cell shows now.
    btn_add.setClick(() => this.#add(option));
    btn_jianshao.setClick(() => this.#take(option));
  }

  #add(option: Option): void {
    // The general limit is checked first and is the only one with a tip. With 3 chests and 3
    // things chosen, a further tap does nothing.
    if (this.#total >= MAX_OPEN_CHEST) showMsgTip(stringFormat(texts.STR11, [MAX_OPEN_CHEST]));
    else if (this.#total < this.#chests.count) {
      option.count++;
      this.redraw();
    }
  }

  #take(option: Option): void {
    if (option.count === 0) return;
    option.count--;
    this.redraw();
  }

  #open(): void {
    // Places are sent counting from 1, and options not chosen are left out: counts of 2, 0 and 1
    // become index 1 with 2 and index 3 with 1, for 3 chests in total.
    const chestSelectArr = this.#options.flatMap(({ count }, place) => (count ? [{ index: place + 1, count }] : []));
    this.#chests.open({ count: this.#total, chestSelectArr }, () => this.#beginAnew());
  }

  #beginAnew(): void {
    for (const option of this.#options) option.count = 0;
    this.redraw();
  }
}

const isOwned = ({ proto: { id } }: BonuseItem): boolean => {
  const model = GameServerData.getInstance();
  // Arts are not counted as items: having the record at all is owning it, while goods need a count
  // above 0.
  return LocaleData.isTheurgy(id) ? model.getTheurgyByProto(id) !== null : (model.getItemCount(id) ?? 0) > 0;
};
