/*
 * Runs the main screen of the isle. redraw() reads the current state through isleNow(), keeps it
 * in #isle and hands it on to the encounter, the core run and the day task, while #tick() moves
 * the countdowns once a second between redraws. Searching and resolving lock the screen, ask the
 * server and unlock after the outcome is drawn. Outcomes of an event meet in #take(), whether they
 * come from the button here or through onViewUpdate() from another view.
 */
import type { ActivityDomainMonster, BattleResult, Reply } from '#generated/messages';
import { showMsgTip } from '../../foundation/flow';
import { nToFStr, splitTimeString, stringFormat } from '../../foundation/helpers';
import { LocaleUser } from '../../foundation/LocaleUser';
import { close, open, openAbove, openAnew } from '../../foundation/views';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { getItemIconUrl } from '../../shared/ui/cells';
import { leadToChat, showNewestLine } from '../../shared/ui/chat';
import { getEnoughColorString } from '../../shared/ui/colours';
import { crossClouds } from '../../shared/ui/effects';
import { showHead } from '../../shared/ui/heads';
import { anchorOf } from '../../shared/ui/places';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { type BonuseItem, getBonuseItem, showItemReward } from '../../state/rewards';
import { BATTLE_TYPE } from '../../vocabulary/constants/battle';
import { bonusType } from '../../vocabulary/constants/items';
import { ACTIVITY_ID } from '../../vocabulary/constants/systems';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import { CoreRun } from './CoreRun';
import { DayTask } from './DayTask';
import { Encounter, encounters, specials } from './Encounter';
import { explain, isleNow, itemsOf, leadOn, settings, texts, valueItem } from './isle';
import type ui from './LyBrumeIsleLand.ui';

type Done = Reply<'zoneEventDone'>;

/**
 * The fields are independent: one update may carry several, and onViewUpdate() handles each that
 * is set.
 */
interface News {
  readonly isChatRoomMsg?: boolean;
  readonly isUpdate?: boolean;
  /** What the choice at the camp has brought. */
  readonly zoneEventDoneArgs?: Done;
}

const model = () => GameServerData.getInstance();
/**
 * Server time in seconds, the unit in which the deadlines below are reckoned; the clock of the
 * device plays no part.
 */
const now = () => model().getServerTime();
const skipKey = 'LyBrumeIsleLandSkipAnim';
/**
 * Names of animations in the lantern's skeleton: the calm one loops, the searching one plays once
 * and reports its end.
 */
const lantern = { calm: '1', searching: '2' } as const;

/** The zone of the isle where the player stands, and what he has come upon there. */
export class LyBrumeIsleLand extends ViewLayer<typeof ui> {
  /**
   * The state as last read. #tick() counts energyTimeSec down inside this object, so it is more
   * than a picture to read from.
   */
  #isle: ActivityDomainMonster | undefined;
  /**
   * This and the next two are built in onViewCreate(), before the first redraw() and #tick(),
   * which use them without a check.
   */
  #encounter!: Encounter;
  #core!: CoreRun;
  #task!: DayTask;
  readonly #lantern = new SpinePlayer();
  /** When the next merchant leaves; 0 without one. */
  #merchantLeaves = 0;
  /**
   * Zone after the previous outcome. #take() compares it to tell an arrival in the core from a
   * later event there.
   */
  #oldZone = 0;

  onViewCreate(): void {
    const { main } = this.parts;
    const { loader3d_denglong, Group_Hard, label_combatPower, Group_Chat, group_task } = main.parts;
    this.#reveal();
    const { base } = model().getPlayerFullInfo();
    showHead(Group_Hard.parts.group_head, base);
    label_combatPower.text = nToFStr(base.combatPower);
    this.#lantern.loadSpine(player => player.playAnimation(lantern.calm, true), loader3d_denglong, 'jm_wuyindao_denglong');
    this.#encounter = new Encounter(main);
    this.#core = new CoreRun(main);
    this.#task = new DayTask(this, group_task);
    leadToChat(Group_Chat);
    this.#connect();
    // This only takes over the fresh state; drawing is left to redraw(), and #tick() works with
    // the new object from the next second on.
    this.watchActivity(ACTIVITY_ID.BRUMEISLE, () => {
      this.#isle = isleNow();
    });
    // Needs the three helpers from above, and fills #isle for the #tick() and the #oldZone below.
    this.redraw();
    this.setInterval(() => this.#tick(), 1000);
    // Fills the countdowns at once instead of leaving them empty for the first second.
    this.#tick();
    // A message without battle info is ignored; any other redraws the screen and plays the red
    // flash.
    this.registerRequest(({ domianBattleInfo }) => {
      if (!domianBattleInfo) return;
      this.redraw();
      main.parts.red.play();
    }, 'onDomainBattleEvent');
    this.#oldZone = this.#isle?.zoneLevel ?? 0;
    this.registerRequest(() => this.close(), 'onDomianExit');
  }

  /** Whatever was shown above it is over. */
  override onViewShowFront(): void {
    // Releases the lock that #resolve() leaves on while a fight or its result is shown above.
    this.#busy(false);
  }
  override onViewUpdate({ isChatRoomMsg, isUpdate, zoneEventDoneArgs }: News = {}): void {
    if (isChatRoomMsg) showNewestLine(this.parts.main.parts.Group_Chat);
    if (isUpdate) this.redraw();
    if (zoneEventDoneArgs) this.#take(zoneEventDoneArgs);
  }
  override onViewReconnect(): boolean {
    // After a lost connection the domain is entered again before drawing, so that the screen shows
    // the state that follows the reply.
    this.ask('enterDomainActivity', {}, () => this.redraw());
    return true;
  }

  /** Clouds part over the isle. */
  #reveal(): void {
    const { main, loader3d_join } = this.parts;
    main.visible = false;
    // The main part stays hidden until this callback runs, while onViewCreate() goes on filling it
    // behind the clouds.
    crossClouds(loader3d_join, () => {
      main.visible = true;
    });
  }

  #connect(): void {
    const { parts } = this.parts.main;
    const { btn_skipAnim, btn_rz, btn_gift, btn_point2 } = parts;
    const { skipNeed } = settings();
    leadOn(this, parts);
    parts.btn_close.onClick(() => this.close());
    parts.btn_point.onClick(explain);
    parts.btn_search.onClick(() => this.#search());
    parts.btn_attack.onClick(() => this.#resolve());
    // Passing by sends the same request as #resolve(), marked with toSkip. Its reply is not given
    // to #take(), so neither a fight nor a reward is shown, and the screen is not locked
    // meanwhile.
    parts.btn_raoguo.onClick(() => this.ask('zoneEventDone', { toSkip: 1 }, () => this.redraw()));
    parts.btn_choose.onClick(() => open('LyBrumeIsleChoose'));
    parts.btn_mark.onClick(() => this.#mark());
    btn_rz.onClick(() => open('LyBrumeIsleLog'));
    parts.btn_sx.onClick(() => open('LyBrumeIsleAddArr'));
    parts.btn_shop.onClick(() => open('LyBrumeIsleShop'));
    parts.group_add.parts.btn_add.onClick(() => this.#offerBreath());
    // This touch area covers the skip toggle as long as redraw() finds pRankNum below skipNeed,
    // and explains what is needed instead of letting the toggle change.
    parts.btn_needSkip.onClick(() => showMsgTip(stringFormat(texts.STR35, [skipNeed])));
    // Kept per user as '1' or '0'; anything else, such as no stored value, leaves the toggle off.
    btn_skipAnim.selected = LocaleUser.getUser(skipKey) === '1';
    btn_skipAnim.onClick(() => LocaleUser.saveUser(skipKey, btn_skipAnim.selected ? '1' : '0'));
    btn_point2.onClick(() => openAbove('LyItemTips', { bonuseItem: valueItem(bonusType.brumeIsleClanScore, 1), ...anchorOf(btn_point2) }));
    const red = PointRedData.getInstance();
    red.registerPoint(btn_rz, PointRedType.LyBrumeIsMarkGet);
    red.registerPoint(btn_gift, PointRedType.LyBrumeIsGift);
  }

  // ---- what is shown

  override redraw(): void {
    const isle = isleNow();
    this.#isle = isle;
    const { parts } = this.parts.main;
    parts.loader_land.url = `ui://LyBrumeIsle/bg_${isle?.zoneLevel ?? 1}`;
    // Without a list of events only the ground is drawn, with zone 1 standing in for a missing
    // isle; the other parts keep what they showed. An empty list goes on and sets the lantern to
    // calm.
    if (!isle?.eventList) return;
    const { zoneLevel, energy, pRankNum, rankOf, searchCnt, tempZoneInfo, specialBusines, finalhp, finalhpMAX } = isle;
    const { energyMax, skipNeed } = settings();
    this.#encounter.show(isle);
    if (!isle.eventList.length) this.#lantern.playAnimation(lantern.calm, true);
    parts.label_xh.text = stringFormat(texts.STR18, [zoneLevel]);
    parts.group_add.parts.loader_item.url = getItemIconUrl(bonusType.brumeIslePower);
    parts.group_add.parts.label_number.text = getEnoughColorString(energy >= 0, `${energy}/${energyMax}`);
    parts.label_myScore.text = stringFormat(texts.STR19, [nToFStr(pRankNum)]);
    // A rank of 0 or below means no rank, and a text takes the place of the number.
    parts.label_myRank.text = stringFormat(texts.STR20, [rankOf > 0 ? rankOf : texts.STR38]);
    parts.label_name.text = LocaleData.getBrumeIsleZone(zoneLevel)?.name ?? '';
    parts.btn_needSkip.visible = pRankNum < Number(skipNeed);
    // Shows the step within the current ten searches: 23 gives 3/10, and 30 starts again at 0/10.
    // In zone 3 the count of the temporary run is used, if there is one.
    parts.label_scTimes.text = `${(zoneLevel === 3 && tempZoneInfo ? tempZoneInfo.searchCnt : searchCnt) % 10}/10`;
    this.#core.show(isle);
    // Sorts the list of the state in place, so that its first entry is the merchant who leaves
    // soonest; the countdown on the button follows that one.
    specialBusines.sort((one, other) => one.time - other.time);
    this.#merchantLeaves = specialBusines[0]?.time ?? 0;
    parts.btn_shop.visible = specialBusines.length > 0;
    parts.bar_energy.max = finalhpMAX;
    parts.bar_energy.value = finalhp;
    this.#task.fill();
  }

  /**
   * Meant to run once a second, because it takes one second off energyTimeSec with every call.
   * Without a state it clears two labels and stops.
   */
  #tick(): void {
    const { label_attackTime, label_hftime, btn_shop } = this.parts.main.parts;
    const isle = this.#isle;
    if (!isle) {
      label_attackTime.text = '';
      label_hftime.text = '';
      return;
    }
    // battleInterval is a moment in seconds and intervalTime a number of hours. With 2 hours and a
    // start 600 seconds ago, 7200 - 600 = 6600 seconds are left. A battleInterval of 0 means no
    // countdown, hence the empty label.
    const rest = isle.battleInterval + 3600 * Number(settings().intervalTime) - now();
    label_attackTime.text = isle.battleInterval ? splitTimeString(rest) : '';
    this.#core.tick(isle, now());
    if (this.#merchantLeaves) {
      const left = this.#merchantLeaves - now();
      btn_shop.title = stringFormat(texts.STR29, [splitTimeString(left)]);
      // Ends the counting for this merchant; the next redraw() sets the time again from the list.
      if (left <= 0) this.#merchantLeaves = 0;
    }
    // Unlike the deadlines above, this is a number of seconds left, so it is counted down by hand
    // and stops at 0.
    if (isle.energyTimeSec > 0) isle.energyTimeSec--;
    label_hftime.text = isle.energyTimeSec > 0 ? stringFormat(texts.STR39, [splitTimeString(isle.energyTimeSec)]) : '';
    this.#task.tick(now());
  }

  // ---- what the player does

  /** Nothing else can be touched until the screen shows what has come of it. */
  #busy(isBusy: boolean): void {
    this.parts.main.touchable = !isBusy;
  }

  /**
   * Locks the screen from the tap to the end of the lantern's animation. The new state is drawn
   * only then, so the find does not show before the search looks finished; a failed request
   * unlocks directly.
   */
  #search(): void {
    this.#busy(true);
    this.ask(
      'toSearch',
      {},
      () => {
        this.parts.main.parts.t0.play();
        this.#lantern.playAnimation(lantern.searching, false, 0, null, () => {
          this.redraw();
          this.#busy(false);
        });
      },
      () => this.#busy(false),
    );
  }

  /**
   * Success leaves unlocking to #take(), which does it at once or, after a fight, when the result
   * is done with.
   */
  #resolve(): void {
    this.#busy(true);
    this.ask(
      'zoneEventDone',
      {},
      done => this.#take(done),
      () => this.#busy(false),
    );
  }

  /**
   * Shows one outcome. A fight settles later through its callback; everything else opens its
   * reward first and settles at once. With no items and no arrival, only the redraw follows.
   */
  #take(done: Done): void {
    const items = itemsOf(done);
    const { type, id } = done.eventItem;
    if (done.battleResult) this.#showFight(done.battleResult, done, items);
    else {
      // An arrival is a camp event while the remembered zone is still 2. Once #oldZone has become
      // 3, further camp events show the usual reward, so the comparison must come before #oldZone
      // is renewed below.
      const isArrival = type === encounters.camp && this.#oldZone === 2;
      if (isArrival) open('LyBrumeIsleJoinReward', { bounArr: items, gRankNum: done.gRankNum });
      else if (items.length) showItemReward({ bonuseItems: items });
      this.#settle();
    }
    // The special event's type comes from its configuration by id; a merchant's shop opens on top
    // of whatever was shown before.
    if (type === encounters.special && LocaleData.getBrumeIsleSpecialEvent(id)?.type === specials.merchant) open('LyBrumeIsleShop');
    this.#oldZone = this.#isle?.zoneLevel ?? 0;
  }

  #settle(): void {
    this.redraw();
    this.#busy(false);
  }

  #showFight(battleResult: BattleResult, { attackDamageCount = 0, defenceRemainHP = 0 }: Done, bonunItems: readonly BonuseItem[]): void {
    const { isWin } = battleResult;
    const desc1 = stringFormat(isWin ? texts.STR2 : texts.STR3, [this.#encounter.name, nToFStr(attackDamageCount)]);
    // Runs when the result is left, by which time this view may be gone, for it also closes on
    // 'onDomianExit'; drawing on a disposed view has to be avoided.
    const callBack = () => {
      if (!this.isDisposed) this.#settle();
    };
    const resultParams = { battleResult, bonuseString: '', typeInfo: { type: BATTLE_TYPE.BRUMELISLE_ATTACK, desc1, bonunItems, callBack } };
    this.#encounter.wound(defenceRemainHP);
    // Both ways end in the same result parameters: with skipping on, the blow is shown here and
    // the result follows; otherwise the battle view receives them.
    if (this.parts.main.parts.btn_skipAnim.selected) this.#encounter.strike(isWin, () => open('LyBattleResult', resultParams));
    else {
      const img_battle = LocaleData.getBrumeIsleZone(this.#isle?.zoneLevel ?? 1)?.img_battle;
      // img_battle is left out altogether when the zone has none, rather than passed as an empty
      // value.
      openAnew('LyBattleMain', { resultParams, ...(img_battle ? { img_battle } : {}) });
    }
  }

  /**
   * The order of the cases matters: marking must be possible at all, then a missing mark is set, a
   * fallen monster leads to the log, and a living one to its own view. Only the first entry of the
   * list counts, and the defaults cover a missing isle or list.
   */
  #mark(): void {
    const { isMarkMonster, moarkMonsterList: [marked] = [] } = this.#isle ?? {};
    if (!isMarkMonster) showMsgTip(texts.STR37);
    else if (!marked) this.ask('markMonsterHelp', {}, () => this.redraw());
    else if (marked.monsterCURHP <= 0) open('LyBrumeIsleLog');
    else open('LyBrumeIsleMark', { markMonsterId: this.#encounter.monsterId });
  }

  #offerBreath(): void {
    const { addEnergy } = settings();
    const pill = getBonuseItem(bonusType.item, undefined, addEnergy, 1);
    // The view asks for a count, with the number of pills owned as its limit, and gives the chosen
    // count back through doneCall.
    open('LyCompanionUse', {
      shopBuy: { costBonuseItem: valueItem(bonusType.stone, 1), bonuseItem: pill, set_need: 0 },
      maxCount: model().getItemCountByProtoId(addEnergy),
      doneCall: (count: number) => this.#useBreath(count),
    });
  }
  #useBreath(count: number): void {
    // The request needs the id of the owned instance, not the configured item id, so it is looked
    // up when used. A count of 0 or no pill in stock gives a message and sends nothing; the view
    // above closes only after success.
    const pill = model().getItemInstByProtoId(settings().addEnergy);
    if (!count || !pill) showMsgTip(StrVal.LYCOMPANION.STR49);
    else
      this.ask('useitem', { count, instId: pill.id }, () => {
        this.redraw();
        showMsgTip(texts.STR36);
        close('LyCompanionUse');
      });
  }
}
