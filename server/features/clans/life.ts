import { CLAN_ROLE } from '../../../src/vocabulary/constants/systems';
import { MainTaskType } from '../../../src/vocabulary/constants/tasks';
import { Chance } from '../../core/chance';
import { Appointments, day, hour, isRecent, midnightOf, minute, unlessFar } from '../../core/clock';
import type { Server } from '../../core/server';
import { isNeighbour, type Player, shelf } from '../../core/world';
import { readChat } from '../../player/chat';
import {
  applyOf,
  appoint,
  byRank,
  type Charter,
  type Clan,
  clanLogType,
  clanOf,
  clans,
  dropApply,
  hasApplied,
  isFull,
  join,
  knownClans,
  leaderOf,
  logClan,
  makeClan,
  membersOf,
  officersOf,
  readClan,
  standingOf,
  tellMember,
} from '../../player/clans';
import { newDay, watcher } from '../../player/hooks';
import { neighbours } from '../../player/neighbours';
import { speedUpPond, watchPond } from '../../player/pond';
import { noteDeed } from '../../player/tasks';
import { liveOn } from './day';

/** When the next neighbour helps, and when somebody was last the one to ask. */
const notes = shelf('clanHelp', () => ({ helpAt: 0, askedAt: 0 }));

/** Where nobody plays, an application is answered after a minute. */
const answerAfter = minute;
/** Neighbours who come to a player's clan: the first after a minute, then one an hour. */
const callers = { first: minute, every: hour, most: 12 } as const;

/** A player founds a clan of his own. */
export const found = (server: Server, founder: Player, charter: Charter): Clan => {
  // In a young world nobody may have looked for a clan yet: neighbours who have one of their own would come here too.
  clans(server);
  const clan = makeClan(server, founder, { ...charter, isFounded: true });
  logClan(server, clan, clanLogType.events, `${founder.info.base.name}创建了帮派`);
  readClan(server, founder);
  readChat(server, founder);
  noteDeed(server, founder, MainTaskType.joinClan);
  watchClan(server, clan);
  return clan;
};

const apply = (server: Server, clan: Clan, player: Player): void => {
  clan.applicants.push({ id: player.info.base.guid, at: server.now() });
  for (const { info } of officersOf(server, clan)) server.tell(info.base.guid, 'onClanApplyAdd', { clanApply: applyOf(player) });
  watchClan(server, clan);
};

/** Who wants approval waits for it; everybody else is let in at once. */
export const knock = (server: Server, clan: Clan, player: Player): void => {
  if (clan.info.needApply) apply(server, clan, player);
  else join(server, clan, player);
};

/** The neighbours who lead a clan take in whoever there is room for. */
const answerApplies = (server: Server, clan: Clan): number[] => {
  const leader = leaderOf(server, clan);
  if (!leader || !isNeighbour(leader)) return [];
  const waiting = clan.applicants.filter(({ at }) => isRecent(at, server.now(), answerAfter));
  for (const applicant of clan.applicants.filter(entry => !waiting.includes(entry))) {
    const player = server.world.players.get(applicant.id);
    dropApply(server, clan, applicant.id);
    if (player && !isFull(server, clan)) join(server, clan, player);
  }
  return waiting.map(({ at }) => at + answerAfter);
};

/** One more has helped with a member's pond. */
export const helpPond = (server: Server, clan: Clan, member: Player, helper: Player): void => {
  const standing = standingOf(member);
  const { eachSpeedUpTime } = server.tables.settings('Evolution');
  standing.evolveHelpCount++;
  standing.evolveHelper = [standing.evolveHelper, helper.info.base.guid].filter(Boolean).join();
  speedUpPond(server, member, minute * Number(eachSpeedUpTime));
  const { guid, evolveFinishTime } = member.info.base;
  if (evolveFinishTime) server.tell(guid, 'onEvolveTimeChange', { evolveFinishTime });
  tellMember(server, clan, member);
};

/** Whether somebody's pond is being dug and he has asked for help with it. */
export const wantsHelp = (server: Server, member: Player): boolean => {
  const { evolutionLevel, evolveFinishTime } = member.info.base;
  return standingOf(member).evolveHelpLevel > evolutionLevel && evolveFinishTime > server.now();
};

/** Neighbours leave half of the help to players. */
const helpers = 5;

/** A neighbour a minute helps a player who has asked. With each other they take their time. */
const nextHelp = (server: Server, member: Player): number => server.now() + (isNeighbour(member) ? hour : minute);

const helpPonds = (server: Server, clan: Clan): number[] =>
  membersOf(server, clan)
    .filter(member => wantsHelp(server, member) && standingOf(member).evolveHelpCount < helpers)
    .flatMap(member => {
      const own = notes(member);
      const at = own.helpAt;
      if (server.now() < at) return [at];
      const { evolveHelper } = standingOf(member);
      const hasHelped = ({ info }: Player) => evolveHelper.split(',').includes(info.base.guid);
      const helper = membersOf(server, clan).find(one => one !== member && isNeighbour(one) && !hasHelped(one));
      if (!helper) return [];
      own.helpAt = nextHelp(server, member);
      helpPond(server, clan, member, helper);
      return [own.helpAt];
    });

const askForHelp = (server: Server, clan: Clan, member: Player): void => {
  const level = member.info.base.evolutionLevel + 1;
  Object.assign(standingOf(member), { evolveHelpLevel: level, evolveHelpCount: 0, evolveHelper: '' });
  notes(member).helpAt = nextHelp(server, member);
  tellMember(server, clan, member);
};
/** Asks the clan for help with the running upgrade of the pond. */
export const callForHelp = (server: Server, clan: Clan, member: Player): void => {
  askForHelp(server, clan, member);
  watchClan(server, clan);
};

/** Neighbours dig their ponds too, which are as large as a third of their level says. */
const digPond = (server: Server, clan: Clan, digger: Player): void => {
  const { base } = digger.info;
  watchPond(server, digger);
  if (base.evolveFinishTime) return;
  base.evolutionLevel = Math.max(base.evolutionLevel, Math.ceil(base.level / 3));
  const next = server.tables.find('Evolution.evolution', 'level', base.evolutionLevel + 1);
  if (!next) return;
  base.evolveFinishTime = server.now() + minute * Number(next.time);
  watchPond(server, digger);
  askForHelp(server, clan, digger);
};

/** From the morning on, every few hours another neighbour asks the clan for help. */
const digging = { from: 9 * hour, every: 3 * hour } as const;

const digPonds = (server: Server, clan: Clan): number[] => {
  const midnight = midnightOf(server.now());
  const at = midnight + digging.every * Math.floor((server.now() - midnight) / digging.every);
  const digger = new Chance(Number(clan.info.guid) ^ at).pick(membersOf(server, clan).filter(isNeighbour));
  if (digger && at >= midnight + digging.from && notes(digger).askedAt !== at) {
    notes(digger).askedAt = at;
    digPond(server, clan, digger);
  }
  return [at + digging.every];
};

/** Neighbours without a clan find the one that a player has founded. */
const receiveCallers = (server: Server, clan: Clan): number[] => {
  const { founded } = clan;
  if (!founded) return [];
  const nextAt = () => founded.at + callers.first + founded.calls * callers.every;
  while (founded.calls < callers.most && nextAt() <= server.now()) {
    founded.calls++;
    const caller = neighbours(server).find(one => !clanOf(server, one) && !knownClans(server).some(other => hasApplied(other, one)));
    if (caller && !isFull(server, clan)) knock(server, clan, caller);
  }
  return founded.calls < callers.most ? [nextAt()] : [];
};

/**
 * A leader who has been away for days loses the post to another player who has been a member for as long: a stranger could come while
 * everybody is away, and end the clan. Never to a neighbour, who would not give it back.
 */
const replaceLeader = (server: Server, clan: Clan): void => {
  const leader = leaderOf(server, clan);
  const patience = Number(server.tables.settings('Clan').masterAutoTransfer) * day;
  const isAway = (player: Player) => !server.isOnline(player.info.base.guid) && server.now() - player.lastLogin > patience;
  if (!leader || isNeighbour(leader) || !isAway(leader)) return;
  const [next] = membersOf(server, clan)
    .filter(member => !isNeighbour(member) && !isAway(member) && server.now() - standingOf(member).joinTime > patience)
    .sort(byRank);
  if (!next) return;
  appoint(server, clan, leader, CLAN_ROLE.member);
  appoint(server, clan, next, CLAN_ROLE.leader);
};

const watch = new Appointments();

/** So long an application waits. */
const patienceOf = ({ tables }: Server): number => Number(tables.settings('Clan').clanApplyTime) * hour;

/** Does what has become due in a clan, now and by itself from then on. */
export const watchClan = (server: Server, clan: Clan): void => {
  if (!knownClans(server).includes(clan)) return;
  for (const { id } of clan.applicants.filter(({ at }) => !isRecent(at, server.now(), patienceOf(server)))) dropApply(server, clan, id);
  replaceLeader(server, clan);
  const due = [
    liveOn(server, clan),
    ...digPonds(server, clan),
    ...helpPonds(server, clan),
    ...answerApplies(server, clan),
    ...receiveCallers(server, clan),
  ];
  watch.make(server.clock, clan, () => watchClan(server, clan), 1000 * (Math.min(...due) - server.now()));
};

/** The clan's day ends before its members begin theirs: until then they can still claim what it has brought. */
export const endClanDay = newDay((server, player) => {
  const clan = clanOf(server, player);
  if (clan && unlessFar(clan.livedUntil, server.now()) < midnightOf(server.now())) watchClan(server, clan);
});

/** The neighbours who lead a clan answer by themselves, and nobody waits for players for ever. Nothing else there concerns an applicant. */
const isAnswerDue = (server: Server, clan: Clan, { info }: Player): boolean => {
  const application = clan.applicants.find(({ id }) => id === info.base.guid);
  if (!application) return false;
  const leader = leaderOf(server, clan);
  return (leader !== undefined && isNeighbour(leader)) || !isRecent(application.at, server.now(), patienceOf(server));
};

/** Brings a player's clan up to date as he enters, and those that may have answered him: he may have asked hundreds. */
export const watchClansOf = watcher((server, player) => {
  const own = clanOf(server, player);
  for (const clan of [...knownClans(server)]) if (clan === own || isAnswerDue(server, clan, player)) watchClan(server, clan);
  readClan(server, player);
});
