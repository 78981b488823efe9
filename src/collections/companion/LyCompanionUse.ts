import { stringFormat } from '../../foundation/helpers';
import { bringUp } from '../../foundation/ui/animations';
import { owned } from '../../foundation/ui/bag';
import { setUIGroupItem } from '../../foundation/ui/cells';
import { getQualityColor } from '../../foundation/ui/colours';
import type { BonuseItem } from '../../foundation/ui/rewards';
import { ViewLayer } from '../../foundation/ViewLayer';
import { Events } from '../../kit/events';
import { bonusType } from '../../vocabulary/constants/items';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyCompanionUse.ui';

const texts = StrVal.ACTIVITY_SHOPBUY;

interface Params {
  readonly shopBuy: {
    /** One unit of what is used. */
    readonly bonuseItem: BonuseItem;
    readonly costBonuseItem?: BonuseItem;
    readonly set_need?: string | number;
  };
  /** 0 when none can be used. */
  readonly maxCount: number;
  /** Hears how many. It sends its own request and closes this when that has succeeded. */
  readonly doneCall: (count: number) => void;
}

/** Asks how many of an item shall be used. */
export class LyCompanionUse extends ViewLayer<typeof ui> {
  #item!: BonuseItem;
  #most = 0;

  onViewCreate({ shopBuy, maxCount, doneCall }: Params): void {
    const { group_main } = this.parts;
    const { btn_sub, btn_add, btn_buy, slider_count } = group_main.parts;
    this.#item = shopBuy.bonuseItem;
    this.#most = maxCount;
    bringUp(this, group_main);
    slider_count.max = Math.max(1, maxCount);
    slider_count.enabled = maxCount > 0;
    slider_count.on(Events.STATUS_CHANGED, () => this.#choose(slider_count.value));
    btn_sub.onClick(() => this.#choose(slider_count.value - 1));
    btn_add.onClick(() => this.#choose(slider_count.value + 1));
    btn_buy.onClick(() => doneCall(slider_count.value));
    this.#describe();
    this.#choose(1);
  }
  /** What was to be used may be gone already, only the answer was lost. The screen behind tells. */
  override onViewReconnect(): boolean {
    this.close();
    return true;
  }

  #describe(): void {
    const { loader_title, label_name, label_desc, label_have } = this.parts.group_main.parts;
    const { type, proto, name, desc } = this.#item;
    loader_title.url = `ui://CCommon/frame_${proto.quality}_title`;
    label_name.text = name;
    label_name.strokeColor = getQualityColor(proto.quality);
    label_desc.text = desc;
    label_have.text = stringFormat(texts.STR2, [owned(type === bonusType.item ? proto.id : type)]);
  }

  #choose(count: number): void {
    const { slider_count, group_item, label_num } = this.parts.group_main.parts;
    const chosen = Math.min(this.#most, Math.max(1, count));
    slider_count.value = chosen;
    setUIGroupItem({ ...this.#item, count: String(Number(this.#item.count) * chosen) }, group_item);
    label_num.text = stringFormat(texts.STR4, [chosen]);
  }
}
