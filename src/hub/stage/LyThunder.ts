/*
 * Plays the strikes before a breakthrough, asks the server for it, and then shows the attributes
 * before and after. A timer and the player's taps both lead to onbreakthrough, which takes one
 * share of the power per call and, when none is left, sends the request. The strikes are only a
 * show on the client: nothing about them goes to the server. On success the figure and fetters
 * play their last animations, and the result page opens after a pause. Two flags keep this in
 * order, one spacing the timed strikes and the other making sure the request is sent once.
 */
import { ease } from '../../engine/ease';
import { AudioManager } from '../../foundation/AudioManager';
import { nToFStr, stringFormat } from '../../foundation/helpers';
import { ResourceManager } from '../../foundation/ResourceManager';
import { update } from '../../foundation/views';
import { GTextField } from '../../kit/GTextField';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { showSpine } from '../../shared/ui/effects';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { AUDIO_SOURCE, SPINE_ANI_NAME } from '../../vocabulary/constants/resources';
import { StrVal } from '../../vocabulary/StrVal';
import type { StageData } from './LyBreakStage';
import type ui from './LyThunder.ui';

/** The sky gathers itself for as long after each strike. */
const breath = 2000;
/**
 * Milliseconds between the end of the fetters' last animation and the result page.
 */
const afterGlow = 1500;
/** What falls on the figure: with each strike, and when the realm gives way. */
const lights = { strike: 'dujie_thunder', end: 'tx_level_up' } as const;

/** The tribulation before a new phase: lightning takes away the player's power, strike by strike, until the realm gives way. */
export class LyThunder extends ViewLayer<typeof ui> {
  readonly #figure = new SpinePlayer();
  readonly #fetters = [new SpinePlayer(), new SpinePlayer()] as const;
  readonly #lightning = new SpinePlayer();
  /** Shares of the power that the strikes take, in percent. */
  #strikes: readonly string[] = [];
  /**
   * The strike that comes next. When it equals the number of strikes, the next call breaks
   * through.
   */
  #index = 0;
  /** Power at the beginning, and what is left of it. */
  #standard = 0;
  /**
   * Only shown, never tested: the end comes when the strikes run out, not when this reaches zero.
   */
  #blood = 0;
  /**
   * Whether the timer may strike at its next beat. Each strike clears it and the following beat
   * sets it again.
   */
  #isAni = true;
  /**
   * True until the breakthrough is asked for, and never set back.
   */
  #isBreakthrough = true;

  onViewCreate({ stageData1, stageData2 }: { readonly stageData1: StageData; readonly stageData2: StageData }): void {
    const { btn_close, label_stage1, label_stage2, list_attr, img_thunder } = this.parts;
    // The button stays dead until #showResult, so the layer cannot be closed with it between the
    // strikes.
    btn_close.touchable = false;
    btn_close.onClick(() => this.close());
    label_stage1.text = stageData1.data.name;
    label_stage2.text = stageData2.data.name;
    // The number of rows follows the attributes of the first stage; one that the second stage
    // lacks is left blank.
    list_attr.itemRenderer = (index, { parts: { label_attr1, label_attr2 } }) => {
      label_attr1.text = stringFormat('{0}          {1}', [StrVal.EQUIPATTR_NAMES[index], stageData1.attrs[index]]);
      label_attr2.text = stageData2.attrs[index] ?? '';
    };
    list_attr.numItems = stageData1.attrs.length;

    // A text such as '20,30,50' means three strikes that take 20, 30 and 50 percent.
    this.#strikes = stageData2.data.damage.split(',');
    this.#standard = Number(GameServerData.getInstance().getPlayerFullInfo().base.combatPower);
    this.#blood = this.#standard;
    this.parts.group_start.parts.bar_blood.max = this.#standard;
    this.#showBlood();
    this.#showFigures();

    // With beats of 2000 ms the first strike falls after 2 seconds, the beat at 4 only lifts the
    // flag, and the next strike falls at 6. After the breakthrough has begun the beats do nothing
    // more than set the flag.
    this.setInterval(() => {
      if (this.#isAni && this.#isBreakthrough) this.onbreakthrough();
      else this.#isAni = true;
    }, breath);
    // A tap does not look at #isAni and strikes at once, which is how the player hurries things
    // along. It also clears the flag, so the next timed beat is passed over.
    img_thunder.onClick(() => this.onbreakthrough());
  }

  #showFigures(): void {
    const { loader_spine1, loader_sky, group_start } = this.parts;
    showSpine(loader_sky, 'dujie_sky');
    const { loader_spine, loader_spine_fire, loader_spine_fetter1, loader_spine_fetter2 } = group_start.parts;
    const { character, phase, avatar } = GameServerData.getInstance().getPlayerFullInfo().base;
    const look = LocaleData.getCharShowResInfo(character, phase, 0, avatar);
    this.#figure.loadSpineByModelId(figure => figure.playAnimation('dujie_stand', true), loader_spine, look);
    new SpinePlayer().loadSpineByModelId(null, loader_spine1, look);
    new SpinePlayer().loadSpine(null, loader_spine_fire, 'dujie_fire');
    const [first, second] = this.#fetters;
    first.loadSpine(fetter => fetter.playAnimation(SPINE_ANI_NAME.stand, false), loader_spine_fetter1, 'dujie_1');
    second.loadSpine(fetter => fetter.playAnimation(SPINE_ANI_NAME.stand, false), loader_spine_fetter2, 'dujie_2');
    // The bolt is seen when the strike is heard.
    ResourceManager.prepareSpines(...Object.values(lights));
  }

  /** Both fetters move; the first one tells when it is done. */
  onEff(animation: string, onComplete?: () => void): void {
    // The callback goes to one fetter only; given to both, it would run twice and open the result
    // twice.
    const [first, second] = this.#fetters;
    first.playAnimation(animation, false, 0, null, onComplete);
    second.playAnimation(animation, false);
  }

  /** The next strike; after the last one the realm breaks. */
  onbreakthrough(): void {
    this.#isAni = false;
    const share = this.#strikes[this.#index];
    if (share === undefined) {
      // A tap and a beat can both arrive here after the last strike, and the flag lets only the
      // first of them through.
      if (this.#isBreakthrough) this.#breakThrough();
      return;
    }
    this.#index++;
    // The share is taken from the power at the beginning, not from what is left, and rounded up:
    // 20 percent of 1001 is 200.2 and takes 201.
    const hit = Math.ceil(this.#standard * 0.01 * Number(share));
    this.#blood -= hit;
    this.#showBlood();
    this.onShowDamageText(`-${nToFStr(hit)}`);
    this.onEff('touch');
    this.#light(lights.strike);
    this.parts.ani_strike.play();
    AudioManager.playEFT(AUDIO_SOURCE.EFT_BATTLE_HIT);
    this.#figure.playAnimation('dujie_ing', false, 0, null, () => this.#figure.playAnimation('dujie_stand', true));
  }

  /** Light that falls on the figure once. */
  #light(spine: string, size = 1): void {
    const { loader_thunder } = this.parts.group_start.parts;
    // Both lights use the same loader, so each call sets its own size: 1 for a strike, 1.8 for the
    // end.
    loader_thunder.setScale(size);
    this.#lightning.loadSpine(light => light.playAnimation('animation', false), loader_thunder, spine);
  }

  #showBlood(): void {
    const { bar_blood, label_blood } = this.parts.group_start.parts;
    bar_blood.value = this.#blood;
    label_blood.text = stringFormat(StrVal.LYTHUNDER.STR1, [nToFStr(this.#blood || 0), nToFStr(this.#standard)]);
  }

  #breakThrough(): void {
    this.parts.img_thunder.touchable = this.parts.label_hurry.visible = false;
    // Cleared before the request, so that no beat during the wait sends a second one.
    this.#isBreakthrough = false;
    this.ask(
      'breakthrough',
      {},
      () => this.#giveWay(),
      () => this.close(),
    );
  }

  #giveWay(): void {
    this.#figure.playAnimation('dujie_end', false);
    this.#light(lights.end, 1.8);
    // The order is fixed by callbacks: the fetters open, the glow lasts 1500 ms, then the result
    // appears.
    this.onEff('open', () => this.setTimeout(() => this.#showResult(), afterGlow));
  }

  #showResult(): void {
    const { btn_close, c1 } = this.parts;
    btn_close.touchable = true;
    // Page 1 is the result; the parts bound to the strikes are hidden with page 0.
    c1.selectedIndex = 1;
    update('LyBreakStage');
  }

  /** The lost power leaps up over the figure. */
  onShowDamageText(text: string): void {
    const { group_start } = this.parts;
    const label = new GTextField();
    Object.assign(label, { autoSize: 'both', fontSize: 65, bold: true, stroke: 4, strokeColor: 0x348096, color: 0xebebeb, text });
    group_start.addChild(label);
    label.setPivot(0.5, 0.5, true);
    label.setPosition(group_start.width / 2, group_start.height / 2 - 190);
    // The steps are relative: the label grows from 1 to 1.5 and rises 50, rests for half a second,
    // then shrinks back to 1 while rising another 50. After 0.9 seconds it is disposed of, so
    // quick taps leave no labels behind.
    this.viewTween(label)
      .by(0.2, { scaleX: 0.5, scaleY: 0.5, y: -50 }, { easing: ease.QuadOut })
      .delay(0.5)
      .by(0.2, { scaleX: -0.5, scaleY: -0.5, y: -50 }, { easing: ease.QuadIn })
      .call(() => label.dispose())
      .start();
  }
}
