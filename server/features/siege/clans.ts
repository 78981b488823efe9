import { clansEachServer } from '../../../src/tables/siege';
import { CLAN_ROLE } from '../../../src/vocabulary/constants/systems';
import type { Server } from '../../core/server';
import { isNeighbour, type Player, shelf } from '../../core/world';
import { clans, leaderOf, membersOf, serverOf, standingOf } from '../../player/clans';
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

/** At least so many clans fight; more only when there are more of the players' own. */
const usualClans = 12;
/** Few people at first, but strong ones. */
const guestSize = { least: 5, most: 15 } as const;
const groupSize = 6;

/** So many of them; whoever is missing comes now. */
const inviteGuests = (server: Server, count: number): readonly Guest[] => {
  const guests = guestBook(server.world);
  const missing = count - guests.list.length;
  if (missing > 0) {
    const taken = new Set([...clans(server).map(({ info }) => info.name), ...guests.list.map(({ name }) => name)]);
    const names = server.tables.findAll('Server.name', 'kind', 'clan').filter(({ name }) => !taken.has(name));
    const flags = server.tables.findAll('Clan.flag', 'type', '1');
    const strangers = makeStrangers(server, missing * guestSize.least);
    const invited = names.slice(-missing).map(({ name }, place) => ({
      name,
      guid: String(server.world.nextNumber()),
      flag: Number(flags[place % flags.length]?.id),
      members: strangers.filter((_, rank) => rank % missing === place).map(({ info }) => info.base.guid),
    }));
    guests.list = [...guests.list, ...invited];
  }
  return guests.list.slice(0, Math.max(0, count));
};

const peopleOf = (server: Server, { members }: Guest): readonly Player[] =>
  members.flatMap(id => server.world.players.get(id) ?? []).map(player => catchUp(server, player));
const sumOf = (players: readonly Player[]): number => players.reduce((sum, player) => sum + powerOf(player), 0);

/** Guests who have fallen behind take in others until they are nearly as strong as the middle one of the clans here. */
const parity = 0.9;

const recruit = (server: Server): void => {
  const own = clans(server);
  const power = parity * Number(own[Math.floor(own.length / 2)]?.info.combatPower);
  for (const guest of inviteGuests(server, usualClans - own.length)) {
    while (guest.members.length < guestSize.most && sumOf(peopleOf(server, guest)) < power) {
      const [stranger] = makeStrangers(server, 1);
      if (!stranger) return;
      guest.members = [...guest.members, stranger.info.base.guid];
    }
  }
};

type Contender = Pick<City, 'guid' | 'name' | 'flag' | 'serverId' | 'leaderName'> & {
  readonly members: readonly { readonly guid: string; readonly role: number }[];
  readonly power: number;
};

/** The clans that take part, or would if the lists were closed now: the strongest first. */
export const contenders = (server: Server): readonly Contender[] => {
  const own = clans(server).map(({ clan, info: { guid, name, flag, combatPower } }): Contender => {
    const members = membersOf(server, clan).map(member => ({ guid: member.info.base.guid, role: standingOf(member).role }));
    const leaderName = leaderOf(server, clan)?.info.base.name ?? '';
    return { guid, name, flag, members, leaderName, serverId: serverOf(server, clan), power: Number(combatPower) };
  });
  const guests = inviteGuests(server, usualClans - own.length).map((guest): Contender => {
    const { guid, name, flag, members } = guest;
    const players = peopleOf(server, guest);
    const [leader] = players;
    return {
      guid,
      name,
      flag,
      members: members.map((id, place) => ({ guid: id, role: place ? CLAN_ROLE.member : CLAN_ROLE.leader })),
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

const makeDefender = (server: Server, { guid, role }: Contender['members'][number]): Defender => ({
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

/** Every clan gets a city, and they go in turn into their groups. */
export const closeLists = (server: Server): void => {
  recruit(server);
  const list = contenders(server);
  const groups = Math.ceil(list.length / groupSize);
  siegeOf(server).cities = list.map(({ guid, name, flag, serverId, leaderName, members }, place) => ({
    guid,
    name,
    flag,
    serverId,
    leaderName,
    defenders: members.map(member => makeDefender(server, member)),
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
