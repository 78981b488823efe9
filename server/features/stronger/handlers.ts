import { handlers, refuse } from '../../core/handlers';
import type { Server } from '../../core/server';
import { shelf } from '../../core/world';

const praised = shelf('stronger', (): { readonly ids: number[] } => ({ ids: [] }));

/** By the build: how many have praised it, wherever they are now. */
const worldNotes = shelf('stronger', (): { praises?: Record<number, number> } => ({}));

const praisesOf = ({ world }: Server): Record<number, number> => {
  const own = worldNotes(world);
  if (own.praises) return own.praises;
  own.praises = {};
  for (const id of [...world.players.values()].flatMap(player => praised(player).ids)) own.praises[id] = (own.praises[id] ?? 0) + 1;
  return own.praises;
};

const buildsOf = ({ tables }: Server): readonly number[] => tables.rows('stronger.list').map(({ id }) => Number(id));

export const stronger = handlers({
  /** Praises one of the builds, once for each player; 0 only asks who praised what. */
  strongerPraise({ server, player }, { praise }) {
    const builds = buildsOf(server);
    const own = praised(player).ids;
    const praises = praisesOf(server);
    if (praise) {
      if (!builds.includes(praise) || own.includes(praise)) refuse('param_error');
      own.push(praise);
      praises[praise] = (praises[praise] ?? 0) + 1;
    }
    return {
      praise: builds.map(id => (own.includes(id) ? 1 : 0)),
      data: builds.map(id => praises[id] ?? 0),
    };
  },
});
