import { showMsgTip } from '../foundation/flow';
import { parseTimeToString, stringFormat } from '../foundation/helpers';
import type { Controller } from '../kit/Controller';
import type { prizeCell } from '../kit/common/prizes.ui';
import { Events } from '../kit/events';
import type { GButton } from '../kit/GButton';
import type { GComponent } from '../kit/GComponent';
import type { GList } from '../kit/GList';
import type { GObject } from '../kit/GObject';
import type { GProgressBar } from '../kit/GProgressBar';
import type { GTextField } from '../kit/GTextField';
import type { Live, Parts, PartsOf } from '../kit/parts';
import { listItems, setUIGroupItem } from '../shared/ui/cells';
import { getEnoughColor } from '../shared/ui/colours';
import { setFguiGlistDelayNumItems } from '../shared/ui/lists';
import { setButtonIcon, setPayItemButtonName, setPayItemRebateComp } from '../shared/ui/prices';
import { payRechargeItem } from '../shared/ui/purchases';
import { leadToTask } from '../shared/ui/tasks';
import type { ViewLayer } from '../shared/ViewLayer';
import { type PayItem, showBought } from '../state/bought';
import { GameServerData } from '../state/GameServerData';
import { PointRedData } from '../state/PointRedData';
import type { BonuseItem } from '../state/rewards';
import { bonusType } from '../vocabulary/constants/items';
import { payGiftType, payType } from '../vocabulary/constants/payments';
import { GUIDE_TYPE } from '../vocabulary/constants/systems';
import { festiveTaskState } from '../vocabulary/constants/tasks';
import { PErrCode } from '../vocabulary/PErrCode';
import type { PointRedType } from '../vocabulary/PointRedType';
import { StrVal } from '../vocabulary/StrVal';
import { type AwaitedGifts, stepsReached } from './festivals';
import type { giftRow, onTheWay, taskAction } from './festive.ui';

// What the screens of festivals show alike.

/** Says how long it still lasts, each second. */
export const countDown = (view: ViewLayer, label: GTextField, text: string, endTime: number): void => {
  const show = () => {
    label.text = stringFormat(text, [parseTimeToString(Math.max(0, endTime - GameServerData.getInstance().getServerTime()))]);
  };
  view.setInterval(show, 1000);
  show();
};

/** Whoever still looks at a festival that ends is told so. What he has earned comes by mail. */
export const tellEnd = (view: ViewLayer, id: number): void =>
  view.registerRequest(({ activityId }) => {
    if (activityId === id) showMsgTip(PErrCode.activity_time_end);
  }, 'activityStateRemoveChanged');

type Fill = <P extends Parts, T>(list: GList<P>, entries: readonly T[], show: (row: GComponent<P>, entry: T) => void) => void;

const draw: Fill = (list, entries, show) => {
  list.itemRenderer = (index, row) => {
    const entry = entries[index];
    if (entry !== undefined) show(row, entry);
  };
};
/** Fills a list whose rows appear one after the other. */
export const fillRows: Fill = (list, entries, show) => {
  draw(list, entries, show);
  setFguiGlistDelayNumItems(list, entries.length);
};
/** Fills a list at once. */
export const showRows: Fill = (list, entries, show) => {
  draw(list, entries, show);
  list.numItems = entries.length;
};

// ---- pages

interface Page {
  readonly button: GButton;
  readonly title: string;
  /** The dot on its button. */
  readonly dot?: PointRedType;
  /** Sorts and fills its list. */
  readonly fill?: () => void;
}

interface Tabs<Gift> {
  readonly id: number;
  /** The page to begin with, from 1. */
  readonly first: number;
  readonly controller: Controller;
  /** The last one has the gifts. */
  readonly pages: readonly Page[];
  readonly gifts: AwaitedGifts<Gift>;
  itemsOf(gift: Gift): readonly BonuseItem[];
  /** Shows what stands beside the pages. */
  refresh(): void;
}

/** Pages behind tabs. A list is filled when it is first looked at, and again whenever the player's record changes. */
export class FestivalPages<Gift> {
  readonly #tabs: Tabs<Gift>;
  /** Those whose list still says what the record says. */
  readonly #fresh = new Set<Page>();

  constructor(view: ViewLayer, tabs: Tabs<Gift>) {
    this.#tabs = tabs;
    const { id, first, controller, pages, refresh } = tabs;
    for (const { button, title, dot } of pages) {
      button.title = title;
      if (dot) PointRedData.getInstance().registerPoint(button, dot, id);
    }
    controller.selectedIndex = first - 1;
    controller.on(Events.STATUS_CHANGED, () => this.#look());
    view.watchActivity(String(id), () => this.#changed());
    tellEnd(view, id);
    refresh();
    this.#look();
  }

  redraw(): void {
    // What has come while the line was down was shown when it was back.
    this.#tabs.gifts.arrived();
    this.#fresh.clear();
    this.#look();
    this.#tabs.refresh();
  }

  get #current(): Page | undefined {
    return this.#tabs.pages[this.#tabs.controller.selectedIndex];
  }

  #look(): void {
    const page = this.#current;
    if (!page || this.#fresh.has(page)) return;
    this.#fresh.add(page);
    page.fill?.();
  }

  /** What has come is shown to who still looks at the gifts. */
  #changed(): void {
    const { pages, gifts, itemsOf } = this.#tabs;
    const arrived = gifts.arrived();
    if (arrived.length && this.#current === pages.at(-1)) showBought(arrived.flatMap(itemsOf));
    this.redraw();
  }
}

// ---- tasks

/** Where things are done that only festivals ask for, or that they show at another place. */
const places: Readonly<Record<string, string>> = {
  upgrade: GUIDE_TYPE.KANSHU,
  treeUpgrade: GUIDE_TYPE.EVOLUTION,
  costAnimalStone: GUIDE_TYPE.PET_CALL,
  attackQunying: GUIDE_TYPE.QUNYIN,
  companionExplore: GUIDE_TYPE.COMPANION,
  gremlinUpgrade: GUIDE_TYPE.ELITE_LEVELUP,
  theurgyUpgrade: GUIDE_TYPE.THEURG_LEVELUP,
  theurgyUP: GUIDE_TYPE.THEURG_LEVELUP,
  theurgySealHC: GUIDE_TYPE.THEURG_LEVELUP,
  theurgyPump: GUIDE_TYPE.THEURG_CALL,
  dhamaUpgrade: GUIDE_TYPE.FABAO_LEVELUP,
  dhamaPump: GUIDE_TYPE.FABAO_CALL,
};

type TaskTypes = Readonly<Record<string, number>>;

/** Leads to where a task is done: `goToTask(FortuneTaskType, task.type)`. Two kinds are done outside the game, where nothing is yet. */
export const goToTask = (types: TaskTypes, type: number | undefined): void => {
  if (type !== undefined && [types.forumSign, types.gameHub].includes(type)) showMsgTip(StrVal.LYACTIVITY_FORTUNE.STR17);
  else leadToTask(type, types, places);
};

interface TaskButtons {
  readonly btn_go: GButton;
  readonly btn_get: GButton;
  /** The mark of what was claimed. */
  readonly done: GObject;
}
/** Of a task's buttons the one that fits its state. */
export const showTaskButtons = (
  { btn_go, btn_get, done }: TaskButtons,
  state: number,
  words: { readonly go: string; readonly get: string },
  go: () => void,
  claim: () => void,
): void => {
  btn_go.title = words.go;
  btn_get.title = words.get;
  btn_go.visible = state === festiveTaskState.running;
  btn_get.visible = state === festiveTaskState.claimable;
  done.visible = state === festiveTaskState.claimed;
  PointRedData.getInstance().updateManualPoint(btn_get, btn_get.visible);
  btn_go.setClick(go);
  btn_get.setClick(claim);
};

interface TaskWords {
  readonly go: string;
  readonly get: string;
  readonly done: string;
}
export const showTaskAction = (
  { btn_go, btn_get, img_done, label_done }: Live<ReturnType<typeof taskAction>>,
  state: number,
  words: TaskWords,
  go: () => void,
  claim: () => void,
): void => {
  label_done.text = state === festiveTaskState.claimed ? words.done : '';
  showTaskButtons({ btn_go, btn_get, done: img_done }, state, words, go, claim);
};

// ---- gifts

interface Sale {
  readonly name: string;
  readonly items: readonly BonuseItem[];
  readonly left: number;
  readonly most: number;
  /** How its limit is written as long as nothing was taken. */
  readonly limit: string;
  /** What is paid with: an offer, or an amount of jade. */
  readonly price: PayItem | number | undefined;
  readonly isFree: boolean;
  /** Word on the button once nothing is left. */
  readonly gone: string;
  buy(): void;
}

/** An offer without a row of its own, that costs nothing. */
export const freeOffer = (name: string, money: number | string = 0): PayItem => ({ id: '', name, desc: '', money });

export const showGift = (parts: Live<ReturnType<typeof giftRow>['parts']>, sale: Sale): void => {
  const { label_name, label_count, list_item, group_rebeatfan, btn_buy } = parts;
  const { name, items, left, most, limit, price, isFree, gone, buy } = sale;
  const isLeft = left > 0;
  label_name.text = name;
  label_count.text = left === most ? stringFormat(limit, [most]) : stringFormat(StrVal.LYPAY_RECHARGE.STR302, [Math.max(0, left), most]);
  label_count.color = getEnoughColor(isLeft);
  listItems(list_item, items);
  group_rebeatfan.visible = false;
  if (typeof price === 'number') setButtonIcon(btn_buy, bonusType.stone, String(price));
  else if (price) {
    setPayItemRebateComp(group_rebeatfan, price);
    setPayItemButtonName(btn_buy, price);
  }
  if (!isLeft) setButtonIcon(btn_buy, null, gone);
  btn_buy.grayed = !isLeft;
  btn_buy.touchable = isLeft;
  PointRedData.getInstance().updateManualPoint(btn_buy, isLeft && isFree);
  btn_buy.setClick(buy);
};

/** Buys a gift that costs money. It comes with the server's pushes. */
export const buyGift = (item: PayItem | undefined): void => {
  if (item) payRechargeItem(showMsgTip, item, payType.others, payGiftType.daily);
};

// ---- prizes

type Prize = GComponent<PartsOf<typeof prizeCell>>;

/** A prize to touch: it beckons while it can be claimed, and is dark once it was. */
export const showPrize = ({ parts }: Prize, item: BonuseItem | undefined, state: number, claim: () => void): void => {
  const { group_item, img_dark, img_check, t0 } = parts;
  const isClaimable = state === festiveTaskState.claimable;
  setUIGroupItem(item, group_item, isClaimable ? claim : undefined);
  img_dark.visible = img_check.visible = state === festiveTaskState.claimed;
  if (!isClaimable) t0.stop(true);
  else if (!t0.playing) t0.play(undefined, { times: -1 });
};

interface Milestone {
  readonly at: number;
  readonly item: BonuseItem | undefined;
  readonly isTaken: boolean;
  claim(): void;
}

/** What stands at the end of the bar, where the last mark is. */
const rim = 8;

/** Prizes at equal steps along a bar. It has room for so many marks; further milestones make the steps shorter. */
export const showWay = (
  bar: GProgressBar,
  marks: readonly GComponent<ReturnType<typeof onTheWay>['parts']>[],
  milestones: readonly Milestone[],
  reached: number,
): void => {
  const thresholds = milestones.map(({ at }) => at);
  bar.max = milestones.length;
  bar.value = stepsReached(thresholds, reached, marks.length);
  for (const [index, mark] of marks.entries()) {
    const milestone = milestones[index];
    mark.visible = milestone !== undefined;
    if (!milestone) continue;
    const { at, item, isTaken, claim } = milestone;
    const { running, claimable, claimed } = festiveTaskState;
    mark.x = bar.x + ((bar.width - rim) / milestones.length) * (index + 1) - mark.width / 2;
    const isReached = reached >= at;
    mark.parts.c1.selectedIndex = isReached ? 0 : 1;
    mark.parts.label_score.text = String(at);
    showPrize(mark.parts.group_item, item, isTaken ? claimed : isReached ? claimable : running, claim);
  }
};
