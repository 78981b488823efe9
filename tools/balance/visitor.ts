import type { Arguments, PlayerFullInfo, Pushes, PushName, Reply, RequestName } from '#generated/messages';
import type { Player } from '../../server/core/world';
import { countOf } from '../../server/player/bag';
import { BarePlayer, startServer } from '../../server/testing';
import { taskState } from '../../src/vocabulary/constants/tasks';

const second = 1000;
const minute = 60 * second;
const hour = 60 * minute;

/** Somebody who plays against a server of his own, by requests alone, on a clock that his doings turn. */
export class Visitor {
  readonly server;
  readonly evenFights = new Map<string, { readonly fought: number; readonly won: number }>();
  /** The power that was not enough, by that of the opponent. */
  readonly #lostWith = new Map<number, number>();
  readonly #joined;
  readonly #client: BarePlayer;
  #player: Player | undefined;
  /** Play time of earlier sittings, and when this one began. */
  #played = 0;
  #satDownAt = 0;

  constructor(seed: number) {
    this.#joined = startServer({ seed });
    this.server = this.#joined.server;
    this.#client = new BarePlayer(this.#joined);
  }

  get player(): Player {
    if (!this.#player) throw new Error('nobody has sat down yet');
    return this.#player;
  }
  get info(): PlayerFullInfo {
    return this.player.info;
  }
  get tables() {
    return this.server.tables;
  }
  get power(): number {
    return Number(this.info.base.combatPower);
  }

  /** Minutes of play, the nights not counted. */
  get minutes(): number {
    return (this.#played + this.#joined.clock.now() - this.#satDownAt) / minute;
  }

  sitDown(): void {
    this.#satDownAt = this.#joined.clock.now();
    const { guid } = this.#client.enter().info.base;
    this.#player = this.server.world.players.get(guid);
  }

  /** Lays the game down for some hours. */
  leave(hours: number): void {
    this.#played += this.#joined.clock.now() - this.#satDownAt;
    this.#client.close();
    this.#joined.clock.turn(hours * hour);
    this.#satDownAt = this.#joined.clock.now();
  }

  spend(seconds: number): void {
    this.#joined.clock.turn(seconds * second);
  }

  /** Asks for something that takes so many seconds on the screen. Undefined when the server refuses, which costs nothing. */
  did<N extends RequestName>(name: N, content: Arguments<N>, seconds = 2): Reply<N> | undefined {
    this.#client.pushes.length = 0;
    const reply = this.#client.ask(name, content);
    if (!reply || (reply.errorcode ?? 0) !== 0) return undefined;
    this.spend(seconds);
    return reply;
  }

  /** The last push of a name that the latest request has brought. */
  told<N extends PushName>(name: N): Pushes[N] | undefined {
    return this.#client.told(name).at(-1);
  }

  has(protoId: number | string): number {
    return countOf(this.player, Number(protoId));
  }

  isOpen(system: number): boolean {
    return this.info.activation.sys.some(({ id }) => id === system);
  }

  /** Whether the main task sends the player there. */
  isSentFor(deed: number): boolean {
    const { mainTaskId, mainState } = this.info;
    return mainState === taskState.running && this.tables.find('Task.item', 'id', mainTaskId)?.conditionType === String(deed);
  }

  /** Whoever has an opponent's power wins every second time; who has lost comes back a little stronger. */
  dares(opponent: number): boolean {
    return this.power >= Math.max(opponent, 1.01 * (this.#lostWith.get(opponent) ?? 0));
  }

  /** Notes how a fight went. The first against somebody counts, when both were about as strong. */
  noteFight(mode: string, opponent: number, isWin = false): boolean {
    const odds = this.power / opponent;
    const tally = this.evenFights.get(mode) ?? { fought: 0, won: 0 };
    const isEven = odds >= 1 && odds < 1.05 && !this.#lostWith.has(opponent);
    if (isEven) this.evenFights.set(mode, { fought: tally.fought + 1, won: tally.won + Number(isWin) });
    if (!isWin) this.#lostWith.set(opponent, this.power);
    return isWin;
  }

  /** Money that the pond does not wait for. */
  get spareMoney(): number {
    const { money, evolutionLevel } = this.info.base;
    return money - Number(this.tables.find('Evolution.evolution', 'level', evolutionLevel + 1)?.money ?? 0);
  }
}
