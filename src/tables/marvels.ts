/** Items for the next star of a supreme treasure that has so many; the last price stays. */
export const starCost = ({ upgradeNum }: { readonly upgradeNum: string }, stars: number): number => {
  const costs = upgradeNum.split(';');
  return Number(costs[stars] || costs.at(-1));
};
export const mostStars = 5;
