import type { RequestName } from '#generated/messages';
import { isRequestName } from './core/check';
import type { Handler } from './core/handlers';
import type { Server } from './core/server';
import type { Player } from './core/world';

/** What goes on with the clock, whatever is asked: up to when something was worked out, how far goods have come, and who has helped at the pond. */
const clockwork = /\.(at|watchedAt|route|helpAt|evolveFinishTime|evolveHelpCount|evolveHelper|energyTimeSec)$/;
/** What is made when it is first asked for. */
const begun = /^(shelves\.\w+|info\.activityStates\.\d+)$/;

const isRecord = (value: unknown): value is object => typeof value === 'object' && value !== null;

export const changesOf = (before: unknown, after: unknown, path = ''): string[] => {
  if (isRecord(before) && isRecord(after))
    return [...new Set([...Object.keys(before), ...Object.keys(after)])].flatMap(name =>
      changesOf(Reflect.get(before, name), Reflect.get(after, name), path ? `${path}.${name}` : name),
    );
  const isMeant = before === after || clockwork.test(path) || (before === undefined && begun.test(path));
  return isMeant ? [] : [`${path} was ${JSON.stringify(before)} and is ${JSON.stringify(after)}`];
};

/** All that a player has, and all that features note of him. */
const write = ({ info, shelves }: Player): string => JSON.stringify({ info, shelves });

/** A refused request costs nothing: the test in which one does fails, and tells what went. */
export const watchRefusals = (server: Server): void => {
  const watch = <N extends RequestName>(name: N) => {
    const handler = server.handlers[name];
    if (!handler) return;
    const watched: Handler<N> = (context, request) => {
      const before = write(context.player);
      try {
        return handler(context, request);
      } catch (error) {
        const after = write(context.player);
        const changes = before === after ? [] : changesOf(JSON.parse(before), JSON.parse(after));
        const complain = () => {
          throw new Error(`"${name}" was refused (${error}), and changed something all the same:\n  ${changes.join('\n  ')}`);
        };
        // Whoever turns the clock hears of it; the session would keep it to itself.
        if (changes.length) server.clock.later(complain, 0);
        throw error;
      }
    };
    Object.assign(server.handlers, { [name]: watched });
  };
  for (const name of Object.keys(server.handlers)) if (isRequestName(name)) watch(name);
};
