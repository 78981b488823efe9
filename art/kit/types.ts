import type { Rig } from './rig';

/** Left, top, width, height around the origin. */
export type Box = readonly [left: number, top: number, width: number, height: number];

export type Point = readonly [x: number, y: number];

/** Where a drawing is set down; a scale of '-1 1' mirrors it. */
export type Spot = readonly [x: number, y: number, scale?: number | string, turn?: number];

/** Deep edge, colour, pale heart. */
export type Tones = readonly [string, string, string];
export interface Effect extends Rig {
  /** Where the origin belongs: a figure's point, or water, ground, item, bar, screen. */
  readonly mount: string;
  readonly box: Box;
}

/** What makes one person differ from another: build, hair, cloth, weapon, and the colours of all that. */
export type Look = Readonly<
  Partial<
    Record<
      | 'beard'
      | 'beardColor'
      | 'belt'
      | 'blade'
      | 'boots'
      | 'browColor'
      | 'buckle'
      | 'build'
      | 'charm'
      | 'chestColor'
      | 'cloak'
      | 'cloud'
      | 'cuff'
      | 'cut'
      | 'eyes'
      | 'fade'
      | 'flush'
      | 'hair'
      | 'hairColor'
      | 'halo'
      | 'hat'
      | 'hatColor'
      | 'id'
      | 'inner'
      | 'mark'
      | 'markColor'
      | 'mask'
      | 'maskColor'
      | 'metal'
      | 'mood'
      | 'motif'
      | 'padColor'
      | 'pads'
      | 'ribbon'
      | 'robe'
      | 'skin'
      | 'skirt'
      | 'sleeve'
      | 'tie'
      | 'trim'
      | 'under'
      | 'weapon',
      string
    >
  >
> & { readonly chest?: string | readonly string[]; readonly lady?: boolean };

export type ItemGroup =
  'equipment' | 'weapons' | 'goods' | 'books' | 'scrolls' | 'fragments' | 'seals' | 'treasures' | 'chests' | 'gems' | 'gifts' | 'thoughts';

/** A background of 750 x 1624; the prefix keeps its gradients apart from another's on the same page. */
export type Scene = (prefix?: string) => string;

export interface Brush {
  readonly fill: readonly [string, string];
  readonly edge: string;
  readonly glow: string;
  readonly size: number;
  /** How many degrees the line rises to the right. */
  readonly rise: number;
  /** How wide the signs stand, as a share of their size. */
  readonly gap: number;
}
export type BrushName = 'skill' | 'word' | 'deed' | 'treasure';

/** How words and numbers that fly up in a fight are written. */
export interface Flying {
  readonly font: string;
  readonly size: number;
  readonly fill: string;
  readonly edge: string;
  readonly width: number;
  readonly slant: number;
  readonly word?: string;
  readonly wordSize?: number;
  readonly wordFill?: string;
  readonly sample: string;
}
export type FlyingName = 'damage' | 'critical' | 'healing' | 'dodge' | 'block' | 'combo';

/** Samples from -1 to 1; of an effect, both sides are the same array. */
export interface Sound {
  readonly rate: number;
  readonly left: Float32Array;
  readonly right: Float32Array;
}
