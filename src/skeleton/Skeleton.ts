import { type Content, Node, type NodeComponent, type Texture } from '../engine/node';
import { guard } from '../engine/report';
import type { SkeletonFile, SkeletonPicture } from '../engine/skeletonFile';
import { Animation, type AnimationEvent, poseSize, type Rig, restPose, rigOf } from './tracks';

/** One animation on its way on one track. */
export interface TrackEntry {
  readonly trackIndex: number;
  readonly animation: Animation;
  readonly loop: boolean;
  /** Seconds into the animation; it stays at its end when it does not loop. */
  readonly time: number;
}
interface Playing extends TrackEntry {
  time: number;
  done: boolean;
}

/** A place on a skeleton: in its own units, y upwards. */
export interface Bone {
  readonly worldX: number;
  readonly worldY: number;
}

const trackCount = 5;
/** Numbers of a part's place: a, b, c, d, x, y, alpha. */
const placeSize = 7;
const radians = Math.PI / 180;
/** Sums of sixtieths miss an animation's end by less than this. */
const hair = 1e-6;

/**
 * Flat parts on joints, moved by up to five animations at once: a higher track has its way with the parts that it
 * moves. It lives on a node of its own, whose origin is the skeleton's, and runs by the game's clock, seen or not.
 */
export class Skeleton implements NodeComponent {
  readonly node = new Node();
  readonly data: SkeletonFile;
  timeScale = 1;
  readonly #rig: Rig;
  readonly #texture: Texture | undefined;
  readonly #parts: readonly Node[];
  readonly #tracks: (Playing | undefined)[] = new Array(trackCount).fill(undefined);
  readonly #pose: Float32Array;
  readonly #places: Float32Array;
  #skin = '';
  #scaleX = 1;
  /** The places no longer fit the tracks' times. */
  #stale = true;
  #onEvent: ((entry: TrackEntry, event: AnimationEvent) => void) | null = null;
  #onComplete: ((entry: TrackEntry) => void) | null = null;

  constructor(data: SkeletonFile, texture?: Texture) {
    this.data = data;
    this.#texture = texture;
    this.#rig = rigOf(data);
    this.#pose = new Float32Array(data.parts.length * poseSize);
    this.#places = new Float32Array(data.parts.length * placeSize);
    this.node.name = data.name;
    this.#parts = data.parts.map(({ name, picture }) => {
      const node = new Node();
      node.name = name;
      if (picture) this.#wear(node, picture);
      this.node.addChild(node);
      return node;
    });
    this.node.addComponent(this);
    this.#show();
  }

  get isValid(): boolean {
    return !this.node.destroyed;
  }
  /** In the file's order: the first one is what plays when nobody says otherwise. */
  get animations(): readonly Animation[] {
    return this.#rig.animations;
  }
  /** Tint of the whole figure. */
  get color(): number {
    return this.node.color;
  }
  set color(value: number) {
    this.node.color = value;
  }
  /** The inner scale; a negative one mirrors the figure around its origin. */
  get scaleX(): number {
    return this.#scaleX;
  }
  set scaleX(value: number) {
    this.#scaleX = value;
    this.#stale = true;
  }

  /** Hears the events that an animation passes, each at its moment. */
  setEventListener(listener: ((entry: TrackEntry, event: AnimationEvent) => void) | null): void {
    this.#onEvent = listener;
  }
  /** Hears the end of each loop, and of an animation that plays once. */
  setCompleteListener(listener: ((entry: TrackEntry) => void) | null): void {
    this.#onComplete = listener;
  }

  findAnimation(name: string): Animation | undefined {
    const known = this.#rig.byName.get(name);
    if (known || !this.data.anyAnimation) return known;
    const made = new Animation({ ...this.data.anyAnimation, name });
    this.#rig.byName.set(name, made);
    return made;
  }

  /** Plays an animation from its start in place of what the track played; nothing happens for an unknown name. */
  setAnimation(track: number, name: string, loop: boolean): TrackEntry | undefined {
    const animation = this.findAnimation(name);
    if (!animation || !this.isValid || !(track in this.#tracks)) return undefined;
    const entry: Playing = { trackIndex: track, animation, loop, time: 0, done: false };
    this.#tracks[track] = entry;
    this.#stale = true;
    this.#show();
    return entry;
  }

  clearTrack(track: number): void {
    if (!this.#tracks[track]) return;
    this.#tracks[track] = undefined;
    this.#stale = true;
  }

  clearTracks(): void {
    this.#tracks.fill(undefined);
    this.#stale = true;
  }

  /** Puts on other clothes; an unknown skin is the figure as it was drawn. */
  setSkin(name: string): void {
    if (name === this.#skin) return;
    this.#skin = name;
    const skin = this.data.skins?.[name];
    for (const [index, { picture }] of this.data.parts.entries()) {
      const node = this.#parts[index];
      const worn = skin?.[index] ?? picture;
      if (node && worn) this.#wear(node, worn);
    }
  }

  /** Where a bone is now. */
  findBone(name: string): Bone | undefined {
    const bone = this.data.bones[name];
    if (!bone) return undefined;
    this.#settle();
    const [part, x, y] = bone;
    const [a = 1, b = 0, c = 0, d = 1, left = 0, top = 0] = this.#places.subarray(part * placeSize, (part + 1) * placeSize);
    return { worldX: a * x + c * y + left, worldY: -(b * x + d * y + top) };
  }

  update(dt: number): void {
    const step = dt * Math.max(0, this.timeScale);
    for (let track = 0; track < trackCount; track++) {
      const entry = this.#tracks[track];
      if (entry && !entry.done && step > 0) this.#advance(entry, step);
    }
    if (this.#stale && this.#seen()) this.#show();
  }

  destroy(): void {
    this.node.destroy();
  }

  onDestroy(): void {
    this.#tracks.fill(undefined);
    this.#onEvent = null;
    this.#onComplete = null;
  }

  /** Moves one animation on, telling of everything on the way in its order, until a listener plays something else. */
  #advance(entry: Playing, step: number): void {
    const { animation, loop, trackIndex } = entry;
    this.#stale = true;
    let rest = step;
    while (this.#tracks[trackIndex] === entry) {
      const from = entry.time;
      const to = Math.min(animation.duration, from + rest);
      rest -= to - from;
      entry.time = to;
      for (const event of animation.events) {
        const passed = event.time <= to + hair && (event.time > from + hair || (from === 0 && event.time === 0));
        if (passed && this.#onEvent) guard(this.#onEvent, entry, event);
        if (this.#tracks[trackIndex] !== entry) return;
      }
      if (to < animation.duration - hair) return;
      if (loop) entry.time = animation.again;
      else entry.done = true;
      if (this.#onComplete) guard(this.#onComplete, entry);
      if (!loop || rest <= 0) return;
    }
  }

  #seen(): boolean {
    for (let node: Node | null = this.node; node; node = node.parent) if (!node.visible) return false;
    return true;
  }

  /** Works out where every part is. */
  #settle(): void {
    if (!this.#stale) return;
    this.#stale = false;
    const pose = this.#pose;
    for (let i = 0; i < pose.length; i++) pose[i] = restPose[i % poseSize] ?? 0;
    for (const entry of this.#tracks) entry?.animation.sample(entry.time, pose);
    const places = this.#places;
    for (const index of this.#rig.order) {
      const part = this.data.parts[index];
      if (!part) continue;
      const p = index * poseSize;
      const turn = (pose[p] ?? 0) * radians;
      const x = part.at[0] + (pose[p + 1] ?? 0);
      const y = part.at[1] + (pose[p + 2] ?? 0);
      const cos = Math.cos(turn);
      const sin = Math.sin(turn);
      const a = cos * (pose[p + 3] ?? 0);
      const b = sin * (pose[p + 3] ?? 0);
      const c = -sin * (pose[p + 4] ?? 0);
      const d = cos * (pose[p + 4] ?? 0);
      const to = index * placeSize;
      const above = part.parent * placeSize;
      const root = part.parent < 0;
      const pa = root ? this.#scaleX : (places[above] ?? 0);
      const pb = root ? 0 : (places[above + 1] ?? 0);
      const pc = root ? 0 : (places[above + 2] ?? 0);
      const pd = root ? 1 : (places[above + 3] ?? 0);
      places[to] = pa * a + pc * b;
      places[to + 1] = pb * a + pd * b;
      places[to + 2] = pa * c + pc * d;
      places[to + 3] = pb * c + pd * d;
      places[to + 4] = pa * x + pc * y + (root ? 0 : (places[above + 4] ?? 0));
      places[to + 5] = pb * x + pd * y + (root ? 0 : (places[above + 5] ?? 0));
      places[to + 6] = (pose[p + 5] ?? 0) * (root ? 1 : (places[above + 6] ?? 0));
    }
  }

  /** Moves the nodes to their parts' places. Nodes cannot lean, so a part under a flattened one only turns. */
  #show(): void {
    this.#settle();
    const places = this.#places;
    for (let index = 0; index < this.#parts.length; index++) {
      const node = this.#parts[index];
      if (!node?.content) continue;
      const at = index * placeSize;
      const alpha = places[at + 6] ?? 0;
      node.visible = alpha > 0.004;
      if (!node.visible) continue;
      const a = places[at] ?? 0;
      const b = places[at + 1] ?? 0;
      const length = Math.hypot(a, b);
      const flat = length < 1e-6;
      node.x = places[at + 4] ?? 0;
      node.y = places[at + 5] ?? 0;
      node.rotation = flat ? 0 : Math.atan2(b, a) / radians;
      node.scaleX = length;
      node.scaleY = flat ? 0 : (a * (places[at + 3] ?? 0) - b * (places[at + 2] ?? 0)) / length;
      node.alpha = Math.min(1, alpha);
    }
  }

  #wear(node: Node, { area: [x, y, width, height], at: [left, top] }: SkeletonPicture): void {
    node.pivotX = -left;
    node.pivotY = -top;
    node.content = this.#texture ? pictureOf(this.#texture, x, y, width, height, this.data.scale) : plate(width, height, this.data.scale);
  }
}

const pictureOf = (texture: Texture, x: number, y: number, pixelWidth: number, pixelHeight: number, scale: number): Content => {
  const [width, height] = [pixelWidth / scale, pixelHeight / scale];
  const whole = { x: 0, y: 0, width, height };
  return {
    kind: 'picture',
    frame: { texture, area: { x, y, width: pixelWidth, height: pixelHeight }, width, height, trim: whole },
    width,
    height,
  };
};

/** What a part looks like whose texture did not come. */
const plate = (pixelWidth: number, pixelHeight: number, scale: number): Content => {
  const [width, height] = [pixelWidth / scale, pixelHeight / scale];
  return { kind: 'shape', width, height, color: 0xcfdcd2, alpha: 0.5, radius: Math.min(width, height) / 2 };
};
