import { wornAt } from '../data/Monster.items';
import { powerOf } from '../server/battle/attributes';
import { fight } from '../server/battle/battle';
import type { Company, Fighter } from '../server/battle/fighter';
import type { Server } from '../server/core/server';
import { makePiece } from '../server/player/equipment';
import { playerFighter } from '../server/player/fighter';
import { makeRole } from '../server/player/role';
import { ENTITIATTR } from '../src/vocabulary/constants/battle';

interface Rival {
  readonly power: number;
  readonly fighter: Fighter;
}

const topLevel = 130;
/** No two catches are alike, so there are several players of each level. */
const alike = 12;
const slots = 12;

const bodily: readonly number[] = [ENTITIATTR.FINAL_HP, ENTITIATTR.FINAL_ATTACK, ENTITIATTR.FINAL_DEFENSE, ENTITIATTR.FINAL_SPEED];

const makeRival = (server: Server, level: number): Rival => {
  const info = makeRole(server, 1);
  info.base.level = level;
  const quality = Math.round(wornAt(level));
  info.battleEquips = Array.from({ length: slots }, (_, place) => makePiece(server, { slot: place + 1, quality, level }));
  const fighter = playerFighter(server.tables, { account: '', serverId: 1, info, lastLogin: 0, shelves: {} });
  return { power: powerOf(fighter.attributes), fighter };
};

/** Players of every strength to measure others by. They wear what they have caught, and fight alone. */
export class Rivals {
  readonly #server: Server;
  /** From weak to strong. */
  readonly #rivals: readonly Rival[];

  constructor(server: Server) {
    this.#server = server;
    const all = Array.from({ length: topLevel * alike }, (_, index) => makeRival(server, 1 + Math.floor(index / alike)));
    this.#rivals = all.sort((one, other) => one.power - other.power);
  }

  /** Somebody with exactly that combat power. */
  draw(power: number): Fighter {
    const above = this.#rivals.findIndex(rival => rival.power >= power);
    const from = Math.max(0, (above < 0 ? this.#rivals.length : above) - alike);
    const rival = this.#server.chance.pick(this.#rivals.slice(from, from + 2 * alike));
    if (!rival) throw new Error('there is nobody to fight');
    const { fighter } = rival;
    const attributes = fighter.attributes.map((value, place) => (bodily.includes(place + 1) ? (value * power) / rival.power : value));
    return { ...fighter, attributes };
  }

  /** Whether somebody of that power wins, with company that is not counted in it. */
  beats(power: number, opponent: Fighter, company: Partial<Company> = {}): boolean {
    const { tables, chance } = this.#server;
    return fight(tables, chance, { ...this.draw(power), ...company }, opponent).isWin;
  }

  /** The combat power that wins half of the battles: lower after each victory, higher after each defeat, by ever smaller steps. */
  evenPower(first: number, drawOpponent: () => Fighter, battles = 4000): number {
    let power = first;
    for (let count = 0; count < battles; count++) power *= 1 + (this.beats(power, drawOpponent()) ? -0.3 : 0.3) / (10 + count);
    return power;
  }
}
