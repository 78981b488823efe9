import { AudioManager } from '../../foundation/AudioManager';
import type { GComponent } from '../../kit/GComponent';
import { GLoader3D } from '../../kit/GLoader3D';
import type { Point } from '../../kit/GObject';
import type { PartsOf } from '../../kit/parts';
import { mountUp } from '../../shared/SpineRoldMountPlayer';
import { getSkeAniBonePos } from '../../shared/ui/effects';
import type { Skeleton } from '../../skeleton/Skeleton';
import type { modelShowInfo } from '../../tables/accessors/looks';
import { AUDIO_SOURCE, SPINE_ANI_NAME } from '../../vocabulary/constants/resources';
import { BodyPointType } from '../../vocabulary/enums';
import type { BattleField } from './BattleField';
import type ui from './LyBattleMain.ui';
import type { own } from './LyBattleMain.ui';

export type MainParts = PartsOf<typeof ui>;
export type FigureObject = GComponent<PartsOf<typeof own>>;

/** A place on the ground, as the layout's marker says. Odd slots are the attacker's and stand on the left. */
export interface Slot {
  readonly slot: number;
  readonly x: number;
  readonly y: number;
  readonly scaleX: number;
  readonly scaleY: number;
}

export interface Looks {
  readonly role: modelShowInfo;
  readonly mount?: modelShowInfo | undefined;
}

interface Calls {
  /** 0 is the main one, -1 lies below it, 1 above. */
  readonly track?: number;
  readonly eventCall?: (event: string) => void;
  readonly completeCall?: () => void;
  /** Another animation in its place counts as its end. */
  readonly isBreakCallComplete?: boolean;
}
interface Track {
  name: string;
  isLoop: boolean;
  eventCall: ((event: string) => void) | undefined;
  completeCall: (() => void) | undefined;
  isBreakCallComplete: boolean;
}

const TRACK_MAX = 5;
const TRACK_OFF = 2;
const SKE_SCALE_DEFAULT = 0.6;
/** How far a figure's shadow reaches, of all that its robe and weapon cover. */
const shadowShare = 0.45;

/** The body of one who fights: a skeleton, on a mount perhaps. Retainers have none, and whatever they play ends at once. */
export class BattleFigure {
  readonly field: BattleField;
  readonly displayInfo: Slot;
  readonly displayObj: FigureObject | undefined;
  readonly looks: Looks;
  #spineSke: Skeleton | undefined;
  #lastRole = '';
  #lastMount = '';
  #zuoqiSke: Skeleton | undefined;
  readonly #trackCalls: readonly Track[] = Array.from({ length: TRACK_MAX }, () => ({
    name: '',
    isLoop: false,
    eventCall: undefined,
    completeCall: undefined,
    isBreakCallComplete: false,
  }));

  constructor(field: BattleField, displayInfo: Slot, displayObj: FigureObject | undefined, looks: Looks) {
    this.field = field;
    this.displayInfo = displayInfo;
    this.displayObj = displayObj;
    this.looks = looks;
    displayObj?.setPivot(0.5, 1, true);
    displayObj?.setPosition(displayInfo.x, displayInfo.y);
  }

  isRiding(): boolean {
    return this.#zuoqiSke !== undefined;
  }
  isLeftSide(): boolean {
    return this.displayInfo.slot % 2 === 1;
  }
  /** Whether this is the side on which looks and effects are tried. */
  isTestSpineSide(): boolean {
    return this.isLeftSide() === this.field.isTestLeftSide;
  }

  getLoadSpineNames(): readonly string[] {
    return [this.#mountName, this.#roleLook.spine].filter(name => name !== '');
  }

  /** Its own look with its mount, or the look of whoever takes its place. */
  addSpineRole(look?: modelShowInfo): void {
    if (!this.displayObj) return;
    if (!look) this.#addSpineMount();
    const { spine, skin } = look ?? this.#roleLook;
    const { group_spine_ram, img_shadow } = this.displayObj.parts;
    const { loader_spine_role } = group_spine_ram.parts;
    if (spine !== this.#lastRole) {
      this.#lastRole = spine;
      img_shadow.visible = true;
      this.field.delSkillSpine(this.#spineSke);
      this.#spineSke = this.field.addGLoader3DSpine(loader_spine_role, spine, false);
      this.#listen();
      this.playAnimation(SPINE_ANI_NAME.stand, true);
      if (this.#spineSke?.findAnimation(SPINE_ANI_NAME.attach_stand)) this.playAnimation(SPINE_ANI_NAME.attach_stand, true, { track: -1 });
    }
    loader_spine_role.setScale(this.#scaleOf(look ?? this.looks.role));
    this.#spineSke?.setSkin(skin);
    const [, , breadth = 0] = this.#spineSke?.data.bounds ?? [];
    img_shadow.scaleX = (breadth * loader_spine_role.scaleX * shadowShare) / img_shadow.width;
    mountUp(loader_spine_role, group_spine_ram.parts.loader_spine_mount, this.looks.mount?.point);
  }

  playAnimation(name: string, isLoop: boolean, { track = 0, eventCall, completeCall, isBreakCallComplete = false }: Calls = {}): void {
    const engineTrack = track + TRACK_OFF;
    const record = this.#trackCalls[engineTrack];
    if (!record) return;
    const skeleton = this.#spineSke?.isValid ? this.#spineSke : undefined;
    // What ends may begin something that is cut short as well.
    while (skeleton && record.isBreakCallComplete) this.#onAnimationComplete(record);
    const played = !skeleton || skeleton.findAnimation(name) ? name : SPINE_ANI_NAME.attack;
    Object.assign(record, { name: played, isLoop, eventCall, completeCall, isBreakCallComplete });
    if (!skeleton) {
      this.#onAnimationComplete(record);
      return;
    }
    skeleton.setAnimation(engineTrack, played, isLoop);
    if (played === SPINE_ANI_NAME.hurt) AudioManager.playEFT(AUDIO_SOURCE.EFT_BATTLE_HIT);
  }

  stand(): void {
    this.playAnimation(SPINE_ANI_NAME.stand, true);
  }

  hasAnimation(name: string): boolean {
    return this.#spineSke?.findAnimation(name) !== undefined;
  }

  /** How long an animation is, and when it tells of an event. */
  getAnimationEventTime(name: string, eventText?: string): { readonly allTime: number; readonly envTime: number | undefined } {
    const animation = this.#spineSke?.findAnimation(name);
    if (!animation) return { allTime: 0, envTime: 0 };
    return { allTime: animation.duration, envTime: animation.events.find(({ stringValue }) => stringValue === eventText)?.time };
  }

  /** The blows of a combo differ, as far as the figure knows several. */
  getAnimationLanName(name: string, combo: number): string {
    const variants = ['lan1', 'lan2', 'lan3'].map(variant => `${name}_${variant}`);
    const missing = variants.findIndex(variant => !this.hasAnimation(variant));
    const count = missing < 0 ? variants.length : missing;
    return count === 0 ? name : (variants[(combo % count || count) - 1] ?? name);
  }

  setTimeScale(scale: number): void {
    if (this.#spineSke) this.#spineSke.timeScale = scale;
    if (this.#zuoqiSke) this.#zuoqiSke.timeScale = scale;
  }

  setFlipX(isFlipped: boolean): void {
    const ram = this.displayObj?.parts.group_spine_ram;
    if (ram && ram.scaleX < 0 !== isFlipped) ram.scaleX = -ram.scaleX;
  }

  /** Where a place of its body is on the battlefield, or would be if it stood at `base`. */
  getSkeAniBoneInContentPos(point: string, base?: Point): Point {
    const { x, y } = this.bonePos(point);
    const from = base ?? { x: this.displayObj?.x ?? this.displayInfo.x, y: this.displayObj?.y ?? this.displayInfo.y };
    return { x: from.x + x, y: from.y + y };
  }

  /** The same from its feet. */
  protected bonePos(point: string): Point {
    const loader = this.displayObj?.parts.group_spine_ram.parts.loader_spine_role;
    if (!loader) return { x: 0, y: 0 };
    // A rider's feet hang in the air, but fire and ice grow from the ground.
    if (point === BodyPointType.bottom) return { x: 0, y: 0 };
    const bone = getSkeAniBonePos(loader, point);
    const x = loader.x - loader.restX + bone.x;
    return { x: this.isLeftSide() ? -x : x, y: loader.y - loader.restY - bone.y };
  }

  /** Fixes an effect to a place of its body. */
  protected attachEffect(spine: string, point: string): GLoader3D | undefined {
    if (!this.displayObj) return undefined;
    const { x, y } = this.bonePos(point);
    const loader = this.displayObj.addChild(new GLoader3D());
    loader.setPosition(this.displayObj.width / 2 + x, this.displayObj.height + y);
    this.field.addGLoader3DSpine(loader, spine, this.isLeftSide());
    return loader;
  }

  get #roleLook(): Pick<modelShowInfo, 'spine' | 'skin'> {
    const { spine, skin = '' } = this.field.testResShow ?? {};
    return spine && this.displayObj && this.isTestSpineSide() && this.takesTestLook() ? { spine, skin } : this.looks.role;
  }
  get #mountName(): string {
    return (this.takesTestLook() && this.field.testResShow?.mount) || this.looks.mount?.spine || '';
  }
  /** Only main figures wear what is tried on. */
  protected takesTestLook(): boolean {
    return false;
  }

  #scaleOf(look: modelShowInfo | undefined): number {
    return (Number(look?.battleScale) || SKE_SCALE_DEFAULT) * this.displayInfo.scaleX;
  }

  #addSpineMount(): void {
    const name = this.#mountName;
    if (!this.displayObj || !name || name === this.#lastMount) return;
    this.#lastMount = name;
    const loader = this.displayObj.parts.group_spine_ram.parts.loader_spine_mount;
    this.field.delSkillSpine(this.#zuoqiSke);
    this.#zuoqiSke = this.field.addGLoader3DSpine(loader, name, false);
    loader.setScale(this.#scaleOf(this.looks.mount));
    this.#zuoqiSke?.setAnimation(0, this.#zuoqiSke.animations[0]?.name ?? '', true);
  }

  #listen(): void {
    this.#spineSke?.setEventListener((entry, event) => this.#trackCalls[entry.trackIndex]?.eventCall?.(event.stringValue));
    this.#spineSke?.setCompleteListener(entry => {
      const record = this.#trackCalls[entry.trackIndex];
      if (record) this.#onAnimationComplete(record);
    });
  }

  /** What plays once tells of its end once, a loop each time round. */
  #onAnimationComplete(record: Track): void {
    const { completeCall } = record;
    if (!record.isLoop) Object.assign(record, { eventCall: undefined, completeCall: undefined, isBreakCallComplete: false });
    completeCall?.();
  }
}
