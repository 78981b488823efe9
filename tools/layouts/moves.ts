/** What pages change and transitions move, as the client reads it. */
import type { Gear, GearValue, TransitionData, TransitionStep } from '../../src/kit/data';
import { type Change, type Color, type Draft, type Move, type Place, palette } from '../../src/kit/draft';
import type { Rect } from './place';

/**
 * Drops the first character of a `#` color or of the palette entry it names and reads the rest as
 * hex, so palette entries need a one-character prefix too. `#ff8000` becomes 16744448.
 */
export const colorOf = (color: Color): number =>
  Number.parseInt((color.startsWith('#') ? color : palette[color as keyof typeof palette]).slice(1), 16);
/** Recipes go by their names until the build knows which package holds them. */
export const pictureUrl = (name: string): string => (name === '' || name.startsWith('ui://') ? name : `art:${name}`);

/** The values that a child takes on a page, by property. */
export const changed = (change: Change, rect: Rect, style: Place, draft: Draft): readonly (readonly [Gear['property'], GearValue])[] => {
  const { x, y, width, height, scale, alpha, turn, gray, through, color, text, picture, size } = change;
  // A scale that is not a plain number counts as 1 here.
  const own = typeof style.scale === 'number' ? style.scale : 1;
  const values: (readonly [Gear['property'], GearValue])[] = [];
  // A page's x and y are offsets from the place that was laid out, and both are written even if
  // one changes: with rect.x 40, an x of 10 gives 50 and y stays as it was.
  if (x !== undefined || y !== undefined) values.push(['place', [rect.x + (x ?? 0), rect.y + (y ?? 0)]]);
  // Size and scale share one value, so a page that changes just the scale has to repeat the
  // laid-out width and height.
  if (width !== undefined || height !== undefined || scale !== undefined)
    values.push(['size', [width ?? rect.width, height ?? rect.height, scale ?? own, scale ?? own]]);
  // Four settings travel as one list, so each one the page leaves out is filled in from the style.
  // A `false` on the page still beats a `true` in the style, because `??` passes over missing
  // values alone.
  if (alpha !== undefined || turn !== undefined || gray !== undefined || through !== undefined) {
    values.push([
      'look',
      [alpha ?? style.alpha ?? 1, turn ?? style.turn ?? 0, (gray ?? style.gray) ? 1 : 0, (through ?? style.through) ? 0 : 1],
    ]);
  }
  if (color !== undefined) values.push(['color', colorOf(color)]);
  if (text !== undefined) values.push(['text', text]);
  if (size !== undefined) values.push(['fontSize', size]);
  if (picture !== undefined) values.push(['icon', pictureUrl(picture)]);
  // A group takes no values, whatever the page asked for.
  return draft.type === 'group' ? [] : values;
};

export const transitionOf = (name: string, { moves, autoPlay }: Extract<Draft, { type: 'transition' }>): TransitionData => ({
  name,
  ...(autoPlay ? { autoPlay } : {}),
  steps: moves.flatMap(stepsOf),
});

const stepsOf = (move: Move): readonly TransitionStep[] => {
  // A single number is a moment: start and end are equal, so the duration comes out as 0. The
  // clamp below also turns a reversed pair into 0.
  const [start, end] = typeof move.time === 'number' ? [move.time, move.time] : move.time;
  const base = {
    ...(move.of ? { target: move.of } : {}),
    time: start,
    duration: Math.max(0, end - start),
    ...(move.ease ? { ease: move.ease } : {}),
    ...(move.repeat ? { repeat: move.repeat } : {}),
    ...(move.yoyo ? { yoyo: true } : {}),
  };
  // One move can give several steps, one for each property it names, and they all share the
  // target, timing and easing in `base`.
  const steps: TransitionStep[] = [];
  if (move.x) steps.push({ ...base, property: 'x', from: [move.x[0]], to: [move.x[1]] });
  if (move.y) steps.push({ ...base, property: 'y', from: [move.y[0]], to: [move.y[1]] });
  if (move.scale) steps.push({ ...base, property: 'scale', from: [move.scale[0], move.scale[0]], to: [move.scale[1], move.scale[1]] });
  if (move.size) steps.push({ ...base, property: 'size', from: move.size[0], to: move.size[1] });
  if (move.alpha) steps.push({ ...base, property: 'alpha', from: [move.alpha[0]], to: [move.alpha[1]] });
  if (move.turn) steps.push({ ...base, property: 'rotation', from: [move.turn[0]], to: [move.turn[1]] });
  // Compared with undefined because `false`, which hides the target, is a value to pass on.
  if (move.visible !== undefined) steps.push({ ...base, property: 'visible', to: move.visible });
  if (move.sound) steps.push({ ...base, property: 'sound', to: move.sound });
  if (move.play) steps.push({ ...base, property: 'transition', to: move.play });
  if (move.shake) steps.push({ ...base, property: 'shake', to: [move.shake] });
  return steps;
};
