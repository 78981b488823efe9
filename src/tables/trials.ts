import type { RetainerTrialData } from '../vocabulary/dynamicActivities';

type Quality = RetainerTrialData['qualityGroups'][number];

export interface ScoreRange {
  readonly minScore: number;
  readonly maxScore: number;
}

/** What a retainer of a level wins against an opponent of a quality, 1 to 3. */
export const scoreRange = (row: Quality | undefined, level: number, opponent: number): ScoreRange => {
  if (!row) return { minScore: 0, maxScore: 0 };
  const least = [row.scoreMinQuality1, row.scoreMinQuality2, row.scoreMinQuality3][opponent - 1] ?? 0;
  const most = [row.scoreMaxQuality1, row.scoreMaxQuality2, row.scoreMaxQuality3][opponent - 1] ?? 0;
  const more = row.levelAddScore * level - 1;
  return { minScore: least + more, maxScore: most + more };
};

/** What a team wins: the more of them go, the less each counts. */
export const teamRange = (team: readonly ScoreRange[], coefficients: string): ScoreRange => {
  const factor = Number(coefficients.split(',')[team.length - 1] ?? 0) / 10_000;
  const sum = (column: keyof ScoreRange) => Math.floor(team.reduce((total, range) => total + range[column], 0) * factor);
  return { minScore: sum('minScore'), maxScore: sum('maxScore') };
};
