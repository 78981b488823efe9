import type { ActivityDomainMonster, IsleMonster, MarkedMonster } from '#generated/messages';
import { ENTITIATTR } from '../../src/vocabulary/constants/battle';
import { ACTIVITY_ID } from '../../src/vocabulary/constants/systems';
import { type Attributes, attributeOf } from '../battle/attributes';
import type { Server } from '../core/server';
import type { Tables } from '../core/tables';
import { isNeighbour, type Player, shelf } from '../core/world';
import { attributesOf } from './attributes';
import { cardOf } from './card';
import { type Clan, clanOf, clans, membersOf } from './clans';
import { luckOf, neighbours, ranking } from './neighbours';
import { serverDay } from './systems';

const minute = 60;
const hour = 60 * minute;
export const activity = Number(ACTIVITY_ID.BRUMEISLE);

// The week of the isle

/** From which day and hour of the week on something is so; days from 0 for Monday. */
const week = [
  { state: 0, day: 0, hour: 0 },
  { state: 1, day: 0, hour: 10 },
  { state: 2, day: 5, hour: 22 },
] as const;
/** One can land from this hour up to that. */
const landing = { from: 10, until: 22 } as const;

const local = (now: number, days: number, hours = 0): number => {
  const date = new Date(now * 1000);
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() + days, hours).getTime() / 1000;
};

/** Where in its week the isle is. */
export const seasonAt = (now: number) => {
  const monday = -((new Date(now * 1000).getDay() + 6) % 7);
  const begins = week.map(({ day, hour }) => local(now, monday + day, hour));
  const [season = 0, opens = 0, closes = 0] = begins;
  const state = week.findLast((_, place) => (begins[place] ?? 0) <= now)?.state ?? 0;
  return { season, opens, closes, state, next: begins.find(begin => begin > now) ?? local(now, monday + 7) };
};

/** Whether one can explore right now. */
export const isOpen = (now: number): boolean => {
  const hours = new Date(now * 1000).getHours();
  return seasonAt(now).state === 1 && hours >= landing.from && hours < landing.until;
};

/** When doors open, close, or a new day begins. */
const nextHourOf = (now: number): number =>
  [local(now, 0, landing.from), local(now, 0, landing.until), local(now, 1)].find(moment => moment > now) ?? now + hour;

// What is kept

export const configOf = ({ tables }: Pick<Server, 'tables'>) => {
  const [config] = tables.rows('ActivityDomainMonster.config');
  if (!config) throw new Error('The isle has no settings.');
  return config;
};
export const zoneRow = (tables: Tables, zone: number) => tables.find('ActivityDomainMonster.groupProbability', 'group', zone);

/** What the client does not see. */
export const notes = shelf('isle', () => ({
  season: 0,
  /** The midnight that began the day. */
  day: 0,
  /** Explorations of the core today. */
  coreToday: 0,
  /** From when on the next point of stamina grows. */
  breathFrom: 0,
  /** When somebody attacks in the core next; 0 while nobody can. */
  attackAt: 0,
  /** From when on the clan's next blow at the marked monster is counted. */
  markedAt: 0,
  /** When marked monsters of others were attacked last, by who marked them. */
  helped: {} as Record<string, number>,
  /** Has landed today. */
  isAshore: false,
  /** Prizes of this season that were taken. */
  tookOwn: false,
  tookClan: false,
}));

/** What clans have won this season, by their ids, beside what their neighbours bring. */
const world = shelf('isle', () => ({ season: 0, tokens: {} as Record<string, number> }));

const freshRun = () => ({ searchCnt: 0, gRankNum: 0, pRandNum: 0 });
const freshIsle = (energy: number): ActivityDomainMonster => ({
  zoneLevel: 1,
  eventList: [],
  ...{ curMonsterHP: 0, curMonsterMaxHP: 0, isMarkMonster: 0, moarkMonsterList: [] },
  ...{ specialBusines: [], giftsRecords: [], pRankNum: 0, rankOf: 0, gRankNum: 0, safeTime: 0, battleInterval: 0 },
  ...{ energy, energyTimeSec: 0, finalhp: 100, finalhpMAX: 100, searchCnt: 0, tempZoneInfo: freshRun(), domainTask: [] },
  ...{ ack: 0, hp: 0, def: 0, spd: 0, allProperty: [], helpBattleCnt: 0, openDay: 0, flag: 0, name: '0' },
});

/** The player's isle as his client knows it. */
export const isleOf = (server: Server, { info }: Player): ActivityDomainMonster => {
  let state = info.activityStates.find(({ activityId }) => activityId === activity);
  if (!state) {
    state = { activityId: activity };
    info.activityStates.push(state);
  }
  state.data ??= {};
  state.data.activityDomainMonster ??= freshIsle(Number(configOf(server).energyMax));
  return state.data.activityDomainMonster;
};

// Scores

/** What a neighbour has won up to now: the stronger, the more, and more on some days. */
const neighbourScore = (neighbour: Player, now: number): number => {
  const { season, closes } = seasonAt(now);
  const days = Array.from({ length: 6 }, (_, day) => local(season, day, landing.from));
  const hourly = 60 + 6 * neighbour.info.base.level;
  return days.reduce((sum, from) => {
    const hours = Math.max(0, Math.min(now, closes) - from) / hour;
    return sum + Math.floor(Math.min(landing.until - landing.from, hours) * hourly * (0.5 + luckOf(neighbour, from).next()));
  }, 0);
};
/** So much of a neighbour's score goes with one token for his clan. */
const scoreOfToken = 2500;

/** Everybody who has won something in the season of a moment, the best first. */
export const islePlayers = (server: Server, at = server.now()) =>
  ranking(server, player => {
    if (isNeighbour(player)) return clanOf(server, player) && (neighbourScore(player, at) || undefined);
    return (notes(player).season === seasonAt(at).season && isleOf(server, player).pRankNum) || undefined;
  });

export const tokensOf = (server: Server, clan: Clan, at = server.now()): number =>
  membersOf(server, clan)
    .filter(isNeighbour)
    .reduce((sum, member) => sum + Math.floor(neighbourScore(member, at) / scoreOfToken), world(server.world).tokens[clan.info.guid] ?? 0);

/** Clans by what they have won, the best first. */
export const isleClans = (server: Server, at = server.now()) =>
  clans(server)
    .map(({ clan }) => ({ clan, score: tokensOf(server, clan, at) }))
    .filter(({ score }) => score > 0)
    .sort((one, other) => other.score - one.score);

/** A new week begins for everybody. `end` hears of the end of the last one, before it is forgotten. */
export const beginSeason = (server: Server, end: (at: number) => void): void => {
  const { season } = seasonAt(server.now());
  const own = world(server.world);
  if (own.season >= season) return;
  if (own.season) end(seasonAt(own.season).closes);
  Object.assign(own, { season, tokens: {} });
};

// What is won

/** In the core it is only held for the time being. */
export const winScore = (server: Server, player: Player, amount: number): void => {
  const isle = isleOf(server, player);
  if (isle.zoneLevel === 3) isle.tempZoneInfo.pRandNum += amount;
  else isle.pRankNum += amount;
};

const bookTokens = (server: Server, player: Player, amount: number): void => {
  const clan = clanOf(server, player);
  const { tokens } = world(server.world);
  if (clan) tokens[clan.info.guid] = (tokens[clan.info.guid] ?? 0) + amount;
};
export const winTokens = (server: Server, player: Player, amount: number): void => {
  const isle = isleOf(server, player);
  if (isle.zoneLevel === 3) isle.tempZoneInfo.gRankNum += amount;
  else bookTokens(server, player, amount);
};

const souls = { first: 208, last: 216 } as const;

export const countOfProperty = ({ allProperty }: ActivityDomainMonster, id: number): number =>
  allProperty.find(property => property.id === id)?.count ?? 0;

/** Souls make the player stronger on the isle. */
export const winProperty = (server: Server, player: Player, id: number, count: number): void => {
  const isle = isleOf(server, player);
  const known = isle.allProperty.find(property => property.id === id);
  if (known) known.count += count;
  else isle.allProperty.push({ id, count });
  const all = isle.allProperty.reduce((sum, one) => sum + (one.id >= souls.first && one.id <= souls.last ? one.count : 0), 0);
  const { markupRatioA, markupRatioHp, markupRatioD, markupRatioS } = configOf(server);
  Object.assign(isle, {
    ack: all * Number(markupRatioA),
    hp: all * Number(markupRatioHp),
    def: all * Number(markupRatioD),
    spd: all * Number(markupRatioS),
  });
};

export const isleAttributes = (server: Server, player: Player): Attributes => {
  const { ack, hp, def, spd } = isleOf(server, player);
  const { FINAL_HP, FINAL_ATTACK, FINAL_DEFENSE, FINAL_SPEED } = ENTITIATTR;
  const more = new Map<number, number>([
    [FINAL_HP, hp],
    [FINAL_ATTACK, ack],
    [FINAL_DEFENSE, def],
    [FINAL_SPEED, spd],
  ]);
  return attributesOf(server.tables, player).map((value, place) => value + (more.get(place + 1) ?? 0));
};

/** Who holds more than grows by itself waits until it is used. */
export const changeBreath = (server: Server, player: Player, change: number): void => {
  const isle = isleOf(server, player);
  const most = Number(configOf(server).energyMax);
  if (isle.energy >= most) notes(player).breathFrom = server.now();
  isle.energy += change;
};

// Exploring

/** Ten explorations bring the camp, where nothing else can happen. */
const stepsToCamp = 10;
export const eventType = { monster: 1, special: 2, player: 3, camp: 4 } as const;

/** What stood in the way is dealt with, or passed by. */
export const finishEvent = (server: Server, player: Player): void => {
  const isle = isleOf(server, player);
  const own = notes(player);
  const isCore = isle.zoneLevel === 3;
  const steps = isCore ? ++isle.tempZoneInfo.searchCnt : ++isle.searchCnt;
  if (isCore) own.coreToday++;
  const task = server.tables.find('ActivityDomainMonster.task', 'type', '1');
  const known = isle.domainTask.find(({ id }) => id === Number(task?.id));
  const [hours = 0, minutes = 0] = (task?.timeLimit ?? '').split(':').map(Number);
  const isInTime = server.now() < local(server.now(), 0) + hours * hour + minutes * minute;
  if (known?.takeState === 0 && isInTime && own.coreToday >= Number(task?.objective)) known.takeState = 1;
  meet(isle, steps % stepsToCamp ? undefined : { type: eventType.camp, id: 0 });
};

/** Puts something in front of the player, or nothing. */
export const meet = (isle: ActivityDomainMonster, event?: { readonly type: number; readonly id: number }): void => {
  Object.assign(isle, { eventList: event ? [event] : [], curMonsterHP: 0, curMonsterMaxHP: 0, isMarkMonster: 0, battleInterval: 0 });
  delete isle.matchingPlayerInfo;
};

/** The core is safe for a while after one has come there. */
const enterCore = (server: Server, player: Player): void => {
  const isle = isleOf(server, player);
  isle.safeTime = server.now() + Number(configOf(server).safeTime);
  isle.finalhp = isle.finalhpMAX;
  notes(player).attackAt = isle.safeTime + attacks.every;
};
/** From one attack in the core to the next, and the part of his vigour that the player loses each time. */
const attacks = { every: 10 * minute, part: 1 / 5 } as const;

/** Books what was held for the time being, and leads out of the core. Answers what it came to. */
export const leaveCore = (
  server: Server,
  player: Player,
  factor: number,
  lost = 0,
): { readonly score: number; readonly tokens: number } => {
  const isle = isleOf(server, player);
  const { pRandNum, gRankNum } = isle.tempZoneInfo;
  const won = { score: Math.round(pRandNum * factor), tokens: gRankNum - lost };
  isle.pRankNum += won.score;
  bookTokens(server, player, won.tokens);
  Object.assign(isle, { zoneLevel: 2, safeTime: 0, finalhp: isle.finalhpMAX, tempZoneInfo: freshRun() });
  notes(player).attackAt = 0;
  meet(isle);
  return won;
};

/** The longer one has stayed in the core, the more the score counts. */
export const factorOf = (server: Server, { tempZoneInfo }: ActivityDomainMonster): number =>
  1 + Math.floor((tempZoneInfo.searchCnt + 1) / 10) * Number(configOf(server).integralMarkup);

/** Into the next zone, or out of the last one. */
export const moveOn = (server: Server, player: Player): { readonly score: number; readonly tokens: number } => {
  const isle = isleOf(server, player);
  if (isle.zoneLevel === 3) return leaveCore(server, player, factorOf(server, isle));
  isle.zoneLevel++;
  meet(isle);
  if (isle.zoneLevel < 3) return { score: 0, tokens: 0 };
  enterCore(server, player);
  // Whoever dares to go there carries the clan's first blade.
  isle.tempZoneInfo = { ...freshRun(), gRankNum: 1 };
  return { score: 0, tokens: 1 };
};

/** Neighbours about as strong as somebody. */
export const rivalsOf = (server: Server, player: Player): Player[] => {
  const distance = ({ info }: Player) => Math.abs(Number(info.base.combatPower) - Number(player.info.base.combatPower));
  return [...neighbours(server)].sort((one, other) => distance(one) - distance(other)).slice(0, 8);
};

// Marked monsters

const blowEvery = 30 * minute;
const blow = ({ monsterCURHP, monsterMAXHP }: IsleMonster, times: number): number =>
  Math.max(0, monsterCURHP - times * Math.ceil(monsterMAXHP / 10));

/** Puts the mark on the monster in front of the player. */
export const mark = (server: Server, player: Player): void => {
  const isle = isleOf(server, player);
  const [event] = isle.eventList ?? [];
  isle.moarkMonsterList = [{ monsterConfigID: event?.id ?? 0, monsterCURHP: isle.curMonsterHP, monsterMAXHP: isle.curMonsterMaxHP }];
  isle.isMarkMonster = 1;
  notes(player).markedAt = server.now();
};

/** The monster in front of the player and his marked one are the same: what happens to one happens to the other. */
export const woundMark = (server: Server, player: Player, health: number): void => {
  const isle = isleOf(server, player);
  const [marked] = isle.moarkMonsterList;
  if (marked) marked.monsterCURHP = health;
  if (isle.isMarkMonster !== 1) return;
  isle.curMonsterHP = health;
  if (!health) finishEvent(server, player);
};

/** The neighbours of the clan take a tenth off the marked monster every half hour. */
const helpWithMark = (server: Server, player: Player): number => {
  const own = notes(player);
  const [marked] = isleOf(server, player).moarkMonsterList;
  const clan = clanOf(server, player);
  if (!marked?.monsterCURHP || !clan || !membersOf(server, clan).some(isNeighbour)) return Number.POSITIVE_INFINITY;
  const times = Math.floor((server.now() - own.markedAt) / blowEvery);
  own.markedAt += times * blowEvery;
  if (times) woundMark(server, player, blow(marked, times));
  return marked.monsterCURHP ? own.markedAt + blowEvery : Number.POSITIVE_INFINITY;
};

export const monstersOf = ({ tables }: Pick<Server, 'tables'>, zone: number, day: number) =>
  tables.findAll('ActivityDomainMonster.monster', 'group', zone).filter(({ openDays }) => isWithin(openDays, day));
export const isWithin = (openDays: string, day: number): boolean => {
  const [first = 0, last = 0] = openDays.split(';').map(Number);
  return first <= Math.max(1, day) && Math.max(1, day) <= last;
};
export const healthOf = ({ tables }: Pick<Server, 'tables'>, configId: number): number => {
  const row = tables.find('ActivityDomainMonster.monster', 'id', configId);
  return Number(tables.find('Monster.items', 'monster_id', row?.monsterId)?.hp ?? 0);
};

/** What players have taken off a neighbour's marked monster today. */
const wounds = shelf('isleMark', () => ({ day: 0, damage: 0 }));

/** A neighbour in three meets something on a day that he needs help with. */
const neighbourMark = (server: Server, neighbour: Player): IsleMonster | undefined => {
  const today = local(server.now(), 0);
  const luck = luckOf(neighbour, today);
  const from = local(today, 0, landing.from) + luck.between(0, 8) * hour;
  if (!luck.happens(33) || server.now() < from || !isOpen(server.now())) return undefined;
  const row = luck.pick(monstersOf(server, luck.between(1, 3), serverDay(neighbour, server)));
  if (!row) return undefined;
  const own = wounds(neighbour);
  const health = healthOf(server, Number(row.id));
  const whole = { monsterConfigID: Number(row.id), monsterCURHP: health, monsterMAXHP: health };
  const left = blow(whole, Math.floor((server.now() - from) / blowEvery)) - (own.day === today ? own.damage : 0);
  return { ...whole, monsterCURHP: Math.max(0, left) };
};

/** The monster that somebody has marked for his clan. */
export const markOf = (server: Server, member: Player): MarkedMonster | undefined => {
  const monster = isNeighbour(member) ? neighbourMark(server, member) : isleOf(server, member).moarkMonsterList[0];
  const { guid, name } = member.info.base;
  return monster && { playerId: guid, name, ...monster };
};

export const woundMarkOf = (server: Server, member: Player, damage: number): void => {
  if (!isNeighbour(member)) {
    const [marked] = isleOf(server, member).moarkMonsterList;
    if (marked) woundMark(server, member, Math.max(0, marked.monsterCURHP - damage));
    tellIsle(server, member);
    return;
  }
  const own = wounds(member);
  const day = local(server.now(), 0);
  Object.assign(own, { day, damage: (own.day === day ? own.damage : 0) + damage });
};

// Time goes by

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

const recover = (server: Server, player: Player): number => {
  const isle = isleOf(server, player);
  const own = notes(player);
  const { energyMax, energyRecoveryTime } = configOf(server);
  const period = Number(energyRecoveryTime);
  const grown = Math.floor((server.now() - own.breathFrom) / period);
  const missing = Number(energyMax) - isle.energy;
  if (missing > 0 && grown > 0) {
    isle.energy += Math.min(missing, grown);
    own.breathFrom += grown * period;
  }
  const next = isle.energy < Number(energyMax) ? own.breathFrom + period : 0;
  isle.energyTimeSec = next && next - server.now();
  return next || Number.POSITIVE_INFINITY;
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
};

/** At night everybody goes home with what he has won. */
const closeForToday = (server: Server, player: Player): void => {
  const isle = isleOf(server, player);
  if (isle.zoneLevel === 3) leaveCore(server, player, factorOf(server, isle));
  notes(player).isAshore = false;
  tellIsle(server, player);
  server.tell(player.info.base.guid, 'onDomianExit', {});
};

/** What happened up to the night of the day that he was last seen on. Attacks end when the isle closes. */
export const endDay = (server: Server, player: Player): void => {
  const own = notes(player);
  const now = server.now();
  const nightfall = local(own.day || now, 0, landing.until);
  while (own.attackAt && own.attackAt <= Math.min(now, nightfall)) sufferAttack(server, player, own.attackAt);
  if (own.isAshore && now >= nightfall) closeForToday(server, player);
};

/** Works out what has happened to a player on the isle since the last look; answers when to look again. */
export const liveOnIsle = (server: Server, player: Player): number => {
  const now = server.now();
  const { season, next } = seasonAt(now);
  const today = local(now, 0);
  const own = notes(player);
  const isle = isleOf(server, player);
  endDay(server, player);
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

/** Tells a player how things stand on the isle. */
export const tellIsle = (server: Server, player: Player): void => {
  const isle = isleOf(server, player);
  const clan = clanOf(server, player);
  recover(server, player);
  Object.assign(isle, {
    rankOf: islePlayers(server).find(entry => entry.player === player)?.rank ?? 0,
    gRankNum: clan ? tokensOf(server, clan) : 0,
    flag: clan?.info.flag ?? 0,
    name: clan?.info.name ?? '0',
    openDay: serverDay(player, server),
  });
  server.tell(player.info.base.guid, 'activityStateChanged', {
    activityState: { activityId: activity, data: { activityDomainMonster: isle } },
  });
};

/** Another player as he stands in the core, unhurt. */
export const rivalCard = (server: Server, rival: Player) => {
  const hp = Math.round(attributeOf(attributesOf(server.tables, rival), ENTITIATTR.FINAL_HP));
  return { ...cardOf(rival), id: rival.info.base.guid, hp, maxHP: hp };
};
