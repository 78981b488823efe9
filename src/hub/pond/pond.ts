import type { EvolutionEvolution } from '#generated/tables';
import { owned } from '../../shared/ui/bag';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';

const minute = 60;

/** The row of the next level. The top level has none. */
export const nextLevel = (level: number): EvolutionEvolution | undefined => {
  const row = LocaleData.getEvolutionByLevel(level + 1);
  return Number(row?.level) > level ? row : undefined;
};

/** Seconds until the running upgrade ends, and how many items it would take to end it now. */
export const upgradeLeft = (): { readonly seconds: number; readonly items: number } => {
  const model = GameServerData.getInstance();
  const seconds = model.getPlayerFullInfo().base.evolveFinishTime - model.getServerTime();
  return { seconds, items: seconds / secondsPerItem() };
};

/** What one item takes off. */
export const secondsPerItem = (): number => minute * Number(LocaleData.getEvolutionRoot()?.eachSpeedUpTime);
export const speedUpItem = (): string => LocaleData.getEvolutionRoot()?.speedUpItemId ?? '';
export const ownedSpeedUps = (): number => owned(speedUpItem());

/** What can be caught at a level: qualities and how often each of them comes up. */
export interface Odds {
  readonly qualities: readonly string[];
  readonly weights: readonly string[];
}
export const oddsOf = (row: Pick<EvolutionEvolution, 'quality' | 'qualityDropWeight'> | undefined): Odds => ({
  qualities: row?.quality.split(',') ?? [],
  weights: row?.qualityDropWeight.split(',') ?? [],
});

/** The chance of a quality, in percent. One that can't be caught has none. */
export const getProbability = ({ qualities, weights }: Odds, quality: string): string => {
  const all = weights.reduce((sum, weight) => sum + Number(weight), 0);
  const weight = Number(weights[qualities.indexOf(quality)] ?? 0);
  return `${((100 * weight) / (all || 1)).toFixed(2)}%`;
};
