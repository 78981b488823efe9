/*
 * Sells the gifts of the current day on a screen whose look is named by the gifts themselves. The
 * look is settled once, before the view is made, from the first gift's background; after that,
 * updates fetch the gifts anew, draw the tabs and then the chosen gift. The index of the chosen
 * gift and the background last drawn are kept between updates, so a purchase changes prices and
 * counts without loading the figures again. Another day may need another look, and is therefore
 * met by opening a new screen and closing this one.
 */
import type { PayGift } from '#generated/tables';
import { AudioManager } from '../../foundation/AudioManager';
import { showMsgTip } from '../../foundation/flow';
import { getNextDateTime, splitTimeString, stringFormat, TimeToDateStr } from '../../foundation/helpers';
import { LocaleUser } from '../../foundation/LocaleUser';
import { openAbove, openAnother } from '../../foundation/views';
import type { GButton } from '../../kit/GButton';
import type { Layout, PartsOf } from '../../kit/parts';
import { series } from '../../kit/series';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { bringUp } from '../../shared/ui/animations';
import { getTheurgyIconUrl, listItems } from '../../shared/ui/cells';
import { anchorOf } from '../../shared/ui/places';
import { setButtonIcon, setPayItemButtonName } from '../../shared/ui/prices';
import { payRechargeItem } from '../../shared/ui/purchases';
import { ViewLayer } from '../../shared/ViewLayer';
import type { GiftGroup } from '../../state/data/offers';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { single } from '../../tables/find';
import { payGiftType, payType } from '../../vocabulary/constants/payments';
import { AUDIO_SOURCE, SPINE_ANI_NAME } from '../../vocabulary/constants/resources';
import { FIELD_SV } from '../../vocabulary/constants/settings';
import { SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { StrVal } from '../../vocabulary/StrVal';
import type { four, default as one, three } from './LyPaySevenGiftGroup.ui';

/**
 * Digs out the named parts inside a look's main box; a layout without such a box gives never.
 */
type MainOf<L> = PartsOf<L> extends { readonly group_main: { readonly parts: infer P } } ? P : never;
/**
 * What the first and the fourth look share counts as present everywhere. The rest becomes optional
 * below, so the compiler asks for a check before a part such as group_place is touched.
 */
type Common = Pick<MainOf<typeof one>, Extract<keyof MainOf<typeof one>, keyof MainOf<typeof four>>>;
/** What only some of the four looks have. */
type Main = Common &
  Partial<Omit<MainOf<typeof one>, keyof Common>> &
  Partial<Omit<MainOf<typeof three>, keyof MainOf<typeof one>>> &
  Partial<Omit<MainOf<typeof four>, keyof Common>>;
/**
 * One type for whichever look is loaded: the outer parts of the first look, with its main box
 * exchanged for the merged one.
 */
type AnyLook = Layout<
  Omit<PartsOf<typeof one>, 'group_main'> & {
    /**
     * The mapping flattens the joined types into one plain object type, while optional parts stay
     * optional.
     */
    readonly group_main: { readonly kind: 'box'; readonly parts: { [K in keyof Main]: Main[K] } };
  }
>;

const texts = StrVal.LYPAY_SEVEBGIFTGROUP;
/** With two pets, whose light ground needs other colours. */
const petLook = '3';
const artLook = '4';

const model = () => GameServerData.getInstance();
/**
 * A gift without a record has not been bought yet and counts as 0.
 */
const boughtOf = ({ id }: PayGift): number => model().getPaySevenGiftGroupRecord(id)?.count ?? 0;
const isSoldOut = (gift: PayGift): boolean => boughtOf(gift) >= Number(gift.buyCount);
/**
 * The look is the first field of the background: "3,15003,1.25,0,0" gives "3". For two pets,
 * joined by a semicolon, it is still the first field of the first pet.
 */
const lookOf = ({ background }: Pick<PayGift, 'background'>): string => background.split(',')[0] ?? '';

interface Params {
  readonly activeGroups: readonly GiftGroup[];
}

/** Why it is drawn anew: another day, a purchase, or the end of it all. */
interface News {
  readonly isNewDay?: boolean;
  readonly giftId?: number;
  readonly isDone?: boolean;
}

/** In the first days of a server each day sells something else: pets, retainers or secret arts. */
export class LyPaySevenGiftGroup extends ViewLayer<AnyLook> {
  static isSevenGiftGroupsOpen(): boolean {
    return LocaleData.getActiveSevenGiftGroups(true).length > 0 && model().isActivationSys(SYSYTEM_ID.pet);
  }
  /**
   * The mark shows while the gifts are open and the date kept for the user differs from the
   * server's today. Both are compared as text, so the kept date must have the form TimeToDateStr
   * gives.
   */
  static isViewRedPoint(): boolean {
    const today = TimeToDateStr(model().getServerTime());
    return LyPaySevenGiftGroup.isSevenGiftGroupsOpen() && LocaleUser.getUser(FIELD_SV.PAY_SEVENTGIFTGROUP) !== today;
  }

  /**
   * One player for each place of a figure, matched by index: the first for a retainer or the left
   * pet, the second for the right pet.
   */
  readonly #figures = [new SpinePlayer(), new SpinePlayer()] as const;
  #gifts: readonly PayGift[] = [];
  /**
   * An index into the gifts, not an id: it outlives an update and has to be brought back into
   * range when the list gets shorter.
   */
  #gift = 0;
  /**
   * The background drawn last. It is compared before figures or arts are drawn again.
   */
  #shown = '';

  /** The gifts say what the screen looks like. */
  override onConstructor({ activeGroups }: Params): void {
    const [first] = activeGroups[0]?.giftItems ?? [];
    // A first gift with the background "3,15003,1.25,0,0" loads LyPaySevenGiftGroup3; without any
    // gift the first look is taken. Package and component share the name, so a new look needs a
    // layout called by the same pattern.
    const name = `LyPaySevenGiftGroup${first ? lookOf(first) : 1}`;
    this.viewResI = { ...this.viewResI, pkgName: name, comName: name };
  }
  /**
   * The renderer has to be in place before onViewUpdate sets the number of tabs. That first update
   * also writes the time, so the label need not wait a second for the interval.
   */
  onViewCreate(_params: Params): void {
    const { group_main } = this.parts;
    const { btn_pay, list_group } = group_main.parts;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    bringUp(this, group_main);
    btn_pay.onClick(() => this.#buy());
    list_group.itemRenderer = (index, tab) => {
      const gift = this.#gifts[index];
      if (!gift) return;
      if (isSoldOut(gift)) setButtonIcon(tab, null, texts.STR2);
      else setPayItemButtonName(tab, gift);
      // Set for both outcomes, so a tab drawn again for another gift does not stay gray.
      tab.grayed = isSoldOut(gift);
    };
    list_group.onClickItem(index => {
      this.#gift = index;
      this.refreshCurrPayItem();
    });
    this.onViewUpdate();
    this.setInterval(() => this.#showTime(), 1000);
  }
  /**
   * Ends in one of three ways: without active gifts the screen closes; on a new day with gifts a
   * fresh one opens and this one closes; otherwise the gifts are replaced and drawn. The empty
   * default lets redraw call it without news.
   */
  override onViewUpdate({ isNewDay }: News = {}): void {
    const activeGroups = LocaleData.getActiveSevenGiftGroups();
    if (isNewDay || !activeGroups.length) {
      if (activeGroups.length) openAnother('LyPaySevenGiftGroup', { activeGroups });
      this.close();
      return;
    }
    this.#gifts = activeGroups[0]?.giftItems ?? [];
    this.refreshCurrGroup();
  }
  override redraw(): void {
    this.onViewUpdate();
  }

  refreshCurrGroup(): void {
    // Keeps the chosen gift within the list: index 5 with four gifts left becomes 3. With an empty
    // list the inner minimum is -1 and the outer maximum makes it 0, for which refreshCurrPayItem
    // finds no gift and stops.
    this.#gift = Math.max(0, Math.min(this.#gift, this.#gifts.length - 1));
    this.parts.group_main.parts.list_group.numItems = this.#gifts.length;
    this.refreshCurrPayItem();
  }

  refreshCurrPayItem(): void {
    const { list_group, list_item, img_arrow, btn_pay, label_count } = this.parts.group_main.parts;
    const gift = this.#gifts[this.#gift];
    if (!gift) return;
    const items = LocaleData.getPayChooseBonuseItemsByGroup(gift.fixItems);
    // The description holds the rate first, then the words for the look. Arts part them by commas,
    // the other looks by semicolons, so the look must be known before splitting.
    const [rate = '', ...words] = gift.desc.split(lookOf(gift) === artLook ? ',' : ';');
    list_group.selectedIndex = this.#gift;
    listItems(list_item, items);
    const last = list_item.getRow(items.length - 1);
    img_arrow.parts.title.text = rate;
    // The ribbon follows the last item but stays inside the list. In a list at 0 that is 640 wide,
    // a ribbon of 230 goes to 344 if the items end there, and stops at 410 if they end at 600.
    img_arrow.x = Math.min(list_item.x + (last ? last.x + last.width : 0), list_item.x + list_item.width - img_arrow.width);
    setPayItemButtonName(btn_pay, gift).enabled = !isSoldOut(gift);
    // With 3 allowed and 1 bought it says 2 of 3; a count above the limit still shows 0.
    label_count.text = stringFormat(texts.STR3, [Math.max(0, Number(gift.buyCount) - boughtOf(gift)), gift.buyCount]);
    this.#showTime();
    // Everything above is refreshed at each call. The figures and arts below are drawn anew just
    // when the background differs from the last one.
    if (this.#shown === gift.background) return;
    this.#shown = gift.background;
    if (lookOf(gift) === artLook) this.#showArts(gift, words);
    else this.#showFigures(gift, words);
  }

  /** A retainer, or two pets: "3,15003,1.25,0,0" says who, how large and where. */
  #showFigures({ background }: PayGift, [desc = '', desc2 = '']: readonly string[]): void {
    const { parts } = this.parts.group_main;
    // The order is that of the guests in the background. Parts a look lacks are undefined here,
    // and the loop passes over them.
    const places = [
      { place: parts.group_place?.parts.group_spine_ram, name: parts.label_name, detail: parts.btn_detail },
      { place: parts.group_place2?.parts.group_spine_ram2, name: parts.label_name2, detail: parts.btn_detail2 },
    ];
    parts.label_desc.text = desc;
    if (parts.label_desc2) parts.label_desc2.text = desc2;
    for (const [index, guest] of background.split(';').entries()) {
      // Each guest brings its own look, which decides whether the id is sought among pets or elite
      // monsters.
      const [look, id = '', scale, x, y] = guest.split(',');
      const { place, name, detail } = places[index] ?? {};
      const proto = look === petLook ? single(LocaleData.getPetProto(id)) : LocaleData.getEliteMonsterProto(id);
      if (!place || !proto) continue;
      // An empty or absent field keeps the place as it was, while "0" is a text with something in
      // it and does set 0.
      if (scale) place.setScale(Number(scale));
      if (x) place.x = Number(x);
      // The gift counts upwards, the screen downwards: 80 in the gift becomes -80.
      if (y) place.y = -Number(y);
      if (name) name.text = proto.name;
      if (detail) this.#explain(detail, proto);
      this.#figures[index]?.loadSpineByModelId(
        figure => {
          figure.playAnimation(SPINE_ANI_NAME.stand_poss, true);
          // Two look at each other.
          figure.setSkeInerFlipX(look === petLook && index === 0);
        },
        place.parts.loader_spine_role,
        proto.modelId,
      );
    }
  }

  /**
   * The background reads like "4,a-b-c", where a, b and c are ids of arts, dealt to the cards in
   * that order. The words are the heading and the ribbon.
   */
  #showArts({ background }: PayGift, [name = '', desc = '']: readonly string[]): void {
    const { group_main } = this.parts;
    const ids = background.split(',')[1]?.split('-') ?? [];
    group_main.parts.label_name.text = name;
    group_main.parts.label_desc.text = desc;
    for (const [index, card] of series(group_main, 'group_skill').entries()) {
      const art = LocaleData.getTheurgyById(ids[index] ?? '');
      if (!card) continue;
      // Set either way, so a card hidden for one gift comes back when the next one has an art for
      // it.
      card.visible = art !== undefined;
      if (!art) continue;
      card.parts.label_name.text = art.name;
      card.parts.loader_icon.url = getTheurgyIconUrl(art, true);
      this.#explain(card.parts.btn_detail, art);
    }
  }

  #showTime(): void {
    const now = model().getServerTime();
    const isPlain = lookOf(this.#gifts[0] ?? { background: '' }) === petLook;
    // The server's time is in seconds, while the helper takes and gives milliseconds; hence the
    // factor on the way in and the division on the way out.
    const left = splitTimeString(getNextDateTime(1000 * now) / 1000 - now);
    this.parts.group_main.parts.label_time.text = stringFormat(isPlain ? texts.STR4 : texts.STR1, [left]);
  }

  /**
   * Has no check of its own for sold out gifts: refreshCurrPayItem disables the button for them.
   */
  #buy(): void {
    const gift = this.#gifts[this.#gift];
    if (gift) payRechargeItem(showMsgTip, gift, payType.gift, payGiftType.openGift);
  }
  /** Tells what somebody or something is worth at its highest level. */
  #explain(button: GButton, protoId: { readonly id: string }): void {
    // The anchor is taken at the click, so the tips open where the button is by then. The style is
    // the component name chosen in onConstructor.
    button.setClick(() => openAbove('LyGuideFullTips', { protoId, style: this.viewResI.comName, ...anchorOf(button) }));
  }
}
