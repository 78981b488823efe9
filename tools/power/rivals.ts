import { type Attributes, basics, powerOf } from '../../server/battle/attributes';
import { fight } from '../../server/battle/battle';
import { type Fighter, worthOf } from '../../server/battle/fighter';
import type { Server } from '../../server/core/server';
import { attributesAt } from '../../server/player/attributes';
import { playerFighter } from '../../server/player/fighter';
import { playDay } from '../balance/day';
import { Visitor } from '../balance/visitor';

type Place = 'adventure' | 'demons' | 'remains' | 'duel';

/** A player at one moment of his life. */
export interface Rival {
  readonly level: number;
  /** As the player reads it, with whoever fights at his side. */
  readonly power: number;
  readonly fighter: Fighter;
  /** What he can do where some treasures help. */
  readonly at: Readonly<Record<Place, Attributes>>;
}

export interface Opponent {
  readonly power: number;
  readonly fighter: Fighter;
}

const rivalOf = ({ tables, player, info }: Visitor): Rival => {
  const fighter = playerFighter(tables, player);
  const at = (place: Place) => attributesAt(tables, player, place);
  return {
    level: info.base.level,
    power: powerOf(fighter.attributes) * worthOf(fighter),
    fighter,
    at: { adventure: at('adventure'), demons: at('demons'), remains: at('remains'), duel: at('duel') },
  };
};

/** Somebody is looked at again when he has become so much stronger. */
const growth = 1.05;

const lifeOf = (seed: number, days: number): readonly Rival[] => {
  const visitor = new Visitor(seed);
  const life: Rival[] = [];
  for (let day = 0; day < days; day++) {
    playDay(visitor, act => {
      act();
      if (visitor.power >= growth * (life.at(-1)?.power ?? 1)) life.push(rivalOf(visitor));
    });
  }
  return life;
};

const raise = (attributes: Attributes, factor: number): Attributes =>
  attributes.map((value, place) => (basics.some(({ final }) => final === place + 1) ? value * factor : value));

/** So many moments stand for a power. */
const alike = 24;

/** Players of every strength to measure others by, as the balance tool plays them: with all that they wear, and all who help them. */
export class Rivals {
  readonly #server: Server;
  /** From weak to strong. */
  readonly #rivals: readonly Rival[];

  constructor(server: Server, rivals: readonly Rival[]) {
    this.#server = server;
    this.#rivals = rivals.toSorted((one, other) => one.power - other.power);
  }

  /** Plays a life for each seed. */
  static play(server: Server, seeds: readonly number[], days = 15): Rivals {
    return new Rivals(
      server,
      seeds.flatMap(seed => lifeOf(seed, days)),
    );
  }

  /** The same people, otherwise. */
  map(change: (rival: Rival) => Partial<Rival>): Rivals {
    return new Rivals(
      this.#server,
      this.#rivals.map(rival => ({ ...rival, ...change(rival) })),
    );
  }

  /** The same people with other attributes, which their power does not tell of. */
  with(attributesOf: (rival: Rival) => Attributes): Rivals {
    return this.map(rival => ({ fighter: { ...rival.fighter, attributes: attributesOf(rival) } }));
  }

  /** The same people where some treasures help. */
  at(place: Place): Rivals {
    return this.with(rival => rival.at[place]);
  }

  /** Nobody but those of about a level. */
  ofLevel(level: number): Rivals {
    return new Rivals(
      this.#server,
      this.#rivals.filter(rival => Math.abs(rival.level - level) <= 2),
    );
  }

  /** What the middle one reads of himself. */
  get middlePower(): number {
    return this.#rivals[this.#rivals.length >> 1]?.power ?? 0;
  }

  /** Somebody with exactly that combat power. */
  draw(power: number): Fighter {
    const above = this.#rivals.findIndex(rival => rival.power >= power);
    const middle = above < 0 ? this.#rivals.length : above;
    const from = Math.max(0, Math.min(middle - alike / 2, this.#rivals.length - alike));
    const rival = this.#server.chance.pick(this.#rivals.slice(from, from + alike));
    if (!rival) throw new Error('there is nobody to fight');
    return { ...rival.fighter, attributes: raise(rival.fighter.attributes, power / rival.power) };
  }

  /** Whether somebody of that power wins. */
  beats(power: number, opponent: Fighter): boolean {
    const { tables, chance } = this.#server;
    return fight(tables, chance, this.draw(power), opponent).isWin;
  }

  /** How often those win who have just the power that an opponent shows. */
  chanceAgainst(draw: () => Opponent, battles = 2000): number {
    const won = Array.from({ length: battles }, draw).filter(({ power, fighter }) => this.beats(power, fighter));
    return won.length / battles;
  }

  /** By how much stronger than opponents show somebody must be to win every second time: less after each victory, more after each defeat. */
  evenFactor(draw: () => Opponent, battles = 4000): number {
    let factor = 1;
    for (let count = 0; count < battles; count++) {
      const { power, fighter } = draw();
      factor *= 1 + (this.beats(factor * power, fighter) ? -0.3 : 0.3) / (10 + count);
    }
    return factor;
  }
}
