import type { BattleAction, BattleResult, BattleRound } from '#generated/messages';
import { ENTITIATTR } from '../../src/vocabulary/constants/battle';
import type { Chance } from '../core/chance';
import type { Tables } from '../core/tables';
import { buffRows, Changes, mainFigure, type Source, trigger } from './changes';
import type { Fighter, Helper } from './fighter';
import { fullRage, Side } from './side';
import { type Deed, type Skill, skillOf, staysOnOtherSide, staysOnOwnSide } from './skills';

/** Who has not won by then has lost. */
const mostRounds = 15;
/** One attack strikes again so often at most, each time less likely. */
const mostStrikes = 4;
const comboFades = 0.6;
/** No chance is surer than this, whatever somebody wears. */
const surest = 75;
/** Everybody hits hard now and then, and slips away from a blow. */
const natural: ReadonlyMap<number, number> = new Map<number, number>([
  [ENTITIATTR.CHANCE_CRITICAL, 10],
  [ENTITIATTR.CHANCE_MISS, 5],
]);

/** Helpers take turns: a retainer every third round, a pet too. */
const restOfHelpers = 3;

/** Ways to strike: what raises the damage, what lowers it, and what may make it strike again. */
const ways = {
  strike: { enhance: 0, weaken: 0, combo: ENTITIATTR.CHANCE_COMBO },
  art: { enhance: ENTITIATTR.ENHANCE_MAGIC, weaken: ENTITIATTR.WEAKNESS_MAGIC, combo: ENTITIATTR.CHANGE_MAGIC_COMBO },
  pet: { enhance: ENTITIATTR.ENHANCE_SPIRIT_PET, weaken: ENTITIATTR.WEAKNESS_SPIRIT_PET, combo: 0 },
  retainer: { enhance: 0, weaken: 0, combo: 0 },
} as const;
type Way = keyof typeof ways;

const resistanceTo: ReadonlyMap<number, number> = new Map<number, number>([
  [ENTITIATTR.CHANCE_COMBO, ENTITIATTR.RESISTANCE_COMBO],
  [ENTITIATTR.CHANCE_COUNTER, ENTITIATTR.RESISTANCE_COUNTER],
  [ENTITIATTR.CHANCE_CRITICAL, ENTITIATTR.RESISTANCE_CRITICAL],
  [ENTITIATTR.CHANCE_MISS, ENTITIATTR.RESISTANCE_MISS],
  [ENTITIATTR.CHANGE_VAMPIRE, ENTITIATTR.RESISTANCE_VAMPIRE],
  [ENTITIATTR.CHANCE_VERTIGO, ENTITIATTR.RESISTANCE_VERTIGO],
  [ENTITIATTR.CHANGE_MAGIC_COMBO, ENTITIATTR.RESISTANCE_MAGIC_COMBO],
]);

const amountOf = ({ deeds }: Skill, word: Deed['word']): number => deeds.find(deed => deed.word === word)?.amount ?? 0;

/** Damage of a skill in percent of attack, all blows together; each may be so much stronger than the one before. */
const percentOf = ({ deeds }: Skill, rising: number): number =>
  deeds.reduce((sum, { word, amount, times }) => {
    if (word === 'hit') return sum + amount;
    return word === 'blows' ? sum + amount * (times + (rising / 100) * ((times * (times - 1)) / 2)) : sum;
  }, 0);

const strikes = ({ deeds }: Skill): boolean => deeds.some(({ word }) => word === 'hit' || word === 'blows');

/** Plays a battle out and writes the report that the client plays back. */
class Battle {
  readonly #tables: Tables;
  readonly #chance: Chance;
  readonly #attacker: Side;
  readonly #defender: Side;
  readonly #rounds: BattleRound[] = [];
  readonly #log: string[] = [];
  readonly #rage: { readonly striking: number; readonly struck: number };

  constructor(tables: Tables, chance: Chance, attacker: Fighter, defender: Fighter) {
    const { battleAckAnger, battleUnderAckAnger } = tables.settings('Character');
    this.#rage = { striking: Number(battleAckAnger), struck: Number(battleUnderAckAnger) };
    this.#tables = tables;
    this.#chance = chance;
    this.#attacker = new Side(1, attacker);
    this.#defender = new Side(2, defender);
  }

  play(): BattleResult {
    while (!this.#isOver && this.#rounds.length < mostRounds) this.#playRound();
    return {
      roundAll: this.#rounds.length,
      isWin: this.#defender.isDown && !this.#attacker.isDown,
      entityAttack: this.#attacker.entity,
      entityDefence: this.#defender.entity,
      roundInfoArr: this.#rounds,
      roundInfoStr: this.#log.join('\n'),
    };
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
      repMonsterArr: [],
      targetEndHP: '',
      targetEndMaxHP: '',
      targetEndAnger: 0,
    });
    const sides = [this.#attacker, this.#defender];
    for (const side of sides) this.#endBuffs(side, changes);
    for (const side of sides) this.#feelBuffs(side, changes);
    const isSlower = this.#attacker.agility < this.#defender.agility;
    for (const side of isSlower ? sides.reverse() : sides) if (!this.#isOver) this.#playTurn(side);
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
    const pet = now % restOfHelpers === 0 ? side.fighter.pets[(now / restOfHelpers) % side.fighter.pets.length] : undefined;
    if (pet && !this.#isOver) this.#petActs(side, pet);
    const retainer = side.fighter.retainers[now % restOfHelpers];
    if (retainer && !this.#isOver) this.#retainerActs(side, retainer);
  }

  /** Who is stunned stands still for a turn, or strikes himself when confused. */
  #losesTurn(side: Side): boolean {
    const stun = [...side.carried.values()].find(({ deeds }) => deeds.some(({ word }) => word === 'stun' || word === 'confuse'));
    side.isAlert = stun !== undefined;
    if (!stun) return false;
    const changes = this.#newChanges();
    const isConfused = stun.deeds.some(({ word }) => word === 'confuse');
    if (isConfused) changes.wound(side, this.#damage(side, side, 100), buffRows.wound, mainFigure(side));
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
    const isStunned = [...target.carried.values()].some(({ deeds }) => deeds.some(({ word }) => word === 'stun'));
    const last = this.#actions.at(-1);
    if (!last || isStunned || !this.#happens(target, side, ENTITIATTR.CHANCE_COUNTER)) return;
    last.targetCounter = true;
    this.#strike(target, skillOf(this.#tables, target.fighter.strike), 'strike', mainFigure(target), target.sum('riposte'));
  }

  #petActs(side: Side, { protoID, pos, skill }: Helper): void {
    const before = this.#actions.at(-1);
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
    const isMain = way === 'strike' || way === 'art';
    action.targetMiss = isMain && strikes(skill) && this.#happens(target, side, ENTITIATTR.CHANCE_MISS, 1, target.sum('blind'));
    if (strikes(skill) && !action.targetMiss) this.#land(side, skill, way, action, more);
    if (way === 'strike') side.gainRage(this.#rage.striking);
    if (way === 'art') side.gainRage(-fullRage);
    this.#writeValues(action, side, target);
    if (action.targetMiss) {
      const riposte = target.sum('riposte');
      if (riposte) changes.wound(side, this.#damage(target, side, riposte), buffRows.thrownBack, mainFigure(target));
    } else {
      const reflected = target.sum('reflect');
      if (reflected && Number(action.targetAddHP)) {
        changes.wound(side, (Number(action.targetAddHP) * reflected) / 100, buffRows.thrownBack, mainFigure(target));
      }
      if (!target.isDown) this.#useSkill(side, skill, changes, teller);
      if (isMain && !target.isDown && this.#happens(side, target, ENTITIATTR.CHANCE_VERTIGO))
        this.#stun(target, 1, buffRows.stun, changes, teller);
    }
    this.#useArts(side, way, changes, teller);
    for (const fallen of [target, side]) this.#standUp(fallen, changes);
    return action;
  }

  /** The blow arrives: health, armour, life steal. */
  #land(side: Side, skill: Skill, way: Way, action: BattleAction, more: number): void {
    const target = this.#otherThan(side);
    const isMain = way === 'strike' || way === 'art';
    const sure = amountOf(skill, 'critical');
    action.critital = isMain ? this.#happens(side, target, ENTITIATTR.CHANCE_CRITICAL, 1, sure) : this.#chance.happens(sure);
    const { enhance, weaken } = ways[way];
    const own = side.health / side.maxHealth;
    const theirs = target.health / target.maxHealth;
    const raised = [
      1 + (amountOf(skill, 'desperate') * (1 - own) + amountOf(skill, 'finish') * (1 - theirs)) / 100,
      enhance ? 1 + Math.max(-80, side.value(enhance) - target.value(weaken)) / 100 : 1,
      action.critital ? this.#criticalOf(side, target, amountOf(skill, 'critical_damage')) : 1,
    ];
    const percent = percentOf(skill, amountOf(skill, 'rising')) + more;
    const damage = this.#damage(
      side,
      target,
      raised.reduce((product, factor) => product * factor, percent),
      amountOf(skill, 'pierce'),
    );
    const absorbed = Math.min(target.armour, damage);
    target.armour -= absorbed;
    const lost = Math.min(target.health, damage - absorbed);
    target.health -= lost;
    target.gainRage(this.#rage.struck);
    action.targetAddHP = String(damage - absorbed);
    this.#log.push(`${side.fighter.name} → ${target.fighter.name} -${damage - absorbed}${action.critital ? '（暴击）' : ''}`);

    const steal = isMain ? Math.max(0, side.value(ENTITIATTR.CHANGE_VAMPIRE) - target.value(ENTITIATTR.RESISTANCE_VAMPIRE)) : 0;
    const drained = Math.round((lost * (steal + amountOf(skill, 'drain'))) / 100);
    if (!drained || side.isDown) return;
    side.health = Math.min(side.maxHealth, side.health + drained);
    const blood = { value: String(drained), final: String(side.health) };
    if (way === 'pet') action.skillData.petAddBloodInfo = blood;
    else action.skillData.addBloodInfo = blood;
  }

  #criticalOf(side: Side, target: Side, more: number): number {
    return 1.5 + Math.max(-40, more + side.value(ENTITIATTR.ENHANCE_CIRTIAL) - target.value(ENTITIATTR.WEAKNESS_CIRTIAL)) / 100;
  }

  /** Equals need about eight rounds. */
  #damage(side: Side, target: Side, percent: number, pierce = 0): number {
    const defense = target.defense * (1 - Math.min(100, pierce) / 100);
    const final = side.value(ENTITIATTR.FINAL_ADD_DAMADE) - target.value(ENTITIATTR.FINAL_REDUCE_DAMADE);
    const taken = (1 + Math.max(-80, final) / 100) * (1 + target.sum('weak') / 100) * (1 - Math.min(80, target.sum('shield')) / 100);
    const luck = 0.8 + 0.4 * this.#chance.next();
    const blow = (1.5 * side.attack ** 2) / (side.attack + defense);
    return Math.max(1, Math.round(blow * (percent / 100) * taken * luck));
  }

  /** Arts join the attacks of the main figure, or those of the pet. */
  #useArts(side: Side, way: Way, changes: Changes, source: Source): void {
    const type = way === 'strike' ? 2 : way === 'pet' ? 3 : 0;
    for (const { type: own, skill } of side.fighter.arts) {
      if (own !== type || this.#isOver || !this.#chance.happens(amountOf(skill, 'chance') || 100)) continue;
      const percent = amountOf(skill, 'hit');
      const target = this.#otherThan(side);
      if (percent) changes.wound(target, this.#damage(side, target, percent), buffRows.chase, source, skill.id);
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
        this.#stun(target, times, skill.buff, changes, source, word);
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
    if (side.isDown) return;
    const factor =
      1 + Math.max(-80, side.value(ENTITIATTR.ENHANCE_HEALING) - this.#otherThan(side).value(ENTITIATTR.WEAKNESS_HEALING)) / 100;
    changes.heal(side, (side.maxHealth * percent * factor) / 100, source, skillId);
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

  /** Whether something happens by an attribute of `side` that `target` may resist. */
  #happens(side: Side, target: Side, attribute: number, factor = 1, more = 0): boolean {
    if (!attribute) return false;
    const chance = Math.max(0, side.value(attribute) - target.value(ENTITIATTR.IGNORE_BATTLE_ATTR));
    const resistance = Math.max(0, target.value(resistanceTo.get(attribute) ?? 0) - side.value(ENTITIATTR.IGNORE_BATTLE_RESISTANCE));
    const percent = Math.max(0, chance - resistance) * factor + (natural.get(attribute) ?? 0) + more;
    return this.#chance.happens(more >= 100 ? 100 : Math.min(surest, percent));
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
