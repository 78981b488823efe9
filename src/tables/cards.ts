import type { Sections } from '#generated/tables';
import { jade, type Prize, thing } from './prizes';

/** Treasures that add a fifth to the berries or the jade of a card, by its kind. */
const treasures: Readonly<Record<string, { readonly berries: number; readonly jade?: number }>> = {
  1: { berries: 70089 },
  2: { berries: 70090, jade: 70091 },
};
const berries = '120001';

const isSome = (text: string): boolean => text.length > 1;

/** What a benefit of a card gives. A fifth more need not be whole; whoever hands it out rounds. */
export const giftsOfCard = (
  { type, itemId, itemCount, itemId2, itemCount2, stone }: Sections['Pay.payCard'],
  hasTreasure: (id: number) => boolean,
): Prize[] => {
  const { berries: forBerries = 0, jade: forJade = 0 } = treasures[type] ?? {};
  const grown = (count: string, treasure: number) => (Number(count) * (treasure && hasTreasure(treasure) ? 120 : 100)) / 100;
  const item = (id: string, count: string) => (isSome(id) ? [thing(id, grown(count, id === berries ? forBerries : 0))] : []);
  return [...item(itemId, itemCount), ...(isSome(stone) ? [jade(grown(stone, forJade))] : []), ...item(itemId2, itemCount2)];
};
