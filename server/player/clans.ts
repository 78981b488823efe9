import type {
  ClanApply,
  ClanBuy,
  ClanCard,
  ClanFlag,
  ClanInfo,
  ClanLog,
  ClanMember,
  ClanRecharge,
  Clan as ClanRecord,
} from '#generated/messages';
import { writeLog } from '../../src/tables/clanLog';
import { CLAN_ROLE } from '../../src/vocabulary/constants/systems';
import { MainTaskType } from '../../src/vocabulary/constants/tasks';
import { day, hour, unlessFar } from '../core/clock';
import { OfMoment } from '../core/moments';
import type { Server } from '../core/server';
import { isNeighbour, type Player, shelf, type World } from '../core/world';
import { cardOf } from './card';
import { closeClanRoom, readChat } from './chat';
import { catchUp, luckOf, neighbours } from './neighbours';
import { noteDeed } from './tasks';

/** What all members share. `info.clan` of each player is a copy of it, as his client knows it. */
export interface Clan {
  /** `number` and `combatPower` are counted whenever somebody looks. */
  readonly info: ClanInfo;
  /** Their ids, in the order in which they came. */
  members: string[];
  applicants: { readonly id: string; readonly at: number }[];
  log: ClanLog[];
  recharge: ClanRecharge[];
  readonly flags: ClanFlag[];
  /** One of them that was won for some days, and what it flew before. */
  wonFlag?: { readonly flagId: number; readonly until: number; readonly before: number };
  /** Up to when its neighbours have done what they do, in seconds; 0 before anybody looked. */
  livedUntil: number;
  /** How many have bargained with the merchant who is there, whether or not they are still members. */
  bargains?: number;
  /** A player's own clan, which neighbours find by and by. */
  readonly founded?: { readonly at: number; calls: number };
}

/** What a member keeps when he changes clans, so that nothing can be claimed twice a day. */
type Standing = Omit<ClanMember, 'playerId' | 'playerInfo' | 'isOnline'>;

const book = shelf('clans', (): { readonly list: Clan[] } => ({ list: [] }));

/** Attempts at the boss, beside those that a fallen one brings. */
const dailyFights = 3;
/** What everybody can do once more each day. */
const freshDay = () => ({
  dailyPoint: 0,
  merchantStatus: 0,
  bargainPrice: 0,
  dailyDuelBuffTime: 0,
  dailyDuelAvailableCount: dailyFights,
  dailyDuelDamage: 0,
  dailyDuelMonsterReward: 0,
  dailyDuelRewardNum: 0,
  dailyActiveNode: 0,
});

interface Membership {
  clanId: string;
  readonly standing: Standing;
  bought: ClanBuy[];
  helpUntil: number;
  /** The midnight that began his last day. */
  renewedAt: number;
}

const membership = shelf(
  'clan',
  (): Membership => ({
    clanId: '',
    helpUntil: 0,
    renewedAt: 0,
    bought: [],
    standing: {
      ...freshDay(),
      role: CLAN_ROLE.not_member,
      joinTime: 0,
      clanPoint: 0,
      point: 0,
      glory: 0,
      rare: 0,
      evolveHelpLevel: 0,
      evolveHelpCount: 0,
      evolveHelper: '',
      claimRechargeCount: 0,
    },
  }),
);

export const standingOf = (player: Player): Standing => membership(player).standing;

/** What he has bought today in the clans' shop. */
export const boughtBy = (player: Player): ClanBuy[] => membership(player).bought;

/** A new day for somebody, whether or not he has a clan: what he can buy again is told. */
export const renewMember = (server: Server, player: Player, midnight: number): void => {
  const bought = boughtBy(player);
  Object.assign(standingOf(player), freshDay());
  Object.assign(membership(player), { bought: [], renewedAt: midnight });
  for (const { goodsId } of bought) server.tell(player.info.base.guid, 'onClanBuyChange', { clanBuy: { goodsId, count: 0 } });
};

/** The same, unless his day has begun: for the members of a clan it begins with the clan's own. */
export const beginMember = (server: Server, player: Player, midnight: number): void => {
  if (unlessFar(membership(player).renewedAt, midnight) < midnight) renewMember(server, player, midnight);
};

/** Once a weekend, whichever clans he is in: all that its helpers earn can be claimed again. `until` is its end. */
export const beginHelp = (player: Player, until: number): void => {
  const own = membership(player);
  if (own.helpUntil === until) return;
  own.helpUntil = until;
  own.standing.claimRechargeCount = 0;
};

interface RankedClan {
  readonly clan: Clan;
  readonly info: ClanInfo;
}
/** All clans as they stood in some second. */
const ranked = new OfMoment<World, readonly RankedClan[]>();

/** Everything that is kept, without looking after it. */
export const knownClans = (server: Server): readonly Clan[] => book(server.world).list;

export const findClan = (server: Server, clanId: string): Clan | undefined => knownClans(server).find(({ info }) => info.guid === clanId);

export const clanOf = (server: Server, player: Player): Clan | undefined => {
  const { clanId } = membership(player);
  return clanId ? findClan(server, clanId) : undefined;
};

/** Whoever is in it, with the neighbours as they are now. */
export const membersOf = (server: Server, clan: Clan): Player[] => {
  const members: Player[] = [];
  for (const id of clan.members) {
    const player = server.world.players.get(id);
    if (player) members.push(catchUp(server, player));
  }
  return members;
};

export const leaderOf = (server: Server, clan: Clan): Player | undefined => {
  for (const id of clan.members) {
    const member = server.world.players.get(id);
    if (member && standingOf(member).role === CLAN_ROLE.leader) return catchUp(server, member);
  }
  return undefined;
};

/** Its members may come from several game servers; it counts to that of its leader. */
export const serverOf = (server: Server, clan: Clan): number => (leaderOf(server, clan) ?? membersOf(server, clan)[0])?.serverId ?? 0;

export const levelOf = (server: Server, { info }: Clan) => server.tables.find('Clan.clan', 'level', info.level);
export const isFull = (server: Server, clan: Clan): boolean => clan.members.length >= Number(levelOf(server, clan)?.number);

/** Neighbours come and go by the hour, and sleep at night. */
const isHere = (server: Server, player: Player): boolean => {
  if (!isNeighbour(player)) return server.isOnline(player.info.base.guid);
  const now = server.now();
  return new Date(now * 1000).getHours() >= 7 && luckOf(player, Math.floor(now / hour)).next() < 0.3;
};

const powerOf = ({ info }: Player) => Number(info.base.combatPower);

export const clanInfoOf = (server: Server, clan: Clan): ClanInfo => {
  const members = membersOf(server, clan);
  return { ...clan.info, number: members.length, combatPower: String(members.reduce((sum, member) => sum + powerOf(member), 0)) };
};

const playerInfoOf = (player: Player) => {
  const { uid, evolutionLevel, evolveFinishTime } = player.info.base;
  return { uid, lastOfflineTime: player.lastLogin, evolutionLevel, evolveFinishTime, ...cardOf(player) };
};

export const clanMemberOf = (server: Server, player: Player): ClanMember => ({
  playerId: player.info.base.guid,
  playerInfo: playerInfoOf(player),
  isOnline: isHere(server, player),
  ...standingOf(player),
});

export const applyOf = (player: Player): ClanApply => ({ playerId: player.info.base.guid, playerInfo: playerInfoOf(player) });

export const hasApplied = ({ applicants }: Clan, { info }: Player): boolean => applicants.some(({ id }) => id === info.base.guid);

export const appliesOf = (server: Server, clan: Clan): ClanApply[] =>
  clan.applicants.flatMap(({ id }) => {
    const player = server.world.players.get(id);
    return player ? [applyOf(catchUp(server, player))] : [];
  });

const isOfficer = (member: Player): boolean => standingOf(member).role >= CLAN_ROLE.deputy;
/** Who waits to be taken in is nothing for those who have no say in it. */
const appliesFor = (server: Server, clan: Clan, member: Player): ClanApply[] => (isOfficer(member) ? appliesOf(server, clan) : []);

/** Copies the clan into the player's own record, as he finds it when he comes to the game or to the clan. */
export const readClan = (server: Server, player: Player): ClanRecord => {
  const clan = clanOf(server, player);
  player.info.clan = clan
    ? {
        clanInfo: clanInfoOf(server, clan),
        myselfInfo: clanMemberOf(server, player),
        clanMember: membersOf(server, clan).map(member => clanMemberOf(server, member)),
        clanApply: appliesFor(server, clan, player),
        clanLog: [...clan.log],
        clanBuy: [...boughtBy(player)],
        clanRecharge: [...clan.recharge],
        clanFlag: [...clan.flags],
      }
    : {};
  return player.info.clan;
};

/** The players who can hear of a change. */
const listeners = (server: Server, clan: Clan): Player[] =>
  clan.members.flatMap(id => server.world.players.get(id) ?? []).filter(({ info }) => server.isOnline(info.base.guid));

/** Tells all members what has become of the clan. */
export const tellClan = (server: Server, clan: Clan): void => {
  ranked.forget(server.world);
  const hearing = listeners(server, clan);
  if (hearing.length) server.tellEach(hearing, 'onClanInfoChange', { clanInfo: clanInfoOf(server, clan) });
};

/** Tells all members what has become of some of them; `role` 0 means that one is gone. */
export const tellMember = (server: Server, clan: Clan, ...members: readonly Player[]): void => {
  for (const { info } of members) server.world.players.touched.add(info.base.guid);
  const hearing = listeners(server, clan);
  if (!hearing.length) return;
  for (const member of members) server.tellEach(hearing, 'onClanMemberChange', { clanMember: clanMemberOf(server, member) });
};

/** While the clan's help for payers lasts, each of them counts once. */
export const notePayer = (server: Server, player: Player, at = server.now()): void => {
  const clan = clanOf(server, player);
  const { guid: playerId, name } = player.info.base;
  if (!clan || clan.info.rechargeTime <= at || clan.recharge.some(payer => payer.playerId === playerId)) return;
  const clanRecharge = { playerId, name };
  clan.recharge.push(clanRecharge);
  server.tellEach(listeners(server, clan), 'onClanRechargeAdd', { clanRecharge });
};

export const officersOf = (server: Server, clan: Clan): Player[] => listeners(server, clan).filter(isOfficer);

/** Kinds of the clan's log. */
export const clanLogType = { events: 0, boss: 1 } as const;

export const logClan = (server: Server, clan: Clan, type: number, log: string, createTime = server.now()): void => {
  const entry = { type, log, createTime };
  clan.log = writeLog(clan.log, entry, Number(server.tables.settings('Clan').clanLogLimit));
  server.tellEach(listeners(server, clan), 'onClanLogAdd', { clanLog: entry });
};

/** Without telling the clan. Others that he has asked as well need not wait for him any more. */
const admit = (server: Server, clan: Clan, player: Player, role: number): void => {
  const own = membership(player);
  const { guid } = player.info.base;
  own.clanId = clan.info.guid;
  server.world.players.touched.add(guid);
  Object.assign(own.standing, { role, joinTime: server.now(), clanPoint: 0 });
  clan.members.push(guid);
  if (clan.info.rechargeTime > server.now()) beginHelp(player, clan.info.rechargeTime);
  for (const other of book(server.world).list) if (hasApplied(other, player)) dropApply(server, other, guid);
};

export const join = (server: Server, clan: Clan, player: Player): void => {
  admit(server, clan, player, CLAN_ROLE.member);
  logClan(server, clan, clanLogType.events, `${player.info.base.name}加入了帮派`);
  tellMember(server, clan, player);
  tellClan(server, clan);
  if (isNeighbour(player)) return;
  readClan(server, player);
  readChat(server, player);
  noteDeed(server, player, MainTaskType.joinClan);
};

export const byRank = (one: Player, other: Player): number => {
  const [a, b] = [standingOf(one), standingOf(other)];
  return Number(isNeighbour(one)) - Number(isNeighbour(other)) || b.role - a.role || b.clanPoint - a.clanPoint;
};

const end = (server: Server, clan: Clan): void => {
  const { list } = book(server.world);
  list.splice(list.indexOf(clan), 1);
  ranked.forget(server.world);
  closeClanRoom(server, clan.info);
};

/** Takes a fifth of what he has earned. Without telling him. */
const dismiss = (server: Server, clan: Clan, player: Player): void => {
  const own = membership(player);
  const { guid } = player.info.base;
  const kept = 1 - Number(server.tables.settings('Clan').leaveClanDeductPoint) / 100;
  const { point, glory } = own.standing;
  Object.assign(own.standing, { role: CLAN_ROLE.not_member, point: Math.floor(point * kept), glory: Math.floor(glory * kept) });
  own.clanId = '';
  server.world.players.touched.add(guid);
  clan.members = clan.members.filter(id => id !== guid);
  if (!isNeighbour(player)) readClan(server, player);
};

/** Who stands next to the leader, players first. What a player founded ends with the last. */
const heirOf = (server: Server, clan: Clan): Player | undefined => {
  const [next] = membersOf(server, clan).sort(byRank);
  return next && clan.founded && isNeighbour(next) ? undefined : next;
};

/** He goes, or is made to go. A leader's post passes to his heir. */
export const leave = (server: Server, clan: Clan, player: Player): void => {
  const wasLeader = standingOf(player).role === CLAN_ROLE.leader;
  dismiss(server, clan, player);
  const next = heirOf(server, clan);
  if (!next) dissolve(server, clan);
  else {
    logClan(server, clan, clanLogType.events, `${player.info.base.name}离开了帮派`);
    tellMember(server, clan, player);
    if (wasLeader) appoint(server, clan, next, CLAN_ROLE.leader);
    tellClan(server, clan);
  }
};

/** Everybody is sent away; whoever has ended it himself knows. */
export const dissolve = (server: Server, clan: Clan, by?: Player): void => {
  for (const member of membersOf(server, clan)) {
    dismiss(server, clan, member);
    if (member !== by) server.tell(member.info.base.guid, 'onKicked', {});
  }
  end(server, clan);
};

export const appoint = (server: Server, clan: Clan, member: Player, role: number): void => {
  standingOf(member).role = role;
  server.tell(member.info.base.guid, 'onClanApplyChange', { clanApply: appliesFor(server, clan, member) });
  tellMember(server, clan, member);
};

/** Members whose roles were damaged have left their clans. */
export const completeClans = (server: Server): void => {
  for (const clan of [...knownClans(server)]) {
    clan.members = clan.members.filter(id => server.world.players.has(id));
    if (leaderOf(server, clan)) continue;
    const next = heirOf(server, clan);
    if (next) appoint(server, clan, next, CLAN_ROLE.leader);
    else dissolve(server, clan);
  }
};

export interface Charter extends Pick<ClanInfo, 'name' | 'flag' | 'needApply' | 'notice' | 'declaration'> {
  readonly level?: number;
  readonly isFounded?: boolean;
}

export const makeClan = (server: Server, leader: Player, { level = 1, isFounded = false, ...charter }: Charter): Clan => {
  const { tables, world } = server;
  const clan: Clan = {
    info: {
      ...charter,
      guid: String(world.nextNumber()),
      shortId: String(world.nextNumber()),
      contact: '',
      combatPower: '0',
      level,
      exp: 0,
      number: 0,
      phase: 1,
      highestPhase: 1,
      mixPlayerPhase: 0,
      merchantTime: 0,
      merchantId: 0,
      merchantPrice: 0,
      rechargeTime: 0,
      rechargeEventId: 0,
      duelMonsterId: 0,
      duelMonsterHP: 0,
      duelBuffCount: 0,
      duelRewardNum: 0,
      dailyActiveScore: 0,
    },
    members: [],
    applicants: [],
    log: [],
    recharge: [],
    livedUntil: 0,
    flags: tables.findAll('Clan.flag', 'type', '1').map(({ id }) => ({ flagId: Number(id) })),
    ...(isFounded ? { founded: { at: server.now(), calls: 0 } } : {}),
  };
  book(world).list.push(clan);
  ranked.forget(world);
  admit(server, clan, leader, CLAN_ROLE.leader);
  return clan;
};

/** The neighbours' own clans: the higher its level, the stronger a clan and the more it asks of newcomers. */
const ownClans = [
  { level: 3, flag: 4, needApply: 1, notice: '每日布阵挑战。缺席的洗碗。', declaration: '江湖路远，结伴而行。' },
  { level: 2, flag: 2, needApply: 1, notice: '新来的朋友先去大殿报个到。', declaration: '有酒有鱼，有朋自远方来。' },
  { level: 1, flag: 3, needApply: 0, notice: '随来随走，鱼竿自备。', declaration: '不问来处，但求一醉。' },
] as const;
/** Every fifth belongs to no clan, and comes where a player founds one. */
const isRoaming = (place: number): boolean => place % 5 === 4;

/** What a new clan can be called. */
export const freeNames = (server: Server): string[] => {
  const taken = new Set(book(server.world).list.map(({ info }) => info.name));
  return server.tables.findAll('Server.name', 'kind', 'clan').flatMap(({ name }) => (taken.has(name) ? [] : [name]));
};

const makeOwnClans = (server: Server): void => {
  const members = neighbours(server)
    .filter((_, place) => !isRoaming(place))
    .sort((one, other) => powerOf(other) - powerOf(one));
  const names = freeNames(server);
  for (const [place, charter] of ownClans.entries()) {
    const [leader, deputy, ...others] = members.filter((_, rank) => rank % ownClans.length === place);
    if (!leader || !deputy) continue;
    const clan = makeClan(server, leader, { ...charter, name: names[place] ?? `帮派${charter.level}` });
    admit(server, clan, deputy, CLAN_ROLE.deputy);
    for (const [rank, other] of others.entries()) admit(server, clan, other, rank < 2 ? CLAN_ROLE.elite : CLAN_ROLE.member);
  }
};

/** Newcomers always find a clan: where those that take everybody are full, one of the neighbours goes and founds another. */
const makeRoom = (server: Server): void => {
  const { list } = book(server.world);
  if (list.some(clan => !clan.founded && !clan.info.needApply && !isFull(server, clan))) return;
  const isBound = (one: Player) => standingOf(one).role === CLAN_ROLE.leader || clanOf(server, one)?.founded;
  const founder = neighbours(server).find(one => !isBound(one));
  if (!founder) return;
  const former = clanOf(server, founder);
  if (former) leave(server, former, founder);
  makeClan(server, founder, { ...ownClans[2], name: freeNames(server)[0] ?? `帮派${list.length}` });
};

const rankClans = (server: Server): readonly RankedClan[] => {
  const { list } = book(server.world);
  if (list.every(({ founded }) => founded)) makeOwnClans(server);
  makeRoom(server);
  // Also those that nobody looks after.
  for (const clan of list) returnFlag(server, clan);
  return list
    .map(clan => ({ clan, info: clanInfoOf(server, clan) }))
    .sort((one, other) => Number(other.info.combatPower) - Number(one.info.combatPower));
};
/** All clans, the strongest first. To count everybody's members takes long: it is done once in a second, and after each change. */
export const clans = (server: Server): readonly RankedClan[] => ranked.get(server.world, server.now(), () => rankClans(server));

/** Clans as lists show them, each with its place among all. */
export const clanCards = (server: Server, viewer: Player): ClanCard[] =>
  clans(server).map(({ clan, info }, place) => {
    const { guid, shortId, name, flag, notice, combatPower, level, number, phase } = info;
    const leaderName = leaderOf(server, clan)?.info.base.name ?? '';
    const selfApply = hasApplied(clan, viewer) ? 1 : 0;
    return { clanId: guid, guid, shortId, name, flag, notice, combatPower, level, number, phase, leaderName, selfApply, rankOf: place + 1 };
  });

/** The card of a clan that was somewhere among the best, whether or not it still exists. */
export const cardOfClan = (cards: readonly ClanCard[], clanId: string): ClanCard =>
  cards.find(card => card.clanId === clanId) ?? { clanId, name: '已解散', leaderName: '', level: 0, flag: 0 };

/** Gives a clan a flag for its days. Players choose whether to fly it; a neighbour who leads does so at once. */
export const winFlag = (server: Server, clan: Clan, flagId: number): void => {
  const { flags, info } = clan;
  const before = info.flag === flagId ? (clan.wonFlag?.before ?? info.flag) : info.flag;
  const { expire } = server.tables.find('Clan.flag', 'id', flagId) ?? {};
  clan.wonFlag = { flagId, until: server.now() + day * Number(expire), before };
  if (!flags.some(flag => flag.flagId === flagId)) flags.push({ flagId });
  const leader = leaderOf(server, clan);
  if (leader && isNeighbour(leader)) info.flag = flagId;
  tellClan(server, clan);
};

/** Its days are over. */
export const returnFlag = (server: Server, clan: Clan): void => {
  const { flags, info, wonFlag } = clan;
  if (!wonFlag || wonFlag.until > server.now()) return;
  const place = flags.findIndex(({ flagId }) => flagId === wonFlag.flagId);
  if (place >= 0) flags.splice(place, 1);
  if (info.flag === wonFlag.flagId) info.flag = wonFlag.before;
  delete clan.wonFlag;
};

/** Takes an application off the list, and tells the officers but for who did it. */
export const dropApply = (server: Server, clan: Clan, playerId: string, by?: Player): void => {
  clan.applicants = clan.applicants.filter(({ id }) => id !== playerId);
  for (const officer of officersOf(server, clan)) {
    if (officer !== by) server.tell(officer.info.base.guid, 'onClanApplyRemove', { playerId });
  }
};
