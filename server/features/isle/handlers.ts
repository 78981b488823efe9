/*
 * Answers the requests of the isle: searching, fighting, helping clan mates, claiming prizes,
 * opening chests and getting gifts. A search puts an event into `eventList`, and `zoneEventDone`
 * then skips it, moves on from it or resolves it by its type. Requests that play on the isle first
 * pass `prepareFor`, `visit` or `explore`, each stricter than the one before, and work on the
 * record that comes back. That record is changed in place, and `tellIsle` follows once the changes
 * are made. The sellers at the end serve gifts that are ordered for money.
 */
import type { ActivityDomainMonster, BonusesResult, IsleGift, MarkedMonster } from '#generated/messages';
import type { Sections } from '#generated/tables';
import { bonusType } from '../../../src/vocabulary/constants/items';
import { SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { fightOn } from '../../battle/battle';
import { monsterFighter } from '../../battle/fighter';
import { isRecent } from '../../core/clock';
import { type Answer, type Context, type ErrorName, handlers, refuse } from '../../core/handlers';
import type { Server } from '../../core/server';
import { isNeighbour, type OrderWish, type Player } from '../../core/world';
import { spendAdvert } from '../../player/adverts';
import { countOf, take } from '../../player/bag';
import { rankedCard } from '../../player/card';
import { cardOfClan, clanCards, clanOf, membersOf } from '../../player/clans';
import { fighterIn, playerFighter } from '../../player/fighter';
import { mostListed } from '../../player/neighbours';
import { seller } from '../../player/offers';
import { drawGains, type Gain, giveGains, giveRewards } from '../../player/rewards';
import { needSystem } from '../../player/systems';
import { changeValue } from '../../player/values';
import {
  activity,
  changeBreath,
  clanPlaceOf,
  configOf,
  countOfProperty,
  eventType,
  finishEvent,
  healthOf,
  isAbout,
  isleAttributes,
  isleBoard,
  isleClans,
  meet,
  monstersOf,
  moveOn,
  notes,
  rivalCard,
  rivalsOf,
  tellIsle,
  winProperty,
  winScore,
  winTokens,
  zoneRow,
} from './isle';
import { currentIsle, land, prizeFor } from './life';
import { mark, markOf, woundMark, woundMarkOf } from './marks';
import { isOpen, seasonAt } from './week';

type Done = Answer<'zoneEventDone'>;

/** Whoever still stands on the isle is taken back to the jetty. */
const turnAway = ({ server, player }: Context, why: ErrorName): never => {
  // Has to be sent first: `refuse` does not return, so nothing after it would run.
  server.tell(player.info.base.guid, 'onDomianExit', {});
  return refuse(why);
};

/** The isle while its week lasts: its gifts are there for everybody. */
const prepareFor = (context: Context): ActivityDomainMonster => {
  const { server, player, now } = context;
  needSystem(player, SYSYTEM_ID.BrumeIsle);
  // State 0 is turned away before `currentIsle` is asked for the record. State 2, in which prizes
  // are claimed, still passes, so this check alone does not mean that one may explore.
  if (!seasonAt(now).state) turnAway(context, 'domain_monster_not_open_time');
  return currentIsle(server, player);
};
/** The same for what only members of a clan do. */
const visit = (context: Context): ActivityDomainMonster => {
  // Checked ahead of the season, so a player without a clan hears about the clan even when the
  // isle is closed.
  if (!clanOf(context.server, context.player)) turnAway(context, 'domain_monster_is_not_clan');
  return prepareFor(context);
};
/** The same for what can be done by day only. */
const explore = (context: Context): ActivityDomainMonster => {
  const isle = visit(context);
  if (!isOpen(context.now)) turnAway(context, 'domain_monster_not_openTime');
  return isle;
};

/**
 * A missing id is looked up as 0, and a row that is not found refuses, so callers go on with a
 * real row.
 */
const monsterOf = ({ tables }: Context, id: number | undefined) =>
  tables.find('ActivityDomainMonster.monster', 'id', id ?? 0) ?? refuse('domain_monster_not_monster');

// ---- what one may come upon

const meetMonster = ({ server, chance }: Context, isle: ActivityDomainMonster): void => {
  // Drawn by weight: of two rows with 30 and 10, the first comes three times in four. An empty
  // draw refuses on the next line, before the isle is changed.
  const row = chance.weighted(monstersOf(server, isle.zoneLevel, isle.openDay), ({ encounterWeight }) => Number(encounterWeight));
  const id = Number(row?.id ?? refuse('domain_monster_is_not_rand'));
  const health = healthOf(server, id);
  meet(isle, { type: eventType.monster, id });
  // The health is kept on the isle because one fight may not be enough. `strikeMonster` begins
  // from `curMonsterHP` and writes back what is left.
  Object.assign(isle, { curMonsterHP: health, curMonsterMaxHP: health });
};
const meetWonder = ({ tables, chance }: Context, isle: ActivityDomainMonster): void => {
  const rows = tables.findAll('ActivityDomainMonster.specialEvents', 'group', isle.zoneLevel);
  // The zone's rows are narrowed to those of the isle's day before the draw. If none is left, the
  // search is refused.
  const today = rows.filter(wonder => isAbout(wonder, isle.openDay));
  const row = chance.weighted(today, ({ encounterWeight }) => Number(encounterWeight)) ?? refuse('domain_monster_is_not_rand');
  meet(isle, { type: eventType.special, id: Number(row.id) });
};
const meetRival = ({ server, player, chance }: Context, isle: ActivityDomainMonster): void => {
  const rival = chance.pick(rivalsOf(server, player)) ?? refuse('domain_monster_is_not_rand');
  // The id stays 0 because a rival has no table row. Who he is and how much health he has left
  // stand in `matchingPlayerInfo`, from which `strikeRival` reads both.
  meet(isle, { type: eventType.player, id: 0 });
  isle.matchingPlayerInfo = rivalCard(server, rival);
};

// ---- what comes of it

/** Score and tokens for an attack on another player. */
const rivalPays = { struck: { score: 200, tokens: 0 }, beaten: { score: 600, tokens: 2 } } as const;

/**
 * Score, tokens and one property are won by every fight, whether or not the monster falls. The
 * row's bonuses are given, and the event is finished, only when no health is left.
 */
const strikeMonster = (context: Context, isle: ActivityDomainMonster, id: number): Done => {
  const { server, player, tables, chance, now } = context;
  const row = monsterOf(context, id);
  const monster = monsterFighter(tables, row.monsterId) ?? refuse('domain_monster_not_monster');
  // Read before the fight because `curMonsterHP` is overwritten below. The damage is the
  // difference: 500 before and 180 left make 320.
  const before = isle.curMonsterHP;
  const fighter = playerFighter(tables, player, isleAttributes(server, player));
  const { battleResult, left } = fightOn(tables, chance, fighter, { ...monster, health: before });
  const won = { pRankNum: Number(row.pRankNum), gRankNum: Number(row.GRankNum) };
  winScore(server, player, won.pRankNum);
  winTokens(server, player, won.gRankNum);
  winProperty(server, player, Number(row.countValue), 1);
  // `battleInterval` takes the time of this fight, from which `resolve` measures the rest before
  // the next one.
  Object.assign(isle, { curMonsterHP: left.defender, battleInterval: now });
  const isMarked = isle.isMarkMonster === 1;
  // The mark holds a health of its own that clan mates strike at, so it must be given what is left
  // here. A fall is not passed on, since the mark is then removed below.
  if (isMarked && left.defender) woundMark(server, player, left.defender);
  // 1 stands for marked and 2 for fought but not marked. `markMonsterHelp` refuses 0, so a monster
  // has to be fought once before help can be called against it.
  if (!isMarked) isle.isMarkMonster = 2;
  const bonusesResult = left.defender ? undefined : giveRewards(server, player, row.bonuses);
  if (!left.defender) {
    // Whoever fells his marked monster himself has its reward at once.
    if (isMarked) isle.moarkMonsterList = [];
    finishEvent(server, player);
  }
  return {
    ...won,
    eventItem: { type: eventType.monster, id },
    propertyItem: { id: Number(row.countValue), count: 1 },
    ...(bonusesResult && { bonusesResult }),
    battleResult,
    attackDamageCount: before - left.defender,
    defenceRemainHP: left.defender,
  };
};

const strikeRival = ({ server, player, tables, chance, now }: Context, isle: ActivityDomainMonster): Done => {
  const card = isle.matchingPlayerInfo;
  // If the player on the card is not in the world, the request ends here, before anything is
  // fought or paid.
  const rival = server.world.players.get(card?.id ?? '') ?? refuse('domain_monster_is_matchingplayer_notinfo');
  const before = card?.hp ?? 0;
  const fighter = playerFighter(tables, player, isleAttributes(server, player));
  // The rival brings his own fighter for the isle, but his health comes from the card. Wounds of
  // an earlier attack therefore remain, and only the card is written back.
  const { battleResult, left } = fightOn(tables, chance, fighter, { ...fighterIn(tables, rival, 'isle'), health: before });
  // Felling a rival with the second attack brings 200 and then 600 score, 800 in all, and 2
  // tokens. The answer reports the same numbers under `pRankNum` and `gRankNum`.
  const { score, tokens } = left.defender ? rivalPays.struck : rivalPays.beaten;
  winScore(server, player, score);
  winTokens(server, player, tokens);
  isle.battleInterval = now;
  isle.matchingPlayerInfo = { ...card, hp: left.defender };
  if (!left.defender) finishEvent(server, player);
  return {
    eventItem: { type: eventType.player, id: 0 },
    pRankNum: score,
    gRankNum: tokens,
    battleResult,
    attackDamageCount: before - left.defender,
    defenceRemainHP: left.defender,
  };
};

/** Who trades in the mist. */
const merchantModel = '7025';

/** Souls are collected, merchants stay for a while, relics are searched. */
const useWonder = ({ server, player, tables, now }: Context, isle: ActivityDomainMonster, id: number): Done => {
  const row = tables.find('ActivityDomainMonster.specialEvents', 'id', id) ?? refuse('domain_monster_is_not_special');
  // 0 means that the wonder holds no soul, and the answer then has no `propertyItem`. Any other
  // value is the id of the property that is won.
  const soul = Number(row.value);
  if (soul) winProperty(server, player, soul, 1);
  if (Number(row.payId)) {
    const giftArr = row.payId.split(',').map(gift => ({ id: Number(gift), buycnt: 0, background: merchantModel }));
    // `time` is the moment at which the merchant leaves, and not how long he stays: arriving at
    // 1000 with a duration of 600 gives 1600.
    isle.specialBusines.push({ time: now + Number(row.duration), giftArr });
    // Whoever leaves first stands first. A new arrival can therefore shift the places of the
    // others, which matters to `isleMerchants`, where an order names a merchant by index.
    isle.specialBusines.sort((one, other) => one.time - other.time);
  }
  winScore(server, player, Number(row.pRankNum));
  const bonusesResult = giveRewards(server, player, row.bonuses);
  finishEvent(server, player);
  return {
    eventItem: { type: eventType.special, id },
    pRankNum: Number(row.pRankNum),
    gRankNum: 0,
    ...(soul ? { propertyItem: { id: soul, count: 1 } } : {}),
    bonusesResult,
  };
};

/** To stay by the fire brings a reward at once. */
const stay = ({ server, player, tables }: Context, isle: ActivityDomainMonster): Done => {
  // What the fire pays depends on the zone. Without a row for the level nothing is won and the
  // event stays as it is.
  const zone = zoneRow(tables, isle.zoneLevel) ?? refuse('param_error');
  const won = { pRankNum: Number(zone.refusalPRankNum), gRankNum: Number(zone.refusalGRankNum) };
  winScore(server, player, won.pRankNum);
  winTokens(server, player, won.gRankNum);
  const bonusesResult = giveRewards(server, player, zone.refusalBonuses);
  meet(isle);
  return { eventItem: { type: eventType.camp, id: 0 }, ...won, bonusesResult };
};

/** What stands in front of the player is struck, taken or talked to. */
const resolve = (context: Context, isle: ActivityDomainMonster, { type, id }: { readonly type: number; readonly id: number }): Done => {
  const isFight = type === eventType.monster || type === eventType.player;
  // The setting is in hours and the clock in seconds: 2 becomes 7200.
  const rest = Number(configOf(context.server).intervalTime) * 3600;
  // Monsters and rivals share one rest, since both fights write `battleInterval`. Wonders and the
  // camp are not held up by it.
  if (isFight && isRecent(isle.battleInterval, context.now, rest)) refuse('domain_monster_is_not_cd');
  if (type === eventType.monster) return strikeMonster(context, isle, id);
  if (type === eventType.player) return strikeRival(context, isle);
  // Whatever is none of the other three kinds is treated as the camp.
  return type === eventType.special ? useWonder(context, isle, id) : stay(context, isle);
};

// ---- prizes

const prizeState = (context: Context, kind: 'own' | 'clan'): number => {
  const { server, player, now } = context;
  const own = notes(player);
  // The result is 0 for nothing to claim, 1 for a prize that waits and 2 for one that was taken.
  // Outside season state 2, or without a prize for this place, it is 0 whatever the flags say.
  if (seasonAt(now).state !== 2 || !prizeFor(server, player, kind)) return 0;
  return (kind === 'own' ? own.tookOwn : own.tookClan) ? 2 : 1;
};
const takePrize = (context: Context, kind: 'own' | 'clan'): BonusesResult => {
  const { server, player } = context;
  const state = prizeState(context, kind);
  if (state === 2) refuse('domain_monster_is_take_rank');
  if (!state) refuse('domain_monster_is_not_rand');
  const prize = prizeFor(server, player, kind);
  // The flag is set before the rewards are given, and only the one for this kind, so taking the
  // own prize leaves the clan's prize open.
  Object.assign(notes(player), kind === 'own' ? { tookOwn: true } : { tookClan: true });
  return giveRewards(server, player, prize);
};

/** A member of the player's clan, or himself. */
const mateOf = ({ server, player }: Context, id: string): Player => {
  const clan = clanOf(server, player);
  // Only the player's own clan is searched. No clan, an unknown id and a member of another clan
  // all end in the same refusal.
  return (clan && membersOf(server, clan).find(({ info }) => info.base.guid === id)) ?? refuse('domain_monster_is_help_not_monster');
};

/** The monster that a member has marked. He may have been away since, and then the isle has gone on without him. */
const markedBy = (server: Server, member: Player): MarkedMonster | undefined => {
  // Called for its effect and not for its result, so it has to come before the mark is read.
  if (!isNeighbour(member)) currentIsle(server, member);
  return markOf(server, member);
};

/** What opens a chest, and what is in it. */
const chestOf = ({ server }: Context, type: number) => {
  const { silverBox, silverKey, silverBonuse, goldenBox, goldenKey, goldenBonuse } = configOf(server);
  if (type === 1)
    return { soul: Number(silverBox), key: Number(silverKey), prize: silverBonuse, missing: 'domain_monster_is_silver_not' } as const;
  if (type === 2)
    return { soul: Number(goldenBox), key: Number(goldenKey), prize: goldenBonuse, missing: 'domain_monster_is_gold_not' } as const;
  return refuse('param_error');
};

/** Kinds of gifts that are not paid for with money, and the one that is. */
const giftType = { free: '0', jade: '3', advert: '4' } as const;
const forMoney = '2';
/** `refreshType` of gifts that come back each day. The others are carried by merchants. */
const daily = '2';

const noteGift = ({ giftsRecords }: ActivityDomainMonster, id: number): void => {
  // There is one record for each gift id. The first purchase adds it with 1 and later ones raise
  // it, so a gift without a record counts as bought 0 times.
  const record = giftsRecords.find(gift => gift.id === id);
  if (record) record.buycnt++;
  else giftsRecords.push({ id, buycnt: 1 });
};

type Gift = Sections['ActivityDomainMonster.payGift'];
/** What a gift brings: some also breath to go on with. */
const unpack = (server: Server, player: Player, { bonusesId, energy }: Gift): BonusesResult => {
  // A gift without energy adds an empty list, which leaves the drawn gains as they are. Breath
  // goes through `giveGains` with the rest, so a single result covers everything.
  const breath: Gain[] = Number(energy) ? [{ type: bonusType.brumeIslePower, protoId: 0, count: Number(energy) }] : [];
  const bonusesResult = giveGains(server, player, [...drawGains(server, bonusesId), ...breath]);
  // Callers note the purchase before they unpack, so it is already counted when the isle is told,
  // and they need not tell it themselves.
  tellIsle(server, player);
  return bonusesResult;
};

export const isle = handlers({
  getServerGroupList({ server, player, now }) {
    const { opens, closes } = seasonAt(now);
    // The set drops repeats: a player of server 1 with rivals from 1, 2 and 2 gets 1 and 2. His
    // own server comes first, and is listed even without rivals.
    const serverArr = [...new Set([player, ...rivalsOf(server, player)].map(({ serverId }) => serverId))];
    return { serverArr, openTimeData: { openTime: opens, endTime: closes } };
  },
  enterDomainActivity(context) {
    const { server, player } = context;
    // Called for its checks alone, since the record is not needed here.
    explore(context);
    land(server, player);
    tellIsle(server, player);
    return undefined;
  },

  toSearch(context) {
    const { server, player, tables, chance } = context;
    const own = explore(context);
    // One event at a time: the last one has to be done or skipped before the next search.
    if (own.eventList?.length) refuse('domain_monster_is_exit_event');
    // A search costs as much breath as the zone's level, so in zone 3 a player with 2 is refused
    // and one with 3 goes down to 0.
    if (own.energy < own.zoneLevel) refuse('domain_monster_not_energy');
    const zone = zoneRow(tables, own.zoneLevel);
    // The zone's weights choose the kind first, and the chosen function then draws its own row.
    // With 60, 30 and 10 a monster is met six times in ten.
    const finds = [
      { find: meetMonster, weight: zone?.monsterWeight },
      { find: meetRival, weight: zone?.battleWeight },
      { find: meetWonder, weight: zone?.specialWeight },
    ];
    chance.weighted(finds, ({ weight }) => Number(weight))?.find(context, own);
    // Paid after the find, because each of the three can refuse when it has nothing to offer. A
    // search refused that way never gets to this cost.
    changeBreath(server, player, -own.zoneLevel);
    // Whoever goes about there is ashore, also without a word: he can be found, and goes home at night.
    land(server, player);
    tellIsle(server, player);
    return undefined;
  },
  zoneEventDone(context, { toSkip, toNext }) {
    const { server, player } = context;
    const own = explore(context);
    const event = own.eventList?.[0] ?? refuse('domain_monster_is_not_event');
    const isCamp = event.type === eventType.camp;
    // The camp cannot be skipped, and only the camp leads on. With both flags set, one of these
    // two checks refuses whatever the event is.
    if (toSkip && isCamp) refuse('domain_monster_is_not_skip');
    if (toNext && !isCamp) refuse('domain_monster_not_done_zoneLevel');
    let done: Done;
    if (toSkip) {
      // Skipping ends the event with neither score nor reward, and takes no account of the rest
      // between fights, which is checked in `resolve`.
      finishEvent(server, player);
      done = { eventItem: event, pRankNum: 0, gRankNum: 0 };
    } else if (toNext) {
      const { score, tokens } = moveOn(server, player);
      done = { eventItem: event, pRankNum: score, gRankNum: tokens };
    } else done = resolve(context, own, event);
    tellIsle(server, player);
    return done;
  },

  testsetzoneLevel(context, { level, searchCnt }) {
    const { server, player, tables } = context;
    if (!zoneRow(tables, level)) refuse('param_error');
    // Taken straight from `currentIsle`, so season, clan and hour are not asked for. The level has
    // to have a row, which is checked before anything is changed.
    const own = currentIsle(server, player);
    notes(player).attackAt = 0;
    own.zoneLevel = level;
    // Zone 3 counts its searches in `tempZoneInfo`, the other zones on the isle itself, so the
    // number has to go where the zone looks for it.
    if (level === 3) own.tempZoneInfo.searchCnt = searchCnt;
    else own.searchCnt = searchCnt;
    meet(own);
    land(server, player);
    tellIsle(server, player);
    return undefined;
  },

  // ---- marked monsters

  markMonsterHelp(context) {
    const { server, player } = context;
    const own = explore(context);
    if (own.eventList?.[0]?.type !== eventType.monster) refuse('domain_monster_is_not_monster');
    // The value 2, set by `strikeMonster` after a fight, gets past this check and the next. The
    // two refusals tell a monster not yet fought from one already marked.
    if (own.isMarkMonster === 0) refuse('domain_monster_is_not_battle_not_mark');
    if (own.isMarkMonster === 1) refuse('domain_monster_is_is_monstermark');
    // The reward of a fallen one would be lost.
    if (own.moarkMonsterList[0]?.monsterCURHP === 0) refuse('domain_monster_is_mark_monster_die');
    mark(server, player);
    tellIsle(server, player);
    return undefined;
  },
  getClanMarkMonsterList(context) {
    const { server, player } = context;
    visit(context);
    const clan = clanOf(server, player);
    // Holds the time of the last help for each member's id, as written by `domainHelpBatle`. A
    // member who was never helped is reported with 0.
    const { helped } = notes(player);
    // Members without a mark add an empty list and so drop out. A player's own mark is listed too
    // if he is among the members.
    const marks = clan ? membersOf(server, clan).flatMap(member => markedBy(server, member) ?? []) : [];
    return { markMonsterHelp: marks.map(markMonsterItem => ({ time: helped[markMonsterItem.playerId] ?? 0, markMonsterItem })) };
  },
  domainHelpBatle(context, { id }) {
    const { server, player, tables, chance, now } = context;
    const own = explore(context);
    const mate = mateOf(context, id);
    const marked = markedBy(server, mate) ?? refuse('domain_monster_is_help_not_monster');
    const { intervalTime, assistanceFrequency } = configOf(server);
    const { helped } = notes(player);
    if (!marked.monsterCURHP) refuse('domain_monster_is_help_isDie');
    if (own.helpBattleCnt >= Number(assistanceFrequency)) refuse('domain_monster_is_help_maxcnt');
    // Two limits hold side by side: the count above covers help to all mates together, while this
    // rest runs for each mate by himself. Having just helped one does not delay helping another.
    if (isRecent(helped[id] ?? 0, now, Number(intervalTime) * 3600)) refuse('domain_monster_is_help_cd');
    const row = monsterOf(context, marked.monsterConfigID);
    const monster = monsterFighter(tables, row.monsterId) ?? refuse('domain_monster_not_monster');
    const fighter = playerFighter(tables, player, isleAttributes(server, player));
    const { battleResult, left } = fightOn(tables, chance, fighter, { ...monster, health: marked.monsterCURHP });
    const damage = marked.monsterCURHP - left.defender;
    const won = { pRankNum: Number(row.pRankNum), gRankNum: Number(row.GRankNum) };
    // Counted only after the fight, so a refused request uses up neither the count nor the rest.
    own.helpBattleCnt++;
    helped[id] = now;
    winScore(server, player, won.pRankNum);
    winTokens(server, player, won.gRankNum);
    // This takes the damage, while `woundMark` in `strikeMonster` is given the health that is
    // left. With 800 before and 650 after, 150 is passed here, and handing over 650 would be
    // wrong.
    woundMarkOf(server, mate, damage);
    tellIsle(server, player);
    // The answer shows the mark as this fight leaves it. The monster's bonuses are not given to
    // the helper, as the owner claims them with `getMarkMonsterDieBonuses`.
    const markMonsterItem = { ...marked, monsterCURHP: left.defender };
    return {
      ...won,
      bonusesResult: { inserts: [] },
      battleResult,
      attackDamageCount: damage,
      markMonsterHelp: { time: now, markMonsterItem },
    };
  },
  getMarkMonsterDieBonuses(context) {
    const { server, player, now } = context;
    const own = visit(context);
    // The default is evaluated only when the list is empty, and then refuses, so `marked` is a
    // real mark from here on.
    const [marked = refuse('domain_monster_is_not_monstermark')] = own.moarkMonsterList;
    if (marked.monsterCURHP) refuse('domain_monster_is_help_not_monster_die');
    const row = monsterOf(context, marked.monsterConfigID);
    // Emptied before anything is given, so a second claim finds no mark. It also frees the player
    // to mark another monster.
    own.moarkMonsterList = [];
    // While prizes are claimed, no clan's place changes any more.
    const gRankNum = seasonAt(now).state === 1 ? Number(row.GRankNum) : 0;
    winTokens(server, player, gRankNum);
    const bonusesResult = giveRewards(server, player, row.bonuses);
    tellIsle(server, player);
    return { gRankNum, bonusesResult };
  },

  // ---- ranks

  getDomainPRank(context, { to, isTake }) {
    const { server, player } = context;
    // Whoever asks in the second in which the isle closes does not claim before the others are home.
    currentIsle(server, player);
    // 0 stands for a player who has no place on the board.
    const rankOf = isleBoard.placeOf(server, player)?.rank ?? 0;
    // A claim is told by the presence of `isTake` and not by its value. `takePrize` refuses if
    // nothing can be taken, so 2 is right once it returns. With `to` at 1 only the state is
    // wanted, and otherwise the list is sent.
    if (isTake !== undefined) return { ranks: [], rankOf, bonusesState: 2, bonusesResult: takePrize(context, 'own') };
    if (to === 1) return { ranks: [], rankOf, bonusesState: prizeState(context, 'own') };
    const ranks = isleBoard.list(server).slice(0, mostListed).map(rankedCard);
    return { ranks, rankOf, bonusesState: 0 };
  },
  getDomainGRank(context, { to, isTake }) {
    const { server, player } = context;
    currentIsle(server, player);
    const rankOf = clanPlaceOf(server, player);
    // The claim comes first, and a refusal in it ends the request before the isle is told or any
    // list is built.
    const bonusesResult = isTake === undefined ? undefined : takePrize(context, 'clan');
    // Who has just joined or left a clan sees it named beside its place.
    tellIsle(server, player);
    if (bonusesResult) return { ranks: [], rankOf, bonusesState: 2, bonusesResult };
    if (to === 1) return { ranks: [], rankOf, bonusesState: prizeState(context, 'clan') };
    const cards = clanCards(server, player);
    // Places follow the order of the list and start at 1, so two clans with equal scores still get
    // different ones.
    const ranks = isleClans(server).map(({ clanId, score }, place) => ({ ...cardOfClan(cards, clanId), score, rankOf: place + 1 }));
    return { ranks, rankOf, bonusesState: 0 };
  },

  // ---- tasks, chests and gifts

  domainTakeTaskBonuses(context, { id }) {
    const { server, player, tables } = context;
    const task = visit(context).domainTask.find(one => one.id === id) ?? refuse('domain_monster_is_not_task');
    // `takeState` is 0 until the task is done, 1 while its reward waits and 2 once it is taken. It
    // is set to 2 below before the reward is given, so the same task cannot pay twice.
    if (task.takeState === 2) refuse('domain_monster_is_task_done');
    if (!task.takeState) refuse('domain_monster_is_not_task_done');
    task.takeState = 2;
    const bonusesResult = giveRewards(server, player, tables.find('ActivityDomainMonster.task', 'id', id)?.bonusesID ?? '');
    tellIsle(server, player);
    return { bonusesResult };
  },
  /** As many chests at once as there are souls and keys for. */
  takePropertyBonses(context, { type }) {
    const { server, player } = context;
    const own = visit(context);
    const { soul, key, prize, missing } = chestOf(context, type);
    const held = countOfProperty(own, soul);
    if (!held) refuse(missing);
    // 5 souls and 3 keys open 3 chests and leave 2 souls. Souls and keys are checked one after the
    // other, so that the refusal says which of them is lacking.
    const count = Math.min(held, countOf(player, key));
    if (!count) refuse('item_num_no_enough');
    winProperty(server, player, soul, -count);
    const itemRemoves = take(player, key, count);
    // Every chest gets a draw of its own, so 3 chests can hold three different things instead of
    // one thing three times.
    const gains = Array.from({ length: count }, () => drawGains(server, prize)).flat();
    const bonusesResult = giveGains(server, player, gains);
    tellIsle(server, player);
    return { bonusesResult, costResult: { itemRemoves } };
  },
  buyFreeGift(context, { id, giftId }) {
    const { server, player, tables } = context;
    // Asks for the season but not for a clan or the hour, so these gifts can also be had at night
    // and by players without a clan.
    const own = prepareFor(context);
    const row = tables.find('ActivityDomainMonster.payGift', 'id', giftId);
    // Goods of merchants end here because their `refreshType` differs, and gifts for money at the
    // check of the types below.
    if (id !== activity || !row || row.refreshType !== daily) return refuse('domain_monster_is_not_gift');
    const types: readonly string[] = Object.values(giftType);
    if (!types.includes(row.type)) refuse('domain_monster_is_not_gift');
    const bought = own.giftsRecords.find(gift => gift.id === giftId)?.buycnt ?? 0;
    if (bought >= Number(row.maxBuyCount)) refuse('domain_monster_is_gift_buy_max');
    // Payment comes before the gift is noted and unpacked, so a payment that is refused leaves
    // neither behind. A free gift passes both lines without a cost.
    if (row.type === giftType.jade) changeValue(server, player, 'stone', -Number(row.num));
    if (row.type === giftType.advert) spendAdvert(player);
    noteGift(own, giftId);
    return { bonusesResult: unpack(server, player, row) };
  },
});

/** A gift for money, as it was ordered; merchants have others than there are every day. */
const findGift = (server: Server, player: Player, { id }: OrderWish, isDaily: boolean) => {
  // An order names the gift by `param`, which is also its id in the pay table. Gifts with another
  // type are passed over, even if they share that `param`.
  const gift = server.tables.findAll('ActivityDomainMonster.payGift', 'param', id).find(({ type }) => type === forMoney);
  const row = server.tables.find('Pay.pay', 'id', gift?.param);
  // `isDaily` divides the orders between the two sellers below: a gift found by one of them is
  // undefined for the other.
  if (!gift || !row || isDaily !== (gift.refreshType === daily)) return undefined;
  // The season is asked first, so an order outside it gets nothing and the isle's record is left
  // alone.
  return seasonAt(server.now()).state ? { gift, row, isle: currentIsle(server, player) } : undefined;
};
const tellGift = (server: Server, player: Player, gift: Gift): void =>
  server.tell(player.info.base.guid, 'onDomainGiftBonuses', { bonusesResult: unpack(server, player, gift) });

/** Some are only for who has bought another. */
export const isleGifts = seller((server, player, wish) => {
  const found = findGift(server, player, wish, true);
  if (!found) return undefined;
  const { gift, row, isle } = found;
  const boughtOf = (id: string) => isle.giftsRecords.find(record => record.id === Number(id))?.buycnt ?? 0;
  // A `lock` of '0' means none, and any other value is the id of the gift that must have been
  // bought before. While locked, the gift counts as 0 left. Unlocked, a maximum of 3 with 1 bought
  // leaves 2.
  const isLocked = gift.lock !== '0' && !boughtOf(gift.lock);
  return {
    row,
    left: isLocked ? 0 : Number(gift.maxBuyCount) - boughtOf(gift.id),
    give() {
      noteGift(isle, Number(gift.id));
      tellGift(server, player, gift);
    },
  };
});

export const isleMerchants = seller((server, player, wish) => {
  const found = findGift(server, player, wish, false);
  if (!found) return undefined;
  const { gift, row, isle } = found;
  const { index = 0 } = wish;
  // Another merchant may have left since this was ordered.
  const visits = [...isle.specialBusines.slice(index, index + 1), ...isle.specialBusines];
  const isOnSale = ({ id, buycnt }: IsleGift) => id === Number(gift.id) && buycnt < Number(gift.maxBuyCount);
  // The merchant named in the order is tried first and then all of them. He appears twice in
  // `visits`, which does no harm because the first match is taken.
  const goods = visits.flatMap(({ giftArr }) => giftArr).find(isOnSale);
  return {
    row,
    left: goods ? Number(gift.maxBuyCount) - goods.buycnt : 0,
    give() {
      // `goods` is the entry in the merchant's own list, so this uses up his stock and nobody
      // else's. `giftsRecords` is not touched: two merchants with the same gift each sell up to
      // the maximum.
      if (goods) goods.buycnt++;
      tellGift(server, player, gift);
    },
  };
});
