import { clansEachServer } from '../../../src/tables/siege';
import { CLAN_ROLE } from '../../../src/vocabulary/constants/systems';
import type { Server } from '../../core/server';
import { isNeighbour, type Player, shelf } from '../../core/world';
import { clans, freeNames, leaderOf, membersOf, serverOf, standingOf } from '../../player/clans';
import { catchUp, makeStrangers } from '../../player/neighbours';
import { pouchOf } from './pouch';
import { type City, type Defender, powerOf, siegeOf } from './siege';

/** Clans of the other server. Nothing but the siege knows them. */
interface Guest {
  readonly guid: string;
  readonly name: string;
  readonly flag: number;
  members: readonly string[];
}
const guestBook = shelf('siegeGuests', (): { list: readonly Guest[] } => ({ list: [] }));

/** So many come, however many clans there are here: whoever founded some without people would keep them away, and win. */
const guestClans = 9;
/** About as many as the clans here have, so that a place among all people is worth the same in every siege. */
const guestSize = 15;
const groupSize = 6;

/** Strangers fill the clans up, the strongest first, each where the fewest are. */
const recruit = (server: Server, guests: readonly Guest[]): void => {
  const missing = guests.reduce((sum, { members }) => sum + guestSize - members.length, 0);
  if (!missing) return;
  for (const { info } of makeStrangers(server, missing)) {
    const smallest = guests.reduce((one, other) => (other.members.length < one.members.length ? other : one));
    smallest.members = [...smallest.members, info.base.guid];
  }
};

/** All of them, with all their people; whoever is missing comes now. */
const inviteGuests = (server: Server): readonly Guest[] => {
  const guests = guestBook(server.world);
  const missing = guestClans - guests.list.length;
  if (missing > 0) {
    const names = freeNames(server).filter(name => !guests.list.some(guest => guest.name === name));
    const flags = server.tables.findAll('Clan.flag', 'type', '1');
    const invited = names.slice(-missing).map((name, place) => ({
      name,
      guid: String(server.world.nextNumber()),
      flag: Number(flags[place % flags.length]?.id),
      members: [],
    }));
    guests.list = [...guests.list, ...invited];
  }
  recruit(server, guests.list);
  return guests.list;
};

const peopleOf = (server: Server, { members }: Guest): readonly Player[] => members.flatMap(id => server.world.players.get(id) ?? []);
const sumOf = (players: readonly Player[]): number => players.reduce((sum, player) => sum + powerOf(player), 0);

interface Member {
  readonly guid: string;
  readonly role: number;
}
type Contender = Pick<City, 'guid' | 'name' | 'flag' | 'serverId' | 'leaderName'> & {
  readonly power: number;
  /** Only read once the lists are closed. */
  readonly members: () => readonly Member[];
};

/** The clans that take part, or would if the lists were closed now: the strongest first. */
export const contenders = (server: Server): readonly Contender[] => {
  const own = clans(server).map(({ clan, info: { guid, name, flag, combatPower } }): Contender => {
    const members = () => membersOf(server, clan).map(member => ({ guid: member.info.base.guid, role: standingOf(member).role }));
    const leaderName = leaderOf(server, clan)?.info.base.name ?? '';
    return { guid, name, flag, members, leaderName, serverId: serverOf(server, clan), power: Number(combatPower) };
  });
  const guests = inviteGuests(server).map((guest): Contender => {
    const { guid, name, flag, members } = guest;
    const players = peopleOf(server, guest);
    const [leader] = players;
    return {
      guid,
      name,
      flag,
      members: () => members.map((id, place) => ({ guid: id, role: place ? CLAN_ROLE.member : CLAN_ROLE.leader })),
      leaderName: leader?.info.base.name ?? '',
      serverId: leader?.serverId ?? 0,
      power: sumOf(players),
    };
  });
  const all = [...own, ...guests].sort((one, other) => other.power - one.power);
  return all.slice(0, clansEachServer * new Set(all.map(({ serverId }) => serverId)).size);
};

/** Whoever has paid since the siege began helps his clan, also when that was before it had a city. */
const hasPaid = (server: Server, guid: string): boolean => {
  const player = server.world.players.get(guid);
  return player !== undefined && !isNeighbour(player) && pouchOf(player).paidRound === siegeOf(server).round;
};

const makeDefender = (server: Server, { guid, role }: Member): Defender => ({
  guid,
  role,
  restedAt: 0,
  harm: 0,
  donations: 0,
  donated: 0,
  hasPaid: hasPaid(server, guid),
  guess: [],
  hasClaimed: { place: false, clan: false, guess: false },
  hasSeenResult: false,
});

/** Every clan gets a city, and they go in turn into their groups: an even number, since two together go on to the second battlefield. */
export const closeLists = (server: Server): void => {
  for (const guest of guestBook(server.world).list) for (const stranger of peopleOf(server, guest)) catchUp(server, stranger);
  const list = contenders(server);
  const groups = 2 * Math.ceil(list.length / (2 * groupSize));
  siegeOf(server).cities = list.map(({ guid, name, flag, serverId, leaderName, members }, place) => ({
    guid,
    name,
    flag,
    serverId,
    leaderName,
    defenders: members().map(member => makeDefender(server, member)),
    level: 1,
    battleLevel: 1,
    exp: 0,
    stage: 1,
    packet: 1 + (place % groups),
    harm: 0,
    defend: {},
    attack: {},
    burnsUntil: 0,
    firstRank: 0,
    score: 0,
  }));
};
