/*
 * Spends scrolls, or an advert, on drawing arts. A tap asks the server; the reply turns the pages
 * of the book under a cover that blocks input, and then a reward screen opens. A refused draw
 * offers scrolls if they are short. `redraw` refreshes purses, prices, counters, gifts and the
 * chest from the player's current data. A gift id that arrives through `onViewUpdate` is kept
 * until the view comes to the front or a draw is refused.
 */
import { AudioManager } from '../../foundation/AudioManager';
import { stringFormat, TimeToDateStr } from '../../foundation/helpers';
import { LocaleUser } from '../../foundation/LocaleUser';
import { isBinaryExamine, isSaleOffBranch01 } from '../../foundation/platform';
import { open, statics } from '../../foundation/views';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { advertsToday, watchAdvert } from '../../shared/ui/adverts';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { hangJadePurse, offerItem, owned } from '../../shared/ui/bag';
import { getItemIconUrl } from '../../shared/ui/cells';
import { showLifeCardGift, showWeekCardGift } from '../../shared/ui/dailyGifts';
import { playOnce } from '../../shared/ui/effects';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { adTimesType } from '../../vocabulary/constants/payments';
import { AUDIO_SOURCE, UI_EFF_NAME } from '../../vocabulary/constants/resources';
import { SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import { type Drawn, rewardType, showOdds } from './drawn';
import type ui from './LyTheurgyDraw.ui';

const texts = StrVal.LYTHEURGY;
/** The day on which the player last saw that there is enough for ten. */
const seenKey = 'LyTheurgyDrawTenRedPoint';
/** So many draws without an art of the best quality, and the next one brings it. */
const surest = 200;
/** The arts' own entry of the week card. */
const artEntry = 4;
/**
 * Colours of the price labels: this one when the scrolls suffice for that many draws, `missing`
 * when they don't.
 */
const enough = 0xf6de9c;
const missing = 0xf57072;

const model = () => GameServerData.getInstance();
/**
 * The day goes by the server's time, so the clock of the device has no say in when the dot
 * returns.
 */
const today = (): string => TimeToDateStr(model().getServerTime());
/**
 * Read from the table at each call, so importing this module doesn't need the tables to be loaded.
 */
const scroll = (): string => LocaleData.getTheurgyRoot().deriveItemId;
const priceOf = (draws: number): number => draws * Number(LocaleData.getTheurgyRoot().deriveItemUseAmount);
/**
 * With 20 scrolls a draw, ten draws cost 200, and a player who owns 236 can do either.
 */
const canDraw = (draws: number): boolean => owned(scroll()) >= priceOf(draws);

/** The library, where blank scrolls become secret arts. */
export class LyTheurgyDraw extends ViewLayer<typeof ui> {
  /**
   * `#showAdverts` shows the button by the same advert and branch conditions; change them
   * together, or a dot may point to a hidden button.
   */
  static freeADBtn(): boolean {
    return model().isActivationSys(SYSYTEM_ID.theurgy) && !isSaleOffBranch01() && advertsToday(adTimesType.theurgyDarw).left > 0;
  }
  /**
   * Lit while ten draws are affordable and today's date has not been saved; `onViewCreate` saves
   * it, so the dot can return the next day.
   */
  static tenDrawBtn(): boolean {
    return model().isActivationSys(SYSYTEM_ID.theurgy) && canDraw(10) && LocaleUser.getUser(seenKey) !== today();
  }

  /**
   * Kept in a field because its animation changes with the player's data long after it has loaded.
   */
  readonly #chest = new SpinePlayer();
  /** An offer that came while the player was drawing. */
  #giftId = 0;

  onViewCreate(): void {
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    const { main } = this.parts;
    const { lorderd_effectJon, loader_bx } = main.parts;
    playCommonGroupAni(main);
    this.#hang();
    // The day is saved only when ten draws are affordable: scrolls gained later the same day can
    // still light the dot. Saving comes before the refresh, since `tenDrawBtn` compares the saved
    // day.
    if (canDraw(10)) {
      LocaleUser.saveUser(seenKey, today());
      PointRedData.getInstance().updatePointChild(PointRedType.LyTheurgyDrawTenbtn);
    }
    // Opens once, then stands in a loop.
    new SpinePlayer().loadSpine(
      book => book.playAnimation('start', false, 0, null, () => book.playAnimation('stand', true)),
      lorderd_effectJon,
      'jm_chouka',
    );
    // The `redraw` below may run before the skeleton is there, so the chest is set again once it
    // has loaded.
    this.#chest.loadSpine(() => this.#showChest(), loader_bx, UI_EFF_NAME.spine_jiuchong_baoxiang);
    this.redraw();
  }

  override onViewShowFront(): void {
    this.redraw();
    this.#offerGift();
  }
  /**
   * A gift id is merely stored, so that no offer breaks into a draw. Any other news, null
   * included, redraws.
   */
  override onViewUpdate(news?: { readonly giftId?: number } | null): void {
    if (news?.giftId) this.#giftId = news.giftId;
    else this.redraw();
  }

  #hang(): void {
    const { btn_back, main } = this.parts;
    const { btn_close, btn_add1, btn_add2, btn_addone, btn_addten, btn_one, btn_ten, btn_adRefresh } = main.parts;
    const { btn_unite, btn_zs, loader_bx3, btn_gl } = main.parts;
    const dots = PointRedData.getInstance();
    // This `btn_back` belongs to the outer parts. The one in `main.parts` is the cover that
    // `#turnPages` raises.
    btn_back.onClick(() => {
      dots.updatePointChild(PointRedType.LyTheurgy);
      this.close();
    });
    btn_close.onClick(() => this.close());
    for (const { parts } of [btn_add1, btn_addone, btn_addten]) {
      parts.loader_icon.url = getItemIconUrl(scroll());
      parts.btn_add.onClick(() => this.#offerScrolls());
    }
    hangJadePurse(btn_add2, btn_add2.parts.loader_icon);
    btn_one.onClick(() => this.#draw(1));
    btn_ten.onClick(() => this.#draw(10));
    btn_adRefresh.onClick(() => this.#watch());
    dots.registerPoint(btn_ten, PointRedType.LyTheurgyDrawTenbtn);
    dots.registerPoint(btn_adRefresh, PointRedType.LyTheurgyDrawADbtn);
    btn_unite.visible = btn_zs.visible = !isBinaryExamine();
    btn_unite.onClick(() => open('LyPayUniteWeekCard', { type: 1 }));
    btn_zs.onClick(() => open('LyPayUniteWeekCard', { type: 2 }));
    loader_bx3.onClick(() => open('LyTheurgyDrawGift'));
    // The picker chooses which weight the odds are reckoned from; the wheel in the chest passes
    // `specialweight` instead.
    btn_gl.onClick(() => showOdds(this.getUiPanel(), ({ weight }) => weight));
  }

  override redraw(): void {
    const { main } = this.parts;
    const { btn_add1, btn_add2, btn_addone, btn_addten, label_baodi, label_hxDesc, group_itemUnite, group_itemleft } = main.parts;
    const { base, theurgyInfo } = model().getPlayerFullInfo();
    btn_add1.parts.label_number.text = String(owned(scroll()));
    btn_add2.parts.label_number.text = String(base.stone);
    for (const [{ parts }, draws] of [[btn_addone, 1] as const, [btn_addten, 10] as const]) {
      parts.label_number.text = `${owned(scroll())}/${priceOf(draws)}`;
      parts.label_number.color = canDraw(draws) ? enough : missing;
    }
    // With 154 draws counted, 200 - 154 leaves 46.
    label_baodi.text = stringFormat(texts.STR27, [surest - theurgyInfo.guaranteedCount]);
    // The label tells the draws left to the next milestone: one at 300 with 150 drawn leaves 150.
    // After the last milestone there is no row and the text is empty.
    const next = LocaleData.getTheurgNextGuarantees(base.theurgyDeriveSpecialCount);
    label_hxDesc.text = next ? stringFormat(texts.STR55, [Number(next.time) - base.theurgyDeriveSpecialCount]) : '';
    this.#showAdverts();
    this.#showChest();
    const again = () => this.redraw();
    showWeekCardGift(this, group_itemUnite, artEntry, again);
    // Comparing with true turns a view class that was never registered into a plain false.
    const hasCard = statics('LyPayUniteWeekCard')?.isViewRedPointTheLife() === true;
    showLifeCardGift(this, group_itemleft, 'takeTheurgyCard', hasCard, again);
  }

  #showAdverts(): void {
    const { btn_adRefresh } = this.parts.main.parts;
    const { left, most } = advertsToday(adTimesType.theurgyDarw);
    btn_adRefresh.visible = left > 0 && !isSaleOffBranch01();
    btn_adRefresh.title = stringFormat(texts.STR53, [left, most]);
  }

  /** It stands open while it holds something for the player. */
  #showChest(): void {
    // An empty list of bonuses is falsy and gives the resting chest.
    const animation = model().getPlayerFullInfo().base.theurgyDeriveSpecialBonusesList ? 'stand_on3' : 'stand_on';
    // `redraw` can come before the skeleton has loaded; the load callback then makes up for the
    // skipped call.
    if (this.#chest.getSpineSke()) this.#chest.playAnimation(animation, true);
  }

  #draw(count: 1 | 10): void {
    this.ask(
      'theurgyDerive',
      { count },
      reply => this.#turnPages(() => (count === 1 ? this.#showDrawn(reply) : open('LyTheurgyRewardTen', { args: reply }))),
      () => {
        // The failure callback gets no reason here, so the purse is asked whether scrolls were
        // lacking.
        if (!canDraw(count)) this.#offerScrolls();
        // No reward screen follows a refusal, so the view doesn't come to the front anew and the
        // kept gift is offered here.
        this.#offerGift();
      },
    );
  }

  #watch(): void {
    watchAdvert(this, () => this.ask('theurgyDeriveForAd', {}, reply => this.#turnPages(() => this.#showDrawn(reply))));
  }

  /** Nothing else can be done until the book has opened. */
  #turnPages(done: () => void): void {
    const { btn_back, lorderd_effect, lorderd_effectJon } = this.parts.main.parts;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    // The cover goes up before the pages start and comes down before `done` opens the next screen.
    // The standing book gives way to the turning one for the same span.
    btn_back.visible = true;
    lorderd_effectJon.visible = false;
    playOnce(lorderd_effect, 'jm_fanshu', 'animation', () => {
      btn_back.visible = false;
      lorderd_effectJon.visible = true;
      done();
    });
    // Runs while the pages still turn, so purse and counters already show the draw as spent.
    this.redraw();
  }

  #showDrawn(args: Drawn): void {
    open('LyTheurgyReward', { type: rewardType.draw, args });
  }

  #offerScrolls(): void {
    offerItem(scroll(), () => this.redraw());
  }

  #offerGift(): void {
    if (this.#giftId && !isBinaryExamine()) open('LyPayGiftGroup', { giftId: this.#giftId });
    // Cleared even when nothing was opened, so one id leads to one offer at most.
    this.#giftId = 0;
  }
}
