/*
 * Answers the requests about clans themselves: finding, founding and joining one, leaving it,
 * filling its posts and editing what it shows. The handlers follow one order: find the clan and
 * the player's right to act, check the input, take the payment if there is one, and only then
 * change anything through the functions of player/clans or life. A refusal therefore leaves clan
 * and purse as they were. Two maps remember in memory how often a player has entered clans and
 * when he was last expelled; a restart forgets both.
 */
import { upsert } from '../../../src/tables/find';
import { looksOf, visible } from '../../../src/tables/writing';
import { CLAN_ROLE, SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { Budget } from '../../core/budget';
import { day } from '../../core/clock';
import { type ErrorName, handlers, refuse } from '../../core/handlers';
import type { Server } from '../../core/server';
import type { Tables } from '../../core/tables';
import type { Player } from '../../core/world';
import {
  appliesOf,
  appoint,
  type Clan,
  clanCards,
  clanInfoOf,
  clanMemberOf,
  clanOf,
  clans as clansOf,
  dissolve,
  dropApply,
  findClan,
  hasApplied,
  isFull,
  join,
  knownClans,
  leave,
  levelOf,
  membersOf,
  readClan,
  standingOf,
  tellClan,
} from '../../player/clans';
import { hasSensitive } from '../../player/names';
import { needSystem } from '../../player/systems';
import { changeValue } from '../../player/values';
import { found, knock } from './life';

/** Characters. */
const longest = { name: 6, text: 60 } as const;

/**
 * Spreading the text counts code points and not UTF-16 units: a character outside the basic plane,
 * such as many emoji, counts as one, where length would say two.
 */
const checkText = (tables: Tables, text: string, tooLong: ErrorName, most: number = longest.text): void => {
  if ([...text].length > most) refuse(tooLong);
  if (hasSensitive(tables, text)) refuse('clan_text_has_sensitive_word');
};

/** A clan that is to be renamed can't keep its name either. */
const checkName = (server: Server, name: string): void => {
  // A name may be long enough and still leave nothing to be seen.
  if (!looksOf(name)) refuse('clan_name_empty');
  checkText(server.tables, name, 'clan_name_len_limit', longest.name);
  // The name is refused and not tidied up, so the clan never gets another name than the one typed.
  if (visible(name) !== name) refuse('clan_text_has_sensitive_word');
  // Compares looks on both sides, so a name that merely looks like that of a known clan is taken
  // too.
  if (knownClans(server).some(({ info }) => looksOf(info.name) === looksOf(name))) refuse('clan_same_name');
};

/**
 * Only looks the clan up. Unlike the function of the same name for the duties, it does not bring
 * the clan's day up to date.
 */
const ownClan = (server: Server, player: Player): Clan => clanOf(server, player) ?? refuse('clan_not_have');

/** The player's clan, when his post gives him the right. */
const governed = (server: Server, player: Player, role: number): Clan => {
  const clan = ownClan(server, player);
  // Posts compare as numbers, and a higher one includes the rights of those below: what asks for a
  // deputy is open to the leader too.
  if (standingOf(player).role < role) refuse('clan_forbidden');
  return clan;
};

/** Somebody in the clan whom the player may order about: not himself, and nobody of his own rank. */
const subject = (server: Server, clan: Clan, player: Player, playerId: string, onSelf: ErrorName): Player => {
  // The error is the caller's, because clients are told different things for expelling oneself and
  // for appointing oneself.
  if (playerId === player.info.base.guid) refuse(onSelf);
  const member = membersOf(server, clan).find(({ info }) => info.base.guid === playerId) ?? refuse('clan_member_not_exist');
  // Equal rank is refused as well, so two deputies can't expel or demote each other.
  if (standingOf(member).role >= standingOf(player).role) refuse('clan_forbidden');
  return member;
};

const checkEntry = (clan: Clan, player: Player): void => {
  // The clan's phase is the lowest it accepts; a player who has just reached it may enter.
  if (player.info.base.phase < clan.info.mixPlayerPhase) refuse('clan_player_phase_not_enough');
};

/** So many clans somebody may walk into in a second, and after a pause. All members are told each time, on slow lines too. */
const entries = { perSecond: 0.1, atOnce: 5 } as const;
/**
 * Held by the player object itself, so an entry goes when nothing else refers to the player.
 */
const entriesLeft = new WeakMap<Player, Budget>();

const countEntry = (server: Server, player: Player): void => {
  // The budget is made at the first entry. It allows five in a row, and after that one every ten
  // seconds.
  const left = upsert(entriesLeft, player, () => new Budget(server.clock, entries.perSecond, entries.atOnce));
  if (!left.take()) refuse('clan_rejoin_need_time');
};

/** When somebody was last sent away from a clan. */
const expelledAt = new WeakMap<Player, number>();

/** By chance nobody comes to players again on the day on which some have sent him away: a gang with many clans would pass him on. */
const isDrawn = (server: Server, { founded }: Clan, player: Player): boolean =>
  !founded || server.now() >= (expelledAt.get(player) ?? 0) + day;

/** How many may have a post, by the clan's level. */
const places = { [CLAN_ROLE.elite]: 'elite', [CLAN_ROLE.deputy]: 'deputy' } as const;
/**
 * Asks for own keys only, so nothing inherited passes for a post. The type it proves lets the
 * caller look up the column with the limit.
 */
const isLimited = (role: number): role is keyof typeof places => Object.hasOwn(places, role);

export const clans = handlers({
  getMyClanInfo({ server, player }) {
    return readClan(server, player);
  },
  getClanRank({ server, player }) {
    return { clanList: clanCards(server, player) };
  },

  /** By name or number; the exact number first. */
  searchClanInfo({ server, player }, { keyword }) {
    const found = clanCards(server, player).filter(({ name, shortId }) => shortId === keyword || name.includes(keyword));
    // The difference is 1, 0 or -1. The sort is stable, so the other clans keep the order they
    // had.
    return { clanList: found.sort((one, other) => Number(other.shortId === keyword) - Number(one.shortId === keyword)) };
  },
  getMembersByClan({ server }, { clanId }) {
    const clan = findClan(server, clanId) ?? refuse('clan_not_exist');
    return { members: membersOf(server, clan).map(member => clanMemberOf(server, member)) };
  },

  createClan({ server, player, tables }, { name, flag, notice, declaration, needApply }) {
    needSystem(player, SYSYTEM_ID.clan);
    if (clanOf(server, player)) refuse('clan_have');
    checkName(server, name);
    checkText(tables, notice, 'clan_notice_len_limit');
    checkText(tables, declaration, 'clan_declaration_len_limit');
    // Founders choose among the flags of this one type. Later changes go by the flags that the
    // clan has.
    if (tables.find('Clan.flag', 'id', flag)?.type !== '1') refuse('clan_flag_not_have');
    // Paid after all the checks of the charter, so a refused name or text costs nothing.
    changeValue(server, player, 'stone', -Number(tables.settings('Clan').createClanStone));
    found(server, player, { name, flag, notice, declaration, needApply: needApply ? 1 : 0 });
    return player.info.clan;
  },

  /** Without an id any clan will do that takes everybody. An application that waits is answered without a clan. */
  joinClan({ server, player, chance }, { clanId }) {
    needSystem(player, SYSYTEM_ID.clan);
    if (clanOf(server, player)) refuse('clan_have');
    if (!clanId) {
      // Keeps the clans that take everybody, have room and accept the player's phase. A clan
      // founded by players is also left out for a day after he was expelled from any: sent away at
      // noon, he may be drawn there again from noon of the next day. The others stay open to him.
      const open = clansOf(server)
        .map(({ clan }) => clan)
        .filter(clan => !clan.info.needApply && !isFull(server, clan) && player.info.base.phase >= clan.info.mixPlayerPhase)
        .filter(clan => isDrawn(server, clan, player));
      // With nothing left to pick from the request is refused, before it has used up an entry.
      const clan = chance.pick(open) ?? refuse('clan_not_suitable_join');
      countEntry(server, player);
      join(server, clan, player);
      return player.info.clan;
    }
    // A clan that is named is not subject to that day of waiting.
    const clan = findClan(server, clanId) ?? refuse('clan_not_exist');
    if (hasApplied(clan, player)) refuse('clan_apply_exist');
    checkEntry(clan, player);
    if (isFull(server, clan)) refuse('clan_full');
    if (clan.applicants.length >= Number(server.tables.settings('Clan').clanApplyMax)) refuse('clan_apply_full');
    // An application that has to wait brings him into no clan yet, so it takes nothing from his
    // entries.
    if (!clan.info.needApply) countEntry(server, player);
    knock(server, clan, player);
    return player.info.clan;
  },

  leaveClan({ server, player }) {
    leave(server, ownClan(server, player), player);
    return undefined;
  },
  dissolveClan({ server, player }) {
    dissolve(server, governed(server, player, CLAN_ROLE.leader), player);
    return undefined;
  },
  clanKickMember({ server, player }, { playerId }) {
    const clan = governed(server, player, CLAN_ROLE.deputy);
    // Looked up before he leaves, since his rank in the clan decides whether he may be expelled.
    const member = subject(server, clan, player, playerId, 'clan_kick_myself');
    leave(server, clan, member);
    // Starts the day in which no clan of players is drawn for him. Leaving of one's own will does
    // not come here.
    expelledAt.set(member, server.now());
    server.tell(playerId, 'onKicked', {});
    return { clanInfo: clanInfoOf(server, clan) };
  },
  clanDesignateMember({ server, player }, { playerId, role }) {
    const clan = governed(server, player, CLAN_ROLE.deputy);
    const member = subject(server, clan, player, playerId, 'clan_member_not_opt_myself');
    // Lets through the plain member and the posts with limited places. The leader's post is
    // neither, and changes hands through transferLeader.
    if (role !== CLAN_ROLE.member && !isLimited(role)) return refuse('param_error');
    // Nobody gives away a post as high as his own: a deputy can't make another deputy.
    if (role >= standingOf(player).role) refuse('clan_forbidden');
    // The member himself is not counted. With two places, one of them his, held is 1, so giving
    // him the same post again is not refused for want of room.
    const held = membersOf(server, clan).filter(one => one !== member && standingOf(one).role === role).length;
    if (isLimited(role) && held >= Number(levelOf(server, clan)?.[places[role]])) refuse('clan_role_limit');
    appoint(server, clan, member, role);
    return { clanMember: clanMemberOf(server, member) };
  },

  /** Both change places. */
  transferLeader({ server, player }, { playerId }) {
    const clan = governed(server, player, CLAN_ROLE.leader);
    const member = subject(server, clan, player, playerId, 'clan_member_not_opt_myself');
    // Copied before the first appointment, which overwrites it. Read afterwards it would be the
    // leader's post, and the old leader would get that back. As the two swap, no post gains a
    // holder and no limit has to be checked.
    const { role } = standingOf(member);
    appoint(server, clan, member, CLAN_ROLE.leader);
    appoint(server, clan, player, role);
    return readClan(server, player);
  },

  /** Takes an applicant in or sends him away; without a name, sends all away. */
  clanApproveMember({ server, player }, { playerId, pass }) {
    const clan = governed(server, player, CLAN_ROLE.deputy);
    // Without a name pass is not looked at: this way applicants are only sent away, never taken
    // in.
    if (playerId === undefined) for (const { id } of clan.applicants) dropApply(server, clan, id, player);
    else {
      const applicant = clan.applicants.find(({ id }) => id === playerId) ?? refuse('clan_member_no_apply');
      const person = server.world.players.get(applicant.id) ?? refuse('player_not_exist');
      // Checked before the application is dropped, so in a full clan it goes on waiting for a free
      // place.
      if (pass && isFull(server, clan)) refuse('clan_full');
      dropApply(server, clan, playerId, player);
      if (pass) join(server, clan, person);
    }
    return { clanApply: appliesOf(server, clan), clanMember: membersOf(server, clan).map(member => clanMemberOf(server, member)) };
  },

  /** Each field that is there is written; the leader's own are refused to others. */
  clanEditInfo({ server, player, tables }, { notice, declaration, contact, flag, needApply, mixPlayerPhase }) {
    // A field counts as given unless it is undefined, so clearing a text is an edit too. One of
    // these four is enough to ask for the leader, even if the rest is a deputy's business.
    const isLeaders = [notice, declaration, contact, flag].some(field => field !== undefined);
    const clan = governed(server, player, isLeaders ? CLAN_ROLE.leader : CLAN_ROLE.deputy);
    // All fields are checked before the first is written, so one bad field keeps the whole edit
    // out.
    if (notice !== undefined) checkText(tables, notice, 'clan_notice_len_limit');
    if (declaration !== undefined) checkText(tables, declaration, 'clan_declaration_len_limit');
    if (contact !== undefined) checkText(tables, contact, 'clan_notice_len_limit');
    if (flag !== undefined && !clan.flags.some(({ flagId }) => flagId === flag)) refuse('clan_flag_not_have');
    // A phase of zero is not looked up in the table: it stands for no lower bound.
    if (mixPlayerPhase && !tables.find('PlayerGrow.phase', 'id', mixPlayerPhase)) refuse('param_error');
    const change = {
      notice,
      declaration,
      contact,
      flag,
      mixPlayerPhase,
      needApply: needApply === undefined ? undefined : needApply ? 1 : 0,
    };
    // Fields that were not given are dropped first, because Object.assign would copy their
    // undefined over the present values.
    Object.assign(clan.info, Object.fromEntries(Object.entries(change).filter(([, value]) => value !== undefined)));
    tellClan(server, clan);
    return { clanInfo: clanInfoOf(server, clan) };
  },
  clanRename({ server, player, tables }, { name }) {
    const clan = governed(server, player, CLAN_ROLE.deputy);
    // The name is checked before the payment and written after it, so neither a refused name costs
    // stones nor a failed payment changes the name.
    checkName(server, name);
    changeValue(server, player, 'stone', -Number(tables.settings('Clan').clanRenameStone));
    clan.info.name = name;
    tellClan(server, clan);
    return { clanInfo: clanInfoOf(server, clan) };
  },
});
