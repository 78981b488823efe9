/** Whether a number lies in a range as the tables write it: `4,10` with both ends, or `7` alone. */
export const isWithin = (range: string, number: number): boolean => {
  const [least = 0, most = least] = range.split(',').map(Number);
  return least <= number && number <= most;
};
