import { ease } from '../../engine/ease';
import { FguiGTween } from '../../foundation/FguiGTween';
import { after } from '../../foundation/helpers';
import { GLoader3D, type SkeletonAsset } from '../../kit/GLoader3D';
import type { GObject } from '../../kit/GObject';
import { GTextField } from '../../kit/GTextField';
import type { Live } from '../../kit/parts';
import type { Skeleton } from '../../skeleton/Skeleton';
import { BATTLE_TYPE } from '../../vocabulary/constants/battle';
import { FONT_NAME, SPINE_ENV_NAME } from '../../vocabulary/constants/resources';
import type { MainParts } from './BattleFigure';
import type { BattleObject } from './BattleObject';
import { type DamageTextType, FlyingTexts } from './FlyingTexts';
import { InvasionProgress } from './InvasionProgress';
import type { ResultParams, TestResShow } from './launch';
import { Shows } from './shows';

type Scene = Live<MainParts>['group_main']['parts'];
type Id = number | string;

/** What everybody on a battlefield shares: who takes part, what was loaded, and one speed for all that moves. */
export class BattleField {
  readonly parts: Scene;
  readonly type: number | undefined;
  readonly testResShow: TestResShow | undefined;
  /** The side that wears what is tried on. */
  readonly isTestLeftSide: boolean;
  /** In the order of their slots. */
  readonly battleObjects: BattleObject[] = [];
  /** Loaded before the first round, with one reference each. */
  readonly loadSpineNameMap = new Map<string, SkeletonAsset>();
  readonly shows = new Shows(this);
  readonly #texts = new FlyingTexts(this);
  /** Only when a boss is hunted. */
  readonly invasion: InvasionProgress | undefined;
  readonly #skillSpines = new Set<Skeleton>();
  readonly #fguiGTweens = new Set<FguiGTween<GObject>>();
  #speedNumber = 1;

  constructor(parts: Scene, { typeInfo }: ResultParams, testResShow: TestResShow | undefined, isTestLeftSide: boolean) {
    this.parts = parts;
    this.type = typeInfo?.type;
    this.testResShow = testResShow;
    this.isTestLeftSide = isTestLeftSide;
    this.invasion = typeInfo?.type === BATTLE_TYPE.INVASION ? new InvasionProgress(parts) : undefined;
  }

  // ---- who takes part

  /** The first one that the report can mean by these. */
  getBattleObject(entityID: Id, petProtoID?: Id, eliteProtoID?: Id, pos?: Id): BattleObject | undefined {
    return this.battleObjects.find(object => object.isMatchThis(entityID, petProtoID, eliteProtoID, pos));
  }
  getRightEntityBattleObject(): BattleObject | undefined {
    return this.battleObjects.find(object => object.isEntity() && !object.isLeftSide());
  }

  /** Who stands nearer is drawn over who stands behind. */
  sortBattleObjects(): void {
    const { group_iner_ctn } = this.parts.group_battle.parts;
    const byDepth = [...group_iner_ctn.children].sort((one, other) => one.y - other.y);
    for (const [index, child] of byDepth.entries()) group_iner_ctn.setChildIndex(child, index);
  }

  /** Whoever has no health left falls; `then` follows when all of them lie. */
  tryPlayAllDiedAnimation(then: () => void = () => {}): void {
    const fallen = after(this.battleObjects.length, then);
    for (const object of this.battleObjects) object.tryPlayDiedAnimation(fallen);
  }

  // ---- one speed

  get speedNumber(): number {
    return this.#speedNumber;
  }
  setBattleSpeed(speed: number): void {
    this.#speedNumber = speed;
    for (const object of this.battleObjects) object.setTimeScale(speed);
    for (const skeleton of this.#skillSpines) skeleton.timeScale = speed;
    for (const tween of this.#fguiGTweens) tween.setTimeScale(speed);
    this.parts.btn_speed.parts.speed.selectedIndex = speed - 1;
  }

  /** Steps on an object, at the speed of the battle. They begin with `run`. */
  getGTween(target: GObject): FguiGTween<GObject> {
    const tween = FguiGTween.new(target).setTimeScale(this.#speedNumber);
    this.#fguiGTweens.add(tween);
    return tween;
  }
  run(tween: FguiGTween<GObject>): void {
    tween.call(() => this.delGTween(tween)).start();
  }
  delGTween(tween: FguiGTween<GObject>): void {
    this.#fguiGTweens.delete(tween);
  }
  wait(seconds: number, then: () => void): void {
    this.run(this.getGTween(this.parts.group_battle).delay(seconds).call(then));
  }

  // ---- skeletons

  /** Shows a loaded skeleton, whose origin comes to the loader's place. */
  addGLoader3DSpine(loader: GLoader3D, name: string, isMirrored: boolean): Skeleton | undefined {
    const asset = this.loadSpineNameMap.get(name);
    if (!asset) return undefined;
    loader.setSpine(asset);
    const skeleton = loader.content ?? undefined;
    if (!skeleton) return undefined;
    skeleton.timeScale = this.#speedNumber;
    if (isMirrored) skeleton.scaleX = -skeleton.scaleX;
    this.#skillSpines.add(skeleton);
    return skeleton;
  }
  delSkillSpine(skeleton: Skeleton | null | undefined): void {
    if (skeleton) this.#skillSpines.delete(skeleton);
  }

  /** An effect on the battlefield. One that plays once tells of a "hit" in any case, at its end if not before. */
  addSpineEffect(name: string, isLoop: boolean, isMirrored: boolean, onEvent?: (event: string) => void): GLoader3D {
    const { group_iner_eft } = this.parts.group_battle.parts;
    const loader = group_iner_eft.addChild(new GLoader3D());
    const skeleton = this.addGLoader3DSpine(loader, name, isMirrored);
    let hasHit = false;
    const tell = (event: string): void => {
      if (hasHit) return;
      hasHit = event === SPINE_ENV_NAME.attack_hit;
      onEvent?.(event);
    };
    if (!skeleton) {
      loader.dispose();
      tell(SPINE_ENV_NAME.attack_hit);
      return loader;
    }
    if (!isLoop) {
      skeleton.setEventListener((_, { stringValue }) => tell(stringValue));
      skeleton.setCompleteListener(() => {
        this.removeEffect(loader);
        tell(SPINE_ENV_NAME.attack_hit);
      });
    }
    skeleton.setAnimation(0, skeleton.animations[0]?.name ?? '', isLoop);
    return loader;
  }
  removeEffect(loader: GLoader3D): void {
    this.delSkillSpine(loader.content);
    loader._partner.callLater(() => loader.dispose());
  }

  // ---- words and numbers

  showDamageText(figure: BattleObject, type: DamageTextType, num?: string | number, isCrit?: boolean): void {
    this.#texts.showDamageText(figure, type, num, isCrit);
  }

  /** A retainer strikes from where its head is: the skill's name rises from it. */
  doEliteAttack(retainer: BattleObject, skillName: string, afterRise?: () => void, atEnd?: () => void): void {
    const place = retainer.getHeadPosition();
    const text = this.parts.group_start.addChild(new GTextField());
    const look = { autoSize: 'both', font: FONT_NAME.ART_BIG, fontSize: 28, stroke: 2, strokeColor: 0, color: 0xffe1a6, touchable: false };
    Object.assign(text, look, { text: skillName });
    text.setPivot(0.5, 0.5, true);
    text.setPosition(place.x, place.y);
    const { QuadIn: easeIn, QuadOut: easeOut } = ease;
    const rise = this.getGTween(text).by(0.2, { y: -50 }, { easing: easeOut });
    rise.call(() => afterRise?.()).delay(0.5);
    rise.by(0.2, { y: -50, scaleX: -0.5, scaleY: -0.5 }, { easing: easeIn });
    rise.call(() => {
      text.dispose();
      atEnd?.();
    });
    this.run(rise);
    const head = retainer.getDisplayGroupHead();
    if (!head) return;
    const grown = { scaleX: Math.sign(head.scaleX) * 0.5, scaleY: 0.5 };
    const shrunk = { scaleX: -grown.scaleX, scaleY: -0.5 };
    this.run(this.getGTween(head).by(0.2, grown, { easing: easeOut }).by(0.2, shrunk, { easing: easeIn }));
  }
}
