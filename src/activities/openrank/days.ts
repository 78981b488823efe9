import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { prizeOf } from '../../tables/bands';
import { openRankPrize } from '../../tables/openRank';
import { GUIDE_TYPE } from '../../vocabulary/constants/systems';

/** What each two days are about: the word in its pictures, and where it is done. */
const matters = [
  { word: 'xialv', way: GUIDE_TYPE.PET_CALL },
  { word: 'menke', way: GUIDE_TYPE.ELITE_CALL },
  { word: 'miji', way: GUIDE_TYPE.THEURG_CALL },
] as const;

export const matterOf = (day: number) => {
  const { word, way } = matters[Math.ceil(day / 2) - 1] ?? matters[0];
  return { part: `${word}·${2 - (day % 2)}`, way };
};

export const picture = (name: string): string => `ui://LyActivityOpenRank/${name}`;
export const today = (): number => GameServerData.getInstance().getServerCreateDay();

/** The least number of vouchers that a place asks for on a day, with the last place that it holds for. */
export const thresholdOf = (place: number, day: number): { readonly rank: number; readonly vouchers: string } | undefined => {
  const row = prizeOf(LocaleData.getRows('Activities.203.chance'), place);
  return row && { rank: Number(row.rank), vouchers: day === 1 ? row.chance : row.chance2 };
};

/** What a place wins on a day. */
export const prizesAt = (place: number, day: number): string => openRankPrize(LocaleData.getRows, day, place);
