import type { Sections } from '#generated/tables';

type Sweep = Sections['Activities.105.quick'];

/** The so many-th sweep of a day, among those of one heart demon: after the last that is listed all are like that one. */
export const sweepNumber = (sweeps: readonly Sweep[], count: number): Sweep | undefined =>
  sweeps.find(({ cnt }) => Number(cnt) === count) ?? sweeps.at(-1);

/** In jade; 0 where it is free. */
export const priceOfSweep = (sweep: Sweep | undefined): number => Number(sweep?.costID.split(',')[1] ?? 0);
