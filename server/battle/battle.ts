import type { BattleAction, BattleResult, BattleRound } from '#generated/messages';
import { ENTITIATTR } from '../../src/vocabulary/constants/battle';
import type { Chance } from '../core/chance';
import type { Tables } from '../core/tables';
import { buffRows, Changes, mainFigure, type Source, trigger } from './changes';
import type { Fighter, Helper } from './fighter';
import { amountOf, blowOf, damageOf, happens, healingOf, isOwn, stealOf, strikes, strikesFirst, type Way, ways } from './rules';
import { fullRage, Side } from './side';
import { type Deed, type Skill, skillOf, staysOnOtherSide, staysOnOwnSide } from './skills';

/** Who has not won by then has lost. */
const mostRounds = 15;
/** One attack strikes again so often at most, each time less likely. */
const mostStrikes = 4;
const comboFades = 0.6;
/** Kinds of buffs that cost a turn: freezing and stunning. */
const stuns = [103, 104];
/** Helpers take turns: a retainer every third round, a pet too. */
const restOfHelpers = 3;

/** Plays a battle out and writes the report that the client plays back. */
class Battle {
  readonly #tables: Tables;
  readonly #chance: Chance;
  readonly #attacker: Side;
  #defender: Side;
  /** Who steps in when the defender has fallen. */
  readonly #waiting: Fighter[];
  /** Everybody who has stood on the other side. */
  readonly #defenders: Side[];
  readonly #rounds: BattleRound[] = [];
  readonly #log: string[] = [];
  readonly #rage: { readonly striking: number; readonly struck: number };

  constructor(tables: Tables, chance: Chance, attacker: Fighter, defender: Fighter, waiting: readonly Fighter[] = []) {
    const { battleAckAnger, battleUnderAckAnger } = tables.settings('Character');
    this.#rage = { striking: Number(battleAckAnger), struck: Number(battleUnderAckAnger) };
    this.#tables = tables;
    this.#chance = chance;
    this.#attacker = new Side(1, attacker);
    this.#defender = new Side(2, defender);
    this.#defenders = [this.#defender];
    this.#waiting = [...waiting];
  }

  play(): BattleResult {
    const entityDefence = this.#defender.entity;
    while (this.#goesOn && this.#rounds.length < mostRounds) this.#playRound();
    return {
      roundAll: this.#rounds.length,
      isWin: this.#defender.isDown && !this.#attacker.isDown,
      entityAttack: this.#attacker.entity,
      entityDefence,
      roundInfoArr: this.#rounds,
      roundInfoStr: this.#log.join('\n'),
    };
  }

  /** What both have left. */
  get left(): { readonly attacker: number; readonly defender: number } {
    return { attacker: Math.max(0, this.#attacker.health), defender: Math.max(0, this.#defender.health) };
  }

  /** What all defenders have lost together, and how many of them fell. */
  get harvest(): { readonly damage: number; readonly fallen: number } {
    const damage = this.#defenders.reduce((sum, { entity, health }) => sum + Number(entity.battleHP) - Math.max(0, health), 0);
    return { damage, fallen: this.#defenders.filter(({ isDown }) => isDown).length };
  }

  get #goesOn(): boolean {
    return !this.#attacker.isDown && (!this.#defender.isDown || this.#waiting.length > 0);
  }

  get #isOver(): boolean {
    return this.#attacker.isDown || this.#defender.isDown;
  }

  get #actions(): BattleAction[] {
    return this.#rounds.at(-1)?.actionInfoArr ?? [];
  }

  #otherThan(side: Side): Side {
    return side === this.#attacker ? this.#defender : this.#attacker;
  }

  #playRound(): void {
    this.#log.push(`第${this.#rounds.length + 1}回合`);
    const changes = this.#newChanges();
    this.#rounds.push({
      actionInfoArr: [],
      startAddBuff: changes.added,
      startHitBuff: changes.hits,
      startRemoveBuff: changes.removed,
      ...this.#relieve(changes),
    });
    const sides = [this.#attacker, this.#defender];
    for (const side of sides) this.#endBuffs(side, changes);
    for (const side of sides) this.#feelBuffs(side, changes);
    for (const side of strikesFirst(this.#chance, this.#attacker, this.#defender) ? sides : sides.reverse())
      if (!this.#isOver) this.#playTurn(side);
  }

  /** Whoever waits takes the place of a fallen defender. He comes alone: helpers stand there from the start, or not at all. */
  #relieve(changes: Changes): Pick<BattleRound, 'repMonsterArr' | 'targetEndHP' | 'targetEndMaxHP' | 'targetEndAnger'> {
    const next = this.#defender.isDown ? this.#waiting.shift() : undefined;
    if (!next) return { repMonsterArr: [], targetEndHP: '', targetEndMaxHP: '', targetEndAnger: 0 };
    for (const buff of [...this.#defender.carried.values()]) changes.remove(this.#defender, buff);
    this.#defender = new Side(this.#defender.id, { ...next, pets: [], retainers: [] });
    this.#defenders.push(this.#defender);
    const { health, maxHealth, rage, fighter } = this.#defender;
    return { repMonsterArr: [fighter.look.protoID], targetEndHP: `${health}`, targetEndMaxHP: `${maxHealth}`, targetEndAnger: rage };
  }

  #endBuffs(side: Side, changes: Changes): void {
    for (const carried of [...side.carried.values()]) if (carried.until < this.#rounds.length) changes.remove(side, carried);
    if (!side.sum('absorb')) side.armour = 0;
  }

  /** What burns and what heals, round by round. */
  #feelBuffs(side: Side, changes: Changes): void {
    for (const { row, deeds, attack, source } of [...side.carried.values()]) {
      for (const { word, amount } of side.isDown ? [] : deeds) {
        if (word === 'burn' || word === 'poison') changes.wound(side, (attack * amount) / 100, row, source);
        if (word === 'regrow') this.#heal(side, amount, changes, source);
      }
    }
    this.#standUp(side, changes);
  }

  #playTurn(side: Side): void {
    if (this.#losesTurn(side)) return;
    const art = side.rage >= fullRage ? side.fighter.arts.find(({ type }) => type === 1) : undefined;
    this.#attack(side, art?.skill ?? skillOf(this.#tables, side.fighter.strike), art ? 'art' : 'strike');
    const now = this.#rounds.length - 1;
    if (now % restOfHelpers === 0) this.#playPets(side, now / restOfHelpers);
    const retainer = side.fighter.retainers[now % restOfHelpers];
    if (retainer && !this.#isOver) this.#retainerActs(side, retainer);
  }

  /** Pets take turns. Whoever helps one may strike after it. */
  #playPets(side: Side, turn: number): void {
    const leaders = side.fighter.pets.filter(({ joins }) => joins === undefined);
    const pet = leaders[turn % leaders.length];
    if (pet && !this.#isOver) this.#petActs(side, pet);
    for (const partner of side.fighter.pets)
      if (partner.joins !== undefined && !this.#isOver && this.#chance.happens(partner.joins)) this.#petActs(side, partner);
  }

  /** Who is stunned stands still for a turn, or strikes himself when confused. */
  #losesTurn(side: Side): boolean {
    const stun = [...side.carried.values()].find(({ deeds }) => deeds.some(({ word }) => word === 'stun' || word === 'confuse'));
    side.isAlert = stun !== undefined;
    if (!stun) return false;
    const changes = this.#newChanges();
    const isConfused = stun.deeds.some(({ word }) => word === 'confuse');
    if (isConfused) changes.wound(side, damageOf(this.#chance, side, side, 100), buffRows.wound, mainFigure(side));
    if (--side.turnsToLose <= 0) changes.remove(side, stun);
    this.#standUp(side, changes);
    if (!changes.isEmpty) this.#record(side, mainFigure(side), 0, changes.before());
    this.#log.push(`${side.fighter.name}${isConfused ? '打了自己' : '动弹不得'}`);
    return true;
  }

  /** An attack of the main figure, its combos, and what the other one gives back. */
  #attack(side: Side, skill: Skill, way: 'strike' | 'art'): void {
    const target = this.#otherThan(side);
    for (let count = 1; ; count++) {
      const action = this.#strike(side, skill, way, mainFigure(side));
      if (this.#isOver) return;
      if (count < mostStrikes && this.#happens(side, target, ways[way].combo, comboFades ** (count - 1))) action.comboCnt = count;
      else break;
    }
    const last = this.#actions.at(-1);
    if (!last || target.turnsToLose > 0 || !this.#happens(target, side, ENTITIATTR.CHANCE_COUNTER)) return;
    last.targetCounter = true;
    this.#strike(target, skillOf(this.#tables, target.fighter.strike), 'strike', mainFigure(target), target.sum('riposte'));
  }

  #petActs(side: Side, { protoID, pos, skill, joins }: Helper): void {
    const before = joins === undefined ? this.#actions.at(-1) : undefined;
    const source = { entityID: side.id, petProtoID: protoID, eliteProtoID: 0, pos };
    const again = amountOf(skill, 'again');
    const action = this.#strike(side, skill, 'pet', source);
    // Both strike at once, unless the first one leaves something that the second must not overtake.
    if (before?.skillData.triggerInfo.entityID === side.id && !before.skillData.afterHitBuff.length) before.cooperateAttack = true;
    if (this.#isOver || !this.#chance.happens(again)) return;
    action.comboCnt = 1;
    this.#strike(side, skill, 'pet', source);
  }

  #retainerActs(side: Side, { protoID, pos, skill }: Helper): void {
    const source = { entityID: side.id, petProtoID: 0, eliteProtoID: protoID, pos };
    if (strikes(skill)) {
      const action = this.#strike(side, skill, 'retainer', source);
      if (this.#isOver || !this.#chance.happens(amountOf(skill, 'again'))) return;
      action.comboCnt = 1;
      this.#strike(side, skill, 'retainer', source);
      return;
    }
    const changes = this.#newChanges();
    this.#useSkill(side, skill, changes, source);
    if (changes.isEmpty) return;
    // Every change that names a retainer makes its head attack; one is enough.
    for (const { triggerInfo } of [...changes.hits, ...changes.added].slice(1)) Object.assign(triggerInfo, mainFigure(side));
    this.#record(side, source, 0, changes.before());
  }

  /** One blow, or one use of a skill that only helps. */
  #strike(side: Side, skill: Skill, way: Way, source: Source, more = 0): BattleAction {
    const target = this.#otherThan(side);
    const changes = this.#newChanges();
    const action = this.#record(side, source, skill.id, changes.after());
    // A retainer's head attack is the action itself, so what follows is told of the main figure.
    const teller = way === 'retainer' ? mainFigure(side) : source;
    action.targetMiss = isOwn(way) && strikes(skill) && this.#happens(target, side, ENTITIATTR.CHANCE_MISS, 1, target.sum('blind'));
    if (strikes(skill) && !action.targetMiss) this.#land(side, skill, way, action, more);
    if (way === 'strike') side.gainRage(this.#rage.striking);
    if (way === 'art') side.gainRage(-fullRage);
    this.#writeValues(action, side, target);
    if (action.targetMiss) {
      const riposte = target.sum('riposte');
      if (riposte) changes.wound(side, damageOf(this.#chance, target, side, riposte), buffRows.thrownBack, mainFigure(target));
    } else {
      const reflected = target.sum('reflect');
      if (reflected && Number(action.targetAddHP)) {
        changes.wound(side, (Number(action.targetAddHP) * reflected) / 100, buffRows.thrownBack, mainFigure(target));
      }
      if (!target.isDown) this.#useSkill(side, skill, changes, teller);
      if (isOwn(way) && !target.isDown && this.#happens(side, target, ENTITIATTR.CHANCE_VERTIGO))
        this.#stun(target, 1, buffRows.stun, changes, teller);
    }
    this.#useArts(side, way, changes, teller);
    for (const fallen of [target, side]) this.#standUp(fallen, changes);
    return action;
  }

  /** The blow arrives: health, armour, life steal. */
  #land(side: Side, skill: Skill, way: Way, action: BattleAction, more: number): void {
    const target = this.#otherThan(side);
    const sure = amountOf(skill, 'critical');
    action.critital = isOwn(way) ? this.#happens(side, target, ENTITIATTR.CHANCE_CRITICAL, 1, sure) : this.#chance.happens(sure);
    const damage = blowOf(this.#chance, side, target, skill, way, action.critital, more);
    const absorbed = Math.min(target.armour, damage);
    const lost = Math.min(target.health, damage - absorbed);
    target.armour -= absorbed;
    target.health -= lost;
    target.gainRage(this.#rage.struck);
    action.targetAddHP = String(damage - absorbed);
    this.#log.push(`${side.fighter.name} → ${target.fighter.name} -${damage - absorbed}${action.critital ? '（暴击）' : ''}`);

    const stolen = Math.round((lost * stealOf(side, target, skill, way)) / 100);
    if (!stolen) return;
    side.health = Math.min(side.maxHealth, side.health + stolen);
    action.skillData[way === 'pet' ? 'petAddBloodInfo' : 'addBloodInfo'] = { value: String(stolen), final: String(side.health) };
  }

  /** Arts join the attacks of the main figure, or those of the pet. */
  #useArts(side: Side, way: Way, changes: Changes, source: Source): void {
    const type = way === 'strike' ? 2 : way === 'pet' ? 3 : 0;
    for (const { type: own, skill } of side.fighter.arts) {
      if (own !== type || this.#isOver || !this.#chance.happens(amountOf(skill, 'chance') || 100)) continue;
      const percent = amountOf(skill, 'hit');
      const target = this.#otherThan(side);
      if (percent) changes.wound(target, damageOf(this.#chance, side, target, percent), buffRows.chase, source, skill.id);
      if (!target.isDown) this.#useSkill(side, skill, changes, source);
    }
  }

  /** Everything that a skill does besides its blows. */
  #useSkill(side: Side, skill: Skill, changes: Changes, source: Source): void {
    const target = this.#otherThan(side);
    for (const { word, amount, times } of skill.deeds) {
      if (word === 'heal' || (word === 'rescue' && side.health < 0.3 * side.maxHealth)) this.#heal(side, amount, changes, source, skill.id);
      if (word === 'rage' || word === 'steal_rage') changes.fillRage(side, amount, source, skill.id);
      if (word === 'steal_rage' || word === 'down_rage') changes.fillRage(target, -amount, source, skill.id);
      if (word === 'cleanse') this.#takeOff(side, staysOnOtherSide, changes);
      if (word === 'dispel') this.#takeOff(target, staysOnOwnSide, changes);
      if ((word === 'stun' || word === 'confuse') && this.#chance.happens(amount - target.value(ENTITIATTR.RESISTANCE_VERTIGO))) {
        this.#stun(target, times, this.#stunRow(skill), changes, source, word);
      }
    }
    this.#leave(side, side, skill, staysOnOwnSide, changes, source);
    this.#leave(side, target, skill, staysOnOtherSide, changes, source);
    const absorbed = amountOf(skill, 'absorb');
    if (absorbed) side.armour = Math.round((side.maxHealth * absorbed) / 100);
  }

  /** Leaves a buff with the lasting deeds of a skill on one side. */
  #leave(side: Side, carrier: Side, skill: Skill, isMeant: (deed: Deed) => boolean, changes: Changes, source: Source): void {
    const deeds = skill.deeds.filter(isMeant);
    const times = Math.max(...deeds.map(deed => deed.times));
    if (!deeds.length || !skill.buff) return;
    const until = this.#rounds.length + times;
    changes.add(carrier, { row: skill.buff, type: this.#typeOf(skill.buff), deeds, until, skillId: skill.id, source, attack: side.attack });
  }

  /** Ice and dreams stun too, and show it in their own way. */
  #stunRow({ buff }: Skill): number {
    return stuns.includes(this.#typeOf(buff)) ? buff : buffRows.stun;
  }

  #stun(target: Side, turns: number, row: number, changes: Changes, source: Source, word: 'stun' | 'confuse' = 'stun'): void {
    if (target.isAlert || target.isDown || target.turnsToLose > 0) return;
    target.turnsToLose = turns;
    const deeds = [{ word, attribute: 0, amount: 100, times: turns }];
    changes.add(target, { row, type: this.#typeOf(row), deeds, until: mostRounds, skillId: 0, source, attack: 0 });
  }

  #takeOff(carrier: Side, isMeant: (deed: Deed) => boolean, changes: Changes): void {
    const found = [...carrier.carried.values()].find(({ deeds }) => deeds.some(isMeant));
    if (found) changes.remove(carrier, found);
  }

  #heal(side: Side, percent: number, changes: Changes, source: Source, skillId = 0): void {
    if (!side.isDown) changes.heal(side, healingOf(side, this.#otherThan(side), percent), source, skillId);
  }

  /** Some get up again. */
  #standUp(side: Side, changes: Changes): void {
    if (!side.isDown) return;
    const promise = [...side.carried.values()].find(({ deeds }) => deeds.some(({ word }) => word === 'revive'));
    if (!promise || !this.#chance.happens(side.sum('revive'))) return;
    const health = side.sum('revive_health');
    changes.remove(side, promise);
    changes.heal(side, (side.maxHealth * health) / 100, mainFigure(side), 0, buffRows.revive);
  }

  #happens(side: Side, target: Side, attribute: number, scale = 1, more = 0): boolean {
    return happens(this.#chance, side, target, attribute, scale, more);
  }

  #typeOf(row: number): number {
    return Number(this.#tables.find('Skill.buff', 'id', row)?.type ?? 0);
  }

  #newChanges(): Changes {
    return new Changes(row => this.#typeOf(row));
  }

  /** Begins an action in the report, with the values as they are now. */
  #record(side: Side, source: Source, skillId: number, changes: Partial<BattleAction['skillData']>): BattleAction {
    const target = this.#otherThan(side);
    const none = { beforeAddBuff: [], beforeHitBuff: [], beforeRemoveBuff: [], afterAddBuff: [], afterHitBuff: [], afterRemoveBuff: [] };
    const action: BattleAction = {
      critital: false,
      targetCounter: false,
      targetMiss: false,
      cooperateAttack: false,
      comboCnt: 0,
      addAnger: side.rage,
      endAnger: side.rage,
      targetAddHP: '0',
      targetEndHP: String(target.health),
      targetEndMaxHP: String(target.maxHealth),
      targetAddAnger: target.rage,
      targetEndAnger: target.rage,
      skillData: { skillId, triggerInfo: trigger(source, target), multiple: 0, ...none, ...changes },
      repMonsterArr: [],
    };
    this.#actions.push(action);
    return action;
  }

  /** The values after the blow. Rage was noted before it, and becomes what it has changed by. */
  #writeValues(action: BattleAction, side: Side, target: Side): void {
    action.addAnger = side.rage - action.addAnger;
    action.endAnger = side.rage;
    action.targetEndHP = String(target.health);
    action.targetAddAnger = target.rage - action.targetAddAnger;
    action.targetEndAnger = target.rage;
  }
}

export const fight = (tables: Tables, chance: Chance, attacker: Fighter, defender: Fighter): BattleResult =>
  new Battle(tables, chance, attacker, defender).play();

/**
 * A battle after which both go on with what they have left. Whoever is attacked keeps the wounds that he came with: what he has healed
 * beyond them is gone with the battle.
 */
export const fightOn = (tables: Tables, chance: Chance, attacker: Fighter, defender: Fighter) => {
  const battle = new Battle(tables, chance, attacker, defender);
  const battleResult = battle.play();
  const { left } = battle;
  return { battleResult, left: { ...left, defender: Math.min(left.defender, defender.health ?? left.defender) } };
};

/** A battle against several, one after the other: whoever waits steps in when the one before him has fallen. */
export const fightOff = (tables: Tables, chance: Chance, attacker: Fighter, defender: Fighter, waiting: readonly Fighter[]) => {
  const battle = new Battle(tables, chance, attacker, defender, waiting);
  return { battleResult: battle.play(), ...battle.harvest, left: battle.left };
};
