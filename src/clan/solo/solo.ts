import { getStartDateTime, ONEDAY_MILLISECONDS, parseTimeToString, stringFormat, TimeToStr } from '../../foundation/helpers';
import { close } from '../../foundation/views';
import type { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { StrVal } from '../../vocabulary/StrVal';

export const texts = StrVal.LYCLANSOLO;

export const soloState = { signUp: 2, locked: 3, fight: 4, results: 5 } as const;

/** The contest as the player knows it; nothing before it was first asked for. */
export const contest = () => GameServerData.getInstance().getPlayerFullInfo().clanSoloPlayer;
export const myself = () => contest()?.clanSoloMyselfInfo;

/** From the first fight to the last. */
export const timeLine = (): string => {
  const { startTime = 0, endTime = 0 } = contest()?.clanSoloInfo ?? {};
  return stringFormat(texts.STR77, [`${TimeToStr(startTime)}~${TimeToStr(endTime)}`]);
};

/** Midnights since the first fight, which is in the morning: rewards go by the server's age on that day. */
export const daysSinceStart = (): number => {
  // Midnight itself still belongs to the day before, as in the server's age.
  const today = getStartDateTime(1000 * GameServerData.getInstance().getServerTime() - 1);
  const begun = getStartDateTime(1000 * (contest()?.clanSoloInfo.startTime ?? 0));
  return Math.round((today - begun) / ONEDAY_MILLISECONDS);
};

/** Below zero one is not ranked. */
export const placeText = (rankOf: number | undefined): string => (rankOf === undefined || rankOf < 0 ? texts.STR32 : String(rankOf));

/** Says every second how long it still takes. Answers the timer. */
export const countDown = (view: Pick<ViewLayer, 'setInterval'>, until: number, show: (left: string) => void): number => {
  const tick = () => show(parseTimeToString(Math.max(0, until - GameServerData.getInstance().getServerTime())));
  tick();
  return view.setInterval(tick, 1000);
};

const runScreens = ['LyClanSoloBuff', 'LyClanSoloAttr', 'LyClanSoloTisp', 'LyClanSoloMain'] as const;

/** Nobody is kept in a run that has ended without him: with the fighting, or while the line was down. */
export const leaveLostRun = (): void => {
  if (contest()?.clanSoloInfo.state === soloState.fight && myself()?.isFighting) return;
  for (const name of runScreens) close(name);
};
