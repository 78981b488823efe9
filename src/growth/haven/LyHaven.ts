/*
 * Runs the screen of a goods yard, the player's own or that of somebody else. Slots from the
 * server pass through #load, which joins them with their table rows, then through redraw, which
 * puts them on the tracks; onBehaviourUpdate moves them in between. #otherGuId says whose yard is
 * shown and decides what a push redraws, what a click opens and where leaving leads, so it has to
 * be right before #load runs. Gains that arrive during a visit are gathered in #gains and shown
 * one window after another.
 */
import type { HavenAgency, HavenSlot } from '#generated/messages';
import { AudioManager } from '../../foundation/AudioManager';
import { showMsgTip } from '../../foundation/flow';
import type { GuideLines } from '../../foundation/guide';
import { oneDay, stringFormat } from '../../foundation/helpers';
import { isBinaryExamine, isSaleOffBranch01 } from '../../foundation/platform';
import { open, update } from '../../foundation/views';
import { series } from '../../kit/series';
import { GameServer } from '../../shared/GameServer';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { onShowActivationTisp } from '../../shared/ui/notices';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import type { Pushed, Reply } from '../../state/model/group';
import { type BonuseItem, getBonuseItem, getBonuseItemsByString, showItemReward, summed } from '../../state/rewards';
import { haulier } from '../../tables/agency';
import { AUDIO_SOURCE, SPINE_ANI_NAME } from '../../vocabulary/constants/resources';
import { ACTIVITY_ID, GUIDE_TYPE, SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { StrVal } from '../../vocabulary/StrVal';
import { agency, findOthers, type Goods, ownHouse, player, rules, showGuards, visit } from './agency';
import type ui from './LyHaven.ui';
import { askToRefresh, offerAdvert } from './questions';
import { moveGoods, showTrack, type Track, trackToSendTo } from './tracks';

const texts = StrVal.LYHAVEN;
/** Where the way to others begins, with the steward beside it and without. */
const findX = { beside: 474, alone: 589 } as const;

const model = () => GameServerData.getInstance();

/** The yard of an agency: goods lie on six tracks, and whoever has more guards there draws them home. */
export class LyHaven extends ViewLayer<typeof ui> {
  /** While no goods are on the road, the guides to them end before its door. */
  static get guides(): GuideLines<typeof ui> {
    // Built anew at each read, since goods come and go. Spreading false or undefined adds no keys,
    // so with no goods, or no agency yet, the first two guides are simply absent.
    return {
      ...(agency()?.resource.some(({ itemId }) => itemId) && {
        [GUIDE_TYPE.HAVEN_GET]: { find: ({ main }) => trackToSendTo(series(main, 'item'))?.parts.grip, opens: 'LyHavenResInfo' },
        [GUIDE_TYPE.HAVEN_FINDOTHER]: { find: ({ main }) => main.parts.btn_find, opens: 'LyHavenFind' },
      }),
      [GUIDE_TYPE.HAVEN_GETMOUSE]: { find: ({ main }) => main.parts.btn_manage, opens: 'LyHavenManage' },
    };
  }

  /** The tutorial leads here without a pause. */
  static isSkipPlayAni = false;
  /** The player does not want to be asked again before jade is spent on new goods. */
  static isAdMoney = false;

  /**
   * Static, so it can be asked without an open view. Without agency data restMouse counts as 0 and
   * there is no red point.
   */
  static isViewRedPoint(): boolean {
    return model().isActivationSys(SYSYTEM_ID.haven_automation) && (agency()?.restMouse ?? 0) > 0;
  }

  /** Whose agency is shown. */
  #otherGuId = ownHouse;
  /**
   * Changes together with #otherGuId and is empty at home. It is kept so that a reconnect can
   * repeat the visit.
   */
  #otherName = '';
  /**
   * Holds only slots with known goods, so a position in it is not a track number; look goods up by
   * data.id.
   */
  #resourceData: readonly Goods[] = [];
  /**
   * Set once in onViewCreate; slot id 1 belongs to index 0.
   */
  #tracks: readonly Track[] = [];
  readonly #steward = new SpinePlayer();
  /** What guards have brought home, and nobody has seen yet. */
  readonly #gains: BonuseItem[] = [];
  /**
   * True from the opening of a reward window until its doneCall finds nothing more to show.
   */
  #isShowingGains = false;

  /**
   * The tracks have to be collected before #load, because redraw walks through them. #load draws
   * what the model already holds and does not wait for the answer to #enter.
   */
  onViewCreate(): void {
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    this.#enter();
    const { main } = this.parts;
    this.#tracks = series(main, 'item');
    if (!LyHaven.isSkipPlayAni) playCommonGroupAni(main);
    // Good for one opening only: the next one plays the animation again unless the flag is set
    // anew.
    LyHaven.isSkipPlayAni = false;
    this.#hang();
    this.#placeSteward();
    this.#load();
    this.watchActivity(ACTIVITY_ID.HAVEN, () => this.#homeChanged());
    // The push names one yard. Unless that one is on screen, its goods would replace those of
    // another.
    this.registerRequest(({ roomPlayerId, resource }) => {
      if (roomPlayerId === this.#otherGuId) this.#load(resource);
    }, 'updateRoomHavenInfo');
    this.registerRequest(gain => this.#takeGain(gain), 'activityGetItems');
    this.setViewBehaviour(true);
  }

  /**
   * Slot ids count from 1 and tracks from 0, so goods in slot 3 move on index 2. An id without a
   * track is passed over.
   */
  override onBehaviourUpdate(seconds: number): void {
    for (const goods of this.#resourceData) {
      const track = this.#tracks[goods.data.id - 1];
      if (track) moveGoods(track, goods, seconds);
    }
  }

  /** Goes to another agency, or back home. */
  override onViewUpdate({ otherHaven }: { readonly otherHaven: HavenAgency }): void {
    // The player's own guid means the way home, and does nothing when home is already shown.
    const { guid = '', name = '' } = otherHaven.playerInfo;
    if (guid !== player().guid) this.#visit(guid, name);
    else if (this.#otherGuId !== ownHouse) this.#goHome();
  }

  /** The server has forgotten who stood where. */
  override onViewReconnect(): boolean {
    // The yard has to be entered again before a visit is repeated. The repeated visit uses the
    // guid and name already set, so a refusal leaves them as they are.
    this.#enter();
    if (this.#otherGuId === ownHouse) this.#load();
    else this.#visit(this.#otherGuId, this.#otherName);
    return true;
  }
  /** From now on goods wait for the next visit. */
  override onViewDestroy(): void {
    GameServer.getInstance().send('exitHaven', {});
  }

  #hang(): void {
    const { btn_back, main } = this.parts;
    const { btn_close, btn_what, btn_manage, btn_record, btn_pot, btn_find, btn_refresh, btn_adRefresh } = main.parts;
    btn_pot.visible = !isBinaryExamine();
    btn_back.onClick(() => this.#leave());
    btn_close.onClick(() => this.#leave());
    btn_what.onClick(() => open('LyGuideDetail', { title: texts.STR37, detail: rules()?.gameplayGuide }));
    btn_manage.onClick(() => open('LyHavenManage'));
    btn_record.onClick(() => open('LyHavenRecord'));
    btn_pot.onClick(() => open('LyHavenPot'));
    btn_find.onClick(() => findOthers(this));
    btn_refresh.onClick(() => this.#refresh());
    // Without an idle place there is nothing to offer: #countIdle shows its tip and the advert is
    // not mentioned.
    btn_adRefresh.onClick(() => {
      if (this.#countIdle()) offerAdvert(this);
    });
  }

  /** He comes some days after the server has opened. */
  #placeSteward(): void {
    const { btn_trusteeship, btn_find } = this.parts.main.parts;
    // Creation time comes in milliseconds and is turned into seconds to match the server time.
    // With autoUnlockDay 3 he comes three times oneDay after creation. Without rules the sum is
    // NaN, the comparison fails and he stays away.
    const comesAt = model().getServerCreateMilliseconds() / 1000 + oneDay * Number(rules()?.autoUnlockDay);
    const isThere = comesAt < model().getServerTime();
    // Being there and being open are separate: he may stand there grayed, and a click then shows
    // the activation tip instead of opening LyHavenAuto.
    const isOpen = model().isActivationSys(SYSYTEM_ID.haven_automation);
    btn_trusteeship.visible = isThere && !isBinaryExamine();
    btn_trusteeship.grayed = !isOpen;
    btn_trusteeship.onClick(() => (isOpen ? open('LyHavenAuto') : onShowActivationTisp(SYSYTEM_ID.haven_automation)));
    btn_find.x = isThere ? findX.beside : findX.alone;
    this.#steward.loadSpine(() => this.#showSteward(), btn_trusteeship.parts.loader3d_spine, 'ui_biaoju_tuoguan');
  }

  /**
   * Called when the figure has loaded and again at each redraw at home, so a change of automatic
   * collection shows without loading him anew.
   */
  #showSteward(): void {
    this.#steward.playAnimation(agency()?.isAutoCollectionActivated ? SPINE_ANI_NAME.move : SPINE_ANI_NAME.stand, true);
  }

  #enter(): void {
    this.ask('enterHaven', {}, reply => this.#showArrived(reply));
  }

  /** What the guards have brought while nobody looked. */
  #showArrived({ itemInserts, moneyBounse }: Reply<'enterHaven'>): void {
    // Items and money arrive in different forms and are both turned into bonus items before they
    // are summed. If neither came, no window opens.
    const things = getBonuseItemsByString(model().bonusesResultsToString([{ inserts: itemInserts }]));
    const amounts = moneyBounse.map(({ bonusType, bonusCount }) => getBonuseItem(bonusType, undefined, undefined, bonusCount));
    const bonuseItems = summed([...things, ...amounts]);
    if (bonuseItems.length) showItemReward({ bonuseItems });
  }

  /** Shows the goods of the agency that is looked at; without any those at home. */
  #load(resource: readonly HavenSlot[] = agency()?.resource ?? []): void {
    // Drops empty slots and goods without a table row. If slot 2 of six is empty, five goods
    // remain and slot 3 comes second, which is why later steps go by id.
    this.#resourceData = resource.flatMap(data => {
      const resourceXml = data.itemId ? LocaleData.getHavenItem(data.itemId) : undefined;
      return resourceXml ? [{ data, resourceXml }] : [];
    });
    this.redraw();
    update('LyHavenResInfo', this.#resourceData);
  }

  override redraw(): void {
    const { main } = this.parts;
    const { btn_manage, page, group_name, label_name, group_ad, btn_adRefresh } = main.parts;
    const isOther = this.#otherGuId !== ownHouse;
    showGuards(btn_manage.parts);
    this.#tracks.forEach((track, index) => {
      // An empty track is passed on with undefined goods, so that it is drawn too and its click
      // does nothing.
      const goods = this.#resourceData.find(({ data }) => data.id === index + 1);
      showTrack(track, goods, () => goods && this.#look(goods));
    });
    page.selectedIndex = isOther ? 1 : 0;
    group_name.visible = isOther;
    label_name.text = isOther ? stringFormat(texts.STR31, [this.#otherName]) : '';
    if (!isOther) this.#showSteward();
    const most = Number(rules()?.advancedRefresh);
    // With 2 allowed and 1 watched, 1 is left; at 0 the group disappears. Missing rules give NaN,
    // which is not above 0 and hides it as well.
    const left = most - (agency()?.watchedAdCount ?? 0);
    group_ad.visible = !isSaleOffBranch01() && left > 0;
    btn_adRefresh.title = stringFormat(texts.STR30, [left, most]);
  }

  #look(goods: Goods): void {
    // Both refusals apply only away from home, special goods first. Goods that nobody else is
    // drawing, or that this player already draws, open the window.
    const { isSpecialResource, attacker } = goods.data;
    const isOther = this.#otherGuId !== ownHouse;
    if (isOther && isSpecialResource) showMsgTip(texts.STR35);
    else if (isOther && attacker.playerId && attacker.playerId !== player().guid) showMsgTip(texts.STR55);
    else open('LyHavenResInfo', { data: goods, otherGuId: this.#otherGuId });
  }

  #homeChanged(): void {
    // Away from home #load would replace the shown goods with the player's own, so only the guard
    // numbers on the button are renewed.
    if (this.#otherGuId === ownHouse) this.#load();
    else showGuards(this.parts.main.parts.btn_manage.parts);
  }

  #takeGain({ itemInserts, bonusType, bonusCount, sourcePlayerId }: Pushed<'activityGetItems'>): void {
    const things = getBonuseItemsByString(model().bonusesResultsToString([{ inserts: itemInserts }]));
    // Money counts only when the push brought no items. While a window is open the gain just waits
    // in the list.
    this.#gains.push(...(things.length ? things : [getBonuseItem(bonusType, undefined, undefined, bonusCount)]));
    if (!this.#isShowingGains) this.#showGains();
    if (sourcePlayerId === this.#otherGuId) visit(this, sourcePlayerId);
  }

  /** What guards bring while this is looked at comes after it, all at once. */
  #showGains(): void {
    // Emptying the list while reading it keeps a gain from being shown twice. If B and C arrive
    // while A is shown, closing A opens one window for both; closing that finds an empty list and
    // ends the chain.
    const bonuseItems = summed(this.#gains.splice(0));
    this.#isShowingGains = bonuseItems.length > 0;
    if (this.#isShowingGains) showItemReward({ bonuseItems, doneCall: () => this.#showGains() });
  }

  /** Without an answer the player stays where he was. */
  #visit(guid: string, name: string): void {
    const [lastGuid, lastName] = [this.#otherGuId, this.#otherName];
    // Set before the answer, so that pushes about the new yard already match and redraw finds the
    // new name. The former pair is kept for a refusal.
    [this.#otherGuId, this.#otherName] = [guid, name];
    this.ask(
      'enterRoomHaven',
      { roomPlayerId: guid },
      ({ resource }) => this.#load(resource),
      () => {
        [this.#otherGuId, this.#otherName] = [lastGuid, lastName];
      },
    );
  }

  /** Whatever the server says: nobody is kept in somebody else's yard. */
  #goHome(): void {
    // Used for answer and refusal alike. The guid is reset first because #load redraws at once and
    // reads it.
    const home = () => {
      this.#otherGuId = ownHouse;
      this.#otherName = '';
      this.#load();
    };
    this.ask('exitRoomHaven', {}, home, home);
  }

  #leave(): void {
    // From another yard the first press only leads home; a second one closes the view.
    if (this.#otherGuId !== ownHouse) {
      this.#goHome();
      return;
    }
    this.close();
  }

  /** Places at home where nobody works; a tip says when there are none. */
  #countIdle(): number {
    const idle = agency()?.resource.filter(({ winner }) => winner === haulier.nobody).length ?? 0;
    if (!idle) showMsgTip(texts.STR52);
    return idle;
  }

  #refresh(): void {
    const idle = this.#countIdle();
    if (!idle) return;
    // Once the question is silenced, the request goes out without showing the cost. The flag is
    // static and so outlives this view.
    if (LyHaven.isAdMoney) {
      this.ask('refreshHavenResource', {});
      return;
    }
    // The price grows with the idle places: 3 of them at a refreshCost of 20 make 60.
    askToRefresh(this, idle * Number(rules()?.refreshCost), isSilenced => {
      LyHaven.isAdMoney = isSilenced;
    });
  }
}
