/*
 * Keeps the player's activity records in step with the pushes and lets other code look them up.
 * Fixed activities have separate maps for state, global state and open state, while dynamic ones
 * arrive with their data as text, which is parsed before they are stored. The maps are keyed by
 * the id as text. Where red dots depend on a change, the handler stores it first and refreshes
 * them afterwards.
 */
import type { ActivityGlobalState, ActivityOpenState, ActivityState } from '#generated/messages';
import { report } from '../../engine/report';
import { update } from '../../foundation/views';
import { payOtherType } from '../../vocabulary/constants/payments';
import { ACTIVITY_ID } from '../../vocabulary/constants/systems';
import type { DynamicData } from '../../vocabulary/dynamicActivities';
import { PayExquisitePage } from '../../vocabulary/enums';
import { PointRedData } from '../PointRedData';
import { activityBranches } from '../red/layout';
import { refreshDots, refreshFund } from './effects';
import type { Group, Pushed } from './group';
import type { DynamicActivity, DynamicActivityOf } from './records';

/**
 * Undefined as soon as one level is missing, so two states without tower data count as the same
 * tier.
 */
const tier = (state: ActivityState | undefined) => state?.data?.activityTower?.highTier;

/** What each fixed activity refreshes when its state comes. */
const whenChanged: ReadonlyMap<string, (now: ActivityState, before: ActivityState | undefined) => void> = new Map([
  [ACTIVITY_ID.KING_MONSTER, () => refreshDots('LyActivityKingMonster')],
  [ACTIVITY_ID.INVASION, () => refreshDots('LyActivityInvasionBattle')],
  [
    ACTIVITY_ID.MONSTOR_TOWER,
    (now: ActivityState, before: ActivityState | undefined) => {
      refreshDots('LyActivityMonsterTowerBattle', 'LyActivityMonsterTowerAuto');
      // The fund is refreshed for the first state and whenever the highest tier moves: 3 to 4 does
      // it, 4 to 4 does not. An earlier state that carried no data offers nothing to compare with
      // and so refreshes nothing.
      if (!before || (before.data && tier(before) !== tier(now))) refreshFund(payOtherType.fundtower);
    },
  ],
  [
    ACTIVITY_ID.PAYACC,
    () => {
      refreshDots('LyPayExquisiteLeiTotal', 'LyPayExquisiteDailyLeiActTotal', 'LyPayExquisiteDailyLeiActDay', 'totalCharge', 'totalDay');
      update('LyPayExquisite', { isCommonLeiTotal: true });
      update('LyPayExquisite', { page: PayExquisitePage.LEITOTAL });
    },
  ],
  [ACTIVITY_ID.HAVEN, () => refreshDots('LyHaven')],
  [ACTIVITY_ID.SEVENDAYS, () => refreshDots('LyActivitySevenDays')],
  [ACTIVITY_ID.TREE_REBATE, () => refreshDots('LyTreeRebatePool')],
  [ACTIVITY_ID.OPEN_RANK, () => refreshDots('LyActivityOpenRankBonuse')],
  [ACTIVITY_ID.QUNYIN, () => refreshDots('LyCrossQunYin')],
  [ACTIVITY_ID.BRUMEISLE, () => refreshDots('LyBrumeIsle')],
]);

/** An activity whose text cannot be read is left out; everybody else plays on. */
export const readDynamicActivity = (sent: Pushed<'dynamicActivityInsert'>['dynamicActivityParam']): DynamicActivity | undefined => {
  // Having no data is a normal case and not a failure, so it must not reach the parser, which
  // would throw on empty text.
  if (!sent.data) return { ...sent, data: '' };
  try {
    const data: unknown = JSON.parse(sent.data);
    // JSON.parse also accepts bare numbers, strings and null. Throwing here sends them down the
    // same path as malformed text; an array passes, since its typeof is "object".
    if (typeof data !== 'object' || data === null) throw new Error(`${sent.data} is no record`);
    return { ...sent, data };
  } catch (error) {
    report(new Error(`activity ${sent.id} is left out, its data cannot be read`, { cause: error }));
    return undefined;
  }
};

export const activities = {
  getActivityState(id: number | string | undefined): ActivityState | undefined {
    // Ids come as numbers or as text but the keys are text, so 7 and "7" have to find the same
    // record.
    return this.fullInfo.activityStates.get(String(id));
  },
  getActivityGlobalState(id: number | string): ActivityGlobalState | undefined {
    return this.fullInfo.activityGlobalStates.get(String(id));
  },
  getActivityOpenState(id: number | string): ActivityOpenState | undefined {
    return this.fullInfo.activityOpenStates.get(String(id));
  },
  getDynamicActivityParams(): ReadonlyMap<string, DynamicActivity> {
    // This is the live map and not a copy: later inserts and removals show up in it.
    return this.fullInfo.dynamicActivityParams;
  },
  getDynamicActivityParam(id: number | string): DynamicActivity | undefined {
    return this.fullInfo.dynamicActivityParams.get(String(id));
  },
  getDynamicActivityParamsByClasZ<C extends keyof DynamicData>(clasz: C): DynamicActivityOf<C>[] {
    const isOfClass = (activity: DynamicActivity): activity is DynamicActivityOf<C> => activity.clasz === Number(clasz);
    // The class is a key of DynamicData and the record's clasz is a number, hence the conversion
    // above. The values are spread into a new array, so sorting by id leaves the map's own order
    // alone.
    return [...this.fullInfo.dynamicActivityParams.values()].filter(isOfClass).sort((a, b) => a.id - b.id);
  },

  env_activityStateChanged(push) {
    const { activityState } = push;
    const id = String(activityState.activityId);
    console.log(`clasz(${activityState.clasz})   activityId   ${id}`);
    // Has to be read before the map is overwritten: it tells a first state from an update, and the
    // refresher compares it with the new one.
    const before = this.getActivityState(id);
    // The mark is set on the push object itself, so whoever is handed the same object can tell a
    // new activity from a changed one.
    if (!before) push.isCreate = true;
    this.fullInfo.activityStates.set(id, activityState);
    const branch = activityBranches.get(activityState.clasz);
    const changed = whenChanged.get(id);
    // A refresher for this very id takes precedence over the branch of its class. An activity with
    // neither is stored without refreshing a dot.
    if (changed) changed(activityState, before);
    else if (branch) PointRedData.getInstance().updatePointChild(branch, id);
  },
  env_activityStateRemoveChanged({ activityId }) {
    this.fullInfo.activityStates.delete(String(activityId));
  },
  env_activityGlobalStateChanged({ activityGlobalState }) {
    this.fullInfo.activityGlobalStates.set(String(activityGlobalState.activityId), activityGlobalState);
  },
  env_activityOpenState(push) {
    // The whole push is the record here, unlike the neighbouring handlers, which unwrap one.
    this.fullInfo.activityOpenStates.set(String(push.id), push);
    refreshDots('LyBrumeIsle');
  },
  env_dynamicActivityInsert({ dynamicActivityParam }) {
    const activity = readDynamicActivity(dynamicActivityParam);
    // Data that could not be read has already been reported, and stopping here keeps both the map
    // and the red dot branch free of it.
    if (!activity) return;
    this.fullInfo.dynamicActivityParams.set(String(activity.id), activity);
    PointRedData.getInstance().createDynaActivityBranch(activity);
  },
  env_dynamicActivityRemove({ id }) {
    // Fetched before the deletion, because removing the branch takes the record and not just its
    // id.
    const held = this.getDynamicActivityParam(id);
    if (!held) return;
    this.fullInfo.dynamicActivityParams.delete(String(id));
    PointRedData.getInstance().removeDynaActivityBranch(held);
  },
  env_dynamicActivityStateChanged({ id, state }) {
    const held = this.getDynamicActivityParam(id);
    // The held record is changed in place, so lists handed out earlier show the new state too. An
    // id that is not held changes nothing.
    if (held) held.state = state;
  },
  env_dynamicActivitySortIndex({ id, sortIndex }) {
    const held = this.getDynamicActivityParam(id);
    if (held) held.sortIndex = sortIndex;
  },
  env_activityGetItems({ itemInserts }) {
    this.insertItems(itemInserts);
  },
} satisfies Group;
