/** Width of a step on the way to the great prize. */
export const stepWidth = 83;
const full = 9999;

/** How wide the bar is filled: whole steps up to the last milestone, and part of the next one. */
export const fillOf = (milestones: readonly number[], score: number): number => {
  const reached = milestones.findLastIndex(count => count <= score);
  if (reached === milestones.length - 1) return full;
  const [from, to] = [milestones[reached] ?? 0, milestones[reached + 1] ?? 0];
  return stepWidth * (reached + 1 + (score - from) / (to - from));
};
