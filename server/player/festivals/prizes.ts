import type { Server } from '../../core/server';
import { isNeighbour, type Player, shelf } from '../../core/world';
import type { Run } from '../dynamicActivities';
import { sendLetter } from '../mails';

/** Places at the end of activities whose prizes are still to be paid, by the run; 0 for none. */
const places = shelf('finalPlaces', (): Record<string, number> => ({}));

/** Who stands where, in the end. */
type PlacesOf = () => readonly { readonly player: Player; readonly rank: number }[];

/** Where a player stands in the end. Whoever's activity ends first settles it for everybody, since records go one after the other. */
const finalPlace = (server: Server, { id, from }: Run, player: Player, placesOf: PlacesOf): number => {
  const run = `${id}/${from}`;
  if (places(player)[run] === undefined) {
    const ranks = new Map(placesOf().map(({ player: other, rank }) => [other, rank]));
    for (const other of server.world.players.values()) if (!isNeighbour(other)) places(other)[run] ??= ranks.get(other) ?? 0;
  }
  const place = places(player)[run] ?? 0;
  delete places(player)[run];
  return place;
};

interface Prizes {
  /** As the letter calls the ranking. */
  readonly name: string;
  readonly placesOf: PlacesOf;
  /** What a place wins, as a reward text. */
  prizeAt(place: number): string | undefined;
}

/** Pays the prize of a ranking by mail. */
export const payPrize = (server: Server, run: Run, player: Player, { name, placesOf, prizeAt }: Prizes): void => {
  const place = finalPlace(server, run, player, placesOf);
  const attaches = place && prizeAt(place);
  if (attaches) sendLetter(server, player, 'ranking', { word: `${name}第${place}名`, attaches });
};
