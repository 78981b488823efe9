import type { Sections } from '#generated/tables';

/** Value types, as reward texts call them. */
const types = { thing: '1', jade: '4' } as const;

type Milestone = Sections['Pay.xianyuan'];

export interface Prize {
  readonly type: string;
  readonly protoId: number;
  readonly count: number;
}

const isSome = (text: string): boolean => text !== '' && text !== '0';

/** Amounts of jade, like "200,200". */
const jade = (text: string): Prize[] =>
  text
    .split(',')
    .filter(isSome)
    .map(count => ({ type: types.jade, protoId: 0, count: Number(count) }));
/** Things, like "120001,100;120002,25". */
const things = (text: string): Prize[] =>
  text
    .split(';')
    .filter(isSome)
    .map(thing => {
      const [protoId, count] = thing.split(',').map(Number);
      return { type: types.thing, protoId: protoId ?? 0, count: count ?? 0 };
    });

/** What a milestone of the score pass gives to everybody, and what it adds for whoever has bought the pass. */
export const prizesOf = ({ baseStone, baseItem, extraStone, extra }: Milestone) => ({
  free: [...jade(baseStone), ...things(baseItem)],
  paid: [...jade(extraStone), ...things(extra)],
});

/** What of a milestone was taken. `half` is 1 when that was before the pass was bought. */
export const takenOf = (takes: readonly { readonly id: number; readonly half?: number | undefined }[], { id }: Pick<Milestone, 'id'>) => {
  const take = takes.find(one => one.id === Number(id));
  return { free: take !== undefined, paid: take !== undefined && !take.half };
};
