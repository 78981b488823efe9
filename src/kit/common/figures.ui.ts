/**
 * Who and what moves on a screen. Skeletons keep the size that they were drawn in, whatever the size of their place: so their place
 * has that size too, and a scale. Feet stand at the middle of its lower edge.
 */
import { type SkeletonStyle, skeleton } from '../pieces';

/** A thing as it was drawn, `size` high. Where its origin is the middle, `foot` is 0.5. */
const drawn =
  (own: number, foot: 0.5 | 1 = 1) =>
  (size: number, style: SkeletonStyle = {}) =>
    skeleton({ width: own, height: own, pivot: [0.5, foot], scale: size / own, through: true, ...style });
/** Chests and cases. */
export const chestFigure = drawn(320);
/** A supreme treasure. */
export const marvelFigure = drawn(291, 0.5);
/** A picture that floats. */
export const floatingFigure = drawn(112, 0.5);
/** Guards and their carts on the way: they go where they were drawn to go. */
export const travellerFigure = drawn(335);
export const cartFigure = drawn(300);

type Looks = 'left' | 'right';
/** Fighters look to the left by themselves, as in battle. Elsewhere they look to the right, unless they shall not. */
const standing = (own: number, scale: number, style: SkeletonStyle, looks: Looks, who = '') =>
  skeleton({ width: own, height: own, pivot: [0.5, 1], scale: [looks === 'left' ? scale : -scale, scale], through: true, ...style }, who);
const figure =
  (own: number, sample: string) =>
  (height: number, style: SkeletonStyle = {}, looks: Looks = 'right') =>
    standing(own, height / own, { sample, ...style }, looks);
/** Somebody whom the code puts there, `height` high. */
export const personFigure = figure(335, '');
export const beastFigure = figure(300, '');
export const petFigure = figure(140, 'thumb_cw_fox_1');

const sizeOf = (who: string): number => (who.startsWith('cw_') ? 140 : /_(boy|girl|novice)$/.test(who) ? 245 : 335);
/** Somebody who is always there, breathes and does no more: `living('ren_girl', 0.9, { at: 'bottom', x: 40 })`. */
export const living = (who: string, scale: number, style: SkeletonStyle = {}, looks: Looks = 'right') =>
  standing(sizeOf(who), scale, { animation: 'stand', sample: `thumb_${who}_1`, ...style }, looks, who);
