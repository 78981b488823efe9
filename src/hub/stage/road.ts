/** Where the road on the map of stages has its resting places, in the map's own pixels, from first to last. */
export const stops = [
  [375, 1440],
  [560, 1350],
  [430, 1250],
  [200, 1180],
  [300, 1070],
  [540, 1010],
  [590, 900],
  [400, 830],
  [210, 770],
  [300, 680],
  [470, 630],
  [400, 545],
] as const;

export const mapHeight = 1624;

/** How large things are drawn at that height of the map: what is far away is small. */
export const sizeAt = (y: number): number => 0.34 + (0.66 * Math.max(0, y - 480)) / 1000;

/** The stop of a chapter's stage, counted from 0: they spread over the whole road. */
export const stopOf = (stage: number, stages: number): number => Math.round((stage * (stops.length - 1)) / Math.max(1, stages - 1));
