import type { Sections } from '#generated/tables';
import { SYSYTEM_ID } from '../../src/vocabulary/constants/systems';
import { Appointments } from '../core/clock';
import type { Server } from '../core/server';
import { isNeighbour, type Player } from '../core/world';
import { clanOf } from './clans';
import { activity, beginSeason, configOf, endDay, isleClans, isleOf, islePlayers, liveOnIsle, notes, seasonAt, tellIsle } from './isle';
import { sendMail } from './mails';
import { drawGains, writeGains } from './rewards';
import { isUnlocked, serverDay } from './systems';

type Band = Sections['ActivityDomainMonster.personReward'] | Sections['ActivityDomainMonster.groupReward'];

/** The reward of a place, which grows with the age of the server; '' for those who have none. */
const prizeOf = (bands: readonly Band[], rank: number, day: number): string => {
  const band = bands.find(({ min, max }) => Number(min) <= rank && rank <= Number(max));
  const age = band?.openDays.split(';').findIndex(range => {
    const [first = 0, last = 0] = range.split(',').map(Number);
    return first <= day && day <= last;
  });
  return band?.bonuseID.split(';')[age ?? -1] ?? '';
};

/** What somebody has won by his own place and by his clan's, at the end of a season. */
export const prizesOf = (server: Server, player: Player, at = server.now()) => {
  const clan = clanOf(server, player);
  const day = serverDay(player, server);
  const rank = islePlayers(server, at).find(entry => entry.player === player)?.rank ?? 0;
  const clanRank = isleClans(server, at).findIndex(entry => entry.clan === clan) + 1;
  const { tables } = server;
  return {
    rank,
    own: prizeOf(tables.rows('ActivityDomainMonster.personReward'), rank, day),
    clanRank,
    // Only who has been there shares what the clan has won.
    clan: rank ? prizeOf(tables.rows('ActivityDomainMonster.groupReward'), clanRank, day) : '',
  };
};

/** Prizes that nobody has fetched come by mail. */
const sendPrizes = (server: Server, at: number): void => {
  const { pMailTitle, pMailText, gMailTitle, gMailText } = configOf(server);
  const send = (player: Player, title: string, text: string, rank: number, prize: string) => {
    if (!prize) return;
    const attaches = writeGains(drawGains(server, prize));
    sendMail(server, player, { title, content: text.replace('{0}', String(rank)), senderName: '雾影岛', attaches });
  };
  const players = [...server.world.players.values()].filter(player => !isNeighbour(player));
  for (const player of players) endDay(server, player);
  for (const player of players) {
    if (notes(player).season !== seasonAt(at).season) continue;
    const { tookOwn, tookClan } = notes(player);
    const prizes = prizesOf(server, player, at);
    if (!tookOwn) send(player, pMailTitle, pMailText, prizes.rank, prizes.own);
    if (!tookClan) send(player, gMailTitle, gMailText, prizes.clanRank, prizes.clan);
  }
};

const watch = new Appointments();

/** Brings a player's isle up to date, now and whenever something is due there. */
export const watchIsle = (server: Server, player: Player): void => {
  const { guid } = player.info.base;
  beginSeason(server, at => sendPrizes(server, at));
  const due = liveOnIsle(server, player);
  const { state, closes } = seasonAt(server.now());
  const open = { id: activity, state, startTime: closes };
  const { activityOpenStates } = player.info;
  const known = activityOpenStates.find(({ id }) => id === activity);
  if (known?.state !== state || known.startTime !== closes) {
    player.info.activityOpenStates = [...activityOpenStates.filter(other => other !== known), open];
    server.tell(guid, 'activityOpenState', open);
  }
  watch.make(
    server.clock,
    player,
    () => {
      watchIsle(server, player);
      if (isUnlocked(player, SYSYTEM_ID.BrumeIsle)) tellIsle(server, player);
    },
    1000 * Math.max(1, due - server.now()),
  );
};

/** The isle as it is now, for whoever asks something there. */
export const currentIsle = (server: Server, player: Player) => {
  watchIsle(server, player);
  return isleOf(server, player);
};
