import type { ClanSoloInfo } from '#generated/messages';
import { isWithin } from '../../../src/tables/ranges';
import { Chance } from '../../core/chance';
import { hour, midnightOf } from '../../core/clock';
import type { Server } from '../../core/server';
import { isNeighbour, type Player } from '../../core/world';
import { phaseOf, timeOf } from '../../player/calendar';
import { clans, findClan, serverOf, tellClan } from '../../player/clans';
import { course } from '../../player/course';
import { handout, playersId } from '../../player/handouts';
import { sendLeftovers } from '../../player/leftovers';
import { sendLetter, sendMail } from '../../player/mails';
import { catchUp, luckOf } from '../../player/neighbours';
import { listInPalace } from '../../player/palaces';
import { drawGains, writeGains } from '../../player/rewards';
import { soloDays, soloState } from './calendar';
import { unclaimed } from './claims';
import { endRun } from './run';
import {
  bookWin,
  contestOf,
  fighterOf,
  freshContest,
  logRaid,
  type Placed,
  placeIn,
  soloPlayers,
  soloTeams,
  type Team,
  teamOf,
  watchSoloStamina,
  worthOf,
} from './solo';

// What the neighbours do

const isPlayers = (server: Server, { members }: Team): boolean =>
  members.some(id => {
    const player = server.world.players.get(id);
    return player && !isNeighbour(player);
  });

/** Hours of the day. At some of them somebody comes to each clan in which players are. */
const awake = { from: 8, until: 23, visits: [10, 15, 20] } as const;
const runsAnHour = 0.3;
const mostWins = 5;

const raid = (server: Server, neighbour: Player, target: Team, at: number, sparesPlayers = false): void => {
  const wins = luckOf(neighbour, at + 1).between(1, mostWins);
  let loss = 0;
  for (let won = 0; won < wins; won++) {
    const { points } = worthOf(server, neighbour.info.base.level, won);
    loss += bookWin(server, neighbour, target, points, sparesPlayers);
  }
  const own = teamOf(server, neighbour);
  if (own) own.fightCount++;
  fighterOf(server, neighbour).fightCount++;
  if (!sparesPlayers) logRaid(server, neighbour, target, wins, loss, at);
};

const neighboursIn = (server: Server, { members }: Team): readonly Player[] =>
  members
    .flatMap(id => server.world.players.get(id) ?? [])
    .filter(isNeighbour)
    .map(one => catchUp(server, one));

const spendHour = (server: Server, at: number): void => {
  const now = new Date(at * 1000).getHours();
  if (now < awake.from || now >= awake.until) return;
  const { teams } = contestOf(server);
  const living = teams.map(team => ({ team, own: neighboursIn(server, team) }));
  const quiet = teams.filter(team => !isPlayers(server, team));
  for (const { team, own } of living) {
    const targets = quiet.filter(other => other !== team);
    // With a player in each clan they fight on, or nobody would stand before the players: only neighbours lose by it.
    const sparesPlayers = !targets.length;
    if (sparesPlayers) targets.push(...teams.filter(other => other !== team));
    for (const neighbour of own) {
      const luck = luckOf(neighbour, at);
      const target = luck.next() < runsAnHour ? luck.pick(targets) : undefined;
      if (target) raid(server, neighbour, target, at, sparesPlayers);
    }
  }
  if (!awake.visits.some(visit => visit === now)) return;
  for (const target of teams.filter(team => isPlayers(server, team))) {
    const visitors = living.flatMap(({ team, own }) => (team === target ? [] : own));
    const visitor = new Chance(at ^ Number(target.clanId)).pick(visitors);
    if (visitor) raid(server, visitor, target, at);
  }
};

/** The neighbours fight every hour from the first on. */
const liveOn = (server: Server, until: number): void => {
  const contest = contestOf(server);
  if (contest.state !== soloState.fight) return;
  const end = timeOf(server, soloDays, contest.round, soloState.results);
  contest.livedUntil ||= timeOf(server, soloDays, contest.round, soloState.fight);
  for (; contest.livedUntil <= until && contest.livedUntil < end; contest.livedUntil += hour) spendHour(server, contest.livedUntil);
};

// The course of a round

/** Who has too few members stays away. */
const closeLists = (server: Server): void => {
  const least = Number(server.tables.settings('ClanSolo').numberLimit);
  contestOf(server).teams = clans(server)
    .map(({ clan }) => clan)
    .filter(({ members }) => members.length >= least)
    .map(clan => ({
      clanId: clan.info.guid,
      name: clan.info.name,
      flag: clan.info.flag,
      serverId: serverOf(server, clan),
      members: [...clan.members],
      score: 0,
      fightCount: 0,
    }));
};

/** The players who take part: on the lists, and of the level. */
const participants = (server: Server): readonly Player[] =>
  contestOf(server)
    .teams.flatMap(({ members }) => members)
    .flatMap(id => server.world.players.get(id) ?? [])
    .filter(player => !isNeighbour(player) && player.info.clanSoloOpen?.isOpen);

/** The reward rows that hold for a round, the best place first: the older the server, the better. */
const rewardRows = (server: Server, round: number) => {
  const begun = timeOf(server, soloDays, round, soloState.fight);
  const opened = midnightOf(server.world.openedAt);
  const age = Math.max(1, Math.ceil((begun - opened) / (24 * hour)));
  return server.tables.rows('ClanSolo.rank').filter(({ serverDay }) => Number(serverDay) <= age);
};

/** What a place brings, by the column of its band. */
const rewardOf = (server: Server, place: number, kind: 'player' | 'clan'): string => {
  const bands = server.tables.rows('ClanSolo.ranking');
  const index = bands.findIndex(row => isWithin(row[`${kind}Ranking`], place));
  return rewardRows(server, contestOf(server).round)[index]?.[`${kind}BonusesId`] ?? '0';
};

export const playerReward = (server: Server, player: Player): string => {
  const place = placeIn(soloPlayers(server), player);
  return place > 0 ? rewardOf(server, place, 'player') : '0';
};

const sendPrize = (server: Server, player: Player, kind: 'player' | 'clan', place: number, score: number): void => {
  const bonusesId = place > 0 ? rewardOf(server, place, kind) : '0';
  if (bonusesId === '0') return;
  const {
    name,
    [`${kind}RankMailTitle` as const]: title,
    [`${kind}RankMailContent` as const]: content,
  } = server.tables.settings('ClanSolo');
  const text = content.replace('{0}', String(place)).replace('{1}', String(score));
  sendMail(server, player, { title, senderName: name, content: text, attaches: writeGains(drawGains(server, bonusesId)) });
};

/** The best players move into a palace. */
const awardTitles = (server: Server): void => {
  const players = soloPlayers(server);
  const { palaceId1, palaceId2, palaceId3 } = rewardRows(server, contestOf(server).round)[0] ?? {};
  for (const [place, palaceId] of [palaceId1, palaceId2, palaceId3].map(Number).entries())
    if (palaceId && players[place]) listInPalace(server, players[place].one, palaceId);
};

/** The best clan rises by a title, the last one falls by one. */
const moveTitles = (server: Server, teams: readonly Placed<Team>[]): void => {
  const highest = server.tables.rows('Clan.phase').length;
  const move = (team: Team | undefined, by: number) => {
    const clan = team && findClan(server, team.clanId);
    if (!clan) return;
    clan.info.phase = Math.max(1, Math.min(highest, clan.info.phase + by));
    clan.info.highestPhase = Math.max(clan.info.highestPhase, clan.info.phase);
    tellClan(server, clan);
  };
  move(teams[0]?.one, 1);
  if (teams.length > 1) move(teams.at(-1)?.one, -1);
};

/** What was not claimed goes out by mail, and what the clans have won. */
const settle = (server: Server): void => {
  const teams = soloTeams(server);
  const places = new Map(soloPlayers(server).map(({ one, rank }) => [one, rank]));
  for (const player of participants(server)) {
    const { score, hasClaimed } = fighterOf(server, player);
    if (!hasClaimed) sendPrize(server, player, 'player', places.get(player) ?? 0, score);
    const team = teamOf(server, player);
    if (team) sendPrize(server, player, 'clan', placeIn(teams, team), team.score);
    sendLeftovers(server, player, server.tables.settings('ClanSolo').name, unclaimed(server, player));
  }
  moveTitles(server, teams);
};

/** The letter of challenge that everybody gets who fights. */
export const soloChallenges = handout('soloChallenges', (server, player) => {
  sendLetter(server, player, 'clanSolo');
  watchSoloStamina(server, player);
});

/**
 * When the round begins and ends. It never begins before the server did, whose first day has the first rewards;
 * one that was over by then keeps its own times.
 */
const soloTimes = (server: Server): Omit<ClanSoloInfo, 'servers'> => {
  const { state, until, round } = phaseOf(server, soloDays);
  const opened = midnightOf(server.world.openedAt);
  const startTime = timeOf(server, soloDays, round, soloState.fight);
  const endTime = timeOf(server, soloDays, round, soloState.results);
  return {
    state,
    nextStateTime: until,
    startTime: opened < endTime ? Math.max(opened, startTime) : startTime,
    endTime,
  };
};

/** What the client is told of the round. */
export const soloInfoOf = (server: Server, player: Player): ClanSoloInfo => ({
  ...soloTimes(server),
  servers: [...new Set([player.serverId, ...contestOf(server).teams.map(({ serverId }) => serverId)])],
});

/** Who is still fighting when the time is up has done what he could. */
const endRuns = (server: Server): void => {
  for (const player of participants(server)) {
    const { run } = fighterOf(server, player);
    if (run && !run.isOver) endRun(server, player, run);
  }
};

export const turnClanSolo = course(soloDays, {
  notesOf: contestOf,
  mayCome: ({ info }) => info.clanSoloOpen?.isOpen,
  paysAbsent: true,
  fresh: freshContest,
  begin: {
    [soloState.locked]: closeLists,
    [soloState.fight]: server => soloChallenges.begin(server, participants(server).map(playersId), {}),
    [soloState.results](server) {
      endRuns(server);
      awardTitles(server);
    },
  },
  end: settle,
  liveOn,
  tell(server, players) {
    const { state, nextStateTime, startTime, endTime } = soloTimes(server);
    server.tellEach(players, 'onClanSoloStateChange', { state, nextStateTime, startTime, endTime });
  },
});
