/** The four types of secret arts, in one character each. */
export const LYTHEURGYNMAE2: readonly string[] = ['绝', '内', '灵', '外'];
