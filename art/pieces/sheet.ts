/*
 * Gathers drawn pieces by name, as finished SVG text, with the borders of those that stretch. The
 * records are shared with the caller and grow with every `add`.
 */
import { svg } from '../kit/style';

/** Pieces that belong together. */
export const sheet = () => {
  const pieces: Record<string, string> = {};
  const slice: Record<string, readonly [number, number]> = {};
  const add = (
    name: string,
    [width, height]: readonly [number, number],
    body: string,
    defs = '',
    stretch?: readonly [number, number],
  ): void => {
    // Puts the piece's name before ids and their `url(#` references: `f` in `medal_1` becomes
    // `medal_1-f`, so gradients do not clash in one document. Other kinds of reference are not
    // renamed.
    const text = svg(width, height, body, defs).replace(/id="|url\(#/g, `$&${name}-`);
    pieces[name] = stretch ? text.replace('<svg', '$& preserveAspectRatio="none"') : text;
    if (stretch) slice[name] = stretch;
  };
  return { pieces, slice, add };
};
