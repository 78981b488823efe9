import { upsert } from '../../../src/tables/find';
import { handlers, refuse } from '../../core/handlers';
import type { Server } from '../../core/server';
import { shelf, type World } from '../../core/world';

const praised = shelf('stronger', (): { readonly ids: number[] } => ({ ids: [] }));

/** How often each build was praised. To ask everybody takes long: it is counted once, and then goes on. */
const totals = new WeakMap<World, Map<number, number>>();
const totalsOf = ({ world }: Server): Map<number, number> =>
  upsert(totals, world, () => {
    const counted = new Map<number, number>();
    for (const player of world.players.values()) for (const id of praised(player).ids) counted.set(id, (counted.get(id) ?? 0) + 1);
    return counted;
  });

const buildsOf = ({ tables }: Server): readonly number[] => tables.rows('stronger.list').map(({ id }) => Number(id));

export const stronger = handlers({
  /** Praises one of the builds, once for each player; 0 only asks who praised what. */
  strongerPraise({ server, player }, { praise }) {
    const builds = buildsOf(server);
    const own = praised(player).ids;
    const counts = totalsOf(server);
    if (praise) {
      if (!builds.includes(praise) || own.includes(praise)) refuse('param_error');
      own.push(praise);
      counts.set(praise, (counts.get(praise) ?? 0) + 1);
    }
    return {
      praise: builds.map(id => (own.includes(id) ? 1 : 0)),
      data: builds.map(id => counts.get(id) ?? 0),
    };
  },
});
