import type { BattleResult } from '#generated/messages';
import { MainTaskType } from '../../../src/vocabulary/constants/tasks';
import { type Attributes, withBasics } from '../../battle/attributes';
import { fightOn } from '../../battle/battle';
import { monsterFighter } from '../../battle/fighter';
import { Chance } from '../../core/chance';
import { hour, midnightOf, unlessFar } from '../../core/clock';
import type { Server } from '../../core/server';
import { isNeighbour, type Player } from '../../core/world';
import { attributesAt } from '../../player/attributes';
import {
  beginHelp,
  beginMember,
  type Clan,
  clanLogType,
  clanOf,
  levelOf,
  logClan,
  membersOf,
  notePayer,
  returnFlag,
  standingOf,
  tellClan,
  tellMember,
} from '../../player/clans';
import { playerFighter } from '../../player/fighter';
import { keeper } from '../../player/hooks';
import { luckOf } from '../../player/neighbours';
import { noteDeed } from '../../player/tasks';
import { notePlays, treasurePlays } from '../../player/treasures/plays';
import { endDay } from './claims';

// ---- what members bring their clan

/** A clan grows by what its members do; a full bar is the next level. */
export const gainClanExp = (server: Server, { info }: Clan, exp: number): void => {
  info.exp += exp;
  for (;;) {
    const row = server.tables.find('Clan.clan', 'level', info.level);
    const isLast = !server.tables.find('Clan.clan', 'level', info.level + 1);
    if (!row || info.exp < Number(row.exp)) return;
    if (isLast) {
      info.exp = Number(row.exp);
      return;
    }
    info.exp -= Number(row.exp);
    info.level++;
  }
};

export const gainPoints = (player: Player, points: number): void => {
  const standing = standingOf(player);
  standing.point += points;
  standing.clanPoint += points;
  standing.dailyPoint += points;
};

/** What is won for the clan changes what all members see. Without one it is for nobody. */
const forClan = (server: Server, player: Player, change: (clan: Clan) => void): void => {
  const clan = clanOf(server, player);
  if (!clan) return;
  change(clan);
  tellMember(server, clan, player);
  tellClan(server, clan);
};
/** What a member owns is his, also between two clans. Whoever is in one with him sees it. */
const tellStanding = (server: Server, player: Player): void => forClan(server, player, () => {});

export const clanValues = keeper({
  clanPoint(server, player, amount) {
    gainPoints(player, amount);
    tellStanding(server, player);
  },
  clanGlory(server, player, amount) {
    standingOf(player).glory += amount;
    tellStanding(server, player);
  },
  clanRare(server, player, amount) {
    standingOf(player).rare += amount;
    tellStanding(server, player);
  },
  activeScore: (server, player, amount) =>
    forClan(server, player, clan => {
      clan.info.dailyActiveScore += amount;
    }),
  clanExp: (server, player, amount) => forClan(server, player, clan => gainClanExp(server, clan, amount)),
});

// ---- the boss

const bossOf = ({ tables }: Server, { info }: Clan) => tables.find('Clan.monster', 'id', info.duelMonsterId);
const healthOf = ({ tables }: Server, monsterId: string | undefined): number =>
  Number(tables.find('Monster.items', 'monster_id', monsterId)?.hp ?? 0);

/** Puts the boss of a place in the chain there, unhurt; behind the last there is none. */
const bringBoss = (server: Server, clan: Clan, id: number): void => {
  clan.info.duelMonsterId = id;
  clan.info.duelMonsterHP = healthOf(server, bossOf(server, clan)?.monsterId);
};

export const takeFormation = (server: Server, clan: Clan, member: Player, now: number): void => {
  standingOf(member).dailyDuelBuffTime = now;
  clan.info.duelBuffCount = Math.min(clan.info.duelBuffCount + 1, Number(server.tables.settings('Clan').maxBuffCount));
};

/** Everybody who has taken his place in the formation makes all stronger. */
const withFormation = (server: Server, clan: Clan, attributes: Attributes): Attributes =>
  withBasics(attributes, 1 + (clan.info.duelBuffCount * Number(server.tables.settings('Clan').buffAttrBonus)) / 100);

/** A fallen boss gives every member another attempt, twice a day. */
const mostExtraFights = 2;

interface Strike {
  readonly battleResult: BattleResult;
  readonly damage: number;
  /** Won for every member. */
  readonly chests: number;
}

/** One attempt at the boss, who keeps his wounds. Undefined when none is left. */
export const strikeBoss = (
  server: Server,
  clan: Clan,
  member: Player,
  chance: Chance = server.chance,
  at = server.now(),
): Strike | undefined => {
  const { tables } = server;
  const { info } = clan;
  const boss = bossOf(server, clan);
  const monster = boss && monsterFighter(tables, boss.monsterId);
  if (!boss || !monster) return undefined;
  const most = healthOf(server, boss.monsterId);
  const fighter = playerFighter(tables, member, withFormation(server, clan, attributesAt(tables, member, 'clan')));
  const { battleResult, left } = fightOn(tables, chance, fighter, { ...monster, health: info.duelMonsterHP });
  const damage = info.duelMonsterHP - left.defender;
  const chestsAt = (health: number) => Math.floor((100 * (1 - health / most)) / Number(boss.damageReward) + 1e-9);
  const chests = chestsAt(left.defender) - chestsAt(info.duelMonsterHP);
  const standing = standingOf(member);
  standing.dailyDuelAvailableCount--;
  standing.dailyDuelDamage += damage;
  info.duelRewardNum += chests;
  info.duelMonsterHP = left.defender;
  if (!left.defender) {
    if (info.duelMonsterId <= mostExtraFights) for (const one of membersOf(server, clan)) standingOf(one).dailyDuelAvailableCount++;
    bringBoss(server, clan, info.duelMonsterId + 1);
  }
  const won = chests ? `，为帮派赢得挑战宝箱x${chests}` : '';
  logClan(server, clan, clanLogType.boss, `${member.info.base.name}对${monster.name}造成了${damage}点伤害${won}`, at);
  noteDeed(server, member, MainTaskType.clanDamage, damage);
  notePlays(server, member, treasurePlays.clan, 1);
  return { battleResult, damage, chests };
};

// ---- the merchant

const merchantHours = { from: 12, until: 22 } as const;

export const welcomeMerchant = (server: Server, clan: Clan, now: number): void => {
  const luck = new Chance(Number(clan.info.guid) ^ now);
  const bundle = luck.weighted(server.tables.rows('Clan.merchant'), ({ weight }) => Number(weight));
  clan.bargains = 0;
  Object.assign(clan.info, {
    merchantId: Number(bundle?.id),
    merchantPrice: Number(server.tables.settings('Clan').merchantStone),
    merchantTime: midnightOf(now) + merchantHours.until * hour,
  });
};

/**
 * Every bargain lowers the price for all, the first ones most; it never falls below nothing. Whoever comes after as many as the clan has
 * places finds it as it is.
 */
export const bargain = (server: Server, clan: Clan, member: Player, chance: Chance): void => {
  const done = clan.bargains ?? 0;
  const band = server.tables.rows('Clan.bargain').find(({ countInterval }) => done < Number(countInterval.split(',')[1]));
  const [least = 0, most = 0] = (band?.cutInterval ?? '').split(',').map(Number);
  const cut = done < Number(levelOf(server, clan)?.number) ? Math.min(clan.info.merchantPrice, chance.between(least, most)) : 0;
  clan.bargains = done + 1;
  clan.info.merchantPrice -= cut;
  Object.assign(standingOf(member), { merchantStatus: 1, bargainPrice: cut });
};

// ---- the day

/** Weekends are for helping each other, up to the midnight that begins Monday. */
const isHelpDay = (seconds: number): boolean => [0, 6].includes(new Date(seconds * 1000).getDay());

export const beginDay = (server: Server, clan: Clan, midnight: number): void => {
  const { info } = clan;
  if (clan.livedUntil) endDay(server, clan, midnightOf(clan.livedUntil), midnight);
  Object.assign(info, { dailyActiveScore: 0, duelBuffCount: 0, duelRewardNum: 0, merchantTime: 0 });
  bringBoss(server, clan, 1);
  returnFlag(server, clan);
  for (const member of membersOf(server, clan)) beginMember(server, member, midnight);
  if (unlessFar(info.rechargeTime, midnight) > midnight) return;
  clan.recharge = [];
  info.rechargeTime = isHelpDay(midnight) ? midnightOf(midnight, (8 - new Date(midnight * 1000).getDay()) % 7) : 0;
  if (!info.rechargeTime) return;
  info.rechargeEventId = 1;
  for (const member of membersOf(server, clan)) beginHelp(member, info.rechargeTime);
};

/** What neighbours bring by being there. */
const daily = { exp: 100, score: 5, points: 12, from: 8, until: 22 } as const;
/** Neighbours who help on a weekend. */
const payers = 3;

/** What the neighbours in a clan do within one hour of the day. */
const spendHour = (server: Server, clan: Clan, at: number): void => {
  const now = new Date(at * 1000).getHours();
  const members = membersOf(server, clan).filter(isNeighbour);
  if (now === merchantHours.from) welcomeMerchant(server, clan, at);
  if (now < daily.from || now > daily.until) return;
  clan.info.dailyActiveScore += daily.score * members.length;
  if (now === daily.until) gainClanExp(server, clan, daily.exp * members.length);
  for (const [place, member] of members.entries()) {
    const standing = standingOf(member);
    const luck = luckOf(member, at);
    gainPoints(member, daily.points);
    if (!standing.dailyDuelBuffTime) takeFormation(server, clan, member, at + 60 * place);
    // Each comes to the boss every fourth hour, and once to the merchant.
    if ((now + place) % 4 === 0 && standing.dailyDuelAvailableCount > 0) strikeBoss(server, clan, member, luck, at);
    const isTrading = now > merchantHours.from && now < merchantHours.until;
    if (isTrading && (now + place) % 9 === 0 && !standing.merchantStatus) bargain(server, clan, member, luck);
    if (place < payers && now === 10 + 2 * place) notePayer(server, member, at);
  }
};

/** Its neighbours do what they do in each full hour up to then. Answers whether there was one. */
const spendHours = (server: Server, clan: Clan, until: number): boolean => {
  const hours = Math.floor((until - clan.livedUntil) / hour);
  for (let past = 0; past < hours; past++) {
    clan.livedUntil += hour;
    spendHour(server, clan, clan.livedUntil);
  }
  return hours > 0;
};

/** Works out what has happened in a clan since somebody last looked; answers when to look again. */
export const liveOn = (server: Server, clan: Clan): number => {
  const now = server.now();
  const today = midnightOf(now);
  clan.livedUntil = unlessFar(clan.livedUntil, now);
  const isNewDay = clan.livedUntil < today;
  if (isNewDay) {
    // A server that was stopped in between has left the rest of that day undone.
    if (clan.livedUntil) spendHours(server, clan, midnightOf(clan.livedUntil, 1) - 1);
    const missed = clan.livedUntil ? Math.round((today - midnightOf(clan.livedUntil)) / (24 * hour)) - 1 : 0;
    gainClanExp(server, clan, missed * daily.exp * membersOf(server, clan).filter(isNeighbour).length);
    beginDay(server, clan, today);
    clan.livedUntil = today;
  }
  const { merchantTime } = clan.info;
  if (spendHours(server, clan, now) || isNewDay) {
    tellMember(server, clan, ...membersOf(server, clan));
    tellClan(server, clan);
  }
  if (merchantTime !== clan.info.merchantTime && clan.info.merchantTime > now) {
    for (const id of clan.members) server.tell(id, 'onMerchantCreate', { merchantTime: clan.info.merchantTime });
  }
  return clan.livedUntil + hour;
};
