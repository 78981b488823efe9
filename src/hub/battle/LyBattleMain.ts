import type { BattleResult } from '#generated/messages';
import { AudioManager } from '../../foundation/AudioManager';
import { lockWait, showMsgTip, unlockWait } from '../../foundation/flow';
import { after, stringFormat } from '../../foundation/helpers';
import { LocaleUser } from '../../foundation/LocaleUser';
import { BUILD_CURRENT, isBinaryExamine } from '../../foundation/platform';
import { ResourceManager } from '../../foundation/ResourceManager';
import { close, openAbove, openAnew, statics, whenSeen } from '../../foundation/views';
import { onShowActivationTisp } from '../../shared/ui/notices';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { BATTLE_TYPE } from '../../vocabulary/constants/battle';
import { AUDIO_SOURCE, UI_EFF_NAME } from '../../vocabulary/constants/resources';
import { FIELD_SV } from '../../vocabulary/constants/settings';
import { SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { BUILD_TYPE } from '../../vocabulary/enums';
import { StrVal } from '../../vocabulary/StrVal';
import { BattleField } from './BattleField';
import { BattleRounds } from './BattleRounds';
import { spinesOfBattle } from './effects';
import type ui from './LyBattleMain.ui';
import { type BattleParams, createrBattleResultOneRound, type TestResShow } from './launch';
import { lineUp } from './lineUp';
import { impactSpine } from './shows';

const usualGround = 'bg_cuiweibang_yulan';
const usualRounds = 15;
const loopPause = 500;
/** Seconds until the screen below has gone. */
const dusk = 0.2;
const speeds = [1, 2, 3];

/** What the round's plate says of battles that are only a preview. */
const previews = new Map<number | undefined, string>([
  [BATTLE_TYPE.PLAYVIRTUAL, StrVal.LYBATTLEMAIN.STR101],
  [BATTLE_TYPE.PLAYVIRTUAL_SKIN, StrVal.LYBATTLEMAIN.STR102],
]);

/** Plays a battle that the server has fought: the report becomes movement, numbers and light, and the result follows. */
export class LyBattleMain extends ViewLayer<typeof ui> {
  /** The side on which the test editor tries looks and effects. */
  static isTestLeftSide = true;
  static createrBattleResultOneRound = createrBattleResultOneRound;

  /** Shows a battle that nobody fought: a preview, or one of the test editor. */
  static showVirtualBattle(
    battleResult: BattleResult,
    type: (typeof BATTLE_TYPE)['TESTGM' | 'PLAYVIRTUAL' | 'PLAYVIRTUAL_SKIN'],
    testResShow?: TestResShow,
    isPlayLoop?: boolean,
  ): void {
    openAnew('LyBattleMain', { resultParams: { battleResult, bonuseString: null, typeInfo: { type } }, testResShow, isPlayLoop });
  }

  /** The clouds have closed: nothing of the screen below is seen any more. */
  isClouded = false;
  #params!: BattleParams;
  #field!: BattleField;
  #rounds!: BattleRounds;
  #isPlayLoop = false;
  /** The first round in which the battle can be skipped. */
  #breakRound = 2;
  #currRound = 0;
  #isLocked = false;
  #isMusicBack = false;

  onViewCreate(params: BattleParams): void {
    const { resultParams, img_battle = usualGround, testResShow, isPlayLoop = false } = params;
    const { group_main, btn_back } = this.parts;
    const { loader_back, graph_mask, btn_skip, btn_speed } = group_main.parts;
    AudioManager.playBGM(AUDIO_SOURCE.BGM_BATTLE);
    AudioManager.playEFT(AUDIO_SOURCE.EFT_BATTLE_START);
    loader_back.url = `ui://CCommonBG/${img_battle}`;
    graph_mask.visible = true;
    // What the victory has brought is not told before the battle.
    close('FmGuideFifgtPower');

    this.#params = params;
    this.#isPlayLoop = isPlayLoop;
    this.#field = new BattleField(group_main.parts, resultParams, testResShow, LyBattleMain.isTestLeftSide);
    const { battleResult } = resultParams;
    this.#rounds = new BattleRounds(
      this.#field,
      battleResult,
      round => this.#setRoundLabelText(round),
      () => this.#end(),
    );
    btn_back.onClick(() => this.#skip());
    btn_skip.onClick(() => this.#skip(true));
    btn_speed.onClick(() => this.#changeSpeed());
    this.#chooseExtras();
    this.#onBattleLoad(battleResult);
  }

  override onViewDestroy(): void {
    this.#giveMusicBack();
    this.#unlock();
    for (const asset of this.#field.loadSpineNameMap.values()) asset.decRef();
    this.#field.loadSpineNameMap.clear();
  }

  get #isPreview(): boolean {
    return previews.has(this.#field.type);
  }

  #chooseExtras(): void {
    const { btn_skip, btn_speed, btn_replay, btn_detail, img_play_firstpay } = this.parts.group_main.parts;
    const { type } = this.#field;
    btn_skip.visible = btn_speed.visible = !this.#isPreview;
    img_play_firstpay.visible = type === BATTLE_TYPE.PLAYVIRTUAL;
    const isHuntKnown = type === BATTLE_TYPE.INVASION && Number(statics('LyActivityInvasion')?.getChallengeCount?.() ?? 0) > 1;
    this.#breakRound = this.#isPreview || isHuntKnown ? 1 : 2;
    if (this.#isPreview || BUILD_CURRENT !== BUILD_TYPE.ALPHA) return;
    const params = this.#params;
    const { resultParams } = params;
    resultParams.replayBack = () => openAnew('LyBattleMain', params);
    btn_replay.visible = btn_detail.visible = true;
    btn_replay.onClick(() => resultParams.replayBack?.());
    btn_detail.onClick(() => openAbove('LyBattleDetail', { detail: resultParams.battleResult.roundInfoStr }));
  }

  // ---- before the first round

  /** The curtain closes over the screen below while everything loads that the battle will show, then it opens. */
  #onBattleLoad(report: BattleResult): void {
    const field = this.#field;
    lineUp(field, report, this.#params.resultParams.typeInfo);
    this.#setRoundLabelText(0);
    if (!this.#isPreview) this.parts.group_main.parts.btn_speed.parts.speed.selectedIndex = storedSpeed() - 1;
    const showBattle = this.#hideBattle();
    ResourceManager.loadSpine(curtain => {
      if (this.isDisposed) return;
      this.#darken();
      this.parts.group_main.parts.group_start.parts.loader_spine.setSpine(curtain);
      const names = new Set([
        ...field.battleObjects.flatMap(object => object.getLoadSpineNames()),
        ...spinesOfBattle(report, field.testResShow),
        impactSpine,
      ]);
      const ready = after(names.size + 2, () => this.#openCurtain());
      ResourceManager.loadPicture(ready, this.parts.group_main.parts.loader_back.url);
      this.#playCurtain('start', () => {
        showBattle();
        this.isClouded = true;
        this.#isLocked = true;
        lockWait();
        ready();
      });
      for (const name of names)
        ResourceManager.loadSpine(asset => {
          if (this.isDisposed) return;
          asset.addRef();
          field.loadSpineNameMap.set(name, asset);
          ready();
        }, name);
    }, UI_EFF_NAME.spine_battlestart);
  }

  /** Until the clouds have closed the screen below is seen. */
  #hideBattle(): () => void {
    const { group_main } = this.parts;
    const { group_start, graph_mask } = group_main.parts;
    const battle = group_main.children.filter(part => part.visible && part !== group_start && part !== graph_mask);
    for (const part of battle) part.visible = false;
    graph_mask.alpha = 0;
    return () => {
      for (const part of battle) part.visible = true;
    };
  }

  /** The screen below fades while the clouds close: what the battle has changed there is not told before. */
  #darken(): void {
    this.viewTween(this.parts.group_main.parts.graph_mask).to(dusk, { alpha: 1 }).start();
  }

  #playCurtain(animation: string, then: () => void): void {
    const { content } = this.parts.group_main.parts.group_start.parts.loader_spine;
    content?.setCompleteListener(then);
    if (!content?.setAnimation(0, animation, false)) then();
  }

  #openCurtain(): void {
    const { graph_mask, group_start, btn_speed } = this.parts.group_main.parts;
    this.#unlock();
    for (const object of this.#field.battleObjects) object.loadRes();
    this.#field.sortBattleObjects();
    graph_mask.visible = false;
    this.#playCurtain('end', () => {
      group_start.parts.loader_spine._partner.callLater(() => group_start.parts.loader_spine.freeSpine());
      this.#field.setBattleSpeed(btn_speed.parts.speed.selectedIndex + 1);
      this.#rounds.playRound(1);
    });
  }

  #unlock(): void {
    if (this.#isLocked) unlockWait();
    this.#isLocked = false;
  }

  // ---- while it runs

  #setRoundLabelText(round: number): void {
    const text = StrVal.LYBATTLEMAIN;
    const { group_round, label_round, label_break } = this.parts.group_main.parts;
    this.#currRound = round;
    label_round.text = previews.get(this.#field.type) ?? stringFormat(text.STR1, [round, usualRounds]);
    // Nobody has to read of a round 0.
    group_round.visible = round > 0 || this.#isPreview;
    const left = this.#breakRound - round;
    label_break.text = round === 0 ? '' : left > 0 ? stringFormat(text.STR2, [left]) : text.STR3;
  }

  /** Speed 3 is for those who have unlocked or bought it. */
  #changeSpeed(): void {
    const now = this.parts.group_main.parts.btn_speed.parts.speed.selectedIndex + 1;
    const model = GameServerData.getInstance();
    const isReview = isBinaryExamine();
    const knowsFast = !isReview && (model.isHasFirstPay() || model.isActivationSys(SYSYTEM_ID.BATTLE_SPEED));
    const next = now === 1 ? 2 : now === 2 && knowsFast ? 3 : 1;
    if (now === 2 && !knowsFast && !isReview) onShowActivationTisp(SYSYTEM_ID.BATTLE_SPEED);
    this.#field.setBattleSpeed(next);
    LocaleUser.saveUser(FIELD_SV.BATTLE_SPEED, `${next}`);
  }

  /** Goes to the end at once, as soon as the player may. */
  #skip(isAsked = false): void {
    const left = this.#breakRound - this.#currRound;
    if (left > 0) {
      if (isAsked) showMsgTip(stringFormat(StrVal.LYBATTLEMAIN.STR2, [left]));
      return;
    }
    this.#isPlayLoop = false;
    this.#rounds.playRound(this.#rounds.count + 1);
    if (this.#isPreview) this.#params.resultParams.closeBack?.();
  }

  // ---- the end

  #end(): void {
    if (this.#isPlayLoop) {
      this.setTimeout(() => this.#beginAnew(), loopPause);
      return;
    }
    if (this.#rounds.isBattleResult) return;
    this.#rounds.isBattleResult = true;
    const { resultParams } = this.#params;
    resultParams.closeBack = () => {
      this.#giveMusicBack();
      close('LyBattleMain');
    };
    AudioManager.setBGMPause(true);
    if (this.#isPreview) return;
    openAnew('LyBattleResult', resultParams);
    whenSeen('LyBattleResult', () => this.#clearField());
  }

  /** Only the ground stays behind the result: the winner is honoured there, and nobody shall stand in two places. */
  #clearField(): void {
    if (this.isDisposed) return;
    const { group_main } = this.parts;
    for (const part of group_main.children) part.visible = part === group_main.parts.loader_back;
  }

  #beginAnew(): void {
    if (this.#rounds.isBattleResult) return;
    for (const object of this.#field.battleObjects) object.reborn();
    this.#rounds.playRound(1);
  }

  /** However the player leaves, the music from before the battle plays again. */
  #giveMusicBack(): void {
    if (this.#isMusicBack) return;
    this.#isMusicBack = true;
    AudioManager.setBGMPause(false);
    AudioManager.playBGMBack();
  }
}

/** Anything but a speed that there is counts as the first one. */
const storedSpeed = (): number => speeds.find(speed => `${speed}` === LocaleUser.getUser(FIELD_SV.BATTLE_SPEED)) ?? 1;
