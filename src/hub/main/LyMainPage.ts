import type { ItemInsert } from '#generated/messages';
import { guard } from '../../engine/report';
import { AudioManager } from '../../foundation/AudioManager';
import { isWaiting } from '../../foundation/flow';
import { guide } from '../../foundation/guide';
import { after, stringFormat } from '../../foundation/helpers';
import { BUILD_CURRENT, isBinaryExamine, isMiniGameOniOS } from '../../foundation/platform';
import { ResourceManager } from '../../foundation/ResourceManager';
import { isOnTop, open, statics } from '../../foundation/views';
import type { Point } from '../../kit/GObject';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { showJumpItems } from '../../shared/ui/drops';
import { loadSpineEffAndShow, showSpine } from '../../shared/ui/effects';
import { onShowActivationTisp } from '../../shared/ui/notices';
import { restartGame } from '../../shared/ui/restart';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { AUDIO_SOURCE, UI_EFF, UI_EFF_NAME } from '../../vocabulary/constants/resources';
import { GUIDE_TYPE, SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { BUILD_TYPE } from '../../vocabulary/enums';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import { ActivityBar } from './ActivityBar';
import { AutoFishing, type AutoNews } from './AutoFishing';
import { Features, mayFishByItself } from './Features';
import { fisherSpine } from './Fisher';
import type { Decision } from './Fishing';
import { guides } from './guides';
import { model } from './hub';
import type ui from './LyMainPage.ui';
import { MainTaskBar } from './MainTaskBar';
import { NoticeTicker } from './NoticeTicker';
import { PlayerPlate } from './PlayerPlate';
import { showNextPopup, tryShowConquestSeek, tryShowGoldFingerGuide, tryShowOpenSysItem, tryShowReceiveGrant } from './PopupChain';
import { VeinLoop } from './VeinLoop';
import { WornEquips } from './WornEquips';

/** What has changed that the hub shows. Several may come together. */
export interface HubNews extends Decision, AutoNews {
  readonly isNotice?: boolean;
  readonly isChatRoomMsg?: boolean;
  readonly receiveGrant?: boolean;
  readonly tryConquestSeek?: boolean;
  readonly UpDateEquips?: boolean;
  readonly UpDateEquips1?: boolean;
  readonly UpDateAutomation?: boolean;
  readonly berakVeinAuto?: boolean | number;
  readonly veinStartAuto?: boolean;
  /** The vein screen leaves it to the hub to decide on what came. */
  readonly veinGoOn?: boolean;
  readonly UpDataTask?: boolean;
  readonly UpDataSkin?: boolean;
  readonly isPlayerAttrChanged?: boolean;
  /** The hub draws no mount. */
  readonly UpMountSkin?: boolean;
  readonly UpGoldFinger?: boolean;
  /** What has just come, and flies to the supreme treasures. */
  readonly flyingItems?: readonly ItemInsert[] | undefined;
  /** The system that has been unlocked, or true when something else has changed its button. */
  readonly upActivationNotify?: number | boolean;
  readonly sendCrossServer?: number;
  readonly upShowUi?: boolean;
  readonly updateMail?: boolean;
  readonly updatePlayerShow?: boolean;
  readonly updateInfo?: boolean;
}

const raft = 'zq_heye';
const mailBird = 'jm_zhujiemian_youjian';
/** What moves on the lake at first sight, beside the player. */
const lakeSpines = ['cj_hupan', 'cw_otter', raft, mailBird, UI_EFF_NAME.spine_jinshouzhi_z];
/** A newcomer's figure, and who hands him his present. */
const newcomer = ['dy_hero_1', 'ren_maiden'];

/** The lake: here the player fishes, wears what comes up, and sets out to everything else. */
export class LyMainPage extends ViewLayer<typeof ui> {
  static readonly guides = guides;

  /** Fetches what can be known before the player is. */
  static prepareLake(): void {
    ResourceManager.prepareSpines(...newcomer, ...lakeSpines);
  }

  /** Fetches what a player sees first, so that nobody pops in after the others. */
  static prepare(done: () => void): void {
    const [fisher = ''] = fisherSpine().split(',');
    const spines = [fisher, ...lakeSpines];
    const ready = after(spines.length + 1, done);
    for (const name of spines) ResourceManager.loadSpine(ready, name);
    ResourceManager.loadPicture(ready, `ui://CCommon/${LocaleData.getCharShowResInfoSelf().icon}`);
  }

  #plate!: PlayerPlate;
  #worn!: WornEquips;
  #auto!: AutoFishing;
  #vein!: VeinLoop;
  #features!: Features;
  #bar!: ActivityBar;
  #ticker!: NoticeTicker;
  #task!: MainTaskBar;
  readonly #mailBird = new SpinePlayer();
  readonly #finger = new SpinePlayer();
  /** What the case of the supreme treasure plays. */
  #fingerPose = '';

  onViewCreate(): void {
    AudioManager.playBGM(AUDIO_SOURCE.BGM_MAIN);
    this.#buildTools();
    this.#worn = new WornEquips(this);
    this.#auto = new AutoFishing(this, this.#worn);
    this.#plate = new PlayerPlate(this, this.#auto.fishing);
    this.#vein = new VeinLoop(this);
    this.#features = new Features(this, () => this.#vein.open());
    this.#ticker = new NoticeTicker(this);
    this.#task = new MainTaskBar(this, () => this.loadInfo());
    this.loadInfo();
    this.#worn.build();
    this.#buildLake();
    this.#buildFinger();
    this.#buildMail();
    this.parts.btn_automation.onClick(() => this.#openAutomation());
    this.#showAll();
    this.#bar = new ActivityBar(this);
    this.#ticker.doPlayNoticeIfHave();
  }

  override onViewUpdate(news: HubNews = {}): void {
    if (news.isNotice) this.#ticker.doPlayNoticeIfHave();
    if (news.isChatRoomMsg) this.showChatRoomLast();
    if (news.receiveGrant) tryShowReceiveGrant();
    if (news.tryConquestSeek) tryShowConquestSeek();
    if (news.UpDateEquips) this.#auto.fishing.updataEquip(news);
    if (news.UpDateEquips1) this.#showCatches();
    if (news.UpDateAutomation) this.#auto.onUpdate(news);
    if (news.berakVeinAuto) this.#vein.stopTimers();
    this.#vein.showRunning();
    if (news.veinStartAuto) this.#vein.start();
    if (news.veinGoOn) this.#vein.vein_onAutomation();
    if (news.UpDataTask) this.#task.updataTask();
    if (news.UpDataSkin) this.#auto.fishing.updataPlayerSkin();
    if (news.isPlayerAttrChanged) this.#plate.onPlayerAttrChanged();
    if (news.flyingItems) showJumpItems({ bonuseString: model().bonusesResultsToString([{ inserts: [...news.flyingItems] }]) });
    if (news.UpGoldFinger) {
      this.updataGoldFinger();
      // Who fishes by hand looks at the catch first, and comes back here.
      if (!this.isFishing || this.#auto.isRunning) tryShowGoldFingerGuide();
    }
    if (news.upActivationNotify) {
      this.loadShowUi();
      this.#bar.align();
      this.#bar.updatedailyWelfare();
      this.#whenAnswered(tryShowOpenSysItem);
    }
    if (news.sendCrossServer) this.#bar.align();
    if (news.upShowUi) this.loadShowUi();
    if (news.updateMail) this.refreshMail();
    if (news.updatePlayerShow) this.#plate.onPlayerShow();
    if (news.updateInfo) this.loadInfo();
  }

  override onViewShowFront(): void {
    this.#whenAnswered(() => {
      if (!isOnTop('LyMainPage') || !showNextPopup()) this.visibleTestMode();
    });
  }

  /** What the player has just asked for comes before anything that opens by itself. */
  #whenAnswered(offer: () => void): void {
    if (isWaiting()) this._partner.callLater(() => this.#whenAnswered(offer));
    else offer();
  }

  /** Anything may have changed while the line was down. */
  override redraw(): void {
    this.loadInfo();
    this.#worn.build();
    this.#showCatches();
    this.#showAll();
    this.#bar.sortActivityListItem();
    this.#bar.updatedailyWelfare();
    this.#auto.fishing.goOn();
  }

  override onViewReconnect(): boolean {
    this.#vein.resume();
    return super.onViewReconnect();
  }

  /** The line is out: a catch may come of it. */
  get isFishing(): boolean {
    return this.#auto.fishing.isAwaited;
  }

  /** The lake comes out of the dark in which the catch was looked at. */
  brighten(): void {
    this.parts.ani_dawn.play();
  }

  /** Where on the screen a catch lies, if it still does. */
  placeOfCatch(eid: number): Point | undefined {
    return this.#auto.fishing.catches.placeOf(eid);
  }

  /** What the player is, has and wears. */
  loadInfo(): void {
    this.#plate.onPlayerShow();
    this.#worn.onEquip();
    this.#plate.onPlayerAttrChanged();
  }

  /** What the player has raised, and how strong that makes them. */
  loadShowUi(): void {
    this.#plate.loadAttr();
    this.#features.loadShowUi();
  }

  #showAll(): void {
    this.#task.updataTask();
    this.#auto.fishing.updataPlayerSkin();
    this.updataGoldFinger();
    this.loadShowUi();
    this.refreshMail();
    this.showChatRoomLast();
  }

  #showCatches(): void {
    const { catches } = this.#auto.fishing;
    catches.onEquipsItem();
    catches.show();
  }

  #buildLake(): void {
    const { group_spine_bg, group_spine_heye } = this.parts;
    loadSpineEffAndShow(group_spine_bg.parts.loader_spine_bg, UI_EFF.loader_spine_bg, true);
    showSpine(group_spine_heye.parts.loader_spine_heye, raft);
    this.#auto.fishing.catches.show();
  }

  #openAutomation(): void {
    if (!mayFishByItself()) {
      onShowActivationTisp(SYSYTEM_ID.automation);
      return;
    }
    this.#auto.stop();
    open('LyAutomation');
  }

  // ---- the case of the supreme treasure

  get #castsLeft(): number {
    return Number(LocaleData.getGoldFingerRoot().forgeCountAddFinger) - model().getGoldFingerInfo().forge;
  }

  #buildFinger(): void {
    const { btn_finger } = this.parts;
    btn_finger.visible = !isBinaryExamine();
    PointRedData.getInstance().registerPoint(btn_finger, PointRedType.LyGoldFinger);
    btn_finger.onClick(() => {
      if (this.#castsLeft > 0) guide.startGuide({ guideType: GUIDE_TYPE.KANSHU });
      else open('LyGoldFinger');
    });
    this.#finger.loadSpine(() => this.updataGoldFinger(), btn_finger.parts.loader_spine, UI_EFF_NAME.spine_jinshouzhi_z);
  }

  /** So many casts until it opens. */
  updataGoldFinger(): void {
    const left = this.#castsLeft;
    this.parts.btn_finger.title = left > 0 ? stringFormat(StrVal.LYGOLDFINGER.STR408, [left]) : '';
    const pose = left > 0 ? 'stand_1' : 'stand_2';
    if (pose === this.#fingerPose || !this.#finger.getSpineSke()) return;
    this.#fingerPose = pose;
    this.#finger.playAnimation(pose, true);
  }

  // ---- mail and chat

  #buildMail(): void {
    const { btn_mail } = this.parts;
    this.#mailBird.loadSpine(() => this.refreshMail(), btn_mail.parts.loader_spine_mail, mailBird);
  }

  /** The bird carries a letter while one is unread. */
  refreshMail(): void {
    const hasNew = model()
      .getMails()
      .some(({ state }) => state === 0);
    this.#mailBird.playAnimation(hasNew ? 'stand_youjian' : 'stand', true);
  }

  showChatRoomLast(): void {
    const { label_content, label_quiet } = this.parts.group_chat.parts;
    guard(() => {
      label_content.text = statics('LyChatRoom')?.getChatShowMainPage() ?? '';
    });
    label_quiet.visible = !label_content.text;
  }

  // ---- test builds

  #buildTools(): void {
    const { btn_testbattle, btn_gm, btn_restart } = this.parts;
    btn_testbattle.onClick(() => open('LyDetailAttrEdit'));
    btn_gm.onClick(() => open('LyGM'));
    btn_restart.onClick(() => restartGame());
    this.visibleTestMode();
  }

  visibleTestMode(): void {
    const { btn_testbattle, btn_gm, btn_restart, btn_addchance, btn_addstone } = this.parts;
    const isTest = BUILD_CURRENT === BUILD_TYPE.ALPHA;
    for (const button of [btn_testbattle, btn_gm, btn_restart]) button.visible = isTest;
    const mayBuy = !(isBinaryExamine() && isMiniGameOniOS());
    btn_addchance.visible = btn_addstone.visible = mayBuy;
  }
}
