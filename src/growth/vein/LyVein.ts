import type { Gem } from '#generated/messages';
import { AudioManager } from '../../foundation/AudioManager';
import { showMsgBox, showMsgTip } from '../../foundation/flow';
import type { GuideLines } from '../../foundation/guide';
import { nToFStr, stringFormat } from '../../foundation/helpers';
import { isBinaryExamine } from '../../foundation/platform';
import { open, update } from '../../foundation/views';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { offerItem, owned } from '../../shared/ui/bag';
import { getItemIconUrl, setNeedItemGroup } from '../../shared/ui/cells';
import { showSpine } from '../../shared/ui/effects';
import { basics } from '../../shared/ui/equipment';
import { ViewLayer } from '../../shared/ViewLayer';
import { getMonthLifeCardActiveItem } from '../../state/cards';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { AUDIO_SOURCE, SPINE_ANI_NAME } from '../../vocabulary/constants/resources';
import { GUIDE_TYPE, SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { LyMsgBox } from '../../vocabulary/constants/ui';
import { MonthCardItemType, MonthCardType, PayExquisitePage } from '../../vocabulary/enums';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import { askQuietly } from '../askQuietly';
import { isWanted, type VeinAutoInfo } from './automatic';
import { gemIcon, veinInfo } from './gems';
import type ui from './LyVein.ui';
import { WornGems } from './WornGems';

const texts = StrVal.LYVEIN;
const attrNames = StrVal.EQUIPATTR_NAMES;
/** Places in a gem's list of values. */
const attributes = 16;

interface News {
  /** The hub has purified a thought. */
  readonly isAutoExciteAnim?: boolean;
  readonly isRefresVein?: boolean;
  /** The gem that was just worn. */
  readonly attGid?: number;
  /** The automatic mode was turned on or off. */
  readonly isAutoStateChange?: 0 | 1;
}

/** The veins: every purified thought becomes a gem, to be worn or let go. */
export class LyVein extends ViewLayer<typeof ui> {
  static readonly guides: GuideLines<typeof ui> = {
    [GUIDE_TYPE.VEIN_ACTIVE]: { find: ({ main }) => main.parts.btn_stimulate },
  };

  /** What the automatic mode looks for, while it runs. */
  static veinAutoInfo: VeinAutoInfo | undefined;
  /** Seconds that a thought takes to become a gem; 0 until that was seen once. */
  static stimulateAnimTime = 0;
  /** The player does not want to be reminded of learning before the next start. */
  static isStimulateTip = false;

  /** Whether the automatic mode stops for a gem. */
  static onReachVein(gem: Gem): boolean {
    return !LyVein.veinAutoInfo || isWanted(LyVein.veinAutoInfo, gem);
  }
  static isViewRedPointStimule(): boolean {
    return GameServerData.getInstance().isActivationSys(SYSYTEM_ID.gem) && owned(LocaleData.getVeinRoot().exciteItemId) > 0;
  }

  /** Turns the automatic mode on, or off. The hub does the work, also while this screen is closed. */
  static turnAuto(info?: VeinAutoInfo): void {
    LyVein.veinAutoInfo = info;
    update('LyVein', { isAutoStateChange: info ? 1 : 0 });
    update('LyMainPage', info ? { veinStartAuto: true } : { berakVeinAuto: true });
  }

  /** Who could learn first, for better gems, is asked whether to; else it goes on at once. */
  static offerLearning(goOn: () => void, learn?: () => void): void {
    if (LyVein.isStimulateTip || owned(LocaleData.getVeinRoot().learnItemId) === 0) {
      goOn();
      return;
    }
    const answer = (call?: () => void) => (isSilenced: boolean) => {
      LyVein.isStimulateTip = isSilenced;
      call?.();
    };
    showMsgBox({
      style: LyMsgBox.STYLE_TWO,
      contentText: texts.STR24,
      oth: { checkBoxText: StrVal.COMMON.STR35 },
      cancelText: texts.STR25,
      callCancel: answer(goOn),
      confirmText: texts.STR26,
      callConfirm: answer(() => {
        open('LyVeinSatori');
        learn?.();
      }),
    });
  }

  readonly #thought = new SpinePlayer();
  #worn!: WornGems;
  #isPlaying = false;
  /** The automatic mode ran when this screen opened, and waits for it to show what came. */
  #isAwaited = false;

  onViewCreate(): void {
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    update('LyMainPage', { berakVeinAuto: true });
    this.#isAwaited = LyVein.veinAutoInfo !== undefined;
    const { btn_back, main } = this.parts;
    playCommonGroupAni(main);
    this.#worn = new WornGems(main);
    btn_back.onClick(() => this.close());
    this.#build();
    this.#buildStocks();
    this.#decorate();
    this.redraw();
    this.#thought.loadSpine(() => this.#resume(), main.parts.loader3D_stimulate, 'jm_xiuxing_cq');
  }

  override onViewUpdate({ isAutoExciteAnim, isRefresVein, attGid, isAutoStateChange }: News): void {
    if (isAutoExciteAnim && !this.#isPlaying) this.#play();
    if (isRefresVein) this.redraw(attGid);
    if (isAutoStateChange !== undefined) {
      this.redraw();
      this.#showRunning();
    }
  }
  override onViewDispose(): void {
    this.#worn?.dispose();
  }
  /** What waits for this screen goes on without it. */
  override onViewDestroy(): void {
    if (this.#isAwaited && LyVein.veinAutoInfo) update('LyMainPage', { veinGoOn: true });
    update('LyMainPage', { upShowUi: true });
  }

  #build(): void {
    const { btn_close, btn_what, btn_satori, btn_stimulate, btn_auto, loader_dd } = this.parts.main.parts;
    btn_close.onClick(() => this.close());
    btn_what.onClick(() => open('LyGuideDetail', { title: texts.STR5, detail: LocaleData.getVeinRoot().gameplayGuide }));
    btn_satori.onClick(() => open('LyVeinSatori'));
    btn_stimulate.onClick(() => this.#purify());
    btn_auto.onClick(() => this.#openAuto());
    loader_dd.onClick(() => open('LyVeinChange'));
    const dots = PointRedData.getInstance();
    dots.registerPoint(btn_satori, PointRedType.LyVeinSatori);
    dots.registerPoint(btn_stimulate, PointRedType.LyVeinStimule);
  }

  #buildStocks(): void {
    const { group_add1, group_add2 } = this.parts.main.parts;
    const { exciteItemId, learnItemId } = LocaleData.getVeinRoot();
    group_add1.parts.loader_icon.url = getItemIconUrl(exciteItemId);
    group_add2.parts.loader_icon.url = getItemIconUrl(learnItemId);
    group_add1.parts.btn_add.onClick(() => offerItem(exciteItemId, () => this.redraw()));
    group_add2.parts.btn_add.onClick(() => offerItem(learnItemId, () => this.redraw()));
  }

  #decorate(): void {
    const { loader3D_weirao, loader3D_zhuzi, loader3D_guang, loader3D_autobtn } = this.parts.main.parts;
    const animation = SPINE_ANI_NAME.stand;
    showSpine(loader3D_weirao, 'jm_xiuxing_qx', { animation });
    showSpine(loader3D_zhuzi, 'jm_xiuxing_zx', { animation });
    showSpine(loader3D_guang, 'jm_xiuxing_g', { animation });
    // It is as small as the layout has it.
    new SpinePlayer().loadSpine(null, loader3D_autobtn, 'jm_xiuxing_zd');
    this.#showRunning();
  }

  #showRunning(): void {
    this.parts.main.parts.loader3D_autobtn.visible = LyVein.veinAutoInfo !== undefined;
    this.#thought.setTimeScale(LyVein.veinAutoInfo?.speed ?? 1);
  }

  // ---- what the player has

  override redraw(attGid?: number): void {
    this.#showCounters();
    this.#worn.show(attGid);
    this.#showAttributes();
    this.#showPending();
  }

  #showCounters(): void {
    const { label_lv, label_nowDes, pro, group_needItem, group_add1, group_add2 } = this.parts.main.parts;
    const { veinLevel, veinExp } = veinInfo();
    const { exciteItemId, learnItemId } = LocaleData.getVeinRoot();
    label_lv.text = stringFormat(texts.STR11, [veinLevel]);
    label_nowDes.text = stringFormat(texts.STR2, [veinLevel]);
    pro.max = Number(LocaleData.getVeinLevel(veinLevel)?.exp ?? 0);
    pro.value = veinExp;
    setNeedItemGroup(group_needItem, getItemIconUrl(exciteItemId), owned(exciteItemId), 1);
    group_add1.parts.label_number.text = owned(exciteItemId);
    group_add2.parts.label_number.text = owned(learnItemId);
  }

  #showAttributes(): void {
    const { list_mainArr, list_errArr } = this.parts.main.parts;
    const { attrs } = veinInfo();
    list_mainArr.itemRenderer = (id, { parts }) => {
      parts.label_txt.text = attrNames[id] ?? '';
      parts.label_number.text = `+${nToFStr(attrs[id] ?? 0)}`;
    };
    list_errArr.itemRenderer = (index, { parts }) => {
      const id = basics + index;
      parts.label_txt.text = stringFormat(texts.STR32, [attrNames[id], nToFStr(attrs[id] ?? 0)]);
    };
    list_mainArr.numItems = basics;
    list_errArr.numItems = attributes - basics;
  }

  #showPending(): void {
    const { loader_dd } = this.parts.main.parts;
    const [gem] = veinInfo().pendingGems;
    loader_dd.visible = gem !== undefined;
    loader_dd.url = gem ? gemIcon(gem) : '';
  }

  // ---- purifying

  /** Shows a thought becoming a gem. */
  #play(shown?: () => void): void {
    const { loader3D_stimulate } = this.parts.main.parts;
    this.#isPlaying = loader3D_stimulate.visible = true;
    this.#thought.playAnimation(SPINE_ANI_NAME.stand, false, 0, null, () => {
      this.#isPlaying = loader3D_stimulate.visible = false;
      shown?.();
    });
  }

  /** What came while this screen was closed is shown first; then the hub decides on it and goes on. */
  #resume(): void {
    this.#thought.clearTracks();
    this.parts.main.parts.loader3D_stimulate.visible = false;
    LyVein.stimulateAnimTime = this.#thought.getSpineSke()?.animations[0]?.duration ?? 0;
    if (!LyVein.veinAutoInfo) return;
    this.#showRunning();
    if (veinInfo().pendingGems.length === 0) {
      this.#isAwaited = false;
      update('LyMainPage', { veinStartAuto: true });
      return;
    }
    this.parts.main.parts.loader_dd.url = '';
    this.#play(() => {
      this.#isAwaited = false;
      update('LyMainPage', { veinGoOn: true });
    });
  }

  #purify(): void {
    if (this.#isPlaying) LyVein.turnAuto();
    else LyVein.offerLearning(() => this.#excite());
  }

  /** What waits is decided on first. */
  #excite(): void {
    if (veinInfo().pendingGems.length > 0) open('LyVeinChange');
    else if (LyVein.veinAutoInfo) LyVein.turnAuto();
    else
      askQuietly(
        this,
        'veinExcite',
        { count: 1 },
        () =>
          this.#play(() => {
            this.redraw();
            open('LyVeinChange');
          }),
        errorcode => this.#refused(errorcode),
      );
  }

  /** Who has no pills left sees where there are more. */
  #refused(errorcode: number | string): void {
    const { exciteItemId } = LocaleData.getVeinRoot();
    if (owned(exciteItemId) > 0) showMsgTip(errorcode);
    else offerItem(exciteItemId, () => this.redraw());
    LyVein.turnAuto();
  }

  /** The automatic mode opens with a phase, or with a card. */
  #openAuto(): void {
    LyVein.turnAuto();
    const { exciteItemId, autoExcitePlayerPhase } = LocaleData.getVeinRoot();
    const { phase } = GameServerData.getInstance().getPlayerFullInfo().base;
    const { name } = LocaleData.getPlayerPhaseById(autoExcitePlayerPhase) ?? {};
    if (owned(exciteItemId) === 0) offerItem(exciteItemId, () => this.redraw());
    else if (phase >= Number(autoExcitePlayerPhase)) open('LyVeinAuto');
    else if (isBinaryExamine()) showMsgTip(stringFormat(texts.STR34, [name]));
    else if (getMonthLifeCardActiveItem(MonthCardItemType.vein_auto)) open('LyVeinAuto');
    else {
      showMsgTip(stringFormat(texts.STR23, [name]));
      open('LyPayExquisite', { page: PayExquisitePage.MONTHCARD, type: MonthCardType.Life });
    }
  }
}
