/*
 * Lets the player draw treasures from a chest, with a free draw, with tickets or after an advert.
 * Each way sends the same request, and its reply goes through one path: the counts are refreshed,
 * the reply is kept, the chest opens, and the cards are shown in a view of their own. The kept
 * reply is the shared state: while it waits, both draw buttons are dead, and showing the cards
 * clears it. Prices and counters are read again from the game state at each refresh.
 */
import { showMsgTip } from '../../foundation/flow';
import type { GuideLines } from '../../foundation/guide';
import { stringFormat, TimeToDateStr } from '../../foundation/helpers';
import { open, update } from '../../foundation/views';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { watchAdvert } from '../../shared/ui/adverts';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { offerItem, owned } from '../../shared/ui/bag';
import { getItemIconUrl } from '../../shared/ui/cells';
import { isTicked, rememberTick } from '../../shared/ui/choices';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import type { Reply } from '../../state/model/group';
import { SPINE_ANI_NAME } from '../../vocabulary/constants/resources';
import { FIELD_SV } from '../../vocabulary/constants/settings';
import { GUIDE_TYPE } from '../../vocabulary/constants/systems';
import { StrVal } from '../../vocabulary/StrVal';
import { askQuietly } from '../askQuietly';
import type ui from './LyMagicWeaponPump.ui';

const texts = StrVal.LYMAGIC_WEAPON;
/**
 * Name of the chest's skeleton, loaded once when the view is created.
 */
const chest = 'cj_qiyizhenbao';
/**
 * Played once for each draw that isn't skipped; afterwards the chest goes back to its looping
 * stand animation.
 */
const opening = 'atk';
/**
 * Second number on the advert button, next to magicWeaponADSCount.
 */
const advertsADay = 2;

/**
 * Asked anew at each use instead of being kept in a field, so that a refresh after a reply or a
 * reset works with the present counters.
 */
const counters = () => GameServerData.getInstance().getMagicWeaponModuleInfo();
/**
 * Decides three things at once: how many are drawn, whether a price is shown, and whether a
 * refused draw counts as paid for.
 */
const isFree = (): boolean => counters().magicWeaponFreeRecruit > 0;

/** Today's paper: who brings a copy may open the chest. */
export class LyMagicWeaponPump extends ViewLayer<typeof ui> {
  static readonly guides: GuideLines<typeof ui> = {
    [GUIDE_TYPE.FABAO_CALL]: { find: ({ group_main }) => group_main.parts.btn_pump },
  };

  /** The tutorial leads here without a pause. */
  static isSkipPlayAni = false;

  /**
   * Config item that pays for a draw. The icon, the number owned and the offer of more all use
   * this one id.
   */
  readonly #ticket = LocaleData.getMagicWeaponRoot().costItem;
  readonly #chest = new SpinePlayer();
  /** What lies in the chest while it opens. */
  #won: Reply<'recruitMagicWeapon'> | undefined;

  /**
   * The skip flag is read first and then reset, so it holds for one opening only. Handlers and
   * fixed texts come before the first redraw. The registered request refreshes the counts when the
   * draws are reset while the view is open.
   */
  onViewCreate(): void {
    const { group_main } = this.parts;
    if (!LyMagicWeaponPump.isSkipPlayAni) playCommonGroupAni(group_main);
    LyMagicWeaponPump.isSkipPlayAni = false;
    this.#print();
    this.#hang();
    this.#chest.loadSpine(null, group_main.parts.spine_pump, chest);
    this.redraw();
    this.registerRequest<'onMagicWeaponRecruitReset'>(() => this.#showCounts(), 'onMagicWeaponRecruitReset');
  }
  /**
   * The date comes from the server's time, so a wrong clock on the device doesn't change it.
   */
  override redraw(): void {
    const today = TimeToDateStr(GameServerData.getInstance().getServerTime(), '/');
    this.parts.group_main.parts.label_tips2.text = stringFormat(texts.STR5, [today]);
    this.#showCounts();
  }
  override onViewDispose(): void {
    this.#chest.disposePlayer();
  }

  /**
   * A free draw is always a single one, even with the box ticked. With one free draw left the
   * count is 1; once it is used up, the same tick makes it 10.
   */
  get #count(): number {
    return !isFree() && this.parts.group_main.parts.btn_check_10.selected ? 10 : 1;
  }

  #print(): void {
    const { parts } = this.parts.group_main;
    // The first two quality names are passed over; only the third and fourth go into the promise.
    const [, , excellent, legendary] = StrVal.MAGIC_QUALITY_NAME;
    parts.label_baodi.text = stringFormat(texts.STR8, [excellent, legendary]);
    parts.loader_need.url = getItemIconUrl(this.#ticket);
  }

  #hang(): void {
    const { btn_back, group_main } = this.parts;
    const { btn_close, btn_rate, label_rate, btn_check_10, btn_check_skip, btn_add, btn_pump, btn_adrefresh } = group_main.parts;
    btn_back.onClick(() => this.#leave());
    btn_close.onClick(() => this.#leave());
    for (const way of [btn_rate, label_rate]) way.onClick(() => open('LyMagicWeaponRate'));
    // The tick changes the price, so the label has to be written again: with 12 tickets it goes
    // from 12/1 to 12/10.
    btn_check_10.onClick(() => this.#showCounts());
    rememberTick(btn_check_skip, FIELD_SV.MAGICWEAPON_SKIP);
    btn_add.onClick(() => this.#offerTickets());
    btn_pump.onClick(() => this.#draw());
    btn_adrefresh.onClick(() => this.#watch());
  }

  #offerTickets(): void {
    offerItem(this.#ticket, () => this.#showCounts());
  }

  #showCounts(): void {
    const { label_index, loader_need, label_need, label_count, btn_adrefresh } = this.parts.group_main.parts;
    const { magicWeaponTotalCount, magicWeaponSafeCount, magicWeaponADSCount } = counters();
    // Shows the number of the coming draw, not of the last one: after 127 draws it reads 128.
    label_index.text = stringFormat(texts.STR3, [magicWeaponTotalCount + 1]);
    loader_need.visible = !isFree();
    label_need.text = isFree() ? texts.STR12 : `${owned(this.#ticket)}/${this.#count}`;
    // What is left until the guaranteed prize. With a safeCount of 30 and 18 counted so far, it
    // shows 12.
    label_count.text = stringFormat(texts.STR7, [Number(LocaleData.getMagicWeaponRoot().safeCount) - magicWeaponSafeCount]);
    btn_adrefresh.parts.label_free.text = stringFormat(texts.STR9, [magicWeaponADSCount, advertsADay]);
  }

  /** Too few tickets are no mistake: instead of the refusal, the player sees where there are more. */
  #draw(): void {
    // Worked out before the request goes out, so the answer to an error rests on what the player
    // had when tapping. With 3 tickets and ten draws chosen it is false, and a refusal leads to
    // the ticket offer.
    const isPaid = isFree() || owned(this.#ticket) >= this.#count;
    askQuietly(
      this,
      'recruitMagicWeapon',
      { consumptionCount: this.#count, isAds: false },
      reply => this.#reveal(reply),
      errorcode => {
        if (isPaid) showMsgTip(errorcode);
        else this.#offerTickets();
      },
    );
  }

  #watch(): void {
    // An advert pays for exactly one draw, whatever the box for ten says.
    watchAdvert(this, () => this.ask('recruitMagicWeapon', { consumptionCount: 1, isAds: true }, reply => this.#reveal(reply)));
  }

  /** Opens the chest. Until the cards lie there, nothing else can be drawn. */
  #reveal(reply: Reply<'recruitMagicWeapon'>): void {
    this.#showCounts();
    update('LyMagicWeapon');
    // Has to be set before the next two steps: #showReady locks the buttons by it, and #showCards
    // does nothing without it.
    this.#won = reply;
    this.#showReady();
    if (isTicked(FIELD_SV.MAGICWEAPON_SKIP)) this.#showCards();
    else this.#chest.playAnimation(opening, false, 0, null, () => this.#showCards());
  }

  #showCards(): void {
    // The cards can be asked for twice, by the end of the animation and by leaving early. Clearing
    // #won below makes the second call return here, so one reply opens one card view.
    if (!this.#won) return;
    open('LyMagicWeaponPumpCard', this.#won);
    this.#won = undefined;
    this.#chest.playAnimation(SPINE_ANI_NAME.stand, true);
    this.#showReady();
  }

  #showReady(): void {
    const { btn_pump, btn_adrefresh } = this.parts.group_main.parts;
    for (const button of [btn_pump, btn_adrefresh]) button.touchable = !this.#won;
  }

  /** Whoever can't wait for the chest still sees what was in it. */
  #leave(): void {
    // Must come before closing, because it still uses the reply and the chest. With nothing
    // waiting it returns at once.
    this.#showCards();
    this.close();
  }
}
