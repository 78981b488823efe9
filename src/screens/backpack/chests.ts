import { stringFormat, ymdToAgo } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import { getQualityColor } from '../../shared/ui/colours';
import { onShowActivationTisp } from '../../shared/ui/notices';
import type { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import type { Sent } from '../../state/model/group';
import type { Item } from '../../state/model/records';
import { type BonuseItem, showBonusesResult } from '../../state/rewards';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYBACKPACK;

/** So many chests can be opened at once. */
export const MAX_OPEN_CHEST = 1000;

/** A chest of the bag, as it lies there and as its cell shows it. */
export interface ChestParams {
  readonly itemInst: Item;
  readonly bonuseItem: BonuseItem;
}

type Opener = Pick<ViewLayer, 'ask' | 'close' | 'setInterval'>;
type Head = GComponent<{
  readonly Loader_qu: { readonly kind: 'loader' };
  readonly loader_item: { readonly kind: 'loader' };
  readonly label_name: { readonly kind: 'text' };
  readonly label_dec1: { readonly kind: 'text' };
  readonly label_count: { readonly kind: 'text' };
  readonly label_paseTime: { readonly kind: 'text' };
}>;

/** The chests of one kind while they are being opened. */
export class Chests {
  readonly #view: Opener;
  readonly #head: Head;
  readonly #proto: BonuseItem['proto'];
  #stack: Item;

  constructor(view: Opener, head: Head, { itemInst, bonuseItem }: ChestParams) {
    this.#view = view;
    this.#head = head;
    this.#proto = bonuseItem.proto;
    this.#stack = itemInst;
    const { quality, icon, name, desc = '' } = bonuseItem.proto;
    const { Loader_qu, loader_item, label_name, label_dec1 } = head.parts;
    Loader_qu.url = `ui://CCommon/frame_${quality}_title`;
    loader_item.url = `ui://CCommon/${icon}`;
    label_name.text = name;
    label_name.strokeColor = getQualityColor(quality);
    label_dec1.text = desc;
    this.#count();
    this.#watchExpiry();
  }

  /** How many lie in the stack that is opened. */
  get count(): number {
    return this.#stack.count;
  }

  /** Opens some, as soon as what they are for is open. `opened` hears of it while there are more. */
  open(args: Omit<Sent<'openChest'>, 'instId'>, opened: () => void, failed?: (errorcode: number | string) => void): void {
    const { limitation = '0' } = LocaleData.getItemProto(this.#proto.id) ?? {};
    if (Number(limitation) && !GameServerData.getInstance().isActivationSys(limitation)) {
      onShowActivationTisp(limitation);
      return;
    }
    if (!args.count) return;
    const done = ({ bonusesResult }: { readonly bonusesResult: Parameters<typeof showBonusesResult>[0] }) => {
      showBonusesResult(bonusesResult);
      if (this.recount()) opened();
    };
    this.#view.ask('openChest', { instId: this.#stack.id, ...args }, done, failed);
  }

  /** After the bag has changed. Answers whether there are any left; the last one closes the view. */
  recount(): boolean {
    const rest = GameServerData.getInstance().getItemInstByProtoId(this.#proto.id);
    if (!rest) {
      this.#view.close();
      return false;
    }
    this.#stack = rest;
    this.#count();
    return true;
  }

  #count(): void {
    const owned = GameServerData.getInstance().getItemCountByProtoId(this.#proto.id);
    this.#head.parts.label_count.text = stringFormat(texts.STR2, [owned]);
  }

  #watchExpiry(): void {
    const { label_paseTime } = this.#head.parts;
    const { expires = '0' } = this.#proto;
    label_paseTime.visible = expires !== '0';
    if (expires === '0') return;
    const tell = () => {
      label_paseTime.text = stringFormat(texts.STR8, [ymdToAgo(expires)]);
    };
    tell();
    this.#view.setInterval(tell, 1000);
  }
}
