import type { IsleMonster, MarkedMonster } from '#generated/messages';
import { atHour, hour, midnightOf, minute } from '../../core/clock';
import type { Server } from '../../core/server';
import { isNeighbour, type Player, shelf } from '../../core/world';
import { clanOf, membersOf } from '../../player/clans';
import { luckOf } from '../../player/neighbours';
import { serverDay } from '../../player/systems';
import { finishEvent, healthOf, isleOf, monstersOf, notes, tellIsle } from './isle';
import { isOpen, landing } from './week';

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
export const helpWithMark = (server: Server, player: Player): number => {
  const own = notes(player);
  const [marked] = isleOf(server, player).moarkMonsterList;
  const clan = clanOf(server, player);
  if (!marked?.monsterCURHP || !clan || !membersOf(server, clan).some(isNeighbour)) return Number.POSITIVE_INFINITY;
  const times = Math.floor((server.now() - own.markedAt) / blowEvery);
  own.markedAt += times * blowEvery;
  if (times) woundMark(server, player, blow(marked, times));
  return marked.monsterCURHP ? own.markedAt + blowEvery : Number.POSITIVE_INFINITY;
};

/** What players have taken off a neighbour's marked monster today. */
const wounds = shelf('isleMark', () => ({ day: 0, damage: 0 }));

/** A neighbour in three meets something on a day that he needs help with. */
const neighbourMark = (server: Server, neighbour: Player): IsleMonster | undefined => {
  const today = midnightOf(server.now());
  const luck = luckOf(neighbour, today);
  const from = atHour(today, landing.from) + luck.between(0, 8) * hour;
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
  const day = midnightOf(server.now());
  Object.assign(own, { day, damage: (own.day === day ? own.damage : 0) + damage });
};
