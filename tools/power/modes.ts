import { monsterFighter } from '../../server/battle/fighter';
import type { Server } from '../../server/core/server';
import { climbTo, withBuffs } from '../../server/features/rapids/rapids';
import { fighterIn } from '../../server/player/fighter';
import { neighbours } from '../../server/player/neighbours';
import { newTower } from '../../src/tables/rapids';
import type { Opponent, Rivals } from './rivals';

/** Something to do where opponents show their power. */
interface Mode {
  readonly name: string;
  readonly opponents: readonly Opponent[];
  /** What becomes of those who come to fight the opponent at that place, from 1. */
  readonly enter?: (players: Rivals, place: number) => Rivals;
}

export const monster = ({ tables }: Server, id: string | number): Opponent => {
  const fighter = monsterFighter(tables, id);
  if (!fighter) throw new Error(`there is no monster ${id}`);
  return { power: Number(tables.find('Monster.items', 'monster_id', id)?.monster_power), fighter };
};

/** Whoever climbs in the rapids has the best buffs that the way has offered. */
export const climbRapids =
  (server: Server) =>
  (players: Rivals, stage: number): Rivals =>
    players.with(({ fighter }) => {
      const tower = { ...newTower(), preinstallStart: 1 };
      climbTo(server, tower, stage - 1);
      return withBuffs(server.tables, fighter.attributes, tower);
    });

export const modesOf = (server: Server): readonly Mode[] => {
  const { tables } = server;
  const monsters = (ids: readonly string[]) => ids.map(id => monster(server, id));
  return [
    {
      name: 'stages',
      opponents: monsters(tables.rows('Stage.items').map(row => row.monster_id)),
      enter: players => players.at('adventure'),
    },
    {
      name: 'heart demons',
      opponents: monsters(tables.rows('Activities.105.item').map(row => row.monsterID)),
      enter: players => players.at('demons'),
    },
    { name: 'rapids tower', opponents: monsters(tables.rows('Activities.109.tier').map(row => row.monsterID)), enter: climbRapids(server) },
    {
      name: 'remains',
      opponents: monsters(tables.rows('Activities.204.tower').map(row => row.monster_id)),
      enter: players => players.at('remains'),
    },
    { name: 'companions', opponents: monsters(tables.rows('Companion.duel').map(row => row.monsterId)) },
    {
      name: 'duels, ladder',
      opponents: monsters(tables.rows('Duel.robot').map(row => row.monsterId)),
      enter: players => players.at('duel'),
    },
    {
      name: 'neighbours',
      opponents: neighbours(server).map(player => ({
        power: Number(player.info.base.combatPower),
        fighter: fighterIn(tables, player, 'duel'),
      })),
      enter: players => players.at('duel'),
    },
  ];
};

/** The ten whose power comes closest, with their places from 1. */
export const closest = (opponents: readonly Opponent[], power: number) =>
  opponents
    .map((opponent, index) => ({ opponent, place: index + 1, distance: Math.abs(Math.log(opponent.power / power)) }))
    .sort((one, other) => one.distance - other.distance)
    .slice(0, 10);

/** Players don't fight whoever is so much stronger or weaker. */
const farthest = Math.log(1.5);

/** How often players win who have just the power that their next opponents show; undefined where there are none for them. */
export const chanceIn = ({ chance }: Server, { opponents, enter }: Mode, players: Rivals, battles?: number): number | undefined => {
  const near = closest(opponents, players.middlePower).filter(({ distance }) => distance < farthest);
  const [first] = near;
  if (!first) return undefined;
  const visitors = enter?.(players, first.place) ?? players;
  return visitors.chanceAgainst(() => (chance.pick(near) ?? first).opponent, battles);
};
