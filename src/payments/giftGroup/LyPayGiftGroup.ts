/*
 * Shows gifts that are on offer for a time, one group at a time, and sells the chosen one.
 * `#groups`, `#group` and `#gift` hold what is on screen: a tap changes an index,
 * `refreshCurrGroup` draws the tabs and points, and `refreshCurrPayItem` then draws the one gift
 * with its price, picture and time. `redraw` fetches the groups anew and closes the view when none
 * is left. A gift left in `waitBattleGiftId` is opened by `tryShowPayGiftGroupBattle`.
 */
import type { PayGift } from '#generated/tables';
import { AudioManager } from '../../foundation/AudioManager';
import { showMsgTip } from '../../foundation/flow';
import { getNextDateTime, splitTimeString, stringFormat } from '../../foundation/helpers';
import { isBinaryExamine } from '../../foundation/platform';
import { open } from '../../foundation/views';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { bringUp } from '../../shared/ui/animations';
import { listItems } from '../../shared/ui/cells';
import { setButtonIcon, setPayItemButtonName } from '../../shared/ui/prices';
import { payRechargeItem } from '../../shared/ui/purchases';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { payGiftType, payType } from '../../vocabulary/constants/payments';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyPayGiftGroup.ui';

const texts = StrVal.LYPAY_ACTIVITYS;
/** In place of a figure. */
const treasure = '1';

const model = () => GameServerData.getInstance();
/**
 * A gift without a record counts as bought 0 times, so with a `buyCount` of 1 it is still on sale
 * and one purchase sells it out.
 */
const isSoldOut = ({ id, buyCount }: PayGift): boolean => (model().getPayGiftGroupRecord(id)?.count ?? 0) >= Number(buyCount);

/** Gifts that are offered for some hours, by what they are good for. */
export class LyPayGiftGroup extends ViewLayer<typeof ui> {
  /** A gift that makes stronger waits for the next lost battle; 0 when there is none. */
  static waitBattleGiftId = 0;

  /**
   * Returns true when it opened the view. The id is cleared before opening, so a waiting gift
   * opens it once; under `isBinaryExamine` it stays waiting.
   */
  static tryShowPayGiftGroupBattle(): boolean {
    const giftId = LyPayGiftGroup.waitBattleGiftId;
    if (!giftId || isBinaryExamine()) return false;
    LyPayGiftGroup.waitBattleGiftId = 0;
    open('LyPayGiftGroup', { giftId });
    return true;
  }

  readonly #figure = new SpinePlayer();
  #groups = LocaleData.getActiveGiftGroups();
  #group = 0;
  #gift = 0;
  #shown = '';

  onViewCreate({ giftId }: { readonly giftId?: number } = {}): void {
    const { group_main } = this.parts;
    const { btn_pay, btn_arrowbigL, btn_arrowbigR, group_point, list_group } = group_main.parts;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    bringUp(this, group_main);
    btn_pay.onClick(() => this.#buy());
    btn_arrowbigL.onClick(() => this.#turn(-1));
    btn_arrowbigR.onClick(() => this.#turn(1));
    // `#turn` takes a distance, not a place: from group 2 a tap on point 0 gives -2, which lands
    // on 0.
    group_point.parts.list_point.onClickItem(index => this.#turn(index - this.#group));
    list_group.itemRenderer = (index, tab) => {
      const gift = this.#groups[this.#group]?.giftItems[index];
      if (gift && isSoldOut(gift)) setButtonIcon(tab, null, texts.STR102);
      else if (gift) setPayItemButtonName(tab, gift);
    };
    list_group.onClickItem(index => {
      this.#gift = index;
      this.refreshCurrPayItem();
    });
    // Finds the group that holds the wanted gift. Without a `giftId`, or with an unknown one, the
    // search gives -1 and the first group is shown.
    const wanted = this.#groups.findIndex(({ giftItems }) => giftItems.some(({ id }) => Number(id) === giftId));
    this.#group = Math.max(0, wanted);
    this.redraw();
    this.setInterval(() => this.#showTime(), 1000);
  }
  override redraw(): void {
    this.#groups = LocaleData.getActiveGiftGroups();
    // The fresh list may be shorter, so the index is pulled back to the last group. An empty list
    // gives -1, but then the view closes.
    this.#group = Math.min(this.#group, this.#groups.length - 1);
    if (this.#groups.length) this.refreshCurrGroup();
    else this.close();
  }

  /** From the last group on to the first, and back. */
  #turn(by: number): void {
    const { length } = this.#groups;
    // Adding `length` keeps the remainder from going negative: with 3 groups, 0 - 1 + 3 gives 2.
    this.#group = (this.#group + by + length) % length;
    this.refreshCurrGroup();
  }

  refreshCurrGroup(): void {
    const { btn_arrowbigL, btn_arrowbigR, group_point, list_group } = this.parts.group_main.parts;
    const { list_point } = group_point.parts;
    const { giftItems = [] } = this.#groups[this.#group] ?? {};
    for (const part of [btn_arrowbigL, btn_arrowbigR, group_point]) part.visible = this.#groups.length > 1;
    list_point.numItems = this.#groups.length;
    list_point.selectedIndex = this.#group;
    // The chosen place is kept from group to group as far as it exists: index 2 becomes 1 in a
    // group of two.
    this.#gift = Math.max(0, Math.min(this.#gift, giftItems.length - 1));
    list_group.numItems = giftItems.length;
    this.refreshCurrPayItem();
  }

  #current(): PayGift | undefined {
    return this.#groups[this.#group]?.giftItems[this.#gift];
  }

  refreshCurrPayItem(): void {
    const { label_title, label_desc, label_desc1, list_group, list_item, btn_pay } = this.parts.group_main.parts;
    const gift = this.#current();
    if (!gift) return;
    const items = LocaleData.getPayChooseBonuseItemsByGroup(gift.fixItems);
    const [rate = '', words = ''] = gift.desc.split(',');
    list_group.selectedIndex = this.#gift;
    label_title.text = gift.name;
    label_desc.text = rate;
    label_desc1.text = words;
    listItems(list_item, items);
    setPayItemButtonName(btn_pay, gift).enabled = !isSoldOut(gift);
    this.#showPicture(gift);
    this.#showTime();
  }

  /** A book, a treasure, or somebody: "3022,1.2,0,0" says who, how large and where. */
  #showPicture({ background }: PayGift): void {
    const { pic_book, pic_magicWeapon, group_place } = this.parts.group_main.parts;
    const { group_spine_ram } = group_place.parts;
    // An empty `background` splits into one empty string and shows the book, '1' shows the
    // treasure, and other values name a model to load.
    const [who = '', scale, x, y] = background.split(',');
    pic_book.visible = who === '';
    pic_magicWeapon.visible = who === treasure;
    group_place.visible = !pic_book.visible && !pic_magicWeapon.visible;
    if (!group_place.visible || this.#shown === background) return;
    this.#shown = background;
    // The parts are still strings here, so '0' passes the test and is applied, while an empty or
    // missing part leaves the former value.
    if (scale) group_spine_ram.setScale(Number(scale));
    if (x) group_spine_ram.x = Number(x);
    if (y) group_spine_ram.y = Number(y);
    this.#figure.loadSpineByModelId(null, group_spine_ram.parts.loader_spine_role, who);
  }

  #showTime(): void {
    const now = model().getServerTime();
    // Server time counts in seconds, but `getNextDateTime` takes and gives milliseconds, hence the
    // 1000 both ways. Without a record the countdown runs to that next date.
    const end = model().getPayGiftGroupRecord(this.#current()?.id ?? 0)?.expiredTime ?? getNextDateTime(1000 * now) / 1000;
    this.parts.group_main.parts.label_time.text = stringFormat(texts.STR101, [splitTimeString(Math.max(0, end - now))]);
  }

  #buy(): void {
    const gift = this.#current();
    if (gift) payRechargeItem(showMsgTip, gift, payType.gift, payGiftType.giftgroup);
  }
}
