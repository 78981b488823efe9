import type { Sections } from '#generated/tables';

/** What all levels of an art from one up to another cost together, the last not counted. */
export const costOfLevels = (rows: readonly Sections['Theurgy.theurgyLevel'][], from: number, to: number) => {
  const steps = rows.slice(from - 1, to - 1);
  return {
    money: steps.reduce((sum, { money }) => sum + Number(money), 0),
    items: steps.reduce((sum, { amount }) => sum + Number(amount), 0),
  };
};
