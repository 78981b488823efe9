import type { SkeletonFile } from '../engine/skeletonFile';

/** People and creatures; everything else is an effect, of which nothing is better than a wrong one. */
const figures = /^(js|dy|ren|cw|yg|zq)_/;

/**
 * Takes the place of a skeleton that did not load, so that nobody waits for it in vain: it has every animation,
 * each half a second long with the moments of a blow and of a catch.
 */
export const standIn = (name: string): SkeletonFile => ({
  name,
  scale: 1,
  bounds: [-40, -200, 80, 200],
  parts: [
    { name: 'root', parent: -1, at: [0, 0] },
    ...(figures.test(name)
      ? [
          { name: 'body', parent: 0, at: [0, 0], picture: { area: [0, 0, 70, 110], at: [-35, -110] } } as const,
          { name: 'head', parent: 0, at: [0, -105], picture: { area: [0, 0, 80, 80], at: [-40, -80] } } as const,
        ]
      : []),
  ],
  bones: { bottom: [0, 0, 0], center: [0, 0, -80], top: [0, 0, -190], bullet: [0, -50, -80] },
  animations: [{ name: 'stand', duration: 0.5, keys: {}, events: moments }],
  anyAnimation: { name: 'any', duration: 0.5, keys: {}, events: moments },
});

const moments = [
  [0.2, 'atk'],
  [0.25, 'hit'],
  [0.3, 'get'],
] as const;
