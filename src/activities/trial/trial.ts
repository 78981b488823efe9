/*
 * Gives the views of the trial one way to read what the server offers, what the player has, and
 * how long the next ticket takes. The readers look things up at each call and keep nothing.
 */
import type { IdState } from '#generated/messages';
import { parseTimeToString, stringFormat } from '../../foundation/helpers';
import { GameServerData } from '../../state/GameServerData';
import type { DynamicActivityOf } from '../../state/model/records';
import { ACTIVITY_CLASZ } from '../../vocabulary/constants/systems';
import type { RetainerTrialData } from '../../vocabulary/dynamicActivities';
import { StrVal } from '../../vocabulary/StrVal';
import { offerOf, recordOf } from '../festivals';

/** The festival as the server has announced it. */
export type Trial = DynamicActivityOf<typeof ACTIVITY_CLASZ.ELITEMONSTOR_LL>;

/**
 * Stands in when there is no data, so callers can search and filter without null checks. The one
 * object is shared by all of them and must not be altered.
 */
const nothing: RetainerTrialData = {
  ranksBonuses: [],
  taskGroup: [],
  giftsGroup: [],
  rechargeTaskGroups: [],
  monsterGroups: [],
  qualityGroups: [],
  attackMonstersRefreshCost: 0,
  attackCountRecoverTime: 0,
  attenuationCoefGroup: '',
};
export const offerIn = ({ data }: Trial): RetainerTrialData => data || nothing;
/** The same of one that is known by its id. */
export const offers = (id: number | string): RetainerTrialData => offerOf(ACTIVITY_CLASZ.ELITEMONSTOR_LL, id) ?? nothing;

/** What the player has of it. */
export const own = (id: number | string) => recordOf(id, 'activityGremlinExperience');

export const isBeaten = ({ state }: IdState): boolean => state === 1;

export const texts = StrVal.LYELITEATTACK;

/** When the next ticket comes. */
export const ticketLine = (trial: Trial): string => {
  const model = GameServerData.getInstance();
  const last = model.getActivityGlobalState(trial.id)?.data?.activityGlobalGremlinExperience?.lastRecoverTime ?? 0;
  // Last recovery plus the interval, less the present: 1000 + 3600 - 4000 leaves 600.
  const left = last + offerIn(trial).attackCountRecoverTime - model.getServerTime();
  // A moment already past counts as 0, so the line never shows a negative time.
  return stringFormat(texts.STR30, [parseTimeToString(Math.max(0, left))]);
};
