/*
 * Shows the looks for the mount and lets the player try one on the figure, unlock or raise it, and
 * wear it or take it off. #index is the shared state: a click in the list sets it and calls
 * redraw, which sets the row count again and hands the chosen look to #show. Levels and the worn
 * look are read from mountNow on each draw, so a redraw after a request is enough to show the new
 * state.
 */
import type { MountMountclothes } from '#generated/tables';
import { stringFormat } from '../../foundation/helpers';
import { open, update } from '../../foundation/views';
import { SpineRoldMountPlayer } from '../../shared/SpineRoldMountPlayer';
import { bringUp } from '../../shared/ui/animations';
import { owned, showCost } from '../../shared/ui/bag';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { skinsOf } from '../../tables/mounts';
import { SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { LyDetailAttrType } from '../../vocabulary/enums';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyMountSkin.ui';
import { mountNow, showCell } from './mounts';

const texts = StrVal.LYMOUNT;

/** Other looks for the mount. Each makes stronger, whichever is worn. */
export class LyMountSkin extends ViewLayer<typeof ui> {
  static isViewRedPoint(): boolean {
    return (
      GameServerData.getInstance().isActivationSys(SYSYTEM_ID.mount) &&
      LocaleData.getMountClothesItems().some(({ item_id }) => owned(item_id) > 0)
    );
  }

  #figure!: SpineRoldMountPlayer;
  /** The one that is looked at. */
  #index = 0;

  onViewCreate(): void {
    const { group_main } = this.parts;
    const { btn_additive, group_spine_ram, list_mount } = group_main.parts;
    bringUp(this, group_main);
    btn_additive.onClick(() => open('LyDetailAttr', { type: LyDetailAttrType.MOUNTSKIN, cactivate: skinsOf(mountNow()) }));
    this.#figure = new SpineRoldMountPlayer(group_spine_ram).loadSpineRole(LocaleData.getCharShowResInfoSelf());
    const skins = LocaleData.getMountClothesItems();
    // findIndex gives -1 when no look is worn, and the next line turns that into the first entry.
    const worn = skins.findIndex(({ id }) => Number(id) === mountNow().cid);
    this.#index = Math.max(0, worn);
    list_mount.itemRenderer = (index, cell) => {
      const skin = skins[index];
      if (!skin) return;
      showCell(cell, {
        modelId: skin.modelId,
        isLocked: !skinsOf(mountNow()).get(skin.id),
        isUsed: Number(skin.id) === mountNow().cid,
      });
      PointRedData.getInstance().updateManualPoint(cell, owned(skin.item_id) > 0);
      cell.parts.btn_frame.selected = index === this.#index;
      cell.parts.btn_frame.setClick(() => {
        this.#index = index;
        this.redraw();
      });
    };
    this.redraw();
    // Comes after redraw, because the list needs its rows before it can scroll to one.
    list_mount.scrollToItem(this.#index);
  }

  override redraw(): void {
    const skins = LocaleData.getMountClothesItems();
    this.parts.group_main.parts.list_mount.numItems = skins.length;
    const skin = skins[this.#index];
    if (skin) this.#show(skin);
  }

  #show(skin: MountMountclothes): void {
    const { parts } = this.parts.group_main;
    // A look that is missing from the map is not unlocked yet and counts as level 0, which decides
    // between group_active and group_uplevel.
    const level = skinsOf(mountNow()).get(skin.id) ?? 0;
    const isWorn = Number(skin.id) === mountNow().cid;
    this.#figure.loadSpineMount(skin.modelId);
    parts.label_name.text = skin.name;
    parts.label_desc.text = stringFormat(texts.STR102, [LocaleData.getItemProto(skin.item_id)?.getDesc]);
    parts.label_attr.text = effectOf(skin, level);
    parts.group_active.visible = level === 0;
    parts.group_uplevel.visible = level > 0;
    parts.btn_used.visible = level > 0 && !isWorn;
    parts.btn_unused.visible = isWorn;
    const needed = Number(skin.count);
    const dots = PointRedData.getInstance();
    // showCost fills icon and count, and its result also sets the red point of the button.
    dots.updateManualPoint(parts.btn_active, showCost(parts.loader_icon1, parts.label_need1, skin.item_id, needed));
    dots.updateManualPoint(parts.btn_uplevel, showCost(parts.loader_icon2, parts.label_need2, skin.item_id, needed));
    // Both buttons lead to the same mountClothes request. The clicks are set on each draw, because
    // they must act on the look that is shown now.
    for (const button of [parts.btn_active, parts.btn_uplevel]) button.setClick(() => this.#raise(skin));
    parts.btn_used.setClick(() => this.#wear(skin.id));
    parts.btn_unused.setClick(() => this.#wear(0));
  }

  #raise({ id }: MountMountclothes): void {
    this.ask('mountClothes', { cid: id }, () => this.redraw());
  }

  /**
   * A cid of 0 means no look: btn_unused passes it to take the worn one off.
   */
  #wear(cid: string | number): void {
    this.ask('mountCatClothes', { cid }, () => {
      this.redraw();
      update('LyMainPage', { upShowUi: true });
      // LyMount draws its figure with the worn look, so it has to be brought up to date too.
      update('LyMount');
    });
  }
}

/** What the next level brings, in percent. */
const effectOf = ({ attribute, attributeId }: MountMountclothes, level: number): string => {
  // attribute is the gain per level: with 2, a locked look shows 2 and one on level 3 shows 8.
  const percent = (level + 1) * Number(attribute);
  const name = StrVal.ENTITI_NAMES[Number(attributeId)];
  if (name) return stringFormat(level ? texts.STR108 : texts.STR107, [name, percent]);
  return stringFormat(level ? texts.STR110 : texts.STR109, [percent]);
};
