/** What both screens of recruiting share: tea is served, and cards are left. */
import type { EliteMonsterDebris } from '#generated/messages';
import { isBinaryExamine } from '../../foundation/platform';
import { open } from '../../foundation/views';
import { offerItem, owned } from '../../shared/ui/bag';
import type { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';

export type Cups = 1 | 5;

export const tea = (): string => LocaleData.getEliteMonsterRoot().recruit_cost_item;

const requests = { 1: 'recruitsingleelitemonster', 5: 'recruitmultipleelitemonsters' } as const;

/** An offer that came while tea was served waits until the player has time for it. */
export class TeaTable {
  readonly #screen: Pick<ViewLayer, 'ask'>;
  #giftId = 0;

  constructor(screen: Pick<ViewLayer, 'ask'>) {
    this.#screen = screen;
  }

  remember(giftId: number): void {
    this.#giftId = giftId;
  }

  offerGift(): void {
    if (!this.#giftId || isBinaryExamine()) return;
    open('LyPayGiftGroup', { giftId: this.#giftId });
    this.#giftId = 0;
  }

  /** Asks guests in. Without enough tea it says where there is some; `bought` hears when more was bought there. */
  serve(cups: Cups, done: (debris: readonly EliteMonsterDebris[]) => void, bought: () => void): void {
    this.#screen.ask(
      requests[cups],
      {},
      ({ debris }) => done(debris),
      () => {
        if (owned(tea()) < cups) offerItem(tea(), bought);
        this.offerGift();
      },
    );
  }
}
