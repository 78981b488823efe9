import type { ActivityHaven, HavenSide, HavenSlot } from '#generated/messages';
import { haulier } from '../../../src/tables/agency';
import { upsert } from '../../../src/tables/find';
import { ACTIVITY_ID, SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { type Chance, luckAt } from '../../core/chance';
import type { Server } from '../../core/server';
import { isNeighbour, type Player, shelf, type World } from '../../core/world';
import { activityOf, putActivity, tellActivity } from '../../player/activities';
import { opener } from '../../player/hooks';
import type { Gain } from '../../player/rewards';
import { isUnlocked } from '../../player/systems';

const places = 6;
/** Track that guards of a newcomer walk in a minute. */
const nearHome = 60;
/** 镖旗 of level 2: enough for the second guard. */
const flagsForHiring = '302';

/** What is known of somebody's agency beside the record that the client sees. */
export const agencyNotes = shelf('agency', () => ({
  openedAt: 0,
  /** The moment that its record shows, in seconds. */
  at: 0,
  /** What has arrived since the owner last looked in. */
  waiting: [] as Gain[],
  /** Whose agency the owner looks at; nobody's while the screen is closed. */
  visits: '',
}));

/** Who looks at an agency, by its owner's id. */
const guests = new WeakMap<World, Map<string, Set<Player>>>();
export const guestsOf = ({ world }: Server, guid: string): Set<Player> =>
  upsert(
    upsert(guests, world, () => new Map<string, Set<Player>>()),
    guid,
    () => new Set<Player>(),
  );

/** Somebody looks at the agency of who has that id from now on; at none with ''. */
export const lookAt = (server: Server, guest: Player, guid: string): void => {
  const notes = agencyNotes(guest);
  guestsOf(server, notes.visits).delete(guest);
  notes.visits = guid;
  if (guid) guestsOf(server, guid).add(guest);
};

export const findAgency = (player: Player): ActivityHaven | undefined => activityOf(player, ACTIVITY_ID.HAVEN)?.activityHaven;

/** In seconds, with fractions: goods arrive in the middle of one. */
export const moment = ({ clock, world }: Server): number => clock.now() / 1000 + world.clockOffset;

/** A player's guards on some goods; without a player nobody's. */
export const sideOf = (player?: Player, mouseAmount = 0): HavenSide => {
  const { staminaConsumed = 0, extStaminaAdd = 0, trainLevel = 0, totalMouse = 0 } = (player && findAgency(player)) ?? {};
  const { guid = '', name = '' } = player?.info.base ?? {};
  return { playerId: guid, name, mouseAmount, staminaConsumed, extStaminaAdd, trainLevel, totalMouse };
};

export const emptySlot = (slot: number): HavenSlot => ({
  id: slot,
  itemId: 0,
  route: 0,
  velocity: '0',
  winner: haulier.nobody,
  isSpecialResource: 0,
  attacker: sideOf(),
  defender: sideOf(),
});

const firstGuards = ({ tables }: Server): number => Number(tables.finders.getActivityXml(ACTIVITY_ID.HAVEN)?.initialAmount);

/** Until the second guard is hired, the first place is kept for what he costs: nothing else brings a newcomer enough of it. */
export const isReserved = (server: Server, owner: Player, slot: number): boolean =>
  slot === 1 && !isNeighbour(owner) && (findAgency(owner)?.totalMouse ?? 0) <= firstGuards(server);

/** New goods in the middle of their track; the better, the rarer. */
export const drawGoods = (server: Server, owner: Player, luck: Chance, slot: number): HavenSlot => {
  const rows = server.tables.rows('Activities.201.resource');
  const lucky = luck.weighted(rows, ({ level }) => (6 - Number(level)) ** 2);
  const row = isReserved(server, owner, slot) ? rows.find(one => one.id === flagsForHiring) : lucky;
  return { ...emptySlot(slot), itemId: Number(row?.id), route: Number(row?.route) / 2 };
};

export const tellAgency = (server: Server, player: Player): void => tellActivity(server, player, ACTIVITY_ID.HAVEN);

/**
 * Opens somebody's agency, unless it is open. A newcomer's first goods lie right before the gate; at a neighbour's, those of the first
 * track are almost out in the street, for whoever comes by first.
 */
export const openAgency = (server: Server, player: Player): ActivityHaven => {
  const known = findAgency(player);
  if (known) return known;
  const at = moment(server);
  const luck = luckAt(player.info.base.guid, Math.floor(at));
  const guards = firstGuards(server);
  const resource = Array.from({ length: places }, (_, place) => drawGoods(server, player, luck, place + 1));
  const [first] = resource;
  if (!isNeighbour(player)) for (const slot of resource) slot.route = nearHome;
  else if (first) first.route = 2 * first.route - nearHome;
  const agency: ActivityHaven = {
    resource,
    restMouse: guards,
    totalMouse: guards,
    trainLevel: 0,
    staminaConsumed: 0,
    extStaminaAdd: 0,
    isAutoCollectionActivated: 0,
    autoCollectionTime: 0,
    startTrial: 0,
    autoResourceCollection: [],
    watchedAdCount: 0,
    randomPlayers: '',
    specialPlayers: '',
    randomPlayersRefreshTime: 0,
    historyRecords: [],
    treasureData: server.tables.rows('Activities.201.cornucopia').map(() => ({ progress: 0, state: 0 })),
  };
  Object.assign(agencyNotes(player), { openedAt: at, at });
  putActivity(server, player, ACTIVITY_ID.HAVEN, { activityHaven: agency });
  return agency;
};

export const openOwnAgency = opener((server, player) => {
  if (isUnlocked(player, SYSYTEM_ID.haven)) openAgency(server, player);
});
