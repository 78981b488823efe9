/** The views of this folder, each exported by its name. */
export { FmMsgBox } from './frames/FmMsgBox';
export { FmMsgTip } from './frames/FmMsgTip';
export { FmMask, FmWait } from './frames/FmWait';
export { LyMsgBox } from './frames/LyMsgBox';
export { BmGameBack } from './start/BmGameBack';
export { LyLogin } from './start/LyLogin';
export { LyLoginAccount } from './start/LyLoginAccount';
export { LyLoginCreateRole } from './start/LyLoginCreateRole';
export { LyLoginNotice } from './start/LyLoginNotice';
export { LyLoginServerList } from './start/LyLoginServerList';
export { LyLogo } from './start/LyLogo';
export { LyLogoUpdate } from './start/LyLogoUpdate';
