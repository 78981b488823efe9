import type { Sections } from '#generated/tables';
import { find } from './find';
import type { Rows } from './reader';

interface Friend {
  readonly companionId: number;
  readonly level: number;
  readonly phase: number;
}

/** What is kept of a player's companions. */
interface Friends {
  readonly companions: readonly Friend[];
  readonly companionSkins: readonly { readonly skinId: number; readonly level: number }[];
}

/** The value of a phase or level in a row's list: nothing before the first, and what comes last for all beyond. */
export const valueAt = (values: string, step: number): number => {
  const list = values.split(',');
  return step < 1 ? 0 : Number(list[Math.min(step, list.length) - 1]);
};

/** What a skin adds to the main attribute of its companion, which knows the player so well. */
export const gainOfSkin = (
  { attrValuePer }: Pick<Sections['Companion.skin'], 'attrValuePer'>,
  level: number,
  { mainAttrValue }: Pick<Sections['Companion.companion'], 'mainAttrValue'>,
  phase: number,
): number => (valueAt(attrValuePer, level) * valueAt(mainAttrValue, phase)) / 100;

/** Adds up attributes, a number for each row of `Companion.attr`, as texts. */
const sumOf = (rows: Rows, gains: Iterable<readonly [attr: string, gain: number]>): string[] => {
  const sums = rows('Companion.attr').map(() => 0);
  for (const [attr, gain] of gains) {
    const place = Number(attr) - 1;
    if (place in sums) sums[place] = (sums[place] ?? 0) + gain;
  }
  return sums.map(sum => String(Math.round(sum * 100) / 100));
};

const gainsOf = (rows: Rows, { companionId, level, phase }: Friend): (readonly [string, number])[] => {
  const row = find(rows('Companion.companion'), 'id', companionId);
  if (!row) return [];
  const steps = rows('Companion.likingLevel').slice(0, level);
  return [
    [row.mainAttr, valueAt(row.mainAttrValue, phase)],
    [row.subAttr, valueAt(row.subAttrValue, phase)],
    ...steps.map(({ attr, value }) => [attr, Number(value)] as const),
  ];
};

/** What all companions and their skins bring together. To be asked again whenever one of them has changed. */
export const sumsOfCompanions = (rows: Rows, { companions, companionSkins }: Friends) => ({
  companionAttrs: sumOf(
    rows,
    companions.flatMap(friend => gainsOf(rows, friend)),
  ),
  companionSkinAttrs: sumOf(
    rows,
    companionSkins.flatMap(({ skinId, level }) => {
      const skin = find(rows('Companion.skin'), 'id', skinId);
      const row = find(rows('Companion.companion'), 'id', skin?.companionId);
      const phase = companions.find(({ companionId }) => companionId === Number(row?.id))?.phase ?? 0;
      return skin && row ? [[row.mainAttr, gainOfSkin(skin, level, row, phase)] as const] : [];
    }),
  ),
});

const countsThings = '3';
/** The thing in the bag that a counter counts: somebody has lost it. Others count something else. */
export const countedThing = (counter: Pick<Sections['Counter.item'], 'type' | 'ext'> | undefined): string | undefined =>
  counter?.type === countsThings ? counter.ext : undefined;
