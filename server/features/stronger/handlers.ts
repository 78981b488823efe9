import { handlers, refuse } from '../../core/handlers';
import type { Server } from '../../core/server';
import { shelf } from '../../core/world';

const praised = shelf('stronger', (): { readonly ids: number[] } => ({ ids: [] }));

const buildsOf = ({ tables }: Server): readonly number[] => tables.rows('stronger.list').map(({ id }) => Number(id));

export const stronger = handlers({
  /** Praises one of the builds, once for each player; 0 only asks who praised what. */
  strongerPraise({ server, player }, { praise }) {
    const builds = buildsOf(server);
    const own = praised(player).ids;
    if (praise) {
      if (!builds.includes(praise) || own.includes(praise)) refuse('param_error');
      own.push(praise);
    }
    const everybody = [...server.world.players.values()].flatMap(other => praised(other).ids);
    return {
      praise: builds.map(id => (own.includes(id) ? 1 : 0)),
      data: builds.map(id => everybody.filter(other => other === id).length),
    };
  },
});
