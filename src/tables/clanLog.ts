import type { ClanLog } from '#generated/messages';

/** A clan's log with one more entry. Of each kind the newest are kept. */
export const writeLog = (log: readonly ClanLog[], entry: ClanLog, most: number): ClanLog[] => {
  const isSame = ({ type }: ClanLog) => type === entry.type;
  return [...log.filter(one => !isSame(one)), ...[...log.filter(isSame), entry].slice(-most)];
};
