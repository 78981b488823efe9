import type { Sections } from '#generated/tables';
import { spanOf } from '../../../src/tables/bands';
import { valueWithin } from '../../../src/tables/ranges';
import { ENTITIATTR } from '../../../src/vocabulary/constants/battle';
import { SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { attributeOf } from '../../battle/attributes';
import { Appointments, atHour, midnightOf, unlessFar } from '../../core/clock';
import type { Server } from '../../core/server';
import { isNeighbour, type Player } from '../../core/world';
import { handout, playersId } from '../../player/handouts';
import { watcher } from '../../player/hooks';
import { sendLeftovers } from '../../player/leftovers';
import { sendMail } from '../../player/mails';
import { luckOf, ranking } from '../../player/neighbours';
import { listInPalace } from '../../player/palaces';
import { drawGains, drawRewards, writeGains } from '../../player/rewards';
import { isUnlocked, serverDay } from '../../player/systems';
import {
  activity,
  attacks,
  clanPlaceOf,
  configOf,
  enterCore,
  factorOf,
  freshIsle,
  isleAttributes,
  isleBoard,
  isleClans,
  isleOf,
  leaveCore,
  meet,
  notes,
  recover,
  rivalsOf,
  scoresAt,
  tellIsle,
  worldNotes,
} from './isle';
import { helpWithMark } from './marks';
import { landing, nextHourOf, seasonAt } from './week';

// ---- a day on the isle

/** The task of the day, when it is done and not claimed. */
const sendTask = (server: Server, player: Player): void => {
  const done = isleOf(server, player).domainTask.filter(({ takeState }) => takeState === 1);
  for (const task of done) task.takeState = 2;
  const rewards = done.map(({ id }) => server.tables.find('ActivityDomainMonster.task', 'id', id)?.bonusesID ?? '');
  sendLeftovers(server, player, '雾影岛', drawRewards(server, rewards.join('-')));
};

const beginDay = (server: Server, player: Player, today: number): void => {
  const isle = isleOf(server, player);
  const own = notes(player);
  const goals = server.tables.findAll('ActivityDomainMonster.task', 'type', '2');
  const zone = 1 + goals.filter(({ objective }) => own.coreToday >= Number(objective)).length;
  Object.assign(own, { day: today, coreToday: 0, helped: {} });
  Object.assign(isle, { zoneLevel: zone, searchCnt: 0, helpBattleCnt: 0, giftsRecords: [], openDay: serverDay(player, server) });
  isle.domainTask = server.tables.findAll('ActivityDomainMonster.task', 'type', '1').map(({ id }) => ({ id: Number(id), takeState: 0 }));
  meet(isle);
};

/** Somebody finds the player in the core. The fifth time he is driven out, and loses part of what he holds for the clan. */
const sufferAttack = (server: Server, player: Player, at: number): void => {
  const isle = isleOf(server, player);
  const own = notes(player);
  const [rival] = rivalsOf(server, player).sort((one, other) => luckOf(one, at).next() - luckOf(other, at).next());
  const held = isle.tempZoneInfo.gRankNum;
  isle.finalhp = Math.max(0, isle.finalhp - Math.round(isle.finalhpMAX * attacks.part));
  own.attackAt += attacks.every;
  const isBeaten = isle.finalhp === 0;
  const lost = isBeaten ? Math.ceil(held * Number(configOf(server).failRatio)) : 0;
  if (isBeaten) leaveCore(server, player, 1, lost);
  tellIsle(server, player);
  server.tell(player.info.base.guid, 'onDomainBattleEvent', {
    domianBattleInfo: {
      isLeaveMaxZone: Number(isBeaten),
      attackServerId: rival?.serverId ?? 0,
      attackName: rival?.info.base.name ?? '',
      costDamage: Math.round(attributeOf(isleAttributes(server, player), ENTITIATTR.FINAL_HP) * attacks.part),
      defenceAddgRankNum: -lost,
      defenceOldTempgRankNum: held,
      defenceTempgRankNum: held - lost,
    },
  });
};

/** Somebody comes ashore, or comes back to where he was. */
export const land = (server: Server, player: Player): void => {
  notes(player).isAshore = true;
  if (isleOf(server, player).zoneLevel === 3 && !notes(player).attackAt) enterCore(server, player);
  // From now on he may be attacked, and the night is waited for also when he leaves.
  watchIsle(server, player);
};

/** What happened up to the night of the day that he was last seen on, when he takes home what he has won. Answers whether that has come. */
const comeHome = (server: Server, player: Player): boolean => {
  const own = notes(player);
  const now = server.now();
  const nightfall = atHour(own.day || now, landing.until);
  // Attacks end when the isle closes.
  while (own.attackAt && own.attackAt <= Math.min(now, nightfall)) sufferAttack(server, player, own.attackAt);
  if (!own.isAshore || now < nightfall) return false;
  const isle = isleOf(server, player);
  if (isle.zoneLevel === 3) leaveCore(server, player, factorOf(server, isle));
  return true;
};

const endDay = (server: Server, player: Player): void => {
  if (!comeHome(server, player)) return;
  notes(player).isAshore = false;
  tellIsle(server, player);
  server.tell(player.info.base.guid, 'onDomianExit', {});
};

/** Works out what has happened to a player on the isle since the last look; answers when to look again. */
const liveOnIsle = (server: Server, player: Player): number => {
  const now = server.now();
  const { season, next } = seasonAt(now);
  const today = midnightOf(now);
  const own = notes(player);
  Object.assign(own, { day: unlessFar(own.day, now), season: unlessFar(own.season, now) });
  const isle = isleOf(server, player);
  endDay(server, player);
  if (own.day < today) sendTask(server, player);
  if (own.season < season) {
    Object.assign(own, { season, tookOwn: false, tookClan: false, coreToday: 0, breathFrom: now });
    const { allProperty, ack, hp, def, spd, moarkMonsterList } = isle;
    // Souls stay with who has gathered them, and so does the reward of a marked monster that has fallen.
    const kept = { allProperty, ack, hp, def, spd, moarkMonsterList: moarkMonsterList.filter(({ monsterCURHP }) => !monsterCURHP) };
    Object.assign(isle, freshIsle(Math.max(isle.energy, Number(configOf(server).energyMax))), kept);
    own.day = 0;
  }
  if (own.day < today) beginDay(server, player, today);
  isle.specialBusines = isle.specialBusines.filter(({ time }) => time > now);
  const due = [next, nextHourOf(now), own.attackAt || Number.POSITIVE_INFINITY, helpWithMark(server, player), recover(server, player)];
  return Math.min(...due, ...isle.specialBusines.map(({ time }) => time));
};

// ---- the end of its week

type Band = Sections['ActivityDomainMonster.personReward'] | Sections['ActivityDomainMonster.groupReward'];

/** The reward of a place, which grows with the age of the server; '' for those who have none. */
const prizeOf = (bands: readonly Band[], rank: number, day: number): string => {
  const band = spanOf(bands, rank);
  return band ? valueWithin(band.openDays, band.bonuseID, day) : '';
};

const ownPrize = (server: Server, player: Player, rank: number): string =>
  prizeOf(server.tables.rows('ActivityDomainMonster.personReward'), rank, serverDay(player, server));
const clanPrize = (server: Server, player: Player, rank: number): string =>
  prizeOf(server.tables.rows('ActivityDomainMonster.groupReward'), rank, serverDay(player, server));

/** What somebody has won by his own place or by his clan's, at the end of the season. Only who has been there shares what the clan has won. */
export const prizeFor = (server: Server, player: Player, kind: 'own' | 'clan'): string => {
  const rank = isleBoard.placeOf(server, player)?.rank ?? 0;
  if (kind === 'own') return ownPrize(server, player, rank);
  return rank ? clanPrize(server, player, clanPlaceOf(server, player)) : '';
};

const sendPrize = (server: Server, player: Player, title: string, text: string, rank: number, prize: string): void => {
  if (!prize) return;
  const attaches = writeGains(drawGains(server, prize));
  sendMail(server, player, { title, content: text.replace('{0}', String(rank)), senderName: '雾影岛', attaches });
};

export const islePrizes = handout('islePrizes', (server, player, rank) => {
  const { pMailTitle, pMailText } = configOf(server);
  sendPrize(server, player, pMailTitle, pMailText, rank, ownPrize(server, player, rank));
});

/** A list for each clan. */
export const isleClanPrizes = handout('isleClanPrizes', (server, player, _place, { rank }: { readonly rank: number }) => {
  const { gMailTitle, gMailText } = configOf(server);
  sendPrize(server, player, gMailTitle, gMailText, rank, clanPrize(server, player, rank));
});

/** Everybody's winnings count. Each is told of it in his turn: all at once would keep the others waiting. */
const closeIsle = (server: Server): void => {
  const { players } = server.world;
  for (const [guid, player] of players) if (!isNeighbour(player) && comeHome(server, player)) players.touched.add(guid);
  isleBoard.forget(server);
};

/** Prizes that nobody has fetched come by mail. */
const sendPrizes = (server: Server, at: number): void => {
  const places = new Map(ranking(server, scoresAt(server, at)).map(({ player, rank }) => [player, rank]));
  for (const [player, rank] of places) {
    const palaceId = Number(spanOf(server.tables.rows('ActivityDomainMonster.personReward'), rank)?.titleReward);
    if (palaceId) listInPalace(server, player, palaceId);
  }
  const idsOf = (players: readonly Player[], took: 'tookOwn' | 'tookClan') =>
    players.map(player => (notes(player)[took] ? '' : playersId(player)));
  islePrizes.begin(server, idsOf([...places.keys()], 'tookOwn'), {});
  for (const [place, { members }] of isleClans(server).entries()) {
    const players = members.flatMap(id => server.world.players.get(id) ?? []);
    const helpers = players.filter(player => places.has(player));
    isleClanPrizes.begin(server, idsOf(helpers, 'tookClan'), { rank: place + 1 });
  }
};

/** Brings the week to the present: whoever is still there when the isle closes comes home before the clans' places are settled. */
const turnSeason = (server: Server): void => {
  const { season, state } = seasonAt(server.now());
  const own = worldNotes(server.world);
  own.season = unlessFar(own.season, server.now());
  const { closes } = seasonAt(own.season);
  const isNew = own.season < season;
  const isOver = isNew ? own.season > 0 : state === 2;
  if (!isOver) own.final = undefined;
  else if (!own.final) {
    closeIsle(server);
    own.final = isleClans(server, closes);
  }
  if (!isNew) return;
  if (own.season) sendPrizes(server, closes);
  Object.assign(own, { season, tokens: {}, final: undefined });
};

const watch = new Appointments();

/** Brings a player's isle up to date, now and whenever something is due there. */
export const watchIsle = watcher((server, player) => {
  const { guid } = player.info.base;
  turnSeason(server);
  const due = liveOnIsle(server, player);
  server.world.players.touched.add(guid);
  const { state, closes } = seasonAt(server.now());
  const open = { id: activity, state, startTime: closes };
  const { activityOpenStates } = player.info;
  const known = activityOpenStates.find(({ id }) => id === activity);
  if (known?.state !== state || known.startTime !== closes) {
    player.info.activityOpenStates = [...activityOpenStates.filter(other => other !== known), open];
    server.tell(guid, 'activityOpenState', open);
  }
  watch.make(
    // Whoever has left goes home at night as well: his places count.
    notes(player).isAshore ? server.clock : server.clockOf(player),
    player,
    () => {
      watchIsle(server, player);
      if (isUnlocked(player, SYSYTEM_ID.BrumeIsle)) tellIsle(server, player);
    },
    1000 * Math.max(1, due - server.now()),
  );
});

/** The isle as it is now, for whoever asks something there. */
export const currentIsle = (server: Server, player: Player) => {
  watchIsle(server, player);
  return isleOf(server, player);
};
