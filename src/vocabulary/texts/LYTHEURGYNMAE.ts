/** The four types of secret arts. */
export const LYTHEURGYNMAE: readonly string[] = ['绝学', '内功', '灵犀', '外功'];
