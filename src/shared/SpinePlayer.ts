import { clock } from '../engine/clock';
import { ResourceManager } from '../foundation/ResourceManager';
import type { GLoader3D } from '../kit/GLoader3D';
import type { Skeleton, TrackEntry } from '../skeleton/Skeleton';
import { LocaleData } from '../state/LocaleData';
import type { modelShowInfo } from '../tables/accessors/looks';
import { SPINE_ANI_NAME } from '../vocabulary/constants/resources';

export type Model = string | number | modelShowInfo;
type EventCall = (animation: string, text: string) => void;
type CompleteCall = (animation: string) => void;

/** What plays on one track, and who wants to know. */
interface TrackCall {
  name: string;
  isLoop: boolean;
  eventCall: EventCall | undefined;
  completeCall: CompleteCall | undefined;
  /** Also tells of the end when something else takes its place. */
  isBreakCallComplete: boolean;
}

const TRACK_MAX = 5;
/** Callers count from -2 to 2: the main track, 0, has room for layers above and below. */
const TRACK_OFF = 2;
const GRAY = 0x808080;
const WHITE = 0xffffff;

const emptyTrack = (): TrackCall => ({
  name: '',
  isLoop: false,
  eventCall: undefined,
  completeCall: undefined,
  isBreakCallComplete: false,
});

/** A completion is being told right now. */
let telling = false;

/** The skeleton of a model and its skin in one word: "js_hero_3,2"; the first skin goes without saying. */
export const spineNameOf = ({ spine, skin }: Pick<modelShowInfo, 'spine' | 'skin'>): string =>
  skin && skin !== '1' ? `${spine},${skin}` : spine;

/** Shows one skeleton in a loader and plays its animations. */
export class SpinePlayer {
  spineSke: Skeleton | null = null;
  loader_spine: GLoader3D | null = null;
  last_spine_name = '';
  isDisposed = false;
  readonly trackCalls: TrackCall[] = Array.from({ length: TRACK_MAX }, emptyTrack);
  #eventListener: EventCall | null | undefined;
  /** What the loader counted when this player last had a say in it. */
  #wanted = -1;

  /** Loads a skeleton by its name, which may bring a skin: "cw_fox,2". Answers with the player, unless something else was wanted since. */
  loadSpine(callback: ((player: SpinePlayer) => void) | null, loader: GLoader3D, spineName: string): this {
    if (!loader.isDisposed) loader.freeSpine();
    if (loader !== this.loader_spine) this.clearPlayer();
    this.spineSke = null;
    this.last_spine_name = '';
    this.loader_spine = loader;
    const wanted = ++loader.wanted;
    this.#wanted = wanted;
    const [name = '', skin = ''] = spineName.split(',');
    ResourceManager.loadSpine(asset => {
      if (loader.isDisposed || this.isDisposed) {
        this.disposePlayer();
        return;
      }
      if (loader.wanted !== wanted) return;
      loader.setSpine(asset);
      this.#wanted = loader.wanted;
      this.last_spine_name = spineName;
      this.spineSke = loader.content;
      this.spineSke?.setSkin(skin);
      this.#listen(loader);
      this.#idle();
      callback?.(this);
    }, name);
    return this;
  }

  loadSpineByModelId(callback: ((player: SpinePlayer) => void) | null, loader: GLoader3D, model: Model): this {
    return this.loadSpine(callback, loader, spineNameOf(LocaleData.getModelShowInfo(model)));
  }

  /** Plays "stand", or the first animation, for a name that the skeleton lacks. Without a skeleton it ends at once. */
  playAnimation(
    name: string,
    loop: boolean,
    track = 0,
    eventCall?: EventCall | null,
    completeCall?: CompleteCall | null,
    isBreakCallComplete = false,
  ): void {
    const index = track + TRACK_OFF;
    const skeleton = this.getSpineSke();
    const last = this.trackCalls[index];
    if (skeleton && last?.isBreakCallComplete) this.#complete(last);
    const played = !skeleton || skeleton.findAnimation(name) ? name : idleOf(skeleton);
    const record: TrackCall = {
      name: played,
      isLoop: loop,
      eventCall: eventCall ?? undefined,
      completeCall: completeCall ?? undefined,
      isBreakCallComplete,
    };
    if (last) this.trackCalls[index] = record;
    if (skeleton) SpinePlayer.setExAnimation(skeleton, index, played, loop);
    else if (last) this.#completeUnseen(record);
  }

  setTimeScale(scale: number): void {
    const skeleton = this.getSpineSke();
    if (skeleton) skeleton.timeScale = scale;
  }

  setGray(gray: boolean): void {
    const skeleton = this.getSpineSke();
    if (skeleton) skeleton.color = gray ? GRAY : WHITE;
  }

  /** From now on one listener hears the events of all tracks; none hears them after null. */
  setEventListener(callback: EventCall | null): void {
    if (this.getSpineSke()) this.#eventListener = callback;
  }

  getSpineSke(): Skeleton | undefined {
    return this.spineSke?.isValid ? this.spineSke : undefined;
  }

  setSkeInerFlipX(flip: boolean): void {
    const skeleton = this.getSpineSke();
    if (skeleton) skeleton.scaleX = flip ? -Math.abs(skeleton.scaleX) : Math.abs(skeleton.scaleX);
  }

  clearTracks(): void {
    this.getSpineSke()?.clearTracks();
  }

  getLastSpineName(): string {
    return this.last_spine_name;
  }

  /** Takes the skeleton away; the player can load again. */
  clearPlayer(): void {
    const loader = this.loader_spine;
    if (this.isDisposed || !loader) return;
    this.spineSke = null;
    this.last_spine_name = '';
    // A loader that somebody else has used since is theirs.
    if (!loader.isDisposed && loader.wanted === this.#wanted) loader.freeSpine();
  }

  disposePlayer(): void {
    this.clearPlayer();
    this.isDisposed = true;
    this.loader_spine = null;
  }

  static setExAnimation(skeleton: Skeleton | null | undefined, track: number, name: string, loop: boolean): TrackEntry | undefined {
    return skeleton?.isValid ? skeleton.setAnimation(track, name, loop) : undefined;
  }

  #idle(): void {
    const skeleton = this.getSpineSke();
    if (!skeleton) return;
    this.playAnimation(idleOf(skeleton), true);
    if (skeleton.animations.some(animation => animation.name === SPINE_ANI_NAME.attach_stand)) {
      this.playAnimation(SPINE_ANI_NAME.attach_stand, true, -1);
    }
  }

  /** Callers hear of it in the next frame: they may free the skeleton that is telling. What ends belongs to whoever started it. */
  #listen(loader: GLoader3D): void {
    const skeleton = this.getSpineSke();
    this.#eventListener = undefined;
    const later = (call: () => void): void => loader._partner.callLater(() => skeleton?.isValid && call());
    skeleton?.setEventListener((entry, { stringValue }) => {
      const record = this.trackCalls[entry.trackIndex];
      later(() => {
        const listener = this.#eventListener === undefined ? record?.eventCall : this.#eventListener;
        listener?.(entry.animation.name, stringValue);
      });
    });
    skeleton?.setCompleteListener(entry => {
      const record = this.trackCalls[entry.trackIndex];
      later(() => record && this.#complete(record));
    });
  }

  /** What plays once tells of its end once, a loop each time round. */
  #complete(record: TrackCall): void {
    const { completeCall, name, isLoop } = record;
    if (!isLoop) {
      record.eventCall = undefined;
      record.completeCall = undefined;
    }
    const outer = telling;
    telling = true;
    try {
      completeCall?.(name);
    } finally {
      telling = outer;
    }
  }

  /** Nothing to wait for. A chain that starts itself anew at its end takes a frame for each round. */
  #completeUnseen(record: TrackCall): void {
    if (!telling) this.#complete(record);
    else clock.callLater(() => !this.isDisposed && this.#complete(record));
  }
}

const idleOf = (skeleton: Skeleton): string =>
  skeleton.findAnimation(SPINE_ANI_NAME.stand) ? SPINE_ANI_NAME.stand : (skeleton.animations[0]?.name ?? '');
