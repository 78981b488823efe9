/*
 * Lets the player look through a companion's looks, unlock or raise one and put one on.
 * onViewCreate builds #looks once, and #chosen is an index into it; levels, ownership and the look
 * being worn are read from the player's state on each draw. redraw fills the list and ends in
 * #showChosen, which sets buttons, price, talent and figure for the chosen look. #raise and #wear
 * send a request and redraw when it is answered.
 */
import type { CompanionSkin } from '#generated/tables';
import { stringFormat } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { owned } from '../../shared/ui/bag';
import { getItemIconUrl } from '../../shared/ui/cells';
import { getEnoughColor } from '../../shared/ui/colours';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { gainOfSkin, valueAt } from '../../tables/companions';
import { LyDetailAttrType } from '../../vocabulary/enums';
import { StrVal } from '../../vocabulary/StrVal';
import { attrName, model, player } from './companions';
import type ui from './LyCompanionSkin.ui';

/** One that a companion can wear. Its own look has no row. */
interface Look {
  readonly id: number;
  readonly name: string;
  readonly modelId: string;
  /**
   * Left out for the companion's own look, which thereby has no price and no talent.
   */
  readonly skin?: CompanionSkin;
}

const texts = StrVal.LYCOMPANION;
/**
 * Serves both as the id of the own look and as the skinId assumed when there is no friend record.
 */
const ownLook = 0;

/**
 * Level 0 means the look is not owned, as no entry is found for it.
 */
const levelOf = ({ id }: Look): number => player().companionData.companionSkins.find(({ skinId }) => skinId === id)?.level ?? 0;
const isOwned = (look: Look): boolean => look.id === ownLook || levelOf(look) > 0;

/** Other looks of a companion, which also fights better for each of them. */
export class LyCompanionSkin extends ViewLayer<typeof ui> {
  readonly #figure = new SpinePlayer();
  #companionId = 0;
  #looks: readonly Look[] = [];
  /**
   * Starts at 0, the companion's own look, because that is put first in #looks.
   */
  #chosen = 0;

  onViewCreate({ companionId }: { readonly companionId: number }): void {
    const { btn_close, btn_attr, btn_lockSkin, btn_upLevelSkin, btn_changeSkin, list_skin } = this.parts;
    const row = LocaleData.getCompanionById(companionId);
    const skins = LocaleData.getCompanionSkin(companionId);
    this.#companionId = companionId;
    this.#looks = [
      { id: ownLook, name: row?.name ?? '', modelId: row?.modelId ?? '' },
      ...skins.map(skin => ({ id: Number(skin.id), name: skin.name, modelId: skin.modelId, skin })),
    ];
    btn_close.onClick(() => this.close());
    btn_attr.onClick(() => open('LyDetailAttr', { type: LyDetailAttrType.COMPANION, attr: player().companionData.companionSkinAttrs }));
    btn_lockSkin.onClick(() => this.#raise());
    btn_upLevelSkin.onClick(() => this.#raise());
    btn_changeSkin.onClick(() => this.#wear());
    list_skin.onClickItem(index => {
      // Choosing redraws only the details; the list itself has not changed.
      this.#chosen = index;
      this.#showChosen();
    });
    this.redraw();
  }

  /** Undefined as long as nobody is a friend: then nothing can be worn. */
  get #friend() {
    return model().getCompanionData(this.#companionId);
  }
  #isWorn({ id }: Look): boolean {
    // For somebody who is not a friend yet, the own look counts as worn.
    return id === (this.#friend?.skinId ?? ownLook);
  }

  override redraw(): void {
    const { list_skin, label_skinNum } = this.parts;
    // The own look is counted on both sides: with two of four skins owned it shows 3 of 5.
    label_skinNum.text = stringFormat(texts.STR11, [this.#looks.filter(isOwned).length, this.#looks.length]);
    list_skin.itemRenderer = (index, { parts: { label_skinName, group_use, loader_qu, img_lock, img_icon } }) => {
      const look = this.#looks[index];
      if (!look) return;
      label_skinName.text = look.name;
      label_skinName.visible = !this.#isWorn(look);
      group_use.visible = this.#isWorn(look);
      loader_qu.url = `ui://LyCompanion/companion_bg${look.skin?.quality ?? 1}`;
      img_lock.visible = !isOwned(look);
      img_icon.url = `ui://CCommon/${LocaleData.getModelItem(look.modelId)?.thumbnail}`;
    };
    list_skin.numItems = this.#looks.length;
    list_skin.selectedIndex = this.#chosen;
    this.#showChosen();
  }

  #showChosen(): void {
    const look = this.#looks[this.#chosen];
    if (!look) return;
    const { group_lockSkin, group_changeSkin, group_upLevelSkin, btn_lockSkin, loader_spine } = this.parts;
    const { label_lockDesc, img_lockDesc, label_upLevelDesc, img_upLevelDesc } = this.parts;
    const { unlockItemId = '', unlockItemCount = '' } = look.skin ?? {};
    const held = owned(unlockItemId);
    // The price list is indexed by the current level: for '1,2,3', level 0 costs 1 to unlock and
    // level 2 costs 3 to raise. Past the end the price becomes 0.
    const price = Number(unlockItemCount.split(',')[levelOf(look)] ?? 0);
    group_lockSkin.visible = !isOwned(look);
    // At most one of the three groups is visible: unowned looks can be unlocked, owned ones put
    // on, and the worn one raised. An owned look shows none of them when it is worn and has no
    // further price, or when it is not worn and there is no friend to wear it.
    group_changeSkin.visible = this.#friend !== undefined && isOwned(look) && !this.#isWorn(look);
    group_upLevelSkin.visible = isOwned(look) && this.#isWorn(look) && price > 0;
    btn_lockSkin.enabled = held >= price;
    // Unlocking and raising cost the same item, so both groups are filled alike whichever is
    // visible.
    for (const [label, icon] of [
      [label_lockDesc, img_lockDesc],
      [label_upLevelDesc, img_upLevelDesc],
    ] as const) {
      label.text = stringFormat(texts.STR12, [held, price]);
      label.color = getEnoughColor(held >= price, 1);
      icon.url = getItemIconUrl(unlockItemId);
    }
    this.#showTalent(look);
    this.#figure.loadSpineByModelId(null, loader_spine, look.modelId);
  }

  #showTalent(look: Look): void {
    const { group_attr, img_attrValuePer, label_attrValuePer1, label_attrValuePer2 } = this.parts;
    const row = LocaleData.getCompanionById(this.#companionId);
    group_attr.visible = look.skin !== undefined && row !== undefined;
    if (!look.skin || !row) return;
    // A look not yet owned shows what its first level would give, not an empty gain.
    const level = Math.max(1, levelOf(look));
    // Without a friend record the gain is worked out for phase 0.
    const gain = gainOfSkin(look.skin, level, row, this.#friend?.phase ?? 0);
    img_attrValuePer.url = `ui://CCommon/${look.skin.icon}`;
    label_attrValuePer1.text = stringFormat(texts.STR38, [valueAt(look.skin.attrValuePer, level)]);
    label_attrValuePer2.text = stringFormat(texts.STR39, [attrName(row.mainAttr), gain.toFixed(2)]);
  }

  /** The first of its things unlocks a look, more of them raise it. */
  #raise(): void {
    const look = this.#looks[this.#chosen];
    // Unlocking and raising are the same request and carry only the skin's id, no level.
    if (look) this.ask('unlockCompanionSkin', { skinId: look.id }, () => this.redraw());
  }

  #wear(): void {
    const look = this.#looks[this.#chosen];
    // Going back to the own look takes the same path, with 0 as the skinId.
    if (look) this.ask('changeCompanionSkin', { companionId: this.#companionId, skinId: look.id }, () => this.redraw());
  }
}
