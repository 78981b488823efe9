/*
 * Runs a festival page with two tabs, one for tasks and one for gifts, under a header that tells
 * the round and the money. Opening it stores the activity's id and offer first, then hands
 * FestivalPages the functions that fill each tab, which read both. What the player has done is
 * looked up again at each drawing, so a redraw is enough to show a change. Claims go out as
 * requests from the prize cells, and purchases from the gift rows. The static methods answer from
 * the same records without an open page.
 */
import { AudioManager } from '../../foundation/AudioManager';
import { stringFormat } from '../../foundation/helpers';
import { isBinaryExamine, isMiniGameOniOS } from '../../foundation/platform';
import { open } from '../../foundation/views';
import { Events } from '../../kit/events';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import type { DynamicActivityOf } from '../../state/model/records';
import { getBonuseItemsByString, showBonusesResult } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import {
  ReincarnationHallGiftType as giftType,
  ReincarnationHallGiftRefreshType as refreshType,
} from '../../vocabulary/constants/payments';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { ACTIVITY_CLASZ } from '../../vocabulary/constants/systems';
import { ReincarnationHallTaskType } from '../../vocabulary/constants/tasks';
import type { ActivityGift, ActivityTask, ReincarnationHallData } from '../../vocabulary/dynamicActivities';
import { PayExquisitePage } from '../../vocabulary/enums';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import { AwaitedGifts, countGifts, giftsInTab, hasClaimable, hasFreeGift, offerOf, recordOf, taskOf, tasksInTab } from '../festivals';
import { buyGift, countDown, FestivalPages, fillRows, freeOffer, goToTask, showGift, showPrize } from '../festive';
import type ui from './LyActivityReincarnationHall.ui';

/**
 * Taken from the layout, so renaming a part there makes the row code here fail to compile.
 */
type Row<N extends 'list_tab1' | 'list_tab2'> = GComponent<PartsOf<typeof ui>[N]['cell']['parts']>;

interface Params {
  readonly dynamicParam: DynamicActivityOf<typeof ACTIVITY_CLASZ.REINCARNATIONHALL>;
  /** The page to begin with, from 1. */
  readonly type?: number;
}

const texts = StrVal.LYACTIVITY_REINCARNATIONHALL;
/**
 * The offer used when the activity comes without data: both lists are empty, so the tabs draw no
 * rows, and the header tells one round at most. One object serves every page, so it must not be
 * changed in place.
 */
const nothing: ReincarnationHallData = { background: '', maxReincarnationCount: 1, taskGroup: [], giftsGroup: [] };

/** How often a gift can be had; one that says neither has no limit to tell. */
const limits: Readonly<Record<number, string>> = {
  [refreshType.never]: StrVal.LYPAY_RECHARGE.STR304,
  [refreshType.days]: StrVal.LYPAY_RECHARGE.STR301,
};

/**
 * Looked up at each call and not kept, and it may find nothing, which is why callers go on with
 * optional access or a default.
 */
const own = (id: number | string) => recordOf(id, 'activityReincarnationHall');
/**
 * Returns a function from a gift's id to how often it was taken, in the form that hasFreeGift and
 * giftsInTab expect. The records are fetched when tookOf is called, so ask for a new function
 * after a purchase instead of keeping the old one.
 */
const tookOf = (id: number | string) => countGifts(own(id)?.giftsRecords);

/** The hall counts one thing at a time, in rounds. What was earned is claimed by a touch. */
export class LyActivityReincarnationHall extends ViewLayer<typeof ui> {
  /**
   * Matches by the gift's id alone and gives the whole record, or undefined when the player has no
   * state or has not taken the gift. A caller that already holds the state can pass it and spare
   * the lookup.
   */
  static getDaysGiftsRecord(id: number | string, gift: number, state = own(id)) {
    return state?.giftsRecords.find(record => record.id === gift);
  }
  static isViewRedPointTask(id: number | string): boolean {
    return hasClaimable(own(id)?.tasksStates);
  }
  /**
   * Looks the offer up by id, since no page need be open to hold one; an activity without an offer
   * counts as having no gifts.
   */
  static isViewRedPointGifts(id: number | string): boolean {
    return hasFreeGift(offerOf(ACTIVITY_CLASZ.REINCARNATIONHALL, id)?.giftsGroup ?? [], tookOf(id));
  }

  /**
   * Stays 0 until onViewCreate sets it, so nothing may look up records through it earlier.
   */
  #activityId = 0;
  #offer = nothing;
  #pages: FestivalPages<ActivityGift> | undefined;
  /**
   * The count is read inside the function, at the time it is asked for. Calling tookOf once at
   * this point would bind it to the id 0.
   */
  readonly #gifts = new AwaitedGifts<ActivityGift>(({ id }) => tookOf(this.#activityId)(id));

  onViewCreate({ dynamicParam, type = 1 }: Params): void {
    const { id, name, desc, detail, endTime } = dynamicParam;
    const { btn_close, btn_detail, btn_goto, btn_add, btn_addchance, btn_tab1, btn_tab2, label_time, list_tab1, list_tab2, c1 } =
      this.parts;
    // Id and offer have to be in place before FestivalPages is built below, because the fill and
    // refresh functions given to it read both.
    this.#activityId = id;
    this.#offer = dynamicParam.data || nothing;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    btn_close.onClick(() => this.close());
    btn_detail.onClick(() => open('LyGuideDetail', { title: name, detail }));
    btn_goto.title = desc;
    // The list is worked out at the touch, so the button leads to whichever task stands first at
    // that moment; with no tasks the type is undefined.
    btn_goto.onClick(() => goToTask(ReincarnationHallTaskType, this.#tasks()[0]?.type));
    const page = PayExquisitePage.RECHARGE;
    btn_addchance.onClick(() => open('LyPayExquisite', { page, type: bonusType.chance }));
    btn_add.onClick(() => open('LyPayExquisite', { page, type: bonusType.stone }));
    // Both buttons vanish only when the two conditions hold together; either one alone leaves them
    // visible.
    btn_add.visible = btn_addchance.visible = !(isBinaryExamine() && isMiniGameOniOS());
    countDown(this, label_time, texts.STR3, endTime);
    // Virtual lists reuse a few cells for many rows, so #showTask and #showGift must set every
    // part that differs between rows, or a cell keeps what it showed before.
    list_tab1.virtual = list_tab2.virtual = true;
    // The background depends on the chosen tab, so a change of tab has to draw the header again.
    c1.on(Events.STATUS_CHANGED, () => this.#showRound());
    this.#pages = new FestivalPages<ActivityGift>(this, {
      id,
      first: type,
      controller: c1,
      gifts: this.#gifts,
      pages: [
        { button: btn_tab1, title: texts.STR1, dot: PointRedType.LyActivityReincarnationHallTask, fill: () => this.#fillTasks() },
        { button: btn_tab2, title: texts.STR2, dot: PointRedType.LyActivityReincarnationHallGifts, fill: () => this.#fillGifts() },
      ],
      itemsOf: ({ bonuses }) => getBonuseItemsByString(bonuses),
      refresh: () => this.#showRound(),
    });
  }
  /** Jade or vouchers have changed. */
  override onViewUpdate(): void {
    this.#showMoney();
  }
  override redraw(): void {
    this.#pages?.redraw();
  }

  #showMoney(): void {
    const { stone, chance } = GameServerData.getInstance().getPlayerFullInfo().base;
    this.parts.label_stone.text = `${stone}`;
    this.parts.label_chance.text = `${chance}`;
  }

  /**
   * The first tab has its own picture, named with a 1 at the end: a background "hall" loads
   * "hall1" on tasks and "hall" on gifts. A player without a record stands in round 1.
   */
  #showRound(): void {
    const { loader_bg, label_lunci, c1 } = this.parts;
    const { currentReincarnation = 1 } = own(this.#activityId) ?? {};
    loader_bg.url = `ui://LyActivityReincarnationHall/${this.#offer.background}${c1.selectedIndex === 0 ? 1 : ''}`;
    label_lunci.text = stringFormat(texts.STR5, [currentReincarnation, this.#offer.maxReincarnationCount]);
    this.#showMoney();
  }

  // ---- tasks

  #tasks(): ActivityTask[] {
    return tasksInTab(this.#offer.taskGroup, own(this.#activityId)?.tasksStates);
  }

  #fillTasks(): void {
    const { list_tab1 } = this.parts;
    const tasks = this.#tasks();
    fillRows(list_tab1, tasks, (row, task) => this.#showTask(row, task));
  }

  /**
   * All prizes of a row share one claim, which names the task and not the prize, so touching any
   * of them asks for the whole reward. The bar runs to params, turned into a number: with "100"
   * and a value of 62 it stands at 62 of 100.
   */
  #showTask({ parts }: Row<'list_tab1'>, { id, name, params, bonuses }: ActivityTask): void {
    const { state, value } = taskOf(own(this.#activityId)?.tasksStates, id);
    const items = getBonuseItemsByString(bonuses);
    const claim = () =>
      this.ask('takeReincarnationHallTaskBonuses', { activityId: this.#activityId, taskId: id }, ({ bonusesResult }) =>
        showBonusesResult(bonusesResult),
      );
    parts.label_name.text = name;
    parts.bar_count.max = Number(params);
    parts.bar_count.value = value;
    parts.list_item.itemRenderer = (index, cell) => showPrize(cell.parts.group_prize, items[index], state, claim);
    parts.list_item.numItems = items.length;
  }

  // ---- gifts

  #fillGifts(): void {
    const { list_tab2 } = this.parts;
    const gifts = giftsInTab(this.#offer.giftsGroup, tookOf(this.#activityId));
    fillRows(list_tab2, gifts, (row, gift) => this.#showGift(row, gift));
  }

  /**
   * What is left is the limit minus what was taken, so 3 allowed and 1 taken leaves 2. Only a jade
   * gift passes a bare number as its price; the others pass the offer, which for a recharge is the
   * pay item that param names. A refresh type that limits doesn't list gives an empty text.
   */
  #showGift({ parts }: Row<'list_tab2'>, gift: ActivityGift): void {
    const { id, name, type, param, bonuses, maxBuyCount: most } = gift;
    const offer = type === giftType.recharge ? LocaleData.getPayItem(param) : freeOffer(name, param);
    showGift(parts, {
      name,
      items: getBonuseItemsByString(bonuses),
      left: most - tookOf(this.#activityId)(id),
      most,
      price: type === giftType.stone ? Number(param) : offer,
      isFree: type === giftType.free,
      limit: limits[gift.refreshType ?? 0] ?? '',
      gone: StrVal.LYPAY_ACTIVITYS.STR102,
      buy: () => {
        // The gift is put on the waiting list before anything is sent, so that no answer can
        // arrive ahead of it. Recharge gifts then go through payment, while free and jade ones are
        // asked of the server directly.
        this.#gifts.wait(gift);
        if (type === giftType.recharge) buyGift(offer);
        else this.ask('takeReincarnationHallGiftsBonuses', { activityId: this.#activityId, id });
      },
    });
  }
}
