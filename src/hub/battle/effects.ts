/** How skills and buffs look, read from the columns of the skill table, where "0" means nothing. */
import type { BattleBuff, BattleResult } from '#generated/messages';
import type { Sections } from '#generated/tables';
import { LocaleData } from '../../state/LocaleData';
import { BodyPointType } from '../../vocabulary/enums';
import type { TestResShow } from './launch';

/** What plays at a place of a body. */
export interface Effect {
  readonly spine: string;
  readonly point: string;
}
export interface Bullet {
  readonly spine: string;
  readonly from: string;
  readonly to: string;
  /** Units a second. */
  readonly speed: number;
}

/** How an action is shown. */
export type Presentation = Pick<
  Sections['Skill.effect_show'],
  'type' | 'attack_ani' | 'attack_with' | 'bullet_file' | 'fall_file' | 'hit_file'
>;

const slowBullet = 100;
const isNamed = (column: string | undefined): column is string => (column?.length ?? 0) > 1;

export const effectOf = (column: string | undefined): Effect | undefined => {
  if (!isNamed(column)) return undefined;
  const [spine = '', point = BodyPointType.none] = column.split(',');
  return { spine, point };
};

export const effectsOf = (column: string | undefined): readonly Effect[] =>
  isNamed(column) ? column.split(';').flatMap(entry => effectOf(entry) ?? []) : [];

export const bulletOf = (column: string | undefined): Bullet | undefined => {
  if (!isNamed(column)) return undefined;
  const [spine = '', from = BodyPointType.none, to = BodyPointType.none, speed] = column.split(',');
  return { spine, from, to, speed: Number(speed) || slowBullet };
};

/** A buff's effect stays as long as the buff, or plays once. */
export const buffEffectOf = (buffId: number | string): (Effect & { readonly isLasting: boolean }) | undefined => {
  const column = LocaleData.getSkillBuffItem(buffId)?.effect_file;
  const effect = effectOf(column);
  return effect && { ...effect, isLasting: column?.split(',')[2] === '1' };
};

/** Skills without a presentation of their own look like the first one. */
export const presentationOf = (skillId: number | string): Presentation | undefined => {
  const skill = LocaleData.getSkillProto(skillId);
  return skill && LocaleData.getSkillEffectShow(skill.effectShow, true);
};

export const lookOfMonster = (monsterId: number | string) =>
  LocaleData.getModelShowInfo(LocaleData.getMonsterProto(monsterId)?.modelId ?? '');

export const nameOfMonster = (monsterId: number | string): string | undefined => LocaleData.getMonsterProto(monsterId)?.monster_name;

const spinesOf = ({ attack_with, bullet_file, fall_file, hit_file }: Partial<Presentation>): readonly (string | undefined)[] => [
  ...effectsOf(attack_with).map(({ spine }) => spine),
  bulletOf(bullet_file)?.spine,
  effectOf(fall_file)?.spine,
  effectOf(hit_file)?.spine,
];

const spinesOfBuffs = (...lists: readonly (readonly BattleBuff[])[]): readonly (string | undefined)[] =>
  lists.flat().map(({ bufID }) => buffEffectOf(bufID)?.spine);

const spineOfLast = (monsters: readonly number[]): string | undefined => {
  const last = monsters.at(-1);
  return last === undefined ? undefined : lookOfMonster(last).spine;
};

/** Every skeleton that the rounds of a battle will ask for, in the order in which they come. */
export const spinesOfBattle = ({ roundInfoArr }: BattleResult, test: TestResShow | undefined): readonly string[] => {
  const names = roundInfoArr.flatMap(round => [
    ...spinesOfBuffs(round.startAddBuff, round.startHitBuff),
    spineOfLast(round.repMonsterArr),
    ...round.actionInfoArr.flatMap(({ skillData, repMonsterArr }) => [
      ...spinesOfBuffs(skillData.beforeAddBuff, skillData.afterAddBuff, skillData.beforeHitBuff, skillData.afterHitBuff),
      spineOfLast(repMonsterArr),
      ...(skillData.skillId ? spinesOf(presentationOf(skillData.skillId) ?? {}) : []),
    ]),
  ]);
  const tried = test ? [...(test.type ? spinesOf(testedShow(test)) : []), test.buffId && buffEffectOf(test.buffId)?.spine] : [];
  return [...names, ...tried].flatMap(name => name || []);
};

/** What the test editor tries on; a column that it leaves out shows nothing. */
export const testedShow = (test: TestResShow): Presentation => ({
  type: test.type ?? '',
  attack_ani: test.attack_ani ?? '',
  attack_with: test.attack_with ?? '',
  bullet_file: test.bullet_file ?? '',
  fall_file: test.fall_file ?? '',
  hit_file: test.hit_file ?? '',
});
