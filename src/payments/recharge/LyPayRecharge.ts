/*
 * Sells jade and vouchers on one screen with two tabs. The Till holds the chosen currency with its
 * icon and items, and the view only draws what the Till says. Changing the tab turns the Till and
 * redraws, and tapping a card hands its item back to the Till to buy.
 */
import type { PayPay } from '#generated/tables';
import { AudioManager } from '../../foundation/AudioManager';
import { stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { bonusType } from '../../vocabulary/constants/items';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { StrVal } from '../../vocabulary/StrVal';
import { bonusOf, isBought, Till } from './currencies';
import type ui from './LyPayRecharge.ui';

type Card = GComponent<PartsOf<typeof ui>['group_main']['parts']['list_item']['cell']['parts']>;

const texts = StrVal.LYPAY_RECHARGE;

/** Jade and vouchers for money. */
export class LyPayRecharge extends ViewLayer<typeof ui> {
  /**
   * Set in onViewCreate before the first redraw; redraw, the tabs and the card renderer all rely
   * on it.
   */
  #till!: Till;

  /**
   * Opens on jade unless the caller names another type; it may be opened with no argument at all.
   */
  onViewCreate({ type = bonusType.stone }: { readonly type?: string } = {}): void {
    const { group_main } = this.parts;
    const { btn_stone, btn_chance, list_item } = group_main.parts;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    bringUp(this, group_main);
    btn_stone.title = LocaleData.getItemProto(bonusType.stone)?.name ?? '';
    btn_chance.title = LocaleData.getItemProto(bonusType.chance)?.name ?? '';
    btn_stone.onClick(() => this.#turn(true));
    btn_chance.onClick(() => this.#turn(false));
    list_item.virtual = true;
    list_item.itemRenderer = (index, card) => {
      const item = this.#till.items[index];
      if (item) this.#show(card, item);
    };
    this.#till = new Till(type);
    this.redraw();
  }

  #turn(toJade: boolean): void {
    // Redraws only if the Till reports a change.
    if (this.#till.turn(toJade)) this.redraw();
  }

  override redraw(): void {
    const { isJade, icon, items } = this.#till;
    const { parts } = this.parts.group_main;
    parts.back1.visible = parts.paster1.visible = !isJade;
    parts.back2.visible = parts.paster2.visible = isJade;
    parts.loader_icon.url = icon;
    parts.btn_stone.selected = isJade;
    parts.btn_chance.selected = !isJade;
    parts.label_stone.text = `${GameServerData.getInstance().getValueTypeCount(isJade ? bonusType.stone : bonusType.chance)}`;
    parts.label_warn.text = isJade ? '' : texts.STR2;
    setFguiGlistDelayNumItems(parts.list_item, items.length);
  }

  #show({ parts }: Card, item: PayPay): void {
    const { isJade, icon } = this.#till;
    const bonus = bonusOf(item);
    // Double applies only to jade not yet bought whose bonus equals its value: 60 with a bonus of
    // 60 shows the double mark. With a bonus of 6, or after the first purchase, any bonus above
    // zero is shown as a plain extra instead. The two marks never appear together.
    const isDouble = isJade && !isBought(item) && bonus === Number(item.value);
    parts.back1.visible = !isJade;
    parts.back2.visible = isJade;
    parts.loader_icon.url = icon;
    parts.label_count.text = stringFormat(texts.STR4, [icon, item.value]);
    // The table holds money in hundredths, so 600 is shown as 6.
    parts.label_rmb.text = stringFormat(texts.STR3, [Number(item.money) / 100]);
    parts.group_double.visible = isDouble;
    parts.group_give.visible = bonus > 0 && !isDouble;
    parts.img_first.visible = !isBought(item);
    parts.img_nofirst.visible = isBought(item);
    parts.label_give.text = `${bonus}`;
    // Set on each rendering, so that the tap buys the item this card shows now.
    parts.graph_back.setClick(() => this.#till.buy(item));
  }
}
