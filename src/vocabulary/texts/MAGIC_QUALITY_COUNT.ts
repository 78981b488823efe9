/** Qualities of treasures from 2, with how many the player has. */
export const MAGIC_QUALITY_COUNT: readonly string[] = ['常见({0}/{1})', '普通({0}/{1})', '卓越({0}/{1})', '传说({0}/{1})', '神话({0}/{1})'];
