/**
 * Plays a new role for some hours, as somebody would who likes the game, and prints how far it comes:
 * node tools/run.mjs tools/balance.ts [--hours 2] [--seed 1]
 */
import { parseArgs } from 'node:util';
import type { Equip, PlayerFullInfo } from '#generated/messages';
import { refreshPower } from '../server/player/attributes';
import { countOf, give } from '../server/player/bag';
import { capOf, expOf } from '../server/player/level';
import { BarePlayer, startServer } from '../server/testing';
import { MainTaskType } from '../src/vocabulary/constants/tasks';

const { values } = parseArgs({ options: { hours: { type: 'string', default: '2' }, seed: { type: 'string', default: '1' } } });

/** Seconds that things take somebody who looks at them. */
const takes = { cast: 6, battle: 14, claim: 3, growth: 8, elsewhere: 25, idle: 60 } as const;

const bait = 120001;
const rice = 120002;

const taskOf = { pet: 1010, retainer: 1023 } as const;
const company = { pet: 11005, retainer: 20006 } as const;

/** Deeds that the hub knows; the others are done on other screens. */
const atTheHub = new Set<number>([
  MainTaskType.cutTree,
  MainTaskType.breakdown,
  MainTaskType.breakdownByMoney,
  MainTaskType.adventure,
  MainTaskType.adventureMax,
  MainTaskType.level,
  MainTaskType.evolution,
  MainTaskType.stage,
  MainTaskType.equip,
]);

class Visit {
  readonly #joined = startServer({ seed: Number(values.seed) });
  readonly #client = new BarePlayer(this.#joined);
  readonly #player;
  readonly #info: PlayerFullInfo;
  readonly #startedAt: number;
  readonly counts = { casts: 0, wins: 0, losses: 0, idle: 0 };

  constructor() {
    const { guid } = this.#client.enter().info.base;
    const player = this.#joined.server.world.players.get(guid);
    if (!player) throw new Error('the role is gone');
    this.#player = player;
    this.#info = player.info;
    this.#startedAt = this.#joined.clock.now();
  }

  get minutes(): number {
    return (this.#joined.clock.now() - this.#startedAt) / 60_000;
  }

  describe(): string {
    const { base, forgeEquips, battleEquips, mainTaskId } = this.#info;
    const best = Math.max(0, ...battleEquips.map(({ quality }) => quality));
    const { casts, wins, losses, idle } = this.counts;
    const parts = [
      `${this.minutes.toFixed(1).padStart(6)} min`,
      `level ${base.level} (phase ${base.phase})`,
      `stage ${base.curStageLevel}`,
      `power ${base.combatPower}`,
      `pond ${base.evolutionLevel}`,
      `task ${mainTaskId}`,
      `${battleEquips.length} worn, best ${best}`,
      `bait ${countOf(this.#player, bait)}`,
      `money ${base.money}`,
      `casts ${casts}, won ${wins}, lost ${losses}, idle ${idle}`,
    ];
    return parts.join(' · ') + (forgeEquips.length ? ' !' : '');
  }

  /** Does the next thing that somebody would do. */
  step(): void {
    const did = this.#claim() || this.#grow() || this.#fight() || this.#fish();
    if (did) return;
    this.counts.idle++;
    this.#pass(takes.idle);
  }

  #pass(seconds: number): true {
    this.#joined.clock.turn(seconds * 1000);
    return true;
  }

  #claim(): boolean {
    const info = this.#info;
    if (!info.isTakeCreateBonuses) return this.#client.ask('takeCreateBonuses', {})?.errorcode === 0 && this.#pass(takes.claim);
    const present = info.activation.sys.find(({ take }) => take === 1);
    if (present) return this.#client.ask('takeGuideBonuses', { id: present.id })?.errorcode === 0 && this.#pass(takes.claim);
    const done = [{ id: info.mainTaskId, state: info.mainState }, ...info.breakTask].find(({ state }) => state === 2);
    if (done) return this.#client.ask('takeTaskBonuses', { id: done.id })?.errorcode === 0 && this.#pass(takes.claim);
    if (Math.floor(info.base.curStageLevel / 10) <= Math.floor(info.base.curChapterReward / 10)) return false;
    this.#client.ask('claimchapterreward', {});
    return this.#pass(takes.claim);
  }

  #grow(): boolean {
    const { base, breakTask } = this.#info;
    const { tables } = this.#joined.server;
    if (base.level === capOf(tables, base.phase) && base.exp >= expOf(tables, base.level) && breakTask.every(({ state }) => state === 3)) {
      return this.#client.ask('breakthrough', {})?.errorcode === 0 && this.#pass(takes.growth);
    }
    if (base.evolveFinishTime && countOf(this.#player, rice)) {
      return this.#client.ask('speedUpEvolve', { count: countOf(this.#player, rice) })?.errorcode === 0 && this.#pass(takes.claim);
    }
    const next = tables.find('Evolution.evolution', 'level', base.evolutionLevel + 1);
    if (base.evolveFinishTime || base.money < Number(next?.money)) return false;
    return this.#client.ask('evolve', {})?.errorcode === 0 && this.#pass(takes.claim);
  }

  /** Tries whoever looks no stronger, as the red dot advises. */
  #fight(): boolean {
    const { tables } = this.#joined.server;
    const { base, activation } = this.#info;
    const stage = tables.find('Stage.items', 'id', base.curStageLevel + 1);
    const opponent = tables.find('Monster.items', 'monster_id', stage?.monster_id);
    if (!opponent || !activation.sys.some(({ id }) => id === 2)) return false;
    if (Number(base.combatPower) < Number(opponent.monster_power)) return false;
    const reply = this.#client.ask('challengestage', { stageId: base.curStageLevel + 1 });
    if (reply?.battleResult.isWin) this.counts.wins++;
    else this.counts.losses++;
    return this.#pass(takes.battle);
  }

  #decide({ eid, diffCombatPower = 0 }: Equip): void {
    if (diffCombatPower > 0) this.#client.ask('attachEquip', { equipId: eid, breakdown: 1 });
    else this.#client.ask('breakdown', { equipIds: [eid] });
  }

  #fish(): boolean {
    if (!this.#info.forgeEquips.length && this.#client.ask('forge', { count: 1 })?.errorcode !== 0) return false;
    for (const piece of [...this.#info.forgeEquips]) this.#decide(piece);
    this.counts.casts++;
    return this.#pass(takes.cast);
  }

  /** The first pet and the first retainer come with main tasks, and fight from then on. */
  #takeCompany(): void {
    const { server } = this.#joined;
    const { base, petModuleInfo, elitemonsterInfo, mainTaskId } = this.#info;
    if (mainTaskId > taskOf.pet && !base.summonPet) {
      give(server, this.#player, company.pet, 1);
      base.summonPet = petModuleInfo.pet[0]?.id ?? 0;
      refreshPower(server, this.#player);
    }
    if (mainTaskId > taskOf.retainer && !elitemonsterInfo.elitemonster.length) {
      give(server, this.#player, company.retainer, 1);
      base.eliteMonsterTeam = [{ eliteMonsterId: `${elitemonsterInfo.elitemonster[0]?.id};0;0` }];
      refreshPower(server, this.#player);
    }
  }

  /** What a task asks for on other screens is done there, sooner or later. */
  visitOthers(): void {
    this.#takeCompany();
    const { server } = this.#joined;
    const type = Number(server.tables.find('Task.item', 'id', this.#info.mainTaskId)?.conditionType);
    if (atTheHub.has(type) || this.#info.mainState !== 1) return;
    this.#info.mainState = 2;
    this.#pass(takes.elsewhere);
  }
}

const visit = new Visit();
const marks = [1, 2, 3, 5, 7, 10, 15, 20, 25, 30, 40, 50, 60, 75, 90, 120, 150, 180, 240, 300, 360, 480, 600];
while (visit.minutes < 60 * Number(values.hours)) {
  visit.visitOthers();
  visit.step();
  if (visit.minutes < (marks[0] ?? Number.POSITIVE_INFINITY)) continue;
  while (visit.minutes >= (marks[0] ?? Number.POSITIVE_INFINITY)) marks.shift();
  console.log(visit.describe());
}
console.log(visit.describe());
