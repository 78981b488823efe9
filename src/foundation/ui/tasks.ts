import type { Task } from '#generated/messages';
import type { TaskItem } from '#generated/tables';
import { LocaleData } from '../../state/LocaleData';
import { GUIDE_TYPE } from '../../vocabulary/constants/systems';
import { MainTaskType, taskState } from '../../vocabulary/constants/tasks';
import { StrVal } from '../../vocabulary/StrVal';
import { guide } from '../guide';
import { showMsgTip } from './flow';
import { playerShareGame } from './notices';

/** What can be claimed comes first, then what is ahead; what is done sinks to the end, the latest on top. */
export const inClaimOrder = <Row extends { readonly id: string | number }>(
  rows: readonly Row[],
  stateOf: (row: Row) => number,
  { running, claimable, claimed }: { readonly running: number; readonly claimable: number; readonly claimed: number } = taskState,
): Row[] => {
  const ascending = rows.toSorted((a, b) => Number(a.id) - Number(b.id));
  const inState = (state: number) => ascending.filter(row => stateOf(row) === state);
  return [...inState(claimable), ...inState(running), ...inState(claimed).reverse()];
};

/** How far a task has come, and how far it goes. Some are only done or not. */
export const progressOf = (
  { conditionType, conditionParam }: TaskItem,
  { state, count }: Pick<Task, 'state' | 'count'>,
): { readonly done: number; readonly target: number } =>
  LocaleData.getTaskSpecialTaskType(conditionType)
    ? { done: Number(state >= taskState.claimable), target: 1 }
    : { done: count, target: Number(conditionParam.split(',')[0]) };

/** Where each kind of task is done. */
const guides: ReadonlyMap<number, string> = new Map([
  [MainTaskType.cutTree, GUIDE_TYPE.KANSHU],
  [MainTaskType.breakdown, GUIDE_TYPE.KANSHU],
  [MainTaskType.level, GUIDE_TYPE.KANSHU],
  [MainTaskType.equip, GUIDE_TYPE.KANSHU],
  [MainTaskType.breakdownByMoney, GUIDE_TYPE.KANSHU],
  [MainTaskType.evolution, GUIDE_TYPE.EVOLUTION],
  [MainTaskType.adventureMax, GUIDE_TYPE.CHALLENGE_STAGE],
  [MainTaskType.adventure, GUIDE_TYPE.CHALLENGE_STAGE],
  [MainTaskType.vehicleUpgrade, GUIDE_TYPE.MOUNT_LEVELUP],
  [MainTaskType.animalUpgrade, GUIDE_TYPE.PET_LEVELUP],
  [MainTaskType.animalCall, GUIDE_TYPE.PET_CALL],
  [MainTaskType.mountainTrigger, GUIDE_TYPE.VEIN_ACTIVE],
  [MainTaskType.fight, GUIDE_TYPE.DUEL_CHALLENGE],
  [MainTaskType.challengeMonster, GUIDE_TYPE.KING_MONSTER],
  [MainTaskType.strangeAnimalInvade, GUIDE_TYPE.INVASION],
  [MainTaskType.passTower, GUIDE_TYPE.MONSTER_TOWER],
  [MainTaskType.landGatherSelf, GUIDE_TYPE.HAVEN_GET],
  [MainTaskType.gremlinCall, GUIDE_TYPE.ELITE_CALL],
  [MainTaskType.joinClan, GUIDE_TYPE.CLAN],
  [MainTaskType.companionGift, GUIDE_TYPE.COMPANION],
  [MainTaskType.gremlinActivite, GUIDE_TYPE.ELITE],
  [MainTaskType.gremlinUpgrade, GUIDE_TYPE.ELITE],
  [MainTaskType.stage, GUIDE_TYPE.STAGE],
  [MainTaskType.summonPet, GUIDE_TYPE.PET],
  [MainTaskType.landGatherOthers, GUIDE_TYPE.HAVEN_FINDOTHER],
  [MainTaskType.havenNums, GUIDE_TYPE.HAVEN_GETMOUSE],
  [MainTaskType.companionExplore, GUIDE_TYPE.COMPANION_EXPLORE],
]);

/** Shows the way to where a task is done, by its `MainTaskType`. The game is shared from wherever one is. */
export const leadToTask = (kind: string | number | undefined): void => {
  const guideType = guides.get(Number(kind));
  if (Number(kind) === MainTaskType.share) playerShareGame(() => showMsgTip(StrVal.COMMON.STR101), { title: StrVal.COMMON.STR301 });
  else if (guideType) guide.startGuide({ guideType });
};
