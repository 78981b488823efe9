import { MainTaskType } from '../../src/vocabulary/constants/tasks';
import type { Server } from '../core/server';
import type { Tables } from '../core/tables';
import type { Player } from '../core/world';
import { refreshPower } from './attributes';
import { watchStamina } from './companions';
import { unlockSystems } from './systems';
import { noteDeed, openBreakTasks } from './tasks';

/** Experience that leads out of a level. */
export const expOf = (tables: Tables, level: number): number => {
  const rows = tables.rows('PlayerGrow.level');
  return Number(rows[Math.min(level, rows.length) - 1]?.exp ?? 0);
};

/** The highest level of a phase: where the next one begins. */
export const capOf = (tables: Tables, phase: number): number => {
  const rows = tables.rows('PlayerGrow.phase');
  return Number(rows[Math.min(phase, rows.length - 1)]?.level);
};

/** Everything that hangs on the level, after the player has been told of it. */
const afterLevels = (server: Server, player: Player): void => {
  noteDeed(server, player, MainTaskType.level);
  unlockSystems(server, player);
  watchStamina(server, player);
  refreshPower(server, player);
};

/** Adds experience, and levels up to the cap of the phase; there it gathers for the breakthrough. */
export const gainExp = (server: Server, player: Player, amount: number): void => {
  const { base } = player.info;
  const cap = capOf(server.tables, base.phase);
  const before = base.level;
  base.exp += amount;
  while (base.level < cap && base.exp >= expOf(server.tables, base.level)) {
    base.exp -= expOf(server.tables, base.level);
    base.level++;
  }
  // The breakthrough screen redraws on the second one, with the new level.
  if (base.level > before) server.tell(base.guid, 'playerLevelChanged', { newLevel: base.level });
  if (amount || base.level > before) server.tell(base.guid, 'playerAttrChanged', { key: 'exp', value: String(base.exp) });
  if (base.level > before) afterLevels(server, player);
};

/** Puts a player on a level, in the first phase that reaches it. */
export const setLevel = (server: Server, player: Player, level: number): void => {
  const { base } = player.info;
  const phases = server.tables.rows('PlayerGrow.phase');
  base.phase = Number(phases.find(({ id }) => capOf(server.tables, Number(id)) >= level)?.id ?? phases.length);
  base.level = level;
  base.exp = 0;
  openBreakTasks(server, player);
  afterLevels(server, player);
};
