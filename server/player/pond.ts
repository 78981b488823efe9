import { MainTaskType } from '../../src/vocabulary/constants/tasks';
import { Appointments, minute } from '../core/clock';
import type { Server } from '../core/server';
import type { Player } from '../core/world';
import { noteDeed } from './tasks';

const upgrades = new Appointments();

/** Raises the pond once its time has come, now or later. To be called whenever that time changes. */
export const watchPond = (server: Server, player: Player): void => {
  const { base } = player.info;
  upgrades.cancel(player);
  if (!base.evolveFinishTime) return;
  const next = server.tables.find('Evolution.evolution', 'level', base.evolutionLevel + 1);
  // When the clock was set back since it began, it takes as long as a whole upgrade at most.
  base.evolveFinishTime = Math.min(base.evolveFinishTime, server.now() + minute * Number(next?.time ?? 0));
  const seconds = base.evolveFinishTime - server.now();
  if (seconds > 0) {
    upgrades.make(server.clock, player, () => watchPond(server, player), seconds * 1000);
    return;
  }
  base.evolutionLevel++;
  base.evolveFinishTime = 0;
  server.tell(base.guid, 'onEvolveFinish', { evolutionLevel: base.evolutionLevel, evolveFinishTime: 0 });
  noteDeed(server, player, MainTaskType.evolution);
};

/** Takes seconds off a running upgrade, as clan members do for each other. */
export const speedUpPond = (server: Server, player: Player, seconds: number): void => {
  const { base } = player.info;
  if (!base.evolveFinishTime) return;
  base.evolveFinishTime = Math.max(server.now(), base.evolveFinishTime - seconds);
  watchPond(server, player);
};
