import type { PayPay } from '#generated/tables';
import { AudioManager } from '../../foundation/AudioManager';
import { stringFormat } from '../../foundation/helpers';
import { playCommonGroupAni } from '../../foundation/ui/animations';
import { getItemIconUrl } from '../../foundation/ui/cells';
import { setFguiGlistDelayNumItems } from '../../foundation/ui/lists';
import { ViewLayer } from '../../foundation/ViewLayer';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { bonusType } from '../../vocabulary/constants/items';
import { payType } from '../../vocabulary/constants/payments';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { StrVal } from '../../vocabulary/StrVal';
import { bonusOf, isBought, Purchase } from './currencies';
import type ui from './LyPayRecharge.ui';

type Card = GComponent<PartsOf<typeof ui>['group_main']['parts']['list_item']['cell']['parts']>;

const texts = StrVal.LYPAY_RECHARGE;

/** Jade and vouchers for money. */
export class LyPayRecharge extends ViewLayer<typeof ui> {
  readonly #purchase = new Purchase();
  #isJade = true;

  onViewCreate({ type = bonusType.stone }: { readonly type?: string } = {}): void {
    const { btn_back, group_main } = this.parts;
    const { btn_close, btn_stone, btn_chance, label_tips, list_item } = group_main.parts;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    playCommonGroupAni(group_main);
    btn_back.onClick(() => this.close());
    btn_close.onClick(() => this.close());
    label_tips.text = texts.STR1;
    btn_stone.title = LocaleData.getItemProto(bonusType.stone)?.name ?? '';
    btn_chance.title = LocaleData.getItemProto(bonusType.chance)?.name ?? '';
    btn_stone.onClick(() => this.#turn(true));
    btn_chance.onClick(() => this.#turn(false));
    list_item.virtual = true;
    list_item.itemRenderer = (index, card) => {
      const item = this.#items()[index];
      if (item) this.#show(card, item);
    };
    this.#isJade = type === bonusType.stone;
    this.#redraw();
  }
  /** What was bought has come. */
  override onViewUpdate(): void {
    this.#redraw();
    this.#purchase.show();
  }
  override onViewReconnect(): boolean {
    this.#redraw();
    return true;
  }

  get #currency(): string {
    return this.#isJade ? bonusType.stone : bonusType.chance;
  }
  #items(): readonly PayPay[] {
    return LocaleData.getPayItemsByType(this.#isJade ? payType.stone : payType.chance);
  }

  #turn(toJade: boolean): void {
    if (toJade === this.#isJade) return;
    this.#isJade = toJade;
    this.#purchase.forget();
    this.#redraw();
  }

  #redraw(): void {
    const { parts } = this.parts.group_main;
    parts.back1.visible = parts.paster1.visible = !this.#isJade;
    parts.back2.visible = parts.paster2.visible = this.#isJade;
    parts.loader_icon.url = getItemIconUrl(this.#currency);
    parts.btn_stone.selected = this.#isJade;
    parts.btn_chance.selected = !this.#isJade;
    parts.label_stone.text = `${GameServerData.getInstance().getValueTypeCount(this.#currency)}`;
    parts.label_warn.text = this.#isJade ? '' : texts.STR2;
    setFguiGlistDelayNumItems(parts.list_item, this.#items().length);
  }

  #show({ parts }: Card, item: PayPay): void {
    const bonus = bonusOf(item);
    const isDouble = this.#isJade && !isBought(item) && bonus === Number(item.value);
    const icon = getItemIconUrl(this.#currency);
    parts.back1.visible = !this.#isJade;
    parts.back2.visible = this.#isJade;
    parts.loader_icon.url = icon;
    parts.label_count.text = stringFormat(texts.STR4, [icon, item.value]);
    parts.label_rmb.text = stringFormat(texts.STR3, [Number(item.money) / 100]);
    parts.group_double.visible = isDouble;
    parts.group_give.visible = bonus > 0 && !isDouble;
    parts.img_first.visible = !isBought(item);
    parts.img_nofirst.visible = isBought(item);
    parts.label_give.text = `${bonus}`;
    parts.graph_back.setClick(() => this.#purchase.begin(item));
  }
}
