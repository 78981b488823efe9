import { collections } from './accessors/collections';
import { events } from './accessors/events';
import { general } from './accessors/general';
import { growth } from './accessors/growth';
import { items } from './accessors/items';
import { looks } from './accessors/looks';
import { offers } from './accessors/offers';
import { reader, type SectionName, type Source } from './reader';

/** Everything that can be asked of the tables alone; the client adds to it what depends on the player. */
export const accessors = (source: Source) => {
  const read = reader(source);
  const objects = items(read);
  return {
    getObject: source,
    /** The rows of any section, for those that no accessor names: `getRows('Duel.rankReward')`. */
    getRows: <S extends SectionName>(section: S) => read.all(section)(),
    ...objects,
    ...looks(read, objects),
    ...offers(read),
    ...growth(read),
    ...collections(read, objects),
    ...events(read),
    ...general(read),
  };
};
export type Accessors = ReturnType<typeof accessors>;
