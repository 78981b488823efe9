/*
 * Plays one action of a battle report on the field, from the approach to the way home.
 * playActionStart leads to doAnimationAttack, whose events set off bullet, fall and hit in turn
 * until doSkillDamage writes the report's values into the fighters; a stage without an effect is
 * passed over at once. The end of the blow and the reaction to the damage may come in either
 * order, so doAnimationHitComplete counts both before it applies the later buffs. Then the strike
 * asks BattleRounds for the next action; with a Join, two strikes overlap and share one countdown
 * for that.
 */
import type { BattleAction } from '#generated/messages';
import { after, random } from '../../foundation/helpers';
import type { Point } from '../../kit/GObject';
import { LocaleData } from '../../state/LocaleData';
import { SKILL_SHOWTYPE } from '../../vocabulary/constants/battle';
import { SPINE_ANI_NAME, SPINE_ENV_NAME } from '../../vocabulary/constants/resources';
import { BodyPointType } from '../../vocabulary/enums';
import type { BattleObject } from './BattleObject';
import type { BattleRounds } from './BattleRounds';
import { bulletOf, effectOf, effectsOf, type Presentation, presentationOf, testedShow } from './effects';
import { DamageTextType } from './FlyingTexts';

/** Two actions that run side by side. The battle goes on after the second one when both are through. */
export interface Join {
  /**
   * Starts at 2 and falls by one when either actor is through with its way home; whoever brings it
   * to 0 moves the battle on.
   */
  cooperateCount: number;
  /**
   * Entered by the constructor of the strike that receives the join, because the first strike
   * makes the join before its partner exists.
   */
  second: BattleStrike | undefined;
}

/** How far in front of its target a fighter strikes, and how much further each one on a mount keeps away. */
const reach = 235;
const mountLength = 66;
/**
 * Seconds for the way of a figure that has no move or back_up animation to take the time from.
 */
const shortWalk = 0.2;

/** One action of a report, from its announcement until the next one may begin. */
export class BattleStrike {
  readonly #rounds: BattleRounds;
  readonly #action: BattleAction;
  readonly #roundIdx: number;
  readonly #actionIdx: number;
  readonly #before: BattleAction | undefined;
  /** Whether another one follows in this round, which can run beside it. */
  readonly #hasPartner: boolean;
  /** How many blows of the same combo came right before. */
  readonly #currComboNum: number;
  /** Nobody, when the action only changes buffs. */
  readonly #actor: BattleObject | undefined;
  readonly #target: BattleObject | undefined;
  readonly #effectShow: Presentation | undefined;
  /**
   * Handed to the constructor for the second of two strikes, or made in doSkillDamage by the
   * first. Unset, the strike goes on alone.
   */
  #syncObj: Join | undefined;
  /** Awaited: the end of the blow, and its damage. */
  #hitCompleteCount = 2;
  #isThrown = false;

  constructor(rounds: BattleRounds, actions: readonly BattleAction[], action: BattleAction, roundIdx: number, join: Join | undefined) {
    // Found by identity, so the action has to be the very object that lies in this array, as
    // BattleRounds passes it.
    const index = actions.indexOf(action);
    const earlier = actions.slice(0, index);
    this.#rounds = rounds;
    this.#action = action;
    this.#roundIdx = roundIdx;
    this.#actionIdx = index + 1;
    this.#before = earlier.at(-1);
    this.#hasPartner = action.cooperateAttack && index + 1 < actions.length;
    // Counts back to the last action without a combo: for an earlier comboCnt of 0, 2, 1 it is 3 -
    // 1 - 0 = 2. With nothing earlier it is 0 - 1 + 1 = 0, and if none of them is 0, all count.
    this.#currComboNum = earlier.length - 1 - earlier.findLastIndex(({ comboCnt }) => comboCnt === 0);
    this.#syncObj = join;
    if (join) join.second ??= this;
    const { skillId, triggerInfo } = action.skillData;
    const actor = rounds.actorOf(triggerInfo);
    const target = rounds.field.getBattleObject(triggerInfo.targetID);
    // Actor and target are set together or not at all, so a missing one later means that there is
    // no blow to play, only buffs.
    if (skillId === 0 || !actor || !target) return;
    this.#actor = actor;
    this.#target = target;
    this.#effectShow = this.#presentation(actor);
  }

  playActionStart(): void {
    const [actor, target] = [this.#actor, this.#target];
    if (!actor || !target) {
      // No blow and no damage will report here, so the single call below has to be enough to reach
      // zero.
      this.#hitCompleteCount = 1;
      this.doAnimationHitComplete();
      return;
    }
    const strike = (): void => {
      this.#announce(actor);
      if (actor.isElite()) this.#shout(actor, target);
      else this.doAnimationAttack(actor, target);
    };
    const isNear = this.#effectShow?.type === SKILL_SHOWTYPE.ACTION && !actor.isElite();
    // In a combo the striker already stands in front, and after a close blow the counter is struck
    // on the spot; only from home is there a way to walk.
    if (isNear && actor.isSourcePosition() && target.isSourcePosition()) this.#approach(actor, target, strike);
    else strike();
  }

  /** Retainers show what lies in the skill; everybody else at least the first presentation of all. */
  #presentation(actor: BattleObject): Presentation | undefined {
    const { skillId } = this.#action.skillData;
    const { testResShow } = this.#rounds.field;
    if (actor.isElite()) return LocaleData.getSkillEffectShow(LocaleData.getSkillProto(skillId)?.effectShow);
    if (testResShow?.type && actor.isEntity() && actor.isTestSpineSide()) return testedShow(testResShow);
    return presentationOf(skillId);
  }

  #announce(actor: BattleObject): void {
    const { field } = this.#rounds;
    const name = LocaleData.getSkillProto(this.#action.skillData.skillId)?.name_img ?? '';
    // The flags lie on the action before: there it is said that its target strikes back or that a
    // helper joins, and this action is the one that does so.
    if (this.#before?.targetCounter) field.showDamageText(actor, DamageTextType.TFanJi);
    if (this.#before?.cooperateAttack) field.showDamageText(actor, DamageTextType.TXieTong);
    if (this.#currComboNum > 0) field.showDamageText(actor, DamageTextType.TLianJi);
    if (name.length > 1) field.showDamageText(actor, DamageTextType.Skill, name);
  }

  #shout(actor: BattleObject, target: BattleObject): void {
    const { name = '' } = LocaleData.getSkillProto(this.#action.skillData.skillId) ?? {};
    // Its two callbacks stand for the two things that are counted: the first leads on to the
    // damage, the second reports the end of the blow.
    this.#rounds.field.doEliteAttack(
      actor,
      name,
      () => this.doAnimationFall(actor, target),
      () => this.doAnimationHitComplete(),
    );
  }

  #approach(actor: BattleObject, target: BattleObject, then: () => void): void {
    // Marked as away before the first step; #doAnimationBack goes by this mark to tell whether
    // there is a way home.
    actor.setIsSourcePosition(false);
    const home = target.getSourcePosition();
    // With both on foot this is 235, with one rider 301, with two 367.
    const distance = reach + mountLength * [actor, target].filter(figure => figure.isRiding()).length;
    // A hair nearer to the eye, so that the one who strikes is seen whole.
    const goal = { x: home.x + (target.isLeftSide() ? distance : -distance), y: home.y + 1 };
    if (!actor.hasAnimation(SPINE_ANI_NAME.move)) {
      this.#walk(actor, goal, 0, shortWalk, then);
      return;
    }
    // The figure moves only between two events of its animation: with events at 0.2 and 0.6 it
    // waits for 0.2 seconds and walks for 0.4. A missing event is replaced by the start or the end
    // of the animation.
    const { allTime, envTime: begin = 0 } = actor.getAnimationEventTime(SPINE_ANI_NAME.move, SPINE_ENV_NAME.move_begin);
    const { envTime: end = allTime } = actor.getAnimationEventTime(SPINE_ANI_NAME.move, SPINE_ENV_NAME.move_end);
    const both = after(2, then);
    this.#walk(actor, goal, begin, end - begin, both);
    actor.playAnimation(SPINE_ANI_NAME.move, false, { completeCall: both, isBreakCallComplete: true });
  }

  #walk({ displayObj }: BattleObject, { x, y }: Point, delay: number, seconds: number, then: () => void): void {
    const { field } = this.#rounds;
    // Nothing can be moved without a display object, but the callback still has to come, or the
    // battle would stop here.
    if (!displayObj) {
      then();
      return;
    }
    const steps = field.getGTween(displayObj).delay(delay).to(seconds, { x, y });
    steps.call(() => {
      field.sortBattleObjects();
      then();
    });
    field.run(steps);
  }

  doAnimationAttack(actor: BattleObject, target: BattleObject): void {
    const { attack_ani = '', attack_with } = this.#effectShow ?? {};
    const variants = attack_ani.split('|');
    // Several animations may be given, parted by '|', and one of them is picked at random for each
    // blow.
    const plain = variants[random(0, variants.length - 1)] ?? attack_ani;
    const name = this.#currComboNum > 0 ? actor.getAnimationLanName(plain, this.#currComboNum) : plain;
    // Keeps the end to one call per blow. If completeCall ran it again after attack_lan, the count
    // in doAnimationHitComplete could reach zero before the damage.
    let isFollowed = false;
    const end = (): void => {
      // A blow that told of no hit, or that goes over into the next one before it, hits now.
      this.#throw(actor, target);
      actor.stand();
      this.doAnimationHitComplete();
    };
    actor.playAnimation(name, false, {
      eventCall: event => {
        if (event === SPINE_ENV_NAME.attack_hit) this.#throw(actor, target);
        else if (event === SPINE_ENV_NAME.attack_atk) this.#graze(target);
        else if (event === SPINE_ENV_NAME.attack_lan && this.#action.comboCnt && !isFollowed) {
          isFollowed = true;
          actor.displayObj?._partner.callLater(end);
        }
      },
      completeCall: () => {
        if (!isFollowed) end();
      },
      // Whoever strikes together with a helper may fall before the blow is over.
      isBreakCallComplete: true,
    });
    for (const { spine, point } of effectsOf(attack_with)) {
      const { x, y } = actor.getSkeAniBoneInContentPos(point);
      this.#rounds.field.addSpineEffect(spine, false, actor.isLeftSide()).setPosition(x, y);
    }
  }

  /** However often an animation tells of its hit, only one follows. */
  #throw(actor: BattleObject, target: BattleObject): void {
    // The end of the blow throws as well, often after attack_hit has done so; without this mark
    // the damage would be played twice.
    if (this.#isThrown) return;
    this.#isThrown = true;
    this.doAnimationBullet(actor, target);
  }

  /** A first touch, without damage yet. Whom nothing will hurt does not feel it. */
  #graze(target: BattleObject): void {
    // A positive targetAddHP is a loss of health, here as in doSkillDamage.
    if (Number(this.#action.targetAddHP) > 0) {
      this.#rounds.field.shows.recoil(target);
      target.hurt();
    }
    this.doAnimationHit(target);
  }

  doAnimationBullet(actor: BattleObject, target: BattleObject): void {
    const { field } = this.#rounds;
    const bullet = bulletOf(this.#effectShow?.bullet_file);
    const land = (): void => this.doAnimationFall(actor, target);
    if (!bullet) {
      land();
      return;
    }
    const start = actor.getSkeAniBoneInContentPos(bullet.from);
    const end = target.getSkeAniBoneInContentPos(bullet.to);
    // Without a body point to aim at, the bullet flies level: it takes x from the target and keeps
    // the height of its start.
    const goal = bullet.to === BodyPointType.none ? { x: end.x, y: start.y } : end;
    const loader = field.addSpineEffect(bullet.spine, true, actor.isLeftSide());
    loader.setPosition(start.x, start.y);
    // The longer the way, the longer the flight: 300 across and 400 down make 500, which at a
    // speed of 1000 takes 0.5 seconds.
    const seconds = Math.hypot(goal.x - start.x, goal.y - start.y) / bullet.speed;
    const flight = field.getGTween(loader).to(seconds, { x: goal.x, y: goal.y });
    flight.call(() => {
      field.removeEffect(loader);
      land();
    });
    field.run(flight);
  }

  doAnimationFall(actor: BattleObject, target: BattleObject): void {
    const hit = (): void => this.doAnimationHit(target, () => this.doSkillDamage(actor, target));
    const fall = effectOf(this.#effectShow?.fall_file);
    if (!fall) {
      hit();
      return;
    }
    // From here the effect sets the time: the damage waits until it reports attack_hit.
    this.#effectOn(target, fall.spine, fall.point, event => {
      if (event === SPINE_ENV_NAME.attack_hit) hit();
      else if (event === SPINE_ENV_NAME.attack_atk) this.#graze(target);
    });
  }

  doAnimationHit(target: BattleObject, damage?: () => void): void {
    const burst = effectOf(this.#effectShow?.hit_file);
    // Without a burst the damage comes at once, otherwise with the burst's own hit event. #graze
    // passes no damage, so for it the burst is mere show.
    if (!burst) damage?.();
    else
      this.#effectOn(target, burst.spine, burst.point, event => {
        if (event === SPINE_ENV_NAME.attack_hit) damage?.();
      });
  }

  #effectOn(target: BattleObject, spine: string, point: string, onEvent: (event: string) => void): void {
    const { x, y } = target.getSkeAniBoneInContentPos(point);
    this.#rounds.field.addSpineEffect(spine, false, !target.isLeftSide(), onEvent).setPosition(x, y);
  }

  doSkillDamage(actor: BattleObject, target: BattleObject): void {
    const { field } = this.#rounds;
    const action = this.#action;
    const isDamaged = Number(action.targetAddHP) > 0;
    // The report's final values are set as they stand, not added up, so the display cannot drift.
    // This comes first because the force of the blow and #react both ask getCurrHP whether the
    // target has fallen.
    actor.setCurrAnger(action.endAnger);
    target.setCurrHP(action.targetEndHP, action.targetEndMaxHP);
    target.setCurrAnger(action.targetEndAnger);
    if (action.targetMiss) {
      field.showDamageText(target, DamageTextType.TShanBi);
      field.shows.dodge(target);
    } else if (isDamaged) {
      field.showDamageText(target, DamageTextType.Damage, action.targetAddHP, action.critital);
      field.shows.blow(target, action.critital || target.getCurrHP() <= 0);
    }
    this.#bleed(actor);
    if (this.#hasPartner) {
      // Has to be in place before the next two calls, since #react may complete the strike at
      // once, and doAnimationHitComplete then looks here. The partner thus starts with this
      // damage, not after the blow.
      this.#syncObj = { cooperateCount: 2, second: undefined };
      this.#rounds.playAction(this.#roundIdx, this.#actionIdx + 1, this.#syncObj);
    }
    this.#react(actor, target, isDamaged);
  }

  /** What the skill gives to or takes from the main figure of the acting side. */
  #bleed(actor: BattleObject): void {
    const { field } = this.#rounds;
    const { triggerInfo, addBloodInfo, petAddBloodInfo, costBloodInfo } = this.#action.skillData;
    const main = field.getBattleObject(triggerInfo.entityID);
    if (!main) return;
    if (addBloodInfo) field.showDamageText(actor, DamageTextType.TXiXue);
    // Each entry that is present overwrites the health with its own final value, so the last one
    // stands and the order of this list matters.
    for (const [blood, type] of [
      [addBloodInfo, DamageTextType.Cure],
      [petAddBloodInfo, DamageTextType.Cure],
      [costBloodInfo, DamageTextType.Damage],
    ] as const) {
      if (!blood) continue;
      main.setCurrHP(blood.final);
      field.showDamageText(main, type, blood.value);
    }
  }

  /** Whoever acts next must be done with reeling first; nobody else holds up the battle. */
  #react(actor: BattleObject, target: BattleObject, isDamaged: boolean): void {
    const isNext = this.#rounds.getNextActionBattleObject(this.#roundIdx, this.#actionIdx + 1) === target;
    const isAtHome = actor.isSourcePosition() && target.isSourcePosition();
    // If the target acts next but somebody still has to walk home, the reeling is not waited for
    // here; a counter has no such walk before it.
    const isAwaited = isNext && (this.#action.targetCounter || isAtHome);
    const complete = (): void => this.doAnimationHitComplete();
    if (!isAwaited) {
      if (target.getCurrHP() <= 0) target.tryPlayDiedAnimation();
      else if (isDamaged) target.hurt();
      complete();
    } else if (target.getCurrHP() <= 0) target.tryPlayDiedAnimation(complete);
    else if (isDamaged) target.hurt(complete);
    else complete();
  }

  doAnimationHitComplete(): void {
    // The two reports may come in either order: 2 becomes 1 and returns, 1 becomes 0 and passes.
    if (--this.#hitCompleteCount !== 0) return;
    const { afterAddBuff, afterHitBuff, afterRemoveBuff } = this.#action.skillData;
    this.#rounds.handlerDoBuffDatas({ added: afterAddBuff, hits: afterHitBuff, removed: afterRemoveBuff });
    this.#rounds.replaceModel(this.#action.repMonsterArr);
    this.#rounds.field.tryPlayAllDiedAnimation(() => {
      const join = this.#syncObj;
      if (!join) this.#goOn();
      else
        this.#doAnimationBack(this.#actor, () => {
          // If actions 3 and 4 are joined, the strike of 4 goes on to 5, whichever of them ends
          // last; from the first strike, 4 would be played again.
          if (--join.cooperateCount === 0) (join.second ?? this).#goOn();
        });
    });
  }

  /** A counter is struck where they stand, a combo goes on from the spot; everybody else walks home first. */
  #goOn(): void {
    const next = (): void => this.#rounds.playAction(this.#roundIdx, this.#actionIdx + 1);
    if (!this.#target || this.#action.targetCounter || this.#action.comboCnt) {
      next();
      return;
    }
    // Whoever is already home, such as an actor that has walked back for a join, counts as arrived
    // at once.
    const both = after(2, next);
    this.#doAnimationBack(this.#actor, both);
    this.#doAnimationBack(this.#target, both);
  }

  /** A fallen main figure stays where it fell. */
  #doAnimationBack(figure: BattleObject | undefined, then: () => void): void {
    if (!figure || figure.isSourcePosition() || (figure.isEntity() && figure.getCurrHP() <= 0)) {
      then();
      return;
    }
    // Set as the walk begins, so that another call meanwhile passes straight through instead of
    // starting a second walk.
    figure.setIsSourcePosition(true);
    const home = figure.getSourcePosition();
    if (!figure.hasAnimation(SPINE_ANI_NAME.back_up)) {
      figure.stand();
      this.#walk(figure, home, 0, shortWalk, then);
      return;
    }
    const both = after(2, then);
    this.#walk(figure, home, 0, figure.getAnimationEventTime(SPINE_ANI_NAME.back_up).allTime, both);
    figure.playAnimation(SPINE_ANI_NAME.back_up, false, {
      completeCall: () => {
        figure.stand();
        both();
      },
      isBreakCallComplete: true,
    });
  }
}
