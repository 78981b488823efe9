/*
 * Lets the player pick goods and levels for automatic collection, then start, stop, try out or
 * extend it. The rows come from the resource table, and their state from the shared agency record,
 * which also holds the expiry, trial and active flags. Starting, or changing a row while
 * collection runs, sends the whole current selection and not just the changed row. redraw turns
 * the flags into a page and button visibility, and a one-second interval refreshes the time left
 * here and in the renewal window once that has been opened.
 */
import { showMsgTip } from '../../foundation/flow';
import { parseTimeToString, stringFormat } from '../../foundation/helpers';
import { Events } from '../../kit/events';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { payOtherType } from '../../vocabulary/constants/payments';
import { ACTIVITY_ID } from '../../vocabulary/constants/systems';
import { StrVal } from '../../vocabulary/StrVal';
import { agency } from './agency';
import type ui from './LyHavenAuto.ui';
import { buy, priceOf, showRebates } from './offers';
import { Renewal } from './Renewal';

const texts = StrVal.LYHAVEN;

type Row = GComponent<PartsOf<typeof ui>['main']['parts']['list_choose']['cell']['parts']>;

/** Something that the steward fetches, up to a level. */
interface Choice {
  readonly itemId: string;
  readonly highest: number;
}

/**
 * Keeps the highest level per item, in the order in which items first appear in the table. Rows
 * (4, level 1), (4, level 3) and (7, level 2) give item 4 up to 3 and item 7 up to 2.
 */
const choices = (): readonly Choice[] => {
  const found = new Map<string, number>();
  for (const { itemId, level } of LocaleData.getRows('Activities.201.resource'))
    found.set(itemId, Math.max(found.get(itemId) ?? 0, Number(level)));
  return [...found].map(([itemId, highest]) => ({ itemId, highest }));
};

/** Until when the steward stays, and how long that is. */
const hiredUntil = (): number => agency()?.autoCollectionTime ?? 0;
const timeLeft = (): string => parseTimeToString(hiredUntil() - GameServerData.getInstance().getServerTime());
/**
 * Separate from the expiry: a hired steward can be stopped, and then hiredUntil is nonzero while
 * this is false.
 */
const isRunning = (): boolean => agency()?.isAutoCollectionActivated === 1;

/** The steward: what he shall have fetched while the player is away, and how long he stays. */
export class LyHavenAuto extends ViewLayer<typeof ui> {
  /**
   * Read once per window. A row's index in the list is its index here, and #send relies on that to
   * find the item id again.
   */
  readonly #choices = choices();
  #renewal: Renewal | undefined;

  onViewCreate(): void {
    const { main } = this.parts;
    bringUp(this, main);
    const { btn_start, btn_stop, btn_free, btn_xf, btn_7, btn_30 } = main.parts;
    // The window closes only as the callback of the request, so it stays open when nothing is
    // ticked and #send shows its tip instead.
    btn_start.onClick(() => this.#send(() => this.close()));
    btn_stop.onClick(() => this.ask('autoCollectionActivated', { isOpen: 0 }, () => this.redraw()));
    btn_free.onClick(() => this.ask('activityAutoCollectionTrial', {}, () => this.redraw()));
    btn_xf.onClick(() => this.#renew());
    btn_7.onClick(() => (hiredUntil() ? this.#renew() : buy(payOtherType.havenAuto7day)));
    btn_30.onClick(() => (hiredUntil() ? this.#renew() : buy(payOtherType.havenAuto30day)));
    this.#showChoices();
    this.watchActivity(ACTIVITY_ID.HAVEN, () => this.redraw());
    showRebates(this);
    this.redraw();
    this.setInterval(() => this.#tick(), 1000);
  }

  #showChoices(): void {
    const { list_choose } = this.parts.main.parts;
    list_choose.itemRenderer = (index, row) => {
      const choice = this.#choices[index];
      if (choice) this.#showChoice(choice, row);
    };
    list_choose.numItems = this.#choices.length;
  }

  #showChoice({ itemId, highest }: Choice, { parts: { btn_zuhe, cbox_buff } }: Row): void {
    const levels = Array.from({ length: highest }, (_, index) => `${index + 1}`);
    // The table's id is a string and is made a number for the strict comparison. No entry, or no
    // agency, gives 0, which means not chosen.
    const chosen = agency()?.autoResourceCollection.find(one => one.itemId === Number(itemId))?.itemLevel ?? 0;
    btn_zuhe.title = LocaleData.getItemProto(itemId)?.name ?? '';
    btn_zuhe.selected = chosen > 0;
    cbox_buff.values = levels;
    cbox_buff.items = levels.map(level => stringFormat(texts.STR25, [level]));
    // Levels count from 1 and indexes from 0, so level 3 selects index 2. An item not chosen would
    // give -1 and is held at 0.
    cbox_buff.selectedIndex = Math.max(0, chosen - 1);
    // While he works, he hears of every change at once.
    btn_zuhe.onClick(() => {
      if (isRunning()) this.#send();
    });
    cbox_buff.on(Events.STATUS_CHANGED, () => {
      // A new level on an unticked row changes nothing in the request, so none is sent.
      if (isRunning() && btn_zuhe.selected) this.#send();
    });
  }

  #send(done?: () => void): void {
    // flatMap drops unticked rows but still passes each row's own list index, which keeps the
    // lookup in #choices right.
    const setResource = this.parts.main.parts.list_choose.rows.flatMap(({ parts: { btn_zuhe, cbox_buff } }, index) =>
      btn_zuhe.selected ? [{ itemLevel: Number(cbox_buff.value), itemId: Number(this.#choices[index]?.itemId) }] : [],
    );
    if (setResource.length) this.ask('autoCollectionActivated', { isOpen: 1, setResource }, done);
    else showMsgTip(texts.STR51);
  }

  override redraw(): void {
    const { con_open, btn_start, btn_stop, btn_7, btn_30 } = this.parts.main.parts;
    // The expiry is tested first, so the running page also shows for a steward who is hired but
    // stopped. Without an expiry, a used trial leads to the buy page.
    con_open.selectedPage = hiredUntil() ? 'running' : agency()?.startTrial ? 'buy' : 'trial';
    btn_7.title = priceOf(payOtherType.havenAuto7day);
    btn_30.title = priceOf(payOtherType.havenAuto30day);
    btn_start.visible = !isRunning();
    btn_stop.visible = isRunning();
    this.#tick();
  }

  #tick(): void {
    this.parts.main.parts.label_time.text = hiredUntil() ? stringFormat(texts.STR57, [timeLeft()]) : '';
    this.#renewal?.showTime(timeLeft());
  }

  #renew(): void {
    // The earlier renewal window goes before the next is made, so that one at most is held. The
    // tick then fills in its time without waiting for the interval.
    this.#renewal?.dispose();
    this.#renewal = new Renewal(this.getUiPanel());
    this.#tick();
  }
}
