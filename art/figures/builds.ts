/** How broad, how tall, and how large the head. */
export const builds: Readonly<Record<string, readonly [broad: number, tall: number, head: number]>> = {
  man: [1, 1, 1],
  tall: [0.98, 1.08, 1],
  stout: [1.24, 0.97, 1.05],
  woman: [0.88, 0.96, 0.98],
  child: [0.76, 0.62, 0.9],
  elder: [0.95, 0.9, 0.97],
  giant: [1.7, 1.3, 1.16],
};
/**
 * Ready-made parts of a figure's description. Their words are keys of other tables: build in
 * builds, hair in hairs, mood in moods.
 */
export const woman = { build: 'woman', hair: 'lady' },
  elder = { build: 'elder', hairColor: '#eef0ee', mood: 'kind' },
  child = { build: 'child', mood: 'kind' };
