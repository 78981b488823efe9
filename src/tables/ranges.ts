/** Whether a number lies in a range as the tables write it: `4,10` or `4;10` with both ends, or `7` alone. */
export const isWithin = (range: string, number: number): boolean => {
  const [least = 0, most = least] = range.split(/[,;]/).map(Number);
  return least <= number && number <= most;
};

/** Of several values, one for each of several ranges, the one whose range a number lies in: `1,30;31,60`. Nothing beyond them all. */
export const valueWithin = (ranges: string, values: string, number: number): string =>
  values.split(';')[ranges.split(';').findIndex(range => isWithin(range, number))] ?? '';
