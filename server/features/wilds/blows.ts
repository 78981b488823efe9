/** Who strikes whom on the field, and what comes of it. */
import type { Pushes } from '#generated/messages';
import { ENTITIATTR } from '../../../src/vocabulary/constants/battle';
import { type Attributes, attributeOf } from '../../battle/attributes';
import { factor } from '../../battle/rules';
import type { Server } from '../../core/server';
import { attributesAt } from '../../player/attributes';
import { bookDefeat, entrantOf, noteMonster, putInBasket } from './conquest';
import { distance, type Field, fullLife, type Hero, hasCome, isStanding, type Monster } from './field';

/** What has happened, for everybody who can see it. */
export type Blow =
  | { readonly hero: Hero; readonly monster: Monster; readonly push: Pushes['onConquestAttackMonsterChange'] }
  | { readonly hero: Hero; readonly other: Hero; readonly push: Pushes['onConquestAttackPlayerChange'] };

/** Somebody has beaten a monster or another hero. */
export interface Defeat {
  readonly victor: Hero;
  readonly fallen: Hero | Monster;
  readonly points: number;
}

export interface Strike {
  readonly blow: Blow;
  readonly defeats: readonly Defeat[];
}

/** At least this share of an attack gets through any defence. */
const leastShare = 0.1;

const clanOf = (server: Server, { player }: Hero): string => entrantOf(server, player).clanId;
const areFriends = (server: Server, one: Hero, other: Hero): boolean => {
  const clan = clanOf(server, one);
  return clan !== '' && clan === clanOf(server, other);
};

/** The nearest one that will do, unless none is within so far. */
export const nearest = <T extends { readonly place: Hero['place'] }>(
  list: Iterable<T>,
  from: Hero,
  willDo: (one: T) => boolean,
  reach = Infinity,
): T | undefined => {
  let best: T | undefined;
  let least = reach;
  for (const one of list) {
    const far = distance(one.place, from.place);
    if (far > least || !willDo(one)) continue;
    best = one;
    least = far;
  }
  return best;
};

/** What the band of a hero says of common monsters, elites and the boss. */
const bandOf = (server: Server, { player }: Hero, column: 'damagePVE' | 'injuredPVE', { kind }: Monster): number => {
  const band = server.tables.finders.getConquestRankingByRange(entrantOf(server, player).rank);
  const shares = band && 'damagePVE' in band ? band[column] : '';
  return Number(shares.split(';')[Number(kind.quality) - 1] ?? 1);
};

const fall = (server: Server, hero: Hero): void => {
  hero.risesAt = server.now() + Number(server.tables.settings('Conquest').resurrection);
  entrantOf(server, hero.player).streakKill = 0;
};

const lose = (life: number, damage: number): number => Math.max(0, Math.round(100 * (life - damage)) / 100);

const strikeMonster = (server: Server, hero: Hero, monster: Monster): Strike => {
  const { kind } = monster;
  const playerDamage = bandOf(server, hero, 'damagePVE', monster);
  monster.life = lose(monster.life, playerDamage);
  const hasFallen = !isStanding(monster);
  const monsterDamage = hasFallen ? 0 : bandOf(server, hero, 'injuredPVE', monster);
  const healing = hasFallen ? Math.min(Number(kind.hpHealing), fullLife - hero.life) : 0;
  hero.life = lose(hero.life, monsterDamage - healing);
  const result = { playerDamage, monsterHP: monster.life, monsterDamage, playerHP: hero.life, healing };
  const blow = { hero, monster, push: { attacker: hero.id, target: monster.number, monsterBattleResult: result } };
  noteMonster(server, hero.player, kind.quality, false);
  if (!isStanding(hero)) fall(server, hero);
  if (!hasFallen) return { blow, defeats: [] };
  const points = Number(kind.integral);
  noteMonster(server, hero.player, kind.quality, true);
  putInBasket(server, hero.player, kind.bonusesId);
  bookDefeat(server, hero.player, points);
  return { blow, defeats: [{ victor: hero, fallen: monster, points }] };
};

/** In seconds: so long it is remembered how strong somebody is. */
const memory = 5;
const strengths = new WeakMap<Hero, { readonly until: number; readonly attributes: Attributes }>();

const strengthOf = (server: Server, hero: Hero): Attributes => {
  const known = strengths.get(hero);
  if (known && known.until > server.now()) return known.attributes;
  const attributes = attributesAt(server.tables, hero.player, 'wilds');
  strengths.set(hero, { until: server.now() + memory, attributes });
  return attributes;
};

/** What is left of an attack, as a share of the life of whoever is struck. */
const damageOf = (server: Server, attacker: Hero, target: Hero): number => {
  const { FINAL_ATTACK, FINAL_DEFENSE, FINAL_HP, FINAL_ADD_DAMADE, FINAL_REDUCE_DAMADE } = ENTITIATTR;
  const theirs = strengthOf(server, attacker);
  const own = strengthOf(server, target);
  const attack = attributeOf(theirs, FINAL_ATTACK);
  const blow = Math.max(attack - attributeOf(own, FINAL_DEFENSE), attack * leastShare);
  const damage = blow * factor(attributeOf(theirs, FINAL_ADD_DAMADE), attributeOf(own, FINAL_REDUCE_DAMADE));
  return Math.max(1, Math.round((fullLife * damage) / attributeOf(own, FINAL_HP)));
};

/** In seconds: for so long the same head brings the same clan nothing more. Friends who fall for its members in turn would win it the battle. */
const pricePause = 180;

/** There is no price on who has beaten nobody since he last fell himself. */
const takePrice = (server: Server, victor: Hero, { player, paidAt }: Hero) => {
  const { streakKill } = entrantOf(server, player);
  const side = clanOf(server, victor) || victor.id;
  if (!streakKill || server.now() < (paidAt.get(side) ?? 0) + pricePause) return undefined;
  paidAt.set(side, server.now());
  return server.tables.finders.getConquestContinuityNoticeByNum(streakKill);
};

/** The victor takes the price on the head of the fallen. */
const beat = (server: Server, victor: Hero, fallen: Hero): Defeat => {
  const price = takePrice(server, victor, fallen);
  const points = Number(price?.integral ?? 0);
  fall(server, fallen);
  if (price) putInBasket(server, victor.player, price.bonuses);
  bookDefeat(server, victor.player, points);
  return { victor, fallen, points };
};

const strikeHero = (server: Server, hero: Hero, other: Hero): Strike => {
  const damage = damageOf(server, hero, other);
  other.life = lose(other.life, damage);
  const rounds = [{ side: 1, hpA: hero.life, hpB: other.life, damage, steal: 0 }];
  const defeats = isStanding(other) ? [] : [beat(server, hero, other)];
  if (isStanding(other)) {
    const answer = damageOf(server, other, hero);
    hero.life = lose(hero.life, answer);
    rounds.push({ side: 2, hpA: hero.life, hpB: other.life, damage: answer, steal: 0 });
    if (!isStanding(hero)) defeats.push(beat(server, other, hero));
  }
  return { blow: { hero, other, push: { attacker: hero.id, target: other.id, playerBattleResult: rounds } }, defeats };
};

/** A hero who has caught his breath strikes whoever is nearest, if anybody is near enough. */
export const strike = (server: Server, field: Field, hero: Hero): Strike | undefined => {
  const now = server.clock.now();
  if (!isStanding(hero) || hero.readyAt > now) return undefined;
  const { attackRange, attackCD } = server.tables.settings('Conquest');
  const monster = nearest(field.monsters, hero, one => isStanding(one) && hasCome(server, one), Number(attackRange));
  const isRival = (one: Hero) => one !== hero && isStanding(one) && !areFriends(server, hero, one);
  const other = nearest(field.heroes.values(), hero, isRival, monster ? distance(monster.place, hero.place) : Number(attackRange));
  if (!monster && !other) return undefined;
  hero.readyAt = now + 1000 * Number(attackCD);
  if (other) return strikeHero(server, hero, other);
  return monster && strikeMonster(server, hero, monster);
};
