import type { Sections } from '#generated/tables';
import { jade, type Prize, thing } from './prizes';

type Milestone = Sections['Pay.xianyuan'];

const isSome = (text: string): boolean => text !== '' && text !== '0';

/** Amounts of jade, like "200,200". */
const amounts = (text: string): Prize[] => text.split(',').filter(isSome).map(jade);
/** Things, like "120001,100;120002,25". */
const things = (text: string): Prize[] =>
  text
    .split(';')
    .filter(isSome)
    .map(entry => {
      const [protoId = 0, count = 0] = entry.split(',');
      return thing(protoId, count);
    });

/** What a milestone of the score pass gives to everybody, and what it adds for whoever has bought the pass. */
export const prizesOf = ({ baseStone, baseItem, extraStone, extra }: Milestone) => ({
  free: [...amounts(baseStone), ...things(baseItem)],
  paid: [...amounts(extraStone), ...things(extra)],
});

/** What of a milestone was taken. `half` is 1 when that was before the pass was bought. */
export const takenOf = (takes: readonly { readonly id: number; readonly half?: number | undefined }[], { id }: Pick<Milestone, 'id'>) => {
  const take = takes.find(one => one.id === Number(id));
  return { free: take !== undefined, paid: take !== undefined && !take.half };
};
