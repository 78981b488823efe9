/**
 * Gives the package's default function its types: bytes in, bytes promised.
 */
declare module 'subset-font' {
  const subsetFont: (font: Uint8Array, characters: string, options: { readonly targetFormat: 'woff2' | 'truetype' }) => Promise<Uint8Array>;
  export default subsetFont;
}
