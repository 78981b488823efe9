import type { ViewName } from '../vocabulary/views';

/** Who stands above whom within a layer, from the bottom. Every view that is not named stands at 7, on the hub and under what must be answered first. */
const PRIORITYS: readonly (ViewName | null)[] = [
  'LyLogo',
  'LyLogin',
  'LyLoginNotice',
  'LyLoginServerList',
  'LyLoginAccount',
  'LyLogoUpdate',
  'LyMainPage',
  null,
  'LyAttachEquip',
  'LyBattleMain',
  'LyBattleResult',
  'LyThunder',
  'LyGuideStart',
  'LyMsgBox',
  'FmGuideFifgtPower',
  'FmMsgTip',
  'FmWait',
  'FmMask',
  'FmMsgBox',
  'FmDebugStatus',
];

export const getViewPriority = (name: ViewName): number => {
  const index = PRIORITYS.indexOf(name);
  return index < 0 ? PRIORITYS.indexOf(null) : index;
};
