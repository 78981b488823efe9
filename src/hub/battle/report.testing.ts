// One battle in which everything happens that a report can tell, written by hand.
import type { BattleAction, BattleBuff, BattleEntity, BattleResult, BattleRound, BattleSkill, BattleTrigger } from '#generated/messages';
import { BattleBuffType } from './BattleBuffs';

/**
 * Builds a complete battle result as plain message data, without running any fight. Small builders
 * fill every field that a message requires, and their callers override only what matters to a
 * scene. Scenes written by hand come first, then rounds computed by formula, then a closing blow.
 * Damage and remaining health are separate literals that nothing reconciles, so changing one blow
 * means adjusting the health in the later ones.
 */
const [own, foe] = [1, 2];
/**
 * These fighters serve twice: as triggers through by(), and in the line-ups of recordedBattle, so
 * a changed id or position reaches both.
 */
const fox = { entityID: own, petProtoID: 11001, pos: 1 };
const owl = { entityID: own, petProtoID: 12004, pos: 2 };
const monkey = { entityID: foe, petProtoID: 12003, pos: 1 };
const novice = { entityID: own, eliteProtoID: 20007, pos: 3 };
const ferryman = { entityID: foe, eliteProtoID: 20010, pos: 1 };

/**
 * Without overrides the striker is the own main fighter. As who is spread last, by(fox, foe)
 * replaces the pet id and position and leaves eliteProtoID at 0.
 */
export const by = (who: Partial<BattleTrigger>, targetID: number): BattleTrigger => ({
  entityID: own,
  petProtoID: 0,
  eliteProtoID: 0,
  pos: 0,
  targetID,
  ...who,
});

/**
 * Starts at full health, since hp fills both the current and the maximum value.
 */
const entity = (entityID: number, hp: number, more: Partial<BattleEntity>): BattleEntity => ({
  entityID,
  protoID: 0,
  battleHP: `${hp}`,
  battleMaxHP: `${hp}`,
  battleAnger: 0,
  battleMaxAnger: 10000,
  character: 0,
  phase: 0,
  appearance: 0,
  mountType: 0,
  mountSkin: 0,
  petInfoArr: [],
  eliteInfoArr: [],
  ...more,
});

/**
 * Every action without buffs of its own shares these very arrays, so pushing into one would show
 * up in the others.
 */
const noBuffs = { beforeAddBuff: [], beforeHitBuff: [], beforeRemoveBuff: [], afterAddBuff: [], afterHitBuff: [], afterRemoveBuff: [] };

/**
 * The pair is the damage and the health left to the target, both turned into strings. Buffs belong
 * in skill, which is merged into skillData; a skillData inside more would replace the whole
 * object, trigger included.
 */
export const act = (
  skillId: number,
  triggerInfo: BattleTrigger,
  [harm, left]: readonly [number, number],
  more: Partial<BattleAction> = {},
  skill: Partial<BattleSkill> = {},
): BattleAction => ({
  critital: false,
  targetCounter: false,
  targetMiss: false,
  cooperateAttack: false,
  comboCnt: 0,
  addAnger: 0,
  endAnger: 3000,
  targetAddHP: `${harm}`,
  targetEndHP: `${left}`,
  targetEndMaxHP: '60000',
  targetAddAnger: 0,
  targetEndAnger: 2000,
  repMonsterArr: [],
  skillData: { skillId, triggerInfo, multiple: 0, ...noBuffs, ...skill },
  ...more,
});

/**
 * The targetEnd fields are filled only where repMonsterArr brings in a new opponent.
 */
export const round = (actionInfoArr: BattleAction[], more: Partial<BattleRound> = {}): BattleRound => ({
  actionInfoArr,
  startAddBuff: [],
  startHitBuff: [],
  startRemoveBuff: [],
  repMonsterArr: [],
  targetEndHP: '',
  targetEndMaxHP: '',
  targetEndAnger: 0,
  ...more,
});

export const buff = (
  bufID: number,
  triggerInfo: BattleTrigger,
  type: number,
  [value, final]: readonly [number, number] = [0, 0],
): BattleBuff => ({ triggerInfo, bufID, type, skillId: 0, value: `${value}`, final: `${final}` });

/**
 * Laid on with 0 as final, it later bites for 900: 27010 becomes 26110.
 */
const burning = (final: number) => buff(101, by({}, foe), BattleBuffType.type_damage_burn, [900, final]);

/**
 * Health carries on from round to round: 60000 less 3280 is 56720, and the fox's 1450 leaves
 * 55270. Actions with skill 0 carry 0 as health without anyone falling; the opponent still has
 * 24710 to lose afterwards.
 */
const rounds: readonly BattleRound[] = [
  // A blow that is countered, and a pet that joins in.
  round([
    act(1000002, by({}, foe), [3280, 56720], { targetCounter: true }),
    act(1000006, by({ entityID: foe }, own), [2100, 57900]),
    act(1100101, by(fox, foe), [1450, 55270]),
  ]),
  // A combo of three, the last blow critical.
  round([
    act(1000002, by({}, foe), [3100, 52170], { comboCnt: 1 }),
    act(1000002, by({}, foe), [2900, 49270], { comboCnt: 2 }),
    act(1000002, by({}, foe), [12860, 36410], { critital: true }),
    act(1000006, by({ entityID: foe }, own), [0, 57900], { targetMiss: true }),
  ]),
  // Two strike together; the opponent burns.
  round([
    act(1000002, by({}, foe), [3300, 33110], { cooperateAttack: true }),
    act(1200401, by(owl, foe), [1900, 31210]),
    act(1400101, by(fox, foe), [4200, 27010], {}, { afterAddBuff: [burning(0)] }),
  ]),
  // The fire bites, a retainer strikes, and life is stolen.
  round(
    [
      act(1600701, by(novice, foe), [2600, 23510]),
      act(1000006, by({ entityID: foe }, own), [4100, 53800], {}, { addBloodInfo: { value: '1200', final: '24710' } }),
      act(1200301, by(monkey, own), [1700, 52100]),
    ],
    { startHitBuff: [burning(26110)] },
  ),
  // Stunned, healed, out of breath: nobody strikes, buffs only.
  round([
    act(0, by({ entityID: foe }, foe), [0, 0], {}, { beforeAddBuff: [buff(103, by({}, foe), BattleBuffType.type_vertigo)] }),
    act(1300101, by(fox, own), [0, 52100], {}, { afterHitBuff: [buff(105, by(fox, own), BattleBuffType.type_restoreHP, [3200, 55300])] }),
    act(0, by({ entityID: foe }, foe), [0, 0], {}, { afterRemoveBuff: [buff(103, by({}, foe), BattleBuffType.type_vertigo)] }),
  ]),
  // The opponent falls, and another one steps in.
  round([act(1000002, by({}, foe), [24710, 0], { critital: true })]),
  round([act(1600101, by(ferryman, own), [1300, 54000]), act(1000003, by({}, foe), [5200, 54800])], {
    repMonsterArr: [2001002, 2001010],
    targetEndHP: '60000',
    targetEndMaxHP: '60000',
    targetEndAnger: 10000,
  }),
];

/** Fifteen rounds. The last blow fells the opponent. */
export const recordedBattle = (): BattleResult => {
  // Health follows from the round number, counted from 54800 and 54000. Index 1 leaves the
  // opponent 51800, then 51790 after the pet; index 7 leaves 33800, then 33790, which the closing
  // 33800 covers. Rounds 3 and 6 are countered, and odd ones bring the fox.
  const calm = (index: number) =>
    round([
      act(1000002, by({}, foe), [3000, 54800 - 3000 * index], { targetCounter: index % 3 === 0 }),
      act(1000006, by({ entityID: foe }, own), [1500, 54000 - 1500 * index]),
      act(1100101, by(index % 2 ? fox : owl, foe), [10, 54790 - 3000 * index]),
    ]);
  // roundAll is a literal and must match the list: 7 written, 7 calm and 1 final round. The
  // written rounds are the same objects in every result, so callers should copy before changing
  // them.
  return {
    roundAll: 15,
    isWin: true,
    entityAttack: entity(own, 60000, {
      character: 1,
      phase: 3,
      petInfoArr: [fox, owl].map(({ petProtoID, pos }) => ({ protoID: petProtoID, pos })),
      eliteInfoArr: [{ protoID: novice.eliteProtoID, pos: novice.pos, eliteLevel: 12 }],
    }),
    entityDefence: entity(foe, 60000, {
      protoID: 2001005,
      petInfoArr: [{ protoID: monkey.petProtoID, pos: monkey.pos }],
      eliteInfoArr: [{ protoID: ferryman.eliteProtoID, pos: ferryman.pos, eliteLevel: 5 }],
    }),
    roundInfoArr: [...rounds, ...[1, 2, 3, 4, 5, 6, 7].map(calm), round([act(1000002, by({}, foe), [33800, 0], { critital: true })])],
    roundInfoStr: '',
  };
};
