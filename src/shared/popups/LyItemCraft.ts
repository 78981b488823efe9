/*
 * Turns material into a product, in a number chosen with two buttons or a slider. Every change of
 * that number goes through one method, which keeps it within what the stock allows and brings the
 * labels and controls in line. Crafting asks the server, shows what it gave and closes; a player
 * without any material is led to where it can be found.
 */
import { stringFormat } from '../../foundation/helpers/text';
import { open } from '../../foundation/views';
import { Events } from '../../kit/events';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItem, showItemReward } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { StrVal } from '../../vocabulary/StrVal';
import { setUIGroupItem } from '../ui/cells';
import { getEnoughColor } from '../ui/colours';
import { ViewLayer } from '../ViewLayer';
import type ui from './LyItemCraft.ui';
import { showHead } from './tip';

/** A row of the merge table: so much of the material makes one product. */
interface Merge {
  readonly id: string;
  readonly itemId: string;
  readonly count: string;
  readonly mergeItemId: string;
}

/** Makes products of material, as many as the player chooses. */
export class LyItemCraft extends ViewLayer<typeof ui> {
  #merge: Merge = { id: '', itemId: '', count: '', mergeItemId: '' };
  #count = 1;

  onViewCreate({ mergesData }: { readonly mergesData: Merge }): void {
    this.#merge = mergesData;
    const { btn_back, group_main } = this.parts;
    const { label_dec1, loader_item1, btn_craft, btn_reduct, btn_add, pro_use } = group_main.parts;
    const product = getBonuseItem(bonusType.item, undefined, mergesData.mergeItemId, 1);
    showHead(group_main, product);
    // A pet is described by its skill at level 1, other products by their own words.
    label_dec1.text = LocaleData.isPet(product.proto.id) ? skillOf(product.proto.id) : product.desc;
    setUIGroupItem(this.#material('0'), loader_item1, null, true);
    loader_item1.parts.loader_back.visible = false;
    btn_reduct.onClick(() => this.#choose(this.#count - 1));
    btn_add.onClick(() => this.#choose(this.#count + 1));
    pro_use.on(Events.STATUS_CHANGED, () => this.#choose(pro_use.value));
    btn_craft.onClick(() => this.#craft());
    btn_back.onClick(() => this.close());
    this.#choose(1);
  }

  /**
   * The stock may have changed, so the same number is chosen again and lowered if it no longer
   * fits.
   */
  override redraw(): void {
    this.#choose(this.#count);
  }

  #material(count: string) {
    return getBonuseItem(bonusType.item, undefined, this.#merge.itemId, count);
  }
  #owned(): number {
    return GameServerData.getInstance().getItemCountByProtoId(this.#merge.itemId);
  }

  #choose(count: number): void {
    const owned = this.#owned();
    // At 10 for one product, 25 owned allow 2: choosing 5 gives 2, and 20 are needed. With 7 owned
    // none can be made, but the number stays at 1, so that the label still tells what one costs.
    const most = Math.floor(owned / Number(this.#merge.count));
    this.#count = Math.max(1, Math.min(count, Math.max(1, most)));
    const needed = this.#count * Number(this.#merge.count);
    const { pro_use, label_have, label_will, btn_add, btn_reduct } = this.parts.group_main.parts;
    // The maximum is set before the value, so that the value lies within the range. It never falls
    // below 1, even when nothing can be made.
    pro_use.max = Math.max(1, most);
    pro_use.value = this.#count;
    label_have.text = stringFormat(StrVal.LYBACKPACK.STR5, [owned, needed]);
    label_have.color = getEnoughColor(owned >= needed);
    label_will.text = stringFormat(StrVal.LYBACKPACK.STR9, [this.#count]);
    pro_use.enabled = most > 0;
    btn_add.enabled = most > 0 && this.#count < most;
    btn_reduct.enabled = most > 0 && this.#count > 1;
  }

  #craft(): void {
    if (this.#owned() === 0) {
      // This view stays open beneath, ready for when the material has been found.
      open('LyGuideGetItem', { bonuseItem: this.#material('1') });
      return;
    }
    this.ask('mergeItem', { mergeId: this.#merge.id, count: this.#count }, ({ itemInserts }) => {
      // The server's inserts are wrapped as a single result, the form that bonusesResultsToString
      // takes.
      showItemReward({ bonuseString: GameServerData.getInstance().bonusesResultsToString([{ inserts: itemInserts }]) });
      this.close();
    });
  }
}

/**
 * Empty when the pet has no row for level 1 or that row names no known skill.
 */
const skillOf = (petId: string): string => LocaleData.getSkillProto(LocaleData.getPetLevelByIdLevel(petId, 1)?.skill_id)?.desc ?? '';
