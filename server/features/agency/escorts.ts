import type { ActivityHaven, HavenSlot } from '#generated/messages';
import { contest, haulier, wayLeft } from '../../../src/tables/agency';
import { bonusType } from '../../../src/vocabulary/constants/items';
import { MainTaskType } from '../../../src/vocabulary/constants/tasks';
import { luckAt } from '../../core/chance';
import { Appointments, midnightOf } from '../../core/clock';
import type { Server } from '../../core/server';
import { isNeighbour, type Player, type World } from '../../core/world';
import { cardOf } from '../../player/card';
import { watcher } from '../../player/hooks';
import { neighbours } from '../../player/neighbours';
import { type Gain, gainOfGoods, giveGains, merge } from '../../player/rewards';
import { noteDeed } from '../../player/tasks';
import {
  agencyNotes,
  drawGoods,
  emptySlot,
  findAgency,
  guestsOf,
  isReserved,
  lookAt,
  moment,
  openAgency,
  sideOf,
  tellAgency,
} from './agency';

const second = 1000;
/** Empty places are filled so often, in seconds. */
const fillEvery = 4 * 3600;
const historyLength = 30;
const fullProgress = 100;
/** Of track: as good as there. */
const arrived = 0.001;

const goodsOf = ({ tables }: Server, { itemId }: HavenSlot) => tables.find('Activities.201.resource', 'id', itemId);
const leftOf = (server: Server, slot: HavenSlot): number => wayLeft(slot.winner, slot.route, Number(goodsOf(server, slot)?.route));
const isMoving = ({ winner }: HavenSlot): boolean => winner !== haulier.nobody;

const tellGuests = (server: Server, owner: Player, guests: readonly Player[]): void => {
  const hearing = guests.filter(guest => guest !== owner && server.isOnline(guest.info.base.guid));
  const resource = findAgency(owner)?.resource ?? [];
  if (hearing.length) server.tellEach(hearing, 'updateRoomHavenInfo', { roomPlayerId: owner.info.base.guid, resource });
};

/** Agencies that are about to be told of, by their owners. */
const changed = new WeakSet<Player>();

/** Guards can be ordered about many times a second. On a slow line or phone others would fall behind: they hear of it once. */
const tellSoon = (server: Server, owner: Player): void => {
  if (changed.has(owner)) return;
  changed.add(owner);
  server.clock.later(() => {
    changed.delete(owner);
    tellAgency(server, owner);
    tellGuests(server, owner, [...guestsOf(server, owner.info.base.guid)]);
  }, second);
};

/** Tells everybody who looks at an agency, at once only who has changed it. */
export const tellChange = (server: Server, owner: Player, by = owner): void => {
  if (by === owner) tellAgency(server, owner);
  else if (guestsOf(server, owner.info.base.guid).has(by)) tellGuests(server, owner, [by]);
  tellSoon(server, owner);
};

/** The stronger side draws the goods from now on. */
const weigh = ({ tables }: Server, slot: HavenSlot): void => {
  const { defender, attacker } = slot;
  const isIdle = !defender.mouseAmount && !attacker.mouseAmount;
  const { winner, speed } = isIdle ? { winner: haulier.nobody, speed: 0 } : contest(tables.finders, defender, attacker);
  Object.assign(slot, { winner, velocity: String(speed) });
};

const isRaidedBy = (owner: Player, { info }: Player): boolean =>
  findAgency(owner)?.resource.some(({ attacker }) => attacker.playerId === info.base.guid) ?? false;

/** Whose agencies a player's guards were sent to, by his id. Some have come home since. */
const raids = new WeakMap<World, Map<string, Set<Player>>>();

const raidsOf = ({ world }: Server): Map<string, Set<Player>> => {
  const known = raids.get(world);
  if (known) return known;
  const found = new Map<string, Set<Player>>();
  raids.set(world, found);
  for (const owner of world.players.values())
    for (const { attacker } of findAgency(owner)?.resource ?? []) if (attacker.playerId) noteRaid(found, attacker.playerId, owner);
  return found;
};

const noteRaid = (known: Map<string, Set<Player>>, guid: string, owner: Player): void => {
  known.set(guid, (known.get(guid) ?? new Set()).add(owner));
};

/** Whoever else has guards of a player on his goods. */
export const raidedBy = (server: Server, player: Player): readonly Player[] => {
  const { guid } = player.info.base;
  const owners = [...(raidsOf(server).get(guid) ?? [])].filter(owner => isRaidedBy(owner, player));
  raidsOf(server).set(guid, new Set(owners));
  return owners;
};

/** Sets how many guards of a player work on some goods; 0 calls them home. */
export const station = (server: Server, owner: Player, slot: HavenSlot, player: Player, count: number): void => {
  if (count && player !== owner) noteRaid(raidsOf(server), player.info.base.guid, owner);
  const side = player === owner ? 'defender' : 'attacker';
  const agency = findAgency(player);
  if (agency) agency.restMouse += slot[side].mouseAmount - count;
  slot[side] = count ? sideOf(player, count) : sideOf();
  // The owner only hears of it in a second. Saved apart, the guards would be on the way for one of them and not for the other.
  for (const { info } of [owner, player]) server.world.players.touched.add(info.base.guid);
  weigh(server, slot);
};

/** Guards under way go as fast as they can by now, tired as they are and taught as they are. Answers whether that is news. */
const keepPace = (server: Server, { resource }: ActivityHaven): boolean => {
  const paces = () => resource.map(({ velocity }) => velocity).join();
  const before = paces();
  for (const slot of resource.filter(isMoving)) {
    for (const side of ['defender', 'attacker'] as const) {
      const { playerId, mouseAmount } = slot[side];
      const player = server.world.players.get(playerId);
      if (player && mouseAmount) slot[side] = sideOf(player, mouseAmount);
    }
    weigh(server, slot);
  }
  return paces() !== before;
};

/** Hands goods over at once to whoever has the agency open; everybody else finds them there. */
const pay = (server: Server, player: Player, gain: Gain, sourcePlayerId: string): void => {
  const { guid } = player.info.base;
  const notes = agencyNotes(player);
  if (!notes.visits || !server.isOnline(guid)) {
    notes.waiting = merge([...notes.waiting, gain]);
    return;
  }
  const { inserts: itemInserts } = giveGains(server, player, [gain]);
  const isObject = gain.type === bonusType.item;
  const amount = { bonusType: isObject ? '' : gain.type, bonusCount: isObject ? 0 : gain.count };
  server.tell(guid, 'activityGetItems', { itemInserts, ...amount, sourcePlayerId });
};

/** Goods taken from others please the spirits. */
const worship = ({ tables }: Server, { treasureData }: ActivityHaven): void => {
  tables.rows('Activities.201.cornucopia').forEach(({ progress }, level) => {
    const statue = treasureData[level];
    if (statue) statue.progress = Math.min(fullProgress, statue.progress + Number(progress));
  });
};

/** The goods are there: the winner has them, and all guards go home tired. */
const arrive = (server: Server, owner: Player, agency: ActivityHaven, place: number, time: number): void => {
  const slot = agency.resource[place];
  if (!slot) return;
  const raider = server.world.players.get(slot.attacker.playerId);
  const winner = slot.winner === haulier.owner ? owner : raider;
  const { itemId } = slot;
  const goods = goodsOf(server, slot);
  for (const [player, side] of [
    [owner, slot.defender],
    [raider, slot.attacker],
  ] as const) {
    const own = player && findAgency(player);
    if (!own) continue;
    own.restMouse += side.mouseAmount;
    if (isNeighbour(player)) continue;
    own.staminaConsumed += side.mouseAmount;
    server.clock.later(() => watchGuards(server, player), 0);
  }
  agency.resource[place] = emptySlot(slot.id);
  if (winner) {
    const { guid } = winner.info.base;
    agency.historyRecords.unshift({ playerId: guid, playerInfo: cardOf(winner), itemId, time: Math.floor(time) });
    agency.historyRecords.splice(historyLength);
  }
  if (winner && !isNeighbour(winner)) {
    const own = findAgency(winner);
    if (own && winner !== owner) worship(server, own);
    if (goods) pay(server, winner, gainOfGoods(server, goods.itemId, Number(goods.amonut)), owner.info.base.guid);
    noteDeed(server, winner, winner === owner ? MainTaskType.landGatherSelf : MainTaskType.landGatherOthers, 1);
  }
  if (!raider) return;
  tellAgency(server, raider);
  if (findAgency(raider)?.isAutoCollectionActivated) server.clock.later(() => employGuards(server, raider), 0);
};

/** New goods for empty places. Those of neighbours change wherever nobody works on them. */
const fill = (server: Server, owner: Player, agency: ActivityHaven, at: number): void => {
  const luck = luckAt(owner.info.base.guid, at);
  agency.resource = agency.resource.map(slot => {
    const goods = drawGoods(server, owner, luck, slot.id);
    return !slot.itemId || (isNeighbour(owner) && !isMoving(slot)) ? goods : slot;
  });
};

/** Nothing is left for whoever comes: everything was taken, or is on its way. */
const isBare = ({ resource }: ActivityHaven): boolean =>
  resource.some(({ itemId }) => !itemId) && resource.every(slot => !slot.itemId || isMoving(slot));

/** From the owner's second day on, a neighbour tries his luck with goods that lie about. */
const sendRaider = (server: Server, owner: Player, agency: ActivityHaven, at: number): void => {
  if (isNeighbour(owner) || midnightOf(at) === midnightOf(agencyNotes(owner).openedAt)) return;
  const luck = luckAt(owner.info.base.guid, -at);
  const raider = luck.pick(neighbours(server));
  const isFree = (slot: HavenSlot) => slot.itemId && !isMoving(slot) && !slot.isSpecialResource && !isReserved(server, owner, slot.id);
  const slot = luck.pick(agency.resource.filter(isFree));
  if (raider && slot && openAgency(server, raider).restMouse) station(server, owner, slot, raider, 1);
};

/** The steward sends a guard after everything that he may take, and that one guard can bring home. */
const sendGuards = (server: Server, owner: Player, agency: ActivityHaven): void => {
  if (!agency.isAutoCollectionActivated) return;
  for (const slot of agency.resource) {
    const { itemId, level } = goodsOf(server, slot) ?? {};
    const wish = agency.autoResourceCollection.find(one => one.itemId === Number(itemId));
    if (!agency.restMouse || slot.defender.mouseAmount || !wish || Number(level) > wish.itemLevel) continue;
    if (contest(server.tables.finders, sideOf(owner, 1), slot.attacker).winner === haulier.owner) station(server, owner, slot, owner, 1);
  }
};

/** When something happens next: goods arrive, places are filled, the steward's time is over, the guards have slept. */
const nextEvent = (server: Server, owner: Player, agency: ActivityHaven): number => {
  const { at } = agencyNotes(owner);
  const arrivals = agency.resource.filter(isMoving).map(slot => at + Math.max(0, leftOf(server, slot)) / Number(slot.velocity));
  const filling = (Math.floor(at / fillEvery) + 1) * fillEvery;
  return Math.min(filling, midnightOf(at, 1), agency.autoCollectionTime || Infinity, ...arrivals);
};

/** Time goes by, and nothing happens but that goods are on their way. A clock that was set back does not take them back with it. */
const pass = (owner: Player, { resource }: ActivityHaven, until: number): void => {
  const notes = agencyNotes(owner);
  const seconds = Math.max(0, until - notes.at);
  notes.at = until;
  for (const slot of resource) {
    const way = seconds * Number(slot.velocity);
    if (slot.winner === haulier.owner) slot.route -= way;
    else if (slot.winner === haulier.attacker) slot.route += way;
  }
};

const happen = (server: Server, owner: Player, agency: ActivityHaven, at: number): void => {
  agency.resource.forEach((slot, place) => {
    if (isMoving(slot) && leftOf(server, slot) < arrived) arrive(server, owner, agency, place, at);
  });
  if (at % fillEvery === 0) {
    fill(server, owner, agency, at);
    sendRaider(server, owner, agency, at);
  }
  if (agency.autoCollectionTime && agency.autoCollectionTime <= at)
    Object.assign(agency, { autoCollectionTime: 0, isAutoCollectionActivated: 0 });
  // At midnight the guards have slept, and adverts bring new goods again.
  if (at === midnightOf(at)) Object.assign(agency, { staminaConsumed: 0, watchedAdCount: 0 });
  keepPace(server, agency);
  sendGuards(server, owner, agency);
};

const arrivals = new Appointments();

/** Brings an agency to the present, and waits for what comes next. To be called before anybody looks at it, and after every order. */
export const watchAgency = (server: Server, owner: Player): ActivityHaven | undefined => {
  const agency = findAgency(owner);
  if (!agency) return undefined;
  const now = moment(server);
  let isNews = false;
  for (let next = nextEvent(server, owner, agency); next <= now; next = nextEvent(server, owner, agency)) {
    pass(owner, agency, next);
    happen(server, owner, agency, next);
    isNews = true;
  }
  pass(owner, agency, now);
  server.world.players.touched.add(owner.info.base.guid);
  // A few players with many guards could empty all neighbours within half an hour, and nobody else would find anything for hours.
  if (isNeighbour(owner) && isBare(agency)) {
    fill(server, owner, agency, now);
    isNews = true;
  }
  if (keepPace(server, agency) || isNews) tellChange(server, owner);
  // Where nobody works, and nobody lives, nothing has to be waited for.
  if (isNeighbour(owner) && !agency.resource.some(isMoving)) arrivals.cancel(owner);
  else
    arrivals.make(
      agency.resource.some(({ attacker }) => attacker.mouseAmount) ? server.clock : server.clockOf(owner),
      owner,
      () => watchAgency(server, owner),
      Math.ceil((nextEvent(server, owner, agency) - now) * second),
    );
  return agency;
};

/** The steward finds work for whoever is idle right now. */
export const employGuards = (server: Server, owner: Player): void => {
  const agency = watchAgency(server, owner);
  if (!agency) return;
  sendGuards(server, owner, agency);
  tellChange(server, owner);
  watchAgency(server, owner);
};

/** A player's own agency, and wherever else his guards are. To be called when they get stronger or weaker. */
export const watchGuards = (server: Server, player: Player): void => {
  for (const owner of [player, ...raidedBy(server, player)]) watchAgency(server, owner);
};

/** Nobody looks at an agency before he comes back. */
export const watchEscorts = watcher((server, player) => {
  lookAt(server, player, '');
  watchGuards(server, player);
});
