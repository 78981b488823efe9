import { guide } from '../../foundation/guide';
import { TimeToDateStr } from '../../foundation/helpers';
import { LocaleUser } from '../../foundation/LocaleUser';
import { type Args, isOnTop, open, statics } from '../../foundation/views';
import { tryShowPayFirstGift } from '../../shared/ui/purchases';
import { LocaleData } from '../../state/LocaleData';
import { FIELD_SV } from '../../vocabulary/constants/settings';
import { GUIDE_TYPE } from '../../vocabulary/constants/systems';
import { taskType } from '../../vocabulary/constants/tasks';
import { ConquestState } from '../../vocabulary/enums';
import type { ViewName } from '../../vocabulary/views';
import { model, player } from './hub';

const isHubOnTop = (): boolean => isOnTop('LyMainPage');

/** Nothing that opens by itself may only say that it is still missing. */
const offer = <N extends ViewName>(view: N, ...args: Args<N>): boolean => {
  if (!statics(view)) return false;
  open(view, ...args);
  return true;
};

/** Each answers whether it has opened something. */
export const tryShowCreateGift = (): boolean => {
  const isWaiting = player().isTakeCreateBonuses === false && !statics('LyCreateGift')?.isRefused;
  return isHubOnTop() && isWaiting && offer('LyCreateGift');
};

/** The first tasks are explained step by step. */
export const tryShowMainTaskGuide = (): boolean => {
  const task = LocaleData.getTaskRoot(player().mainTaskId);
  const isNew = task?.type === taskType.main && Number(task.guideId) && model().isActivationSysGuide(task.guideId);
  if (!isHubOnTop() || !isNew) return false;
  guide.startGuide({ isForce: true, openSysId: task.guideId, guideDetail: task.guideDesc, guideType: task.guideId });
  return true;
};

/** Somebody of the palaces has given everyone a blessing. */
export const tryShowReceiveGrant = (): boolean => {
  const grant = isHubOnTop() ? model().getGrantInfo() : undefined;
  if (!grant) return false;
  const greetings = statics('LyPalaceLike');
  if (greetings?.isIgnoreGrant) {
    greetings.sendPalaceLikeSkipAll();
    return false;
  }
  return offer('LyPalaceLike', { palaceIds: grant.palaces, playerId: grant.playerId, grantId: grant.grantCfgId });
};

export const tryShowOpenSysItem = (): boolean => {
  const openSysItem = isHubOnTop() ? model().getActivationSysGuide() : undefined;
  return openSysItem !== undefined && offer('LyActivationOpen', { openSysItem });
};

/** The first supreme treasure is handed over, then explained. */
export const tryShowGoldFingerGuide = (): boolean => {
  const goldItem = LocaleData.getGoldFingerItem(1);
  const isNew = model().getGoldFingerRecord(1) && !model().getGoldFingerRecord(2);
  if (!goldItem || !isHubOnTop() || !isNew || !model().isActivationSysGuide(GUIDE_TYPE.TASK_GOLDFINGER)) return false;
  return offer('LyGoldFingerSucc', {
    goldItem,
    doneCall: () => guide.startGuide({ isForce: true, openSysId: GUIDE_TYPE.TASK_GOLDFINGER, guideType: GUIDE_TYPE.TASK_GOLDFINGER }),
  });
};

/** The eight wilds call: once a day before the battle, and always when it begins. */
export const tryShowConquestSeek = (): boolean => {
  if (!isHubOnTop()) return false;
  const conquest = model().getConquestInfo();
  const start = statics('LyConquestSeekStart');
  if (!start || (player().conquestOpen && !conquest)) return false;
  const isWaiting = start.isWaitForOpen;
  start.isWaitForOpen = false;
  if (!player().conquestOpen || !isWaiting) return false;
  const phase = conquest?.activityInfo.phase;
  const isForce = phase === ConquestState.BATTLE;
  const isSoon = phase === ConquestState.READY || phase === ConquestState.LOCK;
  const isSeenToday = LocaleUser.getUser(FIELD_SV.CONQUESTSEEK) === TimeToDateStr(model().getServerTime());
  if (!isForce && (!isSoon || isSeenToday)) return false;
  return offer('LyConquestSeekStart', { isForce });
};

const chain = [
  tryShowCreateGift,
  tryShowMainTaskGuide,
  tryShowReceiveGrant,
  tryShowOpenSysItem,
  tryShowGoldFingerGuide,
  () => tryShowPayFirstGift(1),
  tryShowConquestSeek,
];

/** Whenever the hub comes to the front, the first thing that waits is shown, unless somebody is being led. */
export const showNextPopup = (): boolean => !guide.isGuiding() && chain.some(tryShow => tryShow());
