/** What things lie on, and in which colour it goes on beneath them. */
import { grounds } from '../../art/pieces/panels';
import type { Known, Rect } from './place';

/** A sheet and where it lies in the component. */
export interface Ground {
  readonly picture: string;
  readonly rect: Rect;
}

const isGround = (picture: string): picture is keyof typeof grounds => Object.hasOwn(grounds, picture);
const mixed = (from: number, to: number, share: number): number =>
  [16, 8, 0].reduce((sum, bits) => {
    const [a, b] = [(from >> bits) & 255, (to >> bits) & 255];
    return sum | (Math.round(a + (b - a) * share) << bits);
  }, 0);

/** The colours of a ground at these heights; none where it is no plain sheet. */
export const groundAt = ({ picture, rect }: Ground, known: Known, ...heights: readonly number[]): readonly number[] => {
  if (!isGround(picture)) return [];
  const [head, foot] = grounds[picture].map(color => Number.parseInt(color.slice(1), 16));
  const { height: own = 1, slice: [, top, , bottom] = [0, 0, 0, 0] } = known(picture) ?? {};
  // Its head and foot keep their size, what is between them is drawn out.
  const middle = Math.max(1, rect.height - top - bottom);
  return heights.map(height => {
    const y = height - rect.y;
    const drawn = y < top ? y : y > rect.height - bottom ? own - (rect.height - y) : top + ((y - top) / middle) * (own - top - bottom);
    return mixed(head ?? 0, foot ?? 0, Math.min(1, Math.max(0, drawn / own)));
  });
};
