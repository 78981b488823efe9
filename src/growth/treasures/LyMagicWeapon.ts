/*
 * Shows the treasures under four tabs: all of them, those the player has or can activate, the
 * sets, and a last tab that opens the draw instead of a page. Opening wires the buttons and gives
 * the lists their renderers, then sorts the treasures into groups, then turns to a page. The
 * renderers read the sorted groups from private fields, so the sorting must come before a list
 * gets its count. A later redraw sorts again and refills the list on screen, while the others are
 * refilled when their tab is chosen.
 */
import type { MagicWeaponSetBonus } from '#generated/tables';
import { AudioManager } from '../../foundation/AudioManager';
import { confirm, showMsgTip } from '../../foundation/flow';
import type { GuideLines } from '../../foundation/guide';
import { stringFormat } from '../../foundation/helpers';
import { open, openAbove, update } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItem, showBonusesResult } from '../../state/rewards';
import { type Treasure, treasureGain } from '../../tables/treasures';
import { bonusType } from '../../vocabulary/constants/items';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { GUIDE_TYPE } from '../../vocabulary/constants/systems';
import { LyDetailAttrType } from '../../vocabulary/enums';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import type { shelf } from './cells.ui';
import type ui from './LyMagicWeapon.ui';
import {
  canGrow,
  countOwned,
  fragmentsOf,
  type Group,
  groupBy,
  isReady,
  membersOf,
  ownedOf,
  setBonusText,
  shownGrade,
  showTreasure,
} from './treasures';

/**
 * The numbers serve as tab positions and, up to SUIT_LIST, as pages of the layout's c1, which are
 * all, have and suit in that order. PUMP_PIECE has a tab but no page.
 */
export const MagicWeaponPage = { WEAPON_ALL: 0, WEAPON_HAVE: 1, SUIT_LIST: 2, PUMP_PIECE: 3 } as const;

const texts = StrVal.LYMAGIC_WEAPON;
/** From that star on a treasure needs no more fragments. */
const grownUp = 5;

const direct = '1';
/**
 * Gain types numbered above activity share the group '1', and the others keep their own. The
 * result is also the key by which #showGroup finds the title.
 */
const effectOf = ({ gainType }: Treasure): string => (Number(gainType) > Number(treasureGain.activity) ? direct : gainType);
const effectOrder = [treasureGain.economic, treasureGain.cumulative, treasureGain.activity, direct];

/**
 * Ranks run from 0 to 11. A treasure ready for activation gets 11, ahead of one with ten stars,
 * and one that is neither ready nor owned gets 0, which keeps it off the owned page.
 */
const topStar = 10;
/** What waits to be activated comes first, then what has most stars. */
const rankOf = (treasure: Treasure): number => (isReady(treasure) ? topStar + 1 : (ownedOf(treasure)?.tier ?? 0));

/** The vault: every treasure there is, those that the player has, and what they give as a set. */
export class LyMagicWeapon extends ViewLayer<typeof ui> {
  static readonly guides: GuideLines<typeof ui> = {
    [GUIDE_TYPE.FABAO_CALL]: {
      find: ({ group_main }) => group_main.parts.list_page.getRow(MagicWeaponPage.PUMP_PIECE),
      opens: 'LyMagicWeaponPump',
    },
  };

  /** The tutorial leads here without a pause. */
  static isSkipPlayAni = false;
  static isRedPoint(): boolean {
    return false;
  }

  readonly #sets = LocaleData.getMagicWeaponGroups();
  #all: readonly Group[] = [];
  #owned: readonly Group[] = [];
  #page: number = MagicWeaponPage.WEAPON_HAVE;

  onViewCreate(params?: { readonly page?: number }): void {
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    const { group_main } = this.parts;
    if (!LyMagicWeapon.isSkipPlayAni) playCommonGroupAni(group_main);
    // The flag holds for one opening; cleared here, it lets the next one play the animation again.
    LyMagicWeapon.isSkipPlayAni = false;
    this.#hang();
    this.#buildPages();
    this.#sort();
    this.#show(params?.page || MagicWeaponPage.WEAPON_HAVE);
  }

  override onViewDestroy(): void {
    update('LyMainPage', { upShowUi: true });
  }

  #hang(): void {
    const { btn_back, group_main } = this.parts;
    const { btn_close, btn_sort, btn_desc, loader_jc, loader_zh } = group_main.parts;
    const { title, detail } = LocaleData.getMagicWeaponRoot();
    btn_back.onClick(() => this.close());
    btn_close.onClick(() => this.close());
    // The choice lives in the button itself: it is a check button, and #sort and #showGroup read
    // its selected flag, so a click needs no more than a redraw.
    btn_sort.onClick(() => this.redraw());
    btn_desc.onClick(() => open('LyGuideDetail', { title, detail }));
    loader_jc.onClick(() => {
      const { magicWeaponAttrs } = GameServerData.getInstance().getMagicWeaponModuleInfo();
      open('LyDetailAttr', { type: LyDetailAttrType.MAINPAGE, attr: magicWeaponAttrs });
    });
    loader_zh.onClick(() => this.#offerExchange());
  }

  #buildPages(): void {
    const { list_page, list_item, list_have, list_group } = this.parts.group_main.parts;
    list_page.itemRenderer = (index, tab) => {
      tab.parts.title.text = texts.STR101[index] ?? '';
      if (index === MagicWeaponPage.WEAPON_ALL) PointRedData.getInstance().registerPoint(tab, PointRedType.LyMagicWeapon);
    };
    list_page.numItems = texts.STR101.length;
    list_page.onClickItem(index => {
      if (index !== this.#page) this.#show(index);
    });
    for (const list of [list_item, list_have, list_group]) list.virtual = true;
    // The fields are read when a row is drawn, not when the renderer is set, so the same renderers
    // serve the new arrays that #sort puts in place.
    list_item.itemRenderer = (index, row) => this.#showGroup(row, this.#all, index);
    list_have.itemRenderer = (index, row) => this.#showGroup(row, this.#owned, index);
    list_group.itemRenderer = (index, row) => this.#showSet(row, this.#sets[index] ?? []);
  }

  /** Puts the treasures into groups as they are now. */
  #sort(): void {
    const isByEffect = this.parts.group_main.parts.btn_sort.selected;
    // The copy made by toSorted leaves the array from LocaleData untouched, and treasures of equal
    // rank keep the order they have there.
    const treasures = LocaleData.getMagicWeaponProtos().toSorted((a, b) => rankOf(b) - rankOf(a));
    const arrange = (shown: readonly Treasure[]): Group[] =>
      isByEffect
        ? groupBy(shown, effectOf).sort((a, b) => effectOrder.indexOf(a.key) - effectOrder.indexOf(b.key))
        : groupBy(shown, ({ quality }) => quality).sort((a, b) => Number(b.key) - Number(a.key));
    this.#all = arrange(treasures);
    // A treasure ready for activation passes too, so 17 with stars and 1 ready out of 48 give
    // '18/48' in the count below.
    const owned = treasures.filter(treasure => rankOf(treasure) > 0);
    this.#owned = arrange(owned);
    this.parts.group_main.parts.label_count.text = `${owned.length}/${treasures.length}`;
  }

  override redraw(): void {
    this.#sort();
    const { list, count } = this.#shown;
    list.numItems = count;
    this.#sayWhetherEmpty();
  }

  /** Turns to a page. The last tab leads into the draw, and the page stays. */
  #show(page: number): void {
    const { c1, list_page } = this.parts.group_main.parts;
    if (page === MagicWeaponPage.PUMP_PIECE) open('LyMagicWeaponPump');
    else this.#page = page;
    // For the draw tab this puts the selection back on the page that stays: from page 1, tab 3
    // leaves both indices at 1.
    list_page.selectedIndex = c1.selectedIndex = this.#page;
    const { list, count } = this.#shown;
    if (page === this.#page) setFguiGlistDelayNumItems(list, count);
    else list.numItems = count;
    this.#sayWhetherEmpty();
  }

  #sayWhetherEmpty(): void {
    // Asks the data for the count, not the list, so the answer does not hang on when the list is
    // filled.
    this.parts.group_main.parts.img_empty.visible = this.#shown.count === 0;
  }

  /** The list of this page. */
  get #shown() {
    const { list_item, list_have, list_group } = this.parts.group_main.parts;
    if (this.#page === MagicWeaponPage.SUIT_LIST) return { list: list_group, count: this.#sets.length };
    const isAll = this.#page === MagicWeaponPage.WEAPON_ALL;
    return isAll ? { list: list_item, count: this.#all.length } : { list: list_have, count: this.#owned.length };
  }

  #showGroup(row: GComponent<PartsOf<typeof shelf>>, groups: readonly Group[], index: number): void {
    const { key, treasures } = groups[index] ?? { key: '', treasures: [] };
    const { label_title, list_iner } = row.parts;
    const isByEffect = this.parts.group_main.parts.btn_sort.selected;
    // Quality titles begin at shown grade 2, so grade 2 takes index 0 and grade 6 takes index 4.
    // The effect titles are looked up by the group key itself.
    const title = isByEffect ? StrVal.MAGIC_TYPE_COUNT[key] : StrVal.MAGIC_QUALITY_COUNT[shownGrade(key) - 2];
    label_title.text = stringFormat(title ?? '', [countOwned(treasures), treasures.length]);
    list_iner.itemRenderer = (place, cell) => {
      const treasure = treasures[place];
      if (!treasure) return;
      showTreasure(cell, treasure, canGrow(treasure));
      cell.setClick(() => {
        // Joins the groups in their order on screen so that browsing runs on from one into the
        // next. The third cell after a group of 8 gets the index 10.
        const magarr = groups.flatMap(group => group.treasures);
        open('LyMagicWeaponLevel', { magarr, nowIndex: magarr.indexOf(treasure) });
      });
    };
    list_iner.numItems = treasures.length;
    list_iner.resizeToFit();
    // The row takes its height from the inner list, which has its final size only after it was
    // filled and fitted.
    row.height = list_iner.y + list_iner.height;
  }

  #showSet(
    row: GComponent<PartsOf<typeof ui>['group_main']['parts']['list_group']['cell']['parts']>,
    levels: readonly MagicWeaponSetBonus[],
  ): void {
    const [first] = levels;
    if (!first) return;
    const { label_title, label_addAtr, btn_point, list_iner } = row.parts;
    const members = membersOf(first.associated_treasure_id_group.split(','));
    label_title.text = `${first.set_name}(${countOwned(members)}/${members.length})`;
    // A member not owned counts as 0, but the floor of 1 makes an unfinished set show the bonus
    // for one star: stars 4, 2 and 0 give 1.
    const lowest = Math.max(1, Math.min(...members.map(member => ownedOf(member)?.tier ?? 0)));
    // Takes the last level within reach, so the levels must come in rising order. With levels at
    // 1, 2 and 5 stars, a lowest star of 4 picks the one for 2.
    const reached = levels.findLast(level => Number(level.all_treasure_starlevel_reached) <= lowest);
    label_addAtr.text = reached ? setBonusText(reached) : '';
    btn_point.setClick(() =>
      openAbove('LyMagicWeaponAttr', { bonuseItem: getBonuseItem(bonusType.item, undefined, members[0]?.id, 0), isMagicWeaponGroup: true }),
    );
    list_iner.itemRenderer = (place, cell) => {
      const member = members[place];
      if (!member) return;
      showTreasure(cell, member, fragmentsOf(member) >= Number(member.activationDebrisCount));
      cell.setClick(() => open('LyMagicWeaponLevel', { magarr: members, nowIndex: place }));
    };
    list_iner.numItems = members.length;
  }

  /** Fragments of treasures that need none any more become sand. */
  #offerExchange(): void {
    const { magicWeapon } = GameServerData.getInstance().getMagicWeaponModuleInfo();
    // Looks for one owned treasure of 5 stars or more with fragments left before it asks the
    // player. The request itself names no treasure.
    if (!magicWeapon.some(({ tier, proto }) => tier >= grownUp && proto && fragmentsOf(proto) > 0)) {
      showMsgTip(texts.STR19);
      return;
    }
    confirm(texts.STR20, () =>
      this.ask('exchangeMagicWeapon', {}, ({ itemInserts }) => {
        showBonusesResult({ inserts: itemInserts });
        this.redraw();
      }),
    );
  }
}
