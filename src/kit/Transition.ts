import { easeOf } from '../engine/ease';
import { GTween } from '../engine/tween';
import { whenOnStage } from './arrival';
import type { TransitionData, TransitionStep } from './data';
import type { GComponent } from './GComponent';
import type { GObject } from './GObject';
import { sounds } from './sounds';

export interface PlayOptions {
  /** How often, -1 without end. */
  readonly times?: number;
  /** Seconds to wait before it begins. */
  readonly delay?: number;
  /** The stretch to play, in seconds of the time line. */
  readonly from?: number;
  readonly to?: number;
}

/** The moves of one property of one object, in order of time. */
interface Track {
  readonly object: GObject;
  readonly property: TransitionStep['property'];
  readonly steps: readonly TransitionStep[];
}

/** Longer than anybody looks at a screen: the time of moves without end. */
const forever = 1e6;
const lengthOf = ({ duration, repeat = 0 }: TransitionStep): number => (repeat < 0 ? forever : duration * (repeat + 1));

/** A time line that moves the children of a component. It runs on while they are hidden. */
export class Transition {
  readonly name: string;
  readonly owner: GComponent;
  readonly data: TransitionData;
  /** The whole length in seconds. */
  readonly duration: number;
  #tracks: readonly Track[] | undefined;
  #cues: readonly TransitionStep[] = [];
  #playing = false;
  #at = 0;

  constructor(owner: GComponent, data: TransitionData) {
    this.owner = owner;
    this.data = data;
    this.name = data.name;
    this.duration = data.steps.reduce((end, step) => Math.max(end, step.time + lengthOf(step)), 0);
    if (data.autoPlay) whenOnStage(owner, () => this.#playByItself());
  }

  get playing(): boolean {
    return this.#playing;
  }

  play(done?: () => void, options: PlayOptions = {}): void {
    const { from = 0, to = this.duration } = options;
    this.#run(from, Math.max(from, to), options, done);
  }

  playReverse(done?: () => void, options: PlayOptions = {}): void {
    const { from = 0, to = this.duration } = options;
    this.#run(Math.max(from, to), from, options, done);
  }

  /** Ends it without its completion: where it stands, or at its end. */
  stop(atEnd = false): void {
    GTween.kill(this);
    this.#playing = false;
    if (atEnd) this.#show(Math.min(this.duration, forever));
  }

  #playByItself(): void {
    const { times = 1, delay = 0 } = this.data.autoPlay ?? {};
    this.play(undefined, { times, delay });
  }

  #run(start: number, end: number, { times = 1, delay = 0 }: PlayOptions, done: (() => void) | undefined): void {
    this.stop();
    this.#playing = true;
    this.#show(start);
    this.#at = start;
    let begun = false;
    GTween.to(start, end, Math.abs(end - start))
      .setTarget(this)
      .setDelay(delay)
      .setRepeat(times < 0 ? -1 : times - 1)
      .onUpdate(({ value }) => {
        if (!begun && end >= start) this.#cue(start, start);
        begun = true;
        // A smaller time than before: a new round has begun.
        if (end >= start && value < this.#at) {
          this.#cue(this.#at, end);
          this.#cue(start, start);
          this.#at = start;
        }
        if (end >= start) this.#cue(this.#at, value);
        this.#at = value;
        this.#show(value);
        if (this.data.autoPlay && !this.owner.onStage) this.#wait();
      })
      .onComplete(() => {
        this.#playing = false;
        done?.();
      });
  }

  /** What plays by itself rests while nobody can see it, as in the pool of a list. */
  #wait(): void {
    this.stop();
    whenOnStage(this.owner, () => this.#playByItself());
  }

  /** Puts everything where it is at that time: a stretch and a way back look right without what came before. */
  #show(time: number): void {
    if (this.owner.isDisposed) return;
    this.#tracks ??= this.#collect();
    for (const { object, property, steps } of this.#tracks) {
      const step = steps.findLast(each => each.time <= time) ?? steps[0];
      if (step) write(object, property, valueAt(step, time - step.time, steps), time);
    }
  }

  /** Sounds and further transitions, when their moment has come. */
  #cue(after: number, until: number): void {
    this.#tracks ??= this.#collect();
    for (const step of this.#cues) {
      if (step.time > until || step.time < after || (step.time === after && after !== until)) continue;
      if (typeof step.to !== 'string') continue;
      const target = this.#find(step.target);
      if (step.property === 'sound') sounds.play(step.to);
      else if (target && isComponent(target)) target.getTransition(step.to)?.play();
    }
  }

  #find(name: string | undefined): GObject | undefined {
    return name === undefined ? this.owner : this.owner.getChild(name);
  }

  #collect(): readonly Track[] {
    const tracks = new Map<string, TransitionStep[]>();
    const cues: TransitionStep[] = [];
    for (const step of this.data.steps.toSorted((a, b) => a.time - b.time)) {
      if (step.property === 'sound' || step.property === 'transition') {
        cues.push(step);
        continue;
      }
      const key = `${step.property} ${step.target ?? ''}`;
      tracks.set(key, [...(tracks.get(key) ?? []), step]);
    }
    this.#cues = cues;
    return [...tracks.values()].flatMap(steps => {
      const first = steps[0];
      const object = first && this.#find(first.target);
      return first && object ? [{ object, property: first.property, steps: withStarts(object, steps) }] : [];
    });
  }
}

const isComponent = (object: GObject): object is GComponent => 'getTransition' in object;

/** A move that does not say where it begins goes on from where the one before it ended, or from where the object stands. */
const withStarts = (object: GObject, steps: readonly TransitionStep[]): readonly TransitionStep[] => {
  let last = read(object, steps[0]?.property);
  return steps.map(step => {
    const from = parted(step, step.from) ?? last;
    if (typeof step.to !== 'object') return { ...step, from };
    last = parted(step, step.to) ?? last;
    return { ...step, from, to: last };
  });
};

const valueAt = (step: TransitionStep, time: number, steps: readonly TransitionStep[]): readonly number[] | boolean | undefined => {
  if (typeof step.to === 'boolean') return time >= 0 ? step.to : !step.to;
  if (typeof step.to !== 'object') return undefined;
  const { to, from = to, duration, repeat = 0, yoyo = false } = step;
  if (time < 0) return step === steps[0] && duration > 0 ? from : undefined;
  if (duration <= 0) return to;
  const rounds = Math.floor(time / duration);
  const over = repeat >= 0 && rounds > repeat;
  if (over && step.property === 'shake') return [0];
  const round = over ? repeat : rounds;
  const share = over ? 1 : time / duration - rounds;
  const eased = easeOf(step.ease)(yoyo && round % 2 === 1 ? 1 - share : share);
  return to.map((end, index) => (from[index] ?? end) + (end - (from[index] ?? end)) * eased);
};

const read = (object: GObject, property: TransitionStep['property'] | undefined): readonly number[] => {
  if (property === 'x') return [object.x - object.restX];
  if (property === 'y') return [object.y - object.restY];
  if (property === 'size') return [object.width, object.height];
  if (property === 'scale') return [object.scaleX, object.scaleY];
  if (property === 'alpha') return [object.alpha];
  if (property === 'rotation') return [object.rotation];
  const color = property === 'color' ? object.readGear('color') : undefined;
  return typeof color === 'number' ? channels(color) : [0];
};

const write = (
  object: GObject,
  property: TransitionStep['property'],
  value: readonly number[] | boolean | undefined,
  time: number,
): void => {
  if (value === undefined) return;
  if (typeof value === 'boolean') {
    object.visible = value;
    return;
  }
  const [first = 0, second = first] = value;
  if (property === 'x') object.x = object.restX + first;
  else if (property === 'y') object.y = object.restY + first;
  else if (property === 'size') object.setSize(first, second);
  else if (property === 'scale') object.setScale(first, second);
  else if (property === 'alpha') object.alpha = first;
  else if (property === 'rotation') object.rotation = first;
  else if (property === 'shake') object.setPosition(object.restX + first * Math.sin(time * 97), object.restY + first * Math.cos(time * 71));
  else if (property === 'color') object.writeGear('color', join(value));
};

/** A colour moves by its red, green and blue. */
const parted = ({ property }: TransitionStep, value: readonly number[] | undefined): readonly number[] | undefined =>
  property === 'color' && value?.length === 1 ? channels(value[0] ?? 0) : value;
const channels = (color: number): readonly number[] => [(color >> 16) & 255, (color >> 8) & 255, color & 255];
const join = ([red = 0, green = 0, blue = 0]: readonly number[]): number =>
  (Math.round(red) << 16) | (Math.round(green) << 8) | Math.round(blue);
