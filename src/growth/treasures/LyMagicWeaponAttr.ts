/*
 * Describes one treasure, or its set alone, on a sheet whose height follows its content. The item
 * handed in is looked up as a treasure; the head, the effects and the set are then filled from the
 * tables and from what the player owns, and c1 picks which parts show. The page must be chosen
 * before the sheet is measured. Pressing a member of the set runs the same filling again for that
 * member, so the sheet changes in place instead of opening another.
 */
import { stringFormat } from '../../foundation/helpers';
import type { GObject } from '../../kit/GObject';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { setUIGroupItem } from '../../shared/ui/cells';
import { getQualityColor, setPaleColor } from '../../shared/ui/colours';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { type BonuseItem, getBonuseItem } from '../../state/rewards';
import { type Treasure, treasureGain } from '../../tables/treasures';
import { bonusType } from '../../vocabulary/constants/items';
import { StrVal } from '../../vocabulary/StrVal';
import { effectText, effectValue, starTexts } from './effects';
import type ui from './LyMagicWeaponAttr.ui';
import { countOwned, fragmentsOf, membersOf, ownedOf, setBonusText, starOf } from './treasures';

interface Params {
  /** A treasure, or a fragment of one: both are described by the treasure's row. */
  readonly bonuseItem: BonuseItem;
  /** Tells of the set alone. */
  readonly isMagicWeaponGroup?: boolean;
}

const texts = StrVal.LYMAGIC_WEAPON;
const topStar = 10;
/**
 * Leaves the same 34 below the last group as the padding of the column in the layout.
 */
const margin = 34;
const reachedColor = 0x16191a;
const farColor = 0x999999;

/** Explains a treasure and its set, wherever one is shown. */
export class LyMagicWeaponAttr extends ViewLayer<typeof ui> {
  onViewCreate({ bonuseItem, isMagicWeaponGroup = false }: Params): void {
    this.parts.btn_back.onClick(() => this.close());
    const treasure = LocaleData.getMagicWeaponProto(bonuseItem.proto.id);
    if (treasure) this.#explain(treasure, isMagicWeaponGroup);
  }

  #explain(treasure: Treasure, isSetAlone = false): void {
    const { main } = this.parts;
    const members = membersOf(LocaleData.getMagicWeaponGroupOtherId(treasure.id));
    this.#showHead(treasure);
    this.#showEffects(treasure);
    if (members.length > 1) this.#showSet(treasure, members);
    main.parts.c1.selectedPage = isSetAlone ? 'set' : members.length > 1 ? 'member' : 'single';
    // Replaces the treasure's name that #showHead wrote, so it has to come after it.
    if (isSetAlone) main.parts.label_name.text = LocaleData.getMagicWeaponGroup(treasure.id)?.set_name ?? '';
    // Measured after the page is chosen, because c1 moves group_suit on the page 'set'.
    this.#fit(isSetAlone || members.length > 1 ? main.parts.group_suit : main.parts.group_attr);
    playCommonGroupAni(main);
  }

  /** The sheet ends below the last thing on it, and stands in the middle. */
  #fit(last: GObject): void {
    const { main } = this.parts;
    const height = last.y + last.height + margin;
    // Half the height lost goes to the top, which keeps the centre still: from 1010 to 710 moves
    // the sheet down by 150. It reads the old height, so it must run before the next line. When a
    // taller member follows, the shift is negative.
    main.y += (main.height - height) / 2;
    main.height = height;
  }

  #showHead(treasure: Treasure): void {
    const { Loader_qu, label_name, label_name1, loader_item, group_star, label_wyy, group_yyy, label_debris } = this.parts.main.parts;
    const owned = ownedOf(treasure);
    Loader_qu.url = `ui://CCommon/frame_${treasure.quality}_title`;
    label_name.text = label_name1.text = treasure.name;
    label_name.strokeColor = getQualityColor(treasure.quality);
    loader_item.url = `ui://CCommon/${treasure.img_id}`;
    group_star.parts.c1.selectedIndex = owned?.tier ?? 0;
    label_wyy.visible = !owned;
    group_yyy.visible = owned !== undefined;
    label_debris.text = fragmentsOf(treasure);
  }

  /** Now, and with all stars. */
  #showEffects(treasure: Treasure): void {
    const { parts } = this.parts.main;
    // A treasure not owned is described as it would be with one star at level 1.
    const { tier, level } = ownedOf(treasure) ?? { tier: 1, level: 1 };
    const top = starOf(treasure, topStar);
    [parts.label_attr1.text, parts.label_attr2.text] = starTexts(treasure, tier);
    parts.label_nextAttr1.text = `(${texts.STR403}+${top?.basic_attribute_value_1}%)`;
    parts.label_nextAttr2.text = `(${texts.STR403}+${top?.basic_attribute_value_2})`;
    const textAt = (star: number) => effectText(treasure, effectValue(treasure, level, star), star);
    parts.label_attrName3.text = textAt(tier);
    parts.label_attrTop3.visible = treasure.gainType !== treasureGain.economic;
    parts.label_attrTop3.text = stringFormat(texts.STR404, [textAt(topStar)]);
  }

  #showSet(treasure: Treasure, members: readonly Treasure[]): void {
    const { label_groupName, list_groupAttr, list_group } = this.parts.main.parts;
    const levels = LocaleData.getMagicWeaponGroupOtherAllId(treasure.id);
    // There is no floor of 1 here: one missing member makes it 0, and the lines for one star and
    // up turn pale. Stars 4 and 2 in a set of two leave the lines for 1 and 2 stars dark.
    const lowest = Math.min(...members.map(member => ownedOf(member)?.tier ?? 0));
    label_groupName.text = `${levels[0]?.set_name}(${countOwned(members)}/${members.length})`;
    list_groupAttr.itemRenderer = (index, { parts: { label_attr } }) => {
      const level = levels[index];
      if (!level) return;
      const star = level.all_treasure_starlevel_reached;
      label_attr.text = `${star === '1' ? texts.STR401 : stringFormat(texts.STR402, [star])}  ${setBonusText(level)}`;
      setPaleColor(label_attr, lowest >= Number(star) ? reachedColor : farColor);
    };
    list_groupAttr.numItems = levels.length;
    list_group.itemRenderer = (index, { parts: { group_item, img_lock, group_star, group_debris, label_name } }) => {
      const member = members[index];
      if (!member) return;
      const owned = ownedOf(member);
      // The press leaves out isSetAlone, so the sheet turns from the page of the set to that
      // member with its effects.
      setUIGroupItem(getBonuseItem(bonusType.item, undefined, member.id, 0), group_item, () => this.#explain(member));
      label_name.text = member.name;
      // Lock and fragment bar take the place of the stars: the layout puts bar and stars at the
      // same height, so one of them has to be hidden.
      img_lock.visible = group_debris.visible = !owned;
      group_star.visible = owned !== undefined;
      group_star.parts.c1.selectedIndex = owned?.tier ?? 0;
      group_debris.parts.bar_progress.max = Number(member.activationDebrisCount);
      group_debris.parts.bar_progress.value = fragmentsOf(member);
    };
    list_group.numItems = members.length;
  }
}
