import type { ActivityDomainMonster } from '#generated/messages';
import { isWithin } from '../../../src/tables/ranges';
import { ENTITIATTR } from '../../../src/vocabulary/constants/battle';
import { bonusType } from '../../../src/vocabulary/constants/items';
import { ACTIVITY_ID } from '../../../src/vocabulary/constants/systems';
import { type Attributes, attributeOf } from '../../battle/attributes';
import { atHour, day, grownSince, hour, midnightOf, minute } from '../../core/clock';
import { OfMoment } from '../../core/moments';
import type { Server } from '../../core/server';
import type { Tables } from '../../core/tables';
import { isNeighbour, type Player, shelf } from '../../core/world';
import { activityOf, keepActivity, tellActivity } from '../../player/activities';
import { attributesAt, attributesOf } from '../../player/attributes';
import { cardOf } from '../../player/card';
import { type Clan, clanOf, clans, membersOf } from '../../player/clans';
import { keeper } from '../../player/hooks';
import { board, levelOn, luckOf, neighbours } from '../../player/neighbours';
import { serverDay, todayOf } from '../../player/systems';
import { landing, seasonAt } from './week';

export const activity = Number(ACTIVITY_ID.BRUMEISLE);

// ---- what is kept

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

/** How a clan stands, and who is in it. */
interface IsleClan {
  readonly clanId: string;
  readonly score: number;
  readonly members: readonly string[];
}

/** What is the same for everybody. */
export const worldNotes = shelf('isle', () => ({
  season: 0,
  /** What clans have won this season, by their ids, beside what their neighbours bring. */
  tokens: {} as Record<string, number>,
  /** How they stood when the isle closed, until the season ends: whoever goes then, or ends his clan, moves nobody up and keeps his share. */
  final: undefined as readonly IsleClan[] | undefined,
}));

const freshRun = () => ({ searchCnt: 0, gRankNum: 0, pRandNum: 0 });
export const freshIsle = (energy: number): ActivityDomainMonster => ({
  zoneLevel: 1,
  eventList: [],
  curMonsterHP: 0,
  curMonsterMaxHP: 0,
  isMarkMonster: 0,
  moarkMonsterList: [],
  specialBusines: [],
  giftsRecords: [],
  pRankNum: 0,
  rankOf: 0,
  gRankNum: 0,
  safeTime: 0,
  battleInterval: 0,
  energy,
  energyTimeSec: 0,
  finalhp: 100,
  finalhpMAX: 100,
  searchCnt: 0,
  tempZoneInfo: freshRun(),
  domainTask: [],
  ack: 0,
  hp: 0,
  def: 0,
  spd: 0,
  allProperty: [],
  helpBattleCnt: 0,
  openDay: 0,
  flag: 0,
  name: '0',
});

/** The player's isle as his client knows it. */
export const isleOf = (server: Server, player: Player): ActivityDomainMonster => {
  const known = activityOf(player, ACTIVITY_ID.BRUMEISLE)?.activityDomainMonster;
  if (known) return known;
  const isle = freshIsle(Number(configOf(server).energyMax));
  keepActivity(player, ACTIVITY_ID.BRUMEISLE, { activityDomainMonster: isle });
  return isle;
};

// ---- scores

/** What a neighbour has won up to now: the stronger he was on a day, the more, and more on some days. */
const countScore = (server: Server, neighbour: Player, now: number): number => {
  const { season, closes } = seasonAt(now);
  const firstDay = serverDay(neighbour, server) - Math.round((todayOf(server) - season) / day);
  return Array.from({ length: 6 }, (_, past) => {
    const from = atHour(season, 24 * past + landing.from);
    const hours = Math.max(0, Math.min(now, closes) - from) / hour;
    const hourly = 60 + 6 * levelOn(neighbour, Math.max(1, firstDay + past));
    return Math.floor(Math.min(landing.until - landing.from, hours) * hourly * (0.5 + luckOf(neighbour, from).next()));
  }).reduce((sum, score) => sum + score);
};
/** Each neighbour's score in some second: whoever looks at the clans has those of all of them added up. */
const counted = new OfMoment<Player, number>();
const neighbourScore = (server: Server, neighbour: Player, now: number): number =>
  counted.get(neighbour, now, () => countScore(server, neighbour, now));
/** So much of a neighbour's score goes with one token for his clan. */
const scoreOfToken = 2500;

/** What somebody has won in the season of a moment. */
export const scoresAt = (server: Server, at: number) => {
  const { season } = seasonAt(at);
  return (player: Player): number | undefined => {
    // Whether or not he is in a clan now: who sends neighbours away who stand above him does not move up.
    if (isNeighbour(player)) return neighbourScore(server, player, at) || undefined;
    return (notes(player).season === season && isleOf(server, player).pRankNum) || undefined;
  };
};

/** Everybody who has won something by now, the best first. */
export const isleBoard = board(server => scoresAt(server, server.now()));

const tokensOf = (server: Server, clan: Clan, at = server.now()): number => {
  const { tokens, final } = worldNotes(server.world);
  const { guid } = clan.info;
  if (final) return final.find(({ clanId }) => clanId === guid)?.score ?? 0;
  return membersOf(server, clan)
    .filter(isNeighbour)
    .reduce((sum, member) => sum + Math.floor(neighbourScore(server, member, at) / scoreOfToken), tokens[guid] ?? 0);
};

/** Clans by what they have won, the best first. */
export const isleClans = (server: Server, at = server.now()): readonly IsleClan[] =>
  worldNotes(server.world).final ??
  clans(server)
    .map(({ clan }) => ({ clanId: clan.info.guid, score: tokensOf(server, clan, at), members: [...clan.members] }))
    .filter(({ score }) => score > 0)
    .sort((one, other) => other.score - one.score);

/** Where the clan stands for which somebody was on the isle; 0 for none. */
export const clanPlaceOf = (server: Server, { info }: Player): number =>
  1 + isleClans(server).findIndex(({ members }) => members.includes(info.base.guid));

// ---- what is won

/** In the core it is only held for the time being. */
export const winScore = (server: Server, player: Player, amount: number): void => {
  const isle = isleOf(server, player);
  if (isle.zoneLevel === 3) isle.tempZoneInfo.pRandNum += amount;
  else isle.pRankNum += amount;
};

const bookTokens = (server: Server, player: Player, amount: number): void => {
  const clan = clanOf(server, player);
  const { tokens } = worldNotes(server.world);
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
  return attributesAt(server.tables, player, 'isle').map((value, place) => value + (more.get(place + 1) ?? 0));
};

/** Who holds more than grows by itself waits until it is used. */
export const changeBreath = (server: Server, player: Player, change: number): void => {
  const isle = isleOf(server, player);
  const most = Number(configOf(server).energyMax);
  if (isle.energy >= most) notes(player).breathFrom = server.now();
  isle.energy += change;
};

// ---- exploring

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
  const isInTime = server.now() < midnightOf(server.now()) + hours * hour + minutes * minute;
  if (known?.takeState === 0 && isInTime && own.coreToday >= Number(task?.objective)) known.takeState = 1;
  meet(isle, steps % stepsToCamp ? undefined : { type: eventType.camp, id: 0 });
};

/** Puts something in front of the player, or nothing. */
export const meet = (isle: ActivityDomainMonster, event?: { readonly type: number; readonly id: number }): void => {
  Object.assign(isle, { eventList: event ? [event] : [], curMonsterHP: 0, curMonsterMaxHP: 0, isMarkMonster: 0, battleInterval: 0 });
  delete isle.matchingPlayerInfo;
};

/** The core is safe for a while after one has come there. */
export const enterCore = (server: Server, player: Player): void => {
  const isle = isleOf(server, player);
  isle.safeTime = server.now() + Number(configOf(server).safeTime);
  isle.finalhp = isle.finalhpMAX;
  notes(player).attackAt = isle.safeTime + attacks.every;
};
/** From one attack in the core to the next, and the part of his vigour that the player loses each time. */
export const attacks = { every: 10 * minute, part: 1 / 5 } as const;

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

/** Who or what can be met on a day of the server. */
export const isAbout = ({ openDays }: { readonly openDays: string }, day: number): boolean => isWithin(openDays, Math.max(1, day));
export const monstersOf = ({ tables }: Pick<Server, 'tables'>, zone: number, day: number) =>
  tables.findAll('ActivityDomainMonster.monster', 'group', zone).filter(monster => isAbout(monster, day));
export const healthOf = ({ tables }: Pick<Server, 'tables'>, configId: number): number => {
  const row = tables.find('ActivityDomainMonster.monster', 'id', configId);
  return Number(tables.find('Monster.items', 'monster_id', row?.monsterId)?.hp ?? 0);
};

/** Stamina grows by itself up to its measure. Answers when the next point is due. */
export const recover = (server: Server, player: Player): number => {
  const isle = isleOf(server, player);
  const own = notes(player);
  const { energyMax, energyRecoveryTime } = configOf(server);
  const period = Number(energyRecoveryTime);
  const { count, since } = grownSince(own.breathFrom, server.now(), period, Number(energyMax) - isle.energy);
  isle.energy += count;
  own.breathFrom = since;
  const next = isle.energy < Number(energyMax) ? own.breathFrom + period : 0;
  isle.energyTimeSec = next && next - server.now();
  return next || Number.POSITIVE_INFINITY;
};

/** Tells a player how things stand on the isle. */
export const tellIsle = (server: Server, player: Player): void => {
  const isle = isleOf(server, player);
  const clan = clanOf(server, player);
  recover(server, player);
  Object.assign(isle, {
    rankOf: isleBoard.placeOf(server, player)?.rank ?? 0,
    gRankNum: clan ? tokensOf(server, clan) : 0,
    flag: clan?.info.flag ?? 0,
    name: clan?.info.name ?? '0',
    openDay: serverDay(player, server),
  });
  tellActivity(server, player, ACTIVITY_ID.BRUMEISLE);
};

const winChest = (id: string) => (server: Server, player: Player, amount: number) => winProperty(server, player, Number(id), amount);

export const isleValues = keeper({
  brumeIslePower(server, player, amount) {
    changeBreath(server, player, amount);
    tellIsle(server, player);
  },
  brumeIsleScore: winScore,
  brumeIsleClanScore: winTokens,
  brumeIsleBox1: winChest(bonusType.brumeIsleBox1),
  brumeIsleBox2: winChest(bonusType.brumeIsleBox2),
});

/** Another player as he stands in the core, unhurt. */
export const rivalCard = (server: Server, rival: Player) => {
  const hp = Math.round(attributeOf(attributesOf(server.tables, rival), ENTITIATTR.FINAL_HP));
  return { ...cardOf(rival), id: rival.info.base.guid, hp, maxHP: hp };
};
