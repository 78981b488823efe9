import { taskType } from '../../src/vocabulary/constants/tasks';
import { Appointments, midnightOf } from '../core/clock';
import type { Server } from '../core/server';
import { type Player, shelf } from '../core/world';
import { isAhead, midnights, nextChange } from './calendar';
import { beginMember, clanOf } from './clans';
import { noteVisit } from './companions';
import { openActivities } from './festivals/course';
import { measureFestivals } from './festivals/progress';
import { renewActivities } from './festivals/taking';
import { sendLeftovers } from './leftovers';
import { dropOldLooks } from './looks';
import { dropOldMails } from './mails';
import { drawRewards } from './rewards';
import { todayOf, unlockSystems } from './systems';
import { amountsOf, beginClanTasks, claimDone } from './tasks';

const second = 1000;

/** Only members can claim what these pay. */
const endClanTasks = (server: Server, player: Player): void => {
  const done = claimDone(server, player, taskType.clan);
  const gains = done.flatMap(row => [...amountsOf(row), ...drawRewards(server, row.bonusesId)]);
  if (clanOf(server, player)) sendLeftovers(server, player, '帮派事务', gains);
};

/** What each new day brings back, and the pushes that tell of it. A feature with daily counters has a `newDay(…)` of its own. */
const renew = (server: Server, player: Player): void => {
  const { info } = player;
  const { base } = info;
  base.renameNum = Number(server.tables.settings('Player').changeNameCardLimit);
  server.tell(base.guid, 'playerAttrChanged', { key: 'renameNum', value: String(base.renameNum) });
  info.ad = [];
  server.tell(base.guid, 'adRefresh', { ad: [] });
  renewActivities(server, player);
  for (const renewFeature of server.features.newDays) renewFeature(server, player);
  beginMember(server, player, midnightOf(server.now()));
  endClanTasks(server, player);
  beginClanTasks(server, player);
};

/** The midnight that began the player's last day, in milliseconds. */
const notes = shelf('day', () => ({ begunAt: 0 }));
const nextDays = new Appointments();

/** Brings a player into the present day, now and at every midnight from then on. To be called whenever the clock was turned. */
export const watchDay = (server: Server, player: Player): void => {
  const today = todayOf(server);
  const midnight = second * today;
  const tomorrow = second * midnightOf(today, 1);
  const own = notes(player);
  // On a clock that was put right, what is over does not begin and end once more.
  if (!isAhead(server, midnights, { round: own.begunAt / second, state: 0 })) openActivities(server, player);
  if (own.begunAt < midnight) renew(server, player);
  else measureFestivals(server, player);
  // A clock that was set back gives no day twice, and one that was far ahead costs a single day.
  own.begunAt = Math.min(Math.max(own.begunAt, midnight), tomorrow);
  if (server.isOnline(player.info.base.guid)) {
    player.lastLogin = server.now();
    server.world.players.touched.add(player.info.base.guid);
    noteVisit(server, player);
  }
  unlockSystems(server, player);
  dropOldMails(server, player);
  dropOldLooks(server, player);
  nextDays.make(server.clockOf(player), player, () => watchDay(server, player), tomorrow + second - second * server.now());
};

/** At midnight one player's day begins after the other's. Whoever asks for something does not wait for his turn. */
export const beginDay = (server: Server, player: Player): void => {
  if (notes(player).begunAt < second * todayOf(server)) watchDay(server, player);
};

const changes = new Appointments();

/** Brings what all players share into the present, now and whenever something opens or ends. To be called before their own days. */
export const watchWorld = (server: Server): void => {
  for (const turn of server.features.newPhases) turn(server);
  for (const { goOn } of server.features.handouts) goOn(server);
  awaitChange(server);
};

/** Each feature turns by itself, so that players are heard in between. */
const awaitChange = (server: Server): void => {
  const turnAll = () => {
    for (const turn of server.features.newPhases) server.clock.later(() => turn(server), 0);
    awaitChange(server);
  };
  changes.make(server.clock, server.world, turnAll, (nextChange(server) - server.now()) * second);
};
