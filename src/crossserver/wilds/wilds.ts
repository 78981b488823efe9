import { oneDay, splitTimeString, stringFormat } from '../../foundation/helpers';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { ofAge } from '../../tables/ages';
import { ConquestState } from '../../vocabulary/enums';
import { StrVal } from '../../vocabulary/StrVal';

export const texts = StrVal.LYCONQUESTSEEK;

/** The event as the player knows it; nothing before it was first asked for. */
export const wilds = () => GameServerData.getInstance().getConquestInfo();
export const phaseNow = (): number => wilds()?.activityInfo.phase ?? ConquestState.CLOSE;

/** The event runs, and the player has come far enough for it. */
export const isRunning = (): boolean =>
  GameServerData.getInstance().getPlayerFullInfo().conquestOpen === true && phaseNow() !== ConquestState.CLOSE;

/** The day after the first. */
const battleDay = (): Date => new Date(((wilds()?.activityInfo.startTime ?? 0) + oneDay) * 1000);

/** When the battle is, at the hours of the table. */
export const battleTime = (format: string): string => {
  const date = battleDay();
  return stringFormat(format, [date.getMonth() + 1, date.getDate(), LocaleData.getConquestRoot().playTime]);
};

/** When a phase ends by the table's hours. */
const endOf = (phase: number): number => {
  const { lockTime, playTime } = LocaleData.getConquestRoot();
  const [start = '', end = ''] = playTime.split('-');
  const time = phase === ConquestState.READY ? lockTime : phase === ConquestState.LOCK ? start : end;
  const [hours = 0, minutes = 0, seconds = 0] = time.split(':').map(Number);
  return battleDay().setHours(hours, minutes, seconds, 0) / 1000;
};
/** Seconds until the next phase begins: the server names the moment, whatever time zone it lives in. */
export const timeLeft = (): number =>
  (wilds()?.activityInfo.nextPhaseTime || endOf(phaseNow())) - GameServerData.getInstance().getServerTime();

/** What is going on and how long it still takes, in the words for each phase. In that very second there is nothing to say. */
export const phaseLine = (words: Readonly<Partial<Record<number, string>>>): string => {
  const left = timeLeft();
  const format = words[phaseNow()];
  return format && left ? stringFormat(format, [splitTimeString(left)]) : '';
};

/** Of several values, one for each age of the server, the one that holds today. */
export const ofToday = (openDays: string, values: string): string =>
  ofAge(GameServerData.getInstance().getServerCreateDay(), openDays, values);
