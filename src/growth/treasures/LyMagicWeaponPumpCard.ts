/*
 * Shows the reply of a draw as cards that pop up one after the other. Creating the view does all
 * the work: it picks the page for one or many, pairs each card with the result of the same index
 * and hides the cards left over. Each card is filled first and then grows out of nothing after its
 * own delay.
 */
import { ease } from '../../engine/ease';
import { AudioManager } from '../../foundation/AudioManager';
import { series } from '../../kit/series';
import { showSpine } from '../../shared/ui/effects';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import type { Reply } from '../../state/model/group';
import { getBonuseItem } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import type ui from './LyMagicWeaponPumpCard.ui';
import { ownedOf } from './treasures';

type Won = Reply<'recruitMagicWeapon'>['recruitMagicWeaponResult'][number];
/**
 * Derived from what cards() returns, so it follows the layout without a second declaration.
 */
type Card = ReturnType<LyMagicWeaponPumpCard['cards']>[number];

const light = 'jm_zb_pingziguang';
const flash = 'jm_zb_chouqi';
/** Animations of both, by quality. */
const colours: Readonly<Record<string, string>> = { 3: 'lan', 4: 'zi', 5: 'cheng', 6: 'hong' };
/** So many at once are worth a flash. */
const plenty = 50;
/** All lie there before anybody can want them gone. */
const secondsBetween = 0.05;
/** A single card is larger. */
const alone = 1.8;

/** What came out of the chest: one card after the other. */
export class LyMagicWeaponPumpCard extends ViewLayer<typeof ui> {
  onViewCreate({ recruitMagicWeaponResult: won }: Reply<'recruitMagicWeapon'>): void {
    const { btn_back, group_main } = this.parts;
    for (const button of [btn_back, group_main.parts.btn_close]) button.onClick(() => this.close());
    group_main.parts.c1.selectedPage = won.length > 1 ? 'many' : 'single';
    AudioManager.playEFT(AUDIO_SOURCE.EFT_GETITEM);
    for (const [index, card] of this.cards().entries()) {
      // Fewer results than cards leave this undefined, and the card is hidden. With ten results
      // the last card starts after 9 × 0.05 = 0.45 seconds and stands after 0.75.
      const one = won[index];
      card.visible = one !== undefined;
      if (one) this.#show(card, one, { delay: index * secondsBetween, size: won.length > 1 ? 1 : alone });
    }
  }

  cards() {
    return series(this.parts.group_main, 'item_card');
  }

  #show({ parts: { main } }: Card, { item, count }: Won, { delay, size }: { readonly delay: number; readonly size: number }): void {
    const { proto, name } = getBonuseItem(bonusType.item, undefined, item, count);
    const isTreasure = LocaleData.isMagicWeapon(item) || LocaleData.isMagicWeaponFrag(item);
    const { loader_icon, loader_back, label_name, label_count, img_frag, img_new, loader_spine, loader_spine_chouqi } = main.parts;
    // A quality without a colour of its own, such as 2, falls back to the one for 3.
    const animation = colours[proto.quality] ?? 'lan';
    loader_icon.url = `ui://CCommon/${proto.icon}`;
    loader_back.url = `ui://LyMagicWeapon/dec_shelf${proto.quality}`;
    label_name.text = name;
    label_count.text = count;
    img_frag.visible = isTreasure;
    // Marks a treasure, or a piece of one, that the player doesn't own; other goods never get the
    // mark.
    img_new.visible = isTreasure && !ownedOf(proto);
    showSpine(loader_spine, light, { animation });
    // The pivot in the middle lets the card grow from its centre instead of a corner.
    main.setPivot(0.5, 0.5);
    main.setScale(0.3);
    main.alpha = 0;
    this.viewTween(main)
      .delay(delay)
      .call(() => {
        // Waits for the card's delay, so that the flash comes with its card and not with the first
        // one.
        if (count >= plenty) showSpine(loader_spine_chouqi, flash, { animation, loop: false });
      })
      .to(0.3, { scaleX: size, scaleY: size, alpha: 1 }, { easing: ease.BackOut })
      .start();
  }
}
