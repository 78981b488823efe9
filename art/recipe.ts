/** A picture as the build draws it. */
export interface Picture {
  readonly svg: string;
  /** In units of the design. */
  readonly width: number;
  readonly height: number;
  /** Borders that keep their size when it is stretched: left, top, right, bottom. */
  readonly slice?: readonly [number, number, number, number];
  /** Drawn at this many pixels a unit; 1 when absent. */
  readonly scale?: number;
  /** Pictures of one shelf are packed together: what is shown together is loaded together. */
  readonly shelf?: string;
  /** Only this part of the drawing is shown, scaled to width and height: left, top, width, height. */
  readonly part?: readonly [number, number, number, number];
}
