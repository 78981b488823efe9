import type { PetSoulSculpting } from '#generated/tables';
import { stringFormat } from '../../foundation/helpers';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYPET;

/** What a level of the soul can bring: 1 an attribute, 2 a place for a passive, 3 a better skill, 4 another look. */
export type SoulGain = 1 | 2 | 3 | 4;
export const soulGains: readonly SoulGain[] = [1, 2, 3, 4];
export const gainNames: Readonly<Record<SoulGain, string>> = { 1: texts.STR35, 2: texts.STR30, 3: texts.STR31, 4: texts.STR32 };
const columns = { 1: 'attr', 2: 'passiveSkillSlot', 3: 'unlockSkillLevel', 4: 'skin' } as const;

export const brings = (step: PetSoulSculpting, gain: SoulGain): boolean => step[columns[gain]] !== '0';

/** The attribute of a level, and by how much it rises. */
export const attributeLine = ({ attr }: PetSoulSculpting): string => {
  const [id = '', percent] = attr.split(',');
  return stringFormat(texts.STR8, [StrVal.ENTITI_NAMES[id], percent]);
};
