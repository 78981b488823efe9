import type { PlayerFullInfo } from '#generated/messages';
import type { Tables } from '../core/tables';

/** The numbers of what a supreme treasure can do, by its highest star that does it; none while the player has no such treasure. */
export const abilityOf = (tables: Tables, { goldFinger }: PlayerFullInfo, kind: string): readonly number[] | undefined => {
  const rows = goldFinger.ids.flatMap(({ id, level }) =>
    tables.findAll('GoldFinger.ability', 'type', id).filter(row => row.functionType === kind && Number(row.level) <= level),
  );
  return rows.at(-1)?.data.split(',').map(Number);
};
