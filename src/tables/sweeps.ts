import type { Sections } from '#generated/tables';

type Sweep = Sections['Activities.105.quick'];

/** The so many-th sweep of a day of the heart demon whose group it is. Beyond those that are listed it is the last of all. */
export const sweepNumber = (sweeps: readonly Sweep[], group: string, count: number): Sweep | undefined =>
  sweeps.find(({ groupID, cnt }) => groupID === group && Number(cnt) === count) ?? sweeps.at(-1);

/** In jade; 0 where it is free. */
export const priceOfSweep = (sweep: Sweep | undefined): number => Number(sweep?.costID.split(',')[1] ?? 0);
