import type { GiftTook, TaskState } from '#generated/messages';
import { AudioManager } from '../foundation/AudioManager';
import { showMsgTip } from '../foundation/flow';
import { stringFormat } from '../foundation/helpers';
import { open } from '../foundation/views';
import type { Controller } from '../kit/Controller';
import { Events } from '../kit/events';
import type { GButton } from '../kit/GButton';
import type { GComponent } from '../kit/GComponent';
import type { GList } from '../kit/GList';
import type { GTextField } from '../kit/GTextField';
import type { Layout, Live } from '../kit/parts';
import { listItems } from '../shared/ui/cells';
import { payRechargeItem } from '../shared/ui/purchases';
import { ViewLayer } from '../shared/ViewLayer';
import { showBought } from '../state/bought';
import { LocaleData } from '../state/LocaleData';
import { PointRedData } from '../state/PointRedData';
import { type BonuseItem, showItemReward } from '../state/rewards';
import { FortuneGiftType, payType } from '../vocabulary/constants/payments';
import { AUDIO_SOURCE } from '../vocabulary/constants/resources';
import type { ActivityGift, ActivityTask } from '../vocabulary/dynamicActivities';
import { StrVal } from '../vocabulary/StrVal';
import { AwaitedGifts, countGifts, giftsOnPage } from './festivals';
import { fillRows, showTaskButtons, tellEnd } from './festive';
import type { fairGift, fairTask } from './ranks.ui';

// Tasks and gifts of the festivals that are one screen with pages: those of pets, retainers and scrolls.

const texts = StrVal.LYELITEATTACK;

// ---- the screen

interface FairParts {
  readonly btn_back: GButton;
  readonly btn_close: GButton;
  readonly label_title: GTextField;
  readonly page: Controller;
}
interface Fair {
  readonly id: number;
  readonly name: string;
  readonly desc: string;
}
interface Page {
  refresh(): void;
  /** The line was down. */
  reconnected?(): void;
}
/** Pets and retainers have their tasks there. */
export const tasksPage = 1;

/** A festival that is one screen with pages. The one that is looked at follows whatever happens in the festival. */
export abstract class FairView<L extends Layout> extends ViewLayer<L> {
  #page: Controller | undefined;
  #pages: readonly Page[] = [];

  /** Hangs up what stands around the pages. They are there already, and the first one is chosen. */
  protected frame(
    { btn_back, btn_close, label_title, page }: FairParts,
    btn_help: GButton,
    { id, name, desc }: Fair,
    pages: readonly Page[],
  ): void {
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    btn_back.onClick(() => this.close());
    btn_close.onClick(() => this.close());
    btn_help.onClick(() => open('LyGuideDetail', { title: name, detail: desc }));
    label_title.text = name;
    this.#page = page;
    this.#pages = pages;
    page.on(Events.STATUS_CHANGED, () => this.redraw());
    this.watchActivity(String(id), () => this.redraw());
    tellEnd(this, id);
    this.redraw();
  }
  override getIsViewMask(): boolean {
    return false;
  }
  override onViewShowFront(): void {
    this.redraw();
  }
  override onViewUpdate({ isSkipTask }: { readonly isSkipTask?: boolean } = {}): void {
    if (isSkipTask && this.#page) this.#page.selectedIndex = tasksPage;
    this.redraw();
  }
  override redraw(): void {
    if (this.#page) this.#pages[this.#page.selectedIndex]?.refresh();
  }
  override onViewReconnect(): boolean {
    for (const page of this.#pages) page.reconnected?.();
    return super.onViewReconnect();
  }
}

// ---- tasks

type TaskParts = Live<Pick<(typeof fairTask)['parts'], 'label_des' | 'bar_count' | 'btn_go' | 'btn_get' | 'get'>>;

export const showFairTask = (
  { label_des, bar_count, btn_go, btn_get, get }: TaskParts,
  { name, params }: ActivityTask,
  { state, value }: TaskState,
  go: () => void,
  claim: () => void,
): void => {
  label_des.text = name;
  bar_count.max = Number(params);
  bar_count.value = value;
  showTaskButtons({ btn_go, btn_get, done: get }, state, { go: texts.STR24, get: texts.STR25 }, go, claim);
};

// ---- gifts

type GiftParts = (typeof fairGift)['parts'];

interface Stall {
  readonly activityId: number;
  readonly gifts: readonly ActivityGift[];
  records(): readonly GiftTook[] | undefined;
  itemsOf(gift: ActivityGift): readonly BonuseItem[];
  /** Asks for a gift that is not paid with money. */
  take(id: number, done: () => void): void;
  /** What deliveries of paid ones are marked with: `bonusesEventSourceType`. */
  readonly source: number;
  /** How the rows come up: one after the other, unless it says otherwise. */
  readonly fill?: typeof fillRows;
}

/** The gifts of a festival, and what happens when one is taken. */
export class FairGifts {
  readonly #list: GList<GiftParts>;
  readonly #stall: Stall;
  readonly #awaited: AwaitedGifts<ActivityGift>;

  constructor(view: ViewLayer, list: GList<GiftParts>, stall: Stall) {
    this.#list = list;
    this.#stall = stall;
    this.#awaited = new AwaitedGifts(({ id }) => this.#tookOf(id));
    list.virtual = true;
    // Things that were bought elsewhere are not shown here.
    view.registerRequest(({ source }) => {
      if (source === stall.source) showBought(this.#awaited.delivered().flatMap(gift => stall.itemsOf(gift)));
    }, 'itemInserts');
  }

  refresh(): void {
    const gifts = giftsOnPage(this.#stall.gifts, id => this.#tookOf(id));
    const { fill = fillRows } = this.#stall;
    fill(this.#list, gifts, (row, gift) => this.#show(row, gift));
  }
  /** What has come meanwhile was shown when the line was back. */
  reconnected(): void {
    this.#awaited.arrived();
  }

  #tookOf(gift: number): number {
    return countGifts(this.#stall.records())(gift);
  }

  #show({ parts }: GComponent<GiftParts>, gift: ActivityGift): void {
    const { label_des, label_day, list_item, group_price, btn_go, get } = parts;
    const { id, name, type, param, maxBuyCount } = gift;
    const left = maxBuyCount - this.#tookOf(id);
    label_des.text = name;
    label_day.text = stringFormat(texts.STR26, [Math.max(0, left)]);
    listItems(list_item, this.#stall.itemsOf(gift));
    group_price.visible = left > 0 && type === FortuneGiftType.stone;
    group_price.parts.label_price.text = param;
    get.visible = left <= 0;
    btn_go.visible = left > 0;
    btn_go.title = this.#wordOf(gift);
    PointRedData.getInstance().updateManualPoint(btn_go, left > 0 && type === FortuneGiftType.free);
    btn_go.setClick(() => (type === FortuneGiftType.recharge ? this.#buy(gift) : this.#take(gift)));
  }

  #wordOf({ type, param }: ActivityGift): string {
    if (type === FortuneGiftType.free) return texts.STR27;
    if (type === FortuneGiftType.stone) return texts.STR28;
    return stringFormat(texts.STR29, [Number(LocaleData.getPayItem(param)?.money ?? 0) / 100]);
  }

  #take(gift: ActivityGift): void {
    this.#stall.take(gift.id, () => {
      this.refresh();
      showItemReward({ bonuseItems: this.#stall.itemsOf(gift) });
    });
  }

  #buy(gift: ActivityGift): void {
    const item = LocaleData.getPayItem(gift.param);
    if (!item) return;
    this.#awaited.wait(gift);
    payRechargeItem(showMsgTip, item, payType.stone);
  }
}
