/**
 * A skeleton as the build writes it to `spine/NAME/NAME.json`, with its texture `spine/NAME/NAME.webp` beside it:
 * flat parts on joints, moved by keys. Units of the design; y grows downwards; angles in degrees.
 */
export interface SkeletonFile {
  readonly name: string;
  /** Texture pixels for each unit. */
  readonly scale: number;
  /** About what it covers when it stands, around its origin: x, y, width, height. */
  readonly bounds: readonly [number, number, number, number];
  /** Its origin belongs in the middle of the box that shows it (a glow on a cell); a figure's on its lower edge. */
  readonly centered?: boolean;
  /** In drawing order, back to front. A parent may stand after its child. */
  readonly parts: readonly SkeletonPart[];
  /** Places that move along: part index, x, y. "bottom", "center", "top", "bullet", "seat" … */
  readonly bones: Readonly<Record<string, readonly [number, number, number]>>;
  /** Skin name → part index → the picture that the part wears instead of its own. */
  readonly skins?: Readonly<Record<string, Readonly<Record<number, SkeletonPicture>>>>;
  readonly animations: readonly SkeletonAnimation[];
  /** Played for every name that is not among the animations. Only the stand-in has it. */
  readonly anyAnimation?: SkeletonAnimation;
}

/** Where a picture lies in the texture, in pixels, and where its upper left corner hangs from the joint, in units. */
export interface SkeletonPicture {
  readonly area: readonly [number, number, number, number];
  readonly at: readonly [number, number];
}

export interface SkeletonPart {
  readonly name: string;
  /** Index of the parent part, or -1. */
  readonly parent: number;
  /** The joint, in the parent's space. */
  readonly at: readonly [number, number];
  /** None for a mere joint. */
  readonly picture?: SkeletonPicture;
}

export interface SkeletonAnimation {
  readonly name: string;
  /** Seconds. */
  readonly duration: number;
  /** Where a loop begins anew, for those that come in once and then stay; 0 without it. */
  readonly again?: number;
  /** Part index → keys in order of time. */
  readonly keys: Readonly<Record<number, readonly SkeletonKey[]>>;
  /** Time and text of each event, in order. */
  readonly events: readonly (readonly [number, string])[];
}

/** Time, then the offsets from the rest pose (rotate, x, y, scaleX, scaleY, alpha), then how it comes to them. */
export type SkeletonKey = readonly [number, readonly [number, number, number, number, number, number], SkeletonEase?];
export type SkeletonEase = 'linear' | 'in' | 'out' | 'inout' | 'back' | 'step';
