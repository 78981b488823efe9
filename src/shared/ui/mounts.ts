import { ENTITIATTR } from '../../vocabulary/constants/battle';
import { StrVal } from '../../vocabulary/StrVal';

/** What every stage of a mount brings, in the order that the screens show. */
export const resistances = [
  ...[ENTITIATTR.RESISTANCE_VERTIGO, ENTITIATTR.RESISTANCE_CRITICAL, ENTITIATTR.RESISTANCE_COMBO],
  ...[ENTITIATTR.RESISTANCE_MISS, ENTITIATTR.RESISTANCE_COUNTER, ENTITIATTR.RESISTANCE_VAMPIRE],
].map(id => StrVal.ENTITI_NAMES[id] ?? '');

interface Stage {
  readonly hp: string;
  readonly g_hp: string;
  readonly atk: string;
  readonly g_atk: string;
  readonly def: string;
  readonly g_def: string;
}

/** What a mount adds at a level of its stage: health, attack and defence. */
export const strengthAt = ({ hp, g_hp, atk, g_atk, def, g_def }: Stage, level: number): readonly number[] =>
  [
    [hp, g_hp],
    [atk, g_atk],
    [def, g_def],
  ].map(([base, growth]) => Number(base) + level * Number(growth));
