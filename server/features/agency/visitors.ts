import { isNeighbour } from '../../core/world';
import { pledge } from '../../player/hooks';
import { findAgency } from './agency';

/** Guards of other players are still with his goods. */
export const holdGuards = pledge(({ world }, owner) => {
  const attackers = findAgency(owner)?.resource.flatMap(({ attacker }) => (attacker.mouseAmount ? attacker.playerId : [])) ?? [];
  return attackers.flatMap(id => world.players.get(id) ?? []).some(raider => !isNeighbour(raider));
});
