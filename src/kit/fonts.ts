/** A font's widths, as the build reads them from its file: in units of `unitsPerEm`. */
export interface FontMetrics {
  readonly unitsPerEm: number;
  readonly ascender: number;
  readonly descender: number;
  /** Width of every character that `advances` leaves out. */
  readonly default: number;
  /** By code point. */
  readonly advances: Readonly<Record<string, number>>;
}

interface Widths {
  readonly metrics: FontMetrics;
  /** Shares of the letter size: the first 256 code points, which numbers and Latin words are made of. */
  readonly latin: Float64Array;
}

const fonts = new Map<string, Widths>();
/** The heavy cuts, by the name of the font that they belong to. */
const heavy = new Map<string, Widths>();
const heavyEnding = '_Bold';

const read = (metrics: FontMetrics): Widths => ({
  metrics,
  latin: Float64Array.from({ length: 256 }, (_, code) => (metrics.advances[code] ?? metrics.default) / metrics.unitsPerEm),
});

/** Until a font has arrived: Chinese characters fill a square, others a good half of it. */
const standIn = read({
  unitsPerEm: 100,
  ascender: 88,
  descender: -12,
  default: 100,
  advances: Object.fromEntries(Array.from({ length: 256 }, (_, code) => [code, code === 32 ? 25 : 56])),
});

/** A name that ends in "_Bold" is the heavy cut of the font before it. */
export const registerMetrics = (name: string, metrics: FontMetrics): void => {
  const widths = read(metrics);
  fonts.set(name, widths);
  if (name.endsWith(heavyEnding)) heavy.set(name.slice(0, -heavyEnding.length), widths);
};

export const metricsOf = (name: string): FontMetrics | undefined => fonts.get(name)?.metrics;

/** How wide a character of that code is, as a share of the letter size. */
export const advanceOf = (font: string, code: number, bold = false): number => {
  const { latin, metrics } = (bold ? heavy.get(font) : undefined) ?? fonts.get(font) ?? standIn;
  if (code < 256) return latin[code] ?? 1;
  if (code === joiner) return 0;
  return (metrics.advances[code] ?? metrics.default) / metrics.unitsPerEm;
};

/** A character without width, which keeps a bracket from being read as markup. */
export const joiner = 0x2060;

export const fontSettings = { defaultFont: '' };
