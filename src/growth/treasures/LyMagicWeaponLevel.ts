/*
 * Shows one treasure out of a row that can be browsed and carries out its next step: activation, a
 * level or a star. The page lives in the layout's c1, not in a field. A change of page raises an
 * event that redraws, and a redraw that finds the wrong page sets the right one and leaves the
 * drawing to that event. The owned record is looked up afresh on a redraw, so one that follows a
 * server reply shows the new state.
 */
import { showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { update } from '../../foundation/views';
import { Events } from '../../kit/events';
import { bringUp } from '../../shared/ui/animations';
import { offerItem } from '../../shared/ui/bag';
import { getItemIconUrl, setNeedItemGroup, setUIGroupItem } from '../../shared/ui/cells';
import { getQualityColor } from '../../shared/ui/colours';
import { showImgTip } from '../../shared/ui/notices';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItem } from '../../state/rewards';
import { stacksOf, type Treasure, treasureGain } from '../../tables/treasures';
import { bonusType } from '../../vocabulary/constants/items';
import { StrVal } from '../../vocabulary/StrVal';
import { effectText, effectValue, placeText, starTexts } from './effects';
import type ui from './LyMagicWeaponLevel.ui';
import {
  type Cost,
  countOwned,
  fragmentsOf,
  isAffordable,
  levelCost,
  levelOf,
  membersOf,
  type Owned,
  ownedOf,
  starCost,
  starOf,
} from './treasures';

interface Params {
  /** The treasures that can be browsed, and where it begins. */
  readonly magarr: readonly Treasure[];
  readonly nowIndex: number;
}

/** What can be done with a treasure: pages of the layout. */
const pages = { level: 0, star: 1, activate: 2 } as const;

const texts = StrVal.LYMAGIC_WEAPON;
const packageName = 'LyMagicWeapon';
/** So it looks before it is activated. */
const untouched = { level: 1, tier: 1, taskCount: 0 } as const;

/** A treasure from all sides: here it is activated and grows, by levels and by stars. */
export class LyMagicWeaponLevel extends ViewLayer<typeof ui> {
  #treasures: readonly Treasure[] = [];
  #index = 0;

  onViewCreate({ magarr, nowIndex }: Params): void {
    this.#treasures = magarr;
    const { group_main } = this.parts;
    const { btn_left, btn_right, btn_up, c1 } = group_main.parts;
    bringUp(this, group_main);
    btn_left.onClick(() => this.#look(this.#index - 1));
    btn_right.onClick(() => this.#look(this.#index + 1));
    btn_up.onClick(() => this.#act());
    // Has to be in place before #look below, because redraw may answer a wrong page by setting c1
    // alone and count on this handler to draw.
    c1.on(Events.STATUS_CHANGED, () => this.redraw());
    this.#look(nowIndex);
  }
  override onViewDestroy(): void {
    // The vault's groups, counts and order depend on ownership and stars, both of which can change
    // here.
    update('LyMagicWeapon');
  }

  get #treasure(): Treasure | undefined {
    return this.#treasures[this.#index];
  }
  get #page(): number {
    return this.parts.group_main.parts.c1.selectedIndex;
  }

  /** After the last comes the first. */
  #look(index: number): void {
    const count = this.#treasures.length;
    // Adding count first keeps the remainder from going negative: of 8 treasures, -1 becomes 7 and
    // 8 becomes 0. An empty array gives NaN, and the check below then ends the method.
    this.#index = (index + count) % count;
    const treasure = this.#treasure;
    if (!treasure) return;
    const { loader_icon, label_namebg, label_name } = this.parts.group_main.parts;
    loader_icon.url = `ui://CCommon/${treasure.img_id}`;
    label_namebg.url = `ui://${packageName}/frame_bg${treasure.quality}`;
    label_name.text = treasure.name;
    label_name.strokeColor = getQualityColor(treasure.quality);
    this.redraw();
  }

  override redraw(): void {
    const treasure = this.#treasure;
    if (!treasure) return;
    const owned = ownedOf(treasure);
    const page = this.#pageFor(treasure, owned);
    // Turning the page draws it.
    if (page !== this.#page) {
      // Browsing from the level page to a treasure not owned goes from 0 to 2 here. The event
      // calls redraw again, which finds the page right and draws once.
      this.parts.group_main.parts.c1.selectedIndex = page;
      return;
    }
    this.#showState(treasure, owned);
    this.#showStar(treasure, owned);
    this.#showEffect(treasure, owned);
    this.#showCost(treasure, owned);
    this.#showSet(treasure);
  }

  /** What is not there yet can only be activated, and economic treasures have no levels. */
  #pageFor(treasure: Treasure, owned: Owned | undefined): number {
    // The answer has to be stable: asked again on the page it names, it names the same one, or
    // redraw would turn pages without end. An owned treasure met on the activation page lands on
    // the stars.
    if (!owned) return pages.activate;
    return this.#page === pages.activate || treasure.gainType === treasureGain.economic ? pages.star : this.#page;
  }

  #showState(treasure: Treasure, owned: Owned | undefined): void {
    const { btn_level, btn_star, n58, group_star, label_level, btn_up } = this.parts.group_main.parts;
    const hasLevels = treasure.gainType !== treasureGain.economic;
    btn_level.visible = hasLevels;
    btn_level.enabled = btn_star.enabled = owned !== undefined;
    n58.visible = hasLevels || !owned;
    group_star.parts.c1.selectedIndex = owned?.tier ?? 0;
    label_level.text = owned ? stringFormat(texts.STR1, [owned.level]) : '';
    btn_up.title = owned ? (this.#page === pages.star ? texts.STR303 : texts.STR302) : texts.STR301;
    const dots = PointRedData.getInstance();
    dots.updateManualPoint(btn_star, owned !== undefined && isAffordable(starCost(treasure, owned.tier)));
    dots.updateManualPoint(btn_level, owned !== undefined && isAffordable(levelCost(treasure, owned.level)));
  }

  #showStar(treasure: Treasure, owned: Owned | undefined): void {
    const { label_attr1, label_attr2, label_nextAttr1, label_nextAttr2, label_star, label_nextStar } = this.parts.group_main.parts;
    const { tier } = owned ?? untouched;
    const next = starOf(treasure, tier + 1);
    [label_attr1.text, label_attr2.text] = starTexts(treasure, tier);
    label_nextAttr1.text = `+${next?.basic_attribute_value_1}%`;
    label_nextAttr2.text = `+${next?.basic_attribute_value_2}`;
    label_star.text = stringFormat(texts.STR307, [tier]);
    label_nextStar.text = stringFormat(texts.STR307, [next?.starlevel]);
  }

  /** What it does now, and after the step that this page offers. */
  #showEffect(treasure: Treasure, owned: Owned | undefined): void {
    const { parts } = this.parts.group_main;
    const { level, tier } = owned ?? untouched;
    // A true comparison counts as 1, so one of the two values rises: level 12 with 4 stars becomes
    // 13 and 4 on the level page, 12 and 5 on the star page. On the activation page both stay, and
    // then equals now.
    const next = { level: level + Number(this.#page === pages.level), tier: tier + Number(this.#page === pages.star) };
    const now = effectValue(treasure, level, tier);
    const then = effectValue(treasure, next.level, next.tier);
    const isLocal = treasure.gainType === treasureGain.activity;
    parts.label_times.text = texts.STR306;
    // The branches below write different labels, so text left from the previous treasure or page
    // must go first.
    for (const label of [parts.label_nowjh, parts.label_exaAdd1, parts.label_nextExaAdd1, parts.label_tj]) label.text = '';
    parts.group_addAttr.visible = treasure.gainType === treasureGain.cumulative || (isLocal && owned !== undefined);
    // label_exaAdd1 pairs with the label for the next value; economic treasures and those not
    // owned use label_nowjh instead.
    const current = owned && treasure.gainType !== treasureGain.economic ? parts.label_exaAdd1 : parts.label_nowjh;
    if (isLocal && owned) {
      // The place is the same before and after, so both labels carry it, and the two percentages,
      // not rounded here, make the difference.
      current.text = parts.label_nextExaAdd1.text = placeText(treasure, tier);
      parts.label_exaAdd2.text = `+${now}%`;
      parts.label_nextExaAdd2.text = `+${then}%`;
      return;
    }
    // Activity effects keep their fraction, while the other kinds are cut to whole numbers for
    // display.
    current.text = effectText(treasure, isLocal ? now : Math.floor(Number(now)), tier);
    if (treasure.gainType !== treasureGain.economic) parts.label_nextExaAdd1.text = effectText(treasure, Math.floor(Number(then)), tier);
    if (treasure.gainType === treasureGain.cumulative) this.#showStacks(treasure, owned, Number(now), Number(then));
  }

  /** What has added up by playing. */
  #showStacks(treasure: Treasure, owned: Owned | undefined, now: number, then: number): void {
    const { label_tj, label_times, label_exaAdd2, label_nextExaAdd2 } = this.parts.group_main.parts;
    const { level, taskCount } = owned ?? untouched;
    const { stacks, cap } = stacksOf(treasure, levelOf(level), taskCount);
    const later = Math.min(stacks, stacksOf(treasure, levelOf(level + 1), taskCount).cap);
    label_tj.text = stringFormat(StrVal.LYMAGAIC_ACTIVITY[treasure.gainStackableActivity] ?? '', [treasure.stackableCount]);
    label_times.text = stringFormat(texts.STR305, [stacks, cap]);
    // Multiplies before it rounds down: 2.7 for each of 10 stacks gives 27, where rounding first
    // would give 20.
    label_exaAdd2.text = stringFormat(texts.STR304, [Math.floor(now * stacks)]);
    label_nextExaAdd2.text = stringFormat(texts.STR304, [Math.floor(then * later)]);
  }

  /** What the step of this page takes; nothing at the top. */
  #costNow(treasure: Treasure, owned: Owned | undefined): Cost | undefined {
    // Activation is paid in the treasure's own fragments, whatever page is set.
    if (!owned) return { itemId: treasure.debris_id, held: fragmentsOf(treasure), needed: Number(treasure.activationDebrisCount) };
    return this.#page === pages.star ? starCost(treasure, owned.tier) : levelCost(treasure, owned.level);
  }

  #showCost(treasure: Treasure, owned: Owned | undefined): void {
    const { group_need } = this.parts.group_main.parts;
    const cost = this.#costNow(treasure, owned);
    if (!cost) {
      group_need.parts.loader_item.url = '';
      group_need.parts.label_number.text = this.#page === pages.star ? texts.STR17 : texts.STR16;
      return;
    }
    const isFragment = LocaleData.isMagicWeaponFrag(cost.itemId);
    setNeedItemGroup(group_need, isFragment ? 'ui://CCommon/icon_piece' : getItemIconUrl(cost.itemId), cost.held, cost.needed);
  }

  #showSet({ id, description }: Treasure): void {
    const { group_set, label_desc, label_tzName, label_number, list_tz } = this.parts.group_main.parts;
    const members = membersOf(LocaleData.getMagicWeaponGroupOtherId(id));
    // The set and the description exclude each other: a treasure without set members shows its
    // description instead.
    group_set.visible = members.length > 0;
    label_desc.visible = members.length === 0;
    label_desc.text = description;
    label_tzName.text = LocaleData.getMagicWeaponGroup(id)?.set_name ?? '';
    label_number.text = `(${countOwned(members)}/${members.length})`;
    list_tz.itemRenderer = (index, { parts: { group_item, group_suo, bar_progress } }) => {
      const member = members[index];
      if (!member) return;
      const owned = ownedOf(member);
      setUIGroupItem(getBonuseItem(bonusType.item, undefined, member.id, 0), group_item);
      group_suo.visible = !owned;
      // The target is the cost of the next star for an owned member and the activation count
      // otherwise. Where no row or cost exists the number is NaN or 0, both of which fail the test
      // below and hide the bar.
      bar_progress.max = Number(owned ? starOf(member, owned.tier)?.starlevel_cost_amount : member.activationDebrisCount);
      bar_progress.visible = bar_progress.max > 0;
      bar_progress.value = fragmentsOf(member);
    };
    list_tz.numItems = members.length;
  }

  #act(): void {
    const treasure = this.#treasure;
    const owned = treasure && ownedOf(treasure);
    if (owned) this.#raise(treasure, owned);
    else if (treasure) this.#activate(treasure);
  }

  #activate({ id }: Treasure): void {
    this.ask('activationMagicWeapon', { protoId: id }, () => {
      // Leaving the activation page raises the event that draws the new state. For an economic
      // treasure redraw then moves on from the level page to the stars.
      this.parts.group_main.parts.c1.selectedIndex = pages.level;
      showImgTip(packageName, 'word_unlock');
    });
  }

  #raise(treasure: Treasure, { id }: Owned): void {
    const isStar = this.#page === pages.star;
    // Taken before the request, so the failure branch below judges the price of the step that was
    // tried.
    const cost = this.#costNow(treasure, ownedOf(treasure));
    if (!cost) {
      showMsgTip(isStar ? texts.STR17 : texts.STR16);
      return;
    }
    // A lack of items does not stop the request; it is looked at when the request fails.
    this.ask(
      isStar ? 'advanceMagicWeapon' : 'upgradeMagicWeapon',
      { magicWeaponId: id },
      () => {
        this.redraw();
        showImgTip(packageName, isStar ? 'word_rising star' : 'word_upgradation');
      },
      () => {
        // The item is offered if it ran short and is not a fragment; a failure for another reason
        // passes without an offer.
        if (!isAffordable(cost) && !LocaleData.isMagicWeaponFrag(cost.itemId)) offerItem(cost.itemId, () => this.redraw());
      },
    );
  }
}
