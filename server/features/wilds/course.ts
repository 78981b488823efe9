import { ofAge } from '../../../src/tables/ages';
import { spanOf } from '../../../src/tables/bands';
import { CLAN_ROLE } from '../../../src/vocabulary/constants/systems';
import { ConquestState } from '../../../src/vocabulary/enums';
import { midnightOf, minute } from '../../core/clock';
import type { Server } from '../../core/server';
import { isNeighbour, type Player, shelf } from '../../core/world';
import { phaseOf, timeOf } from '../../player/calendar';
import { cardOf } from '../../player/card';
import { type Clan, clanOf, clans, findClan, serverOf, standingOf, winFlag } from '../../player/clans';
import { course } from '../../player/course';
import { opener } from '../../player/hooks';
import { sendLetter, sendMail } from '../../player/mails';
import { luckOf, strongest } from '../../player/neighbours';
import { listInPalace } from '../../player/palaces';
import { drawGains, merge, writeGains } from '../../player/rewards';
import { serverDay } from '../../player/systems';
import { wildsDays } from './calendar';
import {
  bookDefeat,
  type Entrant,
  entrantOf,
  freshWilds,
  isEnrolled,
  ownClanPlace,
  taskStatus,
  type Winners,
  wildsBoard,
  wildsClans,
  wildsOf,
  wildsPlaceOf,
  wildsTasks,
} from './conquest';

/** Of the event before. */
const honours = shelf('wildsWinners', (): { last: Winners } => ({ last: {} }));
export const lastWinners = ({ world }: Server): Winners => honours(world).last;

/** The wilds are no system of their own: they only ask for a level. */
export const openWilds = opener((server, { info }) => {
  if (info.conquestOpen || info.base.level < Number(server.tables.settings('Conquest').needLevel)) return;
  info.conquestOpen = true;
  server.tell(info.base.guid, 'onConquestOpen', { isOpen: true });
});

// Prizes

interface Band {
  readonly min: string;
  readonly max: string;
  readonly openDays: string;
}
/** What a column of the prizes says for a place, by the age of the server. */
const prizeIn = <R extends Band>(server: Server, player: Player, rows: readonly R[], place: number, column: keyof R): string => {
  const row = spanOf(rows, place);
  return row ? ofAge(serverDay(player, server), row.openDays, String(row[column])) : '0';
};

/** Of the places of a clan's members: its leader, its elite and above, and everybody else. */
const shareOf = (role: number): number => (role === CLAN_ROLE.leader ? 0 : role >= CLAN_ROLE.elite ? 1 : 2);

/** What waits for somebody when the battle is over: his place, and the reward for it. Undefined without a place, and once it was taken. */
export const prizeOf = (
  server: Server,
  player: Player,
  kind: keyof Entrant['hasClaimed'],
  ranked?: ReturnType<typeof wildsClans>,
): { readonly place: number; readonly bonusesId: string } | undefined => {
  const { role, hasClaimed } = entrantOf(server, player);
  const place = kind === 'clan' ? ownClanPlace(server, player, ranked) : wildsPlaceOf(server, player);
  if (place < 1 || hasClaimed[kind]) return undefined;
  const { tables } = server;
  const bonusesId =
    kind === 'clan'
      ? prizeIn(server, player, tables.rows('Conquest.gRanking'), place, 'bonusesID').split(',')[shareOf(role)]
      : prizeIn(server, player, tables.rows('Conquest.pRanking'), place, 'bonusesID');
  return { place, bonusesId: bonusesId ?? '0' };
};

// The course of an event

/** Places on the field, beside the players. */
const waiting = 39;

/** Enrols a player, and answers his place. */
export const enrol = (server: Server, player: Player): number => {
  const place = strongest.placeOf(server, player)?.rank ?? -1;
  entrantOf(server, player).rank = place;
  return place;
};

/** So many of the strongest neighbours who have not enrolled yet do so. */
export const enrolNeighbours = (server: Server, count: number): readonly Player[] => {
  const coming = strongest
    .list(server)
    .filter(({ player }) => isNeighbour(player) && !isEnrolled(entrantOf(server, player)))
    .slice(0, count);
  for (const { player, rank } of coming) {
    entrantOf(server, player).rank = rank;
    takeSide(server, player);
  }
  return coming.map(({ player }) => player);
};

const takeSide = (server: Server, player: Player): void => {
  const clanId = clanOf(server, player)?.info.guid ?? '';
  Object.assign(entrantOf(server, player), { clanId, role: standingOf(player).role });
};

const enrolled = (server: Server): readonly Player[] => {
  const { entrants } = wildsOf(server);
  return Object.entries(entrants).flatMap(([guid, entrant]) => (isEnrolled(entrant) ? (server.world.players.get(guid) ?? []) : []));
};

/** From now on nobody changes sides. */
const closeLists = (server: Server): void => {
  // In a young world nobody may have looked for a clan yet.
  clans(server);
  for (const player of enrolled(server)) takeSide(server, player);
  enrolNeighbours(server, waiting);
};

/** What a monster can bear. */
const life = 100;

/** What a neighbour does in a minute that nobody watches: the better his band, the fewer blows each monster takes. */
const fightMinute = (server: Server, neighbour: Player, at: number): void => {
  const entrant = entrantOf(server, neighbour);
  const luck = luckOf(neighbour, at);
  const band = server.tables.finders.getConquestRankingByRange(entrant.rank);
  const [damage = '1'] = (band && 'damagePVE' in band ? band.damagePVE : '').split(';');
  const usual = minute / (Math.ceil(life / Number(damage)) * Number(server.tables.settings('Conquest').attackCD));
  const [common] = server.tables.rows('Conquest.monster');
  const beaten = Math.round(usual * (0.5 + luck.next()));
  for (let count = 0; count < beaten; count++) bookDefeat(server, neighbour, Number(common?.integral));
  // Somewhere on the way he fell himself.
  entrant.streakKill = luck.between(0, beaten);
};

/** The neighbours' battle, never beyond the present: a clock may have been set back. What they do before somebody's eyes they do on the field. */
const liveOn = (server: Server, until: number): void => {
  const wilds = wildsOf(server);
  const start = timeOf(server, wildsDays, wilds.round, ConquestState.BATTLE);
  const minutes = Math.floor((Math.min(until, server.now()) - start - wilds.watchedSeconds) / minute);
  if (wilds.state !== ConquestState.BATTLE || wilds.livedMinutes >= minutes) return;
  const fighting = enrolled(server).filter(isNeighbour);
  for (; wilds.livedMinutes < minutes; wilds.livedMinutes++) {
    for (const neighbour of fighting) fightMinute(server, neighbour, wilds.round + wilds.livedMinutes);
  }
};

const bestClan = (server: Server): Clan | undefined => findClan(server, wildsClans(server)[0]?.clanId ?? '');

const winnersOf = (server: Server): Winners => {
  const clan = bestClan(server);
  const [best] = wildsBoard.list(server);
  return {
    ...(clan && { clan: { clanId: clan.info.guid, name: clan.info.name, flag: clan.info.flag, serverId: serverOf(server, clan) } }),
    ...(best && { player: cardOf(best.player) }),
  };
};

/** The places stand: whoever comes first moves into a palace, and the first clan flies the flag of the wilds. */
const endBattle = (server: Server): void => {
  wildsBoard.forget(server);
  const [best] = wildsBoard.list(server);
  const clan = bestClan(server);
  if (!best) return;
  const { tables } = server;
  const palace = Number(prizeIn(server, best.player, tables.rows('Conquest.pRanking'), 1, 'palace'));
  const flag = Number(prizeIn(server, best.player, tables.rows('Conquest.gRanking'), 1, 'flag'));
  if (palace) listInPalace(server, best.player, palace);
  if (clan && flag) winFlag(server, clan, flag);
};

/** The rewards of tasks that were done and not claimed. */
const doneTasks = (server: Server, player: Player): string[] =>
  wildsTasks(server, entrantOf(server, player))
    .filter(({ status }) => status === taskStatus.done)
    .flatMap(({ taskId }) => server.tables.find('Conquest.task', 'id', taskId)?.bonusesId ?? []);

const letters = [
  ['clan', 'wildsClan'],
  ['player', 'wildsPlayer'],
] as const;

/** Whatever was not taken goes out by mail. */
const payOut = (server: Server): void => {
  const { name, mailTitle, mailContent } = server.tables.settings('Conquest');
  const letter = { title: mailTitle, senderName: name, content: mailContent.replaceAll('<br/>', '\n') };
  const ranked = wildsClans(server);
  for (const player of enrolled(server).filter(one => !isNeighbour(one))) {
    const { basket } = entrantOf(server, player);
    const gains = [...basket.splice(0), ...doneTasks(server, player)].flatMap(id => drawGains(server, id));
    if (gains.length) sendMail(server, player, { ...letter, attaches: writeGains(merge(gains)) });
    for (const [kind, id] of letters) {
      const prize = prizeOf(server, player, kind, ranked);
      if (prize) sendLetter(server, player, id, { word: String(prize.place), attaches: writeGains(drawGains(server, prize.bonusesId)) });
    }
  }
  honours(server.world).last = winnersOf(server);
  wildsBoard.forget(server);
};

/** What the client is told of the event's times. It takes the battle to be on the day after the first. */
export const wildsTimes = (server: Server) => {
  const { state, until, round } = phaseOf(server, wildsDays);
  const battleDay = midnightOf(timeOf(server, wildsDays, round, ConquestState.BATTLE));
  const endTime = timeOf(server, wildsDays, round, ConquestState.CLOSE) - 1;
  return { phase: state, nextPhaseTime: until, startTime: midnightOf(battleDay - 1), endTime };
};

export const turnWilds = course(wildsDays, {
  notesOf: wildsOf,
  mayCome: ({ info }) => info.conquestOpen,
  fresh: freshWilds,
  begin: { [ConquestState.LOCK]: closeLists, [ConquestState.OVER]: endBattle, [ConquestState.CLOSE]: payOut },
  liveOn,
  tell: (server, players) => server.tellEach(players, 'onConquestPhaseChange', wildsTimes(server)),
});
