/** The views of this folder, each exported by its name. */

export { FmMsgBox } from './frames/FmMsgBox';
export { FmMsgTip } from './frames/FmMsgTip';
export { FmMask, FmWait } from './frames/FmWait';
export { LyMsgBox } from './frames/LyMsgBox';
