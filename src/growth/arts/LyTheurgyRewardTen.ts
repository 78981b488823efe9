/*
 * Shows the arts of a draw on numbered cards that appear one after the other, and lets the player
 * draw ten more from the same screen. A draw, whether passed in or replied, goes through #show,
 * which stores the ids, fills the cards and starts the reveal. While the reveal runs, a tap on the
 * draw or back button finishes it instead of acting.
 */
import { AudioManager } from '../../foundation/AudioManager';
import { update } from '../../foundation/views';
import { series } from '../../kit/series';
import { offerItem, owned } from '../../shared/ui/bag';
import { getItemIconUrl } from '../../shared/ui/cells';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { countsOf, type Drawn, shine, showCard } from './drawn';
import type ui from './LyTheurgyRewardTen.ui';

/** What ten more cost. */
const price = 200;
/**
 * The card at index 9 starts 9 * 0.125 = 1.125 seconds after the first.
 */
const secondsBetween = 0.125;

/** Ten cards that fall one after the other. */
export class LyTheurgyRewardTen extends ViewLayer<typeof ui> {
  #isRevealing = false;
  #ids: readonly number[] = [];

  onViewCreate({ args }: { readonly args: Drawn }): void {
    const { btn_back, btn_draw, group_add } = this.parts;
    const { deriveItemId } = LocaleData.getTheurgyRoot();
    group_add.parts.loader_icon.url = getItemIconUrl(deriveItemId);
    group_add.parts.btn_add.onClick(() => offerItem(deriveItemId, () => this.#showOwned()));
    btn_draw.onClick(() => this.#afterReveal(() => this.ask('theurgyDerive', { count: 10 }, reply => this.#show(reply))));
    btn_back.onClick(() => this.#afterReveal(() => this.close()));
    this.#show(args);
  }

  /** The first tap shows what is still to come. */
  #afterReveal(act: () => void): void {
    // A tap during the reveal is used up by finishing it; the action needs a second tap. So no new
    // draw can replace the ids while cards are still falling.
    if (this.#isRevealing) this.#finish();
    else act();
  }

  get #cards() {
    // Cut to the number of ids, so #ids must be set before the cards are read. With seven ids, the
    // first seven cards are filled and revealed.
    return series(this.getUiPanel(), 'card').slice(0, this.#ids.length);
  }

  #show(drawn: Drawn): void {
    this.#ids = drawn.deriveTheurgyId;
    const counts = countsOf(drawn);
    this.parts.group_show.visible = this.#ids.length >= 10;
    this.#showOwned();
    this.#cards.forEach((card, index) => {
      showCard(card.parts.main, this.#ids[index] ?? 0, counts[index] ?? '');
    });
    update('LyTheurgyDraw');
    this.#reveal();
  }

  #showOwned(): void {
    this.parts.group_add.parts.label_number.text = `${owned(LocaleData.getTheurgyRoot().deriveItemId)}/${price}`;
  }

  #reveal(): void {
    AudioManager.playEFT(AUDIO_SOURCE.EFT_GETITEM);
    this.#isRevealing = true;
    // The last card has the longest delay, so its landing ends the whole reveal.
    const last = this.#ids.length - 1;
    this.#cards.forEach(({ parts }, index) => {
      // Hidden at once, because a card with a delay would otherwise stand there in full before its
      // turn.
      parts.main.alpha = 0;
      const landed = () => {
        shine(parts.loader_light, this.#ids[index] ?? 0);
        if (index === last) this.#isRevealing = false;
      };
      parts.t0.play(landed, { delay: index * secondsBetween });
    });
  }

  #finish(): void {
    this.#isRevealing = false;
    this.#cards.forEach(({ parts }, index) => {
      // A card that has landed got its shine in the callback, so this is for those still on their
      // way.
      if (parts.t0.playing) shine(parts.loader_light, this.#ids[index] ?? 0);
      parts.t0.stop(true);
      // The reveal set alpha to 0, and a card cut short must not stay invisible.
      parts.main.alpha = 1;
    });
  }
}
