/** Qualities of treasures, from 1. */
export const MAGIC_QUALITY_NAME: readonly string[] = ['常见', '普通', '卓越', '传说', '神话'];
