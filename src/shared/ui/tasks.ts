import type { Task } from '#generated/messages';
import type { TaskItem } from '#generated/tables';
import { showMsgTip } from '../../foundation/flow';
import { guide } from '../../foundation/guide';
import { LocaleData } from '../../state/LocaleData';
import { GUIDE_TYPE } from '../../vocabulary/constants/systems';
import { MainTaskType, taskState } from '../../vocabulary/constants/tasks';
import { StrVal } from '../../vocabulary/StrVal';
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

type Places = Readonly<Record<string, string>>;

/** Where tasks are done, by the names that their types have in every list of types. */
const places: Places = {
  cutTree: GUIDE_TYPE.KANSHU,
  breakdown: GUIDE_TYPE.KANSHU,
  level: GUIDE_TYPE.KANSHU,
  equip: GUIDE_TYPE.KANSHU,
  breakdownByMoney: GUIDE_TYPE.KANSHU,
  evolution: GUIDE_TYPE.EVOLUTION,
  adventureMax: GUIDE_TYPE.CHALLENGE_STAGE,
  adventure: GUIDE_TYPE.CHALLENGE_STAGE,
  vehicleUpgrade: GUIDE_TYPE.MOUNT_LEVELUP,
  animalUpgrade: GUIDE_TYPE.PET_LEVELUP,
  animalCall: GUIDE_TYPE.PET_CALL,
  mountainTrigger: GUIDE_TYPE.VEIN_ACTIVE,
  fight: GUIDE_TYPE.DUEL_CHALLENGE,
  challengeMonster: GUIDE_TYPE.KING_MONSTER,
  strangeAnimalInvade: GUIDE_TYPE.INVASION,
  passTower: GUIDE_TYPE.MONSTER_TOWER,
  landGatherSelf: GUIDE_TYPE.HAVEN_GET,
  landGatherOthers: GUIDE_TYPE.HAVEN_FINDOTHER,
  havenNums: GUIDE_TYPE.HAVEN_GETMOUSE,
  gremlinCall: GUIDE_TYPE.ELITE_CALL,
  gremlinActivite: GUIDE_TYPE.ELITE,
  gremlinUpgrade: GUIDE_TYPE.ELITE,
  joinClan: GUIDE_TYPE.CLAN,
  companionGift: GUIDE_TYPE.COMPANION,
  companionExplore: GUIDE_TYPE.COMPANION_EXPLORE,
  stage: GUIDE_TYPE.STAGE,
  summonPet: GUIDE_TYPE.PET,
};

/**
 * Shows the way to where a task is done, by its type: a `MainTaskType`, or one of another list, which may have places of its own. The
 * game is shared from wherever one is; types that lead nowhere do nothing.
 */
export const leadToTask = (
  type: string | number | undefined,
  types: Readonly<Record<string, number>> = MainTaskType,
  ownPlaces: Places = {},
): void => {
  const [name = ''] = Object.entries(types).find(([, value]) => value === Number(type)) ?? [];
  const guideType = ownPlaces[name] ?? places[name];
  if (name === 'share') playerShareGame(() => showMsgTip(StrVal.COMMON.STR101), { title: StrVal.COMMON.STR301 });
  else if (guideType) guide.startGuide({ guideType });
};
