import type { BonusesResult } from '#generated/messages';
import { showImgTip } from '../../shared/ui/notices';
import { showBonusesResult } from '../../state/rewards';

/** Shows what has come out of one letter, or of all. */
export const showReceived = (result: BonusesResult): void => {
  showBonusesResult(result);
  showImgTip('LyMail', 'group_getSuccsee');
};
