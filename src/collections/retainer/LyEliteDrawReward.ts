/*
 * Plays out a draw of one card or five, and lets the player draw the same number again. Each round
 * passes through #reveal, which lays new cards, lets them fall and has them turned over together.
 * The count of cards still to turn ties the steps together: it holds back another draw and decides
 * when the skip button goes. Closing the view asks the draw view to update.
 */
import type { EliteMonsterDebris } from '#generated/messages';
import { AudioManager } from '../../foundation/AudioManager';
import { update } from '../../foundation/views';
import { owned } from '../../shared/ui/bag';
import { getItemIconUrl } from '../../shared/ui/cells';
import { showSpine } from '../../shared/ui/effects';
import { ViewLayer } from '../../shared/ViewLayer';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import type ui from './LyEliteDrawReward.ui';
import { ResultCard } from './ResultCard';
import { type Cups, TeaTable, tea } from './tea';

interface Params {
  readonly debris: readonly EliteMonsterDebris[];
}

const many = 5;

/** Whoever came for tea has left his card: one, or five at once. */
export class LyEliteDrawReward extends ViewLayer<typeof ui> {
  readonly #table = new TeaTable(this);
  #debris: readonly EliteMonsterDebris[] = [];
  #cards: readonly ResultCard[] = [];
  /** So many cards are still to turn over. */
  #pending = 0;

  onViewCreate({ debris }: Params): void {
    const { btn_back, btn_page, btn_one, btn_five, group_one, group_five, icon, loade3d_light } = this.parts;
    showSpine(loade3d_light, 'jm_xiuxing_g');
    icon.url = getItemIconUrl(tea());
    // The button is chosen once, by the first result, so a view opened with one card goes on
    // serving one cup at a time.
    group_one.visible = debris.length === 1;
    group_five.visible = debris.length === many;
    btn_one.onClick(() => this.#serve(1));
    btn_five.onClick(() => this.#serve(many));
    btn_page.onClick(() => this.#finish());
    btn_back.onClick(() => this.close());
    this.#reveal(debris);
  }

  override onViewShowFront(): void {
    this.#showTea();
  }
  override onViewUpdate(news?: { readonly giftId?: number }): void {
    // A missing or zero giftId is passed over, so other updates leave the table as it is.
    if (news?.giftId) this.#table.remember(news.giftId);
  }
  override onViewDestroy(): void {
    update('LyEliteDraw');
  }

  #showTea(): void {
    // The price follows the cards on show: with five of them and seven teas the label reads 7/5.
    this.parts.label_number.text = `${owned(tea())}/${this.#cards.length > 1 ? many : 1}`;
  }

  /** The cards fall, and turn over as soon as nearly all have landed. */
  #reveal(debris = this.#debris): void {
    const { list_all, btn_page } = this.parts;
    this.#debris = debris;
    // The old cards are finished before their cells are filled for the next round.
    for (const card of this.#cards) card.finish();
    // Of five cards the landing of index 3, the fourth, turns them all; a single card turns on its
    // own landing, index 0.
    const trigger = debris.length === many ? many - 2 : 0;
    btn_page.visible = true;
    list_all.numItems = debris.length;
    this.#pending = debris.length;
    this.#cards = list_all.rows.flatMap((cell, place) => {
      const left = debris[place];
      return left ? [new ResultCard(this, cell, place, left)] : [];
    });
    // Comes after the new cards are stored, because the price is read from their number.
    this.#showTea();
    this.#cards.forEach((card, place) => {
      card.fall(() => place === trigger && this.#turnAll());
    });
  }

  #turnAll(): void {
    AudioManager.playEFT(AUDIO_SOURCE.EFT_GETITEM);
    for (const card of this.#cards)
      card.turn(() => {
        this.#pending--;
        if (!this.#pending) this.parts.btn_page.visible = false;
      });
  }

  #finish(): void {
    // Skipping does not wait for the turns: the count is cleared by hand, since #serve refuses as
    // long as it is not zero.
    this.#pending = 0;
    this.parts.btn_page.visible = false;
    for (const card of this.#cards) card.finish();
  }

  /** More guests, once the last ones have shown themselves. */
  #serve(cups: Cups): void {
    if (this.#pending) return;
    this.#table.serve(
      cups,
      debris => this.#reveal(debris),
      () => this.#reveal(),
    );
  }
}
