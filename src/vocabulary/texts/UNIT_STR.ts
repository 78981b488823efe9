/** Units of big numbers: entry k stands for 10000 to the power of k. */
export const UNIT_STR: readonly string[] = ['', '万', '亿', '万亿'];
