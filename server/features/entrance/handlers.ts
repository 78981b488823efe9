/*
 * Lets an account into the game, either with the role it has on a server or with one it creates
 * there. Both ways check the ticket first and end in `enter`, which brings the role up to date,
 * ties it to the session and answers with its data. An account has at most one role per server,
 * but may have roles on several.
 */
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { isOpenServer } from '../../core/gameServers';
import { type Entrance, refuse } from '../../core/handlers';
import type { Server } from '../../core/server';
import type { Session } from '../../core/session';
import type { Player } from '../../core/world';
import { definitionsFor } from '../../player/festivals/course';
import { sendLetter } from '../../player/mails';
import { refreshRole } from '../../player/refresh';
import { makeRole } from '../../player/role';
import { noteDeed } from '../../player/tasks';

/** Coming in is the dearest request of all: as much work for the server as so many others. */
const entryCost = 20;

/**
 * What both requests carry to say who comes, to which server and with which client version.
 */
interface Ticket {
  readonly userid: string;
  readonly serverid: number;
  readonly token: string;
  readonly version: string;
}

/**
 * Runs before any role is looked up; the first check that fails decides which error the client
 * gets.
 */
const checkTicket = (server: Server, { userid, serverid, token, version }: Ticket) => {
  if (version !== PErrCode.content_version) refuse('please_upgrade_version');
  if (!server.tokens.belongsTo(token, userid)) refuse('user_platform_err');
  if (!isOpenServer(serverid)) refuse('server_is_maintenance');
};

const findRole = (server: Server, { userid, serverid }: Ticket): Player | undefined =>
  server.world.rolesOf(userid).find(player => player.serverId === serverid);

/**
 * The role is refreshed before it joins the server and before its data is copied into the answer.
 * The festival definitions are added to that copy only, so they are not stored with the role.
 */
const enter = (session: Session, server: Server, player: Player) => {
  const time = server.now();
  player.lastLogin = time;
  player.info.base.ip = session.peer.address;
  refreshRole(player, server);
  server.enter(session, player);
  return { info: { ...player.info, dynamicActivityParams: definitionsFor(server, player) }, time };
};

/** Counts for whoever shared the link that the newcomer came by. Nobody invites himself, nor is anybody new again on another server. */
const thankInviter = (server: Server, guest: Player, guid: string | undefined): void => {
  const inviter = server.world.players.get(guid ?? '');
  // The new role is already among the players here, so a count of 1 means that this is the
  // account's first role anywhere.
  const isNew = server.world.rolesOf(guest.account).length === 1;
  if (inviter && inviter.account !== guest.account && isNew) noteDeed(server, inviter, 'invitation', 1);
};

export const entrance: Entrance = {
  entergame(session, server, request) {
    checkTicket(server, request);
    const player = findRole(server, request) ?? refuse('user_login_nochar');
    // Each line begins with it.
    if (!session.mayAsk(player, entryCost)) refuse('unknown_error');
    return enter(session, server, player);
  },

  // The role is registered before the welcome letter and the thanks to the inviter, since the
  // latter counts the account's roles. A second role on the same server and an unknown character
  // are refused before anything is made.
  createcharcter(session, server, request) {
    checkTicket(server, request);
    if (findRole(server, request)) refuse('char_is_exist');
    if (!server.tables.find('Character.character', 'id', request.character)) refuse('character_not_contain');
    const info = makeRole(server, request.character);
    const player: Player = { account: request.userid, serverId: request.serverid, info, lastLogin: 0, shelves: {} };
    server.world.players.set(info.base.guid, player);
    sendLetter(server, player, 'welcome');
    thankInviter(server, player, request.fromguid);
    return enter(session, server, player);
  },
};
