/** Share of the way (0 to 1, some overshoot) at a share of the time. */
export type Ease = (share: number) => number;

const back = 1.70158;

/** The easings by the names that screens and layouts use. */
export const ease = {
  Linear: t => t,
  QuadIn: t => t * t,
  QuadOut: t => t * (2 - t),
  CubicIn: t => t ** 3,
  CubicOut: t => 1 - (1 - t) ** 3,
  CubicInOut: t => (t < 0.5 ? 4 * t ** 3 : 1 - 4 * (1 - t) ** 3),
  SineOut: t => Math.sin((t * Math.PI) / 2),
  BackOut: t => 1 + (t - 1) ** 2 * ((back + 1) * (t - 1) + back),
  BackInOut: t => {
    const pull = back * 1.525;
    const way = 2 * t;
    return way < 1 ? (way * way * ((pull + 1) * way - pull)) / 2 : ((way - 2) ** 2 * ((pull + 1) * (way - 2) + pull) + 2) / 2;
  },
} as const satisfies Record<string, Ease>;

const byName = new Map<string, Ease>(Object.entries(ease));

/** The easing of a name read from data; straight when there is none of that name. */
export const easeOf = (name = 'Linear'): Ease => byName.get(name) ?? ease.Linear;
