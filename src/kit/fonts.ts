/** A font's widths, as the build reads them from its file: in units of `unitsPerEm`. */
export interface FontMetrics {
  readonly unitsPerEm: number;
  readonly ascender: number;
  readonly descender: number;
  /** Width of every character that `advances` leaves out. */
  readonly default: number;
  readonly advances: Readonly<Record<string, number>>;
}
