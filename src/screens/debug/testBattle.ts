/*
 * Keeps the two sides, the battle type and the monster of a trial battle as JSON in the global
 * local store, and checks them before a fight. Loading never trusts the stored shape: each field
 * is read on its own and replaced by a default when it is absent. Values are kept as typed text,
 * so troubleIn has to be asked before they are used; it returns a message for the first problem,
 * or undefined.
 */
import type { TestEntity } from '#generated/messages';
import { stringFormat } from '../../foundation/helpers';
import { LocaleUser } from '../../foundation/LocaleUser';
import { ENTITIATTR } from '../../vocabulary/constants/battle';
import { FIELD_SV } from '../../vocabulary/constants/settings';
import { StrVal } from '../../vocabulary/StrVal';

/** A battle as it was typed last, for everybody on this device. */
export interface TestBattle {
  readonly attackEntity: TestEntity;
  readonly defenceEntity: TestEntity;
  battleType: number;
  monsterID?: number | undefined;
}

const newEntity = (): TestEntity => ({
  attr: Array.from({ length: ENTITIATTR.MAX }, () => '0'),
  elites: '0,0;0,0;0,0',
  pets: '',
  divines: '0,0,0,0',
});

/**
 * Object() turns undefined and null into an empty object, so nested reads of missing data yield
 * undefined instead of throwing.
 */
const field = (record: unknown, name: string): unknown => Reflect.get(Object(record), name);

/** What is missing, or was stored by something else, begins anew. */
const readEntity = (stored: unknown): TestEntity => {
  const entity = newEntity();
  const textOf = (name: 'elites' | 'pets' | 'divines') => String(field(stored, name) ?? entity[name]);
  return {
    attr: entity.attr.map((value, place) => String(field(field(stored, 'attr'), String(place)) ?? value)),
    elites: textOf('elites'),
    pets: textOf('pets'),
    divines: textOf('divines'),
  };
};

const parse = (text: string): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
};

export const loadTestBattle = (): TestBattle => {
  // With nothing stored, parsing '' fails and gives undefined, so both sides start from newEntity,
  // the type is 1 and there is no monster. A stored monster of 0 also becomes undefined.
  const stored = parse(LocaleUser.getGlobal(FIELD_SV.DEBUG_TESTBATTLE) ?? '');
  return {
    attackEntity: readEntity(field(stored, 'attackEntity')),
    defenceEntity: readEntity(field(stored, 'defenceEntity')),
    battleType: Number(field(stored, 'battleType') ?? 1),
    monsterID: Number(field(stored, 'monsterID') ?? 0) || undefined,
  };
};
export const saveTestBattle = (battle: TestBattle): void => LocaleUser.saveGlobal(FIELD_SV.DEBUG_TESTBATTLE, JSON.stringify(battle));

/** What somebody has typed that no battle can be fought with. */
const troubleOf = ({ attr, elites, pets, divines }: TestEntity): string | undefined => {
  // A blank value passes, since Number('') is 0, and so do fractions. The names are counted from
  // 1: a bad value at place 0 is reported under ENTITI_NAMES[1].
  const place = attr.findIndex(value => !Number.isFinite(Number(value)));
  if (place >= 0) return stringFormat('{0}不是数字：{1}', [StrVal.ENTITI_NAMES[place + 1], attr[place]]);
  const odd = [elites, pets, divines].find(text => !/^[\d,;]*$/.test(text));
  return odd && stringFormat('阵容只能用数字、逗号和分号：{0}', [odd]);
};
/**
 * A side that is left out is not checked, and a missing monster counts as 0.
 */
export const troubleIn = ({ attackEntity, defenceEntity, battleType, monsterID = 0 }: Partial<TestBattle>): string | undefined => {
  if (!Number.isSafeInteger(monsterID)) return '怪物请输入整数';
  if (!Number.isSafeInteger(battleType)) return '战斗类型请输入整数';
  return (attackEntity && troubleOf(attackEntity)) || (defenceEntity && troubleOf(defenceEntity));
};
