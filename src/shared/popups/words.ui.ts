/** Words that float up the screen when something has succeeded: `showImgTip('LyMagicWeapon', 'word_unlock')`. */
import { frame, layout, ribbon } from '../../kit/pieces';

/**
 * Shared by all words here, so they differ only in their text.
 */
const word = (text: string) => frame({ width: 548, height: 110, through: true }, ribbon(text, 'gold'));

/**
 * Callers ask for a word by these two names, so they have to match to the letter, the blank in
 * 'word_rising star' and the spelling of 'group_getSuccsee' included.
 */
export const raised = layout('LyMagicWeapon', 'word_upgradation', word('升级成功'));
export const risen = layout('LyMagicWeapon', 'word_rising star', word('升星成功'));
export const unlocked = layout('LyMagicWeapon', 'word_unlock', word('解锁成功'));
export const liked = layout('LyEliteMonster', 'group_liking', word('尚未结识'));
export const received = layout('LyMail', 'group_getSuccsee', word('领取成功'));
