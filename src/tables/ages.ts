/** Of several values, one for each age of the server, the one that holds on a day: "31;61" ends the first on day 30. After all of them the last one stays. */
export const ofAge = (day: number, openDays: string, values: string): string => {
  const stage = openDays.split(';').findIndex(end => day < Number(end));
  return values.split(';').at(stage) ?? '';
};
