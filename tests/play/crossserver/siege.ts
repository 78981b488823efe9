import { expect } from 'vitest';
import type { Server } from '../../../server/core/server';
import type { Player as Role } from '../../../server/core/world';
import { clans, join } from '../../../server/player/clans';
import { enterHub, type GameOptions, type Player } from '../game';

/** A siege of June 2024, by its phases. */
export const siegeTimes = {
  signUp: '2024-06-20T09:00:00',
  ready1: '2024-06-21T13:00:00',
  battle1: '2024-06-21T20:01:00',
  ready2: '2024-06-22T12:00:00',
  battle2: '2024-06-22T20:01:00',
  over: '2024-06-23T10:00:00',
} as const;

/** Somebody of the strongest clan comes to the hub during a phase; `prepare` runs once he is in the clan. */
export const enterSiege = (
  phase: keyof typeof siegeTimes,
  {
    isInClan = true,
    prepare,
    ...game
  }: GameOptions & { readonly isInClan?: boolean; readonly prepare?: (role: Role, server: Server) => void } = {},
): Promise<Player> =>
  enterHub({
    level: 100,
    allSystems: true,
    ...game,
    prepare(role, server) {
      server.world.clockOffset += new Date(siegeTimes[phase]).getTime() / 1000 - server.now();
      const [strongest = expect.fail()] = clans(server);
      if (isInClan) join(server, strongest.clan, role);
      prepare?.(role, server);
    },
  });

/** The next phase comes at once. */
export const nextSiegePhase = async (player: Player): Promise<void> => {
  player.client.fetch('siegeNextState', {});
  await player.run(600);
};
